/*
 * Feeds Localization with small tables in memory and checks which text, number or duration comes
 * out. Make creates it from the embedded and the downloaded tables and In switches its language,
 * each followed by two frames in which a change is finished and announced; HandleEvent counts the
 * announcements. One test takes the game's own tables instead, and the one for names needs no
 * tables at all.
 */
#include "game/L10N/Localization.h"

#include "engine/files/Preferences.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/LocalizationData.h"
#include "game/L10N/TranslatableText.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

class Tables : public IGameDataProvider {
public:
    std::map<std::string, std::vector<LocalizationData>, std::less<>> texts;
    std::vector<CardRarityToLocKey> rarities;

    // Rows are told apart by their type; the key matters only for texts. Each call hands out a
    // copy, so later changes to texts do not reach a table already given, and an unknown key or
    // type gives null.
    std::shared_ptr<const void> FindTable(const RowKind& kind, std::string_view key) override {
        if (*kind.type.info == typeid(CardRarityToLocKey)) return std::make_shared<std::vector<CardRarityToLocKey>>(rarities);
        const auto table = texts.find(key);
        if (*kind.type.info != typeid(LocalizationData) || table == texts.end()) return nullptr;
        return std::make_shared<std::vector<LocalizationData>>(table->second);
    }
};

class LocalizationTest : public EngineTest, public IEventObserver {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        EventSystem::Create({});
        EventSystem::Register<LocalizationEvent>(this);
        embedded->texts["L10N_en"] = {{"hello", "Hello"},         {"rides", "{0} of {1} rides"}, {"broken", "{0 rides"},
                                      {"blank", "full"},          {"generic__thousands", "k"},   {"generic__millions", "m"},
                                      {"generic__billions", "b"}, {"generic__day", "D"},         {"generic__hour", "H"},
                                      {"generic__minute", "M"},   {"generic__second", "S"},      {"rarity", "Epic!"}};
        // German and Japanese start as copies of the whole English table; the two lines below
        // change German alone. French gets a single text, so that the others have to fall back to
        // English.
        embedded->texts["L10N_de"] = embedded->texts["L10N_ja"] = embedded->texts["L10N_en"];
        embedded->texts["L10N_de"].push_back({"generic__thousand_separator_char", "."});
        embedded->texts["L10N_de"][0].strValue = "Hallo";
        embedded->texts["L10N_fr"] = {{"hello", "Bonjour"}};
    }
    void HandleEvent(const Event&, const engine::Data&) override { ++changes; }
    Localization& Make() {
        localization = Localization::Create(embedded, downloaded, nullptr, nullptr);
        localization->Initialize();
        Frames(2);
        return *localization;
    }
    Localization& In(Language language) {
        Localization& l = localization ? *localization : Make();
        l.ChangeLanguage(language);
        Frames(2);
        return l;
    }
    std::shared_ptr<Tables> embedded = std::make_shared<Tables>(), downloaded = std::make_shared<Tables>();
    std::shared_ptr<Localization> localization;
    int changes = 0;
};

TEST_F(LocalizationTest, StartsInTheDevicesLanguageWithEnglishWhereATextLacks) {
    Host().device.language = "French";
    EXPECT_EQ(Make().CurrentLanguage(), Language::French);
    EXPECT_EQ(localization->GetLocalizedString("rides"), "{0} of {1} rides");
    // Without the stored choice the device is asked again. It is not deleted before the third
    // Make, so German wins there over an English device.
    Engine().GetPreferences().Delete("CurrentLanguage");
    Host().device.language = "German";
    EXPECT_EQ(Make().CurrentLanguage(), Language::German);
    Host().device.language = "English";
    EXPECT_EQ(Make().CurrentLanguage(), Language::German) << "the player's language is remembered";
}

TEST_F(LocalizationTest, SwitchingReadsTheTextsAtOnceAndTellsOnce) {
    Localization& l = Make();
    // Making it may already have sent an event, which must not count.
    changes = 0;
    l.ChangeLanguage(Language::French);
    // Two switches without a frame between them: the text is German at once, but the event comes
    // later and only once for both. Choosing German again afterwards adds none, so changes ends at
    // 1.
    l.ChangeLanguage(Language::German);
    EXPECT_EQ(l.GetLocalizedString("hello"), "Hallo");
    EXPECT_TRUE(l.IsLoadingLanguage());
    Frames(2);
    l.ChangeLanguage(Language::German);
    Frames(2);
    EXPECT_EQ(changes, 1);
    EXPECT_FALSE(l.IsLoadingLanguage());
}

