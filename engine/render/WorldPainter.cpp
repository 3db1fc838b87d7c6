/*
 * Draws a camera's picture with OpenGL: shadows first, then solid meshes, sky, clear things and
 * the other passes. Draw lets Sight gather the calls, uploads all instances at once and leads
 * through the steps, each of which relies on the state that the one before has left. What lives on
 * the graphics card sits in Card, which is bound to one surface and made anew when the surface's
 * number changes. Shadows may serve several pictures, in which case the old map and its own matrix
 * are used together.
 */
#include "engine/render/WorldPainter.h"

#include <epoxy/gl.h>

#include <array>
#include <glm/gtc/matrix_access.hpp>
#include <map>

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

// Name number i belongs to bit i of the enum below, so both must keep the same order.
constexpr std::array SURFACE_NEEDS{"PICTURE", "SHADOWS", "SOFT", "LAMPS"};
enum SurfaceNeed { PICTURE = 1, SHADOWS = 2, SOFT = 4, LAMPS = 8 };

// Building them takes a noticeable moment, so all painters share them.
struct Shaders {
    uint32_t surface = GlSurface::CurrentNumber();
    Shader shadow{SHADOW_VERTEX, SHADOW_FRAGMENT}, sky{SKY_VERTEX, SKY_FRAGMENT}, copy{SCREEN_VERTEX, COPY_FRAGMENT};
    std::map<int, Shader> meshes;  // by what their surfaces need

    // Needs of 3 put the defines for PICTURE and SHADOWS before both sources. A map's entries
    // don't move, so the pointers that Card keeps outlast later additions.
    Shader& ForMeshes(int needs) {
        if (const auto known = meshes.find(needs); known != meshes.end()) return known->second;
        std::string defines;
        for (size_t i = 0; i < SURFACE_NEEDS.size(); ++i)
            if (needs >> i & 1) defines += std::string("#define ") + SURFACE_NEEDS[i] + "\n";
        return meshes.try_emplace(needs, (defines + MESH_VERTEX).c_str(), (defines + MESH_FRAGMENT).c_str()).first->second;
    }

