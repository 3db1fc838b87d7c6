#pragma once
#include <string>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/ParkEditor/BuildMenu/BuildMenuCards.h"

namespace engine {
class Label;
class RectTransform;
class ScrollView;
}  // namespace engine

namespace Kelvane::Orvo {

class BuildMenuCardUI;
class CollectionButton;
class ParkEntity;

// The cards in the build menu and in the choice of blueprints, in columns that go on to the right. The parts of a coaster fold out behind
// its card, one coaster at a time; what is open stays so for the whole run. There are only as many widgets as fit into the window: those
// that leave it on one side come back on the other as other cards.
class CardListPanel final : public engine::Component {
public:
    REFLECTED;
    enum class Arrival { OneByOne, AtOnce };

    // In place of what is shown or still arriving. An empty list says so.
    void ShowCards(const CardListQuery& query, Arrival arrival = Arrival::OneByOne);
    void Clear();
    std::vector<BuildMenuCardUI*> GetCardButtons() const;                  // those that can be seen
    BuildMenuCardUI* ScrollToCard(const std::string& identificationName);  // or none

    float GetScrollPosition() const;  // the left edge of the cards
    void SetScrollPosition(float position);
    void SetScrollable(bool on);
    void SetCardScale(float scale);

    engine::Ref<ParkEntity> parkEntity;  // the coaster that a blueprint is chosen for, or none

private:
    // A place in the list: for a card, or for the button that folds the collection of the card before it.
    struct Cell {
        std::shared_ptr<BaseCardData> card;
        int32_t column = 0, row = 0;
        int32_t partCount = -1;  // of the collection; -1: it is a card
        int32_t copy = 0;        // of a part: it is needed for the so many-th time
        const char* sign = "";   // of a part that folds out: the coaster "=" its first part "+" the others
        bool isSmall = false, isOpen = false;
        bool IsLike(const Cell& other) const {
            return card == other.card && copy == other.copy && (partCount < 0) == (other.partCount < 0);
        }
    };
    // What is seen of a cell: a card or a button. It sleeps while it has none.
    struct Shown {
        engine::RectTransform* rect = nullptr;
        int32_t cell = -1;
    };

    void OnLateUpdate() override;
    void OnDisabled() override;
    void LayOut();
    void AddCollection(const CardCollection& collection);
    void BeginColumn();
    void AddCell(Cell cell);
    // Those of the same cards glide to their new places, after the list has moved by so much below them.
    void KeepShown(const std::vector<Cell>& before, float scrolledBy);
    float ScrollToCollection(const std::string& coaster, float offset);  // answers by how much
    void Reveal(bool allAtOnce);
    Shown& GetFree(bool isButton);
    void Fill(Shown& shown, int32_t cell);
    void OnToggled(const std::string& coaster, bool open);
    engine::Vector2 PlaceOf(const Cell& cell) const;
    engine::Vector2 Pitch() const { return (cellSize + engine::Vector2(gap)) * cardScale; }

    engine::ScrollView* cardScrollRect = nullptr;
    BuildMenuCardUI* cardTemplate = nullptr;
    CollectionButton* collectionButton = nullptr;  // the template of them
    engine::Label* emptyListText = nullptr;
    engine::Vector2 cellSize{190, 228};
    float gap = 14, edge = 12, smallCardScale = 0.9f;  // badges reach over the edge

    CardListQuery query;
    std::vector<Cell> cells;
    std::vector<Shown> cards, buttons;
    int32_t rowCount = 1, nextColumn = 0, nextRow = 0;
    float cardScale = 1;
    bool pops = false;  // what comes now has just arrived
};

}  // namespace Kelvane::Orvo
