/*
 * Edits a park in the ways a player can, closes and opens it, and compares what is there before
 * and after. Describe writes the park down as a set of lines, and Edit picks one change at random
 * and makes it through the same EntityPlacement that the editor uses. The other tests damage the
 * saved files, change the saved record by hand, or build in a window of another size. GoToHub and
 * OpenFromHub stand between the two looks at a park, so that the second one sees what was loaded.
 */
#include <algorithm>
#include <random>
#include <set>

#include "engine/core/Format.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/CardInventorySaveData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/ParkSaveData.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Wallet.h"
#include "game/SaveManager/SaveManager.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

// What each edit changes must be what an opening finds: connections,
// influences and bonuses are kept up to date in one and made anew in the other.
class EditedParkTest : public EditorTest {
protected:
    static std::set<std::string> Describe();
    // From 0 to count - 1. The count must be above zero, as it is what the number is divided by.
    int32_t Pick(int32_t count) { return static_cast<int32_t>(random() % static_cast<uint32_t>(count)); }
    // Columns 12 to 51 and rows 0 to 39.
    Point PickTile() { return {12 + Pick(40), Pick(40)}; }
    static EntityPlacement& Placement() { return ParkEditor::Instance()->Placement(); }
    void MoveInHandTo(Point tile) {
        // The building is taken hold of at the tile where it stands now. If that does not succeed,
        // it stays there.
        if (!Placement().StartMoving(ScreenOf(Placement().CurrentParkEntity()->PositionInGrid()))) return;
        Placement().Move(ScreenOf(tile));
        Placement().StopMoving();
        Pass(0.3);
    }
    void PutDown(bool isWanted) {
        // Whatever is not wanted, or can't be confirmed where it is, gets cancelled, so no edit
        // leaves a building in hand for the next one.
        if (!isWanted || !Placement().OnParkEntityEditionConfirmed()) Placement().OnParkEntityEditionCanceled();
    }
    void Move(ParkEntity& entity);
    void TakeOneFromTheBox();
    void Paint(Point tile, TileTextureType type);
    void Edit();

    // Each test has a fixture of its own, so each begins with the same row of numbers.
    std::mt19937 random{1};
};

// Writes one line for each fact, so that a difference between two parks can be read in the
// failure. A building is named by its card and its tile: one that has moved differs in all its
// lines.
std::set<std::string> EditedParkTest::Describe() {
    std::set<std::string> all;
    for (const auto& entity : Park::Instance()->GetParkEntities()) {
        const auto* const cashRegister = entity->GetBrick<CollectableBrick>();
        const Point at = entity->PositionInGrid();
        const std::string name = engine::Format("{0} at {1},{2}", entity->card->identificationName, at.x, at.y);
        all.insert(engine::Format("{0}: turned {1}, path {2}, entrance {3}, price {4}, open {5}", name,
                                  static_cast<int32_t>(entity->GetRotation()), entity->ConnectedToPath(), entity->ConnectedToEntrance(),
                                  cashRegister ? cashRegister->CurrentPrice() : 0, entity->IsOpen()));
        // The stats are numbered from 1 to Count, both included. Two of them change with the
        // guests, so they would differ between two looks even if nothing was lost.
        for (int32_t i = 1; i <= static_cast<int32_t>(StatEnum::Count); ++i) {
            const auto stat = static_cast<StatEnum>(i);
            const bool followsGuests = stat == StatEnum::PeepLoad || stat == StatEnum::Revenue;
            if (int32_t value = 0; !followsGuests && entity->TryGetStatValue(stat, value))
                all.insert(engine::Format("{0}: stat {1} is {2}", name, i, value));
        }
    }
    const Point size = World::Instance()->Size();
    for (int32_t y = 0; y < size.y; ++y)
        for (int32_t x = 0; x < size.x; ++x) {
            const WorldBlock& tile = Tile({x, y});
            // The entrance is told only for a path. On other tiles the flag doesn't matter and
            // reads as false.
            all.insert(engine::Format("{0},{1}: path {2}, entrance {3}, grass {4}", x, y, tile.IsWalkablePath(),
                                      tile.IsWalkablePath() && tile.IsConnectedToEntrance(), tile.IsUsingGrassTexture()));
        }
    return all;
}

