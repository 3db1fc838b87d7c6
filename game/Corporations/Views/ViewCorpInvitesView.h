/*
 * Declares the screen of received invitations, whose rows lead to accepting or refusing. It keeps
 * no list of its own: the rows hold the data.
 */
#pragma once
#include <vector>

#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/Views/CorpView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

class CorpRow;
class RowList;

// The corporations that have invited the player.
class ViewCorpInvitesView final : public CorpView {
public:
    REFLECTED;

private:
    void OnStarted() override;
    void ShowInvitations(const std::vector<CorporationPointer>& invitations);
    void Accept(CorpRow& row);
    void Refuse(CorpRow& row);

    RowList* corporations = nullptr;
    // Shown while there are no rows, both after loading and after a refusal.
    engine::SceneObject* noInvitationsObject = nullptr;
};

VIEW_ID(ViewCorpInvitesView)

}  // namespace Kelvane::Orvo
