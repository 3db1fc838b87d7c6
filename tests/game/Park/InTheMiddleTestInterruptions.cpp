// What may come between.
#include "engine/scene/SceneWorld.h"
#include "engine/ui/RectTransform.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/Markers/ParkEntityIconMarker.h"
#include "game/MiniGames/MiniGamesView.h"
#include "game/Player/Account.h"
#include "game/Player/PlayerLevel.h"
#include "game/Player/TaskNotice.h"
#include "game/Shop/PackPurchase.h"
#include "game/Shop/Shop.h"
#include "game/Shop/Views/ShopDialogView.h"
#include "game/ViewManager/GameDialog.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "tests/game/Park/InTheMiddleTest.h"

namespace Kelvane::Orvo {

constexpr double MINUTE = 60, DAY = 86400;

// Starts the purchase as a task of its own, so the dialog it opens can be answered from here.
// Either of two shop dialogs may come up, and whichever shows a "buy" button gets the tap. Where
// neither does, nothing is tapped, but the purchase must still end within the limit of 20 or the
// test fails.
void InTheMiddleTest::Buy(const char* pack) {
    engine::StartTask(PackPurchase::Ask(pack));
    Pass(1);
    for (const int32_t dialog : {View::ShopDialogView, View::ShopDialogVIPView})
        if (IsShown(dialog, "buy")) TapElement(dialog, "buy");
    EXPECT_TRUE(PassUntil([] { return !PackPurchase::IsGoingOn(); }, 20));
}
// The game gets two frames in its minimised state before the clock jumps, so it has noticed the
// leaving before the time goes by. The long Pass afterwards leaves room for whatever the return
// sets off.
void InTheMiddleTest::GoAway(double seconds) {
    Host().Minimise();
    Frames(2);
    Host().Sleep(seconds);
    Host().Restore();
    Pass(8);
}
// The backend holds the state as text and the other way round: closed means that "isLiveAndroid"
// is "False". The title and message are written in both cases, but it is the flag that opens or
// closes. Whoever closes must open again, as the entries below do, or the next interruption starts
// in maintenance.
void InTheMiddleTest::SetMaintenance(bool isClosed) {
    auto& backend = static_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance());
    backend.SetTitleData("maintenanceTitleLocId", "view__maintenance__title__scheduled_maintenance");
    backend.SetTitleData("maintenanceMessageLocId", "We sweep");
    backend.SetTitleData("isLiveAndroid", isClosed ? "False" : "True");
}
// The disk is photographed before End() and put back after it, so whatever an orderly end writes
// is lost, as it would be in a crash. Open() then has to manage with what had been saved up to
// that moment.
void InTheMiddleTest::BeKilled() {
    const DiskPhotograph killed(Host(), "killed");
    End();
    killed.PutBack();
    Open();
}

// A sign over a building leads to its panel.
void InTheMiddleTest::TouchSign() {
    const engine::SceneObject* sign = nullptr;
    // The walk has no early exit, so with several signs in the scene the last one visited is
    // tapped.
    engine::SceneWorld::Get().ForEach([&](const engine::SceneObject& object) {
        if (object.IsActiveInScene() && object.Get<ParkEntityIconMarker>()) sign = &object;
    });
    // Many moments show no sign at all, and then this interruption does nothing.
    if (!sign) return;
    Host().Tap(sign->Rect()->WorldRect().Center());
    PlayScript();
    if (IsShown(View::InfoPanel, "moveButton")) TapElement(View::InfoPanel, "moveButton");
}
// Works where the editor's HUD offers colours and is skipped elsewhere. The tracks are counted
// before and after, since going to the colours must neither lose nor double a coaster's track.
void InTheMiddleTest::ColourWhatIsInHand() {
    if (!IsShown(View::ParkEditorHUDView, "colorButton")) return;
    const Kept inHand = Kept::Count();
    Press("colorButton");
    EXPECT_EQ(Kept::Count().tracks, inHand.tracks);
}