TEST_F(LocalizationTest, ALabelIsTranslatedUntilItsScreenWritesThere) {
    Localization& l = Make();
    engine::SceneObject& object = engine::SceneObject::Create("Label");
    auto& label = object.Add<engine::Text>();
    object.Add<TranslatableText>().SetLocalizedStringId("hello");
    const auto hideAndShow = [&] {
        for (const bool isShown : {false, true}) object.SetActive(isShown);
        Frames(1);
    };
    hideAndShow();
    EXPECT_EQ(label.GetText(), "Hello");
    l.ChangeLanguage(Language::German);
    Frames(2);
    EXPECT_EQ(label.GetText(), "Hallo");
    label.SetText("7");
    // TranslatableText must now leave the label alone, or each reopening would overwrite the 7.
    hideAndShow();
    EXPECT_EQ(label.GetText(), "7");
}

TEST_F(LocalizationTest, DownloadedTextsReplaceEmbeddedOnesButBlankThemOnlyInEnglish) {
    // An empty text is a value and blanks the English "full", while German keeps it. A nullopt is
    // no value at all, so the embedded text stays.
    for (const char* table : {"L10N_en", "L10N_de"}) downloaded->texts[table] = {{"blank", ""}, {"hello", "New"}, {"rides", std::nullopt}};
    EXPECT_EQ(In(Language::English).GetLocalizedString("blank"), "");
    EXPECT_EQ(In(Language::German).GetLocalizedString("blank"), "full");
    EXPECT_EQ(localization->GetLocalizedString("hello"), "New");
    EXPECT_EQ(localization->GetLocalizedString("rides"), "{0} of {1} rides");
}

TEST_F(LocalizationTest, MissingTextsShowTheirKeyAndBrokenPatternsTheirRawText) {
    downloaded->rarities = {{CardRarityEnum::Epic, "rarity"}};
    Localization& l = Make();
    EXPECT_EQ(l.GetLocalizedString("nothing__here"), "nothing__here");
    EXPECT_EQ(l.GetFormatted("rides", 3, "12"), "3 of 12 rides");
    // The error has to be announced before the call that logs it.
    ExpectError("Format error found in loc key broken. Faulty text was \"{0 rides\".");
    EXPECT_EQ(l.GetFormatted("broken", 3), "{0 rides");
    EXPECT_EQ(l.GetLocalizedStringFromEnum<CardRarityToLocKey>(CardRarityEnum::Epic), "Epic!");
    // Rare has no row in rarities, so the name of the enum value comes back.
    EXPECT_EQ(l.GetLocalizedStringFromEnum<CardRarityToLocKey>(CardRarityEnum::Rare), "Rare");
}

TEST_F(LocalizationTest, NumbersFollowTheLanguage) {
    // The fraction is cut, not rounded, to three digits in all: 9999 gives 9.99k. Japanese counts
    // in steps of 10,000 and drops the fraction, so 12345678 / 10,000 gives 1234k, and its m and b
    // stand for 10,000 times the unit before.
    struct {
        int64_t value;
        const char *english, *german, *japanese;
    } values[] = {{999, "999", "999", "999"},
                  {1050, "1.05k", "1,05k", "1050"},
                  {9999, "9.99k", "9,99k", "9999"},
                  {12345, "12.3k", "12,3k", "1k"},
                  {123456, "123k", "123k", "12k"},
                  {1234567, "1.23m", "1,23m", "123k"},
                  {12345678, "12.3m", "12,3m", "1234k"},
                  {1'000'000'000'000, "1,000b", "1.000b", "1b"}};
    for (const auto& v : values) {
        EXPECT_EQ(In(Language::English).StringFormatParkValue(v.value), v.english);
        EXPECT_EQ(In(Language::German).StringFormatParkValue(v.value), v.german);
        EXPECT_EQ(In(Language::Japanese).StringFormatParkValue(v.value), v.japanese);
    }
    // The loop ends in Japanese, which this relies on. The number splits into groups of four
    // digits from the right: 1, 2345 and 6789.
    EXPECT_EQ(localization->StringFormatGameCurrency(uint64_t{123456789}), "1m2345k6789");
    const Localization& l = In(Language::English);
    EXPECT_EQ(l.StringFormatGameCurrency(uint64_t{1000000}), "1,000,000");
    EXPECT_EQ(l.StringFormatGameCurrency(uint64_t{5}, true), "000,000,005");
    EXPECT_EQ(l.StringFormatGameCurrency(-999.9f), "-999");
    EXPECT_EQ(l.StringFormatGameCurrencyWithLeadingPlus(0), "+0");
    // Here -0.5 rounds away from zero to -1, unlike the currency above, which cuts -999.9 to -999.
    EXPECT_EQ(l.StringFormatPercentage(-0.5f), "-1%");
    EXPECT_EQ(l.StringFormatFloatPercentage(0.126f), "0.13%");
    // One below each limit has to stay below it: 9999 may not be shown as 10K.
    for (const uint64_t limit : {1000, 10000, 100000, 1000000, 10000000, 100000000})
        EXPECT_FALSE(l.StringFormatFloorParkValue(limit - 1).starts_with("10")) << limit;
    EXPECT_EQ(l.StringFormatFloorParkValue(1999999), "1.99M");
    EXPECT_EQ(l.StringFormatFloorParkValue(1000000000), "1,000M");
}

