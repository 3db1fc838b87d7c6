/*
 * Puts the pieces of an object built from a model where the model's motion has them at its current
 * time, and advances that time each frame by the frame's length times the speed.
 */
#include "engine/models/BuiltModel.h"

#include "engine/core/Clock.h"
#include "engine/render/Renderer.h"

namespace engine {

REFLECT(BuiltModel, speed, model, pieces, time)

void BuiltModel::Take(std::shared_ptr<const Model> m, const std::vector<SceneObject*>& objects) {
    model = std::move(m);
    pieces.assign(objects.begin(), objects.end());
    Show();
}

void BuiltModel::SetTime(double seconds) {
    time = seconds;
    Show();
}

void BuiltModel::OnUpdate() {
    if (speed != 0) SetTime(time + static_cast<double>(Clock::DeltaTime() * speed));
}

void BuiltModel::Show() const {
    if (!model) return;
    const std::vector<ModelPiece>& plans = model->Plan().pieces;
    // Piece 0 is the root object itself, so its place stays with whoever put it in the scene. The
    // index fits both lists only because Take gets the objects in the plan's order.
    for (size_t i = 1; i < pieces.size(); ++i) {
        if (!plans[i].motion) continue;
        SceneObject* const piece = pieces[i].Get();
        if (!piece) continue;
        const Motion::Place place = plans[i].PlaceAt(time);
        piece->SetLocalPosition(place.position);
        piece->SetLocalRotation(place.rotation);
    }
}

void BuiltModel::SetPaint(size_t slot, const Color& color) {
    for (const Ref<SceneObject>& piece : pieces)
        if (piece)
            if (auto* const renderer = piece->Get<MeshRenderer>()) renderer->SetPaint(slot, color);
}

}  // namespace engine
