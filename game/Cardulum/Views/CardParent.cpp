/*
 * Drives one card of a pack through its states. Initialize lays it face down with the player's old
 * count, TurnOver plays the reveal of its rarity, and Count then raises the number and turns
 * surplus copies into coins. ShowInRecap jumps to the end of all this without waiting. Initialize
 * must come first, since it hides whatever an earlier showing left visible.
 */
#include "game/Cardulum/Views/CardParent.h"

#include <algorithm>

#include "engine/animation/Animator.h"
#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Cardulum/Views/OpeningCardUI.h"
#include "game/L10N/Localization.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CardParent, openingCardUI, animator, face, backSide, packCounter, packCounterLabel, cardCounterParent, cardCounter,
        cardCounterLabel, convertedCoinsParent, convertedCoins, cardBadge, cardMask, cardHighlight, commonEffects, rareEffects, epicEffects,
        specialEffects, legendaryEffects, omen)

namespace {

constexpr float COUNT_TIME = 0.9f;  // seconds

// How a rarity is turned over.
struct Reveal {
    // Only the end of the state's name. TurnOver puts the caller's beginning before it, so
    // "anim_cardReveal_" and "Rare" give "anim_cardReveal_Rare".
    const char* state;
    float suspense;  // seconds until its face is seen
    float force;
    // Pointers to members, so that the choice of a clip needs no sound bank at hand.
    SoundBank::Clip SoundBank::*sound;
    SoundBank::Clip SoundBank::*soundOfNew;
};
Reveal RevealOf(CardRarityEnum rarity) {
    switch (rarity) {
        case CardRarityEnum::Legendary:
            return {"Legendary", 1.25f, 34, &SoundBank::FlippedCardLegendary, &SoundBank::FlippedCardLegendaryNew};
        case CardRarityEnum::Special:
            // Special cards move, wait and shake like epic ones but sound like legendary ones.
            return {"Epic", 0.6f, 16, &SoundBank::FlippedCardLegendary, &SoundBank::FlippedCardLegendaryNew};
        case CardRarityEnum::Epic:
            return {"Epic", 0.6f, 16, &SoundBank::FlippedCardEpic, &SoundBank::FlippedCardEpicNew};
        case CardRarityEnum::Rare:
            return {"Rare", 0.32f, 6, &SoundBank::FlippedCardRare, &SoundBank::FlippedCardRareNew};
        // Common cards and any rarity not named above. A force of 0 leaves the stage still.
        default:
            return {"Common", 0.14f, 0, &SoundBank::FlippedCardCommon, &SoundBank::FlippedCardCommonNew};
    }
}
bool IsGreat(CardRarityEnum rarity) {
    return rarity == CardRarityEnum::Epic || rarity == CardRarityEnum::Special || rarity == CardRarityEnum::Legendary;
}

}  // namespace

void CardParent::Initialize(const Card& card, engine::Callback<> onTapped) {
    openingCardUI->InitializeCardOpeningReward(card.entityData, std::move(onTapped));
    openingCardUI->RefreshCardAmount(static_cast<float>(card.amountBefore), false);
    openingCardUI->FinishConvertToCoins();
    DisableAllElements();
    SetShown(cardBadge, false);
    SetShown(cardMask, false);
    SetShown(packCounter, false);
    SetShown(packCounterLabel, false);
    SetShown(cardCounterParent, false);
    SetShown(convertedCoinsParent, false);
    const CardRarityEnum rarity = card.entityData->cardRarity;
    // Hints at an epic, special or legendary card while its back is still up, in the colour of its
    // rarity.
    SetShown(omen, IsGreat(rarity));
    if (omen) omen->SetColor(BaseCardUI::GetRarityColor(rarity));
    if (animator) animator->Play("Waiting");
}

void CardParent::ShowCardsLeft(int32_t count) {
    // A count of 0 hides both labels, which is how TurnOver clears the back.
    SetShown(packCounter, count > 0);
    SetShown(packCounterLabel, count > 0);
    SetText(packCounter, std::to_string(count));
    SetText(packCounterLabel, Localized(count < 2 ? "view__card_pack__text__left" : "view__card_pack__text__left_plural"));
}

// ---- Turning it over

