/*
 * Keeps settings in a sorted map and as JSON on disk. The constructor fills the map from the file
 * or from its second copy. Later changes touch the map alone and raise `changed`; PrepareFlush
 * turns the map into text with a version number, and Writer puts that text on disk, at once for
 * Flush or later on a worker. A failed write comes back through `hasFailed`, which the next
 * PrepareFlush takes for a change.
 */
#include "engine/files/Preferences.h"

#include <boost/json.hpp>

#include "engine/core/Log.h"
#include "engine/files/Files.h"

namespace engine {
namespace json = boost::json;

static std::string SecondCopyOf(const std::string& path) { return path + ".old"; }

Preferences::Preferences(Files& files, std::string path) : writer(std::make_shared<Writer>(files, std::move(path))) {
    std::string text;
    const FileResult read = files.Read(writer->path, text);
    if (read && Read(text)) return;
    // Read may have filled in some settings before it met a bad one, and they must not mix with
    // those of the second copy.
    values.clear();
    const bool hasCopy = files.FileExists(SecondCopyOf(writer->path)) && files.Read(SecondCopyOf(writer->path), text) && Read(text);
    if (!hasCopy) values.clear();
    // The next Flush then writes the main file anew, even if no setting is touched.
    changed = hasCopy;
    if (read != FileResult::Missing) KeepDamaged();
}

// Answers false when the text is not what Flush writes.
bool Preferences::Read(std::string_view text) {
    json::parse_options options;
    options.allow_invalid_utf8 = true;  // one text cut within a character must not cost all the others
    json::error_code error;
    const json::value whole = json::parse(text, error, {}, options);
    if (error || !whole.is_object()) return false;
    // One value that is neither a text nor a whole number of 32 bits, such as 1.5, true or
    // 3000000000, fails the whole text.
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
    Files& files = writer->files;
    const std::string& path = writer->path;
    std::string aside;
    // Move needs a free name: with "preferences.json.damaged1" taken, the second round tries
    // "preferences.json.damaged2".
    for (int n = 1; aside.empty() || files.FileExists(aside); ++n) aside = path + ".damaged" + std::to_string(n);
    const FileResult moved = files.Move(path, aside);
    LogError("The preferences in \"" + path + "\" cannot be read. " +
             (values.empty() ? "All are at their defaults" : "Their second copy counts") + ", the file " +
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
    // The same value again leaves `changed` alone and so costs no write.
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

std::string Preferences::ToText() const {
    std::string text = "{";
    for (const auto& [key, value] : values) {
        text += text.size() > 1 ? ",\n  " : "\n  ";  // a line for each, for people who look into the file
        text += json::serialize(json::string(key)) + ": ";
        text += std::holds_alternative<int32_t>(value) ? std::to_string(std::get<int32_t>(value))
                                                       : json::serialize(json::string(std::get<std::string>(value)));
    }
    return text + "\n}\n";
}

bool Preferences::Flush() {
    return isPostponed || PrepareFlush([] {})();
}

std::function<bool()> Preferences::PrepareFlush(const std::function<void()>& change) {
    isPostponed = true;
    change();
    isPostponed = false;
    changed |= writer->hasFailed.exchange(false);
    if (!std::exchange(changed, false)) return [] { return true; };
    // The work has its own text and shares the writer. Later settings don't reach it, and it may
    // outlive this object, though not the Files behind it.
    return [writer = writer, text = ToText(), version = ++version] { return writer->Write(text, version); };
}

bool Preferences::Writer::Write(const std::string& text, int version) {
    // All writes share one temporary file, so two workers at once would mix their texts in it.
    const std::lock_guard guard(lock);
    // If 2 is on disk before 1 gets its turn, 1 < 2 and the older text counts as done.
    if (version < written) return true;
    const std::string fresh = path + ".temp";
    FileResult result = files.Write(fresh, text);
    if (result) result = files.Replace(fresh, path);
    if (result) {
        written = version;
        // Comes after the main file is whole in its place, so an interruption here harms no more
        // than the copy.
        files.Write(SecondCopyOf(path), text);
    } else {
        LogError("The preferences could not be written to \"" + path + "\": " + result.Name());
    }
    hasFailed = !result;
    return static_cast<bool>(result);
}

}  // namespace engine
