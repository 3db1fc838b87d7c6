#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/ParkEditor/BuildMenu/BuildMenuCards.h"

namespace engine {
class Label;
class ScrollView;
}  // namespace engine

namespace Kelvane::Orvo {

class BuildMenuCardUI;
class CollectionButton;
class ParkEntity;

// The row of cards in the build menu and in the choice of blueprints. The parts of a coaster fold out behind its card, one coaster at a time;
// what is open stays so for the whole run. Widgets are used again for other cards.
class CardListPanel final : public engine::Component {
public:
    REFLECTED;
    enum class Arrival { OneByOne, AtOnce, Gliding };

    // In place of what is shown or still arriving. An empty list says so.
    void ShowCards(const CardListQuery& query, Arrival arrival = Arrival::OneByOne);
    void Clear();
    const std::vector<BuildMenuCardUI*>& GetCardButtons() const { return cardButtons; }

    float GetScrollPosition() const;  // the left edge of the cards
    void SetScrollPosition(float position);
    void SetScrollable(bool on);
    void SetCardScale(float scale);

    engine::Ref<ParkEntity> parkEntity;  // the coaster that a blueprint is chosen for, or none

private:
    engine::Task<> PlaceCards(std::vector<CardCollection> cards, Arrival arrival);
    void OnCollectionOpened(CollectionButton& button);  // closes the one before

    engine::ScrollView* cardScrollRect = nullptr;
    BuildMenuCardUI* cardTemplate = nullptr;
    CollectionButton* collectionButton = nullptr;  // the template of them
    engine::Label* emptyListText = nullptr;
    std::vector<BuildMenuCardUI*> cardButtons;
    std::vector<CollectionButton*> coasterCollectionButtons;
    CardListQuery query;
    engine::TaskHandle placing;
};

}  // namespace Kelvane::Orvo
