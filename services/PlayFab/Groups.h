#pragma once
#include <string>

#include "services/PlayFab/Backend.h"

namespace services {

// What other features ask of the groups.
std::string GroupOf(Database& data, const std::string& player);  // empty: in none
bool IsMember(Database& data, const std::string& group, const std::string& player);
// Out of his group, if he is in one. Who stays gets a new administrator if need be, and an empty group goes.
void LeaveGroup(Caller& caller, const std::string& player);

}  // namespace services
