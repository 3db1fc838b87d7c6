#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Corporations/CorpRecords.h"

namespace Kelvane::Orvo {

class CorpPlayerRow;
class RowList;

// Who wants to come into the player's corporation, and who was asked to. Read anew each time that it is shown.
class CorpInvitationsPanel final : public engine::Component {
public:
    REFLECTED;

private:
    void OnEnabled() override;
    void ShowApplicants(const std::vector<PlayfabApplicationData>& waiting);
    void ShowInvited(const std::vector<CorpInvitationData>& invited);
    void Answer(CorpPlayerRow& row, bool accepts);

    RowList *applicants = nullptr, *invitations = nullptr;
    engine::SceneObject *noApplicantsObject = nullptr, *noInvitationsObject = nullptr;
};

}  // namespace Kelvane::Orvo