    static std::shared_ptr<Shaders> Get() {
        // Holds them weakly, so the shaders go with the last card that uses them.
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
    // References into `shaders`, which must therefore be declared, and so set, before them.
    Shader &shadow = shaders->shadow, &sky = shaders->sky;
    Shader *plain = nullptr, *pictured = nullptr;  // for the meshes in the present light
    ShadowMap shadows;
    LampMap lamps;
    // `noLayout` stays empty; it is bound for drawing without any vertex data.
    GLuint instances = 0, noLayout = 0;
    GLuint pictureTarget = 0, pictureDepth = 0, roughColor = 0;  // the last for the screen, when it isn't drawn at its full size
    Vector2 pictureSize{0, 0}, roughSize{0, 0};
    std::unique_ptr<Bloom> bloom;  // once it is wanted
    float snow = 0;                // as the light has it
    Matrix4 toShadow{0};           // of the shadows that were drawn last
    int shadowPictures = 0;        // that have shown them

    Card() {
        glGenBuffers(1, &instances);
        glGenVertexArrays(1, &noLayout);
        glGenFramebuffers(1, &pictureTarget);
        glGenRenderbuffers(1, &pictureDepth);
        glGenTextures(1, &roughColor);
    }
    ~Card() {
        // The names belong to the surface they were made on. On another one they could stand for
        // something else, which would then be deleted.
        if (surface != GlSurface::CurrentNumber()) return;
        glDeleteBuffers(1, &instances);
        glDeleteVertexArrays(1, &noLayout);
        glDeleteFramebuffers(1, &pictureTarget);
        glDeleteRenderbuffers(1, &pictureDepth);
        glDeleteTextures(1, &roughColor);
    }
    // Whether the last shadows still do; then they are to be looked up by their own way into the map. Another camera, sun or reach needs
    // others, and so does one that has moved far.
    bool KeepsShadows(Matrix4& wanted) {
        // The map reaches from -1 to 1, so this is a twentieth of its whole width.
        constexpr float FAR = 0.1f;  // of half the map
        Matrix4 moved = wanted - toShadow;
        // Takes the shift out of the matrix and measures it alone, so that the test below finds
        // zero only where turn and scale are exactly the same.
        const float way = glm::length(Vector2(std::exchange(moved[3], Vector4(0))));
        if (shadowPictures >= Light::Shadows().pictures || moved != Matrix4(0) || way > FAR) return false;
        // DrawShadows starts the count at 1. With `pictures` at 3, one drawing serves three
        // pictures, and the fourth draws anew.
        ++shadowPictures;
        wanted = toShadow;
        return true;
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
        // No attributes are supplied, so the vertex shader has to place the three corners by
        // itself.
        glDrawArrays(GL_TRIANGLES, 0, 3);
    }
};

// Defined here, where Card is complete, since destroying it needs its full type.
WorldPainter::WorldPainter() = default;
WorldPainter::~WorldPainter() = default;

WorldPainter::Counts WorldPainter::Draw(const Camera& camera) {
    // Stands in where neither the camera nor the scene has a light; the sun then comes from the
    // fixed angles below.
    const Light ownLight;
    const Light* const light = camera.light ? camera.light.Get() : Light::Main();
    const Light& shine = light ? *light : ownLight;
    const Quaternion sun = light ? light->Host().Rotation() : FromEulerAngles({50, -38, 0});
    const Matrix4 toScreen = camera.Projection() * camera.ToView();
    const float shadowEnd = shine.castsShadows ? std::min(Light::Shadows().distance, camera.farDistance) : 0;
    std::optional<Matrix4> toShadow;
    if (shadowEnd > 0) toShadow = ShadowMap::SpaceFor(camera, sun, shadowEnd);
    // KeepsShadows comes last, since it counts the picture and replaces the matrix, and both make
    // sense only with a card of this surface.
    const bool keepsShadows = toShadow && card && card->surface == GlSurface::CurrentNumber() && card->KeepsShadows(*toShadow);
    // With a kept map no shadow calls are gathered, but `toShadow` goes on to SetLight for the
    // lookups.
    sight.Gather(camera, toScreen, keepsShadows ? std::nullopt : toShadow);
    const Counts counts{sight.ObjectCount(), sight.CallCount()};
    // Without a surface nothing can be drawn, yet the counts are right.
    if (!GlSurface::Current()) return counts;

    if (!card || card->surface != GlSurface::CurrentNumber()) card = std::make_unique<Card>();
    // One upload serves the whole picture, shadows included; each call starts at its own offset.
    glBindBuffer(GL_ARRAY_BUFFER, card->instances);
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(sight.Instances().size() * sizeof(MeshInstance)), sight.Instances().data(),
                 GL_STREAM_DRAW);
    glActiveTexture(GL_TEXTURE0);
    glEnable(GL_DEPTH_TEST);
    glDepthFunc(GL_LEQUAL);
    glDisable(GL_BLEND);
    if (toShadow && !keepsShadows) DrawShadows(*toShadow);
    if (shine.night > 0) card->lamps.Update();

    // Comes after the shadows, which leave their map as the target and their own viewport.
    BeginPicture(camera);
    SetLight(camera, shine, sun, toShadow);
    DrawMeshes(sight.Solid());
    if (!camera.target) DrawSky(camera, shine, sun);
    glEnable(GL_BLEND);
    // For colours already multiplied by their alpha.
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    // Clear things are still hidden by solid ones but leave no depth, or a near one could hide
    // what a later pass draws behind it.
    glDepthMask(GL_FALSE);
    DrawMeshes(sight.Shades());
    DrawMeshes(sight.Clear());
    // The state is set again for each pass, because the one before may have changed it.
    for (WorldPass* pass : WorldPass::All()) {
        glEnable(GL_BLEND);
        glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
        glEnable(GL_DEPTH_TEST);
        glDepthMask(GL_FALSE);
        glActiveTexture(GL_TEXTURE0);
        pass->Draw(camera, toScreen);
    }
    // glClear obeys this mask too, so without it the next picture would keep the old depths.
    glDepthMask(GL_TRUE);
    EndPicture(camera);
    return counts;
}

void WorldPainter::DrawShadows(const Matrix4& toShadow) {
    // KeepsShadows compares the next pictures with this matrix and counts on from here.
    card->toShadow = toShadow;
    card->shadowPictures = 1;
    card->shadows.Begin();
    card->shadow.Use();
    card->shadow.Set("toShadow", toShadow);
    glEnable(GL_POLYGON_OFFSET_FILL);
    // Pushes the stored depths a little away from the sun, so that lit surfaces don't shade
    // themselves.
    glPolygonOffset(1, 2);
    DrawMeshes(sight.Shadows(), false);
    glDisable(GL_POLYGON_OFFSET_FILL);
}

