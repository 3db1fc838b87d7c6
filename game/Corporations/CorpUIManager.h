#pragma once
#include <string>

#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorporationTypes.h"

namespace Kelvane::Orvo {

// The way to the corporations' screens from everywhere else. Who may not go there yet is told why.
class CorpUIManager {
public:
    // The player's corporation. Without one, what there is to do: wait for the answer to an application, or found or join one.
    static void OpenCorp(CorpTab tab = CorpTab::Information);
    static void OpenCorpMall();
    static void CreateOrJoinCorp();

    // What the screens have in common once the player has come into one, or gone: all that it has outdated closes.
    static void OnJoined(CorpMembership::Joined how);
    static void OnLeft(const std::string& corporationName);
};

}  // namespace Kelvane::Orvo
