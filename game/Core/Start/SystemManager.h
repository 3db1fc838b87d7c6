#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Maths/Point.h"
#include "game/Core/Start/GameStatusEnum.h"

namespace Kelvane::Orvo {

class EmbeddedProvider;
class IGameDataProvider;
class LayeredProvider;
class LoadingManager;
class LocalizedFonts;
class ModalPanelRegister;

// The single game-system object, which is there for the whole run. It leads through the start-up, in whose steps the managers are made,
// answers where the player is, and hands out the game data that fits the place.
class SystemManager final : public engine::Object, public IEventObserver {
public:
    struct PlayerProfile {
        std::string playerId, playerName, playerCountry, playfabIDCreatedDate, lastLoginTime;
        float playerSpending = 0;  // in dollars
        std::vector<std::string> associatedPlayerIDs;
    };

    // The event enumerations that tables and tutorials may name in their texts.
    static const std::array<const char*, 40> DESIGN_ACCESSIBLE_EVENTS;

    SystemManager();
    ~SystemManager() override;
    static engine::Found<SystemManager> Instance();  // none before its constructor ran
    static bool IsInitialized() { return Instance() != nullptr; }
    // Makes what needs the game data, then starts the loading graph.
    void InitializeAsync(const ModalPanelRegister& panels, std::shared_ptr<LocalizedFonts> fonts);
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    // ---- Where the player is. All answer false before there is a system manager.
    GameStatusEnum CurrentGameStatus() const { return currentGameStatus; }
    void SetCurrentGameStatus(GameStatusEnum status);  // the old one becomes the previous one
    void StartAt(GameStatusEnum status) { currentGameStatus = status; }
    static bool IsIn(Parks parks);
    static bool IsInParkHub();
    static bool IsPlayingMainPark();
    static bool IsPlayingScenario();
    static bool IsVisitingFriendPark();
    static bool IsPlayingWaterPark();
    static bool IsInCorpChallenge();
    static bool IsMainPark();  // in none of the special parks; also true in the hub and before the start
    static bool IsBackFromVisiting();
    static void ResetBackFromVisitFlag();
    bool IsDefaultView() const;  // nothing but the park's own views is open
    bool CanPlayMainPark() const;

    int32_t GetTargetParkWidth() const;
    int32_t GetTargetParkHeight() const;
    Point GetTargetParkSize() const { return {GetTargetParkWidth(), GetTargetParkHeight()}; }
    void SetTargetParkSize(Point size) { targetParkSize = size; }

    // ---- Game data
    IGameDataProvider& GameDataProvider() const;            // fits the place, with the general tables behind it
    IGameDataProvider& GameDataProviderNoFallback() const;  // only the place's own tables
    IGameDataProvider& StaticGameDataProvider() const { return *staticGameDataProvider; }
    // Puts newer tables from the server, or none, in front of those that come with the game, for all who have a provider already.
    void SetOnlineGameData(std::shared_ptr<IGameDataProvider> newer);

    // ---- Scenes
    // Where the player goes next: into the park they were in last, or to the park hub when that one can't be opened.
    void LoadAppropriateParkScene();
    // Shows the loading screen and loads a scene; without a name the one that fits where the player is.
    engine::Task<> RunLoadScene(std::string sceneName = {});
    bool IsAllowedToLoadMainPark() const;  // on this device

    // ---- Leaving. The dialogs' texts are localization keys; their only button quits the game.
    void CloseGame(const std::string& message, const std::string& info = {}, const std::string& title = "generic__error",
                   const std::string& errorMessage = "generic__error_message");
    void CloseGameWithTitleMessage(const std::string& title, const std::string& message);
    void CloseGameImmediate(const std::string& errorMessage = {});
    void ShowRestartDialog();  // a save has failed
    void ReloadGame();
    // True, with a dialog that only leaves the game, on a device with too little memory.
    bool HasSufficientMemoryQuitIfNot();

    // ---- What tutorials and the web store ask for (SystemManagerServices.cpp)
    static void OpenCardPackIfNotOwned(const std::string& packID);
    static void GivePackTutorialColor();
    static void OpenFirstDailyRewardPack();
    void GiveCollectorCoins();
    static void CheckLevelUpForMaxCardUpgrade();
    void ShowErrorDialogView(const std::vector<std::string>& translatedMessages);  // the message, then the title's key
    bool IsWebStoreBannerVisible() const;
    bool IsWebStoreFunctional() const { return isWebStoreAvailable && IsWebStoreBannerVisible(); }
    // Whether the player's account on the backend is gone. Then the game has to start anew.
    engine::Task<bool> TryDeletePlayerAccount(std::string playFabId);
    static std::string GetVersionInformation();
    static bool IsDebugAllowedToGiveCard();  // only in versions that no player gets
    std::string GetCountryCode() const;      // empty before the device has told it

    PlayerProfile OnlineProfile;
    bool goToParkHub = false;
    bool isWebStoreAvailable = false;

private:
    void InitializeDiagnosticHandler();
    void StartLoading(std::shared_ptr<LoadingManager> graph);
    engine::Task<> FinishLoading();
    // Disposes what belongs to the player, and runs the shortened loading graph.
    void ReloadGameToParkHub();
    void GoToParkHub(bool isNicknameRejected);
    std::string ChooseScene();
    void ShowBlockingDialog(const std::string& title, const std::string& message, engine::Callback<> onAccepted);
    void BuildProviders();
    void OnDataEntryNotFound(const engine::Type& type, const std::string& dataKey);

    std::shared_ptr<LoadingManager> loadingManager;
    GameStatusEnum currentGameStatus = GameStatusEnum::ParkHub, previousGameStatus = GameStatusEnum::ParkHub;
    Point targetParkSize{64, 64};
    std::shared_ptr<EmbeddedProvider> embeddedProvider;
    std::shared_ptr<LayeredProvider> updatedLayeredProvider;
    std::shared_ptr<IGameDataProvider> staticGameDataProvider, waterParkDataProvider, waterParkDataProviderNoFallback, scenarioDataProvider,
        scenarioDataProviderNoFallback;
};

}  // namespace Kelvane::Orvo
