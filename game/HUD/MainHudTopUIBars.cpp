/*
 * Lays out the bars at the top of the HUD for each kind of place and keeps their numbers up to
 * date. Money is read from the wallet and written at once unless the bar is busy counting, while
 * fame may borrow the place of the coins for the length of a count. The guests' number and mood
 * move slowly: the update methods store a goal in target, and a coroutine leads shown towards it,
 * with an arrow for the direction. A forced update skips the walk. The tutorial can block the
 * presses on the bars through an event.
 */
#include "game/HUD/MainHudTopUIBars.h"

#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/Corporations/Challenge/CorpChallengeMissionView.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/HUD/PlayerLevelRing.h"
#include "game/L10N/Localization.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Player/Settings/SettingsView.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Shop/Views/ShopView.h"
#include "game/Simulation/SimulationManager.h"
#include "game/Simulation/SimulationParameters.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/UI/DataSets/ContextIconSwitcher.h"
#include "game/UI/Widgets/BadgeCounter.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(MainHudTopUIBars, playerLevel, settingsButton, settingsRedBadge, parkValueInfoBar, peepsInfoBar, happinessInfoBar,
        softResourcesInfoBar, hardResourcesInfoBar, heartResourcesInfoBar, fameResourcesInfoBar, corpChallengeResourcesInfoBar,
        softResourcesAddButton, hardResourcesAddButton, fameResourcesAddButton, heartResourcesAddButton, corpChallengeResourcesAddButton,
        emoticonSprite)
REFLECT_OPERATIONS(MainHudTopUIBars, UI_OpenSettings, UI_EarnStars)

namespace {

// The guests' number waits this long twice per stride, hence 10 seconds each, and their
// satisfaction once, hence 5 seconds a point.
constexpr float STEP_SECONDS = 5;
// Either of the two is enough to make the level button pressable, see EnablePlayerLevel.
constexpr int32_t LEVEL_OF_LEVEL_BUTTON = 4, LESSON_ON_LEVELS = 1010;
constexpr const char* SCENARIO_GARDEN_PARK_ID_NAME = "ScenarioGardenPark";  // nobody's mood counts there

void SetPressable(const engine::Component* element, bool on) {
    // Inactive buttons are found too, so a bar that is hidden now has the right state when it
    // appears. An element without a button is passed over.
    auto* const button = element ? element->Host().GetBelow<engine::Button>(engine::Inactive::Include) : nullptr;
    if (button) button->SetInteractable(on);
}
bool HasFirstHeart() { return Account::Instance() && Account::Instance()->GetRecord().hasReceivedFirstHeart; }
// The comparisons count as 0 or 1: 5 towards 9 gives 5 + 1 - 0 = 6, 9 towards 5 gives 8, and an
// equal value stays.
int32_t StepTowards(int32_t value, int32_t goal) { return value + (value < goal) - (value > goal); }
// One by one at the end. A crowd comes faster, or its number would be wrong for an hour.
int32_t StrideTowards(int32_t value, int32_t goal) {
    // A quarter of the way, rounded towards zero. From 100 to 200 the first strides are 25 and 18,
    // giving 125 and 143. With less than 4 to go the quarter is 0, and without the single step
    // below the walk would never end.
    const int32_t stride = (goal - value) / 4;
    return stride ? value + stride : StepTowards(value, goal);
}

}  // namespace

void MainHudTopUIBars::OnCreated() { EventSystem::Register<TutorialRequest>(this); }

