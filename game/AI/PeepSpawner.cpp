/*
 * Keeps the number of guests on screen near a target that follows the simulation's count. A
 * start-up step creates the component; game and editor events clear the crowd or refill it, and
 * OnUpdate then adds guests one by one at the entrance while fewer are shown than the target.
 * SpawnPeep raises the count of an age and Despawn lowers it, so a guest that goes must pass
 * through Despawn exactly once. Staff and guests of a train live in a container of their own and
 * are left out of the counts.
 */
#include "game/AI/PeepSpawner.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/core/Numbers.h"
#include "engine/models/BuiltModel.h"
#include "engine/models/Palette.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "game/AI/DefaultProfilesDistribution.h"
#include "game/AI/GuestPeepComponent.h"
#include "game/AI/PeepGenerationData.h"
#include "game/AI/PeepModels.h"
#include "game/AI/PeepTrainStationComponent.h"
#include "game/AI/PeepsThoughtsDisplayManager.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/RandomNumberGenerator.h"
#include "game/Core/PreloadRequest.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Gfx/QualitySettings.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/Park/ParkStartUp.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Simulation/SimulationManager.h"
#include "game/Simulation/SimulationParameters.h"

namespace Kelvane::Orvo {

static const bool guests = ParkStartUp::Add(ParkStage::SceneLoaded, 40, Parks::All, [](ParkManager&) {
    Park::Instance()->SetPeepSpawner(engine::SceneObject::Create("PeepSpawner").Add<PeepSpawner>());
});

static constexpr float GENERATION_GAIN = 100, SECONDS_IN_AN_HOUR = 3600;

static int32_t GetPeepsInThePark() {
    const SimulationManager* const simulation = SimulationManager::Instance();
    return simulation ? simulation->GetPeepsInThePark() : 0;
}

void PeepSpawner::OnCreated() {
    peepVariations = Park::GetPreloadingData().LoadNow<DemoPeepVariations>();
    // Two containers, because DespawnAllPeeps walks peepContainer alone: staff and guests of a
    // train stay when the crowd is cleared.
    peepContainer = &engine::SceneObject::Create("peepContainer", &Host());
    staffContainer = &engine::SceneObject::Create("staffContainer", &Host());
    EventSystem::Register<GameStateEvent, ParkEditorEvent>(this);
}

void PeepSpawner::OnDestroyed() { EventSystem::UnregisterFromAll(this); }

void PeepSpawner::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (gameEvent == GameStateEvent::ParkEditorModeState || gameEvent == GameStateEvent::ParkExited) DespawnAllPeeps();
    if (gameEvent == GameStateEvent::QuitParkEditorModeState) SpawnInitialPeepsOnPark();
    if (const auto added = gameEvent.Need<ParkEditorEvent::EntityAdded>(data)) MakeWayFor(*added);
    if (const auto moved = gameEvent.Need<ParkEditorEvent::EntityPositionChanged>(data)) MakeWayFor(*moved);
}

void PeepSpawner::MakeWayFor(const ParkEntity& entity) {
    // The children are copied first, so that a peep may leave its container while it makes way.
    // Each child of both containers must carry a PeepComponent, as the result of Get is used at
    // once.
    for (engine::SceneObject* const container : {peepContainer.Get(), staffContainer.Get()})
        for (engine::SceneObject* const peep : std::vector(container->Children())) peep->Get<PeepComponent>()->MakeWayFor(entity);
}

// ---- How many there are

int32_t PeepSpawner::GetTargetVisualPeeps() const {
    // The smaller limit wins, and a device value of 0 or less sets no limit. With 60 in the table,
    // 25 for the device and a visit to a friend, most is (25 + 1) / 2 = 13; 20 guests in the
    // simulation then give a target of 10, and 200 give 13.
    int32_t most = SimulationParameters::Row<PeepGenerationData>()->maxVisiblePeeps;
    const QualitySettings* const quality = QualitySettings::Instance();
    if (const int32_t ofDevice = quality ? quality->GetMaxPeepsInPark() : 0; ofDevice > 0) most = std::min(most, ofDevice);
    if (SystemManager::IsVisitingFriendPark()) most = (most + 1) / 2;
    return std::clamp(GetPeepsInThePark() / 2, 0, most);
}

