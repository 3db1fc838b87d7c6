/*
 * Carries one mission from the drawing of its target to its claim. From Start on it hears
 * objective events, turns each into a new counter value with the help of its ObjectiveKind, and
 * resolves itself once the target is reached. The owner learns of it through onChanged and
 * onResolved, which have to be set before Start, since a target that the park already meets is
 * resolved within that call. A mission that is resolved, closed or reset hears no more events.
 */
#include "game/Missions/Mission.h"

#include <algorithm>

#include "engine/core/Format.h"
#include "engine/records/Enum.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/DateUtils.h"
#include "game/L10N/Localization.h"
#include "game/Missions/MissionSaveData.h"
#include "game/Missions/ObjectiveTargets.h"
#include "game/Park/Park.h"
#include "game/Player/Account.h"

namespace Kelvane::Orvo {

using engine::DateTime;

// ---- A mission

Mission::Mission(std::shared_ptr<const MissionTable> of, const ObjectiveKind& how) : row(std::move(of)), kind(how) {}

static const ObjectiveKind* FindKind(const MissionTable& row) {
    const ObjectiveKind* const kind = ObjectiveKind::Find(row.objective);
    if (!kind) DebugTools::LogError("No mission can ask for " + engine::ToText(row.objective) + ": " + row.missionId);
    return kind;
}

// The kind's draw writes the objective first, then a row with setSpecific or a tutorial row
// overwrites objective1, and only what is valid after that becomes a mission. Null tells the
// caller to try another row.
std::shared_ptr<Mission> Mission::Make(std::shared_ptr<const MissionTable> row, std::optional<DateTime> start) {
    const ObjectiveKind* const kind = FindKind(*row);
    if (!kind) return nullptr;
    const auto mission = engine::Make<Mission>(row, *kind);
    Objective& objective = mission->objective;
    if (kind->draw) kind->draw(*row, objective);
    // Checked before objective1 is overwritten below: a target of 1 could otherwise hide that the
    // draw has found nothing.
    if (kind->draw && !objective.IsValid() && !row->isTutorial) return nullptr;  // a lesson comes in any case
    if (!row->setSpecific.empty())
        objective.objective1 = 1;
    else if (row->isTutorial)
        objective.objective1 = ObjectiveTargets::GetMax(*row, objective);
    if (!objective.IsValid()) return nullptr;
    mission->startDateTime = start;
    // Runs last, so that it finds the target and the start time set. The owner's callbacks are not
    // there yet.
    if (kind->begin) kind->begin(*mission);
    return mission;
}

// Takes the target from the record and neither draws nor begins again, so a row whose amounts have
// changed does not move a running mission's goal. It counts only after Start.
std::shared_ptr<Mission> Mission::Restore(std::shared_ptr<const MissionTable> row, const MissionItemSaveData& record) {
    const ObjectiveKind* const kind = FindKind(*row);
    if (!kind) return nullptr;
    const auto mission = engine::Make<Mission>(std::move(row), *kind);
    mission->objective = {record.counter1, record.objective1, record.objective2, record.param};
    mission->state = record.state;
    mission->hasNewBadge = record.hasNewBadge;
    mission->startDateTime = JsonUtilityX::String2DateTime(record.startDateTime);
    return mission;
}

MissionItemSaveData Mission::ToSaveData() const {
    // The rewards go along with the id because FindRow compares them to tell rows of the same
    // saved name apart.
    return {.missionId = row->missionId,
            .state = state,
            .xp = row->xp,
            .coin = row->coin,
            .ticket = row->ticket,
            .cardPackId = row->cardPackId,
            .hasNewBadge = hasNewBadge,
            .startDateTime = JsonUtilityX::DateTime2String(startDateTime),
            .counter1 = objective.counter1,
            .objective1 = objective.objective1,
            .objective2 = objective.objective2,
            .param = objective.param,
            .row = *row};
}

// "Tap" is also the saved name of "Tap_2": an update may have split the row.
static bool IsSavedAs(std::string_view id, std::string_view savedId) {
    if (!id.starts_with(savedId)) return false;
    const std::string_view rest = id.substr(savedId.size());
    // Saved "Tap" fits "Tap_2" (rest "_2") and "Tap" (rest empty), but not "Tapper" (rest "per").
    // Writing i + 1 < size keeps an empty rest from wrapping below zero.
    for (size_t i = 0; i + 1 < rest.size(); ++i)
        if (rest[i] == '_' && rest[i + 1] >= '0' && rest[i + 1] <= '9') return true;
    return rest.empty();
}

int32_t Mission::FindRow(const MissionItemSaveData& record, int32_t count, const std::function<const MissionTable&(int32_t)>& rowAt) {
    int32_t first = -1;
    // With "Tap" saved at 50 coins and rows Tap_1 at 20 and Tap_2 at 50, index 1 is returned if
    // the other rewards agree too. Had no row the same rewards, the first fitting id, index 0,
    // would do. An empty id finds nothing, though it is a prefix of all.
    for (int32_t i = 0; i < count && !record.missionId.empty(); ++i) {
        const MissionTable& one = rowAt(i);
        if (!IsSavedAs(one.missionId, record.missionId)) continue;
        if (one.coin == record.coin && one.xp == record.xp && one.ticket == record.ticket && one.cardPackId == record.cardPackId) return i;
        if (first < 0) first = i;
    }
    return first;
}

void Mission::Start() {
    if (!IsOpen()) return;
    // Registered before the look at the park, because that may resolve the mission, and Resolve
    // has to find the registration to remove it.
    EventSystem::Register<ObjectiveEnum, GameStateEvent>(this);
    LookAtPark();
}

void Mission::Dispose() { EventSystem::UnregisterFromAll(this); }

void Mission::Reset() {
    if (state == MissionState::Closed) return;
    Dispose();
    state = MissionState::Created;
    objective.counter1 = 0;
}

// Who hears of it may ask for it: it reads as done by then.
void Mission::Resolve() {
    // The state changes before anyone is told, so a listener that calls Resolve again is turned
    // away here.
    if (!IsOpen()) return;
    Dispose();
    state = MissionState::Resolved;
    hasNewBadge = false;
    objective.counter1 = objective.objective1;
    Account::Instance()->RegisterCompletedMission();
    (void)onResolved(*this);
    EventSystem::Dispatch<GameplayEvent::MissionCompleted>(engine::Shared(this));
}

// Asks for no particular state: RegenerateMissions closes open missions to free their slots. No
// callback is fired, so saving is up to the caller.
void Mission::Close() {
    Dispose();
    state = MissionState::Closed;
}

void Mission::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (!IsOpen() || !SystemManager::IsPlayingMainPark()) return;
    if (gameEvent == GameStateEvent::ParkEntered) return LookAtPark();
    const auto step = ObjectiveStep::Of(gameEvent, data);
    // A kind may count the events of another objective than the row's own.
    const ObjectiveEnum counted = kind.event == ObjectiveEnum::None ? row->objective : kind.event;
    // While the park opens and closes things come and go that the player has nothing to do with.
    if (!step || !Park::IsCurrentlyInPark()) return;
    if (step->event == ObjectiveEnum::ItemPlaced && kind.isDone && kind.isDone(*row, objective))
        return Resolve();  // free ones tell no more
    if (step->event != counted) return;
    // A measured kind takes the step only as a sign to measure anew, and the result replaces the
    // counter. The others add: 2 so far and a step of 3 make 5.
    if (kind.measure) return CountTo(kind.measure(*row, objective));
    if (!row->setSpecific.empty() && row->setSpecific != step->subject) return;
    CountTo(objective.counter1 + (kind.count ? kind.count(*row, objective, *step) : step->amount));
}

