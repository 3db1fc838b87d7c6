/*
 * Paints the repeating ground pictures pixel by pixel from formulas. DrawGround turns each pixel
 * into a place in a square of two by two tiles and asks At for its colour, which picks the painter
 * for that kind. Stones, planks and tiles share Rows and Stone, while grass and sand strew their
 * details over cells, with Chance deciding for each cell. MakeGroundPicture then wraps the
 * finished pixels in a picture.
 */
#include "game/Park/World/GroundPictures.h"

#include "engine/models/Palette.h"
#include "engine/render/Painter.h"
#include "engine/render/Picture.h"

namespace Kelvane::Orvo {

using engine::Color;
using engine::Lerp;
using engine::PackColor;

using engine::Vector2;

float Chance(int x, int y, int salt) {
    // Unsigned arithmetic wraps, so negative cells work too. The highest result is 65535 / 65536,
    // still below 1, so Chance times 4 cut to a whole number stays within 0 to 3 and can serve as
    // an index.
    uint32_t h =
        static_cast<uint32_t>(x) * 0x9E3779B1u ^ static_cast<uint32_t>(y) * 0x85EBCA77u ^ static_cast<uint32_t>(salt) * 0xC2B2AE3Du;
    h = (h ^ h >> 15) * 0x2C1B3C6Du;
    h = (h ^ h >> 12) * 0x297A2D39u;
    return static_cast<float>((h ^ h >> 15) & 0xFFFF) / 65536;
}

namespace {

constexpr int PIXELS = 512;

Color Paint(std::string_view name) { return engine::PaletteColor(name).value_or(Color::WHITE); }

float Smooth(float from, float to, float at) {
    const float t = std::clamp((at - from) / (to - from), 0.f, 1.f);
    return t * t * (3 - 2 * t);
}

// How a stone looks at a point of it: round corners, a light upper edge, a dark lower one, and the joint around it.
Color Stone(Vector2 at, Vector2 half, float round, const Color& color, const Color& joint) {
    // The distance to the rounded outline: negative within, 0 on it, positive in the joint. With
    // half 0.3 and round 0.03, the point (0.3, 0) has q = (0.03, -0.27) and so 0.03 - 0.03 = 0.
    const Vector2 q = glm::abs(at) - half + round;
    const float outside = glm::length(glm::max(q, Vector2(0))) + std::min(std::max(q.x, q.y), 0.f) - round;
    const float rim = Smooth(-0.018f, 0, outside) * (at.x + at.y > 0 ? 0.06f : -0.10f);
    // Stone and joint blend over 0.01 of a tile, about two and a half pixels at 256 a tile, which
    // keeps the outline smooth.
    return Lerp(color * (1 + rim), joint, Smooth(-0.004f, 0.006f, outside));
}

// Stones in rows; every second row is shifted by this share of a stone. `at` counts in tiles, 0 to 2.
template <class Tint>
Color Rows(Vector2 at, int columns, int rows, float shift, float gap, float round, const Color& joint, const Tint& tint) {
    const Vector2 size(2.f / static_cast<float>(columns), 2.f / static_cast<float>(rows));
    const int row = static_cast<int>(at.y / size.y);
    // A shifted row overruns the right edge: with 10 columns and half a stone of shift, 1.95
    // becomes 2.05 and falls in column 10. The remainder below makes that 0 again, so both halves
    // of the stone get one tint where pictures meet. Shifted patterns need an even number of rows,
    // or two rows alike would meet there.
    const float x = at.x + (row % 2 ? shift * size.x : 0);
    const int column = static_cast<int>(x / size.x);
    const Vector2 middle((static_cast<float>(column) + 0.5f) * size.x, (static_cast<float>(row) + 0.5f) * size.y);
    return Stone(Vector2(x, at.y) - middle, size * 0.5f - gap, round, tint(column % columns, row), joint);
}

Color Grey(float light, const Color& color) { return {color.r * light, color.g * light, color.b * light, 1}; }

Color Paving(Vector2 at) {
    // The numbers of the stone, not of the pixel, go into Chance, so a stone has one colour
    // throughout.
    return Rows(at, 6, 6, 0, 0.012f, 0.03f, Paint("stone") * 0.74f, [](int x, int y) {
        const float chance = Chance(x, y, 1);
        return chance < 0.3f ? Paint("cream") : Grey(0.95f + chance * 0.06f, Paint("sand"));
    });
}
Color Cobbles(Vector2 at) {
    return Rows(at, 10, 12, 0.5f, 0.011f, 0.05f, Grey(0.72f, Paint("slate")),
                [](int x, int y) { return Grey(0.90f + Chance(x, y, 2) * 0.16f, Lerp(Paint("steel"), Paint("stone"), Chance(y, x, 3))); });
}
Color Planks(Vector2 at) {
    const float grain = 0.02f * std::sin(at.x * 9.42478f + std::sin(at.y * 40) * 2);
    return Rows(at, 2, 12, 0.5f, 0.008f, 0.015f, Paint("choco"),
                [&](int x, int y) { return Grey(0.94f + Chance(x, y, 4) * 0.2f + grain, Paint("wood")); });
}
Color Tiles(Vector2 at) {
    return Rows(at, 8, 8, 0, 0.01f, 0.04f, Paint("white") * 0.93f, [](int x, int y) {
        const float chance = Chance(x, y, 5);
        return chance < 0.28f  ? Paint("white")
               : chance < 0.5f ? Lerp(Paint("sky"), Paint("ice"), 0.45f)
                               : Lerp(Paint("mint"), Paint("ice"), 0.35f);
    });
}

// Light that dances on the floor of a pool.
Color Pool(Vector2 at) {
    // Places run from 0 to 2, so a whole multiple of TURN inside a sine completes whole turns and
    // the picture meets itself at its edges.
    constexpr float TURN = 3.14159265f;
    const float a = std::sin(at.x * TURN * 2 + 1.6f * std::sin(at.y * TURN * 2)),
                b = std::sin(at.y * TURN * 3 + 1.6f * std::sin(at.x * TURN * 2 + 1));
    // Brightest where the two waves cancel and gone at 0.22 away from that, which leaves thin bent
    // lines.
    const float line = 1 - Smooth(0, 0.22f, std::abs(a * 0.6f + b * 0.5f));
    return Lerp(Lerp(Paint("sky"), Paint("sea"), 0.18f), Paint("ice"), line * 0.7f);
}
Color Slab(Vector2 at) {
    return Rows(at, 4, 4, 0, 0.006f, 0.02f, Paint("stone") * 0.84f,
                [](int x, int y) { return Grey(0.98f + Chance(x, y, 12) * 0.05f, Lerp(Paint("stone"), Paint("cream"), 0.3f)); });
}
// The edges of the tiles, on clear ground.
Color Grid(Vector2 at) {
    // 0 in the middle of a tile and 0.5 at its edge. The line is full from 0.488 on, some three
    // pixels on either side of the edge.
    const Vector2 inTile = glm::abs(glm::fract(at) - 0.5f);
    return Color::WHITE.WithAlpha(Smooth(0.478f, 0.488f, std::max(inTile.x, inTile.y)));
}

// Soft patches that meet at the edges of the picture.
float Patches(Vector2 at) {
    constexpr float TURN = 3.14159265f;
    return std::sin(at.x * TURN + 1.3f * std::sin(at.y * TURN)) * std::sin(at.y * TURN * 2 + std::sin(at.x * TURN * 2)) * 0.5f;
}

// Mown one way and the other, with short blades and a daisy here and there.
Color Grass(Vector2 at, bool isWild) {
    const int x = static_cast<int>(at.x), y = static_cast<int>(at.y);
    const Color lawn{0.47f, 0.77f, 0.33f, 1}, wild{0.60f, 0.70f, 0.34f, 1};
    Color color = Grey(1 + 0.03f * Patches(at) +
                           (isWild        ? 0.05f * Patches(at * 2.f)
                            : (x + y) % 2 ? 0.018f
                                          : -0.018f),
                       isWild ? wild : lawn);
    // Cells along the whole picture; the number must be even, since half of them fill one tile.
    const int cells = isWild ? 22 : 30;
    const Vector2 cell = at * static_cast<float>(cells / 2);
    const int i = static_cast<int>(cell.x), j = static_cast<int>(cell.y);
    const Vector2 inside = cell - Vector2(i, j) - Vector2(0.25f + 0.5f * Chance(i, j, 6), 0.5f);
    // One draw decides both: on a lawn the lowest 0.3 get a blade and those above 0.988 a daisy,
    // some 11 of 900 cells.
    const float chance = Chance(i, j, 7);
    if (chance < (isWild ? 0.6f : 0.3f)) {
        const float blade = std::abs(inside.x - inside.y * 0.25f) * 7 + std::abs(inside.y) * 1.9f;
        color = Lerp(color, Grey(isWild ? 0.84f : 0.90f, color), 1 - Smooth(0.5f, 1, blade));
    } else if (chance > (isWild ? 0.95f : 0.988f)) {
        const float away = glm::length(inside);
        color = Lerp(color, away < 0.09f ? Paint("sun") : Paint("white"), 1 - Smooth(0.2f, 0.27f, away));
    }
    return color;
}

// Tufts here and there, on whatever colour the land has.
Color Meadow(Vector2 at) {
    const Vector2 cell = at * 8.f;
    const int i = static_cast<int>(cell.x), j = static_cast<int>(cell.y);
    const Color ground = Grey(0.98f + 0.03f * Patches(at), Color::WHITE);
    if (Chance(i, j, 15) > 0.34f) return ground;
    // Three blades from one root.
    const Vector2 inside = cell - Vector2(i, j) - Vector2(0.3f + 0.4f * Chance(i, j, 14), 0.5f);
    // The distance to the nearest of the three blades. The outer two lean away by 0.3 of the
    // height, so half a cell up they stand 0.15 from the middle one.
    const float up = 0.5f - inside.y, aside = std::min(std::abs(inside.x), std::abs(std::abs(inside.x) - up * 0.3f));
    return Lerp(ground, Grey(0.86f, Color::WHITE), 1 - Smooth(0.6f, 1, aside * 16 + std::abs(inside.y) * 3));
}

// Raked sand, with a shell now and then.
Color Sand(Vector2 at) {
    constexpr float TURN = 3.14159265f;
    const float wave = std::sin(at.y * TURN * 14 + 1.2f * std::sin(at.x * TURN * 2));
    Color color = Grey(1 + 0.018f * wave + 0.03f * Patches(at), Paint("sand"));
    const Vector2 cell = at * 9.f;
    // 18 by 18 cells at 4 in 100 give about 13 shells a picture.
    const int i = static_cast<int>(cell.x), j = static_cast<int>(cell.y);
    const float away = glm::length(cell - Vector2(i, j) - Vector2(0.3f + 0.4f * Chance(i, j, 8), 0.5f));
    return Chance(i, j, 9) < 0.04f ? Lerp(color, Paint("blush"), 1 - Smooth(0.07f, 0.12f, away)) : color;
}

Color At(GroundKind kind, Vector2 at) {
    switch (kind) {
        case GroundKind::Lawn:
            return Grass(at, false);
        case GroundKind::Wild:
            return Grass(at, true);
        case GroundKind::Paving:
            return Paving(at);
        case GroundKind::Cobbles:
            return Cobbles(at);
        case GroundKind::Planks:
            return Planks(at);
        case GroundKind::Sand:
            return Sand(at);
        case GroundKind::Pool:
            return Pool(at);
        case GroundKind::Slab:
            return Slab(at);
        case GroundKind::Meadow:
            return Meadow(at);
        case GroundKind::Grid:
            return Grid(at);
        default:
            return Tiles(at);
    }
}

}  // namespace

std::vector<uint32_t> DrawGround(GroundKind kind) {
    std::vector<uint32_t> pixels;
    pixels.reserve(static_cast<size_t>(PIXELS) * PIXELS);
    for (int y = 0; y < PIXELS; ++y)
        for (int x = 0; x < PIXELS; ++x) {
            // The middle of a pixel lies strictly between 0 and 2, from about 0.002 to 1.998, so
            // the rows and cells counted from it stay within their numbers.
            const Vector2 middle(static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f);
            const Color color = At(kind, middle * (2.f / PIXELS));
            // Grid keeps its alpha, as it lies over other ground; the rest are made opaque,
            // whatever the sums with colours did to it.
            pixels.push_back(PackColor(kind == GroundKind::Grid ? color : color.WithAlpha(1)));
        }
    return pixels;
}
std::shared_ptr<engine::Picture> MakeGroundPicture(std::vector<uint32_t> pixels) {
    return engine::Make<engine::Picture>(PIXELS, PIXELS, std::move(pixels), engine::Picture::Kind::Repeated);
}

}  // namespace Kelvane::Orvo
