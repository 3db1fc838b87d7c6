#pragma once
#include <cstdint>
#include <map>
#include <string>

#include "services/Installed.h"

namespace services {

// The help pages and contact forms of the customer support. Nothing is awaited.
class CustomerSupport : public Installed<CustomerSupport> {
public:
    virtual void Open(const std::string& address, const std::string& appId, const std::string& clientId) = 0;
    virtual void SetHiddenFields(const std::map<int64_t, std::string>& fields) = 0;  // go along with each request; added to those before
    virtual void Close() = 0;
};

class EmbeddedSupport final : public CustomerSupport {
public:
    bool isOpen = false;
    std::map<int64_t, std::string> hiddenFields;

    void Open(const std::string&, const std::string&, const std::string&) override { isOpen = true; }
    void SetHiddenFields(const std::map<int64_t, std::string>& fields) override {
        for (const auto& [id, text] : fields) hiddenFields[id] = text;
    }
    void Close() override {
        isOpen = false;
        hiddenFields.clear();
    }
};

}  // namespace services
