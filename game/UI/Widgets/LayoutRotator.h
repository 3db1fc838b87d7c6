#pragma once
#include "engine/ui/LayoutElement.h"

namespace Kelvane::Orvo {

// Tells a layout the size that its first child wants, for an element that is turned.
class LayoutRotator final : public engine::LayoutElement {
public:
    REFLECTED;
    float MinWidth() const override { return Turned(&LayoutElement::MinWidth, true); }
    float MinHeight() const override { return Turned(&LayoutElement::MinHeight, false); }
    float PreferredWidth() const override { return Turned(&LayoutElement::PreferredWidth, true); }
    float PreferredHeight() const override { return Turned(&LayoutElement::PreferredHeight, false); }
    float FlexibleWidth() const override { return Turned(&LayoutElement::FlexibleWidth, true); }
    float FlexibleHeight() const override { return Turned(&LayoutElement::FlexibleHeight, false); }
    // The child alone decides.
    void SetMinWidth(float) override {}
    void SetMinHeight(float) override {}
    void SetPreferredWidth(float) override {}
    void SetPreferredHeight(float) override {}
    void SetFlexibleWidth(float) override {}
    void SetFlexibleHeight(float) override {}

private:
    float Turned(float (LayoutElement::*size)() const, bool isWidth) const;
    float Rotation = 0;  // in radians
};

}  // namespace Kelvane::Orvo
