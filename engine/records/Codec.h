#pragma once
// How a value of any type that a described field may have is reached without naming its type. Made by the compiler for each type of
// a field; only the readers and writers of records, tables and templates look into it.
#include <array>
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <vector>

#include "engine/core/Object.h"
#include "engine/records/Enum.h"

namespace engine {

struct Type;
class FieldList;
class OperationList;

enum class Kind : uint8_t {
    Flag,
    Integer,
    Float,  // also double
    Text,
    Enumeration,
    Floats,  // a vector, rotation, colour or rectangle
    Record,  // a described class
    List,
    Flags,   // a std::vector<bool>, whose items have no address
    Array,   // of a fixed length
    Holder,  // an optional value or owning pointer: none or one item
    Map,
    Link,  // a pointer or Ref to an object that stands elsewhere, bound by the template's reader
};

struct Codec;

// Lists, arrays and holders.
struct ItemAccess {
    const Codec* item;
    size_t (*count)(const void* list);
    void* (*at)(void* list, size_t index);
    void* (*add)(void* list);  // a new item at the end; none for arrays
    void (*clear)(void* list);
};
struct MapAccess {
    const Codec *key, *value, *keys, *values;  // the latter two: lists of them
    void (*each)(const void* map, void (*use)(void* context, const void* key, const void* value), void* context);
    // `use` fills the two lists; they replace what the map held. Answers whether they are equally long; if not, the map is empty.
    bool (*fill)(void* map, void (*use)(void* context, void* keys, void* values), void* context);
    void (*copy)(const void* from, void* to);
};
struct LinkAccess {
    const std::type_info* target;  // the class or interface that it points to
    const Type& (*type)();         // its description, none when it has none
    Object* (*get)(const void* link);
    bool (*set)(void* link, Object* object);  // false, with nothing changed, for an object of another class
};

struct Codec {
    Kind kind;
    bool isSigned = false;  // integers and enumerations
    uint32_t size = 0;
    std::string_view parts{};  // the names of the floats of Kind::Floats, one letter each, or "rect"
    const EnumType& (*enumeration)() = nullptr;
    const Type& (*record)() = nullptr;
    const ItemAccess* items = nullptr;
    const MapAccess* map = nullptr;
    const LinkAccess* link = nullptr;  // also for holders of an Object, which may be an asset
};

// The one friend of described classes.
struct Access {
    template <class T>
    static consteval bool IsDescribed() {
        if constexpr (requires { &T::DescribeFields; })
            return std::is_same_v<decltype(&T::DescribeFields), void (T::*)(FieldList&) const>;  // not only its base
        else
            return false;
    }
    template <class T>
    static const Type& Of() {
        return T::Description();
    }
    template <class T>
    static void AddFields(const void* record, FieldList& list) {
        static_cast<const T*>(record)->DescribeFields(list);
    }
    template <class T>
    static void Operations(OperationList& list) {
        T::DescribeOperations(list);
    }
    // The class's own step, not an inherited one; called without regard to overrides, since each class's step has its turn.
    template <class T>
    static constexpr auto AfterRead() -> bool (*)(void*) {
        if constexpr (requires { requires std::is_same_v<decltype(&T::AfterRead), void (T::*)()>; })
            return [](void* record) { return static_cast<T*>(record)->T::AfterRead(), true; };
        else if constexpr (requires { requires std::is_same_v<decltype(&T::AfterRead), bool (T::*)()>; })
            return [](void* record) { return static_cast<T*>(record)->T::AfterRead(); };
        else
            return nullptr;
    }
    template <class T>
    static constexpr auto BeforeWrite() -> bool (*)(void*) {
        if constexpr (requires { requires std::is_same_v<decltype(&T::BeforeWrite), void (T::*)()>; })
            return [](void* record) { return static_cast<T*>(record)->T::BeforeWrite(), true; };
        else
            return nullptr;
    }
};

template <class T>
constexpr Codec MakeCodec();
template <class T>
inline constexpr Codec codec = MakeCodec<T>();

template <class T, class Item>
constexpr ItemAccess MakeItemAccess() {
    ItemAccess access{&codec<Item>};
    if constexpr (requires(T & t) { t.emplace_back(); }) {
        access.count = [](const void* list) { return static_cast<const T*>(list)->size(); };
        access.at = [](void* list, size_t i) -> void* { return &(*static_cast<T*>(list))[i]; };
        access.add = [](void* list) -> void* { return &static_cast<T*>(list)->emplace_back(); };
        access.clear = [](void* list) { static_cast<T*>(list)->clear(); };
    } else if constexpr (requires(T & t) { t.reset(); }) {
        access.count = [](const void* holder) -> size_t { return *static_cast<const T*>(holder) ? 1 : 0; };
        access.at = [](void* holder, size_t) -> void* { return const_cast<std::remove_const_t<Item>*>(&**static_cast<T*>(holder)); };
        access.add = [](void* holder) -> void* {
            T& h = *static_cast<T*>(holder);
            if constexpr (std::is_same_v<T, std::optional<Item>>)
                h.emplace();
            else if constexpr (std::is_same_v<T, std::unique_ptr<Item>>)
                h = std::make_unique<Item>();
            else if constexpr (std::is_base_of_v<Object, Item>)
                h = Make<std::remove_const_t<Item>>();
            else
                h = std::make_shared<std::remove_const_t<Item>>();
            return const_cast<std::remove_const_t<Item>*>(&*h);
        };
        access.clear = [](void* holder) { static_cast<T*>(holder)->reset(); };
    } else {
        access.count = [](const void*) { return sizeof(T) / sizeof(Item); };
        access.at = [](void* array, size_t i) -> void* { return static_cast<Item*>(array) + i; };
    }
    return access;
}
template <class T, class Item>
inline constexpr ItemAccess itemAccess = MakeItemAccess<T, Item>();

template <class T>
constexpr MapAccess MakeMapAccess() {
    using K = typename T::key_type;
    using V = typename T::mapped_type;
    MapAccess access{&codec<K>, &codec<V>, &codec<std::vector<K>>, &codec<std::vector<V>>};
    access.each = [](const void* map, void (*use)(void*, const void*, const void*), void* context) {
        for (const auto& [key, value] : *static_cast<const T*>(map)) use(context, &key, &value);
    };
    access.fill = [](void* map, void (*use)(void*, void*, void*), void* context) {
        std::vector<K> keys;
        std::vector<V> values;
        use(context, &keys, &values);
        T& filled = *static_cast<T*>(map);
        filled.clear();
        if (keys.size() != values.size()) return false;
        for (size_t i = 0; i < keys.size(); ++i) filled[keys[i]] = std::move(values[i]);
        return true;
    };
    access.copy = [](const void* from, void* to) {
        if constexpr (std::is_copy_constructible_v<V>) *static_cast<T*>(to) = *static_cast<const T*>(from);
    };
    return access;
}
template <class T>
inline constexpr MapAccess mapAccess = MakeMapAccess<T>();

template <class T, class Target>
constexpr LinkAccess MakeLinkAccess() {
    static_assert(sizeof(Target) > 0, "Include the header of the class that the field points to");
    LinkAccess access{&typeid(Target)};
    if constexpr (Access::IsDescribed<Target>()) access.type = &Access::Of<Target>;
    access.get = [](const void* link) -> Object* {
        const T& l = *static_cast<const T*>(link);
        if constexpr (requires { l.Get(); })
            return const_cast<Object*>(dynamic_cast<const Object*>(l.Get()));
        else
            return l ? const_cast<Object*>(dynamic_cast<const Object*>(&*l)) : nullptr;
    };
    access.set = [](void* link, Object* object) {
        Target* target = dynamic_cast<Target*>(object);
        if (object && !target) return false;
        if constexpr (std::is_constructible_v<T, Target*> && !std::is_same_v<T, std::shared_ptr<Target>>) {
            *static_cast<T*>(link) = target;
        } else {
            auto keep = object ? object->weak_from_this().lock() : nullptr;
            if (object && !keep) return false;
            *static_cast<T*>(link) = T(std::move(keep), target);
        }
        return true;
    };
    return access;
}
template <class T, class Target>
inline constexpr LinkAccess linkAccess = MakeLinkAccess<T, Target>();

// What a field's type is made of.
template <class T>
struct Shape {
    static constexpr Kind KIND = Kind::Record;
};
template <class T>
struct Shape<std::vector<T>> {
    static constexpr Kind KIND = Kind::List;
    using Item = T;
};
template <class T, size_t N>
struct Shape<std::array<T, N>> {
    static constexpr Kind KIND = Kind::Array;
    using Item = T;
};
template <class T, size_t N>
struct Shape<T[N]> : Shape<std::array<T, N>> {};
template <class T>
struct Shape<std::optional<T>> {
    static constexpr Kind KIND = Kind::Holder;
    using Item = T;
};
template <class T>
struct Shape<std::unique_ptr<T>> : Shape<std::optional<T>> {};
template <class T>
struct Shape<std::shared_ptr<T>> : Shape<std::optional<T>> {};
template <class T>
struct Shape<T*> {
    static constexpr Kind KIND = Kind::Link;
    using Item = T;
};
template <class T>
struct Shape<Ref<T>> : Shape<T*> {};

template <class T>
constexpr Codec MakeCodec() {
    constexpr uint32_t SIZE = sizeof(T);
    constexpr Kind KIND = Shape<T>::KIND;
    if constexpr (std::is_same_v<T, bool>) {
        return {Kind::Flag, false, SIZE};
    } else if constexpr (std::is_integral_v<T>) {
        return {Kind::Integer, std::is_signed_v<T>, SIZE};
    } else if constexpr (std::is_floating_point_v<T>) {
        return {Kind::Float, true, SIZE};
    } else if constexpr (std::is_enum_v<T>) {
        return {Kind::Enumeration, std::is_signed_v<std::underlying_type_t<T>>, SIZE, {}, &EnumOf<T>};
    } else if constexpr (std::is_same_v<T, std::string>) {
        return {Kind::Text, false, SIZE};
    } else if constexpr (std::is_same_v<T, std::vector<bool>>) {
        return {Kind::Flags, false, SIZE};
    } else if constexpr (KIND == Kind::List || KIND == Kind::Array) {
        return {KIND, false, SIZE, {}, nullptr, nullptr, &itemAccess<T, typename Shape<T>::Item>};
    } else if constexpr (KIND == Kind::Holder) {
        using Item = typename Shape<T>::Item;
        if constexpr (std::is_same_v<T, std::shared_ptr<Item>> && std::is_base_of_v<Object, Item>) {
            if constexpr (Access::IsDescribed<Item>() && std::is_default_constructible_v<Item>)
                return {KIND, false, SIZE, {}, nullptr, nullptr, &itemAccess<T, Item>, nullptr, &linkAccess<T, Item>};
            else
                return {Kind::Link, false, SIZE, {}, nullptr, nullptr, nullptr, nullptr, &linkAccess<T, Item>};
        } else {
            return {KIND, false, SIZE, {}, nullptr, nullptr, &itemAccess<T, Item>};
        }
    } else if constexpr (KIND == Kind::Link) {
        return {KIND, false, SIZE, {}, nullptr, nullptr, nullptr, nullptr, &linkAccess<T, typename Shape<T>::Item>};
    } else if constexpr (Access::IsDescribed<T>()) {
        return {KIND, false, SIZE, {}, nullptr, &Access::Of<T>};
    } else if constexpr (requires { typename T::mapped_type; }) {
        return {Kind::Map, false, SIZE, {}, nullptr, nullptr, nullptr, &mapAccess<T>};
    } else if constexpr (requires(T v) {
                             requires std::is_same_v<decltype(v.x), float>;
                             v.width;
                         }) {
        return {Kind::Floats, true, SIZE, "rect"};
    } else if constexpr (requires(T v) {
                             requires std::is_same_v<decltype(v.x), float>;
                             v.y;
                         }) {
        return {Kind::Floats, true, SIZE, std::string_view("xyzw", SIZE / sizeof(float))};
    } else {
        static_assert(
            requires(T v) { v.r = 0.5f, v.a = 0.5f; }, "No record can have a field of this type, or its class lacks REFLECTED");
        return {Kind::Floats, true, SIZE, "rgba"};
    }
}

}  // namespace engine
