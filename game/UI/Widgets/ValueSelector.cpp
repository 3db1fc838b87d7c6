/*
 * Steps through a list of entries. Both buttons and outside callers go through ChangeSelection,
 * which limits the index, swaps the active entry, writes the displayed value and passes the other
 * value to the listeners. An index that leaves the selection as it was stops before all that.
 */
#include "game/UI/Widgets/ValueSelector.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

REFLECT(ValueSelector::SelectableEntry, value, displayedValue)
REFLECT(ValueSelector, increaseButton, decreaseButton, valueText, selectableEntries, initialSelectionIndex)

void ValueSelector::OnStarted() {
    increaseButton->OnClick().Add({this, &ValueSelector::Increase});
    decreaseButton->OnClick().Add({this, &ValueSelector::Decrease});
    ChangeSelection(initialSelectionIndex);
}

void ValueSelector::ChangeSelection(int32_t index) {
    if (selectableEntries.empty()) return;
    const int32_t previousIndex = selectionIndex;
    // With three entries, 3 becomes 2 and -1 becomes 0, so a press beyond either end changes
    // nothing. The list must not be empty here, or the upper limit would lie below the lower.
    selectionIndex = std::clamp(index, 0, static_cast<int32_t>(selectableEntries.size()) - 1);
    if (selectionIndex == previousIndex) return;
    Entry(previousIndex).Host().SetActive(false);
    const SelectableEntry& entry = Entry(selectionIndex);
    entry.Host().SetActive(true);
    if (valueText) valueText->SetText(engine::ToText(entry.displayedValue));
    // Called last, so listeners find the new entry already shown.
    onClickActions(entry.value);
}

void ValueSelector::AddListener(engine::Callback<float> action) { onClickActions.Add(std::move(action)); }

// The value of the configured start, whatever is selected now; 0 without entries.
float ValueSelector::GetInitialValue() const { return selectableEntries.empty() ? 0 : Entry(initialSelectionIndex).value; }

// Empties both buttons' click lists entirely, so they no longer step.
void ValueSelector::Dispose() {
    increaseButton->OnClick().Clear();
    decreaseButton->OnClick().Clear();
    onClickActions.Clear();
}

}  // namespace Kelvane::Orvo
