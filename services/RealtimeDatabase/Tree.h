#pragma once
#include <string>

#include "engine/records/Json.h"
#include "services/Storage/Database.h"

namespace services {

// The realtime database's tree in the services' file. Names stand in a path with "/" between them; null is nothing.
engine::Json ReadTree(Database& data, const std::string& path);
void WriteTree(Database& data, const std::string& path, const engine::Json& value);

}  // namespace services
