#pragma once
#include <memory>
#include <string>

namespace Kelvane::Orvo {

class CardPack;

// Shows the ceremony in which the player opens a pack.
class CardPackOpeningUtilities {
public:
    // Afterwards the screen of missions opens again at that tab; 0: the first.
    static void OpenCardPackWithCeremony(const std::string& packId, int32_t missionViewTabToReopen);
    static void RequestCeremony(const std::shared_ptr<CardPack>& pack);  // of a pack that is open already
};

}  // namespace Kelvane::Orvo
