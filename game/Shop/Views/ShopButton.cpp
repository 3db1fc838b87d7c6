#include "game/Shop/Views/ShopButton.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Shop/Views/PackPrice.h"
#include "game/UI/Widgets/Countdown.h"

REFLECT(Kelvane::Orvo::ShopButton, background, image, nameLabel, amountLabel, badgeIcon, sticker, badge, popularBadge, endsIn, price)
REFLECT_OPERATIONS(Kelvane::Orvo::ShopButton, ConfirmPurchaseUI)

namespace Kelvane::Orvo {

void ShopButton::Show(std::shared_ptr<const ShopPack>, bool) { NOT_BUILT_YET(""); }
void ShopButton::ConfirmPurchaseUI() { NOT_BUILT_YET(""); }
void ShopButton::ShowPrice() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
