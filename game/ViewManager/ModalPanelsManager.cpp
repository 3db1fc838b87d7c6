#include "game/ViewManager/ModalPanelsManager.h"

#include "game/Core/Time/Runner.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/ViewManager/ViewEnum.h"

namespace Kelvane::Orvo {
namespace {

// Objects count as the same one, texts and whole numbers by what they say.
bool IsSame(const engine::Data& a, const engine::Data& b) {
    if (a.IsNone() || b.IsNone()) return a.IsNone() && b.IsNone();
    if (const auto* object = a.As<engine::Object>()) return object == b.As<engine::Object>();
    const auto sameValue = [&]<class T>(const T* value) { return value && b.As<T>() && *value == *b.As<T>(); };
    return sameValue(a.As<std::string>()) || sameValue(a.As<int32_t>());
}

void CloseView(int32_t viewID) {
    if (ViewManager::Instance().IsActiveView(viewID)) ViewManager::Instance().RemoveView(viewID);
}

}  // namespace

bool ModalPanelsManager::DisplayRequest::operator==(const DisplayRequest& other) const {
    return viewID == other.viewID && IsSame(viewParameters, other.viewParameters) && canShow == other.canShow &&
           isExclusive == other.isExclusive;
}

void ModalPanelsManager::Initialize(IGameDataProvider& dataProvider,
                                    std::unordered_map<int32_t, ModalPanelTypeEnum> viewPanelsAssociations) {
    panels = dataProvider.GetInstances<ModalPanel>();
    viewTypes = std::move(viewPanelsAssociations);
    display.Initialize({this, &ModalPanelsManager::OnPanelAdded}, {this, &ModalPanelsManager::OnPanelRemoved});
    Runner::Run({this, &ModalPanelsManager::Update}, 0, Runner::ExecutionTime::LateUpdate);
}

ModalPanelTypeEnum ModalPanelsManager::GetPanelType(int32_t viewID) const {
    const auto found = viewTypes.find(viewID);
    return found == viewTypes.end() ? ModalPanelTypeEnum::None : found->second;
}

ModalPanelsManager::Priority ModalPanelsManager::GetPriority(int32_t viewID) const {
    const auto row = std::ranges::find(panels, GetPanelType(viewID), &ModalPanel::type);
    return row == panels.end() ? Priority() : Priority{row->priority, row->isMutuallyExclusive};
}

// ---- Asking

void ModalPanelsManager::RequestDisplay(const DisplayRequest& request, ModalPanelPriorityEnum priority) {
    if (priority == ModalPanelPriorityEnum::None) return;
    if (priority == ModalPanelPriorityEnum::Immediate) {
        bool canShow = true;
        request.canShow(canShow);
        if (canShow) return RequestImmediateDisplay(request);
    }
    if (!queue.Exists(request)) queue.Enqueue(request, static_cast<int32_t>(priority));
}

void ModalPanelsManager::RequestImmediateDisplay(const DisplayRequest& request) {
    if (queue.Exists(request)) return;
    queue.Enqueue(request, static_cast<int32_t>(ModalPanelPriorityEnum::Immediate));
    Update();
}

void ModalPanelsManager::CloseDisplay(int32_t viewID) {
    display.Remove(viewID);
    CloseView(viewID);
}

void ModalPanelsManager::RequestTutorialViewDisplay(const DisplayRequest& request) {
    ViewManager::Instance().AddView(request.viewID, request.viewParameters);
    isTutorialViewOpened = true;
}

void ModalPanelsManager::CloseTutorialViewDisplay() {
    ViewManager::Instance().RemoveView(static_cast<int32_t>(ViewEnum::TutorialView));
    isTutorialViewOpened = false;
}

// ---- Showing

void ModalPanelsManager::Update() {
    DisplayRequest request;
    int32_t priority = 0;
    if (!queue.TryPeek(request, priority) || !CanDisplay(request, static_cast<ModalPanelPriorityEnum>(priority))) return;
    queue.TryDequeue(request, priority);
    display.Add({request, GetPriority(request.viewID)});
}

bool ModalPanelsManager::CanDisplay(const DisplayRequest& request, ModalPanelPriorityEnum priority) const {
    if ((display.IsDisplaying() || isTutorialViewOpened) && priority != ModalPanelPriorityEnum::Immediate) return false;
    const Panel* const top = display.TryPeek();
    if (top && top->request.isExclusive) return false;
    // An open view would not take the new data: it opens again once it has closed.
    return !display.Holds(request.viewID) && !mutuallyExclusivePanels.contains(GetPanelType(request.viewID));
}

void ModalPanelsManager::OnPanelAdded(const Panel& panel) {
    if (panel.priority.isMutuallyExclusive) mutuallyExclusivePanels.insert(GetPanelType(panel.GetViewID()));
}

void ModalPanelsManager::OnPanelRemoved(const Panel& panel) { mutuallyExclusivePanels.erase(GetPanelType(panel.GetViewID())); }

}  // namespace Kelvane::Orvo
