/*
 * Runs the social screen with its tabs for friends, requests, two leaderboards and the
 * corporation. WhyClosed decides which tabs are open, and currentSelectedFilter holds the one
 * shown. Refresh redraws everything from the current state and runs on entry, on regained focus
 * and whenever the friends or the own corporation change. Select is the way to a new tab and alone
 * starts loading a leaderboard, whose answers are kept in standings. Actions on a row go to
 * Friends or to the gift dialog, and their effects come back through Refresh.
 */
#include "game/Social/Views/SocialView.h"

#include <algorithm>

#include "engine/app/Engine.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/AI/PeepThoughtBubbleComponent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/PlayerBasicInfoSaveData.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Backend/UserDataCache.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorporationManager.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Social/Friends/Friends.h"
#include "game/Social/Friends/LeaderboardList.h"
#include "game/Social/Friends/PlayfabIDTools.h"
#include "game/Social/Gifts/PlayerGiftingInfo.h"
#include "game/Social/SignIn/SignInPanel.h"
#include "game/Social/Views/FriendRequestCard.h"
#include "game/Social/Views/SendaGiftDialogView.h"
#include "game/Social/Views/SocialFriendData.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(SocialView, categoryButtons, people, requests, leaderboard, aboutLevel, noPeople, emptyText, playfabIDText, copyCodeButton,
        addFriendButton, friendsLimit, giftingLimit, christmas, networkPanel)
REFLECT_BASE(SocialView, QuestionView)
REFLECT_OPERATIONS(SocialView, UI_OnFilterSelected, UI_CopyPlayfabIDToClipboardButtonTapped)

void SocialView::Show(SocialViewFilters tab) {
    PeepThoughtBubbleComponent::DismissThoughtBubbleText();
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::SocialView, .viewParameters = tab});
}

void SocialView::OnStarted() {
    // The index of a button is taken as the value of its tab, here and in ShowTabs, so
    // categoryButtons must be in the order of SocialViewFilters. Missing buttons are skipped but
    // still hold their place.
    for (size_t i = 0; i < categoryButtons.size(); ++i)
        if (categoryButtons[i])
            categoryButtons[i]->SetOnSelectCategory({this, [this, i] { UI_OnFilterSelected(static_cast<SocialViewFilters>(i)); }});
    InitButton(copyCodeButton, {this, &SocialView::UI_CopyPlayfabIDToClipboardButtonTapped});
}

void SocialView::TransitionIn() {
    QuestionView::TransitionIn();
    EventSystem::Dispatch<GameStateEvent::CleanUIGameState>();
    leaderboard->writeScore = &ParkRanking::WriteScore;
    // Added before Friends is asked to refresh, so a change reported during that call is not
    // missed. The corporation below follows the same order.
    Friends::Instance()->onChanged.Add({this, &SocialView::Refresh});
    Friends::Instance()->Refresh();  // what is known shows at once; what has changed shows when it comes
    if (CorporationManager* const corporations = CorporationManager::Instance()) {
        corporations->onOwnChanged.Add({this, &SocialView::Refresh});
        if (corporations->IsMember()) CorpMembership::LoadOwn({});
    }
    Refresh();
}

void SocialView::UpdateView(const engine::Data& data) {
    // A tab that is closed is passed over without a message, and the present one stays. Select
    // itself does not check, so its callers have to.
    if (const auto* const tab = data.As<SocialViewFilters>(); tab && WhyClosed(*tab).empty()) Select(*tab);
}

void SocialView::ViewGainedFocus() {
    QuestionView::ViewGainedFocus();
    Refresh();
}

static bool HasRequests() { return !Friends::Instance()->ReceivedRequests().empty() || !Friends::Instance()->SentRequests().empty(); }

std::string SocialView::WhyClosed(SocialViewFilters tab) {
    // May be null; only the corporation tab needs it and tests it first.
    const CorporationManager* const corporations = CorporationManager::Instance();
    switch (tab) {
        case SocialViewFilters::FriendCodeFriends:
            return {};
        case SocialViewFilters::FriendRequests:
            // The result is the key of a text, not the text itself, and an empty one means that
            // the tab is open. One request in either direction is enough to open this tab.
            return HasRequests() ? "" : "view__social__friends_code__error_7";
        case SocialViewFilters::GlobalLeaderboard:
        case SocialViewFilters::LocalLeaderboard:
            return Account::GetPlayerLevel() < ParkRanking::UNLOCK_LEVEL ? "view__leaderboard__unlock_error" : "";
        case SocialViewFilters::Corporation:
            if (!corporations || !corporations->IsMember()) return "view__clan__error__corp_tab_not_in_a_corp";
            // A member whose corporation has not been loaded yet is kept out as well, because
            // Refresh reads the members through Own().
            return corporations->Own() ? "" : "view__clan__error__corp_info_not_loaded";
    }
    return {};
}

