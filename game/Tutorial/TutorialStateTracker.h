#pragma once
#include <cstdint>
#include <map>

#include "engine/core/Data.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Tutorial/TutorialTypes.h"

namespace Kelvane::Orvo {

// What the player has done since a step began: the game reports it as TutorialEvent::Tutorial with a TutorialReport. Each step has its own,
// so nothing done before counts.
class TutorialStateTracker final : public engine::Object, public IEventObserver {
public:
    TutorialStateTracker();
    int32_t Count(TutorialEvent kind) const;  // how often
    const engine::Data& Last(
        TutorialEvent kind) const;  // the value of the last report: Last(TutorialEvent::LastTapEntity).As<ParkEntity>()
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    struct Reported {
        int32_t count = 0;
        engine::Data last;
    };
    std::map<TutorialEvent, Reported> reports;
};

}  // namespace Kelvane::Orvo
