/*
 * Builds a ring of prize widgets from the wheel's slots, lets the player pay for a spin and plays
 * it to its end. UI_SpinWheel first lets the wheel choose and book the prize; the task in spinning
 * then turns the ring to that index, runs the ceremony and puts the slot's light out. While that
 * task runs, further spins, card details and the timed new wheel are held back. Widget i stands
 * for slot i throughout, and previousIndex remembers where the ring stopped, as each turn is
 * relative to the last. Activate and Deactivate must come in pairs, since one adds the listener
 * and the widgets that the other removes.
 */
#include "game/Park/Landmarks/SpinWheelPanel.h"

#include "engine/animation/Tween.h"
#include "engine/core/Clock.h"
#include "engine/core/Numbers.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Gfx/CelebrationFXManager.h"
#include "game/Gfx/CeremonyLock.h"
#include "game/HUD/CurrencyCelebrationController.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/Landmarks/SpinWheel.h"
#include "game/Park/Landmarks/SpinWheelSlotWidget.h"
#include "game/Player/PlayerLevel.h"
#include "game/Player/Wallet.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(SpinWheelPanel, slotTemplate, slotContent, arrow, spinAmount, timerText, spinButton, closeButton, coinSprite, ticketSprite,
        heartSprite, flagTokenSprite, aquaCoinSprite)
REFLECT_OPERATIONS(SpinWheelPanel, UI_SpinWheel)

namespace {

// OVERSHOOT and ARROW_SWING are in degrees, WHOLE_TURNS in rounds of 360.
constexpr float TURNING_SECONDS = 5, WHOLE_TURNS = 3, OVERSHOOT = 2, BOUNCE_SECONDS = 1, ARROW_SWING = 28;
constexpr engine::Color EVEN{0.19f, 0.64f, 0.77f, 1}, ODD{0.576f, 0.87f, 1, 1}, COMMON{0.07f, 0.545f, 1, 1}, RARE{1, 0.55f, 0.21f, 1},
    EPIC{0.976f, 0.16f, 1, 1}, LEGENDARY{1, 0.85f, 0.14f, 1};

// A card gives its slot the colour of its rarity. Without a card, as for money and packs,
// neighbours alternate by index: 0 is EVEN, 1 is ODD, 2 is EVEN again.
engine::Color GetBackground(const BaseCardData* card, size_t index) {
    switch (card ? card->cardRarity : CardRarityEnum::None) {
        case CardRarityEnum::Common:
            return COMMON;
        case CardRarityEnum::Rare:
            return RARE;
        case CardRarityEnum::Epic:
            return EPIC;
        case CardRarityEnum::Legendary:
            return LEGENDARY;
        default:
            return index % 2 ? ODD : EVEN;
    }
}

}  // namespace

// ---- It opens and closes

void SpinWheelPanel::Activate() {
    if (spinButton) spinButton->OnClick().Add({this, &SpinWheelPanel::UI_SpinWheel});
    InitializeSpinWheel();
}
void SpinWheelPanel::Deactivate() {
    // The task must end before the widgets go, because Spin and its steps reach into slotWidgets
    // by index after each wait.
    spinning.Stop();
    if (spinButton) spinButton->OnClick().Remove({this, &SpinWheelPanel::UI_SpinWheel});
    for (const auto& widget : slotWidgets)
        if (widget) widget->Host().Destroy();
    slotWidgets.clear();
}

// Makes the screen match the wheel each time it opens. A wheel that was finished or has run out is
// replaced first, so that the widgets below are counted and filled from the new slots.
void SpinWheelPanel::InitializeSpinWheel() {
    SpinWheel& wheel = GetSpinWheel();
    if (!slotTemplate || !slotContent) return;
    if (wheel.IsWheelCompleted() || wheel.ShouldGenerateDailyWheel()) {
        wheel.UpdateNextWheelRefreshTime();
        wheel.GenerateWheel();
    }
    // The template serves only as a pattern and stays hidden, which is why each copy is switched
    // on by itself.
    slotTemplate->Host().SetActive(false);
    const size_t count = wheel.Slots().size();
    // Starts at the widgets that exist already, so a second call without Deactivate in between
    // adds no doubles.
    for (size_t i = slotWidgets.size(); i < count; ++i) {
        engine::SceneObject& copy = engine::SceneObject::Copy(slotTemplate->Host(), &slotContent->Host());
        copy.SetActive(true);
        // Slots lie at negative angles, so a positive turn of the ring brings higher indices to
        // the arrow. With 8 slots, number 3 sits at -135 degrees and a turn of 135 puts it at 0.
        copy.SetLocalEulerAngles({0, 0, -360.f * static_cast<float>(i) / static_cast<float>(count)});
        slotWidgets.push_back(copy.Get<SpinWheelSlotWidget>());
        // The index is captured, not the prize, so the button still opens the right thing after a
        // new wheel was generated. CardButton dereferences its pointer, so the template needs a
        // button.
        slotWidgets.back()->CardButton().OnClick().Add({this, [this, i] { OpenBigCard(i); }});
    }
    // Index and angle are reset together: AnimateWheel counts from previousIndex, and a spin that
    // was cut short may have left the ring at any angle.
    previousIndex = 0;
    slotContent->Host().SetLocalEulerAngles({0, 0, 0});
    ShowSlots();
    EnableAllButtons(true);
}

