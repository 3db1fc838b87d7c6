#include "game/HUD/CoinsCollectedUIFeedback.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(CoinsCollectedUIFeedback, amountText, sign)
REFLECT_OPERATIONS(CoinsCollectedUIFeedback, AnimEvent_ResetFeedbackObject)

void CoinsCollectedUIFeedback::OnCreated() { Host().SetActive(false); }

void CoinsCollectedUIFeedback::Initialize(const engine::Vector3&, uint64_t amount, bool isGain) {
    NOT_BUILT_YET("the way of collected coins across the screen");
    if (amountText) amountText->SetText(std::to_string(amount));
    if (sign) sign->SetText(isGain ? "+" : "-");
    Host().SetActive(true);
}

void CoinsCollectedUIFeedback::AnimEvent_ResetFeedbackObject() { Host().SetActive(false); }

}  // namespace Kelvane::Orvo
