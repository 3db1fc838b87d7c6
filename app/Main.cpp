#include <fcntl.h>
#include <pwd.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>
#include <chrono>
#include <cstdlib>
#include <filesystem>
#include <iostream>
#include <thread>

#include "engine/app/Engine.h"
#include "engine/files/Preferences.h"
#include "engine/host/GlSurface.h"
#include "engine/host/TestHost.h"
#include "engine/host/WindowHost.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "game/DebugTools/Cheats.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/Park/Park.h"
#include "game/Tutorial/TutorialManager.h"
#include "services/EmbeddedServices.h"

using namespace Kelvane::Orvo;

namespace {

constexpr engine::Vector2 SCREEN{1280, 720};
constexpr uintmax_t SMALLEST_ROOM = 16 << 20;  // bytes that the saves and the hosted services need to begin

// Below it stand the game's data and, apart from them, what the hosted services keep.
std::string UserFolder() {
    const auto valueOf = [](const char* name) -> std::string {
        const char* const value = std::getenv(name);
        return value ? value : "";
    };
    if (const std::string data = valueOf("XDG_DATA_HOME"); !data.empty()) return data + "/orvo";
    std::string home = valueOf("HOME");
    const passwd* const user = home.empty() ? getpwuid(getuid()) : nullptr;
    if (user && user->pw_dir) home = user->pw_dir;
    return (home.empty() ? "." : home) + "/.local/share/orvo";
}

// Takes the folder for this run: two games in it would write over each other's saves. Answers why that can't be, else nothing.
std::string Take(const std::string& folder) {
    std::error_code error;
    std::filesystem::create_directories(folder + "/services", error);
    const int lock = error ? -1 : open((folder + "/lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);  // closed by the program's end
    if (lock < 0) {
        if (!error) error = {errno, std::generic_category()};
        return "Orvo can't keep your park in " + folder + ": " + error.message();
    }
    // One that was just closed may still be writing.
    for (int tries = 0; flock(lock, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK; ++tries) {
        if (tries == 30) return "Orvo is open already.";
        std::this_thread::sleep_for(std::chrono::milliseconds(100));
    }
    const auto space = std::filesystem::space(folder, error);
    return !error && space.available < SMALLEST_ROOM ? "Your device is full. Please make some room in " + folder : "";
}

void StartGame(engine::Engine& engine, const std::string& backendFile) {
    engine::Host& host = engine.GetHost();
    services::InstallEmbeddedServices(backendFile, [&host] { return host.UtcNow(); });
    engine.World().Load("Start");
}

int PlayInWindow(const std::string& launchAddress) {
    const std::string folder = UserFolder();
    if (const std::string hindrance = Take(folder); !hindrance.empty()) {
        engine::WindowHost::ShowMessage("Orvo", hindrance);
        return EXIT_FAILURE;
    }
    engine::WindowHost host("Orvo", SCREEN, folder + "/game");
    if (!host.Surface()) return EXIT_FAILURE;
    host.SetLaunchAddress(launchAddress);
    engine::Engine engine(host);
    engine::Preferences& settings = engine.GetPreferences();
    constexpr const char* FULL_SCREEN = "FullScreen";  // as it was left
    if (settings.GetInt(FULL_SCREEN)) host.Surface()->ToggleFullScreen();
    StartGame(engine, folder + "/services/Backend.db");
    engine.Run();
    settings.SetInt(FULL_SCREEN, host.Surface()->IsFullScreen());
    settings.Flush();
    return EXIT_SUCCESS;
}

// Two fingers that close show more of the park; one leads into it.
void LookOverThePark(engine::TestHost& host) {
    engine::Vector2 left{240, 360}, right{1040, 360};
    host.Press(left, 0);
    host.Press(right, 1);
    for (int i = 0; i < 20; ++i) {
        host.Move(left += engine::Vector2(17, 0), 0);
        host.Move(right -= engine::Vector2(17, 0), 1);
    }
    host.Release(left, 0);
    host.Release(right, 1);
    host.Drag({640, 500}, {640, 250}, 20);
}

// Half a minute in a small park without a display, with a picture at its end.
int PlayWithoutDisplay() {
    const std::string picture = "build/pictures/Play.png";
    std::cout << "There is no display here: playing half a minute without one.\n";
    engine::TestHost::Options options;
    options.draws = true;
    options.screen = SCREEN;
    engine::TestHost host(options);
    engine::Engine engine(host);
    StartGame(engine, "");
    bool isTaught = false, isBuilt = false;
    for (int frame = 0; host.SteadySeconds() < 30 && engine.Frame(); ++frame) {
        if (frame == 24 * 30) LookOverThePark(host);
        // Lessons speak of an empty lawn.
        if (!isTaught && TutorialManager::HasInstance()) TutorialManager::CompleteAllBut(), isTaught = true;
        if (!isBuilt && Park::IsCurrentlyInPark()) ParkBuilder::BuildSmallPark(), isBuilt = true;
    }
    engine.Draw();
    std::filesystem::create_directories("build/pictures");
    if (!host.Surface() || !host.Surface()->Read()->Save(picture)) return EXIT_FAILURE;
    std::cout << "A picture of it: " << picture << "\n";
    return EXIT_SUCCESS;
}

}  // namespace

// The first argument is a link that the game opens, if there is one.
int main(int argc, char** argv) {
    if (std::error_code error; !std::filesystem::exists(std::filesystem::path(ORVO_FONTS) / "NotoSans-Regular.ttf", error))
        std::cerr << "The fonts are missing, so no text is seen: install fonts-noto-core, fonts-noto-cjk and fonts-cantarell.\n";
    engine::Assets::SetFolders({ORVO_ASSETS, ORVO_FONTS});
    if (ORVO_TOOLS) Cheats::Allow();
    return engine::WindowHost::HasDisplay() ? PlayInWindow(argc > 1 ? argv[1] : "") : PlayWithoutDisplay();
}
