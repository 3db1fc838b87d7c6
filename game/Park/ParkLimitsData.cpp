/*
 * Ties three plain records to the tables that hold their rows, and names the fields that
 * reflection can reach in them.
 */
#include "game/Park/ParkLimitsData.h"

REFLECT(Kelvane::Orvo::MaxParkValue, value)
REFLECT_ROW(Kelvane::Orvo::MaxParkValue, .table = "MaxParkValue")
REFLECT(Kelvane::Orvo::ParkEntitiesLimitation, maxEntities)
REFLECT_ROW(Kelvane::Orvo::ParkEntitiesLimitation, .table = "ParkLimitation")
REFLECT(Kelvane::Orvo::ParkStartingResources, id, softCurrency, hardCurrency, fameCurrency)
REFLECT_ROW(Kelvane::Orvo::ParkStartingResources, .table = "GameStartResources")
