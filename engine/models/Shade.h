#pragma once
#include "engine/models/ModelPlan.h"

namespace engine {

// Darkens the corners of a model by how much of the sky each of them sees,
// and makes the shade that it throws on the ground around its feet.
void BakeShade(ModelPlan& plan);

}  // namespace engine
