#pragma once
#include <utility>

#include "engine/core/Callback.h"

namespace Kelvane::Orvo {

// What lasts for a while is a value held by its task: however the task ends, also by being dropped, this undoes what it has begun.
//
//     const AtEnd quiet{{this, &FireworksShow::StopSound}};
class AtEnd {
public:
    explicit AtEnd(engine::Callback<> undo) : undo(std::move(undo)) {}
    ~AtEnd() { undo(); }
    AtEnd(const AtEnd&) = delete;
    AtEnd& operator=(const AtEnd&) = delete;

private:
    engine::Callback<> undo;
};

}  // namespace Kelvane::Orvo
