/*
 * Signs the player in at the gaming, social and Apple networks and links those identities to their
 * backend account. Connect and Disconnect ask where needed, then run one change at a time through
 * Begin and Cover, which hold isBusy and end with onChanged. If a network's account belongs to
 * another park, ChangeAccount uploads the present one, puts the network into chosenAccount and
 * reloads the game; PrepareLogin takes it from there before the device logs in. Once the game has
 * started, SignInAgain renews the connections remembered from the last run.
 */
#include "game/Social/SignIn/SignInNetworks.h"

#include "engine/app/Engine.h"
#include "engine/core/Text.h"
#include "engine/files/Preferences.h"
#include "engine/records/Enum.h"
#include "engine/scene/SceneObject.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/GameServiceFacade.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Backend/PlayerNicknameHandler.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Coroutine.h"
#include "game/L10N/Localization.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/Park/ParkManager.h"
#include "game/Player/Account.h"
#include "game/SaveManager/SaveManager.h"
#include "game/SaveManager/SaveMetadata.h"
#include "game/SaveManager/SessionSaveData.h"
#include "game/Social/EditPlayerNicknameView.h"
#include "game/Social/Friends/Friends.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "services/PlayFab/PlayFabClientAPI.h"
#include "services/SignIn/SignInNetwork.h"

REFLECT_ENUM(Kelvane::Orvo::SignInNetworkEnum, Gaming, Social, Apple)

