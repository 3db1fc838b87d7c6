#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Events/IEventObserver.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// How many stamps the player has. Shown where a card's upgrade costs some, and always from the level on at which they come regularly.
class OwnedStampsDisplayUpdater final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    static bool ShouldDisplayOwnedStamps();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void OnEnabled() override;
    void OnDisabled() override;
    void UpdateStampsValues();

    engine::Label* commonStampsText = nullptr;
    engine::Label* rareStampsText = nullptr;
    engine::Label* epicStampsText = nullptr;
};

}  // namespace Kelvane::Orvo
