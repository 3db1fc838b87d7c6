#include "tests/game/ViewManager/GalleryTest.h"

#include "engine/resources/Assets.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Theme.h"
#include "tests/game/ViewManager/GalleryEditorTexts.h"
#include "tests/game/ViewManager/GalleryMessages.h"
#include "tests/game/ViewManager/GalleryMessagesTexts.h"
#include "tests/game/ViewManager/GalleryTexts.h"

namespace Kelvane::Orvo::Gallery {
namespace {

constexpr std::span<const GalleryText> ALL_TEXTS[] = {TEXTS, MESSAGE_TEXTS, EDITOR_TEXTS};
int language = 0;

}  // namespace

void GalleryTest::TearDown() {
    engine::TemplateBuilder::translator = usual;
    EngineTest::TearDown();
}

void GalleryTest::Draw(const std::string& name, const std::function<void()>& show) {
    const std::pair<const char*, engine::Vector2> screens[] = {{"", {1280, 720}}, {"Long", {2340, 1080}}};
    for (const auto& [size, screen] : screens)
        for (language = 0; language < 3; ++language) {
            if (language > 0 && *size) continue;
            Open(screen);
            show();
            Pass(1);
            SavePicture("Gallery" + name + size + LANGUAGES[language]);
        }
}

// The park fills the screen, as large as it must be.
void GalleryTest::Open(engine::Vector2 screen) {
    engine::TestHost::Options options;
    options.draws = true;
    options.secondsAFrame = 0.1;
    options.screen = screen;
    Start(options);
    engine::TemplateBuilder::translator = Translate;
    canvas = &engine::SceneObject::Create("Canvas");
    canvas->Add<engine::Canvas>();

    const auto picture = Icon("LoadingMainPark");
    engine::SceneObject& park = engine::SceneObject::Create("Park", canvas.Get());
    auto& rect = park.Add<engine::RectTransform>();
    park.Add<engine::Image>().SetPicture(picture);
    const engine::Vector2 size(picture->Width(), picture->Height()), room = canvas->Rect()->GetRect().Size();
    rect.SetSize(size * std::max(room.x / size.x, room.y / size.y));
}

engine::SceneObject& GalleryTest::Show(const std::string& name, const std::string& folder) {
    const auto original = engine::Assets::Load<engine::Template>(folder + name);
    if (!original) throw std::runtime_error(folder + name + " has no template");
    return original->Instantiate(canvas.Get());
}
void GalleryTest::Dim() {
    engine::SceneObject& dimmer = engine::SceneObject::Create("Dimmer", canvas.Get());
    dimmer.Add<engine::RectTransform>().Fill();
    dimmer.Add<engine::Image>().SetColor(engine::Theme::Current().dimColor);
}

engine::SceneObject& GalleryTest::Another(engine::SceneObject& original, engine::SceneObject* parent) {
    engine::SceneObject& copy = engine::SceneObject::Copy(original, parent ? parent : original.Parent());
    copy.SetActive(true);
    return copy;
}
engine::SceneObject& GalleryTest::Find(const engine::Component& above, std::string_view name) {
    for (const auto* const rect : above.Host().GetAllBelow<engine::RectTransform>(engine::Inactive::Include))
        if (rect->Host().Name() == name) return rect->Host();
    throw std::runtime_error("nothing is called " + std::string(name));
}
std::shared_ptr<engine::Picture> GalleryTest::Icon(const std::string& name) {
    return engine::Assets::Load<engine::Picture>("UI/Pictures/" + name);
}
engine::Color GalleryTest::ColorOf(const std::string& name) {
    return engine::Theme::Current().FindColor(name).value_or(engine::Color::WHITE);
}
void GalleryTest::Translate(engine::SceneObject& label, const std::string& key) {
    for (const auto texts : ALL_TEXTS)
        for (const GalleryText& text : texts)
            if (text.key == key) return label.Get<engine::Label>()->SetText(text.said[language]);
    ADD_FAILURE() << key << " has no text";
}

}  // namespace Kelvane::Orvo::Gallery
