#pragma once
#include <cstdint>
#include <string>

#include "services/PlayFab/Backend.h"

namespace services {

// Kinds of messages
constexpr int64_t CARDS_RECEIVED = 4, INVITATION = 5, APPLICATION_ACCEPTED = 7;

// Puts a message into a player's mailbox, past the rules for what players write to each other.
void Deliver(Caller& caller, const std::string& player, int64_t type, const std::string& title, const std::string& content);

}  // namespace services
