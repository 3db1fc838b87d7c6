#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/core/Vectors.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {

class CoasterBrick;
class CoasterEditor;
class CoasterTrack;
class TrackEditor;

// A player who builds coasters.
class CoasterTest : public EditorTest {
protected:
    static constexpr const char* WOODEN = "Wooden_BYO";

    void PlaceCoaster(const std::string& card = WOODEN);  // with money and the card; the game asks then what to do with it
    void OpenBuilder(const std::string& card = WOODEN);   // on a new one
    static CoasterEditor& Builder();
    static TrackEditor& Track();
    static CoasterBrick& Coaster();  // the last one built

    // With the mouse, which pulls a widget of the selected node, or the end of the track itself.
    static constexpr const char* ITSELF = "node";
    void PullTo(const engine::Vector3& place, const char* widget = "moveWidget");  // or until the track is closed
    void PullUpTo(float height);
    static engine::Vector2 PixelOf(const engine::Vector3& place);
    static bool IsAbove(const engine::Vector3& a, const engine::Vector3& b, float tolerance = 6);

    // Without touches: leads the open end past these places, as seen from the station's first point.
    static void LayTrack(const std::vector<engine::Vector3>& corners = OVAL);
    static void Raise(int32_t node, float height);
    static const std::vector<engine::Vector3> OVAL;  // and back into the station

private:
    void Pull(const char* widget, const std::function<engine::Vector2()>& target, const std::function<bool()>& isThere);
};

}  // namespace Kelvane::Orvo
