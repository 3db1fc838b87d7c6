#include "game/ParkHub/ParkHub.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Loading/LoadingBar.h"
#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

void ParkHub::Open() {
    NOT_BUILT_YET("the way from the hub into a park: there is only the view");
    LoadingBar::CompleteProgress();
    ViewManager::Instance().RemoveView(View::InterstitialLoadingView);
}

}  // namespace Kelvane::Orvo
