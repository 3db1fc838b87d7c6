#include "game/Shop/Views/VIPMonthlySubscription.h"

#include "game/Core/NotBuiltYet.h"

REFLECT(Kelvane::Orvo::VIPMonthlySubscription)
REFLECT_BASE(Kelvane::Orvo::VIPMonthlySubscription, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::VIPMonthlySubscription, SeeFullTermsOfUse, UI_Close)

namespace Kelvane::Orvo {

void VIPMonthlySubscription::SeeFullTermsOfUse() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