// With the game's own tables.
TEST_F(LocalizationTest, EveryLanguageWritesNumbersMoneyAndDurationsItsWay) {
    // The values are cut, so 1,234,567 gives 1.23M and 1,999,999,999 gives 1,999M. The 93,784
    // seconds are 1 day, 2 hours, 3 minutes and 4 seconds, of which the two largest units remain.
    // Japanese money splits at 10,000, into 123 and 4567.
    const struct {
        Language language;
        const char *text, *parkValue, *shortValue, *money, *duration;
    } languages[] = {
        {Language::English, "Cancel", "1.23M", "1,999M", "1,234,567", "1d 2h"},
        {Language::French, "Annuler", "1,23M", "1\u00a0999M", "1\u00a0234\u00a0567", "1j 2h"},
        {Language::PortugueseBr, "Cancelar", "1,23M", "1.999M", "1.234.567", "1d 2h"},
        {Language::German, "Abbrechen", "1,23M", "1.999M", "1.234.567", "1T 2h"},
        {Language::Spanish, "Cancelar", "1,23M", "1.999M", "1.234.567", "1d 2h"},
        {Language::Dutch, "Annuleren", "1,23M", "1.999M", "1.234.567", "1d 2u"},
        {Language::Russian, "Отмена", "1,23М", "1\u00a0999M", "1\u00a0234\u00a0567", "1д 2ч"},
        {Language::Italian, "Annulla", "1,23M", "1.999M", "1.234.567", "1g 2h"},
        {Language::Swedish, "Avbryt", "1,23M", "1\u00a0999M", "1\u00a0234\u00a0567", "1d 2h"},
        {Language::Korean, "취소", "1.23M", "1,999M", "1,234,567", "1일 2시간"},
        {Language::Japanese, "キャンセル", "123万", "1,999M", "123万4567", "1日 2時間"},
    };
    // The same provider serves as embedded and downloaded source.
    const auto tables = std::make_shared<EmbeddedProvider>();
    localization = Localization::Create(tables, tables, nullptr, nullptr);
    for (const auto& l : languages) {
        In(l.language);
        EXPECT_EQ(localization->GetLocalizedString("generic__cancel"), l.text);
        EXPECT_EQ(localization->StringFormatParkValue(1'234'567), l.parkValue);
        EXPECT_EQ(localization->StringFormatFloorParkValue(1'999'999'999), l.shortValue);
        EXPECT_EQ(localization->StringFormatGameCurrency(uint64_t{1'234'567}), l.money);
        EXPECT_EQ(localization->StringFormatSeconds(93'784), l.duration);
    }
    In(Language::German);
    EXPECT_EQ(localization->StringFormatFloorParkValue(4'028), "4,02K");
}

TEST_F(LocalizationTest, DurationsShowTheirTwoLargestUnits) {
    const Localization& l = Make();
    // 3725 seconds are 1 hour, 2 minutes and 5 seconds, and the flag leaves just the first unit.
    // Units of zero are skipped, so a day and 5 seconds gives 1D 5S. Three quarters of a minute,
    // or a negative timer, gives an empty text.
    EXPECT_EQ(l.StringFormatSeconds(3725), "1H 2M");
    EXPECT_EQ(l.StringFormatSeconds(3725, true), "1H");
    EXPECT_EQ(l.StringFormatSeconds(86405), "1D 5S");
    EXPECT_EQ(l.StringFormatMinutes(0.75), "");
    EXPECT_EQ(l.StringFormatTimer(engine::TimeSpan::FromSeconds(-5)), "");
}

TEST_F(LocalizationTest, NamesThatOthersReadHaveOnlyCharactersThatEveryFontShows) {
    for (const char* good : {"Happy Park!", "Парк", "ゆうえんち", "놀이공원", "a\n"})
        EXPECT_TRUE(Localization::ValidateInput(good)) << good;
    // A line break may end a name but not stand inside it, and the byte ff is no valid UTF-8.
    for (const char* bad : {"", "a-b", "[x]", "a\nb", "\xff", "😀"}) EXPECT_FALSE(Localization::ValidateInput(bad)) << bad;
}

}  // namespace
}  // namespace Kelvane::Orvo
