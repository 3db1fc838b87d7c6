/*
 * Keeps the list of enabled cameras and converts between world, view and pixels. ToView and
 * Projection supply the matrices; RayThrough and ToScreen use the same projection in opposite
 * directions, so picking and markers agree with what is drawn.
 */
#include "engine/render/Camera.h"

#include <glm/gtc/matrix_transform.hpp>

#include "engine/core/PerRun.h"
#include "engine/render/Light.h"
#include "engine/render/Picture.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"

namespace engine {

REFLECT(Camera, fieldOfView, nearDistance, farDistance, skyColor, clearColor, hazeFrom, hazeTo, farMeshesFrom, earsAhead, layers, light,
        target)

namespace {
PerRun<std::vector<Camera*>> cameras;
struct Detail {
    float factor = 1;
};
PerRun<Detail> detail;
}  // namespace

const std::vector<Camera*>& Camera::All() { return *cameras; }
Camera* Camera::Main() {
    // The list is in the order of enabling, so a camera that is switched off and on again goes
    // behind the others.
    const auto main = std::find_if(cameras->begin(), cameras->end(), [](const Camera* camera) { return !camera->target; });
    return main == cameras->end() ? nullptr : *main;
}
float& Camera::Detail() { return detail->factor; }
void Camera::OnEnabled() { cameras->push_back(this); }
void Camera::OnDisabled() { std::erase(*cameras, this); }

// Its object's scale does not count.
Matrix4 Camera::ToView() const {
    const Quaternion turn = glm::conjugate(Host().Rotation());
    Matrix4 view = glm::mat4_cast(turn);
    // Undoes the position after the turn: an unturned camera at z = -10 gets 10 here, and the
    // world's origin lies 10 before it.
    view[3] = Vector4(turn * -Host().Position(), 1);
    return view;
}

Vector2 Camera::PixelSize() const { return target ? Vector2(target->Width(), target->Height()) : Canvas::ScreenSize(); }

Matrix4 Camera::Projection() const {
    const Vector2 screen = PixelSize();
    // The limits keep the matrix finite: a near distance of 0 becomes 0.001, and the far one stays
    // at least 1% beyond it.
    const float nearest = std::max(nearDistance, 0.001f);
    return glm::perspectiveLH_NO(glm::radians(std::clamp(fieldOfView, 1.f, 170.f)), screen.x / screen.y, nearest,
                                 std::max(farDistance, nearest * 1.01f));
}

Ray Camera::RayThrough(Vector2 pixel) const {
    const Matrix4 projection = Projection();
    // Pixels become -1 to 1. With 90 degrees and 800 x 800 pixels, (800, 400) gives (1, 0) and the
    // direction (1, 0, 1) before it is normalized.
    const Vector2 at = pixel / PixelSize() * 2.f - 1.f;
    return {Host().Position(), Normalized(Host().Rotation() * Vector3(at.x / projection[0][0], at.y / projection[1][1], 1))};
}

Vector3 Camera::ToScreen(const Vector3& world) const {
    const Vector3 seen(ToView() * Vector4(world, 1));
    const Matrix4 projection = Projection();
    // Behind the camera the sides stay what they are, so that markers there can point to them.
    const float depth = std::max(std::abs(seen.z), 1e-6f);
    const Vector2 at(seen.x * projection[0][0] / depth, seen.y * projection[1][1] / depth);
    return {(at + 1.f) * 0.5f * PixelSize(), seen.z};
}

}  // namespace engine
