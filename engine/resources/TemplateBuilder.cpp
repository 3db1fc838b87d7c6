/*
 * Turns parsed template lines into scene objects with components, bound fields and values. Begin
 * makes an inactive root and Fill works through its line: looks, components, children,
 * arrangement, values, operation and size, with BuildChild calling Fill again for each child.
 * Names that are no assets wait in laterLinks, so Link comes after all roots have begun, and
 * Finish comes last because it shows the root. Some state follows the recursion down and is
 * restored on the way up: the text values for labels, whether the parent is free, and the parts
 * being built. A problem is counted and building goes on.
 */
#include "engine/resources/TemplateBuilder.h"

#include "engine/core/Log.h"
#include "engine/core/Numbers.h"
#include "engine/core/PerRun.h"
#include "engine/core/Text.h"
#include "engine/resources/Assets.h"
#include "engine/resources/BoundOperation.h"
#include "engine/resources/TemplateParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Toggle.h"

namespace engine {
namespace {

// The cast to void* gives the start of the whole object, whatever base the reference names, and
// fields are reached from there.
void* RecordOf(Component& component) { return dynamic_cast<void*>(&component); }

// What stands in for a class of which there is more than one kind.
const Type* KindFor(const std::type_info& wanted) {
    // A field that wants any Selectable gets a Button, unless its line names another kind, which
    // BuildChild then adds first.
    if (wanted == typeid(Label)) return &TypeOf<Text>();
    if (wanted == typeid(Graphic)) return &TypeOf<Image>();
    if (wanted == typeid(Selectable)) return &TypeOf<Button>();
    return FindType(wanted);
}

// A null type, or a chain of bases that ends without a match, gives false.
bool IsKind(const Type* type, const std::type_info& wanted) {
    while (type && *type->info != wanted) type = type->base;
    return type;
}

// Fractions of the parent, from 0, 0 at the lower left to 1, 1 at the upper right. Place uses them
// as anchor and as pivot.
const std::pair<std::string_view, Vector2> PLACES[] = {{"topleft", {0, 1}},    {"top", {0.5f, 1}},       {"topright", {1, 1}},
                                                       {"left", {0, 0.5f}},    {"center", {0.5f, 0.5f}}, {"right", {1, 0.5f}},
                                                       {"bottomleft", {0, 0}}, {"bottom", {0.5f, 0}},    {"bottomright", {1, 0}}};

// The words that are no looks.
constexpr std::string_view WORDS[] = {"row",   "column", "grid",   "free",   "fill", "none", "left", "center",
                                      "right", "top",    "middle", "bottom", "wide", "tall", "wrap", "stretch"};
// ApplyLooks skips these words, so a look or colour of the theme with such a name is never
// applied.
bool IsWord(std::string_view word) { return std::ranges::find(WORDS, word) != std::end(WORDS); }

// What Place and the children take care of.
constexpr std::string_view DONE[] = {"at", "margin", "size", "width", "height", "offset", "ground", "icon", "text"};
// On a scroll view these go to its content, and it is no problem when nothing there takes them.
constexpr std::string_view OF_LAYOUTS[] = {"padding",        "gap",       "spacing", "cellSize", "columns", "rows",
                                           "childAlignment", "stretches", "expands"};

template <class T>
T& GetOrAdd(SceneObject& object) {
    T* found = object.Get<T>();
    return found ? *found : object.Add<T>();
}

bool HasField(const SceneObject& object, std::string_view name) {
    return std::ranges::any_of(object.Components(), [&](const auto& component) {
        const Type* type = FindType(typeid(*component));
        return type && type->FindField(name);
    });
}

// A part names the component that the field it is bound to may have brought along already.
bool HasKind(const SceneObject& object, std::string_view name) {
    // Compares the exact name, so a component of a derived type does not count.
    return std::ranges::any_of(object.Components(), [&](const auto& component) {
        const Type* type = FindType(typeid(*component));
        return type && type->name == name;
    });
}

const std::string* PartOf(const Type* type) {
    static PerRun<std::set<std::string, std::less<>>> parts;
    // An empty set also means "not listed yet": as long as the folder has no parts, it is listed
    // again at each call.
    if (parts->empty())
        for (const std::string& file : Assets::List("UI/Parts")) parts->insert(file.substr(0, file.rfind('.')));
    const auto found = type ? parts->find(type->name) : parts->end();
    return found == parts->end() ? nullptr : &*found;
}

// Depth first, the object itself before its children, so the first match in the order of the tree
// wins.
SceneObject* FindBelow(SceneObject& object, std::string_view name) {
    if (object.Name() == name) return &object;
    for (SceneObject* child : object.Children())
        if (SceneObject* found = FindBelow(*child, name)) return found;
    return nullptr;
}

}  // namespace

void TemplateBuilder::Problem(int line, const std::string& what) {
    // The count rises even when this builder does not log.
    ++problems;
    if (reports) LogError("the template " + path + ", line " + std::to_string(line) + ": " + what);
}

// ---- The tree

SceneObject& TemplateBuilder::Begin(const TemplateLine& line, std::string_view name, SceneObject* parent) {
    SceneObject& root = SceneObject::Create(name);
    // Stays inactive until Finish, so nothing in the tree becomes active while links are still
    // open.
    root.SetActive(false);
    if (parent) root.SetParent(parent, Keep::Local);
    // Under an interface parent the rect must come before Fill, since many of its steps do nothing
    // for an object without one.
    if (parent && parent->Rect()) GetOrAdd<RectTransform>(root);
    // The line's own name decides here, not the name given to the root, which for a copy ends in
    // "(Clone)".
    if (FindType(line.name)) AddComponent(root, line.name, line.number);
    Fill(line, root);
    return root;
}

void TemplateBuilder::Link(const std::vector<SceneObject*>& roots) {
    // Takes the list out and leaves an empty one, so a second Link would not bind anything twice.
    for (const LaterLink& later : std::exchange(laterLinks, {})) {
        SceneObject* target = nullptr;
        // Searches below the object itself, then below its parent and so on upwards, which makes
        // the nearest match win. The other roots are asked only when the object's own tree has no
        // such name.
        for (SceneObject* from = &later.component->Host(); from && !target; from = from->Parent()) target = FindBelow(*from, later.name);
        for (size_t i = 0; i < roots.size() && !target; ++i) target = FindBelow(*roots[i], later.name);
        Bond bond{later.component.Get(), later.field};
        target ? Bind(bond, *target, later.line) : Problem(later.line, "there is no object or asset \"" + later.name + "\"");
    }
}

void TemplateBuilder::Finish(SceneObject& root) { root.SetActive(showsRoot); }

void TemplateBuilder::Fill(const TemplateLine& written, SceneObject& object) {
    TemplateLine line = written;  // what it says itself comes last and wins
    line.values.clear();
    ApplyLooks(line, written.words);
    line.values.insert(line.values.end(), written.values.begin(), written.values.end());
    const bool isButton = line.isPressed || object.Get<Button>() || (!line.operation.empty() && !object.Get<Selectable>());
    // A ground or picture from the line or its looks keeps the usual button look away.
    if (isButton && object.Rect() && !line.Value("ground") && !line.Value("picture")) {
        TemplateLine usual{.number = line.number};
        ApplyLooks(usual, {"button"});
        line.words.insert(line.words.begin(), usual.words.begin(), usual.words.end());
        // Goes in front: values are applied in order, so whatever the line or its looks say
        // overwrites the usual look.
        line.values.insert(line.values.begin(), usual.values.begin(), usual.values.end());
    }
    for (const std::string& type : line.components)
        if (!HasKind(object, type)) AddComponent(object, type, line.number);
    if (!line.tag.empty()) object.SetTag(line.tag);
    AddKinds(line, object);
    // Asked after AddKinds, which may have just added the Text. The inherited values go in front,
    // so those of the label itself win.
    if (object.Get<Label>()) line.values.insert(line.values.begin(), texts.begin(), texts.end());

    // A value such as text.color=sea is kept as color=sea for the labels below. Cutting the list
    // back to this length after the children keeps it from reaching the siblings of this object.
    const size_t textsAbove = texts.size();
    for (const auto& [key, value] : line.values)
        if (key.starts_with("text.")) texts.emplace_back(key.substr(5), value);
    // The children need to know whether this object is free. The old value must be back before
    // Place, which asks the same about this object's own parent.
    const bool wasFree = std::exchange(isFree, line.Has("free"));
    BuildChildren(line, object);
    isFree = wasFree;
    texts.resize(textsAbove);

    // Needs the children, which it counts and looks through for "space", and must come before the
    // values, since padding or gap need a layout group to land on.
    Arrange(line, object);
    for (const auto& [key, value] : line.values) SetValue(line, object, key, value);
    if (!line.operation.empty()) BindOperation(line, object);
    // Goes by index, so the loop stays valid if Dress adds a component.
    for (size_t i = 0; i < object.Components().size(); ++i)
        if (auto* widget = dynamic_cast<Widget*>(object.Components()[i].get())) widget->Dress();
    if (const std::string* color = line.Value("color")) SetValue(line, object, "color", *color);  // over the theme's, white too
    // BuildChildren makes no label for a toggle, so the text goes to the one that stands below it,
    // even an inactive one.
    if (const std::string* text = line.Value("text"); text && object.Get<Toggle>())
        if (Label* label = object.GetBelow<Label>(Inactive::Include)) SetText(*label, *text);
    Place(line, object);
}

// What follows from the line's words and values: a picture needs an image, and a text that lies on nothing is a label.
void TemplateBuilder::AddKinds(const TemplateLine& line, SceneObject& object) {
    // An interface root without a parent has no canvas above it, so it gets its own.
    if (object.Rect() && !object.Parent() && !object.Get<Canvas>()) object.Add<Canvas>();
    if (line.isPressed || (!line.operation.empty() && !object.Get<Selectable>())) GetOrAdd<Button>(object);
    if (!object.Rect()) return;
    const std::string* const ground = line.Value("ground");
    // The call in the condition also builds the shape; only an unknown name is a problem.
    if (ground && !Theme::Current().MakeGround(object, *ground)) Problem(line.number, "the theme has no shape \"" + *ground + "\"");
    if (line.Value("picture") && !HasField(object, "picture")) object.Add<Image>();
    // Only a text that stands alone makes the object itself a label. With a ground, an icon or a
    // button, BuildChildren puts the text into a child.
    if (line.Value("text") && !ground && !line.Value("icon") && !object.Get<Selectable>() && !HasField(object, "text")) object.Add<Text>();
}

void TemplateBuilder::BuildChildren(const TemplateLine& line, SceneObject& object) {
    // With icon=Build and icon.size=24 the child "Icon" gets picture=Build and size=24, after what
    // the look "icon" says.
    if (const std::string* icon = line.Value("icon"); icon && object.Rect()) {
        TemplateLine child{
            .number = line.number, .name = "Icon", .components = {"Image"}, .values = {{"picture", *icon}}, .words = {"icon"}};
        for (const auto& [key, value] : line.values)
            if (key.starts_with("icon.")) child.values.emplace_back(key.substr(5), value);
        BuildChild(child, object);
    }
    const std::string* text = line.Value("text");
    const std::string caption = Theme::Caption(object.Name());
    // A button with a ground but no text, icon or children shows a caption made from its name.
    // Writing text="" prevents that: the text is then there but empty, and no label is made.
    if (!text && object.Get<Button>() && line.children.empty() && !line.Value("icon") && line.Value("ground")) text = &caption;
    if (text && !text->empty() && object.Rect() && !object.Get<Toggle>() && !HasField(object, "text"))
        BuildChild({.number = line.number, .name = "Label", .components = {"Text"}, .values = {{"text", *text}}}, object);

    // A count of 3 builds three children from the same line. A line with "none" builds nothing but
    // stays in the list, where AddFields sees that its field is to remain empty.
    for (const TemplateLine& child : line.children)
        for (int i = 0; i < child.count && !child.Has("none"); ++i) BuildChild(child, object);
    if (object.Rect()) AddFields(object, line);
}

void TemplateBuilder::BuildChild(const TemplateLine& line, SceneObject& parent) {
    // A field found above comes first; only without one is the name itself tried as a component.
    const Bond bond = FindBond(&parent, line.name);
    const Type* const type = bond.field ? FindType(*bond.Link()->link->target) : FindType(line.name);
    // The line is built a second time with its part included, and isPart then stops it from being
    // expanded again. partsAround holds the parts being built, so one that contains itself ends as
    // a problem and not in endless recursion.
    if (const std::string* part = line.isPart ? nullptr : PartOf(type)) {  // looks the same everywhere
        if (std::ranges::count(partsAround, *part)) return Problem(line.number, "the part \"" + *part + "\" includes itself");
        std::vector<TemplateLine> whole{line};
        whole[0].part = *part;
        IncludeParts(whole, [this](int number, const std::string& what) { Problem(number, what); });
        partsAround.push_back(*part);
        BuildChild(whole[0], parent);
        partsAround.pop_back();
        return;
    }
    // Only reported: the object is still built, with the layout word as its name.
    if (line.name == "row" || line.name == "column" || line.name == "grid" || line.name == "free")
        Problem(line.number, "a line begins with a name of its own, before \"" + line.name + "\"");
    SceneObject& object = SceneObject::Create(line.name, &parent);
    if (parent.Rect()) object.Add<RectTransform>();
    // Must come before Bind. For a field that wants a Selectable, Bind would otherwise find none
    // on the object and add a plain Button beside the kind that the line names.
    for (const std::string& named : line.components)  // of a field's kind, it is the one that the field gets
        if (const Type* kind = FindType(named); bond.field && IsKind(kind, *bond.Link()->link->target))
            AddComponent(object, *kind->info, line.number);
    if (bond.field)
        Bind(bond, object, line.number);
    else if (type)
        AddComponent(object, line.name, line.number);
    Fill(line, object);
}

// The fields of the screen that no line mentions: all that there is of a one-line template, else where "..." stands, or unseen.
void TemplateBuilder::AddFields(SceneObject& object, const TemplateLine& line) {
    // Stays null when the line has children but none is called "...". The place is then made
    // below, once a field needs it.
    SceneObject* place = line.children.empty() ? &object : object.Child("...");
    for (size_t i = 0; i < object.Components().size(); ++i) {
        Component& owner = *object.Components()[i];
        // The fields of widgets are not filled; a null type skips the loop over them.
        const Type* const type = dynamic_cast<Widget*>(&owner) ? nullptr : FindType(typeid(owner));
        for (size_t f = 0; type && f < type->fields.size(); ++f) {
            const Field& field = type->fields[f];
            const bool isLeftOut =
                std::ranges::any_of(line.children, [&](const TemplateLine& l) { return l.name == field.name && l.Has("none"); });
            // Links that are set already are passed over, which is why this runs after the written
            // children have been bound.
            if (isLeftOut || field.codec->kind != Kind::Link || field.codec->link->get(field.In(RecordOf(owner)))) continue;
            const Type* const wanted = KindFor(*field.codec->link->target);
            // Type information can't tell whether a kind is a widget, so one is made, asked and
            // deleted at once.
            if (!wanted || !wanted->make || !dynamic_cast<Widget*>(std::unique_ptr<Object>(wanted->make()).get())) continue;
            if (!place) {
                place = &SceneObject::Create("Unplaced", &object);
                place->Add<RectTransform>();
                // The code finds these elements through its fields, while an inactive parent keeps
                // them out of sight.
                place->SetActive(false);
            }
            // Only the name is passed on; BuildChild finds the field again by going up from the
            // place.
            BuildChild({.number = line.number, .name = std::string(field.name)}, *place);
        }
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
    // If the cast below fails, this pointer still owns the object and deletes it. It lets go only
    // once the component is known, before Adopt takes it over.
    std::unique_ptr<Object> made(type && type->make ? type->make() : nullptr);
    auto* component = dynamic_cast<Component*>(made.get());
    if (!component) {
        Problem(line, "a component of the kind \"" + std::string(type ? type->name : "?") + "\" can't be made; name one with +");
        return nullptr;
    }
    made.release();
    // The rect comes first, so that the widget has it from the moment it is adopted.
    if (dynamic_cast<Widget*>(component) && !object.Rect()) object.Add<RectTransform>();
    return &object.Adopt(std::unique_ptr<Component>(component));
}

const Codec* TemplateBuilder::Bond::Link() const {
    if (!field) return nullptr;
    const Codec* codec = field->codec;
    // For a list, the codec of its items counts, so three lines from "x3" can all bind to the same
    // list field.
    if (codec->kind == Kind::List || codec->kind == Kind::Array) codec = codec->items->item;
    if (codec->kind != Kind::Link) return nullptr;
    const std::type_info& target = *codec->link->target;
    return target == typeid(SceneObject) || FindType(target) ? codec : nullptr;  // pictures, fonts and the like are no elements
}

TemplateBuilder::Bond TemplateBuilder::FindBond(const SceneObject* above, std::string_view name) const {
    // The nearest object wins, and on it the first component with a fitting field. A field of that
    // name that holds no element, such as a number, does not end the search.
    for (; above; above = above->Parent())
        for (const auto& component : above->Components()) {
            const Type* type = FindType(typeid(*component));
            Bond bond{component.get(), type ? type->FindField(name) : nullptr};
            if (bond.Link()) return bond;
        }
    return {};
}

// Needs a bond whose Link is not null. A field for a SceneObject gets the object itself, any other
// one a component on it.
void TemplateBuilder::Bind(const Bond& bond, SceneObject& object, int line) {
    const Codec* link = bond.Link();
    const std::type_info& target = *link->link->target;
    Object* bound = &object;
    if (target != typeid(SceneObject)) {
        bound = nullptr;
        // One that stands there already, or a new one.
        for (const auto& component : object.Components())
            if (!bound && IsKind(FindType(typeid(*component)), target)) bound = component.get();
        if (!bound && KindFor(target)) bound = AddComponent(object, target, line);
    }
    void* place = bond.field->In(RecordOf(*bond.owner));
    // A single link takes one element and a second one is refused, while a list grows by one entry
    // at each call.
    if (bond.field->codec->kind == Kind::Link && link->link->get(place))
        return Problem(line, "the field \"" + std::string(bond.field->name) + "\" of " + bond.owner->Host().Name() +
                                 " has its element already; give this one another name");
    if (bond.field->codec->kind == Kind::List) place = bond.field->codec->items->add(place);
    if (!bound || !link->link->set(place, bound))
        Problem(line, "\"" + object.Name() + "\" can't be bound to the field " + std::string(bond.field->name));
}

// ---- Values

// Each look is a few words and values. The name of a colour is one too.
void TemplateBuilder::ApplyLooks(TemplateLine& line, const std::vector<std::string>& words) {
    for (const std::string& word : words) {
        if (IsWord(word)) continue;
        const Theme& theme = Theme::Current();
        const auto look = theme.looks.find(word);
        // A look comes before a colour of the same name.
        if (look == theme.looks.end() && theme.colors.contains(word)) {
            line.values.emplace_back("color", word);
            continue;
        }
        TemplateLine meant;
        std::string error;
        if (look == theme.looks.end() || !ParseWords(look->second, meant, error)) {
            Problem(line.number, "the theme has no look \"" + word + "\"" + error);
            continue;
        }
        // A look may be made of others. Their values are added first, so this look's own values
        // come later and overwrite them.
        ApplyLooks(line, meant.words);
        // In front, since the last word wins in Arrange: a "row" in the line beats a "column" from
        // its look.
        line.words.insert(line.words.begin(), meant.words.begin(), meant.words.end());
        line.values.insert(line.values.end(), meant.values.begin(), meant.values.end());
    }
}

// One number counts for both axes.
Vector2 TemplateBuilder::Numbers(const TemplateLine& line, std::string_view key, Vector2 otherwise) {
    const std::string* const value = line.Value(key);
    if (!value) return otherwise;
    // "8" becomes "8,8", while "20,8" stays as it is.
    const std::string pair = value->find(',') == std::string::npos ? *value + "," + *value : *value;
    if (!ParseValue(pair, codec<Vector2>, &otherwise)) Problem(line.number, "\"" + *value + "\" is no value for " + std::string(key));
    return otherwise;
}

void TemplateBuilder::SetText(Label& label, const std::string& text) {
    // "@ride__title" hands "ride__title" to the translator together with the label's object.
    // Without a translator the text is shown as written, with its "@".
    if (text.starts_with('@') && translator) return translator(label.Host(), text.substr(1));
    label.SetText(text);
}

// The key may name a part of a field. False when the value does not fit.
bool TemplateBuilder::SetField(const TemplateLine& line, Component& component, std::string_view key, const std::string& value) {
    const Type* type = FindType(typeid(component));
    void* record = RecordOf(component);
    // For colors.pressedColor the first round moves the record to the field colors and leaves
    // pressedColor as the key. Each step but the last must be a record, else the value does not
    // fit.
    for (size_t dot = key.find('.'); dot != key.npos; dot = key.find('.')) {
        const Field* const whole = type->FindField(key.substr(0, dot));
        if (!whole || whole->codec->kind != Kind::Record) return false;
        record = whole->In(record);
        type = &whole->codec->record();
        key.remove_prefix(dot + 1);
    }
    const Field* const field = type->FindField(key);
    if (!field) return false;
    void* const place = field->In(record);
    const Codec& codec = *field->codec;
    // Counts as fitting in any case, since names that can't be found are reported later by Link.
    if (codec.kind == Kind::List && codec.items->item->link) return LinkItems(component, *field, value, line.number), true;
    if (codec.link) {
        std::shared_ptr<Asset> asset = Assets::Load(*codec.link->target, value);
        // A bare name is also tried as a picture of the interface; a path with a slash is taken as
        // it is.
        if (!asset && value.find('/') == value.npos) asset = Assets::Load(*codec.link->target, "UI/Pictures/" + value);
        if (asset) return codec.link->set(place, asset.get());
        // No asset, so it may be the name of an object, perhaps one that is not built yet. Link
        // looks for it when the tree stands.
        if (codec.kind == Kind::Link) laterLinks.push_back({&component, field, value, line.number});
        return codec.kind == Kind::Link;
    }
    // A colour may be a name of the theme; any other text is read as numbers.
    const auto named = codec.parts == "rgba" ? Theme::Current().FindColor(value) : std::nullopt;
    if (named) *static_cast<Color*>(place) = *named;
    return named || ParseValue(value, codec, place);
}

// Assets by their paths, or elements of the template by their names.
void TemplateBuilder::LinkItems(Component& component, const Field& field, const std::string& value, int line) {
    const LinkAccess& link = *field.codec->items->item->link;
    // Assets enter the list at once and objects only in Link, so the objects stand behind the
    // assets, whatever order the value has.
    for (const std::string& item : Split(value, ",")) {
        const std::shared_ptr<Asset> asset = Assets::Load(*link.target, item);
        if (asset)
            link.set(field.codec->items->add(field.In(RecordOf(component))), asset.get());
        else
            laterLinks.push_back({&component, &field, item, line});
    }
}

void TemplateBuilder::SetValue(const TemplateLine& line, SceneObject& object, const std::string& key, const std::string& value) {
    const auto vector = [&] {
        Vector3 v(0, 0, 0);
        if (!ParseValue(value, codec<Vector3>, &v)) Problem(line.number, "\"" + value + "\" is no value for " + key);
        return v;
    };
    // Before the check of DONE, which would drop the text of a label.
    if (key == "text" && object.Get<Label>()) return SetText(*object.Get<Label>(), value);
    if (key.starts_with("text.") || key.starts_with("icon.")) return;  // these count for what is in it
    // On an interface element other steps handle these keys. The exception is a text for a
    // component with a field of that name, which is set like any other value.
    if (std::ranges::find(DONE, key) != std::end(DONE) && object.Rect() && !(key == "text" && HasField(object, key))) return;
    if (key == "color" && object.Get<Button>() && !object.Get<Graphic>()) return;  // it comes with the look
    // A root without a parent only notes that it is to stay hidden, because Finish sets its state
    // at the end.
    if (key == "active") return object.Parent() || value != "false" ? object.SetActive(value != "false") : void(showsRoot = false);
    if (key == "layer") return object.SetLayer(ParseNumber<int32_t>(value).value_or(0));
    if (key == "position") return object.SetLocalPosition(vector());
    if (key == "rotation") return object.SetLocalEulerAngles(vector());
    if (key == "scale") return object.SetLocalScale(vector());

    const bool isOfLayout = std::ranges::find(OF_LAYOUTS, key) != std::end(OF_LAYOUTS);
    auto* const list = object.Get<ScrollView>();
    // The layout group of a scroll view sits on its content, so padding and the like are set
    // there.
    SceneObject& holder = isOfLayout && list && list->Content() ? list->Content()->Host() : object;
    if (key == "gap") {
        if (auto* layout = holder.Get<LayoutGroup>()) layout->SetSpacing(Numbers(line, key, {0, 0}));
        return;
    }
    // Added only when a value needs it and no component on the object has such a field.
    if (object.Rect() && TypeOf<LayoutElement>().FindField(key) && !HasField(object, key)) object.Add<LayoutElement>();
    const std::string_view whole = std::string_view(key).substr(0, key.find('.'));
    // From the last component to the first: when several have the field, the one added latest gets
    // the value, and only that one.
    for (size_t i = holder.Components().size(); i-- > 0;) {
        Component& component = *holder.Components()[i];
        const Type* const type = FindType(typeid(component));
        if (!type || !type->FindField(whole)) continue;
        if (dynamic_cast<Image*>(&component) && &component != holder.Get<Image>()) continue;  // the rim of a ground
        if (!SetField(line, component, key, value)) Problem(line.number, "\"" + value + "\" is no value for " + key);
        return;
    }
    if (!isOfLayout) Problem(line.number, "nothing on \"" + object.Name() + "\" has a field \"" + key + "\"");
}

// ---- Arranging interface elements

void TemplateBuilder::Arrange(const TemplateLine& line, SceneObject& object) {
    if (!object.Rect()) return;
    std::string_view kind;
    int across = -1, down = -1;  // 0: left or top, 2: right or bottom
    for (const std::string& word : line.words) {
        // A later word replaces an earlier one of the same group.
        if (word == "row" || word == "column" || word == "grid" || word == "free") kind = word;
        if (word == "left" || word == "center" || word == "right") across = word == "left" ? 0 : word == "center" ? 1 : 2;
        if (word == "top" || word == "middle" || word == "bottom") down = word == "top" ? 0 : word == "middle" ? 1 : 2;
    }
    const auto anchor = [&](int usualAcross, int usualDown) {
        // Counts three anchors to a row from the top left: "bottom right" gives 3 * 2 + 2 = 8. A
        // direction that no word names takes the usual one.
        return static_cast<TextAnchor>(3 * (down < 0 ? usualDown : down) + (across < 0 ? usualAcross : across));
    };
    if (auto* label = object.Get<Label>(); label && (across >= 0 || down >= 0)) label->SetAlignment(anchor(1, 1));

    auto* const list = object.Get<ScrollView>();
    const Theme& theme = Theme::Current();
    SceneObject* inside = &object;
    if (list && !list->Content()) {
        const std::string* const horizontal = line.Value("horizontal");
        // A list goes to the right for "row", a value for rows, or horizontal=true; otherwise it
        // goes down. Exactly one direction scrolls.
        const bool goesRight = kind == "row" || line.Value("rows") || (horizontal && *horizontal == "true");
        list->SetHorizontal(goesRight);
        list->SetVertical(!goesRight);
        inside = &theme.MakeContent(*list);
        if (kind.empty()) kind = goesRight ? "row" : "column";
    }
    // Asked after a list has chosen its direction, so that choice counts as named and its line
    // does not wrap by itself.
    const bool isNamed = !kind.empty();
    // Children without a layout word stand in a column, but a canvas, a button or an existing
    // layout is left alone.
    if (!isNamed && !inside->Get<LayoutGroup>() && !object.Get<Canvas>() && !object.Get<Selectable>() && object.ChildCount() > 0)
        kind = "column";
    if (kind.empty() || kind == "free" || inside->Get<LayoutGroup>()) return;
    LayoutGroup* layout = nullptr;
    if (kind == "grid") {
        layout = &inside->Add<GridLayout>();
        layout->SetChildAlignment(anchor(0, 0));
    } else {
        const bool isRow = kind == "row";
        LineLayout& lines = isRow ? static_cast<LineLayout&>(inside->Add<RowLayout>()) : inside->Add<ColumnLayout>();
        lines.SetWraps(!isNamed || line.Has("wrap"));
        lines.SetStretches(line.Has("stretch"));
        // A row begins at the left and is centred in height, anchor 3; a column begins at the top
        // and is centred in width, anchor 1.
        lines.SetChildAlignment(isRow ? anchor(0, 1) : anchor(1, 0));
        layout = &lines;
        // A "space" takes the room left over along the line and so pushes its neighbours apart.
        for (SceneObject* child : inside->Children())
            if (child->Name() == "space")
                (isRow ? GetOrAdd<LayoutElement>(*child).SetFlexibleWidth(1) : GetOrAdd<LayoutElement>(*child).SetFlexibleHeight(1));
    }
    // Only the default: values are set after Arrange, so a gap in the line replaces it.
    layout->SetSpacing(theme.spacing);
}

// Size and place, the last word of a line: what it says of them holds, and the rest follows from what is in it.
void TemplateBuilder::Place(const TemplateLine& line, SceneObject& object) {
    RectTransform* const rect = object.Rect();
    if (!rect) return;
    const std::string* const at = line.Value("at");
    const bool isWide = line.Has("wide"), isTall = line.Has("tall"), hasSize = line.Value("size");
    const bool hasWidth = hasSize || line.Value("width"), hasHeight = hasSize || line.Value("height");
    if (object.Name() == "space") rect->SetSize({0, 0});
    if (hasWidth || hasHeight) {
        // Starts from the present size, so width=120 on an element of 100 by 40 gives 120 by 40. A
        // width or height also overrides its half of size, and one that can't be read changes
        // nothing.
        Vector2 size = Numbers(line, "size", rect->GetRect().Size());
        if (const std::string* width = line.Value("width")) size.x = ParseNumber<float>(*width).value_or(size.x);
        if (const std::string* height = line.Value("height")) size.y = ParseNumber<float>(*height).value_or(size.y);
        rect->SetSize(size);
        auto& element = GetOrAdd<LayoutElement>(object);
        if (hasWidth) element.SetPreferredWidth(size.x);
        if (hasHeight) element.SetPreferredHeight(size.y);
        if (hasSize && object.Get<Selectable>()) {  // a button is never squeezed
            element.SetMinWidth(size.x);
            element.SetMinHeight(size.y);
        }
    }
    // A given width alone doesn't grow. Together with "wide" it is the preferred width, and the
    // element still takes its share of the free room.
    if (isWide || hasWidth) GetOrAdd<LayoutElement>(object).SetFlexibleWidth(isWide ? 1 : 0);
    if (isTall || hasHeight) GetOrAdd<LayoutElement>(object).SetFlexibleHeight(isTall ? 1 : 0);
    if (line.Has("fill")) {
        // Otherwise a layout group on the parent would move the element again.
        GetOrAdd<LayoutElement>(object).SetIgnoresLayout(true);
        const Vector2 margin = Numbers(line, "margin", {0, 0});
        rect->SetAnchors({0, 0}, {1, 1});
        rect->SetOffsetMin(margin);
        rect->SetOffsetMax(-margin);
    }
    if (at) {
        const auto* const place = std::ranges::find(PLACES, std::string_view(*at), &std::pair<std::string_view, Vector2>::first);
        if (place == std::end(PLACES)) return Problem(line.number, "\"" + *at + "\" is no place");
        GetOrAdd<LayoutElement>(object).SetIgnoresLayout(true);
        const Vector2 margin = Numbers(line, "margin", Vector2(Theme::Current().spacing));
        // The margin always points inwards: with 8, "topright" gives -8, -8 and "bottomleft" 8, 8,
        // while "center" gives 0, 0. The size is read before the anchors change, as it depends on
        // them.
        Vector2 min = place->second, max = min, position = margin * (Vector2(1, 1) - 2.f * min), size = rect->GetRect().Size();
        for (int axis = 0; axis < 2; ++axis) {
            if (!(axis == 0 ? isWide : isTall)) continue;
            min[axis] = 0;
            max[axis] = 1;
            // Between stretched anchors the size is relative to the parent: in one 400 wide, a
            // margin of 10 gives -20, so the element is 380 wide.
            size[axis] = -2 * margin[axis];
            position[axis] = margin[axis] * (1 - 2 * place->second[axis]);
        }
        rect->SetAnchors(min, max);
        rect->SetPivot(place->second);
        rect->SetSizeDelta(size);
        rect->SetAnchoredPosition(position);
    }
    // Added to the place found so far: "topright" with margin 8 and offset=0,-20 ends at -8, -28.
    if (line.Value("offset")) rect->SetAnchoredPosition(rect->AnchoredPosition() + Numbers(line, "offset", {0, 0}));
    // No layout group of a parent gives such an element its size, so it may fit itself to its
    // content.
    const bool isOnItsOwn = object.Parent() && (at || isFree) && !line.Has("fill") && !line.Value("anchorMin");
    // A direction with a given size, or one stretched by "at", must not be fitted as well: "top"
    // with "wide" fits only its height.
    const bool fitsWidth = !hasWidth && !(at && isWide), fitsHeight = !hasHeight && !(at && isTall);
    if (isOnItsOwn && (fitsWidth || fitsHeight) && (object.Get<LayoutGroup>() || object.Get<Label>()))
        GetOrAdd<SizeFitter>(object).SetFits(fitsWidth, fitsHeight);
}

// ---- Operations

void TemplateBuilder::BindOperation(const TemplateLine& line, SceneObject& object) {
    Component* owner = nullptr;
    const Operation* operation = nullptr;
    // Begins at the object itself and goes up, so the nearest operation of that name wins. Owner
    // and operation are set together and belong to the same component.
    for (const SceneObject* above = &object; above && !operation; above = above->Parent())
        for (const auto& component : above->Components()) {
            const Type* type = FindType(typeid(*component));
            if (type && !operation && (operation = type->FindOperation(line.operation))) owner = component.get();
        }
    if (!operation) return Problem(line.number, "nothing above has an operation \"" + line.operation + "\"");

    // AfterRead looks for a widget on this object to listen to, so the button must be there before
    // it runs.
    if (!object.Get<Selectable>()) object.Add<Button>();
    auto& bound = object.Add<BoundOperation>();
    bound.target = owner;
    bound.operation = line.operation;
    bound.arguments = line.arguments;
    // Called last, as it needs the target, the name and the arguments. It parses the arguments and
    // begins to listen.
    if (!bound.AfterRead()) Problem(line.number, "\"" + Join(line.arguments, ", ") + "\" does not fit " + line.operation);
}

}  // namespace engine
