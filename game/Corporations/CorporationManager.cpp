#include "game/Corporations/CorporationManager.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(LoadingStepId::InitializeCorporations, 4, [](SystemManager&) { CorporationManager::Create(); });

bool CorporationManager::RequestCard(const CorpCardRequest&) {
    NOT_BUILT_YET("the corporation's screen, which sends the request: nobody is asked");
    return false;
}

}  // namespace Kelvane::Orvo
