/*
 * Darkens the vertex colours of a model where its own pieces hide the sky, and lays a soft dark
 * grid on the ground below it. Pieces that stand still are shaded together; those that travel
 * along a track are shaded with what they carry, in a space of their own, and by the average of
 * what they pass. BakeShade has Shader measure the model and then runs Bake, where pieces are
 * darkened first, copies evened out next and the ground comes last.
 */
#include "engine/models/Shade.h"

#include "engine/models/SkyCells.h"
#include "engine/render/Painter.h"

namespace engine {
namespace {

constexpr float NO_GROUND = -1e6f;

// Which piece carries each one along a track, or none. What travels neither darkens the ground where it set out nor takes the shade of that
// one place on all its way.
std::vector<int> Carriers(const ModelPlan& plan) {
    std::vector<int> carriers;
    for (const ModelPiece& piece : plan.pieces) {
        // Parents must stand before their children in the plan, as their entries are read here.
        // The outermost traveller wins: what rides on it names it as carrier even with a track of
        // its own.
        const int above = piece.parent < 0 ? -1 : carriers[static_cast<size_t>(piece.parent)];
        const bool travels = piece.motion && !piece.motion->track.empty();
        carriers.push_back(above < 0 && travels ? static_cast<int>(carriers.size()) : above);
    }
    return carriers;
}

class Shader {
public:
    explicit Shader(ModelPlan& p) : plan(p), carriers(Carriers(p)), cellSize(0) {
        for (size_t i = 0; i < plan.pieces.size(); ++i) {
            const Matrix4 place = plan.PlaceOf(i);
            for (const MeshVertex& v : plan.pieces[i].near.vertices) {
                const Vector3 at(place * Vector4(v.position, 1));
                reach = glm::max(reach, glm::abs(at));
                lowest = std::min(lowest, at.y);
            }
        }
        cellSize = reach.y < 8 && reach.x < 5 ? 0.3f : reach.y > 60 || reach.x > 40 ? 0.8f : 0.55f;
    }

    void Bake() {
        // A model without tiles that reaches below -0.5 hangs free, and its ground is put 6 under
        // its lowest point.
        const bool floats = plan.tiles.x == 0 && lowest < -0.5f;
        const SkyCells still(CornersOf(-1, Matrix4(1)), cellSize, floats ? lowest - 6 : 0);
        // What rides on a traveller fits neither case here, as BakeTraveller darkens it along with
        // its carrier.
        for (size_t i = 0; i < plan.pieces.size(); ++i)
            if (carriers[i] < 0)
                Darken(i, [&, place = plan.PlaceOf(i)](const MeshVertex& v) { return SkyOver(still, place, v); });
            else if (carriers[i] == static_cast<int>(i))
                BakeTraveller(i, still);
        // After all darkening, since the mean needs the finished colours of every copy.
        for (size_t i = 0; i < plan.pieces.size(); ++i) EvenOutCopies(i);
        BakeGround(still);
    }

private:
    std::vector<Vector3> CornersOf(int carrier, const Matrix4& toSpace) const {
        std::vector<Vector3> corners;
        for (size_t i = 0; i < plan.pieces.size(); ++i) {
            if (carriers[i] != carrier) continue;
            const Matrix4 place = toSpace * plan.PlaceOf(i);
            for (const uint32_t index : plan.pieces[i].near.indices)
                corners.emplace_back(place * Vector4(plan.pieces[i].near.vertices[index].position, 1));
        }
        return corners;
    }

    static float SkyOver(const SkyCells& cells, const Matrix4& place, const MeshVertex& v) {
        return cells.SkyOver(Vector3(place * Vector4(v.position, 1)), Normalized(glm::mat3(place) * v.normal));
    }

    // It is shaded by itself, and by what stands beside its way on the average.
    void BakeTraveller(size_t carrier, const SkyCells& still) {
        constexpr int STATIONS = 4;
        const Motion& motion = *plan.pieces[carrier].motion;
        // In the carrier's own space its shade on itself stays the same all along the track.
        const Matrix4 toOwn = glm::inverse(plan.PlaceOf(carrier));
        const SkyCells own(CornersOf(static_cast<int>(carrier), toOwn), cellSize, NO_GROUND);
        std::vector<Matrix4> stations;
        for (int i = 0; i < STATIONS; ++i) stations.push_back(plan.PlaceOf(carrier, static_cast<double>(motion.every) * i / STATIONS));
        // Nothing before the carrier can ride on it.
        for (size_t i = carrier; i < plan.pieces.size(); ++i) {
            if (carriers[i] != static_cast<int>(carrier)) continue;
            const Matrix4 place = toOwn * plan.PlaceOf(i);
            Darken(i, [&](const MeshVertex& v) {
                float sky = 0;
                for (const Matrix4& station : stations) sky += SkyOver(still, station * place, v) / STATIONS;
                // Both must let the sky in: 0.8 beside the way and 0.5 from itself make 0.4.
                return sky * SkyOver(own, place, v);
            });
        }
    }

