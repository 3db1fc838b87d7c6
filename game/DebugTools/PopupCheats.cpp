/*
 * Turns each entry of the pop-up system's data into a cheat. They share one function, which shows
 * the pop-up whose name it is handed; without the system the list is empty.
 */
#include "game/DebugTools/Cheats.h"
#include "game/DynamicPopups/DynamicPopupSystem.h"

namespace Kelvane::Orvo {

static const bool popups = Cheats::Add([] {
    std::vector<Cheat> all;
    const auto system = DynamicPopupSystem::Instance();
    const auto show = [](const std::string& name) { DynamicPopupSystem::Instance()->ShowDynamicPopup({.popupName = name}); };
    if (system)
        for (const DynamicPopupData& popup : system->DynamicPopupDataList()) all.push_back({"Pop-ups", popup.popupName, show});
    return all;
});

}  // namespace Kelvane::Orvo
