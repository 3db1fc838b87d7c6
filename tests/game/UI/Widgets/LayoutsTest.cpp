// The components that fit elements to the screen, to others and to the cards they show.
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "game/AI/PeepHappinessIcon.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Core/Start/SystemManager.h"
#include "game/UI/DataSets/CardFrontBackgroundSelector.h"
#include "game/UI/DataSets/ContextIconSwitcher.h"
#include "game/UI/Widgets/ActivatorComponent.h"
#include "game/UI/Widgets/LayoutRotator.h"
#include "game/UI/Widgets/UiTools.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

class LayoutsTest : public EngineTest {
protected:
    // Builds a screen from template text without a canvas, as an object at the top level.
    engine::SceneObject& Show(const std::string& text) {
        const auto screen = engine::Template::Read("Screen", text);
        return static_cast<const engine::Template&>(*screen).Instantiate();
    }
};

TEST_F(LayoutsTest, AspectRatioUIScaleShrinksOnWideScreensOnly) {
    struct Case {
        engine::Vector2 screen;
        const char* factor;
        float scale;
    };
    // Up to 16:9 the scale stays 1. A 2:1 screen gives (16/9) / 2 = 0.889. At 2.4:1 that division
    // would give 0.741, but 0.75 is expected. A factor of 0 turns the adjustment off.
    for (const Case& c : {Case{{1600, 900}, "1", 1},
                          {{2000, 1000}, "1", 0.8888889f},
                          {{2400, 1000}, "1", 0.75f},
                          {{1200, 900}, "1", 1},
                          {{2400, 1000}, "0", 1}}) {
        // The engine starts again for each case, because the screen size has to be set before the
        // box is built.
        Start({.screen = c.screen});
        const auto& screen = Show(std::string("Screen free\n  box free + AspectRatioUIScale adjustmentFactor=") + c.factor + "\n");
        EXPECT_FLOAT_EQ(screen.Child("box")->LocalScale().x, c.scale) << c.screen.x;
    }
}

TEST_F(LayoutsTest, ResizeRectTransformTakesOverASizeWithinBounds) {
    const auto& screen = Show(R"(Screen free
  big free + Image size=500,40
  copy free + Image + ResizeRectTransformWithMaxSize referenceSize=big minSize=100,60 maxSize=300,200
)");
    Frames(2);
    // Each side is bounded separately: the width of 500 is cut to 300 and the height of 40 raised
    // to 60.
    EXPECT_EQ(screen.Child("copy")->Rect()->GetRect().Size(), engine::Vector2(300, 60));
}

TEST_F(LayoutsTest, LayoutRotatorAsksItsChild) {
    const auto& screen =
        Show("Screen free\n  turned free + LayoutRotator\n    child + LayoutElement preferredWidth=80 preferredHeight=30\n");
    // The child's width is passed on, but its height of 30 is not.
    EXPECT_EQ(screen.Child("turned")->Get<LayoutRotator>()->PreferredSize(), engine::Vector2(80, 0));
}

TEST_F(LayoutsTest, CardsGetTheGroundOfTheFirstFilterThatTheyPass) {
    const auto common = engine::Assets::Load<CardFrontBackgroundSelector>(CardFrontBackgroundSelector::RESOURCE_PATH);
    ASSERT_TRUE(common);
    BaseCardData card;
    // Even a card with nothing filled in must get a background for each rarity from the data that
    // the game loads.
    for (const CardRarityEnum rarity : engine::MembersOf<CardRarityEnum>()) EXPECT_TRUE(common->GetSprite(card, rarity));

    CardFrontBackgroundSelector own;
    // The first filter asks for type and rarity, the second only for the place. Fields left unset
    // do not restrict anything.
    own.FiltersList.resize(2);
    own.FiltersList[0].Filter.CardType = CardTypeEnum::Prop;
    own.FiltersList[0].Filter.Rarity = CardRarityEnum::Epic;
    own.FiltersList[0].BackgroundSprite = "CardBack/GroundEpic";
    own.FiltersList[1].Filter.GameContext = GameContextEnum::WaterPark;
    own.FiltersList[1].BackgroundSprite = "CardBack/GroundRare";
    card.cardType = CardTypeEnum::Prop;
    EXPECT_EQ(own.GetSprite(card, CardRarityEnum::Epic)->Path(), "CardBack/GroundEpic");
    // The card fails the first filter by its rarity and the second because no water park is set
    // yet, so there is no picture.
    EXPECT_FALSE(own.GetSprite(card, CardRarityEnum::Rare));
    const auto system = engine::Make<SystemManager>();
    // Now the second filter passes, although the card and its rarity are the same as before.
    system->SetCurrentGameStatus(GameStatusEnum::WaterPark);
    EXPECT_EQ(own.GetSprite(card, CardRarityEnum::Rare)->Path(), "CardBack/GroundRare");
}

