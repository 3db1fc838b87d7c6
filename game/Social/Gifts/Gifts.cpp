#include "game/Social/Gifts/Gifts.h"

#include "game/Core/NotBuiltYet.h"
#include "services/PlayFab/InventoryRecords.h"

namespace Kelvane::Orvo {

void Gifts::Send(const std::string&, engine::Reply<>) { NOT_BUILT_YET(""); }
engine::Task<> Gifts::ShowReceived(std::vector<services::ItemInstance>) {
    NOT_BUILT_YET("");
    co_return;
}
void Gifts::Open(const std::vector<Gift>&) { NOT_BUILT_YET(""); }
engine::Task<std::vector<Gift>> Gifts::Read(std::vector<services::ItemInstance>) {
    NOT_BUILT_YET("");
    co_return std::vector<Gift>{};
}
engine::Task<Gift> Gifts::ReadCustomGift() {
    NOT_BUILT_YET("");
    co_return Gift{};
}

}  // namespace Kelvane::Orvo
