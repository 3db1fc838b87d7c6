/*
 * Records in one string the events and callbacks that follow when the host is minimised, restored
 * and closed, so that their order can be compared as a whole.
 */
#include "game/Core/Start/ApplicationStateMonitor.h"

#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

class ApplicationStateMonitorTest : public EngineTest, public IEventObserver {
protected:
    void HandleEvent(const Event& gameEvent, const engine::Data&) override { Tell(gameEvent.Name()); }
    // Drops everything up to the first dot of an event's name. Without a dot, find gives npos, and
    // adding 1 wraps to 0, which keeps the whole text.
    void Tell(const std::string& what) { story += what.substr(what.find('.') + 1) + " "; }
    std::string story;
};

TEST_F(ApplicationStateMonitorTest, TellsOfTheWayToTheBackgroundBackAndOut) {
    const auto bus = EventSystem::Create({});
    EventSystem::Register<ApplicationStateEvent>(this);
    ApplicationStateMonitor::Initialize({this, [this] { Tell("start"); }}, {this, [this] { Tell("stop"); }},
                                        {this, [this] { Tell("first"); }});
    EXPECT_EQ(story, "start ");
    // Two rounds show that "first" is told on the first return only.
    for (int i = 0; i < 2; ++i) {
        Host().Minimise();
        Host().Restore();
    }
    Frames(4);
    EXPECT_EQ(story, "start ApplicationMinimized stop first start ApplicationResumed ApplicationMinimized stop start ApplicationResumed ");
    story.clear();
    Host().CloseWindow();
    Frames(1);
    EXPECT_EQ(story, "ApplicationQuit stop ");
}

}  // namespace
}  // namespace Kelvane::Orvo
