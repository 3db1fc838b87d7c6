/*
 * Holds the entries in an ordered map while in use and as a plain list in the JSON. BeforeWrite
 * fills the serialized fields from the map; AfterRead rebuilds the map from them and empties them.
 */
#include "game/GameDatabase/VersionInfoSaveData.h"

REFLECT(Kelvane::Orvo::EntryVersion, version)
REFLECT(Kelvane::Orvo::VersionInfoSaveData::Entry, key, version, hash)
REFLECT(Kelvane::Orvo::VersionInfoSaveData, databaseVersionSerialized, entries, hash)

namespace Kelvane::Orvo {

VersionInfoSaveData::VersionInfoSaveData(const Version& version, Entries allEntries, const IHash& theHasher)
    : databaseVersion(version), indexedEntries(std::move(allEntries)), hasher(&theHasher) {
    // Done in the body because hash is declared before indexedEntries and hasher, so an
    // initializer would run ahead of both.
    hash = ComputeHash();
}

std::string VersionInfoSaveData::ComputeHash() const {
    std::string hashes;
    // Only the entries' hashes count, joined in map order: "ab" and "cd" give "abcd", in the other
    // order "cdab".
    for (const auto& [key, entry] : indexedEntries) hashes += entry.hash;
    return hasher->ComputeHashString(hashes);
}

void VersionInfoSaveData::BeforeWrite() {
    databaseVersionSerialized = databaseVersion ? databaseVersion->ToString() : "";
    entries.clear();
    for (const auto& [key, entry] : indexedEntries) entries.push_back(entry);
}

bool VersionInfoSaveData::AfterRead() {
    databaseVersion = Version::Parse(databaseVersionSerialized);
    indexedEntries.clear();
    bool areKeysUnique = true;
    if (databaseVersion)
        for (const Entry& entry : entries) areKeysUnique &= indexedEntries.emplace(entry.key, entry).second;
    databaseVersionSerialized.clear();
    entries.clear();
    return areKeysUnique;
}

}  // namespace Kelvane::Orvo
