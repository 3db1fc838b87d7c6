#pragma once
#include <memory>

#include "engine/core/Object.h"
#include "game/AI/PeepTypes.h"

namespace Kelvane::Orvo {

class ParkEntity;
struct ParkExpert;

// What goes through a guest's head.
struct PeepThoughtEventArgs {
    ThoughtType type = ThoughtType::None;
    engine::Ref<ParkEntity> parkEntityThoughtAbout;      // or none
    std::shared_ptr<const ParkExpert> cardThoughtAbout;  // or none

    explicit operator bool() const { return type != ThoughtType::None; }  // there is one
};

}  // namespace Kelvane::Orvo
