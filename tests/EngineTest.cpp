/*
 * Sets up a host with an engine on it for each run, moves it on frame by frame in virtual time,
 * and hears each log line on the way. Start ends the run before it, so a test can call it again to
 * begin anew. An error line uses up one expectation or fails the test at once; expectations still
 * left over fail it in TearDown.
 */
#include "tests/EngineTest.h"

#include <filesystem>

#include "engine/core/PerRun.h"
#include "engine/host/GlSurface.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"

void EngineTest::Start(engine::TestHost::Options options) {
    End();
    engine::SetLogSink([this](engine::LogLevel level, std::string_view text) { Hear(level, text); });
    engine::ResetPerRun();
    engine::Assets::SetFolders({ORVO_ASSETS, ORVO_FONTS});
    host = std::make_unique<engine::TestHost>(std::move(options));
    engine = std::make_unique<engine::Engine>(*host);
}

void EngineTest::End() {
    // Read while the host still lives. The first Start has no host, and the value stays as it was.
    if (host) endOfLastRun = host->UtcNow();
    // The engine was built on a reference to the host, so it goes first.
    engine.reset();
    engine::ResetPerRun();
    engine::FreeRetired();
    host.reset();
}

void EngineTest::TearDown() {
    End();
    // Only after End, so that errors during the shutdown are still heard.
    engine::SetLogSink({});
    for (const std::string& text : expected) ADD_FAILURE() << "no error line held: " << text;
}

void EngineTest::Hear(engine::LogLevel level, std::string_view text) {
    lines.emplace_back(text);
    if (level != engine::LogLevel::Error || allowsErrors) return;
    for (auto it = expected.begin(); it != expected.end(); ++it)
        if (text.find(*it) != std::string_view::npos) {
            // One expectation covers one line: the same error twice needs ExpectError twice.
            expected.erase(it);
            return;
        }
    ADD_FAILURE() << "an error line came: " << text;
}

void EngineTest::Frames(int count) {
    for (int i = 0; i < count; ++i) engine->Frame();
}

void EngineTest::Pass(double seconds) {
    const double end = host->SteadySeconds() + seconds;
    while (host->SteadySeconds() < end && engine->Frame()) {  // no time passes once the game has ended
    }
}

bool EngineTest::PassUntil(const std::function<bool()>& test, double seconds) {
    for (const double end = host->SteadySeconds() + seconds; !test();) {
        if (host->SteadySeconds() >= end) return false;
        if (!engine->Frame()) return test();
    }
    return true;
}

void EngineTest::SavePicture(const std::string& name) {
    ASSERT_TRUE(host->Surface()) << "this host draws nothing";
    engine->Draw();
    const std::filesystem::path folder = std::filesystem::path(ORVO_FONTS).parent_path().parent_path() / "pictures";
    std::filesystem::create_directories(folder);
    EXPECT_TRUE(host->Surface()->Read()->Save((folder / (name + ".png")).string()));
}
