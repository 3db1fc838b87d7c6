#pragma once
#include "engine/models/ModelLine.h"
#include "engine/models/Surface.h"

namespace engine {

enum class Detail { Near, Far };  // far: half the sides, no rounded edges, nothing small

// What a surface looks like: a colour, or white where one of the three paints of its object goes.
struct Coat {
    Color color = Color::WHITE;
    uint8_t paint = 0;  // 1 main, 2 second, 3 detail
};

// Makes triangles of the shapes that lines of a model name, each with rounded edges.
class Sculptor {
public:
    Sculptor(Surface& target, Detail detail) : surface(target), isFar(detail == Detail::Far) {}

    // ---- What the next shape takes
    Matrix4 place{1};
    std::vector<Coat> coats{Coat()};  // further ones are for stripes
    uint8_t glow = 0;                 // 255: it shines at night

    static bool IsShape(std::string_view name);
    void Add(const ModelLine& line);

private:
    struct RingPoint {
        float radius, height;
        Vector2 normal;
    };
    // A part of a turn, in degrees; a whole one without "arc".
    struct Arc {
        float from = 0, to = 360;
        bool IsWhole() const { return to - from >= 360; }
        float Share() const { return (to - from) / 360; }
        float At(float share) const;  // in radians
    };
    using ShapeMaker = void (Sculptor::*)(const ModelLine&);
    static ShapeMaker MakerOf(std::string_view shape);

    void AddBox(const ModelLine& line);
    void AddLathe(const ModelLine& line);
    void AddBall(const ModelLine& line);
    void AddLimb(const ModelLine& line);
    void AddTube(const ModelLine& line);
    void AddPlate(const ModelLine& line);
    void AddSign(const ModelLine& line);

    // The radii are spread evenly over the way.
    void Tube(const std::vector<Vector3>& points, bool closed, const std::vector<float>& radii, int sides);
    void CloseTube(const std::vector<uint32_t>& first, const std::vector<uint32_t>& last);
    void CutEnd(const std::vector<RingPoint>& points, float angle, float side);
    static Arc ReadArc(const ModelLine& line);
    std::vector<RingPoint> Rounded(const std::vector<Vector3>& line, float bevel) const;
    int Sides(float wanted, float radius) const;
    int Cells(float length) const;  // long sides are cut, so that shade has corners to lie on
    bool IsTooSmall(float size) const;
    float Fuller(int sides) const;

    uint32_t Vertex(const Vector3& position, const Vector3& normal, size_t coat = 0);
    void Triangle(uint32_t a, uint32_t b, uint32_t c);  // turns it to where its normals point
    void Quad(uint32_t a, uint32_t b, uint32_t c, uint32_t d);

    Surface& surface;
    const bool isFar;
};

// A smooth curve through these points, with so many steps from one to the next.
std::vector<Vector3> SmoothCurve(const std::vector<Vector3>& points, bool closed, int steps);

}  // namespace engine
