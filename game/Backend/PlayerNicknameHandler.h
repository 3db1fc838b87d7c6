#pragma once
#include <string>
#include <string_view>

#include "engine/core/Reply.h"

namespace Kelvane::Orvo {

// Names of players. The backend keeps each with a "#" behind it, which nobody is shown.
class PlayerNicknameHandler {
public:
    static constexpr int PLAYER_NICKNAME_LENGTH_MIN = 1, PLAYER_NICKNAME_LENGTH_MAX = 24;
    static constexpr char RANDOM_ID_SEPARATOR = '#';

    // Asks the backend first; the name is the player's once it has agreed.
    static void SetNewNickname(const std::string& newNickname, engine::Reply<> reply = {});
    static std::string RemoveRandomIDFromNickname(std::string_view nicknameWithID);
};

}  // namespace Kelvane::Orvo
