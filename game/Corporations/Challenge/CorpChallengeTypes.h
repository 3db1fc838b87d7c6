#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The campaigns that bring more stars for each mission, by what they cost: a video, tickets or money.
enum class CorpChallengeMarketingState : int32_t { None, Free, Paid, Premium };

}  // namespace Kelvane::Orvo
