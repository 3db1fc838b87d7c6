#pragma once
#include <cstddef>
#include <string>
#include <vector>

#include "engine/core/Task.h"
#include "engine/ui/UiEvents.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/HUD/HideableHUDElement.h"

namespace engine {
class Button;
}

namespace Kelvane::Orvo {

class ShopBanner;

// The banners of what is on sale, one after the other: on the main HUD, where they lead into the shop, and in the shop itself. A finger
// draws the next one in, or the one before. It is not there while the shop is closed to the player.
class ShopPromo final : public HideableHUDElement, public IEventObserver, public engine::IDragHandler {
public:
    REFLECTED;
    void RefreshPromotionPanel();
    void UI_NextPromotion();
    void UI_PreviousPromotion();
    void UI_ClickPromotion();  // on the HUD it opens the shop with the pack; in the shop it asks whether to buy it
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // ShopEvent
    bool TakesDrag(engine::Vector2 movement) const override;
    void OnDrag(const engine::PointerEvent& finger) override;
    void OnEndDrag(const engine::PointerEvent& finger) override;

private:
    void OnEnabled() override;
    void OnDisabled() override;
    std::vector<std::string> ChooseBanners() const;  // the packs, without those of the open tab
    void Show(size_t index);
    void GoTo(int32_t step);  // so many banners further, with a slide
    void SlideFrom(float side);
    void MoveTo(float side);
    engine::Task<> Cycle();

    ShopBanner* banner = nullptr;
    engine::Button *nextPromotion = nullptr, *prevPromotion = nullptr;  // hidden with a single banner
    bool IsShopButton = false;                                          // it is the main HUD's

    std::vector<std::string> packs;
    size_t current = 0;
    double safeFrom = 0;  // the time from which a touch counts: a banner has come by itself
    bool isOld = false, isDragged = false;
    engine::TaskHandle cycling;
};

}  // namespace Kelvane::Orvo
