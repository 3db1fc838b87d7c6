#pragma once
#include "engine/ui/Widget.h"

namespace engine {

// What is below it shows, and is touched, only inside its rectangle.
class RectMask : public Widget {};

// The same around an image, which may itself stay unseen.
class Mask : public RectMask {
public:
    bool ShowsGraphic() const { return showsGraphic; }
    void SetShowsGraphic(bool on) { showsGraphic = on; }

private:
    bool showsGraphic = true;
};

}  // namespace engine
