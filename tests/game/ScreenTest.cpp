/*
 * Brings up the embedded backend, the managers and the view canvas for tests that open screens,
 * and lets those tests touch elements or press back. SetUp begins with the host, because the
 * backend takes its folder and its clock from it, and registers the views last, once the canvas is
 * linked. The two input helpers let frames pass afterwards, so a test can look at the outcome
 * right after the call.
 */
#include "tests/game/ScreenTest.h"

#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewRegistrar.h"
#include "services/EmbeddedServices.h"

namespace Kelvane::Orvo {
namespace {

constexpr const char* PLAIN_DIALOG = "TestViews/PlainDialog";

bool MakePlainDialog(std::string_view path, engine::SceneObject& object) {
    if (path != PLAIN_DIALOG) return false;
    object.Add<engine::RectTransform>();
    object.Add<BaseView>();
    return true;
}

}  // namespace

void ScreenTest::SetUp(engine::TestHost::Options options) {
    Start(std::move(options));
    services::InstallEmbeddedServices(
        Host().DataFolder() + "/backend.db", [this] { return Host().UtcNow(); }, false);
    SoundManager::Create();
    TutorialManager::Create();
    canvas = &engine::SceneObject::Create("ViewCanvas");
    canvas->SetTag("ViewCanvas");
    Views().LinkCanvas(canvas->Add<engine::Canvas>());
    const auto registrar = engine::Assets::Load<ViewRegistrar>(ViewRegistrar::PATH);
    ASSERT_TRUE(registrar);
    Views().RegisterViews(*registrar);
}

void ScreenTest::RegisterPlainDialog(int32_t id) {
    // The static's initialiser registers the maker once in the process, however many tests call
    // this; each call still ties its own id to the shared path.
    static const bool registered = (engine::Template::RegisterMaker("TestViews/", MakePlainDialog), true);
    if (registered) Views().RegisterDialog(id, PLAIN_DIALOG, false);
}

void ScreenTest::Tap(const engine::Component& element) {
    Host().Tap(element.Rect()->WorldRect().Center());
    while (Host().HasScript()) Frames();
    Frames();
}

void ScreenTest::PressBack() {
    Host().PressBack();
    Frames(3);
}

}  // namespace Kelvane::Orvo
