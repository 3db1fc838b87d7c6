#include "engine/render/WorldPainter.h"

#include <epoxy/gl.h>

#include <glm/gtc/matrix_access.hpp>

#include "engine/core/Clock.h"
#include "engine/core/PerRun.h"
#include "engine/host/GlSurface.h"
#include "engine/render/Bloom.h"
#include "engine/render/Camera.h"
#include "engine/render/LampMap.h"
#include "engine/render/Light.h"
#include "engine/render/Material.h"
#include "engine/render/Mesh.h"
#include "engine/render/Picture.h"
#include "engine/render/Shader.h"
#include "engine/render/ShadowMap.h"
#include "engine/render/WorldPass.h"
#include "engine/render/WorldShaders.h"
#include "engine/scene/SceneObject.h"

namespace engine {

namespace {

// Building them takes a noticeable moment, so all painters share them.
struct Shaders {
    uint32_t surface = GlSurface::CurrentNumber();
    Shader mesh{MESH_VERTEX, MESH_FRAGMENT}, shadow{SHADOW_VERTEX, SHADOW_FRAGMENT}, sky{SKY_VERTEX, SKY_FRAGMENT},
        copy{SCREEN_VERTEX, COPY_FRAGMENT};

    static std::shared_ptr<Shaders> Get() {
        static std::weak_ptr<Shaders> known;
        std::shared_ptr<Shaders> shaders = known.lock();
        if (!shaders || shaders->surface != GlSurface::CurrentNumber()) known = shaders = std::make_shared<Shaders>();
        return shaders;
    }
};

}  // namespace

static PerRun<float> sharpness(1);
float& WorldPainter::Sharpness() { return *sharpness; }

struct WorldPainter::Card {
    uint32_t surface = GlSurface::CurrentNumber();
    std::shared_ptr<Shaders> shaders = Shaders::Get();
    Shader &mesh = shaders->mesh, &shadow = shaders->shadow, &sky = shaders->sky;
    ShadowMap shadows;
    LampMap lamps;
    Picture white{1, 1, {0xFFFFFFFF}};
    GLuint instances = 0, noLayout = 0;
    GLuint pictureTarget = 0, pictureDepth = 0, roughColor = 0;  // the last for the screen, when it isn't drawn at its full size
    Vector2 pictureSize{0, 0}, roughSize{0, 0};
    std::unique_ptr<Bloom> bloom;  // once it is wanted
    float snow = 0;                // as the light has it

    Card() {
        glGenBuffers(1, &instances);
        glGenVertexArrays(1, &noLayout);
        glGenFramebuffers(1, &pictureTarget);
        glGenRenderbuffers(1, &pictureDepth);
        glGenTextures(1, &roughColor);
    }
    ~Card() {
        if (surface != GlSurface::CurrentNumber()) return;
        glDeleteBuffers(1, &instances);
        glDeleteVertexArrays(1, &noLayout);
        glDeleteFramebuffers(1, &pictureTarget);
        glDeleteRenderbuffers(1, &pictureDepth);
        glDeleteTextures(1, &roughColor);
    }
    // Drawn, not copied: a copy can't change its size on its way to a screen with smooth edges.
    void DrawRoughPicture() const {
        const auto size = glm::ivec2(GlSurface::Current()->Size());
        glViewport(0, 0, size.x, size.y);
        glDisable(GL_DEPTH_TEST);
        glDisable(GL_CULL_FACE);
        glDisable(GL_BLEND);
        glActiveTexture(GL_TEXTURE0);
        glBindTexture(GL_TEXTURE_2D, roughColor);
        shaders->copy.Use();
        glBindVertexArray(noLayout);
        glDrawArrays(GL_TRIANGLES, 0, 3);
    }
};

WorldPainter::WorldPainter() = default;
WorldPainter::~WorldPainter() = default;

WorldPainter::Counts WorldPainter::Draw(const Camera& camera) {
    const Light ownLight;
    const Light* const light = camera.light ? camera.light.Get() : Light::Main();
    const Light& shine = light ? *light : ownLight;
    const Quaternion sun = light ? light->Host().Rotation() : FromEulerAngles({50, -38, 0});
    const Matrix4 toScreen = camera.Projection() * camera.ToView();
    const float shadowEnd = std::min(Light::Shadows().distance, camera.farDistance);
    const Matrix4 toShadow = ShadowMap::SpaceFor(camera, sun, shadowEnd);
    sight.Gather(camera, toScreen, shine.castsShadows && shadowEnd > 0 ? std::optional(toShadow) : std::nullopt);
    const Counts counts{sight.ObjectCount(), sight.CallCount()};
    if (!GlSurface::Current()) return counts;

    if (!card || card->surface != GlSurface::CurrentNumber()) card = std::make_unique<Card>();
    glBindBuffer(GL_ARRAY_BUFFER, card->instances);
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(sight.Instances().size() * sizeof(MeshInstance)), sight.Instances().data(),
                 GL_STREAM_DRAW);
    glActiveTexture(GL_TEXTURE0);
    glEnable(GL_DEPTH_TEST);
    glDepthFunc(GL_LEQUAL);
    glDisable(GL_BLEND);
    DrawShadows(toShadow);
    if (shine.night > 0) card->lamps.Update();

