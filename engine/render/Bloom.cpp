/*
 * Adds a glow and darker corners to a finished picture on the screen. Draw copies the screen into
 * one texture, filters its bright parts into a second one of about a quarter the width and height,
 * lets mipmaps blur that, and blends the sum of the blurred levels back over the screen. The
 * textures are kept between frames and get new storage when the surface changes its size.
 */
#include "engine/render/Bloom.h"

#include <epoxy/gl.h>

#include <utility>

#include "engine/core/PerRun.h"
#include "engine/host/GlSurface.h"
#include "engine/render/WorldShaders.h"

namespace engine {
namespace {

// Judges by the strongest channel: up to 0.7 a pixel turns black, at 0.85 it keeps half its
// colour, at 1 all of it.
constexpr char BRIGHT[] = R"(
in vec2 at;
uniform sampler2D picture;
out vec4 result;
void main() {
    vec3 c = texture(picture, at).rgb;
    result = vec4(c * smoothstep(0.7, 1.0, max(c.r, max(c.g, c.b))), 1);
})";
// Smaller copies are blurred already. Four looks at each take away their steps.
constexpr char FRAGMENT[] = R"(
in vec2 at;
uniform sampler2D picture;
out vec4 result;
void main() {
    vec3 shine = vec3(0);
    for (int level = 1; level < 5; ++level) {
        vec2 aside = 0.5 / vec2(textureSize(picture, level));
        shine += textureLod(picture, at + aside, level).rgb + textureLod(picture, at - aside, level).rgb +
                 textureLod(picture, at + aside * vec2(1, -1), level).rgb + textureLod(picture, at - aside * vec2(1, -1), level).rgb;
    }
    shine *= 0.012;
    float corner = smoothstep(0.45, 0.75, length(at - 0.5));
    result = vec4(shine, (1 - max(shine.r, max(shine.g, shine.b))) * (1 - 0.16 * corner));
})";

}  // namespace

static PerRun<bool> isWanted(false);
bool& Bloom::IsWanted() { return *isWanted; }

Bloom::Bloom() : surface(GlSurface::CurrentNumber()), bright(SCREEN_VERTEX, BRIGHT), shader(SCREEN_VERTEX, FRAGMENT) {
    glGenTextures(1, &picture);
    glGenTextures(1, &lights);
    glGenFramebuffers(1, &target);
    glGenVertexArrays(1, &noLayout);
}
Bloom::~Bloom() {
    // The GL names belong to the surface that was current in the constructor. With another one
    // current, the same numbers could name things of its own.
    if (surface != GlSurface::CurrentNumber()) return;
    glDeleteTextures(1, &picture);
    glDeleteTextures(1, &lights);
    glDeleteFramebuffers(1, &target);
    glDeleteVertexArrays(1, &noLayout);
}

static void Make(GLuint texture, GLsizei width, GLsizei height, GLint filter) {
    glBindTexture(GL_TEXTURE_2D, texture);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    // The default filter expects mipmaps, and without them the texture would be incomplete; so
    // `picture`, which has none, needs GL_LINEAR.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, filter);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
}

void Bloom::Draw() {
    const Vector2 now = GlSurface::Current()->Size();
    // The added 1 keeps the small texture from having no columns or rows: 1920 x 1080 gives 481 x
    // 271.
    const auto width = static_cast<GLsizei>(now.x), height = static_cast<GLsizei>(now.y), columns = width / 4 + 1, rows = height / 4 + 1;
    glActiveTexture(GL_TEXTURE0);
    if (std::exchange(size, now) != now) {
        Make(lights, columns, rows, GL_LINEAR_MIPMAP_NEAREST);
        Make(picture, width, height, GL_LINEAR);
    }
    glBindTexture(GL_TEXTURE_2D, picture);
    // Reads from the framebuffer that is bound now, so it has to come before `target` is bound.
    glCopyTexSubImage2D(GL_TEXTURE_2D, 0, 0, 0, 0, 0, width, height);
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_CULL_FACE);
    glDisable(GL_BLEND);
    // The triangle has no vertex data, but a core profile still wants a vertex array bound for
    // drawing.
    glBindVertexArray(noLayout);

    glBindFramebuffer(GL_FRAMEBUFFER, target);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, lights, 0);
    glViewport(0, 0, columns, rows);
    bright.Use();
    glDrawArrays(GL_TRIANGLES, 0, 3);

    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    glViewport(0, 0, width, height);
    glBindTexture(GL_TEXTURE_2D, lights);
    // Has to follow the bright pass in each frame, since the shader reads levels 1 to 4 and the
    // pass fills level 0 alone.
    glGenerateMipmap(GL_TEXTURE_2D);
    shader.Use();
    glEnable(GL_BLEND);
    // The last two factors leave the screen's own alpha as it was.
    glBlendFuncSeparate(GL_ONE, GL_SRC_ALPHA, GL_ZERO, GL_ONE);  // the picture times the alpha, plus the shine
    glDrawArrays(GL_TRIANGLES, 0, 3);
}

}  // namespace engine
