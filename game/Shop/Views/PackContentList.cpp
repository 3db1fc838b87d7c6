#include "game/Shop/Views/PackContentList.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/RowList.h"

REFLECT(Kelvane::Orvo::PackContentRow, picture, text)
REFLECT(Kelvane::Orvo::PackContentList, lines)

namespace Kelvane::Orvo {

void PackContentRow::Show(const std::string&, const std::string&) { NOT_BUILT_YET(""); }

void PackContentList::Show(const ShopPack&, bool) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
