#include "game/Engagement/InventoryDelivery.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(MiniGameEventEndingPopup, PopupName)
REFLECT_ROW(MiniGameEventEndingPopup, .table = "MiniGameEventEndingPopup")

InventoryDelivery::InventoryDelivery() = default;
void InventoryDelivery::Dispose() { NOT_BUILT_YET(""); }
engine::Task<> InventoryDelivery::Deliver() {
    NOT_BUILT_YET("");
    co_return;
}
void InventoryDelivery::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void InventoryDelivery::Ask(bool) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
