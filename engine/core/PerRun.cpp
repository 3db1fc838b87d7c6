#include "engine/core/PerRun.h"

namespace engine {
namespace {
PerRunState* first = nullptr;  // zero before any static object is made, so the order of their making means nothing
}

PerRunState::PerRunState() : next(first) { first = this; }

PerRunState::~PerRunState() {
    for (PerRunState** at = &first; *at; at = &(*at)->next)
        if (*at == this) {
            *at = next;
            return;
        }
}

void ResetPerRun() {
    for (PerRunState* state = first; state; state = state->next) state->Reset();
}

}  // namespace engine
