#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
}

namespace Kelvane::Orvo {

// Above a coaster's card in the build menu: folds and unfolds the cards of its parts behind it. Unfolded it reads "= + + +".
class CollectionButton final : public engine::Component {
public:
    REFLECTED;
    // ---- Called by the menu for each row of cards that it lays out
    void SetPlusCount(int32_t plus);  // of the parts beyond the first
    void SetOpenClose(bool open);
    void Refresh();
    engine::Callback<bool> onToggled;  // the menu remembers what is open, and lays out its cards anew

    void Ui_Open() { Toggle(true); }
    void Ui_Close() { Toggle(false); }

private:
    void Toggle(bool open);

    engine::Image* equalImage = nullptr;
    engine::Image* plusImage = nullptr;  // the first of them, copied for the others
    engine::Image* openImage = nullptr;
    engine::Image* closeImage = nullptr;
    std::vector<engine::Ref<engine::Image>> plusImages;  // never fewer, only hidden
    int32_t plusCount = 1;
    bool isOpen = true;
};

}  // namespace Kelvane::Orvo
