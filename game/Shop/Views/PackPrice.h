#pragma once
#include <string_view>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

struct ShopPack;

// What a pack costs, on the button that buys it: with the picture of a currency of the game, or as the store says it, and beside it what it
// cost before. The same part on all screens that sell one.
class PackPrice final : public engine::Component {
public:
    REFLECTED;
    void Show(const ShopPack& pack);
    void ShowText(std::string_view instead);  // such as that the player has it already

private:
    engine::Image* icon = nullptr;
    engine::Label *price = nullptr, *past = nullptr;  // past: only while the pack costs less than usual
};

}  // namespace Kelvane::Orvo