// Refills the existing widgets and adds none. ShowSlots stops at the shorter of the two lists,
// should the new wheel differ in size.
void SpinWheelPanel::RefreshWheel() {
    GetSpinWheel().GenerateWheel();
    ShowSlots();
    EnableAllButtons(true);
}

// ---- What it shows

void SpinWheelPanel::ShowSlots() {
    const auto& slots = GetSpinWheel().Slots();
    for (size_t i = 0; i < slotWidgets.size() && i < slots.size(); ++i)
        if (slotWidgets[i]) RefreshSlotWidget(*slotWidgets[i], slots[i], i);
    RefreshSpinAmount();
    UpdateTextTime();
}

// The slot's name is looked up as a card and as a pack, and a card goes before a pack. If it is
// neither, the reward type picks the currency's picture, with the flag token for whatever type is
// not listed.
void SpinWheelPanel::RefreshSlotWidget(SpinWheelSlotWidget& slotWidget, const SpinWheelSlot& slot, size_t index) {
    const auto card = CardDatabase::GetCardByIdentificationName(slot.identificationName);
    const auto pack = CardPack::GetCardPackOfPackId(slot.identificationName);
    const std::shared_ptr<engine::Picture> picture = card   ? card->GetImage()
                                                     : pack ? engine::Assets::Load<engine::Picture>("UI/Pictures/CardPack")
                                                     : slot.rewardType == RewardEnum::Coins     ? coinSprite
                                                     : slot.rewardType == RewardEnum::Ticket    ? ticketSprite
                                                     : slot.rewardType == RewardEnum::Heart     ? heartSprite
                                                     : slot.rewardType == RewardEnum::AquaCoins ? aquaCoinSprite
                                                                                                : flagTokenSprite;
    slotWidget.InitializeSlot(slot, picture, GetBackground(card.get(), index));
}

// Reads the slot at the time of the press. A card opens its info view, a pack a notice with its
// number of cards, and a prize that is neither does nothing.
void SpinWheelPanel::OpenBigCard(size_t index) const {
    if (spinning.IsRunning()) return;
    const std::string& prize = GetSpinWheel().Slots().at(index).identificationName;
    if (const auto card = CardDatabase::GetCardByIdentificationName(prize)) return ParkEntityInfoView::Show({.cardData = card});
    const auto pack = CardPack::GetCardPackOfPackId(prize);
    if (!pack) return;
    // The number of cards follows the player's level and is rounded up: a multiplier of 1.5 on a
    // pack of 5 makes 7.5, shown as 8.
    const float cards = PlayerLevel::GetCardAmountMultiplierForPlayerLevel(pack.get(), -1) * static_cast<float>(pack->total);
    GameDialog::Notice("view__casino_landmark__name", Localization::Instance()->GetFormatted(
                                                          "shop_button__confirm_purchase__card_pack__main", engine::CeilToInteger(cards)))
        ->Show();
}

void SpinWheelPanel::RefreshSpinAmount() { SetText(spinAmount, std::to_string(GetSpinWheel().SpinCost())); }

void SpinWheelPanel::UpdateTextTime() {
    SetText(timerText, Localization::Instance()->GetFormatted(
                           "view__casino_landmark__refresh",
                           Localization::Instance()->StringFormatSeconds(GetSpinWheel().GetWheelRefreshIn().TotalSeconds())));
}

// Looks twice a second, and not at all while there are no widgets, that is before Activate and
// after Deactivate.
void SpinWheelPanel::OnUpdate() {
    if (slotWidgets.empty() || engine::Clock::Time() < nextTime) return;
    nextTime = engine::Clock::Time() + 0.5;
    // A new wheel in the middle of a spin would swap the prizes under the arrow. It waits until
    // the task has ended and is then picked up by the next look.
    if (!spinning.IsRunning() && GetSpinWheel().ShouldGenerateDailyWheel()) {
        GetSpinWheel().UpdateNextWheelRefreshTime();
        RefreshWheel();
    }
    UpdateTextTime();
}

// The close button is locked along with the spin button, and FinalizeSpin frees both.
void SpinWheelPanel::EnableAllButtons(bool on) {
    for (engine::Button* const button : {spinButton, closeButton})
        if (button) button->SetEnabled(on);
}

// ---- A spin

