#pragma once
#include <cstdint>
#include <memory>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "game/Core/Start/Manager.h"
#include "game/Corporations/Challenge/CorpChallengeTables.h"

namespace Kelvane::Orvo {

class Timer;
struct CorpChallengeSaveData;

// More stars for each mission of the challenge, for a while. One campaign runs at a time, also when the challenge ends meanwhile.
class CorpChallengeMarketingCampaign final : public engine::Object, public Manager<CorpChallengeMarketingCampaign, Lifetime::Login> {
public:
    static constexpr const char* PREMIUM_PACK = "CorpChallenge_Campaign";  // the shop's pack that starts the best one

    CorpChallengeMarketingCampaign();
    void Load(const CorpChallengeSaveData* record);  // or none
    void WriteTo(CorpChallengeSaveData& record) const;

    CorpChallengeMarketingState GetRunning() const { return running; }
    engine::DateTime GetEnd() const { return end; }
    const CorpChallengeMarketingCampaignData& Rules() const { return *rules; }
    int32_t GetStarBonusAmount(int32_t stars) const;  // on top of these

    static bool CanStart();  // none runs, and it would bring stars. One that is paid for waits for that
    // False while another one runs: ask before anything is paid.
    bool Start(CorpChallengeMarketingState campaign);
    engine::CallbackList<> onChanged;  // one begins or ends

private:
    void Run(CorpChallengeMarketingState campaign, engine::DateTime from);
    void Stop();

    std::shared_ptr<const CorpChallengeMarketingCampaignData> rules;
    CorpChallengeMarketingState running = CorpChallengeMarketingState::None;
    engine::DateTime start, end;
    std::shared_ptr<Timer> timer;
};

}  // namespace Kelvane::Orvo
