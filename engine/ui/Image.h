#pragma once
#include "engine/records/Reflect.h"
#include "engine/render/Picture.h"
#include "engine/ui/Graphic.h"

namespace engine {

enum class FillMethod { Horizontal, Vertical, Radial };

// A picture on a canvas, or a plain area when it has none. One with a border is stretched without its edges.
class Image : public Graphic {
    REFLECTED;

public:
    const std::shared_ptr<Picture>& GetPicture() const { return picture; }
    void SetPicture(std::shared_ptr<Picture> p);
    // The share that is shown: from the left, from the bottom, or clockwise from the top.
    float FillAmount() const { return fillAmount; }
    void SetFillAmount(float share);
    void SetFillMethod(FillMethod method);
    void SetFillReversed(bool on);
    bool KeepsAspect() const { return keepsAspect; }
    // Fills the element and keeps the picture's proportions: what has no room is cut off on both sides.
    bool Crops() const { return crops; }

    void Dress() override;

protected:
    void BuildShape(std::vector<Part>& parts, float pixelsPerUnit) const override;

private:
    engine::Rect Box() const;
    Vector2 ShownShare(Vector2 size) const;
    void BuildQuads(Part& part, const engine::Rect& box) const;
    void BuildRadial(Part& part, const engine::Rect& box) const;

    std::shared_ptr<Picture> picture;
    FillMethod fillMethod = FillMethod::Horizontal;
    float fillAmount = 1;
    bool fillReversed = false, keepsAspect = false, crops = false;
};

}  // namespace engine
