#pragma once
#include "game/Core/Events/IEventObserver.h"
#include "game/Corporations/Views/CorpView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class CorpMallCardContainer;
class Countdown;
class RowList;

// The corporation's mall: cards for corporation coins, new ones each day. Who is in no corporation is led to one.
class CorpMallView final : public CorpView, public IEventObserver {
public:
    REFLECTED;
    void UI_Refresh();  // pays for new offers, after a question
    void UI_GoToCorp();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // the wallet's

private:
    void OnStarted() override;
    void OnDisabled() override;
    void ShowOffers(bool turnsCards);
    void ShowMoney();

    RowList* cards = nullptr;
    Countdown* resetTimer = nullptr;  // then there are new ones
    engine::Button* refreshButton = nullptr;
    engine::Label* refreshCost = nullptr;
    engine::Label *corpCoins = nullptr, *tickets = nullptr, *parkValue = nullptr;
    engine::SceneObject* noCorporationPanel = nullptr;
};

VIEW_ID(CorpMallView)

}  // namespace Kelvane::Orvo
