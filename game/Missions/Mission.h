#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <optional>
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/GameDatabase/TableRows.h"
#include "game/Missions/MissionTables.h"
#include "game/Missions/Objective.h"

namespace engine {
class Picture;
}

namespace Kelvane::Orvo {

struct MissionItemSaveData;
struct ObjectiveKind;

// One mission: what is to be done, and how far the player is. It counts by itself and tells its owner, who saves it and pays for it: the
// MissionManager, or the corporations' challenge.
class Mission final : public engine::Object, public IEventObserver {
public:
    // A new one, with a target that the player can reach from where park, money and cards stand. None where there is no such target now.
    static std::shared_ptr<Mission> Make(std::shared_ptr<const MissionTable> row, std::optional<engine::DateTime> start = {});
    // One of a record, as it was. None when the game can't count its objective any more.
    static std::shared_ptr<Mission> Restore(std::shared_ptr<const MissionTable> row, const MissionItemSaveData& record);
    // Which row a record belongs to, by its id and, among several, its rewards. None: it has gone.
    template <class Row>
    static std::shared_ptr<const Row> FindRow(const TableRows<Row>& rows, const MissionItemSaveData& record) {
        const int32_t found = FindRow(record, static_cast<int32_t>(rows.size()), [&](int32_t i) -> const MissionTable& { return rows[i]; });
        return found < 0 ? nullptr : rows.Row(static_cast<size_t>(found));
    }
    MissionItemSaveData ToSaveData() const;

    // ---- Heard by the owner, who sets them before Start
    engine::Callback<Mission&> onChanged;   // it has moved on, and is to be saved
    engine::Callback<Mission&> onResolved;  // the same, and the target is reached

    // ---- Its life
    void Start();                    // begins to count. What is reached already is resolved within the call
    void CountMore(uint64_t steps);  // that no event has told
    void Resolve();                  // as if it were reached. Once: on one that is resolved or claimed it does nothing
    void Close();                    // it was paid for
    void Reset();                    // counts no more, and from nothing when it starts again. Not one that was claimed
    void Dispose();                  // counts no more, as it is
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    MissionState State() const { return state; }
    bool IsOpen() const { return state == MissionState::Created || state == MissionState::InProgress; }
    bool IsClaimable() const { return state == MissionState::Resolved; }

    // ---- What it is
    const MissionTable& Row() const { return *row; }
    template <class T>
    const T& RowAs() const {  // its owner knows of which table it is
        return static_cast<const T&>(*row);
    }
    const Objective& GetObjective() const { return objective; }
    std::optional<engine::DateTime> startDateTime;  // of its timer; none: it was never seen
    bool hasNewBadge = true;                        // the player has not looked at it yet
    bool wasSkipped = false;                        // it was bought

    // ---- As all screens show it
    std::string GetDisplayName() const;                   // "Open 3 packs"
    std::string GetProgressText() const;                  // "1 / 3"
    float GetProgress() const;                            // 0 to 1
    std::shared_ptr<engine::Picture> GetPicture() const;  // of the card that it is about, or the row's; or none

    // The note to the analytics: it was drawn, or claimed.
    void Report(bool isCreation) const;

    Mission(std::shared_ptr<const MissionTable> row, const ObjectiveKind& kind);  // for Make and Restore

private:
    static int32_t FindRow(const MissionItemSaveData& record, int32_t count, const std::function<const MissionTable&(int32_t)>& rowAt);
    void LookAtPark();                  // it may show the target reached already
    void CountTo(uint64_t newCounter);  // and tells the owner

    std::shared_ptr<const MissionTable> row;
    const ObjectiveKind& kind;
    Objective objective;
    MissionState state = MissionState::Created;
};

}  // namespace Kelvane::Orvo
