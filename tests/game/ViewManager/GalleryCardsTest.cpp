// The moments of cards: packs, upgrades and trades, the experts, and the landmarks that give cards.
#include "engine/animation/Animator.h"
#include "engine/ui/RectTransform.h"
#include "tests/game/ViewManager/GalleryCards.h"
#include "tests/game/ViewManager/GalleryTest.h"

namespace Kelvane::Orvo::Gallery {
namespace {

// One expert as it appears on a card. The picture and both icons are names for Icon, the rarity is
// a name for ColorOf, and the rest is shown as written, numbers included.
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
    // What the expert's card has of its own is found by name: the code of the game has fields for it.
    static void Fill(engine::SceneObject& card, const Hired& hired) {
        // Searches level by level, starting with the card itself, so of two parts with the same
        // name the one nearer to the card is found.
        const auto find = [&](std::string_view name) -> engine::SceneObject& {
            std::vector<engine::SceneObject*> open{&card};
            // The list grows while it is walked, as the children of each object join its end. An
            // index survives that, whereas an iterator could be left dangling.
            for (size_t i = 0; i < open.size(); ++i) {
                if (open[i]->Name() == name) return *open[i];
                std::ranges::copy(open[i]->Children(), std::back_inserter(open));
            }
            // Naming the missing part ends the test with a clear reason when a template has
            // changed.
            throw std::runtime_error(std::string(name) + " is missing");
        };
        find("cardName").Get<engine::Label>()->SetText(hired.name);
        find("parkExpertIcon").Get<engine::Image>()->SetPicture(Icon(hired.picture));
        find("back").Get<engine::Image>()->SetColor(ColorOf(hired.rarity));
        find("level").Get<engine::Label>()->SetText(hired.level);
        find("statIcon").Get<engine::Image>()->SetPicture(Icon(hired.icon));
        find("statValue").Get<engine::Label>()->SetText(hired.value);
        // The first character decides: an empty name hides the image, and the line below then asks
        // for no icon.
        find("currentStateImage").SetActive(*hired.stateIcon);
        if (*hired.stateIcon) find("currentStateImage").Get<engine::Image>()->SetPicture(Icon(hired.stateIcon));
        find("currentStateText").Get<engine::Label>()->SetText(hired.state);
    }
};

TEST_F(GalleryCardsTest, Experts) {
    Draw("Experts", [&] {
        const auto& view = *Show("ParkExpertsView").Get<ParkExpertsView>();
        // The template itself stays as the taken slot, and only the other two kinds are copies.
        ExpertSlot& taken = *view.slotTemplate;
        for (const bool isFree : {false, true}) {
            engine::SceneObject& copy = Another(taken.Host());
            // Both copies go to index 1. The free one is made second and so ends up before the one
            // that costs something.
            copy.SetSiblingIndex(1);
            const auto& slot = *copy.Get<ExpertSlot>();
            slot.cardObject->SetActive(false);
            slot.plusIcon->SetActive(isFree);
            // The price's parent is switched, not the label alone, so what stands around the
            // number goes with it.
            slot.costPrice->Host().Parent()->SetActive(!isFree);
        }
    });
}
TEST_F(GalleryCardsTest, ExpertsCollection) {
    Draw("ExpertsCollection", [&] {
        const auto& view = *Show("ParkExpertsView").Get<ParkExpertsView>();
        for (const Hired& hired : EXPERTS) Fill(Another(view.collectionCardTemplate->Host()), hired);
        // Hidden only after the copies are made and filled, or an unfilled card would stand among
        // the six.
        view.collectionCardTemplate->Host().SetActive(false);
        view.mainScreenContainer->SetActive(false);
        view.collectionContainer->SetActive(true);
        // Only the containers above change the page, so the colours of the tabs are set by hand to
        // match.
        view.mainTab->Host().Get<engine::Image>()->SetColor(engine::Color::WHITE);
        view.collectionTab->Host().Get<engine::Image>()->SetColor(ColorOf("sun"));
    });
}
TEST_F(GalleryCardsTest, ExpertDetails) {
    Draw("ExpertDetails", [&] { Show("ParkExpertsView").Get<ParkExpertsView>()->details->Host().SetActive(true); });
}

}  // namespace
}  // namespace Kelvane::Orvo::Gallery
