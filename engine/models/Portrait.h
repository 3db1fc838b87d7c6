#pragma once
#include <memory>

#include "engine/core/Vectors.h"

namespace engine {

class Camera;
class Model;
class Picture;

// A model by itself on clear ground, by day and as large as the picture allows: for cards and shelves. All screens take it by its path,
//
//     Assets::Load<Picture>("Portraits/Flat_Teacups")
//
// which is a pale disc at first, drawn within the next frames (one portrait a frame) and kept.
struct Portrait {
    int pixels = 256;    // of each side
    double seconds = 0;  // the moment of the model's motion
    bool isByNight = false;
    bool isFar = false;  // with the meshes that are drawn from afar

    // Drawn at once. None without a surface.
    std::shared_ptr<Picture> Draw(const Model& model) const;

    // Puts a camera where a portrait is drawn from: so that it sees all of a model that stands there, at that moment of its motion.
    static void Aim(Camera& camera, const Model& model, const Matrix4& place, double seconds = 0);
};

}  // namespace engine
