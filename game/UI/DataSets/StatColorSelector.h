#pragma once
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/resources/Asset.h"

namespace Kelvane::Orvo {

// The colours of stats, by what has changed them.
class StatColorSelector final : public engine::Asset {
public:
    REFLECTED;
    engine::Color LegendaryStatModifierColor{1, 0.92156863f, 0.015686275f, 1};
    engine::Color ParkExpertModifierColor{0, 1, 0, 1};
    engine::Color Default{1, 1, 1, 1};
    engine::Color Transparent{0, 0, 0, 0};
};

}  // namespace Kelvane::Orvo