std::vector<InTheMiddleTest::Interruption> InTheMiddleTest::Interruptions() {
    std::vector<Interruption> all = News();
    // Marked while the list holds nothing but News(), so the entries of Absences() and Touches()
    // keep what their own lists give them.
    for (Interruption& news : all) news.isNews = true;
    for (const auto& some : {Absences(), Touches()}) all.insert(all.end(), some.begin(), some.end());
    return all;
}

// Things the game brings up by itself. Midnight is reached by sleeping through the rest of the
// day: at 18:00 the time of day is 64800, so the sleep lasts 86400 - 64800 = 21600 seconds.
// Maintenance is switched off again within its own entry.
std::vector<InTheMiddleTest::Interruption> InTheMiddleTest::News() {
    return {
        {"a level", [this] { Account::Instance()->AddXP(PlayerLevel::GetXpNeeded(Account::GetPlayerLevel())), Pass(8); }},
        {"a pack",
         [this] {
             GivePack({{NEW_RIDE, 1}}), Pass(5);
         }},
        {"the subscription", [this] { Buy(Shop::SUBSCRIPTION_VIP); }},
        {"cards that were bought",
         [this] {
             if (!IsOpen(View::MiniGamesView)) Buy("Cards_New");  // from there no way leads to the shop
         }},
        {"a notice", [this] { TaskNoticeBubble::Tell({.id = "A", .title = "B", .text = "C"}), Pass(3); }},
        {"midnight", [this] { Host().Sleep(DAY - TimeManager::Instance().GetDateTime().TimeOfDay().TotalSeconds()), Pass(5); }},
        {"the season's end", [this] { Host().Sleep(5 * DAY), Pass(6); }},
        {"a week's end", [this] { Host().Sleep(7 * DAY), Pass(8); }},
        {"maintenance", [this] { SetMaintenance(true), Pass(9), SetMaintenance(false); }},
    };
}

std::vector<InTheMiddleTest::Interruption> InTheMiddleTest::Absences() {
    // No second device is needed: the request to reload is dispatched here directly, with the key
    // of the text to be shown.
    const auto playElsewhere = [this] {
        EventSystem::Dispatch<GameStateEvent::ReloadParkRequested>(std::string("popup_reload_game_title"));
        Pass(8);
    };
    return {
        {"ten minutes away", [this] { GoAway(10 * MINUTE); }},
        {"a day away", [this] { GoAway(DAY); }},
        {"maintenance while away", [this] { SetMaintenance(true), GoAway(20 * MINUTE), SetMaintenance(false); }},
        {"play on another device", playElsewhere},
        {"the closed window", [this] { Reopen(); }},
        {"a sudden end", [this] { BeKilled(); }},
    };
}

std::vector<InTheMiddleTest::Interruption> InTheMiddleTest::Touches() {
    const auto pressBack = [this](int times) {
        // The short pause lets each press meet the screen that the one before it left behind.
        for (int i = 0; i < times; ++i) Host().PressBack(), Pass(0.3);
    };
    const auto pressSome = [this] {
        for (int i = 0; i < 3; ++i) Tell(PressSomething(dice)), Live(1);
    };
    // The entries outlive this method, so they copy pressBack with [=]; a reference to the local
    // would dangle by the time they run.
    return {
        {"back", [=] { pressBack(1); }},
        {"back, twice", [=] { pressBack(2); }},
        {"back, three times", [=] { pressBack(3); }},
        {"back, four times", [=] { pressBack(4); }},
        {"a lesson about the park",
         [] {
             if (SystemManager::IsPlayingMainPark()) MainHUDView::ClearScreen();
         }},
        {"a touch on a sign", [this] { TouchSign(); }},
        {"a touch on colours", [this] { ColourWhatIsInHand(); }},
        {"some buttons", pressSome, true},
    };
}

}  // namespace Kelvane::Orvo
