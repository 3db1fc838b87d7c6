#include "engine/core/Log.h"

#include <cstdio>
#include <exception>
#include <mutex>
#include <string>

namespace engine {
namespace {

// Workers log too, so both the sink and the stream are behind one lock. Left standing at exit: static objects may still log.
std::recursive_mutex& Lock() {
    static auto* lock = new std::recursive_mutex;
    return *lock;
}
LogSink& Sink() {
    static auto* sink = new LogSink;
    return *sink;
}

void Write(LogLevel level, std::string_view text) {
    const std::lock_guard guard(Lock());
    if (const LogSink sink = Sink()) {
        sink(level, text);
        return;
    }
    const char* mark = level == LogLevel::Error ? "error: " : level == LogLevel::Warning ? "warning: " : "";
    std::fprintf(stderr, "%s%.*s\n", mark, static_cast<int>(text.size()), text.data());
}

}  // namespace

void Log(std::string_view text) { Write(LogLevel::Info, text); }
void LogWarning(std::string_view text) { Write(LogLevel::Warning, text); }
void LogError(std::string_view text) { Write(LogLevel::Error, text); }

void SetLogSink(LogSink sink) {
    const std::lock_guard guard(Lock());
    Sink() = std::move(sink);
}

void LogFailure(std::string_view what) {
    try {
        throw;
    } catch (const std::exception& e) {
        LogError(std::string(what) + " failed: " + e.what());
    } catch (...) {
        LogError(std::string(what) + " failed");
    }
}

}  // namespace engine
