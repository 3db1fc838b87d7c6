/*
 * Loads a model in the background, asks at each update whether it is there, builds it onto the
 * host and then switches itself off, even if no model came.
 */
#include "engine/models/ShownModel.h"

#include "engine/models/Model.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"

namespace engine {

REFLECT(ShownModel, path)

void ShownModel::OnCreated() { request = Assets::LoadInBackground<Model>(path); }

void ShownModel::OnUpdate() {
    if (!request->IsDone()) return;
    if (const auto model = request->Get<Model>()) model->Build(&Host());
    SetEnabled(false);
}

}  // namespace engine