// One guest in the simulation gives a target of 1 / 2 = 0, which max lifts to 1.
int32_t PeepSpawner::CalculateInitialPeepsInPark() const { return GetPeepsInThePark() > 0 ? std::max(1, GetTargetVisualPeeps()) : 0; }

void PeepSpawner::SpawnInitialPeepsOnPark() {
    isSpawning = true;  // the numbers of the last visit are known before there is a park to walk in
    // The shortfall is worked out once and counts attempts: a SpawnPeep that finds no model or
    // tile still uses one up, so the loop ends.
    for (int32_t left = CalculateInitialPeepsInPark() - GetCurrentAmountOfVisualPeeps(); left > 0; --left) SpawnPeep(true);
}

void PeepSpawner::DespawnAllPeeps() {
    // Without this, OnUpdate would refill the park while the editor is open. The counts are left
    // alone here, as Despawn is what lowers them.
    isSpawning = false;
    for (engine::SceneObject* const guest : peepContainer->Children()) guest->Get<PeepComponent>()->Destroy();
}

void PeepSpawner::OnUpdate() {
    if (!isSpawning) return;
    const int32_t target = GetTargetVisualPeeps();
    const int32_t shown = GetCurrentAmountOfVisualPeeps();  // without those who leave in this frame
    // Past this check target is at least 1, which takes at least 2 guests in the simulation, so
    // neither division below meets a zero.
    if (target <= shown) return;
    const float gain = 1 + GENERATION_GAIN * static_cast<float>(target - shown) / static_cast<float>(target);  // the emptier, the faster
    // The wait is worked out anew at each pass, and min lets it shrink but not grow. With 200
    // guests in the simulation, a target of 20 and 10 shown, the gain is 1 + 100 * 10 / 20 = 51
    // and the wait 3600 / (51 * 200), about 0.35 seconds; with 19 shown the gain is 6 and the wait
    // 3 seconds.
    spawnTime = std::min(spawnTime, SECONDS_IN_AN_HOUR / (gain * static_cast<float>(GetPeepsInThePark()))) - engine::Clock::DeltaTime();
    // If SpawnPeep gives up early, spawnTime stays at or below 0 and the next frame tries again.
    if (spawnTime <= 0) SpawnPeep(false);
}

void PeepSpawner::Despawn(PeepComponent& peep) {
    // A peep of another kind was not counted in SpawnPeep, so the counts stay as they are.
    const auto* const guest = dynamic_cast<const GuestPeepComponent*>(&peep);
    if (!guest) return;
    --amounts[static_cast<size_t>(guest->GetGuestActor().Profile().peepCategory.age)];
    spawnTime = 0;  // another one may come at once
}

void PeepSpawner::ActivatePeeps(bool active) {
    peepContainer->SetActive(active);
    staffContainer->SetActive(active);
}

PeepSpawner::Distribution PeepSpawner::GetAmountOfPeepsDistribution() const {
    Distribution all{amounts[static_cast<size_t>(PeepAge::Kid)], amounts[static_cast<size_t>(PeepAge::Teen)],
                     amounts[static_cast<size_t>(PeepAge::Adult)]};
    const int32_t rest = ParkManager::GetCurrentPeepCount() - GetCurrentAmountOfVisualPeeps();
    if (rest <= 0) return all;
    const int32_t kids = engine::RoundToInteger(AMOUNT_KIDS_DISPLAY_PERCENTAGE * static_cast<float>(rest));
    const int32_t teens = engine::RoundToInteger(AMOUNT_TEENS_DISPLAY_PERCENTAGE * static_cast<float>(rest));
    all.kids += kids;
    all.teens += teens;
    // Adults take the remainder, so that the three shares add up to rest: with 3 not shown, 0.75
    // rounds to 1 kid and 1 teen, and 1 adult is left.
    all.adults += std::max(0, rest - kids - teens);
    return all;
}

// ---- One of them

