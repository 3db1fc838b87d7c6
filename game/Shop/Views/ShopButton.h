#pragma once
#include <memory>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class Countdown;
class PackPrice;
struct ShopPack;

// A pack as it is seen in the shop and wherever else one is shown. A press buys it.
class ShopButton final : public engine::Component {
public:
    REFLECTED;
    void Show(std::shared_ptr<const ShopPack> pack, bool hidesPrice = false);
    const ShopPack* GetPack() const { return shopPack.get(); }
    void ConfirmPurchaseUI();  // the question, by PackPurchase; or the wall of offers, which is sold here as well

private:
    void ShowPrice();  // VIPs read that they are, in place of the subscription's

    engine::Image *background = nullptr, *image = nullptr;
    engine::Label *nameLabel = nullptr, *amountLabel = nullptr;
    engine::Image* badgeIcon = nullptr;
    engine::Label *sticker = nullptr, *badge = nullptr;  // short words at its edges, such as "-50 %"
    engine::SceneObject* popularBadge = nullptr;
    Countdown* endsIn = nullptr;
    PackPrice* price = nullptr;

    std::shared_ptr<const ShopPack> shopPack;
};

}  // namespace Kelvane::Orvo
