#include "game/Analytics/AnalyticsSuperParameterProvider.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void AnalyticsSuperParameterProvider::AppendSuperParametersToPayload(AnalyticsPayload&) {
    NOT_BUILT_YET("what every event tells of the player");
}

void AnalyticsSuperParameterProvider::AddTo(DiagnosticHandler&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
