/*
 * Checks when components hear their notices and how objects, tasks and scenes come and go. Witness
 * components append each notice to a shared story, and a test compares that story with the exact
 * expected order, emptying it as it reads. Frame plays one round of the engine's loop in a fixed
 * order, and tests that care about a single step call the world directly. Destroying and loading
 * are only requests until RemoveDoomed or FinishLoads runs, which is why many tests check the
 * state both before and after.
 */
#include "engine/scene/SceneWorld.h"

#include <gtest/gtest.h>

#include "engine/core/Clock.h"
#include "engine/core/Later.h"
#include "engine/core/Log.h"
#include "engine/core/PerRun.h"

namespace engine {
namespace {

// Tells what it hears, and can be given something to do at each notice.
class Witness : public Component {
public:
    // While this is null the witness writes nothing, though its actions still run.
    std::string* story = nullptr;
    std::string name;
    // Keyed by the word given to Tell, such as "+", "on" or "update".
    std::map<std::string, std::function<void(Witness&)>> doing;

protected:
    void Tell(const std::string& notice) {
        if (story) *story += name + notice + " ";
        // Calls a copy of the function, because an action may clear doing and would otherwise
        // destroy itself while it runs. The notice is written first, so it stays in the story even
        // if the action throws.
        if (const auto found = doing.find(notice); found != doing.end()) std::function(found->second)(*this);
    }
    void OnCreated() override { Tell("+"); }
    void OnEnabled() override { Tell("on"); }
    void OnStarted() override { Tell("start"); }
    void OnUpdate() override { Tell("update"); }
    void OnLateUpdate() override { Tell("late"); }
    void OnDisabled() override { Tell("off"); }
    void OnDestroyed() override { Tell("-"); }
    void OnPaused(bool paused) override { Tell(paused ? "pause" : "resume"); }
    void OnQuitting() override { Tell("quit"); }
};

class SceneWorldTest : public testing::Test {
protected:
    SceneWorldTest() {
        SetLogSink([this](LogLevel, std::string_view line) { log += std::string(line) + "\n"; });
    }
    ~SceneWorldTest() override {
        // The world goes first, while the story, the log and the sink are still there for its last
        // notices. The sink refers to this fixture and is taken away at the end.
        world.reset();
        StopAllTasks();
        FreeRetired();
        SceneWorld::SetSceneBuilder({});
        ResetPerRun();
        SetLogSink({});
    }
    Witness& Add(SceneObject& object, std::string name, std::map<std::string, std::function<void(Witness&)>> doing = {}) {
        auto made = std::make_unique<Witness>();
        Witness& witness = *made;
        // Filled in before Adopt, which on an active object sends "+" and "on" at once; set
        // afterwards, both would be missing from the story. The pointer moves but the component
        // does not, so the reference stays good.
        witness.story = &story;
        witness.name = std::move(name);
        witness.doing = std::move(doing);
        object.Adopt(std::move(made));
        return witness;
    }
    // One frame as the tests see it: time, loads, starts, updates, tasks, late updates. Doomed
    // objects are removed twice, so that what an end-of-frame task destroys is also gone within
    // the same frame.
    void Frame() {
        Clock::Advance(0.1);
        RunLater();
        world->FinishLoads();
        world->StartComponents();
        world->UpdateComponents();
        StepTasks();
        world->LateUpdateComponents();
        world->RemoveDoomed();
        StepEndOfFrameTasks();
        world->RemoveDoomed();
    }
    // Empties the story too, so each check sees just what was told since the last one.
    std::string Story() { return std::exchange(story, {}); }

