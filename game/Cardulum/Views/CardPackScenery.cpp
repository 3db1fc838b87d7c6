/*
 * Creates the pouch for a pack, tints its light by the best rarity inside, and plays its states.
 * The caller goes through Create, Drop, Tremble and Open in that order. Light and burst are hidden
 * at first and appear with the trembling and the opening.
 */
#include "game/Cardulum/Views/CardPackScenery.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/DestroyAfter.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Cardulum/Views/BaseCardUI.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::CardPackScenery, foil, light, glow, rays, burst)

namespace Kelvane::Orvo {

CardPackScenery* CardPackScenery::Create(const CardPack& pack, engine::SceneObject& parent, engine::SceneObject& lightParent) {
    const std::string folder = "CardOpening/", &own = pack.Row().ceremonyPack;
    auto original = own.empty() ? nullptr : engine::Assets::Load<engine::Template>(folder + own);
    // A pack that names no template, or one that can't be loaded, gets the common folder. If that
    // fails too, Create returns null and the caller goes on without a pouch.
    if (!original) original = engine::Assets::Load<engine::Template>(folder + "01_Folder");
    auto* const scenery = original ? original->Instantiate(&parent).Get<CardPackScenery>() : nullptr;
    if (!scenery) return nullptr;
    const engine::Color color = BaseCardUI::GetRarityColor(pack.GetBestRarity());
    // Only the hue comes from the rarity. The images keep their own opacity.
    for (engine::Image* const image : {scenery->glow, scenery->rays})
        if (image) image->SetColor({color.r, color.g, color.b, image->GetColor().a});
    if (scenery->light) scenery->light->SetParent(&lightParent, engine::Keep::Local);  // behind the cards that come out
    SetShown(scenery->light, false);
    SetShown(scenery->burst, false);
    return scenery;
}

void CardPackScenery::Show(const char* state) {
    if (foil) foil->Play(state);
}
void CardPackScenery::Tremble() {
    SetShown(light, true);
    Show("Trembling");
}
void CardPackScenery::Open() {
    SetShown(burst, true);
    Show("Opening");
    // The light hangs under another parent since Create, so it doesn't go with the pouch and is
    // shrunk to nothing here. That takes 1.1 seconds and is over before the pouch is destroyed.
    if (light) engine::ScaleTo(*light, engine::Vector3(0), 1.1f)->SetEase(engine::Ease::InBack);
    engine::DestroyAfter(Host(), 2);
}

}  // namespace Kelvane::Orvo
