/*
 * Builds the rich player and park, moves between the game's places, closes what was opened and
 * reports faults. OpenRichPark has to come first: it stores the ids of the friend and the groups
 * that the pages read when they open, and JoinCorporation needs the friend's. GoTo leads from the
 * main park over the hub to another place, and CloseAll brings the game back to its default view,
 * with Leave as its single step. Blame collects faults in one map, which Tell prints before it
 * fails the test.
 */
#include "tests/game/ViewManager/ScreenTour.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <regex>

#include "game/Backend/PlayerBasicInfo.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/HUD/BrisellaMessagePopupView.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/BigParkPreviewView.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Landmarks/LandmarksIconMarkerManager.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Tutorial/TutorialView.h"
#include "game/UI/Widgets/DeletionChecker.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// ---- The player

void ScreenTour::OpenRichPark() {
    BeginOn({2026, 7, 1, 12});  // a season and a challenge are on
    secondsAFrame = 0.2;
    Open();
    Account::Instance()->playerLevel = LEVEL;
    PlayerBasicInfo::Instance()->SetPlayerName("Wilhelmina", false);
    for (const auto& [currency, amount] :
         {std::pair{CurrencyTypeEnum::Coin, 12'345'678}, {CurrencyTypeEnum::Ticket, 4'321}, {CurrencyTypeEnum::Heart, 2'345}})
        Wallet::Instance()->AddCurrencyOfType(currency, static_cast<uint64_t>(amount));
    for (const char* const card : {"Flat_Teacups", "Flat_SkySwings", "Flat_GoldenCarousel", "Metallic_BYO", "Wooden_HellixDown",
                                   "Resto_BurgerStand", "Utilities_PhotoBooth", "Wooden_BYO"})
        Own(card, 2, 3);
    Own("Flat_MerryGoRound", 500, 1);
    ParkBuilder::UnlockLand();
    std::vector<Point> street;
    for (int32_t y = 0; y < 20; ++y) street.push_back({32, y});
    ParkBuilder::PaintPaths(street);
    ParkBuilder::Place("Flat_BumperCars", {33, 9});
    ParkBuilder::Place("Utilities_Toilets", {30, 5});
    ParkBuilder::Place("Resto_BurgerStand", {33, 14});
    ParkBuilder::Place("Prop_Fountain", {30, 14});
    CoasterSaveData::SaveCoasterBlueprint(*ParkBuilder::PlaceCoaster(CardDatabase::GetCardByIdentificationName("Wooden_BYO"), {40, 20}), 0);
    LandmarksIconMarkerManager::Instance()->UpdateAllLandmarkIcons();
    const Other ada = LogIn("Ada Sprocket");
    friendId = ada.id;
    const Other ben = LogIn("Ben");
    // Ben's and Cleo's invitations are sent before the player founds a corporation, and the player
    // joins neither group. The pages use both later as corporations of others.
    invitingGroup = ben.Found("Duck Patrol");
    ben.Invite(invitingGroup, Player());
    const Other cleo = LogIn("Cleo");
    writingGroup = cleo.Found("Duck & Daughters");
    cleo.Invite(writingGroup, Player());
    JoinCorporation();
    ada.Run("AddFriendRequest", {{"friendId", Player()}, {"requestLimit", 100}, {"requestTimeOut", 7 * 24 * 3'600'000}});
    Other{Player()}.Run("AcceptFriendRequest", {{"friendId", ada.id}});
    Host().Sleep(15 * 60);  // the neighbours have come in and talked
    Pass(20);
    // playerLevel was written straight into the account above, so the level-up is announced here
    // by hand, and the normal state after it.
    EventSystem::Dispatch<GameStateEvent::LevelUp>();
    EventSystem::Dispatch<GameStateEvent::NormalGameState>();
    LookAt({32, 14});
    LetNewsPass();
    CloseAll();
}

// Also after a button has sold them, or the park was opened anew.
std::shared_ptr<ParkEntity> ScreenTour::Ride() {
    const auto ride = EntityOf("Flat_BumperCars");
    return ride ? ride : ParkBuilder::Place("Flat_BumperCars", {33, 9});
}
std::shared_ptr<ParkEntity> ScreenTour::Coaster() {
    const auto coasters = Park::Instance()->GetParkEntitiesById("Wooden_BYO");
    // A coaster without a main train is passed over. Each one found moves the next site 10 tiles
    // along x: with none it is {40, 20}, with one trackless coaster {30, 20}, with two {20, 20}.
    for (const auto& coaster : coasters)
        if (coaster->GetBrick<CoasterBrick>()->GetMainTrain()) return coaster;  // a button may have deleted its track
    return ParkBuilder::PlaceCoaster(CardDatabase::GetCardByIdentificationName("Wooden_BYO"),
                                     {40 - 10 * static_cast<int32_t>(coasters.size()), 20});
}

