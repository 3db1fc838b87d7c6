/*
 * Listens for changes that can alter influence or coverage, announces them once after a short
 * wait, and answers who can influence whom. Events go through HandleEvent to
 * UpdateInfluenceAndCoverageData, which restarts a single delayed task; before the entities are
 * loaded it does nothing. The static queries read the park, the cards and the bricks anew at each
 * call, except that the types a card influences are kept after the first question.
 */
#include "game/Simulation/InfluenceSystem.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventoryTypes.h"
#include "game/Cardulum/Cards/PlacementIndicatorData.h"
#include "game/Cardulum/Experts/ParkExpertTypes.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/Bricks/InfluenceBrick.h"
#include "game/Park/Bricks/RealCoverageBrick.h"
#include "game/Park/Bricks/RealInfluenceBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/ParkStartUp.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Simulation/CoverageSystem.h"
#include "game/Simulation/InfluenceSystemTypes.h"
#include "game/Simulation/InfluencedCardTypesData.h"

namespace Kelvane::Orvo {

// The value itself isn't read: initialising it is what hands the two callbacks to ParkStartUp.
static const bool registered = ParkStartUp::Add(
    ParkStage::SceneLoaded, 10, Parks::All, [](ParkManager&) { InfluenceSystem::Create(); },
    [] { InfluenceSystem::Instance()->StoppedVisualizingParkEntity(); });  // its tiles go back to their pool

InfluenceSystem::InfluenceSystem() {
    EventSystem::Register<GameStateEvent, InfluenceSystemEvent, ParkEditorEvent, CardInventoryEvent, ParkExpertsEventsEnum>(this);
}

void InfluenceSystem::HandleEvent(const Event& gameEvent, const engine::Data&) {
    // Set before the test below, so that the end of loading itself leads to the first
    // announcement. After ParkExited changes are ignored until the next loading has finished.
    if (gameEvent == GameStateEvent::EntityLoadingFinished) areEntitiesLoaded = true;
    if (gameEvent == GameStateEvent::ParkExited) areEntitiesLoaded = false;
    if (gameEvent == GameStateEvent::EntityLoadingFinished || gameEvent == InfluenceSystemEvent::EntityConnectionToEntranceChangedStatus ||
        gameEvent == ParkEditorEvent::EntityAdded || gameEvent == ParkEditorEvent::EntityRemoved ||
        gameEvent == ParkEditorEvent::EntityPositionChanged || gameEvent == CardInventoryEvent::CardUpgraded ||
        gameEvent.Is<ParkExpertsEventsEnum>())
        UpdateInfluenceAndCoverageData();

    // So does what the player looks at: its reach at once, what it earns with the next simulation.
    if (shownEntity && (gameEvent == ParkExpertsEventsEnum::ExpertHired || gameEvent == ParkExpertsEventsEnum::ExpertRemoved ||
                        gameEvent == ParkEditorEvent::CardUpgraded || gameEvent == ParkEditorEvent::PresimFinished))
        ShowAreaOfInfluence(*shownEntity);
}

void InfluenceSystem::UpdateInfluenceAndCoverageData() {
    if (!areEntitiesLoaded) return;
    // A wait already under way is dropped and begins again, so changes in frames 0, 4 and 8 give
    // one announcement, at about frame 18.
    announcement.Stop();
    announcement = engine::StartTask(AnnounceUpdate());
}

engine::Task<> InfluenceSystem::AnnounceUpdate() {
    for (int frames = 0; frames < 10; ++frames) co_await engine::NextFrame();  // a painted path connects many at once
    EventSystem::Dispatch<GameStateEvent::InfluenceAndCoverageUpdated>();      // the park starts the simulation on it
    EventSystem::Dispatch<ObjectiveEnum::DecorationValue>();
}

// ---- Who influences whom

// A card's own additions count only beside those of its type.
static std::vector<CardTypeEnum> FindInfluencedTypes(const BaseCardData& influencer) {
    std::vector<CardTypeEnum> types;
    for (const InfluencedCardTypesData& row : SystemManager::Instance()->GameDataProvider().GetInstances<InfluencedCardTypesData>())
        if (row.cardType == influencer.cardType) types.push_back(row.Influences);
    std::shared_ptr<const PlacementIndicatorData> indicator;
    const CardDatabase* const cards = CardDatabase::Instance();
    // A card without a row in the table gets no types from its indicator either. A type may end up
    // in the list twice, which does no harm, as CanInfluence only looks whether it is there.
    if (!types.empty() && cards && cards->TryGetPlacementIndicator(influencer.identificationName, indicator))
        for (const CardTypeEnum type : {indicator->cardType1, indicator->cardType2, indicator->cardType3, indicator->cardType4})
            if (type != CardTypeEnum::None) types.push_back(type);
    return types;
}

bool InfluenceSystem::CanInfluence(const BaseCardData& influencer, CardTypeEnum influenced) {
    InfluenceSystem* const system = Instance();
    if (!system) return false;
    // The list is kept under the address of the card record, so the tables are searched only at
    // the first question about it. An empty list is kept as well and means that the card
    // influences nobody.
    const auto [known, isNew] = system->influencedTypes.try_emplace(&influencer);
    if (isNew) known->second = FindInfluencedTypes(influencer);
    return std::ranges::find(known->second, influenced) != known->second.end();
}

std::vector<std::shared_ptr<ParkEntity>> InfluenceSystem::GetInfluencingTypeEntities(StatEnum stat) {
    const Park* const park = Park::Instance();
    if (!park) return {};
    return park->GetFilteredEntities([stat](const ParkEntity& entity) {
        // One that merely covers paths is left out, even if it has a real influence brick for this
        // stat.
        return InfluenceBrick::DoesHaveRealInfluenceBrick(entity, stat) &&
               GetIndicator(entity).placementIndicatorType != PlacementIndicatorTypeEnum::PathCoverage;
    });
}

PlacementIndicatorData InfluenceSystem::GetIndicator(const ParkEntity& entity) {
    std::shared_ptr<const PlacementIndicatorData> indicator;
    const CardDatabase* const cards = CardDatabase::Instance();
    const bool influences =
        entity.HasBrick(InfluenceBrick::TYPE) || entity.HasBrick(RealInfluenceBrick::TYPE) || entity.HasBrick(RealCoverageBrick::TYPE);
    // One of the three bricks, a card and an entry in the database are all needed. Otherwise the
    // caller gets a default record by value, so it can read the fields without a null check.
    if (influences && cards && entity.card && cards->TryGetPlacementIndicator(entity.card->identificationName, indicator))
        return *indicator;
    return {};
}

CoverageTypeEnum InfluenceSystem::GetCoverageType(const ParkEntity& entity) {
    // The brick goes before the card; with neither of them the type is None.
    if (const auto* const brick = entity.GetBrick<RealCoverageBrick>()) return brick->GetCoverage();
    return entity.card ? entity.card->GetMainCoverage() : CoverageTypeEnum::None;
}

int32_t InfluenceSystem::GetCoverage(const ParkEntity& entity) {
    const CoverageTypeEnum type = GetCoverageType(entity);
    // CoverageSystem gives a fraction, so 0.5 becomes 50. While the entity is edited or visualised
    // it is passed along with the type; otherwise the type alone is asked for.
    return engine::ToInteger(100 * (entity.IsEditingOrVisualizing() ? CoverageSystem::GetCoverageForType(type, entity)
                                                                    : CoverageSystem::GetCoverageForType(type)));
}

}  // namespace Kelvane::Orvo
