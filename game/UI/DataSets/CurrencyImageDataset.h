/*
 * Pairs currencies with the paths of their pictures. A caller takes the shared set, looks up the
 * entry and asks that entry for the picture.
 */
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/resources/Asset.h"
#include "game/Player/WalletTypes.h"

namespace engine {
class Picture;
}

namespace Kelvane::Orvo {

struct CurrencyImageData {
    REFLECTED;
    CurrencyTypeEnum CurrencyType{};
    std::string spritePath;
    std::shared_ptr<engine::Picture> CurrencySprite() const;
};

// The picture of each currency.
class CurrencyImageDataset final : public engine::Asset {
public:
    REFLECTED;
    static constexpr const char* CURRENCY_IMAGE_DATASET_PATH = "DataSets/CurrencyImageDataSet";
    static const CurrencyImageDataset& GetLoadedDataSet();
    // The pointer leads into currencyImageDataList, so it holds only until a change to that list
    // moves its entries.
    const CurrencyImageData* GetCurrencyImageData(CurrencyTypeEnum currencyType) const;  // or none

    std::vector<CurrencyImageData> currencyImageDataList;
};

}  // namespace Kelvane::Orvo
