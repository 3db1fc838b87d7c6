#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

struct Reward;

// Shows what something pays: an icon with a number for each kind, and none for what it does not pay. The same part on all screens.
class TaskRewardPanel final : public engine::Component {
public:
    REFLECTED;
    void Show(const Reward& reward);
    // While rewards count double: the plain amounts stand struck out beside the doubled ones.
    void Show(const Reward& reward, const Reward& plain);

private:
    engine::SceneObject *coins = nullptr, *tickets = nullptr, *xp = nullptr, *packs = nullptr, *fame = nullptr, *skins = nullptr;
    engine::Label *coinsText = nullptr, *ticketsText = nullptr, *xpText = nullptr, *packsText = nullptr, *fameText = nullptr,
                  *skinsText = nullptr;
    engine::Label *plainCoinsText = nullptr, *plainTicketsText = nullptr, *plainXpText = nullptr, *plainPacksText = nullptr;
    engine::Image *packPicture = nullptr, *skinPicture = nullptr;  // of the first pack and card
};

}  // namespace Kelvane::Orvo
