#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/models/Motion.h"
#include "engine/models/Surface.h"

namespace engine {

// What moves or hides by itself becomes an object of its own; all else of a model is its first piece.
struct ModelPiece {
    int parent = -1;
    Vector3 position{0, 0, 0}, scale{1, 1, 1};  // below its parent
    Quaternion rotation{1, 0, 0, 0};
    std::optional<Motion> motion;
    std::string tag;
    int copyOf = -1;  // an earlier piece with the same triangles
    Surface near, far;

    Motion::Place PlaceAt(double seconds) const;
};

// A lamp lights the ground around it at night, and a mark is where an effect plays. Both go along with their piece.
struct ModelLamp {
    size_t piece = 0;
    Vector3 at{0, 0, 0};
    float reach = 14;
    Color color;
};
struct ModelMark {
    size_t piece = 0;
    Vector3 at{0, 0, 0};
    std::string tag;
};

// A model as plain values: what its text says, in triangles.
struct ModelPlan {
    bool looksAhead = false;  // it looks towards +z, where it goes; all else towards -z, where the player first stands
    Vector3 tiles{0, 0, 0};   // length, width and height of its place in the park
    Color paints[3]{Color::WHITE, Color::WHITE, Color::WHITE};
    std::vector<ModelPiece> pieces;  // parents come before their children
    std::vector<ModelLamp> lamps;
    std::vector<ModelMark> marks;
    Surface shade;  // what it throws on the ground around its feet

    // From a piece's space to the model's.
    Matrix4 PlaceOf(size_t piece, double seconds = 0) const;
};

}  // namespace engine
