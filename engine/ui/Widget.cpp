/*
 * Tells the element's rectangle and the layout whenever a widget is switched on or off; without a
 * rectangle it does nothing.
 */
#include "engine/ui/Widget.h"

#include "engine/ui/Layout.h"
#include "engine/ui/RectTransform.h"

namespace engine {

REFLECT(Widget)

void Widget::OnEnabled() {
    if (!Rect()) return;
    Rect()->PartsChanged();
    Layout::Changed(Rect());
}

void Widget::OnDisabled() { Widget::OnEnabled(); }

}  // namespace engine
