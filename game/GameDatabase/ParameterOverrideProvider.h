#pragma once
#include <memory>

#include "game/GameDatabase/IGameDataProvider.h"

namespace Kelvane::Orvo {

class EngagementParameterOverrideSystem;

// The top of each stack of providers: puts in the rows that were replaced for this player. The source's own table stays as it is.
class ParameterOverrideProvider final : public IGameDataProvider {
public:
    ParameterOverrideProvider(std::shared_ptr<IGameDataProvider> source, std::shared_ptr<const EngagementParameterOverrideSystem> overrides)
        : sourceProvider(std::move(source)), overrideSystem(std::move(overrides)) {}

    std::shared_ptr<const void> FindTable(const RowKind& kind, std::string_view dataKey) override;

private:
    const std::shared_ptr<IGameDataProvider> sourceProvider;
    const std::shared_ptr<const EngagementParameterOverrideSystem> overrideSystem;
};

}  // namespace Kelvane::Orvo
