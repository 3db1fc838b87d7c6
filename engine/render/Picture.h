#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/resources/Asset.h"

namespace engine {

// A picture in memory, 8 bits each of red, green, blue and alpha, rows from the bottom up; drawn on interfaces and surfaces.
class Picture : public Asset {
public:
    // How it is drawn at another size: smoothed, smoothed and repeated beyond its edges, or as letters that keep to whole pixels.
    enum class Kind { Plain, Repeated, Letters };

    // Without pixels it is clear.
    Picture(int width, int height, std::vector<uint32_t> pixels = {}, Kind kind = Kind::Plain);
    ~Picture() override;
    int Width() const { return width; }
    int Height() const { return height; }
    Kind GetKind() const { return kind; }
    // Edges (left, bottom, right, top, in pixels) that keep their size when the picture is stretched.
    Vector4 border{0, 0, 0, 0};
    // How far it reaches beyond the element that shows it, as shadows do; same order.
    Vector4 outset{0, 0, 0, 0};
    // Pixels in one unit of the interface.
    float density = 1;

    const std::vector<uint32_t>& Pixels() const { return pixels; }
    Color Pixel(int x, int y) const;
    // What lies outside the picture is left out.
    void SetPixel(int x, int y, Color color);
    void SetPixels(int x, int y, int columns, int rows, const uint32_t* from);
    void Apply();                                              // hands changed pixels to the graphics card
    std::shared_ptr<Picture> Tinted(const Color& tint) const;  // a copy in that colour

    // The graphics card's name for it, made at first use; 0 without a surface.
    uint32_t TextureName() const;

    // As a .png file, for people to look at. False, with an error line, when it can't be written.
    bool Save(const std::string& file) const;

private:
    void Upload(int fromRow, int toRow) const;

    int width, height;
    Kind kind;
    std::vector<uint32_t> pixels;
    int firstChanged, lastChanged = -1;  // rows, since the last Apply
    mutable uint32_t texture = 0, surface = 0;
    mutable int firstWaiting = 0, lastWaiting = -1;  // rows to be handed over at the next use
};

}  // namespace engine
