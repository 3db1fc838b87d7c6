#pragma once
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/resources/Template.h"
#include "engine/resources/TemplateText.h"

namespace engine {

class Component;
class Label;
class ScrollView;

// Makes the objects of a template's lines: one for each copy.
class TemplateBuilder {
public:
    TemplateBuilder(std::string path, bool reports) : path(std::move(path)), reports(reports) {}

    // The object is inactive until Finish, so that no notice comes before the whole stands.
    SceneObject& Begin(const TemplateLine& line, std::string_view name, SceneObject* parent);
    // Sets what names other objects: the nearest of that name, or one below another root.
    void Link(const std::vector<SceneObject*>& roots);
    void Finish(SceneObject& root);
    bool HadProblems() const { return problems > 0; }

    inline static Template::Translator translator = nullptr;

private:
    using Values = std::vector<std::pair<std::string, std::string>>;
    // A field of a component above that a line binds itself to.
    struct Bond {
        Component* owner = nullptr;
        const Field* field = nullptr;
        const Codec* Link() const;  // of the field itself or of its list's items
    };
    Bond FindBond(const SceneObject* above, std::string_view name) const;
    void Bind(const Bond& bond, SceneObject& object, int line);

    void BuildChildren(const TemplateLine& line, SceneObject& object);
    void BuildChild(const TemplateLine& line, SceneObject& parent);
    void Fill(const TemplateLine& written, SceneObject& object);
    void AddFields(SceneObject& object, const TemplateLine& line);
    void AddKinds(const TemplateLine& line, SceneObject& object);
    Component* AddComponent(SceneObject& object, std::string_view type, int line);
    Component* AddComponent(SceneObject& object, const std::type_info& type, int line);

    void ApplyLooks(TemplateLine& line, const std::vector<std::string>& words);
    void SetValue(const TemplateLine& line, SceneObject& object, const std::string& key, const std::string& value);
    bool SetField(const TemplateLine& line, Component& component, std::string_view key, const std::string& value);
    void LinkItems(Component& component, const Field& field, const std::string& value, int line);
    void SetText(Label& label, const std::string& text);
    Vector2 Numbers(const TemplateLine& line, std::string_view key, Vector2 otherwise);

    void Arrange(const TemplateLine& line, SceneObject& object);
    void Place(const TemplateLine& line, SceneObject& object);
    void BindOperation(const TemplateLine& line, SceneObject& object);
    void Problem(int line, const std::string& what);

    std::string path;
    bool reports;
    int problems = 0;
    struct LaterLink {  // to an object of the same template, by name
        Ref<Component> component;
        const Field* field;
        std::string name;
        int line;
    };
    std::vector<LaterLink> laterLinks;
    std::vector<std::string> partsAround;  // those of fields' types that stand around what is built now
    bool showsRoot = true;
    Values texts;        // what holds for all texts below
    bool isFree = true;  // nothing arranges what is built now
};

}  // namespace engine
