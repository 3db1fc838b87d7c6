#pragma once
#include <string_view>

namespace engine {
class Component;
class Label;
class SceneObject;
}  // namespace engine

namespace Kelvane::Orvo {

// For the parts of a screen that its template may lack: with none they do nothing.
void SetShown(engine::SceneObject* part, bool on);
void SetShown(const engine::Component* part, bool on);
void SetText(engine::Label* label, std::string_view text);
void SetTextOrHide(engine::Label* label, std::string_view text);  // a label without a text is hidden

}  // namespace Kelvane::Orvo
