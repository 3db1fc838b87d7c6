#pragma once
#include <cstdint>
#include <string>

#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

enum class CardRarityEnum : int32_t;
struct CorpCardRequest;

// Knows the player's corporation: its members, its mall and its chat.
class CorporationManager final : public engine::Object, public Manager<CorporationManager> {
public:
    // ---- For the cards and the build menu. There is no corporation yet.
    static bool IsCorpFeatureActive() { return false; }
    static bool IsGroupBetaAvailableForPlayer() { return false; }
    static bool IsCorpMallCard(const std::string& /*identificationName*/) { return false; }  // its mall sells it
    static bool IsCardRarityAvailableToDonate(CardRarityEnum) { return false; }

    bool IsMember() const { return !playerGroupID.empty(); }
    // Opens the corporation's screen, which asks the members. Answers whether they can be asked.
    bool RequestCard(const CorpCardRequest& request);

    std::string playerGroupID;  // the player's corporation; empty: none
};

}  // namespace Kelvane::Orvo