void Mission::LookAtPark() {
    if (!Park::Instance() || !SystemManager::IsPlayingMainPark()) return;
    // Catches what was reached before the mission listened or while the player was away. Kinds
    // with neither isDone nor measure can only count events.
    if (kind.isDone && kind.isDone(*row, objective)) return Resolve();
    if (kind.measure) CountTo(kind.measure(*row, objective));
}

void Mission::CountMore(uint64_t steps) {
    if (IsOpen() && steps > 0) CountTo(objective.counter1 + steps);
}

void Mission::CountTo(uint64_t newCounter) {
    // An unchanged measure asks for no save, but a counter that already stands at its target, as
    // from a record, must still get through to Resolve. A measured counter may also fall.
    if (newCounter == objective.counter1 && !objective.IsReached()) return;
    objective.counter1 = newCounter;
    if (objective.IsReached()) return Resolve();
    state = MissionState::InProgress;
    (void)onChanged(*this);
}

// ---- Its words

static std::string Write(const ObjectiveKind& kind, uint64_t amount) {
    if (kind.isPercentage) return Localization::Instance()->StringFormatIntPercentage(static_cast<int32_t>(amount));
    return kind.format ? kind.format(amount) : Localization::Instance()->StringFormatGameCurrency(amount);
}

std::string Mission::GetProgressText() const {
    return engine::Format("{0} / {1}", Write(kind, std::min(objective.counter1, objective.objective1)), Write(kind, objective.objective1));
}

