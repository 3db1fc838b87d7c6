#pragma once
#include <cstdint>
#include <string_view>

#include "engine/core/Object.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Starts tutorial sequences from game events and leads the player through their steps.
class TutorialManager final : public engine::Object, public Manager<TutorialManager>, public IEventObserver {
public:
    TutorialManager();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    static bool IsInSequence();  // one runs
    static bool IsInStep();      // a step is current: false without a manager
    static bool IsSequenceCompleted(int32_t sequence);
    static bool IsSequence1Completed();  // the first lesson is over, or not the one that runs
    // Ends the current step if this is what it waits for. Steps that wait for a card to be dropped hear of nothing else.
    static void FinishStepWaitingFor(std::string_view /*triggerId*/) {}  // until there are steps
};

}  // namespace Kelvane::Orvo
