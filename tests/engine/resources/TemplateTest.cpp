/*
 * Feeds short template texts to the engine and checks what comes out: objects, bound fields,
 * operations and error lines. The small reflected components at the top give the texts something
 * to name. Most tests go through MakeFrom, which reads a text, keeps the template in the fixture
 * and instantiates it below a fresh canvas; the others write files or register a maker and load
 * through Assets. An expected error has to be announced with ExpectError before the call that logs
 * it.
 */
#include "engine/resources/Template.h"

#include <filesystem>
#include <fstream>

#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Toggle.h"
#include "tests/EngineTest.h"

namespace engine {

// Abstract, so no element can be made from a field of this type alone; the template line has to
// name a derived kind, as in "game + TestDice".
class TestGame : public Component {
public:
    REFLECTED;
    virtual int Play() = 0;
};
REFLECT(TestGame)
class TestDice : public TestGame {
public:
    REFLECTED;
    int Play() override { return 6; }
};
REFLECT(TestDice)
REFLECT_BASE(TestDice, TestGame)

class TestShopView : public Component {
public:
    REFLECTED;
    // The pointers start null and are bound by name: a template line called "game" fills this one.
    TestGame* game = nullptr;
    Button* buyButton = nullptr;
    Text* price = nullptr;
    SceneObject* frame = nullptr;
    // A list takes one element for each repetition, so "stars x3" gives it three images.
    std::vector<Image*> stars;
    Toggle* sound = nullptr;
    Text* unmentioned = nullptr;
    int level = 0;
    // Left out of REFLECT below, so a copy starts with an empty story and tells only its own
    // notices.
    std::string story;

