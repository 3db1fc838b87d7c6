#include "engine/resources/TemplateBuilder.h"

#include "engine/core/Log.h"
#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "engine/resources/Assets.h"
#include "engine/resources/BoundOperation.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Toggle.h"

namespace engine {
namespace {

void* RecordOf(Component& component) { return dynamic_cast<void*>(&component); }

// What stands in for a class of which there is more than one kind.
const Type* KindFor(const std::type_info& wanted) {
    if (wanted == typeid(Label)) return &TypeOf<Text>();
    if (wanted == typeid(Graphic)) return &TypeOf<Image>();
    if (wanted == typeid(Selectable)) return &TypeOf<Button>();
    return FindType(wanted);
}

struct Place {
    std::string_view name;
    Vector2 share;
};
constexpr Place PLACES[] = {{"topleft", {0, 1}},    {"top", {0.5f, 1}},       {"topright", {1, 1}},
                            {"left", {0, 0.5f}},    {"center", {0.5f, 0.5f}}, {"right", {1, 0.5f}},
                            {"bottomleft", {0, 0}}, {"bottom", {0.5f, 0}},    {"bottomright", {1, 0}}};

void PutAt(RectTransform& rect, Vector2 share) {
    const float margin = Theme::Current().spacing;
    rect.SetAnchors(share, share);
    rect.SetPivot(share);
    rect.SetAnchoredPosition({margin * (1 - 2 * share.x), margin * (1 - 2 * share.y)});
}

template <class T>
T& GetOrAdd(SceneObject& object) {
    T* found = object.Get<T>();
    return found ? *found : object.Add<T>();
}

}  // namespace

void TemplateBuilder::Problem(int line, const std::string& what) {
    ++problems;
    if (reports) LogError("the template " + path + ", line " + std::to_string(line) + ": " + what);
}

// ---- The tree

SceneObject& TemplateBuilder::Begin(const TemplateLine& line, std::string_view name, SceneObject* parent) {
    SceneObject& root = SceneObject::Create(name);
    root.SetActive(false);
    if (parent) root.SetParent(parent, Keep::Local);
    if (parent && parent->Rect()) GetOrAdd<RectTransform>(root);
    if (FindType(line.name)) AddComponent(root, line.name, line.number);
    Fill(line, root);
    return root;
}

void TemplateBuilder::Finish(SceneObject& root) {
    for (const LaterLink& later : laterLinks) {
        SceneObject* target = nullptr;
        for (RectTransform* rect : root.GetAllBelow<RectTransform>(Inactive::Include))
            if (rect->Host().Name() == later.name) target = &rect->Host();
        Bond bond{later.component.Get(), later.field};
        target ? Bind(bond, *target, later.line) : Problem(later.line, "there is no object or asset \"" + later.name + "\"");
    }
    root.SetActive(showsRoot);
}

void TemplateBuilder::Fill(const TemplateLine& line, SceneObject& object) {
    for (const std::string& type : line.components) AddComponent(object, type, line.number);
    if (!line.tag.empty()) object.SetTag(line.tag);
    const bool isScreen = object.Rect() && !object.Parent();
    if (isScreen && !object.Get<Canvas>()) object.Add<Canvas>();
    BuildChildren(line, object);
    if (line.isPressed || (!line.operation.empty() && !object.Get<Selectable>())) GetOrAdd<Button>(object);
    Arrange(line, object);
    for (const auto& [key, value] : line.values) SetValue(line, object, key, value);
    if (!line.operation.empty()) BindOperation(line, object);
    for (size_t i = 0; i < object.Components().size(); ++i)
        if (auto* widget = dynamic_cast<Widget*>(object.Components()[i].get())) widget->Dress();
    for (const auto& [key, value] : line.values) {
        if (key == "caption") SetCaption(line, object, value);
        if (key == "color") SetValue(line, object, key, value);  // over the theme's, white too
    }
}

// The label that a button or toggle got from the theme.
void TemplateBuilder::SetCaption(const TemplateLine& line, SceneObject& object, const std::string& caption) {
    for (SceneObject* child : object.Children())
        if (auto* label = child->Get<Label>()) return label->SetText(caption);
    Problem(line.number, "\"" + object.Name() + "\" has no caption");
}

void TemplateBuilder::BuildChildren(const TemplateLine& line, SceneObject& object) {
    const auto isLeftOut = [](const TemplateLine& child) { return std::ranges::find(child.words, "none") != child.words.end(); };
    for (const TemplateLine& child : line.children)
        for (int i = 0; i < child.count && !isLeftOut(child); ++i) BuildChild(child, object);
    std::vector<const Type*> screens;
    for (const auto& component : object.Components())
        if (const Type* type = FindType(typeid(*component)); type && !dynamic_cast<Widget*>(component.get())) screens.push_back(type);
    std::set<std::string_view> leftOut;
    for (const TemplateLine& child : line.children)
        if (isLeftOut(child)) leftOut.insert(child.name);
    if (object.Rect() && !screens.empty()) AddMissingFields(object, screens, leftOut);
}

void TemplateBuilder::BuildChild(const TemplateLine& line, SceneObject& parent) {
    SceneObject& object = SceneObject::Create(line.name, &parent);
    if (parent.Rect()) object.Add<RectTransform>();
    const Bond bond = FindBond(&parent, line.name);
    if (bond.field)
        Bind(bond, object, line.number);
    else if (FindType(line.name))
        AddComponent(object, line.name, line.number);
    Fill(line, object);
}

// What the code expects and no line has arranged still gets a place, in the order of the fields.
void TemplateBuilder::AddMissingFields(SceneObject& object, const std::vector<const Type*>& types,
                                       const std::set<std::string_view>& leftOut) {
    for (const Type* type : types)
        for (const Field& field : type->fields) {
            Component* owner = nullptr;
            for (const auto& component : object.Components())
                if (FindType(typeid(*component)) == type) owner = component.get();
            const Bond bond{owner, &field};
            const Codec* link = bond.Link();
            if (!owner || !link || leftOut.contains(field.name) || field.codec->kind != Kind::Link ||
                link->link->get(field.In(RecordOf(*owner))))
                continue;
            const Type* wanted = KindFor(*link->link->target);
            if (!wanted || !wanted->make || !dynamic_cast<Widget*>(std::unique_ptr<Object>(wanted->make()).get())) continue;
            TemplateLine line;
            line.name = field.name;
            BuildChild(line, object);
        }
}

// ---- Components and bonds

Component* TemplateBuilder::AddComponent(SceneObject& object, std::string_view name, int line) {
    const Type* type = FindType(name);
    if (type) return AddComponent(object, *type->info, line);
    Problem(line, "there is no component \"" + std::string(name) + "\"");
    return nullptr;
}

Component* TemplateBuilder::AddComponent(SceneObject& object, const std::type_info& wanted, int line) {
    const Type* type = KindFor(wanted);
    std::unique_ptr<Object> made(type && type->make ? type->make() : nullptr);
    auto* component = dynamic_cast<Component*>(made.get());
    if (!component) {
        Problem(line, "a component of the kind \"" + std::string(type ? type->name : "?") + "\" can't be made; name one with +");
        return nullptr;
    }
    made.release();
    if (dynamic_cast<Widget*>(component) && !object.Rect()) object.Add<RectTransform>();
    return &object.Adopt(std::unique_ptr<Component>(component));
}

const Codec* TemplateBuilder::Bond::Link() const {
    if (!field) return nullptr;
    const Codec* codec = field->codec;
    if (codec->kind == Kind::List || codec->kind == Kind::Array) codec = codec->items->item;
    return codec->link ? codec : nullptr;
}

TemplateBuilder::Bond TemplateBuilder::FindBond(const SceneObject* above, std::string_view name) const {
    for (; above; above = above->Parent())
        for (const auto& component : above->Components()) {
            const Type* type = FindType(typeid(*component));
            Bond bond{component.get(), type ? type->FindField(name) : nullptr};
            if (bond.Link()) return bond;
        }
    return {};
}

void TemplateBuilder::Bind(const Bond& bond, SceneObject& object, int line) {
    const Codec* link = bond.Link();
    const std::type_info& target = *link->link->target;
    Object* bound = &object;
    if (target != typeid(SceneObject)) {
        bound = nullptr;
        // One that stands there already, or a new one.
        for (const auto& component : object.Components())
            if (const Type* type = FindType(typeid(*component)); type && *type->info == target) bound = component.get();
        if (!bound && KindFor(target)) bound = AddComponent(object, target, line);
    }
    void* place = bond.field->In(RecordOf(*bond.owner));
    if (bond.field->codec->kind == Kind::List) place = bond.field->codec->items->add(place);
    if (!bound || !link->link->set(place, bound))
        Problem(line, "\"" + object.Name() + "\" can't be bound to the field " + std::string(bond.field->name));
}

// ---- Values

bool TemplateBuilder::SetField(Component& component, const Field& field, const std::string& value) {
    void* place = field.In(RecordOf(component));
    if (!field.codec->link) return ParseValue(value, *field.codec, place);
    const std::shared_ptr<Asset> asset = Assets::Load(*field.codec->link->target, value);
    return asset && field.codec->link->set(place, asset.get());
}

// Assets by their paths, or elements of the template by their names.
void TemplateBuilder::LinkItems(Component& component, const Field& field, const std::string& value, int line) {
    const LinkAccess& link = *field.codec->items->item->link;
    for (const std::string& item : Split(value, ",")) {
        const std::shared_ptr<Asset> asset = Assets::Load(*link.target, item);
        if (asset)
            link.set(field.codec->items->add(field.In(RecordOf(component))), asset.get());
        else
            laterLinks.push_back({&component, &field, item, line});
    }
}

void TemplateBuilder::SetValue(const TemplateLine& line, SceneObject& object, const std::string& key, const std::string& value) {
    const auto vector = [&](auto& v) {
        if (!ParseValue(value, codec<std::decay_t<decltype(v)>>, &v)) Problem(line.number, "\"" + value + "\" is no value for " + key);
        return v;
    };
    Vector3 v3{0, 0, 0};
    Vector2 v2{0, 0};
    RectTransform* rect = object.Rect();
    if (key == "caption" || (key == "color" && object.Get<Button>() && !object.Get<Graphic>())) return;  // these come with the look
    if (key == "active") return object.Parent() || value != "false" ? object.SetActive(value != "false") : void(showsRoot = false);
    if (key == "layer") return object.SetLayer(ParseNumber<int32_t>(value).value_or(0));
    if (key == "position") return object.SetLocalPosition(vector(v3));
    if (key == "rotation") return object.SetLocalEulerAngles(vector(v3));
    if (key == "scale") return object.SetLocalScale(vector(v3));
    if (rect && key == "size") {
        rect->SetSize(vector(v2));
        auto& element = GetOrAdd<LayoutElement>(object);
        element.SetPreferredWidth(v2.x);
        element.SetPreferredHeight(v2.y);
        return;
    }
    if (rect && key == "offset") return rect->SetAnchoredPosition(rect->AnchoredPosition() + vector(v2));
    if (rect && key == "at") {
        for (const Place& place : PLACES)
            if (place.name == value) {
                GetOrAdd<LayoutElement>(object).SetIgnoresLayout(true);
                return PutAt(*rect, place.share);
            }
    }
    for (size_t i = object.Components().size(); i-- > 0;) {
        Component& component = *object.Components()[i];
        const Type* type = FindType(typeid(component));
        const Field* field = type ? type->FindField(key) : nullptr;
        if (!field) continue;
        if (field->codec->kind == Kind::List && field->codec->items->item->link)
            return LinkItems(component, *field, value, line.number);
        if (SetField(component, *field, value)) return;
        if (field->codec->kind == Kind::Link) return laterLinks.push_back({&component, field, value, line.number});
        return Problem(line.number, "\"" + value + "\" is no value for " + key);
    }
    Problem(line.number, "nothing on \"" + object.Name() + "\" has a field \"" + key + "\"");
}

// ---- Arranging interface elements

void TemplateBuilder::Arrange(const TemplateLine& line, SceneObject& object) {
    if (!object.Rect()) return;
    bool isArranged = object.Get<LayoutGroup>() != nullptr;
    for (const std::string& word : line.words) {
        if (word == "row")
            object.Add<RowLayout>().SetSpacing(Theme::Current().spacing);
        else if (word == "column")
            object.Add<ColumnLayout>().SetSpacing(Theme::Current().spacing);
        else if (word == "grid")
            object.Add<GridLayout>().SetSpacing(Theme::Current().spacing);
        else if (word == "panel")
            Theme::Current().MakePanel(object);
        else if (word == "fill")
            object.Rect()->Fill();
        else if (word != "free")
            Problem(line.number, "the word \"" + word + "\" means nothing here");
        isArranged |= word != "panel" && word != "fill";
    }
    const bool needsLayout = !isArranged && !object.Get<Canvas>() && !object.Get<Selectable>() && object.ChildCount() > 0;
    if (needsLayout) object.Add<ColumnLayout>().SetSpacing(Theme::Current().spacing);
    auto* layout = object.Get<LayoutGroup>();
    if (!layout || !std::ranges::count(line.words, "panel")) return;
    const float padding = Theme::Current().panelPadding;
    layout->SetPadding({padding, padding, padding, padding});
    layout->SetChildAlignment(TextAnchor::UpperCenter);
}

// ---- Operations

void TemplateBuilder::BindOperation(const TemplateLine& line, SceneObject& object) {
    Component* owner = nullptr;
    const Operation* operation = nullptr;
    for (const SceneObject* above = &object; above && !operation; above = above->Parent())
        for (const auto& component : above->Components()) {
            const Type* type = FindType(typeid(*component));
            if (type && !operation && (operation = type->FindOperation(line.operation))) owner = component.get();
        }
    if (!operation) return Problem(line.number, "nothing above has an operation \"" + line.operation + "\"");

    if (!object.Get<Selectable>()) object.Add<Button>();
    auto& bound = object.Add<BoundOperation>();
    bound.target = owner;
    bound.operation = line.operation;
    bound.arguments = line.arguments;
    if (!bound.AfterRead()) Problem(line.number, "\"" + Join(line.arguments, ", ") + "\" does not fit " + line.operation);
}

}  // namespace engine
