/*
 * Draws a screen from scratch for each picture: Draw opens a new host with a canvas and the park
 * behind it, lets the given function build the screen, waits a second and saves the result. The
 * language index ties the parts together. Draw's loop sets it, and Translate reads it, whether a
 * test calls Translate or the template builder does.
 */
#include "tests/game/ViewManager/GalleryTest.h"

#include "engine/resources/Assets.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "tests/game/ViewManager/GalleryTexts.h"

namespace Kelvane::Orvo::Gallery {
namespace {

// Lives outside the class because the static Translate reads it. After Draw it stands at 3, one
// past the last text, so Translate must then wait until the next Draw has set it again.
int language = 0;

}  // namespace

void GalleryTest::TearDown() {
    // The usual translator was read when the test object was made, before Open replaced it, so
    // this also holds for a test that draws nothing.
    engine::TemplateBuilder::translator = usual;
    EngineTest::TearDown();
}

void GalleryTest::Draw(const std::string& name, const std::function<void()>& show) {
    const std::pair<const char*, engine::Vector2> screens[] = {{"", {1280, 720}}, {"Long", {2340, 1080}}};
    for (const auto& [size, screen] : screens)
        for (language = 0; language < 3; ++language) {
            // A named size such as "Long" is drawn in the first language only.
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
    // Has to be in place before Show brings in a template, or its labels would not get their words
    // from TEXTS.
    engine::TemplateBuilder::translator = Translate;
    canvas = &engine::SceneObject::Create("Canvas");
    canvas->Add<engine::Canvas>();

    const auto picture = engine::Assets::Load<engine::Picture>("UI/Pictures/LoadingMainPark");
    engine::SceneObject& park = engine::SceneObject::Create("Park", canvas.Get());
    auto& rect = park.Add<engine::RectTransform>();
    park.Add<engine::Image>().SetPicture(picture);
    const engine::Vector2 size(picture->Width(), picture->Height()), room = canvas->Rect()->GetRect().Size();
    // The larger ratio makes the picture cover the room and keep its proportions. A picture of
    // 1000 by 500 in a room of 1280 by 720 has the ratios 1.28 and 1.44 and becomes 1440 by 720.
    rect.SetSize(size * std::max(room.x / size.x, room.y / size.y));
}

engine::SceneObject& GalleryTest::Show(const std::string& name) {
    const auto original = engine::Assets::Load<engine::Template>("UI/Views/" + name);
    // Stops here with the name of the view, before the missing template is dereferenced below.
    if (!original) throw std::runtime_error(name + " has no template");
    return original->Instantiate(canvas.Get());
}
void GalleryTest::Dim() {
    engine::SceneObject& dimmer = engine::SceneObject::Create("Dimmer", canvas.Get());
    dimmer.Add<engine::RectTransform>().Fill();
    dimmer.Add<engine::Image>().SetColor(engine::Theme::Current().dimColor);
}

void GalleryTest::Translate(engine::SceneObject& label, const std::string& key) {
    for (const GalleryText& text : TEXTS)
        if (text.key == key) return label.Get<engine::Label>()->SetText(text.said[language]);
    // An unknown key fails the test without ending it: the label keeps the text it had, and the
    // drawing goes on.
    ADD_FAILURE() << key << " has no text";
}

}  // namespace Kelvane::Orvo::Gallery
