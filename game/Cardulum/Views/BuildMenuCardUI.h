#pragma once
#include <string>

#include "engine/core/Callback.h"
#include "engine/ui/UiEvents.h"
#include "game/Cardulum/Views/MainCardUI.h"

namespace Kelvane::Orvo {

enum class CoasterColorPartFilters : int32_t;

// A card of the build menu and of menus like it. Pressed it lifts, dragged up out of the menu it is built, tapped it opens large.
class BuildMenuCardUI : public MainCardUI, public engine::IPressHandler, public engine::IClickHandler, public engine::IDragHandler {
public:
    REFLECTED;
    using ClickCallback = engine::Callback<const std::shared_ptr<BaseCardData>&>;

    // In place of building and opening: the card is one to choose, such as a colour.
    void SetClickCallback(ClickCallback callback) { clickCallback = std::move(callback); }
    void UpdateCard();  // shows the same card anew
    // The cards that give an entity its own colours or its own look back
    void InitializeDefaultColor(ParkEntity& entity, CoasterColorPartFilters part);
    void RefreshDefaultColorIcon(const ParkEntity& entity, CoasterColorPartFilters part);
    void RefreshDefaultSkinIcon(const ParkEntity& entity);

    // The tutorial has this one built first: no other can be dragged, and none be opened. Empty: all can.
    static void ForceEntityToBuild(const std::string& identificationName);

    void UI_ButtonTapped() override;
    void OnPointerDown(const engine::PointerEvent& event) override;
    void OnPointerUp(const engine::PointerEvent& event) override;
    void OnPointerClick(const engine::PointerEvent&) override { UI_ButtonTapped(); }
    bool TakesDrag(engine::Vector2 movement) const override;  // upwards; sideways the list moves
    void OnDrag(const engine::PointerEvent& event) override;

    // Of a blueprint's part
    int32_t subcardCopy = 0;  // so many of this card are needed
    std::string sign;         // before it, such as "+" between the parts of a coaster

    bool isAmongItsKind = false;  // its list says already to which type of coaster it belongs

protected:
    void ShowCard(const CardShowing& how) override;
    void InitializeCoasterBlueprintPEButtonData(const BlueprintCoasterData& blueprint, bool isOpeningCard) override;

private:
    void ShowOwnedHeader();
    void ShowForLandmark();
    void Lift(bool up);
    void DragOut(engine::Vector2 screenPoint);
    bool IsAffordable() const;  // else it leads to the shop
    void UseBlueprint(const BlueprintCoasterData& blueprint, bool dragged);
    void OpenLarge();

    engine::SceneObject* marks = nullptr;  // the type of coaster, and which part of it
    engine::SceneObject* headerOwnedParent = nullptr;
    engine::Image* headerOwnedCheckmark = nullptr;
    engine::Image* headerOwnedXmark = nullptr;
    engine::SceneObject* yellowSashParent = nullptr;
    engine::Label* yellowSashText = nullptr;
    engine::Label* creationTime = nullptr;
    engine::SceneObject* mysteryCard = nullptr;
    engine::Label* mysteryCardDescription = nullptr;
    engine::Label* signText = nullptr;

    ClickCallback clickCallback;
    bool wasDraggedOut = false;  // by the finger that is still on it
};

}  // namespace Kelvane::Orvo
