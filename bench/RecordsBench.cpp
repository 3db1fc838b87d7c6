/*
 * Fills 20,000 rows, writes them out as text once, and compares reading that text back into typed
 * rows with Boost.JSON parsing it into a generic value. Both sides read the same string, and the
 * writing happens before either of them runs, so the ratio is about reading alone.
 */
#include <boost/json/parse.hpp>

#include "bench/Bench.h"
#include "engine/records/Reflect.h"

namespace {

enum class Rarity { Common, Rare, Epic };

// About what a table of cards looks like.
struct CardRow {
    REFLECTED;
    std::string identificationName, locId, category;
    Rarity rarity{};
    int price = 0, width = 0, height = 0, unlockLevel = 0;
    int64_t parkValue = 0;
    float excitement = 0, intensity = 0, durability = 0;
    bool isSeasonal = false;
    std::vector<int> levels;
    std::vector<std::string> tags;
};
REFLECT(CardRow, identificationName, locId, category, rarity, price, width, height, unlockLevel, parkValue, excitement, intensity,
        durability, isSeasonal, levels, tags)

}  // namespace
REFLECT_ENUM(Rarity, Common, Rare, Epic)

static void Rows() {
    std::vector<CardRow> rows(20'000);
    for (int i = 0; CardRow & row : rows) {
        // Counting up before the first use makes the rows run from 1 to 20,000. Every third row is
        // both Common and of the longer category: row 3 has 3 % 3 = 0.
        ++i;
        row.identificationName = "CARD_ride_number_" + std::to_string(i);
        row.locId = "card__name_" + std::to_string(i);
        row.category = i % 3 ? "Rides" : "Shops and restaurants";
        row.rarity = static_cast<Rarity>(i % 3);
        row.price = i * 37;
        row.width = row.height = i % 5;
        row.unlockLevel = i % 80;
        // Widened before the multiplication: the last row's 20,000 * 1,000,000 is 20 billion, more
        // than a 32-bit int holds.
        row.parkValue = int64_t{i} * 1'000'000;
        row.excitement = static_cast<float>(i) / 7;
        row.intensity = static_cast<float>(i % 100) / 10;
        row.durability = 0.75f;
        row.isSeasonal = i % 2;
        row.levels = {i, i * 2, i * 3};
        row.tags = {"water", "family"};
    }
    const std::string text = engine::WriteRecords(rows);
    bench::Compare(
        "20,000 rows into records, to parsing them into a value", 1.6, [&] { bench::Keep(engine::ReadRecords<CardRow>(text)); },
        [&] { bench::Keep(boost::json::parse(text)); });
}
static const bench::Bench entry("records", Rows);
