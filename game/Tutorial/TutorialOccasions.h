#pragma once
#include <cstdint>
#include <memory>

#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Lessons that begin when the player's situation is right for them: a card has come, the tickets suffice for a pack, a ride can be
// upgraded. Nobody has to call: after packs, payments, edits and new levels it looks at those that are still open,
// and raises their triggers.
//
//     static const bool janitor = TutorialOccasions::Add("ReceiveJanitorBooth", 24, [] { return OwnsCard("Utilities_Janitor"); });
class TutorialOccasions final : public engine::Object, public Manager<TutorialOccasions, Lifetime::Park>, public IEventObserver {
public:
    using Test = bool (*)();
    static bool Add(const char* trigger, int32_t sequence, Test isGiven);  // a second one of a trigger ends the program as it starts

    TutorialOccasions();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    engine::Task<> Look();  // in the next frame, once for all that has happened in this one
    engine::TaskHandle looking;
};

}  // namespace Kelvane::Orvo
