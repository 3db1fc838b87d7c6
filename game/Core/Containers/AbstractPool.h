#pragma once
#include <algorithm>
#include <cstdint>
#include <stdexcept>
#include <utility>
#include <vector>

#include "engine/core/Log.h"
#include "engine/core/Object.h"

namespace Kelvane::Orvo {

// Makes things once and hands them out again and again. Those in use stand at the front of the list.
template <class T>
class AbstractPool : public engine::Object {
public:
    // The next free one, new when there is none. Its taker activates and places it.
    T& Acquire() {
        if (usedItemsCount == instances.size()) CreateInstances(1);
        return *instances[usedItemsCount++];
    }
    // Gives one back; the next Acquire hands it out again. One that the pool never made throws std::out_of_range.
    void Recycle(T& element) {
        const auto found = std::find(instances.begin(), instances.end(), &element);
        if (found == instances.end()) throw std::out_of_range("a pool was given what it never made");
        if (static_cast<size_t>(found - instances.begin()) >= usedItemsCount)
            return engine::LogError("a pool was given the same thing twice");
        std::swap(*found, instances[usedItemsCount - 1]);
        Deactivate(element);
        --usedItemsCount;
    }
    // All are free again.
    void Reset() {
        usedItemsCount = 0;
        for (const engine::Ref<T>& instance : instances)
            if (instance) Deactivate(*instance);
    }

protected:
    void CreateInstances(int32_t count) {
        for (; count > 0; --count) instances.push_back(&CreateInstance());
    }
    virtual T& CreateInstance() = 0;  // already put away
    virtual void Deactivate(T& instance) = 0;

private:
    std::vector<engine::Ref<T>> instances;
    size_t usedItemsCount = 0;
};

}  // namespace Kelvane::Orvo