    // The arguments come from the template text: Buy(3, "gold") appends "3 gold ".
    void Buy(int amount, const std::string& what) { story += std::to_string(amount) + " " + what + " "; }
    // Named in the text without arguments; the toggle passes its new state as the parameter.
    void SetSound(bool on) { story += on ? "on " : "off "; }

protected:
    // Records whether binding was finished when the notice came. Had one of these three pointers
    // still been null, the story would begin with "unbound ".
    void OnCreated() override { story += buyButton && price && unmentioned ? "created " : "unbound "; }
};
REFLECT(TestShopView, game, buyButton, price, frame, stars, sound, unmentioned, level)
REFLECT_OPERATIONS(TestShopView, Buy, SetSound)

class TestMirror : public Component {
public:
    REFLECTED;
    // A field of its own type: once a part named TestMirror exists and has a "behind" line,
    // building one asks for another without end.
    TestMirror* behind = nullptr;
};
REFLECT(TestMirror, behind)

namespace {

class TemplateTest : public EngineTest {
protected:
    // The text must be readable, since the template is used at once. The result hangs below the
    // canvas, so a test can reach that canvas with Parent().
    SceneObject& MakeFrom(std::string_view text) {
        made = std::dynamic_pointer_cast<Template>(Template::Read("Views/Test", text));
        SceneObject& canvas = SceneObject::Create("Canvas");
        canvas.Add<Canvas>();
        return made->Instantiate(&canvas);
    }
    std::shared_ptr<Template> made;
};

// Two blanks of indentation make one level, so price ends up inside buyButton, which is inside
// frame, while sound is a direct child of the root.
TEST_F(TemplateTest, BindsFieldsOperationsAndValuesBeforeAnythingIsCreated) {
    SceneObject& root = MakeFrom(
        "TestShopView #Shop level=7\n"
        "  frame row\n"
        "    buyButton* = Buy(3, \"gold\")\n"
        "      price text=\"12 coins\"\n"
        "    stars x3 size=20,20\n"
        "  sound = SetSound\n");
    auto* view = root.Get<TestShopView>();
    ASSERT_TRUE(view);
    // The view heard its creation once, with its fields bound, and binding the operations did not
    // call them.
    EXPECT_EQ(view->story, "created ");
    EXPECT_EQ(root.Tag(), "Shop");
    EXPECT_EQ(view->level, 7);
    EXPECT_EQ(view->price->GetText(), "12 coins");
    EXPECT_EQ(&view->price->Host(), view->buyButton->Host().Child("price"));
    EXPECT_EQ(view->stars.size(), 3u);
    EXPECT_EQ(view->frame->Name(), "frame");
    EXPECT_TRUE(view->unmentioned) << "a field that no line names still gets an element";
    // The click runs Buy(3, "gold") and adds "3 gold "; switching the toggle on runs
    // SetSound(true) and adds "on ".
    view->buyButton->Click();
    view->sound->SetIsOn(true);
    EXPECT_EQ(view->story, "created 3 gold on ");
}

TEST_F(TemplateTest, ButtonsOfACopyCallTheCopy) {
    SceneObject& root = MakeFrom(
        "TestShopView\n"
        "  buyButton* = Buy(3, \"gold\")\n"
        "  sound = SetSound\n");
    // Waking the copy writes "created " into its own story. Were its buttons still tied to the
    // original view, the clicks below would lengthen the story of root instead.
    auto* copy = SceneObject::Copy(root, root.Parent()).Get<TestShopView>();
    copy->buyButton->Click();
    copy->sound->SetIsOn(true);
    EXPECT_EQ(copy->story, "created 3 gold on ");
    EXPECT_EQ(root.Get<TestShopView>()->story, "created ");
}

TEST_F(TemplateTest, WhatItDoesNotKnowIsOneErrorLineEach) {
    // The four mistakes are in the text below: "levle" is no field, "many" is no number for level,
    // "Buton" is no component and "Sell" is no operation. The template is still instantiated.
    for (const char* what : {"a field \"levle\"", "no component \"Buton\"", "an operation \"Sell\"", "no value for level"})
        ExpectError(what);
    MakeFrom("TestShopView levle=7 level=many\n  sign + Buton\n  other* = Sell\n");
    ExpectError("two blanks");
    // Three blanks do not make a whole level, and here reading itself fails and gives null instead
    // of a template with a gap.
    EXPECT_FALSE(Template::Read("Views/Broken", "TestShopView\n   three\n"));
    EXPECT_FALSE(Assets::Load<Template>("Views/Missing"));
    // A path that climbs out of the asset folders with ".." gives null and an error of its own.
    ExpectError("refused");
    EXPECT_FALSE(Assets::Load<Template>("../secrets"));
}

// However often it is instantiated.
TEST_F(TemplateTest, AMistakeIsOneLineThatNamesFileAndLine) {
    const std::string folder = Host().DataFolder() + "/assets/";
    std::filesystem::create_directories(folder + "UI/Parts");
    // The temporary stream closes at the end of the statement, so the text is on disk before
    // anything loads it. The third line of Echo asks for Echo again.
    std::ofstream(folder + "UI/Parts/Echo.template") << "Echo\n  shout text=\"Ho\"\n  answer : Echo\n";
    // Ping and Pong include each other, a circle that shows only across two files.
    std::ofstream(folder + "UI/Parts/Ping.template") << "Ping\n  answer : Pong\n";
    std::ofstream(folder + "UI/Parts/Pong.template") << "Pong\n  answer : Ping\n";
    // The file is named after a component type, so a plain field line of that type uses it as its
    // part. That closes the circle for the case "Field".
    std::ofstream(folder + "UI/Parts/TestMirror.template") << "TestMirror\n  behind\n";
    // The written folder joins the engine's own, so both the parts above and the usual ones can be
    // found.
    Assets::SetFolders({folder, ORVO_ASSETS, ORVO_FONTS});
    const struct {
        const char *view, *lines, *error;
    } cases[] = {
        {"Twice", "TestShopView\n  price\n  frame\n    price\n", "the template Twice, line 4: the field \"price\""},
        {"Style", "TestShopView\n  price shiny\n", "the template Style, line 2: the theme has no look \"shiny\""},
        {"Itself", "TestShopView\n  frame\n    hill : Echo\n", "UI/Parts/Echo, line 3: the part \"Echo\" includes itself"},
        {"Others", "TestShopView\n  hill : Ping\n", "UI/Parts/Ping, line 2: the part \"Pong\" includes itself"},
        {"Field", "TestMirror\n  behind\n", "the template Field, line 2: the part \"TestMirror\" includes itself"},
    };
    SceneObject& canvas = SceneObject::Create("Canvas");
    canvas.Add<Canvas>();
    for (const auto& c : cases) {
        SCOPED_TRACE(c.view);
        std::ofstream(folder + c.view + ".template") << c.lines;
        // Announced once for the two instantiations below, which load the same name.
        ExpectError(c.error);
        for (int i = 0; i < 2; ++i) Assets::Load<Template>(c.view)->Instantiate(&canvas);
    }
}

TEST_F(TemplateTest, AFieldKeepsTheElementThatItHas) {
    ExpectError("line 4: the field \"price\"");
    const SceneObject& root = MakeFrom(
        "TestShopView\n"
        "  price text=\"12\"\n"
        "  frame\n"
        "    price text=\"99\"\n");
    EXPECT_EQ(root.Get<TestShopView>()->price->GetText(), "12");
    // No line names buyButton. It gets an element all the same, so code may use the pointer
    // without a check, but that element is inactive.
    const Button* const unmentioned = root.Get<TestShopView>()->buyButton;
    ASSERT_TRUE(unmentioned) << "the code finds it";
    EXPECT_FALSE(unmentioned->Host().IsActiveInScene()) << "nobody sees it";
}

TEST_F(TemplateTest, AFieldOfABaseTakesTheKindThatItsLineNames) {
    const SceneObject& root = MakeFrom("TestShopView\n  game + TestDice\n");
    const auto* const view = root.Get<TestShopView>();
    ASSERT_TRUE(view->game);
    EXPECT_EQ(view->game->Play(), 6);
    EXPECT_EQ(view->game->Host().Components().size(), 2u) << "its rectangle and one game";
}

TEST_F(TemplateTest, LooksStandForWordsAndTheLineItselfWins) {
    Theme theme;
    theme.colors["sea"] = {0, 0, 1, 1};
    // The look "button" applies to the button without being named, while "big" is asked for on the
    // line. A prefix such as "text." passes the value on to the caption.
    theme.looks = {{"button", "row ground=button color=sea padding=8,4 text.color=sea/50"}, {"big", "size=100 text.fontSize=40"}};
    // Has to be in place before MakeFrom, which finds the looks and the colour "sea" in it.
    Theme::Set(theme);
    const SceneObject& root = MakeFrom(
        "TestShopView\n"
        "  buyButton big text=\"Buy\" width=150\n");
    const Button* const button = root.Get<TestShopView>()->buyButton;
    EXPECT_EQ(button->Host().Get<Image>()->GetColor(), Color(0, 0, 1, 1));
    // Each of the two numbers in padding=8,4 serves two sides.
    EXPECT_EQ(button->Host().Get<LayoutGroup>()->GetPadding(), (Padding{8, 8, 4, 4}));
    // size=100 from "big" sets both sides, then width=150 on the line itself replaces the first.
    EXPECT_EQ(button->Rect()->GetRect().Size(), Vector2(150, 100));
    const Label* const caption = button->Host().GetBelow<Label>(Inactive::Include);
    EXPECT_EQ(caption->GetText(), "Buy");
    EXPECT_EQ(caption->FontSize(), 40);
    // "sea/50" is the theme colour at 50 percent opacity, hence the alpha of 0.5.
    EXPECT_EQ(caption->GetColor(), Color(0, 0, 1, 0.5f));
}

// The Dialog part brings head and the title in it. The line "head" therefore recolours an existing
// child, while price, which the part lacks, is added below the root.
TEST_F(TemplateTest, PartsTakeWhatTheirUsersSay) {
    const SceneObject& root = MakeFrom(
        "TestShopView : Dialog title=\"Shop\"\n"
        "  head color=#ff0000\n"
        "  price text=\"12\"\n");
    const SceneObject* const title = root.Child("head/title");
    ASSERT_TRUE(title);
    EXPECT_EQ(title->Get<Label>()->GetText(), "Shop");
    EXPECT_EQ(root.Child("head")->Get<Image>()->GetColor(), Color(1, 0, 0, 1));
    EXPECT_EQ(root.Get<TestShopView>()->price->Host().Parent(), &root);
}

TEST_F(TemplateTest, MakersServeTheirFolder) {
    // The maker gets the whole path, prefix included, and fills the object itself. Returning false
    // makes the load give null, as for "Other".
    Template::RegisterMaker("TestModels/", [](std::string_view path, SceneObject& object) {
        object.SetTag(path);
        return path.ends_with("Known");
    });
    EXPECT_FALSE(Assets::Load<Template>("TestModels/Other"));
    const auto model = Assets::Load<Template>("TestModels/Known");
    ASSERT_TRUE(model);
    const SceneObject& object = model->Instantiate({1, 2, 3});
    // The name is the last piece of the path with the mark of a clone; the tag proves that the
    // maker saw the full path.
    EXPECT_EQ(object.Name(), "Known(Clone)");
    EXPECT_EQ(object.Tag(), "TestModels/Known");
    EXPECT_EQ(object.Position(), Vector3(1, 2, 3));
}

}  // namespace
}  // namespace engine
