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
//     ParkEntityInfoView                              the component on the root
//       buildButton* + PopAnim                        bound to the field of that name, can be pressed, has one more component
//         costIcon picture=Icons/Coin
//       magnifyingGlass* = UI_MagnifyingGlassClick    an operation that the code does not attach itself
//       stars x5 row                                  five of them for a list, side by side
//
// A line's name that is a field of a component above binds itself to that field and takes its type; another name may be a component.
// #tag tags, key=value sets a field or one of: active, position, rotation, scale, layer, at, size, offset, caption (the text that the theme
// puts on a button or toggle). The words row, column, grid and fill arrange, free leaves each child where it is put, and panel gives a
// ground. Fields of a screen that no line mentions follow below the others, so one line already is a working screen; the word none says
// that the screen does without a field. Lists are written a,b,c, with elements by their names and assets by their paths, and those of
// vectors 1,2,3;4,5,6.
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
    static std::shared_ptr<Asset> Read(std::string_view path, std::string_view text);
    static std::shared_ptr<Asset> ReadMade(std::string_view path);

private:
    std::string Name() const;
    std::vector<TemplateLine> lines;
    Maker maker;
    mutable bool hasReported = false;  // what is wrong with it is said once
};

}  // namespace engine
