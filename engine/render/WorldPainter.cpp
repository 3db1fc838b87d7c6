#include "engine/render/WorldPainter.h"

#include <epoxy/gl.h>

#include <glm/gtc/matrix_access.hpp>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/host/GlSurface.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/Painter.h"
#include "engine/render/Picture.h"
#include "engine/render/Shader.h"
#include "engine/scene/SceneObject.h"

namespace engine {
namespace {

// Light is computed at the corners, which is exact for flat sides; only shadow and haze are left to each pixel.
constexpr char MESH_VERTEX[] = R"(
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 pictureAt;
layout(location = 3) in vec4 color;
layout(location = 4) in vec4 row0;
layout(location = 5) in vec4 row1;
layout(location = 6) in vec4 row2;
layout(location = 7) in vec4 objectColor;
uniform mat4 toScreen, toShadow;
uniform vec3 toSun;
uniform vec4 sunColor, ambient, tint;
uniform vec2 haze;
uniform float lit, shadowStep;
out vec2 at;
out vec4 fromAll;
out vec3 fromSun, shadowAt;
out float hazed;
void main() {
    vec4 local = vec4(position, 1);
    vec4 place = vec4(dot(row0, local), dot(row1, local), dot(row2, local), 1);
    gl_Position = toScreen * place;
    mat3 turn = transpose(mat3(row0.xyz, row1.xyz, row2.xyz));
    vec3 scale = vec3(dot(turn[0], turn[0]), dot(turn[1], turn[1]), dot(turn[2], turn[2]));
    vec3 out_ = normalize(turn * (normal / max(scale, 1e-9)));
    // Looked up a little before the surface, so that a lit side does not shade itself.
    shadowAt = (toShadow * (place + vec4(out_ * shadowStep, 0))).xyz * 0.5 + 0.5;
    vec4 c = color * objectColor * tint;
    // Light from above is cooler and stronger than what the ground throws back.
    vec3 around = ambient.rgb * mix(vec3(0.86, 0.80, 0.74), vec3(1.08), out_.y * 0.5 + 0.5);
    fromAll = vec4(c.rgb * mix(vec3(1), around, lit), c.a);
    fromSun = c.rgb * sunColor.rgb * max(dot(out_, toSun), 0) * lit;
    at = pictureAt;
    hazed = (gl_Position.w - haze.x) / (haze.y - haze.x);
})";
constexpr char MESH_FRAGMENT[] = R"(
in vec2 at;
in vec4 fromAll;
in vec3 fromSun, shadowAt;
in float hazed;
uniform sampler2D picture;
uniform sampler2DShadow shadow;
uniform vec4 hazeColor;
uniform float greyness;
out vec4 result;
void main() {
    vec4 c = texture(picture, at);
    c.rgb *= fromAll.rgb + fromSun * texture(shadow, shadowAt);
    c.rgb = mix(c.rgb, vec3(dot(c.rgb, vec3(0.3, 0.59, 0.11))), greyness);
    c.rgb = mix(c.rgb, hazeColor.rgb * c.a, clamp(hazed, 0, 1));
    result = c * fromAll.a;
})";

constexpr char SHADOW_VERTEX[] = R"(
layout(location = 0) in vec3 position;
layout(location = 4) in vec4 row0;
layout(location = 5) in vec4 row1;
layout(location = 6) in vec4 row2;
uniform mat4 toShadow;
void main() {
    vec4 local = vec4(position, 1);
    gl_Position = toShadow * vec4(dot(row0, local), dot(row1, local), dot(row2, local), 1);
})";
constexpr char SHADOW_FRAGMENT[] = "void main() {}";

constexpr char SKY_VERTEX[] = R"(
uniform mat4 toWorld;
uniform vec2 reach;
out vec3 direction;
void main() {
    vec2 corner = vec2(gl_VertexID == 1 ? 3 : -1, gl_VertexID == 2 ? 3 : -1);
    gl_Position = vec4(corner, 1, 1);
    direction = (toWorld * vec4(corner * reach, 1, 0)).xyz;
})";
constexpr char SKY_FRAGMENT[] = R"(
in vec3 direction;
uniform vec4 sky, horizon;
out vec4 result;
void main() { result = mix(horizon, sky, smoothstep(0.0, 0.4, normalize(direction).y)); })";

