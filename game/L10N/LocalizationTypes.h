#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The languages of the game; the values are stored with the player's choice.
enum class Language : int32_t {
    English,
    French,
    PortugueseBr,
    German,
    Spanish,
    Dutch,
    Russian,
    Italian,
    Swedish,
    Korean,
    Japanese,
    Count,
    None,
    Base = English
};

// Another language was loaded.
enum class LocalizationEvent : int32_t { LanguageChanged };

}  // namespace Kelvane::Orvo
