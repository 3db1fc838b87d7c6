#pragma once
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/render/Font.h"
#include "engine/render/Picture.h"

namespace engine {

class Button;
class Image;
class InputField;
class Label;
class SceneObject;
class Scrollbar;
class ScrollView;
class Slider;
class Toggle;

// The form of a ground: a rounded box, drawn in white to be tinted.
struct GroundShape {
    REFLECTED;
    float radius = 20;  // more than half the height: fully round
    float edge = 0;     // height of the darker lower edge
    float edgeShade = 0.7f;
    float gloss = 0;   // how much darker its foot is than its top
    float shadow = 0;  // how far it reaches around
    float rim = 0;     // width of the line around it
    Color rimColor{1, 1, 1, 1};
    bool isSunk = false;  // into what it lies on: fields, tracks
};

// The look that all interface elements share. One file, the asset "UI/Theme.txt", dresses every screen:
//
//     textSize = 26                                  a field from below
//     color sea = #2f9be0                            a further colour; templates name it, also as sea/50: half clear
//     shape card = radius=22 edge=5 shadow=10        the form of a ground
//     look price = row ground=pill padding=14,6      what the word "price" in a line of a template stands for
struct Theme {
    REFLECTED;
    // Fonts by resource path; the fallbacks are asked in order for characters that the first lacks.
    std::string font = "NotoSans-Regular";
    std::vector<std::string> fallbackFonts{"NotoSansCJK-Regular", "NotoSansThai-Regular", "NotoSansArabic-Regular"};

    Color panelColor{0.99f, 0.97f, 0.92f, 1};
    Color panelHeaderColor{0.20f, 0.55f, 0.86f, 1};
    Color insetColor{0.90f, 0.87f, 0.79f, 1};   // grounds of lists, fields, tracks
    Color dimColor{0.06f, 0.10f, 0.20f, 0.6f};  // over what lies behind a dialog
    Color buttonColor{0.26f, 0.68f, 0.27f, 1};
    Color secondButtonColor{0.20f, 0.55f, 0.86f, 1};
    Color warningButtonColor{0.87f, 0.27f, 0.24f, 1};
    Color offColor{0.71f, 0.67f, 0.76f, 1};  // what can't be pressed
    Color handleColor{1, 1, 1, 1};
    Color accentColor{1.0f, 0.73f, 0.16f, 1};
    Color textColor{0.16f, 0.21f, 0.33f, 1};
    Color textOnColor{1, 1, 1, 1};  // on buttons and headers

    float textSize = 26, titleSize = 36, buttonTextSize = 28, smallestTextSize = 14;
    float spacing = 14, panelPadding = 24;
    Vector2 buttonSize{240, 72};
    float rowHeight = 60;    // of toggles, sliders, input fields
    float controlSize = 44;  // the least side of what is touched

    template <class T>
    using ByName = std::map<std::string, T, std::less<>>;
    ByName<Color> colors;
    ByName<GroundShape> shapes{{"panel", {.radius = 24, .edge = 5, .edgeShade = 0.8f}},
                               {"button", {.radius = 18, .edge = 6, .gloss = 0.06f}},
                               {"field", {.radius = 14, .isSunk = true}},
                               {"track", {.radius = 8}},
                               {"knob", {.radius = 40, .edge = 4}}};
    ByName<std::string> looks;

    static const Theme& Current();
    static void Set(Theme theme);
    // What a line can't set stays as it is, with an error line.
    static Theme Read(std::string_view text);

    // A colour by its own name or that of a field: "sea", "accent" for accentColor, "text/60" for 60 % of it.
    std::optional<Color> FindColor(std::string_view name) const;

    // White pictures to be tinted, which stretch without their edges. None for a shape that there is not.
    std::shared_ptr<Picture> ShapePicture(std::string_view shape) const;
    std::shared_ptr<Picture> RimPicture(std::string_view shape) const;
    std::shared_ptr<Picture> PanelPicture() const { return ShapePicture("panel"); }
    std::shared_ptr<Picture> ButtonPicture() const { return ShapePicture("button"); }
    std::shared_ptr<Picture> InsetPicture() const { return ShapePicture("field"); }  // sunk into the panel: fields, boxes, lists
    std::shared_ptr<Picture> TrackPicture() const { return ShapePicture("track"); }  // of sliders and bars
    std::shared_ptr<Picture> KnobPicture() const { return ShapePicture("knob"); }
    std::shared_ptr<Picture> CheckPicture() const;
    std::shared_ptr<Font> LoadFont() const;

    // ---- Building blocks for whole screens
    // Lays a shape under what is in the object. False when there is no such shape.
    bool MakeGround(SceneObject& object, std::string_view shape) const;
    // The object gets a rectangle, if it has none, and the panel's ground.
    Image& MakePanel(SceneObject& object) const;
    // A new child that fills its parent; on buttons and headers it is light.
    Label& MakeLabel(SceneObject& parent, std::string_view name, std::string_view text, bool onColor = false) const;
    // "buildButton" reads "Build", "txtPlayerName" "Player Name".
    static std::string Caption(std::string_view fieldName);

    // ---- What the widgets' own Dress() does
    void DressLabel(Label& label) const;
    void DressButton(Button& button) const;
    void DressToggle(Toggle& toggle) const;
    void DressSlider(Slider& slider) const;
    void DressScrollbar(Scrollbar& bar) const;
    void DressInputField(InputField& field) const;
    void DressScrollView(ScrollView& view) const;
    // The window and the moving content, into which all that stands in the view goes. It still needs a layout.
    SceneObject& MakeContent(ScrollView& view) const;
};

}  // namespace engine
