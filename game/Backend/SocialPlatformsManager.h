#pragma once
#include <memory>
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"

namespace services {
struct LoginResult;
struct PlayFabError;
struct TitleNewsItem;
}  // namespace services

namespace Kelvane::Orvo {

class PlayerBasicInfo;
class SaveManager;

// The player's account at the game's backend: it logs in at the start, knows who the player is there, and whether the backend can be
// reached. Loading the game again logs in again with the same object.
class SocialPlatformsManager final : public engine::Object, public Manager<SocialPlatformsManager>, public IEventObserver {
public:
    SocialPlatformsManager();
    ~SocialPlatformsManager() override;
    void Initialize(engine::Ref<SaveManager> saveManager);
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    // ---- What is told to everybody
    static engine::CallbackList<bool>& OnPlayFabAuthenticated();  // a login to the backend has succeeded or failed
    static engine::CallbackList<bool>& GivePhotoBoothCard();      // with its ceremony or without

    // ---- Logging in (SocialPlatformsManagerLogin.cpp)
    // The start-up's login. `next` runs when the player is logged in; when that fails the game closes instead.
    engine::Task<> InitializeSocialNetwork(engine::Callback<> next, engine::Callback<float> onProgress);
    void LoginWithCustomID(engine::Callback<const services::LoginResult&> onSuccess,
                           engine::Callback<const services::PlayFabError&> onFailure);
    static std::string GetDeviceID();  // the same in every run. Who knows it can log in as the player: it is never logged
    void OnLoginToPlayfabSuccess(const services::LoginResult& result, const engine::Callback<>& next);
    void OnLoginToPlayfabFailure(const services::PlayFabError& error);
    void CompleteInitialization(const engine::Callback<>& next);
    static void DispatchPlayerSaveGameLoaded(bool success);
    void InitializeAnalytics();  // once the player is known; later calls do nothing

    // ---- The connection
    static bool IsPlayfabConnected();
    static std::string GetPlayerPlayfabId();  // this and the next: "N/A" without a connection
    static std::string GetPlayerTitleEntityID();
    std::string GetPlayerName() const;
    std::string GetFullPlayerName() const;
    static engine::Task<> ShowWifiWarning();
    // Whether the backend has deleted the account that is logged in, with every way that leads to it.
    engine::Task<bool> DeletePlayerAccount();

    // The backend takes a player's reads and writes of user data only so often. Await these before each; all who ask share the pace.
    static engine::Task<> WaitToGetUserData();
    static engine::Task<> WaitToUpdateUserData();

    // ---- The player's information (SocialPlatformsManagerPlayer.cpp)
    std::shared_ptr<PlayerBasicInfo> playerBasicInfo;
    std::shared_ptr<PlayerBasicInfo> onlinePlayerBasicInfo;  // of the other account that was asked for last
    void SavePlayerBasicInfo();
    void CopyPlayerBasicInfoFromUserSave();  // after the server's saves have replaced those on the device
    // Fetches what another account has, then lets the player choose between the two saves. An empty id stands for the player's own.
    // `onFailed` runs instead when it can't be had: whoever waits for the choice must not wait on.
    void GetPlayfabBasicUserInformation(const std::string& userPlayfabID, engine::Callback<> onFailed);
    void GetTitleNews();
    std::shared_ptr<const services::TitleNewsItem> TitleNews;  // the newest, or none

    bool IsInLoadingScreen = true, hasLoadedAtLeastOnce = false;

private:
    engine::Task<> FetchBasicInformation(std::string userPlayfabID, engine::Callback<> onFailed);
    void TakeOnlineInformation(const std::string& userPlayfabID, const std::string* payload);

    engine::Ref<SaveManager> saveManager;
};

}  // namespace Kelvane::Orvo
