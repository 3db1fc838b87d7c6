// The tool of whoever makes models: a picture of them with their names and triangles, and a warning for each that leaves its tiles.
//
//     ONLY=Flat_Teacups,Prop_Fountain CELL=400 TIME=2.5 NIGHT=1 FAR=1 OUT=Trial build/play/orvo_bench "model sheet"
//
// leaves build/pictures/Trial.png. Without ONLY it shows all but the parts (Kit_...).
#include <chrono>
#include <cstdio>
#include <filesystem>

#include "bench/Bench.h"
#include "engine/app/Engine.h"
#include "engine/core/Text.h"
#include "engine/host/GlSurface.h"
#include "engine/host/TestHost.h"
#include "engine/models/Model.h"
#include "engine/models/Palette.h"
#include "engine/models/Portrait.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

using namespace engine;

namespace {

// A variable that is set but empty gives the empty text, not `other`. NIGHT and FAR are only
// tested for being empty, so NIGHT=0 turns the night on too.
std::string Asked(const char* name, const char* other = "") {
    const char* const value = std::getenv(name);
    return value ? value : other;
}

std::vector<std::string> ModelsToShow() {
    // The names are taken as they stand, without an extension, like those cut from the listing
    // below. Parts can therefore be shown by naming them here.
    if (const std::string only = Asked("ONLY"); !only.empty()) return Split(only, ",");
    std::vector<std::string> names;
    for (const std::string& file : Assets::List("Models"))
        if (!file.starts_with("Kit_")) names.push_back(file.substr(0, file.rfind('.')));
    return names;
}

// Neighbours stand 10 units away for each tile. What moves high above the ground may reach over them.
void WarnOfLeaving(const std::string& name, const Model& model) {
    // Looks at 48 moments, from 0 to 23.5, so a movement that leaves the tiles only between two of
    // them goes unnoticed.
    constexpr float TILE = 10, HIGH = 12, LONGEST = 24, STEP = 0.5f;
    // The x and y of Tiles() span the ground and its z is the height, so half.y is the limit for
    // p.z. A model of 2 by 3 tiles may reach 10 units to each side in x and 15 in z.
    const Vector3 half = model.Tiles() * (TILE / 2);
    if (half.x <= 0) return;
    Vector3 over(0);
    for (float time = 0; time < LONGEST; time += STEP)
        model.ForEachCorner(time, [&](const Vector3& p) {
            // The height is checked before the return below, so it counts for corners above HIGH
            // too, while the sides count only up to there.
            over.y = std::max(over.y, p.y - model.Tiles().z * TILE);
            if (p.y > HIGH) return;
            over.x = std::max(over.x, std::abs(p.x) - half.x);
            over.z = std::max(over.z, std::abs(p.z) - half.y);
        });
    for (const auto& [axis, amount] : {std::pair{"length", over.x}, {"height", over.y}, {"width", over.z}})
        if (amount > 0.05f) std::printf("%s leaves its tiles in %s by %.1f\n", name.c_str(), axis, amount);
}

// Adds an element whose box is given in pixels from the lower left corner of the canvas. The
// canvas scales its units, so pixels are divided by that factor first: at a factor of 2, a cell of
// 190 pixels is 95 units wide. The canvas object must have its Canvas already.
template <class T>
T& Show(SceneObject& canvas, const Rect& pixels) {
    SceneObject& object = SceneObject::Create("Element", &canvas);
    const float unit = 1 / canvas.Get<Canvas>()->Root().ScaleFactor();
    auto& rect = object.Add<RectTransform>();
    rect.SetAnchors({0, 0}, {0, 0});
    rect.SetPivot({0, 0});
    rect.SetAnchoredPosition(pixels.Min() * unit);
    rect.SetSize(pixels.Size() * unit);
    return object.Add<T>();
}

void Write(SceneObject& canvas, const Rect& pixels, const std::string& text, float size, const char* color) {
    Text& label = Show<Text>(canvas, pixels);
    label.SetText(text);
    // The size is given in pixels like the box, and needs the same division.
    label.SetFontSize(size / canvas.Get<Canvas>()->Root().ScaleFactor());
    label.SetColor(PaletteColor(color).value());
}

void DrawSheet() {
    constexpr int COLUMNS = 10;
    constexpr float CAPTION = 36;
    // The folders must be set before ModelsToShow lists what is in them.
    Assets::SetFolders({ORVO_ASSETS, ORVO_FONTS});
    const std::vector<std::string> names = ModelsToShow();
    // The rows are rounded up: 23 names give 10 columns and (23 + 9) / 10 = 3 rows, while 4 names
    // give a sheet of just 4 columns.
    const int columns = std::min(COLUMNS, static_cast<int>(names.size())), rows = (static_cast<int>(names.size()) + columns - 1) / columns;
    const float cell = std::stof(Asked("CELL", "190"));
    TestHost::Options options;
    options.draws = true;
    options.screen = {static_cast<float>(columns) * cell, static_cast<float>(rows) * (cell + CAPTION)};
    TestHost host(options);
    Engine engine(host);
    SceneObject& canvas = SceneObject::Create("Canvas");
    canvas.Add<Canvas>();
    Show<Image>(canvas, {0, 0, options.screen.x, options.screen.y}).SetColor({0.84f, 0.93f, 0.82f, 1});
    const Portrait portrait{static_cast<int>(cell), std::stod(Asked("TIME", "0")), !Asked("NIGHT").empty(), !Asked("FAR").empty()};
    for (size_t i = 0; i < names.size(); ++i) {
        const auto start = std::chrono::steady_clock::now();
        const auto model = Assets::Load<Model>("Models/" + names[i]);
        const double milliseconds = std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count() * 1e3;
        if (!model) {
            // The place of a model follows from its index, so a missing one leaves its cell empty
            // and the others stay where they are.
            std::printf("%s is missing\n", names[i].c_str());
            continue;
        }
        WarnOfLeaving(names[i], *model);
        // y grows upwards, so the rows are counted from the top by turning them round. With 23
        // names and cells of 190, model 12 is in column 2 of row 1, at x = 380 and y = (3 - 1 - 1)
        // * 226 = 226.
        const float x = static_cast<float>(static_cast<int>(i) % columns) * cell,
                    y = static_cast<float>(rows - 1 - static_cast<int>(i) / columns) * (cell + CAPTION);
        Show<Image>(canvas, {x, y + CAPTION, cell, cell}).SetPicture(portrait.Draw(*model));
        Write(canvas, {x, y + 17, cell, 20}, names[i], 13, "ink");
        Write(canvas, {x, y + 2, cell, 17}, std::to_string(model->Triangles()) + " / " + std::to_string(model->Triangles(true)), 12,
              "slate");
        std::printf("%-28s near %5zu  far %5zu  pieces %2zu  baked in %.0f ms\n", names[i].c_str(), model->Triangles(),
                    model->Triangles(true), model->PieceMeshes().size(), milliseconds);
    }
    // The loop only builds elements. This one frame and its drawing make the whole sheet, which
    // must be finished before it is read back.
    engine.Frame();
    engine.Draw();
    host.Surface()->Finish();
    // Two levels up from the fonts: a folder build/play/fonts leads to build/pictures.
    const std::filesystem::path folder = std::filesystem::path(ORVO_FONTS).parent_path().parent_path() / "pictures";
    std::filesystem::create_directories(folder);
    host.Surface()->Read()->Save((folder / (Asked("OUT", "Models") + ".png")).string());
}
const bench::Bench sheet("model sheet", DrawSheet);

}  // namespace
