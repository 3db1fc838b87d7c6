#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Log.h"
#include "engine/core/PerRun.h"
#include "engine/records/Enum.h"
#include "engine/resources/Assets.h"

// What the data sets have in common that are found by a fixed path.
namespace Kelvane::Orvo {

// The run's own copy, made at the first call. Without the file it is an empty set.
template <class T>
const T& GetLoadedCopy(engine::PerRun<std::shared_ptr<T>>& loaded, std::string_view path) {
    if (!*loaded) {
        const std::shared_ptr<T> asset = engine::Assets::Load<T>(path);
        if (!asset) engine::LogError("There is no data set " + std::string(path));
        *loaded = asset ? engine::Make<T>(*asset) : engine::Make<T>();
    }
    return **loaded;
}

// The first entry for a value. Without one the answer is none, and `problem` is logged with the value's name.
template <class Entry, class E>
const Entry* FindEntry(const std::vector<Entry>& entries, E Entry::*key, E value, std::string_view problem) {
    for (const Entry& entry : entries)
        if (entry.*key == value) return &entry;
    engine::LogError(std::string(problem) + engine::ToText(value));
    return nullptr;
}

}  // namespace Kelvane::Orvo
