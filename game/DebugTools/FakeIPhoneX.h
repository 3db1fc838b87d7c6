#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Device/UILayoutUtils.h"

namespace Kelvane::Orvo {

// While it is in a scene, screens are laid out as on a phone with a notch.
class FakeIPhoneX final : public engine::Component {
public:
    REFLECTED;
    static engine::Found<FakeIPhoneX> Instance();

private:
    void OnCreated() override;

    ScreenOrientation orientation = ScreenOrientation::LandscapeLeft;
};

}  // namespace Kelvane::Orvo
