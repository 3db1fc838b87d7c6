// The texts that show the values of stats.
#include "engine/core/Format.h"
#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/StatDescriptionData.h"
#include "game/L10N/Localization.h"
#include "game/L10N/LocalizationData.h"
#include "game/Seasonal/SeasonalManager.h"

namespace Kelvane::Orvo {
namespace {

constexpr const char* COASTER_EDITOR_VIEW_KM_SPEED_LABEL = "coaster_editor_view__km_speed_label";
// Used for exactly 1; 0 and negative values take the plural below.
constexpr const char* COASTER_EDITOR_VIEW_DEGREE_LABEL = "coaster_editor_view__degrees_label_singular";
constexpr const char* COASTER_EDITOR_VIEW_DEGREES_LABEL = "coaster_editor_view__degrees_label";

// Takes the number of a FilterEnum, since stat values arrive as integers. Without a manager the
// name is empty.
std::string SeasonName(int32_t season) {
    const SeasonalManager* const seasons = SeasonalManager::Instance();
    return seasons ? seasons->GetSeasonLocalizedName(static_cast<FilterEnum>(season)) : std::string();
}

std::string WithUnit(int32_t value, const char* unitKey) { return engine::Format("{0} {1}", value, Localized(unitKey)); }

}  // namespace

// Puts the sign in front and leaves the digits as they come: "25" becomes "+25%" for
// IncreaseByPercentage, "×25" for Multiplication.
std::string BaseCardData::GetStatModifierValueText(ModificationTypeEnum modifierType, const std::string& roundedStatValue) {
    switch (modifierType) {
        case ModificationTypeEnum::Addition:
            return "+" + roundedStatValue;
        case ModificationTypeEnum::Subtraction:
            return "-" + roundedStatValue;
        case ModificationTypeEnum::Multiplication:
            return "×" + roundedStatValue;
        case ModificationTypeEnum::Division:
            return "÷" + roundedStatValue;
        case ModificationTypeEnum::IncreaseByPercentage:
            return "+" + roundedStatValue + "%";
        // Leaves the switch, so the value is shown without a sign, as is one of a type not listed
        // here.
        case ModificationTypeEnum::None:
            break;
    }
    return roundedStatValue;
}

// Goes from the cheapest formats to those that need the localization. The format names are
// compared exactly, upper and lower case included.
std::string BaseCardData::GetStatValueText(float statValue, bool isStatModifier, ModificationTypeEnum modifierType,
                                           const StatDescriptionData& descriptions) {
    // All formats but "Time" show this integer, not the value passed in.
    const int32_t whole = engine::ToInteger(statValue);
    const std::string digits = std::to_string(whole);
    // Must come before the formats: a modifier shows its sign and number whatever the description
    // names, so a stat in "Speed" reads "+5" here, without the unit.
    if (isStatModifier) return GetStatModifierValueText(modifierType, digits);

    const std::string& format = descriptions.statFormat;
    if (format == "Default") return digits;
    if (format == "Percent") return digits + "%";
    if (format == "Multiplication") return "×" + digits;
    if (format == "Speed") return WithUnit(whole, COASTER_EDITOR_VIEW_KM_SPEED_LABEL);
    // The integer decides between the two labels, so they agree with the number that is shown.
    if (format == "Degree") return WithUnit(whole, whole == 1 ? COASTER_EDITOR_VIEW_DEGREE_LABEL : COASTER_EDITOR_VIEW_DEGREES_LABEL);
    if (format == "Season") return SeasonName(whole);

    const Localization* const localization = Localization::Instance();
    // The formats from here on are written by the localization itself, so without it their text is
    // empty. Those above return before this check and must stay there to be shown without it.
    if (!localization) return {};
    // Both kinds of money look the same; an hourly revenue gets no hint of the hour here.
    if (format == "Money" || format == "HourlyRevenue") return localization->StringFormatGameCurrency(static_cast<float>(whole));
    if (format == "Metric") return localization->StringFormatMetric(static_cast<float>(whole));
    // Takes the value in minutes as it came, not the integer, so that 1.5 does not lose its half
    // minute before the conversion.
    if (format == "Time") return localization->StringFormatTimer(engine::TimeSpan::FromMinutes(statValue));
    // The function passed along names a theme the way "Season" names a season, and casts back
    // because SeasonName takes a number.
    if (format == "Theme")
        return localization->GetLocalizedStringFromEnum<ThemeToLocKey>(
            static_cast<FilterEnum>(whole), [](FilterEnum theme) { return SeasonName(static_cast<int32_t>(theme)); });
    if (format == "QualityPrice")
        return localization->GetLocalizedStringFromEnum<EntrancePriceBonusToLocKey>(static_cast<EntrancePriceBonusTypeEnum>(whole));
    // A format that is not known gives an empty text rather than bare digits, so a new one needs a
    // branch above before its stats show a value.
    return {};  // "None" among them
}

}  // namespace Kelvane::Orvo
