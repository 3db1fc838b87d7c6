#pragma once
#include <memory>
#include <string>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Player/Reward.h"

namespace engine {
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class RowList;
struct ShopPack;

// One thing that a pack holds.
class PackContentRow final : public engine::Component {
public:
    REFLECTED;
    void Show(std::shared_ptr<engine::Picture> image, const std::string& line);

private:
    engine::Image* picture = nullptr;
    engine::Label* text = nullptr;
};

// What a pack holds, one thing in a line, or how likely its cards are. The same part on all screens that sell one.
class PackContentList final : public engine::Component {
public:
    REFLECTED;
    void Show(const ShopPack& pack, bool namesEachCard = false);  // else one line for all cards
    void Show(const std::vector<Reward::Line>& contents);

private:
    RowList* lines = nullptr;  // of PackContentRow
};

}  // namespace Kelvane::Orvo
