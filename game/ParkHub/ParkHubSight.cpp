/*
 * Builds the model, if one is set, on its own object.
 */
#include "game/ParkHub/ParkHubSight.h"

#include "engine/models/Model.h"

namespace Kelvane::Orvo {

REFLECT(ParkHubSight, model)

void ParkHubSight::OnCreated() {
    if (model) model->Build(&Host());
}

}  // namespace Kelvane::Orvo
