/*
 * Keeps the latest answer of each requester and activates the object only if all are true, so one
 * refusal hides it.
 */
#include "game/UI/Widgets/ActivatorComponent.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

REFLECT(ActivatorComponent)

void ActivatorComponent::RegisterRequest(const Requester& requester, bool value) {
    setActivateRequest[requester] = value;
    Host().SetActive(std::ranges::all_of(setActivateRequest, [](const auto& request) { return request.second; }));
}

}  // namespace Kelvane::Orvo