    BeginPicture(camera);
    SetLight(camera, shine, sun, toShadow);
    DrawMeshes(sight.Solid());
    if (!camera.target) DrawSky(camera, shine, sun);
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glDepthMask(GL_FALSE);
    card->mesh.Use();
    DrawMeshes(sight.Shades());
    DrawMeshes(sight.Clear());
    for (WorldPass* pass : WorldPass::All()) {
        glEnable(GL_BLEND);
        glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
        glEnable(GL_DEPTH_TEST);
        glDepthMask(GL_FALSE);
        glActiveTexture(GL_TEXTURE0);
        pass->Draw(camera, toScreen);
    }
    glDepthMask(GL_TRUE);
    EndPicture(camera);
    return counts;
}

void WorldPainter::DrawShadows(const Matrix4& toShadow) {
    card->shadows.Begin();
    card->shadow.Use();
    card->shadow.Set("toShadow", toShadow);
    glEnable(GL_POLYGON_OFFSET_FILL);
    glPolygonOffset(1, 2);
    DrawMeshes(sight.Shadows(), false);
    glDisable(GL_POLYGON_OFFSET_FILL);
}

// On the screen the sky will cover the old colours.
void WorldPainter::BeginPicture(const Camera& camera) {
    const bool isRough = !camera.target && Sharpness() < 1;
    const Vector2 size = camera.target ? camera.PixelSize() : glm::ceil(GlSurface::Current()->Size() * std::clamp(Sharpness(), 0.1f, 1.f));
    const auto width = static_cast<GLsizei>(size.x), height = static_cast<GLsizei>(size.y);
    glBindFramebuffer(GL_FRAMEBUFFER, camera.target || isRough ? card->pictureTarget : 0);
    glViewport(0, 0, width, height);
    if (!camera.target && !isRough) return glClear(GL_DEPTH_BUFFER_BIT);
    if (std::exchange(card->pictureSize, size) != size) {
        glBindRenderbuffer(GL_RENDERBUFFER, card->pictureDepth);
        glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH_COMPONENT24, width, height);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, card->pictureDepth);
    }
    if (isRough) {
        glActiveTexture(GL_TEXTURE0);
        glBindTexture(GL_TEXTURE_2D, card->roughColor);
        if (std::exchange(card->roughSize, size) != size) {
            glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
            glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
            glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
            glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
        }
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, card->roughColor, 0);
        return glClear(GL_DEPTH_BUFFER_BIT);
    }
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, camera.target->TextureName(), 0);
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
}

void WorldPainter::EndPicture(const Camera& camera) const {
    const bool isRough = !camera.target && Sharpness() < 1;
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    if (isRough) card->DrawRoughPicture();
    if (!camera.target) {
        if (!Bloom::IsWanted()) return;
        if (!card->bloom) card->bloom = std::make_unique<Bloom>();
        return card->bloom->Draw();
    }
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(GL_TEXTURE_2D, camera.target->TextureName());
    glGenerateMipmap(GL_TEXTURE_2D);
}