void MainHudTopUIBars::Initialize() {
    // Sprite and badge are set before the sound is looked for, so they are right even when there
    // is no SoundManager.
    SetParkValueInfoBarSprite();
    SetSettingsRedBadge(0);
    const SoundManager* const sound = SoundManager::Instance();
    if (!sound) return;
    const SoundBank& sounds = sound->SoundBank();
    const std::pair<MainHudInfoBar*, std::shared_ptr<engine::SoundClip>> clips[] = {
        {hardResourcesInfoBar, sounds.TicketCollectLong},
        {softResourcesInfoBar, sounds.CoinsCollectLong},
        {heartResourcesInfoBar, sounds.HeartCollect},
        {fameResourcesInfoBar, sounds.FameCollectLong},
        {corpChallengeResourcesInfoBar, sounds.CorpChallengeCollectLong}};
    // Setting a clip makes the bar's counter if need be, so bars that have not been shown yet can
    // be given their sound here.
    for (const auto& [bar, clip] : clips)
        if (bar) bar->SetAudioClip(clip);
}

// ---- What is shown

void MainHudTopUIBars::HideAllInfoBars() {
    // The player's level is not among these; EnablePlayerLevel alone decides whether it is wanted.
    for (HideableHUDElement* const bar : std::initializer_list<HideableHUDElement*>{
             parkValueInfoBar, peepsInfoBar, happinessInfoBar, softResourcesInfoBar, hardResourcesInfoBar, heartResourcesInfoBar,
             fameResourcesInfoBar, corpChallengeResourcesInfoBar, settingsButton})
        SetWanted(bar, false);
    EnableResourcesAddButton(false);
}

void MainHudTopUIBars::ShowAllInfoBars(bool addButtonEnabled) {
    // The place picks the currencies: a challenge shows its own and none of the others, a water
    // park shows fame instead of coins, and other places show coins.
    const bool isChallenge = SystemManager::IsInCorpChallenge(), isWaterPark = SystemManager::IsPlayingWaterPark();
    SetWanted(parkValueInfoBar, !isChallenge);
    SetWanted(peepsInfoBar, !isChallenge);
    SetWanted(happinessInfoBar, !isChallenge && ScenarioManager::GetCurrentScenarioIdentificationName() != SCENARIO_GARDEN_PARK_ID_NAME);
    SetWanted(heartResourcesInfoBar, !isChallenge && HasFirstHeart());
    SetWanted(softResourcesInfoBar, !isChallenge && !isWaterPark);
    SetWanted(fameResourcesInfoBar, isWaterPark);
    SetWanted(hardResourcesInfoBar, !isChallenge);
    SetWanted(corpChallengeResourcesInfoBar, isChallenge);
    // The flag for the add buttons governs the settings button as well, so a caller that passes
    // false loses both.
    SetWanted(settingsButton, addButtonEnabled && ViewManager::Instance().IsRegistered(View::SettingsView));
    EnableResourcesAddButton(addButtonEnabled);
}

static bool KnowsFame() {
    const RequirementPerFeatureManager* const requirements = RequirementPerFeatureManager::Instance();
    // Fame is of interest in the park hub only from the level that the water park requires.
    // Missing requirements count as not reached.
    return SystemManager::IsInParkHub() && requirements && Account::GetPlayerLevel() >= requirements->GetWaterparkPlayerLevelRequirement();
}

void MainHudTopUIBars::ShowOnlyResourcesInfoBars(bool includeHearts) {
    // Everything is switched off first, so bars that are not named below stay away. The settings
    // button goes too, and ShowSettingsButton can bring it back afterwards.
    HideAllInfoBars();
    const bool isWaterPark = SystemManager::IsPlayingWaterPark();
    SetWanted(heartResourcesInfoBar, includeHearts && HasFirstHeart());
    SetWanted(softResourcesInfoBar, !isWaterPark);
    SetWanted(fameResourcesInfoBar, isWaterPark || KnowsFame());
    SetWanted(hardResourcesInfoBar, true);
}

void MainHudTopUIBars::ShowParkHubInfoBars() {
    ShowOnlyResourcesInfoBars(true);
    SetWanted(parkValueInfoBar, true);
    // The call above leaves the coins out when a water park is being played. The hub wants them in
    // any case, so this has to come after it.
    SetWanted(softResourcesInfoBar, true);
}

