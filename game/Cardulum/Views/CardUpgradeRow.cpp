/*
 * Offers the upgrade of a card and keeps its price, stamps, experience and button colour up to
 * date. InitUpgradeRelatedElements remembers the card and redraws the row; while the row is
 * enabled, each wallet event runs it again for the same card. A click asks the player's copy
 * whether it can be upgraded, and onUpgraded is called only if the upgrade succeeds.
 */
#include "game/Cardulum/Views/CardUpgradeRow.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Gfx/CelebrationFXManager.h"
#include "game/L10N/Localization.h"
#include "game/Player/Wallet.h"
#include "game/UI/DataSets/CurrencyImageDataset.h"
#include "game/UI/DataSets/StampSpriteSwapper.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::CardUpgradeRow, upgradeButton, upgradeCost, upgradeCostIcon, maxLevel, stampSpriteSwapper, stampsUpgradeCostText,
        xpGroup, xpAdd)

namespace Kelvane::Orvo {

void CardUpgradeRow::OnCreated() {
    if (upgradeButton) upgradeButton->OnClick().Add({this, &CardUpgradeRow::UI_UpgradeButtonClick});
}

void CardUpgradeRow::OnEnabled() { EventSystem::Register<WalletEvents>(this); }
void CardUpgradeRow::OnDisabled() { EventSystem::UnregisterFromAll(this); }
void CardUpgradeRow::HandleEvent(const Event&, const engine::Data&) {
    // Until a card has been set there is nothing to redraw.
    if (card) InitUpgradeRelatedElements(card);
}

void CardUpgradeRow::InitUpgradeRelatedElements(std::shared_ptr<BaseCardData> shownCard) {
    card = std::move(shownCard);
    const bool isOffered = IsOffered();
    SetShown(upgradeButton, isOffered);
    SetShown(maxLevel, card->ownedCard && card->HasLevel() && card->ownedCard->IsMaxLevel());
    // Both are 0 without an offer, so the tests below hide their parts as well.
    const int32_t xp = isOffered ? card->GetXpGiven() : 0, stamps = isOffered ? card->GetStampsCostToMerge() : 0;
    SetShown(xpGroup, xp > 0);
    SetText(xpAdd, "+" + std::to_string(xp));
    SetShown(stampSpriteSwapper, stamps > 0);
    SetShown(stampsUpgradeCostText, stamps > 0);
    // LacksSomething, used below, reads ownedCard unchecked, and only an offered card is sure to
    // have one.
    if (!isOffered) return;

    const Localization& texts = *Localization::Instance();
    SetText(upgradeCost, texts.StringFormatGameCurrency(card->GetCostToMerge()));
    const CurrencyImageData* const image = CurrencyImageDataset::GetLoadedDataSet().GetCurrencyImageData(Wallet::GetParkCurrency());
    if (upgradeCostIcon && image) upgradeCostIcon->SetPicture(image->CurrencySprite());
    if (stamps > 0 && stampSpriteSwapper) stampSpriteSwapper->UpdateSpriteBasedOnRarity(card->cardRarity);
    // A negative number is raised to 0 before the cast, since -1 would become
    // 18446744073709551615.
    SetText(stampsUpgradeCostText, texts.StringFormatGameCurrency(static_cast<uint64_t>(std::max(stamps, 0))));
    if (auto* const ground = upgradeButton ? upgradeButton->Host().Get<engine::Image>() : nullptr)
        ground->SetColor(engine::Theme::Current().FindColor(LacksSomething() ? "off" : "grass").value_or(engine::Color::WHITE));
}

bool CardUpgradeRow::IsOffered() const {
    const OwnedCard* const owned = card->ownedCard.Get();
    // The null test comes first, as the rest reads owned; a coaster gets no offer even with levels
    // to go.
    return owned && card->HasLevel() && !owned->IsMaxLevel() && !dynamic_cast<const BaseCoasterData*>(card.get());
}
bool CardUpgradeRow::LacksSomething() const {
    return !card->ownedCard->IsUpgradable() || !Wallet::Instance()->HasEnough(Wallet::GetParkCurrency(), card->GetCostToMerge());
}

void CardUpgradeRow::UI_UpgradeButtonClick() {
    if (!card || !card->ownedCard || CelebrationFXManager::IsPlayingVFX()) return;
    // The shared pointer keeps the copy alive until the callback has returned.
    const std::shared_ptr<OwnedCard> owned = engine::Shared(card->ownedCard.Get());
    if (!owned->CanUpgrade()) return OwnedCard::ExplainWhyCannotUpgrade(*owned);
    if (owned->TryUpgradeCard()) onUpgraded(owned);
}

}  // namespace Kelvane::Orvo
