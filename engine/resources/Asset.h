#pragma once
#include <string>

#include "engine/core/Object.h"

namespace engine {

// Anything loaded by a resource path. It lives while somebody holds it, or until unused assets are unloaded.
class Asset : public Object {
public:
    const std::string& Path() const { return path; }

private:
    friend class Assets;
    std::string path;
};

}  // namespace engine