void EditedParkTest::Move(ParkEntity& entity) {
    Placement().StartConstructionMode(entity);
    Pass(0.3);
    // Up to 6 tiles away in both directions, since Pick(13) gives 0 to 12. The goal may be taken
    // or outside; PutDown then cancels the move.
    MoveInHandTo(entity.PositionInGrid() + Point{Pick(13) - 6, Pick(13) - 6});
    if (Pick(2)) Placement().RotateCurrentParkEntity();
    Pass(0.3);
    // Three in four are to stay where they were moved, the others are given up on purpose.
    PutDown(Pick(4) != 0);
}
void EditedParkTest::TakeOneFromTheBox() {
    const auto boxed = CardInventory::Instance()->GetAllBoxedParkEntities();
    if (boxed.empty()) return;
    Placement().StartBuildParkEntity(CardDatabase::GetCardByIdentificationName(boxed.front()->identificationName), screen / 2.f, false);
    Pass(0.5);
    ASSERT_TRUE(Placement().InConstructionMode());
    // Tries up to 40 tiles until one is valid. If none is, PutDown cancels and nothing is built.
    for (int i = 0; i < 40 && !Placement().IsValidPlacement(); ++i) MoveInHandTo(PickTile());
    PutDown(true);
}
void EditedParkTest::Paint(Point tile, TileTextureType type) {
    // A tile under a building stays as it is.
    if (Tile(tile).HasParkEntity()) return;
    ParkBuilder::PaintPaths({tile}, type);
    // The tile was painted past the editor, so the event asks for the connections that Describe
    // will compare.
    EventSystem::Dispatch<GameStateEvent::CheckParkEntitiesConnections>();
}

void EditedParkTest::Edit() {
    // The park must not be empty here, because Pick can't choose from nothing.
    const auto entities = Park::Instance()->GetParkEntities();
    ParkEntity& entity = *entities[static_cast<size_t>(Pick(static_cast<int32_t>(entities.size())))];
    // Of ten edits, five move a building, two remove one, one takes from the box and two paint.
    // Two in three of the painted tiles become path, the others grass.
    const int32_t kind = Pick(10);
    if (kind < 5)
        Move(entity);
    else if (kind < 7)
        Placement().OnParkEntityRemoved(entity, false, Pick(2) != 0);
    else if (kind < 8)
        TakeOneFromTheBox();
    else
        Paint(PickTile(), Pick(3) ? TileTextureType::Path : TileTextureType::Grass);
    Pass(0.3);
}

TEST_F(EditedParkTest, IsTheSameWhenItOpensAgain) {
    Open();
    ParkBuilder::BuildEverything({.width = 40, .gap = 1});
    // Enough that no edit fails for want of coins.
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Coin, 1'000'000'000);
    Pass(4);  // the player gets the cards of what stands
    for (int i = 0; i < 60; ++i) Edit();
    Pass(10);
    const std::set<std::string> edited = Describe();
    GoToHub();
    OpenFromHub();
    Pass(10);
    const std::set<std::string> opened = Describe();
    std::vector<std::string> lost;
    // Both sets are sorted, as this needs. It finds only lines that the opening lost or changed; a
    // line that the opening added shows in the comparison of the sizes.
    std::ranges::set_difference(edited, opened, std::back_inserter(lost));
    for (const std::string& line : lost) ADD_FAILURE() << line;
    EXPECT_EQ(edited.size(), opened.size());
}

