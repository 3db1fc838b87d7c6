#pragma once
#include <memory>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Corporations/CorpRecords.h"
#include "game/Corporations/CorpRefusal.h"
#include "game/UI/Widgets/FilterGroup.h"

namespace engine {
class Button;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class Countdown;
class ShrinkAnim;
class StatTooltip;
struct BaseCardData;

// One request in the list: who wants which card, how many have come, and for others' requests the button that gives one.
class CorpCardDonationBubble final : public engine::Component, public IFilterable {
public:
    REFLECTED;
    void Show(const TradeRequestItemData& request, engine::Callback<CorpCardDonationBubble&> onFulfilled);
    const TradeRequestItemData& Request() const { return request; }
    const std::shared_ptr<BaseCardData>& Card() const { return card; }
    void UI_Donate();
    void Filter() override;
    void Unfilter() override;

private:
    void OnCreated() override;
    void Refresh();
    void ShowWhyNot(MaybeRefused why);

    engine::SceneObject *ownRequest = nullptr, *otherRequest = nullptr;  // what only one of both has
    engine::Label *txtItemRequest = nullptr, *txtCardsReceived = nullptr;
    Countdown* timeLeft = nullptr;
    engine::Image *imgCard = nullptr, *back = nullptr;  // the first is dark where the player lacks it, the second has the rarity's colour
    engine::SceneObject* brings = nullptr;               // what a gift brings the player; a touch tells what was given today
    StatTooltip* tooltip = nullptr;
    engine::Label *txtCardsUserCanDonate = nullptr, *txtXPPerDonation = nullptr, *txtCorpCoinsPerDonation = nullptr;
    engine::Button* btnDonate = nullptr;
    engine::Label* txtCardDonationCooldown = nullptr;  // in place of the button: why no more can be given
    Countdown* resetTimer = nullptr;                   // and until when
    ShrinkAnim* shrinkAnim = nullptr;

    TradeRequestItemData request;
    std::shared_ptr<BaseCardData> card;
    engine::Callback<CorpCardDonationBubble&> onFulfilled;
};

}  // namespace Kelvane::Orvo
