/*
 * Runs one action after the other from the body's updates. A finished action is dropped, and the
 * same update takes the queued one or else asks the behaviour; the update after that starts it.
 * Once an exit is set, the actor is finalized when an action ends with none queued.
 */
#include "game/AI/Actor.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "game/AI/Action.h"
#include "game/AI/PeepBehavior.h"
#include "game/AI/PeepComponent.h"

namespace Kelvane::Orvo {

// Leaves behavior empty: a derived constructor must set it before the first Update, which uses it
// unchecked.
Actor::Actor(PeepComponent& body) : body(&body), controller(engine::Make<AIController>(*this)) {}

engine::Vector3 Actor::Position() const { return body->GroundPosition(); }

void Actor::Update(float) {
    if (currentAction && currentAction->IsFinished()) {
        currentAction = nullptr;
        finalized = exit && !nextAction;  // and the body goes
    }
    if (finalized) return;
    if (!currentAction)
        currentAction = nextAction ? std::exchange(nextAction, nullptr) : behavior->Execute();
    else if (!currentAction->Started())
        currentAction->Start();
}

void Actor::ChooseNextAction() { nextAction = behavior->Execute(); }

void Actor::Dispose() { currentAction = nextAction = nullptr; }  // who is inside an entity gives its place back

}  // namespace Kelvane::Orvo
