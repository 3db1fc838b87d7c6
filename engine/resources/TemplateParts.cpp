#include "engine/resources/TemplateParts.h"

#include <set>

#include "engine/core/Text.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"

namespace engine {
namespace {

constexpr std::string_view FOLDER = "UI/Parts/", SLOT = "...";

void Append(auto& to, const auto& from) { to.insert(to.end(), from.begin(), from.end()); }

// What `more` says is added to the line and wins.
void Merge(TemplateLine& line, const TemplateLine& more) {
    line.isPressed |= more.isPressed;
    if (!more.operation.empty()) {
        line.operation = more.operation;
        line.arguments = more.arguments;
    }
    if (!more.tag.empty()) line.tag = more.tag;
    if (more.count != 1) line.count = more.count;
    Append(line.components, more.components);
    Append(line.values, more.values);
    Append(line.words, more.words);
}

// The whole part belongs to the line that names it: errors are told there. Where a value is missing, so is what would show it.
void Fill(TemplateLine& line, const TemplateLine& from, std::set<std::string>& used) {
    line.number = from.number;
    std::erase_if(line.values, [&](auto& value) {
        if (!value.second.starts_with('$')) return false;
        const std::string key = value.second.substr(1);
        used.insert(key);
        const std::string* given = from.Value(key);
        if (given) value.second = *given;
        return !given;
    });
    for (TemplateLine& child : line.children) Fill(child, from, used);
}

TemplateLine* Find(TemplateLine& line, std::string_view name) {
    for (TemplateLine& child : line.children) {
        if (child.name == name) return &child;
        if (TemplateLine* found = Find(child, name)) return found;
    }
    return nullptr;
}

// The lines among which the slot stands, and its place there.
std::pair<std::vector<TemplateLine>*, size_t> FindSlot(TemplateLine& line) {
    for (size_t i = 0; i < line.children.size(); ++i) {
        if (line.children[i].name == SLOT) return {&line.children, i};
        if (const auto found = FindSlot(line.children[i]); found.first) return found;
    }
    return {nullptr, 0};
}

// One that is still without its own parts is the one that this line belongs to, directly or through others.
bool Includes(const TemplateLine& line, std::string_view part) {
    return line.part == part || std::ranges::any_of(line.children, [&](const TemplateLine& child) { return Includes(child, part); });
}

void AddChildren(TemplateLine& part, std::vector<TemplateLine> children) {
    std::vector<TemplateLine> added;
    for (TemplateLine& child : children) {
        TemplateLine* const same = child.name == SLOT ? nullptr : Find(part, child.name);
        if (!same) {
            added.push_back(std::move(child));
            continue;
        }
        Merge(*same, child);
        if (!child.children.empty()) AddChildren(*same, std::move(child.children));  // else the slot in it is still for the others
    }
    const auto [lines, place] = FindSlot(part);
    if (lines) lines->erase(lines->begin() + static_cast<std::ptrdiff_t>(place));
    auto& where = lines ? *lines : part.children;
    where.insert(lines ? where.begin() + static_cast<std::ptrdiff_t>(place) : where.end(), std::make_move_iterator(added.begin()),
                 std::make_move_iterator(added.end()));
}

}  // namespace

void IncludeParts(std::vector<TemplateLine>& lines, const std::function<void(int line, const std::string& what)>& problem) {
    for (TemplateLine& line : lines) {
        IncludeParts(line.children, problem);
        if (line.part.empty()) continue;
        const auto part = Assets::Load<Template>(std::string(FOLDER) + line.part);
        if (!part) {
            problem(line.number, "there is no part \"" + line.part + "\"");
            continue;
        }
        TemplateLine whole = part->Lines()[0];
        if (Includes(whole, line.part)) {
            problem(line.number, "the part \"" + line.part + "\" includes itself");
            line.part.clear();
            continue;
        }
        std::set<std::string> used;
        Fill(whole, line, used);
        std::erase_if(line.values, [&](const auto& value) { return used.contains(value.first); });
        Merge(whole, line);
        whole.name = line.name;
        whole.isPart = true;
        AddChildren(whole, std::move(line.children));
        line = std::move(whole);
    }
}

}  // namespace engine
