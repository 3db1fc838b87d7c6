#include "game/Missions/Mission.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Missions/MissionSaveData.h"

namespace Kelvane::Orvo {

std::shared_ptr<Mission> Mission::Make(std::shared_ptr<const MissionTable>, std::optional<engine::DateTime>) {
    NOT_BUILT_YET("");
    return {};
}
std::shared_ptr<Mission> Mission::Restore(std::shared_ptr<const MissionTable>, const MissionItemSaveData&) {
    NOT_BUILT_YET("");
    return {};
}
MissionItemSaveData Mission::ToSaveData() const {
    NOT_BUILT_YET("");
    return {};
}
void Mission::Start() { NOT_BUILT_YET(""); }
void Mission::CountMore(uint64_t) { NOT_BUILT_YET(""); }
void Mission::Resolve() { NOT_BUILT_YET(""); }
void Mission::Close() { NOT_BUILT_YET(""); }
void Mission::Reset() { NOT_BUILT_YET(""); }
void Mission::Dispose() { NOT_BUILT_YET(""); }
void Mission::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
std::string Mission::GetDisplayName() const {
    NOT_BUILT_YET("");
    return {};
}
std::string Mission::GetProgressText() const {
    NOT_BUILT_YET("");
    return {};
}
float Mission::GetProgress() const {
    NOT_BUILT_YET("");
    return 0;
}
std::shared_ptr<engine::Picture> Mission::GetPicture() const {
    NOT_BUILT_YET("");
    return {};
}
void Mission::Report(bool) const { NOT_BUILT_YET(""); }
Mission::Mission(std::shared_ptr<const MissionTable> row, const ObjectiveKind& kind) : row(std::move(row)), kind(kind) {}
int32_t Mission::FindRow(const MissionItemSaveData&, int32_t, const std::function<const MissionTable&(int32_t)>&) {
    NOT_BUILT_YET("");
    return 0;
}
void Mission::LookAtPark() { NOT_BUILT_YET(""); }
void Mission::CountTo(uint64_t) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
