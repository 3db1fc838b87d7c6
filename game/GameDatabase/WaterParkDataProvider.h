#pragma once
#include "game/GameDatabase/PathTransformingProvider.h"

namespace Kelvane::Orvo {

// The tables of the water park that come with the game, in the folder "JSONFilesWP".
class WaterParkDataProvider final : public PathTransformingProvider {
public:
    WaterParkDataProvider() : PathTransformingProvider(Transform) {}
    explicit WaterParkDataProvider(std::shared_ptr<IGameDataProvider> source) : PathTransformingProvider(Transform, std::move(source)) {}

    static std::string Transform(std::string_view dataKey) { return Join("JSONFilesWP", dataKey); }
};

}  // namespace Kelvane::Orvo
