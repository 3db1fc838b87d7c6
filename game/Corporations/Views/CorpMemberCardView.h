#pragma once
#include <string>

#include "game/Corporations/CorpRecords.h"
#include "game/Corporations/Views/CorpView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class CorpPlayerRow;

// A player of whom the corporation's page or chat has told. To a fellow member it offers what the player's own rank allows; their role is
// always that of the corporation's list, never what a message claims.
class CorpMemberCardView final : public CorpView {
public:
    REFLECTED;
    static void Show(const std::string& playerId);
    void UpdateView(const engine::Data& data) override;  // the player's id
    void UI_PromoteMember();                             // a new CEO, a lower rank and a dismissal are asked about first
    void UI_DemoteMember();
    void UI_FireMember();
    void UI_AddFriend();
    void UI_VisitFriend();

private:
    void OnStarted() override;
    void Refresh();  // also when the corporation changes
    const MemberData* Member() const;
    // Does it unless it is refused, after a question where there is one: its title, and its text with the player's name.
    // Then it tells the news.
    using WhyNot = MaybeRefused (*)(const MemberData&);
    using Deed = void (*)(const MemberData&, CorpReply<>);
    void Try(WhyNot whyNot, Deed deed, const char* title, const char* question, const char* news);

    CorpPlayerRow* player = nullptr;
    engine::Label* playerCardsDonated = nullptr;
    engine::SceneObject* corporationGroup = nullptr;  // the next three: for members of the player's corporation
    engine::Button *btnPromote = nullptr, *btnDemote = nullptr, *btnFire = nullptr, *btnAddFriend = nullptr, *btnVisit = nullptr;
    std::string playerId;
};

VIEW_ID(CorpMemberCardView)

}  // namespace Kelvane::Orvo