float Mission::GetProgress() const {
    // Keeps an objective without a valid target away from the division below.
    if (!objective.IsValid()) return 0;
    return std::min(1.0f, static_cast<float>(objective.counter1) / static_cast<float>(objective.objective1));
}

std::shared_ptr<engine::Picture> Mission::GetPicture() const {
    // A setSpecific that names no card, or a card without a picture, falls back to the row's icon.
    const auto card = row->setSpecific.empty() ? nullptr : CardDatabase::GetCardByIdentificationName(row->setSpecific);
    if (auto picture = card ? card->GetImage() : nullptr) return picture;
    return row->icon.empty() ? nullptr : engine::Assets::Load<engine::Picture>(row->icon);
}

void Mission::Report(bool isCreation) const {
    AnalyticsPayload payload{{"missionPlayerLevel", Account::GetPlayerLevel()},
                             {"missionObjective", row->objective},
                             {"missionIsTuto", row->isTutorial},
                             {"missionFilter", objective.param},
                             {"missionFirstValue", objective.objective1},
                             {"missionSecondValue", objective.objective2},
                             {"missionIsCreation", isCreation}};
    // Only a claim tells whether the mission was skipped, so wasSkipped must be set before the
    // claim reports.
    if (!isCreation) payload["missionSkipped"] = wasSkipped;
    AnalyticsWrapper::SendEvent("missionStatusUpdated", std::move(payload));
    if (!isCreation) AnalyticsWrapper::SendAppsFlyerEvent("missionIsCompleted", {{"missionID", row->missionId}});
}

// A text may name up to three things: how many, the card that it is about, and a share in per cent. One without a card has the share
// second.
std::string Mission::GetDisplayName() const {
    // MissionManager compares these names to keep twins out of its slots, so a change of wording
    // also changes which missions may stand side by side.
    const Localization& texts = *Localization::Instance();
    std::string key = kind.getTextKey ? kind.getTextKey(*row, objective) : row->locId;
    if (objective.objective1 > 1 && texts.HasLocKey(key + "_plural")) key += "_plural";
    const std::string text = texts.GetLocalizedString(key);
    const std::string target = kind.format ? kind.format(objective.objective1) : texts.StringFormatGameCurrency(objective.objective1);
    const std::string share = texts.StringFormatIntPercentage(static_cast<int32_t>(objective.objective2));
    if (row->setSpecific.empty()) return engine::Format(text, target, share);
    const auto card = CardDatabase::GetCardByIdentificationName(row->setSpecific);
    const std::string subject = card ? Localized(card->locNameId) : row->setSpecific;
    // A text without "{1}" has room for one thing, and that is the card: "Build {0}" gets its
    // name, while "Build {0} {1}" gets the amount and then the name.
    return text.find("{1}") == text.npos ? engine::Format(text, subject) : engine::Format(text, target, subject, share);
}

}  // namespace Kelvane::Orvo
