/*
 * Recolours the images and labels below a button, or swaps the material of its images for a grey,
 * off or dark one. These effects share the one material of an image, so the last call decides, and
 * false from any of them clears what another has set. Each material is loaded at its first use and
 * kept for the run.
 */
#include "game/UI/Widgets/ButtonUtils.h"

#include "engine/core/PerRun.h"
#include "engine/render/Material.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Mask.h"
#include "engine/ui/Text.h"

namespace Kelvane::Orvo::ButtonUtils {
namespace {

using MaterialRef = std::shared_ptr<engine::Material>;
engine::PerRun<MaterialRef> GrayScaleMaterial, DarkenMaterial, OffMaterial;

const MaterialRef& Loaded(engine::PerRun<MaterialRef>& material, const char* path) {
    // A load that gives nothing is tried again at the next call.
    if (!*material) *material = engine::Assets::Load<engine::Material>(path);
    return *material;
}

}  // namespace

void SetButtonColor(const engine::SceneObject& button, const engine::Color& color) {
    for (auto* image : button.GetAllBelow<engine::Image>()) image->SetColor(color);
    for (auto* label : button.GetAllBelow<engine::Label>()) label->SetColor(color);
}

void ApplyGrayscaleToChildImages(const engine::SceneObject& gameObject, bool isGrayscaled) {
    ApplyMaterialToChildren(gameObject, Loaded(GrayScaleMaterial, "VFX/UI_Grayscale"), isGrayscaled);
}
void ShowOff(const engine::SceneObject& button, bool isOff) { ApplyMaterialToChildren(button, Loaded(OffMaterial, "VFX/UI_Off"), isOff); }
void ApplyDarkenToChildImages(const engine::SceneObject& gameObject, bool isDarken) {
    ApplyMaterialToChildren(gameObject, Loaded(DarkenMaterial, "VFX/UI_Darken"), isDarken);
}

// Images with a RectMask on the same object are skipped both ways, so a call with false doesn't
// reset their material either.
void ApplyMaterialToChildren(const engine::SceneObject& gameObject, const MaterialRef& material, bool isAffected) {
    for (auto* image : gameObject.GetAllBelow<engine::Image>(engine::Inactive::Include))  // what is hidden now may come back
        if (!image->Host().Get<engine::RectMask>()) image->SetMaterial(isAffected ? material : nullptr);
}

}  // namespace Kelvane::Orvo::ButtonUtils
