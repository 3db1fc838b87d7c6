#pragma once
#include <functional>
#include <string>

#include "engine/core/DateTime.h"

namespace services {

// Installs every hosted service as one that stands inside this process. `backendFile` is the game backend's database, which belongs to
// none of the player's saves; `now` tells the servers' time. The neighbours are the pretend players who live there.
void InstallEmbeddedServices(const std::string& backendFile, std::function<engine::DateTime()> now, bool hasNeighbours = true);

}  // namespace services
