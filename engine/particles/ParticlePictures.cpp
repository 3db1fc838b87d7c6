// The soft pictures: white and grey, since each particle brings its colour.
#include "engine/core/PerRun.h"
#include "engine/particles/ParticleLook.h"
#include "engine/render/Painter.h"
#include "engine/render/Picture.h"

namespace engine {
namespace {

constexpr int SIDE = 128, COLUMNS = 4, ROWS = 2;
constexpr float ROOM = 0.92f;  // what a picture fills of its place, so that small copies of it take nothing from their neighbours

// Rises softly from 0 to 1 between the two bounds. With `from` above `to` it falls instead:
// Smooth(1, 0.2, x) is 1 up to 0.2, a half at 0.6 and 0 from 1 on. The bounds must differ.
float Smooth(float from, float to, float x) {
    const float t = std::clamp((x - from) / (to - from), 0.f, 1.f);
    return t * t * (3 - 2 * t);
}

struct Tone {
    float light, alpha;
};

// A heap of balls, lit from above: a toy's cloud rather than smoke.
Tone Puff(Vector2 at) {
    // Place and radius of each ball, all within -1 to 1.
    constexpr Vector3 BALLS[] = {{0.02f, 0.10f, 0.60f}, {-0.50f, -0.12f, 0.40f}, {0.52f, -0.16f, 0.38f}, {-0.32f, 0.42f, 0.34f},
                                 {0.36f, 0.44f, 0.30f}, {-0.20f, -0.42f, 0.44f}, {0.28f, -0.46f, 0.36f}};
    float height = 0, alpha = 0;
    Vector2 slope(0, 0);
    for (const Vector3& ball : BALLS) {
        // Measured in radii of the ball, so `inside` is 1 in its middle, 0 at its edge and below 0
        // outside.
        const Vector2 from = (at - Vector2(ball)) / ball.z;
        const float inside = 1 - glm::dot(from, from);
        alpha = std::max(alpha, Smooth(0, 0.34f, inside));
        // The ball that stands out furthest at this point gives the slope for the light; the alpha
        // comes from all of them together.
        if (const float top = std::sqrt(std::max(inside, 0.f)) * ball.z; top > height) {
            height = top;
            slope = from;
        }
    }
    return {0.92f + 0.08f * std::clamp(slope.y * 1.1f - slope.x * 0.3f, -1.f, 1.f), alpha};
}

// The product of x and y is 0 along both axes, which makes a cross of four rays around a bright
// core. At (0.5, 0) the alpha is about 0.45, at (0.5, 0.5) almost nothing.
Tone Spark(Vector2 at) {
    const float far = glm::length(at), rays = std::exp(-std::abs(at.x * at.y) * 90 - far * 1.6f);
    return {1, std::min(1.f, (rays + std::exp(-far * far * 22)) * Smooth(1, 0.55f, far))};
}

Tone Drop(Vector2 at) {
    const float far = glm::length(at), shine = Smooth(0.42f, 0.2f, glm::length(at - Vector2(-0.26f, 0.32f)));
    return {0.9f + 0.1f * shine - 0.12f * Smooth(0, 1, -at.y), Smooth(1, 0.86f, far) * 0.94f};
}

// Solid looks do not get here, since Draw stops at the first of them.
Tone ToneOf(ParticleLook look, Vector2 at) {
    const float far = glm::length(at);
    switch (look) {
        case ParticleLook::Puff:
            return Puff(at);
        case ParticleLook::Glow:
            return {1, Smooth(0.5f, 0.34f, far) * 0.6f + Smooth(1, 0.2f, far) * 0.4f};
        case ParticleLook::Spark:
            return Spark(at);
        case ParticleLook::Ring:
            // One edge rises and the other falls, so only a band between 0.62 and 1 is left.
            return {1, Smooth(0.62f, 0.9f, far) * Smooth(1, 0.93f, far)};
        default:
            return Drop(at);
    }
}

std::shared_ptr<Picture> Draw() {
    // Eight places for five looks: those left over stay white with an alpha of 0.
    std::vector<uint32_t> pixels(SIDE * SIDE * COLUMNS * ROWS, 0x00FFFFFF);
    for (size_t look = 0; !IsSolid(static_cast<ParticleLook>(look)); ++look)
        for (size_t y = 0; y < SIDE; ++y)
            for (size_t x = 0; x < SIDE; ++x) {
                // Takes the middle of the pixel. Dividing by ROOM pushes the border out to about
                // 1.08, where the pictures have already ended.
                const Vector2 at = ((Vector2(x, y) + 0.5f) / (SIDE / 2.f) - 1.f) / ROOM;
                const auto [light, alpha] = ToneOf(static_cast<ParticleLook>(look), at);
                pixels[(look / COLUMNS * SIDE + y) * SIDE * COLUMNS + look % COLUMNS * SIDE + x] = PackColor({light, light, light, alpha});
            }
    return Make<Picture>(SIDE * COLUMNS, SIDE * ROWS, std::move(pixels));
}

}  // namespace

const std::shared_ptr<Picture>& ParticlePictures() {
    static PerRun<std::shared_ptr<Picture>> picture;
    if (!*picture) picture = Draw();
    return *picture;
}

// Has to follow the same order of places as Draw. Drop is 4, so column 0 of row 1: its middle is
// (0.125, 0.75), and the area goes from (0.01, 0.52) to (0.24, 0.98).
Rect ParticlePictureArea(ParticleLook look) {
    const auto place = static_cast<int>(look);
    const Vector2 size(1.f / COLUMNS, 1.f / ROWS), middle = (Vector2(place % COLUMNS, place / COLUMNS) + 0.5f) * size;
    return Rect::FromCorners(middle - size * ROOM / 2.f, middle + size * ROOM / 2.f);
}

}  // namespace engine
