/*
 * Turns the display rows of the card database into records from which display bricks can be
 * created. First Decompose splits a row into simple displays, registers each of them and puts a
 * composite under the row's own id. Later Initialize looks up the ids of composites and toggling
 * displays and keeps the records that it finds. The order matters: an id that is not registered
 * when Initialize runs is logged and dropped.
 */
#include "game/Park/Bricks/DisplayBrickData.h"

#include <set>

#include "engine/records/Enum.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Core/DebugTools.h"
#include "game/Park/Bricks/BrickKinds.h"

REFLECT_ENUM(Kelvane::Orvo::AreaOfEffectTypeEnum, None, Grid, GridWithPaths)

REFLECT(Kelvane::Orvo::DisplayBrickData)
REFLECT_BASE(Kelvane::Orvo::DisplayBrickData, Kelvane::Orvo::BrickData)

REFLECT_BRICK(SelfTooltipDisplayBrickData, DisplayBrickData, placementIndicatorIconPath, statToDisplay)
REFLECT_BRICK(InfluenceTooltipDisplayBrickData, DisplayBrickData, influenceBrickId, placementIndicatorIconPath)
REFLECT_BRICK(InfluenceHighlightDisplayBrickData, DisplayBrickData, influenceBrickId)
REFLECT_BRICK(AreaOfEffectDisplayBrickData, DisplayBrickData, areaOfEffectType, statToDisplay)
REFLECT_BRICK(CompositeDisplayBrickData, DisplayBrickData, displayBrickIds)
REFLECT_BRICK(DisplayTogglingBrickData, DisplayBrickData, displayBrickIds, toggleButtonImagePaths)
REFLECT_BRICK(InfluenceAndCoverageDisplayBrickData, BrickData, influenceBrickId, selfPlacementIndicatorIconPath,
              selfPlacementIndicatorStatToDisplay, influencePlacementIndicatorIconPath, highlightInfluencedEntities, areaOfEffectType,
              areaOfEffectStat)
REFLECT_BRICK(CoverageDisplayBrickData, BrickData, selfPlacementIndicatorIconPath, selfPlacementIndicatorStatToDisplay, showPathCoverage)
REFLECT_BRICK(InfluenceDisplayBrickData, BrickData, influenceBrickId, influencePlacementIndicatorIconPath, highlightInfluencedEntities,
              showAreaOfEffect)

