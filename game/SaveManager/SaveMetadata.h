#pragma once

// The entries that describe a save as a whole: on the device as preferences, at the backend beside the files.
namespace Kelvane::Orvo::SaveMetadata {

inline constexpr const char *CHECKSUM = "SaveGameChecksum", *TIMESTAMP = "SaveGameTimestamp";
inline constexpr const char* VERSION = "000GameVersionSaved";  // only at the backend

}  // namespace Kelvane::Orvo::SaveMetadata
