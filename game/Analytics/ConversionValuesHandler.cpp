#include "game/Analytics/ConversionValuesHandler.h"

#include "game/Core/NotBuiltYet.h"

void Kelvane::Orvo::ConversionValuesHandler::Initialize() { NOT_BUILT_YET("telling advertising partners of the first steps"); }
