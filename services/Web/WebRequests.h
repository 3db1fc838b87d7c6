#pragma once
#include <atomic>
#include <string>

#include "services/Installed.h"

namespace services {

enum class WebOutcome { Answered, ErrorStatus, CertificateRefused, NoAnswer };

// Plain requests to addresses on the web. They block, so only workers call them.
class WebRequests : public Installed<WebRequests> {
public:
    virtual WebOutcome Get(const std::string& address) = 0;
};

// Answers each request with one outcome: connected, unless a test says otherwise.
class EmbeddedWeb final : public WebRequests {
public:
    std::atomic<WebOutcome> outcome = WebOutcome::Answered;
    WebOutcome Get(const std::string&) override { return outcome; }
};

}  // namespace services
