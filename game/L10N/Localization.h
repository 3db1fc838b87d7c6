#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <typeindex>
#include <unordered_map>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "engine/core/Format.h"
#include "engine/core/Task.h"
#include "engine/records/Enum.h"
#include "game/Core/Start/Manager.h"
#include "game/L10N/LocalizationTypes.h"

namespace Kelvane::Orvo {

class EngagementParameterOverrideSystem;
class IGameDataProvider;
class LocalizedFonts;

// Turns a key into the text of the player's language. A key that no table has shows itself, so a missing text never breaks a screen.
class Localization final : public engine::Object, public Manager<Localization> {
public:
    using Language = Kelvane::Orvo::Language;

    Localization(std::shared_ptr<IGameDataProvider> embeddedProvider, std::shared_ptr<IGameDataProvider> updatedProvider,
                 engine::Ref<EngagementParameterOverrideSystem> overrides, std::shared_ptr<LocalizedFonts> fonts);

    void Initialize();
    void ChangeLanguage(Language target);
    void ReloadCurrentLanguage();
    Language CurrentLanguage() const;
    bool IsLoadingLanguage() const;
    engine::CallbackList<> OnBeginLanguageChange;

    std::string GetLocalizedString(std::string_view key) const;
    bool HasLocKey(std::string_view key) const;
    // The text with its places filled; with an error line and unfilled when they don't fit.
    std::string TryGetFormattedLocalizedString(std::string_view key, std::span<const engine::FormatValue> parameters) const;
    template <class... Values>
    std::string GetFormatted(std::string_view key, const Values&... values) const {
        const engine::FormatValue list[]{engine::FormatValue(values)...};
        return TryGetFormattedLocalizedString(key, list);
    }
    static std::string GetLanguageCode(Language language);  // the table's name
    static std::string GetOfficialLanguageCode(Language language);
    // Whether a text typed by the player has only characters that every player's fonts can show.
    static bool ValidateInput(std::string_view text);

    // The name of an enumeration's value, by the table of `Row`, e.g. GetLocalizedStringFromEnum<CardRarityToLocKey>(rarity). A value
    // without a row shows its member's name, or what the fallback answers.
    template <class Row, class E>
    std::string GetLocalizedStringFromEnum(E value) const {
        const std::string* key = FindEnumKey(typeid(Row), static_cast<int64_t>(value));
        return GetLocalizedString(key ? std::string_view(*key) : engine::NameOf(value));
    }
    template <class Row, class E, class Fallback>
    std::string GetLocalizedStringFromEnum(E value, const Fallback& fallback) const {
        const std::string* key = FindEnumKey(typeid(Row), static_cast<int64_t>(value));
        return key ? GetLocalizedString(*key) : std::string(fallback(value));
    }

    // ---- Numbers, money and durations as every screen shows them
    std::string StringFormatParkValue(int64_t parkValue, bool dropDecimal = false) const;
    std::string StringFormatFloorParkValue(uint64_t parkValue) const;
    std::string StringFormatGameCurrency(float currencyValue) const;
    std::string StringFormatGameCurrency(uint64_t currencyValue, bool addLeadingZeros = false) const;
    std::string StringFormatGameCurrencyWithLeadingPlus(float currencyValue) const;
    std::string StringFormatGameCurrencyWithSign(float currencyValue) const;
    std::string StringFormatMetric(float metricValue) const;
    std::string StringFormatPercentage(float value) const;
    std::string StringFormatFloatPercentage(float value) const;
    std::string StringFormatIntPercentage(int32_t value) const;
    std::string StringFormatSeconds(double totalTimeInSeconds, bool onlyOneValue = false) const;
    std::string StringFormatTimer(engine::TimeSpan time) const;
    std::string StringFormatMinutes(double totalTimeInMinutes, bool isDurability = false, bool onlyOneValue = false) const;

private:
    const std::string* FindEnumKey(std::type_index row, int64_t value) const;
    engine::Task<> LoadLanguage(Language target);
    std::unordered_map<std::string, std::string> ReadTable(Language language) const;
    Language LanguageOfDevice() const;
    void TakeThousandSeparator();
    std::string PrepareTimeString(int32_t days, int32_t hours, int32_t minutes, int32_t seconds, bool isDurability,
                                  bool onlyOneValue) const;
    std::string Money(float currencyValue, bool addLeadingPlus) const;
    uint64_t GroupSize() const { return currentLanguage == Language::Japanese ? 10'000 : 1'000; }

    std::shared_ptr<IGameDataProvider> embeddedDataProvider, dynamicDataProvider;
    engine::Ref<EngagementParameterOverrideSystem> engagementParameterOverrideSystem;
    std::shared_ptr<LocalizedFonts> localizedFonts;
    std::map<std::type_index, std::map<int64_t, std::string>> EnumToStringConversions;  // by the tables' row types
    std::unordered_map<std::string, std::string> localizedValues;
    Language currentLanguage = Language::None;
    engine::TaskHandle localizationLoadingTask;
    std::string currentThousandSeparatorChar = ",";
};

// The text of a key in the player's language; the key itself before there is a localization.
std::string Localized(std::string_view key);

}  // namespace Kelvane::Orvo
