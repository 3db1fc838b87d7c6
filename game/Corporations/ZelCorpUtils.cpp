/*
 * Holds one number of seconds, 2 until the setter replaces it, and hands it out as it is.
 */
#include "game/Corporations/ZelCorpUtils.h"

#include "engine/core/PerRun.h"

namespace Kelvane::Orvo {
namespace {
engine::PerRun<float> userDataRequestDelay{2.0f};
}

float ZelCorpUtils::UserDataRequestDelay() { return *userDataRequestDelay; }
void ZelCorpUtils::SetUserDataRequestDelay(float seconds) { userDataRequestDelay = seconds; }

}  // namespace Kelvane::Orvo
