#pragma once
// Classes reached by name: JSON records, table rows, fields and operations in templates. The class says REFLECTED, its .cpp names the
// fields once:
//
//     struct Prize { REFLECTED; std::string id; int amount = 1; };            // Prize.h
//     REFLECT(Prize, id, amount)                                              // Prize.cpp, in the class's namespace or outside
//
// Follow-up lines say the rest, where there is more to say:
//
//     REFLECT_BASE(Prize, Reward)                                  the base class, described itself; its fields come first
//     REFLECT_NAME(Prize, amount, "Amount")                        a name in the JSON that is not the field's
//     REFLECT_ROW(Prize, .table = "Prizes", .mainKey = "id")       a row of a table, see RowType
//     REFLECT_OPERATIONS(ShopView, OnClose, OnBuy)                 called by name, with 0 to 3 fixed arguments
//
// A class may have `void AfterRead()`, run once it is filled, the nested records' before that of the one around them, and
// `void BeforeWrite()`, run before its fields are looked at. The base's come first. An AfterRead that answers a bool makes the reading
// fail with false. Descriptions stand once main has begun, not before.
#include <concepts>
#include <span>

#include "engine/records/Codec.h"

namespace engine {

struct Field {
    std::string_view name;
    std::string_view jsonName;
    uint32_t offset;
    const Codec* codec;

    void* In(void* record) const { return static_cast<char*>(record) + offset; }
    const void* In(const void* record) const { return static_cast<const char*>(record) + offset; }
};

// One fixed argument of an operation; which of them counts is the parameter's matter.
struct Argument {
    int64_t integer = 0;  // also flags and enumerations
    double number = 0;
    std::string text;
    Ref<Object> object;
};
struct Operation {
    std::string_view name;
    uint32_t offset;
    uint32_t count;
    std::array<const Codec*, 3> parameters;
    void (*call)(void* object, const Argument* arguments);

    // `object` is of the type that the operation was found in. Missing arguments are zero, empty or none.
    void Call(void* object, std::span<const Argument> arguments = {}) const;
};

struct ReadReport;

struct RowType {
    std::string_view table;        // the entry that holds the rows; empty: its readers name one
    std::string_view mainKey;      // the text field that tells the rows apart, if single rows can be replaced
    bool zeroWhenMissing = false;  // "no row" is a record of zeros instead of none
    // Reads a table as a std::vector of its rows; none for a bad text or a class that is no row.
    std::shared_ptr<void> (*read)(std::string_view text, ReadReport* report) = nullptr;
};

struct Type {
    using Step = std::pair<bool (*)(void*), uint32_t>;

    std::string_view name;  // without namespaces
    const std::type_info* info;
    const Type* base = nullptr;
    uint32_t baseOffset = 0;
    std::vector<Field> fields;          // with the base's, which come first
    std::vector<Operation> operations;  // with the base's
    std::vector<Step> afterRead, beforeWrite;
    RowType row;
    // A new one of a class that derives from Object, e.g. a component or data asset; none where it needs arguments.
    Object* (*make)() = nullptr;

