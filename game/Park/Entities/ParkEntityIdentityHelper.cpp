/*
 * Tells what kind of thing an entity or a card is, whether it influences other entities or path
 * tiles, and what its type is called on screen. Some answers come from the class of the card's
 * data, others from its cardType, filter or season, so a new kind must fit the test that its
 * question uses. The influence questions combine these with the entity's bricks, stats and own
 * checks. Nothing is kept between calls.
 */
#include "game/Park/Entities/ParkEntityIdentityHelper.h"

#include "game/Cardulum/Cards/AttractionData.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Cards/ServiceData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/L10N/Localization.h"
#include "game/L10N/LocalizationData.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Bricks/RealInfluenceBrick.h"
#include "game/Park/Entities/ParkEntity.h"

namespace Kelvane::Orvo::ParkEntityIdentityHelper {
namespace {

// One of these kinds or one that derives from it.
template <class... Kind>
bool Is(const ParkEntity& entity) {
    // The cast of a null card gives null, so an entity without a card is none of these kinds. With
    // several kinds, the first match ends the search.
    return (... || (dynamic_cast<const Kind*>(entity.card.get()) != nullptr));
}

}  // namespace

bool IsEntertainerBooth(const ParkEntity* entity) { return entity && IsEntertainerBooth(entity->card.get()); }
bool IsEntertainerBooth(const BaseCardData* entityData) { return dynamic_cast<const EntertainerData*>(entityData) != nullptr; }
bool IsResto(const BaseCardData& cardData) { return cardData.cardType == CardTypeEnum::Resto; }
bool IsCoaster(const BaseCardData& cardData) {
    // Both card types count as coasters, so comparing with just one of them would miss the other.
    return cardData.cardType == CardTypeEnum::Blueprint || cardData.cardType == CardTypeEnum::BYO;
}
bool IsFlatRide(const BaseCardData& cardData) { return cardData.cardType == CardTypeEnum::FlatRide; }
bool IsProp(const ParkEntity& entity) { return Is<PropData>(entity); }
bool IsGiftTreeDecoration(const ParkEntity& entity) { return Is<GiftTreePropData>(entity); }
bool IsCollectorBooth(const ParkEntity& entity) { return Is<CollectorBoothData>(entity); }
bool IsLoveBirdShop(const ParkEntity& entity) { return Is<LoveBirdShopData>(entity); }
bool IsGiantWheel(const ParkEntity& entity) { return Is<GiantWheelData>(entity); }
bool IsRevenueBooster(const ParkEntity& entity) {
    return Is<ParkEntityRevenueBoostData, RevenueBoostingPropData, RevenueBoostingRestoData, RevenueBoostingShopData>(entity);
}
bool IsNauseaReduction(const ParkEntity& entity) { return Is<NauseaReductionData>(entity); }
bool IsQuintoraLegendary(const ParkEntity& entity) { return Is<QuintoraLegendaryData>(entity); }
bool IsCanadaFirework(const ParkEntity& entity) { return Is<PropFireworkData>(entity); }
bool IsDragonEntertainer(const ParkEntity& entity) { return Is<DragonEntertainerData>(entity); }
// Told by the filter and not by the class, hence the separate test for a missing card.
bool IsTrophy(const ParkEntity& entity) { return entity.card && entity.card->filter == FilterEnum::Statue; }
bool IsQuintoraSeasonal(const ParkEntity& entity) {
    // Relies on the order of FilterEnum: all values from QuintoraSeasonYellow to Quintora count,
    // both ends included. Moving one of them, or putting another value between, changes the
    // answer.
    return entity.card && entity.card->seasonal >= FilterEnum::QuintoraSeasonYellow && entity.card->seasonal <= FilterEnum::Quintora;
}

bool InfluencesOtherParkEntities(const ParkEntity& entity) {
    // One reason is enough. The construction may be null and is tested before its bricks are asked
    // for. Since IsProp accepts derived classes, each kind of prop counts here.
    return (entity.parkEntityConstruction && entity.parkEntityConstruction->HasBrick(RealInfluenceBrick::TYPE)) || IsProp(entity) ||
           entity.IsMaintenance() || entity.IsInfoBooth() || IsCollectorBooth(entity) || IsGiantWheel(entity) ||
           IsDragonEntertainer(entity) || IsRevenueBooster(entity) || IsNauseaReduction(entity);
}
bool InfluencesPathTiles(const ParkEntity& entity) {
    int32_t bonus = 0;
    // Only the success of the call matters for FoodBonus; the amount isn't looked at. An entity
    // can answer yes here and above, as an info booth or a collector booth does.
    return entity.IsInfoBooth() || entity.IsJanitor() || entity.IsBathroom() || IsEntertainerBooth(&entity) || IsCollectorBooth(entity) ||
           entity.TryGetStatValue(StatEnum::FoodBonus, bonus) || IsGiftTreeDecoration(entity) || IsCanadaFirework(entity);
}

// Each language has its own order of the two words.
std::string GetParkEntityTypeNameForDisplay(const BaseCardData& entityCard) {
    const Localization* texts = Localization::Instance();
    // Empty without the texts, so a caller must be ready for a name of no length.
    if (!texts) return {};
    const std::string type = texts->GetLocalizedStringFromEnum<CardTypeToLocKey>(entityCard.cardType);
    if (IsResto(entityCard))
        return texts->GetFormatted("card__resto_type__word_order",
                                   texts->GetLocalizedStringFromEnum<FoodTypeToLocKey>(entityCard.GetFoodType()), type);
    // Kinds other than restos and flat rides have just the one word.
    if (!IsFlatRide(entityCard)) return type;
    int32_t intensity = 0;
    // A flat ride with no Intensity at its level gets an empty name. The value itself doesn't
    // enter the text, whose ride word comes from the filter.
    if (!entityCard.TryGetStatValue(StatEnum::Intensity, entityCard.GetLevel(), intensity)) return {};
    return texts->GetFormatted("card__ride_i_type__word_order", texts->GetLocalizedStringFromEnum<RideTypeLocKey>(entityCard.filter), type);
}

}  // namespace Kelvane::Orvo::ParkEntityIdentityHelper