// No two of a crowd look alike. Teens wear caps; who has white hair keeps it.
static void Dress(engine::SceneObject& guest, PeepAge age) {
    auto* const model = guest.Get<engine::BuiltModel>();
    if (!model) return;
    static constexpr std::array SHIRTS{"white", "cream", "red", "coral", "pink", "sun", "gold", "sky", "sea", "mint", "teal", "plum"};
    static constexpr std::array TROUSERS{"slate", "ink", "sea", "grape", "bark", "wood", "plum", "steel"};
    static constexpr std::array HAIR{"choco", "ink", "bark", "bun", "gold", "coral"};
    const auto draw = [](const auto& names) {
        // Range has to leave out its upper end, or the index would run past the array. The picks
        // of age, model and tile below rely on the same.
        const auto at = static_cast<size_t>(RandomNumberGenerator::Range(0, static_cast<int32_t>(names.size())));
        return engine::PaletteColor(names[at]).value_or(engine::Color::WHITE);
    };
    model->SetPaint(0, draw(SHIRTS));
    model->SetPaint(1, draw(TROUSERS));
    if (model->GetModel()->Paint(2) != engine::PaletteColor("white")) model->SetPaint(2, age == PeepAge::Teen ? draw(SHIRTS) : draw(HAIR));
}

void PeepSpawner::SpawnPeep(bool randomly) {
    if (!peepContainer->IsActiveInScene()) return;
    const PeepProfile profile = DefaultProfilesDistribution::GetPeepGenerationData();
    const PeepAge age = profile.peepCategory.age;
    const Variation variation = GetRandomPeepVariation(age);
    const WorldBlock* const tile = randomly ? PickSpawnTile() : World::Instance()->EntranceBlock();
    // Checked before anything is created, so a failed attempt changes neither the scene nor the
    // counts.
    if (!variation.model || !tile) return;
    engine::SceneObject& body =
        variation.model->Instantiate(randomly ? tile->Get3DPosition() : tile->GetEntrancePosition(), peepContainer.Get());
    Dress(body, age);
    auto& peep = body.Add<GuestPeepComponent>();
    peep.SetupComponent(profile, variation.peepHeight);
    ++amounts[static_cast<size_t>(age)];
    // Guests strewn over the paths stop here: they set no new wait and express no entrance
    // thought.
    if (randomly) return peep.GetGuestActor().RandomizeLifeParameters();
    spawnTime = SECONDS_IN_AN_HOUR;  // at most: it is shortened in the next frame
    peep.GetGuestActor().ExpressIdea({PeepsThoughtsDisplayManager::Instance()->GetParkEntranceThought()});
}

void PeepSpawner::SpawnPeepOfTrain(std::vector<engine::Vector3> way) {
    const auto age = static_cast<PeepAge>(RandomNumberGenerator::Range(0, static_cast<int32_t>(PeepAge::MAX)));
    const Variation variation = GetRandomPeepVariation(age);
    if (!variation.model || way.empty() || !staffContainer->IsActiveInScene()) return;
    engine::SceneObject& body = variation.model->Instantiate(way.front(), staffContainer.Get());
    Dress(body, age);
    body.Add<PeepTrainStationComponent>().SetupComponent(std::move(way), variation.peepHeight);
}

PeepSpawner::Variation PeepSpawner::GetRandomPeepVariation(PeepAge age) const {
    if (!peepVariations) return {};
    const std::vector<std::string>& models = age == PeepAge::Kid    ? peepVariations->peepKids
                                             : age == PeepAge::Teen ? peepVariations->peepTeens
                                                                    : peepVariations->peepAdults;
    if (models.empty()) return {};
    const std::string& path = models[static_cast<size_t>(RandomNumberGenerator::Range(0, static_cast<int32_t>(models.size())))];
    // A path that does not load leaves model empty but may still fill in the height, so callers go
    // by model. An age beyond the heights table keeps height 0.
    Variation variation{engine::Assets::Load<engine::Template>(path)};
    if (!variation.model) DebugTools::LogError("There is no guest " + path);
    if (static_cast<size_t>(age) < peepVariations->heights.size()) variation.peepHeight = peepVariations->heights[static_cast<size_t>(age)];
    return variation;
}

const WorldBlock* PeepSpawner::PickSpawnTile() const {
    const World& world = *World::Instance();
    std::vector<const WorldBlock*> paths;
    for (const auto& [index, block] : world.GetPathFindingBlocks())
        if (block->IsWalkablePath() && block->IsConnectedToEntrance()) paths.push_back(block);
    if (paths.empty()) return world.EntranceBlock();
    return paths[static_cast<size_t>(RandomNumberGenerator::Range(0, static_cast<int32_t>(paths.size())))];
}

}  // namespace Kelvane::Orvo
