#pragma once

namespace Kelvane::Orvo {

class IGameDataProvider;

// A screen that says which game data the components below it read. They find it among their parents. For screens of another place's data;
// those of the game all read the tables of where the player is.
class IGameDataProviderOwner {
public:
    virtual ~IGameDataProviderOwner() = default;
    virtual IGameDataProvider& GetGameDataProvider() = 0;
};

}  // namespace Kelvane::Orvo
