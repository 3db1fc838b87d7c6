#pragma once
#include "engine/core/Task.h"

namespace Kelvane::Orvo {

// Deletes the player's account at the backend and all that this device has of it. The player types a word first. Once the backend was asked
// the game ends, however that went: only the next start can tell for sure what became of the account.
// A note on the device says when it is done.
class AccountDeletion {
public:
    static engine::Task<> Start();  // ends when the player has changed his mind, or where nobody can be asked. It outlives the settings
};

}  // namespace Kelvane::Orvo
