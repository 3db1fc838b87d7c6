/*
 * Checks the descriptions that the macros build for enums, classes, fields and operations. Shop is
 * the main subject: it has private members of many kinds and inherits from a reflected class that
 * is not its first base, so addresses have to be adjusted on the way to a field or operation. The
 * tests look types up by name, turn text into arguments and field values, call operations through
 * the description, and read the results back as Json or through the shop's log.
 */
#include "engine/records/Reflect.h"

#include <gtest/gtest.h>

#include "engine/core/Vectors.h"

namespace ReflectTests {

// Two names share the value 5; turning it into text must give Winter, the first of them.
enum class Season { None, Spring, Winter = 5, Cold = 5 };
enum class Layers : uint8_t { Ground = 1, Water = 2, Sky = 128 };

class Widget : public engine::Object {
public:
    REFLECTED;
    std::string title;
    void Close() { title = "closed"; }
};
class Unrelated : public engine::Object {};

struct Shape {  // a first base moves the Widget away from the start of its heir
    virtual ~Shape() = default;
    int64_t corners = 4;
};
class Shop : public Shape, public Widget {
public:
    const std::string& Log() const { return log; }

private:
    // What follows is private, and the registrations stand outside the class, so they depend on
    // what this macro declares in it.
    REFLECTED;
    void Buy(int amount, const std::string& what, bool twice) { log = std::to_string(amount) + what + (twice ? "!" : ""); }
    // The log shows all three arguments in one text: Winter, 0.5 and a widget titled "closed" give
    // "Winter5closed".
    void Paint(Season s, float strength, Widget* from) {
        log = engine::ToText(s) + std::to_string(int(strength * 10)) + (from ? from->title : "-");
    }

    std::string log;
    engine::Ref<Widget> parent;
    std::vector<Widget*> list;  // a name that the macros might use too
    engine::Color color;
    engine::Vector3 place;
    std::vector<float> heights;
    std::array<int, 2> pair{};
    uint64_t price = 0;
    int16_t small = 0;
    Season season{};
    Layers layers{};
    std::map<std::string, int> stock;
    std::vector<bool> doors;
    bool open = false;
};

namespace Later {
// Has the same short name as the Widget above but does not derive from engine::Object, which
// matters both for the search by name and for making objects.
struct Widget {
    REFLECTED;
    int id = 0;
};
REFLECT(Widget, id)
}  // namespace Later

// In this order on purpose: follow-up lines may stand before what they add to.
REFLECT_BASE(Shop, Widget)
REFLECT_OPERATIONS(Shop, Buy, Paint)
REFLECT(Shop, log, parent, list, color, place, heights, pair, price, small, season, layers, stock, doors, open)
REFLECT(Widget, title)
REFLECT_OPERATIONS(Widget, Close)

const void* Of(const Shop& shop, std::string_view field) { return engine::TypeOf<Shop>().FindField(field)->In(&shop); }
// Expects the name of a registered field, since the result of the search is used at once. Fields
// of the base are found too, such as title. The result tells whether the text was accepted.
bool Set(Shop& shop, std::string_view field, std::string_view text) {
    const engine::Field* found = engine::TypeOf<Shop>().FindField(field);
    return engine::ParseValue(text, *found->codec, found->In(&shop));
}

}  // namespace ReflectTests
REFLECT_ENUM(ReflectTests::Season, None, Spring, Winter, Cold)
REFLECT_FLAGS(ReflectTests::Layers, Ground, Water, Sky)

using namespace ReflectTests;

