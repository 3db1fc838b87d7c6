#pragma once
#include <string>

#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/ParkEditor/ParkEntitySelectionViewTypes.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

class CardListPanel;
class CategoryStrip;
class ParkEntitySelectionAnchorCard;
enum class TutorialRequest : int32_t;
struct BaseCardData;
struct BuildMenuFilter;

// What the build menu is told from outside. Of the three places only the one that the type names counts.
struct SelectionViewUpdate {
    SelectionViewUpdateType type{};
    CategoryEnum category{};
    SubCategoryEnum subCategory{};
    FilterEnum filter{};
    bool isEmpty = false;  // there is no card behind it
};

// The build menu: tabs, and the cards behind them. In the edit mode it offers what is in the box, and landmarks take their cards from it.
// What it shows is the park's BuildMenuSelection.
class ParkEntitySelectionView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    // ---- These also work while it is closed
    static bool IsIncluded(const BaseCardData& card);  // the menu shows it
    static void SetNeedCardsReorderingNextTime();
    static void SetNeedRedBadgesComputationNextTime();
    static void AddRedBadges(const BaseCardData& card, int count);
    // Opens the menu there, or leads an open one there.
    static void OpenAt(CategoryEnum category, SubCategoryEnum subCategory = {}, FilterEnum filter = {});
    static void RefreshIfOpen();
    static void RevertParkToNormalState();  // the menu was left, or something is being built from it

    // ---- An empty one is refused with a word.
    void SetCategory(CategoryEnum category, bool isEmpty);
    void SetSubCategory(SubCategoryEnum subCategory, bool isEmpty);
    void SetFilter(FilterEnum filter, bool isEmpty);
    void Refresh(bool withoutDelay = false);

    void UI_BackButton();  // from the filters to the sub-categories
    void UI_CancelButton();
    void UI_ToggleFilterUpgrade();

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;  // a SelectionViewUpdate
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void OnBackButtonPressedCallBack() override;
    void OnCreated() override;
    void OnDestroyed() override;
    void ComputeDefaultFilter();
    void Choose(const BuildMenuFilter& row, bool isEmpty);
    void ShowStrips();
    void ShowCards(bool withoutDelay);
    void RefreshAnchorCard();
    void ShowModeLook();
    void ApplyCardSize();
    void ForceEntityToBuild(const std::string& card);

    CategoryStrip* categories = nullptr;
    CategoryStrip* subCategories = nullptr;
    CategoryStrip* filters = nullptr;
    CardListPanel* cards = nullptr;
    ParkEntitySelectionAnchorCard* anchorCard = nullptr;
    engine::Button* backButton = nullptr;
    engine::Button* closeButton = nullptr;
    engine::Button* upgradeFilter = nullptr;
    engine::SceneObject* upgradeFilterOn = nullptr;
    engine::Label* chooseTitle = nullptr;  // over the sub-categories
    engine::Label* modeTitle = nullptr;    // where the cards are not to be built
    // By the size of the cards that the player has chosen
    float smallCardSize = 0.66f, normalCardSize = 1, LargeCardSize = 1.4f;
    bool isForcedToBuildSpecificEntity = false;  // by the tutorial: nothing else can be chosen
};

VIEW_ID(ParkEntitySelectionHUDView)

}  // namespace Kelvane::Orvo
