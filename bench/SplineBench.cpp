/*
 * Times two things on a closed track of 60 points: moving one point and asking for the new length,
 * and bending a mesh along the whole track. The first is held against plain matrix arithmetic,
 * which makes it a ratio, the second against a fixed time.
 */
#include "bench/Bench.h"
#include "engine/render/Mesh.h"
#include "engine/scene/SceneWorld.h"
#include "engine/spline/Spline.h"

using namespace engine;

// A coaster's track of 60 points, some 15 units apart.
static Spline& MakeTrack() {
    std::vector<SplinePoint> points;
    for (int i = 0; i < 60; ++i) {
        const float turn = static_cast<float>(i) / 59 * 6.2831853f;
        // A circle with a radius of 140, whose height swings seven times between 10 and 30.
        points.push_back({.position = {140 * std::cos(turn), 20 + 10 * std::sin(turn * 7), 140 * std::sin(turn)}});
    }
    Spline& track = SceneObject::Create("track").Add<Spline>();
    track.SetPoints(std::move(points));
    track.SetClosed(true);
    return track;
}

// The yardstick: so many places, each moved by a matrix.
static void MovePlaces(const std::vector<Vector3>& places) {
    const Matrix4 matrix(2);
    Vector3 sum(0);
    for (const Vector3& place : places) sum += Vector3(matrix * Vector4(place, 1));
    bench::Keep(sum);
}

static void Dragging() {
    SceneWorld world;
    Spline& track = MakeTrack();
    const std::vector<Vector3> places(10'000, Vector3(1));
    float height = 20;
    const auto drag = [&] {
        SplinePoint point = track.Points()[30];
        // Rises by 0.1 a call and falls back to 20 once past 40, so each call really moves the
        // point and it never drifts off.
        point.position.y = height = height > 40 ? 20 : height + 0.1f;
        track.SetPoint(30, point);
        // Asking for the length is part of the drag, so whatever the change makes it work out anew
        // is counted.
        bench::Keep(track.Length());
    };
    bench::Compare("dragging one of a track's 60 points, to moving 10,000 places", 3, drag, [&] { MovePlaces(places); });
}

static void Bending() {
    SceneWorld world;
    const Spline& track = MakeTrack();
    std::vector<MeshVertex> corners;
    std::vector<uint32_t> indices;
    for (uint32_t i = 0; i < 132; ++i) {
        // 132 corners make 44 triangles that share none. Twelve at a time have the same z, from 0
        // to 10 * 0.5 = 5.
        corners.push_back({.position = {static_cast<float>(i % 3), static_cast<float>(i % 2), static_cast<float>(i / 12) * 0.5f}});
        indices.push_back(i);
    }
    const Mesh piece(std::move(corners), std::move(indices));
    bench::ReportTime("bending a track's pieces along 60 points", 4e-3,
                      bench::Fastest(100, [&] { bench::Keep(track.MeshAlong(piece, 5)); }));
}

static const bench::Bench dragging("dragging a track", Dragging), bending("bending a track", Bending);
