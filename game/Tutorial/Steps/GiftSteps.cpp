// Steps that give what the next ones need. The screen of the lessons waits for the ceremony.
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Player/Reward.h"
#include "game/Shop/Shop.h"
#include "game/Tutorial/TutorialActions.h"
#include "game/Tutorial/TutorialStep.h"
#include "game/Tutorial/TutorialTypes.h"

namespace Kelvane::Orvo {
namespace {

// For those who wait for the end of a pack that the player has already.
void TellPackIsOpen() { EventSystem::Dispatch<TutorialEvent::Tutorial>("FinishOpenPack"); }

void GivePack(const std::string& pack) {
    if (CardInventory::Instance()->IsOwnedCardsOfPack(pack)) return TellPackIsOpen();
    Reward{.cardPacks = {pack}}.Give(RewardOrigin::Gift);
}
// Copies of the merry-go-round, for who has too few to upgrade it.
void GiveUpgradePack(const std::string& pack) {
    const auto ride = CardInventory::Instance()->GetOwnedCardById("Flat_MerryGoRound");
    if (ride && ride->IsUpgradable()) return TellPackIsOpen();
    Reward{.cardPacks = {pack}}.Give(RewardOrigin::Gift);
}
// With the coins that the coaster costs: it is a gift, also for who has saved some.
void GiveCoasterPack(const std::string& pack) {
    const auto card = CardDatabase::GetCardByIdentificationName("Wooden_BYO");
    Reward gift{.money = {{CurrencyTypeEnum::Coin, card ? card->GetPlacingCost(false) : 0}}};
    if (!CardInventory::Instance()->IsOwnedCardsOfPack(pack)) gift.AddCardPacks(pack);
    gift.Give(RewardOrigin::Gift);
}
void GiveFairPack(const std::string& pack) {
    constexpr int32_t CARDS = 20, HEARTS = 6;
    if (Shop::IsPackPurchased(pack)) return TellPackIsOpen();
    Shop::AddPurchasedPack(pack);
    Reward{.money = {{CurrencyTypeEnum::Heart, HEARTS}}, .cards = {{"Flat_MerryGoRound", CARDS}}}.Give(RewardOrigin::Gift);
}
template <CurrencyTypeEnum CURRENCY, uint64_t AMOUNT>
void GiveMoney(const std::string&) {
    Reward{.money = {{CURRENCY, AMOUNT}}}.Give(RewardOrigin::Gift);
}

// The step is about a pack that the player does not need.
engine::Task<> SkipIfOwned(TutorialStep& step, std::string pack) {
    if (CardInventory::Instance()->IsOwnedCardsOfPack(pack)) step.Finish();
    co_return;
}

const bool added[] = {
    TutorialActions::Add("GivePackTutorial03", {.now = GiveUpgradePack, .argument = "Pack_Tutorial_03", .isGift = true}),
    TutorialActions::Add("GivePackTutorial07", {.now = GiveCoasterPack, .argument = "Pack_Tutorial_07", .isGift = true}),
    TutorialActions::Add("GivePackTutorial09", {.now = GivePack, .argument = "Pack_Tutorial_09", .isGift = true}),
    TutorialActions::Add("GivePackTutorialMaintenance", {.now = GivePack, .argument = "Pack_Tutorial_Maintenance", .isGift = true}),
    TutorialActions::Add("GivePackTutorialFair", {.now = GiveFairPack, .argument = "Pack_Tutorial_Fair", .isGift = true}),
    TutorialActions::Add("GivePlayerTicketsForShop", {.now = GiveMoney<CurrencyTypeEnum::Ticket, 20>, .isGift = true}),
    TutorialActions::Add("GivePlayerCorpCoinsForStation", {.now = GiveMoney<CurrencyTypeEnum::CorpCoin, 100>, .isGift = true}),
    TutorialActions::Add("GiveHeatmapsTutorialReward", {.now = GiveMoney<CurrencyTypeEnum::Coin, 50'000>, .isGift = true}),
    TutorialActions::Add("ForceNextStepFinishOpenPack", {.now = [](const std::string&) { TellPackIsOpen(); }}),
    TutorialActions::Add("IfNotOwnNeededCardsOfPack07", {.run = SkipIfOwned, .argument = "Pack_Tutorial_07"}),
    TutorialActions::Add("SkipCardPackStepWhenOwnThreeColorCards", {.run = SkipIfOwned, .argument = "Pack_3_Colors"}),
};

}  // namespace
}  // namespace Kelvane::Orvo
