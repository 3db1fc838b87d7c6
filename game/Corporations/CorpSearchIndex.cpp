/*
 * Searches the corporations' entries in the realtime database and keeps them up to date. Each
 * change is a function that is applied to an entry: Write queues it, WriteChanges takes the queue
 * one by one, and Apply reads the entry, changes it and writes it back whole. Because of that
 * reading and writing back, two changes at once could undo each other, which the single queue
 * prevents on this device. Searches and Delete don't pass through the queue.
 */
#include "game/Corporations/CorpSearchIndex.h"

#include <algorithm>
#include <deque>

#include "engine/core/PerRun.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Backend/RealtimeData.h"
#include "game/Core/Time/Coroutine.h"
#include "game/Corporations/CorporationManager.h"
#include "services/RealtimeDatabase/RealtimeDatabase.h"

namespace Kelvane::Orvo {
namespace {

constexpr const char* ENTRIES = "CorpDB";

// An id becomes a part of a path: it must not lead elsewhere.
bool IsId(const std::string& groupId) {
    // A slash or a dot is refused, so "a/b" can't reach a deeper path. The parameter is an
    // unsigned char because isalnum is undefined for negative values.
    return !groupId.empty() && std::ranges::all_of(groupId, [](unsigned char c) { return std::isalnum(c) || c == '-' || c == '_'; });
}
std::string PathOf(const std::string& groupId) { return std::string(ENTRIES) + "/" + groupId; }

struct Change {
    std::string groupId;
    std::function<void(CorpSearchData&)> apply;
    // True for a founding: the entry then starts blank, whatever is stored.
    bool isNew = false;
};
engine::PerRun<std::deque<Change>> changes;  // the first one is under way

// Answers whether there is nothing left to do.
engine::Task<bool> Apply(Change change) {
    // The entry is read anew at each attempt, so a retry builds on what is stored by then.
    Coroutine<std::string, std::string> reading([&](auto done, auto failed) { RealtimeData::Get(PathOf(change.groupId), {done, failed}); });
    co_await reading;
    if (!reading.HasSucceeded()) co_return false;
    CorpSearchData entry;
    // Who joins a corporation can't tell enough of it to write the entry that it lacks.
    if (!change.isNew && !engine::ReadRecord(reading.SuccessResult(), entry)) co_return true;
    // The id that was asked for replaces the one in the stored entry.
    entry.CorpID = change.groupId;
    change.apply(entry);
    Coroutine<void, std::string> writing([&](auto done, auto failed) {
        RealtimeData::Set(PathOf(change.groupId), engine::WriteRecord(entry), {done, failed});
    });
    co_await writing;
    co_return writing.HasSucceeded();
}

// Without its entry nobody finds a corporation, so it is worth a few attempts.
engine::Task<> WriteChanges() {
    constexpr int ATTEMPTS = 10;
    constexpr float SECONDS_BETWEEN = 30;
    while (!changes->empty()) {
        // A change that fails ten times is dropped, after 300 seconds of waiting in all, so that
        // those behind it get their turn.
        for (int attempt = 0; attempt < ATTEMPTS; ++attempt) {
            auto applying = Apply(changes->front());
            if (co_await applying) break;
            co_await engine::RealSeconds(SECONDS_BETWEEN);
        }
        // The change leaves the queue only when it is finished. If it were taken out earlier,
        // Write could find the queue empty and start a second loop beside this one.
        changes->pop_front();
    }
}

void Write(Change change) {
    if (!IsId(change.groupId)) return;
    changes->push_back(std::move(change));
    // A size of 1 means that no loop is running. Otherwise the running one comes to the new change
    // by itself.
    if (changes->size() == 1) engine::StartTask(WriteChanges());
}

void Find(const char* key, std::variant<std::monostate, double, std::string> from, const CorpSearchIndex::Found& reply) {
    const auto read = [reply](const std::vector<std::string>& entries) {
        std::vector<CorpSearchData> found;
        // Entries that can't be read or have an unfit id are passed over, so the result may be
        // shorter than the limit, or empty and still a success.
        for (const std::string& json : entries)
            if (CorpSearchData entry; engine::ReadRecord(json, entry) && IsId(entry.CorpID)) found.push_back(std::move(entry));
        reply.Succeed(found);
    };
    const auto failed = [reply](const std::string&) { reply.Fail(CorpRefusal::NoAnswer); };
    CorporationManager* const corporations = CorporationManager::Instance();
    RealtimeData::Find({ENTRIES, key, std::move(from), corporations->Rules().details.groupFetchLimit},
                       {{corporations, read}, {corporations, failed}});
}

}  // namespace

// Level 20 searches from 19 upwards. The 1.0 makes the bound a double, the number type that the
// variant holds.
void CorpSearchIndex::FindByAveragePlayerLevel(int32_t playerLevel, Found reply) { Find("AveragePlayerLevel", playerLevel - 1.0, reply); }
void CorpSearchIndex::FindByName(const std::string& name, Found reply) { Find("CorpName", name, reply); }

static void Describe(CorpSearchData& entry, const CorpData& data) {
    entry.CorpName = data.CorpName;
    entry.Data = data;
}

void CorpSearchIndex::Create(const std::string& groupId, const CorpData& data) {
    // The player's figures are taken now, not when the queue gets to this change.
    const auto fill = [data, player = GetPlayer()](CorpSearchData& entry) {
        Describe(entry, data);
        entry.AddMember(player);
    };
    Write({groupId, fill, true});
}
void CorpSearchIndex::Change(const std::string& groupId, const CorpData& data) {
    // Only the name and the description record change; members and averages stay as they were
    // read.
    Write({groupId, [data](CorpSearchData& entry) { Describe(entry, data); }});
}
void CorpSearchIndex::AddMember(const std::string& groupId, const CorpMemberSearchData& member) {
    Write({groupId, [member](CorpSearchData& entry) { entry.AddMember(member); }});
}
void CorpSearchIndex::RemoveMember(const std::string& groupId, const std::string& playerId) {
    Write({groupId, [playerId](CorpSearchData& entry) { entry.RemoveMember(playerId); }});
}
void CorpSearchIndex::Delete(const std::string& groupId) {
    // With an empty id the path would be "CorpDB/", the place of all entries, so the check matters
    // here too.
    if (IsId(groupId)) RealtimeData::Remove(PathOf(groupId));
}

CorpMemberSearchData CorpSearchIndex::GetPlayer() {
    PlayerBasicInfo& player = *PlayerBasicInfo::Instance();
    // Refreshed first, so that level and park value are those of the running game.
    player.RefreshFromGame();
    return {player.PlayfabId(), player.Level, player.MainParkValue};
}

}  // namespace Kelvane::Orvo
