#pragma once
#include "services/PlayFab/Backend.h"

namespace services {

// Hands out the prizes of the periods that have ended since somebody asked last.
void PayPrizes(Caller& caller);

}  // namespace services
