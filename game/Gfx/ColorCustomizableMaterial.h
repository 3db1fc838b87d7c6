#pragma once
#include <memory>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Material;
class Renderer;
}  // namespace engine

namespace Kelvane::Orvo {

enum class EntityColorParts : int32_t;

// Says of a piece of a model which of the entity's colours it takes, what they are by default, and whether it glows at night. Pieces
// without one take all colours as the model has them.
class ColorCustomizableMaterial final : public engine::Component {
public:
    REFLECTED;
    // One that the entity leaves alone, for a colour of its own.
    static ColorCustomizableMaterial& Create(engine::SceneObject& rendererRootObject, bool applyRecursively, bool isManuallyHandled,
                                             std::shared_ptr<engine::Material> material);
    void Initialize();

    void SetColor(EntityColorParts part, const engine::Color& color);  // None: the whole piece. Parts that it does not take are passed over
    void SetNewMaterial(std::shared_ptr<engine::Material> newMaterial);
    void SetHighlightTintColor(const engine::Color& colorToTint, bool isHighlighted);
    void SetHighlightLevel(float level);
    void SetMaterialAnimations(bool enableAnimations);
    void SetNightLightEffect();

    bool applyRecursively = false, isManuallyHandled = false;
    bool isAnimatedShader = false, hasNightLightEffect = false, doesAffectHighlightColor = true;
    bool doesAffectPrimaryColor = true, doesAffectSecondaryColor = true, doesAffectTertiaryColor = true;
    engine::Color primaryDefaultColor{1, 1, 1, 1}, secondaryDefaultColor{1, 1, 1, 1}, tertiaryDefaultColor{1, 1, 1, 1};

private:
    std::shared_ptr<engine::Material> material;
    std::vector<engine::Ref<engine::Renderer>> renderers;
};

}  // namespace Kelvane::Orvo