constexpr int SHADOW_SIZE = 2048;

// The planes around what a matrix brings to the screen.
class Frustum {
public:
    explicit Frustum(const Matrix4& toScreen) {
        const Matrix4 rows = glm::transpose(toScreen);
        for (int axis = 0; axis < 3; ++axis) {
            planes[2 * axis] = rows[3] + rows[axis];
            planes[2 * axis + 1] = rows[3] - rows[axis];
        }
    }
    bool Touches(const Box& box) const {
        const Vector3 center = box.Center(), half = box.Size() * 0.5f;
        return std::all_of(std::begin(planes), std::end(planes), [&](const Vector4& plane) {
            const Vector3 normal(plane);
            return glm::dot(normal, center) + plane.w + glm::dot(glm::abs(normal), half) >= 0;
        });
    }

private:
    Vector4 planes[6];
};

// A square of ground before the camera, seen from the sun. It moves in steps of whole pixels and grows in steps, so that the shadows'
// edges stand still.
Matrix4 ShadowSpace(const Camera& camera, const Quaternion& sun) {
    constexpr float NEAREST = 12, FARTHEST = 160, DEPTH = 400;
    const SceneObject& object = camera.Host();
    const Vector3 from = object.Position(), forward = object.Forward();
    float distance = forward.y < -0.01f && from.y > 0 ? from.y / -forward.y : FARTHEST;
    distance = std::exp2(std::ceil(std::log2(std::clamp(distance, NEAREST, FARTHEST)) * 2) / 2);
    const Quaternion toSun = glm::conjugate(sun);
    const float radius = distance * 0.9f, step = 2 * radius / SHADOW_SIZE;
    Vector3 center = toSun * (from + forward * std::min(distance, FARTHEST));
    center.x = std::round(center.x / step) * step;
    center.y = std::round(center.y / step) * step;
    Matrix4 view = glm::mat4_cast(toSun);
    view[3] = Vector4(-center, 1);
    return glm::orthoLH_NO(-radius, radius, -radius, radius, -DEPTH / 2, DEPTH / 2) * view;
}

}  // namespace

struct WorldPainter::Card {
    uint32_t surface = GlSurface::CurrentNumber();
    Shader mesh{MESH_VERTEX, MESH_FRAGMENT}, shadow{SHADOW_VERTEX, SHADOW_FRAGMENT}, sky{SKY_VERTEX, SKY_FRAGMENT};
    Picture white{1, 1, {0xFFFFFFFF}};
    GLuint instances = 0, noLayout = 0, shadowMap = 0, shadowTarget = 0;
    GLuint pictureTarget = 0, pictureDepth = 0;
    Vector2 pictureSize{0, 0};

    Card() {
        glGenBuffers(1, &instances);
        glGenVertexArrays(1, &noLayout);
        glGenTextures(1, &shadowMap);
        glBindTexture(GL_TEXTURE_2D, shadowMap);
        glTexImage2D(GL_TEXTURE_2D, 0, GL_DEPTH_COMPONENT24, SHADOW_SIZE, SHADOW_SIZE, 0, GL_DEPTH_COMPONENT, GL_FLOAT, nullptr);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
        // Beyond its edges all is in the sun.
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_BORDER);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_BORDER);
        const float far[] = {1, 1, 1, 1};
        glTexParameterfv(GL_TEXTURE_2D, GL_TEXTURE_BORDER_COLOR, far);
        glGenFramebuffers(1, &shadowTarget);
        glBindFramebuffer(GL_FRAMEBUFFER, shadowTarget);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, shadowMap, 0);
        glDrawBuffer(GL_NONE);
        glReadBuffer(GL_NONE);
        glGenFramebuffers(1, &pictureTarget);
        glGenRenderbuffers(1, &pictureDepth);
    }
};

WorldPainter::WorldPainter() = default;
WorldPainter::~WorldPainter() = default;

// Sorts renderers into groups, which keep the order in which their first members were made.
class WorldPainter::Finder {
public:
    explicit Finder(std::vector<Group>& g) : groups(g) { groups.clear(); }

