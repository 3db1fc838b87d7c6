/*
 * Cuts a short model name out of the name of a graphics device. Each platform's method looks for a
 * known mark and passes the whole name to a parser, which tries each place where the mark occurs
 * until the text behind it has the expected form. If none has, HandleUnknownGraphicsDevice reports
 * the name and returns UNKNOWN_VERSION. Names without a known mark get the same answer with no
 * report.
 */
#include "game/Core/Device/GPUVersionUtils.h"

#include "engine/core/Format.h"
#include "engine/core/PerRun.h"
#include "engine/core/Text.h"
#include "game/Analytics/GameErrorSender.h"

namespace Kelvane::Orvo {
namespace {

// Shared by all the parsers on both platforms, so one unknown name uses up the report for the
// others too.
engine::PerRun<GameErrorSender> UnknownGPUErrorSender(GameErrorSender(1));

constexpr std::string_view ADRENO_IDENTIFIER = "Adreno", MALI_IDENTIFIER = "Mali";

bool Has(std::string_view name, std::string_view fragment) { return name.find(fragment) != name.npos; }
bool IsDigit(char c) { return c >= '0' && c <= '9'; }
bool IsWordPart(char c) { return IsDigit(c) || (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || c == '_'; }
bool IsBlank(char c) { return c == ' ' || (c >= '\t' && c <= '\r'); }

template <class Test>
std::string_view Run(std::string_view text, Test test) {
    // Takes the leading characters that pass the test: "640 v2" with IsDigit gives "640". The
    // result is empty when the first one fails, and it points into the text it was given.
    return text.substr(0, static_cast<size_t>(std::ranges::find_if_not(text, test) - text.begin()));
}

std::string HandleUnknownGraphicsDevice(std::string_view name) {
    UnknownGPUErrorSender->Send(GameErrorCode::Debug, engine::Format("Unknown GPU identifier: --{0}--", name));
    return std::string(GPUVersionUtils::UNKNOWN_VERSION);
}

// "Adreno (TM) 640": the number behind the mark.
std::string GetAdrenoVersionForDeviceName(std::string_view name) {
    for (size_t at = name.find(ADRENO_IDENTIFIER); at != name.npos; at = name.find(ADRENO_IDENTIFIER, at + 1)) {
        const std::string_view rest = name.substr(at + ADRENO_IDENTIFIER.size());
        // The six characters are a blank, "(TM)" and a blank. The size is tested first because
        // rest[5] is read. "Adreno (TM) 640" gives "Adreno640"; "Adreno 640" has no mark and is
        // reported.
        if (rest.size() >= 6 && IsBlank(rest[0]) && rest.substr(1, 4) == "(TM)" && IsBlank(rest[5]))
            return std::string(ADRENO_IDENTIFIER).append(Run(rest.substr(6), IsDigit));
    }
    return HandleUnknownGraphicsDevice(name);
}

// "Mali-G76 MC4": one character and the digits that follow.
std::string GetMaliVersionForDeviceName(std::string_view name) {
    for (size_t at = name.find("Mali-"); at != name.npos; at = name.find("Mali-", at + 1)) {
        const std::string_view rest = name.substr(at + 5);
        if (rest.empty() || rest[0] == '\n') continue;
        // The first character may be a letter or a digit: "Mali-G76 MC4" gives "MaliG76" and
        // "Mali-450" gives "Mali450".
        return std::string(MALI_IDENTIFIER).append(rest.substr(0, 1)).append(Run(rest.substr(1), IsDigit));
    }
    return HandleUnknownGraphicsDevice(name);
}

// "Apple A12 GPU": the word behind "Apple".
std::string GetASeriesVersionForDeviceName(std::string_view name) {
    for (size_t at = name.find("Apple"); at != name.npos; at = name.find("Apple", at + 1)) {
        const std::string_view rest = name.substr(at + 5);
        // The word runs on through letters, so "Apple A12X GPU" gives "A12X". A digit must follow
        // the "A", so "Apple M1" is reported as unknown.
        if (rest.size() >= 3 && IsBlank(rest[0]) && rest[1] == 'A' && IsDigit(rest[2])) return std::string(Run(rest.substr(1), IsWordPart));
    }
    return HandleUnknownGraphicsDevice(name);
}

}  // namespace

std::string GPUVersionUtils::GetAndroidGPUVersion(std::string_view graphicsDeviceName) {
    if (Has(graphicsDeviceName, ADRENO_IDENTIFIER)) return GetAdrenoVersionForDeviceName(graphicsDeviceName);
    if (Has(graphicsDeviceName, MALI_IDENTIFIER)) return GetMaliVersionForDeviceName(graphicsDeviceName);
    for (const std::string_view family : {"GeForce", "Radeon"})  // of computers; any of them will do
        if (Has(graphicsDeviceName, family)) return std::string(family);
    return std::string(UNKNOWN_VERSION);
}

std::string GPUVersionUtils::GetIOSGPUVersion(std::string_view graphicsDeviceName) {
    // Tested before the "A", so that a PowerVR name never reaches the parser for Apple names.
    if (Has(graphicsDeviceName, "PowerVR")) return HandleUnknownGraphicsDevice(graphicsDeviceName);
    if (Has(graphicsDeviceName, "A")) return GetASeriesVersionForDeviceName(graphicsDeviceName);
    return std::string(UNKNOWN_VERSION);
}

}  // namespace Kelvane::Orvo
