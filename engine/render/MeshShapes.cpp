// The plain shapes that scenes are built of.
#include "engine/render/Mesh.h"
#include "engine/resources/Assets.h"

namespace engine {
namespace {

// Must be even: the sphere takes half of them from pole to pole.
constexpr int SIDES = 24;  // of what is round

// Gathers vertices and indices; each call adds a part to those before it, and Take ends the work.
class Shape {
public:
    // Moves the lists out, so it is called once, after all parts.
    std::shared_ptr<Mesh> Take() { return Make<Mesh>(std::move(vertices), std::move(indices)); }

    // A flat square of side 1 whose middle stands half a unit along its normal.
    void AddSide(const Vector3& normal, const Vector3& up) {
        const Vector3 right = glm::cross(normal, up);
        // Indices count from the vertices of earlier parts. No vertex is shared between sides,
        // since each side has its own normal and picture corners.
        const auto first = static_cast<uint32_t>(vertices.size());
        for (const Vector2& corner : {Vector2(0, 0), Vector2(0, 1), Vector2(1, 1), Vector2(1, 0)})
            vertices.push_back({(normal + right * (corner.x * 2 - 1) + up * (corner.y * 2 - 1)) * 0.5f, normal, corner});
        indices.insert(indices.end(), {first, first + 1, first + 2, first, first + 2, first + 3});
    }

    // Turns a line about the up axis. Each point has a radius, a height and a normal (outwards, up).
    struct Point {
        float radius, height;
        Vector2 normal;
    };
    // The order of the points decides which way the surface faces: from the middle of the bottom
    // outwards, up, and back in to the middle of the top.
    void Turn(const std::vector<Point>& line) {
        const auto first = static_cast<uint32_t>(vertices.size());
        const auto rows = static_cast<uint32_t>(line.size());
        // One column more than there are sides: the last stands where the first does but has share
        // 1 and not 0, so the picture ends there instead of running back over the last side.
        for (int side = 0; side <= SIDES; ++side) {
            const float share = static_cast<float>(side) / SIDES, angle = share * glm::radians(360.f);
            const Vector3 out(std::cos(angle), 0, std::sin(angle));
            for (const Point& p : line)
                vertices.push_back(
                    {out * p.radius + UP * p.height, Normalized(out * p.normal.x + UP * p.normal.y), {share, p.height + 0.5f}});
        }
        for (uint32_t side = 0; side < SIDES; ++side)
            for (uint32_t row = 0; row + 1 < rows; ++row) {
                // Columns lie one after another. With first = 50 and two rows, side 3 has a = 56
                // and b = 58, which gives the triangles 56, 57, 59 and 56, 59, 58. Where the
                // radius is 0 one of the two has no area, and HitBy passes over it.
                const uint32_t a = first + side * rows + row, b = a + rows;
                indices.insert(indices.end(), {a, a + 1, b + 1, a, b + 1, b});
            }
    }

private:
    std::vector<MeshVertex> vertices;
    std::vector<uint32_t> indices;
};

std::shared_ptr<Asset> MakeBox() {
    Shape shape;
    for (const Vector3& normal : {RIGHT, -RIGHT, FORWARD, -FORWARD}) shape.AddSide(normal, UP);
    shape.AddSide(UP, FORWARD);
    shape.AddSide(-UP, FORWARD);
    return shape.Take();
}

// Lies at height 0 through the origin, whereas AddSide would set it half a unit up.
std::shared_ptr<Asset> MakePlane() {
    std::vector<MeshVertex> corners;
    for (const Vector2& at : {Vector2(0, 0), Vector2(0, 1), Vector2(1, 1), Vector2(1, 0)})
        corners.push_back({{at.x - 0.5f, 0, at.y - 0.5f}, UP, at});
    return Make<Mesh>(std::move(corners), std::vector<uint32_t>{0, 1, 2, 0, 2, 3});
}

// Lines run from the lower end to the upper one.
std::shared_ptr<Asset> MakeCylinder() {
    Shape shape;
    // Bottom, wall and top are turned one by one, because the rim needs a normal for each of the
    // parts that meet there; shared vertices would make it look rounded.
    shape.Turn({{0, -0.5f, {0, -1}}, {0.5f, -0.5f, {0, -1}}});
    shape.Turn({{0.5f, -0.5f, {1, 0}}, {0.5f, 0.5f, {1, 0}}});
    shape.Turn({{0.5f, 0.5f, {0, 1}}, {0, 0.5f, {0, 1}}});
    return shape.Take();
}

std::shared_ptr<Asset> MakeCone() {
    Shape shape;
    shape.Turn({{0, -0.5f, {0, -1}}, {0.5f, -0.5f, {0, -1}}});
    // The wall runs by (-0.5, 1) and its normal (1, 0.5) stands square to that: -0.5 + 0.5 = 0.
    // Turn brings it to length 1. The tip is repeated in each column, as each has its own normal.
    shape.Turn({{0.5f, -0.5f, {1, 0.5f}}, {0, 0.5f, {1, 0.5f}}});
    return shape.Take();
}

std::shared_ptr<Asset> MakeSphere() {
    std::vector<Shape::Point> line;
    for (int i = 0; i <= SIDES / 2; ++i) {
        // Steps of 15 degrees from the lower pole at -90, over the equator at i = 6, to the upper
        // pole at i = 12. On a sphere the direction from the middle is the normal too.
        const float angle = glm::radians(-90 + 360.f * static_cast<float>(i) / SIDES);
        const Vector2 out(std::cos(angle), std::sin(angle));
        line.push_back({out.x * 0.5f, out.y * 0.5f, out});
    }
    Shape shape;
    shape.Turn(line);
    return shape.Take();
}

// Runs when the program starts and puts these makers in reach of Assets.
const bool registered = Assets::RegisterMaker<Mesh>([](std::string_view path) -> std::shared_ptr<Asset> {
    static const std::map<std::string_view, std::shared_ptr<Asset> (*)()> MAKERS{{"Meshes/Box", MakeBox},
                                                                                 {"Meshes/Plane", MakePlane},
                                                                                 {"Meshes/Cylinder", MakeCylinder},
                                                                                 {"Meshes/Cone", MakeCone},
                                                                                 {"Meshes/Sphere", MakeSphere}};
    const auto maker = MAKERS.find(path);
    // Any other path gives null. Each call builds a new mesh.
    return maker == MAKERS.end() ? nullptr : maker->second();
});

}  // namespace
}  // namespace engine
