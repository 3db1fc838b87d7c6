/*
 * Holds pictures as packed pixels in memory and brings them to the graphics card when they are
 * drawn. Writing pixels marks the rows touched, Apply turns marked rows into waiting ones, and
 * TextureName uploads what waits. It makes the texture anew from memory when the surface has
 * changed or, for a repeated picture, the quality. Memory keeps plain colours; multiplying by
 * alpha and halving happen on a copy during the upload.
 */
#include "engine/render/Picture.h"

#include <epoxy/gl.h>
#include <png.h>

#include "engine/core/Log.h"
#include "engine/core/PerRun.h"
#include "engine/host/GlSurface.h"
#include "engine/render/Painter.h"
#include "engine/render/PictureQuality.h"
#include "engine/resources/Assets.h"

namespace engine {
namespace {

// libpng's rows come from the top; a negative stride turns them.
std::shared_ptr<Asset> ReadPng(std::string_view path, std::string bytes) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    std::vector<uint32_t> pixels;
    if (png_image_begin_read_from_memory(&image, bytes.data(), bytes.size())) {
        image.format = PNG_FORMAT_RGBA;
        pixels.resize(size_t{image.width} * image.height);
        // The buffer is passed from its beginning even with a negative stride; libpng finds the
        // last row itself.
        png_image_finish_read(&image, nullptr, pixels.data(), -static_cast<png_int_32>(image.width * 4), nullptr);
    }
    // A failure of either call is kept in the image, so one check serves both; mere warnings pass.
    if (PNG_IMAGE_FAILED(image)) {
        LogError("the picture " + std::string(path) + " can't be read: " + image.message);
        png_image_free(&image);
        return nullptr;
    }
    return Make<Picture>(static_cast<int>(image.width), static_cast<int>(image.height), std::move(pixels));
}
const bool registered = Assets::Register<Picture>(".png", ReadPng);

// Colours are multiplied by their alpha on the card, so that clear pixels leave no rim where the picture is smoothed.
uint32_t Premultiplied(uint32_t pixel) {
    const uint32_t alpha = pixel >> 24;
    if (alpha == 255) return pixel;
    uint32_t result = alpha << 24;
    // Red, green and blue are scaled and rounded to the nearest: 200 at alpha 128 gives (25600 +
    // 127) / 255 = 100.
    for (int shift = 0; shift < 24; shift += 8) result |= ((pixel >> shift & 255) * alpha + 127) / 255 << shift;
    return result;
}

// Every pixel is the mean of four.
std::vector<uint32_t> Halved(const std::vector<uint32_t>& pixels, int width, int height) {
    std::vector<uint32_t> half;
    half.reserve(pixels.size() / 4);
    // An odd last row or column is left out: 5 by 3 becomes 2 by 1.
    for (int y = 0; y + 1 < height; y += 2)
        for (int x = 0; x + 1 < width; x += 2) {
            const uint32_t* const at = pixels.data() + static_cast<ptrdiff_t>(y) * width + x;
            uint32_t mean = 0;
            for (int shift = 0; shift < 32; shift += 8) {
                const auto part = [shift](uint32_t pixel) { return pixel >> shift & 255; };
                // Adding 2 rounds the mean: 255, 255, 0 and 0 give 512 / 4 = 128.
                mean |= (part(at[0]) + part(at[1]) + part(at[width]) + part(at[width + 1]) + 2) / 4 << shift;
            }
            half.push_back(mean);
        }
    return half;
}

PerRun<PictureQuality> repeatedQuality;

// A texture belongs to one surface, its number's lower half; one that repeats also to one quality.
constexpr uint32_t NUMBER = 0xFFFF;
uint32_t HomeOf(Picture::Kind kind) {
    // The quality sits above the surface's number: 2 halvings and sharp aslant make 5, which on
    // surface 3 gives 0x50003. A change of either thus shows as another home.
    const uint32_t quality = static_cast<uint32_t>(repeatedQuality->halvings) << 1 | repeatedQuality->isSharpAslant;
    return (GlSurface::CurrentNumber() & NUMBER) | (kind == Picture::Kind::Repeated ? quality << 16 : 0);
}
int HalvingsOf(Picture::Kind kind) { return kind == Picture::Kind::Repeated ? repeatedQuality->halvings : 0; }

}  // namespace

PictureQuality& PictureQuality::Current() { return *repeatedQuality; }

uint32_t PackColor(const Color& color) {
    // Clamped first, since a negative float has no defined unsigned value; 0.5 becomes 128 and 2
    // becomes 255.
    const auto part = [](float value) { return static_cast<uint32_t>(std::clamp(value, 0.f, 1.f) * 255 + 0.5f); };
    return part(color.r) | part(color.g) << 8 | part(color.b) << 16 | part(color.a) << 24;
}

Picture::Picture(int w, int h, std::vector<uint32_t> p, Kind k)
    : width(std::max(w, 0)), height(std::max(h, 0)), kind(k), pixels(std::move(p)), firstChanged(height) {
    // Missing pixels become 0, which is clear, and surplus ones are cut off, so that rows can be
    // found by width.
    pixels.resize(static_cast<size_t>(width) * static_cast<size_t>(height));
}

Picture::~Picture() {
    // On another surface the same name may stand for a different texture, so nothing is deleted
    // there.
    if (texture && (surface & NUMBER) == GlSurface::CurrentNumber()) glDeleteTextures(1, &texture);
}

