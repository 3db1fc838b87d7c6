#pragma once
#include <cstdint>
#include <map>
#include <vector>

#include "engine/core/Object.h"
#include "engine/records/Enum.h"
#include "game/UI/Widgets/FilterButton.h"

namespace Kelvane::Orvo {

// What a filter group can show and hide.
class IFilterable {
public:
    virtual ~IFilterable() = default;
    virtual void Filter() = 0;    // make it visible
    virtual void Unfilter() = 0;  // hide it
};

// The work of all filter groups, which know their filters as numbers.
class BasicFilterGroup {
public:
    void Initialize();

    void AddFilterItem(uint32_t filter, IFilterable& filterable);
    void RemoveFilterItem(const IFilterable& filterable);

    void EnableAllFilters();      // also those without items
    void DisableUnusedFilters();  // greys those without items, and leaves the others as they are
    void ToggleFilter(uint32_t filter);
    uint32_t CurrentFilter() const { return currentFilter; }  // the bits of those that are on

protected:
    using Buttons = std::map<uint32_t, engine::Ref<FilterButton>>;
    BasicFilterGroup(const engine::EnumType& type, Buttons buttons) : filters(type), filterButtons(std::move(buttons)) {}

private:
    using Items = std::vector<engine::Ref<IFilterable>>;
    static constexpr uint32_t NO_FILTER = 0;  // holds every item

    bool IsFilterActive(uint32_t filter) const { return (currentFilter & filter) == filter; }
    bool IsFilterItemInAnotherActiveFilter(const engine::Ref<IFilterable>& filterable) const;
    void ShowFilterItem(uint32_t filter);
    void HideAllFilterItems();
    void HideUnfilteredFilterItems(uint32_t filter);
    FilterButton* ButtonOf(uint32_t filter) const;

    const engine::EnumType& filters;
    Buttons filterButtons;
    std::map<uint32_t, Items> itemsByFilter;
    uint32_t currentFilter = 0;
};

// Narrows a list on the screen by a row of buttons, one for each member of an enumeration of bits. An item is shown when it belongs to
// one of the filters that are on, and always while none is. Every item is also added under the member 0.
//
//     group = std::make_unique<FilterGroup<CorpChatFilter>>(buttons);
//     group->Initialize();
//     group->AddFilterItem(CorpChatFilter::None, message);
//     group->AddFilterItem(CorpChatFilter::Messages, message);
template <class E>
class FilterGroup final : public BasicFilterGroup {
public:
    explicit FilterGroup(const std::map<E, FilterButton*>& buttons) : BasicFilterGroup(engine::EnumOf<E>(), ByNumber(buttons)) {}

    void AddFilterItem(E filter, IFilterable& filterable) { BasicFilterGroup::AddFilterItem(static_cast<uint32_t>(filter), filterable); }
    void ToggleFilter(E filter) { BasicFilterGroup::ToggleFilter(static_cast<uint32_t>(filter)); }

private:
    static Buttons ByNumber(const std::map<E, FilterButton*>& buttons) {
        Buttons result;
        for (const auto& [filter, button] : buttons) result.emplace(static_cast<uint32_t>(filter), button);
        return result;
    }
};

}  // namespace Kelvane::Orvo
