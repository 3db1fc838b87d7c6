#pragma once
#include <string>
#include <vector>

#include "engine/core/Vectors.h"

namespace engine {
class SceneObject;
}

namespace Kelvane::Orvo {

// Something on the screen that a player would call broken.
struct ScreenFault {
    std::string element;  // the names of the elements that it lies in
    std::string what;
    auto operator<=>(const ScreenFault&) const = default;
};

// Measures an open screen as it lies there now: texts that are cut, too small or covered, buttons that a finger misses, pictures out of
// shape, lists without a word, keys in place of texts.
struct ScreenMeasure {
    engine::Rect safeArea;                         // in pixels: the screen without its notch
    bool followsPark = false;                      // what hangs above buildings may leave the screen, and lie over each other
    bool knowsNoLatin = false;                     // a text in Latin letters was forgotten, unless players have written it
    std::vector<std::string> signsOfOtherSeasons;  // words, and parts of pictures' names

    std::vector<ScreenFault> Find(const engine::SceneObject& view) const;
};

}  // namespace Kelvane::Orvo
