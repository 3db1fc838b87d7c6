/*
 * Fills a banner from two sources: its own data gives the look, the titles and the timer, and the
 * pack gives the price and contents. The contents appear either as pictures of cards or, if there
 * are no cards to show, as a written summary. The template decides by the parts it has which of
 * this can be seen.
 */
#include "game/Shop/Views/ShopBanner.h"

#include <algorithm>

#include "engine/resources/Assets.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/Containers/ListExtensions.h"
#include "game/L10N/Localization.h"
#include "game/Player/Reward.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopOffers.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Views/PackPrice.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/UiTools.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ShopBanner, background, icon, title, titleSmall, badge, price, contents, itemImages, endsIn)

namespace Kelvane::Orvo {

static void SetPicture(engine::Image* part, const std::string& path) {
    // An empty path or a failed load leaves the picture that the part already has.
    if (const auto picture = path.empty() ? nullptr : engine::Assets::Load<engine::Picture>(path); part && picture)
        part->SetPicture(picture);
}

void ShopBanner::Show(const ShopBannerData& banner, const ShopPack& pack) {
    SetPicture(background, price ? banner.backgroundSquareAsset : banner.backgroundAsset);  // that with a price is the tall one
    if (background) background->SetColor(UiTools::GetColorFromHexCode(banner.backgroundColorCode, engine::Color::WHITE));
    SetPicture(icon, pack.displayedImage);
    SetText(title, Localized(banner.titleLocId));
    // A small title that only repeats the large one is left out.
    SetTextOrHide(titleSmall, banner.smallTitleLocId == banner.titleLocId ? "" : Localized(banner.smallTitleLocId));
    // The banner's own badge goes before the pack's sticker.
    SetTextOrHide(badge, Localized(banner.badgeLocId.empty() ? pack.sticker : banner.badgeLocId));
    if (price) price->Show(pack);

    const std::vector<std::string> cards = ChooseCards(banner, pack);
    for (size_t i = 0; i < itemImages.size(); ++i) {
        // With three images and two cards the third image is hidden, as is one whose card the
        // database doesn't know. Cards beyond the images aren't shown.
        const auto card = i < cards.size() ? CardDatabase::GetCardByIdentificationName(cards[i]) : nullptr;
        SetShown(itemImages[i], card != nullptr);
        if (!card) continue;
        itemImages[i]->SetPicture(card->GetImage());
    }
    SetTextOrHide(contents, cards.empty() ? pack.GetReward().GetSummary() : "");

    const auto end = banner.timer ? Shop::Instance()->GetOfferEnd(pack) : std::nullopt;
    SetShown(endsIn, end.has_value());
    if (endsIn && end) ShopOffers::CountTo(*endsIn, *end);
}

// Of a pack that is drawn some that it may bring.
std::vector<std::string> ShopBanner::ChooseCards(const ShopBannerData& banner, const ShopPack& pack) const {
    // Cards named by the banner always win. Without places for pictures, or with fixed contents,
    // the list stays empty and Show writes the summary.
    if (!banner.entities.empty() || itemImages.empty() || !pack.GetReward().IsDrawn()) return banner.entities;
    const auto row = CardPack::GetCardPackOfPackId(pack.articlePack);
    std::vector<std::string> cards;
    // If the card pack isn't found no card passes, and this ends in the summary too.
    for (const auto& card : CardDatabase::Catalogue().allCardDatabase)
        if (row && CardDatabase::IsInclude(card, row.get())) cards.push_back(card->identificationName);
    ListExtensions::Shuffle(cards);
    // Shuffled before the cut, so each call may show others: of 40 cards and 3 images, any 3 stay.
    // The smaller number is taken because resizing 2 cards to 3 would add an empty name.
    cards.resize(std::min(cards.size(), itemImages.size()));
    return cards;
}

}  // namespace Kelvane::Orvo