// Each file of the game's folder cut, emptied, with one bit turned, or gone: all at once, and each in each way.
TEST_F(EditedParkTest, DamagedFilesCostNothing) {
    AllowErrors();
    Open();
    BuildAt("Flat_MerryGoRound", {30, 14});
    for (int kind = 0; kind < 4; ++kind) {
        Pass(10);
        BuildAt("Prop_OakTree", {20 + 4 * kind, 20});
        GoToHub();
        OpenFromHub();
        // Taken after an opening, so it describes what the files hold and not what the edits left
        // in memory.
        const std::set<std::string> before = Describe();
        const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
        Pass(3);
        engine::Files& files = Host().Faults();
        // Each round starts one way further. The second file has the numbers 1, 2, 3 and 4 in the
        // four rounds: it is emptied, gets a bit turned, is deleted and is cut in half.
        int32_t number = kind;
        for (const std::string& name : files.ListFiles("SaveFolder")) {
            if (!name.ends_with(".gd")) continue;
            const std::string path = "SaveFolder/" + name;
            std::string whole;
            files.Read(path, whole);
            switch (number++ % 4) {
                case 0:
                    files.Write(path, whole.substr(0, whole.size() / 2));
                    break;
                case 1:
                    files.Write(path, "");
                    break;
                case 2:
                    whole[whole.size() / 2] ^= 4, files.Write(path, whole);
                    break;
                default:
                    files.DeleteFile(path);
                    break;
            }
        }
        // More than ten files must have been hit, or the round would say little.
        EXPECT_GT(number, kind + 10);
        Reopen();
        EXPECT_EQ(Describe(), before) << kind;
        EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), coins) << kind;
        EXPECT_TRUE(PassUntil([] { return IsOpen(View::GameDialogView); }, 10)) << "the player is told";
        // Taken away so that the wait in the next round can't be met by the old dialog.
        ViewManager::Instance().RemoveView(View::GameDialogView);
    }
}

// A table may have made buildings bigger, lack some for a while, and allow fewer of them than stand.
TEST_F(EditedParkTest, WhatCantStandWhenItOpensWaitsInTheBox) {
    AllowErrors();
    Open();
    for (int i = 0; i < 6; ++i) BuildAt("Prop_OakTree", {20 + 4 * i, 20});
    GoToHub();
    const auto record = ParkSaveData::LoadSaveData();
    // The lines below write to the first three entries.
    ASSERT_EQ(record->identificationName.size(), 6u);
    for (std::string& name : record->identificationName) name = "Flat_MerryGoRound";  // one card is not good enough for so many
    record->identificationName[0] = "Flat_OfTomorrow";
    // Two buildings can't share a tile. Of six entries the unknown card and this one drop out,
    // which leaves the 4 that are expected.
    record->position[2] = record->position[1];
    const auto expectAll = [](const char* when) {
        EXPECT_EQ(Park::Instance()->GetParkEntities().size(), 4u) << when;
        EXPECT_EQ(std::ranges::count(CardInventorySaveData::LoadSaveData()->identificationName, "Flat_MerryGoRound"), 1) << when;
    };
    for (const bool areCardsLost : {false, true, false}) {  // and the game ended before the park was saved without it
        record->SavePark();
        // Written out before the card file is deleted, so that nothing still waiting in the queue
        // comes after the deletion.
        SaveManager::Instance()->WriteQueue();
        if (areCardsLost) SaveManager::Instance()->TryDeleteFile(FILENAME_CARD_INVENTORY);
        OpenFromHub();
        Pass(3);
        expectAll(areCardsLost ? "without cards" : "opened");
        GoToHub();
    }
    // This time the record is not written again, so the park opens from what the game itself has
    // saved.
    OpenFromHub();
    Reopen();
    expectAll("opened again");
    // The name without a card is still in the save, though nothing stands for it.
    EXPECT_EQ(std::ranges::count(ParkSaveData::LoadSaveData()->identificationName, "Flat_OfTomorrow"), 1);
}

// The player pulls at the window while he plays.
TEST_F(EditedParkTest, CanBeBuiltInAWindowOfAnotherSize) {
    Open();
    for (const engine::Vector2& size : {engine::Vector2{900, 900}, engine::Vector2{1700, 720}}) {
        Host().Resize(size);
        Pass(1);
        Picture(engine::Format("Resized{0}", static_cast<int32_t>(size.x)));
        // Another column for the second window, as the tree of the first still stands at 30.
        const Point tile{size.x < 1000 ? 30 : 36, 18};
        BuildAt("Prop_OakTree", tile);
        EXPECT_TRUE(Tile(tile).HasParkEntity());
        TapElement(View::MainHUDView, "buildMenuButton");
        Pass(1);
        Picture(engine::Format("ResizedMenu{0}", static_cast<int32_t>(size.x)));
        Host().PressBack();
        Pass(2);
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
