// Whatever comes between, nothing is lost or there twice, nothing goes on behind the screen, and the park answers. `./test` plays some pairs;
// PAIRS=text plays all whose name holds it ("the edit mode, colours: the subscription"), PAIRS= each of them. SEED=n plays others.
#include "tests/game/Park/InTheMiddleTest.h"

#include <algorithm>
#include <utility>

#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/ParkEditor/TerrainPainter.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/ViewRegistrar.h"

namespace Kelvane::Orvo {

// How many pairs are drawn when PAIRS isn't set.
static constexpr size_t USUAL_PAIRS = 5;

InTheMiddleTest::Kept InTheMiddleTest::Kept::Count() {
    Kept all{Belongings::Count(), {}};
    for (const auto& coaster : Park::Instance()->GetAllBYOCoasters()) {
        const auto* const track = coaster->GetBrick<CoasterBrick>()->track.Get();
        // A coaster without a track counts as length 0, so one that loses its track differs from
        // one that keeps it.
        all.tracks[coaster->GetBoundPlacement().position.ToString()] = track ? track->Length() : 0;
    }
    return all;
}

// ---- The park

void InTheMiddleTest::BuildPark() {
    Open();
    LetNewsPass();
    Account::Instance()->playerLevel = 24;
    Account::Instance()->SaveAccount();
    for (const auto currency : {CurrencyTypeEnum::Coin, CurrencyTypeEnum::Ticket, CurrencyTypeEnum::Heart})
        Wallet::Instance()->AddCurrencyOfType(currency, 5'000'000);
    for (const char* const card : {RIDE, NEW_RIDE, BOXED_RIDE, COASTER, "Wooden_BasePiecesSet", "Wooden_DragonTrain"}) Own(card, 5, 5);
    for (const auto& color : CardDatabase::Catalogue().colorDatabase) color->EnsureCardOwnership();
    ParkBuilder::UnlockLand();
    std::vector<Point> street;
    for (int32_t y = 0; y < 20; ++y) street.push_back({32, y});
    ParkBuilder::PaintPaths(street);
    ParkBuilder::Place(RIDE, {33, 9});
    const auto boxed = ParkBuilder::Place(BOXED_RIDE, {28, 14});
    // Placed and removed at once, so that this ride waits in the box.
    ParkEditor::Instance()->Placement().OnParkEntityRemoved(*boxed);
    ParkBuilder::PlaceCoaster(CardDatabase::GetCardByIdentificationName(COASTER), FINISHED);
    ParkBuilder::Place(COASTER, BEGUN);
    // The blueprint must be saved before the track is raised below; saved later, it would be the
    // same as the track, and a mix-up of the two wouldn't show.
    CoasterSaveData::SaveCoasterBlueprint(Finished(), 0);
    OpenBuilder(Finished());
    Coasters::Raise(9, 20);  // its own track is another than the blueprint's
    Coasters::Builder().ExitCoasterBuilderMode();
    PassCelebrations();
    Pass(30);  // the backend has it too
    // The photograph comes last, when the whole park is built; ReturnToBeginning puts it back
    // before each pair. The hours since the first start are noted with it, so that clock and disk
    // belong to the same moment.
    beginning.emplace(Host());
    hoursLater = (Host().UtcNow() - firstStart).TotalHours();
}

// The game has to end before the disk is put back and may open only afterwards, or it would run on
// the old state. BuildPark must have taken the photograph first.
void InTheMiddleTest::ReturnToBeginning() {
    End();
    beginning->PutBack();
    ForgetLastRun();
    Open();
    LetNewsPass();
    LookAt({32, 14});
}

// ---- A pair

void InTheMiddleTest::Play(const Moment& moment, const Interruption& interruption) {
    // Belongings are counted before the moment, in the middle of it and at the end. Outside the
    // park there is none to count, so the first count then stands for the second.
    const Kept before = Kept::Count();
    moment.begin();
    ASSERT_TRUE(PassUntil(moment.isOn, 5)) << "it doesn't begin";
    const Kept begun = Park::IsCurrentlyInPark() ? Kept::Count() : before;
    // Asked before the interruption comes, as that may change which screens are open.
    const bool areHandsFull = ViewRegistrar::IsAnyOpen(&ViewRecord::building);
    interruption.come();
    // Only news that arrives while something is being built must leave the moment as it is.
    EXPECT_TRUE(!interruption.isNews || !areHandsFull || moment.isOn()) << "it is over";
    ExpectToGoOn();
    // Some interruptions lead out of the park, and then there is nothing more to ask of it.
    if (!Park::IsCurrentlyInPark()) return;
    ExpectParkToAnswer();
    if (!interruption.isOwnWish) ExpectNothingLost(before, begun, Kept::Count());
}

// An edit is either done or not.
void InTheMiddleTest::ExpectNothingLost(const Kept& before, const Kept& begun, const Kept& after) {
    // Each part may equal either count, but nothing between: with a track of 40 before and 46 in
    // the middle, 40 and 46 pass and 43 fails. A failure is shown against the middle count.
    const auto expectEither = [&](const auto& part, const char* name) {
        EXPECT_EQ(part(after), part(part(after) == part(before) ? before : begun)) << name;
    };
    expectEither([](const Kept& all) { return all.things.count; }, "buildings");
    expectEither([](const Kept& all) { return all.things.placed; }, "places");
    expectEither([](const Kept& all) { return all.things.ground; }, "ground");
    expectEither([](const Kept& all) { return all.tracks; }, "tracks");
    // Coins may grow meanwhile, so only the lower count is a limit: with 100 before and 80 in the
    // middle, 80 or more passes.
    EXPECT_GE(after.things.coins, std::min(before.things.coins, begun.things.coins));
}

void InTheMiddleTest::ExpectParkToAnswer() {
    const ParkEditor& editor = *ParkEditor::Instance();
    EXPECT_EQ(ParkEditor::GetCurrentParkState(), ParkState::RegularMode);
    EXPECT_FALSE(editor.GetEditMode());
    EXPECT_FALSE(editor.IsBuildingCoaster());
    EXPECT_FALSE(editor.Placement().InConstructionMode());
    EXPECT_EQ(editor.Painter().Brush(), TerrainBrush::None);
    for (const auto& coaster : Park::Instance()->GetAllBYOCoasters()) {
        const auto* const track = coaster->GetBrick<CoasterBrick>()->track.Get();
        // A blueprint that is only being tried must not stay on any coaster; one without a track
        // passes.
        EXPECT_FALSE(track && track->blueprintOnTrial);
    }
    const auto ride = EntityOf(RIDE);
    // The ride may be gone by now, for instance sold by the player's own wish.
    if (!ride) return;
    for (int taps = 0; taps < 3 && !IsOpen(View::InfoPanel); ++taps) {  // the first ones may fetch its coins
        PassOverNews();
        LookAt(ride->PositionInGrid());
        // One tile in from the ride's own position: for {33, 9} the touch goes to {34, 10}.
        TapTile(ride->PositionInGrid() + Point{1, 1});
    }
    EXPECT_TRUE(IsOpen(View::InfoPanel)) << "a touch on a ride does nothing. " << Story();
    Host().PressBack();
    Pass(1);
}

TEST_F(InTheMiddleTest, LosesNothingAndLeadsBackToThePark) {
    const char* const asked = std::getenv("PAIRS");
    std::vector<std::pair<Moment, Interruption>> pairs;
    for (const Moment& moment : Moments())
        for (const Interruption& interruption : Interruptions())
            if (!asked || (moment.name + ": " + interruption.name).find(asked) != std::string::npos)
                pairs.emplace_back(moment, interruption);
    std::ranges::shuffle(pairs, dice);
    // Cut after the shuffle, so that the dice decide which pairs are left.
    if (!asked) pairs.resize(USUAL_PAIRS);
    // Built only once, as each pair starts from the photograph. A pair whose ASSERT fails leaves
    // only Play, and the next one still begins in the same park.
    BuildPark();
    for (const auto& [moment, interruption] : pairs) {
        const std::string name = moment.name + ": " + interruption.name;
        SCOPED_TRACE(name);
        Tell(name);
        ReturnToBeginning();
        Play(moment, interruption);
    }
}

}  // namespace Kelvane::Orvo
