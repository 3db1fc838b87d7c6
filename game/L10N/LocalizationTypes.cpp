/*
 * Registers the members of the two enumerations by name, repeating the lists of the header.
 */
#include "game/L10N/LocalizationTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::Language, English, French, PortugueseBr, German, Spanish, Dutch, Russian, Italian, Swedish, Korean, Japanese,
             Count, None, Base)
REFLECT_ENUM(Kelvane::Orvo::LocalizationEvent, LanguageChanged)