    std::string story, log;
    // Made before the body of a test runs, so SceneObject::Create has a world to work in.
    std::unique_ptr<SceneWorld> world = std::make_unique<SceneWorld>();
};

TEST_F(SceneWorldTest, NoticesComeInTheirOrder) {
    SceneObject& object = SceneObject::Create("a");
    // Adds b while a is starting. It is created and enabled on the spot, but has to wait for the
    // next frame to start, and gets no update before that.
    Add(object, "a", {{"start", [&](Witness&) { Add(object, "b"); }}});
    EXPECT_EQ(Story(), "a+ aon ");
    Frame();
    EXPECT_EQ(Story(), "astart b+ bon aupdate alate ");
    Frame();
    EXPECT_EQ(Story(), "bstart aupdate bupdate alate blate ");
    // Only marks the object, which stays active and takes part in one more frame. At the end both
    // components hear "off" before the first hears "-".
    object.Destroy();
    EXPECT_TRUE(object.IsActiveInScene());
    Frame();
    EXPECT_EQ(Story(), "aupdate bupdate alate blate aoff boff a- b- ");
}

TEST_F(SceneWorldTest, ALowerFrameOrderComesFirst) {
    struct Early : Witness {
        int FrameOrder() const override { return -1; }
    };
    SceneObject& object = SceneObject::Create("a");
    Add(object, "late");
    Frame();
    Story();
    // Its name is empty, so its notices appear bare, and its "+" and "on" are lost because the
    // story is attached afterwards. "lateupdate" is the component called "late" being updated,
    // after the newer one with order -1.
    Early& early = object.Add<Early>();
    early.story = &story;
    Frame();
    EXPECT_EQ(Story(), "start update lateupdate late latelate ");
}

TEST_F(SceneWorldTest, InactiveObjectsHearNothingUntilTheyWake) {
    SceneObject& parent = SceneObject::Create("parent");
    parent.SetActive(false);
    SceneObject& child = SceneObject::Create("child", &parent);
    Witness& witness = Add(child, "c");
    Add(parent, "p");
    Frame();
    EXPECT_EQ(Story(), "");
    EXPECT_TRUE(child.IsActive() && !child.IsActiveInScene() && !witness.IsActiveAndEnabled());
    // Wakes the tree from the top down, each object with "+" and "on", although c was added first.
    parent.SetActive(true);
    EXPECT_EQ(Story(), "p+ pon c+ con ");
    // A disabled component stays out of the following switching of its parent, so only p answers.
    // Neither hears "+" again.
    witness.SetEnabled(false);
    parent.SetActive(false);
    parent.SetActive(true);
    EXPECT_EQ(Story(), "coff poff pon ");
    Frame();
    EXPECT_EQ(Story(), "pstart pupdate plate ");
    witness.SetEnabled(true);
    Frame();
    // c starts in this frame and yet updates before p, which has been running longer.
    EXPECT_EQ(Story(), "con cstart cupdate pupdate clate plate ");
}

TEST_F(SceneWorldTest, AnObjectMayHideItselfInItsFirstNotices) {
    for (const char* notice : {"+", "on"}) {
        SceneObject& object = SceneObject::Create("a");
        Add(object, "a", {{notice, [](Witness& w) {
                               // Cleared so that waking the object later does not hide it again.
                               w.doing.clear();
                               w.Host().SetActive(false);
                           }}});
        Frame();
        // Hidden during "+", it was never enabled and so hears neither "on" nor "off". Hidden
        // during "on", it gets the matching "off". The start waits until it is active again.
        EXPECT_EQ(Story(), notice == std::string("+") ? "a+ " : "a+ aon aoff ");
        object.SetActive(true);
        Frame();
        EXPECT_EQ(Story(), "aon astart aupdate alate ");
        object.Destroy();
        Frame();
        Story();
    }
}

TEST_F(SceneWorldTest, ABuiltTreeStandsBeforeItWakes) {
    SceneObject* inner = nullptr;
    // Nothing wakes while this function runs, so top can look for inner in its first notice even
    // though inner is told later.
    SceneObject& top = SceneObject::Build("top", nullptr, [&](SceneObject& object) {
        inner = &SceneObject::Create("inner", &object);
        Add(*inner, "inner");
        Add(object, "top", {{"+", [&](Witness&) { story += inner->Get<Witness>()->name + "! "; }}});
        EXPECT_EQ(story, "");
    });
    EXPECT_EQ(Story(), "top+ inner! topon inner+ inneron ");
    // The search begins with the object itself.
    EXPECT_EQ(top.GetBelow<Witness>()->name, "top");
}

TEST_F(SceneWorldTest, LastNoticesMayDoAnything) {
    SceneObject& object = SceneObject::Create("old");
    SceneObject& child = SceneObject::Create("child", &object);
    SceneObject& other = SceneObject::Create("other");
    Ref<SceneObject> asked(&object), below(&child), made, replaced, seen;
    // The "off" action tries to wake the object again, without effect. The "-" action still finds
    // the parent, repeats the destroying, and makes one object below the dying one and one beside
    // it. The first goes down without a single notice, the second lives on.
    Witness& witness =
        Add(child, "c", {{"off", [&](Witness& w) { w.Host().SetActive(true); }}, {"-", [&](Witness& w) {
                                                                                      seen = w.Host().Parent();
                                                                                      EXPECT_EQ(seen->Name(), "old");
                                                                                      w.Destroy();
                                                                                      w.Host().Destroy();
                                                                                      object.Destroy();
                                                                                      made = &SceneObject::Create("made", &w.Host());
                                                                                      Add(*made, "never");
                                                                                      replaced = &SceneObject::Create("new");
                                                                                      Add(*replaced, "new");
                                                                                      other.SetParent(&object);  // refused: it would go too
                                                                                  }}});
    const Ref<Witness> component(&witness);
    // The child is doomed twice, by itself and with its parent, but hears its last notices once.
    child.Destroy();
    object.Destroy();
    world->RemoveDoomed();
    EXPECT_EQ(Story(), "c+ con coff c- new+ newon ");
    // References to removed things read as null, including the one taken during the last notice.
    EXPECT_FALSE(asked || below || made || component || seen);
    EXPECT_TRUE(replaced);
    EXPECT_EQ(world->ActiveScene().Roots(), (std::vector{&other, replaced.Get()}));
    Frame();
    EXPECT_EQ(Story(), "newstart newupdate newlate ");
}

TEST_F(SceneWorldTest, OneComponentGoesAlone) {
    SceneObject& object = SceneObject::Create("a");
    Witness& going = Add(object, "a");
    Witness& staying = Add(object, "b");
    Frame();
    Story();
    going.Destroy();
    // The doomed component is still found, and still updated in the next frame, until the frame
    // ends.
    EXPECT_EQ(object.Get<Witness>(), &going);
    Frame();
    EXPECT_EQ(Story(), "aupdate bupdate alate blate aoff a- ");
    EXPECT_EQ(object.Get<Witness>(), &staying);
}

TEST_F(SceneWorldTest, AFailingNoticeEndsAlone) {
    SceneObject& object = SceneObject::Create("a");
    // Using an empty reference fails inside the notice. The component b still gets its update, and
    // a still gets its late one.
    Add(object, "a", {{"update", [](Witness&) { Ref<SceneObject>()->Name(); }}});
    Add(object, "b");
    Frame();
    EXPECT_EQ(Story(), "a+ aon b+ bon astart bstart aupdate bupdate alate blate ");
    EXPECT_NE(log.find("\"update\" of"), log.npos) << log;
}

// Counts before it waits, so starting it makes one step and each frame another. It has no end of
// its own, and the counter must outlive it.
Task<> Count(int* steps) {
    while (true) {
        ++*steps;
        co_await NextFrame();
    }
}

TEST_F(SceneWorldTest, TasksOfAComponentEndWithItsObjectsActivity) {
    struct {
        const char* what;
        std::function<void(Witness&)> end;
        // Whether the task is expected to be over once the action and the removal are done.
        // Disabling the component alone leaves it running.
        bool ends;
    } const cases[] = {
        {"disabled", [](Witness& w) { w.SetEnabled(false); }, false},
        {"deactivated", [](Witness& w) { w.Host().SetActive(false); }, true},
        {"parent deactivated", [](Witness& w) { w.Host().Parent()->SetActive(false); }, true},
        {"object destroyed", [](Witness& w) { w.Host().Destroy(); }, true},
        {"component destroyed", [](Witness& w) { w.Destroy(); }, true},
        {"all stopped", [](Witness& w) { w.StopAllTasks(); }, true},
    };
    for (const auto& c : cases) {
        int steps = 0;
        SceneObject& parent = SceneObject::Create("parent");
        Witness& witness = Add(SceneObject::Create("a", &parent), "a");
        const TaskHandle task = witness.StartTask(Count(&steps));
        Frame();
        // One step from StartTask and one from the frame.
        EXPECT_EQ(steps, 2) << c.what;
        c.end(witness);
        world->RemoveDoomed();
        EXPECT_EQ(task.IsRunning(), !c.ends) << c.what;
        // Ends the task of the "disabled" case as well. Waking the parent again must not revive a
        // task, so the count stays at 2.
        parent.SetActive(false);
        parent.SetActive(true);
        Frame();
        EXPECT_EQ(steps, 2) << c.what;
    }
    SceneObject& hidden = SceneObject::Create("hidden");
    hidden.SetActive(false);
    int steps = 0;
    // On an inactive object the task is not even begun: no step is counted and the handle is not
    // running.
    EXPECT_FALSE(Add(hidden, "h").StartTask(Count(&steps)).IsRunning());
    EXPECT_EQ(steps, 0);
    EXPECT_EQ(RunningTaskCount(), 0u);
}

TEST_F(SceneWorldTest, ALoadedSceneReplacesTheOpenOneButNotWhatIsKept) {
    SceneWorld::SetSceneBuilder([this](std::string_view name) {
        // False says that there is no such scene, which the load of "Nowhere" below relies on.
        if (name != "Park") return false;
        Add(SceneObject::Create("park"), "park");
        Add(SceneObject::Create("gate"), "gate");
        story += "built ";
        return true;
    });
    SceneObject& keeper = SceneObject::Create("keeper");
    // Asked of a child, but it keeps the whole tree: keeper hears nothing during the loads and
    // still has its child at the end.
    SceneObject::Create("kept child", &keeper).KeepAcrossScenes();
    Add(keeper, "keeper");
    const Ref<SceneObject> old(&SceneObject::Create("old"));
    Ref<SceneObject> left;
    // Makes something in the scene that is just closing. It has to go with that scene and must not
    // wake in the next.
    Add(*old, "old", {{"-", [&](Witness&) { Add(*(left = &SceneObject::Create("left behind")), "never"); }}});
    world->sceneLoaded.Add({&keeper, [this](Scene& scene) { story += "open:" + scene.Name() + " "; }});
    Story();

    // Only asks for the scene; the old objects stay until FinishLoads.
    const auto load = world->Load("Park");
    EXPECT_TRUE(old && !load->IsDone() && load->Progress() == 0);
    world->FinishLoads();
    // The old scene is gone before the new one is built, the new objects wake after the builder is
    // done, and listeners hear of it last.
    EXPECT_EQ(Story(), "oldoff old- built park+ parkon gate+ gateon open:Park ");
    EXPECT_TRUE(load->IsDone() && load->Progress() == 1 && !old && !left);
    EXPECT_EQ(log, "");

    // An unknown name is logged, but the open scene is closed all the same and an empty one takes
    // its place.
    world->Load("Nowhere");
    world->FinishLoads();
    EXPECT_EQ(Story(), "parkoff gateoff park- gate- open:Nowhere ");
    EXPECT_NE(log.find("Nowhere"), log.npos);
    EXPECT_TRUE(world->ActiveScene().Roots().empty());
    EXPECT_EQ(keeper.ChildCount(), 1u);
}

TEST_F(SceneWorldTest, ASceneBesideAnotherComesAndGoesAloneOrWithIt) {
    SceneWorld::SetSceneBuilder([this](std::string_view name) {
        if (name == "Broken") throw std::runtime_error("no such component");
        const std::string first(name.substr(0, 1));
        // Each built object makes another when it wakes, and the listener below makes one for each
        // loaded scene. This shows which scene new roots fall into.
        Add(SceneObject::Create(name), first, {{"+", [](Witness&) { SceneObject::Create("made"); }}});
        return true;
    });
    world->sceneLoaded.Add([](Scene& scene) { SceneObject::Create("heard " + scene.Name()); });
    world->Load("Park");
    const auto season = world->LoadBeside("Season");
    // Names ignore case, so this asks for the same scene; both requests finish, but it is built
    // once.
    const auto twice = world->LoadBeside("season");
    EXPECT_FALSE(season->IsDone() || world->Find("Season"));
    Frame();
    EXPECT_EQ(Story(), "P+ Pon S+ Son Pstart Sstart Pupdate Supdate Plate Slate ");
    EXPECT_TRUE(season->IsDone() && twice->IsDone());
    const Ref<Scene> park(&world->ActiveScene()), beside(world->Find("SEASON"));
    EXPECT_EQ(park->Name(), "Park");
    // What wakes beside it still makes its things in the open scene.
    EXPECT_EQ(park->Roots().size(), 5u);
    EXPECT_EQ(beside->Roots().size(), 1u);
    size_t count = 0;
    world->ForEach([&](SceneObject&) { ++count; });
    EXPECT_EQ(count, 6u);

    const auto gone = world->Unload("Season");
    EXPECT_TRUE(beside && !gone->IsDone());
    world->FinishLoads();
    EXPECT_EQ(Story(), "Soff S- ");
    EXPECT_TRUE(gone->IsDone() && !beside && park);
    // Closing a scene that is no longer there is no error, as the empty log shows.
    world->Unload("Season");
    world->FinishLoads();
    EXPECT_EQ(log, "");
    // The open scene cannot be closed this way. The request counts as done, the scene stays and
    // the log tells why.
    const auto main = world->Unload("Park");
    world->FinishLoads();
    EXPECT_TRUE(main->IsDone() && park);
    EXPECT_NE(log.find("\"Park\" is the open one"), log.npos) << log;

    world->LoadBeside("Season");
    world->LoadBeside("Tutorial");
    world->Load("Hub");
    world->FinishLoads();
    // The scenes beside go first, the latest before the earlier, then the open one, and only then
    // is Hub built.
    EXPECT_EQ(Story(), "S+ Son T+ Ton Toff T- Soff S- Poff P- H+ Hon ");
    // The builder throws, yet the load ends as done and the open scene is untouched.
    const auto broken = world->LoadBeside("Broken");
    world->FinishLoads();
    EXPECT_TRUE(broken->IsDone());
    EXPECT_EQ(world->ActiveScene().Name(), "Hub");
    world->Quit();
    // Fails once for each object that outlived the quitting.
    world->ForEach([](SceneObject& object) { ADD_FAILURE() << object.Name(); });
}

TEST_F(SceneWorldTest, FindsActiveObjectsInAllScenes) {
    SceneWorld::SetSceneBuilder([](std::string_view) { return true; });
    world->Load("Park");
    world->LoadBeside("Season");
    world->FinishLoads();
    const auto add = [](const char* name, SceneObject* parent, const char* tag, bool isOn = true) -> SceneObject& {
        SceneObject& object = SceneObject::Create(name, parent);
        object.SetTag(tag);
        object.SetActive(isOn);
        return object;
    };
    SceneObject& hidden = add("Canvas", nullptr, "", false);
    // Active itself but below a hidden canvas, so the plain searches must pass it over.
    add("Views", &hidden, "view");
    SceneObject& canvas = add("Canvas", nullptr, "");
    SceneObject &views = add("Views", &canvas, "view"), &closed = add("Main", &views, "view", false), &open = add("Main", &views, "");
    Add(closed, "c");
    Add(open, "o");

    Scene& season = *world->Find("season");
    // New roots go to the active scene, so Snow belongs to Season while the rest belong to Park.
    world->SetActiveScene(season);
    SceneObject& snow = add("Snow", nullptr, "view");
    Add(snow, "s");
    EXPECT_EQ(snow.GetScene(), &season);

    // A leading slash starts at the roots. The first Canvas is inactive, so the path leads through
    // the second.
    EXPECT_EQ(world->FindObject("/Canvas/Views"), &views);
    EXPECT_EQ(world->FindObject("/Canvas/Views/Main"), &open);
    // Without the slash the name may lie at any depth; the inactive Main before it is skipped.
    EXPECT_EQ(world->FindObject("Main"), &open);
    EXPECT_EQ(world->FindObject("/Views"), nullptr);
    EXPECT_EQ(world->FindObject("/Canvas/Views/Main/Button"), nullptr);
    // The active scene is searched first, so snow comes before views although it was made later.
    EXPECT_EQ(world->FindTagged("view"), (std::vector{&snow, &views}));
    // The two above, the Views below the hidden canvas and the inactive Main.
    EXPECT_EQ(world->FindTagged("view", Inactive::Include).size(), 4u);
    EXPECT_EQ(world->FindAll<Witness>().size(), 2u);
    EXPECT_EQ(world->FindAll<Witness>(Inactive::Include).size(), 3u);

    world->Unload("Park");
    world->FinishLoads();
    EXPECT_EQ(world->FindTagged("view", Inactive::Include), std::vector{&snow});
}

TEST_F(SceneWorldTest, QuittingTellsAllAndLeavesNothing) {
    SceneObject& kept = SceneObject::Create("kept");
    kept.KeepAcrossScenes();
    // Makes an object while the world is being cleared; it must be gone too when Quit returns.
    Add(kept, "k", {{"-", [&](Witness&) { SceneObject::Create("late"); }}});
    SceneObject& hidden = SceneObject::Create("hidden");
    Add(hidden, "h");
    hidden.SetActive(false);
    Add(SceneObject::Create("a"), "a");
    Story();
    world->Pause(true);
    // The hidden object does not hear of the pause, and the kept one comes after those of the open
    // scene.
    EXPECT_EQ(Story(), "apause kpause ");
    world->Quit();
    // Quitting reaches the hidden object as well. It was already switched off, so it gets "-"
    // without a new "off".
    EXPECT_EQ(Story(), "hquit aquit kquit aoff h- a- koff k- ");
    world->ForEach([](SceneObject& object) { ADD_FAILURE() << object.Name(); });
}

}  // namespace
}  // namespace engine
