#pragma once
#include "engine/core/Log.h"
#include "engine/records/Reflect.h"
#include "engine/resources/Assets.h"

namespace engine {

// Makes a described class that derives from Asset loadable from a JSON file:
//
//     static const bool registered = engine::RegisterDataAsset<DemoPeepVariations>();
template <class T>
bool RegisterDataAsset() {
    return Assets::Register<T>(".json", [](std::string_view path, const std::string& text) -> std::shared_ptr<Asset> {
        auto asset = Make<T>();
        ReadReport report;
        const bool good = ReadRecord(text, *asset, &report);
        for (const std::string& problem : report.problems) LogError("A value in " + std::string(path) + ".json was left out, " + problem);
        if (!good) LogError("The asset " + std::string(path) + ".json can't be read, " + report.error);
        return good ? asset : nullptr;
    });
}

}  // namespace engine