void MainHudTopUIBars::ShowSettingsButton() { SetWanted(settingsButton, ViewManager::Instance().IsRegistered(View::SettingsView)); }

void MainHudTopUIBars::EnableResourcesAddButton(bool isEnabled) {
    const RequirementPerFeatureManager* const requirements = RequirementPerFeatureManager::Instance();
    // The add buttons lead to the shop, so they need its screen and its level even when the caller
    // enables them.
    const bool isShopOpen = isEnabled && ViewManager::Instance().IsRegistered(View::ShopView) && requirements &&
                            Account::GetPlayerLevel() >= requirements->GetShopLevelUnlock();
    for (const engine::Button* const button :
         {softResourcesAddButton, hardResourcesAddButton, fameResourcesAddButton, heartResourcesAddButton})
        SetShown(button, isShopOpen);
    // This one goes by the place alone, whatever isEnabled says, because it leads to the
    // challenge's missions and not to the shop.
    SetShown(corpChallengeResourcesAddButton, SystemManager::IsInCorpChallenge());
}

void MainHudTopUIBars::EnablePlayerLevel(bool isEnabled, bool isInteractable) {
    if (!playerLevel) return;
    playerLevel->Refresh(false);
    // Being seen and being pressable are separate: a new player may see the level without being
    // able to press it.
    SetPressable(playerLevel, isInteractable && (Account::GetPlayerLevel() >= LEVEL_OF_LEVEL_BUTTON ||
                                                 TutorialManager::IsSequenceCompleted(LESSON_ON_LEVELS)));
    playerLevel->SetWantsToBeEnabled(isEnabled);
}

HUDElements MainHudTopUIBars::Elements() const {
    // Masks reach the elements through this table, and SetTopBarButtonsInteractable walks it too.
    // The add buttons are missing from it and are handled separately.
    return {{HUDElementFlag::PlayerLevel, playerLevel},
            {HUDElementFlag::ParkValueInfoBar, parkValueInfoBar},
            {HUDElementFlag::PeepsCountInfoBar, peepsInfoBar},
            {HUDElementFlag::HappinessInfoBar, happinessInfoBar},
            {HUDElementFlag::HeartsInfoBar, heartResourcesInfoBar},
            {HUDElementFlag::AquaCoinsInfoBar, fameResourcesInfoBar},
            {HUDElementFlag::CoinsInfoBar, softResourcesInfoBar},
            {HUDElementFlag::TicketsInfoBar, hardResourcesInfoBar},
            {HUDElementFlag::SettingsButton, settingsButton},
            {HUDElementFlag::CorpChallengeInfoBar, corpChallengeResourcesInfoBar}};
}

void MainHudTopUIBars::SetHUDElementsHidden(HUDElementFlag elementsMask, bool hidden) {
    SetForcedHidden(Elements(), elementsMask, hidden);
    // The shop's flag has no row in the table. It stands here for the add buttons, and lifting the
    // hiding still leaves them subject to the shop's level.
    if (HasFlag(elementsMask, HUDElementFlag::ShopButton)) EnableResourcesAddButton(!hidden);
}
void MainHudTopUIBars::SetHUDElementsInteractable(HUDElementFlag elementsMask, bool interactable) {
    SetInteractable(Elements(), elementsMask, interactable);
}
void MainHudTopUIBars::SetTopBarButtonsInteractable(bool interactable) {
    // The settings button is left out, so a player can still reach the settings while the tutorial
    // blocks the other buttons.
    for (const auto& [flag, element] : Elements())
        if (flag != HUDElementFlag::SettingsButton) SetPressable(element, interactable);
    for (engine::Button* const button :
         {softResourcesAddButton, hardResourcesAddButton, fameResourcesAddButton, heartResourcesAddButton, corpChallengeResourcesAddButton})
        SetPressable(button, interactable);
}
void MainHudTopUIBars::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent.Is<TutorialRequest>()) HandleTutorialRequest(gameEvent.As<TutorialRequest>());
}
void MainHudTopUIBars::HandleTutorialRequest(TutorialRequest request) {
    // The block holds until the opposite request arrives; other requests change nothing.
    if (request == TutorialRequest::EnableTopUIBarUserInteraction) SetTopBarButtonsInteractable(true);
    if (request == TutorialRequest::DisableTopUIBarUserInteraction) SetTopBarButtonsInteractable(false);
}

