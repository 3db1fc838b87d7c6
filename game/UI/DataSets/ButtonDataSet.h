/*
 * Links each kind of button to a template, so that callers name a kind and no path. They get the
 * table first, then the entry, and from that the template.
 */
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/resources/Asset.h"

namespace engine {
class Template;
}

namespace Kelvane::Orvo {

enum class ButtonTypeEnum : int32_t { None, StandardGreen };

struct ButtonData {
    REFLECTED;
    ButtonTypeEnum ButtonType{};
    std::string templatePath;
    std::shared_ptr<engine::Template> Button() const;
};

// The template of each kind of button.
class ButtonDataSet final : public engine::Asset {
public:
    REFLECTED;
    // Leads to the button table, although the name speaks of fonts.
    static constexpr const char* FONT_DATASET_PATH = "DataSets/ButtonDataSet";
    static const ButtonDataSet& GetLoadedDataSet();
    const ButtonData* GetButtonData(ButtonTypeEnum buttonType) const;  // or none

    std::vector<ButtonData> buttonDataList;
};

}  // namespace Kelvane::Orvo
