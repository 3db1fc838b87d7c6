#include "game/DynamicPopups/DynamicPopupSystem.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

DynamicPopupSystem::DynamicPopupSystem() = default;
void DynamicPopupSystem::Load(IGameDataProvider&) { NOT_BUILT_YET(""); }
void DynamicPopupSystem::Dispose() { NOT_BUILT_YET(""); }
void DynamicPopupSystem::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
bool DynamicPopupSystem::RequestDynamicPopup(Request) {
    NOT_BUILT_YET("");
    return false;
}
bool DynamicPopupSystem::ShowDynamicPopup(const Request&, ModalPanelPriorityEnum) {
    NOT_BUILT_YET("");
    return false;
}
const DynamicPopupInfo* DynamicPopupSystem::GetPopupInfo(const std::string&) const {
    NOT_BUILT_YET("");
    return nullptr;
}
int32_t DynamicPopupSystem::GetTotalTimesSeen(const std::string&) const {
    NOT_BUILT_YET("");
    return 0;
}
bool DynamicPopupSystem::IsDynamicPopupViewActive() {
    NOT_BUILT_YET("");
    return false;
}
bool DynamicPopupSystem::IsAllowed(const DynamicPopupData&) {
    NOT_BUILT_YET("");
    return false;
}
void DynamicPopupSystem::ShowNext() { NOT_BUILT_YET(""); }
void DynamicPopupSystem::WriteRecord() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
