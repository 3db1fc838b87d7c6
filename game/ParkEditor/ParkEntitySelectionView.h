#pragma once
#include <memory>
#include <string>

#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/ParkEditor/ParkEntitySelectionViewTypes.h"
#include "game/ViewManager/BaseView.h"

namespace engine {
class Image;
class Picture;
class RectTransform;
class Toggle;
}  // namespace engine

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

// The build menu: tabs, and the cards behind them. In the edit mode it offers what is in the box, and landmarks take their cards from it. What
// it shows is the park editor's buildMenuSelection.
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
    void Refresh(bool animate = false, bool withoutDelay = false);
    void RefreshImmediate(bool animate) { Refresh(animate, true); }

    void UI_BackButton();  // from the filters to the sub-categories
    void UI_CancelButton();
    void UI_ToggleFilterUpgrade();

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;  // a SelectionViewUpdate
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;
    void HandleTutorialRequest(TutorialRequest request);

private:
    void OnBackButtonPressedCallBack() override { UI_CancelButton(); }
    void OnCreated() override;
    void ComputeDefaultFilter();
    void ShowCategory();
    void ShowSubCategory();
    void ShowFilter();
    static bool IsFilterEmpty(CategoryEnum category, SubCategoryEnum subCategory, FilterEnum filter);
    static std::shared_ptr<engine::Picture> GetImage(const std::string& icon);
    void ComputeRedBadge();  // shows the counts on all tabs
    void RefreshAnchorCard();
    void ShowModeLook();
    void OnOrientationChange();  // leaves room beside a notch
    bool OfferMissedSeason();

    CategoryStrip* categories = nullptr;
    CategoryStrip* subCategories = nullptr;
    CategoryStrip* filters = nullptr;
    CardListPanel* cards = nullptr;
    ParkEntitySelectionAnchorCard* anchorCard = nullptr;
    engine::SceneObject* backButton = nullptr;
    engine::Toggle* upgradeToggle = nullptr;
    engine::Image* menuIcon = nullptr;
    engine::RectTransform* cardArea = nullptr;
    // By the size of the cards that the player has chosen
    float smallCardSize = 1, normalCardSize = 1, LargeCardSize = 1, BuildMenuSize = 700;
    float SmallCardListBottomOffset = 400, NormalCardListBottomOffset = 400, LargeCardListBottomOffset = 400;
    bool isForcedToBuildSpecificEntity = false;  // by the tutorial: nothing else can be chosen
};

}  // namespace Kelvane::Orvo
