/*
 * Checks how text is broken into lines, shrunk, anchored, coloured and turned into quads.
 * MeasureText gives the size alone, while LayOutText also gives the runs, each with a picture and
 * four corners for a letter. Many expected widths are measured with the same style instead of
 * being written down, so they need no knowledge of the font's letter widths. One style is shared
 * by the helpers, and tests change it on the way, so the order of those changes matters.
 */
#include "engine/render/FontFaces.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "tests/EngineTest.h"

using namespace engine;

namespace {

class TextLayoutTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        style.font = Assets::Load<Font>("NotoSans-Regular");
        ASSERT_TRUE(style.font);
        // Asked for letters that the first font lacks, such as the Korean and Japanese ones below.
        style.font->fallbacks = {Assets::Load<Font>("NotoSansCJK-Regular")};
        ASSERT_TRUE(style.font->fallbacks[0]);
        style.size = 20;
    }
    void TearDown() override {
        // Lets go of the fonts before the base class takes the engine down.
        style = {};
        EngineTest::TearDown();
    }
    // A line is 24 high at size 20, so this count holds for that size only. Adding 0.5 before the
    // cast rounds to the nearest: a height of 48 gives 2.
    int Lines(std::string_view text, float width) { return static_cast<int>(MeasureText(text, style, width).y / 24 + 0.5f); }
    float Width(std::string_view text) { return MeasureText(text, style).x; }
    // The corners of all letters, drawn into a box.
    std::vector<PaintVertex> Corners(std::string_view text, Vector2 box) {
        std::vector<PaintVertex> all;
        for (const auto& run : LayOutText(text, style, box).runs) all.insert(all.end(), run.corners.begin(), run.corners.end());
        return all;
    }

    TextStyle style;
};

}  // namespace

TEST_F(TextLayoutTest, BreaksWhereTheLanguageAllowsIt) {
    EXPECT_EQ(Lines("Build a wheel", Width("Build a") + 1), 2);
    EXPECT_EQ(Lines("Build a wheel", Width("Build a wheel")), 1);
    // A width of 0 sets no limit, so only the breaks in the text count. The empty line in the
    // middle and the one after the last break make it 4.
    EXPECT_EQ(Lines("one\n\ntwo\n", 0), 4);
    // There is room for "up by 5" but not for the sign, so the 5 goes down with it and "up by" is
    // the widest line left.
    EXPECT_FLOAT_EQ(MeasureText("up by 5 %", style, Width("up by 5") + 1).x, Width("up by"));  // "5 %" stays together
    // French puts a blank before the question mark, but it is no place to break: "donc ?" goes
    // down as a whole.
    EXPECT_FLOAT_EQ(MeasureText("Oui, quoi donc ?", style, Width("Oui, quoi donc") + 1).x, Width("Oui, quoi"));
    // Japanese between any two signs, but no line begins with a full stop.
    EXPECT_EQ(Lines("遊園地を作ろう", 20 * 4), 2);
    EXPECT_EQ(Lines("遊園地へ。", 20 * 4), 2);
    // Signs are 20 wide, so four of the five would fit into 80. The full stop may not come first,
    // so the sign before it goes down too, leaving three: 3 * 20 = 60.
    EXPECT_EQ(LayOutText("遊園地へ。", style, {20 * 4, 0}).size.x, 60);
    // Korean at blanks only: the second word goes to the next line as a whole.
    EXPECT_EQ(Lines("놀이 공원으로", Width("놀이 공원") + 1), 2);
    EXPECT_FLOAT_EQ(MeasureText("놀이 공원으로", style, Width("놀이 공원") + 1).x, Width("공원으로"));
    // A word without a place to break still stays inside.
    EXPECT_LE(MeasureText("Achterbahnwagenfabrik", style, 60).x, 60);
}

TEST_F(TextLayoutTest, ATextFitsIntoWhatItMeasured) {
    for (const float size : {11.f, 17.3f, 40.f}) {
        style.size = size;
        const std::string text = "The largest wheel in town, 12 cabins";
        const Vector2 whole = MeasureText(text, style);
        // Laying out at exactly the measured width must not break a line through rounding.
        EXPECT_FLOAT_EQ(MeasureText(text, style, whole.x).y, whole.y);
        // A least size above 0 allows shrinking, yet a box of the text's own size must not cause
        // any. It goes back to 0 for the next round's measuring.
        style.shrinksTo = 5;
        EXPECT_EQ(LayOutText(text, style, whole).fontSize, size);
        style.shrinksTo = 0;
    }
}

TEST_F(TextLayoutTest, ShrinksToItsBoxButNotBelowItsLeastSize) {
    const std::string text = "Congratulations on your new park";
    style.shrinksTo = 8;
    const TextLayout fits = LayOutText(text, style, {120, 44});
    EXPECT_LE(fits.size.x, 120.1f);
    EXPECT_LE(fits.size.y, 44.1f);
    // Well above the least size of 8, so shrinking stops near the largest size that fits and does
    // not drop straight to the least.
    EXPECT_GE(fits.fontSize, 10);
    EXPECT_EQ(LayOutText(text, style, {20, 10}).fontSize, 8);
}

