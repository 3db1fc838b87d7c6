#pragma once
#include "engine/core/Vectors.h"

namespace Kelvane::Orvo {

class CountryBuilder;

// The main road, which comes from the town, passes before the gate and goes on along the shore, lit by lamps and never without cars; the
// avenue from it to the gate; and the railway, on which trains come over the sea.
namespace CountryRoads {

void Build(CountryBuilder& builder);
void AddBoats(const CountryBuilder& builder);
void BuildRailway(CountryBuilder& builder, const engine::Vector3& station);

}  // namespace CountryRoads

}  // namespace Kelvane::Orvo
