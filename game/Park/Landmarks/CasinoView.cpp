/*
 * Runs the casino's screen: it wakes the wheel's panel on entry, puts it to rest on leaving, and
 * builds the help pages from the game's tables.
 */
#include "game/Park/Landmarks/CasinoView.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Landmarks/SpinWheelPanel.h"
#include "game/UI/Widgets/HelpPanel.h"
#include "game/UI/Widgets/HelpPanelInfo.h"

namespace Kelvane::Orvo {

REFLECT(CasinoView, panel)
REFLECT_BASE(CasinoView, BaseView)
REFLECT_OPERATIONS(CasinoView, UI_CloseCasinoView, ShowHelpPanel)

void CasinoView::TransitionIn() {
    BaseView::TransitionIn();
    EventSystem::Dispatch<GameStateEvent::CleanUIGameState>();
    if (panel) panel->Activate();
}
void CasinoView::TransitionOut(ViewTransitionComplete onOutComplete) {
    // The panel stops before the state events go out. The base class comes last because it takes
    // over the completion callback.
    if (panel) panel->Deactivate();
    EventSystem::Dispatch<GameStateEvent::QuitCasinoLandmarkState>();
    EventSystem::Dispatch<GameStateEvent::NormalGameState>();
    BaseView::TransitionOut(std::move(onOutComplete));
}

void CasinoView::ShowHelpPanel() {
    std::vector<CasinoHelpPanelInfo> pages;
    // Pages that are not enabled are left out before sorting.
    for (const CasinoHelpPanelInfo& page : SystemManager::Instance()->GameDataProvider().GetInstances<CasinoHelpPanelInfo>())
        if (page.isEnabled) pages.push_back(page);
    // Stable, so pages with the same index keep the order of their table.
    std::ranges::stable_sort(pages, {}, &CasinoHelpPanelInfo::displayIndex);
    HelpPanelConfiguration configuration;
    for (const CasinoHelpPanelInfo& page : pages) {
        // Text and image are added in step, so the same position in both lists belongs to the same
        // page.
        configuration.localizationKeys.push_back(page.textLoc);
        configuration.spritesResourcePath.push_back(page.imageID);
    }
    HelpPanel::ShowHelpPanel(configuration);
}

}  // namespace Kelvane::Orvo
