/*
 * Runs the one scene world: the active scene, those open beside it, and a kept one that outlives
 * their replacement. Requests to start, remove or load only go into lists. A step of the frame
 * takes such a list away whole and works through it, so that notices can file new requests
 * meanwhile. Removal has a fixed order: notices, then Leave, ForgetWhoLeft and Retire, and
 * FreeRetired at the end. The lists hold plain pointers, so an entry must be gone before its
 * object is deleted.
 */
#include "engine/scene/SceneWorld.h"

#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentNotices.h"

namespace engine {
namespace {

SceneWorld* current = nullptr;

SceneWorld::SceneBuilder& Builder() {
    static SceneWorld::SceneBuilder builder;
    return builder;
}

void CollectTree(SceneObject& top, std::vector<SceneObject*>& found) {
    found.push_back(&top);
    for (SceneObject* child : top.Children()) CollectTree(*child, found);
}

SceneObject* FindActive(const std::vector<SceneObject*>& family, std::string_view path) {
    const size_t end = path.find('/');
    for (SceneObject* object : family) {
        // An inactive object hides all below it, since a child is active only under an active
        // parent.
        if (!object->IsActiveInScene() || object->Name() != path.substr(0, end)) continue;
        if (end == path.npos) return object;
        if (SceneObject* found = FindActive(object->Children(), path.substr(end + 1))) return found;
    }
    return nullptr;
}

}  // namespace

SceneObject* Scene::Root(std::string_view rootName) const {
    const auto found = std::find_if(roots.begin(), roots.end(), [&](const SceneObject* root) { return root->Name() == rootName; });
    return found != roots.end() ? *found : nullptr;
}

// The components called at one step of each frame, by frame order and then by creation. Who comes during the step is called from the
// next frame on; who is disabled meanwhile is passed over.
template <bool Component::*WANTS, bool Component::*STANDS_HERE>
class FrameList {
public:
    void Add(Component& component) {
        // The flag stays set until Run drops the component, so one that was disabled and enabled
        // again between two runs keeps its place and is not entered twice.
        if (!(component.*WANTS) || component.*STANDS_HERE) return;
        component.*STANDS_HERE = true;
        component.frameOrder = component.FrameOrder();
        coming.push_back(&component);
    }
    template <class Call>
    void Run(const char* notice, Call call) {
        TakeIn();
        size_t staying = 0;
        for (size_t i = 0; i < members.size(); ++i) {
            // Components lie all over the memory: the next ones are fetched while this one works.
            if (i + 8 < members.size()) __builtin_prefetch(members[i + 8], 1);
            Component* const component = members[i];
            if (component->heardEnabled && component->*WANTS) {
                // Those that stay move up over those that go: of A, B, C with B disabled, C lands
                // in slot 1 and two remain. `staying` never passes `i`, so nothing unread is
                // overwritten.
                members[staying++] = component;
                component->Hear(notice, [=] { call(*component); });
            } else {
                component->*STANDS_HERE = false;
            }
        }
        members.resize(staying);
    }
    void ForgetWhoLeft() {
        std::erase_if(members, [](const Component* c) { return c->HasLeft(); });
        std::erase_if(coming, [](const Component* c) { return c->HasLeft(); });
    }

private:
    void TakeIn() {
        if (coming.empty()) return;
        const auto earlier = [](const Component* a, const Component* b) {
            return a->frameOrder != b->frameOrder ? a->frameOrder < b->frameOrder : a->number < b->number;
        };
        std::sort(coming.begin(), coming.end(), earlier);
        const auto old = static_cast<std::ptrdiff_t>(members.size());
        members.insert(members.end(), coming.begin(), coming.end());
        // Only the newcomers were sorted; both parts are now in order and merge in one go. Frame
        // orders 0 and 10, joined by 5 and a later made 0, give 0, 0, 5, 10.
        std::inplace_merge(members.begin(), members.begin() + old, members.end(), earlier);
        coming.clear();
    }
    std::vector<Component*> members, coming;
};

// The pointers to objects and components own nothing: another list of them needs its line in
// ForgetWhoLeft too.
struct SceneWorld::Lists {
    uint32_t components = 0;  // made so far
    std::vector<Component*> starting;
    FrameList<&Component::wantsUpdate, &Component::hasUpdate> updates;
    FrameList<&Component::wantsLateUpdate, &Component::hasLateUpdate> lateUpdates;
    std::vector<SceneObject*> doomedObjects;
    std::vector<Component*> doomedComponents;
    std::vector<std::shared_ptr<SceneLoad>> loads;
};

SceneWorld& SceneWorld::Get() {
    if (!current) throw std::logic_error("there is no scene world");
    return *current;
}

SceneWorld::SceneWorld() : lists(std::make_unique<Lists>()), active(Make<Scene>("")), kept(Make<Scene>("")) { current = this; }

SceneWorld::~SceneWorld() {
    // Closing runs notices, and calls such as Destroy() need Get(), so `current` must stand until
    // this is through.
    Quit();
    current = nullptr;
}

void SceneWorld::SetSceneBuilder(SceneBuilder builder) { Builder() = std::move(builder); }

uint32_t SceneWorld::NextNumber() { return ++lists->components; }
void SceneWorld::Doom(SceneObject& object) { lists->doomedObjects.push_back(&object); }
void SceneWorld::Doom(Component& component) { lists->doomedComponents.push_back(&component); }

// ---- Steps of a frame

void SceneWorld::Enlist(Component& component) {
    if (component.started) {
        lists->updates.Add(component);
        lists->lateUpdates.Add(component);
    } else if (!std::exchange(component.awaitsStart, true)) {
        lists->starting.push_back(&component);
    }
}

void SceneWorld::StartComponents() {
    // The list is taken away first: what an OnStarted enlists is started at the next call.
    for (Component* component : std::exchange(lists->starting, {})) {
        component->awaitsStart = false;
        if (!component->heardEnabled) continue;  // it waits until it is enabled again
        // Must be set before Enlist, which would otherwise put the component back among the
        // starting ones.
        component->started = true;
        component->Hear("started", [=] { component->OnStarted(); });
        Enlist(*component);
    }
}

void SceneWorld::UpdateComponents() {
    lists->updates.Run("update", [](Component& component) { component.OnUpdate(); });
}
void SceneWorld::LateUpdateComponents() {
    lists->lateUpdates.Run("late update", [](Component& component) { component.OnLateUpdate(); });
}

// Those that live across scenes come last.
std::vector<SceneObject*> SceneWorld::Roots() const {
    std::vector<SceneObject*> found;
    for (const auto& scene : Scenes()) found.insert(found.end(), scene->roots.begin(), scene->roots.end());
    found.insert(found.end(), kept->roots.begin(), kept->roots.end());
    return found;
}

void SceneWorld::ForEach(const std::function<void(SceneObject&)>& visit) const {
    // The walk goes over a list made beforehand, so a visit may make or move objects; new ones are
    // not visited.
    std::vector<SceneObject*> all;
    for (SceneObject* root : Roots()) CollectTree(*root, all);
    for (SceneObject* object : all) visit(*object);
}

SceneObject* SceneWorld::FindObject(std::string_view path) const {
    if (path.starts_with('/')) return FindActive(Roots(), path.substr(1));
    SceneObject* found = nullptr;
    ForEach([&](SceneObject& object) {
        // The walk can't stop early, so `found` guards the first match. The whole text is compared
        // with the name: without a leading slash, "a/b" is no path.
        if (!found && object.activeInScene && object.name == path) found = &object;
    });
    return found;
}

std::vector<SceneObject*> SceneWorld::FindTagged(std::string_view tag, Inactive which) const {
    std::vector<SceneObject*> found;
    ForEach([&](SceneObject& object) {
        if (object.tag == tag && (which == Inactive::Include || object.activeInScene)) found.push_back(&object);
    });
    return found;
}

template <class Notice>
void SceneWorld::TellAll(const char* name, bool alsoInactive, Notice notice) {
    ForEach([&](SceneObject& object) {
        for (size_t i = 0; i < object.components.size(); ++i) {
            Component& component = *object.components[i];
            // The conditions are read anew for each component: when only active objects are told,
            // a notice that deactivates its object keeps the rest of its components from hearing
            // it.
            if (component.created && (alsoInactive || object.activeInScene)) component.Hear(name, [&] { notice(component); });
        }
    });
}

void SceneWorld::Pause(bool paused) {
    TellAll("paused", false, [=](Component& component) { component.OnPaused(paused); });
}
void SceneWorld::Focus(bool focused) {
    TellAll("focus", false, [=](Component& component) { component.OnFocus(focused); });
}

void SceneWorld::Quit() {
    if (std::exchange(hasQuit, true)) return;
    TellAll("quitting", true, [](Component& component) { component.OnQuitting(); });
    CloseAll();
    Close(*kept);
    Close(*active);  // what the kept objects' last notices left there
    FreeRetired();
}

// ---- Removal

void SceneWorld::RemoveDoomed() {
    // Components go first. An object doomed by their last notices still goes in this call, while a
    // component doomed then waits for the next, unless its object goes now.
    if (!lists->doomedComponents.empty()) RemoveComponents(std::exchange(lists->doomedComponents, {}));
    if (!lists->doomedObjects.empty()) Remove(std::exchange(lists->doomedObjects, {}));
    FreeRetired();
}

void SceneWorld::RemoveComponents(const std::vector<Component*>& components) {
    for (Component* component : components) {
        component->leaving = true;
        component->CatchUp();
        component->StopAllTasks();
        if (component->created) component->Hear("destroyed", [=] { component->OnDestroyed(); });
    }
    // Only after all the notices, so that each could still read the others.
    for (Component* component : components) component->Leave();
    ForgetWhoLeft();
    for (Component* component : components) {
        SceneObject& host = component->Host();
        if (host.rect == component->AsRect()) host.rect = nullptr;
        const auto at = std::find_if(host.components.begin(), host.components.end(), [=](const auto& c) { return c.get() == component; });
        // Released before the erase, or the unique_ptr would delete it on the spot.
        Retire([](void* gone) { delete static_cast<Component*>(gone); }, at->release());
        host.components.erase(at);
    }
}

// All hear "disabled", then "destroyed", while everything can still be read. Only then do they leave together. What the notices make
// below an object that goes never wakes, and goes with it.
void SceneWorld::Remove(const std::vector<SceneObject*>& objects) {
    for (SceneObject* object : objects) {
        object->asleep = true;
        object->ActivityChanged();
    }
    std::vector<SceneObject*> going;
    // With a parent and its child both doomed, the `leaving` mark lets each into `going` once, in
    // whichever order they come.
    for (SceneObject* object : objects) object->CollectLeaving(going);
    for (SceneObject* object : going)
        for (size_t i = 0; i < object->components.size(); ++i) {
            Component& component = *object->components[i];
            if (component.created) component.Hear("destroyed", [&] { component.OnDestroyed(); });
        }
    // Children made during those notices are found now. CollectLeaving turns back at marked ones,
    // so only new ones are added, and counting by index allows `going` to grow.
    for (size_t i = 0; i < going.size(); ++i)
        for (SceneObject* child : going[i]->children) child->CollectLeaving(going);

    std::vector<std::vector<SceneObject*>*> families;
    for (const SceneObject* object : objects) families.push_back(&object->Family());
    std::sort(families.begin(), families.end());
    families.erase(std::unique(families.begin(), families.end()), families.end());
    for (auto* family : families) std::erase_if(*family, [](const SceneObject* o) { return o->leaving; });

    for (const SceneObject* object : going) {
        for (const auto& component : object->components) component->Leave();
        object->Leave();
    }
    ForgetWhoLeft();
    // Each object is handed over by itself, since `children` owns nothing; its components go with
    // it through their unique_ptrs.
    for (SceneObject* object : going) Retire([](void* gone) { delete static_cast<SceneObject*>(gone); }, object);
}

void SceneWorld::ForgetWhoLeft() {
    const auto left = [](const Object* o) { return o->HasLeft(); };
    std::erase_if(lists->starting, left);
    lists->updates.ForgetWhoLeft();
    lists->lateUpdates.ForgetWhoLeft();
    std::erase_if(lists->doomedObjects, left);
    std::erase_if(lists->doomedComponents, left);
}

// ---- Scenes

std::shared_ptr<SceneLoad> SceneWorld::Ask(std::string_view name, SceneLoad::Kind kind) {
    auto load = Make<SceneLoad>();
    load->name = name;
    load->kind = kind;
    lists->loads.push_back(load);
    return load;
}

std::shared_ptr<SceneLoad> SceneWorld::Load(std::string_view name) { return Ask(name, SceneLoad::Kind::Replace); }
std::shared_ptr<SceneLoad> SceneWorld::LoadBeside(std::string_view name) { return Ask(name, SceneLoad::Kind::Beside); }
std::shared_ptr<SceneLoad> SceneWorld::Unload(std::string_view name) { return Ask(name, SceneLoad::Kind::Unload); }

// In the order in which they were opened, the active one first.
std::vector<std::shared_ptr<Scene>> SceneWorld::Scenes() const {
    std::vector<std::shared_ptr<Scene>> scenes{active};
    scenes.insert(scenes.end(), beside.begin(), beside.end());
    return scenes;
}

void SceneWorld::SetActiveScene(Scene& scene) {
    // The scene that was active takes over the other's slot in `beside`. A scene that isn't there
    // changes nothing.
    for (auto& other : beside)
        if (other.get() == &scene) std::swap(active, other);
}

Scene* SceneWorld::Find(std::string_view name) const {
    for (const auto& scene : Scenes())
        if (SameIgnoringCase(scene->name, name)) return scene.get();
    return nullptr;
}

void SceneWorld::FinishLoads() {
    // Served in the order asked. What is asked for meanwhile, by a notice or from sceneLoaded,
    // waits for the next call.
    for (const auto& load : std::exchange(lists->loads, {})) {
        if (load->kind == SceneLoad::Kind::Replace) CloseAll();
        Scene* opened = nullptr;
        if (load->kind == SceneLoad::Kind::Unload)
            CloseBeside(load->name);
        else if (load->kind == SceneLoad::Kind::Replace || !Find(load->name))
            opened = &Open(*load);
        // Set before sceneLoaded, so whoever hears it finds the load finished. A load that had
        // nothing to open ends here as well.
        load->progress = 1;
        load->done = true;
        if (opened) sceneLoaded(*opened);
    }
}

void SceneWorld::Close(Scene& scene) {
    // What the last notices make in this scene stays asleep; new root objects are removed by the
    // next round of the loop.
    scene.asleep = true;
    while (!scene.roots.empty()) Remove(std::vector(scene.roots));
}

void SceneWorld::CloseAll() {
    while (!beside.empty()) CloseBeside(beside.back()->name);
    Close(*active);
}

void SceneWorld::CloseBeside(const std::string& name) {
    const auto found = std::ranges::find_if(beside, [&](const auto& scene) { return SameIgnoringCase(scene->name, name); });
    if (found == beside.end()) {
        if (SameIgnoringCase(active->name, name)) LogError("the scene \"" + name + "\" is the open one: it can only be replaced");
        return;
    }
    // Holds the scene until the end: CloseAll passes a `name` that lies inside the scene itself.
    const auto scene = *found;
    Close(*scene);
    std::erase(beside, scene);
}

Scene& SceneWorld::Open(const SceneLoad& load) {
    const auto scene = Make<Scene>(load.name, true);
    // What is made without a parent goes to the active scene, so the new one is that while it is built.
    const auto before = std::exchange(active, scene);
    bool isKnown = false;
    const bool isWhole = Guarded("building a scene", [&] { isKnown = Builder() && Builder()(load.name); });
    if (isWhole && !isKnown) LogError("there is no scene \"" + load.name + "\"; an empty one opens");
    if (load.kind == SceneLoad::Kind::Beside) {
        // The scene that was active before comes back. With Replace it is let go instead, after
        // CloseAll has emptied it.
        active = before;
        beside.push_back(scene);
    }
    // Must come before the walk, since root objects read it. Until here nothing in the scene could
    // wake, so the whole of it stands before its first notice.
    scene->asleep = false;
    // Walks a copy, as notices may add or move root objects.
    for (SceneObject* root : std::vector(scene->roots)) root->ActivityChanged();
    return *scene;
}

}  // namespace engine
