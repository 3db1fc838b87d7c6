#pragma once
#include "engine/records/Reflect.h"

// Describes a kind of card with the fields that it adds to its base. Stands outside all namespaces.
#define REFLECT_CARD(T, Base, ...)                       \
    REFLECT(Kelvane::Orvo::T __VA_OPT__(, ) __VA_ARGS__) \
    REFLECT_BASE(Kelvane::Orvo::T, Kelvane::Orvo::Base)  \
    REFLECT_ROW(Kelvane::Orvo::T)
// The same for a kind whose table is known by it.
#define REFLECT_CARD_OF_TABLE(T, Base, tableKey, ...)    \
    REFLECT(Kelvane::Orvo::T __VA_OPT__(, ) __VA_ARGS__) \
    REFLECT_BASE(Kelvane::Orvo::T, Kelvane::Orvo::Base)  \
    REFLECT_ROW(Kelvane::Orvo::T, .table = tableKey)
