#pragma once
#include <string>

#include "engine/core/Callback.h"
#include "game/Cardulum/Views/MainCardUI.h"
#include "game/Core/Events/IEventObserver.h"

namespace Kelvane::Orvo {

enum class CoasterColorPartFilters : int32_t;

// A card of the build menu and of menus like it. Pressed it lifts, dragged up out of the menu it is built, tapped it opens large.
class BuildMenuCardUI : public MainCardUI, public IEventObserver {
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

    void UI_ButtonTapped() override;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    // Of a blueprint's part
    int32_t subcardCopy = 0;  // so many of this card are needed
    bool isfolded = false;

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnDestroyed() override;
    void ShowCard(const CardShowing& how) override;
    void InitializeCoasterBlueprintPEButtonData(const BlueprintCoasterData& blueprint, bool isOpeningCard) override;
    bool IsHeldBackByTutorial() const;  // it has another card built first

private:
    void OnScreenInputOnUIHandler(engine::SceneObject& touched, engine::Vector2 position);
    void OnDragHandler(engine::Vector2 prevDragPos, engine::Vector2 curDragPos);
    void Release();
    engine::Task<> Lift();
    bool TryDragOut(engine::Vector2 screenPoint);
    void UseBlueprint(bool dragged);

    engine::SceneObject* headerOwnedParent = nullptr;
    engine::Image* headerOwnedCheckmark = nullptr;
    engine::Image* headerOwnedXmark = nullptr;
    engine::SceneObject* yellowSashParent = nullptr;
    engine::Label* yellowSashText = nullptr;
    engine::Label* creationTime = nullptr;
    engine::SceneObject* mysteryCard = nullptr;
    engine::Label* mysteryCardDescription = nullptr;

    ClickCallback clickCallback;
    std::string forcedEntityToBuild;  // by the tutorial
    bool isDown = false;              // held; only one card is at a time
    engine::TaskHandle lifting;
};

}  // namespace Kelvane::Orvo
