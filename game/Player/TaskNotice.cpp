#include "game/Player/TaskNotice.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Player/TaskRewardPanel.h"
#include "game/UI/Widgets/ProgressBar.h"

REFLECT(Kelvane::Orvo::TaskNoticeBubble, bubble, picture, title, text, progressText, progress, reward)
REFLECT_OPERATIONS(Kelvane::Orvo::TaskNoticeBubble, UI_Tapped)

namespace Kelvane::Orvo {

void TaskNoticeBubble::Tell(TaskNotice) { NOT_BUILT_YET(""); }
void TaskNoticeBubble::Forget(const std::string&) { NOT_BUILT_YET(""); }
void TaskNoticeBubble::UI_Tapped() { NOT_BUILT_YET(""); }
void TaskNoticeBubble::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void TaskNoticeBubble::OnCreated() { NOT_BUILT_YET(""); }
engine::Task<> TaskNoticeBubble::ShowAll() {
    NOT_BUILT_YET("");
    co_return;
}
void TaskNoticeBubble::Show(const TaskNotice&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
