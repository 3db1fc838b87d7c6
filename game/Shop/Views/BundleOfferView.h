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

class Countdown;
class PackContentList;
class PackPrice;
struct ShopPack;

// One bundle of such a screen.
class BundleOffer final : public engine::Component {
public:
    REFLECTED;
    // Shows the first of its packs that is on sale; two of them may be the sides of a test with prices. False: none is, and it hides.
    bool Refresh();
    const std::shared_ptr<const ShopPack>& GetPack() const { return pack; }

private:
    std::vector<std::string> packIds;  // the template's
    engine::Label* title = nullptr;
    PackPrice* price = nullptr;
    PackContentList* contents = nullptr;

    std::shared_ptr<const ShopPack> pack;
};

// Offers bundles for a short time, over the whole screen: on the first day and on holidays. All of these screens are this one with another
// template: Day0StarterView, Day0StarterAllInOneView, CanadaDayView, IndependenceDayView. Without a bundle on sale it closes at once.
class BundleOfferView final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UI_Buy(int32_t bundle);  // its place in the list. The screen closes once the player has it
    void UI_Skip();               // the shop keeps it until it ends

private:
    void OnBackButtonPressedCallBack() override { UI_Skip(); }
    engine::Task<> Buy(std::string packId);
    engine::Task<> CloseInNextFrame();

    std::vector<BundleOffer*> bundles;
    Countdown* endsIn = nullptr;  // of the first
};

VIEW_ID(Day0StarterAllInOneView)
VIEW_ID(Day0StarterView)
VIEW_ID(CanadaDayView)
VIEW_ID(IndependenceDayView)

}  // namespace Kelvane::Orvo