namespace Kelvane::Orvo {

// These rows only get a table and no brick class, since Decompose replaces them by other records.
// The && chain adds a table only if the ones before it were added.
static const bool tables = BrickKinds::AddTable<InfluenceAndCoverageDisplayBrickData>() &&
                           BrickKinds::AddTable<CoverageDisplayBrickData>() && BrickKinds::AddTable<InfluenceDisplayBrickData>();

namespace {

// Names both the brick that refers and the id that it refers to, so that the row can be found in
// the data.
std::string GenerateIdReferenceErrorMessage(const BrickData& brick, const char* brickType, int32_t displayBrickId) {
    return engine::Format("Brick of ID \"{0}\" and type {1} is facing a reference issue.\n", brick.uniqueId, brickType) +
           engine::Format("It is referencing an ID \"{0}\" that doesn't exist in the Database.\n", displayBrickId) +
           "Either remove this ID or create a valid entry for this ID in the DB.";
}
// For an id that does exist, but whose record has another type than the reference needs.
std::string GenerateTypeDependencyErrorMessage(const BrickData& brick, const char* brickType, int32_t displayBrickId,
                                               const char* expectedType) {
    return engine::Format("Brick of ID \"{0}\" and type {1} is facing a dependency issue.\n", brick.uniqueId, brickType) +
           engine::Format("It is referencing an ID \"{0}\" which is expected to by of type \"{1}\" which is not the case.\n",
                          displayBrickId, expectedType) +
           "Either remove this ID or make sure that the ID referenced is for an entry with the expected type.";
}

// Whether the record `id` shows the record `wanted`, itself or through those that it is made of.
bool LeadsTo(const CardDatabase& cardDatabase, int32_t id, int32_t wanted) {
    // Ids already visited. Without them, a loop in the data that doesn't contain `wanted` would
    // keep the search going forever.
    std::set<int32_t> seen;
    for (std::vector<int32_t> open{id}; !open.empty();) {
        const int32_t next = open.back();
        open.pop_back();
        // Tested before the lookup, so a record that names itself is found at once. If 1 is made
        // of 2 and 2 of 1, LeadsTo(2, 1) opens 2, pushes 1 and answers true on the next turn.
        if (next == wanted) return true;
        std::shared_ptr<BrickData> brick;
        // An id seen before or without a record is a dead end, not an error: the search goes on
        // with the other open ids.
        if (!seen.insert(next).second || !cardDatabase.TryGetBrickData(next, brick)) continue;
        // Simple displays have an empty DisplayBrickIds, so the search goes deeper only through
        // composites and toggling displays. It follows ids rather than found records, which makes
        // the answer independent of the order in which records are initialized.
        if (const auto* display = dynamic_cast<const DisplayBrickData*>(brick.get()))
            open.insert(open.end(), display->DisplayBrickIds().begin(), display->DisplayBrickIds().end());
    }
    return false;
}

// A display that `owner` is made of. None, with an error line, when the id leads to none or back to the owner.
std::shared_ptr<BrickData> FindDisplayBrick(const CardDatabase& cardDatabase, const BrickData& owner, const char* ownerType, int32_t id) {
    // The checks end at the first that fails, so each id gives at most one error line. The loop
    // check is needed because the composite and toggling bricks create their parts in their
    // constructors: a record that led back to itself would create parts without end.
    std::shared_ptr<BrickData> brick;
    if (!cardDatabase.TryGetBrickData(id, brick))
        DebugTools::LogError(GenerateIdReferenceErrorMessage(owner, ownerType, id));
    else if (!dynamic_cast<const DisplayBrickData*>(brick.get()))
        DebugTools::LogError(GenerateTypeDependencyErrorMessage(owner, ownerType, id, "DisplayBrickData"));
    else if (LeadsTo(cardDatabase, id, owner.uniqueId))
        DebugTools::LogError("{0}.json: the brick {1} would show itself through the brick {2}", ownerType, owner.uniqueId, id);
    else
        return brick;
    return nullptr;
}

// Puts displays together under the id of the row that they come from.
class Composition {
public:
    // Keeps a reference, so the database must outlive this object. Here each one lives only as
    // long as a Decompose call.
    explicit Composition(CardDatabase& database) : cardDatabase(database) {}
    template <class T>
    void Add(T display) {
        // The database hands out the id of the part, and the order of the Add calls becomes the
        // order of the displays in the composite.
        ids.push_back(cardDatabase.RegisterBrickDataWithUniqueId(std::make_shared<T>(std::move(display))));
    }
    void AddSelfTooltip(const std::string& iconPath, StatEnum stat) {
        SelfTooltipDisplayBrickData display;
        display.placementIndicatorIconPath = iconPath;
        display.statToDisplay = stat;
        Add(std::move(display));
    }
    void AddHighlight(int32_t influenceBrickId) {
        InfluenceHighlightDisplayBrickData display;
        display.influenceBrickId = influenceBrickId;
        Add(std::move(display));
    }
    void AddInfluenceTooltip(int32_t influenceBrickId, const std::string& iconPath) {
        InfluenceTooltipDisplayBrickData display;
        display.influenceBrickId = influenceBrickId;
        display.placementIndicatorIconPath = iconPath;
        Add(std::move(display));
    }
    void AddAreaOfEffect(AreaOfEffectTypeEnum type, StatEnum stat) {
        AreaOfEffectDisplayBrickData display;
        display.areaOfEffectType = type;
        display.statToDisplay = stat;
        Add(std::move(display));
    }
    // Must come after all Add calls, since the ids are copied as they are now. Without parts it
    // still registers an empty composite, so that references to the row's id find a display that
    // shows nothing.
    void Register(int32_t uniqueId) {
        const auto composite = std::make_shared<CompositeDisplayBrickData>();
        composite->uniqueId = uniqueId;
        composite->displayBrickIds = ids;
        cardDatabase.RegisterBrickData(composite);
    }

private:
    CardDatabase& cardDatabase;
    std::vector<int32_t> ids;
};

}  // namespace

void CompositeDisplayBrickData::Initialize(const CardDatabase& cardDatabase) {
    // Cleared first, so that a second call doesn't double the parts.
    displayBricks.clear();
    for (const int32_t id : displayBrickIds)
        if (auto brick = FindDisplayBrick(cardDatabase, *this, "CompositeDisplayBrickData", id)) displayBricks.push_back(std::move(brick));
}

void DisplayTogglingBrickData::Initialize(const CardDatabase& cardDatabase) {
    // As in the composite, a second call starts from an empty list.
    displayBricks.clear();
    // The image is chosen by the position of the id, not by the number of displays found, so a
    // dropped id doesn't shift the images. With ids 7, 8, 9 and images a, b, c, where 8 is
    // missing, 7 keeps a and 9 keeps c. An id beyond the end of the images gets an empty path.
    for (size_t i = 0; i < displayBrickIds.size(); ++i)
        if (auto brick = FindDisplayBrick(cardDatabase, *this, "DisplayTogglingBrickData", displayBrickIds[i]))
            displayBricks.push_back({std::move(brick), i < toggleButtonImagePaths.size() ? toggleButtonImagePaths[i] : ""});
}

void InfluenceAndCoverageDisplayBrickData::Decompose(CardDatabase& cardDatabase) const {
    Composition parts(cardDatabase);
    // The tooltip of the entity itself and the area of effect are added whatever the row says.
    // Only the highlight and the influence tooltip depend on it.
    parts.AddSelfTooltip(selfPlacementIndicatorIconPath, selfPlacementIndicatorStatToDisplay);
    if (highlightInfluencedEntities) parts.AddHighlight(influenceBrickId);
    if (!influencePlacementIndicatorIconPath.empty()) parts.AddInfluenceTooltip(influenceBrickId, influencePlacementIndicatorIconPath);
    parts.AddAreaOfEffect(areaOfEffectType, areaOfEffectStat);
    parts.Register(uniqueId);
}

void CoverageDisplayBrickData::Decompose(CardDatabase& cardDatabase) const {
    Composition parts(cardDatabase);
    // The same stat serves both parts: as the value in the tooltip and as the range of the marked
    // tiles.
    if (!selfPlacementIndicatorIconPath.empty()) parts.AddSelfTooltip(selfPlacementIndicatorIconPath, selfPlacementIndicatorStatToDisplay);
    if (showPathCoverage) parts.AddAreaOfEffect(AreaOfEffectTypeEnum::GridWithPaths, selfPlacementIndicatorStatToDisplay);
    parts.Register(uniqueId);
}

void InfluenceDisplayBrickData::Decompose(CardDatabase& cardDatabase) const {
    Composition parts(cardDatabase);
    // A row whose influence was not assigned gets no parts, but its id is still registered below.
    if (influenceBrickId != MUST_BE_REASSIGNED_ID) {
        if (highlightInfluencedEntities) parts.AddHighlight(influenceBrickId);
        if (!influencePlacementIndicatorIconPath.empty()) parts.AddInfluenceTooltip(influenceBrickId, influencePlacementIndicatorIconPath);
        std::shared_ptr<BrickData> brick;
        // The row has no stat for the area, so it is taken from the influence record. That record
        // must therefore be registered before this row is decomposed; if the lookup finds nothing,
        // the area is left out and the other parts stay.
        if (showAreaOfEffect && cardDatabase.TryGetBrickData(influenceBrickId, brick)) {
            if (const auto* influence = dynamic_cast<const InfluenceBrickData*>(brick.get()))
                parts.AddAreaOfEffect(AreaOfEffectTypeEnum::Grid, influence->influencingStat);
            else
                DebugTools::LogError(
                    GenerateTypeDependencyErrorMessage(*this, "InfluenceDisplayBrickData", influenceBrickId, "InfluenceBrickData"));
        }
    }
    parts.Register(uniqueId);
}

}  // namespace Kelvane::Orvo
