/*
 * Decides whether a tutorial step may begin, from the player's level, the place the game is in and
 * a named test with a parameter from the step's row. The tests enter a shared table during
 * start-up, and IsMet looks one up by name after the levels have been checked. IsHere and
 * IsAboutOpenScreen answer separate questions that IsMet does not ask, so whoever needs them has
 * to call them as well. The tests at the end look at the screen, the park, the editor and the
 * player's belongings, and answer no where the thing they look for is absent.
 */
#include "game/Tutorial/TutorialConditions.h"

#include <algorithm>
#include <map>
#include <stdexcept>

#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/CorporationManager.h"
#include "game/HUD/InfoPanels/InfoPanelCollectable.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Tutorial/TutorialElements.h"
#include "game/Tutorial/TutorialPark.h"
#include "game/Tutorial/TutorialTables.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// Filled before main, by lines in many sources.
static std::map<std::string, TutorialConditions::Test, std::less<>>& Tests() {
    // Created by the first call, so Add works whichever source is initialised first. It is not
    // deleted, and so remains usable while other globals are destroyed.
    static auto* tests = new std::map<std::string, TutorialConditions::Test, std::less<>>;
    return *tests;
}
bool TutorialConditions::Add(const char* name, Test test) {
    // An existing entry is not replaced by emplace, which reports the duplicate instead. Thrown
    // while globals are initialised, the exception ends the program before main.
    if (!Tests().emplace(name, test).second) throw std::logic_error(std::string("TutorialConditions: ") + name + " is there already.");
    return true;
}

bool TutorialConditions::IsMet(const TutorialSequenceData& step) {
    if (!IsWithinLevels(step)) return false;
    // A row without a condition depends on the levels alone.
    if (step.triggerCondition.empty()) return true;
    const auto test = Tests().find(step.triggerCondition);
    // A name that nobody has entered counts as not met, so a misspelt condition keeps its step
    // from starting.
    return test != Tests().end() && test->second(step.triggerConditionParameter);
}

// Whoever has the cards may build coasters earlier than others.
bool TutorialConditions::IsWithinLevels(const TutorialSequenceData& step) {
    constexpr int32_t LESSON_ON_COASTERS = 8001, LEVEL_FOR_COASTERS = 4;
    const int32_t level = Account::GetPlayerLevel();
    // For later steps this drops the lower limit as well as the upper one. With maxLevel 5 and a
    // player at level 6, step 1 is refused but step 3 passes. A maxLevel of 0 or 1 does not take
    // this way and is checked below.
    if (step.step != 1 && step.maxLevel > 1) return true;  // the player has reached a new level within the lesson
    // The pack opens this lesson from level 4 on, whatever the row's own limits say. With a
    // triggerLevel of 6, a player at level 4 who owns its cards passes, while one at level 3 falls
    // through to the usual check and is refused.
    if (step.sequence == LESSON_ON_COASTERS && level >= LEVEL_FOR_COASTERS && CardInventory::HasInstance() &&
        CardInventory::Instance()->IsOwnedCardsOfPack("Pack_Tutorial_07"))
        return true;
    // Both limits are inclusive, and a maxLevel of 0 means no upper one: 3 and 5 admit levels 3, 4
    // and 5, while 3 and 0 admit everyone from 3 on.
    return level >= step.triggerLevel && (step.maxLevel == 0 || level <= step.maxLevel);
}

bool TutorialConditions::IsHere(const TutorialSequenceData& step) {
    // The three kinds of park need two answers, that the player is in a park now and which one is
    // being played. A context not listed here is never the present one, so a new kind needs its
    // own case.
    switch (step.gameContext) {
        case GameContextEnum::ParkHub:
            return SystemManager::IsInParkHub();
        case GameContextEnum::MainPark:
            return Park::IsCurrentlyInPark() && SystemManager::IsPlayingMainPark();
        case GameContextEnum::Scenarios:
            return Park::IsCurrentlyInPark() && SystemManager::IsPlayingScenario();
        case GameContextEnum::WaterPark:
            return Park::IsCurrentlyInPark() && SystemManager::IsPlayingWaterPark();
        default:
            return false;
    }
}

bool TutorialConditions::IsAboutOpenScreen(const TutorialSequenceData& first) {
    // These tests are met only while something particular is open or in hand. The names are
    // compared as text with those in the table below, so a renamed or new test of this sort has to
    // be changed here too.
    constexpr std::string_view OPEN[] = {"IsActiveView", "IsShown", "IsPlacingProp", "IsTrackOpen"};
    return first.gameContext == GameContextEnum::ParkHub || std::ranges::find(OPEN, first.triggerCondition) != std::end(OPEN);
}

// ---- Those that belong to no other source

