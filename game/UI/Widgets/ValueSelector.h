#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"

namespace Kelvane::Orvo {

// Picks one of a few values with a button up and a button down.
class ValueSelector final : public engine::Component {
public:
    REFLECTED;
    // Sits on what is shown while its value is selected.
    class SelectableEntry final : public engine::Component {
    public:
        REFLECTED;
        float value = 0;           // for listeners
        float displayedValue = 0;  // for the player
    };

    void ChangeSelection(int32_t index);               // limited to the entries
    void AddListener(engine::Callback<float> action);  // one added twice is called twice
    float GetInitialValue() const;
    void Dispose();

private:
    void OnStarted() override;
    void Increase() { ChangeSelection(selectionIndex + 1); }
    void Decrease() { ChangeSelection(selectionIndex - 1); }
    SelectableEntry& Entry(int32_t index) const { return *selectableEntries.at(static_cast<size_t>(index)); }

    engine::Button* increaseButton = nullptr;
    engine::Button* decreaseButton = nullptr;
    engine::Label* valueText = nullptr;
    std::vector<engine::Ref<SelectableEntry>> selectableEntries;
    int32_t initialSelectionIndex = 0;
    engine::CallbackList<float> onClickActions;
    int32_t selectionIndex = 0;
};

}  // namespace Kelvane::Orvo
