#pragma once
#include "engine/core/Object.h"

namespace Kelvane::Orvo {

// Knows the challenge that the corporations take part in.
class CorpChallengeService final : public engine::Object {};

}  // namespace Kelvane::Orvo
