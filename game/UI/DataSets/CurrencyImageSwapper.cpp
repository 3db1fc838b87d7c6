/*
 * Looks up a currency in the shared data set and puts its picture on the image of the same object.
 * A currency without an entry leaves the old picture in place.
 */
#include "game/UI/DataSets/CurrencyImageSwapper.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "game/UI/DataSets/CurrencyImageDataset.h"

namespace Kelvane::Orvo {

REFLECT(CurrencyImageSwapper)

void CurrencyImageSwapper::Initialize(CurrencyTypeEnum currencyType) {
    auto* const image = Host().Get<engine::Image>();
    if (!image || !IsActiveAndEnabled()) return;
    if (const auto* data = CurrencyImageDataset::GetLoadedDataSet().GetCurrencyImageData(currencyType))
        image->SetPicture(data->CurrencySprite());
}

}  // namespace Kelvane::Orvo