namespace Kelvane::Orvo {

namespace {

using services::PlayFabClientAPI;

using services::PlayFabError;

using enum SignInNetworkEnum;

constexpr SignInNetworkEnum ALL[] = {Gaming, Social, Apple};

// The preferences are searched by these texts, so with another spelling the state stored by
// earlier runs would not be found.
constexpr const char *GAMING_NETWORK_ATTEMPTED = "GamingNetworkConnectionAttempted", *GAMING_NETWORK_DONE = "GamingNetworkConnectionDone",
                     *APPLE_IS_ACTIVE = "APPLE-SIGN-IN-IS-ACTIVE";

// What is neither Gaming nor Social falls through to Apple, here as in LogIn, Link and Unlink. A
// fourth network would need its own branch in each of them.
services::SignInNetwork& ServiceOf(SignInNetworkEnum network) {
    if (network == Gaming) return services::GamingNetwork::Instance();
    if (network == Social) return services::SocialNetwork::Instance();
    return services::AppleNetwork::Instance();
}

// ---- What the next run knows of it

engine::Preferences& Stored() { return engine::Engine::Get().GetPreferences(); }

// Tells what was stored, not whether a user is signed in now; IsConnected asks for both. Social's
// flag is kept by the save manager, the other two by the preferences.
bool WasConnected(SignInNetworkEnum network) {
    if (network == Social) return SaveManager::Instance()->FacebookControlIsConnected();
    return Stored().GetInt(network == Gaming ? GAMING_NETWORK_DONE : APPLE_IS_ACTIVE) != 0;
}

// Has to write to the same places that WasConnected reads, or a connection would be forgotten or
// come back in the next run.
void Remember(SignInNetworkEnum network, bool isConnected) {
    if (network == Social) return SaveManager::Instance()->SetFacebookFile(isConnected);
    Stored().SetInt(network == Gaming ? GAMING_NETWORK_DONE : APPLE_IS_ACTIVE, isConnected);
}

// ---- The backend's calls, which have a name for each network

struct Done {  // it has nothing more to say
    // The template below takes a result of whatever type and drops it, so one Order type serves
    // link and unlink calls whose results differ.
    Done() = default;
    template <class Result>
    explicit Done(const Result&) {}
};

using Order = Coroutine<Done, PlayFabError>;

using Login = Coroutine<services::LoginResult, PlayFabError>;

template <class Answer>
int CodeOf(const Answer& answer) {  // 0 where there is none
    // FailureResult is read only after success and a thrown exception are ruled out. Callers can
    // therefore compare the code right after the wait without looking at the state first.
    return answer.HasSucceeded() || answer.HasThrown() ? 0 : answer.FailureResult().Error;
}

// The player's account at the network leads to another one here, or this one has another there.
bool IsOfAnother(const Order& link) {
    return CodeOf(link) == services::LinkedAccountAlreadyClaimed || CodeOf(link) == services::AccountAlreadyLinked;
}

// Tells three ends apart: a success, an error from the backend, and an exception. For an exception
// there is no PlayFabError, so the pointer is null and the exception's text is sent instead.
template <class Answer>
void Report(OnlineCall call, const Answer& answer) {
    if (answer.HasSucceeded()) return AnalyticsWrapper::SendOnlineResponse(call, true, "succeeded");
    const bool hasError = !answer.HasThrown();  // it never holds the player's token
    AnalyticsEvent::PlayfabCallFailure(call, hasError ? &answer.FailureResult() : nullptr,
                                       hasError ? answer.FailureResult().ErrorMessage : answer.ExceptionResult());
}

// Needs a signed-in user, because the token is read from GetUser() without a check; PrepareLogin
// tests for one before it comes here. The requests don't ask for a new account, and TakeAccountOf
// handles AccountNotFound for a network account that leads to nobody.
Login LogIn(SignInNetworkEnum network) {
    return Login([network](auto done, auto failed) {
        PlayFabClientAPI& backend = PlayFabClientAPI::Instance();
        const std::string title = backend.Settings().TitleId, token = ServiceOf(network).GetUser()->token;
        if (network == Gaming) return backend.LoginWithGooglePlayGamesServices({.TitleId = title, .ServerAuthCode = token}, done, failed);
        if (network == Social) return backend.LoginWithFacebook({.TitleId = title, .AccessToken = token}, done, failed);
        backend.LoginWithApple({.TitleId = title, .IdentityToken = token}, done, failed);
    });
}

// Like LogIn it needs a signed-in user. The second try in ConnectTo is the one place that passes
// force as true; the others pass false and learn of a conflict by the codes that IsOfAnother
// tests.
Order Link(SignInNetworkEnum network, bool force) {
    return Order([=](auto done, auto failed) {
        PlayFabClientAPI& backend = PlayFabClientAPI::Instance();
        const std::string token = ServiceOf(network).GetUser()->token;
        if (network == Gaming) return backend.LinkGooglePlayGamesServicesAccount({token, force}, done, failed);
        if (network == Social) return backend.LinkFacebookAccount({token, force}, done, failed);
        backend.LinkApple({token, force}, done, failed);
    });
}

// The requests are empty: the backend goes by who is logged in, so neither a token nor a fresh
// sign-in at the network is needed.
Order Unlink(SignInNetworkEnum network) {
    return Order([network](auto done, auto failed) {
        PlayFabClientAPI& backend = PlayFabClientAPI::Instance();
        if (network == Gaming) return backend.UnlinkGoogleAccount({}, done, failed);
        if (network == Social) return backend.UnlinkFacebookAccount({}, done, failed);
        backend.UnlinkApple({}, done, failed);
    });
}

// The entries stand in the order of SignInNetworkEnum, because KindOf uses the enum's value as
// index: Social is 1, so LINKS[1] gives FacebookAccountLinking. Reordering the enum means
// reordering these tables and KEYS in Disconnect.
constexpr OnlineCall LOGINS[] = {OnlineCall::LoginToGooglePlayGames, OnlineCall::LoginToFacebook, OnlineCall::AppleSignIn},
                     LINKS[] = {OnlineCall::LinkGooglePlayGamesAccount, OnlineCall::FacebookAccountLinking,
                                OnlineCall::PlayfabLinkAppleSignIn},
                     UNLINKS[] = {OnlineCall::PlayfabUnlinkGoogleAccount, OnlineCall::FacebookAccountUnlinking,
                                  OnlineCall::PlayfabUnlinkAppleSignIn};

OnlineCall KindOf(const OnlineCall (&calls)[3], SignInNetworkEnum network) { return calls[static_cast<int>(network)]; }

// A refusal, a failure and an exception all become false, so callers have a single test. After
// true they go on to read the user's token.
engine::Task<bool> SignIn(SignInNetworkEnum network) {
    Coroutine<bool> answer([network](auto answered) { ServiceOf(network).SignIn(answered); });
    co_await answer;
    co_return answer.HasSucceeded() && answer.SuccessResult();
}

// An earlier link may have failed, though the player is shown as connected. False: the network leads to nobody yet.
engine::Task<bool> LinkOnceMore(SignInNetworkEnum network) {
    auto signIn = SignIn(network);  // its token may have run out
    if (!co_await signIn) co_return false;
    Order link = Link(network, false);
    co_await link;
    // A conflict counts as true as well: it shows that a link exists already, and nothing is
    // forced here to change it.
    co_return link.HasSucceeded() || IsOfAnother(link);
}

// ---- What follows at the social network

engine::Task<> FetchFriends() {
    Coroutine<services::GetFriendsListResult, PlayFabError> answer(
        [](auto done, auto failed) { PlayFabClientAPI::Instance().GetFriendsList({}, done, failed); });
    co_await answer;
    Report(OnlineCall::PlayfabGetFriendsList, answer);
    if (!answer.HasSucceeded() || !Friends::HasInstance()) co_return;  // those that are known stay
    std::map<std::string, std::shared_ptr<engine::Picture>> friends;
    // The operator's side effect is what matters: it adds the id as a key with an empty picture.
    // An id that comes twice gives one entry.
    for (const services::FriendInfo& one : answer.SuccessResult().Friends) friends[one.FriendPlayFabId];
    Friends::Instance()->SetNetworkFriends(std::move(friends));
}

// A nickname that the player chose themselves is never replaced. Otherwise a name within both
// length limits, the limits included, is taken at once; a shorter or longer one is put before the
// player in the nickname view.
void TakeName(const std::string& name) {
    if (PlayerBasicInfo::Instance()->HasCustomNickname()) return;
    const auto length = static_cast<int>(engine::Length(name));
    if (length >= PlayerNicknameHandler::PLAYER_NICKNAME_LENGTH_MIN && length <= PlayerNicknameHandler::PLAYER_NICKNAME_LENGTH_MAX)
        return PlayerNicknameHandler::SetNewNickname(name);
    ModalPanelsManager::Instance()->RequestDisplay({.viewID = View::EditPlayerNicknameView, .viewParameters = engine::Data(name)});
}

// The support finds a player's earlier accounts by it.
engine::Task<> RememberAccountBefore(std::string playerId, std::string idBefore) {
    // Both ids are taken by value because the task is started and not awaited, and may outlast its
    // caller's strings. The lambda may refer to them, since they live in this task's own frame.
    Coroutine<std::pair<std::string, DataEntries>, std::pair<ServerError, PlayFabError>> known(
        [&](auto done, auto failed) { GameServiceFacade::GetCloudUserDataset(playerId, {SaveMetadata::EARLIER_ACCOUNTS}, done, failed); });
    co_await known;
    if (!known.HasSucceeded() || SocialPlatformsManager::GetPlayerPlayfabId() != playerId) co_return;
    const DataEntries& entries = known.SuccessResult().second;
    const auto entry = entries.find(SaveMetadata::EARLIER_ACCOUNTS);
    auto ids = entry == entries.end() || entry->second.empty() ? std::vector<std::string>() : engine::Split(entry->second, ",");
    if (std::ranges::find(ids, idBefore) != ids.end()) co_return;
    ids.push_back(idBefore);
    GameServiceFacade::UploadUserData({{SaveMetadata::EARLIER_ACCOUNTS, engine::Join(ids, ",")}}, {}, {});
}

// Gives the dialog back without showing it, so the caller can still add a close callback or choose
// the view in which it appears.
std::shared_ptr<GameDialog> AskWhether(const char* title, const char* message, GameDialog::AcceptCallback onAccepted) {
    const auto dialog = engine::Make<GameDialog>(Localized(message));
    dialog->title = Localized(title);
    dialog->acceptButtonString = Localized("generic__yes");
    dialog->acceptButtonCallback = std::move(onAccepted);
    return dialog;
}

}  // namespace

bool SignInNetworks::IsAvailable(SignInNetworkEnum network) { return ServiceOf(network).IsAvailable(); }

// Needs both the stored flag and a user at the service. As the flag is not enough, GetPlayerName
// and GetPlayerPicture can read GetUser() after this test without one of their own.
bool SignInNetworks::IsConnected(SignInNetworkEnum network) const { return WasConnected(network) && ServiceOf(network).GetUser(); }

std::string SignInNetworks::GetPlayerName(SignInNetworkEnum network) const {
    return IsConnected(network) ? ServiceOf(network).GetUser()->name : std::string();
}

std::shared_ptr<engine::Picture> SignInNetworks::GetPlayerPicture(SignInNetworkEnum network) const {
    return IsConnected(network) ? ServiceOf(network).GetUser()->picture : nullptr;
}

// ---- Connecting

void SignInNetworks::Begin(engine::Task<> change) {
    // Tests and sets the flag in one step. Connect and Disconnect have looked at it already, but a
    // question may have stood open since then while another change began. A second change is
    // dropped, not queued.
    if (std::exchange(isBusy, true)) return;
    engine::StartTask(Cover(std::move(change)));
}

engine::Task<> SignInNetworks::Cover(engine::Task<> change) {
    {
        // The inner block ends the overlay before the listeners of onChanged run. isBusy is
        // cleared before them too, so that a listener may begin another change.
        const LoadingOverlay overlay;
        co_await change;
    }
    isBusy = false;
    onChanged();
}

void SignInNetworks::Connect(SignInNetworkEnum network) {
    if (isBusy || IsConnected(network)) return;
    if (network != Social) return Begin(ConnectTo(network));
    // What the game will know from there is told first.
    AskWhether("facebook_permission_title", "facebook_permission_message",
               {this, [this](const engine::Data&, GameDialogView*) { Begin(ConnectTo(Social)); }})
        ->Show();
}

// Signs in first, because Link needs the fresh token. There are then up to two tries at the link,
// and three ends: a question about the other park, a connection, or an error notice.
engine::Task<> SignInNetworks::ConnectTo(SignInNetworkEnum network) {
    auto signIn = SignIn(network);
    if (!co_await signIn) co_return;  // the player has changed their mind, or has been told there
    Order link = Link(network, false);
    co_await link;
    if (CodeOf(link) == services::AccountAlreadyLinked) {  // with another account of theirs at
                                                           // this network
        link = Link(network, true);
        co_await link;
    }
    // This end is not reported as a failure. The user stays signed in at the network, because
    // TakeAccountOf needs their token if the player says yes; nothing is remembered yet, so
    // IsConnected is still false. The dialog is not awaited: the task ends and frees isBusy for
    // the Begin that the answer calls.
    if (CodeOf(link) == services::LinkedAccountAlreadyClaimed) co_return AskForOtherPark(network);
    Report(KindOf(LINKS, network), link);
    if (link.HasSucceeded()) co_return OnConnected(network);
    // Without this the user would stay signed in at the network although no link to the backend
    // was made.
    Leave(network);
    GameDialog::Notice("generic__error", "view__social__cant_connect_title")->Show();
}

void SignInNetworks::OnConnected(SignInNetworkEnum network) {
    // Has to come first: ReportConnections and GetPlayerName go through IsConnected, which needs
    // the flag. Otherwise the event for this connection would not be sent and the name would be
    // empty.
    Remember(network, true);
    ReportConnections();
    if (network != Social) return;
    SocialPlatformsManager::GivePhotoBoothCard()(true);
    TakeName(GetPlayerName(Social));
    engine::StartTask(FetchFriends());
}

// ---- Another park belongs to the account there

void SignInNetworks::AskForOtherPark(SignInNetworkEnum network) {
    const auto dialog = AskWhether("popup__choose__save_game__message_title", "popup__sign_in__other_park",
                                   {this, [=, this](const engine::Data&, GameDialogView*) { Begin(ChangeAccount(network)); }});
    // Closing the dialog means no: the sign-in that ConnectTo left open is undone. This runs
    // outside Cover, so the listeners have to be told here.
    dialog->closeButtonCallback = {this, [=, this](const engine::Data&) {
                                       Leave(network);
                                       onChanged();
                                   }};
    dialog->Show(View::SocialConfirmationView);
}

// The park as it is now first reaches the account that it belongs to. Then
// nothing of the running game may speak to the backend as somebody else: so the
// accounts are changed by the next login, with no park open.
engine::Task<> SignInNetworks::ChangeAccount(SignInNetworkEnum network) {
    if (ParkManager::HasInstance()) {
        Coroutine<> save([](auto done, auto failed) { ParkManager::SavePark({done, failed}); });
        co_await save;
    }
    SaveManager::Instance()->WriteQueue();
    Coroutine<> upload([](auto done, auto failed) { SaveManager::Instance()->UploadSaves(done, failed); });
    co_await upload;
    // From here on this says whether the player could return to the present park later. Without a
    // finished upload the accounts are not changed.
    bool canComeBack = upload.HasSucceeded();
    // TakeAccountOf will leave the other networks, so each connected one must lead to the present
    // park's account before that. The first failure ends the asking: when changing to Social, a
    // failed Gaming means that Apple isn't tried. With no other network connected the upload alone
    // decides.
    for (const SignInNetworkEnum other : ALL) {
        if (!canComeBack || other == network || !IsConnected(other)) continue;
        auto link = LinkOnceMore(other);
        canComeBack = co_await link;
    }
    if (!canComeBack) {
        // Nothing has been changed for the next login yet, so it is enough to leave the new
        // network; the game runs on without a reload.
        Leave(network);
        co_return GameDialog::Notice("generic__error", "view__social__cant_connect_title")->Show();
    }
    // Both are set before the reload: the flag makes SignInAgain renew this network after the
    // start, and chosenAccount tells the coming PrepareLogin whose account to take.
    Remember(network, true);
    chosenAccount = network;
    SystemManager::Instance()->ReloadGame();
}

engine::Task<> SignInNetworks::PrepareLogin() {
    if (!Stored().GetInt(GAMING_NETWORK_ATTEMPTED)) {
        // Stored before the wait, so a player who refuses, or ends the game meanwhile, isn't asked
        // again at the next start.
        Stored().SetInt(GAMING_NETWORK_ATTEMPTED, 1);
        auto signIn = SignIn(Gaming);
        if (co_await signIn) {
            Remember(Gaming, true);
            // With a player id already stored the network is only remembered. The login stays with
            // the device's account, and SignInAgain tries to link the network to it.
            if (SessionSaveData::LoadPlayerId().empty()) chosenAccount = Gaming;  // nothing is here that could be lost
        }
    }
    // Taking the choice also empties it, so a login that fails isn't tried again with the same
    // network at the next one.
    const auto network = std::exchange(chosenAccount, std::nullopt);
    if (!network || !ServiceOf(*network).GetUser()) co_return;
    auto taking = TakeAccountOf(*network);
    co_await taking;
}

engine::Task<> SignInNetworks::TakeAccountOf(SignInNetworkEnum network) {
    // Read before the login, to have the id of who played here until now for the comparison below.
    const std::string idBefore = PlayerBasicInfo::Instance()->PlayfabId();
    Login login = LogIn(network);
    co_await login;
    if (CodeOf(login) == services::AccountNotFound) co_return;  // there is none yet: SignInAgain links it to the device's
    Report(KindOf(LOGINS, network), login);
    if (!login.HasSucceeded()) co_return;
    // The true forces the link: the device's id is taken from the account it led to and given to
    // the one just logged in. From then on the device's own login leads there.
    Order link([](auto done, auto failed) {
        PlayFabClientAPI::Instance().LinkCustomID({SocialPlatformsManager::GetDeviceID(), true}, done, failed);
    });
    co_await link;
    Report(OnlineCall::PlayfabLinkCustomId, link);
    const std::string& id = login.SuccessResult().PlayFabId;
    // Goes on only if the device now leads to a different player. If the link failed the device
    // still leads to the old account, and an unknown id means that nobody was known here before;
    // in both cases the other networks stay as they are.
    if (!link.HasSucceeded() || idBefore == PlayerBasicInfo::UNKNOWN_PLAYER_ID || idBefore == id) co_return;
    // Leave also clears their stored flags, so SignInAgain won't try to link them to the new
    // account.
    for (const SignInNetworkEnum other : ALL)  // they lead to who has played here before
        if (other != network) Leave(other);
    AnalyticsWrapper::SendGameError(GameErrorCode::Debug, "PlayFabID changed from " + idBefore + " to " + id + ".");
    // The id is a reference into login, which ends with this task; the parameter taken by value
    // gives the started task its own copy.
    engine::StartTask(RememberAccountBefore(id, idBefore));
}

// When all stands that hears of it, such as the friends.
static const bool again = StartUp::Add(StartUpMoment::AllStepsDone, 40, [](SystemManager&) { SignInNetworks::Instance().SignInAgain(); });

// Goes by the stored flag, since IsConnected would also want a user who may not be signed in yet.
// The tasks run without overlay or isBusy, so the player isn't held up.
void SignInNetworks::SignInAgain() {
    for (const SignInNetworkEnum network : ALL)
        if (WasConnected(network)) engine::StartTask(SignInAgainTo(network));
}

engine::Task<> SignInNetworks::SignInAgainTo(SignInNetworkEnum network) {
    auto signIn = SignIn(network);
    if (!co_await signIn) co_return;  // the next run tries again
    Order link = Link(network, false);
    co_await link;
    // Only a conflict ends the connection. After another failure, such as a lost line, the flag
    // stays and the next run tries again. After Leave, IsConnected is false, so no friends are
    // fetched below.
    if (IsOfAnother(link)) Leave(network);  // the player may connect again, and is asked then
    if (network == Social && IsConnected(Social)) engine::StartTask(FetchFriends());
    onChanged();
}

// ---- Disconnecting

void SignInNetworks::Disconnect(SignInNetworkEnum network) {
    if (isBusy || !IsConnected(network)) return;
    static constexpr const char* KEYS[][2] = {{"popup__googleplaygames_disconnect__title", "popup__googleplaygames_disconnect__message"},
                                              {"popup__facebook_disconnect__title", "popup__facebook_disconnect__message"},
                                              {"popup__applesignin_disconnect__title", "popup__applesignin_disconnect__message"}};
    // The enum's value picks the row: Apple is 2 and takes the third pair of texts.
    const auto& [title, message] = KEYS[static_cast<int>(network)];
    AskWhether(title, message, {this, [=, this](const engine::Data&, GameDialogView*) { Begin(DisconnectFrom(network)); }})
        ->Show(View::SocialConfirmationView);
}

engine::Task<> SignInNetworks::DisconnectFrom(SignInNetworkEnum network) {
    Order unlink = Unlink(network);
    co_await unlink;
    Report(KindOf(UNLINKS, network), unlink);
    // Follows whether or not the backend has unlinked, so a failed call can't keep the player
    // connected here. The failure goes to Report alone.
    Leave(network);
}

// Signing out alone would make IsConnected false, but with the flag left set SignInAgain would
// connect again in the next run. It doesn't call onChanged: AskForOtherPark and SignOut do so
// after it, and Cover at the end of a change.
void SignInNetworks::Leave(SignInNetworkEnum network) {
    ServiceOf(network).SignOut();
    Remember(network, false);
    if (network == Social && Friends::HasInstance()) Friends::Instance()->SetNetworkFriends({});
}

void SignInNetworks::SignOut() {
    // A choice still waiting must go as well, or the next login would try to take that account.
    chosenAccount.reset();
    for (const SignInNetworkEnum network : ALL) Leave(network);
    onChanged();
}

void SignInNetworks::ReportConnections() const {
    Account* const account = Account::Instance();
    if (!account) return;
    const std::vector<std::string> friends = Friends::HasInstance() ? Friends::Instance()->GetIds() : std::vector<std::string>();
    // The lambda uses Instance() without a check, which holds because the list is empty, and the
    // lambda never called, where Friends has no instance.
    const auto byCode = std::ranges::count_if(friends, [](const std::string& id) { return Friends::Instance()->IsByCode(id); });
    // With five friends of whom two came by code, three count as coming from the network.
    const auto count = static_cast<int32_t>(friends.size()), countByCode = static_cast<int32_t>(byCode), fromNetwork = count - countByCode;
    AnalyticsWrapper::SendEvent("socialFriends",
                                {{"friendCount", count}, {"fBFriendCount", fromNetwork}, {"friendCodeFriendCount", countByCode}});
    if (IsConnected(Social)) {
        // The event has to go out before the record is set below: it reads the old value, so the
        // first connection gives true and later ones false. The gaming network follows the same
        // order.
        AnalyticsWrapper::SendEvent("facebookConnected",
                                    {{"fBConnectFirstTime", !account->GetRecord().hasConnectedToFacebook}, {"fBFriendCount", fromNetwork}});
        account->Set(&AccountSaveData::hasConnectedToFacebook, true);
    }
    if (IsConnected(Gaming)) {
        AnalyticsWrapper::SendEvent("googlePlayConnected", {{"gPConnectFirstTime", !account->GetRecord().hasConnectedToGamingNetwork}});
        account->Set(&AccountSaveData::hasConnectedToGamingNetwork, true);
    }
}

}  // namespace Kelvane::Orvo