// ---- Money

MainHudInfoBar* MainHudTopUIBars::BarOf(CurrencyTypeEnum currency) const {
    switch (currency) {
        case CurrencyTypeEnum::Coin:
            return softResourcesInfoBar;
        case CurrencyTypeEnum::Ticket:
            return hardResourcesInfoBar;
        case CurrencyTypeEnum::Heart:
            return heartResourcesInfoBar;
        case CurrencyTypeEnum::Fame:
            return fameResourcesInfoBar;
        case CurrencyTypeEnum::CorpChallengeStar:
            return corpChallengeResourcesInfoBar;
        // A currency without a bar gives null, which UpdateCurrencyText takes as nothing to write.
        default:
            return nullptr;
    }
}

void MainHudTopUIBars::UpdateCurrencyText(CurrencyTypeEnum currency) {
    MainHudInfoBar* const bar = BarOf(currency);
    const Wallet* const wallet = Wallet::Instance();
    // A bar that is counting or waiting is left alone, as writing the final amount now would give
    // away the result before the count reaches it.
    if (bar && wallet && bar->CanUpdateValue())
        bar->SetValueText(Localization::Instance()->StringFormatGameCurrency(wallet->GetCurrencyOfType(currency)));
}
void MainHudTopUIBars::UpdateSoftCashValueText() { UpdateCurrencyText(CurrencyTypeEnum::Coin); }
void MainHudTopUIBars::UpdateHardCashValueText() { UpdateCurrencyText(CurrencyTypeEnum::Ticket); }
void MainHudTopUIBars::UpdateHeartCashValueText() { UpdateCurrencyText(CurrencyTypeEnum::Heart); }
void MainHudTopUIBars::UpdateFameCashValueText() { UpdateCurrencyText(CurrencyTypeEnum::Fame); }
void MainHudTopUIBars::UpdateCorpChallengeCurrencyValueText() { UpdateCurrencyText(CurrencyTypeEnum::CorpChallengeStar); }

void MainHudTopUIBars::ControlFameCurrencyLerp(uint64_t lastCurrency, uint64_t newCurrency, CountWait wait) {
    // This test must come before the coins are hidden. A busy bar would drop the count together
    // with its callback, and the coins would stay hidden.
    if (!fameResourcesInfoBar || !fameResourcesInfoBar->CanUpdateValue()) return;
    // Outside the main park the coins need not make room, so the fame bar simply counts where it
    // is.
    if (!SystemManager::IsPlayingMainPark()) return fameResourcesInfoBar->StartRefreshLerpCurrency(lastCurrency, newCurrency, wait);
    if (!softResourcesInfoBar || !softResourcesInfoBar->Host().IsActiveInScene()) return;  // unseen, the coins would never come back
    const auto showFame = [this](bool on) {
        SetWanted(fameResourcesInfoBar, on);
        softResourcesInfoBar->SetForcedHidden(on);  // who lays out the HUD meanwhile decides whether they come back
    };
    // The bar is shown before the count starts because its OnEnabled resets the counter; the other
    // way round, the reset could hit the count just begun.
    showFame(true);
    fameResourcesInfoBar->StartRefreshLerpCurrency(lastCurrency, newCurrency, wait, {this, [showFame] { showFame(false); }});
}

// ---- The park

void MainHudTopUIBars::SetParkValueInfoBarSprite() {
    // Which picture fits is left to the switcher, which is looked for even below inactive objects.
    // A bar without one keeps its picture.
    auto* const switcher = parkValueInfoBar ? parkValueInfoBar->Host().GetBelow<ContextIconSwitcher>(engine::Inactive::Include) : nullptr;
    if (switcher) switcher->SetSprite();
}

