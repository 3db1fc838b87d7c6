#pragma once

namespace Kelvane::Orvo {

class IGameDataProvider;

// A screen that says which game data the components below it read. They find it among their parents.
class IGameDataProviderOwner {
public:
    virtual ~IGameDataProviderOwner() = default;
    virtual IGameDataProvider& GetGameDataProvider() = 0;
};

}  // namespace Kelvane::Orvo
