#pragma once
#include <string>

#include "game/Cardulum/Cards/CardEnums.h"

namespace Kelvane::Orvo {

class ParkEntity;
struct BaseCardData;

// What kind of entity something is, by its card. An entity without a card is of no kind.
namespace ParkEntityIdentityHelper {

bool IsEntertainerBooth(const ParkEntity* entity);
bool IsEntertainerBooth(const BaseCardData* entityData);
bool IsResto(const BaseCardData& cardData);
bool IsCoaster(const BaseCardData& cardData);
bool IsFlatRide(const BaseCardData& cardData);
bool IsProp(const ParkEntity& entity);
bool IsGiftTreeDecoration(const ParkEntity& entity);
bool IsCollectorBooth(const ParkEntity& entity);
bool IsLoveBirdShop(const ParkEntity& entity);
bool IsGiantWheel(const ParkEntity& entity);
bool IsRevenueBooster(const ParkEntity& entity);
bool IsNauseaReduction(const ParkEntity& entity);
bool IsQuintoraLegendary(const ParkEntity& entity);
bool IsCanadaFirework(const ParkEntity& entity);
bool IsDragonEntertainer(const ParkEntity& entity);
bool IsTrophy(const ParkEntity& entity);
bool IsQuintoraSeasonal(const ParkEntity& entity);

bool InfluencesOtherParkEntities(const ParkEntity& entity);
bool InfluencesPathTiles(const ParkEntity& entity);

// "Italian restaurant", as the info view says it. Empty for a flat ride without an intensity.
std::string GetParkEntityTypeNameForDisplay(const BaseCardData& entityCard);

}  // namespace ParkEntityIdentityHelper

}  // namespace Kelvane::Orvo
