#pragma once
#include <gtest/gtest.h>

#include <memory>
#include <string>
#include <vector>

#include "engine/app/Engine.h"
#include "engine/core/Log.h"
#include "engine/core/Object.h"
#include "engine/host/TestHost.h"

// The base of tests that let frames pass: an engine on the test host, everything of a run at its first value before and after. An error
// line that a test does not expect fails it. It is an engine::Object, so that callbacks may name it as their owner.
class EngineTest : public testing::Test, public engine::Object {
protected:
    void SetUp() override { Start(); }
    void TearDown() override;

    // A fresh run, on the same data folder when it is given.
    void Start(engine::TestHost::Options options = {});
    void End();
    engine::DateTime EndOfLastRun() const { return endOfLastRun; }
    void ForgetLastRun() { endOfLastRun = {}; }
    engine::TestHost& Host() { return *host; }
    engine::Engine& Engine() { return *engine; }

    void Frames(int count = 1);
    void Pass(double seconds);  // of virtual time
    // Lets frames pass until `test` holds; answers whether it did within `seconds` of virtual time.
    bool PassUntil(const std::function<bool()>& test, double seconds = 120);
    // Leaves the screen's picture in build/pictures. Needs a host that draws.
    void SavePicture(const std::string& name);

    // One error line that holds `text` may and must come.
    void ExpectError(std::string text) { expected.push_back(std::move(text)); }
    // For tests whose point is that something fails again and again.
    void AllowErrors() { allowsErrors = true; }
    const std::vector<std::string>& LogLines() const { return lines; }

private:
    void Hear(engine::LogLevel level, std::string_view text);

    std::unique_ptr<engine::TestHost> host;
    std::unique_ptr<engine::Engine> engine;
    std::vector<std::string> lines, expected;
    engine::DateTime endOfLastRun;
    bool allowsErrors = false;
};
