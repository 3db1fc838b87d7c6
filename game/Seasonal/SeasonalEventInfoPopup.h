#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Events/IEventObserver.h"

namespace engine {
class Button;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

// On the main HUD: says for four seconds after each entertainer that the player found how many are still hiding. A tap closes it.
class SeasonalEventInfoPopup final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // SeasonalMiniGameEvent::EntertainerCollected

private:
    void OnCreated() override;
    void OnUpdate() override;
    void Hide();

    engine::Button* popupViewObject = nullptr;
    engine::Image* entertainer = nullptr;
    engine::Label *goalText = nullptr, *progressText = nullptr;
    float secondsLeft = 0;
};

}  // namespace Kelvane::Orvo
