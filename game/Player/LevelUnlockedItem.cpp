/*
 * Shows one received thing as an icon with either an amount or a marker text beside it.
 * ShowCurrency and ShowNamed go through Show, which sets the icon and the amount and hides the
 * marker; ShowCard sets all parts itself. Each way also hides what another may have left visible,
 * so an item can be filled again with something else.
 */
#include "game/Player/LevelUnlockedItem.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/L10N/Localization.h"
#include "game/L10N/LocalizationData.h"
#include "game/UI/DataSets/CurrencyImageDataset.h"
#include "game/UI/Widgets/ButtonUtils.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(LevelUnlockedItem, icon, currencyAmountLabel, coasterMarker, coasterMarkerText)

void LevelUnlockedItem::ShowCard(const BaseCardData& card, bool isLocked) {
    if (icon) icon->SetPicture(card.GetImage());
    // A card without a picture hides the icon, whereas Show leaves the icon visible with the
    // picture it had.
    SetShown(icon, icon && icon->GetPicture());
    SetShown(currencyAmountLabel, false);
    const CoasterTypeEnum coasterType = card.GetCoasterType();
    SetShown(coasterMarker, coasterType != CoasterTypeEnum::None);
    SetText(coasterMarkerText, Localization::Instance()->GetLocalizedStringFromEnum<CoasterTypeToLocKey>(coasterType));
    ButtonUtils::ApplyGrayscaleToChildImages(Host(), isLocked);
}

void LevelUnlockedItem::ShowCurrency(CurrencyTypeEnum currency, int32_t amount) {
    currencyRewardType = currency;
    const CurrencyImageData* const image = CurrencyImageDataset::GetLoadedDataSet().GetCurrencyImageData(currency);
    // The amount must not be negative, as the cast would make it huge. The map passes amounts
    // above 0.
    Show(image ? image->CurrencySprite() : nullptr,
         "+" + Localization::Instance()->StringFormatGameCurrency(static_cast<uint64_t>(amount)));
}
void LevelUnlockedItem::Show(std::shared_ptr<engine::Picture> picture, const std::string& text) {
    if (icon && picture) icon->SetPicture(std::move(picture));
    SetShown(icon, true);
    SetShown(coasterMarker, false);
    SetTextOrHide(currencyAmountLabel, text);
}
void LevelUnlockedItem::ShowNamed(std::shared_ptr<engine::Picture> picture, const std::string& name) {
    Show(std::move(picture), "");
    // This has to follow Show, which hides the marker. The empty text given to Show hides the
    // amount.
    SetShown(coasterMarker, true);
    SetText(coasterMarkerText, name);
}

}  // namespace Kelvane::Orvo
