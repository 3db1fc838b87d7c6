/*
 * Draws the particles of all systems that a camera sees, as instances on the graphics card. Gather
 * sorts the visible systems from far to near and collects their particles, the soft ones in one
 * list and the solid ones by look. Draw then paints the solid ones first, which write depth, and
 * the soft ones over them, which do not. Both kinds send their instances through DrawInstances in
 * the same layout, and both shaders get light and haze from SetLight. What lives on the card is
 * kept in Card and made anew when the surface changes.
 */
#include "engine/particles/ParticlePainter.h"

#include <epoxy/gl.h>

#include "engine/core/PerRun.h"
#include "engine/host/GlSurface.h"
#include "engine/render/Camera.h"
#include "engine/render/Frustum.h"
#include "engine/render/Light.h"
#include "engine/render/Picture.h"
#include "engine/render/Shader.h"

namespace engine {
namespace {

// Makes a square from gl_VertexID alone: 0 to 3 give (-1,-1), (1,-1), (-1,1) and (1,1). It lies in
// the plane of the camera and is stretched along the part of the axis that the camera sees. The
// look arrives as a byte scaled to 0..1, so 3/255 * 255 + 0.5 gives index 3 again. The nearer
// depth is multiplied by the point's own w, because the card divides by it later; close to the
// camera, where that nearer point could lie behind it, the depth stays as it is.
constexpr char SOFT_VERTEX[] = R"(
layout(location = 5) in vec4 placeSize;
layout(location = 6) in vec4 axisTurn;
layout(location = 7) in vec4 color;
layout(location = 8) in vec4 kind;
uniform mat4 toScreen;
uniform vec3 right, up, ahead, toSun;
uniform vec4 sunColor, ambient, areas[5];
uniform vec2 haze;
out vec2 at;
out vec4 shade;
out float hazed, glow;
void main() {
    vec2 corner = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2 - 1;
    vec2 drawnOut = vec2(dot(axisTurn.xyz, right), dot(axisTurn.xyz, up));
    float half_ = placeSize.w / 2, far = length(drawnOut);
    vec2 y = far > 0.0001 ? drawnOut / far : vec2(sin(axisTurn.w), cos(axisTurn.w));
    vec2 offset = vec2(y.y, -y.x) * corner.x * half_ + y * corner.y * (half_ + far / 2);
    vec3 place = placeSize.xyz + right * offset.x + up * offset.y;
    gl_Position = toScreen * vec4(place, 1);
    // It counts as nearer than it is, so that the ground does not cut it off.
    vec4 nearer = toScreen * vec4(place - ahead * placeSize.w, 1);
    if (nearer.w > 0.1) gl_Position.z = nearer.z / nearer.w * gl_Position.w;
    vec4 area = areas[int(kind.x * 255 + 0.5)];
    at = area.xy + area.zw * (corner * 0.5 + 0.5);
    glow = kind.y;
    shade = vec4(color.rgb * mix(ambient.rgb + sunColor.rgb * 0.7, vec3(1), min(glow * 4, 1)), color.a);
    hazed = clamp((gl_Position.w - haze.x) / (haze.y - haze.x), 0, 1);
})";
// Takes the picture's colour as already multiplied by its alpha, so the haze is multiplied by it
// too. A glow of 1 leaves no alpha and no haze colour: such a particle fades to nothing in the
// distance.
constexpr char SOFT_FRAGMENT[] = R"(
in vec2 at;
in vec4 shade;
in float hazed, glow;
uniform sampler2D pictures;
uniform vec4 hazeColor;
out vec4 result;
void main() {
    vec4 c = texture(pictures, at);
    c.rgb = mix(c.rgb * shade.rgb, hazeColor.rgb * c.a * (1 - glow), hazed);
    result = vec4(c.rgb, c.a * (1 - glow)) * shade.a;
})";

