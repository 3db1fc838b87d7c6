#pragma once
#include <array>
#include <memory>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/physics/Collider.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {

class Light;
class Picture;

// Sees the scene from its object, along the forward direction. Its distances suit a world whose people are some 6 units high.
class Camera : public Component {
    REFLECTED;

public:
    // The first that is active and enabled and draws on the screen, or none.
    static Camera* Main();
    static const std::vector<Camera*>& All();  // that are active and enabled

    static float& Detail();  // a factor on farMeshesFrom, for all cameras on this device

    float fieldOfView = 60;  // degrees, from the lower to the upper edge
    float nearDistance = 2, farDistance = 9000;
    // The sky's colour overhead and at the horizon, into which things fade from one distance to the other.
    Color skyColor{0.33f, 0.66f, 0.93f, 1}, clearColor{0.80f, 0.91f, 0.96f, 1};
    float hazeFrom = 420, hazeTo = 2400;
    float farMeshesFrom = 250;           // what is further away is drawn with its plainer mesh
    float earsAhead = 0;                 // one hears from so far before it: a camera high above the ground would hear nothing of it
    uint32_t layers = ~0u;               // it sees the objects of these render layers, one bit each
    std::array<float, 32> seenWithin{};  // those of each layer, and from how far away at most; 0: wherever they are
    Ref<Light> light;                    // shines for this camera alone, even switched off; none: the scene's
    // Draws into this picture instead of the screen, each frame and on clear ground. Only the card has what was drawn.
    std::shared_ptr<Picture> target;

    Vector2 PixelSize() const;  // of the screen or the target

    // Pixels are counted from the bottom-left corner.
    Ray RayThrough(Vector2 pixel) const;
    // x and y in pixels, z the distance before the camera; below 0 the point lies behind it.
    Vector3 ToScreen(const Vector3& world) const;

    Matrix4 ToView() const;  // the world as seen from here: x to the right, y up, z away
    Matrix4 Projection() const;

protected:
    void OnEnabled() override;
    void OnDisabled() override;
};

}  // namespace engine
