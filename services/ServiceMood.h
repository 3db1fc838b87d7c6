#pragma once
#include <functional>

namespace services {

enum class Outcome { Answered, Failed, Offline };

// How a service that stands in this process behaves. Tests make it slow, let it fail, or take it offline.
struct ServiceMood {
    bool offline = false;
    float seconds = 0;  // real time before each answer
    int failures = 0;   // that many of the next requests fail

    // Gives the outcome of one request to `answer`, always on a later frame and exactly once.
    void Answer(std::function<void(Outcome)> answer);
};

}  // namespace services
