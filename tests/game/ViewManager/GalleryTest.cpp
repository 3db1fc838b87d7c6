// Draws the game's main screens with sample values on a phone and on a long one, in three languages, to be looked at in build/pictures.
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/resources/TemplateBuilder.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Theme.h"
#include "tests/EngineTest.h"
#include "tests/game/ViewManager/GalleryTexts.h"
#include "tests/game/ViewManager/GalleryViews.h"

namespace Kelvane::Orvo::Gallery {
namespace {

int language = 0;

void Translate(engine::SceneObject& label, const std::string& key) {
    const auto found = std::ranges::find(TEXTS, key, &GalleryText::key);
    ASSERT_NE(found, std::end(TEXTS)) << key << " has no text";
    label.Get<engine::Label>()->SetText(found->said[language]);
}

struct Sample {
    const char *name, *picture;
    const char* cost;
    int level;
    const char *count, *rarity;
};
constexpr Sample SAMPLES[] = {
    {"Merry-Go-Round", "RideCarousel", "1,250", 7, "1/3", "common"},
    {"Big Wheel", "RideWheel", "4,800", 4, "1/2", "rare"},
    {"Teacups", "RideCups", "2,100", 5, "2/3", "common"},
    {"Swing Ship", "RideShip", "6,400", 3, "0/2", "rare"},
    {"Drop Tower", "RideTower", "12,500", 2, "0/1", "epic"},
    {"Red Comet", "RideCoaster", "38,000", 1, "1/1", "legendary"},
    {"Burger Barn", "StandBurger", "950", 6, "2/4", "common"},
    {"Ice Palace", "StandIce", "780", 8, "3/4", "common"},
    {"Fountain", "DecoFountain", "320", 3, "4/9", "rare"},
    {"Apple Tree", "DecoTree", "60", 9, "12/40", "common"},
    {"Big Wheel", "RideWheel", "4,800", 4, "1/2", "rare"},
    {"Swing Ship", "RideShip", "6,400", 3, "0/2", "rare"},
    {"Teacups", "RideCups", "2,100", 5, "2/3", "common"},
    {"Fountain", "DecoFountain", "320", 3, "4/9", "rare"},
};

class GalleryTest : public EngineTest {
protected:
    void SetUp() override {}
    void TearDown() override {
        engine::TemplateBuilder::translator = usual;
        EngineTest::TearDown();
    }

    void Open(engine::Vector2 screen, int said) {
        engine::TestHost::Options options;
        options.draws = true;
        options.secondsAFrame = 0.05;
        options.screen = screen;
        Start(options);
        language = said;
        engine::TemplateBuilder::translator = Translate;
        canvas = &engine::SceneObject::Create("Canvas");
        canvas->Add<engine::Canvas>();
        ShowPark();
    }
    // As large as it must be to cover the screen.
    void ShowPark() {
        const auto picture = engine::Assets::Load<engine::Picture>("UI/Pictures/LoadingMainPark");
        engine::SceneObject& object = engine::SceneObject::Create("Park", canvas.Get());
        auto& rect = object.Add<engine::RectTransform>();
        object.Add<engine::Image>().SetPicture(picture);
        const engine::Vector2 size(picture->Width(), picture->Height()), room = canvas->Rect()->GetRect().Size();
        rect.SetSize(size * std::max(room.x / size.x, room.y / size.y));
    }
    engine::SceneObject& Show(const std::string& view) {
        const auto original = engine::Assets::Load<engine::Template>("UI/Views/" + view);
        if (!original) throw std::runtime_error(view + " has no template");
        return original->Instantiate(canvas.Get());
    }
    // The bars above another screen, without the park's buttons.
    void ShowBars() { Show("MainHUDView").Get<MainHUDView>()->iconButtons->SetActive(false); }

    static void Fill(BuildMenuCardUI& card, const Sample& sample) {
        card.cardName->SetText(sample.name);
        card.parkEntityIcon->SetPicture(engine::Assets::Load<engine::Picture>(std::string("UI/Pictures/") + sample.picture));
        card.level->SetText(std::to_string(sample.level));
        card.placingLimitationLabel->SetText(sample.count);
        card.cost->SetText(sample.cost);
        card.back->SetColor(engine::Theme::Current().FindColor(sample.rarity).value_or(engine::Color::WHITE));
        card.miniUpgradeIcon->Host().SetActive(sample.level % 3 == 1);
    }
    void FillCards(const ParkEntitySelectionView& view) {
        view.cardTemplate->SetActive(false);
        for (const Sample& sample : SAMPLES) {
            engine::SceneObject& copy = engine::SceneObject::Copy(*view.cardTemplate, view.cardTemplate->Parent());
            copy.SetActive(true);
            Fill(*copy.Get<BuildMenuCardUI>(), sample);
        }
    }

    void Draw(const std::string& name, const std::function<void()>& show) {
        const std::pair<const char*, engine::Vector2> screens[] = {{"", {1280, 720}}, {"Long", {2340, 1080}}};
        for (const auto& [size, screen] : screens)
            for (int said = 0; said < 3; ++said) {
                if (said > 0 && *size) continue;
                Open(screen, said);
                show();
                Pass(0.5);
                SavePicture("Gallery" + name + size + LANGUAGES[said]);
            }
    }

    engine::Ref<engine::SceneObject> canvas;
    const engine::Template::Translator usual = engine::TemplateBuilder::translator;
};

TEST_F(GalleryTest, Park) {
    Draw("Park", [&] { Show("MainHUDView"); });
}
TEST_F(GalleryTest, BuildMenu) {
    Draw("BuildMenu", [&] {
        ShowBars();
        FillCards(*Show("ParkEntitySelectionView").Get<ParkEntitySelectionView>());
    });
}
TEST_F(GalleryTest, InfoPanel) {
    Draw("InfoPanel", [&] {
        ShowBars();
        Show("InfoPanelView");
    });
}
TEST_F(GalleryTest, Card) {
    Draw("Card", [&] {
        ShowBars();
        engine::SceneObject& dimmer = engine::SceneObject::Create("Dimmer", canvas.Get());
        dimmer.Add<engine::RectTransform>().Fill();
        dimmer.Add<engine::Image>().SetColor(engine::Theme::Current().dimColor);
        Show("ParkEntityInfoView");
    });
}
TEST_F(GalleryTest, CoasterBuilder) {
    Draw("CoasterBuilder", [&] { Show("CoasterBuildingView"); });
}

}  // namespace
}  // namespace Kelvane::Orvo::Gallery
