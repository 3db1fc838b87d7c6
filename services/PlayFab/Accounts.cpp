// Accounts and the identities that lead to them: devices and the accounts of the sign-in networks.
#include "services/PlayFab/Backend.h"
#include "services/SignIn/SignInNetwork.h"

namespace services {
namespace {

// An identity leads to one player at most, as kind and identity are the key together, while a
// player may have several identities, even of one kind. Identities and devices refer to the
// player's row, which therefore has to exist before them.
const Tables tables(
    "Accounts", {"CREATE TABLE IF NOT EXISTS players(id TEXT PRIMARY KEY, name TEXT NOT NULL DEFAULT '', country TEXT NOT NULL DEFAULT '',"
                 " created INTEGER NOT NULL, lastLogin INTEGER NOT NULL, spentCents INTEGER NOT NULL DEFAULT 0)",
                 "CREATE TABLE IF NOT EXISTS identities(kind TEXT, identity TEXT, player TEXT NOT NULL REFERENCES players(id)"
                 " ON DELETE CASCADE, PRIMARY KEY(kind, identity))",
                 "CREATE TABLE devices(player TEXT PRIMARY KEY REFERENCES players(id) ON DELETE CASCADE, language TEXT NOT NULL DEFAULT '',"
                 " pushToken TEXT NOT NULL DEFAULT '')"});

// Kinds of identities, as the file names them.
constexpr char CUSTOM[] = "custom", ANDROID[] = "android", FACEBOOK[] = "facebook", GOOGLE[] = "google", GAME_CENTER[] = "gameCenter",
               APPLE[] = "apple";

// Whom a request names: itself in the field, or by the token of a sign-in network, where one that is bad has an error code.
template <auto FIELD, int CODE_OF_BAD_TOKEN, class Request>
std::string IdentityIn(const Request& request) {
    const std::string& text = request.*FIELD;
    if (text.empty()) Refuse(InvalidParams, "An identity is needed");
    // Code 0 marks a field that is itself the identity, such as a device id, so nothing has to be
    // unpacked.
    if (!CODE_OF_BAD_TOKEN) return text;
    // The token of an empty identity serves as the beginning that a good token must have, and the
    // rest is the identity. If it were "t:", then "t:anna" would give "anna", and "anna" alone
    // would be refused.
    static const std::string beginning = EmbeddedNetwork<SocialNetwork>::TokenOf("");
    if (!text.starts_with(beginning)) Refuse(CODE_OF_BAD_TOKEN, "The network does not know this token");
    return text.substr(beginning.size());
}

// Gives an empty text where nobody has the identity. LogIn and Link take that as unknown, and the
// lookups of Facebook and Game Center ids pass it on.
std::string FindPlayer(Caller& caller, const char* kind, const std::string& identity) {
    std::string player;
    caller.data.Query("SELECT player FROM identities WHERE kind=? AND identity=?", {kind, identity},
                      [&](const Database::Row& row) { player = row.Text(0); });
    return player;
}
// The other direction, also empty when there is none. With several rows the last one read would
// win, so it is asked only about kinds other than custom and Android, of which LogIn and Link
// leave an account one at most.
std::string FindIdentity(Caller& caller, const char* kind, const std::string& player) {
    std::string identity;
    caller.data.Query("SELECT identity FROM identities WHERE kind=? AND player=?", {kind, player},
                      [&](const Database::Row& row) { identity = row.Text(0); });
    return identity;
}

UserAccountInfo ReadAccount(Caller& caller, const std::string& asked) {
    const std::string player = asked.empty() ? caller.player : PlayerOf(asked);
    if (!PlayerExists(caller, player)) Refuse(AccountNotFound, "User not found");
    UserAccountInfo info;
    info.PlayFabId = player;
    info.TitleInfo = {NameOf(caller, player), EntityOf(player)};
    if (player != caller.player) return info;  // who he is elsewhere is his own matter
    // Without an identity its info stays unset, so a reader must test for it. Custom, Android and
    // Apple identities are not reported.
    if (const auto id = FindIdentity(caller, FACEBOOK, player); !id.empty())
        info.FacebookInfo = std::make_shared<UserFacebookInfo>(UserFacebookInfo{id, info.TitleInfo.DisplayName});
    if (const auto id = FindIdentity(caller, GOOGLE, player); !id.empty())
        info.GoogleInfo = std::make_shared<UserGoogleInfo>(UserGoogleInfo{id});
    if (const auto id = FindIdentity(caller, GAME_CENTER, player); !id.empty())
        info.GameCenterInfo = std::make_shared<UserGameCenterInfo>(UserGameCenterInfo{id});
    return info;
}

// ---- Logging in, linking and unlinking

template <class Request, const char* KIND, auto FIELD, int CODE_OF_BAD_TOKEN = 0>
LoginResult LogIn(Caller& caller, const Request& request) {
    // Finds the account of the identity or, with CreateAccount, makes one, and then makes it the
    // caller's. An empty identity or a bad token is refused before anything is written.
    const std::string identity = IdentityIn<FIELD, CODE_OF_BAD_TOKEN>(request);
    LoginResult result;
    result.PlayFabId = FindPlayer(caller, KIND, identity);
    if (result.PlayFabId.empty()) {
        if (!request.CreateAccount) Refuse(AccountNotFound, "User not found");
        result.PlayFabId = MakeId();
        result.NewlyCreated = true;
        // The player comes before the identity, whose row refers to it. Name and country start
        // empty by the table's defaults.
        caller.data.Run("INSERT INTO players(id, created, lastLogin) VALUES(?, ?, ?)",
                        {result.PlayFabId, caller.now.Ticks(), caller.now.Ticks()});
        caller.data.Run("INSERT INTO identities VALUES(?, ?, ?)", {KIND, identity, result.PlayFabId});
    }
    caller.data.Run("UPDATE players SET lastLogin=? WHERE id=?", {caller.now.Ticks(), result.PlayFabId});
    // Has to precede ReadAccount, which gives the network identities only when the player read is
    // the caller.
    caller.player = result.PlayFabId;
    result.Entity = EntityOf(result.PlayFabId);
    if (request.InfoRequestParameters.GetUserAccountInfo)
        result.AccountInfo = std::make_shared<UserAccountInfo>(ReadAccount(caller, result.PlayFabId));
    return result;
}

// Ties an identity to the caller's account. The refusals come before the writes, so a refused link
// leaves the old ties as they were. An example with force: A has Facebook "f1", and B has "f2" and
// links "f1". B's row "f2" is deleted, the row of "f1" goes from A to B, and from then on "f1"
// logs in to B while A has no Facebook identity.
template <class Request, const char* KIND, auto FIELD, int CODE_OF_BAD_TOKEN = 0>
PlayFabResult<Request> Link(Caller& caller, const Request& request) {
    const std::string identity = IdentityIn<FIELD, CODE_OF_BAD_TOKEN>(request);
    const std::string owner = FindPlayer(caller, KIND, identity);
    // Linking what the caller already has succeeds without a write, with or without force.
    if (owner == caller.player) return {};
    // Compares addresses, not letters, which works because KIND is one of the constants above.
    // Game Center is no device here, so an account has one of it at most.
    constexpr bool IS_DEVICE = KIND == ANDROID || KIND == CUSTOM;  // an account is played on as many as the player has
    if (!request.ForceLink) {
        if (!owner.empty()) Refuse(IS_DEVICE ? LinkedDeviceAlreadyClaimed : LinkedAccountAlreadyClaimed, "It leads to another account");
        if (!IS_DEVICE && !FindIdentity(caller, KIND, caller.player).empty())
            Refuse(AccountAlreadyLinked, "The account has another one of this kind");
    }
    // Keeps an account to one identity per network kind; without force there is none left to
    // delete at this point.
    if (!IS_DEVICE) caller.data.Run("DELETE FROM identities WHERE kind=? AND player=?", {KIND, caller.player});
    // REPLACE works on the key of kind and identity, so it takes the identity from a former owner
    // instead of failing.
    caller.data.Run("INSERT OR REPLACE INTO identities VALUES(?, ?, ?)", {KIND, identity, caller.player});
    return {};
}

// Deletes by kind, not by identity: for custom and Android ids this unties every one that the
// account has. The account itself stays, even if no identity leads to it any more.
template <class Request, const char* KIND>
PlayFabResult<Request> Unlink(Caller& caller, const Request&) {
    caller.data.Run("DELETE FROM identities WHERE kind=? AND player=?", {KIND, caller.player});
    return {};
}

// One pair for each id asked, in the same order, so doubles stay double and unknown ids keep their
// place.
GetPlayFabIDsFromFacebookIDsResult GetPlayFabIDsFromFacebookIDs(Caller& caller, const GetPlayFabIDsFromFacebookIDsRequest& r) {
    GetPlayFabIDsFromFacebookIDsResult result;
    for (const std::string& id : r.FacebookIDs) result.Data.push_back({id, FindPlayer(caller, FACEBOOK, id)});
    return result;
}
GetPlayFabIDsFromGameCenterIDsResult GetPlayFabIDsFromGameCenterIDs(Caller& caller, const GetPlayFabIDsFromGameCenterIDsRequest& r) {
    GetPlayFabIDsFromGameCenterIDsResult result;
    for (const std::string& id : r.GameCenterIDs) result.Data.push_back({id, FindPlayer(caller, GAME_CENTER, id)});
    return result;
}

// ---- What an account is

GetAccountInfoResult GetAccountInfo(Caller& caller, const GetAccountInfoRequest& r) {
    GetAccountInfoResult result;
    result.AccountInfo = ReadAccount(caller, r.PlayFabId);
    return result;
}
GetPlayerCombinedInfoResult GetPlayerCombinedInfo(Caller& caller, const GetPlayerCombinedInfoRequest& r) {
    GetPlayerCombinedInfoResult result;
    // Read even when the info wasn't asked for, so that an unknown player is refused in both
    // cases.
    UserAccountInfo info = ReadAccount(caller, r.PlayFabId);
    if (r.InfoRequestParameters.GetUserAccountInfo)
        result.InfoResultPayload.AccountInfo = std::make_shared<UserAccountInfo>(std::move(info));
    return result;
}
GetPlayerProfileResult GetPlayerProfile(Caller& caller, const GetPlayerProfileRequest& r) {
    GetPlayerProfileResult result;
    PlayerProfileModel& profile = result.PlayerProfile;
    caller.data.Query("SELECT id, name, country, created, lastLogin, spentCents FROM players WHERE id=?",
                      {r.PlayFabId.empty() ? caller.player : r.PlayFabId}, [&](const Database::Row& row) {
                          profile.PlayerId = row.Text(0);
                          profile.DisplayName = row.Text(1);
                          if (!row.Text(2).empty()) profile.Locations.push_back(row.Text(2));
                          profile.Created = engine::DateTime::FromTicks(row.Number(3));
                          profile.LastLogin = engine::DateTime::FromTicks(row.Number(4));
                          // Taken over from spentCents without a division: 499 stays 499.
                          profile.TotalValueToDateInUSD = static_cast<uint32_t>(row.Number(5));
                      });
    // The id is filled only from a row, so an empty one means that the query found nobody.
    if (profile.PlayerId.empty()) Refuse(AccountNotFound, "User not found");
    return result;
}
// In this small world all who have signed in at the social network know each other there.
GetFriendsListResult GetFriendsList(Caller& caller, const GetFriendsListRequest&) {
    GetFriendsListResult result;
    // Who has no Facebook identity gets an empty list, not a refusal.
    if (FindIdentity(caller, FACEBOOK, caller.player).empty()) return result;
    // The join gives one row per friend, as an account has one Facebook identity at most. The name
    // is the one set in the game, empty until then.
    caller.data.Query("SELECT id, identity, name FROM players JOIN identities ON player=id WHERE kind=? AND id!=? ORDER BY name",
                      {FACEBOOK, caller.player}, [&](const Database::Row& row) {
                          result.Friends.push_back({row.Text(0), {row.Text(1), row.Text(2)}});
                      });
    return result;
}
UpdateUserTitleDisplayNameResult UpdateUserTitleDisplayName(Caller& caller, const UpdateUserTitleDisplayNameRequest& r) {
    constexpr size_t LONGEST = 200;  // bytes
    // Counted in bytes: in UTF-8, 100 letters of two bytes just fit and 101 don't. Nothing here
    // asks for a name to be unique.
    if (r.DisplayName.empty() || r.DisplayName.size() > LONGEST) Refuse(InvalidParams, "A display name is needed that fits on a sign");
    caller.data.Run("UPDATE players SET name=? WHERE id=?", {r.DisplayName, caller.player});
    UpdateUserTitleDisplayNameResult result;
    result.DisplayName = r.DisplayName;
    return result;
}
// The caller's row in devices may not exist yet: the insert makes it, or else changes the language
// alone and leaves the push token. The request's Entity isn't read.
PlayFabResult<SetProfileLanguageRequest> SetProfileLanguage(Caller& caller, const SetProfileLanguageRequest& r) {
    caller.data.Run("INSERT INTO devices(player, language) VALUES(?, ?) ON CONFLICT(player) DO UPDATE SET language=excluded.language",
                    {caller.player, r.Language});
    return {};
}
// Writes the same row as SetProfileLanguage but changes only the push token, so the two calls may
// come in either order.
PlayFabResult<AndroidDevicePushNotificationRegistrationRequest> AndroidDevicePushNotificationRegistration(
    Caller& caller, const AndroidDevicePushNotificationRegistrationRequest& r) {
    caller.data.Run("INSERT INTO devices(player, pushToken) VALUES(?, ?) ON CONFLICT(player) DO UPDATE SET pushToken=excluded.pushToken",
                    {caller.player, r.DeviceToken});
    return {};
}

// Binds the name of a call to its function, with kind, field and token error chosen by template
// arguments. Both Google logins share one kind and thus reach the same account. An entry without
// an error code takes the field's text as the identity, so one that expects a network's token must
// give a code.
const Calls calls({
    {"LoginWithCustomID", LogIn<LoginWithCustomIDRequest, CUSTOM, &LoginWithCustomIDRequest::CustomId>},
    {"LoginWithAndroidDeviceID", LogIn<LoginWithAndroidDeviceIDRequest, ANDROID, &LoginWithAndroidDeviceIDRequest::AndroidDeviceId>},
    {"LoginWithFacebook", LogIn<LoginWithFacebookRequest, FACEBOOK, &LoginWithFacebookRequest::AccessToken, InvalidFacebookToken>},
    {"LoginWithGooglePlayGamesServices",
     LogIn<LoginWithGooglePlayGamesServicesRequest, GOOGLE, &LoginWithGooglePlayGamesServicesRequest::ServerAuthCode, InvalidGoogleToken>},
    {"LoginWithGoogleAccount",
     LogIn<LoginWithGoogleAccountRequest, GOOGLE, &LoginWithGoogleAccountRequest::ServerAuthCode, InvalidGoogleToken>},
    {"LoginWithApple", LogIn<LoginWithAppleRequest, APPLE, &LoginWithAppleRequest::IdentityToken, InvalidParams>},
    {"LinkCustomID", Link<LinkCustomIDRequest, CUSTOM, &LinkCustomIDRequest::CustomId>},
    {"LinkAndroidDeviceID", Link<LinkAndroidDeviceIDRequest, ANDROID, &LinkAndroidDeviceIDRequest::AndroidDeviceId>},
    {"LinkFacebookAccount", Link<LinkFacebookAccountRequest, FACEBOOK, &LinkFacebookAccountRequest::AccessToken, InvalidFacebookToken>},
    {"LinkGooglePlayGamesServicesAccount", Link<LinkGooglePlayGamesServicesAccountRequest, GOOGLE,
                                                &LinkGooglePlayGamesServicesAccountRequest::ServerAuthCode, InvalidGoogleToken>},
    {"LinkGameCenterAccount", Link<LinkGameCenterAccountRequest, GAME_CENTER, &LinkGameCenterAccountRequest::GameCenterId>},
    {"LinkApple", Link<LinkAppleRequest, APPLE, &LinkAppleRequest::IdentityToken, InvalidParams>},
    {"UnlinkCustomID", Unlink<UnlinkCustomIDRequest, CUSTOM>},
    {"UnlinkAndroidDeviceID", Unlink<UnlinkAndroidDeviceIDRequest, ANDROID>},
    {"UnlinkFacebookAccount", Unlink<UnlinkFacebookAccountRequest, FACEBOOK>},
    {"UnlinkGoogleAccount", Unlink<UnlinkGoogleAccountRequest, GOOGLE>},
    {"UnlinkGameCenterAccount", Unlink<UnlinkGameCenterAccountRequest, GAME_CENTER>},
    {"UnlinkApple", Unlink<UnlinkAppleRequest, APPLE>},
    {"GetPlayFabIDsFromFacebookIDs", GetPlayFabIDsFromFacebookIDs},
    {"GetPlayFabIDsFromGameCenterIDs", GetPlayFabIDsFromGameCenterIDs},
    {"GetAccountInfo", GetAccountInfo},
    {"GetPlayerCombinedInfo", GetPlayerCombinedInfo},
    {"GetPlayerProfile", GetPlayerProfile},
    {"GetFriendsList", GetFriendsList},
    {"UpdateUserTitleDisplayName", UpdateUserTitleDisplayName},
    {"SetProfileLanguage", SetProfileLanguage},
    {"AndroidDevicePushNotificationRegistration", AndroidDevicePushNotificationRegistration},
});

}  // namespace
}  // namespace services
