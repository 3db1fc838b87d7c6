#pragma once

namespace Kelvane::Orvo {

class MemoryCleaner {
public:
    // Unloads every asset that nothing uses any more. Called when large views open or close and when a park is cleaned.
    static void CleanMemory();
};

}  // namespace Kelvane::Orvo
