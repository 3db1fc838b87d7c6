#pragma once
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/resources/Asset.h"
#include "engine/scene/Component.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace engine {
class Template;
}

namespace Kelvane::Orvo {

// The model of one type of entertainer, by the path of its template.
struct EntertainerPeepItem {
    REFLECTED;
    EntertainerTypeEnum entertainerTypeEnum{};
    std::string entertainerPeepObject;
};

// The models of all entertainers.
class EntertainerPeepCollection final : public engine::Asset {
public:
    REFLECTED;
    static constexpr const char* ENTERTAINER_PEEP_COLLECTION_PATH = "Peeps/EntertainerPeepCollection";

    // Loaded at the first call and kept for the run. None, with an error line, when there is no such file.
    static std::shared_ptr<EntertainerPeepCollection> GetLoadedDataSet();
    // Throws std::out_of_range for a type without a model. None when the template is missing.
    std::shared_ptr<engine::Template> GetEntertainerPrefab(EntertainerTypeEnum entertainerType) const;

    std::vector<EntertainerPeepItem> entertainerPeepItems;

private:
    bool AfterRead();  // false when two items have the same type
    std::map<EntertainerTypeEnum, std::string> entertainerDataByEnum;
};

// On the model of an entertainer.
class EntertainerPeepData final : public engine::Component {
public:
    REFLECTED;
    bool isSeasonal = false;
    FilterEnum typeKey{};
    float speed = 5;
};

// The models that a park's guests are picked from, by the paths of their templates.
class DemoPeepVariations final : public engine::Asset {
public:
    REFLECTED;
    std::vector<float> heights{3, 5, 5};  // of the thought bubbles, by PeepAge
    std::vector<std::string> peepKids, peepTeens, peepAdults;
    std::string peepJanitor;
};

}  // namespace Kelvane::Orvo
