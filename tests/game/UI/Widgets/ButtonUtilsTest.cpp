/*
 * Checks the helpers that restyle the graphics of a button and its children. Materials reach
 * inactive children too, while a colour change passes over them. An image that carries a mask
 * keeps its material whether the effect is switched on or off.
 */
#include "game/UI/Widgets/ButtonUtils.h"

#include "engine/render/Material.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Mask.h"
#include "engine/ui/Text.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

using engine::SceneObject;
using ButtonUtilsTest = EngineTest;

TEST_F(ButtonUtilsTest, ChangesWhatIsShownButNoMasks) {
    SceneObject& button = SceneObject::Create("Button");
    auto& ground = button.Add<engine::Image>();
    auto& label = SceneObject::Create("Label", &button).Add<engine::RichText>();
    auto& mask = SceneObject::Create("Mask", &button).Add<engine::Image>();
    mask.Host().Add<engine::Mask>();
    auto& hidden = SceneObject::Create("Hidden", &button).Add<engine::Image>();
    hidden.Host().SetActive(false);

    const auto material = engine::Make<engine::Material>(), own = engine::Make<engine::Material>();
    // With a material of its own, the mask shows the difference between being skipped and being
    // cleared to null by the second call.
    mask.SetMaterial(own);
    ButtonUtils::ApplyMaterialToChildren(button, material, true);
    EXPECT_EQ(ground.GetMaterial(), material);
    EXPECT_EQ(hidden.GetMaterial(), material) << "it may be shown while the button is still grey";
    // Switching off has to clear the inactive child as well, or it would still be grey when shown
    // later.
    ButtonUtils::ApplyMaterialToChildren(button, material, false);
    EXPECT_EQ(ground.GetMaterial(), nullptr);
    EXPECT_EQ(hidden.GetMaterial(), nullptr);
    EXPECT_EQ(mask.GetMaterial(), own);

    const engine::Color red{1, 0, 0, 1}, before = hidden.GetColor();
    ButtonUtils::SetButtonColor(button, red);
    EXPECT_EQ(ground.GetColor(), red);
    EXPECT_EQ(label.GetColor(), red);
    EXPECT_EQ(hidden.GetColor(), before);
}

TEST_F(ButtonUtilsTest, GreysOutAndDarkensWithMaterialsOfItsOwn) {
    auto& image = SceneObject::Create("Icon").Add<engine::Image>();
    ButtonUtils::ApplyGrayscaleToChildImages(image.Host(), true);
    const auto grey = image.GetMaterial();
    EXPECT_NE(grey, nullptr);
    // The grey material is still on the image here, so darkening has to replace it with a
    // different one.
    ButtonUtils::ApplyDarkenToChildImages(image.Host(), true);
    EXPECT_NE(image.GetMaterial(), nullptr);
    EXPECT_NE(image.GetMaterial(), grey);
}

}  // namespace
}  // namespace Kelvane::Orvo
