/*
 * Builds a list with one button for each cheat and narrows it as text is typed into the search
 * field. TransitionIn shows the build's description, hooks the field to ShowCheats and fills the
 * list once; each change of the text then clears it and builds it anew from Cheats::GetAll.
 */
#include "game/DebugTools/DebugPanel.h"

#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/core/Text.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "game/Analytics/DiagnosticHandler.h"
#include "game/Core/Device/DeviceMemoryUtils.h"
#include "game/DebugTools/Cheats.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(DebugPanel, buildInfo, frameTime, search, cheats)
REFLECT_BASE(DebugPanel, BaseView)
REFLECT_OPERATIONS(DebugPanel, UI_CloseView)

void DebugPanel::TransitionIn() {
    BaseView::TransitionIn();
    if (!Cheats::AreAllowed()) return Close();
    SetText(buildInfo, DiagnosticHandler::Instance()->Describe());
    if (search) search->OnValueChanged().Add({this, [this](const std::string& text) { ShowCheats(text); }});
    ShowCheats({});
}

void DebugPanel::OnUpdate() {
    // The cast cuts off the fraction: a smoothed frame of 0.0167 s is shown as 16 ms.
    SetText(frameTime, engine::Format("{0} ms, {1} MB", static_cast<int32_t>(1000 * engine::Clock::SmoothDeltaTime()),
                                      DeviceMemoryUtils::GetMostUsedMemory()));
}

void DebugPanel::ShowCheats(std::string_view searched) {
    cheats->Clear();
    for (const Cheat& cheat : Cheats::GetAll()) {
        const std::string title = cheat.group + ": " + cheat.name;
        // Group and name are searched as one title without regard to case, so "money: 10" finds
        // "Money: 1000 tickets".
        if (engine::ToLower(title).find(engine::ToLower(searched)) == title.npos) continue;
        auto* const row = cheats->Add<CategoryButton>();
        if (!row) return;
        row->SetName(title);
        // The cheat is captured by value, because the list from GetAll is gone when the button is
        // pressed.
        row->SetOnSelectCategory({this, [this, cheat] {
                                      UI_CloseView();
                                      cheat.run(cheat.name);
                                  }});
    }
}

}  // namespace Kelvane::Orvo