void SocialView::UI_OnFilterSelected(SocialViewFilters tab) {
    // A tap on the present tab does nothing, so it neither reports to analytics nor loads the
    // leaderboard again.
    if (tab == currentSelectedFilter) return;
    // The unlock level is passed to each of these texts, though it concerns the leaderboards.
    if (const std::string why = WhyClosed(tab); !why.empty())
        return GameWarningMessageView::ShowGameWarningMessage(Localization::Instance()->GetFormatted(why, ParkRanking::UNLOCK_LEVEL),
                                                              GameWarningMessageType::Normal);
    Select(tab);
}

void SocialView::Select(SocialViewFilters tab) {
    // Set first, because Refresh draws the tab named here and ShowLeaderboard drops a standing
    // whose tab is not the selected one.
    currentSelectedFilter = tab;
    Refresh();
    // Kept out of Refresh, which can run many times on one tab: there it would clear the list and
    // send the analytics event each time.
    if (IsRanking(tab)) ShowLeaderboard(tab);
}

// One that closes while it is shown, such as that of the last request, gives way to the first.
void SocialView::Refresh() {
    // The friends tab is the fallback because WhyClosed never closes it. After this line the
    // selected tab is open, which the corporation part below relies on when it uses Instance() and
    // Own() without a test.
    if (!WhyClosed(currentSelectedFilter).empty()) currentSelectedFilter = SocialViewFilters::FriendCodeFriends;
    ShowTabs();
    ShowOwnNumbers();
    const SocialViewFilters tab = currentSelectedFilter;
    SetShown(leaderboard, IsRanking(tab));
    SetShown(aboutLevel, tab == SocialViewFilters::LocalLeaderboard);
    SetShown(requests, tab == SocialViewFilters::FriendRequests);
    SetShown(people, !IsRanking(tab) && tab != SocialViewFilters::FriendRequests);
    // Hidden for every tab at first; ShowPeople shows it again if its list is empty.
    SetShown(noPeople, false);
    if (tab == SocialViewFilters::FriendRequests) ShowRequests();
    if (tab == SocialViewFilters::FriendCodeFriends) ShowPeople(Friends::Instance()->GetIds(), "view__social__nobody");
    if (tab != SocialViewFilters::Corporation) return;
    std::vector<std::string> members;
    for (const MemberData& member : CorporationManager::Instance()->Own()->members)
        if (member.playfabID != SocialPlatformsManager::GetPlayerPlayfabId()) members.push_back(member.playfabID);
    ShowPeople(std::move(members), "view__social__alone");
}

void SocialView::ShowTabs() {
    for (size_t i = 0; i < categoryButtons.size(); ++i) {
        const auto tab = static_cast<SocialViewFilters>(i);
        if (!categoryButtons[i]) continue;
        categoryButtons[i]->ForceResetIsEmptyAndRefresh(tab == currentSelectedFilter, !WhyClosed(tab).empty());
        if (tab == SocialViewFilters::FriendRequests)
            categoryButtons[i]->UpdateRedBadgeUI(static_cast<int32_t>(Friends::Instance()->ReceivedRequests().size()));
        // With the feature off the tab is hidden altogether, not merely shown as closed.
        if (tab == SocialViewFilters::Corporation) SetShown(categoryButtons[i], CorporationManager::IsCorpFeatureActive());
    }
}

void SocialView::ShowOwnNumbers() {
    const Friends& friends = *Friends::Instance();
    SetText(playfabIDText, PlayfabIDTools::PlayfabIDWithDashes(SocialPlatformsManager::GetPlayerPlayfabId()));
    // Sent requests count towards the friend limit along with the friends: 8 friends and 2 open
    // requests out of 50 read "10 / 50".
    SetText(friendsLimit, engine::Format("{0} / {1}", friends.GetTotalOfFriendsAndSentRequests(), friends.GetMaximumFriendsAllowed()));
    SetText(giftingLimit, engine::Format("{0} / {1}", PlayerGiftingInfo::Instance()->GetNumberOfGiftedPlayers(),
                                         PlayerGiftingInfo::MaximumGiftedPlayers));
    // HasInstance is asked first, so the season is read only when a seasonal manager exists;
    // without one the decorations are hidden.
    const bool isChristmas = SeasonalManager::HasInstance() && SeasonalManager::Instance()->CurrentSeason() == FilterEnum::Xmas;
    for (engine::SceneObject* const part : christmas) SetShown(part, isChristmas);
}

