#pragma once
#include <any>
#include <concepts>
#include <ranges>
#include <string>
#include <string_view>
#include <typeinfo>

#include "engine/core/Object.h"

namespace engine {

// What travels with an event or opens a view: nothing, a value, a text or an object. Any spelling of a text is kept as a
// std::string; an object is read as any class that it derives from; numbers and enumerations count by their exact type.
class Data {
public:
    Data() = default;
    Data(std::nullptr_t) {}
    Data(const char* text) : value(std::string(text)), equals(&AreEqual<std::string>) {}
    Data(std::string_view text) : value(std::string(text)), equals(&AreEqual<std::string>) {}
    // A shared object is kept alive, a scene object or component only looked at.
    template <class T>
    requires std::is_base_of_v<Object, T> Data(const std::shared_ptr<T>& o)
        : keep(o), object(const_cast<std::remove_const_t<T>*>(o.get())) {}
    template <class T>
    requires std::is_base_of_v<Object, T> Data(T* o) : object(o) {}
    template <class T>
    requires std::is_base_of_v<Object, T> Data(const Ref<T>& o) : object(o.Get()) {}
    template <class T>
    requires(!std::is_base_of_v<Object, T> && !std::is_pointer_v<T> && !std::is_convertible_v<const T&, std::string_view>) Data(T v)
        : value(std::move(v)), equals(&AreEqual<T>) {}

    bool IsNone() const { return !object && !value.has_value(); }
    // Objects count as the same one, all else by what it says. Values that can't be compared are never equal.
    bool operator==(const Data& other) const {
        if (object || other.object || !value.has_value() || !other.value.has_value())
            return object.Get() == other.object.Get() && value.has_value() == other.value.has_value();
        return equals(value, other.value);
    }
    // For messages: the text, or the kind of what it holds.
    std::string Describe() const;

    // The data as a T, none in silence when it is something else. The answer lives as long as this Data (an object: as it lives).
    template <class T>
    auto As() const {
        if constexpr (std::is_base_of_v<Object, T>)
            return dynamic_cast<T*>(object.Get());
        else
            return std::any_cast<T>(&value);
    }
    // The same, with an error line when it is something else.
    template <class T>
    auto Need() const {
        const auto found = As<T>();
        if (!found) ReportWrongKind(typeid(T));
        return found;
    }
    // The value, or `otherwise` when it is something else.
    template <class T>
    T Or(T otherwise) const {
        const T* found = std::any_cast<T>(&value);
        return found ? *found : otherwise;
    }

private:
    void ReportWrongKind(const std::type_info& wanted) const;

    // A list says that it can be compared even when what is in it can't.
    template <class T>
    static constexpr bool IsComparable() {
        if constexpr (std::ranges::range<T>)
            return IsComparable<std::ranges::range_value_t<T>>();
        else
            return std::equality_comparable<T>;
    }
    template <class T>
    static bool AreEqual(const std::any& a, const std::any& b) {
        if constexpr (IsComparable<T>()) {
            const T *first = std::any_cast<T>(&a), *second = std::any_cast<T>(&b);
            return first && second && *first == *second;
        } else {
            return false;
        }
    }

    std::any value;
    bool (*equals)(const std::any&, const std::any&) = nullptr;
    std::shared_ptr<const Object> keep;
    Ref<Object> object;
};

}  // namespace engine
