#include "game/Corporations/Challenge/CorpChallengeContributionView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Corporations/Views/CorpPlayerRow.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/RowList.h"

namespace Kelvane::Orvo {

REFLECT(CorpChallengeContributionElement, contributorPositionText, contributor, playerLeft, contributionCurrencyAmountText, isPlayer)
REFLECT(CorpChallengeContributionView, contributors, noContributors, contributionTotalText, eventEndTimer)
REFLECT_BASE(CorpChallengeContributionView, CorpView)
REFLECT_OPERATIONS(CorpChallengeContributionView, UI_ShowHelp)

void CorpChallengeContributionElement::Show(int32_t, const CorpChallengeEventParticipantData&) { NOT_BUILT_YET(""); }

void CorpChallengeContributionView::TransitionIn() { NOT_BUILT_YET(""); }
void CorpChallengeContributionView::UI_ShowHelp() { NOT_BUILT_YET(""); }
void CorpChallengeContributionView::ShowContributors(const CorpChallengeProgress::Participants&) { NOT_BUILT_YET(""); }
void CorpChallengeContributionView::ShowFailure(const std::string&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
