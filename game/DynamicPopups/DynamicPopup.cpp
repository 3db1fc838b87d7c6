/*
 * Reflects DynamicPopup as a component with no fields of its own.
 */
#include "game/DynamicPopups/DynamicPopup.h"

REFLECT(Kelvane::Orvo::DynamicPopup)
