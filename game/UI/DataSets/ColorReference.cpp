/*
 * Defines the tables that give a card rarity or a season its colour. The rarities take theirs from
 * the header's constants, so a change there reaches both.
 */
#include "game/UI/DataSets/ColorReference.h"

namespace Kelvane::Orvo::ColorReference {

// Filled at program start, so static initialisers in other files cannot rely on it.
const std::map<CardRarityEnum, Color> CARD_COLORS{{CardRarityEnum::Common, CARD_COLOR_COMMON},
                                                  {CardRarityEnum::Rare, CARD_COLOR_RARE},
                                                  {CardRarityEnum::Epic, CARD_COLOR_EPIC},
                                                  {CardRarityEnum::Legendary, CARD_COLOR_LEGENDARY}};

// Has only the season filters as keys; use find for others, as at() throws.
const std::map<FilterEnum, Color> QUINTORA_SEASON_COLORS{
    {FilterEnum::QuintoraSeasonYellow, {0.9f, 0.81f, 0.05f, 1}}, {FilterEnum::QuintoraSeasonOrange, {0.97f, 0.6f, 0.09f, 1}},
    {FilterEnum::QuintoraSeasonGreen, {0.48f, 0.89f, 0.14f, 1}}, {FilterEnum::QuintoraSeasonLightBlue, {0.28f, 0.84f, 0.95f, 1}},
    {FilterEnum::QuintoraSeasonBlue, {0.35f, 0.73f, 0.96f, 1}},  {FilterEnum::QuintoraSeasonPurple, {0.68f, 0.2f, 0.97f, 1}}};

}  // namespace Kelvane::Orvo::ColorReference