void WorldPainter::SetLight(const Camera& camera, const Light& light, const Quaternion& sun, const Matrix4& toShadow) {
    const ShadowQuality& quality = Light::Shadows();
    const bool isSoft = quality.edges != ShadowQuality::Edges::Hard && light.softness > 0;
    const bool isSoftest = quality.edges == ShadowQuality::Edges::Softest;
    const float softness = isSoft ? light.softness * (isSoftest ? 1 : 0.55f) : 0;  // few looks make wide edges grainy
    const float shareOfMap = glm::length(Vector3(glm::row(toShadow, 0))) / 2;      // of one unit
    Shader& mesh = card->mesh;
    mesh.Use();
    mesh.Set("toScreen", camera.Projection() * camera.ToView());
    mesh.Set("toShadow", toShadow);
    mesh.Set("shadowStep", 2 / (shareOfMap * ShadowMap::SIZE) + softness * 0.6f);
    mesh.Set("softness", softness * shareOfMap);
    mesh.Set("looks", !isSoft ? 1 : isSoftest ? 12 : 4);
    mesh.Set("shadowEnd", std::max(quality.distance, 0.01f));
    mesh.Set("toSun", sun * -FORWARD);
    mesh.Set("sunColor", light.color * light.intensity);
    mesh.Set("ambient", light.ambient);
    mesh.Set("night", light.night);
    card->snow = light.snow;
    mesh.Set("time", std::fmod(Clock::Time(), 62.83185f));  // whole waves, so that it never jumps
    mesh.Set("haze", Vector2(camera.hazeFrom, std::max(camera.hazeTo, camera.hazeFrom + 0.01f)));
    mesh.Set("hazeColor", camera.clearColor);
    const Rect& area = card->lamps.Area();
    mesh.Set("lampArea", Color{area.x, area.y, area.width, area.height});
    mesh.Set("shadow", 1);
    mesh.Set("lamps", 2);
    glActiveTexture(GL_TEXTURE2);
    card->lamps.Bind();
    glActiveTexture(GL_TEXTURE1);
    card->shadows.Bind();
    glActiveTexture(GL_TEXTURE0);
}

// With the shader in use. The one for shadows takes no colours.
void WorldPainter::DrawMeshes(const std::vector<Sight::Call>& calls, bool withMaterials) {
    static const Material PLAIN;
    glEnable(GL_CULL_FACE);
    const Material* shown = nullptr;
    for (const Sight::Call& call : calls) {
        call.mesh->Bind();
        glBindBuffer(GL_ARRAY_BUFFER, card->instances);
        const auto field = [&](GLuint place, GLint parts, GLenum type, size_t offset) {
            glEnableVertexAttribArray(place);
            glVertexAttribDivisor(place, 1);
            glVertexAttribPointer(place, parts, type, type == GL_UNSIGNED_BYTE, sizeof(MeshInstance),
                                  reinterpret_cast<void*>(call.first * sizeof(MeshInstance) + offset));
        };
        for (GLuint row = 0; row < 3; ++row) field(5 + row, 4, GL_FLOAT, offsetof(MeshInstance, rows) + row * sizeof(Vector4));
        if (withMaterials) {
            field(8, 4, GL_UNSIGNED_BYTE, offsetof(MeshInstance, color));
            for (GLuint paint = 0; paint < 3; ++paint) field(9 + paint, 4, GL_UNSIGNED_BYTE, offsetof(MeshInstance, paints) + paint * 4);
            field(12, 4, GL_UNSIGNED_BYTE, offsetof(MeshInstance, highlight));
            field(13, 1, GL_FLOAT, offsetof(MeshInstance, glow));
            const Material& material = call.material ? *call.material : PLAIN;
            if (std::exchange(shown, &material) != &material) {
                card->mesh.Set("tint", material.CurrentColor());
                card->mesh.Set("greyness", material.greyness);
                card->mesh.Set("wobble", material.wobble);
                card->mesh.Set("lit", material.shader == MaterialShader::Lit ? 1.f : 0.f);
                card->mesh.Set("snow", material.shader == MaterialShader::Lit && !material.picture ? card->snow : 0.f);
                glBindTexture(GL_TEXTURE_2D, (material.picture ? *material.picture : card->white).TextureName());
            }
        }
        glFrontFace(call.mirrored ? GL_CCW : GL_CW);
        glDrawElementsInstanced(GL_TRIANGLES, static_cast<GLsizei>(call.mesh->Indices().size()), GL_UNSIGNED_INT, nullptr,
                                static_cast<GLsizei>(call.count));
    }
}

void WorldPainter::DrawSky(const Camera& camera, const Light& light, const Quaternion& sun) {
    const Matrix4 projection = camera.Projection();
    Shader& sky = card->sky;
    sky.Use();
    sky.Set("toWorld", glm::mat4_cast(camera.Host().Rotation()));
    sky.Set("reach", Vector2(1 / projection[0][0], 1 / projection[1][1]));
    sky.Set("sky", camera.skyColor);
    sky.Set("horizon", camera.clearColor);
    sky.Set("toSun", sun * -FORWARD);
    sky.Set("sunColor", light.color);
    sky.Set("night", light.night);
    sky.Set("time", Clock::Time());
    glDisable(GL_CULL_FACE);
    glBindVertexArray(card->noLayout);
    glDrawArrays(GL_TRIANGLES, 0, 3);
}

}  // namespace engine
