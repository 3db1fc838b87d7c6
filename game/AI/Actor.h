#pragma once
#include <memory>

#include "engine/core/Object.h"
#include "engine/core/Vectors.h"
#include "game/AI/AIController.h"
#include "game/AI/Awareness.h"

namespace Kelvane::Orvo {

class Action;
class PeepBehavior;
class PeepComponent;

// The mind of somebody who walks about in the park. It does one thing after the other: its behaviour chooses an action in one frame, which
// starts in the next. Its body owns it and ticks it.
class Actor : public engine::Object {
public:
    explicit Actor(PeepComponent& body);
    virtual void Update(float seconds);
    void ChooseNextAction();  // while what it does goes on
    void Dispose();           // its body goes: what it does ends now

    PeepComponent& Body() const { return *body; }
    engine::Vector3 Position() const;
    const Awareness& GetAwareness() const { return awareness; }
    AIController& Controller() const { return *controller; }

    void SetExit() { exit = true; }  // what it does now, or has chosen to do next, is the last
    bool Finalized() const { return finalized; }
    virtual void OnNoWay() = 0;  // a walk could not even begin

protected:
    std::shared_ptr<PeepBehavior> behavior;

private:
    engine::Ref<PeepComponent> body;
    Awareness awareness{*this};
    std::shared_ptr<AIController> controller;
    std::shared_ptr<Action> currentAction, nextAction;
    bool exit = false, finalized = false;
};

}  // namespace Kelvane::Orvo