// Each is asked for once while the screen is open.
void SocialView::ShowLeaderboard(SocialViewFilters tab) {
    AnalyticsWrapper::SendEvent("leaderboardCheck", {{"leaderboardTab", tab}});
    // Emptied at once, so the entries of the other board do not stand under this tab while the
    // answer is awaited.
    leaderboard->Clear();
    const auto show = [this, tab](const ParkRanking::Standing& standing) {
        if (tab != currentSelectedFilter) return;  // the player has gone on
        leaderboard->Show(standing.best);
        leaderboard->ShowOwn(standing.own);
    };
    // A kept standing is shown without asking the backend again, so it does not change while it is
    // kept.
    if (const auto known = standings.find(tab); known != standings.end()) return show(known->second);
    // Holds its own copy of show, since the answer can come after this method has returned. The
    // standing is stored before it is shown: if the player has gone to another tab, show drops it,
    // but the next visit finds it. A tab without a stored answer is asked for again when it is
    // next chosen.
    const auto answered = [this, tab, show](const ParkRanking::Standing& standing) {
        standings[tab] = standing;
        show(standing);
    };
    const auto board = tab == SocialViewFilters::GlobalLeaderboard ? ParkRanking::Board::Global : ParkRanking::Board::Local;
    // While no standing is kept, the player's own value is posted before the board is asked for;
    // once one is kept, it is not posted again.
    if (standings.empty()) ParkRanking::PostValue();
    ParkRanking::Get(board, Ask<const ParkRanking::Standing&>({this, answered}));
}

void SocialView::ShowPeople(std::vector<std::string> playerIds, const char* textForNone) {
    // Sorts by what the cache holds. A player without a record counts as 0, and so comes after
    // those with a positive park value.
    const auto parkValueOf = [](const std::string& id) {
        const auto record = UserDataCache::GetUserDataFromCache(id);
        return record ? record->GetParkValue() : 0;
    };
    // Highest value first: 0, 500 and 200 become 500, 200 and 0. Being stable, the sort keeps
    // players of equal value in their given order, so they do not change places from one refresh
    // to the next.
    std::ranges::stable_sort(playerIds, std::greater(), parkValueOf);
    const std::vector<SocialFriendData*> rows = people->Resize<SocialFriendData>(playerIds.size());
    for (size_t i = 0; i < rows.size(); ++i) {
        rows[i]->ShowPlayer(playerIds[i]);
        rows[i]->DisplayGiftIcon(PlayerGiftingInfo::Instance()->CanGiftPlayer(playerIds[i]));
        // The id is taken from the pressed row and not from the index, which may belong to someone
        // else after a later refresh.
        rows[i]->onPressed = {this, [](SocialFriendData& row) { SendaGiftDialogView::Show(row.PlayerId()); }};
    }
    SetShown(noPeople, playerIds.empty());
    SetText(emptyText, Localized(textForNone));
}

void SocialView::ShowRequests() {
    using Type = FriendRequestCard::RequestType;
    // Received requests come first, then the sent ones in the same list.
    const auto& received = Friends::Instance()->ReceivedRequests();
    const auto& sent = Friends::Instance()->SentRequests();
    const std::vector<FriendRequestCard*> cards = requests->Resize<FriendRequestCard>(received.size() + sent.size());
    for (size_t i = 0; i < cards.size(); ++i) {
        // With 2 received and 3 sent, cards 0 and 1 are received, and card 3 shows sent[1].
        const bool isReceived = i < received.size();
        cards[i]->Show(isReceived ? received[i] : sent[i - received.size()], isReceived ? Type::Received : Type::Sent);
        cards[i]->onAccept = {this, [this](FriendRequestCard& card) {
                                  Friends::Instance()->Accept(card.PlayerId(), Answer("view__social__friends_code__error_4", card));
                              }};
        cards[i]->onReject = {this, [this](FriendRequestCard& card) {
                                  Friends::Instance()->Reject(card.PlayerId(), Answer("view__social__friends_code_refusal", card));
                              }};
        cards[i]->onDelete = {this, [this](FriendRequestCard& card) {
                                  // A withdrawal that succeeds brings no message, unlike the two
                                  // answers above; only a refusal is shown.
                                  Friends::Instance()->Withdraw(card.PlayerId(), Ask<void, FriendCodeErrors>({}, &FriendRefusals::Show));
                              }};
    }
}

// The lists change by themselves.
FriendReply SocialView::Answer(const char* message, const FriendRequestCard& card) {
    // The text is made now, with the player's name in it, because the card may show another
    // request or be gone by the time the reply comes.
    const auto done = [text = Localization::Instance()->GetFormatted(message, card.PlayerName())] {
        GameWarningMessageView::ShowGameWarningMessage(text, GameWarningMessageType::Normal);
    };
    return Ask<void, FriendCodeErrors>({this, done}, &FriendRefusals::Show);
}

void SocialView::UI_CopyPlayfabIDToClipboardButtonTapped() {
    // Copied with dashes, as it stands on the screen; AddFriendCodeDialogView admits dashes and
    // cleans the code before it is sent.
    engine::Engine::Get().GetHost().SetClipboard(PlayfabIDTools::PlayfabIDWithDashes(SocialPlatformsManager::GetPlayerPlayfabId()));
    GameWarningMessageView::ShowGameWarningLocalizedMessage("view__social__friends_code__copy_confirm", GameWarningMessageType::Normal);
}

}  // namespace Kelvane::Orvo
