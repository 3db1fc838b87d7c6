// Keeps the programs linking until pictures and fonts are merged; it goes with that merge.
#include "engine/records/Enum.h"
#include "engine/render/Font.h"
#include "engine/render/Picture.h"

namespace engine {
Picture::Picture(int w, int h, std::vector<uint32_t> p) : width(w), height(h), pixels(std::move(p)) {}
Picture::~Picture() = default;
void Picture::SetPixel(int, int, Color) {}
void Picture::Apply() {}
struct Font::Faces {};
Font::Font(std::string) {}
Font::~Font() = default;
TextLayout LayOutText(std::string_view, const TextStyle&, Vector2) { return {}; }
}  // namespace engine
REFLECT_ENUM(engine::TextAnchor, UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter, LowerRight)