static bool IsTrackOpen(const std::string&) {
    CoasterEditor* const builder = ParkEditor::HasInstance() ? ParkEditor::Instance()->GetCoasterEditor() : nullptr;
    // The order matters: the track is asked for only once the builder is known to exist and to be
    // open.
    return builder && builder->IsOpen() && !builder->GetTrackEditor()->Track().IsClosed();
}
// By the price that the player sees in the open panel: it counts only once that closes. A finger may still pull it past the fair ones.
static bool IsPriceFair(const std::string&) {
    // Asked first, so that a price which is fair only in passing does not count while the finger
    // is down.
    if (InputSystem::HasOngoingOnScreenInput()) return false;
    const engine::SceneObject* const slider = TutorialElements::Find("(priceSlider)");
    // The search goes upwards from the slider to the panel that holds it. With no panel open there
    // is no slider, and the answer is no.
    const auto* const panel = slider ? slider->GetAbove<InfoPanelCollectable>() : nullptr;
    return panel && panel->IsPriceFair();
}
// Rows name the view in text while the manager is asked by number, so the name is hashed first.
static bool IsActiveView(const std::string& name) { return ViewManager::Instance().IsActiveView(engine::TextHash(name)); }
// The element must be found and also be on. Two of the corporation tests below call this with a
// fixed address.
static bool IsShown(const std::string& address) {
    const engine::SceneObject* const element = TutorialElements::Find(address);
    return element && TutorialElements::IsOn(*element);
}

// After a night away, say.
static bool HasBrokenRides(const std::string& least) {
    // The lambda is generic, so the type of the ride is not known when it is parsed, and
    // `template` is needed before GetBrick. Rides without the brick do not count as broken.
    const auto isBroken = [](const auto& ride) {
        const auto* const brick = ride->template GetBrick<BreakableBrick>();
        return brick && brick->IsBroken();
    };
    // The parameter is the least number of broken rides: "3" needs three, and text that is no
    // number stands for 1. Without a park the answer is no, whatever the number.
    return Park::Instance() &&
           std::ranges::count_if(Park::Instance()->GetAllFlatRides(), isBroken) >= engine::ParseNumber<int32_t>(least).value_or(1);
}
static bool HasHearts(const std::string& least) {
    // The same rule as for broken rides: "6" is met by six hearts or more, and text that is no
    // number asks for one.
    return Wallet::Instance()->GetHeartCurrency() >= engine::ParseNumber<uint64_t>(least).value_or(1);
}
static bool IsPlacingProp(const std::string&) {
    const ParkEntity* const inHand = ParkEditor::HasInstance() ? ParkEditor::Instance()->Placement().CurrentParkEntity() : nullptr;
    // Only a decoration counts. A ride in the player's hand does not meet this, nor does an empty
    // hand.
    return inHand && inHand->IsDecoration();
}

// Names with a fixed subject ignore the row's parameter: CanPlaceCoasterTutorialValidation asks
// about "Wooden_BYO" whatever the row says, while CanPlace takes the card from the row. LacksPath
// needs both halves, as a card that was never placed is not connected either and would otherwise
// pass.
static const bool conditions[] = {
    TutorialConditions::Add("IsActiveView", IsActiveView),
    TutorialConditions::Add("IsShown", IsShown),
    TutorialConditions::Add("IsPlacingProp", IsPlacingProp),
    TutorialConditions::Add("HasBrokenRides", HasBrokenRides),
    TutorialConditions::Add("HasHearts", HasHearts),
    TutorialConditions::Add("IsAtLeisure", [](const std::string&) { return TutorialElements::IsPlayerAtLeisure(); }),
    TutorialConditions::Add("IsNotDisplayingModalPanel",
                            [](const std::string&) { return !ModalPanelsManager::Instance()->IsPanelDisplayed(); }),
    TutorialConditions::Add("HasCard", TutorialPark::Owns),
    TutorialConditions::Add("CanPlace", TutorialPark::CanPlace),
    TutorialConditions::Add("CanPlaceShopTutorialValidation",
                            [](const std::string&) { return TutorialPark::CanPlace("Shop_GiantTeddyBearStand"); }),
    TutorialConditions::Add("CanPlaceCoasterTutorialValidation", [](const std::string&) { return TutorialPark::CanPlace("Wooden_BYO"); }),
    TutorialConditions::Add("HasPlaced", TutorialPark::HasPlaced),
    TutorialConditions::Add("HasConnectedEntity", TutorialPark::HasConnected),
    TutorialConditions::Add("LacksPath",
                            [](const std::string& card) { return TutorialPark::HasPlaced(card) && !TutorialPark::HasConnected(card); }),
    TutorialConditions::Add("HasAccessToCorps", [](const std::string&) { return CorporationManager::IsCorpFeatureActive(); }),
    TutorialConditions::Add(
        "IsInCorp", [](const std::string&) { return CorporationManager::HasInstance() && CorporationManager::Instance()->IsMember(); }),
    TutorialConditions::Add("IsCorpDonateButtonActive", [](const std::string&) { return IsShown("(btnDonate)"); }),
    TutorialConditions::Add("IsCorpChatImportantMessageButtonActive", [](const std::string&) { return IsShown("(btnImportantMessage)"); }),
    TutorialConditions::Add("IsTrackOpen", IsTrackOpen),  // a closed one needs no lesson on how to build it
    TutorialConditions::Add("HasMispricedRide", [](const std::string&) { return TutorialPark::FindMispricedRide() != nullptr; }),
    TutorialConditions::Add("IsPriceFair", IsPriceFair),
};

}  // namespace Kelvane::Orvo
