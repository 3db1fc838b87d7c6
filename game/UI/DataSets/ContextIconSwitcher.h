#pragma once
#include <memory>

#include "engine/records/Reflect.h"
#include "engine/render/Picture.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Gives the image on its object the picture that fits the park the player is in.
class ContextIconSwitcher final : public engine::Component {
public:
    REFLECTED;
    void SetSprite();

private:
    void OnStarted() override { SetSprite(); }
    std::shared_ptr<engine::Picture> defaultSprite, wpSprite, scenarioSprite, mainParkSprite;
};

}  // namespace Kelvane::Orvo