Color Picture::Pixel(int x, int y) const {
    if (x < 0 || y < 0 || x >= width || y >= height) return Color::CLEAR;
    const uint32_t p = pixels[static_cast<size_t>(y) * static_cast<size_t>(width) + static_cast<size_t>(x)];
    const auto part = [p](int shift) { return static_cast<float>(p >> shift & 255) / 255; };
    return {part(0), part(8), part(16), part(24)};
}

std::shared_ptr<Picture> Picture::Tinted(const Color& tint) const {
    // The copy has no texture yet: its first use uploads it whole, without an Apply.
    auto copy = Make<Picture>(width, height, pixels, kind);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) copy->SetPixel(x, y, Pixel(x, y) * tint);
    copy->border = border;
    copy->outset = outset;
    copy->density = density;
    return copy;
}

void Picture::SetPixel(int x, int y, Color color) {
    const uint32_t packed = PackColor(color);
    SetPixels(x, y, 1, 1, &packed);
}

void Picture::SetPixels(int x, int y, int columns, int rows, const uint32_t* from) {
    const int left = std::max(x, 0), right = std::min(x + columns, width);
    const int bottom = std::max(y, 0), top = std::min(y + rows, height);
    if (left >= right || bottom >= top) return;
    for (int row = bottom; row < top; ++row) {
        // Skips what was clipped at the left and bottom: with x = -2 and 5 columns, reading starts
        // at the third pixel of the source row.
        const uint32_t* source = from + static_cast<ptrdiff_t>(row - y) * columns + (left - x);
        std::copy_n(source, right - left, pixels.begin() + static_cast<ptrdiff_t>(row) * width + left);
    }
    firstChanged = std::min(firstChanged, bottom);
    lastChanged = std::max(lastChanged, top - 1);
}

void Picture::Apply() {
    if (lastChanged < firstChanged) return;
    // Rows from an earlier Apply may still wait for a draw; then the ranges are joined, 2 to 3 and
    // 8 to 9 into 2 to 9. After a draw firstWaiting is 0, and a plain minimum would drag the new
    // range down to row 0.
    const bool waits = lastWaiting >= firstWaiting;
    firstWaiting = waits ? std::min(firstWaiting, firstChanged) : firstChanged;
    lastWaiting = waits ? std::max(lastWaiting, lastChanged) : lastChanged;
    firstChanged = height;
    lastChanged = -1;
}

uint32_t Picture::TextureName() const {
    const uint32_t home = HomeOf(kind);
    if (!GlSurface::CurrentNumber() || pixels.empty()) return 0;
    if (!texture || surface != home) {
        // Same surface but other quality: the old texture is still ours to delete. After a change
        // of surface its name means nothing here and is just replaced.
        if (texture && (surface & NUMBER) == (home & NUMBER)) glDeleteTextures(1, &texture);
        surface = home;
        glGenTextures(1, &texture);
        glBindTexture(GL_TEXTURE_2D, texture);
        const GLint wrap = kind == Kind::Repeated ? GL_REPEAT : GL_CLAMP_TO_EDGE;
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, kind == Kind::Letters ? GL_LINEAR : GL_LINEAR_MIPMAP_LINEAR);
        if (kind == Kind::Repeated && repeatedQuality->isSharpAslant && epoxy_has_gl_extension("GL_EXT_texture_filter_anisotropic"))
            glTexParameterf(GL_TEXTURE_2D, GL_TEXTURE_MAX_ANISOTROPY_EXT, 8);
        // At full size the storage is made here and Upload fills it; a halved copy makes its own.
        if (HalvingsOf(kind) == 0) glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
        Upload(0, height - 1);
    } else if (lastWaiting >= firstWaiting) {
        glBindTexture(GL_TEXTURE_2D, texture);
        Upload(firstWaiting, lastWaiting);
    }
    firstWaiting = 0;
    lastWaiting = -1;
    return texture;
}

// A smaller copy is always handed over as a whole.
void Picture::Upload(int fromRow, int toRow) const {
    const int halvings = HalvingsOf(kind);
    if (halvings > 0) fromRow = 0, toRow = height - 1;
    const auto at = [&](int row) { return pixels.begin() + static_cast<ptrdiff_t>(row) * width; };
    // Works on a copy, as Pixel and Save need the plain colours. Multiplying comes before halving,
    // so that clear pixels don't tint the mean.
    std::vector<uint32_t> rows(at(fromRow), at(toRow + 1));
    std::transform(rows.begin(), rows.end(), rows.begin(), Premultiplied);
    glPixelStorei(GL_UNPACK_ALIGNMENT, 4);
    if (halvings > 0) {
        int columns = width, lines = height;
        // Stops once the shorter side is 1: 64 by 2 with two halvings ends at 32 by 1.
        for (int i = 0; i < halvings && std::min(columns, lines) > 1; ++i, columns /= 2, lines /= 2) rows = Halved(rows, columns, lines);
        glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, columns, lines, 0, GL_RGBA, GL_UNSIGNED_BYTE, rows.data());
    } else {
        glTexSubImage2D(GL_TEXTURE_2D, 0, 0, fromRow, width, toRow - fromRow + 1, GL_RGBA, GL_UNSIGNED_BYTE, rows.data());
    }
    if (kind != Kind::Letters) glGenerateMipmap(GL_TEXTURE_2D);
}

bool Picture::Save(const std::string& file) const {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = static_cast<png_uint_32>(width);
    image.height = static_cast<png_uint_32>(height);
    image.format = PNG_FORMAT_RGBA;
    if (png_image_write_to_file(&image, file.c_str(), 0, pixels.data(), -width * 4, nullptr)) return true;
    LogError("the picture " + file + " can't be written: " + image.message);
    return false;
}

}  // namespace engine
