/*
 * Finds the season of a wheel's prize by looking up the card or pack that the slot names. The kind
 * of reward decides how the slot's name is read.
 */
#include "game/Park/Landmarks/CasinoUtils.h"

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Park/Landmarks/SpinWheel.h"

namespace Kelvane::Orvo {

FilterEnum CasinoUtils::GetCasinoRewardSeason(const SpinWheelSlot& rewardSlot) {
    switch (rewardSlot.rewardType) {
        case RewardEnum::CardPack:
        case RewardEnum::CardPackSpecial:
            return GetCardPackSeason(rewardSlot.identificationName);
        case RewardEnum::Card:
        case RewardEnum::NewCard:
            return GetCardSeason(rewardSlot.identificationName);
        // Other rewards have no card or pack to look up.
        default:
            return FilterEnum::None;
    }
}
FilterEnum CasinoUtils::GetCardSeason(const std::string& cardID) {
    // An empty name is not looked up; like an unknown card, it yields None.
    const auto card = cardID.empty() ? nullptr : CardDatabase::GetCardByIdentificationName(cardID);
    return card ? card->seasonal : FilterEnum::None;
}
FilterEnum CasinoUtils::GetCardPackSeason(const std::string& packID) {
    const auto pack = CardPack::GetCardPackOfPackId(packID);
    // An unknown pack yields None too.
    return pack ? pack->season : FilterEnum::None;
}

}  // namespace Kelvane::Orvo
