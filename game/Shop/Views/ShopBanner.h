#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class Countdown;
class PackPrice;
struct ShopBannerData;
struct ShopPack;

// A banner for a pack: its name, what makes it special, some of its cards, and how long it is offered.
class ShopBanner final : public engine::Component {
public:
    REFLECTED;
    void Show(const ShopBannerData& banner, const ShopPack& pack);

private:
    std::vector<std::string> ChooseCards(const ShopBannerData& banner,
                                         const ShopPack& pack) const;  // the row's, or some that the pack may bring

    engine::Image *background = nullptr, *icon = nullptr;
    engine::Label *title = nullptr, *titleSmall = nullptr, *badge = nullptr;
    PackPrice* price = nullptr;
    engine::Label* contents = nullptr;  // in one line, where it shows no cards
    std::vector<engine::Image*> itemImages;
    Countdown* endsIn = nullptr;
};

}  // namespace Kelvane::Orvo
