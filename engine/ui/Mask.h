#pragma once
#include "engine/records/Reflect.h"
#include "engine/ui/Widget.h"

namespace engine {

// What is below it shows, and is touched, only inside its rectangle.
class RectMask : public Widget {
    REFLECTED;
};

// The same around an image, which may itself stay unseen.
class Mask : public RectMask {
    REFLECTED;

public:
    bool ShowsGraphic() const { return showsGraphic; }

private:
    bool showsGraphic = true;
};

}  // namespace engine
