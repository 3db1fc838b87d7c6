/*
 * Fills one tile of the shop from a pack and starts the purchase when it is pressed. Show keeps
 * the pack, and ShowPrice and ConfirmPurchaseUI later read the kept one, so Show has to come
 * first. A template may lack the picture, sticker, countdown or price, which is why those pointers
 * are tested before use.
 */
#include "game/Shop/Views/ShopButton.h"

#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Player/Reward.h"
#include "game/Shop/OfferwallManager.h"
#include "game/Shop/PackPurchase.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopOffers.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Views/PackPrice.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/UiTools.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ShopButton, background, image, nameLabel, amountLabel, badgeIcon, sticker, badge, popularBadge, endsIn, price)
REFLECT_OPERATIONS(Kelvane::Orvo::ShopButton, ConfirmPurchaseUI)

namespace Kelvane::Orvo {

// An empty path hides the part, so a tile that is filled anew does not keep the picture of its
// last pack.
static void ShowPicture(engine::Image* part, const std::string& path) {
    SetShown(part, !path.empty());
    if (part && !path.empty()) part->SetPicture(engine::Assets::Load<engine::Picture>(path));
}

// The number alone where the picture says of what. Of several things the question tells, and one known thing needs no number.
static std::string GetAmountText(const ShopPack& pack) {
    const Reward reward = pack.GetReward();
    const std::vector<Reward::Line> lines = reward.GetLines();
    // A reward of 500 coins alone has one line and one entry in money, so the 500 is formatted as
    // currency. A single line without money gives its own text.
    if (lines.size() != 1 || (!reward.IsDrawn() && reward.CountDrawnCards() == 1)) return "";
    return reward.money.size() == 1 ? Localization::Instance()->StringFormatGameCurrency(reward.money.begin()->second) : lines.front().text;
}

void ShopButton::Show(std::shared_ptr<const ShopPack> pack, bool hidesPrice) {
    // The parameter is empty after this move, so everything below reads the member. It is
    // dereferenced unchecked: the caller must pass a pack.
    shopPack = std::move(pack);
    if (auto* const button = Host().Get<engine::Button>()) button->SetEnabled(!hidesPrice);  // else it is only a picture of the pack
    ShowPicture(background, shopPack->cardBackgroundImage.empty() ? "Shop/Ground_" + engine::ToText(shopPack->shopCategory)
                                                                  : shopPack->cardBackgroundImage);
    ShowPicture(image, shopPack->displayedImage);
    SetText(nameLabel, Localized(shopPack->displayName));
    SetTextOrHide(amountLabel, GetAmountText(*shopPack));
    ShowPicture(badgeIcon, shopPack->badgeIconAsset);
    SetTextOrHide(badge, Localized(shopPack->badge));
    SetTextOrHide(sticker, Localized(shopPack->sticker));
    if (sticker) sticker->SetColor(UiTools::GetColorFromHexCode(shopPack->stickerColor, sticker->GetColor()));
    SetShown(popularBadge, shopPack->popularBadge);

    // Without a countdown on the pack, or before the shop exists, there is no end and the
    // countdown is hidden.
    const auto end = shopPack->showCountdown && Shop::HasInstance() ? Shop::Instance()->GetOfferEnd(*shopPack) : std::nullopt;
    SetShown(endsIn, end.has_value());
    if (endsIn && end) ShopOffers::CountTo(*endsIn, *end);
    SetShown(price, !hidesPrice);
    if (!hidesPrice) ShowPrice();
}

void ShopButton::ShowPrice() {
    if (!price) return;
    if (shopPack->identificationName == Shop::SUBSCRIPTION_VIP && Account::Instance()->IsVIP())
        price->ShowText(Localized("shop_promo__card__vip__active"));
    else
        price->Show(*shopPack);
}

void ShopButton::ConfirmPurchaseUI() {
    if (!shopPack) return;
    // The wall of offers opens without a question. For other packs the question runs as a task of
    // its own, and this call returns before it is answered.
    if (shopPack->priceType != CurrencyTypeEnum::OfferwallTapJoy) {
        engine::StartTask(PackPurchase::Ask(shopPack->identificationName));
        return;
    }
    OfferwallManager::Instance()->ShowOfferWall();
    AnalyticsWrapper::SendEvent("purchaseLook", {{"purchaseLookProductID", "TapjoyOfferWall"}});
}

}  // namespace Kelvane::Orvo
