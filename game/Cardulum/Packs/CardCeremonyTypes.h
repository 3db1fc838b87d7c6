#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "game/Player/RewardTypes.h"
#include "game/Player/WalletTypes.h"
#include "game/ViewManager/ScreenTurns.h"

namespace Kelvane::Orvo {

class CardPack;
class OwnedCard;

// The data of UIEvent::OpenPackPressed: the pack that the player sees now. Its cards are the player's already.
struct OpenPackCeremonyParameters {
    std::shared_ptr<CardPack> pack;
};

// What a recap shows that the player has received. The packs in it are opened in the ceremonies after it.
struct RecapCeremonyParameters {
    std::vector<std::shared_ptr<CardPack>> packs;
    std::map<CurrencyTypeEnum, uint64_t> money;
    int32_t xp = 0;
    std::string seasonPass;  // its card pack, which is not opened
    bool isFromWebStore = false;
};

// How a pack is shown.
struct PackCeremonyOptions {
    bool waitsForFreeScreen = false;  // it has time: lessons and the celebration of a new level come first
    bool answersTouch = false;        // it comes over the screen on which the player has just asked for it
    bool isFromWebStore = false;
    bool isFreePackCeremony = false;  // the free pack of the day: a second one may be offered at the end
};

// One ceremony that the player is owed, from the request until it has closed.
struct CeremonyRequest final : engine::Object {
    enum class Kind { Pack, Upgrade, Trade, Recap };

    Kind kind = Kind::Pack;
    std::shared_ptr<CardPack> pack;   // of Pack and Trade
    std::shared_ptr<OwnedCard> card;  // of Upgrade
    PackCeremonyOptions options;
    RewardOrigin origin = RewardOrigin::Purchase;  // of Recap and Trade
    RecapCeremonyParameters received;              // of Recap
    engine::Callback<OwnedCard&> onClosed;         // of Upgrade
    std::shared_ptr<const Turn> turn;              // until it has closed
    bool isOfMainPark = false;                     // its cards belong there
};

}  // namespace Kelvane::Orvo
