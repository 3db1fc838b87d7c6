#include "engine/render/WorldPass.h"

namespace engine {

// Passes may live longer than a run.
static std::vector<WorldPass*>& Passes() {
    static std::vector<WorldPass*> passes;
    return passes;
}

WorldPass::WorldPass() { Passes().push_back(this); }
WorldPass::~WorldPass() { std::erase(Passes(), this); }
const std::vector<WorldPass*>& WorldPass::All() { return Passes(); }

}  // namespace engine
