#pragma once
#include <cstdint>
#include <string>

#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

enum class CardRarityEnum : int32_t;

// Knows the player's corporation: its members, its mall and its chat.
class CorporationManager final : public engine::Object, public Manager<CorporationManager> {
public:
    // ---- For the cards and the build menu. There is no corporation yet.
    static bool IsCorpFeatureActive() { return false; }
    static bool IsGroupBetaAvailableForPlayer() { return false; }
    static bool IsCorpMallCard(const std::string& /*identificationName*/) { return false; }  // its mall sells it
    static bool IsCardRarityAvailableToDonate(CardRarityEnum) { return false; }
};

}  // namespace Kelvane::Orvo
