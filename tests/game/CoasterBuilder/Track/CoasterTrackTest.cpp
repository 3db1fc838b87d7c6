/*
 * Puts blueprint tracks on placed coasters and compares the results with what the cards and the
 * saved park say. One test goes through the premade blueprints of both parks and holds the built
 * coaster's marks and lap figures against the card's. The other follows a single coaster from the
 * empty station through trying, undoing and keeping a blueprint to riding it and loading it again.
 * Both swap the track through CoasterTrackManipulator, after the blueprint's stats have been
 * computed.
 */
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"
#include "game/CoasterBuilder/Track/CoasterTrackManipulator.h"
#include "game/CoasterBuilder/Track/Train.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/ParkManager.h"
#include "tests/game/CoasterBuilder/CoasterTest.h"

namespace Kelvane::Orvo {
namespace {

class CoasterTrackTest : public CoasterTest {
protected:
    static void ApplyBlueprint(ParkEntity& coaster) {
        const auto blueprint =
            std::dynamic_pointer_cast<BlueprintCoasterData>(CardDatabase::GetCardByIdentificationName("Wooden_BluePrint_01"));
        blueprint->ComputeBlueprintStats(false);
        CoasterTrackManipulator::ReplaceCoasterTrackWithCustomBlueprint(coaster, blueprint);
    }
};

// The design's part stands in the table, since no train has run when the card is shown.
TEST_F(CoasterTrackTest, PremadeOnesAreRatedAsTheirCardsPromise) {
    OpenPark();
    size_t count = 0;
    // Runs once for each park, with the park already open. The count goes on across both runs.
    const auto check = [&] {
        for (const auto& blueprint : CardDatabase::Catalogue().blueprintCoasterDatabase) {
            if (blueprint->IsCustomCoaster()) continue;
            blueprint->ComputeBlueprintStats(true);
            const auto coaster = ParkBuilder::Place(blueprint->coasterBYO->identificationName, {30, 16});
            CoasterTrackManipulator::ReplaceCoasterTrackWithCustomBlueprint(*coaster, blueprint);
            const CoasterRatings& built = coaster->GetBrick<CoasterBrick>()->GetRatings();
            const CoasterRatings& design = coaster->GetBrick<CoasterBrick>()->GetLayoutBonus();
            // The marks must match exactly. On a mismatch the message gives the design's part,
            // which is what the table has to hold.
            EXPECT_TRUE(built.excitement == blueprint->excitementTotal && built.intensity == blueprint->intensityTotal &&
                        built.nausea == blueprint->nauseaTotal)
                << blueprint->identificationName << " has the design " << design.excitement << ", " << design.intensity << ", "
                << design.nausea;
            const TrackLayoutParameters& lap = coaster->GetBrick<CoasterBrick>()->GetLayout();
            const CoasterSaveData& told = *blueprint->coasterSaveData;
            // Averages and duration may differ by less than 0.1, while drops and air time are
            // counts and must be equal. The failure text has the form of a table row, with the
            // measured lap filled in.
            EXPECT_TRUE(std::abs(told.duration - lap.duration) < 0.1f && std::abs(told.avSpeed - lap.averageSpeed) < 0.1f &&
                        std::abs(told.avHeight - lap.averageHeight) < 0.1f && std::abs(told.avBanking - lap.averageBanking) < 0.1f &&
                        told.dropCount == lap.drops && told.airTimeCount == lap.airTime)
                << '"' << blueprint->identificationName << "\": (" << lap.duration << ", " << lap.averageSpeed << ", " << lap.averageHeight
                << ", " << lap.averageBanking << ", " << lap.drops << ", " << lap.airTime << "),";
            // Frees the tile, as the next blueprint's coaster is placed at the same spot.
            ParkManager::Instance()->RemoveParkEntity(*coaster);
            ++count;
        }
    };
    check();
    GoToHub();
    OpenFromHub(GameStatusEnum::WaterPark);
    check();
    // Without this total, an empty catalogue would pass, since the loop would check nothing.
    EXPECT_EQ(count, 8u);
}

TEST_F(CoasterTrackTest, ABlueprintIsTriedKeptAndRidden) {
    AllowErrors();
    Open();
    LookAt({32, 20});
    PlaceCoaster();
    CoasterBrick* coaster = &Coaster();
    EXPECT_FALSE(coaster->Entity().IsOpen());
    EXPECT_EQ(coaster->GetRatings().excitement, 0);

    ApplyBlueprint(coaster->Entity());
    EXPECT_TRUE(coaster->Entity().IsOpen());
    EXPECT_GT(coaster->GetRatings().excitement, 0);
    // Undoing brings back the state before the blueprint, which had no finished track, so the
    // coaster is closed again.
    CoasterTrackManipulator::ResetCoasterTrackToPreviousVersion(coaster->Entity());
    EXPECT_FALSE(coaster->Entity().IsOpen());

    ApplyBlueprint(coaster->Entity());
    CoasterTrackManipulator::UpdateSupports(coaster->Entity(), true);
    coaster->SetTrainPaused(false);
    // A copy, because the coaster it comes from is not used after the park is reopened.
    const CoasterRatings ratings = coaster->GetRatings();
    float highest = 0;
    // Sixty steps of half a second follow the train for 30 seconds. The height is sampled only
    // between steps, and the picture is taken after 13 seconds.
    for (int i = 0; i < 60; ++i) {
        Pass(0.5);
        highest = std::max(highest, coaster->GetMainTrain()->FrontWagon()->Position().y);
        if (i == 25) Picture("Coaster");
    }
    EXPECT_GT(highest, 30);

    Reopen();
    // The coaster is looked up again, since the pointer from before belongs to the park that was
    // closed.
    coaster = &Coaster();
    EXPECT_TRUE(coaster->Entity().IsOpen());
    EXPECT_EQ(coaster->GetRatings().excitement, ratings.excitement);
    EXPECT_NEAR(static_cast<float>(coaster->track->Length()), 313, 2);
}

}  // namespace
}  // namespace Kelvane::Orvo
