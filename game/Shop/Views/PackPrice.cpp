#include "game/Shop/Views/PackPrice.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

REFLECT(Kelvane::Orvo::PackPrice, icon, price, past)

namespace Kelvane::Orvo {

void PackPrice::Show(const ShopPack&) { NOT_BUILT_YET(""); }
void PackPrice::ShowText(std::string_view) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