// Turns the shape around its axis, which has to be of length 1, and then lays it along the
// camera's right, up and ahead. So a shape that faces -z looks at the camera. Light is worked out
// for each vertex: ambient light is dimmer and warmer from below, and a glow of 0.25 or more
// leaves the light out.
constexpr char SOLID_VERTEX[] = R"(
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 3) in vec4 cornerColor;
layout(location = 5) in vec4 placeSize;
layout(location = 6) in vec4 axisTurn;
layout(location = 7) in vec4 color;
layout(location = 8) in vec4 kind;
uniform mat4 toScreen;
uniform vec3 right, up, ahead, toSun;
uniform vec4 sunColor, ambient;
uniform vec2 haze;
out vec4 shade;
out float hazed;
vec3 turned(vec3 v) {
    vec3 axis = axisTurn.xyz;
    v = v * cos(axisTurn.w) + cross(axis, v) * sin(axisTurn.w) + axis * dot(axis, v) * (1 - cos(axisTurn.w));
    return right * v.x + up * v.y + ahead * v.z;
}
void main() {
    gl_Position = toScreen * vec4(placeSize.xyz + turned(position) * placeSize.w, 1);
    vec3 out_ = turned(normal);
    vec3 light = ambient.rgb * mix(vec3(0.86, 0.80, 0.74), vec3(1.08), out_.y * 0.5 + 0.5) + sunColor.rgb * max(dot(out_, toSun), 0);
    shade = vec4(color.rgb * cornerColor.rgb * mix(light, vec3(1), min(kind.y * 4, 1)), color.a);
    hazed = clamp((gl_Position.w - haze.x) / (haze.y - haze.x), 0, 1);
})";
constexpr char SOLID_FRAGMENT[] = R"(
in vec4 shade;
in float hazed;
uniform vec4 hazeColor;
out vec4 result;
void main() { result = vec4(mix(shade.rgb, hazeColor.rgb, hazed) * shade.a, shade.a); })";

}  // namespace

// Needs a current surface when it is made. It remembers the number of that surface, since its
// names mean nothing on another one.
struct ParticlePainter::Card {
    uint32_t surface = GlSurface::CurrentNumber();
    Shader soft{SOFT_VERTEX, SOFT_FRAGMENT}, solid{SOLID_VERTEX, SOLID_FRAGMENT};
    GLuint instances = 0, layout = 0;
    Card() {
        glGenBuffers(1, &instances);
        glGenVertexArrays(1, &layout);
    }
};

// Defined here, where Card is complete: the unique_ptr needs the whole type to destroy it.
ParticlePainter::ParticlePainter() = default;
ParticlePainter::~ParticlePainter() = default;

void ParticlePainter::Begin() {
    WorldPass::All();  // made before the painter, the list of passes outlives it
    static PerRun<std::unique_ptr<ParticlePainter>> painter;
    if (!*painter) *painter = std::make_unique<ParticlePainter>();
}

void ParticlePainter::Gather(const Camera& camera, const Matrix4& toScreen) {
    seen.clear();
    soft.clear();
    // Only the lists are emptied, not the map, so their room is used again. A look without
    // particles is skipped in DrawInstances.
    for (auto& [look, instances] : solid) instances.clear();
    const Frustum frustum(toScreen);
    for (const ParticleSystem* system : ParticleSystem::All()) {
        // The layer picks a bit: layer 3 is seen if camera.layers has the bit of value 8.
        if (system->Living().empty() || !(camera.layers >> system->Host().Layer() & 1)) continue;
        const Box box = system->WorldBox();
        if (frustum.Touches(box.Center(), box.Size() * 0.5f)) seen.emplace_back((toScreen * Vector4(box.Center(), 1)).w, system);
    }
    // Whole systems are sorted by the middle of their boxes, not single particles. Stable, so that
    // systems at the same distance do not change places from frame to frame.
    std::stable_sort(seen.begin(), seen.end(), [](const auto& a, const auto& b) { return a.first > b.first; });
    for (const auto& [distance, system] : seen) system->Gather(IsSolid(system->Look()) ? solid[system->Look()] : soft);
}

