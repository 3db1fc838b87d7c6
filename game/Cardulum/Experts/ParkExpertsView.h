#pragma once
#include <cstdint>
#include <map>
#include <vector>

#include "game/Cardulum/Experts/ParkExpertTypes.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

class BuildMenuCardUI;
class CategoryButton;
class ExpertSlot;
class ExpertsDetails;
class MainHudInfoBar;

enum class ParkExpertsViewMode : int32_t { MainScreen, Collection };

// The screen of the park experts: their slots, and all their cards.
class ParkExpertsView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    struct OpeningParameters {
        ParkExpertsViewMode viewMode = ParkExpertsViewMode::MainScreen;
        ExpertIdEnum expertId = ExpertIdEnum::None;  // whose details open with it
        bool openHelpPanel = false;
        bool operator==(const OpeningParameters&) const = default;
    };
    // Below the level for it, or where there are no experts, it only says so.
    static void Open(const OpeningParameters& parameters);

    using BaseView::TransitionIn;
    bool TransitionIn(const engine::Data& data) override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    void GoToMode(ParkExpertsViewMode mode);
    void OpenParkExpertsInfoPanel(ExpertIdEnum id);
    void UpdateSlotsVisuals();  // in the order of the day
    void UpdateCollectionCard(ExpertIdEnum id);
    void UpdateExpertsBadge();  // how many cards are new

private:
    void OnBackButtonPressedCallBack() override { Close(); }
    void ShowSlots();
    void ShowCollection();
    void ShowHelp();

    engine::Button* backButton = nullptr;
    engine::Button* infoButton = nullptr;
    engine::Button* shopButton = nullptr;
    CategoryButton* mainTab = nullptr;
    CategoryButton* collectionTab = nullptr;
    MainHudInfoBar* coinBar = nullptr;
    MainHudInfoBar* ticketBar = nullptr;
    engine::SceneObject* mainScreenContainer = nullptr;
    ExpertSlot* slotTemplate = nullptr;
    engine::SceneObject* collectionContainer = nullptr;
    BuildMenuCardUI* collectionCardTemplate = nullptr;
    ExpertsDetails* details = nullptr;
    engine::SceneObject* gift = nullptr;  // a free pack for a video

    std::vector<engine::Ref<ExpertSlot>> slots;
    std::map<ExpertIdEnum, engine::Ref<BuildMenuCardUI>> collection;
};

VIEW_ID(ParkExpertsView)

}  // namespace Kelvane::Orvo