// On the screen the sky will cover the old colours.
void WorldPainter::BeginPicture(const Camera& camera) {
    // EndPicture asks the same again, so Sharpness must not change in between.
    const bool isRough = !camera.target && Sharpness() < 1;
    // A surface of 1920 by 1080 at 0.5 is drawn at 960 by 540. Below 0.1 it gets no rougher.
    const Vector2 size = camera.target ? camera.PixelSize() : glm::ceil(GlSurface::Current()->Size() * std::clamp(Sharpness(), 0.1f, 1.f));
    const auto width = static_cast<GLsizei>(size.x), height = static_cast<GLsizei>(size.y);
    glBindFramebuffer(GL_FRAMEBUFFER, camera.target || isRough ? card->pictureTarget : 0);
    glViewport(0, 0, width, height);
    if (!camera.target && !isRough) return glClear(GL_DEPTH_BUFFER_BIT);
    // New storage only when the size changes. The depth buffer stays attached to this framebuffer,
    // which serves cameras with a target and rough pictures alike.
    if (std::exchange(card->pictureSize, size) != size) {
        glBindRenderbuffer(GL_RENDERBUFFER, card->pictureDepth);
        glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH_COMPONENT24, width, height);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, card->pictureDepth);
    }
    if (isRough) {
        glActiveTexture(GL_TEXTURE0);
        glBindTexture(GL_TEXTURE_2D, card->roughColor);
        if (std::exchange(card->roughSize, size) != size) {
            // There are no smaller levels, and the default filter would ask for them and leave the
            // texture unusable.
            glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
            glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
            glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
            glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
        }
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, card->roughColor, 0);
        return glClear(GL_DEPTH_BUFFER_BIT);
    }
    // Attached for each picture, since the camera may have another target by now.
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, camera.target->TextureName(), 0);
    // No sky is drawn into a target, so what no mesh covers stays fully clear.
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
}

void WorldPainter::EndPicture(const Camera& camera) const {
    const bool isRough = !camera.target && Sharpness() < 1;
    // Must come before the copy, which reads the texture that was just drawn into.
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    if (isRough) card->DrawRoughPicture();
    if (!camera.target) {
        if (!Bloom::IsWanted()) return;
        if (!card->bloom) card->bloom = std::make_unique<Bloom>();
        return card->bloom->Draw();
    }
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(GL_TEXTURE_2D, camera.target->TextureName());
    // Only the full size was drawn, so the smaller levels have to be made from it each time.
    glGenerateMipmap(GL_TEXTURE_2D);
}

// Picks the two mesh shaders that suit this light and gives both all that holds for the whole
// picture. DrawMeshes then only chooses between them, so this must run first.
void WorldPainter::SetLight(const Camera& camera, const Light& light, const Quaternion& sun, const std::optional<Matrix4>& toShadow) {
    const ShadowQuality& quality = Light::Shadows();
    const bool isSoft = toShadow && quality.edges != ShadowQuality::Edges::Hard && light.softness > 0;
    const bool isSoftest = quality.edges == ShadowQuality::Edges::Softest;
    const float softness = isSoft ? light.softness * (isSoftest ? 1 : 0.55f) : 0;              // few looks make wide edges grainy
    // The row's length is how far one unit goes on a map that is 2 wide. If 100 units fit in, it
    // is 0.02, and the share 0.01. Without shadows, 1 keeps the division below valid.
    const float shareOfMap = toShadow ? glm::length(Vector3(glm::row(*toShadow, 0))) / 2 : 1;  // of one unit
    const int needs = (toShadow ? SHADOWS : 0) | (isSoft ? SOFT : 0) | (light.night > 0 ? LAMPS : 0);
    card->plain = &card->shaders->ForMeshes(needs);
    card->pictured = &card->shaders->ForMeshes(needs | PICTURE);
    card->snow = light.snow;
    const Rect& area = card->lamps.Area();
    for (Shader* const each : {card->plain, card->pictured}) {
        Shader& mesh = *each;
        mesh.Use();
        mesh.Set("toScreen", camera.Projection() * camera.ToView());
        mesh.Set("toShadow", toShadow.value_or(Matrix4(1)));
        // Two pixels of the map, measured in the world: with a share of 0.01 that is 2 / 20.48, or
        // about 0.1 units, and more for soft edges.
        mesh.Set("shadowStep", 2 / (shareOfMap * ShadowMap::SIZE) + softness * 0.6f);
        mesh.Set("softness", softness * shareOfMap);
        mesh.Set("looks", isSoftest ? 12 : 4);
        mesh.Set("shadowEnd", quality.distance);
        // FORWARD turned by the sun is the way its light goes, so the opposite points to it.
        mesh.Set("toSun", sun * -FORWARD);
        mesh.Set("sunColor", light.color * light.intensity);
        mesh.Set("ambient", light.ambient);
        mesh.Set("night", light.night);
        mesh.Set("time", std::fmod(Clock::Time(), 62.83185f));  // whole waves, so that it never jumps
        // Keeps the end beyond the start, so that the haze has a range even when both are set
        // alike.
        mesh.Set("haze", Vector2(camera.hazeFrom, std::max(camera.hazeTo, camera.hazeFrom + 0.01f)));
        mesh.Set("hazeColor", camera.clearColor);
        mesh.Set("lampArea", Color{area.x, area.y, area.width, area.height});
        // The numbers of the texture units that are bound after this loop.
        mesh.Set("shadow", 1);
        mesh.Set("lamps", 2);
    }
    glActiveTexture(GL_TEXTURE2);
    card->lamps.Bind();
    glActiveTexture(GL_TEXTURE1);
    card->shadows.Bind();
    // DrawMeshes binds pictures to whichever unit is active, so it must be the first again.
    glActiveTexture(GL_TEXTURE0);
}

