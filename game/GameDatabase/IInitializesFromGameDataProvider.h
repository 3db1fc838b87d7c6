#pragma once

namespace Kelvane::Orvo {

class CardInventory;
class FeatureStateManager;
class IGameDataProvider;

// A database that fills itself from tables, for who keeps several of different kinds. Those of the game are each filled by name.
class IInitializesFromGameDataProvider {
public:
    virtual ~IInitializesFromGameDataProvider() = default;
    virtual void Initialize(IGameDataProvider& provider, CardInventory& cardInventory, FeatureStateManager& featureStateManager) = 0;
};

}  // namespace Kelvane::Orvo
