#pragma once
// Points, directions, rotations and colours. Space is left-handed with y up; angles are degrees, and a positive turn about up takes
// +z to +x.
#if defined(GLM_VERSION) && !defined(GLM_FORCE_CTOR_INIT)
#error "Include engine/core/Vectors.h before any header of GLM: vectors start as zero here."
#endif
#ifndef GLM_FORCE_CTOR_INIT
#define GLM_FORCE_CTOR_INIT
#endif
#include <algorithm>
#include <cstdint>
#include <glm/geometric.hpp>
#include <glm/gtc/quaternion.hpp>
#include <glm/mat4x4.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

using Vector2 = glm::vec2;
using Vector3 = glm::vec3;
using Vector4 = glm::vec4;
using Matrix4 = glm::mat4;
using Quaternion = glm::quat;  // made as {w, x, y, z}; by itself no rotation

inline constexpr Vector3 UP{0, 1, 0};
inline constexpr Vector3 FORWARD{0, 0, 1};
inline constexpr Vector3 RIGHT{1, 0, 0};

// Red, green, blue and alpha from 0 to 1.
struct Color {
    float r = 0, g = 0, b = 0, a = 1;

    Color operator+(const Color& o) const { return {r + o.r, g + o.g, b + o.b, a + o.a}; }
    Color operator-(const Color& o) const { return {r - o.r, g - o.g, b - o.b, a - o.a}; }
    Color operator*(const Color& o) const { return {r * o.r, g * o.g, b * o.b, a * o.a}; }
    Color operator*(float f) const { return {r * f, g * f, b * f, a * f}; }
    bool operator==(const Color&) const = default;

    Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
    static const Color WHITE, BLACK, CLEAR;
};
inline constexpr Color Color::WHITE{1, 1, 1, 1};
inline constexpr Color Color::BLACK{0, 0, 0, 1};
inline constexpr Color Color::CLEAR{0, 0, 0, 0};

// An upright rectangle, from its lower left corner.
struct Rect {
    float x = 0, y = 0, width = 0, height = 0;

    static Rect FromCorners(Vector2 min, Vector2 max) { return {min.x, min.y, max.x - min.x, max.y - min.y}; }
    Vector2 Min() const { return {x, y}; }
    Vector2 Max() const { return {x + width, y + height}; }
    Vector2 Center() const { return {x + width / 2, y + height / 2}; }
    Vector2 Size() const { return {width, height}; }
    // The left and lower edges belong to it, the right and upper ones to its neighbours.
    bool Contains(Vector2 p) const { return p.x >= x && p.x < x + width && p.y >= y && p.y < y + height; }
    bool Overlaps(const Rect& o) const { return o.x < x + width && x < o.x + o.width && o.y < y + height && y < o.y + o.height; }
    bool operator==(const Rect&) const = default;
};

// Equal but for what rounding leaves: the squared difference is below 1e-10.
bool Same(const Vector2& a, const Vector2& b);
bool Same(const Vector3& a, const Vector3& b);
bool Same(const Vector4& a, const Vector4& b);
bool Same(const Color& a, const Color& b);

// Length 1, or zero for a vector too short to have a direction.
Vector2 Normalized(const Vector2& v);
Vector3 Normalized(const Vector3& v);

// From a at t = 0 to b at t = 1, and no further.
inline float Lerp(float a, float b, float t) { return a + (b - a) * std::clamp(t, 0.f, 1.f); }
inline Vector2 Lerp(const Vector2& a, const Vector2& b, float t) { return a + (b - a) * std::clamp(t, 0.f, 1.f); }
inline Vector3 Lerp(const Vector3& a, const Vector3& b, float t) { return a + (b - a) * std::clamp(t, 0.f, 1.f); }
inline Color Lerp(const Color& a, const Color& b, float t) { return a + (b - a) * std::clamp(t, 0.f, 1.f); }
// Back and forth between 0 and `length`.
float PingPong(float t, float length);
// Nearer to the target by at most `step`, never past it.
float MoveTowards(float from, float to, float step);
Vector2 MoveTowards(const Vector2& from, const Vector2& to, float step);
Vector3 MoveTowards(const Vector3& from, const Vector3& to, float step);

// Between two directions, 0 to 180; 0 when either has no length.
float AngleBetween(const Vector3& a, const Vector3& b);
// The same, negative when the turn from a to b about the axis is.
float SignedAngle(const Vector3& a, const Vector3& b, const Vector3& axis);

// Rotations. `rotation * vector` turns a vector; `a * b` turns by b first.
// Euler angles: the turn about z comes first, then x, then y.
Quaternion FromEulerAngles(const Vector3& degrees);
Vector3 ToEulerAngles(const Quaternion& rotation);  // each from 0 up to 360
Quaternion AngleAxis(float degrees, const Vector3& axis);
// Takes +z to `forward`, with +y as near to `up` as can be. No rotation for a forward without length.
Quaternion LookRotation(const Vector3& forward, const Vector3& up = UP);
// The shortest turn that takes one direction to the other.
Quaternion RotationBetween(const Vector3& from, const Vector3& to);
// From a at t = 0 to b at t = 1 the shorter way round.
Quaternion Slerp(const Quaternion& a, const Quaternion& b, float t);

// "#" with 3, 4, 6 or 8 hexadecimal digits: red, green, blue and, in the second and fourth form, alpha.
std::optional<Color> ParseColor(std::string_view text);
std::string ToText(const Color& color);  // "#RRGGBB", or "#RRGGBBAA" when it is not opaque

}  // namespace engine
