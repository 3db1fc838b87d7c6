#pragma once
#include <map>
#include <optional>
#include <set>

#include "engine/animation/AnimationSet.h"
#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {

// Plays the states of an animation set on its object. It begins with the set's first state whenever the object is activated, unless it
// was told another one. Disabled, it stands still and later goes on.
class Animator : public Component {
public:
    REFLECTED;

    const std::shared_ptr<AnimationSet>& Animations() const { return animations; }
    void SetAnimations(std::shared_ptr<AnimationSet> set);
    bool HasParameter(std::string_view name) const;
    // What the set's states wait for: a flag or a whole number. One that no state knows changes nothing.
    void SetParameter(const std::string& name, int32_t value);
    // A flag that falls again once a state was entered by it.
    void Trigger(const std::string& name);

    // Starts a state anew, or from a share of its length on. An unknown name is an error line and ends at once,
    // so that nobody waits for it.
    void Play(std::string_view state, float from = 0);
    void Stop() { stopped = true; }
    void GoOn() { stopped = false; }
    void SetSpeed(float timesAsFast) { speed = timesAsFast; }
    // Until a state without a next one has come to its end.
    bool IsPlaying() const { return state && !isOver; }
    // The state that it shows, also at rest, and the share of its length that has passed. Without one: none, and 0.
    std::string_view StateName() const { return state ? std::string_view(state->name) : std::string_view(); }
    float Elapsed() const { return state && state->length > 0 ? std::min(time / state->length, 1.f) : 0; }
    // Heard with the state's name, in the step that first shows it.
    CallbackList<const std::string&>& OnStateEntered() { return stateEntered; }

    // All animators of the scenes take their step. The engine calls it.
    static void StepAll();

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void Begin(const AnimationState* s, float from = 0);
    void Step(float seconds);
    const AnimationState* FindWay(const std::vector<AnimationWay>& ways);
    bool CallEvents();
    void Show();
    void Show(const AnimationTrack& track);

    std::shared_ptr<AnimationSet> animations;
    float startsAt = 0;  // share of its first state: things side by side should not move in step
    const AnimationState* state = nullptr;
    float time = 0, speed = 1;
    int64_t begun = -1;  // the frame in which Play was called: time goes on from the next one
    size_t nextEvent = 0;
    uint32_t plays = 0;  // tells whether an event changed the state
    bool isOver = false, stopped = false, hasEntered = false;
    std::map<std::string, int32_t> parameters;
    std::set<std::string> triggers;  // those parameters that fall by themselves
    CallbackList<const std::string&> stateEntered;

    // Its share of an object's place, taken back before the next one is added: others may move the object too.
    struct Share {
        Vector3 moved{0, 0, 0};
        Quaternion turned{1, 0, 0, 0};
        std::optional<Vector3> ownScale;
    };
    std::map<std::string, Share> shares;  // by the track's child
};

}  // namespace engine
