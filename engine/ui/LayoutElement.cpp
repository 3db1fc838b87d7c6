#include "engine/ui/LayoutElement.h"

#include "engine/ui/Layout.h"
#include "engine/ui/RectTransform.h"

namespace engine {

REFLECT(LayoutElement, minWidth, minHeight, preferredWidth, preferredHeight, flexibleWidth, flexibleHeight, ignoresLayout)
REFLECT_BASE(LayoutElement, Widget)

void LayoutElement::Set(float& field, float value) {
    if (std::exchange(field, value) != value) Layout::Changed(Rect());
}

void LayoutElement::SetIgnoresLayout(bool on) {
    ignoresLayout = on;
    if (Rect()) Rect()->PartsChanged();  // the layout around it sees that it has other members
}

}  // namespace engine
