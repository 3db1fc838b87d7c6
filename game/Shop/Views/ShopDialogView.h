#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Task.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

class PackContentList;
class PackPrice;
class ShopButton;
struct ShopPack;

// The question before a purchase: what the pack holds, how likely its cards are, and what it costs. The subscription has a template of its
// own, ShopDialogVIPView, with a way to its terms.
class ShopDialogView final : public BaseView {
public:
    REFLECTED;
    // Whether the player wants it. It ends in every case, also when the screen is closed from elsewhere. PackPurchase is the one who asks.
    static engine::Task<bool> Ask(std::shared_ptr<const ShopPack> pack);

    void UpdateView(const engine::Data& data) override;
    void UI_Accept();
    void UI_Close();
    void UI_InfoButtonClick();  // to the page with the details, and back
    void SeeTermsOfUse();

private:
    struct Question;
    engine::Task<> ShowOdds(std::vector<std::string> cardPacks);
    void OnBackButtonPressedCallBack() override { UI_Close(); }

    engine::SceneObject *summaryPage = nullptr, *detailsPage = nullptr;
    ShopButton* cardView = nullptr;  // the pack, without its price
    PackContentList* contents = nullptr;
    engine::Label *infoLocId = nullptr, *infoLocId2 = nullptr;  // what else there is to know: two lines
    engine::SceneObject* infoButton = nullptr;                  // only where there are details
    engine::Label *infoDetails = nullptr, *oddsTitle = nullptr;
    PackContentList* odds = nullptr;  // a line for each rarity
    PackPrice* cost = nullptr;        // on the button that buys it

    std::shared_ptr<Question> question;
};

VIEW_ID(ShopDialogView)
VIEW_ID(ShopDialogVIPView)

}  // namespace Kelvane::Orvo
