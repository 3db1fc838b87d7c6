/*
 * Works out where a piece stands at a given moment, first below its parent and then, up the chain
 * of parents, in the model's space.
 */
#include "engine/models/ModelPlan.h"

#include <glm/gtc/matrix_transform.hpp>

namespace engine {

Motion::Place ModelPiece::PlaceAt(double seconds) const {
    if (!motion) return {position, rotation};
    const Motion::Place gone = motion->At(seconds);
    // Motion counts in the piece's resting axes: at scale 2, a motion of 1 moves it by 2.
    return {position + rotation * (scale * gone.position), rotation * gone.rotation};
}

Matrix4 ModelPlan::PlaceOf(size_t piece, double seconds) const {
    const ModelPiece& p = pieces[piece];
    const Motion::Place place = p.PlaceAt(seconds);
    const Matrix4 own = glm::scale(glm::translate(Matrix4(1), place.position) * glm::mat4_cast(place.rotation), p.scale);
    return p.parent < 0 ? own : PlaceOf(static_cast<size_t>(p.parent), seconds) * own;
}

}  // namespace engine
