/*
 * Gives the flat shapes and letters that models are made from: outlines are closed rings of
 * points, letters are sets of lines. NamedOutline computes or lists a ring; StrokesOf looks up
 * lines that Bend has read once from short digit plans. To fill a ring, CounterClockwise has to
 * come before CutIntoTriangles, which takes left turns for outward corners, while the rings from
 * Around run clockwise. The triangles hold places in the ring, so its order must stay the same
 * afterwards.
 */
#include "engine/models/Outlines.h"

#include <map>
#include <numbers>
#include <numeric>

namespace engine {
namespace {

using Strokes = std::vector<std::vector<Vector2>>;

// Sine comes first, so point 0 is at the top and the ring runs clockwise: with a count of 4 the
// next point is at (1, 0) times its radius. The radius is asked for point by point.
template <class Radius>
std::vector<Vector2> Around(int count, const Radius& radius) {
    std::vector<Vector2> points;
    for (int i = 0; i < count; ++i) {
        const float angle = 2 * std::numbers::pi_v<float> * static_cast<float>(i) / static_cast<float>(count);
        points.push_back(Vector2(std::sin(angle), std::cos(angle)) * radius(i, angle));
    }
    return points;
}

// The bare curve reaches 16 to either side, hence the division: point 0 is the notch at (0, 5/33),
// point 9 the tip at (0, -17/33).
std::vector<Vector2> Heart() {
    std::vector<Vector2> points;
    for (int i = 0; i < 18; ++i) {
        const float t = 2 * std::numbers::pi_v<float> * static_cast<float>(i) / 18, s = std::sin(t);
        points.push_back(Vector2(16 * s * s * s, 13 * std::cos(t) - 5 * std::cos(2 * t) - 2 * std::cos(3 * t) - std::cos(4 * t)) / 33.f);
    }
    return points;
}

// Strokes are parted by blanks; each pair of digits is a point.
Strokes Bend(std::string_view plan) {
    Strokes strokes(1);
    // Takes two digits at a time, x first: "0242" is a line from (0, 2) to (4, 2). Each stroke
    // needs an even number of digits, since the second of a pair is read without a check for a
    // blank or the end.
    for (size_t i = 0; i < plan.size(); ++i)
        if (plan[i] == ' ')
            strokes.emplace_back();
        else
            strokes.back().emplace_back(plan[i] - '0', plan[i + 1] - '0'), ++i;
    for (auto& stroke : strokes)  // a dot is a very short line
        if (stroke.size() == 2 && stroke[0] == stroke[1]) stroke[1].y += 0.3f;
    return strokes;
}

// Twice the area of the triangle a, b, c: above zero when c lies left of the way from a to b, zero
// when all three are in line.
float Cross(const Vector2& a, const Vector2& b, const Vector2& c) { return (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x); }

}  // namespace

std::vector<Vector2> NamedOutline(std::string_view name) {
    if (name == "star") return Around(10, [](int i, float) { return i % 2 ? 0.24f : 0.5f; });
    if (name == "disc") return Around(16, [](int, float) { return 0.5f; });
    // i / 2 % 2 takes the points in pairs, 0 and 1 outside, 2 and 3 inside, so 32 points make
    // eight teeth.
    if (name == "gear") return Around(32, [](int i, float) { return i / 2 % 2 ? 0.38f : 0.5f; });
    if (name == "drop") return Around(14, [](int i, float angle) { return i == 0 ? 0.6f : 0.36f + 0.06f * std::cos(angle); });
    if (name == "heart") return Heart();
    if (name == "flag") return {{0, -0.3f}, {1, -0.3f}, {0.72f, 0}, {1, 0.3f}, {0, 0.3f}};
    if (name == "arrow") return {{-0.14f, -0.5f}, {0.14f, -0.5f}, {0.14f, 0}, {0.42f, 0}, {0, 0.5f}, {-0.42f, 0}, {-0.14f, 0}};
    if (name == "bolt") return {{-0.1f, -0.5f}, {0.3f, 0.1f}, {0.04f, 0.1f}, {0.16f, 0.5f}, {-0.28f, -0.1f}, {-0.02f, -0.1f}};
    if (name == "moon")
        return {{0.1f, -0.5f}, {-0.25f, -0.4f}, {-0.45f, 0}, {-0.25f, 0.4f}, {0.1f, 0.5f}, {-0.08f, 0.25f}, {-0.14f, 0}, {-0.08f, -0.25f}};
    return {};
}

// Made whole at the first use, since several workers may ask at once.
const Strokes& StrokesOf(char letter) {
    static const std::map<char, Strokes> letters = [] {
        constexpr std::pair<char, std::string_view> PLANS[] = {{'A', "000416264440 0242"},
                                                               {'B', "000626454423432130 0333"},
                                                               {'C', "4536160401103041"},
                                                               {'D', "000626454120 0020"},
                                                               {'E', "40000646 0333"},
                                                               {'F', "000646 0333"},
                                                               {'G', "45361604011030414323"},
                                                               {'H', "0006 4046 0343"},
                                                               {'I', "2026"},
                                                               {'J', "4641301001"},
                                                               {'K', "0006 460340"},
                                                               {'L', "060040"},
                                                               {'M', "0006234640"},
                                                               {'N', "00064046"},
                                                               {'O', "304145361605011030"},
                                                               {'P', "00062645442303"},
                                                               {'Q', "304145361605011030 2240"},
                                                               {'R', "00062645442303 2340"},
                                                               {'S', "4536160504134241301001"},
                                                               {'T', "0646 2620"},
                                                               {'U', "060110304146"},
                                                               {'V', "062046"},
                                                               {'W', "0610233046"},
                                                               {'X', "0046 0640"},
                                                               {'Y', "062346 2320"},
                                                               {'Z', "06460040"},
                                                               {'0', "304145361605011030"},
                                                               {'1', "142620"},
                                                               {'2', "051636454400 0040"},
                                                               {'3', "0616364544334241301001"},
                                                               {'4', "360242 3630"},
                                                               {'5', "46060434424130 3000"},
                                                               {'6', "453616050110304142331302"},
                                                               {'7', "064610"},
                                                               {'8', "13040516364544334241301001021333"},
                                                               {'9', "011030414536160504133344"},
                                                               {'?', "051636454322 2020"},
                                                               {'!', "2622 2020"},
                                                               {'i', "2622 2020"}};
        std::map<char, Strokes> made;
        for (const auto& [name, plan] : PLANS) made[name] = Bend(plan);
        return made;
    }();
    // The result is a reference, so the empty one has to outlive the call too. It answers for
    // blanks, unlisted signs and small letters other than i.
    static const Strokes NONE;
    const auto found = letters.find(letter);
    return found == letters.end() ? NONE : found->second;
}

std::vector<Vector2> CounterClockwise(std::vector<Vector2> outline) {
    float area = 0;
    for (size_t i = 0; i < outline.size(); ++i) {
        const Vector2 &a = outline[i], &b = outline[(i + 1) % outline.size()];
        // Adds up to twice the signed area, below zero for a clockwise ring: (0,0), (0,1), (1,1),
        // (1,0) gives -2 and is reversed, which also makes its last point the first.
        area += a.x * b.y - b.x * a.y;
    }
    if (area < 0) std::ranges::reverse(outline);
    return outline;
}

// Cuts off one outward corner after another until two points are left, so a simple ring of n
// points gives n - 2 triangles, and fewer than three points give none. A square 0, 1, 2, 3 gives
// {3, 0, 1}, then {3, 1, 2}.
std::vector<std::array<size_t, 3>> CutIntoTriangles(const std::vector<Vector2>& outline) {
    std::vector<size_t> left(outline.size());
    std::iota(left.begin(), left.end(), size_t{0});
    std::vector<std::array<size_t, 3>> triangles;
    while (left.size() > 2) {
        bool found = false;
        for (size_t i = 0; i < left.size() && !found; ++i) {
            const size_t a = left[(i + left.size() - 1) % left.size()], b = left[i], c = left[(i + 1) % left.size()];
            if (Cross(outline[a], outline[b], outline[c]) <= 0) continue;
            // A point on the edge counts as inside. Points are told apart by their place in the
            // ring, so a second point on the same spot as a corner also bars the cut.
            found = std::ranges::none_of(left, [&](size_t p) {
                return p != a && p != b && p != c && Cross(outline[a], outline[b], outline[p]) >= 0 &&
                       Cross(outline[b], outline[c], outline[p]) >= 0 && Cross(outline[c], outline[a], outline[p]) >= 0;
            });
            if (!found) continue;
            triangles.push_back({a, b, c});
            // Only b goes; a and c are neighbours from now on. The places in left have shifted, so
            // the search starts over.
            left.erase(left.begin() + static_cast<std::ptrdiff_t>(i));
        }
        // Without this the loop would never end, as left no longer shrinks. The triangles cut so
        // far are returned.
        if (!found) break;  // it crosses itself
    }
    return triangles;
}

}  // namespace engine