void CardParent::DisableAllElements() {
    for (engine::SceneObject* const effect : {cardHighlight, commonEffects, rareEffects, epicEffects, specialEffects, legendaryEffects})
        SetShown(effect, false);
}

float CardParent::GetForce(CardRarityEnum rarity) { return RevealOf(rarity).force; }

// The card and the name are taken by value, because the task goes on after the caller's statement
// has ended and a reference might no longer hold.
engine::Task<> CardParent::TurnOver(Card card, std::string states) {
    const CardRarityEnum rarity = card.entityData->cardRarity;
    const Reveal reveal = RevealOf(rarity);
    ShowCardsLeft(0);
    if (animator) animator->Play(states + reveal.state);
    // Effects and sound wait until the face comes into view: 0.14 seconds for a common card, 1.25
    // for a legendary one.
    co_await engine::Seconds(reveal.suspense);
    SetShown(omen, false);
    SetShown(cardHighlight, true);
    SetShown(rarity == CardRarityEnum::Legendary ? legendaryEffects
             : rarity == CardRarityEnum::Special ? specialEffects
             : rarity == CardRarityEnum::Epic    ? epicEffects
             : rarity == CardRarityEnum::Rare    ? rareEffects
                                                 : commonEffects,
             true);
    SoundManager::Play(card.isNew ? reveal.soundOfNew : reveal.sound);
    // Started, not awaited, so that TurnOver ends here and the caller can go on. The handle lets
    // IsCounting tell whether the numbers still run.
    counting = StartTask(Count(card));
}

// ---- Counting

engine::Task<> CardParent::Count(Card card) {
    co_await engine::Seconds(0.25f);
    SetShown(cardBadge, card.isNew);
    ShowCounts(card);
    const auto before = static_cast<float>(card.amountBefore), kept = static_cast<float>(card.remainingAmount);
    // With no copies kept there is nothing to count, so the loop is over almost at once. The
    // duration stays above 0 because it is divided by.
    const float duration = card.remainingAmount < 1 ? 0.01f : COUNT_TIME;
    for (float elapsed = 0; elapsed < duration; elapsed += engine::Clock::DeltaTime()) {
        // With 5 copies before and 3 kept, the card shows 6.5 halfway through, at 0.45 seconds.
        openingCardUI->RefreshCardAmount(before + kept * elapsed / duration, true);
        co_await engine::NextFrame();
    }
    // The loop stops short of the full number, so the exact one is set here.
    openingCardUI->RefreshCardAmount(before + kept, false);
    // Coins are counted only when copies were converted, and only after the kept copies are done.
    if (card.convertedCoins < 1) co_return;
    openingCardUI->StartConvertToCoins();
    const auto coins = static_cast<float>(card.convertedCoins);
    for (float elapsed = 0; elapsed < COUNT_TIME; elapsed += engine::Clock::DeltaTime()) {
        openingCardUI->RefreshConvertToCoins(coins * elapsed / COUNT_TIME);
        co_await engine::NextFrame();
    }
    openingCardUI->RefreshConvertToCoins(coins);
}

void CardParent::ShowInRecap(const Card& card) {
    // Initialize lays the card face down with its old count, so the lines below have to come after
    // it. With 5 copies before and 3 kept, it ends at 8.
    Initialize(card, {});
    SetShown(omen, false);
    if (animator) animator->Play("Revealed");
    SetShown(cardBadge, card.isNew);
    ShowCounts(card);
    openingCardUI->RefreshCardAmount(static_cast<float>(card.amountBefore + card.remainingAmount), false);
}

void CardParent::ShowCounts(const Card& card) {
    SetShown(cardCounterParent, card.remainingAmount > 0);
    SetText(cardCounter, "×" + std::to_string(card.remainingAmount));
    SetText(cardCounterLabel,
            Localized(card.remainingAmount == 1 ? "view__card_pack__text__received_singular" : "view__card_pack__text__received_plural"));
    ShowConvertedCoinsFlag(card);
}

void CardParent::ShowConvertedCoinsFlag(const Card& card) {
    SetShown(convertedCoinsParent, card.convertedCoins > 0);
    // The text names the copies turned into coins, not the coins: of 5 copies with 3 kept, it says
    // 2.
    SetText(convertedCoins, engine::Format(Localized("view__pack_opening__card_to_gold"), card.amount - card.remainingAmount));
}

}  // namespace Kelvane::Orvo