TEST_F(LayoutsTest, IconsFollowThePlaceAndTheGuestsMood) {
    const auto system = engine::Make<SystemManager>();
    // Both components write to the same image, so one reader serves for checking either of them.
    engine::SceneObject& object = Show(
        "Icon free + Image + ContextIconSwitcher + PeepHappinessIcon defaultSprite=UI/Pictures/Coin scenarioSprite=UI/Pictures/Heart "
        "listOfHappinessIcons=UI/Pictures/Face1,UI/Pictures/Face2\n");
    const auto& image = *object.Get<engine::Image>();
    const auto shown = [&] { return image.GetPicture() ? image.GetPicture()->Path() : ""; };
    auto& place = *object.Get<ContextIconSwitcher>();
    // The water park has no sprite here, and the picture of the step before must be cleared, not
    // kept.
    const std::pair<GameStatusEnum, const char*> places[] = {
        {GameStatusEnum::MainPark, "UI/Pictures/Coin"}, {GameStatusEnum::Scenario, "UI/Pictures/Heart"}, {GameStatusEnum::WaterPark, ""}};
    for (const auto& [status, path] : places) {
        system->SetCurrentGameStatus(status);
        place.SetSprite();
        EXPECT_EQ(shown(), path);
    }
    system->SetCurrentGameStatus(GameStatusEnum::MainPark);
    auto& mood = *object.Get<PeepHappinessIcon>();
    // SetHappinessIcon returns the band that the value falls into. Only two pictures are listed,
    // so band 5 has none of its own and Face1 is expected, the same as after the step before.
    const std::tuple<float, int32_t, const char*> moods[] = {
        {-0.05f, 0, "UI/Pictures/Face1"}, {0.15f, 1, "UI/Pictures/Face2"}, {0, 0, "UI/Pictures/Face1"}, {1, 5, "UI/Pictures/Face1"}};
    for (const auto& [value, band, path] : moods) {
        EXPECT_EQ(mood.SetHappinessIcon(value), band);
        EXPECT_EQ(shown(), path);
    }
}

TEST_F(LayoutsTest, ActivatorComponentNeedsEverybodysConsent) {
    engine::SceneObject& object = engine::SceneObject::Create("Shop");
    auto& activator = object.Add<ActivatorComponent>();
    activator.RegisterRequest("GAMEPLAY", true);
    activator.RegisterRequest("FILTER", false);
    EXPECT_FALSE(object.IsActive());
    // A request under a known name replaces the earlier one. If both counted, the old refusal of
    // FILTER would keep the object hidden.
    activator.RegisterRequest("FILTER", true);
    EXPECT_TRUE(object.IsActive());
}

TEST_F(LayoutsTest, UiToolsReadColours) {
    // The fallback is unlike any colour read in this test, so getting it back shows that the text
    // was rejected.
    const engine::Color other{0.1f, 0.2f, 0.3f, 1};
    EXPECT_EQ(UiTools::GetColorFromHexCode("FF0000", other), (engine::Color{1, 0, 0, 1}));
    EXPECT_EQ(UiTools::GetColorFromHexCode("#FF0000", other), (engine::Color{1, 0, 0, 1}));
    for (const char* bad : {"", "nonsense"}) EXPECT_EQ(UiTools::GetColorFromHexCode(bad, other), other);
}

}  // namespace
}  // namespace Kelvane::Orvo