void ScreenTour::JoinCorporation() {
    if (Corporations().IsMember()) return;
    const Other ada{friendId};
    if (!ada.Role().empty())  // she was left behind in the one before
        ada.Call("RemoveMembers", services::RemoveMembersRequest{.Group = {ownGroup, "group"}, .Members = {services::EntityOf(ada.id)}});
    // Static, so the number goes on rising over all tests of one run and no two of these
    // corporations share a name.
    static int founded = 0;
    ownGroup = Other{Player()}.Found("Night Owls " + std::to_string(++founded));
    ada.Join(ownGroup);
    Corporations().SetGroupId(ownGroup, true);
    Pass(1);
}

void ScreenTour::GoTo(Place place) {
    // Nothing is done for the park, so the caller has to be there already. The other places are
    // entered from the hub, which is why a park is left first.
    if (place == Place::Park) return;
    if (place == Place::Map) return Park::IsCurrentlyInPark() ? GoToHub() : void();
    if (Park::IsCurrentlyInPark()) GoToHub();
    if (place == Place::Scenario) ScenarioManager::Instance()->StartScenario(ScenarioType::ScenarioSmallBuildings);
    OpenFromHub(place == Place::Scenario    ? GameStatusEnum::Scenario
                : place == Place::WaterPark ? GameStatusEnum::WaterPark
                                            : GameStatusEnum::CorpChallenge);
    Pass(2);
    CloseAll();
}

void ScreenTour::Leave() {
    // The order matters: these views are answered by their own buttons before the back key is
    // tried, and the first match ends the step. One call takes one step, so CloseAll repeats it.
    if (IsOpen(View::BrisellaMessagePopupView)) return TapElement(View::BrisellaMessagePopupView, "ok");
    if (IsOpen(View::ConfirmationView)) return TapElement(View::ConfirmationView, "cancelButton");
    if (IsOpen(View::GameDialogView) && IsShown(View::GameDialogView, "acceptButton"))
        return TapElement(View::GameDialogView, "acceptButton");
    if (!IsOpen(View::CeremonyView)) return Host().PressBack();
    for (const float height : {0.5f, 0.09f}) {  // the next card, or the button below them all
        Host().Tap(screen * engine::Vector2(0.5f, height));
        PlayScript();
    }
}

bool ScreenTour::CloseAll() {
    if (IsOpen(View::BigParkPreviewView)) ViewManager::Instance().RemoveView(View::BigParkPreviewView);  // it leads to the map
    const auto isDone = [] { return SystemManager::Instance()->IsDefaultView(); };
    // Twelve steps are the limit, so a screen that ignores them cannot hold up the tour.
    for (int i = 0; i < 12 && !isDone(); ++i) {
        Leave();
        Pass(0.7);
    }
    // Remembered before anything is forced, so the answer stays false even if the views are gone
    // afterwards.
    const bool hasWayOut = isDone();
    ViewManager& views = ViewManager::Instance();
    if (!hasWayOut) {
        if (views.IsActiveView(View::TutorialView)) views.RemoveView(View::TutorialView);
        ModalPanelsManager::Instance()->LeavePark();
        for (const int32_t id : views.GetActiveViews())
            if (id != View::MainHUDView && id != View::ParkHubView) views.RemoveView(id, {}, true);
        if (ParkEditor* const editor = ParkEditor::Instance()) editor->ReturnToPark();
        Pass(0.5);
    }
    return hasWayOut;
}

// ---- The report

bool ScreenTour::IsAsked(const char* variable, const std::string& name, const char* usual) {
    const char* const asked = std::getenv(variable);
    // A search, not a full match: "Mission" also finds "MissionView-Challenge". The empty pattern,
    // which is the default of `usual`, matches each name, and so does a variable that is set but
    // empty.
    return std::regex_search(name, std::regex(asked ? asked : usual));
}
void ScreenTour::Blame(const std::string& screen, const std::string& element, const std::string& what, const std::string& where) {
    // The place is not part of the key, so the same fault in several places becomes one entry with
    // a list.
    faults[screen + " | " + element + " | " + what].push_back(where);
}
void ScreenTour::Tell() {
    // Counts places, not faults: one fault in three places and another in one give "2 faults in 4
    // places".
    size_t count = 0;
    for (const auto& [fault, places] : faults) {
        std::string where;
        for (const std::string& place : places) where += (where.empty() ? "" : ", ") + place;
        std::printf("%s | %s\n", fault.c_str(), where.c_str());
        count += places.size();
    }
    std::printf("%zu faults in %zu places\n", faults.size(), count);
    EXPECT_TRUE(faults.empty());
}

}  // namespace Kelvane::Orvo
