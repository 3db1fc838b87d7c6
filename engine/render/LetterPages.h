#pragma once
#include <memory>
#include <unordered_map>
#include <vector>

#include "engine/render/FontFaces.h"
#include "engine/render/Picture.h"

namespace engine {

// Where a letter's shape lies on its page, and on the line.
struct LetterShape {
    std::shared_ptr<Picture> page;  // none for a blank
    int x = 0, y = 0, width = 0, height = 0;
    int left = 0, bottom = 0;  // from the pen to the shape's corner
};

// The letters drawn so far, at the sizes in use. Pages are added as they fill up; beyond a number the one longest unused is left to those
// who still show it.
class LetterPages {
public:
    static constexpr int PAGE_SIZE = 1024;
    static constexpr size_t MOST_PAGES = 6;

    const LetterShape& Find(const SetLetter& letter, float size, bool slanted);

private:
    struct Shelf {
        int y, height, used;
    };
    struct Page {
        std::shared_ptr<Picture> picture;
        std::vector<Shelf> shelves;
        int top = 0;
        uint64_t lastUse = 0;
    };
    LetterShape Draw(const SetLetter& letter, float size, bool slanted);
    void Place(LetterShape& shape);
    static bool PlaceOn(Page& page, LetterShape& shape);
    void DropOldest();

    std::vector<Page> pages;
    std::unordered_map<uint64_t, LetterShape> shapes;
    uint64_t uses = 0;
};

}  // namespace engine