    void Add(const MeshRenderer& renderer) {
        const Material* material = renderer.GetMaterial().get();
        const Matrix4& m = renderer.Host().LocalToWorld();
        const bool mirrored = glm::dot(glm::cross(Vector3(m[0]), Vector3(m[1])), Vector3(m[2])) < 0;
        const bool clear = renderer.GetColor().a < 1 || (material && material->color.a < 1);
        const auto [known, isNew] = places.try_emplace({renderer.GetMesh().get(), material, mirrored, clear}, groups.size());
        if (isNew) groups.push_back({renderer.GetMesh().get(), material, mirrored, clear, {}});
        const Matrix4 rows = glm::transpose(m);
        groups[known->second].instances.push_back({{rows[0], rows[1], rows[2]}, PackColor(renderer.GetColor())});
    }

private:
    std::vector<Group>& groups;
    std::map<std::tuple<const Mesh*, const Material*, bool, bool>, size_t> places;
};

WorldPainter::Counts WorldPainter::Draw(const Camera& camera) {
    const Light* light = Light::Main();
    const Light ownLight;
    const Quaternion sun = light ? light->Host().Rotation() : FromEulerAngles({48, 75, 0});
    const Light& shine = light ? *light : ownLight;
    const Matrix4 toScreen = camera.Projection() * camera.ToView(), toShadow = ShadowSpace(camera, sun);
    const Frustum screen(toScreen), shadow(toShadow);

    Finder found(seen), casting(shading);
    for (const MeshRenderer* renderer : MeshRenderer::All()) {
        if (!(camera.layers >> renderer->Host().Layer() & 1)) continue;
        if (!renderer->GetMesh() || renderer->GetMesh()->Indices().empty()) continue;
        const Box box = renderer->WorldBox();
        if (screen.Touches(box)) found.Add(*renderer);
        if (shine.castsShadows && renderer->CastsShadow() && shadow.Touches(box)) casting.Add(*renderer);
    }
    for (Group& group : seen)
        if (group.clear) SortByDistance(group, toScreen);

    Counts counts{0, static_cast<int>(seen.size())};
    for (const Group& group : seen) counts.objects += static_cast<int>(group.instances.size());
    if (!GlSurface::Current()) return counts;

    if (!card || card->surface != GlSurface::CurrentNumber()) card = std::make_unique<Card>();
    glEnable(GL_DEPTH_TEST);
    glDepthFunc(GL_LEQUAL);
    glDisable(GL_BLEND);
    DrawShadows(toShadow);

    BeginPicture(camera);
    Shader& mesh = card->mesh;
    mesh.Use();
    mesh.Set("toScreen", toScreen);
    mesh.Set("toShadow", toShadow);
    const float perUnit = glm::length(Vector3(glm::row(toShadow, 0))) * SHADOW_SIZE / 2;
    mesh.Set("shadowStep", 2 / perUnit);
    mesh.Set("toSun", sun * -FORWARD);
    mesh.Set("sunColor", shine.color * shine.intensity);
    mesh.Set("ambient", shine.ambient);
    mesh.Set("haze", Vector2(camera.hazeFrom, std::max(camera.hazeTo, camera.hazeFrom + 0.01f)));
    mesh.Set("hazeColor", camera.clearColor);
    mesh.Set("shadow", 1);
    glActiveTexture(GL_TEXTURE1);
    glBindTexture(GL_TEXTURE_2D, card->shadowMap);
    glActiveTexture(GL_TEXTURE0);
    DrawGroups(seen, false);
    if (!camera.target) DrawSky(camera);
    // What shows something behind it comes last, from far to near.
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glDepthMask(GL_FALSE);
    mesh.Use();
    DrawGroups(seen, true);
    glDepthMask(GL_TRUE);
    if (camera.target) {
        glBindFramebuffer(GL_FRAMEBUFFER, 0);
        glBindTexture(GL_TEXTURE_2D, camera.target->TextureName());
        glGenerateMipmap(GL_TEXTURE_2D);
    }
    return counts;
}

