/*
 * Loads the texts of one language into a map and answers lookups from it. ChangeLanguage starts
 * LoadLanguage, which reads the embedded and the downloaded table, adds English ones, waits a
 * frame, then stores the language and dispatches LanguageChanged. GetLocalizedString asks the
 * overrides first, then the map, and falls back to the key. Enum values have tables of their own,
 * from value to key, which are built in the constructor and again on a reload.
 */
#include "game/L10N/Localization.h"

#include <algorithm>
#include <array>

#include "engine/app/Engine.h"
#include "engine/core/Text.h"
#include "engine/files/Preferences.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/EngagementParameterOverrideSystem.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/LocalizationData.h"
#include "game/L10N/LocalizedFonts.h"
#include "game/L10N/SupportedCharacters.h"

namespace Kelvane::Orvo {
namespace {

constexpr const char* LANGUAGE_SETTING_KEY = "CurrentLanguage";
constexpr const char* DEFAULT_THOUSAND_SEPARATOR_CHAR = ",";

struct LanguageNames {
    const char *table, *official, *device;  // its table is "L10N_" and the first
};
// The value of Language is the index into this array, so the order here and in that enum must
// agree. The first entry also serves GetLanguageCode for values that have no entry.
constexpr std::array<LanguageNames, 11> LANGUAGES{{{"en", "en", "English"},
                                                   {"fr", "fr", "French"},
                                                   {"ptBR", "pt-BR", "Portuguese"},
                                                   {"de", "de", "German"},
                                                   {"es", "es", "Spanish"},
                                                   {"nl", "nl", "Dutch"},
                                                   {"ru", "ru", "Russian"},
                                                   {"it", "it", "Italian"},
                                                   {"sv", "sv", "Swedish"},
                                                   {"ko", "ko", "Korean"},
                                                   {"ja", "ja", "Japanese"}}};

// A value outside the array gives null. A negative one, such as the -1 that Initialize reads for a
// missing setting, turns into a huge size_t and fails the same check.
const LanguageNames* NamesOf(Language language) {
    const auto index = static_cast<size_t>(language);
    return index < LANGUAGES.size() ? &LANGUAGES[index] : nullptr;
}

// `value` points to the member of Row that holds the enum, so one function reads all the tables.
// emplace doesn't overwrite: of two rows with the same value the first keeps its key, and the
// second is logged.
template <class Row, class E>
std::map<int64_t, std::string> ReadKeyTable(IGameDataProvider& provider, E Row::*value) {
    std::map<int64_t, std::string> keys;
    for (const Row& row : provider.GetInstances<Row>())
        if (!keys.emplace(static_cast<int64_t>(row.*value), row.locKey).second)
            DebugTools::LogError("[Localization] " + std::string(engine::TypeOf<Row>().name) + " names the key of a value twice");
    return keys;
}

// The type of the row is the key under which FindEnumKey finds a table. A new row type needs an
// entry here, or its lookups give null.
std::map<std::type_index, std::map<int64_t, std::string>> ReadKeyTables(IGameDataProvider& p) {
    return {{typeid(CardRarityToLocKey), ReadKeyTable(p, &CardRarityToLocKey::cardRarity)},
            {typeid(CardRarityToColoredLocKey), ReadKeyTable(p, &CardRarityToColoredLocKey::cardRarity)},
            {typeid(CardRarityToPluralColoredLocKey), ReadKeyTable(p, &CardRarityToPluralColoredLocKey::cardRarity)},
            {typeid(CardTypeToLocKey), ReadKeyTable(p, &CardTypeToLocKey::cardType)},
            {typeid(CoasterTypeToLocKey), ReadKeyTable(p, &CoasterTypeToLocKey::coasterType)},
            {typeid(EntrancePriceBonusToLocKey), ReadKeyTable(p, &EntrancePriceBonusToLocKey::entrancePriceBonusType)},
            {typeid(PeepAgeTypeToLocKey), ReadKeyTable(p, &PeepAgeTypeToLocKey::peepAgeProfileType)},
            {typeid(PeepAgeFavoriteIntensityToLocKey), ReadKeyTable(p, &PeepAgeFavoriteIntensityToLocKey::peepAgeProfileType)},
            {typeid(RideIntensityToLocKey), ReadKeyTable(p, &RideIntensityToLocKey::rideIntensity)},
            {typeid(FoodTypeToLocKey), ReadKeyTable(p, &FoodTypeToLocKey::foodType)},
            {typeid(ThemeToLocKey), ReadKeyTable(p, &ThemeToLocKey::theme)},
            {typeid(FenceTypeLocKey), ReadKeyTable(p, &FenceTypeLocKey::fenceType)},
            {typeid(RideTypeLocKey), ReadKeyTable(p, &RideTypeLocKey::rideType)}};
}

}  // namespace

Localization::Localization(std::shared_ptr<IGameDataProvider> embeddedProvider, std::shared_ptr<IGameDataProvider> updatedProvider,
                           engine::Ref<EngagementParameterOverrideSystem> overrides, std::shared_ptr<LocalizedFonts> fonts)
    : embeddedDataProvider(std::move(embeddedProvider)),
      dynamicDataProvider(std::move(updatedProvider)),
      engagementParameterOverrideSystem(std::move(overrides)),
      localizedFonts(std::move(fonts)) {
    localizedValues.reserve(8000);
    // Before SystemManager is initialized the rows come from dynamicDataProvider, which mustn't be
    // null then.
    EnumToStringConversions =
        ReadKeyTables(SystemManager::IsInitialized() ? SystemManager::Instance()->GameDataProviderNoFallback() : *dynamicDataProvider);
}

// ---- The language

Language Localization::LanguageOfDevice() const {
    // The name has to match an entry exactly; any other gives English.
    const std::string& device = engine::Engine::Get().GetHost().GetDevice().language;
    for (size_t i = 0; i < LANGUAGES.size(); ++i)
        if (device == LANGUAGES[i].device) return static_cast<Language>(i);
    return Language::English;
}

void Localization::Initialize() {
    const int32_t stored = engine::Engine::Get().GetPreferences().GetInt(LANGUAGE_SETTING_KEY, -1);
    const auto language = static_cast<Language>(stored);
    // A missing setting and a stored number without an entry are treated alike: the device's
    // language is taken.
    ChangeLanguage(NamesOf(language) ? language : LanguageOfDevice());
}

void Localization::ChangeLanguage(Language target) {
    // The current language isn't loaded again, which is why ReloadCurrentLanguage clears it before
    // it calls this.
    if (target == currentLanguage) return;
    if (localizedFonts) {
        localizedFonts->UnloadAllNonCommonFonts();
        localizedFonts->LoadFonts(target);
    }
    // A load that still waits for its frame is stopped. Otherwise it could go on later and store
    // the older choice over the new one.
    localizationLoadingTask.Stop();
    localizationLoadingTask = engine::StartTask(LoadLanguage(target));
}

void Localization::ReloadCurrentLanguage() {
    EnumToStringConversions = ReadKeyTables(*dynamicDataProvider);
    // The old value is kept for the call below. One without an entry is replaced by English.
    const Language language = std::exchange(currentLanguage, Language::None);
    ChangeLanguage(NamesOf(language) ? language : Language::English);
}

// The texts are there when the call returns; the language counts as changed in the next frame.
engine::Task<> Localization::LoadLanguage(Language target) {
    OnBeginLanguageChange();
    localizedValues = ReadTable(target);
    // merge takes over only keys that aren't there yet, so a translated text stays and English
    // fills the gaps.
    if (target != Language::English) localizedValues.merge(ReadTable(Language::English));  // where a translation lacks
    co_await engine::NextFrame();
    // Reads from the new texts, so it has to follow them, and it precedes the event so that
    // listeners format with the new separator.
    TakeThousandSeparator();
    currentLanguage = target;
    engine::Preferences& preferences = engine::Engine::Get().GetPreferences();
    preferences.SetInt(LANGUAGE_SETTING_KEY, static_cast<int32_t>(target));
    preferences.Flush();  // the player's choice outlives a stop at any moment
    localizationLoadingTask = {};
    // Comes last, so that listeners find the texts, the separator and currentLanguage already
    // changed.
    EventSystem::Dispatch<LocalizationEvent::LanguageChanged>();
}

// While a load waits for its frame this still gives the value from before, although the texts are
// already the new ones.
Language Localization::CurrentLanguage() const { return currentLanguage; }
bool Localization::IsLoadingLanguage() const { return localizationLoadingTask.IsRunning(); }

// Downloaded texts replace embedded ones of the same key. In all languages but English an empty text doesn't blank one that is there.
std::unordered_map<std::string, std::string> Localization::ReadTable(Language language) const {
    std::unordered_map<std::string, std::string> texts;
    const std::string table = GetLanguageCode(language);
    // The order decides which text wins: the downloaded table is read second and writes over the
    // embedded one.
    for (const auto& provider : {embeddedDataProvider, dynamicDataProvider}) {
        std::unordered_set<std::string_view> seen;  // within one table the first row of a key counts
        const TableRows<LocalizationData> rows = provider->GetInstances<LocalizationData>(table);
        for (const LocalizationData& row : rows) {
            // The test for a value comes before the insert, so a row without one doesn't use up
            // its key, and a later row of that key still counts.
            if (!row.strValue || !seen.insert(row.strId).second) continue;
            std::string& text = texts[row.strId];
            // With "Bonjour" embedded and an empty text downloaded, French keeps "Bonjour"; in
            // English the empty text would replace what was there.
            if (!row.strValue->empty() || table == GetLanguageCode(Language::English)) text = *row.strValue;
        }
    }
    return texts;
}

void Localization::TakeThousandSeparator() {
    const auto row = localizedValues.find("generic__thousand_separator_char");
    // A missing, empty or longer text gives the comma.
    const bool isOneCharacter = row != localizedValues.end() && engine::Length(row->second) == 1;
    currentThousandSeparatorChar = isOneCharacter ? row->second : DEFAULT_THOUSAND_SEPARATOR_CHAR;
}

std::string Localization::GetLanguageCode(Language language) {
    const LanguageNames* names = NamesOf(language);
    // A language without an entry gets the English table; Portuguese gives "L10N_ptBR".
    return std::string("L10N_") + (names ? names : &LANGUAGES[0])->table;
}

std::string Localization::GetOfficialLanguageCode(Language language) {
    const LanguageNames* names = NamesOf(language);
    return names ? names->official : GetLanguageCode(language);
}

// ---- Texts

std::string Localization::GetLocalizedString(std::string_view key) const {
    LocalizationData replacement;
    const std::string table = GetLanguageCode(currentLanguage);
    // An override goes before the loaded texts. One without a value gives an empty text, not the
    // key.
    if (engagementParameterOverrideSystem && engagementParameterOverrideSystem->HasOverrides(table) &&
        engagementParameterOverrideSystem->TryGetOverrideData(table, key, replacement))
        return replacement.strValue.value_or("");
    const auto text = localizedValues.find(std::string(key));
    // An unknown key comes back as its own text, so the result alone doesn't tell that a text is
    // lacking.
    return text == localizedValues.end() ? std::string(key) : text->second;
}

// Looks at the loaded texts alone; a key that just an override knows gives false.
bool Localization::HasLocKey(std::string_view key) const { return localizedValues.contains(std::string(key)); }

std::string Localization::TryGetFormattedLocalizedString(std::string_view key, std::span<const engine::FormatValue> parameters) const {
    const std::string pattern = GetLocalizedString(key);
    std::string text;
    // An empty pattern gives an empty text and no error. For an unknown key the key itself serves
    // as the pattern.
    if (!pattern.empty() && !engine::TryFormat(text, pattern, parameters))
        DebugTools::LogError("Format error found in loc key " + std::string(key) + ". Faulty text was \"" + pattern + "\".");
    return text;
}

// Null means either no table for the row type or no key for the value. The pointer leads into
// EnumToStringConversions, which a reload replaces, so it mustn't be kept across one.
const std::string* Localization::FindEnumKey(std::type_index row, int64_t value) const {
    const auto table = EnumToStringConversions.find(row);
    if (table == EnumToStringConversions.end()) return nullptr;
    const auto key = table->second.find(value);
    return key == table->second.end() ? nullptr : &key->second;
}

bool Localization::ValidateInput(std::string_view text) {
    // One line break at the end is forgiven: "abc\n" is judged as "abc", while a lone line break
    // leaves nothing and is refused.
    if (text.ends_with('\n')) text.remove_suffix(1);
    if (text.empty()) return false;
    // NextCharacter moves `at` on, so the loop has no step of its own. The first unsupported
    // character ends it.
    for (size_t at = 0; at < text.size();)
        if (!IsSupportedCharacter(engine::NextCharacter(text, at))) return false;
    return true;
}

std::string Localized(std::string_view key) {
    const Localization* localization = Localization::Instance();
    // Without a Localization the key is returned, just as for a key that has no text.
    return localization ? localization->GetLocalizedString(key) : std::string(key);
}

}  // namespace Kelvane::Orvo
