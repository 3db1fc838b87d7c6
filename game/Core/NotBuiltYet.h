#pragma once

namespace Kelvane::Orvo {

// Logs once a run that a call reached code which does not exist yet.
void NotBuiltYet(const char* where, const char* what);

}  // namespace Kelvane::Orvo

// Stands in an operation that does the least its callers need until its own code is written. The build counts them.
#define NOT_BUILT_YET(what) ::Kelvane::Orvo::NotBuiltYet(__func__, what)