void WorldPainter::SortByDistance(Group& group, const Matrix4& toScreen) {
    const auto distance = [&](const Instance& i) { return (toScreen * Vector4(i.rows[0].w, i.rows[1].w, i.rows[2].w, 1)).w; };
    std::stable_sort(group.instances.begin(), group.instances.end(),
                     [&](const Instance& a, const Instance& b) { return distance(a) > distance(b); });
}

void WorldPainter::DrawShadows(const Matrix4& toShadow) {
    glBindFramebuffer(GL_FRAMEBUFFER, card->shadowTarget);
    glViewport(0, 0, SHADOW_SIZE, SHADOW_SIZE);
    glClear(GL_DEPTH_BUFFER_BIT);
    card->shadow.Use();
    card->shadow.Set("toShadow", toShadow);
    glEnable(GL_POLYGON_OFFSET_FILL);
    glPolygonOffset(1, 2);
    DrawGroups(shading, false);
    glDisable(GL_POLYGON_OFFSET_FILL);
}

// On the screen the sky will cover the old colours.
void WorldPainter::BeginPicture(const Camera& camera) {
    const Vector2 size = camera.target ? camera.PixelSize() : GlSurface::Current()->Size();
    const auto width = static_cast<GLsizei>(size.x), height = static_cast<GLsizei>(size.y);
    glBindFramebuffer(GL_FRAMEBUFFER, camera.target ? card->pictureTarget : 0);
    glViewport(0, 0, width, height);
    if (!camera.target) return glClear(GL_DEPTH_BUFFER_BIT);
    if (card->pictureSize != size) {
        card->pictureSize = size;
        glBindRenderbuffer(GL_RENDERBUFFER, card->pictureDepth);
        glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH_COMPONENT24, width, height);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, card->pictureDepth);
    }
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, camera.target->TextureName(), 0);
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
}

void WorldPainter::DrawSky(const Camera& camera) {
    const Matrix4 projection = camera.Projection();
    Shader& sky = card->sky;
    sky.Use();
    sky.Set("toWorld", glm::mat4_cast(camera.Host().Rotation()));
    sky.Set("reach", Vector2(1 / projection[0][0], 1 / projection[1][1]));
    sky.Set("sky", camera.skyColor);
    sky.Set("horizon", camera.clearColor);
    glDisable(GL_CULL_FACE);
    glBindVertexArray(card->noLayout);
    glDrawArrays(GL_TRIANGLES, 0, 3);
}

// With the shader in use; the one for shadows takes no colours.
void WorldPainter::DrawGroups(const std::vector<Group>& groups, bool clearOnes) {
    static const Material PLAIN;
    glEnable(GL_CULL_FACE);
    for (const Group& group : groups) {
        if (group.clear != clearOnes) continue;
        group.mesh->Bind();
        glBindBuffer(GL_ARRAY_BUFFER, card->instances);
        glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(group.instances.size() * sizeof(Instance)), group.instances.data(),
                     GL_STREAM_DRAW);
        for (GLuint place = 4; place < 8; ++place) {
            const bool isColor = place == 7;
            glEnableVertexAttribArray(place);
            glVertexAttribDivisor(place, 1);
            glVertexAttribPointer(place, 4, isColor ? GL_UNSIGNED_BYTE : GL_FLOAT, isColor, sizeof(Instance),
                                  reinterpret_cast<void*>((place - 4) * sizeof(Vector4)));
        }
        if (&groups == &seen) {
            const Material& material = group.material ? *group.material : PLAIN;
            card->mesh.Set("tint", material.CurrentColor());
            card->mesh.Set("greyness", material.greyness);
            card->mesh.Set("lit", material.shader == MaterialShader::Lit ? 1.f : 0.f);
            glBindTexture(GL_TEXTURE_2D, (material.picture ? *material.picture : card->white).TextureName());
        }
        glFrontFace(group.mirrored ? GL_CCW : GL_CW);
        glDrawElementsInstanced(GL_TRIANGLES, static_cast<GLsizei>(group.mesh->Indices().size()), GL_UNSIGNED_INT, nullptr,
                                static_cast<GLsizei>(group.instances.size()));
    }
}

}  // namespace engine
