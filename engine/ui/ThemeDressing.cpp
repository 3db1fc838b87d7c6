// How the widgets look by themselves.
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Mask.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Scrollbar.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Toggle.h"

namespace engine {
namespace {

// The object's rectangle; one that nobody sized yet takes this size.
RectTransform& Sized(SceneObject& object, Vector2 size) {
    const bool isNew = !object.Rect();
    RectTransform& rect = isNew ? object.Add<RectTransform>() : *object.Rect();
    const Vector2 middle(0.5f, 0.5f);
    // A size of 100 by 100 anchored to the parent's middle counts as untouched, so a rectangle
    // that was given just these values on purpose is resized too. Any other size or anchoring
    // stays.
    if (isNew || (rect.SizeDelta() == Vector2(100, 100) && rect.AnchorMin() == middle && rect.AnchorMax() == middle)) rect.SetSize(size);
    return rect;
}

RectTransform& AddChild(SceneObject& parent, std::string_view name) { return SceneObject::Create(name, &parent).Add<RectTransform>(); }

Image& AddImage(SceneObject& object, std::shared_ptr<Picture> picture, const Color& color) {
    Image& image = object.Add<Image>();
    image.SetPicture(std::move(picture));
    image.SetColor(color);
    return image;
}

Image& AddImageChild(SceneObject& parent, std::string_view name, std::shared_ptr<Picture> picture, const Color& color) {
    Image& image = AddImage(AddChild(parent, name).Host(), std::move(picture), color);
    // The part itself isn't hit, so the touch goes to what lies under it, such as the clear image
    // that CatchTouches puts on the widget.
    image.SetCatchesTouches(false);
    return image;
}

// Unseen, but touches hit it: also the gaps between an element's parts belong to it.
void CatchTouches(SceneObject& object) {
    if (!object.Get<Graphic>()) AddImage(object, nullptr, Color::CLEAR);
}

// Anchored to the whole width or height of its parent, with a size of its own on the other axis.
void Stretch(RectTransform& rect, int axis, float thickness, float margin = 0) {
    // With axis 0, thickness 16 and margin 22 the anchors run from (0, 0.5) to (1, 0.5) and the
    // size delta is (-44, 16): the parent's width less 22 at each end, and 16 high.
    Vector2 min(0.5f, 0.5f), max = min, size(thickness, thickness);
    min[axis] = 0;
    max[axis] = 1;
    size[axis] = -2 * margin;
    rect.SetAnchors(min, max);
    rect.SetSizeDelta(size);
    rect.SetAnchoredPosition({0, 0});
}

}  // namespace

bool Theme::MakeGround(SceneObject& object, std::string_view shape) const {
    // Looked up before anything is added, so an unknown shape leaves the object as it was.
    const auto picture = ShapePicture(shape);
    if (!picture) return false;
    if (!object.Rect()) object.Add<RectTransform>();
    Image& face = object.Get<Image>() ? *object.Get<Image>() : object.Add<Image>();
    // A picture that is there already stays. The colour isn't touched either; tinting the ground
    // is left to the caller.
    if (!face.GetPicture()) face.SetPicture(picture);
    // A second image on the same object, since the rim has a colour of its own beside the tint of
    // the face.
    if (const auto rim = RimPicture(shape)) AddImage(object, rim, shapes.find(shape)->second.rimColor).SetCatchesTouches(false);
    return true;
}

Image& Theme::MakePanel(SceneObject& object) const {
    if (!object.Rect()) object.Add<RectTransform>();
    Image* const image = object.Get<Image>();
    if (!image) return AddImage(object, PanelPicture(), panelColor);
    if (!image->GetPicture()) {
        image->SetPicture(PanelPicture());
        // White counts as not chosen yet. A colour that was set before stays and tints the panel's
        // picture.
        if (image->GetColor() == Color::WHITE) image->SetColor(panelColor);
    }
    return *image;
}

Label& Theme::MakeLabel(SceneObject& parent, std::string_view name, std::string_view text, bool onColor) const {
    RectTransform& rect = AddChild(parent, name);
    // Callers narrow this afterwards: DressButton keeps the text off the corners, DressToggle
    // moves it to the right of the box.
    rect.Fill();
    RichText& label = rect.Host().Add<RichText>();
    label.SetText(text);
    label.SetColor(onColor ? textOnColor : textColor);
    label.SetFontSize(textSize);
    label.SetSmallestFontSize(smallestTextSize);
    label.SetCatchesTouches(false);
    return label;
}

void Theme::DressLabel(Label& label) const {
    // With the default theme 240 by 36.4, as 26 * 1.4 = 36.4 leaves some air around one line.
    Sized(label.Host(), {buttonSize.x, textSize * 1.4f});
    const std::string name = Caption(label.Host().Name());
    const bool isTitle = name.find("Title") != std::string::npos || name.find("Header") != std::string::npos;
    // A size of 24 and, below, the colour white count as not chosen yet, so a label set to 24 on
    // purpose changes as well. With the default theme "txtTitle" goes from 24 to 36 and becomes
    // bold, while a label set to 30 keeps its 30 and only becomes bold.
    if (label.FontSize() == 24) label.SetFontSize(isTitle ? titleSize : textSize);
    if (isTitle) label.SetBold(true);
    if (label.GetColor() == Color::WHITE) label.SetColor(textColor);
    label.SetCatchesTouches(false);
}

void Theme::DressButton(Button& button) const {
    SceneObject& object = button.Host();
    const bool isEmpty = object.ChildCount() == 0;
    Sized(object, buttonSize);
    const std::string caption = Caption(object.Name());
    if (!object.Get<Graphic>()) {
        // "Close" and "Cancel" must be the whole caption, while "Delete" need only begin it:
        // "Delete Save" gets the warning colour, "Close Menu" doesn't.
        const bool warns = caption == "Close" || caption == "Cancel" || caption.starts_with("Delete");
        AddImage(object, ButtonPicture(), warns ? warningButtonColor : buttonColor);
    }
    // Children or a layout group mean that the button's inside is arranged elsewhere; a label
    // would be one item too many in it.
    if (!isEmpty || object.Get<LayoutGroup>()) return;
    Label& label = MakeLabel(object, "Label", caption, true);
    label.SetBold(true);
    label.SetFontSize(buttonTextSize);
    const GroundShape shape = shapes.contains("button") ? shapes.find("button")->second : GroundShape();
    // With the default radius 18 and edge 6 the text keeps 18 from the sides, 10 from the bottom
    // and 4 from the top. So it sits 3 above the button's middle, centred on the face over the
    // darker lower edge.
    label.Rect()->SetOffsetMin({shape.radius, shape.edge + 4});
    label.Rect()->SetOffsetMax({-shape.radius, -4});
}

void Theme::DressToggle(Toggle& toggle) const {
    SceneObject& object = toggle.Host();
    const bool isEmpty = object.ChildCount() == 0;
    Sized(object, {buttonSize.x, rowHeight});
    CatchTouches(object);
    // A toggle that brought its own children gets just the size and the touch area; its check mark
    // and target graphic stay as they were set.
    if (!isEmpty) return;

    Image& box = AddImageChild(object, "Box", InsetPicture(), insetColor);
    // Anchor and pivot both at the left middle: the box begins at the toggle's left edge and stays
    // centred, however high the row is.
    box.Rect()->SetAnchors({0, 0.5f}, {0, 0.5f});
    box.Rect()->SetPivot({0, 0.5f});
    box.Rect()->SetAnchoredPosition({0, 0});
    box.Rect()->SetSize({controlSize, controlSize});
    Image& mark = AddImageChild(box.Host(), "CheckMark", CheckPicture(), buttonColor);
    mark.Rect()->Fill(2);
    // A check mark that was set before is kept. SetCheckMark also brings the new one to the
    // present value at once, without a fade.
    if (!toggle.CheckMark()) toggle.SetCheckMark(&mark);
    toggle.SetTargetGraphic(&box);

    Label& label = MakeLabel(object, "Label", Caption(object.Name()));
    label.SetAlignment(TextAnchor::MiddleLeft);
    // With the defaults the text begins at 44 + 14 = 58, one spacing to the right of the box.
    label.Rect()->SetOffsetMin({controlSize + spacing, 0});
}

void Theme::DressSlider(Slider& slider) const {
    SceneObject& object = slider.Host();
    // Unlike a button or toggle, a slider with children isn't even sized.
    if (object.ChildCount() > 0) return;
    // The number of the direction is used as an index into vectors, so 0 has to be the horizontal
    // one and 1 the vertical.
    const int axis = static_cast<int>(slider.Direction());
    Sized(object, axis == 0 ? Vector2(buttonSize.x * 1.5f, rowHeight) : Vector2(rowHeight, buttonSize.x * 1.5f));
    CatchTouches(object);

    constexpr float THICKNESS = 16;
    Stretch(*AddImageChild(object, "Track", TrackPicture(), insetColor).Rect(), axis, THICKNESS);
    // The handle's middle runs so that it never leaves the track.
    RectTransform& way = AddChild(object, "Way");
    // On a slider 360 long the way is 360 - 2 * 22 = 316 long. A handle of 44 whose middle is at
    // an end of it reaches 22 further, just to the end of the track.
    Stretch(way, axis, THICKNESS, controlSize / 2);
    RectTransform& fill = *AddImageChild(way.Host(), "Fill", TrackPicture(), accentColor).Rect();
    fill.Fill();
    Vector2 reach(0, 0);
    // The fill lies in the way, which begins 22 inside the track. Drawing its lower end back by
    // the same 22 lets the colour start where the track does.
    reach[axis] = -controlSize / 2;
    fill.SetOffsetMin(reach);
    Image& handle = AddImageChild(way.Host(), "Handle", KnobPicture(), handleColor);
    handle.Rect()->SetSize({controlSize, controlSize});
    slider.SetParts(&fill, handle.Rect());
    slider.SetTargetGraphic(&handle);
}

void Theme::DressScrollbar(Scrollbar& bar) const {
    SceneObject& object = bar.Host();
    if (object.ChildCount() > 0) return;
    const int axis = static_cast<int>(bar.Direction());
    Sized(object, axis == 0 ? Vector2(buttonSize.x, 16) : Vector2(16, buttonSize.x));
    if (!object.Get<Graphic>()) AddImage(object, TrackPicture(), insetColor);
    if (!object.Get<LayoutElement>()) {  // as long as the list beside it
        LayoutElement& element = object.Add<LayoutElement>();
        // Flexible along the bar only, so that it asks for no extra room across and stays thin.
        axis == 0 ? element.SetFlexibleWidth(1) : element.SetFlexibleHeight(1);
    }
    Image& handle = AddImageChild(object, "Handle", TrackPicture(), panelHeaderColor);
    handle.Rect()->Fill();
    bar.SetHandle(handle.Rect());
    bar.SetTargetGraphic(&handle);
}

void Theme::DressInputField(InputField& field) const {
    SceneObject& object = field.Host();
    const bool isEmpty = object.ChildCount() == 0;
    Sized(object, {buttonSize.x * 1.5f, rowHeight});
    if (!object.Get<Graphic>()) AddImage(object, InsetPicture(), insetColor);
    if (!isEmpty) return;
    RectTransform& window = AddChild(object, "Window");
    window.Fill(spacing);
    // Cuts off what is longer than the field, since the text below doesn't wrap.
    window.Host().Add<RectMask>();
    RectTransform& line = AddChild(window.Host(), "Text");
    line.Fill();
    Text& label = line.Host().Add<Text>();  // it shows what is typed, also the marks of rich texts
    label.SetColor(textColor);
    label.SetFontSize(textSize);
    label.SetWraps(false);
    label.SetCatchesTouches(false);
    field.SetTextComponent(&label);
}

void Theme::DressScrollView(ScrollView& view) const {
    SceneObject& object = view.Host();
    // With the defaults 240 + 4 * 14 = 296 wide and 3 * 72 = 216 high: three buttons without the
    // gaps between them.
    Sized(object, {buttonSize.x + 4 * spacing, 3 * buttonSize.y});
    if (!object.Get<LayoutElement>()) {  // a list takes the room that is left
        LayoutElement& element = object.Add<LayoutElement>();
        element.SetFlexibleWidth(1);
        element.SetFlexibleHeight(1);
        // One button's height on both axes, so that a crowded layout can't squeeze the list to
        // nothing.
        element.SetMinWidth(buttonSize.y);
        element.SetMinHeight(buttonSize.y);
    }
    CatchTouches(object);
    // A view with its own content keeps its children and layout as they are; its window just gets
    // a mask if it has none.
    if (view.Content()) {
        SceneObject& window = view.Viewport()->Host();
        if (!window.Get<RectMask>()) window.Add<RectMask>();
        return;
    }

    SceneObject& content = MakeContent(view);
    // A row only for a view that scrolls sideways and not up and down. Both directions, or
    // neither, give a column. MakeContent decides by the same test, and the two have to agree, or
    // the content would grow along the wrong axis.
    const bool isRow = view.IsHorizontal() && !view.IsVertical();
    LayoutGroup& line = isRow ? static_cast<LayoutGroup&>(content.Add<RowLayout>()) : content.Add<ColumnLayout>();
    line.SetSpacing(spacing);
    line.SetPadding({spacing, spacing, spacing, spacing});
    line.SetChildAlignment(isRow ? TextAnchor::MiddleLeft : TextAnchor::UpperCenter);
}

SceneObject& Theme::MakeContent(ScrollView& view) const {
    SceneObject& object = view.Host();
    // Taken before the viewport is added; otherwise the loop below would try to move the viewport
    // into its own content.
    const auto items = object.Children();
    RectTransform& window = AddChild(object, "Viewport");
    window.Fill();
    window.Host().Add<RectMask>();
    RectTransform& content = AddChild(window.Host(), "Content");
    const bool isRow = view.IsHorizontal() && !view.IsVertical();
    content.SetPivot({0, 1});
    // A column is anchored from (0, 1) to (1, 1): as wide as the window and hanging from its top.
    // A row is anchored from (0, 0) to (0, 1): as high as the window and starting at its left.
    content.SetAnchors({0, isRow ? 0 : 1}, {isRow ? 0 : 1, 1});
    content.SetSizeDelta({0, 0});
    content.SetAnchoredPosition({0, 0});
    // Fits the axis that scrolls; the other one is already given by the anchors.
    content.Host().Add<SizeFitter>().SetFits(isRow, !isRow);
    for (SceneObject* item : items) item->SetParent(&content.Host(), Keep::Local);
    view.SetContent(&content);
    return content.Host();
}

}  // namespace engine
