/*
 * Registers the table of buttons as a data asset and gives access to it and its entries. Reading
 * the table yields only paths; a template is loaded when Button is called on its entry.
 */
#include "game/UI/DataSets/ButtonDataSet.h"

#include "engine/resources/DataAsset.h"
#include "engine/resources/Template.h"
#include "game/UI/DataSets/LoadedDataSet.h"

// Repeats the enumerators, so a new kind has to be added here too.
REFLECT_ENUM(Kelvane::Orvo::ButtonTypeEnum, None, StandardGreen)

namespace Kelvane::Orvo {

REFLECT(ButtonData, ButtonType, templatePath)
REFLECT_NAME(ButtonData, templatePath, "Button")
REFLECT(ButtonDataSet, buttonDataList)

static const bool registered = engine::RegisterDataAsset<ButtonDataSet>();
static engine::PerRun<std::shared_ptr<ButtonDataSet>> loadedDataSet;

std::shared_ptr<engine::Template> ButtonData::Button() const { return engine::Assets::Load<engine::Template>(templatePath); }

const ButtonDataSet& ButtonDataSet::GetLoadedDataSet() { return GetLoadedCopy(loadedDataSet, FONT_DATASET_PATH); }

// The result can be null, so callers must check it before they ask for the template.
const ButtonData* ButtonDataSet::GetButtonData(ButtonTypeEnum buttonType) const {
    return FindEntry(buttonDataList, &ButtonData::ButtonType, buttonType, "[ButtonDataSet] - No ButtonData for buttonType ");
}

}  // namespace Kelvane::Orvo
