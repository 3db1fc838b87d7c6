#pragma once
#include <deque>
#include <string>

#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class CardListPanel;
class CategoryButton;
class ParkEntity;

// The blueprints for a placed coaster: tries one out on it, keeps it or takes it back, and saves the coaster's own track as another. Opens
// with the coaster. Whoever closes it takes the trial back.
class BlueprintsSelectionView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    enum class SelectedCategoryEnum : int32_t { Basic, Custom };

    bool HasChanged() const;  // the coaster has a blueprint on trial

    using BaseView::TransitionIn;
    bool TransitionIn(const engine::Data& data) override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;
    void SetCategoryAndRefresh(SelectedCategoryEnum category);
    static bool HasAPremadeBlueprint(CoasterTypeEnum coasterType);
    void EnqueueMessage(const std::string& key);  // one after the other, none twice in a row

    void UI_SaveBlueprint();
    void UI_Accept();
    void UI_Cancel();
    void UI_ShowEmptySlotMessage();

private:
    void OnBackButtonPressedCallBack() override { UI_Cancel(); }
    void Refresh();
    engine::Task<> ShowMessages();

    engine::Button* saveButton = nullptr;
    engine::Button* acceptButton = nullptr;
    engine::Button* closeButton = nullptr;
    engine::SceneObject* customSlot = nullptr;  // invites to save a first one
    CategoryButton* basicCategoryButton = nullptr;
    CategoryButton* customCategoryButton = nullptr;
    engine::Label* suggestedActionText = nullptr;
    CardListPanel* cardList = nullptr;

    engine::Ref<ParkEntity> coasterEntity;
    SelectedCategoryEnum selectedCategory = SelectedCategoryEnum::Basic;
    std::deque<std::string> queuedMessages;
    engine::TaskHandle messages;
};

VIEW_ID(BlueprintsSelectionView)

}  // namespace Kelvane::Orvo
