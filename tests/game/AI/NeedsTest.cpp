/*
 * Checks in which order a guest's needs are ranked, and that their values stay within bounds. The
 * game is started first because the cases are built around the thresholds in its simulation data,
 * so they still fit when those numbers are changed.
 */
#include "game/AI/Needs.h"

#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Simulation/SimulationData.h"
#include "game/Simulation/SimulationParameters.h"
#include "tests/game/Park/ParkTest.h"

namespace Kelvane::Orvo {
namespace {

class NeedsTest : public ParkTest {};

// F, S and H for fun, satiety and hygiene, the most urgent first.
std::string OrderOf(const Needs& needs) {
    std::string order;
    // The first card type in each list stands for the need: BYO is fun, Resto is satiety, and
    // whatever else comes is taken for hygiene.
    for (const auto* types : {&needs.GetMinNeedEntityTypes(), &needs.GetMiddleNeedEntityTypes(), &needs.GetMaxNeedEntityTypes()})
        order += types->front() == CardTypeEnum::BYO ? 'F' : types->front() == CardTypeEnum::Resto ? 'S' : 'H';
    return order;
}

TEST_F(NeedsTest, FoodAndHygieneWaitUntilTheyAreLow) {
    StartGame();
    ASSERT_TRUE(PassUntilInPark());
    const auto thresholds = SimulationParameters::GetPeepNeedThresholdData();
    // A need is low only below its threshold, so one less is low and the threshold itself isn't.
    // With fun at 100 and both others exactly on or above theirs, fun still leads: "FHS".
    const float hungry = thresholds->food - 1, fed = thresholds->food, dirty = thresholds->hygiene - 1, clean = thresholds->hygiene;
    const struct {
        float fun, satiety, hygiene;
        const char* order;
    } cases[] = {
        {10, 20, 30, "FSH"},          {10, 30, 20, "FHS"},           {100, hungry, dirty, "HSF"},
        {100, fed + 5, clean, "FHS"}, {100, fed, clean + 20, "FHS"}, {100, 20, 99, "SHF"},
        {100, 100, dirty, "HFS"},     {100, 100, clean, "FHS"},      {100, hungry, clean - 30, "HSF"},
    };
    for (const auto& c : cases) {
        Needs needs;
        needs.SetNeedsToValues({.fun = c.fun, .hygiene = c.hygiene, .satiety = c.satiety});
        EXPECT_EQ(OrderOf(needs), c.order) << c.fun << " " << c.satiety << " " << c.hygiene;
    }
    // Steps far beyond the range show both ends: the values stop at -1 and 100.
    Needs needs;
    needs.AddValuesToNeeds({.fun = -500, .hygiene = 500});
    EXPECT_EQ(needs.Fun(), -1);
    EXPECT_EQ(needs.Hygiene(), 100);
}

}  // namespace
}  // namespace Kelvane::Orvo
