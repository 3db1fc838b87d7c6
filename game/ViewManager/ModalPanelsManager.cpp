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

bool ModalPanelsManager::DisplayRequest::MayShow() const {
    bool mayShow = true;
    canShow(mayShow);
    return mayShow;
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
    if (priority == ModalPanelPriorityEnum::Immediate && request.MayShow()) return RequestImmediateDisplay(request);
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
    // Whom it asks may ask for a pop-up in turn, so nothing of the queue is held meanwhile.
    for (size_t i = 0; i < queue.Count(); ++i) {
        const auto waiting = queue.At(i);
        const DisplayRequest& request = waiting.element;
        if (!request.MayShow()) continue;
        if (CanDisplay(request, static_cast<ModalPanelPriorityEnum>(waiting.priority)) && queue.Remove(waiting))
            display.Add({request, GetPriority(request.viewID)});
        return;
    }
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