void MainHudTopUIBars::UpdateParkValueText(bool forceValue) {
    const SimulationManager* const simulation = SimulationManager::Instance();
    const PlayerBasicInfo* const player = PlayerBasicInfo::Instance();
    uint64_t value = 0;
    // A scenario takes its value from the running simulation, the other places from the player's
    // record. Where the source does not exist the value is 0.
    if (SystemManager::IsPlayingScenario())
        value = simulation ? simulation->GetParkValues().scenarioParkValue : 0;
    else if (player)
        value = SystemManager::IsPlayingMainPark()    ? player->MainParkValue
                : SystemManager::IsPlayingWaterPark() ? player->WaterParkValue
                                                      : player->ParkValue;
    // Text is formatted only when the value differs from the last one drawn. drawnParkValue is set
    // only if there is a bar, so it does not claim a drawing that did not happen.
    if (!parkValueInfoBar || (!forceValue && drawnParkValue == value)) return;
    drawnParkValue = value;
    // A value of 1 is written as 0, while drawnParkValue keeps the 1 for the comparison.
    parkValueInfoBar->SetValueText(Localization::Instance()->StringFormatFloorParkValue(value == 1 ? 0 : value));
}

void MainHudTopUIBars::ShowPeepAmount(int32_t amount) {
    // The amount is kept as it came, and only the text is held at 0 or above. Without that, -1
    // would become an enormous number in the unsigned cast.
    shown.amount = amount;
    if (peepsInfoBar)
        peepsInfoBar->SetValueText(Localization::Instance()->StringFormatGameCurrency(static_cast<uint64_t>(std::max(0, amount))));
}

void MainHudTopUIBars::UpdatePeepAmountText(bool forceValue) {
    if (!peepsInfoBar) return;
    // Without a park the text is 0, but shown and target stay as they are.
    if (!ParkManager::Instance() || !Park::Instance()) return peepsInfoBar->SetValueText("0");
    const int32_t count = ParkManager::GetCurrentPeepCount();
    // The comparison is with the goal, not with what is drawn, so a call during the walk changes
    // nothing unless the count has moved.
    if (!forceValue && count == target.amount) return;
    target.amount = count;
    // A negative shown amount is treated like a forced update: there is no number yet to walk
    // from, so the count appears at once.
    if (forceValue || shown.amount < 0) {
        peepsAmountLerping.Stop();
        // A stopped walk does not reach its own last line, so its arrow has to be taken away here.
        peepsInfoBar->SetArrowsState(false, true);
        ShowPeepAmount(count);
    } else if (!peepsAmountLerping.IsRunning()) {
        // One walk at a time is enough. A running one reads target afresh in each round and so
        // follows the new goal by itself.
        peepsAmountLerping = CoroutineRunner::RunCoroutine(StepPeepAmount());
    }
}

engine::Task<> MainHudTopUIBars::StepPeepAmount() {
    // The arrow stands for 5 seconds before the number moves and 5 after. From 20 to 28 the
    // display goes 22, 23, 24, 25, 26, 27, 28, which takes seven rounds or 70 seconds.
    while (shown.amount != target.amount) {
        peepsInfoBar->SetArrowsState(shown.amount < target.amount);
        co_await engine::Seconds(STEP_SECONDS);
        ShowPeepAmount(StrideTowards(shown.amount, target.amount));
        co_await engine::Seconds(STEP_SECONDS);
    }
    peepsInfoBar->SetArrowsState(false, true);
}

