// The players' inventories, the catalogues, and the gifts that friends send each other.
#include "services/PlayFab/Inventory.h"

#include "services/PlayFab/Groups.h"
#include "services/PlayFab/Leaderboards.h"

namespace services {
namespace {

// Stores each item as a row with a count of uses, and answers the client's calls on those rows.
// Grant adds a row, GetUserInventory lists the rows with uses left, and ConsumeItem lowers the
// count but leaves the row at 0. Such rows go with a later Grant to the same player, once they are
// 30 days old. Gifts pass through Grant too, with the sender in `annotation`, and SendGift looks
// for that same row to recognise a gift that is sent twice.
const Tables tables("Inventory",
                    {"CREATE TABLE items(id TEXT PRIMARY KEY, player TEXT NOT NULL REFERENCES players(id) ON DELETE CASCADE,"
                     " itemId TEXT NOT NULL, annotation TEXT NOT NULL, uses INTEGER NOT NULL DEFAULT 1, time INTEGER NOT NULL)"});

// A friend gets one gift a day. One that is sent again sooner is the same, whose answer got lost.
constexpr engine::TimeSpan SAME_GIFT(12 * engine::TimeSpan::PER_HOUR);

// The named part is written back to text because ReadRecords parses text. An unknown name gives an
// empty list, as does a catalogue that can't be read.
std::vector<CatalogItem> ReadCatalogue(const std::string& name) {
    const engine::Json catalogues = ReadTable("Catalogues");
    const engine::Json* const items = engine::Find(catalogues, name);
    return items ? engine::ReadRecords<CatalogItem>(engine::WriteJson(*items)).value_or(std::vector<CatalogItem>())
                 : std::vector<CatalogItem>();
}

GetCatalogItemsResult GetCatalogItems(Caller&, const GetCatalogItemsRequest& r) {
    GetCatalogItemsResult result;
    result.Catalog = ReadCatalogue(r.CatalogVersion);
    return result;
}
GetUserInventoryResult GetUserInventory(Caller& caller, const GetUserInventoryRequest&) {
    // Prizes of ended periods become items here, so they must be paid before the query to show up
    // in this answer.
    PayPrizes(caller);
    GetUserInventoryResult result;
    caller.data.Query("SELECT itemId, id, annotation FROM items WHERE player=? AND uses>0 ORDER BY time, id", {caller.player},
                      [&](const Database::Row& row) {
                          // The two empty texts are CatalogVersion and DisplayName, which the loop
                          // below fills in.
                          result.Inventory.push_back({row.Text(0), row.Text(1), "", "", row.Text(2)});
                      });
    // An item that both catalogues know ends up with the later one's name and version. One that
    // neither knows keeps them empty.
    for (const char* const name : {"0.1", "Stamps 1.0"})
        for (const CatalogItem& known : ReadCatalogue(name))
            for (ItemInstance& item : result.Inventory)
                if (item.ItemId == known.ItemId) {
                    item.CatalogVersion = name;
                    item.DisplayName = known.DisplayName;
                }
    return result;
}
ConsumeItemResult ConsumeItem(Caller& caller, const ConsumeItemRequest& r) {
    ConsumeItemResult result;
    // The player is part of the condition, so somebody else's item counts as not found. Uses stop
    // at 0: with 1 left and 3 asked for, 0 remain, and asking again gives 0 once more.
    caller.data.Query("SELECT id, MAX(0, uses-?) FROM items WHERE id=? AND player=?",
                      {std::max(r.ConsumeCount, 1), r.ItemInstanceId, caller.player}, [&](const Database::Row& row) {
                          result.ItemInstanceId = row.Text(0);
                          result.RemainingUses = static_cast<int32_t>(row.Number(1));
                      });
    if (result.ItemInstanceId.empty()) Refuse(ItemNotFound, "The player has no such item");
    // It stays for a while, so that using it up again is no failure.
    caller.data.Run("UPDATE items SET uses=? WHERE id=?", {result.RemainingUses, r.ItemInstanceId});
    return result;
}
const Calls calls({{"GetCatalogItems", GetCatalogItems}, {"GetUserInventory", GetUserInventory}, {"ConsumeItem", ConsumeItem}});

// Friends by code or of the social network, and fellow members.
bool KnowEachOther(Caller& caller, const std::string& other) {
    if (const std::string group = GroupOf(caller.data, caller.player); !group.empty() && IsMember(caller.data, group, other)) return true;
    bool areFriends = false;
    caller.data.Query("SELECT 1 FROM friends WHERE player=? AND friend=?", {caller.player, other},
                      [&](const Database::Row&) { areFriends = true; });
    const auto network = Ask<GetFriendsListResult>(caller, "GetFriendsList", GetFriendsListRequest{}).Friends;
    return areFriends || std::ranges::find(network, other, &FriendInfo::FriendPlayFabId) != network.end();
}
engine::Json SendGift(Caller& caller, const engine::Json& arguments, const char* itemId) {
    const std::string target = Text(arguments, "TargetPlayerID");
    if (target == caller.player) RefuseFunction("Nobody sends himself a gift");
    if (!PlayerExists(caller, target)) RefuseFunction("User not found", "CloudScriptAPIRequestError");
    bool isSent = false;
    // Uses are not looked at, so a gift that was already used up still counts. Sent at 8:00, a
    // second one at 19:00 adds nothing but succeeds, and one at 21:00 is new. Each kind of gift
    // counts by itself.
    caller.data.Query("SELECT 1 FROM items WHERE player=? AND annotation=? AND itemId=? AND time>?",
                      {target, caller.player, itemId, (caller.now - SAME_GIFT).Ticks()}, [&](const Database::Row&) { isSent = true; });
    if (isSent) return true;
    // Comes after the check for a repeated gift, which thus succeeds even if the two have parted
    // since.
    if (!KnowEachOther(caller, target)) RefuseFunction("Gifts go to friends and fellow members");
    Grant(caller, target, itemId, caller.player);
    return true;
}
const Functions functions({
    {"GiftCardPack", [](Caller& caller, const engine::Json& arguments) { return SendGift(caller, arguments, "Gift_01"); }},
    {"XmasGiftCardPack", [](Caller& caller, const engine::Json& arguments) { return SendGift(caller, arguments, "XmasGift_01"); }},
});

}  // namespace

void Grant(Caller& caller, const std::string& player, const std::string& itemId, const std::string& annotation) {
    // Age counts from the grant, not from the last use. The limit must stay longer than SAME_GIFT,
    // or a used gift could vanish while SendGift still needs its row.
    caller.data.Run("DELETE FROM items WHERE player=? AND uses=0 AND time<?",
                    {player, (caller.now - engine::TimeSpan(30 * engine::TimeSpan::PER_DAY)).Ticks()});
    // `uses` is left out, so the item starts with the table's default of 1.
    caller.data.Run("INSERT INTO items(id, player, itemId, annotation, time) VALUES(?, ?, ?, ?, ?)",
                    {MakeId(), player, itemId, annotation, caller.now.Ticks()});
}

}  // namespace services
