#pragma once
#include "engine/core/Object.h"

namespace Kelvane::Orvo {

// Tells the advertising partners of a player's first steps, each once an installation.
class ConversionValuesHandler final : public engine::Object {
public:
    void Initialize();
};

}  // namespace Kelvane::Orvo