void MainHudTopUIBars::UpdatePeepSatisfaction(bool forceValue) {
    const SimulationManager* const simulation = SimulationManager::Instance();
    if (!happinessInfoBar || !simulation) return;
    // The amount is copied from target, so the comparison below depends on the moods alone, and
    // storing now does not disturb the goal of the other walk. Fun, food and hygiene are rounded
    // down, so 71.2 and 71.9 count as the same.
    const Peeps now{target.amount, SimulationManager::GetPeepsSatisfaction(), engine::FloorToInteger(simulation->GetPeepsFunSatisfaction()),
                    engine::FloorToInteger(simulation->GetPeepsFoodSatisfaction()),
                    engine::FloorToInteger(simulation->GetPeepsHygieneSatisfaction())};
    if (!forceValue && now == target) return;
    target = now;
    if (forceValue || shown.satisfaction < 0) {
        peepSatisfactionLerping.Stop();
        // The amount shown belongs to StepPeepAmount. Were it overwritten with the goal, that walk
        // would end early and leave an old number on the bar.
        const int32_t amount = shown.amount;
        shown = now;
        shown.amount = amount;
        SetCurrentSatisfactionValueDisplay(now.satisfaction);
        happinessInfoBar->SetArrowsState(false, true);
    } else if (!peepSatisfactionLerping.IsRunning()) {
        peepSatisfactionLerping = CoroutineRunner::RunCoroutine(StepPeepSatisfaction());
    }
}

engine::Task<> MainHudTopUIBars::StepPeepSatisfaction() {
    // Takes a pointer to a member, so one line of code can move the same field of shown towards
    // that of target.
    const auto step = [this](int32_t Peeps::*value) { shown.*value = StepTowards(shown.*value, target.*value); };
    const auto isThere = [this] {
        return shown.satisfaction == target.satisfaction && shown.fun == target.fun && shown.food == target.food &&
               shown.hygiene == target.hygiene;
    };
    while (!isThere()) {
        // The arrow speaks for the overall satisfaction only; the other three values move along
        // without one.
        if (shown.satisfaction != target.satisfaction) happinessInfoBar->SetArrowsState(shown.satisfaction < target.satisfaction);
        co_await engine::Seconds(STEP_SECONDS);
        // The four values move by one point per round, so the farthest sets the length. With
        // satisfaction 3 points away and fun 10, the number is right after 15 seconds and the walk
        // ends after 50.
        for (const auto value : {&Peeps::satisfaction, &Peeps::fun, &Peeps::food, &Peeps::hygiene}) step(value);
        SetCurrentSatisfactionValueDisplay(shown.satisfaction);
    }
    happinessInfoBar->SetArrowsState(false, true);
}

// The bar must exist; UpdatePeepSatisfaction has checked that before it draws or starts the walk.
void MainHudTopUIBars::SetCurrentSatisfactionValueDisplay(int32_t value) {
    happinessInfoBar->SetValueText(Localization::Instance()->StringFormatIntPercentage(value));
    // The percentage is handed over as a fraction, 65 as 0.65, and comes back as the index of a
    // face. An index beyond the sprites leaves the old face in place.
    const auto band = static_cast<size_t>(SimulationParameters::GetPeepOverallSatisfactionIndex(static_cast<float>(value) / 100));
    if (band < emoticonSprite.size()) happinessInfoBar->SetIcon(emoticonSprite[band]);
}

// ---- Settings

void MainHudTopUIBars::SetSettingsRedBadge(int32_t count) {
    if (settingsRedBadge) settingsRedBadge->RefreshTextValue(count);
}
// No shop sells them: they come from the challenge's missions.
void MainHudTopUIBars::UI_EarnStars() {
    // The check comes first, and when it fails no panel is requested.
    if (CorpChallengeService::CheckUsable())
        ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::CorpChallengeMissionView});
}
void MainHudTopUIBars::UI_OpenSettings() {
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::SettingsView});
}
engine::Vector3 MainHudTopUIBars::GetPlayerLevelDestinationPositionVFX() const {
    // Without a level ring there is no place to fly to, and the caller gets the zero vector.
    return playerLevel ? playerLevel->GetDestinationPositionVFX() : engine::Vector3(0);
}

}  // namespace Kelvane::Orvo
