/*
 * Opens the edit view for a player whose role may edit the corporation's info when the finder
 * objects to its name or description. It reads the corporation as last loaded, so it does nothing
 * while there is none.
 */
#include "game/Corporations/CorporationNameCheck.h"

#include "game/Corporations/CorpRoles.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Views/EditCorpView.h"
#include "game/Social/IProfanityFinder.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

void CheckCorporationName() {
    const CorporationPointer own = CorporationManager::Instance()->Own();
    if (!own || !CorpRoles::May(CorporationManager::Instance()->OwnRole(), CorpRoles::Right::EditCorpInfo)) return;
    const IProfanityFinder& finder = *IProfanityFinder::Instance();
    std::vector<std::string> words;
    if (finder.ContainsProfanity(own->data.CorpName, words) || finder.ContainsProfanity(own->data.CorpDescription, words))
        ModalPanelsManager::Instance()->RequestDisplay({.viewID = View::EditCorpView});
}

}  // namespace Kelvane::Orvo
