// Where the player goes: the choice of the scene, and its loading.
#include "engine/scene/SceneWorld.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/Loading/InterstitialLoadingView.h"
#include "game/Loading/LoadingBar.h"
#include "game/Park/ParkManager.h"
#include "game/Park/ParkSaveData.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/SaveManager/SaveManager.h"
#include "game/SaveManager/SessionSaveData.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Social/EditPlayerNicknameView.h"
#include "game/Social/IProfanityFinder.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {
namespace {

constexpr const char *SCENE_PARK_HUB = "ParkHub", *SCENE_MAIN_PARK = "Park";
constexpr Point SMALL_PARK{64, 64}, BIG_PARK{96, 128};

// A remembered status may be a number without a name in the enum, and such a one is refused just
// like None.
bool IsPlace(GameStatusEnum status) { return status != GameStatusEnum::None && !engine::NameOf(status).empty(); }

// Only places that can be opened again are remembered.
void StoreLastLocation(GameStatusEnum status) {
    // The stored session is loaded and changed, not replaced, so its other fields survive; a new
    // one is made only when there is none.
    auto session = SessionSaveData::LoadSaveData();
    if (!session) session = engine::Make<SessionSaveData>();
    session->LastLoginLocation = status;
    session->ForceSave();
}

// Without player data, without a finder or with a name that isn't custom the answer is no, so a
// missing service keeps nobody out of the park.
bool IsNicknameRejected(std::vector<std::string>& profaneWords) {
    const PlayerBasicInfo* player = PlayerBasicInfo::Instance();
    return player && IProfanityFinder::HasInstance() && player->HasCustomNickname() &&
           IProfanityFinder::Instance()->ContainsProfanity(player->PlayerName(), profaneWords);
}

}  // namespace

// Starts from the remembered place and narrows it down: a challenge becomes the main park, a
// forbidden main park or a rejected nickname leads to the hub, and a scenario without a current id
// becomes the main park.
void SystemManager::LoadAppropriateParkScene() {
    std::vector<std::string> profaneWords;
    const bool isNicknameRejected = IsNicknameRejected(profaneWords);
    const auto session = SessionSaveData::LoadSaveData();
    GameStatusEnum place = session && IsPlace(session->LastLoginLocation) ? session->LastLoginLocation : GameStatusEnum::MainPark;
    if (place == GameStatusEnum::CorpChallenge) place = GameStatusEnum::MainPark;
    // The flag may have been set before; this can only add a reason for the hub, never take one
    // away.
    if (place == GameStatusEnum::MainPark) goToParkHub |= !IsAllowedToLoadMainPark();
    if (goToParkHub || isNicknameRejected) return GoToParkHub(isNicknameRejected);
    if (place == GameStatusEnum::Scenario) {
        const ScenarioType scenario = ScenarioManager::GetCurrentId();
        if (scenario == ScenarioType::None)
            place = GameStatusEnum::MainPark;
        else
            ScenarioManager::Instance()->StartScenario(scenario);
    }
    ParkManager::LoadPark(place);
}

void SystemManager::GoToParkHub(bool isNicknameRejected) {
    // The status comes first, because RunLoadScene gets no name here and ChooseScene derives it
    // from the status.
    SetCurrentGameStatus(GameStatusEnum::ParkHub);
    engine::StartTask(RunLoadScene());
    if (!isNicknameRejected) return;
    ShowBlockingDialog("view__park_editor__enter_popup__title", "view__clan__error__swear_filter",
                       {this, [] {
                            // The view for a new nickname is requested from the dialog's callback,
                            // not together with the dialog.
                            ModalPanelsManager::Instance()->RequestImmediateDisplay({View::EditPlayerNicknameView, false, {}, false});
                        }});
}

bool SystemManager::IsAllowedToLoadMainPark() const {
    const auto park = ParkSaveData::LoadSaveData();
    // No saved park, or one of the small size, asks nothing of the device.
    if (!park || (park->worldWidthSize == SMALL_PARK.x && park->worldHeightSize == SMALL_PARK.y)) return true;
    const RequirementPerFeatureManager* const requirements = RequirementPerFeatureManager::Instance();
    const bool hasMemory = requirements && requirements->MatchesMemoryRequirement(GameFeatureEnum::BigPark);
    // This one return serves two cases: false for lack of memory, true for a size other than the
    // big one. A park of 80 by 64 on a device with enough memory is allowed here, while one of 96
    // by 128 must also pass the expansion's own check.
    if (!hasMemory || park->worldWidthSize != BIG_PARK.x || park->worldHeightSize != BIG_PARK.y) return hasMemory;
    return ParkExpansionManager::MatchesMemoryRequirements();
}

// ---- Loading a scene

std::string SystemManager::ChooseScene() {
    // Returns before anything is stored, so the hub never becomes the remembered place.
    if (currentGameStatus == GameStatusEnum::ParkHub) return SCENE_PARK_HUB;
    if (!IsPlace(currentGameStatus)) {
        DebugTools::LogError("SystemManager - unknown scene requested to be loaded, not doing that");
        return {};
    }
    // A visit isn't remembered either; the next start goes by the place stored before it. All
    // places but the hub share one scene.
    if (currentGameStatus != GameStatusEnum::FriendParkVisit) StoreLastLocation(currentGameStatus);
    return SCENE_MAIN_PARK;
}

engine::Task<> SystemManager::RunLoadScene(std::string sceneName) {
    StartUp::Run(StartUpMoment::SceneLoading, *this);
    const FilterEnum season =
        Account::HasInstance() && SeasonalManager::HasInstance() ? SeasonalManager::Instance()->CurrentSeason() : FilterEnum::None;
    InterstitialLoadingView::Open(currentGameStatus, season);
    // A name that was passed in skips ChooseScene, and with it the storing of the location.
    if (sceneName.empty()) sceneName = ChooseScene();
    // Still empty means that ChooseScene refused the status, so nothing is loaded and no
    // ParkSceneLoaded is sent.
    if (sceneName.empty()) co_return;

    const auto load = engine::SceneWorld::Get().Load(sceneName);
    while (!load->IsDone()) {
        LoadingBar::Progress(LoadingBarStep::SceneLoading, load->Progress());
        co_await engine::NextFrame();
    }
    // The loop ends without reporting the last progress, so the step is completed here. The event
    // follows last, for its listeners to find the scene loaded.
    LoadingBar::SetStepAsComplete(LoadingBarStep::SceneLoading);
    EventSystem::Dispatch<GameStateEvent::ParkSceneLoaded>();
}

}  // namespace Kelvane::Orvo
