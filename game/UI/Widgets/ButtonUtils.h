#pragma once
#include <memory>

#include "engine/core/Vectors.h"

namespace engine {
class Material;
class SceneObject;
}  // namespace engine

// Changes the look of everything that is shown below an object, itself included.
namespace Kelvane::Orvo::ButtonUtils {

void SetButtonColor(const engine::SceneObject& button, const engine::Color& color);

// Each takes the other's place; `false` brings the common look back. Images that serve as masks keep theirs.
void ApplyGrayscaleToChildImages(const engine::SceneObject& gameObject, bool isGrayscaled);
void ShowOff(const engine::SceneObject& button, bool isOff);  // what a press only tells the reason of
void ApplyDarkenToChildImages(const engine::SceneObject& gameObject, bool isDarken);
void ApplyMaterialToChildren(const engine::SceneObject& gameObject, const std::shared_ptr<engine::Material>& material, bool isAffected);

}  // namespace Kelvane::Orvo::ButtonUtils
