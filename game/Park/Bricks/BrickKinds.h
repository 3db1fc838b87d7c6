#pragma once
#include <concepts>
#include <memory>
#include <typeinfo>
#include <vector>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Park/Bricks/Brick.h"
#include "game/Park/Bricks/BrickData.h"

namespace Kelvane::Orvo {

// The kinds of bricks. Each enters itself from the source of its class, with the rows of its table where designers describe it in one:
//
//     REFLECT_BRICK(PhotoSpotBrickData, BrickData, seconds)  // outside all namespaces: the row's base and fields
//     static const bool kind = BrickKinds::Add<PhotoSpotBrick, PhotoSpotBrickData>();
//
// Its constructor takes the entity and the card and, if it likes, that row and the modifier that the row lays on others.
class BrickKinds {
public:
    using Card = std::shared_ptr<BaseCardData>;
    using Row = std::shared_ptr<const BrickData>;
    using Modifier = std::shared_ptr<StatModifier>;
    struct Kind {
        BrickType type{};
        const std::type_info* brick = nullptr;
        const std::type_info* row = nullptr;  // none: only cards bring it
        std::shared_ptr<Brick> (*make)(ParkEntity& entity, const Card& card, const Row& row, const Modifier& modifier) = nullptr;
    };

    template <class T>
    static bool Add() {
        return Add({T::TYPE, &typeid(T), nullptr, &Make<T, BrickData>});
    }
    template <class T, class Data>
    static bool Add() {
        return AddTable<Data>() && Add({T::TYPE, &typeid(T), &typeid(Data), &Make<T, Data>});
    }
    static BrickType AddPlain(int32_t type) {  // one without a class of its own: see PlainBricks.h
        Add({BrickType{type}, &typeid(Brick), nullptr, &Make<Brick, BrickData>});
        return BrickType{type};
    }
    // Rows that make no brick. Those that say how to Decompose become others, once all others are there.
    template <class Data>
    static bool AddTable() {
        constexpr bool IS_COMPOSED = requires(const Data& row, CardDatabase& cards) { row.Decompose(cards); };
        return Add({IS_COMPOSED, typeid(Data).name(), [](IGameDataProvider& provider, CardDatabase& cards) {
                        const auto rows = provider.GetNonNullInstances<Data>();
                        if constexpr (IS_COMPOSED)
                            for (const Data& row : rows) row.Decompose(cards);
                        else
                            for (const std::shared_ptr<Data>& row : rows.Copies()) Register(row, cards);
                    }});
    }

    static const std::vector<Kind>& All();    // in the order of their types
    static const Kind* Find(BrickType type);  // or none
    static const Kind* Find(const BrickData& row);
    static void ReadTables(IGameDataProvider& provider, CardDatabase& cards);

private:
    struct Table {
        bool isComposed = false;
        std::string_view name;
        void (*read)(IGameDataProvider& provider, CardDatabase& cards) = nullptr;
    };
    static std::vector<Kind>& Kinds();
    static std::vector<Table>& Tables();
    static bool Add(const Kind& kind);  // a second one of a type ends the program as it starts
    static bool Add(const Table& table);
    static void Register(const std::shared_ptr<BrickData>& row, CardDatabase& cards);

    template <class T, class Data>
    static std::shared_ptr<Brick> Make(ParkEntity& entity, const Card& card, const Row& row, [[maybe_unused]] const Modifier& modifier) {
        const auto data = std::static_pointer_cast<const Data>(row);
        if constexpr (std::is_abstract_v<T>)
            return nullptr;  // others derive from it, and are found as both
        else if constexpr (std::constructible_from<T, ParkEntity&, Card, decltype(data), Modifier>)
            return engine::Make<T>(entity, card, data, modifier);
        else if constexpr (std::constructible_from<T, ParkEntity&, Card, decltype(data)>)
            return engine::Make<T>(entity, card, data);
        else
            return engine::Make<T>(entity, card);
    }
};

}  // namespace Kelvane::Orvo

// The table has the row's name.
#define REFLECT_BRICK(T, Base, ...)                      \
    REFLECT(Kelvane::Orvo::T __VA_OPT__(, ) __VA_ARGS__) \
    REFLECT_BASE(Kelvane::Orvo::T, Kelvane::Orvo::Base)  \
    REFLECT_ROW(Kelvane::Orvo::T, .table = #T)
