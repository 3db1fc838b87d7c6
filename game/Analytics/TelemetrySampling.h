#pragma once
#include <string_view>

namespace Kelvane::Orvo::TelemetrySampling {

// Where a player stands in every sample: a value from 0 to 1 made of the last digits of the backend's hexadecimal player id, always the
// same for one player. -1 for what is no such id.
float GetPlayerSpecificTestRate(std::string_view playerHexadecimalID, int samplingPrecisionInBits);

}  // namespace Kelvane::Orvo::TelemetrySampling
