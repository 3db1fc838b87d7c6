/*
 * Lays a turned grid of fields over the country and fills each cell that is free with crops, sheep
 * or nothing. The farms are placed first and occupy their ground, so that the fields keep clear of
 * them. A cell is tested, then occupied, then given its hedge and its crops or animals. All crops
 * are gathered in one sheet and shown as a single mesh at the end, while models are put one by
 * one.
 */
#include "game/Park/World/CountryFields.h"

#include <utility>

#include "engine/models/Model.h"
#include "engine/render/Painter.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "game/Park/World/CountryBuilder.h"
#include "game/Park/World/GroundPictures.h"

namespace Kelvane::Orvo {

using engine::Color;
using engine::Vector2;
using engine::Vector3;

namespace {

// A field of the pattern that lies over the country, turned a little against the park. Its places count from 0 to 1 along and across.
class Field {
public:
    static constexpr float LENGTH = 88, WIDTH = 60;

    Field(const Landform& land, int i, int j) : land(land), i(i), j(j) {}
    // Odd columns are shifted by half a width, so the fields don't line up. The factors 0.92 and
    // 0.39 turn the grid by about 23 degrees and nearly keep its lengths. Values outside 0 to 1
    // are allowed and lead into the green around the field.
    Vector3 At(float along, float across) const {
        constexpr float STRIP = 5;  // of green around it
        const float u = static_cast<float>(i) * LENGTH + STRIP + along * (LENGTH - 2 * STRIP);
        const float v = (static_cast<float>(j) + 0.5f * static_cast<float>(i % 2)) * WIDTH + STRIP + across * (WIDTH - 2 * STRIP);
        const float x = u * 0.92f - v * 0.39f, z = u * 0.39f + v * 0.92f;
        return Vector3(x, land.HeightAt(x, z), z);
    }
    // They lie on the slopes, not in the woods.
    bool IsFree(const CountryBuilder& builder) const {
        // Tests the corners, the middles of the edges and the centre. One bad point of the nine
        // drops the whole field; what lies between them isn't looked at.
        for (const float along : {0.f, 0.5f, 1.f})
            for (const float across : {0.f, 0.5f, 1.f}) {
                const Vector3 at = At(along, across);
                if (land.OutsideFlatLand(at.x, at.z) <= 12 || at.x >= land.CoastAt(at.z) - 40 || at.y >= 25 ||
                    !builder.IsFree(at.x, at.z, 8) || land.IsTown(at.x, at.z))
                    return false;
            }
        return true;
    }
    // Crops in rows, with dark furrows between them.
    void Plant(CountryBuilder::Sheet& all, const Color& crop) const {
        constexpr int ALONG = 6, ROWS = 11;
        constexpr float HEIGHT = 1.5f, FURROW = 0.35f, SHADE = 0.8f;
        CountryBuilder::Sheet field;
        // Even edges are low and shaded, odd ones are tops: 23 edges of 7 corners make 11 ridges
        // that start and end in a furrow.
        for (int edge = 0; edge <= 2 * ROWS; ++edge)
            for (int step = 0; step <= ALONG; ++step) {
                const Vector3 at = At(static_cast<float>(step) / ALONG, static_cast<float>(edge) / (2 * ROWS));
                const bool isTop = edge % 2;
                field.vertices.push_back({at + engine::UP * (isTop ? HEIGHT : FURROW), land.NormalAt(at.x, at.z),
                                          Vector2(at.x, at.z) / CountryBuilder::PICTURE,
                                          engine::PackColor((crop * (isTop ? 1 : SHADE)).WithAlpha(1))});
            }
        field.Connect(ALONG + 1);
        // Taken before the corners are appended, because the field's indices count from its own
        // first corner. A field has 161 corners, so index 0 of the second becomes 161.
        const auto first = static_cast<uint32_t>(all.vertices.size());
        all.vertices.insert(all.vertices.end(), field.vertices.begin(), field.vertices.end());
        for (const uint32_t index : field.indices) all.indices.push_back(first + index);
    }
    // Details further away than this are only specks.
    bool IsNear() const {
        constexpr float NEAR = 420;
        return land.Outside(At(0.5f, 0.5f).x, At(0.5f, 0.5f).z) < NEAR;
    }
    // Somewhere on it, standing on the crops.
    void Strew(const CountryBuilder& builder, const char* model, int count, float lift) const {
        if (!IsNear()) return;
        for (int n = 0; n < count; ++n) {
            // Each thing stays inside its own share of the length. With five, the first lands
            // between 0.04 and 0.16 and the second between 0.24 and 0.36, so they can't meet.
            const float along = (static_cast<float>(n) + 0.2f + 0.6f * Chance(i, j, 40 + n)) / static_cast<float>(count);
            builder.Put(model, At(along, 0.15f + 0.7f * Chance(j, i, 50 + n)) + engine::UP * lift, Chance(i, j, 60 + n) * 360, 1);
        }
    }
    void AddHedge(const CountryBuilder& builder) const {
        constexpr float TURN = -23;
        if (!IsNear()) return;
        // -0.05 of the 50 units across is 2.5 units before the crops, the middle of the 5 units of
        // green. The turn follows that of the grid.
        for (const float along : {0.125f, 0.375f, 0.625f, 0.875f}) builder.Put("Country_Hedge", At(along, -0.05f), TURN, 1);
    }

private:
    const Landform& land;
    const int i, j;
};

// Where players see them over the fence.
void BuildFarms(CountryBuilder& builder) {
    const Landform& land = builder.Land();
    const Vector2 half = land.Half();
    const auto place = [&](float x, float z) {
        // Sunk a little, so that no gap shows below a building on a slope.
        const Vector3 found(x, land.HeightAt(x, z) - 0.4f, z);
        builder.Occupy(found, 16);
        return found;
    };
    builder.Put("Country_Barn", place(-half.x * 0.4f, half.y + 42), 14, 1.2f);
    builder.Put("Country_Barn", place(-half.x - 48, half.y * 0.5f), -50, 1.2f);
    const auto mill = engine::Assets::Load<engine::Model>("Models/Country_Windmill");
    if (!mill) return;
    for (const Vector2& at : {Vector2(half.x * 0.25f, half.y + 52), Vector2(-half.x - 58, half.y * 0.05f)}) {
        // Built as a whole model, since Put would show only its first piece.
        engine::SceneObject& built = mill->Build(&builder.Country());
        built.SetLocalPosition(place(at.x, at.y));
        built.SetLocalEulerAngles({0, at.x < -half.x ? -40.f : 12.f, 0});
        built.SetLocalScale(Vector3(1.3f));
    }
}

}  // namespace

// Between them lie pastures with sheep.
void CountryFields::Build(CountryBuilder& builder, std::shared_ptr<engine::Material> meadow) {
    BuildFarms(builder);
    // With little green in them they would shine violet through the snow, whose colour is that of green turned white.
    static constexpr Color CROPS[] = {{0.93f, 0.82f, 0.42f, 1}, {0.88f, 0.78f, 0.52f, 1}, {0.66f, 0.80f, 0.38f, 1},
                                      {0.55f, 0.77f, 0.36f, 1}, {0.80f, 0.69f, 0.48f, 1}, {0.97f, 0.80f, 0.80f, 1},
                                      {0.76f, 0.73f, 0.90f, 1}};
    constexpr size_t MOWN = 2;  // the first ones
    constexpr float FARTHEST = 900, CROP_HEIGHT = 0.9f;
    CountryBuilder::Sheet crops;
    const auto cells = [](float size) { return static_cast<int>(FARTHEST / size); };
    for (int i = -cells(Field::LENGTH); i < cells(Field::LENGTH); ++i)
        for (int j = -cells(Field::WIDTH); j < cells(Field::WIDTH); ++j) {
            const Field field(builder.Land(), i, j);
            const bool isPasture = Chance(i, j, 12) < 0.35f;
            // Tested last, as it is the costly part. An empty pasture occupies nothing.
            if ((isPasture && Chance(i, j, 16) < 0.4f) || !field.IsFree(builder)) continue;
            // Two circles cover the long field. The nearest tested point of a neighbour is about
            // 29.5 away, just more than 20 + 8, so fields don't push each other out; a larger
            // reach or a narrower strip of green would change that.
            for (const float along : {0.25f, 0.75f}) builder.Occupy(field.At(along, 0.5f), 20);
            if (Chance(i, j, 17) < 0.6f) field.AddHedge(builder);
            if (isPasture) {
                field.Strew(builder, "Country_Sheep", 5, 0);
                continue;
            }
            // Counts on Chance staying below 1: 0.99 * 7 gives 6, the last crop.
            const auto crop = static_cast<size_t>(Chance(i, j, 13) * std::size(CROPS));
            field.Plant(crops, CROPS[crop]);
            if (crop < MOWN)
                field.Strew(builder, "Country_Hay", 5, CROP_HEIGHT);
            else if (Chance(i, j, 18) < 0.35f)
                field.Strew(builder, "Country_Scarecrow", 1, CROP_HEIGHT);
        }
    builder.Show(std::move(crops.vertices), std::move(crops.indices), std::move(meadow));
}

}  // namespace Kelvane::Orvo
