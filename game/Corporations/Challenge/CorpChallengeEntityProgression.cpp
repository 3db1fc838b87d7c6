/*
 * Turns the corporation's star total into the look of the challenge park's buildings and into a
 * number of guests. Load takes the rows of the current challenge as sites, Prepare ties a site to
 * its building while the park loads, and Show compares the stage kept in each site with the one
 * for a new total and redraws those that differ. Load has to run before Prepare, since a building
 * that matches no site keeps its look. Show, Fly and the camera's callbacks pass pointers into the
 * list of sites, so the list must not grow once they are in use.
 */
#include "game/Corporations/Challenge/CorpChallengeEntityProgression.h"

#include <algorithm>

#include "engine/core/Format.h"
#include "game/Camera/ParkCamera.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/Challenge/CorpChallengeProgress.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/ParkStartUp.h"

namespace Kelvane::Orvo {

static const bool registered =
    ParkStartUp::Add(ParkStage::Systems, 85, Parks::Challenge, [](ParkManager&) { CorpChallengeEntityProgression::Create()->Load(); });

// More than that change at once, without a flight.
static constexpr size_t MOST_ON_A_FLIGHT = 5;

void CorpChallengeEntityProgression::Load() {
    const CorpChallengeElement* const current = CorpChallengeService::Instance()->Current();
    if (!current) return;
    for (const auto& row : SystemManager::Instance()->StaticGameDataProvider().GetNonNullInstances<CorpChallengeProgressionData>())
        if (row.challengeId == current->challengeId) sites.push_back({.row = row});
}

void CorpChallengeEntityProgression::Prepare(ParkEntity& entity) {
    // A building is matched by its entity id and its instance number, so two copies of one
    // building can have rows and thresholds of their own.
    for (Site& site : sites) {
        if (site.row.parkEntityId != entity.UniqueId() || site.row.entityInstanceId != entity.InstanceNumber()) continue;
        site.building = &entity;
        // The stage is kept together with the look, so a later Show with the same total finds no
        // change and plays no effects.
        site.stage = GetStage(site.row, CorpChallengeProgress::Instance()->GetTotal());
        entity.ApplySkin({GetSkin(entity, site.stage), entity.card->theme, entity.card->seasonal});
        return;
    }
}

CorpChallengeEntityProgression::Stage CorpChallengeEntityProgression::GetStage(const CorpChallengeProgressionData& row, uint64_t total) {
    // A negative threshold counts as 0. Cast directly to unsigned, -1 would become a huge number
    // that no total reaches.
    const auto isReached = [total](int32_t stars) { return total >= static_cast<uint64_t>(std::max(0, stars)); };
    // The end is tested before the start, as a total past the end is past the start too. With a
    // start at 100 and an end at 500, 99 stars give Waiting, 100 InConstruction and 500 Finished.
    if (isReached(row.endConstructionAtCurrencyValue)) return Stage::Finished;
    return isReached(row.startConstructionAtCurrencyValue) ? Stage::InConstruction : Stage::Waiting;
}

std::string CorpChallengeEntityProgression::GetSkin(const ParkEntity& building, Stage stage) {
    if (stage == Stage::Finished) return "";
    // The size is taken without the building's rotation, so the name stays the same however it is
    // turned: a 2x3 building asks for "Corps_CorpChallenge_2x3A" while waiting and for
    // "Corps_CorpChallenge_2x3B" during construction.
    const Point size = building.GetSizingForRotation(RotationAngleMultiplier::Rotated_0);
    return engine::Format("Corps_CorpChallenge_{0}x{1}{2}", size.x, size.y, stage == Stage::Waiting ? "A" : "B");
}

// Works from the current total and not from the stages that Show has stored, and also counts rows
// whose building is not in the park.
int32_t CorpChallengeEntityProgression::GetPeepCount() const {
    int32_t guests = 0;
    for (const Site& site : sites)
        if (GetStage(site.row, CorpChallengeProgress::Instance()->GetTotal()) == Stage::Finished) guests += site.row.peepCountValue;
    return guests;
}

// ---- Growing

void CorpChallengeEntityProgression::Show(uint64_t total, bool isCelebrated) {
    // The new stage is stored even where there is no building, but only sites with one are
    // collected. A total that falls changes a look back as well.
    std::vector<Site*> changed;
    for (Site& site : sites)
        if (const Stage stage = GetStage(site.row, total); std::exchange(site.stage, stage) != stage && site.building)
            changed.push_back(&site);
    if (changed.empty()) return;
    if (isCelebrated && changed.size() <= MOST_ON_A_FLIGHT && CameraUtils::GetParkCamera()) return Fly(std::move(changed));
    for (const Site* const site : changed) ShowStage(*site, isCelebrated);
}

void CorpChallengeEntityProgression::ShowStage(const Site& site, bool hasEffects) {
    if (!site.building) return;  // the park closes
    ParkEntity& building = *site.building;
    building.ApplySkinWithDefaultColors({GetSkin(building, site.stage), building.card->theme, building.card->seasonal});
    if (!hasEffects) return;
    building.PlayPlacedVFX();
    if (site.stage == Stage::Finished) building.PlayUpgradeVFX();
}

// To what was finished last; else to where something begins.
void CorpChallengeEntityProgression::Fly(std::vector<Site*> changed) {
    // The unfinished come first and both groups keep their order. From finished A, begun B and
    // finished C this makes begun {B} and finished {A, C}, and the camera goes to C.
    const auto firstFinished =
        std::ranges::stable_partition(changed, [](const Site* site) { return site->stage != Stage::Finished; }).begin();
    const std::vector<Site*> begun(changed.begin(), firstFinished), finished(firstFinished, changed.end());
    const auto show = [this](const std::vector<Site*>& some) {
        // The list is copied into the callback, because the camera calls it after Fly has returned
        // and its local lists are gone.
        return engine::Callback<>(this, [this, some] {
            for (const Site* const site : some) ShowStage(*site, true);
        });
    };
    // One of the two lists has an entry and each entry has a building, since Show collects only
    // such sites and returns early when there are none.
    const engine::Vector3 place = (finished.empty() ? begun.front() : finished.back())->building->GetComponent()->Host().Position();
    CameraUtils::GetParkCamera()->SetPanningDestinationAnimation({place.x, place.z}, 0,
                                                                 {.onShowInConstruction = show(begun), .onShowCompleted = show(finished)});
}

}  // namespace Kelvane::Orvo
