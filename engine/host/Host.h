#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/DateTime.h"
#include "engine/core/Vectors.h"
#include "engine/input/Input.h"

namespace engine {

class Files;
class GlSurface;

// What the game may ask about the device. Fixed for the whole run.
struct Device {
    std::string uniqueId, model, system, graphicsName, language = "English", applicationVersion = "3.1.0", productName = "Orvo";
    int memoryMegabytes = 4096, processors = 1;
    int apiLevel = 30;
    float dotsPerInch = 320;
};

// What happened outside between two frames.
struct OutsideEvents {
    double seconds = 0;  // since the last frame
    bool quit = false;
    bool minimised = false, restored = false;  // one focus loss and one focus gain
    std::vector<std::string> links;            // addresses handed to the running game
    InputEvents input;
};

// The ground the engine runs on: it gives time, input, a surface to draw on, files and facts about the device.
class Host {
public:
    virtual ~Host() = default;

    // Ends the last frame (shows what was drawn, keeps the pace) and tells what happened since.
    virtual OutsideEvents NextFrame() = 0;
    virtual double SteadySeconds() const = 0;  // a stopwatch that never jumps
    virtual DateTime UtcNow() const = 0;

    // In pixels; may change between two frames. Without a surface the size still holds, and nothing is drawn.
    virtual Vector2 ScreenSize() const = 0;
    virtual GlSurface* Surface() = 0;
    // Whether anybody looks at each frame. If not, one is drawn only when the engine is asked for it.
    virtual bool ShowsFrames() const { return true; }

    // Whether sound goes out in real time. If not, each frame mixes its own.
    virtual bool HasSpeakers() const { return true; }

    virtual Files& DataFiles() = 0;
    virtual const Device& GetDevice() const = 0;
    virtual std::string LaunchAddress() const { return {}; }
    virtual void OpenAddress(std::string_view address) = 0;
    virtual void SetClipboard(std::string_view text) = 0;
    // Where the player finds the photos taken in the game: a folder of the disk, which may have to be made.
    virtual std::string PhotoFolder() const = 0;
    virtual void SetTargetFrameRate(int /*framesPerSecond*/) {}
};

}  // namespace engine
