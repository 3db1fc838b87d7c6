/*
 * Carries cards from packs opened in a Scenario or Water park over to the main park. Note adds
 * them to the account's boughtAway list under their names, and the step registered below reads
 * that list when the main park is entered, gives what the game knows and keeps the rest for
 * another time.
 */
#include "game/Cardulum/Packs/BoughtCards.h"

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/Account.h"
#include "game/Player/Reward.h"

namespace Kelvane::Orvo {

void BoughtCards::Note(const std::vector<std::shared_ptr<CardPack>>& packs) {
    if (!SystemManager::IsIn(Parks::Scenario | Parks::Water)) return;
    // Works on a copy that already holds the earlier entries, so packs opened one after the other
    // add up.
    std::vector<AccountSaveData::CardCopies> bought = Account::Instance()->GetRecord().boughtAway;
    for (const auto& pack : packs)
        for (const Card& card : pack->GetCards())
            if (card.remainingAmount > 0) bought.push_back({card.entityData->identificationName, card.remainingAmount});
    Account::Instance()->Set(&AccountSaveData::boughtAway, std::move(bought));
}

static const bool given = ParkStartUp::Add(ParkStage::Entered, 31, Parks::Main, [](ParkManager&) {
    const auto pack = engine::Make<CardPack>();
    pack->locId = "card_pack__bought_away";
    std::vector<AccountSaveData::CardCopies> unknown;  // wait until the game knows them again
    Reward packs;                                      // that it didn't know when they were given
    for (const AccountSaveData::CardCopies& bought : Account::Instance()->GetRecord().boughtAway) {
        const auto card = CardDatabase::GetCardByIdentificationName(bought.card);
        // An entry may name a pack instead of a card, so both are tried before it counts as
        // unknown. A Color card that is already owned matches no branch and is dropped.
        if (!card && CardPack::GetCardPackOfPackId(bought.card))
            packs.AddCardPacks(bought.card, bought.copies);
        else if (!card)
            unknown.push_back(bought);
        else if (card->cardType != CardTypeEnum::Color || !card->IsCardOwned())
            pack->AddCard(card, bought.copies);
    }
    // Replaces the list before anything is handed out, so entries given now aren't there at the
    // next entry.
    Account::Instance()->Set(&AccountSaveData::boughtAway, std::move(unknown));
    if (!packs.IsEmpty()) packs.Give(RewardOrigin::Reward);
    if (pack->GetCards().empty()) return;
    pack->OpenPack(false, *CardInventory::Instance());
    CardInventory::StartOpenPackCeremony(pack, {.waitsForFreeScreen = true});
});

}  // namespace Kelvane::Orvo
