/*
 * Shows the cards of a query in rows and columns that scroll sideways, with no more widgets than
 * the window has needed so far. LayOut turns the collections from BuildMenuCards into cells with
 * fixed places; Reveal then ties widgets to the cells in the window and frees those whose cells
 * have left it. ShowCards starts a list, OnToggled folds parts in or out and lets the cards glide,
 * and OnLateUpdate keeps filling while the player scrolls. A widget knows its cell by its index,
 * with -1 for none, so after each LayOut these indexes must be cleared or matched anew before
 * Reveal reads them.
 */
#include "game/ParkEditor/BuildMenu/CardListPanel.h"

#include <algorithm>
#include <map>

#include "engine/animation/Tween.h"
#include "engine/core/PerRun.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/Cardulum/Views/CollectionButton.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/UI/Animations/PopAnim.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::CardListPanel, cardScrollRect, cardTemplate, collectionButton, emptyListText, cellSize, gap, edge, smallCardScale)

namespace Kelvane::Orvo {
namespace {

constexpr float GLIDE_SECONDS = 0.3f;
constexpr int NEW_CARDS_A_FRAME = 2;

// By the coaster's card. In the list of coasters all are open at first, in that of blueprints none.
engine::PerRun<std::map<std::string, bool>> openedCollections;
// The starting state holds only until OnToggled writes an entry for the coaster; from then on the
// entry decides.
bool IsOpen(const CardCollection& collection, SubCategoryEnum subCategory) {
    const auto found = openedCollections->find(collection.card->identificationName);
    return found == openedCollections->end() ? subCategory == SubCategoryEnum::Coaster : found->second;
}

}  // namespace

void CardListPanel::ShowCards(const CardListQuery& newQuery, Arrival arrival) {
    // Compared before the query is overwritten, or no list would ever count as another one.
    const bool isOtherList = !(query == newQuery);
    query = newQuery;
    LayOut();
    // LayOut has replaced the cells, so the old indexes mean nothing. The widgets themselves stay
    // and are filled again by Reveal.
    for (auto* const list : {&cards, &buttons})
        for (Shown& shown : *list) shown.cell = -1;
    // The same list shown again keeps its place, so a refresh doesn't throw the player back to the
    // start.
    if (isOtherList && arrival == Arrival::OneByOne) SetScrollPosition(0);
    pops = arrival == Arrival::OneByOne;
    SetShown(emptyListText, cells.empty() && query.filter != FilterEnum::None);
    Reveal(arrival != Arrival::OneByOne);
}
void CardListPanel::Clear() { ShowCards({}, Arrival::AtOnce); }

// ---- Places

void CardListPanel::LayOut() {
    const engine::RectTransform* const window = cardScrollRect->Viewport();
    cells.clear();
    nextColumn = nextRow = 0;
    // The last row needs no gap below it, so one gap is added before dividing. With a height of
    // 430, an edge of 10, a gap of 20, a scale of 1 and a pitch of 220, (430 - 10 + 20) / 220
    // gives 2 rows; without the added gap it would be 1. A very low window still gets one row.
    rowCount = std::max(1, static_cast<int32_t>((window->Height() - edge + gap * cardScale) / Pitch().y));
    if (query.filter != FilterEnum::None)
        for (const CardCollection& collection : BuildMenuCards::GetReorderedCards(query)) AddCollection(collection);
    // Cells are laid out column by column, so the last one stands in the last column.
    const int32_t columns = cells.empty() ? 0 : cells.back().column + 1;
    cardScrollRect->Content()->SetWidth(std::max(window->Width(), static_cast<float>(columns) * Pitch().x + edge));
}

// One that folds begins a column of its own, and so does what follows it.
void CardListPanel::AddCollection(const CardCollection& collection) {
    const bool folds = collection.canFold && !collection.smallCards.empty();
    if (folds) BeginColumn();
    AddCell({.card = collection.card});
    if (collection.smallCards.empty()) return;
    const bool isOpen = !folds || IsOpen(collection, query.subCategory);
    // The button cell carries the coaster's card too, to know whom it folds. A partCount of 0 or
    // more marks a cell as a button throughout the panel.
    if (folds) AddCell({.card = collection.card, .partCount = static_cast<int32_t>(collection.smallCards.size()), .isOpen = isOpen});
    if (isOpen) {
        std::map<const BaseCardData*, int32_t> copies;
        // The part has to be taken by reference, since its address tells whether it is the first,
        // which gets "=" instead of "+". A part listed twice gets copy 1 and copy 2, so its two
        // cells can be told apart.
        for (const auto& part : collection.smallCards)
            AddCell({.card = part,
                     .copy = ++copies[part.get()],
                     .sign = !folds                                    ? ""
                             : &part == &collection.smallCards.front() ? "="
                                                                       : "+",
                     .isSmall = true});
    }
    if (folds) BeginColumn();
}
void CardListPanel::BeginColumn() {
    // A column is left only if something stands in it. From row 2 of column 3 this goes to column
    // 4; a second call stays there, so no empty column arises between two folding collections.
    if (std::exchange(nextRow, 0) > 0) ++nextColumn;
}
void CardListPanel::AddCell(Cell cell) {
    cell.column = nextColumn;
    cell.row = nextRow++;
    // Wraps as soon as a column is full, so nextRow stays below rowCount.
    if (nextRow == rowCount) BeginColumn();
    cells.push_back(std::move(cell));
}
engine::Vector2 CardListPanel::PlaceOf(const Cell& cell) const {
    // The place is that of the middle of a card, counted from the top left with y going down, to
    // match the pivot and anchors set in GetFree.
    const engine::Vector2 middle = cellSize * (0.5f * cardScale) + engine::Vector2(edge), pitch = Pitch();
    return {middle.x + static_cast<float>(cell.column) * pitch.x, -middle.y - static_cast<float>(cell.row) * pitch.y};
}

// ---- What is seen

void CardListPanel::KeepShown(const std::vector<Cell>& before, float scrolledBy) {
    for (auto* const list : {&cards, &buttons})
        for (Shown& shown : *list) {
            if (shown.cell < 0) continue;
            const Cell& old = before[static_cast<size_t>(shown.cell)];
            // A card that stands in both layouts keeps its widget and glides to its new place; one
            // that has folded away gives its widget back.
            const auto found = std::ranges::find_if(cells, [&](const Cell& cell) { return cell.IsLike(old); });
            shown.cell = found == cells.end() ? -1 : static_cast<int32_t>(found - cells.begin());
            if (shown.cell < 0) continue;
            // Adding the scrolled distance keeps the card still on the screen at first. If the
            // scroll went from 300 to 200, a card at 500 starts from 400 and is seen at 200 both
            // times.
            const engine::Vector2 from = shown.rect->AnchoredPosition() + engine::Vector2(scrolledBy, 0), way = PlaceOf(*found) - from;
            // The tween holds the rect and not the Shown, since GetFree may move the list's
            // elements as it grows.
            engine::StartTween(*shown.rect, GLIDE_SECONDS, [rect = shown.rect, from, way](float share) {
                rect->SetAnchoredPosition(from + way * share);
            })->SetEase(engine::Ease::OutBack, 1);
            // Kept widgets don't pass through Fill again, so the button must learn its new state
            // here.
            if (found->partCount >= 0) shown.rect->Host().Get<CollectionButton>()->Show(found->partCount, found->isOpen);
        }
}

void CardListPanel::OnLateUpdate() { Reveal(false); }

// Widgets whose cells have left the window go to those that have come into it.
void CardListPanel::Reveal(bool allAtOnce) {
    // With no cells but some cards left the work goes on, as those cards still have to be hidden.
    if (cells.empty() && cards.empty()) return;
    const float left = GetScrollPosition(), right = left + cardScrollRect->Viewport()->Width(), pitch = Pitch().x;
    std::vector<bool> isShown(cells.size());
    for (auto* const list : {&cards, &buttons})
        for (Shown& shown : *list) {
            if (shown.cell >= 0) {
                // With a pitch of 100 and a window from 250 to 650, column 1 ends at 200 and is
                // freed, and so is column 7, which begins at 700.
                const float at = static_cast<float>(cells[static_cast<size_t>(shown.cell)].column) * pitch;
                if (at + pitch < left || at > right) shown.cell = -1;
            }
            if (shown.cell >= 0) isShown[static_cast<size_t>(shown.cell)] = true;
        }
    int made = 0;
    for (size_t i = 0; i < cells.size(); ++i) {
        const float at = static_cast<float>(cells[i].column) * pitch;
        if (isShown[i] || at + pitch < left) continue;
        // Cells are ordered by column, so the first one beyond the right edge ends the search.
        // Unless all are wanted at once, the remainder waits for the next frames, which spreads
        // the cost of filling.
        if (at > right || (!allAtOnce && made == NEW_CARDS_A_FRAME)) break;
        Fill(GetFree(cells[i].partCount >= 0), static_cast<int32_t>(i));
        ++made;
    }
    // Once a pass has nothing to fill, the arrival is over, and cards that scroll in later appear
    // without the pop.
    if (made == 0) pops = false;
    // Hiding comes last, so that a widget freed and refilled in the same pass isn't switched off
    // in between.
    for (auto* const list : {&cards, &buttons})
        for (const Shown& shown : *list) SetShown(shown.rect, shown.cell >= 0);
}

// A freed widget is used before a new one is copied. The returned reference holds only until the
// next call, as adding to the list may move its elements.
CardListPanel::Shown& CardListPanel::GetFree(bool isButton) {
    std::vector<Shown>& list = isButton ? buttons : cards;
    const auto found = std::ranges::find(list, -1, &Shown::cell);
    if (found != list.end()) return *found;
    const engine::SceneObject& original = isButton ? collectionButton->Host() : cardTemplate->Host();
    engine::SceneObject& made = engine::SceneObject::Copy(original, &cardScrollRect->Content()->Host());
    engine::RectTransform& rect = *made.Rect();
    rect.SetAnchors({0, 1}, {0, 1});
    rect.SetPivot({0.5f, 0.5f});
    rect.SetSize(cellSize);
    list.push_back({&rect, -1});
    return list.back();
}

// The widget may have shown another cell before, so whatever depends on the cell is set anew.
void CardListPanel::Fill(Shown& shown, int32_t index) {
    const Cell& cell = cells[static_cast<size_t>(index)];
    shown.cell = index;
    shown.rect->SetAnchoredPosition(PlaceOf(cell));
    shown.rect->Host().SetLocalScale(engine::Vector3(cardScale * (cell.isSmall ? smallCardScale : 1)));
    shown.rect->Host().SetActive(true);
    if (cell.partCount >= 0) {
        auto& button = *shown.rect->Host().Get<CollectionButton>();
        // The name is copied into the callback, because the cell it comes from is gone after the
        // next LayOut.
        button.onToggled = {this, [this, coaster = cell.card->identificationName](bool open) { OnToggled(coaster, open); }};
        return button.Show(cell.partCount, cell.isOpen);
    }
    auto& card = *shown.rect->Host().Get<BuildMenuCardUI>();
    card.inBuildMenu = card.isDraggable = true;
    card.parkEntity = parkEntity;
    card.shouldGreyedOutCard = BuildMenuCards::ShouldGreyOutCard(*cell.card);
    card.isBlueprintSubcard = cell.isSmall && query.subCategory == SubCategoryEnum::Blueprint;
    card.subcardCopy = cell.copy;
    card.isAmongItsKind = query.subCategory == SubCategoryEnum::Coaster || query.subCategory == SubCategoryEnum::Blueprint;
    card.sign = cell.sign;
    card.Initialize(cell.card);
    if (auto* const pop = shown.rect->Host().Get<PopAnim>(); pop && pops) {
        // The pop grows to the scale just set above, which is smaller for parts.
        pop->SetMaxScale(shown.rect->Host().LocalScale());
        pop->UpdatePosition();
        pop->Replay();
    }
}

void CardListPanel::OnToggled(const std::string& coaster, bool open) {
    // Opening one coaster folds up the others in the list, so at most one is open after that.
    if (open)
        for (const Cell& cell : cells)
            if (cell.partCount >= 0) (*openedCollections)[cell.card->identificationName] = false;
    (*openedCollections)[coaster] = open;
    // A copy is needed, since LayOut empties the cells that the widgets still refer to.
    const std::vector<Cell> before = cells;
    // The first cell with this name is the coaster's own card, because its button is added after
    // it.
    const auto card = std::ranges::find_if(before, [&](const Cell& cell) { return cell.card->identificationName == coaster; });
    const float offset = static_cast<float>(card->column) * Pitch().x - GetScrollPosition();
    LayOut();
    // The scroll is worked out first, as an argument, and KeepShown then makes up for it in each
    // widget's starting place.
    KeepShown(before, ScrollToCollection(coaster, offset));
    Reveal(true);
}
// The coaster stays where it was in the window as far as its parts fit in behind it, whatever folded up before it.
float CardListPanel::ScrollToCollection(const std::string& coaster, float offset) {
    // The run from the coaster to the last of its cells takes in the button, which has the same
    // card, and the small parts behind it.
    const auto card = std::ranges::find_if(cells, [&](const Cell& cell) { return cell.card->identificationName == coaster; });
    auto last = card;
    while (last + 1 != cells.end() && (last[1].isSmall || last[1].card == card->card)) ++last;
    const float width = static_cast<float>(last->column - card->column + 1) * Pitch().x;
    // In a window of 600, a collection of 4 columns of 100 leaves 200 of room. A coaster seen at
    // 350 is then moved to 200, so that its parts fit; one seen at 120 stays there.
    const float room = std::max(0.f, cardScrollRect->Viewport()->Width() - width), before = GetScrollPosition();
    SetScrollPosition(static_cast<float>(card->column) * Pitch().x - std::clamp(offset, 0.f, room));
    // SetScrollPosition may stop at an end of the list, so the distance really moved is returned,
    // not the one wished for.
    return GetScrollPosition() - before;
}

void CardListPanel::OnDisabled() {
    // The cells are kept, so the next Reveal fills the widgets again from the same layout.
    for (auto* const list : {&cards, &buttons})
        for (Shown& shown : *list) shown.cell = -1;
}

// The order is that of the widgets, which are reused, and not that of the cards in the list.
std::vector<BuildMenuCardUI*> CardListPanel::GetCardButtons() const {
    std::vector<BuildMenuCardUI*> seen;
    for (const Shown& shown : cards)
        if (shown.cell >= 0) seen.push_back(shown.rect->Host().Get<BuildMenuCardUI>());
    return seen;
}

// ---- Scrolling

BuildMenuCardUI* CardListPanel::ScrollToCard(const std::string& identificationName) {
    // Buttons carry the coaster's card as well and are passed over by their partCount.
    const auto found = std::ranges::find_if(
        cells, [&](const Cell& cell) { return cell.partCount < 0 && cell.card->identificationName == identificationName; });
    if (found == cells.end()) return nullptr;
    const float at = static_cast<float>(found->column) * Pitch().x, room = cardScrollRect->Viewport()->Width() - Pitch().x;
    // Scrolls only if the column isn't wholly in the window, and then brings it to the middle.
    // With a window of 500 and a pitch of 100 the room is 400, so a column at 900 leads to
    // position 700, with 200 free on either side.
    if (at < GetScrollPosition() || at > GetScrollPosition() + room) SetScrollPosition(std::max(0.f, at - room / 2));
    // The widget of the card may not exist until now, so everything in the window is filled before
    // the search.
    Reveal(true);
    for (BuildMenuCardUI* const card : GetCardButtons())
        if (card->Entity() == found->card) return card;
    return nullptr;
}

// The content moves left as the player scrolls right, hence the minus.
float CardListPanel::GetScrollPosition() const { return -cardScrollRect->Content()->AnchoredPosition().x; }
void CardListPanel::SetScrollPosition(float position) {
    engine::RectTransform& content = *cardScrollRect->Content();
    // Otherwise a list still gliding from a swipe would drift away from the place set here.
    cardScrollRect->StopMovement();
    // Kept at 0 or more, since clamp needs its upper bound not to lie below the lower one.
    const float last = std::max(0.f, content.Width() - cardScrollRect->Viewport()->Width());
    content.SetAnchoredPosition({-std::clamp(position, 0.f, last), content.AnchoredPosition().y});
}
void CardListPanel::SetScrollable(bool on) { cardScrollRect->SetHorizontal(on); }
// Rows and the content's width are worked out in LayOut, so the scale should be set before
// ShowCards.
void CardListPanel::SetCardScale(float scale) { cardScale = scale; }

}  // namespace Kelvane::Orvo
