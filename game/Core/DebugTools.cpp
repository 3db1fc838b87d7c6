/*
 * Puts the host's UTC time, turned into local time, before a message for the engine's log; without
 * a running engine the message goes alone.
 */
#include "game/Core/DebugTools.h"

#include "engine/app/Engine.h"
#include "engine/core/Log.h"
#include "engine/core/TimeZone.h"

void Kelvane::Orvo::DebugTools::LogError(std::string_view message) {
    std::string line;
    if (engine::Engine::IsRunning())  // else there is no clock to read
        line = "[" + engine::ToText(engine::TimeZone::Local().ToLocal(engine::Engine::Get().GetHost().UtcNow())) + "] ";
    engine::LogError(line.append(message));
}
