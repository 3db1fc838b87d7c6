#include "game/Park/Entities/ParkEntityInfluenceTooltip.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/UI/Animations/PopAnim.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ParkEntityInfluenceTooltip, influenceValueText, popAnim, images, iconImage)

namespace Kelvane::Orvo {

static constexpr float HEIGHT = 14;  // above the middle of the entity

void ParkEntityInfluenceTooltip::Show(ParkEntity& entity, std::shared_ptr<engine::Picture> icon, const std::string& text) {
    parkEntity = &entity;
    SetText(influenceValueText, text);
    SetShown(iconImage, icon != nullptr);
    if (iconImage && icon) iconImage->SetPicture(icon);
    Host().SetActive(true);
    OnLateUpdate();
    if (popAnim) popAnim->Replay();
}

void ParkEntityInfluenceTooltip::OnLateUpdate() {
    const ParkEntityComponent* const looks = parkEntity ? parkEntity->GetComponent() : nullptr;
    if (!looks) return;
    engine::Vector3 place{0, 0, 0};
    const bool isSeen = CameraUtils::Is2DObjectOnCamera(looks->Host().Position() + engine::Vector3{0, HEIGHT, 0}, {}, place);
    Host().SetPosition({place.x, place.y, 0});
    for (engine::Graphic* const image : images) image->SetEnabled(isSeen);
    if (influenceValueText) influenceValueText->SetEnabled(isSeen);
}

}  // namespace Kelvane::Orvo
