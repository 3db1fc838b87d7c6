#pragma once
#include <cstdint>
#include <memory>
#include <optional>

#include "engine/core/Callback.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class BigCardStatsUI;
class BigCardUI;
class CardMallOffer;
class CardUpgradeRow;
class OwnedCard;
class OwnedStampsDisplayUpdater;
class ParkEntity;
struct BaseCardData;

// How a card is opened large.
struct ParkEntityDataInitializeInfo {
    std::shared_ptr<BaseCardData> cardData;
    engine::Ref<ParkEntity> parkEntity;  // the placed one that it was opened from, or none
    bool allowUpgrade = false;
    bool allowBuildCoasterPart = false;  // from the coaster builder
    bool showGreenCheckmark = false;     // this part is not on the coaster yet
    bool isBlueprintSubCard = false;
    std::optional<int32_t> mallCardIndex = {};  // the mall's offer that it is
    bool operator==(const ParkEntityDataInitializeInfo&) const = default;
};

// What the open screen is told.
enum class UIUpdateEvent : int32_t { None, StopPulsateUpgradeArrowIcon };

// A card as large as the screen, with the one action that fits where the player came from: build it, use the blueprint, trade it, have it
// flown in, or ask the corporation for it; and beside that its upgrade, or its price in the mall.
// It lies over the screen that it was opened from.
class ParkEntityInfoView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    static void Show(const ParkEntityDataInitializeInfo& info);  // at once, when the screen allows it
    static void CloseView();
    static void StopPulsateUpgradeArrow();
    // Shows an upgrade that was made. `onCeremonyViewClosed` is heard at its end.
    static void RunUpgradeCardCeremony(std::shared_ptr<OwnedCard> card, engine::Callback<OwnedCard&> onCeremonyViewClosed);

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    enum class Action { None, Build, TakeFromBox, AddToCoaster, ApplyBlueprint, Trade, FlyIn, RequestFromCorporation };

    void OnBackButtonPressedCallBack() override { UI_CloseButtonClick(); }
    void OnCreated() override;
    void UI_CloseButtonClick();
    void UI_MagnifyingGlassClick();
    void UI_ActionClick();
    void Build();
    bool IsAffordable() const;  // else it leads to the shop

    void Initialize();
    void ShowHeader();
    void ShowAction();
    Action FindAction() const;
    int32_t GetCorporationAmount() const;  // copies that its members may ask for
    std::string GetHint() const;           // why there is no action, or more about it
    const char* GetLimitMessage() const;
    bool IsAtPlacingLimit() const;

    // After an upgrade the card opens again on its own, once the screen is free, unless a new level is celebrated.
    void OnUpgraded(const std::shared_ptr<OwnedCard>& card);
    static void ReopenOrUpdateParkEntityInfoView(const ParkEntityDataInitializeInfo& info);
    static engine::Task<> ReopenBigCardWhenIfPossible(ParkEntityDataInitializeInfo info);

    BigCardUI* bigCard = nullptr;
    BigCardStatsUI* bigCardStatsUI = nullptr;
    CardUpgradeRow* upgradeRow = nullptr;
    CardMallOffer* mallOffer = nullptr;
    OwnedStampsDisplayUpdater* ownedStampsDisplay = nullptr;

    engine::Button* closeButton = nullptr;
    engine::Button* magnifyingGlass = nullptr;  // finds those that stand in the park
    engine::SceneObject* rarity = nullptr;
    engine::Image* rarityBack = nullptr;
    engine::Label* rarityText = nullptr;
    engine::Label* cardTypeText = nullptr;
    engine::Label* description = nullptr;
    engine::SceneObject* nextLevel = nullptr;  // what the signs beside the stats mean
    engine::Label* hint = nullptr;

    engine::SceneObject* footer = nullptr;  // its buttons
    engine::Button* actionButton = nullptr;
    engine::Image* actionIcon = nullptr;
    engine::Label* actionText = nullptr;
    engine::Label* actionCost = nullptr;
    engine::Image* actionCostIcon = nullptr;

    ParkEntityDataInitializeInfo info;
    Action action = Action::None;
};

VIEW_ID(ParkEntityInfoView)

}  // namespace Kelvane::Orvo
