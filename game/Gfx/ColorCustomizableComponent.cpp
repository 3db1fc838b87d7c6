/*
 * Paints the models of a park entity with the colours of cards and lays highlights over them. Each
 * model belongs to a set (station, track or train), and SetOf maps the filter a caller gives to
 * one of these. The card ids live in the entity, so they are the lasting state, and the paint on
 * the renderers is derived from them. Collect finds a model's renderers and default colours, after
 * which ApplyCurrentColors puts the cards' colours on. Highlights are separate from paint and are
 * kept as one tint and one level. Initialize has to come first, since the entity decides which
 * sets exist.
 */
#include "game/Gfx/ColorCustomizableComponent.h"

#include <algorithm>

#include "engine/models/BuiltModel.h"
#include "engine/render/Lamp.h"
#include "engine/render/Renderer.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"

namespace Kelvane::Orvo {

REFLECT(ColorCustomizableComponent)

namespace {

constexpr EntityColorParts PARTS[] = {EntityColorParts::Main, EntityColorParts::Secondary, EntityColorParts::Detail};
constexpr float STRONGEST_HIGHLIGHT = 0.65f;  // so much that the shape can still be seen

// The enum value itself is the index of the paint slot and of the default colour, so None has to
// be turned away before this is called.
size_t SlotOf(EntityColorParts part) { return static_cast<size_t>(part); }

// Gives a reference, so that callers can write the id as well. Whatever is neither Main nor
// Secondary ends at the detail colour, None included.
std::string& IdOf(AppliedColors& cards, EntityColorParts part) {
    return part == EntityColorParts::Main        ? cards.mainColorCardId
           : part == EntityColorParts::Secondary ? cards.secondaryColorCardId
                                                 : cards.detailColorCardId;
}

std::optional<engine::Color> ColorOfCard(const std::string& cardId) {
    // An unknown id and a card that is no colour both give nothing, because the cast of either is
    // null.
    const auto card = std::dynamic_pointer_cast<ColorData>(CardDatabase::GetCardByIdentificationName(cardId));
    return card ? std::optional(card->GetCardColor()) : std::nullopt;
}

}  // namespace

void ColorCustomizableComponent::Initialize(ParkEntity& entity) { parkEntity = &entity; }

// Only a coaster has more than one set.
CoasterColorPartFilters ColorCustomizableComponent::SetOf(CoasterColorPartFilters filter) const {
    // Elsewhere each filter means the one set there is, so asking for Train on such an entity
    // reaches Station. On a coaster, posts share the track's colours and None stands for the
    // station.
    if (!parkEntity || !parkEntity->IsCoaster()) return CoasterColorPartFilters::Station;
    if (filter == CoasterColorPartFilters::Post) return CoasterColorPartFilters::Track;
    return filter == CoasterColorPartFilters::None ? CoasterColorPartFilters::Station : filter;
}

// Points into the entity itself, so a write through it changes what the entity keeps. Null until
// Initialize has been called.
AppliedColors* ColorCustomizableComponent::CardsOf(CoasterColorPartFilters filter) const {
    if (!parkEntity) return nullptr;
    switch (SetOf(filter)) {
        case CoasterColorPartFilters::Track:
            return &parkEntity->trackColors;
        case CoasterColorPartFilters::Train:
            return &parkEntity->trainColors;
        default:
            return &parkEntity->colors;
    }
}

// ---- The models

void ColorCustomizableComponent::Collect(Model& model) const {
    model.renderers.clear();
    // True for an object below another model, unless that model also contains this one. If a train
    // hangs below the entity's own visuals, collecting the visuals leaves out the train's
    // renderers, while collecting the train keeps them.
    const auto isAnothers = [&](const engine::SceneObject& object) {
        return std::ranges::any_of(models, [&](const Model& other) {
            return other.object && other.object != model.object && object.IsChildOf(*other.object) &&
                   !model.object->IsChildOf(*other.object);
        });
    };
    for (auto* const renderer : model.object->GetAllBelow<engine::MeshRenderer>(engine::Inactive::Include)) {
        const auto& material = renderer->GetMaterial();
        // Shades are left out of the list, and so get neither paint nor highlight.
        const bool isShade = material && material->shader == engine::MaterialShader::Shade;
        if (!isShade && !isAnothers(renderer->Host())) model.renderers.emplace_back(renderer);
    }
    const auto* const built = model.object->GetBelow<engine::BuiltModel>(engine::Inactive::Include);
    if (built && built->GetModel() && !isAnothers(built->Host())) {
        for (size_t slot = 0; slot < model.defaults.size(); ++slot) model.defaults[slot] = built->GetModel()->Paint(slot);
    } else if (!std::exchange(model.hasDefaults, true) && !model.renderers.empty()) {  // made by code: as it came
        // Read only once, because on a later pass the first renderer may already wear a card's
        // colour, which would then be taken for the default.
        for (size_t slot = 0; slot < model.defaults.size(); ++slot) model.defaults[slot] = model.renderers.front()->GetPaint(slot);
    }
}

// Needs the entity, and is to be called again when its visuals have been rebuilt, since the
// renderers are remembered from the last pass.
void ColorCustomizableComponent::UpdateRenderersAndMaterials() {
    std::erase_if(models, [](const Model& model) { return !model.object; });
    engine::SceneObject& own = parkEntity->GetComponent()->GetVisualComponentsParent();
    // The entity's own visuals stand first in the list. When they are now another object, that one
    // is put in front.
    if (models.empty() || models.front().object != &own)
        models.insert(models.begin(), Model{&own, CoasterColorPartFilters::Station, {}, {}, {}});
    // Waits until the list is complete, because Collect compares each model with all the others.
    for (Model& model : models) Collect(model);
}

void ColorCustomizableComponent::InitializeEntityColors() {
    UpdateRenderersAndMaterials();
    ApplyCurrentColors();
}

void ColorCustomizableComponent::AddModel(engine::SceneObject& model, CoasterColorPartFilters filter) {
    std::erase_if(models, [](const Model& known) { return !known.object; });
    models.push_back({&model, SetOf(filter), {}, {}, {}});
    Collect(models.back());
    // The new renderers have neither the cards' colours nor the current highlight yet, so both are
    // laid on again.
    ApplyCurrentColors();
    ShowHighlight();
}

// ---- Painting

template <class Use>
void ColorCustomizableComponent::ForEachOf(CoasterColorPartFilters filter, const Use& use) const {
    // Models carry a filter that has been through SetOf, so the one asked for must go the same
    // way; compared directly, Post would match no model.
    for (const Model& model : models)
        if (model.object && model.filter == SetOf(filter)) use(model);
}

// Changes the paint but not the card id, so a later ApplyCurrentColors paints over it.
void ColorCustomizableComponent::SetCustomColor(EntityColorParts type, const engine::Color& customColor, CoasterColorPartFilters filter) {
    if (type == EntityColorParts::None) return;
    ForEachOf(filter, [&](const Model& model) {
        for (const auto& renderer : model.renderers)
            if (renderer) renderer->SetPaint(SlotOf(type), customColor);
    });
}

engine::Color ColorCustomizableComponent::GetCustomColor(EntityColorParts type, CoasterColorPartFilters filter) const {
    engine::Color color = engine::Color::WHITE;
    if (type == EntityColorParts::None) return color;
    ForEachOf(filter, [&](const Model& model) {
        // The last living renderer of the set decides; with none the answer stays white.
        for (const auto& renderer : model.renderers)
            if (renderer) color = renderer->GetPaint(SlotOf(type));
    });
    return color;
}

void ColorCustomizableComponent::SetDefaultColor(EntityColorParts type, CoasterColorPartFilters filter) {
    if (type == EntityColorParts::None) return;
    ForEachOf(filter, [&](const Model& model) {
        // Each model goes back to its own defaults, which may differ within a set.
        for (const auto& renderer : model.renderers)
            if (renderer) renderer->SetPaint(SlotOf(type), model.defaults[SlotOf(type)]);
    });
}

void ColorCustomizableComponent::SetCustomColorId(EntityColorParts type, CoasterColorPartFilters filter, const std::string& colorName) {
    AppliedColors* const cards = CardsOf(filter);
    if (!cards || type == EntityColorParts::None) return;
    const auto color = ColorOfCard(colorName);
    // An id that gives no colour is stored as empty, so an empty id always goes with the default
    // paint here.
    IdOf(*cards, type) = color ? colorName : "";
    color ? SetCustomColor(type, *color, filter) : SetDefaultColor(type, filter);
}

std::string ColorCustomizableComponent::GetCustomColorId(EntityColorParts type, CoasterColorPartFilters filter) const {
    AppliedColors* const cards = CardsOf(filter);
    return cards && type != EntityColorParts::None ? IdOf(*cards, type) : "";
}

void ColorCustomizableComponent::ApplyLoadedColorsToPart(CoasterColorPartFilters filter, const AppliedColors& cards) {
    // The argument may be the entity's own record, as it is when ApplyCurrentColors calls. The
    // copy keeps the ids being read apart from those that SetCustomColorId overwrites.
    AppliedColors wanted = cards;
    for (const EntityColorParts part : PARTS) SetCustomColorId(part, filter, IdOf(wanted, part));
}

void ColorCustomizableComponent::ApplyCurrentColors() {
    // The comparison skips sets that only stand for another: on anything but a coaster, Track and
    // Train both lead to Station, whose colours would otherwise be applied three times.
    for (const auto filter : {CoasterColorPartFilters::Station, CoasterColorPartFilters::Track, CoasterColorPartFilters::Train})
        if (const AppliedColors* const cards = CardsOf(filter); cards && SetOf(filter) == filter) ApplyLoadedColorsToPart(filter, *cards);
}

bool ColorCustomizableComponent::IsEntityCustomized() const {
    if (!parkEntity) return false;
    // Goes by the stored ids, so a colour given through SetCustomColor alone does not count.
    const auto isPainted = [](const AppliedColors& cards) {
        return !cards.mainColorCardId.empty() || !cards.secondaryColorCardId.empty() || !cards.detailColorCardId.empty();
    };
    return isPainted(parkEntity->colors) || isPainted(parkEntity->trackColors) || isPainted(parkEntity->trainColors);
}

// ---- Highlights

void ColorCustomizableComponent::ShowHighlight() {
    engine::Color cover = tintColor;
    // The level runs against the strength: 0 covers with an alpha of 0.65, 0.5 with 0.325, and 1
    // not at all.
    cover.a = (1 - highlightLevel) * STRONGEST_HIGHLIGHT;
    for (const Model& model : models)
        for (const auto& renderer : model.renderers)
            if (renderer) renderer->SetHighlight(cover);
}

void ColorCustomizableComponent::SetHighlightTintColor(const engine::Color& colorToTint, bool isHighlighted) {
    tintColor = isHighlighted ? colorToTint : engine::Color::WHITE;
    // Level 1 makes the cover fully transparent, which is how a highlight is taken away.
    highlightLevel = isHighlighted ? 0 : 1;
    ShowHighlight();
}
void ColorCustomizableComponent::SetHighlightLevel(float level) {
    // The tint stays as it is, so a caller can let a highlight swell and fade by the level alone.
    highlightLevel = std::clamp(level, 0.0f, 1.0f);
    ShowHighlight();
}
// At level 1 nothing is to be seen, so the answer is false even for the colour last set.
bool ColorCustomizableComponent::IsTinted(const engine::Color& color) const { return highlightLevel < 1 && tintColor == color; }

// Leaves tintColor and highlightLevel alone, so the next ShowHighlight replaces this cover and
// IsTinted knows nothing of it.
void ColorCustomizableComponent::TintCoasterTrackOnly(const engine::Color& color, float level) {
    engine::Color cover = color;
    cover.a = (1 - level) * STRONGEST_HIGHLIGHT;
    ForEachOf(CoasterColorPartFilters::Track, [&](const Model& model) {
        for (const auto& renderer : model.renderers)
            if (renderer) renderer->SetHighlight(cover);
    });
}

void ColorCustomizableComponent::SetMaterialAnimations(bool enableAnimations) {
    // Goes through everything below the host rather than the collected models, so inactive objects
    // and shades are switched too.
    for (auto* const lamp : Host().GetAllBelow<engine::Lamp>(engine::Inactive::Include)) lamp->SetEnabled(enableAnimations);
    for (auto* const mesh : Host().GetAllBelow<engine::MeshRenderer>(engine::Inactive::Include)) mesh->SetGlow(enableAnimations ? 1 : 0);
}

}  // namespace Kelvane::Orvo
