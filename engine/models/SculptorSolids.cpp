// Boxes, what is turned on a lathe, and balls.
#include "engine/core/Numbers.h"
#include "engine/models/Outlines.h"
#include "engine/models/Sculptor.h"
#include "engine/models/SculptorParts.h"

namespace engine {

// Six flat sides that stop short of the edges; what joins them turns from one side's normal to the next, which looks round.
void Sculptor::AddBox(const ModelLine& line) {
    const Vector3 half = line.Vector("size", Vector3(1)) * 0.5f;
    const float least = std::min({half.x, half.y, half.z});
    if (IsTooSmall(2 * std::max({half.x, half.y, half.z}))) return;
    // Stays under the smallest half, so that each side keeps some flat: half sizes of 1, 0.2 and 1
    // take 0.16 instead of 0.25.
    const float bevel = isFar || least < 0.12f ? 0 : std::min(line.Number("bevel", 0.25f), least * 0.8f);
    // Each corner of the box has three vertices, one for each side that meets there; the sides
    // fill them in, and the bevels are sewn between them afterwards.
    uint32_t corner[2][2][2][3];  // by side of each axis and by the axis of the normal
    for (int axis = 0; axis < 3; ++axis)
        for (int side = 0; side < 2; ++side) {
            const int u = (axis + 1) % 3, w = (axis + 2) % 3;
            Vector3 normal(0);
            normal[axis] = side ? 1.f : -1.f;
            const int columns = Cells(2 * half[u]), rows = Cells(2 * half[w]);
            std::vector<uint32_t> grid;
            for (int j = 0; j <= rows; ++j)
                for (int i = 0; i <= columns; ++i) {
                    Vector3 p;
                    p[axis] = half[axis] * normal[axis];
                    // The side keeps its full distance from the middle and shrinks only along its
                    // own two axes, which opens the gaps for the bevels.
                    p[u] = (half[u] - bevel) * (2 * Share(i, columns) - 1);
                    p[w] = (half[w] - bevel) * (2 * Share(j, rows) - 1);
                    grid.push_back(Vertex(p, normal));
                }
            const auto at = [&](int i, int j) { return grid[static_cast<size_t>(j * (columns + 1) + i)]; };
            for (int j = 0; j < rows; ++j)
                for (int i = 0; i < columns; ++i) Quad(at(i, j), at(i + 1, j), at(i + 1, j + 1), at(i, j + 1));
            for (int i = 0; i < 2; ++i)
                for (int j = 0; j < 2; ++j) {
                    int s[3];
                    s[axis] = side, s[u] = i, s[w] = j;
                    corner[s[0]][s[1]][s[2]][axis] = at(i * columns, j * rows);
                }
        }
    if (bevel <= 0) return;
    const auto get = [&](const int(&s)[3], int axis) { return corner[s[0]][s[1]][s[2]][axis]; };
    for (int axis = 0; axis < 3; ++axis)  // the four edges along each axis
        for (int i = 0; i < 4; ++i) {
            const int u = (axis + 1) % 3, w = (axis + 2) % 3;
            int low[3], high[3];
            low[axis] = 0, high[axis] = 1;
            // The bits of i choose the edge: for axis 0, i = 1 is the one at high y and low z. The
            // strip runs from the side that faces along u to the one that faces along w.
            low[u] = high[u] = i & 1;
            low[w] = high[w] = i >> 1;
            Quad(get(low, u), get(high, u), get(high, w), get(low, w));
        }
    for (int i = 0; i < 8; ++i) {
        const int s[3] = {i & 1, i >> 1 & 1, i >> 2 & 1};
        Triangle(get(s, 0), get(s, 1), get(s, 2));
    }
}

// From the lower outside up to the top. Sharp corners become round, blunt ones smooth.
std::vector<Sculptor::RingPoint> Sculptor::Rounded(const std::vector<Vector3>& line, float bevel) const {
    const auto way = [&](size_t i) { return Normalized(Vector2(line[i + 1] - line[i])); };
    // A corner is blunt when the line turns by less than about 41 degrees. The two ends of the
    // line never are, which also keeps way within its points.
    const auto isBlunt = [&](size_t corner) {
        return corner > 0 && corner + 1 < line.size() && glm::dot(way(corner - 1), way(corner)) > 0.75f;
    };
    const auto smooth = [&](size_t corner) {
        const Vector2 sum = way(corner - 1) + way(corner);
        return Normalized(Vector2(sum.y, -sum.x));
    };
    std::vector<RingPoint> points;
    for (size_t i = 0; i + 1 < line.size(); ++i) {
        // Two cuts of at most 0.35 leave 0.3 of a piece between them: with a bevel of 0.25, a
        // piece of 0.5 loses 0.175 at each cut corner.
        const float length = glm::length(Vector2(line[i + 1] - line[i])), cut = std::min(bevel, length * 0.35f);
        // A line that goes up gets a normal away from the axis; one that ran down would be turned
        // inside out.
        const Vector2 direction = way(i), normal(direction.y, -direction.x);
        const bool bluntBefore = isBlunt(i), bluntAfter = isBlunt(i + 1);
        const Vector2 from = Vector2(line[i]) + direction * (i && !bluntBefore ? cut : 0.f);
        const Vector2 to = Vector2(line[i + 1]) - direction * (i + 2 < line.size() && !bluntAfter ? cut : 0.f);
        // At a blunt corner the piece before has left its end here with the shared normal. A sharp
        // one gets two points, and the strip between them is the rounded edge; without a bevel
        // they coincide and Triangle drops that strip.
        if (!bluntBefore) points.push_back({from.x, from.y, normal});
        const int cells = Cells(glm::length(to - from));
        for (int c = 1; c < cells; ++c) {
            const Vector2 p = from + (to - from) * Share(c, cells);
            points.push_back({p.x, p.y, normal});
        }
        points.push_back({to.x, to.y, bluntAfter ? smooth(i + 1) : normal});
    }
    return points;
}

// A line of "radius:height" points, turned about the upright axis, all the way or along an arc.
void Sculptor::AddLathe(const ModelLine& line) {
    const std::vector<Vector3> outline = line.Points("line");
    if (outline.size() < 2) return line.Complain("a lathe needs a line= of two points or more");
    const auto widest = std::ranges::max(outline, {}, &Vector3::x).x;
    const auto [lowest, highest] = std::ranges::minmax(outline, {}, &Vector3::y);
    if (IsTooSmall(std::max(2 * widest, highest.y - lowest.y))) return;
    const std::vector<RingPoint> points =
        Rounded(outline, isFar || widest * glm::length(Vector3(place[1])) < 1.6f ? 0 : line.Number("bevel", 0.25f));
    const Arc arc = ReadArc(line);
    const int stripes = std::max(1, static_cast<int>(line.Number("stripes", 1)));
    const int round = Sides(line.Number("sides", std::clamp(8 + widest * 1.4f, 7.f, 28.f)), widest);
    // The part of a full turn's sides that the arc covers: 12 sides over 90 degrees make 3. The
    // 0.01 keeps rounding errors from adding a fourth.
    int sides = std::max(arc.IsWhole() ? 3 : 1, CeilToInteger(static_cast<float>(round) * arc.Share() - 0.01f));
    // Up to a multiple of stripes, so that all stripes are equally wide: 12 sides with 5 stripes
    // become 15.
    sides = (sides + stripes - 1) / stripes * stripes;
    const std::vector<float> wave = line.Numbers("wave");  // height, count
    const bool isFlat = round < 7;                         // towers and roofs with corners
    // The normal has a position of its own: flat sides pass the middle of the side, round ones the
    // corner itself.
    const auto column = [&](int side, size_t coat, float normalSide) {
        const float angle = arc.At(Share(side, sides)), facing = arc.At(normalSide / static_cast<float>(sides));
        std::vector<uint32_t> made;
        for (const RingPoint& p : points) {
            const float lift = wave.size() > 1 ? wave[0] * std::sin(angle * wave[1]) * p.radius / widest : 0;
            made.push_back(
                Vertex(OnCircle(angle, p.radius + lift * 0.4f, p.height + lift), OnCircle(facing, p.normal.x, p.normal.y), coat));
        }
        return made;
    };
    std::vector<uint32_t> last;
    for (int side = 0; side < sides; ++side) {
        const auto coat = static_cast<size_t>(side * stripes / sides);
        const auto corner = static_cast<float>(side);
        // Colour and normal belong to the vertex, so flat sides and new stripes need a column of
        // their own; elsewhere neighbours share one.
        if (last.empty() || isFlat || (stripes > 1 && side * stripes % sides == 0))
            last = column(side, coat, isFlat ? corner + 0.5f : corner);
        const std::vector<uint32_t> next = column(side + 1, coat, isFlat ? corner + 0.5f : corner + 1);
        for (size_t i = 0; i + 1 < points.size(); ++i) Quad(last[i], last[i + 1], next[i + 1], next[i]);
        last = next;
    }
    if (arc.IsWhole()) return;
    CutEnd(points, arc.At(0), -1);
    CutEnd(points, arc.At(1), 1);
}

// Where an arc begins or ends one sees what it is cut through. What reaches the axis is solid.
void Sculptor::CutEnd(const std::vector<RingPoint>& points, float angle, float side) {
    std::vector<Vector2> outline;
    // Sharp corners without a bevel stand twice in points; the outline for cutting takes them
    // once.
    for (const RingPoint& p : points)
        if (outline.empty() || !Same(outline.back(), {p.radius, p.height})) outline.emplace_back(p.radius, p.height);
    // Closes the section along the axis: 2:0, 2:3, 0:3 gets 0:0 as well and becomes a full
    // rectangle.
    if (outline.back().x < 0.01f && outline.front().x > 0.01f) outline.emplace_back(0, outline.front().y);
    outline = CounterClockwise(std::move(outline));
    // They face along the turn: backwards where the arc begins, forwards where it ends.
    std::vector<uint32_t> corners;
    for (const Vector2& p : outline)
        corners.push_back(Vertex(OnCircle(angle, p.x, p.y), Vector3(std::cos(angle), 0, -std::sin(angle)) * side));
    for (const auto& [a, b, c] : CutIntoTriangles(outline)) Triangle(corners[a], corners[b], corners[c]);
}

// A ball or egg, or the part of it between two latitudes; "rough" makes a crown of leaves of it.
void Sculptor::AddBall(const ModelLine& line) {
    // Kept above zero because the normals are divided by it.
    const Vector3 half = glm::max(line.Vector("size", Vector3(1)) * 0.5f, 1e-3f);
    const float rough = line.Number("rough", 0), largest = std::max({half.x, half.y, half.z});
    const float from = line.Number("from", -90), to = line.Number("to", 90);
    if (IsTooSmall(2 * largest)) return;
    const int sides = Sides(line.Number("sides", std::clamp(5 + largest * 2.2f, 6.f, 18.f)), largest);
    // Rows are about as tall as sides are wide: 12 sides give 6 rows from pole to pole and 3 for
    // the upper half.
    const int rows = std::max(2, static_cast<int>(static_cast<float>(sides) * (to - from) / 360 + 0.5f));
    std::vector<uint32_t> made;
    for (int row = 0; row <= rows; ++row)
        for (int side = 0; side <= sides; ++side) {
            const float up = glm::radians(from + (to - from) * Share(row, rows));
            const Vector3 n = OnCircle(FULL_TURN * Share(side % sides, sides), std::cos(up), std::sin(up));
            // Depends on the direction and on where place stands, so two crowns of one size can
            // differ. The three waves together move a point by up to 1.5 times rough.
            const float bump = 1 + rough * (std::sin(n.x * 7 + place[3].x) + std::sin(n.y * 6 + 2) + std::sin(n.z * 8 + place[3].z)) / 2;
            // An egg's normals lean by the inverse of its half sizes; the bumps are left out of
            // them.
            made.push_back(Vertex(n * half * bump * Fuller(sides), n / half));
        }
    const auto at = [&](int side, int row) { return made[static_cast<size_t>(row * (sides + 1) + side)]; };
    for (int row = 0; row < rows; ++row)
        for (int side = 0; side < sides; ++side) Quad(at(side, row), at(side + 1, row), at(side + 1, row + 1), at(side, row + 1));
}

}  // namespace engine
