/*
 * Checks that row types survive a round trip through JSON: a text is made from the reflected
 * fields, read into rows, and the first row written back must match it to the letter. Sample makes
 * the text for one codec and calls itself for the codecs inside it. One counter runs through the
 * whole test, so that neighbouring numbers differ and a mix-up of fields shows.
 */
#include <gtest/gtest.h>

#include <string>
#include <vector>

#include "engine/records/Reflect.h"

// A value that is not the one that an empty record has, in the form that records are written in.
static std::string Sample(const engine::Codec& codec, int& number) {
    std::string text;
    switch (codec.kind) {
        case engine::Kind::Flag:
            return "true";
        case engine::Kind::Integer:
            // Stays within 1 to 100, so it is never zero and fits a single byte: a counter of 99
            // gives 100, and 100 gives 1.
            return std::to_string(++number % 100 + 1);
        case engine::Kind::Float:
            // A half is exact in binary, so a small number such as 7.5 comes back without
            // rounding.
            return std::to_string(++number) + ".5";
        case engine::Kind::Text:
            return "\"text " + std::to_string(++number) + "\"";
        case engine::Kind::Enumeration:
            return std::to_string(codec.enumeration().values[codec.enumeration().count - 1]);
        case engine::Kind::Flags:
            return "[true,false]";
        case engine::Kind::List:
            // The first item has a statement of its own because the operands of + may be evaluated
            // in either order, and both calls move the counter.
            text = Sample(*codec.items->item, number);
            return "[" + text + "," + Sample(*codec.items->item, number) + "]";
        case engine::Kind::Array:
            // The length follows from the sizes: 12 bytes with items of 4 bytes make three
            // samples.
            for (size_t i = 0; i < codec.size / codec.items->item->size; ++i) text += (i ? "," : "[") + Sample(*codec.items->item, number);
            return text + "]";
        case engine::Kind::Holder:
            return Sample(*codec.items->item, number);
        case engine::Kind::Map:
            text = Sample(*codec.map->key, number);
            return "{\"keys\":[" + text + "],\"values\":[" + Sample(*codec.map->value, number) + "]}";
        case engine::Kind::Floats:
            for (const char part : codec.parts)
                text += (text.empty() ? "\"" : ",\"") + std::string(1, part) + "\":" + std::to_string(++number) + ".5";
            return "{" + text + "}";
        case engine::Kind::Record:
            for (const engine::Field& field : codec.record().fields)
                text += (text.empty() ? "\"" : ",\"") + std::string(field.jsonName) + "\":" + Sample(*field.codec, number);
            return "{" + text + "}";
        default:
            // This doesn't stop the test, so a value still has to be returned.
            ADD_FAILURE() << "no sample for a field of this kind";
            return "null";
    }
}

TEST(RowTypes, WriteARowAsTheyReadIt) {
    int count = 0, number = 0;
    for (const engine::Type* type : engine::AllTypes()) {
        if (!type->row.read) continue;
        std::string text;
        for (const engine::Field& field : type->fields)
            text += (text.empty() ? "\"" : ",\"") + std::string(field.jsonName) + "\":" + Sample(*field.codec, number);
        text = "{" + text + "}";
        engine::ReadReport report;
        const std::shared_ptr<void> rows = type->row.read(text, &report);
        ASSERT_TRUE(rows) << type->name << ": " << report.error;
        EXPECT_EQ(report.problems, std::vector<std::string>()) << type->name;
        // The one row is all that the vector holds, so its first pointer leads to it.
        EXPECT_EQ(engine::WriteRecord(*type, *static_cast<void**>(rows.get())), text) << type->name;
        ++count;
    }
    // A loop that met few or no row types would pass without this; at least 81 are needed.
    EXPECT_GT(count, 80);
}
