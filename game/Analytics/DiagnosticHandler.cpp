/*
 * Keeps one function for each name and calls them all anew on every SetMetadata or Describe, so
 * the values are those of that moment. Each call is guarded on its own: one that throws loses only
 * its own value or line, and the rest still follow.
 */
#include "game/Analytics/DiagnosticHandler.h"

#include "engine/core/Log.h"
#include "services/CrashReports/CrashReports.h"

namespace Kelvane::Orvo {

void DiagnosticHandler::Register(const std::string& eventName, GetParameter getParameterFunction) {
    parameters[eventName] = std::move(getParameterFunction);
}

void DiagnosticHandler::SetMetadata() const {
    for (const auto& [name, getParameter] : parameters)
        engine::Guarded("the crash reports' value \"" + name + "\"",
                        [&] { services::CrashReports::Instance().SetMetadata(name, getParameter().ToText()); });
}

std::string DiagnosticHandler::Describe() const {
    std::string lines;
    for (const auto& [name, getParameter] : parameters)
        engine::Guarded("describing \"" + name + "\"", [&] { lines += name + ": " + getParameter().ToText() + "\n"; });
    return lines;
}

}  // namespace Kelvane::Orvo
