#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Label;
class Template;
}  // namespace engine

namespace Kelvane::Orvo {

class LevelUnlockedItem;

// All that a player level brings: fame, stamps and new cards. Of a level that is still to come they are grey.
class LevelContent final : public engine::Component {
public:
    REFLECTED;
    static constexpr size_t MOST_ITEMS = 6;  // that have room in a row; the other cards are only counted

    void Show(int32_t level);
    void LetStampsFly() const;  // to the build menu

private:
    LevelUnlockedItem* Add(engine::SceneObject* parent);

    engine::Label *nextLevelReceiveCurrenciesLabel = nullptr, *nextLevelUnlockLabel = nullptr, *nextLevelUnlocksNothingLabel = nullptr;
    engine::SceneObject *received = nullptr, *unlocked = nullptr;  // all of the one and of the other
    engine::SceneObject *currenciesReceiveContainer = nullptr, *levelUnlockItemsContainer = nullptr;
    std::shared_ptr<engine::Template> levelUnlockedItem;
    std::vector<engine::Ref<LevelUnlockedItem>> unlockItems;
};

}  // namespace Kelvane::Orvo