    const Field* FindField(std::string_view fieldName) const;
    const Operation* FindOperation(std::string_view operationName) const;
};

template <class T>
const Type& TypeOf() {
    static_assert(Access::IsDescribed<T>(), "The class itself, not only its base, must say REFLECTED");
    return Access::Of<T>();
}
// By the name alone. Where several namespaces have a class of this name, the least nested answers; "Social::ChatView" names another.
const Type* FindType(std::string_view name);
// Of the class itself; none when it is not described, whatever its base says.
const Type* FindType(const std::type_info& info);
std::vector<const Type*> AllTypes();  // sorted by name

// ---- Records as JSON

// What is to be said of a text that was read. Without a report to go to, problems are logged and unknown names pass in silence.
struct ReadReport {
    std::string error;                  // why the text was refused: "line 3: ...", in a list "row 2, line 3: ..."
    std::vector<std::string> problems;  // values that did not fit their fields, which kept what they had
    std::vector<std::string> unknown;   // names that no field has
};

// Fills the record from a JSON object. Unknown names are skipped and missing ones keep their value. A bad text answers false before any
// field is changed.
bool ReadRecord(std::string_view text, const Type& type, void* record, ReadReport* report = nullptr);
template <class T>
bool ReadRecord(std::string_view text, T& record, ReadReport* report = nullptr) {
    return ReadRecord(text, TypeOf<T>(), &record, report);
}
// Reads a list whose outer brackets may be left out. An empty text is an empty list, a bad one answers false and changes nothing.
bool ReadList(std::string_view text, const Codec& list, void* to, ReadReport* report = nullptr);
template <class T>
requires(!std::is_same_v<T, bool>) std::optional<std::vector<T>> ReadRecords(std::string_view text, ReadReport* report = nullptr) {
    std::optional<std::vector<T>> rows(std::in_place);
    if (!ReadList(text, codec<std::vector<T>>, &*rows, report)) rows.reset();
    return rows;
}
// Compact, with the fields in order. Equal records give equal texts, and numbers read back exactly.
std::string WriteRecord(const Type& type, const void* record);
template <class T>
std::string WriteRecord(const T& record) {
    return WriteRecord(TypeOf<T>(), &record);
}
// Any value that a field may have, e.g. a list of records.
std::string WriteValue(const Codec& codec, const void* value);
template <class T>
std::string WriteRecords(const std::vector<T>& rows) {
    return WriteValue(codec<std::vector<T>>, &rows);
}

// ---- Values as people write them in templates

// 12, 0.5, true, text (in quotes or not), a member's name, #rrggbb, and 1,2,3 for vectors, lists and the fields of a record. False for
// what does not fit.
bool ParseValue(std::string_view text, const Codec& codec, void* value);
// The same for an argument of a parameter's type. Objects have no text: the caller sets them.
bool ParseArgument(std::string_view text, const Codec& codec, Argument& argument);
// Copies a value. Links are copied as they are.
void CopyValue(const Codec& codec, const void* from, void* to);

// ---- What the macros expand to

class FieldList {
public:
    explicit FieldList(Type& t) : type(t) {}
    template <class... F>
    void Add(const void* self, std::string_view names, const F&... fields) {
        const void* const places[]{&fields...};
        static constexpr const Codec* codecs[]{&codec<F>...};
        Put(self, names, places, codecs);
    }

private:
    void Put(const void* self, std::string_view names, std::span<const void* const> places, const Codec* const* codecs);
    Type& type;
};

class OperationList {
public:
    explicit OperationList(Type& t) : type(t) {}
    template <class T, auto OPERATION>
    void Add(std::string_view name) {
        Add<T, OPERATION>(name, OPERATION);
    }

private:
    template <class P>
    using Parameter = std::conditional_t<std::is_same_v<std::remove_cvref_t<P>, std::string_view>, std::string, std::remove_cvref_t<P>>;

    template <class T, auto OPERATION, class Owner, class R, class... A>
    void Add(std::string_view name, R (Owner::*)(A...)) {
        static_assert(sizeof...(A) <= 3, "An operation called by name has at most three arguments");
        Add({name, 0, sizeof...(A), {&codec<Parameter<A>>...}, [](void* object, const Argument* arguments) {
                 [&]<size_t... I>(std::index_sequence<I...>) { (static_cast<T*>(object)->*OPERATION)(Get<Parameter<A>>(arguments[I])...); }
                 (std::index_sequence_for<A...>());
             }});
    }
    void Add(const Operation& operation);

    template <class P>
    static P Get([[maybe_unused]] const Argument& a) {
        if constexpr (std::is_same_v<P, std::string>)
            return a.text;
        else if constexpr (std::is_floating_point_v<P>)
            return static_cast<P>(a.number);
        else if constexpr (std::is_integral_v<P> || std::is_enum_v<P>)
            return static_cast<P>(a.integer);
        else  // a pointer or Ref to an object
            return dynamic_cast<typename Shape<P>::Item*>(a.object.Get());
    }
    Type& type;
};

using TypeFunction = const Type& (*)();

// A class in the list of all, and what a follow-up line adds to its description.
struct TypeEntry {
    TypeEntry(std::string_view name, const std::type_info& info, TypeFunction type);
    const std::string_view name;
    const std::type_info& info;
    const TypeFunction type;
    TypeEntry* const next;
};
struct TypeAddition {
    TypeAddition(TypeFunction type, void (*add)(Type&));
    const TypeFunction type;
    void (*const add)(Type&);
    TypeAddition* const next;
};

// What the compiler knows of a class.
struct ClassParts {
    std::string_view name;
    const std::type_info* info;
    TypeFunction type;
    void (*addFields)(const void* record, FieldList& list);
    bool (*afterRead)(void*);
    bool (*beforeWrite)(void*);
    Object* (*make)();
};
template <class T>
constexpr ClassParts PartsOf(std::string_view name) {
    ClassParts parts{WithoutNamespaces(name), &typeid(T), &Access::Of<T>, &Access::AddFields<T>, Access::AfterRead<T>(),
                     Access::BeforeWrite<T>()};
    if constexpr (std::is_base_of_v<Object, T> && std::is_default_constructible_v<T>) parts.make = []() -> Object* { return new T(); };
    return parts;
}
// Puts the parts, the base and the follow-up lines together.
Type Describe(const ClassParts& parts);

// Stands for a record where only the places in it are asked for: making one may do things, or need arguments.
void* NoRecord();

template <class T, class Base>
void SetBase(Type& type) {
    static_assert(std::is_base_of_v<Base, T>);
    Base* const base = static_cast<T*>(NoRecord());
    type.base = &TypeOf<Base>();
    type.baseOffset = static_cast<uint32_t>(reinterpret_cast<char*>(base) - static_cast<char*>(NoRecord()));
}
template <class T>
void SetRow(Type& type, RowType row) {
    row.read = [](std::string_view text, ReadReport* report) -> std::shared_ptr<void> {
        auto rows = std::make_shared<std::vector<T>>();
        return ReadList(text, codec<std::vector<T>>, rows.get(), report) ? rows : nullptr;
    };
    type.row = row;
}
void SetJsonName(Type& type, std::string_view field, std::string_view jsonName);

}  // namespace engine

