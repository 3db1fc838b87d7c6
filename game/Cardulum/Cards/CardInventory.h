#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "game/Cardulum/Cards/CardInventoryTypes.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

class CardPack;
class OwnedCard;

// What a recap shows that the player has received.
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

// The player's cards in the open park. It belongs to the park and is made at first use.
class CardInventory final : public engine::Object, public ManagerOnDemand<CardInventory, Lifetime::Park> {
public:
    using RecapCeremonyParameters = Kelvane::Orvo::RecapCeremonyParameters;

    static bool IsInstantiated() { return HasInstance(); }

    const std::vector<std::shared_ptr<OwnedCard>>& Cards() const { return cards; }
    bool AddCard(const std::shared_ptr<OwnedCard>& cardToAdd);                                 // false for a card that is owned already
    std::shared_ptr<OwnedCard> GetOwnedCardById(const std::string& identificationName) const;  // or none
    bool Contains(const std::string& identificationName) const { return GetOwnedCardById(identificationName) != nullptr; }
    // Whether the player has every card that the pack would give. True for an unknown pack, with an error line.
    bool IsOwnedCardsOfPack(const std::string& packId) const;
    int32_t GetNumberOfColorCardsOwned() const;
    void SaveCardInventory();
    static void Dispose() { LetGo(); }

private:
    std::vector<std::shared_ptr<OwnedCard>> cards;
};

}  // namespace Kelvane::Orvo
