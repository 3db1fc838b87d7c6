// The tool of whoever makes screens: a picture of one as its template stands, with the game's own texts, and a warning for each mistake.
//
//     ONLY=ShopView,MissionView LANGUAGE=German SIZE=2340x1080 SAY="price=200,title=Summer" ROWS=4 build/play/orvo_bench "screen sheet"
//
// leaves build/pictures/Screen_ShopView.png and so on, or the same in the folder OUT. ONLY may also be a path below the assets, such as
// UI/Parts/ShopButton; a folder ASSETS is asked before the game's own. A text that only the game's code writes shows its own name, or what
// SAY has for that; a list shows ROWS of its rows. HIDE=name,name leaves parts out.
#include <cstdio>
#include <filesystem>

#include "bench/Bench.h"
#include "engine/app/Engine.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/host/GlSurface.h"
#include "engine/host/TestHost.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/L10N/TranslatableText.h"
#include "game/Park/Park.h"
#include "game/UI/Widgets/RowList.h"
#include "services/EmbeddedServices.h"

using namespace engine;
using namespace Kelvane::Orvo;

namespace {

std::string Asked(const char* name, const char* other = "") {
    const char* const value = std::getenv(name);
    return value ? value : other;
}

// What the code of the screen would do: fill the lists and the texts.
void FillWithSamples(SceneObject& screen) {
    const int rows = std::stoi(Asked("ROWS", "4"));
    for (RowList* const list : screen.GetAllBelow<RowList>(Inactive::Include))
        for (int i = 0; i < rows; ++i) list->Add<Component>();
    std::map<std::string, std::string> said;
    for (const std::string& pair : Split(Asked("SAY"), ","))
        if (const size_t at = pair.find('='); at != std::string::npos) said[pair.substr(0, at)] = pair.substr(at + 1);
    for (Label* const label : screen.GetAllBelow<Label>(Inactive::Include)) {
        const std::string& name = label->Host().Name();
        if (const auto text = said.find(name); text != said.end())
            label->SetText(text->second);
        else if (label->GetText().empty() && !label->Host().Get<TranslatableText>())
            label->SetText(name);
    }
    const std::vector<std::string> hidden = Split(Asked("HIDE"), ",");
    for (RectTransform* const part : screen.GetAllBelow<RectTransform>())
        if (std::ranges::find(hidden, part->Host().Name()) != hidden.end()) part->Host().SetActive(false);
}

void Draw(const std::string& name, Engine& engine, TestHost& host) {
    SceneObject& canvas = SceneObject::Create("Canvas");
    canvas.Add<Canvas>().SetSortingOrder(1'000'000);  // the game's own screens lie below
    SceneObject& park = SceneObject::Create("Park", &canvas);
    auto& rect = park.Add<RectTransform>();
    const auto picture = Assets::Load<Picture>("UI/Pictures/LoadingMainPark");
    park.Add<Image>().SetPicture(picture);
    const Vector2 pixels(picture->Width(), picture->Height()), room = canvas.Rect()->GetRect().Size();
    rect.SetSize(pixels * std::max(room.x / pixels.x, room.y / pixels.y));

    const auto original = Assets::Load<Template>(name.find('/') == std::string::npos ? "UI/Views/" + name : name);
    if (!original) {
        std::printf("%s has no template\n", name.c_str());
        return canvas.Destroy();
    }
    FillWithSamples(original->Instantiate(&canvas));
    for (int i = 0; i < 10; ++i) engine.Frame();
    engine.Draw();
    host.Surface()->Finish();
    const std::filesystem::path usual = std::filesystem::path(ORVO_FONTS).parent_path().parent_path() / "pictures";
    const std::filesystem::path folder = Asked("OUT", usual.c_str());
    std::filesystem::create_directories(folder);
    const std::string file = (folder / ("Screen_" + name.substr(name.rfind('/') + 1) + ".png")).string();
    host.Surface()->Read()->Save(file);
    std::printf("%s\n", file.c_str());
    canvas.Destroy();
}

// In a new player's park, since many screens ask the game for something as soon as they stand.
void DrawScreens() {
    std::vector<std::string> folders{ORVO_ASSETS, ORVO_FONTS};
    if (const std::string own = Asked("ASSETS"); !own.empty()) folders.insert(folders.begin(), own);
    Assets::SetFolders(folders);
    const std::vector<std::string> size = Split(Asked("SIZE", "1280x720"), "x");
    TestHost::Options options;
    options.draws = true;
    options.secondsAFrame = 0.1;
    options.screen = {std::stof(size.at(0)), std::stof(size.at(1))};
    TestHost host(options);
    host.device.language = Asked("LANGUAGE", "English");
    Engine engine(host);
    services::InstallEmbeddedServices("", [&] { return host.UtcNow(); });
    engine.World().Load("Start");
    while (!Park::IsCurrentlyInPark()) engine.Frame();
    for (const std::string& name : Split(Asked("ONLY", "GameDialogView"), ",")) Draw(name, engine, host);
}
const bench::Bench sheet("screen sheet", DrawScreens);

}  // namespace
