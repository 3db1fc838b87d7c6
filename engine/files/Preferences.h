#pragma once
#include <atomic>
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <string>
#include <string_view>
#include <variant>

namespace engine {

class Files;

// Small settings by key, each a text or a 32-bit integer (flags are 1 and 0). Setting one is cheap: the file is written by Flush, which
// the engine calls when the game is paused and when it quits.
class Preferences {
public:
    // Reads the file. A damaged one is kept beside it under another name, and its second copy counts; without one all settings are at their
    // defaults.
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
    // For who can't wait for the disk: runs `change`, in which Flush() writes nothing, and gives the writing as closed work for a worker.
    std::function<bool()> PrepareFlush(const std::function<void()>& change);

private:
    // Shared with the workers. They may be done in another order than they were given their work: what is older is then not written.
    struct Writer {
        Writer(Files& files, std::string path) : files(files), path(std::move(path)) {}
        bool Write(const std::string& text, int version);
        Files& files;
        const std::string path;
        std::mutex lock;
        int written = 0;
        std::atomic<bool> hasFailed = false;
    };
    using Value = std::variant<int32_t, std::string>;
    void Set(std::string_view key, Value value);
    bool Read(std::string_view text);
    void KeepDamaged();
    std::string ToText() const;

    std::map<std::string, Value, std::less<>> values;
    std::shared_ptr<Writer> writer;
    int version = 0;
    bool changed = false, isPostponed = false;
};

}  // namespace engine
