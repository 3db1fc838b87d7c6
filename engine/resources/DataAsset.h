#pragma once
#include "engine/records/Reflect.h"
#include "engine/resources/Assets.h"

namespace engine {

// Makes a described class an asset that is read from "<path>.json", e.g. a list of pictures by currency. Stands once beside its REFLECT:
//
//     REFLECT(CurrencyImageDataset, currencyImageDataList)
//     static const bool registered = engine::RegisterDataAsset<CurrencyImageDataset>();
template <class T>
bool RegisterDataAsset() {
    return Assets::Register<T>(".json", [](std::string_view, const std::string& text) -> std::shared_ptr<Asset> {
        auto asset = Make<T>();
        return ReadRecord(text, *asset) ? asset : nullptr;
    });
}

}  // namespace engine
