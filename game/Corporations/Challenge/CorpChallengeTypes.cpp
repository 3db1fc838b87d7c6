/*
 * Makes the names of the campaign kinds known to reflection.
 */
#include "game/Corporations/Challenge/CorpChallengeTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::CorpChallengeMarketingState, None, Free, Paid, Premium)
