/*
 * Greets the player on entering a park of their own. The entry event starts Greet, which in the
 * main park first hands out cards and the waiting inventory, then goes through groups of turns
 * until three messages are counted. For a group with a speaker in this park it waits for a quiet
 * moment, then lets the first one with something to say speak. Speakers register themselves from
 * static initialisers, before any park exists.
 */
#include "game/Engagement/ParkArrival.h"

#include <algorithm>
#include <map>

#include "engine/app/Engine.h"
#include "engine/core/Clock.h"
#include "engine/files/Preferences.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Core/Time/TimeManager.h"
#include "game/DynamicPopups/DynamicPopupView.h"
#include "game/Engagement/Announcements.h"
#include "game/Engagement/InventoryDelivery.h"
#include "game/HUD/BrisellaMessagePopupView.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/Account.h"
#include "game/Player/CelebrationManager.h"
#include "game/Social/Views/SocialGiftView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenTurns.h"

namespace Kelvane::Orvo {

static const bool made = ParkStartUp::Add(
    ParkStage::Systems, 98, Parks::Played,
    [](ParkManager&) {
        // Made first, since its constructor already sends the inventory request whose answer Greet
        // hands out. The two are disposed of in the opposite order.
        InventoryDelivery::Create();
        ParkArrival::Create();
    },
    [] {
        ParkArrival::Instance()->Dispose();
        InventoryDelivery::Instance()->Dispose();
    });

struct Speaker {
    Parks parks;
    ParkArrival::Tell tell;
};
static std::map<ArrivalTurn, Speaker>& Speakers() {
    // A local static is built on first use, so Add works from the static initialisers of other
    // sources in whatever order these run. The map is sorted by turn, so the order of the enum
    // decides who is asked first.
    static std::map<ArrivalTurn, Speaker> speakers;
    return speakers;
}

bool ParkArrival::Add(ArrivalTurn turn, Parks parks, Tell tell) {
    if (Speakers().emplace(turn, Speaker{parks, tell}).second) return true;
    std::fprintf(stderr, "Two want to speak at turn %d of a park's arrival\n", static_cast<int>(turn));
    std::abort();
}

ParkArrival::ParkArrival() { EventSystem::Register<GameStateEvent>(this); }

void ParkArrival::Dispose() { EventSystem::UnregisterFromAll(this); }

void ParkArrival::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == GameStateEvent::ParkEntered && !SystemManager::IsVisitingFriendPark()) engine::StartTask(Greet());
}

// At once, or when the message before has been read. Who has begun something by then is left alone until they rest, or the next one would
// open under a finger on its way to a button.
engine::Task<> ParkArrival::UntilQuiet() {
    constexpr float REST = 3;  // seconds
    const auto isReading = [] { return ModalPanelsManager::Instance()->IsPanelDisplayed(); };
    // One frame passes before the first check, which gives a panel that was just requested the
    // chance to open.
    do co_await engine::NextFrame();
    while (isReading());
    // Starting at the full rest means no wait at all if the turn is free right away. Otherwise an
    // open panel or a touch sets the time back to zero, and three whole seconds without either
    // must follow: a touch after 2.9 seconds starts the count anew.
    for (float rested = REST; rested < REST || !ScreenTurns::IsFree(Turn::PopUp);) {
        co_await engine::NextFrame();
        rested = isReading() || InputSystem::HasOngoingOnScreenInput() ? 0 : rested + engine::Clock::DeltaTime();
    }
}

static bool HasSpeaker(ArrivalTurn first, ArrivalTurn last) {
    const auto isHere = [&](const auto& one) { return one.first >= first && one.first <= last && SystemManager::IsIn(one.second.parks); };
    return std::ranges::any_of(Speakers(), isHere);
}
static bool TellFirst(ArrivalTurn first, ArrivalTurn last) {
    constexpr const char* LAST_NEWS = "ArrivalNews";  // a setting of this device: when they came
    engine::Preferences& settings = engine::Engine::Get().GetPreferences();
    const engine::DateTime now = TimeManager::Instance().GetDateTime();
    const auto before = JsonUtilityX::String2DateTime(settings.GetText(LAST_NEWS));
    // News told at 10:00 holds back more until 10:59, and at 11:00 it may come again. A time that
    // is missing or lies in the future, as after the clock was set back, holds nothing back.
    const bool hasNews = before && *before <= now && now - *before < engine::TimeSpan::FromHours(1);
    for (const auto& [turn, speaker] : Speakers()) {
        const bool isNews = turn == ArrivalTurn::DynamicPopup || turn == ArrivalTurn::Announcement;
        // The call to tell stands last because it opens the message: it must not run for a speaker
        // of another group or park, or for news within the hour. One that answers false leaves the
        // turn to the next.
        if (turn < first || turn > last || (isNews && hasNews) || !SystemManager::IsIn(speaker.parks) || !speaker.tell()) continue;
        // Set after the speaker has answered true, so one with nothing to say does not use up the
        // hour.
        if (isNews) settings.SetText(LAST_NEWS, JsonUtilityX::DateTime2String(now));
        return true;
    }
    return false;
}

