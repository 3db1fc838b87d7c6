#include "game/Cardulum/Cards/SeasonPass.h"

#include <algorithm>

#include "engine/core/Format.h"
#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/ReflectCard.h"
#include "game/Seasonal/SeasonalManager.h"

REFLECT_CARD(SeasonPass, BaseCardData)

namespace Kelvane::Orvo {
namespace {

struct PassName {
    std::string_view season, year, month;
};

bool IsNumber(std::string_view text, size_t digits) {
    return text.size() == digits && std::ranges::all_of(text, [](char c) { return c >= '0' && c <= '9'; });
}

// "_<Season>_<yyyy>_<mm>" right behind the match; more text may follow.
std::optional<PassName> ReadPassName(std::string_view text, std::string_view match) {
    for (size_t at = text.find(match); at != text.npos; at = text.find(match, at + 1)) {
        const std::string_view rest = text.substr(at + match.size());
        if (!rest.starts_with('_')) continue;
        const size_t end = rest.find('_', 1);
        if (end == rest.npos || end == 1 || rest.size() < end + 8 || rest[end + 5] != '_') continue;
        const PassName name{rest.substr(1, end - 1), rest.substr(end + 1, 4), rest.substr(end + 6, 2)};
        if (IsNumber(name.year, 4) && IsNumber(name.month, 2)) return name;
    }
    return {};
}

}  // namespace

FilterEnum SeasonPass::PassSeason() const {
    FilterEnum season{};
    const std::optional<PassName> name = ReadPassName(identificationName, CARD_MATCH);
    if (name) SeasonalManager::TryParseSeason(name->season, season);
    return season;
}

bool SeasonPass::IsValid(engine::DateTime dateTime, const SeasonalManager& seasonalManager, int32_t& errorCode,
                         std::string& errorMessage) const {
    return IsValid(identificationName, CARD_MATCH, dateTime, seasonalManager, errorCode, errorMessage);
}

bool SeasonPass::TryGetSeasonMatchingStrings(std::string_view identificationName, std::string_view match, std::string& seasonString,
                                             std::string& yearString, std::string& monthString, int32_t& errorCode,
                                             std::string& errorMessage) {
    const std::optional<PassName> name = ReadPassName(identificationName, match);
    const PassName found = name.value_or(PassName{});
    seasonString = found.season;
    yearString = found.year;
    monthString = found.month;
    errorCode = name ? NO_ERROR : CARD_NAME_ERROR;
    errorMessage =
        name ? "" : engine::Format("SeasonPass uses an invalid name:\n--{0}--\n\nProper format is:\n{1}", identificationName, EXAMPLE);
    return name.has_value();
}

bool SeasonPass::IsValid(std::string_view identificationName, std::string_view match, engine::DateTime validityDate,
                         const SeasonalManager& seasonalManager, int32_t& errorCode, std::string& errorMessage) {
    std::string seasonText, year, month;
    if (!TryGetSeasonMatchingStrings(identificationName, match, seasonText, year, month, errorCode, errorMessage)) return false;
    FilterEnum season{};
    if (!SeasonalManager::TryParseSeason(seasonText, season) || season == FilterEnum::None) {
        errorCode = SEASON_NAME_ERROR;
        errorMessage = engine::Format("SeasonPass uses an invalid Season name:\n--{0}--\n", seasonText);
        return false;
    }
    return seasonalManager.TryGetSeasonIfActive(season, *engine::ParseNumber<int32_t>(year), *engine::ParseNumber<int32_t>(month),
                                                validityDate, errorCode, errorMessage);
}

bool SeasonPass::IsProductIdSeasonPass(std::string_view productId) { return ReadPassName(productId, PRODUCT_ID_MATCH).has_value(); }

}  // namespace Kelvane::Orvo
