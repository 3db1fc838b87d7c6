/*
 * Enabling the panel starts a delay that ends by deactivating its object; losing the selection
 * deactivates it at once, without waiting for the delay.
 */
#include "game/UI/Widgets/Tooltip.h"

#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

REFLECT(Tooltip, automaticallyCloseAfterTime, forceCloseDelayInSeconds)
REFLECT_BASE(Tooltip, engine::Selectable)

void Tooltip::OnEnabled() {
    Selectable::OnEnabled();
    StartTask(ForceClose());
}

engine::Task<> Tooltip::ForceClose() {
    co_await engine::Seconds(forceCloseDelayInSeconds);
    Host().SetActive(false);
}

void Tooltip::OnDeselected() {
    Selectable::OnDeselected();
    Host().SetActive(false);
}

}  // namespace Kelvane::Orvo
