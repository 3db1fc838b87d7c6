#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "engine/scene/SceneObject.h"

namespace engine {

// One loaded scene: its name and its root objects in order.
class Scene : public Object {
public:
    explicit Scene(std::string_view n, bool sleeps = false) : name(n), asleep(sleeps) {}
    const std::string& Name() const { return name; }
    const std::vector<SceneObject*>& Roots() const { return roots; }
    SceneObject* Root(std::string_view rootName) const;

private:
    friend class SceneWorld;
    friend class SceneObject;
    std::string name;
    std::vector<SceneObject*> roots;
    bool asleep;  // it is being built or closed: nothing in it wakes
};

// A scene on its way: progress from 0 to 1, done once its objects stand (or, when it is unloaded, have gone). A task can wait for it.
class SceneLoad : public Waitable {
public:
    float Progress() const { return progress; }
    bool IsDone() const override { return done; }

private:
    friend class SceneWorld;
    enum class Kind { Replace, Beside, Unload };
    std::string name;
    Kind kind = Kind::Replace;
    float progress = 0;
    bool done = false;
};

// All scene objects that live, and the steps of a frame that concern them. One a run; the engine drives it.
class SceneWorld {
public:
    static SceneWorld& Get();
    SceneWorld();
    ~SceneWorld();

    // Loads "Scenes/<name>" in the background and replaces the open scene: "destroyed" of the old objects runs before "created" of
    // the new ones. Names compare without regard to letter case. An unknown name gives an empty scene and one error line.
    std::shared_ptr<SceneLoad> Load(std::string_view name);
    // Opens a further scene beside the open one, which stays the active one. It goes when it is unloaded, or with the scene that it stands
    // beside. One that is open already stays as it is.
    std::shared_ptr<SceneLoad> LoadBeside(std::string_view name);
    std::shared_ptr<SceneLoad> Unload(std::string_view name);  // one of those; done also when it has gone before
    Scene& ActiveScene() const { return *active; }
    // One that stands beside it changes places with it: what is made without a parent goes there from now on.
    void SetActiveScene(Scene& scene);
    Scene* Find(std::string_view name) const;  // among all that are open, or none
    // How the objects of a scene are made: creates them at the root of the active scene, where they sleep until all stand. Answers false
    // for a name without a scene. The reader of templates enters itself here.
    using SceneBuilder = std::function<bool(std::string_view name)>;
    static void SetSceneBuilder(SceneBuilder builder);
    // Heard after "created" of all objects of a newly opened scene.
    CallbackList<Scene&> sceneLoaded;

    // Visits every living object; root objects in order, parents before their children.
    void ForEach(const std::function<void(SceneObject&)>& visit) const;
    // ---- Searches among them, in the same order. By name, or by a path from a root object on, "/ViewCanvas/Views", past all that is inactive.
    SceneObject* FindObject(std::string_view path) const;
    std::vector<SceneObject*> FindTagged(std::string_view tag, Inactive which = Inactive::Skip) const;
    template <class T>
    std::vector<T*> FindAll(Inactive which = Inactive::Skip) const {
        std::vector<T*> found;
        for (SceneObject* root : Roots()) {
            const std::vector<T*> below = root->GetAllBelow<T>(which);
            found.insert(found.end(), below.begin(), below.end());
        }
        return found;
    }

    // ---- Steps of a frame, called by the engine in its order.
    void FinishLoads();
    void StartComponents();
    void UpdateComponents();
    void LateUpdateComponents();
    // Removes all that was destroyed so far, then frees what its last holder let go.
    void RemoveDoomed();
    void Pause(bool paused);
    void Focus(bool focused);
    // "Quitting" to all components, then "disabled" and "destroyed" of all objects.
    void Quit();

private:
    friend class Component;
    friend class SceneObject;
    struct Lists;  // who waits for which step

    uint32_t NextNumber();
    void Enlist(Component& component);
    void Doom(SceneObject& object);
    void Doom(Component& component);
    void Remove(const std::vector<SceneObject*>& objects);
    void RemoveComponents(const std::vector<Component*>& components);
    void ForgetWhoLeft();
    void Close(Scene& scene);
    std::shared_ptr<SceneLoad> Ask(std::string_view name, SceneLoad::Kind kind);
    Scene& Open(const SceneLoad& load);
    void CloseBeside(const std::string& name);
    void CloseAll();
    std::vector<std::shared_ptr<Scene>> Scenes() const;
    std::vector<SceneObject*> Roots() const;
    template <class Notice>
    void TellAll(const char* name, bool alsoInactive, Notice notice);

    std::unique_ptr<Lists> lists;
    std::shared_ptr<Scene> active, kept;  // the latter holds what lives across scenes
    std::vector<std::shared_ptr<Scene>> beside;
    bool hasQuit = false;
};

}  // namespace engine
