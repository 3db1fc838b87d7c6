/*
 * Puts a component on an object that outlives scene changes and passes the engine's pause, focus
 * and quit reports on to analytics, orientation detection, events and callbacks. A focus report is
 * handled as a pause report turned round, so both take the same path. Initialize calls `onStart`
 * once itself, and each return calls it again, so it must bear repetition.
 */
#include "game/Core/Start/ApplicationStateMonitor.h"

#include "engine/scene/SceneObject.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Device/UILayoutUtils.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"

namespace Kelvane::Orvo {

// Every report counts: where focus and pause are both reported for one trip to the background, all is told twice.
class ApplicationStateMonitor::Monitor final : public engine::Component {
public:
    engine::Callback<> onShutdown, onStart, onFirstTimeActive;

private:
    void OnPaused(bool paused) override {
        if (paused) {
            AnalyticsWrapper::UploadPendingEvents();
            UILayoutUtils::StopScreenOrientationDetection();
            EventSystem::Dispatch<ApplicationStateEvent::ApplicationMinimized>();
            onShutdown();  // writes what those who were told have saved
        } else {
            UILayoutUtils::StartScreenOrientationDetection();
            // Runs before the event, so that those who hear of the return find its work done.
            onStart();
            EventSystem::Dispatch<ApplicationStateEvent::ApplicationResumed>();
        }
    }
    void OnFocus(bool focused) override {
        // Only the first gain of focus gets here, and `onFirstTimeActive` runs before the
        // `onStart` of that same report.
        if (focused && isFirstTime) {
            isFirstTime = false;
            onFirstTimeActive();
        }
        OnPaused(!focused);
    }
    // Does not go through OnPaused, so that ApplicationQuit is sent in place of
    // ApplicationMinimized.
    void OnQuitting() override {
        AnalyticsWrapper::UploadPendingEvents();
        UILayoutUtils::StopScreenOrientationDetection();
        EventSystem::Dispatch<ApplicationStateEvent::ApplicationQuit>();
        onShutdown();
    }

    bool isFirstTime = true;
};

void ApplicationStateMonitor::Initialize(engine::Callback<> onStart, engine::Callback<> onShutdown, engine::Callback<> onFirstTimeActive) {
    engine::SceneObject& object = engine::SceneObject::Create("ApplicationStateMonitor");
    object.KeepAcrossScenes();
    Monitor& monitor = object.Add<Monitor>();
    // Copied, unlike the other two, because it is still called below.
    monitor.onStart = onStart;
    monitor.onShutdown = std::move(onShutdown);
    monitor.onFirstTimeActive = std::move(onFirstTimeActive);
    onStart();
}

}  // namespace Kelvane::Orvo
