#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "engine/core/Callback.h"
#include "game/ViewManager/ScreenTurns.h"

namespace Kelvane::Orvo {

class CardPack;
class OwnedCard;

// The data of UIEvent::OpenPackPressed: a pack that has come to the player.
struct OpenPackCeremonyParameters {
    std::shared_ptr<CardPack> pack;
    bool delayCeremony = false;    // it waits for a free screen
    bool needOpenPack = false;     // its cards are not the player's yet
    bool openPackMission = false;  // opening it counts for the missions
    bool isFromWebStore = false;
};

// What a recap shows that the player has received. A pack in it is opened in the ceremony after it.
struct RecapCeremonyParameters {
    std::shared_ptr<CardPack> cardPack;
    uint64_t coins = 0;
    int32_t tickets = 0, xp = 0, hearts = 0;
    uint64_t fame = 0, corpCoins = 0;
    uint16_t quintoraTokens = 0;
    uint64_t stampCommon = 0, stampRare = 0, stampEpic = 0;
    std::string seasonPass;
    bool isFromWebStore = false;
};

// Why the player has received it: the recap says so.
enum class RecapKind : int32_t { Purchase, Gift, Reward };

// How a pack is shown.
struct PackCeremonyOptions {
    bool waitsForFreeScreen = false;  // it has time: lessons and the celebration of a new level come first
    bool answersTouch = false;        // it comes over the screen on which the player has just asked for it
    bool isFromWebStore = false;
    bool isFreePackCeremony = false;     // the free pack of the day: a second one may be offered at the end
    int32_t missionViewTabToReopen = 0;  // the tab at which the screen of missions opens again; 0: where it was, if it was open
};

// One ceremony that the player is owed, from the request until it has closed.
struct CeremonyRequest final : engine::Object {
    enum class Kind { Pack, Upgrade, Trade, Recap };

    Kind kind = Kind::Pack;
    std::shared_ptr<CardPack> pack;   // of Pack and Trade
    std::shared_ptr<OwnedCard> card;  // of Upgrade
    PackCeremonyOptions options;
    RecapKind recapKind = RecapKind::Purchase;
    RecapCeremonyParameters received;       // of Recap
    engine::Callback<OwnedCard&> onClosed;  // of Upgrade
    std::shared_ptr<const Turn> turn;       // until it has closed
};

}  // namespace Kelvane::Orvo
