#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/OrderedMap.h"
#include "engine/records/Reflect.h"
#include "game/Core/Version.h"

namespace Kelvane::Orvo {

// Turns a content into the text that stands for it.
class IHash {
public:
    virtual ~IHash() = default;
    virtual std::string ComputeHashString(std::string_view contentToHash) const = 0;
};

struct EntryVersion {
    REFLECTED;
    uint32_t version = 0;
    bool operator==(const EntryVersion&) const = default;
};

// What a version of the downloaded game data consists of: its entries with their versions and hashes, and a hash over all of them.
class VersionInfoSaveData {
public:
    REFLECTED;
    struct Entry {
        REFLECTED;
        std::string key;
        EntryVersion version;
        std::string hash;
        bool operator==(const Entry&) const = default;
    };
    using Entries = engine::OrderedMap<std::string, Entry>;

    // Empty, to be filled from JSON. The hasher outlives the record.
    explicit VersionInfoSaveData(const IHash& hasher) : hasher(&hasher) {}
    VersionInfoSaveData(const Version& databaseVersion, Entries entries, const IHash& hasher);

    const std::optional<Version>& DatabaseVersion() const { return databaseVersion; }
    // Of a record that was read, the hash it came with, whatever its entries give.
    const std::string& Hash() const { return hash; }
    std::string ComputeHash() const;

    // In the order they were added.
    const Entries& IndexedEntries() const { return indexedEntries; }

private:
    void BeforeWrite();
    bool AfterRead();  // false when two entries have the same key

    std::string databaseVersionSerialized;  // this and the next only stand in the JSON
    std::vector<Entry> entries;
    std::string hash;
    std::optional<Version> databaseVersion;
    Entries indexedEntries;
    const IHash* hasher;
};

}  // namespace Kelvane::Orvo
