/*
 * Keeps a small value with an optional icon floating over one entity. Show binds the entity, fills
 * in the text and icon and places the label once; OnLateUpdate then projects the entity onto the
 * screen again and derives size and opacity from where it lands. Both paths leave early while no
 * entity or no component is there.
 */
#include "game/Park/Entities/ParkEntityInfluenceTooltip.h"

#include <algorithm>
#include <cmath>

#include "engine/app/Engine.h"
#include "engine/host/Host.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/UI/Animations/PopAnim.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ParkEntityInfluenceTooltip, influenceValueText, popAnim, iconImage)

namespace Kelvane::Orvo {

static constexpr float HEIGHT = 14;  // above the middle of the entity
static constexpr CameraUtils::Offsets MARGINS{100, 100, 200, 200};

// What is left of its size and colour: all of it in the middle of the screen, little at its sides and its top.
static float GetPresence(const engine::Vector3& place) {
    // Both axes are measured in half screen widths. With a width of 1000, x = 500 or 250 gives
    // side 0 and full size, x = 125 gives side 0.5 and 0.7, and x = 0 gives 0.4, the least there
    // is.
    const float half = engine::Engine::Get().GetHost().ScreenSize().x / 2;
    const float side = std::clamp(2 * (std::abs(place.x / half - 1) - 0.5f), 0.f, 1.f);
    const float top = std::clamp((place.y / half - 0.8f) / 0.2f, 0.f, 1.f);
    return 1 - 0.6f * std::max(side, top);
}

void ParkEntityInfluenceTooltip::Show(ParkEntity& entity, std::shared_ptr<engine::Picture> icon, const std::string& text) {
    parkEntity = &entity;
    SetText(influenceValueText, text);
    SetShown(iconImage, icon != nullptr);
    if (iconImage && icon) iconImage->SetPicture(icon);
    Host().SetActive(true);
    // Sets the place and the largest scale before the animation starts, so it does not pop up
    // where the last entity was.
    OnLateUpdate();
    if (popAnim) popAnim->Replay();
}

void ParkEntityInfluenceTooltip::OnLateUpdate() {
    const ParkEntityComponent* const looks = parkEntity ? parkEntity->GetComponent() : nullptr;
    if (!looks) return;
    engine::Vector3 place{0, 0, 0};
    const bool isSeen = CameraUtils::Is2DObjectOnCamera(looks->Host().Position() + engine::Vector3{0, HEIGHT, 0}, MARGINS, place);
    const float presence = isSeen ? GetPresence(place) : 0;
    if (isSeen) Host().SetPosition({place.x, place.y, 0});
    if (auto* const group = Host().Get<engine::CanvasGroup>()) group->SetAlpha(isSeen ? (1 + presence) / 2 : 0);  // it can still be read
    if (popAnim) popAnim->SetMaxScale(engine::Vector3(presence));
    // While the animation plays, the scale is its own and is bounded by SetMaxScale; setting it
    // here too would cancel the pop.
    if (!popAnim || !popAnim->IsPlaying()) Host().SetLocalScale(engine::Vector3(presence));
}

}  // namespace Kelvane::Orvo
