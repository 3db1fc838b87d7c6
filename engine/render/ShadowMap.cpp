#include "engine/render/ShadowMap.h"

#include <epoxy/gl.h>

#include <glm/gtc/matrix_transform.hpp>

#include "engine/host/GlSurface.h"
#include "engine/render/Camera.h"
#include "engine/render/Mesh.h"
#include "engine/scene/SceneObject.h"

namespace engine {

ShadowMap::ShadowMap() : surface(GlSurface::CurrentNumber()) {
    glGenTextures(1, &texture);
    glBindTexture(GL_TEXTURE_2D, texture);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_DEPTH_COMPONENT24, SIZE, SIZE, 0, GL_DEPTH_COMPONENT, GL_FLOAT, nullptr);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    // Beyond its edges all is in the sun.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_BORDER);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_BORDER);
    const float far[] = {1, 1, 1, 1};
    glTexParameterfv(GL_TEXTURE_2D, GL_TEXTURE_BORDER_COLOR, far);
    glGenFramebuffers(1, &target);
    glBindFramebuffer(GL_FRAMEBUFFER, target);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, texture, 0);
    glDrawBuffer(GL_NONE);
    glReadBuffer(GL_NONE);
}

ShadowMap::~ShadowMap() {
    if (surface != GlSurface::CurrentNumber()) return;
    glDeleteFramebuffers(1, &target);
    glDeleteTextures(1, &texture);
}

void ShadowMap::Begin() const {
    glBindFramebuffer(GL_FRAMEBUFFER, target);
    glViewport(0, 0, SIZE, SIZE);
    glClear(GL_DEPTH_BUFFER_BIT);
}

void ShadowMap::Bind() const { glBindTexture(GL_TEXTURE_2D, texture); }

// The map is a square around a ball that holds what the camera sees between the ground and the highest roofs. As the ball stays the same
// however the camera moves or turns over the ground, and grows in steps, and the square moves by whole pixels, the edges of shadows stand
// still.
Matrix4 ShadowMap::SpaceFor(const Camera& camera, const Quaternion& sun, float distance) {
    constexpr float ROOFS = 90, DEPTH = 2400, STEPS = 4;  // of growing, until it is twice as large
    const SceneObject& object = camera.Host();
    const Vector3 eye = object.Position();
    const Matrix4 projection = camera.Projection();
    Box seen{Vector3(1e9f), Vector3(-1e9f)};  // from the camera
    for (const Vector2& corner : {Vector2(-1, -1), Vector2(-1, 1), Vector2(1, -1), Vector2(1, 1)}) {
        const Vector3 ray(corner.x / projection[0][0], corner.y / projection[1][1], 1);
        const float fall = -(object.Rotation() * ray).y;
        const auto depthAt = [&](float height) { return std::clamp((eye.y - height) / fall, 0.f, distance); };
        const bool goesDown = fall > 1e-4f && eye.y > 0;
        seen.Include(ray * (goesDown ? depthAt(ROOFS) : 0));
        seen.Include(ray * (goesDown ? depthAt(0) : distance));
    }
    const float radius = std::exp2(std::ceil(std::log2(std::max(glm::length(seen.Size()) / 2, 1.f)) * STEPS - 0.01f) / STEPS) * 1.02f;
    const float pixel = 2 * radius / SIZE;
    const Quaternion toSun = glm::conjugate(sun);
    Vector3 center = toSun * (eye + object.Rotation() * seen.Center());
    center.x = std::round(center.x / pixel) * pixel;
    center.y = std::round(center.y / pixel) * pixel;
    Matrix4 view = glm::mat4_cast(toSun);
    view[3] = Vector4(-center, 1);
    return glm::orthoLH_NO(-radius, radius, -radius, radius, -DEPTH / 2, DEPTH / 2) * view;
}

}  // namespace engine
