/*
 * Animates the trains of the station while the guest train campaign runs. OnCreated builds one
 * hidden train from each model, and OnUpdate either starts the animation or, when there is none to
 * run, shows or hides the standing train by the player's level. The animation sends the present
 * train off, brings in the next one and lets its guests out, round after round. Events only set
 * isPaused, which the animation looks at between rounds. All of this shares trainInStation, the
 * index of the one train that may be seen.
 */
#include "game/Park/Landmarks/TrainStationLandmark.h"

#include "engine/models/Model.h"
#include "engine/scene/SceneObject.h"
#include "engine/sound/AudioSource.h"
#include "game/AI/PeepSpawner.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/RandomNumberGenerator.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Park.h"
#include "game/Player/Account.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "game/Simulation/MarketingCampaignsManagerTypes.h"
#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {

REFLECT(TrainStationLandmark, trainModels, rails, tunnels, peepsPath)
REFLECT_BASE(TrainStationLandmark, LandmarkBuilding)

static constexpr float MOVE_SECONDS = 5, BETWEEN_TRAINS = 1, BETWEEN_PEEPS = 0.8f, PEEP_SPREAD = 2;
static constexpr int PEEPS_OF_A_TRAIN = 7;

// A campaign alone is not enough: the player must also be in the park, past its camera intro, and
// it must not be a friend's.
static bool IsTrainSent() {
    const MarketingCampaignsManager* const campaigns = MarketingCampaignsManager::Instance();
    return campaigns && campaigns->IsTrainStationSent() && Park::IsCurrentlyInPark() && !SystemManager::IsVisitingFriendPark();
}

void TrainStationLandmark::OnCreated() {
    LandmarkBuilding::OnCreated();
    for (const auto& model : trainModels) {
        engine::SceneObject& train = model->Build(&Host());
        train.SetLocalPosition(rails);
        train.SetLocalEulerAngles({0, 90, 0});
        // All start hidden, and OnUpdate or MoveTrain shows the one whose turn it is.
        train.SetActive(false);
        trains.emplace_back(&train);
    }
}

void TrainStationLandmark::OnStarted() {
    LandmarkBuilding::OnStarted();
    EventSystem::Register<CampaignBoostEvents, GameStateEvent>(this);
    SoundManager* const sounds = SoundManager::Instance();
    // Without a sound manager trainSound stays empty, which is why it is tested wherever it is
    // used.
    if (!sounds) return;
    trainSound = &sounds->AddSfxObject(true);
    trainSound->Host().SetParent(&Host(), engine::Keep::Local);
    trainSound->clip = sounds->SoundBank().TrainStation;
    // It loops because a ride's length is set by the tween; MoveTrain stops it on arrival.
    trainSound->loops = true;
}

void TrainStationLandmark::OnDestroyed() {
    EventSystem::UnregisterFromAll(this);
    LandmarkBuilding::OnDestroyed();
}

// The one on its way arrives without a sound, and waits.
void TrainStationLandmark::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == CampaignBoostEvents::OnTrainShouldPause || gameEvent == GameStateEvent::MiniGameState) isPaused = true;
    if (gameEvent == CampaignBoostEvents::OnTrainShouldResume || gameEvent == GameStateEvent::QuitMiniGameState) isPaused = false;
    if (isPaused && trainSound) trainSound->Stop();
}

// From its level on one stands here, also while none is sent.
void TrainStationLandmark::OnUpdate() {
    // While the animation runs it alone decides which train is seen. The test for an empty list
    // also protects the index below and the modulo in the animation.
    if (trains.empty() || trainAnimation.IsRunning()) return;
    if (IsTrainSent() && !isPaused) {
        trainAnimation = StartTask(AnimateTrainsOnCampaignStarted());
        return;
    }
    const bool isUnlocked = Account::GetPlayerLevel() >= MarketingCampaignsManager::GetLevelToUnlockTrainStation();
    if (trains[trainInStation]->IsActive() != isUnlocked) trains[trainInStation]->SetActive(isUnlocked);
}

// It ends with a train in the station.
engine::Task<> TrainStationLandmark::AnimateTrainsOnCampaignStarted() {
    // Checked once a round, so a pause or the campaign's end lets the round finish. A round takes
    // about 16.6 seconds: 5 out, 1 between, 5 in and 7 times 0.8 for the guests.
    while (IsTrainSent() && !isPaused) {
        auto departure = MoveTrain(0, tunnels.y, engine::Ease::InSine);
        co_await departure;
        // It must be hidden before the index moves on, or it would be left standing at the tunnel.
        trains[trainInStation]->SetActive(false);
        co_await engine::Seconds(BETWEEN_TRAINS);
        // With three models the order is 0, 1, 2, 0; with a single one the same train comes back.
        trainInStation = (trainInStation + 1) % trains.size();
        auto arrival = MoveTrain(tunnels.x, 0, engine::Ease::OutSine);
        co_await arrival;
        for (int peep = 0; peep < PEEPS_OF_A_TRAIN; ++peep) {
            co_await engine::Seconds(BETWEEN_PEEPS);
            SendPeep();
        }
    }
}

engine::Task<> TrainStationLandmark::MoveTrain(float from, float to, engine::Ease ease) {
    engine::SceneObject& train = *trains[trainInStation];
    // Both ends are offsets along the building's x from the resting place, so 0 is the station.
    // With rails at x 2 and a from of -30 the train starts at -28.
    train.SetLocalPosition(rails + engine::Vector3(from, 0, 0));
    train.SetActive(true);
    if (trainSound && !isPaused) trainSound->Play();
    const engine::TweenPointer way = engine::MoveTo(train, rails + engine::Vector3(to, 0, 0), MOVE_SECONDS);
    way->SetEase(ease);
    co_await engine::WaitFor(way);
    if (trainSound) trainSound->Stop();
}

void TrainStationLandmark::SendPeep() {
    const Park* const park = Park::Instance();
    PeepSpawner* const spawner = park ? park->FindPeepSpawner() : nullptr;
    // Without a spawner or a path this guest is left out, and the trains go on.
    if (!spawner || !peepsPath) return;
    // One offset is drawn for each guest and added to all points, so the guests walk side by side
    // along the same shape of way, each up to 2 units off in x and z.
    const engine::Vector3 aside{RandomNumberGenerator::Range(-PEEP_SPREAD, PEEP_SPREAD), 0,
                                RandomNumberGenerator::Range(-PEEP_SPREAD, PEEP_SPREAD)};
    std::vector<engine::Vector3> way;
    for (const engine::SceneObject* const point : peepsPath->Children()) way.push_back(point->Position() + aside);
    spawner->SpawnPeepOfTrain(std::move(way));
}

}  // namespace Kelvane::Orvo
