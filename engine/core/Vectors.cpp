/*
 * Compares, moves and turns vectors, and reads and writes colours as text. Angles go in and out in
 * degrees and become radians only for the maths calls. Most rotations are built through AngleAxis,
 * and directions pass through Normalized first, which answers zero for a vector too short to have
 * one; the callers test for that zero instead of dividing by a tiny length.
 */
#include "engine/core/Vectors.h"

#include <cmath>

#include "engine/core/Numbers.h"

namespace engine {
namespace {

// Compared with a squared distance, so vectors count as the same when less than 1e-5 apart.
constexpr float SAME = 1e-10f;
constexpr float TOO_SHORT = 1e-5f;

template <class V>
bool SameVector(const V& a, const V& b) {
    const V d = a - b;
    return glm::dot(d, d) < SAME;
}

template <class V>
V NormalizedVector(const V& v) {
    const float length = glm::length(v);
    return length > TOO_SHORT ? v / length : V(0);
}

template <class V>
V MovedTowards(const V& from, const V& to, float step) {
    const V way = to - from;
    const float length = glm::length(way);
    // A step that reaches the target lands exactly on it, so nothing overshoots. The test for 0
    // matters with a negative step, where equal points would otherwise divide by zero.
    return length <= step || length == 0 ? to : from + way / length * step;
}

float UpTo360(double radians) {
    const float degrees = static_cast<float>(glm::degrees(radians));
    if (std::abs(degrees) < 1e-4f) return 0;  // what rounding leaves must not read as 359.9999
    // One turn is enough, because the callers pass results of asin and atan2, which lie between
    // -180 and 180 degrees: -90 becomes 270.
    return degrees < 0 ? degrees + 360 : degrees;
}

}  // namespace

bool Same(const Vector2& a, const Vector2& b) { return SameVector(a, b); }
bool Same(const Vector3& a, const Vector3& b) { return SameVector(a, b); }
bool Same(const Vector4& a, const Vector4& b) { return SameVector(a, b); }
bool Same(const Color& a, const Color& b) { return SameVector(Vector4(a.r, a.g, a.b, a.a), Vector4(b.r, b.g, b.b, b.a)); }

Vector2 Normalized(const Vector2& v) { return NormalizedVector(v); }
Vector3 Normalized(const Vector3& v) { return NormalizedVector(v); }

float PingPong(float t, float length) {
    if (length <= 0) return 0;
    // The place within one way there and back, also for a negative t, as floor rounds down. With
    // length 2, t = 3 gives 3 and the answer 2 - |3 - 2| = 1; t = -1 gives 3 as well.
    const float round = t - std::floor(t / (2 * length)) * 2 * length;
    return length - std::abs(round - length);
}

float MoveTowards(float from, float to, float step) { return std::abs(to - from) <= step ? to : from + std::copysign(step, to - from); }
Vector2 MoveTowards(const Vector2& from, const Vector2& to, float step) { return MovedTowards(from, to, step); }
Vector3 MoveTowards(const Vector3& from, const Vector3& to, float step) { return MovedTowards(from, to, step); }

float AngleBetween(const Vector3& a, const Vector3& b) {
    // Exact near 0 and 180 too, where an arc cosine is not.
    return glm::degrees(std::atan2(glm::length(glm::cross(a, b)), glm::dot(a, b)));
}

float SignedAngle(const Vector3& a, const Vector3& b, const Vector3& axis) {
    // Negative where the turn from a to b runs against the axis. For opposite vectors the cross
    // product gives no side, and the answer is positive.
    return glm::dot(axis, glm::cross(a, b)) < 0 ? -AngleBetween(a, b) : AngleBetween(a, b);
}

Quaternion AngleAxis(float degrees, const Vector3& axis) {
    const Vector3 direction = Normalized(axis);
    return direction == Vector3(0) ? Quaternion() : glm::angleAxis(glm::radians(degrees), direction);
}

Quaternion FromEulerAngles(const Vector3& degrees) {
    // The rightmost turn is applied first: z, then x, then y. ToEulerAngles takes the matrix apart
    // by this same order, so both must change together.
    return AngleAxis(degrees.y, UP) * AngleAxis(degrees.x, RIGHT) * AngleAxis(degrees.z, FORWARD);
}

Vector3 ToEulerAngles(const Quaternion& rotation) {
    const glm::dmat3 m = glm::mat3_cast(glm::normalize(glm::dquat(rotation)));  // m[column][row]
    // Rounding can push the value just past 1, for which asin has no answer.
    const double sine = std::clamp(-m[2][1], -1.0, 1.0);
    if (std::abs(sine) > 0.9999999)  // looking straight up or down: y and z turn about the same line, and y takes it all
        return {UpTo360(std::asin(sine)), UpTo360(std::atan2(-m[0][2], m[0][0])), 0};
    return {UpTo360(std::asin(sine)), UpTo360(std::atan2(m[2][0], m[2][2])), UpTo360(std::atan2(m[0][1], m[1][1]))};
}

Quaternion LookRotation(const Vector3& forward, const Vector3& up) {
    const Vector3 z = Normalized(forward);
    if (z == Vector3(0)) return {};
    // Only the part of `up` across the view direction counts, so it need not stand at a right
    // angle to `forward`; the true up is rebuilt below from z and x.
    const Vector3 x = Normalized(glm::cross(up, z));
    // `up` is zero or runs along the view direction and so gives no side; the shortest turn is
    // taken instead.
    if (x == Vector3(0)) return RotationBetween(FORWARD, z);
    return glm::normalize(glm::quat_cast(glm::mat3(x, glm::cross(z, x), z)));
}

Quaternion RotationBetween(const Vector3& from, const Vector3& to) {
    const Vector3 a = Normalized(from), b = Normalized(to);
    if (a == Vector3(0) || b == Vector3(0)) return {};
    Vector3 axis = glm::cross(a, b);
    // The cross product vanishes for equal and for opposite directions; the sign of the dot
    // product tells which.
    if (Normalized(axis) == Vector3(0)) {
        if (glm::dot(a, b) > 0) return {};
        // The helper line must not run along a, or this product would vanish too; hence RIGHT when
        // a.y is near 1 or -1.
        axis = glm::cross(a, std::abs(a.y) < 0.9f ? UP : RIGHT);  // half a turn about any line across
    }
    return AngleAxis(AngleBetween(a, b), axis);
}

Quaternion Slerp(const Quaternion& a, const Quaternion& b, float t) { return glm::slerp(a, b, std::clamp(t, 0.f, 1.f)); }

namespace {

std::optional<int> HexDigit(char c) {
    if (c >= '0' && c <= '9') return c - '0';
    if (c >= 'a' && c <= 'f') return c - 'a' + 10;
    if (c >= 'A' && c <= 'F') return c - 'A' + 10;
    return std::nullopt;
}

}  // namespace

std::optional<Color> ParseColor(std::string_view text) {
    if (!text.starts_with('#')) return std::nullopt;
    text.remove_prefix(1);
    // Up to four digits are read as one per part, more as two: #RGB, #RGBA, #RRGGBB or #RRGGBBAA.
    // Five digits fail as they do not divide by 2.
    const size_t width = text.size() > 4 ? 2 : 1, parts = text.size() / width;
    if (text.size() % width != 0 || parts < 3 || parts > 4) return std::nullopt;
    float values[4] = {0, 0, 0, 1};
    for (size_t i = 0; i < parts; ++i) {
        // With one digit per part both indexes meet on it, which doubles it: F reads as FF = 255
        // and 8 as 88 = 136.
        const auto high = HexDigit(text[i * width]), low = HexDigit(text[i * width + width - 1]);
        if (!high || !low) return std::nullopt;
        values[i] = static_cast<float>(*high * 16 + *low) / 255;
    }
    return Color{values[0], values[1], values[2], values[3]};
}

std::string ToText(const Color& color) {
    std::string text = "#";
    for (const float part : {color.r, color.g, color.b, color.a}) {
        const int value = std::clamp(RoundToInteger(part * 255), 0, 255);
        text += "0123456789ABCDEF"[value / 16];
        text += "0123456789ABCDEF"[value % 16];
    }
    // The text has nine characters here, so a closing FF is the full alpha, which ParseColor
    // assumes when it is left out.
    if (text.ends_with("FF")) text.resize(7);
    return text;
}

}  // namespace engine