TEST(Enum, NamesAndValuesFindEachOther) {
    EXPECT_EQ(engine::ToText(Season::Winter), "Winter");
    // The value 3 has no member: NameOf gives an empty text, while ToText falls back to the
    // number.
    EXPECT_EQ(engine::NameOf(static_cast<Season>(3)), "");
    EXPECT_EQ(engine::ToText(static_cast<Season>(-3)), "-3");
    EXPECT_EQ(engine::FindMember<Season>("Spring"), Season::Spring);
    EXPECT_FALSE(engine::FindMember<Season>("spring"));
    EXPECT_EQ(engine::FindMember<Season>("spring", true), Season::Spring);
    EXPECT_EQ(engine::MembersOf<Layers>(), (std::vector{Layers::Ground, Layers::Water, Layers::Sky}));
    EXPECT_EQ(engine::FindEnum("Season"), &engine::EnumOf<Season>());
    EXPECT_EQ(engine::FindEnum("eason"), nullptr);
}

TEST(Enum, FlagsAreJoined) {
    // 129 is 1 + 128, Ground and Sky. Flags accept such sums, and their text lists the names in
    // the order of the members. The value 4 belongs to no flag and is refused.
    const auto both = static_cast<Layers>(129);
    EXPECT_EQ(engine::ToText(both), "Ground, Sky");
    EXPECT_EQ(engine::ParseMembers<Layers>(" sky,Ground ", true), both);
    EXPECT_EQ(engine::ParseMembers<Layers>("129"), both);
    EXPECT_FALSE(engine::ParseMembers<Layers>("Ground,Air"));
    EXPECT_TRUE(engine::EnumOf<Layers>().Has(129));
    EXPECT_FALSE(engine::EnumOf<Layers>().Has(4));
    EXPECT_FALSE(engine::EnumOf<Season>().Has(4));
}

TEST(Reflect, TypesAreFoundAndMadeByName) {
    EXPECT_EQ(engine::FindType("Widget"), &engine::TypeOf<Widget>());  // the least nested of two
    EXPECT_EQ(engine::FindType("Later::Widget"), &engine::TypeOf<Later::Widget>());
    EXPECT_EQ(engine::FindType("Nobody"), nullptr);
    // The new object belongs to the caller, so a unique_ptr takes it over at once.
    const std::unique_ptr<engine::Object> made(engine::FindType("Shop")->make());
    EXPECT_TRUE(dynamic_cast<Shop*>(made.get()));
    EXPECT_FALSE(engine::TypeOf<Later::Widget>().make);
}

TEST(Reflect, OperationsAreCalledByName) {
    Shop shop;
    const engine::Type& type = engine::TypeOf<Shop>();
    // The same three places serve both operations. They must be filled in the order of the
    // parameters, each parsed by the parameter it is meant for.
    engine::Argument arguments[3];
    ASSERT_TRUE(engine::ParseArgument("12", *type.FindOperation("Buy")->parameters[0], arguments[0]));
    ASSERT_TRUE(engine::ParseArgument("\"balloons\"", *type.FindOperation("Buy")->parameters[1], arguments[1]));
    ASSERT_TRUE(engine::ParseArgument("true", *type.FindOperation("Buy")->parameters[2], arguments[2]));
    type.FindOperation("Buy")->Call(&shop, arguments);
    EXPECT_EQ(shop.Log(), "12balloons!");

    type.FindOperation("Close")->Call(&shop);  // the base's, which lies elsewhere in the object
    EXPECT_EQ(shop.title, "closed");

    ASSERT_TRUE(engine::ParseArgument("Winter", *type.FindOperation("Paint")->parameters[0], arguments[0]));
    ASSERT_TRUE(engine::ParseArgument("0.5", *type.FindOperation("Paint")->parameters[1], arguments[1]));
    // The refused text must leave the place as it was, because the call below still expects the
    // Winter parsed before.
    EXPECT_FALSE(engine::ParseArgument("Autumn", *type.FindOperation("Paint")->parameters[0], arguments[0]));
    // A pointer argument is set directly. The title it shows is "closed" because Close ran on this
    // same shop a few lines above.
    arguments[2].object = static_cast<Widget*>(&shop);
    type.FindOperation("Paint")->Call(&shop, arguments);
    EXPECT_EQ(shop.Log(), "Winter5closed");
    // Without arguments the parameters take empty values: the enum's 0, a strength of 0 and no
    // widget.
    type.FindOperation("Paint")->Call(&shop);
    EXPECT_EQ(shop.Log(), "None0-");
    EXPECT_EQ(type.FindOperation("Sell"), nullptr);
}

