#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <variant>

namespace engine {

class Files;

// Small settings by key, each a text or a 32-bit integer (flags are 1 and 0). Setting one is cheap: the file is written by Flush, which
// the engine calls when the game is paused and when it quits.
class Preferences {
public:
    // Reads the file. A damaged one is kept beside it under another name, and all settings are at their defaults.
    explicit Preferences(Files& files, std::string path = "preferences.json");

    // `otherwise` when there is no such key, or when it holds the other kind.
    int32_t GetInt(std::string_view key, int32_t otherwise = 0) const;
    std::string GetText(std::string_view key, std::string_view otherwise = {}) const;
    void SetInt(std::string_view key, int32_t value) { Set(key, value); }
    void SetText(std::string_view key, std::string_view value) { Set(key, std::string(value)); }
    bool Has(std::string_view key) const { return values.contains(key); }
    void Delete(std::string_view key);

    // Writes the file if anything has changed. Answers false when that failed; the next call then tries again.
    bool Flush();

private:
    using Value = std::variant<int32_t, std::string>;
    void Set(std::string_view key, Value value);
    bool Read(std::string_view text);
    void KeepDamaged();

    Files& files;
    std::string path;
    std::map<std::string, Value, std::less<>> values;
    bool changed = false;
};

}  // namespace engine
