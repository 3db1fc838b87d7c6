#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/Object.h"
#include "engine/core/Vectors.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Maths/Point.h"
#include "game/Park/Entities/StatStates.h"
#include "game/Park/ParkConstantsTypes.h"
#include "game/Simulation/SimulationTypes.h"

namespace Kelvane::Orvo {

class Brick;
class ParkEntityComponent;
class ParkEntityConstruction;
class World;
class WorldBlock;
struct BaseCardData;
struct CompoundCompositionData;
struct ParkEntitySaveData;
struct PlacementGrid;
struct StatDisplayParameters;
enum class BrickType : int32_t;
enum class CurrencyTypeEnum : int32_t;
enum class StatEnum : int32_t;

// The colour cards on the three parts of a model. Empty: the model's own colour.
struct AppliedColors {
    std::string mainColorCardId, secondaryColorCardId, detailColorCardId;
};

// How CheckConnectionToPath goes about it.
struct ConnectionCheck {
    bool forceUpdate = false;  // lay the tiles and look for staff also when nothing has changed
    bool applyVisualState = false;
    bool requestFromRegularGamePlay = true;  // a change is saved
};

// Something that stands in the park, made from a card. The park owns it; before that whoever builds it. What it does is in its bricks, how
// it looks and sounds in its component. Sold, it reads on until its last holder lets it go.
class ParkEntity final : public engine::Object {
public:
    ParkEntity() = default;  // of no park
    // With its bricks. It stands nowhere yet, and has no model before LoadModel. From the box it gets a new id.
    static std::shared_ptr<ParkEntity> Create(std::shared_ptr<BaseCardData> card, World& world);
    static std::shared_ptr<ParkEntity> Create(std::shared_ptr<BaseCardData> card, World& world, const ParkEntitySaveData& record);
    // Answers once, after the first attempt; a missing model is tried again every ten seconds.
    void LoadModel(bool isNewEntity, engine::Callback<ParkEntity&> onParkEntityCreationDone);
    void Start();  // it stands in the park, and its bricks begin to work
    void ParkEntered();
    // Tells all who know it, once, and destroys its scene object. The park has let go of it before, and of its tiles.
    void Dispose();
    bool IsDisposed() const { return isDisposed; }

    // ---- What it is
    std::shared_ptr<BaseCardData> card;  // or none
    std::shared_ptr<ParkEntityConstruction> parkEntityConstruction;
    bool hasPathTextureBase = false;  // a prop on a paved ground

    int32_t UniqueId() const { return uniqueId; }
    int32_t Level() const;                  // its card's
    std::string GetParkEntityName() const;  // "Merry-go-round 2"; props are shown without their number
    int32_t InstanceNumber() const {
        return instanceNumber;
    }  // among those of its card; 0 before it was placed. The box tells them apart by it
    void SetInstanceNumber(int32_t number) { instanceNumber = number; }

    template <class T>
    T* GetBrick() const {
        return static_cast<T*>(FindBrick(T::TYPE));
    }
    bool HasBrick(BrickType brickType) const { return FindBrick(brickType) != nullptr; }

    bool IsCoaster() const;
    bool IsDecoration() const;
    bool HasDurability() const;
    // The services that the card counts for
    bool IsBathroom() const { return Serves(CoverageTypeEnum::Bathroom); }
    bool IsInfoBooth() const { return Serves(CoverageTypeEnum::Infobooth); }
    bool IsJanitor() const { return Serves(CoverageTypeEnum::Janitor); }
    bool IsMaintenance() const { return Serves(CoverageTypeEnum::Maintenance); }

    // ---- Where it is. While it is in the hand this follows the finger.
    Point PositionInGrid() const { return positionInGrid; }  // its lowest tile
    void SetPositionInGrid(Point position);
    RotationAngleMultiplier GetRotation() const { return rotation; }
    void SetRotation(RotationAngleMultiplier newRotation);
    void Rotate();
    Point GetCurrentSizing() const { return GetSizingForRotation(rotation); }
    Point GetSizingForRotation(RotationAngleMultiplier forRotation) const;
    int32_t GetHorizontalSize() const { return GetCurrentSizing().x; }
    int32_t GetVerticalSize() const { return GetCurrentSizing().y; }
    const CompoundCompositionData* GetCompoundCompositionData() const { return compoundCompositionData.get(); }  // none: a full rectangle

    // Where its tiles were last bound to it, which is what is saved.
    struct Placement {
        Point position;
        RotationAngleMultiplier rotation{};
    };
    const Placement& GetBoundPlacement() const { return boundPlacement; }
    void NoteBoundPlacement() { boundPlacement = {positionInGrid, rotation}; }

    bool IsInRange(const ParkEntity& other, int32_t range) const;                           // the tiles of both, one grown by the range
    engine::Rect GetRectFor(Point position, Point size = {1, 1}, int32_t range = 0) const;  // in tiles, within the world
    engine::Rect GetRectForInfluence() const;                                               // where it is, with its range
    bool CanInfluence(Point tile) const;
    World* GetWorld() const { return world.Get(); }

