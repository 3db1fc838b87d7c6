/*
 * Turns a font name into a font through a data set that the first call loads and the rest of the
 * run shares. Entries carry paths, and the font itself is loaded on request.
 */
#include "game/UI/DataSets/FontDataset.h"

#include "engine/render/Font.h"
#include "engine/resources/DataAsset.h"
#include "game/UI/DataSets/LoadedDataSet.h"

REFLECT_ENUM(Kelvane::Orvo::FontNameEnum, None, MuseoSansRounded)

namespace Kelvane::Orvo {

REFLECT(FontData, FontName, fontPath)
REFLECT_NAME(FontData, fontPath, "Font")
REFLECT(FontDataset, fontDataList)

static const bool registered = engine::RegisterDataAsset<FontDataset>();
static engine::PerRun<std::shared_ptr<FontDataset>> loadedDataSet;

std::shared_ptr<engine::Font> FontData::Font() const { return engine::Assets::Load<engine::Font>(fontPath); }

const FontDataset& FontDataset::GetLoadedDataSet() { return GetLoadedCopy(loadedDataSet, FONT_DATASET_PATH); }

const FontData* FontDataset::GetFontData(FontNameEnum fontName) const {
    // None is searched for like any other name, so without an entry it logs an error too.
    return FindEntry(fontDataList, &FontData::FontName, fontName, "[FontDataSet] - No FontData for fontName ");
}

}  // namespace Kelvane::Orvo
