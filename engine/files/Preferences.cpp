#include "engine/files/Preferences.h"

#include <boost/json.hpp>

#include "engine/core/Log.h"
#include "engine/files/Files.h"

namespace engine {
namespace json = boost::json;

Preferences::Preferences(Files& f, std::string p) : files(f), path(std::move(p)) {
    std::string text;
    const FileResult read = files.Read(path, text);
    if (read == FileResult::Missing || (read && Read(text))) return;
    values.clear();
    KeepDamaged();
}

// Answers false when the text is not what Flush writes.
bool Preferences::Read(std::string_view text) {
    json::parse_options options;
    options.allow_invalid_utf8 = true;  // one text cut within a character must not cost all the others
    json::error_code error;
    const json::value whole = json::parse(text, error, {}, options);
    if (error || !whole.is_object()) return false;
    for (const auto& [key, value] : whole.get_object()) {
        if (value.is_string()) {
            values[key] = std::string(value.get_string());
            continue;
        }
        const auto number = value.to_number<int32_t>(error);
        if (error) return false;
        values[key] = number;
    }
    return true;
}

void Preferences::KeepDamaged() {
    std::string aside;
    for (int n = 1; aside.empty() || files.FileExists(aside); ++n) aside = path + ".damaged" + std::to_string(n);
    const FileResult moved = files.Move(path, aside);
    LogError("The preferences in \"" + path + "\" cannot be read. All are at their defaults, the file " +
             (moved ? "is kept as \"" + aside + "\"" : "could not be kept"));
}

int32_t Preferences::GetInt(std::string_view key, int32_t otherwise) const {
    const auto at = values.find(key);
    const int32_t* value = at == values.end() ? nullptr : std::get_if<int32_t>(&at->second);
    return value ? *value : otherwise;
}

std::string Preferences::GetText(std::string_view key, std::string_view otherwise) const {
    const auto at = values.find(key);
    const std::string* value = at == values.end() ? nullptr : std::get_if<std::string>(&at->second);
    return value ? *value : std::string(otherwise);
}

void Preferences::Set(std::string_view key, Value value) {
    const auto at = values.find(key);
    if (at != values.end() && at->second == value) return;
    values.insert_or_assign(at, std::string(key), std::move(value));
    changed = true;
}

void Preferences::Delete(std::string_view key) {
    const auto at = values.find(key);
    if (at == values.end()) return;
    values.erase(at);
    changed = true;
}

bool Preferences::Flush() {
    if (!changed) return true;
    std::string text = "{";
    for (const auto& [key, value] : values) {
        text += text.size() > 1 ? ",\n  " : "\n  ";  // a line for each, for people who look into the file
        text += json::serialize(json::string(key)) + ": ";
        text += std::holds_alternative<int32_t>(value) ? std::to_string(std::get<int32_t>(value))
                                                       : json::serialize(json::string(std::get<std::string>(value)));
    }
    text += "\n}\n";
    const std::string fresh = path + ".temp";
    FileResult written = files.Write(fresh, text);
    if (written) written = files.Replace(fresh, path);
    if (!written) LogError("The preferences could not be written to \"" + path + "\": " + written.Name());
    changed = !written;
    return !changed;
}

}  // namespace engine
