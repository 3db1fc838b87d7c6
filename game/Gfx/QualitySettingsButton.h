#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// One choice of graphics quality. The current one is marked and can't be pressed.
class QualitySettingsButton final : public engine::Component {
public:
    REFLECTED;
    void Select() { SetSelected(true); }
    void Deselect() { SetSelected(false); }

protected:
    void OnCreated() override;

private:
    void SetSelected(bool on);

    engine::SceneObject* settingsSelectedComponent = nullptr;
};

}  // namespace Kelvane::Orvo
