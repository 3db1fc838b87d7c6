#pragma once
#include <cstdint>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// Below a coaster's card in the build menu: folds and unfolds the cards of its parts behind it.
class CollectionButton final : public engine::Component {
public:
    REFLECTED;
    void Show(int32_t partCount, bool open);
    engine::Callback<bool> onToggled;  // the menu remembers what is open, and lays out its cards anew

    void UI_Toggle();

private:
    engine::Label* countText = nullptr;
    engine::SceneObject* openSign = nullptr;   // while it is folded
    engine::SceneObject* closeSign = nullptr;  // while it is unfolded
    bool isOpen = true;
};

}  // namespace Kelvane::Orvo
