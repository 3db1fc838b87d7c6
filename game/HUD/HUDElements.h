#pragma once
#include <vector>

#include "game/HUD/HUDElementFlag.h"
#include "game/HUD/HideableHUDElement.h"

namespace engine {
class Slider;
}

namespace Kelvane::Orvo {

// A part of the main HUD by the flag that the tutorial knows it by. A part that the template lacks is none.
struct HUDElement {
    HUDElementFlag flag{};
    HideableHUDElement* element = nullptr;
};
using HUDElements = std::vector<HUDElement>;

constexpr bool HasFlag(HUDElementFlag mask, HUDElementFlag element) {
    return (static_cast<uint32_t>(mask) & static_cast<uint32_t>(element)) != 0;
}

inline void SetForcedHidden(const HUDElements& elements, HUDElementFlag mask, bool hidden) {
    for (const auto& [flag, element] : elements)
        if (element && HasFlag(mask, flag)) element->SetForcedHidden(hidden);
}
inline void SetInteractable(const HUDElements& elements, HUDElementFlag mask, bool interactable) {
    for (const auto& [flag, element] : elements)
        if (element && HasFlag(mask, flag)) element->SetInteractable(interactable);
}
inline void SetWanted(HideableHUDElement* element, bool on) {
    if (element) element->SetWantsToBeEnabled(on);
}

void ShowGauge(engine::Slider* gauge, float share);  // red, yellow or green

}  // namespace Kelvane::Orvo
