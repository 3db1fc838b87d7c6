#pragma once
#include <cstdint>
#include <memory>
#include <string_view>

#include "engine/core/Vectors.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/HUD/CurrencyCelebrationController.h"
#include "game/HUD/HideableHUDElement.h"
#include "game/Player/WalletTypes.h"

namespace engine {
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

struct WalletTransactionEventData;

// One value at the top of a screen: its icon, its number and whether it rises or falls. Elsewhere than on the main HUD it may follow the
// wallet by itself: what is paid goes at once, what comes in is counted once a purchase has been shown.
class MainHudInfoBar final : public HideableHUDElement, public IEventObserver {
public:
    REFLECTED;
    void SetValueText(std::string_view text);
    void SetIcon(std::shared_ptr<engine::Picture> sprite);
    void SetAudioClip(std::shared_ptr<engine::SoundClip> audioClip);  // heard when money arrives
    void SetArrowsState(bool isIncreasing, bool forceDisabled = false);

    // False while it counts, waits, or somebody else animates a payment. Then it neither counts anew nor is written.
    bool CanUpdateValue() const;
    void StartRefreshLerpCurrency(uint64_t lastCurrency, uint64_t newCurrency, CountWait wait, engine::Callback<> onLerpCurrencyDone = {});
    void On2DVFXStarted();                              // the flying reward has arrived
    engine::Vector3 GetDestinationPositionVFX() const;  // where rewards fly to: its icon

    // Of one that follows the wallet
    void RefreshCurrenciesIfNeeded();
    void HandleWalletEvent(const WalletTransactionEventData& transaction);
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnStarted() override;

private:
    CurrencyCelebrationController& Counter();

    engine::Image* icon = nullptr;
    engine::Label* displayValue = nullptr;
    engine::SceneObject *greenArrow = nullptr, *redArrow = nullptr;
    bool isManagingSelf = false;
    CurrencyTypeEnum currencyType = CurrencyTypeEnum::Coin;

    std::shared_ptr<CurrencyCelebrationController> celebrationController;
    uint64_t previousValue = 0;  // that it last counted to
    bool shouldUpdateCurrencyValues = false;
};

}  // namespace Kelvane::Orvo
