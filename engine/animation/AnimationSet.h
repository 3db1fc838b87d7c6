#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/resources/Asset.h"

namespace engine {

// A value over time: it goes smoothly from key to key and rests before the first and after the last.
struct AnimationCurve {
    struct Key {
        float time;
        Vector3 value;
    };
    std::vector<Key> keys;
    Vector3 At(float time) const;
};

// Each curve is empty when the state leaves that value alone.
struct AnimationTrack {
    std::string child;  // "panel/title"; empty: the animator's own object
    AnimationCurve move, turn, scale, alpha;
};

// Where an animator goes as soon as a parameter has this value (or, turned round, any other one).
struct AnimationWay {
    std::string parameter;
    int32_t value = 1;
    bool isTurnedRound = false;
    std::string state;
};

struct AnimationState {
    std::string name;
    float length = 0;
    std::string next;  // played when this one is over; empty: it rests at its end
    struct Event {
        float time;
        std::string operation;
    };
    std::vector<Event> events;                  // in order of their times
    std::vector<AnimationTrack> tracks = {{}};  // the first is the object's own
    std::vector<AnimationWay> ways;             // asked before those of the whole set
};

// What an animator can play, read from a text file:
//
//     parameters Paused Wave
//     when Wave anim_Wave                 from any state, as soon as this is set
//     anim_UI_Bubble 0.8                  a state and its length in seconds; an animator starts with the first
//       scale 0:0 0.2:1.15 0.3:1          time:value; times the object's own scale
//       move 0:0,0,0 0.8:0,40,0           added to where it stands
//       turn 0:0,0,0 0.8:0,0,360          degrees, added to its rotation
//       alpha 0:1 0.8:0                   of its canvas group
//       of panel/title                    what follows moves this child
//         alpha 0:0 0.4:1
//       at 0.8 OnAnimationDone            calls this operation of a component on the same object
//       next Idle
//       when !Paused Idle                 from this state, as soon as this is not set
//       when Status=3 Far
//
// "#" begins a remark.
class AnimationSet : public Asset {
public:
    std::vector<AnimationState> states;
    std::vector<std::string> parameters;  // those of the ways too
    std::vector<AnimationWay> ways;       // from any state

    const AnimationState* Find(std::string_view name) const;
    // None, with an error line that names `path` and the line, when the text can't be read.
    static std::shared_ptr<AnimationSet> Read(std::string_view path, std::string_view text);
};

}  // namespace engine
