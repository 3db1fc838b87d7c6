#include "game/Corporations/Challenge/CorpChallengeMarketingCampaignButton.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/Countdown.h"

namespace Kelvane::Orvo {

REFLECT(CorpChallengeMarketingCampaignButton, campaignImages, campaignOn, starBoost, timer)
REFLECT_OPERATIONS(CorpChallengeMarketingCampaignButton, UI_OpenMarketingCampaigns)

void CorpChallengeMarketingCampaignButton::UI_OpenMarketingCampaigns() { NOT_BUILT_YET(""); }
void CorpChallengeMarketingCampaignButton::OnEnabled() { NOT_BUILT_YET(""); }
void CorpChallengeMarketingCampaignButton::OnUpdate() { NOT_BUILT_YET(""); }
void CorpChallengeMarketingCampaignButton::Refresh() { NOT_BUILT_YET(""); }
void CorpChallengeMarketingCampaignButton::ShowBubble(bool) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
