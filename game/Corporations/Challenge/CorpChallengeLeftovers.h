#pragma once
#include <vector>

#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/Corporations/Challenge/CorpChallengeProgress.h"
#include "game/Corporations/Challenge/CorpChallengeSaveData.h"

namespace Kelvane::Orvo {

// What challenges that are over still owe the player: gifts that the corporation had reached, and nobody took. They come by themselves in
// the main park, once the backend has told how far the corporation got.
class CorpChallengeLeftovers final : public engine::Object, public IEventObserver, public Manager<CorpChallengeLeftovers, Lifetime::Login> {
public:
    void Load(const CorpChallengeSaveData* record);  // or none
    void WriteTo(CorpChallengeSaveData& record) const;
    void Keep(EndedCorpChallenge ended);                                          // the challenge has just ended
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // ParkEntered

private:
    void AskInMainPark();
    void Give(const EndedCorpChallenge& ended, const CorpChallengeProgress::Participants& participants);

    std::vector<EndedCorpChallenge> owing;
};

}  // namespace Kelvane::Orvo
