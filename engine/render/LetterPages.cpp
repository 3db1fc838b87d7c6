/*
 * Draws letters with FreeType when they are first asked for and packs them onto shared pages. Find
 * looks for a shape by its key; if there is none, Draw renders it, Place finds it room and the
 * pixels go onto the page. When no page has room and their number is at its limit, the page
 * longest unused goes, together with its shapes.
 */
#include "engine/render/LetterPages.h"

#include FT_OUTLINE_H

#include "engine/core/Numbers.h"

namespace engine {
namespace {
constexpr int GAP = 1;  // between letters, which are smoothed at their edges
}

// The reference holds until a later call drops the page that the shape lies on.
const LetterShape& LetterPages::Find(const SetLetter& letter, float size, bool slanted) {
    // Sizes are rounded to quarters, so that nearly equal ones share a shape: 12.3 becomes 49
    // quarters and is drawn at 12.25.
    const auto quarters = static_cast<uint64_t>(size * 4 + 0.5f);
    // From the top: the face's number, 16 bits of glyph, 18 bits of quarters, thickened, slanted.
    // Sizes from 65536 on would run into the glyph's bits.
    const uint64_t key = uint64_t{letter.face->number} << 40 | uint64_t{letter.glyph & 0xFFFF} << 20 | quarters << 2 |
                         uint64_t{letter.thickened} << 1 | slanted;
    auto known = shapes.find(key);
    if (known == shapes.end()) known = shapes.emplace(key, Draw(letter, static_cast<float>(quarters) / 4, slanted)).first;
    if (known->second.page)
        for (Page& page : pages)
            if (page.picture == known->second.page) page.lastUse = ++uses;
    return known->second;
}

LetterShape LetterPages::Draw(const SetLetter& letter, float size, bool slanted) {
    const FT_Face face = letter.face->face;
    LetterShape shape;
    // In 64ths of a point, and at 72 dots per inch a point is a pixel. The face keeps the last
    // size set, so each drawing sets its own.
    FT_Set_Char_Size(face, 0, static_cast<FT_F26Dot6>(size * 64), 72, 72);
    // Fitted to whole pixels in height only: lines of letters are crisp and their widths stay true.
    if (FT_Load_Glyph(face, letter.glyph, FT_LOAD_TARGET_LIGHT | FT_LOAD_NO_BITMAP) != 0) return shape;
    // A 28th of the size: one pixel at size 28.
    if (letter.thickened) FT_Outline_Embolden(&face->glyph->outline, static_cast<FT_Pos>(size * 64 / 28));
    // In 16.16 fixed point 0x3000 is 0.1875: what stands 16 pixels above the line moves 3 to the
    // right.
    const FT_Matrix slant{0x10000, 0x3000, 0, 0x10000};
    if (slanted) FT_Outline_Transform(&face->glyph->outline, &slant);
    if (FT_Render_Glyph(face->glyph, FT_RENDER_MODE_NORMAL) != 0) return shape;

    const FT_Bitmap& bitmap = face->glyph->bitmap;
    shape.width = static_cast<int>(bitmap.width);
    shape.height = static_cast<int>(bitmap.rows);
    // Blanks, and shapes that would not fit even an empty page, stay without one. Find keeps them
    // too, so they are not tried again.
    if (shape.width == 0 || shape.height == 0 || std::max(shape.width, shape.height) > PAGE_SIZE - GAP) return shape;
    shape.left = face->glyph->bitmap_left;
    // Negative below the line: a top of 10 and a height of 13 give -3.
    shape.bottom = face->glyph->bitmap_top - shape.height;
    std::vector<uint32_t> pixels;
    // FreeType's rows run from the top down, these from the bottom up. Each pixel is white, with
    // its coverage as alpha.
    for (int row = shape.height - 1; row >= 0; --row)
        for (int column = 0; column < shape.width; ++column)
            pixels.push_back(0xFFFFFFu | static_cast<uint32_t>(bitmap.buffer[row * bitmap.pitch + column]) << 24);
    // Comes before SetPixels, as it sets the page, x and y.
    Place(shape);
    shape.page->SetPixels(shape.x, shape.y, shape.width, shape.height, pixels.data());
    shape.page->Apply();
    return shape;
}

void LetterPages::Place(LetterShape& shape) {
    for (Page& page : pages)
        if (PlaceOn(page, shape)) return;
    if (pages.size() >= MOST_PAGES) DropOldest();
    pages.push_back({Make<Picture>(PAGE_SIZE, PAGE_SIZE, std::vector<uint32_t>(), Picture::Kind::Letters), {}});
    // Cannot fail: Draw lets through only what fits an empty page.
    PlaceOn(pages.back(), shape);
}

// On the lowest shelf that is not much too high, or on a new one.
bool LetterPages::PlaceOn(Page& page, LetterShape& shape) {
    const int width = shape.width + GAP, height = shape.height + GAP;
    // With its gap, a letter 20 high takes shelves from 20 to 27 high; higher ones would waste
    // room.
    auto shelf = std::find_if(page.shelves.begin(), page.shelves.end(), [&](const Shelf& s) {
        return s.height >= height && s.height <= height + height / 4 + 2 && s.used + width <= PAGE_SIZE;
    });
    if (shelf == page.shelves.end()) {
        if (page.top + height > PAGE_SIZE) return false;
        page.shelves.push_back({page.top, height, 0});
        page.top += height;
        shelf = page.shelves.end() - 1;
    }
    shape.page = page.picture;
    shape.x = shelf->used;
    shape.y = shelf->y;
    shelf->used += width;
    return true;
}

void LetterPages::DropOldest() {
    const auto oldest = std::min_element(pages.begin(), pages.end(), [](const Page& a, const Page& b) { return a.lastUse < b.lastUse; });
    // Shapes go before their page, so that no key leads to a page that is no longer counted as
    // used.
    std::erase_if(shapes, [&](const auto& entry) { return entry.second.page == oldest->picture; });
    pages.erase(oldest);
}

}  // namespace engine
