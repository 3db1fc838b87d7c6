#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "game/Corporations/CorpRecords.h"
#include "game/UI/Widgets/FilterGroup.h"

namespace engine {
class Button;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class CorpCardDonationBubble;
class Countdown;
class RowList;
struct CorpCardRequest;

enum class CardDonationFilter : uint32_t { None = 0, CommonCards = 1, RareCards = 2, EpicCards = 4, PossibleDonations = 8 };

// The card requests on the corporation's page, and the button for one's own. Leaving it sends what was given.
class CorpCardDonations final : public engine::Component {
public:
    REFLECTED;
    void Request(const CorpCardRequest& request);  // the card was chosen in the park
    void UI_CreateRequest();
    void UI_ToggleFilterPanel();
    void UI_ToggleFilter(CardDonationFilter filter);

private:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void AskRequests();
    void ShowRequests(const std::vector<TradeRequestItemData>& requests);
    void FillFilters();
    void OnFulfilled(CorpCardDonationBubble& bubble);
    void OfferToPay();
    void ChooseCard();  // leads into the park, with CorpCardDonationView over it
    void RefreshRequestButton();

    RowList* requests = nullptr;
    engine::SceneObject* noRequestsPanel = nullptr;
    engine::Button* requestButton = nullptr;
    engine::Label* requestButtonText = nullptr;
    engine::SceneObject* requestCostImage = nullptr;
    Countdown* requestTimer = nullptr;                // until it is free again
    engine::SceneObject* epicWeekendPanel = nullptr;  // epic cards can be asked for now
    engine::Button* filterButton = nullptr;
    engine::SceneObject* filterPanel = nullptr;
    FilterButton *commonFilter = nullptr, *rareFilter = nullptr, *epicFilter = nullptr, *possibleFilter = nullptr;
    std::unique_ptr<FilterGroup<CardDonationFilter>> filters;
};

}  // namespace Kelvane::Orvo