void SpinWheelPanel::UI_SpinWheel() {
    SpinWheel& wheel = GetSpinWheel();
    if (spinning.IsRunning() || !wheel.CanSpin()) return;
    // The balances and the price are read before GetRandomReward, so that the counter and the
    // analytics start from what the player had before this spin.
    const uint64_t hearts = Wallet::Instance()->GetHeartCurrency(), tickets = Wallet::Instance()->GetHardCurrency();
    const Price price = wheel.GetPrice();
    const uint64_t before = Wallet::Instance()->GetCurrencyOfType(price.currency);
    // Declared outside the block so that the lock is gone before the price's own counter starts.
    // With 50 in the wallet and a price of 10, that counter runs from 50 to 40.
    std::optional<size_t> won;
    {
        const CeremonyLock counters;  // the prize is in the wallet from here on, and seen when the wheel stops
        won = wheel.GetRandomReward();
    }
    // Without a prize nothing has begun: the buttons stay on and no event is sent.
    if (!won) return;
    if (MainHUDView* const hud = MainHUDView::Instance())
        hud->StartRefreshLerpCurrencyOfType(price.currency, before, before - price.amount, CountWait::None);
    const size_t index = *won;
    EnableAllButtons(false);
    spinning = engine::StartTask(Spin(index));  // not its own task: those end while a card ceremony hides the screen
    AnalyticsEvent::CasinoWheelSpun(wheel, index, hearts, tickets);
    EventSystem::Dispatch<ObjectiveEnum::Casino>();
}

// The screen may close in the middle of it: then Deactivate ends this, and the counters go on.
engine::Task<> SpinWheelPanel::Spin(size_t index) {
    {
        // Holds the counters while the ring turns and lets go at the end of the block, before the
        // ceremony. Stopping the task destroys the lock as well.
        const CeremonyLock counters;
        auto turning = AnimateWheel(index);
        co_await turning;
    }
    auto ceremony = GetSpinWheel().GiveRandomReward(slotWidgets[index]->CeremonyTargetPosition());
    co_await ceremony;
    auto end = FinalizeSpin(index);
    co_await end;
}

// Turns forward from the last prize to this one, plus three rounds. With 8 slots, from 6 to 1, it
// passes (1 + 8 - 6) % 8 = 3 slots, so 135 + 1080 = 1215 degrees. The same slot twice gives 0
// slots and just the three rounds.
engine::Task<> SpinWheelPanel::AnimateWheel(size_t index) {
    const float step = 360.f / static_cast<float>(slotWidgets.size());
    // Adding the size first keeps the unsigned difference from going below zero. The exchange
    // stores the new position before the first wait.
    const size_t slotsToPass = (index + slotWidgets.size() - std::exchange(previousIndex, index)) % slotWidgets.size();
    const float degrees = static_cast<float>(slotsToPass) * step + 360 * WHOLE_TURNS;
    SoundManager::Play(&SoundBank::CasinoSpinning);
    engine::SceneObject& wheel = slotContent->Host();
    // Shares duration and ease with the ring's turn below, so that the arrow keeps step with the
    // pegs as the ring slows down.
    if (arrow)
        engine::StartTween(*arrow, TURNING_SECONDS, [this, last = degrees / step](float share) {
            // The added half puts start and end midway between two pegs, where the arrow hangs
            // still. It begins to lift at 0.6 of the way to a peg: 0.8 gives 14 degrees, and just
            // before 1 it is nearly 28, then it drops to 0.
            const float way = share * last + 0.5f, toPeg = way - std::floor(way);  // one between any two slots, which lifts it as it comes
            arrow->Host().SetLocalEulerAngles({0, 0, -ARROW_SWING * std::max(0.f, toPeg - 0.6f) / 0.4f});
        })->SetEase(engine::Ease::OutCubic);
    // Runs 2 degrees past the prize, and the second turn takes them back, so the ring comes to
    // rest exactly on the slot.
    const engine::TweenPointer turn = engine::TurnBy(wheel, {0, 0, degrees + OVERSHOOT}, TURNING_SECONDS);
    turn->SetEase(engine::Ease::OutCubic);
    co_await engine::WaitFor(turn);
    if (arrow) arrow->Host().SetLocalEulerAngles({0, 0, 0});
    co_await engine::WaitFor(engine::TurnBy(wheel, {0, 0, -OVERSHOOT}, BOUNCE_SECONDS));
    SoundManager::Play(&SoundBank::CasinoReward);
    auto cheering = slotWidgets[index]->Cheer();
    co_await cheering;
}

// The light fades first and ShowSlots then redraws from the wheel's data, because redrawing at
// once would skip the fade.
engine::Task<> SpinWheelPanel::FinalizeSpin(size_t index) {
    auto fading = slotWidgets[index]->GoOut();
    co_await fading;
    ShowSlots();
    EnableAllButtons(true);
    // After the last prize the new wheel waits for the notice to be answered. If the screen is
    // opened anew before that, InitializeSpinWheel sees the completed wheel and replaces it.
    if (!GetSpinWheel().IsWheelCompleted()) co_return;
    SoundManager::Play(&SoundBank::CasinoNewWheel);
    if (const auto effects = CelebrationFXManager::Instance()) effects->PlayFireworks();
    GameDialog::Notice("view__casino_landmark__name", "view__casino_landmark__wheel_cleared",
                       {this,
                        [this](const engine::Data&, GameDialogView*) {
                            if (const auto effects = CelebrationFXManager::Instance()) effects->StopFireworks();
                            RefreshWheel();
                        }})
        ->Show();
}

}  // namespace Kelvane::Orvo
