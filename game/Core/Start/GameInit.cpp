/*
 * Sets up what the views need, then creates the system manager and hands the rest of the start to
 * its asynchronous initialization. The canvas is linked and the views are registered before the
 * splash view is added, and that view is requested before the initialization begins.
 */
#include "game/Core/Start/GameInit.h"

#include "engine/animation/Tween.h"
#include "engine/app/Engine.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/LocalizedFonts.h"
#include "game/Loading/SplashView.h"
#include "game/Park/BigParkConverter.h"
#include "game/ViewManager/ModalPanelRegister.h"
#include "game/ViewManager/ViewManager.h"
#include "game/ViewManager/ViewRegistrar.h"

namespace Kelvane::Orvo {

REFLECT(GameInit, IsBiggerParkActive)

namespace {
constexpr int FRAMES_PER_SECOND = 30;
constexpr size_t TWEENS = 110;
}  // namespace

void GameInit::OnStarted() {
    // Passes on the reflected field, so the component's data decides whether the bigger park is
    // on.
    BigParkConverter::SetIsFeatureActive(IsBiggerParkActive);
    engine::ReserveTweens(TWEENS);
    engine::Engine::Get().GetHost().SetTargetFrameRate(FRAMES_PER_SECOND);

    Host().KeepAcrossScenes();  // the views and the loading screen stay while scenes come and go
    ViewManager& views = ViewManager::Instance();
    views.LinkCanvas(*Host().Get<engine::Canvas>());
    views.RegisterViews(*engine::Assets::Load<ViewRegistrar>(ViewRegistrar::PATH));

    systemManager = engine::Make<SystemManager>();
    views.AddView(View::SplashView);
    const auto panels = engine::Assets::Load<ModalPanelRegister>(ModalPanelRegister::PATH);
    // Without the panel asset the start goes on with an empty register.
    systemManager->InitializeAsync(panels ? *panels : ModalPanelRegister(), engine::Assets::Load<LocalizedFonts>(LocalizedFonts::PATH));
}

}  // namespace Kelvane::Orvo