    // ---- Stats: its bricks' or its card's, with all that others change. An unknown one is 0.
    bool HasStat(StatEnum stat) const;  // by its card alone
    bool TryGetStatValue(StatEnum stat, int32_t& value) const;
    bool TryGetStatValue(StatEnum stat, int32_t level, int32_t& value) const;
    int32_t GetStatValue(StatEnum stat) const;
    bool TryGetUnmodifiedStatValueForDisplayOnly(StatEnum stat, int32_t& value) const;
    bool TryGetStatDisplayParameters(StatEnum stat, StatDisplayParameters& parameters) const;
    bool HasLegendaryStatModifier(StatEnum stat) const;
    void AddStatModifier(std::shared_ptr<StatModifier> modifier);
    void RemoveStatModifier(const StatModifier& modifier);
    void RemoveStatModifiersOf(const engine::Object& owner);
    bool HasStatModifier(StatEnum stat) const { return statStates.Has(stat); }
    const StatStates::Modifiers& TryGetStatModifiers(StatEnum stat) const { return statStates.Get(stat); }
    bool IsInfluencedBy(StatEnum stat, const std::function<bool(const ParkEntity&)>& influenceCriterion) const;  // who owns a modifier

    // ---- What it costs
    uint64_t GetPlacingCost(bool includeDiscount) const;
    uint64_t GetTotalUpgradeCost() const;
    uint64_t GetDefaultTotalValue() const;  // both
    uint64_t GetRefundAmount() const;

    // ---- Guests reach it by a path
    void CheckConnectionToPath(ConnectionCheck how = {});
    bool ConnectedToPath() const { return connectedToPath; }
    bool ConnectedToEntrance() const { return connectedToEntrance; }
    WorldBlock* GetEntrance() const { return entrancePosition.Get(); }  // the tile by which they come in; none before it stands

    // A coaster is closed until its track is tested; all else is open.
    bool IsOpen() const;
    void SetOpen(bool open);             // the InfluenceSystem learns of it, and all by ParkChanged
    void SetOpenStateOnLoad(bool open);  // without its consequences
    void LogOpeningMetric();             // once

    // The tiles below it become a path, or grass below props outside the editors.
    static void UpdateUnderbuildingWorldBlocks(const ParkEntity& entity, bool isApplyingCardValue);
    void AddPropUnderPath(bool isUnderbuildingPath);  // the player paves the ground of a prop

    // ---- How it looks. What needs a scene object does nothing without one.
    ParkEntityComponent* GetComponent() const { return component.Get(); }  // none before LoadModel and after Dispose
    bool VisualsLoaded() const;
    void RefreshMarker();  // the icon above it
    engine::Vector3 GetPositionForIconMarker() const;
    void ApplyVisualState();  // broken, running or at rest
    bool ShouldBeAnimated() const;
    void PlayPlacedVFX();
    void TryPlayRemovedVFX();
    void PlayCollectVFX(CurrencyTypeEnum currency);
    void PlayUpgradeVFX();
    void StartHighlightAnimation();
    void StopHighlightAnimation();
    void Tint(const engine::Color& color, float level = 0);
    void RemoveTint();

    // What its bricks show of its influence while it is selected or in the hand. Only the InfluenceSystem calls these, and shows it itself
    // when they answer false: it has no such bricks.
    bool StartDisplay();
    bool UpdateDisplay();  // it was moved or turned
    void StopDisplay();

    AppliedColors colors, trackColors, trainColors;
    struct Skin {
        std::string id;  // empty: the card's own look
        FilterEnum theme{}, season{};
    };
    const Skin& GetAppliedSkin() const { return skin; }
    void ApplySkin(Skin newSkin);
    void ApplySkinWithDefaultColors(Skin newSkin);
    void RemoveSkin();
    void CheckSkinValidity();  // the player may not own it any more

    // ---- In the player's hand, for the editors
    void StartedEditing();
    void ParkEntityMoved(const PlacementGrid& availableTiles, const PlacementGrid& coasterSafeTiles);  // shows where it may stand
    void ConfirmedEdition();
    void CancelledEditing();
    void StartColorVariationMode();
    void ExitColorVariationMode();
    void SetVisualizingMode(bool visualizingMode);  // at rest and without an icon
    bool IsEditingOrVisualizing() const { return isEditingOrVisualizing; }

    // ---- Of the entities that stand in the open park and were made from a card
    static int32_t CountPlaced(const BaseCardData& card);
    static void RefreshPlaced(const BaseCardData& card);  // the card is better now

private:
    friend class ParkEntityComponent;

    bool FindUnmodifiedStatValue(StatEnum stat, int32_t level, int32_t& value) const;
    void TellOfModifier(const StatModifier& modifier) const;
    bool Serves(CoverageTypeEnum type) const;
    Brick* FindBrick(BrickType brickType) const;
    void UpdateIconMarkerPosition();
    void RemoveLooks();
    void EndEditing();
    void TellOfMove();
    void UpdateReach() const;  // the ReachMap learns where it is now and how far it reaches
    void FindConnection();     // the first row of its tiles that touches a path from the entrance counts

    int32_t uniqueId = -1, instanceNumber = 0;
    engine::Ref<World> world;
    std::shared_ptr<const CompoundCompositionData> compoundCompositionData;
    StatStates statStates;
    engine::Ref<ParkEntityComponent> component;  // its scene object owns it

    Point positionInGrid;
    RotationAngleMultiplier rotation{};
    Placement boundPlacement;
    engine::Ref<WorldBlock> entrancePosition;
    bool connectedToPath = false, connectedToEntrance = false, isOpen = false, hasLoggedCoasterOpening = false;
    bool isEditingOrVisualizing = false, isActive = false, isDisposed = false;
    Skin skin;
};

}  // namespace Kelvane::Orvo
