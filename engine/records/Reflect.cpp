#include "engine/records/Reflect.h"

#include <cxxabi.h>

#include <typeindex>

#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/records/Named.h"

namespace engine {

static TypeEntry* typeEntries = nullptr;
static TypeAddition* typeAdditions = nullptr;

TypeEntry::TypeEntry(std::string_view n, const std::type_info& i, TypeFunction t) : name(n), info(i), type(t), next(typeEntries) {
    typeEntries = this;
}
TypeAddition::TypeAddition(TypeFunction t, void (*a)(Type&)) : type(t), add(a), next(typeAdditions) { typeAdditions = this; }

static std::string FullName(const std::type_info& info) {
    const std::unique_ptr<char, void (*)(void*)> name(abi::__cxa_demangle(info.name(), nullptr, nullptr, nullptr), std::free);
    return name ? name.get() : info.name();
}

const Type* FindType(std::string_view name) {
    NamedChoice<TypeEntry> choice(name);
    for (const TypeEntry* e = typeEntries; e; e = e->next)
        if (e->name == WithoutNamespaces(name)) choice.Consider(FullName(e->info), *e);
    return choice.best ? &choice.best->type() : nullptr;
}

const Type* FindType(const std::type_info& info) {
    static const auto byInfo = [] {
        std::unordered_map<std::type_index, TypeFunction> all;
        for (const TypeEntry* e = typeEntries; e; e = e->next) all.emplace(e->info, e->type);
        return all;
    }();
    const auto found = byInfo.find(info);
    return found != byInfo.end() ? &found->second() : nullptr;
}

std::vector<const Type*> AllTypes() {
    std::map<std::string, const Type*> sorted;
    for (const TypeEntry* e = typeEntries; e; e = e->next) sorted[FullName(e->info)] = &e->type();
    std::vector<const Type*> types;
    for (const auto& [name, type] : sorted) types.push_back(type);
    std::stable_sort(types.begin(), types.end(), [](const Type* a, const Type* b) { return a->name < b->name; });
    return types;
}

const Field* Type::FindField(std::string_view fieldName) const {
    const auto found = std::find_if(fields.rbegin(), fields.rend(), [&](const Field& f) { return f.name == fieldName; });
    return found == fields.rend() ? nullptr : &*found;
}

const Operation* Type::FindOperation(std::string_view operationName) const {
    const auto found = std::find_if(operations.rbegin(), operations.rend(), [&](const Operation& o) { return o.name == operationName; });
    return found == operations.rend() ? nullptr : &*found;
}

void Operation::Call(void* object, std::span<const Argument> arguments) const {
    std::array<Argument, 3> all;
    std::copy_n(arguments.begin(), std::min(arguments.size(), all.size()), all.begin());
    call(static_cast<char*>(object) + offset, all.data());
}

void FieldList::Put(const void* self, std::string_view names, std::span<const void* const> places, const Codec* const* codecs) {
    size_t from = 0;
    for (size_t i = 0; i < places.size(); ++i) {
        const size_t comma = std::min(names.find(',', from), names.size());
        const std::string_view name = Trim(names.substr(from, comma - from));
        const auto offset = static_cast<const char*>(places[i]) - static_cast<const char*>(self);
        type.fields.push_back({name, name, static_cast<uint32_t>(offset), codecs[i]});
        from = comma + 1;
    }
}

void OperationList::Add(const Operation& operation) { type.operations.push_back(operation); }

void SetJsonName(Type& type, std::string_view field, std::string_view jsonName) {
    for (Field& f : type.fields)
        if (f.name == field) {
            f.jsonName = jsonName;
            return;
        }
    LogError("No field " + std::string(field) + " in " + std::string(type.name) + " for the JSON name " + std::string(jsonName));
}

// Puts the base's entries, moved to where the base lies, before the class's own.
template <class T>
static void PutBaseFirst(std::vector<T>& own, std::vector<T> inherited, uint32_t T::*offset, uint32_t baseOffset) {
    for (T& entry : inherited) entry.*offset += baseOffset;
    own.insert(own.begin(), inherited.begin(), inherited.end());
}

void* NoRecord() {
    alignas(64) static char place[64];
    return place;
}

Type Describe(const ClassParts& parts) {
    Type type{parts.name, parts.info};
    type.make = parts.make;
    FieldList list(type);
    parts.addFields(NoRecord(), list);
    for (const TypeAddition* a = typeAdditions; a; a = a->next)
        if (a->type == parts.type) a->add(type);
    if (parts.afterRead) type.afterRead.emplace_back(parts.afterRead, 0);
    if (parts.beforeWrite) type.beforeWrite.emplace_back(parts.beforeWrite, 0);
    if (!type.base) return type;
    PutBaseFirst(type.fields, type.base->fields, &Field::offset, type.baseOffset);
    PutBaseFirst(type.operations, type.base->operations, &Operation::offset, type.baseOffset);
    PutBaseFirst(type.afterRead, type.base->afterRead, &Type::Step::second, type.baseOffset);
    PutBaseFirst(type.beforeWrite, type.base->beforeWrite, &Type::Step::second, type.baseOffset);
    return type;
}

}  // namespace engine
