#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Start/GameStatusEnum.h"

namespace Kelvane::Orvo {

// A piece of music, and where and in which season it plays.
struct MusicData {
    REFLECTED;
    std::string musicFileName;
    GameStatusEnum gameStatus{};
    FilterEnum season{};
};

}  // namespace Kelvane::Orvo
