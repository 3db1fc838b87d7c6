/*
 * Loads templates from text or, for folders with a registered maker, from code, and makes copies
 * of them in the scene. A template holds either lines or a maker, and Instantiate takes the maker
 * first. For lines, a TemplateBuilder runs Begin, Link and Finish in that order, so that links by
 * name find the whole tree. Parts are included at the first call of Lines, and hasReported keeps
 * later copies from logging the same problems again.
 */
#include "engine/resources/Template.h"

#include "engine/core/Log.h"
#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "engine/resources/Assets.h"
#include "engine/resources/TemplateBuilder.h"
#include "engine/resources/TemplateParts.h"
#include "engine/scene/SceneObject.h"

namespace engine {
namespace {

struct FolderMaker {
    std::string folder;
    Template::Maker make;
};
std::vector<FolderMaker>& Makers() {
    // Built at the first call and never deleted, so registrations during static initialisation
    // find it whatever their order, and it outlives other statics.
    static auto* makers = new std::vector<FolderMaker>;
    return *makers;
}

const bool registered =
    Assets::Register<Template>(".template", [](std::string_view path, std::string bytes) { return Template::Read(path, bytes); });
const bool registeredMakers = Assets::RegisterMaker<Template>(Template::ReadMade);

}  // namespace

Template::~Template() = default;

const std::vector<TemplateLine>& Template::Lines() const {
    // The flag is set before the parts go in, so they are included once even when that reports
    // problems.
    if (!std::exchange(isWhole, true))
        IncludeParts(lines, [this](int line, const std::string& what) {
            LogError("the template " + Path() + ", line " + ToText(line) + ": " + what);
        });
    return lines;
}

bool Template::SetTranslator(Translator translator) { return (TemplateBuilder::translator = translator) != nullptr; }

// Without a slash rfind gives npos, and npos + 1 is 0, so the whole path is the name.
std::string Template::Name() const { return Path().substr(Path().rfind('/') + 1); }

std::shared_ptr<Asset> Template::Read(std::string_view path, std::string_view text) {
    auto made = Make<Template>();
    std::string error;
    // An empty template is refused here because Instantiate takes the first line without asking.
    if (ParseTemplate(text, made->lines, error) && !made->lines.empty()) return made;
    LogError("the template " + std::string(path) + " can't be read: " + (error.empty() ? "it is empty" : error));
    return nullptr;
}

void Template::RegisterMaker(std::string folder, Maker maker) { Makers().push_back({std::move(folder), std::move(maker)}); }

std::shared_ptr<Asset> Template::ReadMade(std::string_view path) {
    for (const FolderMaker& folder : Makers()) {
        if (!path.starts_with(folder.folder)) continue;
        // One is made to find out whether the path means anything; callers try another one when it does not.
        SceneObject& trial = SceneObject::Create("");
        trial.SetActive(false);
        const bool isKnown = folder.make(path, trial);
        trial.Destroy();
        if (!isKnown) continue;
        auto made = Make<Template>();
        // The lines stay empty; Instantiate runs this maker anew for each copy.
        made->maker = folder.make;
        return made;
    }
    return nullptr;
}

SceneObject& Template::Instantiate(SceneObject* parent) const {
    const std::string name = Name() + "(Clone)";
    if (maker) {
        SceneObject& object = SceneObject::Create(name);
        object.SetActive(false);
        if (parent) object.SetParent(parent, Keep::Local);
        maker(Path(), object);
        object.SetActive(true);
        return object;
    }
    TemplateBuilder builder(Path(), !hasReported);
    SceneObject& root = builder.Begin(Lines()[0], name, parent);
    builder.Link({&root});
    builder.Finish(root);
    hasReported |= builder.HadProblems();
    return root;
}

SceneObject& Template::Instantiate(const Vector3& position, SceneObject* parent) const {
    SceneObject& object = Instantiate(parent);
    object.SetPosition(position);
    return object;
}

void Template::InstantiateScene() const {
    // Parents come first, also among the roots: each is shown once all of them stand.
    std::vector<TemplateBuilder> builders(Lines().size(), TemplateBuilder(Path(), !hasReported));
    std::vector<SceneObject*> roots;
    // All roots must begin before the first Link, as a line may name an object under a later root.
    for (size_t i = 0; i < lines.size(); ++i) roots.push_back(&builders[i].Begin(lines[i], lines[i].name, nullptr));
    for (TemplateBuilder& builder : builders) builder.Link(roots);
    for (size_t i = 0; i < lines.size(); ++i) {
        builders[i].Finish(*roots[i]);
        hasReported |= builders[i].HadProblems();
    }
}

bool Template::BuildScene(std::string_view name) {
    for (const std::string& file : Assets::List("Scenes"))
        if (SameIgnoringCase(file, std::string(name) + ".template"))
            if (const auto scene = Assets::Load<Template>("Scenes/" + file.substr(0, file.rfind('.'))))
                return scene->InstantiateScene(), true;
    return false;
}

}  // namespace engine
