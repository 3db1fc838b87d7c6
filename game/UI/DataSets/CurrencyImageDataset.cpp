/*
 * Finds the picture of a currency in a data set that is loaded from a fixed path at its first use
 * and kept for the run. An entry holds only the path of its picture, which is loaded when
 * CurrencySprite is called.
 */
#include "game/UI/DataSets/CurrencyImageDataset.h"

#include "engine/render/Picture.h"
#include "engine/resources/DataAsset.h"
#include "game/UI/DataSets/LoadedDataSet.h"

namespace Kelvane::Orvo {

REFLECT(CurrencyImageData, CurrencyType, spritePath)
REFLECT_NAME(CurrencyImageData, spritePath, "CurrencySprite")
REFLECT(CurrencyImageDataset, currencyImageDataList)

static const bool registered = engine::RegisterDataAsset<CurrencyImageDataset>();
static engine::PerRun<std::shared_ptr<CurrencyImageDataset>> loadedDataSet;

std::shared_ptr<engine::Picture> CurrencyImageData::CurrencySprite() const { return engine::Assets::Load<engine::Picture>(spritePath); }

const CurrencyImageDataset& CurrencyImageDataset::GetLoadedDataSet() { return GetLoadedCopy(loadedDataSet, CURRENCY_IMAGE_DATASET_PATH); }

const CurrencyImageData* CurrencyImageDataset::GetCurrencyImageData(CurrencyTypeEnum currencyType) const {
    // Of two entries for one currency the first counts; a currency without an entry gives null and
    // a logged error.
    return FindEntry(currencyImageDataList, &CurrencyImageData::CurrencyType, currencyType,
                     "[CurrencyImageDataset] - No CurrencyImageData for currencyType ");
}

}  // namespace Kelvane::Orvo
