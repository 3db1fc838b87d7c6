#pragma once

// The entries that describe a save as a whole: on the device as preferences, at the backend beside the files.
namespace Kelvane::Orvo::SaveMetadata {

inline constexpr const char *CHECKSUM = "SaveGameChecksum", *TIMESTAMP = "SaveGameTimestamp";
// Only at the backend, the last one beside each save:
inline constexpr const char *VERSION = "000GameVersionSaved", *EARLIER_ACCOUNTS = "000KnownPlayfabIds";

}  // namespace Kelvane::Orvo::SaveMetadata
