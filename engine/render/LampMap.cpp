/*
 * Adds up the light of all enabled lamps in one float texture of the ground, seen from above.
 * Update returns at once while the lamps' version stands still; otherwise it gathers a pool for
 * each lamp, chooses an area that holds them all and draws them in one instanced call. Readers
 * need Area to turn a place on the ground into a place in the texture.
 */
#include "engine/render/LampMap.h"

#include <epoxy/gl.h>

#include "engine/host/GlSurface.h"
#include "engine/render/Lamp.h"

namespace engine {
namespace {

// The four corners come from gl_VertexID alone: 2 gives (0, 1) and so at = (-1, 1). The rest of
// the position maps the area onto -1 to 1.
constexpr char VERTEX[] = R"(
layout(location = 0) in vec3 pool;  // its middle and its reach
layout(location = 1) in vec3 color;
uniform vec4 area;
out vec2 at;
out vec3 light;
void main() {
    at = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2 - 1;
    light = color;
    gl_Position = vec4((pool.xy + at * pool.z - area.xy) / area.zw * 2 - 1, 0, 1);
})";
// Halfway to the rim the share is 1 - 0.25 = 0.75, squared 0.5625. Without max the corners of the
// square would shine, since there 1 - 2 = -1 squares to 1.
constexpr char FRAGMENT[] = R"(
in vec2 at;
in vec3 light;
out vec4 result;
void main() {
    float share = max(1 - dot(at, at), 0);
    result = vec4(light * share * share, 1);
})";

// The graphics card reads this as it lies in memory: at and reach together are the shader's vec3
// pool, so their order counts.
struct Pool {
    Vector2 at;
    float reach;
    Vector3 color;
};

}  // namespace

// One less than the lamps' version, so that the first Update draws in any case.
LampMap::LampMap() : shader(VERTEX, FRAGMENT), surface(GlSurface::CurrentNumber()), version(Lamp::Version() - 1) {
    glGenTextures(1, &texture);
    glBindTexture(GL_TEXTURE_2D, texture);
    // Where pools meet their light adds up beyond 1.
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA16F, SIZE, SIZE, 0, GL_RGBA, GL_FLOAT, nullptr);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    glGenFramebuffers(1, &target);
    glBindFramebuffer(GL_FRAMEBUFFER, target);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
    glGenVertexArrays(1, &layout);
    glBindVertexArray(layout);
    glGenBuffers(1, &buffer);
    glBindBuffer(GL_ARRAY_BUFFER, buffer);
    for (const GLuint place : {0u, 1u}) {
        glEnableVertexAttribArray(place);
        // Moves on once for each pool and not for each corner.
        glVertexAttribDivisor(place, 1);
        glVertexAttribPointer(place, 3, GL_FLOAT, GL_FALSE, sizeof(Pool), reinterpret_cast<void*>(place * offsetof(Pool, color)));
    }
}

LampMap::~LampMap() {
    // The names belong to the surface they were made on; on another one the same numbers may stand
    // for other things.
    if (surface != GlSurface::CurrentNumber()) return;
    glDeleteFramebuffers(1, &target);
    glDeleteTextures(1, &texture);
    glDeleteVertexArrays(1, &layout);
    glDeleteBuffers(1, &buffer);
}

void LampMap::Update() {
    if (std::exchange(version, Lamp::Version()) == Lamp::Version()) return;
    std::vector<Pool> pools;
    Vector2 min(0), max(0);
    for (const Lamp* lamp : Lamp::All()) {
        const Matrix4& place = lamp->Host().LocalToWorld();
        const Color& color = lamp->GetColor();
        // The reach grows with the object's scale along its own x axis.
        pools.push_back({{place[3].x, place[3].z}, lamp->GetReach() * glm::length(Vector3(place[0])), {color.r, color.g, color.b}});
        const Pool& pool = pools.back();
        min = pools.size() == 1 ? pool.at - pool.reach : glm::min(min, pool.at - pool.reach);
        max = glm::max(max, pool.at + pool.reach);
    }
    // A dark edge, which goes on beyond the map, and whole steps, so that one lamp that moves does not shift the light of all others.
    constexpr float STEP = 80;
    // A least edge of -30 becomes (-1 - 0.25) * 80 = -100, a greatest of 50 becomes 100. Without
    // lamps the area runs from -20 to 20, so its size is never 0.
    min = (glm::floor(min / STEP) - 0.25f) * STEP;
    max = (glm::ceil(max / STEP) + 0.25f) * STEP;
    area = Rect::FromCorners(min, max);

    glBindFramebuffer(GL_FRAMEBUFFER, target);
    glViewport(0, 0, SIZE, SIZE);
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT);
    shader.Use();
    shader.Set("area", Color{area.x, area.y, area.width, area.height});
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_CULL_FACE);
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE);
    glBindVertexArray(layout);
    glBindBuffer(GL_ARRAY_BUFFER, buffer);
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(pools.size() * sizeof(Pool)), pools.data(), GL_DYNAMIC_DRAW);
    glDrawArraysInstanced(GL_TRIANGLE_STRIP, 0, 4, static_cast<GLsizei>(pools.size()));
    // Only blending and the depth test are set back: the framebuffer, the viewport and culling
    // stay as they were set here.
    glDisable(GL_BLEND);
    glEnable(GL_DEPTH_TEST);
}

void LampMap::Bind() const { glBindTexture(GL_TEXTURE_2D, texture); }

}  // namespace engine
