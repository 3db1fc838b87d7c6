// Building and looking around, the info panels, and what floats above the park.
#include "engine/ui/RectTransform.h"
#include "tests/game/ViewManager/GalleryEditor.h"
#include "tests/game/ViewManager/GalleryTest.h"

namespace Kelvane::Orvo::Gallery {
namespace {

class GalleryEditorTest : public GalleryTest {
protected:
    // What floats above the park. The places are those of the picture, in parts of its size.
    engine::SceneObject& ShowAbove(const std::string& billboard, engine::Vector2 place) {
        engine::SceneObject& object = Show(billboard, "Billboards/");
        object.Rect()->SetAnchoredPosition((place - engine::Vector2(0.5f, 0.5f)) * canvas->Child("Park")->Rect()->GetRect().Size());
        return object;
    }
    void ShowMarker(const char* picture, engine::Vector2 place) {
        auto* marker = ShowAbove("ParkEntityIconMarkerUI", place).Get<ParkEntityIconMarker>();
        marker->regularModeButton->Host().Get<engine::Image>()->SetPicture(Icon(picture));
    }
    void ShowValue(const char* text, const char* color, engine::Vector2 place) {
        auto* marker = ShowAbove("ParkEntityIconMarkerUI", place).Get<ParkEntityIconMarker>();
        marker->regularModeButton->Host().SetActive(false);
        marker->heatmapModeBackground->Host().SetActive(true);
        marker->heatmapModeBackground->SetColor(ColorOf(color));
        ShowAbove("ParkEntityIconMarkerText", place).Get<ParkEntityTextMarker>()->labelText->SetText(text);
    }
};

TEST_F(GalleryEditorTest, ParkEditor) {
    Draw("ParkEditor", [&] { Show("ParkEditorView"); });
}
TEST_F(GalleryEditorTest, EditMode) {
    Draw("EditMode", [&] { Show("EditModeHUDView"); });
}
TEST_F(GalleryEditorTest, Terraform) {
    Draw("Terraform", [&] { Show("TerraformToolSelectionView"); });
}
TEST_F(GalleryEditorTest, ColorSelection) {
    constexpr std::pair<const char*, const char*> PAINTS[] = {
        {"Cherry", "#e8413c"}, {"Apricot", "#ff9d4d"}, {"Lemon", "#ffd93b"}, {"Lime", "#a4d93e"},  {"Meadow", "#4cb050"},
        {"Mint", "#7fe0bd"},   {"Lagoon", "#22b3c4"},  {"Sky", "#6cc3f7"},   {"Ocean", "#2f6fdd"}, {"Plum", "#7d4fd0"},
        {"Lilac", "#c79bf2"},  {"Candy", "#ff7fb5"},   {"Blush", "#ffc2cf"}, {"Cream", "#fff1d6"}, {"Caramel", "#c98544"},
        {"Cocoa", "#6e4630"},  {"Silver", "#b9c3d6"},  {"Night", "#2d2a52"}, {"Snow", "#ffffff"}};
    Draw("ColorSelection", [&] {
        const auto& view = *Show("ColorSelectionHUDView").Get<ColorSelectionHUDView>();
        for (const auto& [name, code] : PAINTS) {
            const auto& card = *Another(view.cardTemplate->Host()).Get<BuildMenuCardUI>();
            card.cardName->SetText(name);
            card.parkEntityIcon->SetColor(engine::ParseColor(code).value());
            card.greenCheckmark->Host().SetActive(name == PAINTS[0].first);
        }
        view.cardTemplate->Host().SetActive(false);
    });
}
TEST_F(GalleryEditorTest, FenceDialog) {
    Draw("FenceDialog", [&] {
        Show("TerraformToolSelectionView");
        Dim();
        Show("FenceDialogView");
    });
}
TEST_F(GalleryEditorTest, Heatmaps) {
    Draw("Heatmaps", [&] {
        ShowValue("94%", "grass", {0.355f, 0.82f});
        ShowValue("81%", "grass", {0.41f, 0.66f});
        ShowValue("58%", "sun", {0.7f, 0.62f});
        ShowValue("23%", "rose", {0.55f, 0.49f});
        const auto& view = *Show("HeatmapsView").Get<HeatmapsView>();
        const char* names[] = {"satisfaction", "revenue", "load", "park_value", "decoration_value"};
        for (size_t i = 0; i < std::size(names); ++i) {
            const auto& toggle = *view.categoryToggle->Instantiate(view.categoryList).Get<GenericCategoryToggle>();
            toggle.icons[0]->SetPicture(view.heatmapsTypeSprites[i]);
            toggle.selectedState->SetActive(i == 0);
            Translate(toggle.text->Host(), std::string("view__heatmaps__title__") + names[i]);
        }
    });
}
TEST_F(GalleryEditorTest, Markers) {
    Draw("Markers", [&] {
        ShowMarker("MarkerCollectFull", {0.352f, 0.8f});
        ShowMarker("MarkerBroken", {0.19f, 0.67f});
        ShowMarker("MarkerCollect", {0.63f, 0.56f});
        ShowMarker("MarkerDisconnected", {0.78f, 0.7f});
        ShowMarker("MarkerHearts", {0.36f, 0.56f});
        auto* land = ShowAbove("ParkExpansionIconMarkerUI", {0.47f, 0.12f}).Get<ParkExpansionIconMarker>();
        land->buyLandBubble->SetActive(true);
        Show("MainHUDView");
    });
}
TEST_F(GalleryEditorTest, Guest) {
    Draw("Guest", [&] {
        ShowBars();
        Show("PeepView");
    });
}

TEST_F(GalleryEditorTest, InfoPanel) {
    Draw("InfoPanel", [&] {
        ShowBars();
        Show("InfoPanelView").Get<InfoPanelView>()->infoPanelLarge->priceTuningPanel->SetActive(true);
    });
}
TEST_F(GalleryEditorTest, InfoPanelCoaster) {
    Draw("InfoPanelCoaster", [&] {
        ShowBars();
        const auto& panel = *Show("InfoPanelView").Get<InfoPanelView>()->infoPanelLarge;
        panel.headerText->SetText("Red Comet");
        panel.headerBackground->SetColor(ColorOf("legendary"));
        panel.coasterEditButton->Host().SetActive(true);
        panel.coasterCameraButtonElement->SetActive(true);
    });
}
TEST_F(GalleryEditorTest, InfoPanelShop) {
    Draw("InfoPanelShop", [&] {
        ShowBars();
        const auto& panel = *Show("InfoPanelView").Get<InfoPanelView>()->infoPanelLarge;
        panel.headerText->SetText("Burger Barn");
        panel.headerBackground->SetColor(ColorOf("rare"));
        panel.statsPanel->Host().SetActive(true);
    });
}
TEST_F(GalleryEditorTest, InfoPanelProp) {
    Draw("InfoPanelProp", [&] {
        ShowBars();
        const auto& view = *Show("InfoPanelView").Get<InfoPanelView>();
        view.infoPanelLarge->Host().SetActive(false);
        view.infoPanelProps->Host().SetActive(true);
        view.locatorArrows->SetActive(true);
    });
}
TEST_F(GalleryEditorTest, InfoPanelEntrance) {
    Draw("InfoPanelEntrance", [&] {
        ShowBars();
        const auto& view = *Show("InfoPanelView").Get<InfoPanelView>();
        view.infoPanelLarge->Host().SetActive(false);
        view.infoPanelParkEntrance->Host().SetActive(true);
    });
}

}  // namespace
}  // namespace Kelvane::Orvo::Gallery
