#include "game/AI/Actor.h"

#include "engine/scene/SceneObject.h"
#include "game/AI/Action.h"
#include "game/AI/PeepBehavior.h"
#include "game/AI/PeepComponent.h"

namespace Kelvane::Orvo {

Actor::Actor(PeepComponent& body) : body(&body), controller(engine::Make<AIController>(*this)) {}

engine::Vector3 Actor::Position() const { return body->GroundPosition(); }

void Actor::Update(float) {
    if (currentAction && currentAction->IsFinished()) {
        currentAction = nullptr;
        finalized = exit;  // and the body goes
    }
    if (finalized) return;
    if (!currentAction)
        currentAction = behavior->Execute();
    else if (!currentAction->Started())
        currentAction->Start();
}

void Actor::Dispose() { currentAction = nullptr; }  // who is inside an entity gives its place back

}  // namespace Kelvane::Orvo
