#pragma once
#include <memory>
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

// The look that all interface elements share: one file of colours, sizes and fonts, the asset "UI/Theme.txt", dresses every screen. It has a
// line "panelColor = #fcf7eb" for each field that shall differ from what stands here.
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
    Color handleColor{1, 1, 1, 1};
    Color accentColor{1.0f, 0.73f, 0.16f, 1};
    Color textColor{0.16f, 0.21f, 0.33f, 1};
    Color textOnColor{1, 1, 1, 1};  // on buttons and headers

    float textSize = 26, titleSize = 36, buttonTextSize = 28, smallestTextSize = 14;
    float panelRadius = 24, buttonRadius = 18, buttonEdge = 6;
    float spacing = 14, panelPadding = 24;
    Vector2 buttonSize{240, 72};
    float rowHeight = 60;    // of toggles, sliders, input fields
    float controlSize = 44;  // the least side of what is touched

    static const Theme& Current();
    static void Set(Theme theme);
    // What a line can't set stays as it is, with an error line.
    static Theme Read(std::string_view text);

    // White pictures to be tinted, with soft edges. Those for panels and buttons stretch without their edges.
    std::shared_ptr<Picture> PanelPicture() const;
    std::shared_ptr<Picture> ButtonPicture() const;  // with a darker lower edge
    std::shared_ptr<Picture> InsetPicture() const;   // sunk into the panel: fields, boxes, lists
    std::shared_ptr<Picture> TrackPicture() const;   // of sliders and bars
    std::shared_ptr<Picture> KnobPicture() const;
    std::shared_ptr<Picture> CheckPicture() const;
    std::shared_ptr<Font> LoadFont() const;

    // ---- Building blocks for whole screens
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
};

}  // namespace engine
