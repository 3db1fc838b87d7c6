#pragma once
#include <array>
#include <string>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/ParkEditor/ColorSelectionHUDViewTypes.h"

namespace engine {
class MeshRenderer;
}

namespace Kelvane::Orvo {

class ParkEntity;
struct AppliedColors;

// The colours of an entity's models. Each of their three parts has its own colour or that of a colour card; which cards, the entity
// remembers. A coaster has a set of three for its station, its track and its trains; all else has one set. A highlight lies over them.
class ColorCustomizableComponent final : public engine::Component {
public:
    REFLECTED;
    void Initialize(ParkEntity& entity);
    void InitializeEntityColors();  // the model is there
    // A further model, such as a train, takes the colours of a set for as long as it is there.
    void AddModel(engine::SceneObject& model, CoasterColorPartFilters filter);
    void UpdateRenderersAndMaterials();  // the entity's own model was replaced

    // ---- Painting. A colour alone is only tried out; a card's id counts, and an empty one is the default.
    void SetCustomColor(EntityColorParts type, const engine::Color& customColor, CoasterColorPartFilters filter);
    engine::Color GetCustomColor(EntityColorParts type, CoasterColorPartFilters filter) const;  // as it is shown
    void SetCustomColorId(EntityColorParts type, CoasterColorPartFilters filter, const std::string& colorName);
    std::string GetCustomColorId(EntityColorParts type, CoasterColorPartFilters filter) const;
    void SetDefaultColor(EntityColorParts type, CoasterColorPartFilters filter);
    bool IsDefaultColor(EntityColorParts type, CoasterColorPartFilters filter) const { return GetCustomColorId(type, filter).empty(); }
    void ApplyLoadedColorsToPart(CoasterColorPartFilters filter, const AppliedColors& cards);
    void ApplyCurrentColors();  // those that the entity remembers
    bool IsEntityCustomized() const;

    // ---- Highlights. A level of 1 shows the entity as it is, 0 in the highlight's colour alone.
    void SetHighlightTintColor(const engine::Color& colorToTint, bool isHighlighted);
    void SetHighlightLevel(float level);
    bool IsTinted(const engine::Color& color) const;
    void TintCoasterTrackOnly(const engine::Color& color, float level);
    void SetMaterialAnimations(bool enableAnimations);  // of its lamps and bulbs

private:
    struct Model {
        engine::Ref<engine::SceneObject> object;
        CoasterColorPartFilters filter{};
        std::vector<engine::Ref<engine::MeshRenderer>> renderers;
        std::array<engine::Color, 3> defaults;  // of its parts
        bool hasDefaults = false;
    };
    CoasterColorPartFilters SetOf(CoasterColorPartFilters filter) const;
    AppliedColors* CardsOf(CoasterColorPartFilters filter) const;
    void Collect(Model& model) const;
    template <class Use>
    void ForEachOf(CoasterColorPartFilters filter, const Use& use) const;
    void ShowHighlight();

    engine::Ref<ParkEntity> parkEntity;
    std::vector<Model> models;
    engine::Color tintColor{1, 1, 1, 1};
    float highlightLevel = 1;
};

}  // namespace Kelvane::Orvo
