#include "engine/records/Reflect.h"

#include <cxxabi.h>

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

std::unique_ptr<Object> Type::MakeObject() const { return std::unique_ptr<Object>(make && asObject ? asObject(make()) : nullptr); }

void Operation::Call(void* object, std::span<const Argument> arguments) const {
    std::array<Argument, 3> all;
    std::copy_n(arguments.begin(), std::min(arguments.size(), all.size()), all.begin());
    call(static_cast<char*>(object) + offset, all.data());
}

void FieldList::Add(std::string_view names, std::initializer_list<Field> fields) {
    size_t from = 0;
    for (Field field : fields) {
        const size_t comma = std::min(names.find(',', from), names.size());
        field.name = field.jsonName = Trim(names.substr(from, comma - from));
        from = comma + 1;
        type.fields.push_back(field);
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

void Complete(Type& type, TypeFunction self, Type::Step afterRead, Type::Step beforeWrite) {
    for (const TypeAddition* a = typeAdditions; a; a = a->next)
        if (a->type == self) a->add(type);
    if (afterRead.first) type.afterRead.push_back(afterRead);
    if (beforeWrite.first) type.beforeWrite.push_back(beforeWrite);
    if (!type.base) return;
    PutBaseFirst(type.fields, type.base->fields, &Field::offset, type.baseOffset);
    PutBaseFirst(type.operations, type.base->operations, &Operation::offset, type.baseOffset);
    PutBaseFirst(type.afterRead, type.base->afterRead, &Type::Step::second, type.baseOffset);
    PutBaseFirst(type.beforeWrite, type.base->beforeWrite, &Type::Step::second, type.baseOffset);
}

}  // namespace engine
