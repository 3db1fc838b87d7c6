#pragma once
#include <memory>

#include "game/CoasterBuilder/Views/SpecialInsertSelectionViewTypes.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Image;
class Label;
class Template;
}  // namespace engine

namespace Kelvane::Orvo {

class CoasterBrick;
class ParkEntity;
struct BaseCardData;

// A row of the player's cards for the coaster under construction: special inserts, trains or stations.
class SpecialInsertSelectionView final : public BaseView {
public:
    REFLECTED;
    static void OpenView(ParkEntity& coaster, ViewCardType viewCardType);
    static void RefreshView();  // shows the same cards anew, if it is open
    static void CloseView();    // the builder's buttons are back

    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;
    void UI_CloseView() { CloseView(); }

private:
    struct Choice {
        engine::Ref<ParkEntity> coaster;
        ViewCardType viewCardType{};
        bool operator==(const Choice&) const = default;
    };
    void OnBackButtonPressedCallBack() override;
    bool AddPart(const CoasterBrick& brick, const std::shared_ptr<BaseCardData>& card, bool isChosen);
    void AddCard(const std::shared_ptr<BaseCardData>& card, bool isChosen);

    engine::Label* title = nullptr;
    engine::Image* titlePicture = nullptr;
    engine::RectTransform* listContentParent = nullptr;
    engine::SceneObject* listContent = nullptr;
    std::shared_ptr<engine::Template> buildCard;
};

VIEW_ID(SpecialInsertSelectionView)

}  // namespace Kelvane::Orvo