TEST(Reflect, FieldsTakeWhatPeopleWrite) {
    Shop shop;
    struct Case {
        const char *field, *text, *json;  // no json: refused
    };
    // Plain text may hold commas, and quotes are needed only to keep blanks at its ends. A color
    // of four hex digits has one digit per channel, so #ff00 is red and green with alpha 0.
    // Numbers are tried at the ends of their range, vectors and fixed arrays need their full
    // count, and an enum number must belong to a member.
    for (const auto& [field, text, json] : std::initializer_list<Case>{
             {"title", "Open, all day", "\"Open, all day\""},
             {"title", "\" x \"", "\" x \""},
             {"color", "#ff0000", R"({"r":1,"g":0,"b":0,"a":1})"},
             {"color", "0,0.5,1", R"({"r":0,"g":0.5,"b":1,"a":1})"},
             {"color", "#ff00", R"({"r":1,"g":1,"b":0,"a":0})"},
             {"color", "#red", nullptr},
             {"place", "1,-2.5,3", R"({"x":1,"y":-2.5,"z":3})"},
             {"place", "1,2", nullptr},
             {"heights", "3,5,5", "[3,5,5]"},
             {"heights", "", "[]"},
             {"pair", "7,8", "[7,8]"},
             {"pair", "7", nullptr},
             {"price", "18446744073709551615", "18446744073709551615"},
             {"price", "-1", nullptr},
             {"small", "-32768", "-32768"},
             {"small", "32768", nullptr},
             {"season", "Winter", "5"},
             {"season", "3", nullptr},
             {"layers", "Ground,Sky", "129"},
             {"doors", "true,false", "[true,false]"},
             {"open", "true", "true"},
             {"open", "yes", nullptr},
         }) {
        EXPECT_EQ(Set(shop, field, text), json != nullptr) << field << "=" << text;
        if (json) {
            EXPECT_EQ(engine::WriteValue(*engine::TypeOf<Shop>().FindField(field)->codec, Of(shop, field)), json);
        }
    }
}

TEST(Reflect, LinksTakeOnlyTheirClass) {
    Shop shop;
    Widget widget;
    Unrelated unrelated;
    const engine::Field* parent = engine::TypeOf<Shop>().FindField("parent");
    const engine::LinkAccess& link = *parent->codec->link;
    EXPECT_EQ(&link.type(), &engine::TypeOf<Widget>());
    EXPECT_TRUE(link.set(parent->In(&shop), &widget));
    // The refused object must not clear the link: the widget set before is still there afterwards.
    EXPECT_FALSE(link.set(parent->In(&shop), &unrelated));
    EXPECT_EQ(link.get(parent->In(&shop)), &widget);

    const engine::Field* list = engine::TypeOf<Shop>().FindField("list");
    // Returns the address of a new, empty item inside the vector. Another item added later could
    // move it, so it is used right away.
    void* item = list->codec->items->add(list->In(&shop));
    EXPECT_EQ(list->codec->items->item->link->get(item), nullptr);
    EXPECT_TRUE(list->codec->items->item->link->set(item, &widget));

    Shop copy;
    // Goes through the descriptions alone, without knowing the types. A link is copied as a link:
    // both shops then point to the same widget.
    for (const engine::Field& field : engine::TypeOf<Shop>().fields) engine::CopyValue(*field.codec, field.In(&shop), field.In(&copy));
    EXPECT_EQ(link.get(parent->In(&copy)), &widget);
    EXPECT_EQ(engine::WriteRecord(copy), engine::WriteRecord(shop));
}