#define REFLECTED                                  \
    friend struct engine::Access;                  \
    void DescribeFields(engine::FieldList&) const; \
    static const engine::Type& Description();      \
    static void DescribeOperations(engine::OperationList&);

#define REFLECT(T, ...)                                                            \
    void T::DescribeFields([[maybe_unused]] engine::FieldList& fieldList_) const { \
        __VA_OPT__(fieldList_.Add(this, #__VA_ARGS__, __VA_ARGS__);)               \
    }                                                                              \
    const engine::Type& T::Description() {                                         \
        static const engine::Type type = engine::Describe(engine::PartsOf<T>(#T)); \
        return type;                                                               \
    }                                                                              \
    static const engine::TypeEntry ENGINE_JOIN(typeEntry, __COUNTER__)(engine::WithoutNamespaces(#T), typeid(T), &engine::Access::Of<T>);

#define ENGINE_ADD_TO_TYPE(T, ...)                                                                   \
    static const engine::TypeAddition ENGINE_JOIN(typeAddition, __COUNTER__)(&engine::Access::Of<T>, \
                                                                             [](engine::Type& type) { __VA_ARGS__; });
#define REFLECT_BASE(T, Base) ENGINE_ADD_TO_TYPE(T, engine::SetBase<T, Base>(type))
#define REFLECT_NAME(T, field, jsonName) ENGINE_ADD_TO_TYPE(T, engine::SetJsonName(type, #field, jsonName))
#define REFLECT_ROW(T, ...) ENGINE_ADD_TO_TYPE(T, engine::SetRow<T>(type, engine::RowType{__VA_ARGS__}))
#define REFLECT_OPERATIONS(T, ...)                                                                           \
    ENGINE_ADD_TO_TYPE(T, engine::OperationList operations(type); engine::Access::Operations<T>(operations)) \
    void T::DescribeOperations(engine::OperationList& operations_) { ENGINE_EACH(ENGINE_ADD_OPERATION, T, __VA_ARGS__) }
#define ENGINE_ADD_OPERATION(T, operation) operations_.Add<T, &T::operation>(#operation);

// Writes macro(T, x) for each x, at most 256 of them.
#define ENGINE_EACH(macro, T, ...) __VA_OPT__(ENGINE_AGAIN4(ENGINE_EACH_STEP(macro, T, __VA_ARGS__)))
#define ENGINE_EACH_STEP(macro, T, x, ...) macro(T, x) __VA_OPT__(ENGINE_EACH_NEXT ENGINE_PARENTHESES(macro, T, __VA_ARGS__))
#define ENGINE_EACH_NEXT() ENGINE_EACH_STEP
#define ENGINE_PARENTHESES ()
#define ENGINE_AGAIN4(...) ENGINE_AGAIN3(ENGINE_AGAIN3(ENGINE_AGAIN3(ENGINE_AGAIN3(__VA_ARGS__))))
#define ENGINE_AGAIN3(...) ENGINE_AGAIN2(ENGINE_AGAIN2(ENGINE_AGAIN2(ENGINE_AGAIN2(__VA_ARGS__))))
#define ENGINE_AGAIN2(...) ENGINE_AGAIN1(ENGINE_AGAIN1(ENGINE_AGAIN1(ENGINE_AGAIN1(__VA_ARGS__))))
#define ENGINE_AGAIN1(...) ENGINE_AGAIN0(ENGINE_AGAIN0(ENGINE_AGAIN0(ENGINE_AGAIN0(__VA_ARGS__))))
#define ENGINE_AGAIN0(...) __VA_ARGS__
