#include "game/Shop/Shop.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void Shop::GivePackWithCeremony(const std::string&) { NOT_BUILT_YET("the shop's packs as rewards"); }
void Shop::AddPurchasedPack(const std::string&) { NOT_BUILT_YET("the list of purchased packs"); }

}  // namespace Kelvane::Orvo
