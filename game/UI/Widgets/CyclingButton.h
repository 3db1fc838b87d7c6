#pragma once
#include <memory>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/render/Picture.h"
#include "engine/scene/Component.h"
#include "engine/ui/Button.h"

namespace Kelvane::Orvo {

// A button that shows the next picture of a list at each press.
class CyclingButton final : public engine::Component {
public:
    REFLECTED;
    using Sprites = std::vector<std::shared_ptr<engine::Picture>>;
    using IndexListener = engine::Callback<int32_t>;
    static constexpr int32_t INITIAL_SELECTION_INDEX = 0;

    void Initialize(int32_t initialIndex = INITIAL_SELECTION_INDEX);
    void AddListener(IndexListener action);       // hears the new index; listed once
    void AddListener(engine::Callback<> action);  // hears the press
    void RemoveOnClickListeners();
    void SetSpritesToCycle(Sprites sprites) { spritesToCycle = std::move(sprites); }
    void Cycle();

private:
    void ShowSprite();

    engine::Button* button = nullptr;
    Sprites spritesToCycle;
    std::vector<IndexListener> onClickActions;
    int32_t selectionIndex = INITIAL_SELECTION_INDEX;
};

}  // namespace Kelvane::Orvo
