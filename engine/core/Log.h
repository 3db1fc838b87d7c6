#pragma once
// The log: one line an entry, at three levels. Logging never throws, whatever the text holds.
#include <functional>
#include <string_view>

namespace engine {

enum class LogLevel { Info, Warning, Error };

void Log(std::string_view text);
void LogWarning(std::string_view text);
void LogError(std::string_view text);

// Hears every line in place of the standard error stream; an empty one gives it back. Tests watch the log through it.
using LogSink = std::function<void(LogLevel, std::string_view)>;
void SetLogSink(LogSink sink);

// Logs the exception being handled: "`what` failed: ...".
void LogFailure(std::string_view what);

// Runs `call` at one of the engine's borders: what it throws is logged with `what` and ends there. Answers whether it ended well.
template <class F>
bool Guarded(std::string_view what, F&& call) {
    try {
        call();
        return true;
    } catch (...) {
        LogFailure(what);
        return false;
    }
}

}  // namespace engine
