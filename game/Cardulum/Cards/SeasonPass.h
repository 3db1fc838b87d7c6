#pragma once
#include "engine/core/DateTime.h"
#include "game/Cardulum/Cards/BaseCardData.h"

namespace Kelvane::Orvo {

class SeasonalManager;

// The pass of one season: "SeasonPass_Summer_2024_07". The store sells it as "SeasonPass_NonRenew_Summer_2024_07".
struct SeasonPass : BaseCardData {
    REFLECTED;
    static constexpr const char* EXAMPLE = "SeasonPass_NonRenew_<Season>_<yyyy>_<mm>";
    // What stands before "_<Season>_<yyyy>_<mm>", anywhere in the text.
    static constexpr const char* CARD_MATCH = "SeasonPass";
    static constexpr const char* PRODUCT_ID_MATCH = "SeasonPass_NonRenew";
    enum ErrorCode : int32_t { NO_ERROR = 0, CARD_NAME_ERROR = 2, SEASON_NAME_ERROR = 3 };  // 1 and 4 are the season calendar's

    FilterEnum PassSeason() const;  // None for a name that is no pass
    bool IsValid(engine::DateTime dateTime, const SeasonalManager& seasonalManager, int32_t& errorCode, std::string& errorMessage) const;

    static bool TryGetSeasonMatchingStrings(std::string_view identificationName, std::string_view match, std::string& seasonString,
                                            std::string& yearString, std::string& monthString, int32_t& errorCode,
                                            std::string& errorMessage);
    static bool IsValid(std::string_view identificationName, std::string_view match, engine::DateTime validityDate,
                        const SeasonalManager& seasonalManager, int32_t& errorCode, std::string& errorMessage);
    static bool IsProductIdSeasonPass(std::string_view productId);
};

}  // namespace Kelvane::Orvo
