#pragma once
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Events/IEventObserver.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// Shows the text of a key in the text component beside it, or in the caption of its button or toggle, and again whenever the language
// changes. What others write there stays.
class TranslatableText : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    void SetLocalizedStringId(const std::string& key);
    const std::vector<std::string>& Parameters() const { return parameters; }
    void SetParameters(std::vector<std::string> p);
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void ApplyTranslation();
    std::string localizedStringId;
    std::vector<std::string> parameters;
    engine::Ref<engine::Label> tmpToTranslate;
    std::string shown;
};

// The same for rich texts, without parameters.
using TranslatableTMP = TranslatableText;

}  // namespace Kelvane::Orvo
