#pragma once
#include <functional>
#include <memory>
#include <string>

#include "game/GameDatabase/QuelmResourceProvider.h"

namespace Kelvane::Orvo {

// Asks its source for the table at a path that it makes of the entry key.
class PathTransformingProvider : public IGameDataProvider {
public:
    using Transform = std::function<std::string(std::string_view dataKey)>;

    explicit PathTransformingProvider(Transform t, std::shared_ptr<IGameDataProvider> source = std::make_shared<QuelmResourceProvider>())
        : sourceProvider(std::move(source)), transform(std::move(t)) {}

    std::shared_ptr<const void> FindTable(const RowKind& kind, std::string_view dataKey) override {
        return sourceProvider->FindTable(kind, transform(dataKey));
    }
    // The key below the folder. One that begins with "/" counts from the top instead.
    static std::string Join(std::string_view folder, std::string_view dataKey);

private:
    const std::shared_ptr<IGameDataProvider> sourceProvider;
    const Transform transform;
};

}  // namespace Kelvane::Orvo
