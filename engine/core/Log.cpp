#include "engine/core/Log.h"

#include <cstdio>
#include <exception>
#include <mutex>
#include <string>

#include "engine/core/RecentLog.h"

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

std::string& Recent() {
    static auto* lines = new std::string;
    return *lines;
}

// Cut now and then, not with each line, so that logging stays cheap.
void Remember(std::string_view mark, std::string_view text) {
    constexpr size_t MOST = 15000, KEPT = 14000;
    std::string& lines = Recent();
    lines.append(mark).append(text).append("\n");
    if (lines.size() > MOST) lines.erase(0, lines.size() - KEPT);
}

void Write(LogLevel level, std::string_view text) {
    const std::lock_guard guard(Lock());
    const char* mark = level == LogLevel::Error ? "error: " : level == LogLevel::Warning ? "warning: " : "";
    Remember(mark, text);
    if (const LogSink sink = Sink()) {
        sink(level, text);
        return;
    }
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

std::string RecentLog() {
    const std::lock_guard guard(Lock());
    return Recent();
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
