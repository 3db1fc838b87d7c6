/*
 * Lists who gave how many stars to the challenge, with the total and the time left. Opening the
 * view starts two independent requests, one for the own corporation and one for the participants,
 * and either answer may come first. Both lead to ShowRows, which rebuilds the rows from the stored
 * participants and whatever membership is known by then. Closing by the button leads on to the
 * rewards view.
 */
#include "game/Corporations/Challenge/CorpChallengeContributionView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Corporations/Challenge/CorpChallengeRewardsView.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Views/CorpPlayerRow.h"
#include "game/L10N/Localization.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CorpChallengeContributionElement, contributorPositionText, contributor, playerLeft, contributionCurrencyAmountText, isPlayer)
REFLECT(CorpChallengeContributionView, contributors, noContributors, contributionTotalText, eventEndTimer)
REFLECT_BASE(CorpChallengeContributionView, CorpView)
REFLECT_OPERATIONS(CorpChallengeContributionView, UI_ShowHelp)

void CorpChallengeContributionElement::Show(int32_t position, const CorpChallengeEventParticipantData& participant) {
    SetText(contributorPositionText, std::to_string(position));
    SetText(contributionCurrencyAmountText, Localization::Instance()->StringFormatGameCurrency(participant.starsContributed));
    SetShown(isPlayer, participant.playerId == SocialPlatformsManager::GetPlayerPlayfabId());
    // Until the corporation is loaded, nobody can be said to have left: the row shows the player
    // by id and no mark. Once it is loaded, a participant it does not find is marked as gone, and
    // one it finds is shown as a member.
    const CorporationPointer corporation = CorporationManager::Instance()->Own();  // none until it is loaded
    const MemberData* const member = corporation ? corporation->Find(participant.playerId) : nullptr;
    SetShown(playerLeft, corporation && !member);
    if (member && contributor)
        contributor->ShowMember(*member);
    else if (contributor)
        contributor->ShowPlayer(participant.playerId);
}

void CorpChallengeContributionView::TransitionIn() {
    CorpView::TransitionIn();
    const CorpChallengeElement* const current = CorpChallengeService::Instance()->Current();
    if (!current) return Close();
    // While stars are earned the timer counts to the soft end, afterwards to the hard end.
    if (eventEndTimer) eventEndTimer->CountTo(CorpChallengeService::Instance()->IsEarning() ? current->softEnd : current->hardEnd);
    SetText(contributionTotalText, "");
    // Added before the load is asked for, so that a change it brings redraws the rows.
    CorporationManager::Instance()->onOwnChanged.Add({this, &CorpChallengeContributionView::ShowRows});
    CorpMembership::LoadOwn({});
    // The error's text is ignored for a general message. The total stays blank then, as only an
    // answer fills it.
    const auto tell = [](const std::string&) {
        GameWarningMessageView::ShowGameWarningLocalizedMessage("generic__error_server", GameWarningMessageType::Error);
    };
    CorpChallengeProgress::Instance()->AskParticipants(QuestionView::Ask<const CorpChallengeProgress::Participants&, const std::string&>(
        {this, &CorpChallengeContributionView::ShowContributors}, tell));
}

void CorpChallengeContributionView::UI_CloseView() {
    CorpView::UI_CloseView();
    CorpChallengeRewardsView::Open();
}

void CorpChallengeContributionView::ShowContributors(const CorpChallengeProgress::Participants& newParticipants) {
    participants = newParticipants;
    // Summed in 64 bits, so that many large contributions do not overflow a narrower total.
    uint64_t total = 0;
    for (const auto& participant : participants) total += participant.starsContributed;
    SetText(contributionTotalText, Localization::Instance()->StringFormatGameCurrency(total));
    // Decided only here, so an empty list is not announced while the answer is still awaited.
    SetShown(noContributors, participants.empty());
    ShowRows();
}

void CorpChallengeContributionView::ShowRows() {
    if (!contributors) return;
    const auto rows = contributors->Resize<CorpChallengeContributionElement>(participants.size());
    // Positions follow the order in which the participants were delivered, counted from 1; nothing
    // is sorted here, and equal contributions still get different positions.
    for (size_t i = 0; i < rows.size(); ++i) rows[i]->Show(static_cast<int32_t>(i) + 1, participants[i]);
}

void CorpChallengeContributionView::UI_ShowHelp() { CorpChallengeService::ShowHelp(View::CorpChallengeRewardsView); }

}  // namespace Kelvane::Orvo