    // Shade is cooler than light, and what glows has no dark corners.
    template <class Sky>
    void Darken(size_t piece, const Sky& skyOver) {
        static constexpr Vector3 DARKEST{0.46f, 0.38f, 0.50f};
        for (Surface* const surface : {&plan.pieces[piece].near, &plan.pieces[piece].far})
            for (MeshVertex& v : surface->vertices) {
                if (v.glow) continue;
                // From about 0.9 on, all counts as open sky. A value of 0.5 becomes 0.48, which
                // leaves some 0.72 of the red.
                const float sky = std::pow(std::clamp(skyOver(v) * 1.12f, 0.f, 1.f), 1.25f);
                const Vector3 tint = glm::mix(DARKEST, Vector3(1), sky);
                uint32_t color = v.color & 0xFF000000;
                for (int i = 0; i < 3; ++i)
                    color |= static_cast<uint32_t>(static_cast<float>(v.color >> (8 * i) & 255) * tint[i] + 0.5f) << (8 * i);
                v.color = color;
            }
    }

    // They share one mesh, and most change places all the time: each takes the mean of their shades.
    void EvenOutCopies(size_t first) {
        std::vector<const ModelPiece*> all{&plan.pieces[first]};
        for (const ModelPiece& piece : plan.pieces)
            if (piece.copyOf == static_cast<int>(first)) all.push_back(&piece);
        if (all.size() == 1) return;
        for (Surface ModelPiece::*const detail : {&ModelPiece::near, &ModelPiece::far}) {
            std::vector<MeshVertex>& vertices = (plan.pieces[first].*detail).vertices;
            // Copies must have as many vertices as the first, in the same order.
            for (size_t v = 0; v < vertices.size(); ++v) {
                uint32_t color = vertices[v].color & 0xFF000000;
                for (int shift = 0; shift < 24; shift += 8) {
                    // Starting with half the count rounds to the nearest: 100, 101 and 101 give
                    // 303 / 3 = 101, not 100.
                    size_t sum = all.size() / 2;
                    for (const ModelPiece* const piece : all) sum += (piece->*detail).vertices[v].color >> shift & 255;
                    color |= static_cast<uint32_t>(sum / all.size()) << shift;
                }
                vertices[v].color = color;
            }
        }
    }

    // A grid of clear dark that ends softly before its edge.
    void BakeGround(const SkyCells& still) {
        constexpr float MARGIN = 4, SOFT = 2.5f, CELL = 1.2f, HEIGHT = 0.06f;
        // Half the size, as the grid runs from -width to width: a reach of 9 gives 13, which makes
        // 10 columns, 2.6 from one to the next.
        const float width = reach.x + MARGIN, depth = reach.z + MARGIN;
        const int columns = std::clamp(static_cast<int>(width / CELL), 5, 26), rows = std::clamp(static_cast<int>(depth / CELL), 5, 26);
        for (int j = 0; j <= rows; ++j)
            for (int i = 0; i <= columns; ++i) {
                const Vector3 at((2 * static_cast<float>(i) / static_cast<float>(columns) - 1) * width, HEIGHT,
                                 (2 * static_cast<float>(j) / static_cast<float>(rows) - 1) * depth);
                const float edge = std::clamp(std::min(width - std::abs(at.x), depth - std::abs(at.z)) / SOFT, 0.f, 1.f);
                // Nearly open ground stays clear: from 0.94 on nothing is seen. At 0.5, far from
                // the edge, 0.44 * 0.8 gives an opacity of 0.35.
                const float dark = std::max(0.f, 0.94f - still.SkyOver(at, UP)) * edge;
                plan.shade.vertices.push_back({at, UP, {0, 0}, PackColor({0.08f, 0.10f, 0.28f, std::clamp(dark * 0.8f, 0.f, 0.55f)})});
                // The last row and column only close the cells before them.
                if (i == columns || j == rows) continue;
                const auto a = static_cast<uint32_t>(j * (columns + 1) + i), b = a + static_cast<uint32_t>(columns) + 1;
                plan.shade.indices.insert(plan.shade.indices.end(), {a, b, b + 1, a, b + 1, a + 1});
            }
    }

    ModelPlan& plan;
    const std::vector<int> carriers;
    Vector3 reach{0, 0, 0};
    float lowest = 0, cellSize;
};

}  // namespace

// Call it once for a plan: the shade is multiplied into the colours and the grid is appended, so a
// second call would darken both again.
void BakeShade(ModelPlan& plan) {
    if (!plan.pieces.empty()) Shader(plan).Bake();
}

}  // namespace engine
