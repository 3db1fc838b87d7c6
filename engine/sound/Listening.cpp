/*
 * Holds one flag per run, which Begin sets and nothing here clears.
 */
#include "engine/sound/Listening.h"

#include "engine/core/PerRun.h"

namespace engine {

static PerRun<bool> isOn;

void Listening::Begin() { isOn = true; }
bool Listening::IsOn() { return *isOn; }

}  // namespace engine
