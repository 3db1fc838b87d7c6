/*
 * Shows one prize of a spin wheel, lit or spent, and plays its two short animations.
 * InitializeSlot sets the whole look from the slot's data and may be called again on the same
 * widget for another prize. Cheer and GoOut change only scale and transparency for a moment; the
 * lasting state comes from the next InitializeSlot.
 */
#include "game/Park/Landmarks/SpinWheelSlotWidget.h"

#include "engine/animation/Tween.h"
#include "engine/core/Numbers.h"
#include "engine/render/Picture.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/Park/Landmarks/SpinWheel.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(SpinWheelSlotWidget, image, cardIcon, amountText, slotBackgroundImage, lightOnImage, slotOffBackgroundImage, lightOffImage,
        newBanner, ceremonyTarget, button)

static constexpr float FADE_SECONDS = 1, CHEER_SECONDS = 0.5f;

// These rewards use cardIcon and an enabled button; the others count as money and use image.
static bool IsForCards(RewardEnum reward) {
    return reward == RewardEnum::Card || reward == RewardEnum::NewCard || reward == RewardEnum::CardPack ||
           reward == RewardEnum::CardPackSpecial;
}

// Each part is set in both directions, shown or hidden, since the widget may still carry the look
// of its last prize.
void SpinWheelSlotWidget::InitializeSlot(const SpinWheelSlot& slot, std::shared_ptr<engine::Picture> picture,
                                         const engine::Color& background) {
    const bool isCard = IsForCards(slot.rewardType);
    const auto amount = engine::RoundToInteger<uint64_t>(slot.value);
    if (engine::Image* const shown = isCard && cardIcon ? cardIcon : image) shown->SetPicture(std::move(picture));
    if (button) button->SetEnabled(isCard);  // of money there is nothing to tell
    SetShown(image, !isCard);
    SetShown(cardIcon, isCard);
    // Money shows its formatted amount. Cards and packs show a number only from two on: 3 gives
    // "×3", while 1 gives an empty text, which hides the label.
    SetTextOrHide(amountText, !isCard      ? Localization::Instance()->StringFormatParkValue(amount)
                              : amount > 1 ? "×" + std::to_string(amount)
                                           : std::string());
    SetShown(newBanner, slot.rewardType == RewardEnum::NewCard && amount <= 1);
    if (slotBackgroundImage) slotBackgroundImage->SetColor(background);
    SetShown(lightOnImage, !slot.isUsed);
    SetShown(slotBackgroundImage, !slot.isUsed);
    SetShown(lightOffImage, slot.isUsed);
    SetShown(slotOffBackgroundImage, slot.isUsed);
    // GoOut leaves the light at alpha 0. Without this reset a new prize in the same widget would
    // be switched on but invisible.
    for (engine::Image* const part : {lightOnImage, slotBackgroundImage, lightOffImage, slotOffBackgroundImage})
        if (part) part->SetAlpha(1);
}

// Fades the dark parts in over the lit ones while the light itself fades out.
engine::Task<> SpinWheelSlotWidget::GoOut() {
    for (engine::Image* const part : {lightOffImage, slotOffBackgroundImage}) {
        if (!part) continue;
        // Made transparent before it is shown, or it would flash up at full strength ahead of its
        // fade.
        part->SetAlpha(0);
        SetShown(part, true);
        engine::FadeTo(*part, 1, FADE_SECONDS);
    }
    if (lightOnImage) engine::FadeTo(*lightOnImage, 0, FADE_SECONDS);
    // The fades run side by side and are not awaited one by one; a single wait of the same length
    // covers them.
    co_await engine::Seconds(FADE_SECONDS);
}

// Bounces whichever picture InitializeSlot left visible, and ends at once if there is none.
engine::Task<> SpinWheelSlotWidget::Cheer() {
    engine::Image* const shown = cardIcon && cardIcon->Host().IsActive() ? cardIcon : image;
    if (shown) co_await engine::WaitFor(engine::PunchScale(shown->Host(), engine::Vector3(0.5f), CHEER_SECONDS, 5));
}

// Without a target of its own, the widget's position serves.
engine::Vector3 SpinWheelSlotWidget::CeremonyTargetPosition() const { return (ceremonyTarget ? *ceremonyTarget : Host()).Position(); }

}  // namespace Kelvane::Orvo
