#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/resources/Asset.h"

namespace engine {

class SceneObject;
struct TemplateLine;

// A tree of objects with components and values, written as a short text:
//
//     RideView panel                                     the component on the root, and its look
//       head : Header text=@ride__title                  a part that many screens share, see TemplateParts.h
//       stats x3 row wide                                three for a list; this row takes the whole width
//         icon picture=Fame
//         value text="12"
//       buildButton* sea icon=Build text=@ride__build    bound to the field of that name, can be pressed, in the colour "sea"
//       help* = UI_Help                                  an operation that the code does not attach itself
//       ...                                              here, in a column, all fields that no line mentions
//
// A line's name that is a field of a component above binds itself to that field and takes its type; another name may be a component. A
// field that has its element already is an error line: the second one needs another name.
//
// Words: row, column, grid and free say how the children stand; left, center, right, top, middle and bottom where that begins; wide and
// tall that it takes the room there is; fill that it covers the parent; stretch and wrap are those of lines. All others are looks and
// colours of the theme. A line "space" keeps the others apart.
//
// Values set fields, also a part of one (colors.pressedColor) and records as numbers (padding=20,8). Links take an asset's path or the
// name of an object, the nearest of the whole scene. Besides: active, position, rotation, scale, layer, size, width, height, offset, gap,
// at (a corner or side of the parent) with margin, text, icon and ground (a shape of the theme). A text "@key" is that key's text in the
// player's language. text.color and the like hold for all texts below, icon.size for the icon.
//
// Fields of a screen that no line mentions stand in a column when the template is one line; else the code finds them, but nobody sees
// them. The word none leaves a field empty.
class Template : public Asset {
public:
    ~Template() override;
    // The whole copy stands, with all fields bound, before the first "created" runs. It is named "<last part of the path>(Clone)".
    SceneObject& Instantiate(SceneObject* parent = nullptr) const;
    SceneObject& Instantiate(const Vector3& position, SceneObject* parent = nullptr) const;
    // All its roots under their own names, as a scene has them.
    void InstantiateScene() const;
    // The scene "Scenes/<name>", whatever the letter case of the name. False when there is none.
    static bool BuildScene(std::string_view name);

    // Models of a folder that have no file are made by code: the maker fills the object, or answers false for a path it does not know.
    using Maker = std::function<bool(std::string_view path, SceneObject& object)>;
    static void RegisterMaker(std::string folder, Maker maker);
    // How a "@key" becomes a text: the game adds what looks it up to the label's object.
    using Translator = void (*)(SceneObject& label, const std::string& key);
    static bool SetTranslator(Translator translator);

    // With all parts in their places.
    const std::vector<TemplateLine>& Lines() const;

    static std::shared_ptr<Asset> Read(std::string_view path, std::string_view text);
    static std::shared_ptr<Asset> ReadMade(std::string_view path);

private:
    std::string Name() const;
    mutable std::vector<TemplateLine> lines;
    mutable bool isWhole = false;  // the parts are in it
    Maker maker;
    mutable bool hasReported = false;  // what is wrong with it is said once
};

}  // namespace engine
