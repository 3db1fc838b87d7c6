#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "game/Cardulum/Experts/ParkExpertTypes.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/ViewManager/BaseView.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class BadgeCounter;
class BuildMenuCardUI;
class ExpertSlot;
class ExpertsDetails;
class MainHudInfoBar;
class Timer;
class UISelectableButton;

enum class ParkExpertsViewMode : int32_t { MainScreen, Collection };

// The screen of the park experts: their slots, all their cards, and a free pack for a video.
class ParkExpertsView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    struct OpeningParameters {
        ParkExpertsViewMode viewMode = ParkExpertsViewMode::MainScreen;
        ExpertIdEnum expertId = ExpertIdEnum::None;  // whose details open with it
        bool openHelpPanel = false;
    };
    // Below the level for it, or where there are no experts, it only says so.
    static void Open(const OpeningParameters& parameters);

    void UpdateView(const engine::Data& data) override;
    void Close() override;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    void GoToMode(ParkExpertsViewMode mode);
    void OpenParkExpertsInfoPanel(ExpertIdEnum id);
    void UpdateSlotsVisuals();  // in the order of the day
    void UpdateCollectionCard(ExpertIdEnum id);
    void UpdateExpertsBadge();  // how many cards are new

protected:
    void OnCreated() override;
    void OnStarted() override;
    void OnDestroyed() override;
    void OnBackButtonPressedCallBack() override { Close(); }

private:
    void ShowSlots();
    void ShowCollection();
    void OnCollectionCardTapped(ExpertIdEnum id);
    void ShowAdArea();
    void WatchAd();
    void GoToShop();

    engine::Button* backButton = nullptr;
    engine::Button* infoButton = nullptr;
    engine::Button* shopButton = nullptr;
    UISelectableButton* mainTab = nullptr;
    UISelectableButton* collectionTab = nullptr;
    MainHudInfoBar* coinBar = nullptr;
    MainHudInfoBar* ticketBar = nullptr;
    BadgeCounter* newExpertsBadge = nullptr;
    engine::SceneObject* mainScreenContainer = nullptr;
    ExpertSlot* slotTemplate = nullptr;
    engine::SceneObject* collectionContainer = nullptr;
    BuildMenuCardUI* collectionCardTemplate = nullptr;
    ExpertsDetails* details = nullptr;
    engine::Button* freeCardButton = nullptr;
    engine::SceneObject* adIsReady = nullptr;
    engine::Label* adTimer = nullptr;
    engine::Image* giftIcon = nullptr;
    std::string noAdAvailableMessageKey;

    OpeningParameters parameters;
    std::vector<engine::Ref<ExpertSlot>> slots;
    std::map<ExpertIdEnum, engine::Ref<BuildMenuCardUI>> collection;
    std::shared_ptr<Timer> adCountDown;
};

}  // namespace Kelvane::Orvo