TEST_F(TextLayoutTest, AnchorsPlaceTheTextInItsBox) {
    const struct {
        TextAnchor anchor;
        Vector2 middle;  // of the letter, as shares of the box
    } cases[] = {{TextAnchor::UpperLeft, {0, 1}}, {TextAnchor::MiddleCenter, {0.5f, 0.5f}}, {TextAnchor::LowerRight, {1, 0}}};
    for (const auto& c : cases) {
        style.anchor = c.anchor;
        const auto corners = Corners("H", {200, 100});
        ASSERT_EQ(corners.size(), 4u);
        const Vector2 middle = (corners[0].position + corners[2].position) * 0.5f;
        // The tolerances leave room for the letter itself: in a corner of the box its middle lies
        // half a letter inside, and lower or higher by part of the line.
        EXPECT_NEAR(middle.x, c.middle.x * 200, 10);
        EXPECT_NEAR(middle.y, c.middle.y * 100, 14);
        EXPECT_EQ(corners[0].position, glm::floor(corners[0].position)) << "letters keep to whole pixels";
    }
}

TEST_F(TextLayoutTest, RichMarksChangeTheLookAndAreNotShown) {
    const float plain = Width("wide");
    style.rich = true;
    EXPECT_GT(Width("<b>wide</b>"), plain);
    // 40 is twice the style's size of 20.
    EXPECT_FLOAT_EQ(Width("<size=40>wide</size>"), 2 * plain);
    EXPECT_GT(Width("1 < 2 <3>"), Width("1 < 2")) << "what is no mark is shown";
    const auto corners = Corners("a<color=#ff000080>b</color>c", {100, 30});
    // Only a, b and c are left, with four corners each, so indices 0, 4 and 8 begin the letters.
    ASSERT_EQ(corners.size(), 12u);
    EXPECT_EQ(corners[0].color, 0xFFFFFFFFu);
    // Packed colours have alpha in the highest byte and red in the lowest, so #ff000080 becomes
    // 0x800000FF.
    EXPECT_EQ(corners[4].color, 0x800000FFu);
    EXPECT_EQ(corners[8].color, 0xFFFFFFFFu);
    style.rich = false;
    EXPECT_GT(Width("<b>wide</b>"), 2 * plain);
}

TEST_F(TextLayoutTest, LettersComeFromTheFirstFontThatHasThem) {
    EXPECT_TRUE(style.font->HasCharacter(U'공'));
    // HasCharacter also asks the fallbacks, while GetFaces() covers only the font's own faces.
    EXPECT_FALSE(style.font->GetFaces().Has(U'공'));
    EXPECT_FALSE(style.font->HasCharacter(0x10FFFD));
    EXPECT_FLOAT_EQ(Width("遊園"), 40);
    EXPECT_LT(Width("AV"), Width("A") + Width("V")) << "pairs are kerned";
}

TEST_F(TextLayoutTest, WhatPlayersPasteStaysOnItsLineAndIsNoEmptyBox) {
    const auto high = [this](const std::string& text) {
        float top = 0;
        for (const PaintVertex& corner : Corners(text, {200, 24})) top = std::max(top, corner.position.y);
        return top;
    };
    std::string piled = "e";
    // U+0301 is an accent placed above the letter before it. Two of them set the height, and
    // twenty more must not reach any higher.
    for (int i = 0; i < 2; ++i) piled += "\u0301";
    const float two = high(piled);
    for (int i = 0; i < 20; ++i) piled += "\u0301";
    EXPECT_EQ(high(piled), two);
    // The emoji and the variation selector after it must take no width at all.
    EXPECT_FLOAT_EQ(Width("Hi \U0001F600\uFE0F!"), Width("Hi !"));
}

// More letters than the pages hold: what is still shown keeps its page.
TEST_F(TextLayoutTest, OldPagesStayWithThoseWhoShowThem) {
    style.size = 100;
    const TextLayout shown = LayOutText("遊", style, {200, 200});
    std::string text;
    for (char32_t c = 0x4E00; c < 0x4E00 + 700; ++c) AppendCharacter(text, c);
    LayOutText(text, style, {2000, 0});
    const TextLayout again = LayOutText("遊", style, {200, 200});
    EXPECT_NE(again.runs.at(0).picture, shown.runs.at(0).picture);
    // The mean of two opposite corners is the letter's middle. Times the page size of 1024 it
    // becomes a pixel position; the half belongs to the mean.
    const Vector2 uv = (shown.runs[0].corners[0].uv + shown.runs[0].corners[2].uv) * (1024 / 2.f);
    int inked = 0;
    // Looks along 40 pixels through that middle. Ink there shows that the old page was not wiped
    // while the first layout still holds it.
    for (int x = -20; x < 20; ++x) inked += shown.runs[0].picture->Pixel(static_cast<int>(uv.x) + x, static_cast<int>(uv.y)).a > 0.5f;
    EXPECT_GT(inked, 0);
}
