#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/Simulation/GroundMarks.h"
#include "game/Simulation/InfluenceFrames.h"

namespace Kelvane::Orvo {

class ParkEntity;
struct BaseCardData;
struct PlacementIndicatorData;
enum class CoverageTypeEnum : int32_t;
enum class CardTypeEnum : int32_t;
enum class PlacementIndicatorTypeEnum : int32_t;
enum class StatEnum : int32_t;
enum class ToolTipTextTypeEnum : int32_t;

// Who influences whom in the park, and what the player sees of it. Nobody keeps lists of influences: it tells when they may have changed.
class InfluenceSystem final : public engine::Object, public Manager<InfluenceSystem, Lifetime::Park>, public IEventObserver {
public:
    static constexpr float MARKS_HEIGHT = 0.4f;  // above the ground

    InfluenceSystem();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    // ParkEntity::SetOpen tells it: all else is heard. Ten frames after the last change GameStateEvent::InfluenceAndCoverageUpdated is
    // raised, on which the simulation starts.
    void UpdateInfluenceAndCoverageData();

    // ---- Who influences whom, by the tables. Whom an entity reaches its own InfluenceBrick or RealInfluenceBrick tells.
    static bool CanInfluence(const BaseCardData& influencer, CardTypeEnum influenced);
    static std::vector<std::shared_ptr<ParkEntity>> GetInfluencingTypeEntities(StatEnum stat);  // the placed ones that influence with it
    // What is shown while the entity is placed; an empty record for those that influence nothing.
    static PlacementIndicatorData GetIndicator(const ParkEntity& entity);
    static CoverageTypeEnum GetCoverageType(const ParkEntity& entity);  // its main service
    static int32_t GetCoverage(const ParkEntity& entity);               // of that, in per cent

    // ---- What an entity earns, covers and influences, while it is selected or in the hand (InfluenceSystemPreview.cpp): marks on paths,
    // frames around its range and those of others of its kind, tints and tooltips on the ones that it helps. The editor asks here for all
    // entities; those with display bricks are told to do it themselves.
    void ShowAreaOfInfluence(ParkEntity& currentEntity);   // in place of the one shown before
    void CreatePathInfluenceArea(ParkEntity& parkEntity);  // it was moved or turned in the hand
    void StoppedVisualizingParkEntity();
    bool IsInfluencer() const { return !highlightedRides.empty(); }  // the shown entity helps somebody where it is now
    bool HasPathsOutOfReach() const { return hasPathsOutOfReach; }   // of it and all others of its kind: they are red
    static std::string GetPlacementIndicatorText(const ParkEntity& entity, ToolTipTextTypeEnum textType, int32_t coverageValue);

private:
    engine::Task<> AnnounceUpdate();

    static std::vector<std::shared_ptr<ParkEntity>> GetInfluencersOfSameKind(const ParkEntity& entity);
    static void DisplayRevenueToolTipIfNeeded(ParkEntity& parkEntityBeingEdited);
    void ShowInfluenceAndCoverage(ParkEntity& entity);  // where it is now
    void PlacePathCoverageTiles(const ParkEntity& entity);
    void HideInfluenceAndCoverage();
    void UpdateHighlightedRides(ParkEntity& entity);
    void HighlightRides(const ParkEntity& entity, const std::vector<std::shared_ptr<ParkEntity>>& influenced, bool hasTooltips,
                        const std::string& icon, const std::string& text);
    void StopAndClearHighlightedRides();

    engine::TaskHandle announcement;
    bool areEntitiesLoaded = false;
    std::unordered_map<const BaseCardData*, std::vector<CardTypeEnum>> influencedTypes;  // by the tables, of those asked so far

    engine::Ref<ParkEntity> shownEntity;
    GroundMarks marks;
    bool hasPathsOutOfReach = false;
    InfluenceFrames frames;
    std::vector<engine::Ref<ParkEntity>> highlightedRides, ridesCoveredByInfluenceType;
};

}  // namespace Kelvane::Orvo
