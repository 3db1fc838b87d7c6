#pragma once
#include <string>
#include <vector>

#include "game/Analytics/AnalyticsTypes.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

// Tells the advertising partners of a player's first steps, each once an installation.
class ConversionValuesHandler final : public engine::Object, public Manager<ConversionValuesHandler>, public IEventObserver {
public:
    void Initialize();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;
    void SendEvent(ConversionValuesEvents conversionValuesEvent);  // unless it was sent before

    std::vector<ConversionValuesEvents> ConversionValuesSent;  // in this order
};

struct AlreadySentConversionValues final : SaveData<Whose::Player, ConversionValuesHandler, AlreadySentConversionValues> {
    REFLECTED;
    std::vector<ConversionValuesEvents> conversionValuesSent;

    std::string SAVE_PATH() const override;
    AlreadySentConversionValues& CompileSaveData(ConversionValuesHandler& handler);
};

}  // namespace Kelvane::Orvo
