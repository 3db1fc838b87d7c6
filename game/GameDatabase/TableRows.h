#pragma once
#include <memory>
#include <type_traits>
#include <vector>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// A table as a provider answered it: a list of rows that nobody changes, kept while anyone holds it. No table, an empty table and a row
// that is all zeros are three different answers; the first one is false, and can still be walked.
//
//     for (const RewardData& reward : provider.GetInstances<RewardData>()) ...
template <class T>
class TableRows {
public:
    TableRows() = default;
    TableRows(std::shared_ptr<const std::vector<T>> list) : rows(std::move(list)) {}
    TableRows(std::vector<T> list) : rows(std::make_shared<const std::vector<T>>(std::move(list))) {}

    explicit operator bool() const { return rows != nullptr; }
    size_t size() const { return rows ? rows->size() : 0; }
    bool empty() const { return size() == 0; }
    const T* begin() const { return rows ? rows->data() : nullptr; }
    const T* end() const { return begin() + size(); }
    const T& operator[](size_t i) const { return Rows().at(i); }

    // One row, which keeps the table.
    std::shared_ptr<const T> Row(size_t i) const { return {rows, &(*this)[i]}; }
    // The rows once more, for a loader that completes them or hands them out one by one. What a row holds by pointer stays common.
    std::vector<std::shared_ptr<T>> Copies() const {
        std::vector<std::shared_ptr<T>> copies;
        copies.reserve(size());
        for (const T& row : *this) {
            if constexpr (std::is_base_of_v<engine::Object, T>)
                copies.push_back(engine::Make<T>(row));
            else
                copies.push_back(std::make_shared<T>(row));
        }
        return copies;
    }

private:
    const std::vector<T>& Rows() const {
        static const std::vector<T> NONE;
        return rows ? *rows : NONE;
    }
    std::shared_ptr<const std::vector<T>> rows;
};

// What a provider needs to know of a row type. It handles the table as a std::vector<T> without naming T.
struct RowKind {
    const engine::Type& type;
    const engine::Codec& list;
    std::shared_ptr<void> (*copyList)(const void* list);  // an empty one of none
    std::shared_ptr<void> (*makeRow)();
    void (*assignRow)(void* to, const void* from);

    template <class T>
    static const RowKind& Of() {
        static_assert(std::is_copy_assignable_v<T>, "Rows are copied: hold their parts by value");
        static const RowKind kind{engine::TypeOf<T>(), engine::codec<std::vector<T>>,
                                  [](const void* list) -> std::shared_ptr<void> {
                                      return list ? std::make_shared<std::vector<T>>(*static_cast<const std::vector<T>*>(list))
                                                  : std::make_shared<std::vector<T>>();
                                  },
                                  []() -> std::shared_ptr<void> { return std::make_shared<T>(); },
                                  [](void* to, const void* from) { *static_cast<T*>(to) = *static_cast<const T*>(from); }};
        return kind;
    }
};

}  // namespace Kelvane::Orvo
