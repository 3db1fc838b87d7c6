// Building and looking around.
#include "engine/ui/RectTransform.h"
#include "tests/game/ViewManager/GalleryEditor.h"
#include "tests/game/ViewManager/GalleryTest.h"

namespace Kelvane::Orvo::Gallery {
namespace {

class GalleryEditorTest : public GalleryTest {};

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
            Find(card, "cardName").Get<engine::Label>()->SetText(name);
            Find(card, "parkEntityIcon").Get<engine::Image>()->SetColor(engine::ParseColor(code).value());
            Find(card, "greenCheckmark").SetActive(name == PAINTS[0].first);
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

}  // namespace
}  // namespace Kelvane::Orvo::Gallery
