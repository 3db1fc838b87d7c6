#pragma once
#include "game/GameDatabase/PathTransformingProvider.h"

namespace Kelvane::Orvo {

// The general tables that come with the game, in the folder "JSONFiles".
class EmbeddedProvider final : public PathTransformingProvider {
public:
    EmbeddedProvider() : PathTransformingProvider(Transform) {}
    explicit EmbeddedProvider(std::shared_ptr<IGameDataProvider> source) : PathTransformingProvider(Transform, std::move(source)) {}

    static std::string Transform(std::string_view dataKey) { return Join("JSONFiles", dataKey); }
};

}  // namespace Kelvane::Orvo
