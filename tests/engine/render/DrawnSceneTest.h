/*
 * Starts a host that really draws frames and gives tests short helpers to place cameras, suns and
 * meshes, then read back the colour at a screen pixel or at a point of the scene. SetUp has to
 * succeed first, since both forms of Pixel read the host's surface, and the form taking a scene
 * point also needs a main camera.
 */
#pragma once
#include "engine/host/GlSurface.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/Picture.h"
#include "engine/render/Renderer.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "tests/EngineTest.h"

// The base of tests that look at what was drawn.
class DrawnSceneTest : public EngineTest {
protected:
    void SetUp() override {
        engine::TestHost::Options options;
        options.drawsFrames = true;
        Start(options);
        ASSERT_TRUE(Host().Surface());
    }
    // Reads the surface anew on each call and cuts the coordinates down to whole pixels, so tests
    // run Frames() between a change and this call.
    engine::Color Pixel(engine::Vector2 at) { return Host().Surface()->Read()->Pixel(static_cast<int>(at.x), static_cast<int>(at.y)); }
    // Where a point of the scene is seen.
    engine::Color Pixel(const engine::Vector3& at) { return Pixel(engine::Vector2(engine::Camera::Main()->ToScreen(at))); }

    engine::Camera& AddCamera(const engine::Vector3& from, const engine::Vector3& to) {
        engine::SceneObject& object = engine::SceneObject::Create("Camera");
        object.SetPosition(from);
        object.LookAt(to);
        return object.Add<engine::Camera>();
    }
    // Shining in this direction.
    engine::Light& AddSun(const engine::Vector3& direction) {
        engine::SceneObject& object = engine::SceneObject::Create("Sun");
        object.LookAt(direction);
        return object.Add<engine::Light>();
    }
    engine::MeshRenderer& AddMesh(const char* shape, const engine::Vector3& at, const engine::Vector3& size, const engine::Color& color) {
        engine::SceneObject& object = engine::SceneObject::Create(shape);
        object.SetPosition(at);
        object.SetLocalScale(size);
        auto& renderer = object.Add<engine::MeshRenderer>();
        // The shape names both the object and the mesh, so "Box" loads "Meshes/Box".
        renderer.SetMesh(engine::Assets::Load<engine::Mesh>(std::string("Meshes/") + shape));
        renderer.SetColor(color);
        return renderer;
    }
};
