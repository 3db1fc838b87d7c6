#pragma once
#include <memory>
#include <vector>

#include "engine/core/Vectors.h"

namespace engine {

class Mesh;
class Picture;

// What a particle looks like: a soft picture that faces the camera, or, from Star on, a small solid shape.
enum class ParticleLook { Puff, Glow, Spark, Ring, Drop, Star, Coin, Ticket, Heart, Confetti, Streamer, Note };

constexpr bool IsSolid(ParticleLook look) { return look >= ParticleLook::Star; }

// All soft pictures side by side, made by code at first use, and the part of it that one of them takes.
const std::shared_ptr<Picture>& ParticlePictures();
Rect ParticlePictureArea(ParticleLook look);

// A solid shape, about one unit high. It faces -z; its front and back come last, so that it can be painted without a depth.
const Mesh& ParticleShape(ParticleLook look);

}  // namespace engine
