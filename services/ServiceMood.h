#pragma once
#include <functional>

namespace services {

// Lost: all is done, but the answer doesn't arrive, and the caller can't tell it from a failure.
enum class Outcome { Answered, Failed, Offline, Lost };

// How a service that stands in this process behaves. Tests make it slow, let it fail, or take it offline.
struct ServiceMood {
    bool offline = false;
    float seconds = 0;    // real time before each answer
    int failures = 0;     // that many of the next requests fail
    int lostAnswers = 0;  // of that many of the next requests the work is kept, but the answer lost

    // Gives the outcome of one request to `answer`, always on a later frame and exactly once.
    void Answer(std::function<void(Outcome)> answer);
};

}  // namespace services
