/*
 * Declares the reflected fields and the table of InfluencedCardTypesData.
 */
#include "game/Simulation/InfluencedCardTypesData.h"

REFLECT(Kelvane::Orvo::InfluencedCardTypesData, cardType, Influences)
REFLECT_ROW(Kelvane::Orvo::InfluencedCardTypesData, .table = "InfluencedCardTypesData")
