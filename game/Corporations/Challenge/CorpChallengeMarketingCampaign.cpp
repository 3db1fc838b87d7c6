#include "game/Corporations/Challenge/CorpChallengeMarketingCampaign.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void CorpChallengeMarketingCampaign::Load(const CorpChallengeSaveData*) { NOT_BUILT_YET(""); }
void CorpChallengeMarketingCampaign::WriteTo(CorpChallengeSaveData&) const { NOT_BUILT_YET(""); }
int32_t CorpChallengeMarketingCampaign::GetStarBonusAmount(int32_t) const {
    NOT_BUILT_YET("");
    return 0;
}
bool CorpChallengeMarketingCampaign::Start(CorpChallengeMarketingState) {
    NOT_BUILT_YET("");
    return false;
}
void CorpChallengeMarketingCampaign::Stop() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
