// The moments of cards: packs, upgrades and trades, the experts, and the landmarks that give cards.
#include "engine/animation/Animator.h"
#include "engine/ui/RectTransform.h"
#include "tests/game/ViewManager/GalleryCards.h"
#include "tests/game/ViewManager/GalleryTest.h"

namespace Kelvane::Orvo::Gallery {
namespace {

struct Drawn {
    const char *name, *picture, *rarity, *level, *amount, *copies;
    float share;
};
constexpr Drawn PACK[] = {
    {"Red Comet", "RideCoaster", "legendary", "1", "1 / 2", "×1", 0.5f},
    {"Drop Tower", "RideTower", "epic", "2", "2 / 4", "×2", 0.5f},
    {"Swing Ship", "RideShip", "rare", "3", "7 / 8", "×2", 0.88f},
    {"Big Wheel", "RideWheel", "rare", "4", "3 / 8", "×1", 0.38f},
    {"Fountain", "DecoFountain", "rare", "3", "9 / 10", "×3", 0.9f},
    {"Merry-Go-Round", "RideCarousel", "common", "7", "14 / 20", "×4", 0.7f},
    {"Teacups", "RideCups", "common", "5", "18 / 20", "×2", 0.9f},
    {"Burger Barn", "StandBurger", "common", "6", "6 / 12", "×5", 0.5f},
    {"Ice Palace", "StandIce", "common", "8", "11 / 30", "×3", 0.37f},
    {"Apple Tree", "DecoTree", "common", "9", "25 / 50", "×6", 0.5f},
};
struct Hired {
    const char *name, *picture, *rarity, *level, *icon, *value, *stateIcon, *state;
};
constexpr Hired EXPERTS[] = {
    {"Captain Whirl", "ExpertRide", "epic", "4", "Excitement", "+15%", "Clock", "2h 14m"},
    {"Chef Basil", "ExpertRestaurant", "rare", "3", "Coin", "+20%", "Rest", "0h 48m"},
    {"Dot Teddington", "ExpertShop", "common", "6", "Coin", "+10%", "", "Available"},
    {"Rusty Bolt", "ExpertMaintenance", "common", "5", "Service", "+25%", "", "Available"},
    {"Penny Counts", "ExpertStorage", "rare", "2", "Dollar", "+30%", "", "Available"},
    {"Loopy Lou", "ExpertThrill", "legendary", "1", "Intensity", "+12%", "", "Available"},
};

class GalleryCardsTest : public GalleryTest {
protected:
    static void Fill(CardParent& card, const Drawn& drawn) {
        OpeningCardUI& front = *card.openingCardUI;
        front.cardName->SetText(drawn.name);
        front.level->SetText(drawn.level);
        front.parkEntityIcon->SetPicture(Icon(drawn.picture));
        front.back->SetColor(ColorOf(drawn.rarity));
        front.amount->SetText(drawn.amount);
        front.bar->SetProgressBarFill(drawn.share);
        card.cardCounter->SetText(drawn.copies);
        if (drawn.copies == std::string_view("×1")) Translate(card.cardCounterLabel->Host(), "view__card_pack__text__received_singular");
    }
    // What the expert's card has of its own is found by name: the code of the game has fields for it.
    static void Fill(engine::SceneObject& card, const Hired& hired) {
        const auto find = [&](std::string_view name) -> engine::SceneObject& {
            std::vector<engine::SceneObject*> open{&card};
            for (size_t i = 0; i < open.size(); ++i) {
                if (open[i]->Name() == name) return *open[i];
                std::ranges::copy(open[i]->Children(), std::back_inserter(open));
            }
            throw std::runtime_error(std::string(name) + " is missing");
        };
        find("cardName").Get<engine::Label>()->SetText(hired.name);
        find("parkExpertIcon").Get<engine::Image>()->SetPicture(Icon(hired.picture));
        find("back").Get<engine::Image>()->SetColor(ColorOf(hired.rarity));
        find("level").Get<engine::Label>()->SetText(hired.level);
        find("statIcon").Get<engine::Image>()->SetPicture(Icon(hired.icon));
        find("statValue").Get<engine::Label>()->SetText(hired.value);
        find("currentStateImage").SetActive(*hired.stateIcon);
        if (*hired.stateIcon) find("currentStateImage").Get<engine::Image>()->SetPicture(Icon(hired.stateIcon));
        find("currentStateText").Get<engine::Label>()->SetText(hired.state);
    }
    static void TurnOver(CardParent& card, const char* state, engine::SceneObject* effects) {
        card.animator->Play(state);
        card.cardHighlight->SetActive(true);
        if (effects) effects->SetActive(true);
    }
};

TEST_F(GalleryCardsTest, PackOpening) {
    Draw("PackOpening", [&] {
        const auto& view = *Show("CardOpening", "Ceremony/").Get<CardOpening>();
        for (int i = 1; i < 5; ++i) {  // those that wait, and those that were turned over before
            for (const int side : {-1, 1}) {
                engine::SceneObject& card = Another(view.cardPrefab->Host());
                card.SetSiblingIndex(0);
                const float away = static_cast<float>(i);
                card.Rect()->SetAnchoredPosition({static_cast<float>(side) * (322 + 30 * away), -34 - 5 * away * away});
                card.SetLocalEulerAngles({0, 0, static_cast<float>(-side) * (2 + 4 * away)});
                card.SetLocalScale(engine::Vector3(0.72f, 0.72f, 0.72f));
                auto& parent = *card.Get<CardParent>();
                parent.cardCounterParent->Host().SetActive(false);
                parent.cardBadge->SetActive(false);
                parent.packCounter->SetText("9");
                Fill(parent, PACK[1 + i]);
                parent.face->SetActive(side < 0);
                parent.backSide->SetActive(side > 0);
                if (side < 0) parent.animator->Play("anim_cardReveal_Common");
            }
        }
        view.cardPrefab->Host().SetSiblingIndex(0);  // its light is behind all others
        Fill(*view.cardPrefab, PACK[0]);
        TurnOver(*view.cardPrefab, "anim_cardReveal_Epic", view.cardPrefab->legendaryEffects);
    });
}
TEST_F(GalleryCardsTest, PackRecap) {
    Draw("PackRecap", [&] {
        const auto& view = *Show("CardOpening", "Ceremony/").Get<CardOpening>();
        for (const Drawn& drawn : PACK) {
            auto& card = *Another(view.cardPrefab->Host(), &view.recap->Content()->Host()).Get<CardParent>();
            Fill(card, drawn);
            card.cardBadge->SetActive(&drawn == PACK || &drawn == &PACK[6]);
            card.animator->Play("anim_cardReveal_Common");
        }
        view.cardGroup->SetActive(false);
        view.textParent->SetActive(false);
        view.skipButton->Host().SetActive(false);
        view.recap->Host().SetActive(true);
        view.okButton->Host().SetActive(true);
    });
}
TEST_F(GalleryCardsTest, Upgrade) {
    Draw("CardUpgrade", [&] { Show("CardUpgrade", "Ceremony/"); });
}
TEST_F(GalleryCardsTest, Trade) {
    Draw("CardTrade", [&] {
        CardParent& card = *Show("CardTrade", "Ceremony/").Get<CardTrade>()->cardPrefab;
        Fill(card, PACK[1]);
        TurnOver(card, "anim_cardRevealTrade_Epic", card.epicEffects);
    });
}
TEST_F(GalleryCardsTest, Experts) {
    Draw("Experts", [&] {
        const auto& view = *Show("ParkExpertsView").Get<ParkExpertsView>();
        ExpertSlot& taken = *view.slotTemplate;
        for (const bool isFree : {false, true}) {
            engine::SceneObject& copy = Another(taken.Host());
            copy.SetSiblingIndex(1);
            const auto& slot = *copy.Get<ExpertSlot>();
            slot.cardObject->SetActive(false);
            slot.plusIcon->SetActive(isFree);
            slot.costPrice->Host().Parent()->SetActive(!isFree);
        }
    });
}
TEST_F(GalleryCardsTest, ExpertsCollection) {
    Draw("ExpertsCollection", [&] {
        const auto& view = *Show("ParkExpertsView").Get<ParkExpertsView>();
        for (const Hired& hired : EXPERTS) Fill(Another(view.collectionCardTemplate->Host()), hired);
        view.collectionCardTemplate->Host().SetActive(false);
        view.mainScreenContainer->SetActive(false);
        view.collectionContainer->SetActive(true);
        view.mainTab->Host().Get<engine::Image>()->SetColor(engine::Color::WHITE);
        view.collectionTab->Host().Get<engine::Image>()->SetColor(ColorOf("sun"));
    });
}
TEST_F(GalleryCardsTest, ExpertDetails) {
    Draw("ExpertDetails", [&] { Show("ParkExpertsView").Get<ParkExpertsView>()->details->Host().SetActive(true); });
}
TEST_F(GalleryCardsTest, Mall) {
    Draw("Mall", [&] { Show("MallView"); });
}
TEST_F(GalleryCardsTest, TradingFair) {
    Draw("TradingFair", [&] { Show("TradingFairView"); });
}
TEST_F(GalleryCardsTest, TradePopup) {
    Draw("TradePopup", [&] { Show("TradingFairTradePopupView"); });
}
TEST_F(GalleryCardsTest, Casino) {
    Draw("Casino", [&] {
        const SpinWheelPanel& panel = *Show("CasinoView").Get<CasinoView>()->panels[0];
        struct Prize {
            const char *picture, *amount, *color;
        };
        constexpr Prize PRIZES[] = {{"Coin", "1,000", "sea"},    {"RideShip", "", "rare"},  {"Heart", "5", "sea"},
                                    {"Coin", "5,000", "sea/60"}, {"RideTower", "", "epic"}, {"Ticket", "5", "sea/60"},
                                    {"RideCups", "", "common"},  {"Offerwall", "", "sun"}};
        for (int i = 0; i < 8; ++i) {
            auto& slot = *Another(panel.slotTemplate->Host()).Get<SpinWheelSlotWidget>();
            slot.Host().SetLocalEulerAngles({0, 0, -45.f * static_cast<float>(i)});
            slot.image->SetPicture(Icon(PRIZES[i].picture));
            slot.amountText->SetText(PRIZES[i].amount);
            slot.slotBackgroundImage->SetColor(ColorOf(PRIZES[i].color));
            slot.slotOffBackgroundImage->Host().SetActive(i == 3);  // was won
            slot.lightOnImage->Host().SetActive(i != 3);
        }
        panel.slotTemplate->Host().SetActive(false);
    });
}
TEST_F(GalleryCardsTest, HeliportRules) {
    Draw("HeliportRules", [&] {
        const auto& view = *Show("HeliportView").Get<HeliportView>();
        view.inProgressCardGroup->SetActive(false);
        view.closeButton->Host().SetActive(false);
        view.rulesBackgroundTransform->Host().SetActive(true);
    });
}
TEST_F(GalleryCardsTest, HeliportFlight) {
    Draw("HeliportFlight", [&] { Show("HeliportView"); });
}
TEST_F(GalleryCardsTest, HeliportClaim) {
    Draw("HeliportClaim", [&] {
        const auto& view = *Show("HeliportView").Get<HeliportView>();
        view.inProgressCardGroup->SetActive(false);
        view.claimCardGroup->SetActive(true);
    });
}

}  // namespace
}  // namespace Kelvane::Orvo::Gallery
