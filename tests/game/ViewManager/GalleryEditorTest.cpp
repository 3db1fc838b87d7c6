// Building and looking around.
#include "engine/ui/RectTransform.h"
#include "tests/game/ViewManager/GalleryEditor.h"
#include "tests/game/ViewManager/GalleryTest.h"

namespace Kelvane::Orvo::Gallery {
namespace {

class GalleryEditorTest : public GalleryTest {};

TEST_F(GalleryEditorTest, Heatmaps) {
    Draw("Heatmaps", [&] {
        const auto& view = *Show("HeatmapsView").Get<HeatmapsView>();
        const char* names[] = {"satisfaction", "revenue", "load", "park_value", "decoration_value"};
        // The index pairs each name with the sprite at the same place, so the order of names has
        // to follow heatmapsTypeSprites, which needs at least five entries: "load" at 2 gets the
        // third sprite.
        for (size_t i = 0; i < std::size(names); ++i) {
            const auto& toggle = *view.categoryToggle->Instantiate(view.categoryList).Get<GenericCategoryToggle>();
            toggle.icons[0]->SetPicture(view.heatmapsTypeSprites[i]);
            // Exactly one toggle, the first, appears selected.
            toggle.selectedState->SetActive(i == 0);
            Translate(toggle.text->Host(), std::string("view__heatmaps__title__") + names[i]);
        }
    });
}


}  // namespace
}  // namespace Kelvane::Orvo::Gallery
