// The tables of texts, one a language.
#include "engine/core/Text.h"
#include "engine/files/Preferences.h"
#include "engine/ui/Theme.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/L10N/Localization.h"
#include "game/L10N/LocalizationData.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

class LanguagesTest : public EngineTest {
protected:
    // Reads the table of a language into a map by text id. An id that comes twice fails the test
    // and keeps its first text. A row without a value becomes an empty text, which later counts as
    // missing.
    std::map<std::string, std::string> Texts(Language language) {
        std::map<std::string, std::string> texts;
        const auto rows = tables->GetInstances<LocalizationData>(Localization::GetLanguageCode(language));
        for (const LocalizationData& row : rows) EXPECT_TRUE(texts.emplace(row.strId, row.strValue.value_or("")).second) << row.strId;
        return texts;
    }
    // The places for values and the marks of rich text; a language may put them in another order.
    static std::multiset<std::string> Marks(const std::string& text) {
        // A multiset forgets the order but not the number: "{0} of {1}" and "{1}: {0}" have the
        // same marks, while a text with {0} twice has others.
        std::multiset<std::string> marks;
        for (size_t at = 0; (at = text.find_first_of("{<", at)) != std::string::npos;) {
            // A mark that is never closed reaches to the end of the text, where the search then
            // stops.
            const size_t end = std::min(text.size(), text.find(text[at] == '{' ? '}' : '>', at));
            marks.insert(text.substr(at, end + 1 - at));
            at = end;
        }
        return marks;
    }
    std::shared_ptr<IGameDataProvider> tables = std::make_shared<EmbeddedProvider>();
};

TEST_F(LanguagesTest, SayAllThatEnglishSays) {
    const auto english = Texts(Language::English);
    const auto font = engine::Theme::Current().LoadFont();
    ASSERT_TRUE(font);
    for (int32_t i = 1; i < static_cast<int32_t>(Language::Count); ++i) {
        const auto language = static_cast<Language>(i);
        SCOPED_TRACE(engine::NameOf(language));
        const auto texts = Texts(language);
        // The keys are compared both ways: none too many here, none missing below.
        for (const auto& [key, text] : texts) EXPECT_TRUE(english.contains(key)) << key << " is not used";
        for (const auto& [key, original] : english) {
            const auto text = texts.find(key);
            if (text == texts.end() || text->second.empty()) {
                ADD_FAILURE() << key << " is missing";
                continue;
            }
            EXPECT_EQ(Marks(text->second), Marks(original)) << key;
            // Short texts may be the same in both languages, such as names. From four spaces on,
            // as in "Open the gate for all", a text must differ.
            const bool isSentence = std::ranges::count(original, ' ') > 3;
            EXPECT_FALSE(isSentence && text->second == original) << key << " is still English";
            for (size_t at = 0; at < text->second.size();) {
                // This moves `at` past the character; the loop has no step of its own.
                const char32_t c = engine::NextCharacter(text->second, at);
                EXPECT_TRUE(c == '\n' || font->HasCharacter(c))
                    << "no font shows U+" << std::hex << static_cast<uint32_t>(c) << " of " << key;
            }
        }
    }
}

TEST_F(LanguagesTest, AreChosenByTheDevice) {
    // Thai stands for a device language that the game doesn't offer, for which English is
    // expected.
    const std::pair<const char*, Language> devices[] = {
        {"English", Language::English}, {"French", Language::French},     {"Portuguese", Language::PortugueseBr},
        {"German", Language::German},   {"Spanish", Language::Spanish},   {"Dutch", Language::Dutch},
        {"Russian", Language::Russian}, {"Italian", Language::Italian},   {"Swedish", Language::Swedish},
        {"Korean", Language::Korean},   {"Japanese", Language::Japanese}, {"Thai", Language::English}};
    for (const auto& [device, language] : devices) {
        Host().device.language = device;
        // A choice saved in an earlier round could otherwise win over the device's language.
        Engine().GetPreferences().Delete("CurrentLanguage");
        const auto localization = Localization::Create(tables, tables, nullptr, nullptr);
        localization->Initialize();
        Frames(2);
        EXPECT_EQ(localization->CurrentLanguage(), language) << device;
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
