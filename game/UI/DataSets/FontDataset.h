/*
 * Pairs font names with font paths, so that data can refer to a font by name. The lookup gives an
 * entry, and the entry loads its font.
 */
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/resources/Asset.h"

namespace engine {
class Font;
}

namespace Kelvane::Orvo {

enum class FontNameEnum : int32_t { None, MuseoSansRounded };

struct FontData {
    REFLECTED;
    FontNameEnum FontName{};
    std::string fontPath;
    std::shared_ptr<engine::Font> Font() const;
};

// The font that each name stands for.
class FontDataset final : public engine::Asset {
public:
    REFLECTED;
    static constexpr const char* FONT_DATASET_PATH = "DataSets/FontDataSet";
    static const FontDataset& GetLoadedDataSet();
    // The entry belongs to the set; the caller must not delete it.
    const FontData* GetFontData(FontNameEnum fontName) const;  // or none

    std::vector<FontData> fontDataList;
};

}  // namespace Kelvane::Orvo