// Gifts and skins are for the main park: what another one gets goes with it.
engine::Task<> ParkArrival::Greet() {
    co_await engine::NextFrame();  // behind the HUD, which the same event opens
    const bool isMainPark = SystemManager::IsPlayingMainPark();
    // Counts as two of the three messages, which leaves room for one more.
    int32_t told = CelebrationManager::LevelUpCeremonyOngoing() ? 2 : 0;  // its cards come with it
    if (isMainPark) {
        if (Account::Instance()->IsVIP()) CardInventory::GiveMonthlyVIPPack(true, false);
        auto delivery = InventoryDelivery::Instance()->Deliver();
        // Counted before the await, because Deliver ends only once the gift screen has closed.
        // Each requested view adds one: a prize pop-up and a gift screen make 2, and on top of a
        // level-up the 4 leaves no room for a speaker.
        for (const int32_t view : {View::DynamicPopupView, View::SocialGiftView}) told += ModalPanelsManager::Instance()->IsRequested(view);
        co_await delivery;
        if (CardInventory::Instance()->ShouldGivePhotoBoothCard()) CardInventory::Instance()->GivePhotoBoothCard(true);
    }
    constexpr int32_t MOST_MESSAGES = 3;
    // Each pair is a range of turns that yields one message at most. The third spans five turns,
    // from the first-day offer to the announcements, of which just one gets to speak.
    constexpr std::pair<ArrivalTurn, ArrivalTurn> MESSAGES[] = {{ArrivalTurn::ScenarioSummary, ArrivalTurn::ScenarioSummary},
                                                                {ArrivalTurn::DailyGift, ArrivalTurn::DailyGift},
                                                                {ArrivalTurn::FirstDayOffer, ArrivalTurn::Announcement},
                                                                {ArrivalTurn::ScenarioSkins, ArrivalTurn::ScenarioSkins}};
    for (const auto& [first, last] : MESSAGES) {
        if (told >= MOST_MESSAGES) co_return;
        // Spares the wait for quiet when nobody is registered for these turns in this park. Having
        // a speaker does not mean it has something to say, so TellFirst may still add nothing.
        if (!HasSpeaker(first, last)) continue;
        auto quiet = UntilQuiet();
        co_await quiet;
        told += TellFirst(first, last);
    }
}

// ---- What this folder has to tell itself

static const bool interruptedEdit = ParkArrival::Add(ArrivalTurn::InterruptedEdit, Parks::Played, [] {
    if (!Account::Instance()->GetRecord().isParkStateParkEditorMode) return false;
    // Cleared before the message opens, so the next entry does not repeat it.
    Account::Instance()->Set(&AccountSaveData::isParkStateParkEditorMode, false);
    BrisellaMessagePopupView::Open({.showCloseButton = false,
                                    .titleId = "view__park_editor__crash_recovery_popup__title",
                                    .messageId = "view__park_editor__crash_recovery__message"});
    return true;
});

static const bool announcements = ParkArrival::Add(ArrivalTurn::Announcement, Parks::Played, &Announcements::ShowFirst);

static const bool scenarioSkins = ParkArrival::Add(ArrivalTurn::ScenarioSkins, Parks::Main, [] {
    // The number is taken before the cards are given, so the message states what was waiting,
    // whatever the giving does to the list.
    const auto skins = static_cast<int32_t>(Account::Instance()->GetRecord().scenarioCardsToGive.size());
    if (skins == 0) return false;
    CardInventory::Instance()->GiveSkinCards();  // theirs before they read of it; the ceremony waits for the message
    BrisellaMessagePopupView::Open({.showCloseButton = false,
                                    .titleId = "view__earn_skins__confirmation__title",
                                    .messageId = "view__earn_skins__confirmation__desc",
                                    .showReward = true,
                                    .rewardSkinAmount = skins});
    return true;
});

}  // namespace Kelvane::Orvo
