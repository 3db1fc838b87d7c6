#include "game/Shop/Views/VIPMonthlySubscription.h"

#include "engine/app/Engine.h"
#include "engine/host/Host.h"
#include "game/Core/Start/Configuration.h"

REFLECT(Kelvane::Orvo::VIPMonthlySubscription)
REFLECT_BASE(Kelvane::Orvo::VIPMonthlySubscription, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::VIPMonthlySubscription, SeeFullTermsOfUse, UI_Close)

namespace Kelvane::Orvo {

void VIPMonthlySubscription::SeeFullTermsOfUse() {
    engine::Engine::Get().GetHost().OpenAddress(Configuration::SUBSCRIPTION_TERMS_PAGE);
}

}  // namespace Kelvane::Orvo