void ParticlePainter::Draw(const Camera& camera, const Matrix4& toScreen) {
    Gather(camera, toScreen);
    if (seen.empty() || !GlSurface::Current()) return;
    if (!card || card->surface != GlSurface::CurrentNumber()) card = std::make_unique<Card>();
    glEnable(GL_CULL_FACE);
    // The shapes are built clockwise as seen from outside.
    glFrontFace(GL_CW);
    glDepthMask(GL_TRUE);  // solid ones hide each other
    card->solid.Use();
    SetLight(card->solid, camera, toScreen);
    for (const auto& [look, instances] : solid) DrawInstances(instances, &ParticleShape(look));

    // The squares run the other way round than the shapes and would be culled.
    glDisable(GL_CULL_FACE);
    // A soft particle that wrote depth would cut a square hole into what is drawn behind it later.
    glDepthMask(GL_FALSE);
    card->soft.Use();
    SetLight(card->soft, camera, toScreen);
    // Goes through the looks before Star, which are five. One more soft look needs a longer
    // `areas` in the shader as well.
    for (int look = 0; !IsSolid(static_cast<ParticleLook>(look)); ++look) {
        const Rect area = ParticlePictureArea(static_cast<ParticleLook>(look));
        card->soft.Set(("areas[" + std::to_string(look) + "]").c_str(), Color{area.x, area.y, area.width, area.height});
    }
    glBindTexture(GL_TEXTURE_2D, ParticlePictures()->TextureName());
    DrawInstances(soft, nullptr);
}

void ParticlePainter::SetLight(Shader& shader, const Camera& camera, const Matrix4& toScreen) const {
    const Light own;
    // The camera's own light goes first, then the main one. Without either, the values of a fresh
    // Light count, and the sun stands straight above.
    const Light* const main = camera.light ? camera.light.Get() : Light::Main();
    const Light& light = main ? *main : own;
    shader.Set("toScreen", toScreen);
    shader.Set("right", camera.Host().Right());
    shader.Set("up", camera.Host().Up());
    shader.Set("ahead", camera.Host().Forward());
    shader.Set("toSun", main ? -main->Host().Forward() : UP);
    shader.Set("sunColor", light.color * light.intensity);
    shader.Set("ambient", light.ambient);
    // The shader divides by the difference of the two, so it is kept at 0.01 or more.
    shader.Set("haze", Vector2(camera.hazeFrom, std::max(camera.hazeTo, camera.hazeFrom + 0.01f)));
    // Haze has the colour of the background, so that far particles melt into it.
    shader.Set("hazeColor", camera.clearColor);
}

// Without a shape each is a square.
void ParticlePainter::DrawInstances(const std::vector<ParticleInstance>& instances, const Mesh* shape) const {
    if (instances.empty()) return;
    // A shape brings its own vertex array, to which the fields below are added. Squares have no
    // vertices, but need an array bound for their fields.
    shape ? shape->Bind() : glBindVertexArray(card->layout);
    // Bound before the fields are set, as each of them remembers the buffer that is bound at that
    // moment.
    glBindBuffer(GL_ARRAY_BUFFER, card->instances);
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(instances.size() * sizeof(ParticleInstance)), instances.data(), GL_STREAM_DRAW);
    const auto field = [](GLuint place, GLenum type, size_t offset) {
        glEnableVertexAttribArray(place);
        // Steps on once for an instance, not for a vertex.
        glVertexAttribDivisor(place, 1);
        // Bytes arrive as 0..1, floats as they are.
        glVertexAttribPointer(place, 4, type, type == GL_UNSIGNED_BYTE, sizeof(ParticleInstance), reinterpret_cast<void*>(offset));
    };
    // Four floats are read from here on, and the shaders take the fourth as the size. So `size`
    // has to follow `place` directly in ParticleInstance, and `turn` has to follow `axis`.
    field(5, GL_FLOAT, offsetof(ParticleInstance, place));
    field(6, GL_FLOAT, offsetof(ParticleInstance, axis));
    field(7, GL_UNSIGNED_BYTE, offsetof(ParticleInstance, color));
    field(8, GL_UNSIGNED_BYTE, offsetof(ParticleInstance, look));
    const auto count = static_cast<GLsizei>(instances.size());
    if (shape)
        glDrawElementsInstanced(GL_TRIANGLES, static_cast<GLsizei>(shape->Indices().size()), GL_UNSIGNED_INT, nullptr, count);
    else
        glDrawArraysInstanced(GL_TRIANGLE_STRIP, 0, 4, count);
}

}  // namespace engine
