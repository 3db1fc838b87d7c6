/*
 * Works out what the props around a ride add to it: decoration points, a revenue ratio and whether
 * certain props are near. Everything goes through GetProps, which asks InfluenceBrick for the
 * props that reach the entity. Nothing is stored, so each answer follows the props as they are at
 * the time of the call.
 */
#include "game/Park/Bricks/DecoratedBrick.h"

#include <algorithm>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/InfluenceBrick.h"
#include "game/Park/Bricks/PropBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityIdentityHelper.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<DecoratedBrick>();

static std::vector<ParkEntity*> GetProps(const ParkEntity& entity) {
    // Entities of other card types get an empty list, which makes every sum here 0 and every test
    // false.
    if (!DecoratedBrick::CanBeAffectedByProps(entity)) return {};
    return InfluenceBrick::GetInfluencersOf(entity, PropBrick::TYPE);
}
template <class Test>
static bool HasProp(const ParkEntity& entity, Test isMeant) {
    return std::ranges::any_of(GetProps(entity), [&](const ParkEntity* prop) { return isMeant(*prop); });
}

int32_t DecoratedBrick::Decoration() const {
    int32_t decoration = 0, bonus = 0;
    for (const ParkEntity* const prop : GetProps(Entity())) {
        decoration += prop->GetStatValue(StatEnum::Decoration);
        bonus += prop->GetStatValue(StatEnum::DecorationBonus);
    }
    // Only the plain decoration is capped, not the bonus. Props with 70 and 60 and a bonus of 15
    // give min(130, 100) + 15 = 115.
    return std::min(decoration, 100) + bonus;
}
std::optional<int32_t> DecoratedBrick::FindStat(StatEnum stat, int32_t) const {
    // The level plays no part, as the value comes from the props and not from this entity's card.
    return stat == StatEnum::DecorationInfluence ? std::optional(Decoration()) : std::nullopt;
}
float DecoratedBrick::GiftTreeBonusValue() const {
    int32_t percent = 0;
    for (const ParkEntity* const prop : GetProps(Entity()))
        if (ParkEntityIdentityHelper::IsGiftTreeDecoration(*prop)) percent += prop->GetStatValue(StatEnum::RevenueBonus);
    // Percentages are added up before the division: 10 and 15 give 0.25.
    return static_cast<float>(percent) / 100;
}
bool DecoratedBrick::IsInfluencedByGiftTreeProp() const { return HasProp(Entity(), &ParkEntityIdentityHelper::IsGiftTreeDecoration); }
bool DecoratedBrick::IsInfluencedByCanadaFireworkProp() const { return HasProp(Entity(), &ParkEntityIdentityHelper::IsCanadaFirework); }

bool DecoratedBrick::CanBeAffectedByProps(const ParkEntity& entity) {
    // An entity without a card counts as None and so is not affected.
    const CardTypeEnum type = entity.card ? entity.card->cardType : CardTypeEnum::None;
    return type == CardTypeEnum::BYO || type == CardTypeEnum::FlatRide || type == CardTypeEnum::Station;
}

}  // namespace Kelvane::Orvo
