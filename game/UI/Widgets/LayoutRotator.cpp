/*
 * Answers a layout's questions by putting each one to the first child's LayoutElement, through the
 * member pointer passed in, and scaling the answer by the rotation.
 */
#include "game/UI/Widgets/LayoutRotator.h"

#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

REFLECT(LayoutRotator, Rotation)
REFLECT_BASE(LayoutRotator, engine::LayoutElement)

float LayoutRotator::Turned(float (LayoutElement::*size)() const, bool isWidth) const {
    const engine::SceneObject* const child = Host().Child(size_t{0});
    const auto* const element = child ? child->Get<LayoutElement>() : nullptr;
    // -1 when there is no child or it has no LayoutElement.
    return element ? (element->*size)() * (isWidth ? std::cos(Rotation) : std::sin(Rotation)) : -1;
}

}  // namespace Kelvane::Orvo
