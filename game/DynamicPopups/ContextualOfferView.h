#pragma once
#include <memory>
#include <string>

#include "engine/core/Task.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class CardModelPreview;
class PackContentList;
class PackPrice;
struct ContextualPopupInfo;
struct ShopPack;

// A pop-up of the game data that offers a pack of the shop: what it holds, its price, and a button that buys it. It opens with a
// DynamicPopupSystem::Request; without its rows or its pack it closes at once.
class ContextualOfferView final : public BaseView {
public:
    REFLECTED;
    static int32_t OffersSeenCount();  // in this run

    void UpdateView(const engine::Data& data) override;
    void OnClickPurchaseButton();
    void OnClickCloseButton();
    void ToggleInfoDisplay();  // the odds of its cards, as the law asks for

private:
    void OnBackButtonPressedCallBack() override { OnClickCloseButton(); }
    void ShowOffer(const ContextualPopupInfo& offer, const ShopPack& pack);
    engine::Task<> ShowOdds(std::vector<std::string> cardPacks);
    void Leave();
    engine::Task<> Buy();  // one at a time; the screen closes once the player has it

    engine::Label *header = nullptr, *customText = nullptr;
    engine::Image* picture = nullptr;
    PackContentList* content = nullptr;
    PackPrice* price = nullptr;
    engine::Label* contentNotGuaranteedText = nullptr;
    engine::Button *purchaseButton = nullptr, *closeButton = nullptr, *infoButton = nullptr;
    engine::SceneObject* odds = nullptr;
    PackContentList* oddsLines = nullptr;

    std::string popupName, packId;
    std::shared_ptr<CardModelPreview> model;  // turns in place of the picture
    engine::TaskHandle purchase;
};

VIEW_ID(ContextualOfferPopupView)

}  // namespace Kelvane::Orvo
