/*
 * Keeps a list of items for each filter, and shows or hides them as the filters are toggled.
 * Initialize comes first, because it creates the lists that adding and toggling look up. The list
 * under 0 serves to hide everything when the first filter goes on and to show everything when the
 * last goes off.
 */
#include "game/UI/Widgets/FilterGroup.h"

#include <algorithm>

namespace Kelvane::Orvo {

void BasicFilterGroup::Initialize() {
    itemsByFilter.clear();
    // The subscript alone creates an empty list. A number that is no member of the enumeration
    // gets none, and at() throws for it later.
    for (size_t i = 0; i < filters.count; ++i) itemsByFilter[static_cast<uint32_t>(filters.values[i])];
    for (const auto& [filter, button] : filterButtons)
        if (button) button->ToggleOff();
}

// Null for a filter without a button; its items can still be filtered.
FilterButton* BasicFilterGroup::ButtonOf(uint32_t filter) const {
    const auto found = filterButtons.find(filter);
    return found == filterButtons.end() ? nullptr : found->second.Get();
}

// ---- The items

void BasicFilterGroup::AddFilterItem(uint32_t filter, IFilterable& filterable) { itemsByFilter.at(filter).emplace_back(&filterable); }

// Takes one entry out of each list that holds the item, then greys the buttons whose lists are
// empty. Adding items later does not turn a button blue again; EnableAllFilters does.
void BasicFilterGroup::RemoveFilterItem(const IFilterable& filterable) {
    for (auto& [filter, items] : itemsByFilter)
        if (const auto found = std::ranges::find_if(items, [&](const auto& item) { return item == &filterable; }); found != items.end())
            items.erase(found);
    DisableUnusedFilters();
}

// ---- The buttons

void BasicFilterGroup::EnableAllFilters() {
    for (const auto& [filter, items] : itemsByFilter)
        if (FilterButton* const button = ButtonOf(filter)) button->EnableFilterButton();
}

void BasicFilterGroup::DisableUnusedFilters() {
    for (const auto& [filter, items] : itemsByFilter)
        if (FilterButton* const button = ButtonOf(filter); button && items.empty()) button->DisableFilterButton();
}

// ---- Filtering

void BasicFilterGroup::ToggleFilter(uint32_t filter) {
    // Say the filters are 1 and 2. Toggling 1 hides all and shows list 1; toggling 2 makes the
    // value 3 and adds list 2. Toggling 1 again leaves 2 and hides what is in list 1 but not in
    // list 2.
    if (currentFilter == NO_FILTER) HideAllFilterItems();
    FilterButton* const button = ButtonOf(filter);
    if (IsFilterActive(filter)) {
        // Cleared before the hiding, or the filter would count as active and keep its own items
        // visible.
        currentFilter &= ~filter;
        if (button) button->ToggleOff();
        HideUnfilteredFilterItems(filter);
    } else {
        currentFilter |= filter;
        if (button) button->ToggleOn();
        ShowFilterItem(filter);
    }
    if (currentFilter == NO_FILTER) ShowFilterItem(NO_FILTER);
}

// The lists are copied before the walk: an item that is shown or hidden may add and remove others.
void BasicFilterGroup::ShowFilterItem(uint32_t filter) {
    for (const auto& item : Items(itemsByFilter.at(filter)))
        if (item) item->Filter();
}

void BasicFilterGroup::HideAllFilterItems() {
    for (const auto& item : Items(itemsByFilter.at(NO_FILTER)))
        if (item) item->Unfilter();
}

void BasicFilterGroup::HideUnfilteredFilterItems(uint32_t filter) {
    for (const auto& item : Items(itemsByFilter.at(filter)))
        if (item && !IsFilterItemInAnotherActiveFilter(item)) item->Unfilter();
}

bool BasicFilterGroup::IsFilterItemInAnotherActiveFilter(const engine::Ref<IFilterable>& filterable) const {
    return std::ranges::any_of(itemsByFilter, [&](const auto& entry) {
        // The member 0 passes IsFilterActive for any value and its list holds every item, so
        // counting it would keep everything shown.
        return entry.first != NO_FILTER && IsFilterActive(entry.first) && std::ranges::find(entry.second, filterable) != entry.second.end();
    });
}

}  // namespace Kelvane::Orvo