// Without materials for the shadow map, whose shader is in use.
void WorldPainter::DrawMeshes(const std::vector<Sight::Call>& calls, bool withMaterials) {
    // Gives calls without a material an address too, so that they are compared like the others.
    static const Material PLAIN;
    glEnable(GL_CULL_FACE);
    // Starts empty each time, since other shaders may have been in use since the last list.
    const Material* shown = nullptr;
    for (const Sight::Call& call : calls) {
        call.mesh->Bind();
        // glVertexAttribPointer takes the buffer bound at that moment, so this has to follow the
        // mesh's own Bind.
        glBindBuffer(GL_ARRAY_BUFFER, card->instances);
        const auto field = [&](GLuint place, GLint parts, GLenum type, size_t offset) {
            glEnableVertexAttribArray(place);
            // Moves on once per instance instead of once per vertex. Bytes arrive in the shader as
            // 0 to 1, floats as they are.
            glVertexAttribDivisor(place, 1);
            glVertexAttribPointer(place, parts, type, type == GL_UNSIGNED_BYTE, sizeof(MeshInstance),
                                  reinterpret_cast<void*>(call.first * sizeof(MeshInstance) + offset));
        };
        // Rows take places 5 to 7, and the fields below 8 to 13; the vertex shader must use the
        // same numbers.
        for (GLuint row = 0; row < 3; ++row) field(5 + row, 4, GL_FLOAT, offsetof(MeshInstance, rows) + row * sizeof(Vector4));
        if (withMaterials) {
            field(8, 4, GL_UNSIGNED_BYTE, offsetof(MeshInstance, color));
            for (GLuint paint = 0; paint < 3; ++paint) field(9 + paint, 4, GL_UNSIGNED_BYTE, offsetof(MeshInstance, paints) + paint * 4);
            field(12, 4, GL_UNSIGNED_BYTE, offsetof(MeshInstance, highlight));
            field(13, 1, GL_FLOAT, offsetof(MeshInstance, glow));
            const Material& material = call.material ? *call.material : PLAIN;
            // Neighbouring calls with one material skip all of this.
            if (std::exchange(shown, &material) != &material) {
                Shader& mesh = material.picture ? *card->pictured : *card->plain;
                mesh.Use();
                mesh.Set("tint", material.CurrentColor());
                mesh.Set("lightest", material.lightest);
                mesh.Set("greyness", material.greyness);
                mesh.Set("wobble", material.wobble);
                mesh.Set("lit", material.shader == MaterialShader::Lit ? 1.f : 0.f);
                mesh.Set("snow", material.shader == MaterialShader::Lit && !material.picture ? card->snow : 0.f);
                if (material.picture) glBindTexture(GL_TEXTURE_2D, material.picture->TextureName());
            }
        }
        // Mirroring reverses the order of a triangle's corners, so without the switch culling
        // would drop the front sides.
        glFrontFace(call.mirrored ? GL_CCW : GL_CW);
        glDrawElementsInstanced(GL_TRIANGLES, static_cast<GLsizei>(call.mesh->Indices().size()), GL_UNSIGNED_INT, nullptr,
                                static_cast<GLsizei>(call.count));
    }
}

void WorldPainter::DrawSky(const Camera& camera, const Light& light, const Quaternion& sun) {
    const Matrix4 projection = camera.Projection();
    Shader& sky = card->sky;
    sky.Use();
    // Only the turn and not the position, so the sky stays equally far wherever the camera goes.
    sky.Set("toWorld", glm::mat4_cast(camera.Host().Rotation()));
    // Half the width and height of the view at distance 1. With an upright angle of 90 degrees the
    // height is 1.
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
