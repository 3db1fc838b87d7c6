#pragma once
#include <map>
#include <string>

#include "services/Installed.h"

namespace services {

// What a crash report would say of the game's state, by name.
class CrashReports : public Installed<CrashReports> {
public:
    virtual void SetMetadata(const std::string& name, const std::string& value) = 0;
};

class EmbeddedCrashReports final : public CrashReports {
public:
    std::map<std::string, std::string> metadata;
    void SetMetadata(const std::string& name, const std::string& value) override { metadata[name] = value; }
};

}  // namespace services
