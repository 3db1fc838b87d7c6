#pragma once
#include <cstdint>
#include <string>

#include "game/Corporations/Challenge/CorpChallengeProgress.h"
#include "game/Corporations/Views/CorpView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

class Countdown;
class CorpPlayerRow;
class RowList;

// A member in the list of those who have given stars.
class CorpChallengeContributionElement final : public engine::Component {
public:
    REFLECTED;
    void Show(int32_t position, const CorpChallengeEventParticipantData& participant);

private:
    engine::Label* contributorPositionText = nullptr;
    CorpPlayerRow* contributor = nullptr;  // with the role, if it is still a member
    engine::SceneObject* playerLeft = nullptr;
    engine::Label* contributionCurrencyAmountText = nullptr;
    engine::SceneObject* isPlayer = nullptr;  // the frame around the player's own row
};

// What each member has given in the challenge, the most first. Whoever has left the corporation stays in the list.
class CorpChallengeContributionView final : public CorpView {
public:
    REFLECTED;
    using CorpView::TransitionIn;
    void TransitionIn() override;
    void UI_ShowHelp();
    void UI_CloseView() override;  // back to the rewards

private:
    void ShowContributors(const CorpChallengeProgress::Participants& newParticipants);
    void ShowRows();  // also when the members' roles have come

    CorpChallengeProgress::Participants participants;

    RowList* contributors = nullptr;  // of CorpChallengeContributionElement
    engine::SceneObject* noContributors = nullptr;
    engine::Label* contributionTotalText = nullptr;
    Countdown* eventEndTimer = nullptr;
};

VIEW_ID(CorpChallengeContributionView)

}  // namespace Kelvane::Orvo
