/*
 * Shows a newly received card and, while spare copies turn into coins, puts a coin counter in
 * place of its gauge. StartConvertToCoins opens the counter, RefreshConvertToCoins feeds it, and
 * FinishConvertToCoins brings the gauge back as it was.
 */
#include "game/Cardulum/Views/OpeningCardUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::OpeningCardUI, convertToCoinsParent, convertToCoins)
REFLECT_BASE(Kelvane::Orvo::OpeningCardUI, Kelvane::Orvo::BaseCardUI)

namespace Kelvane::Orvo {

void OpeningCardUI::InitializeCardOpeningReward(std::shared_ptr<BaseCardData> card, engine::Callback<> onTapped) {
    Initialize(std::move(card), {.isOpeningCard = true});
    ClickCallbackDirectly = std::move(onTapped);
}

void OpeningCardUI::StartConvertToCoins() {
    // A second start must stop here: the gauge is hidden by then, and wasGaugeShown would wrongly
    // be noted as false.
    if (!convertToCoinsParent || convertToCoinsParent->IsActive()) return;
    wasGaugeShown = gauge && gauge->IsActive();
    SetShown(gauge, false);
    SetShown(convertToCoinsParent, true);
}
void OpeningCardUI::RefreshConvertToCoins(float coins) {
    if (!convertToCoins) return;
    const std::string text = "+ " + Localization::Instance()->StringFormatGameCurrency(coins);
    // The sound follows the formatted text, so a change in coins too small to show stays silent.
    if (convertToCoins->GetText() != text) SoundManager::Play(&SoundBank::NumberIncrement);
    convertToCoins->SetText(text);
}
void OpeningCardUI::FinishConvertToCoins() {
    if (!convertToCoinsParent || !convertToCoinsParent->IsActive()) return;
    SetShown(gauge, wasGaugeShown);
    SetShown(convertToCoinsParent, false);
}

}  // namespace Kelvane::Orvo
