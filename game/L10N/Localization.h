#pragma once
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "engine/core/Format.h"
#include "game/L10N/LocalizationTypes.h"

namespace Kelvane::Orvo {

class EngagementParameterOverrideSystem;
class IGameDataProvider;
class LocalizedFonts;

// Turns a key into the text of the player's language. A key that no table has shows itself, so a missing text never breaks a screen.
class Localization final : public engine::Object {
public:
    using Language = Kelvane::Orvo::Language;

    Localization(std::shared_ptr<IGameDataProvider> embeddedProvider, std::shared_ptr<IGameDataProvider> updatedProvider,
                 std::shared_ptr<EngagementParameterOverrideSystem> overrides, std::shared_ptr<LocalizedFonts> fonts);
    ~Localization() override;
    static Localization* Instance();  // none before the system manager has made it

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
    bool ValidateInput(std::string_view text) const;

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
    std::string StringFormatDays(double totalTimeInDays, bool onlyOneValue) const;

private:
    struct State;
    std::unique_ptr<State> state;
};

// The text of a key in the player's language; the key itself before there is a localization.
std::string Localized(std::string_view key);

}  // namespace Kelvane::Orvo
