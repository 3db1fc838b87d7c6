#pragma once
#include <string>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// What the player sees of one of two saves.
struct ChooseSaveGameData {
    std::string savegameLevelText, savegameParkValueText, savegameCoinsText, savegameTicketsText;
};

// The panel of one save. A template may lack any of its texts.
class ChooseSaveGameUIFeedback final : public engine::Component {
public:
    REFLECTED;
    void SetTextFeedback(const ChooseSaveGameData& data);
    void SetLastPlayedText(const std::string& text);

private:
    engine::Label* savegameLevelText = nullptr;
    engine::Label* savegameParkValueText = nullptr;
    engine::Label* savegameCoinsText = nullptr;
    engine::Label* savegameTicketsText = nullptr;
    engine::Label* savegameLastPlayed = nullptr;
};

}  // namespace Kelvane::Orvo
