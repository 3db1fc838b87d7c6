#pragma once
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/ui/Widget.h"

namespace engine {

// What tells a layout how large it wants to be, in canvas units. A negative value is no answer.
class ILayoutElement {
public:
    virtual ~ILayoutElement() = default;
    virtual Vector2 LeastSize() const { return {-1, -1}; }
    virtual Vector2 PreferredSize() const { return {-1, -1}; }
    // Its share of the room that is left over.
    virtual Vector2 FlexibleSize() const { return {-1, -1}; }
    // The highest that answers counts; among equals the largest answer.
    virtual int LayoutPriority() const { return 0; }
};

// Sets the sizes that a layout reads. A component that derives from it may answer otherwise.
class LayoutElement : public Widget, public ILayoutElement {
    REFLECTED;

public:
    virtual float MinWidth() const { return minWidth; }
    virtual float MinHeight() const { return minHeight; }
    virtual float PreferredWidth() const { return preferredWidth; }
    virtual float PreferredHeight() const { return preferredHeight; }
    virtual float FlexibleWidth() const { return flexibleWidth; }
    virtual float FlexibleHeight() const { return flexibleHeight; }
    virtual void SetMinWidth(float value) { Set(minWidth, value); }
    virtual void SetMinHeight(float value) { Set(minHeight, value); }
    virtual void SetPreferredWidth(float value) { Set(preferredWidth, value); }
    virtual void SetPreferredHeight(float value) { Set(preferredHeight, value); }
    virtual void SetFlexibleWidth(float value) { Set(flexibleWidth, value); }
    virtual void SetFlexibleHeight(float value) { Set(flexibleHeight, value); }
    // Layouts pass it over: it keeps the place it has.
    bool IgnoresLayout() const { return ignoresLayout; }
    void SetIgnoresLayout(bool on);

    Vector2 LeastSize() const override { return {MinWidth(), MinHeight()}; }
    Vector2 PreferredSize() const override { return {PreferredWidth(), PreferredHeight()}; }
    Vector2 FlexibleSize() const override { return {FlexibleWidth(), FlexibleHeight()}; }
    int LayoutPriority() const override { return 1; }

private:
    void Set(float& field, float value);
    float minWidth = -1, minHeight = -1, preferredWidth = -1, preferredHeight = -1, flexibleWidth = -1, flexibleHeight = -1;
    bool ignoresLayout = false;
};

}  // namespace engine
