/*
 * Fills one park with a building of each card and checks that each one found there is joined to
 * the entrance and shows its real model. The names found are then compared with the catalogue, so
 * a card that couldn't be placed is noticed too. Pictures come last, by day and then by night, and
 * are taken only when pictures are asked for.
 */
#include <set>

#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/BaseParkEntityData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/Gfx/LightSystem.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Park.h"
#include "game/Park/World/World.h"
#include "tests/game/Park/Seat.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class FullParkTest : public EditorTest {
protected:
    // From the south.
    void Picture(const std::string& name, const engine::Vector3& from, float pitch = 45) {
        if (!MakesPictures()) return;
        // The seat is a local, so it lasts until the picture is saved; the two frames in between
        // let its view be drawn.
        const Seat seat(from, {pitch, 0, 0});
        Frames(2);
        SavePicture(name);
    }
};

TEST_F(FullParkTest, OneOfEachCardStandsWithItsModel) {
    Open();
    ParkBuilder::BuildEverything({.width = 40, .gap = 1});
    Pass(20);
    std::set<std::string> standing;
    for (const auto& entity : Park::Instance()->GetParkEntities()) {
        standing.insert(entity->card->identificationName);
        EXPECT_TRUE(entity->ConnectedToEntrance()) << entity->card->identificationName;
        EXPECT_FALSE(entity->GetComponent()->GetVisualComponentsParent().Child("Placeholder")) << entity->card->identificationName;
        const auto* const coaster = entity->GetBrick<CoasterBrick>();
        EXPECT_TRUE(!coaster || coaster->GetMainTrain()) << entity->card->identificationName;
    }
    const CardCatalogue& catalogue = CardDatabase::Catalogue();
    // Stations are let off; another placeable card has to stand at least once.
    for (const auto& card : catalogue.placeableDatabase)
        EXPECT_TRUE(card->cardType == CardTypeEnum::Station || standing.contains(card->identificationName)) << card->identificationName;
    for (const auto& coaster : catalogue.byoCoasterDatabase)
        EXPECT_TRUE(standing.contains(coaster->identificationName)) << coaster->identificationName;

    const auto south = static_cast<float>(-World::Instance()->Size().y * 5);
    Picture("EveryCard", {0, 330, south - 120}, 50);
    for (int i = 0; i < 14; ++i) {
        // Two columns of seven: for i = 5, x is 100 and the row is 5 / 2 = 2, so z is south - 60 +
        // 170.
        const float x = i % 2 ? 100 : -100, z = south - 60 + static_cast<float>(i / 2 * 85);
        Picture("EveryCard" + std::to_string(i), {x, 110, z});
    }
    Park::Instance()->GetLightSystem().SetDayNightCycleMode(true);
    Park::Instance()->GetLightSystem().SetDayState(DayNightState::Night);
    Pass(MakesPictures() ? 30 : 1);
    Picture("EveryCardNight", {0, 330, south - 120}, 50);
}

}  // namespace
}  // namespace Kelvane::Orvo
