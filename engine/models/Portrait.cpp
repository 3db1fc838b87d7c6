/*
 * Makes small pictures of models for paths under "Portraits/". The maker hands out a pale disc at
 * once and queues the name; DrawWaiting loads the model, has Portrait::Draw set it up on a stage
 * of its own and copies the result into the picture already given out. Draw needs a current GL
 * surface and paints onto the large canvas kept in studio, from which ReadBack takes a smaller,
 * smoother version. Aim fits the camera to the model's corners at the given time.
 */
#include "engine/models/Portrait.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <cmath>
#include <deque>

#include "engine/core/PerRun.h"
#include "engine/core/Task.h"
#include "engine/host/GlSurface.h"
#include "engine/models/BuiltModel.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/Picture.h"
#include "engine/render/WorldPainter.h"
#include "engine/resources/Assets.h"

namespace engine {
namespace {

// The two belong together: mipmap level 2 is a quarter as wide, 2 * 2 = 4. ReadBack sizes its
// buffer for that, so neither can change alone.
constexpr int FINER = 4, FINER_LEVEL = 2;  // drawn so many times as large, for smooth edges
constexpr int LAYER = 31;                  // the camera of a portrait sees nothing of the scene, which does not see the portrait either
constexpr std::string_view FOLDER = "Portraits/";

struct Studio {
    WorldPainter painter;
    std::shared_ptr<Picture> canvas;  // for all portraits of its size: such a large one takes its time to make
    std::deque<std::pair<std::string, std::shared_ptr<Picture>>> waiting;
    TaskHandle work;
};
PerRun<Studio> studio;

void MoveToLayer(SceneObject& object) {
    object.SetLayer(LAYER);
    for (SceneObject* const child : object.Children()) MoveToLayer(*child);
}

// Colours come from the card multiplied with their alpha. The shade around the model's feet ends softly, not at the picture's edge.
std::shared_ptr<Picture> ReadBack(const Picture& drawn, int pixels) {
    constexpr uint32_t SHADE = 150;  // the alpha of what is no part of the model itself
    constexpr float RIM = 0.16f;
    std::vector<uint32_t> all(static_cast<size_t>(pixels) * static_cast<size_t>(pixels));
    glBindTexture(GL_TEXTURE_2D, drawn.TextureName());
    glGetTexImage(GL_TEXTURE_2D, FINER_LEVEL, GL_RGBA, GL_UNSIGNED_BYTE, all.data());
    for (size_t i = 0; i < all.size(); ++i) {
        const uint32_t seen = all[i], alpha = seen >> 24;
        const int x = static_cast<int>(i) % pixels, y = static_cast<int>(i) / pixels,
                  toEdge = std::min({x, y, pixels - 1 - x, pixels - 1 - y});
        // What is below SHADE fades over the outer 16 % of the width: in a picture of 100 pixels,
        // alpha 120 at 4 pixels from the edge becomes 120 * 4 / 16 = 30.
        const float share = alpha < SHADE ? std::min(1.f, static_cast<float>(toEdge) / (RIM * static_cast<float>(pixels))) : 1;
        all[i] = static_cast<uint32_t>(static_cast<float>(alpha) * share) << 24;
        // Divides by the alpha as drawn, not the faded one, to undo the multiplication: 64 at
        // alpha 128 becomes 127. The limit keeps a bright channel from running over into the next,
        // and alpha 0 is left out of the division.
        for (int shift = 0; alpha && shift < 24; shift += 8) all[i] |= std::min(255u, (seen >> shift & 255) * 255 / alpha) << shift;
    }
    return Make<Picture>(pixels, pixels, std::move(all));
}

// Stands in for a portrait that is still to be drawn, so that a shelf has no empty boxes.
std::vector<uint32_t> PaleDisc(int pixels) {
    constexpr uint32_t WHITE = 0xffffff, MOST_ALPHA = 110;
    std::vector<uint32_t> all(static_cast<size_t>(pixels) * static_cast<size_t>(pixels));
    const float middle = static_cast<float>(pixels) / 2, radius = 0.32f * static_cast<float>(pixels);
    for (size_t i = 0; i < all.size(); ++i) {
        const float x = static_cast<float>(i % static_cast<size_t>(pixels)) + 0.5f,
                    y = static_cast<float>(i / static_cast<size_t>(pixels)) + 0.5f;
        // Falls from 1 to 0 within one pixel at the rim, which smooths the disc's edge.
        const float inside = std::clamp(radius - std::hypot(x - middle, y - middle), 0.f, 1.f);
        all[i] = WHITE | static_cast<uint32_t>(inside * MOST_ALPHA) << 24;
    }
    return all;
}

Task<> DrawWaiting() {
    while (!studio->waiting.empty()) {
        const auto [name, picture] = std::move(studio->waiting.front());
        studio->waiting.pop_front();
        const auto request = Assets::LoadInBackground<Model>("Models/" + name);
        co_await WaitFor(request);
        const auto model = request->Get<Model>();
        // Without a model or a GL surface nothing is drawn, and the picture keeps its pale disc.
        const auto drawn = model ? Portrait{picture->Width()}.Draw(*model) : nullptr;
        if (drawn) {
            picture->SetPixels(0, 0, drawn->Width(), drawn->Height(), drawn->Pixels().data());
            picture->Apply();
        }
        // Spreads a long queue over many frames, one portrait at a time.
        co_await NextFrame();
    }
}

const bool registered = Assets::RegisterMaker<Picture>([](std::string_view path) -> std::shared_ptr<Asset> {
    if (!path.starts_with(FOLDER)) return nullptr;
    const std::string name(path.substr(FOLDER.size()));
    // Checked before anything is queued, so a name without a model gives no picture instead of a
    // disc that stays.
    if (!Assets::ReadFile("Models/" + name + ".model")) return nullptr;
    const int pixels = Portrait().pixels;
    static const std::vector<uint32_t> disc = PaleDisc(pixels);
    auto picture = Make<Picture>(pixels, pixels, disc);
    studio->waiting.emplace_back(name, picture);
    // The entry has to be in the queue by now, as DrawWaiting ends when it finds none. One task
    // serves all entries; another starts only after it has run out.
    if (!studio->work.IsRunning()) studio->work = StartTask(DrawWaiting());
    return picture;
});

}  // namespace

// Turned a little aside and seen from above, so that front, side and roof show. What is flat is seen more from above.
void Portrait::Aim(Camera& lens, const Model& model, const Matrix4& place, double seconds) {
    constexpr float VIEW = 20, TURN = -28, MARGIN = 1.06f;
    Box box{Vector3(1e9f), Vector3(-1e9f)};
    model.ForEachCorner(seconds, [&](const Vector3& corner) { box.Include(Vector3(place * Vector4(corner, 1))); });
    const Vector3 extent = box.Size();
    // Sets the height against 0.45 of the longer side: 10 by 10 and 2.25 high gives 0.5, and so a
    // view from 37.5 degrees above.
    const float flatness = 1 - extent.y / (0.45f * std::max({extent.x, extent.z, 0.01f}));
    SceneObject& camera = lens.Host();
    camera.SetEulerAngles({Lerp(20, 55, flatness), TURN, 0});

    const Vector3 right = camera.Right(), up = camera.Up(), ahead = camera.Forward();
    Vector3 low(1e9f), high(-1e9f);
    // Measured a second time, now along the camera's own axes, which are known only once its
    // angles are set.
    model.ForEachCorner(seconds, [&](const Vector3& corner) {
        const Vector3 p(place * Vector4(corner, 1)), seen(glm::dot(p, right), glm::dot(p, up), glm::dot(p, ahead));
        low = glm::min(low, seen);
        high = glm::max(high, seen);
    });
    const Vector3 middle = (low + high) * 0.5f, size = high - low;
    // Half the larger side must fit into 10 degrees: 10 across and 10 deep gives 5.3 / 0.176 + 4,
    // about 34. The share of the depth makes room for near parts, which look larger.
    const float distance = std::max(size.x, size.y) * 0.5f * MARGIN / std::tan(glm::radians(VIEW / 2)) + size.z * 0.4f;
    camera.SetPosition(right * middle.x + up * middle.y + ahead * (middle.z - distance));
    lens.fieldOfView = VIEW;
    lens.nearDistance = std::max(0.5f, distance - size.z - 5);
    lens.farDistance = distance + size.z + 50;
    lens.hazeFrom = 1e6f;
    lens.hazeTo = 2e6f;
}

std::shared_ptr<Picture> Portrait::Draw(const Model& model) const {
    if (!GlSurface::Current()) return nullptr;
    SceneObject& stage = SceneObject::Create("Portrait");
    SceneObject& object = model.Build(&stage);
    object.SetLocalEulerAngles({0, model.LooksAhead() ? 180.f : 0, 0});
    // Aim measures the corners at the same seconds, so that pose and frame agree.
    object.Get<BuiltModel>()->SetTime(seconds);
    MoveToLayer(object);

    auto& sun = SceneObject::Create("Sun", &stage).Add<Light>();
    sun.SetEnabled(false);  // it shines for the portrait alone
    sun.Host().SetEulerAngles({50, -38, 0});
    if (isByNight) {
        sun.night = 1;
        sun.intensity = 0.24f;
        sun.color = {0.50f, 0.66f, 1, 1};
        sun.ambient = {0.17f, 0.20f, 0.40f, 1};
    }

    auto& camera = SceneObject::Create("Camera", &stage).Add<Camera>();
    if (!studio->canvas || studio->canvas->Width() != pixels * FINER) studio->canvas = Make<Picture>(pixels * FINER, pixels * FINER);
    camera.target = studio->canvas;
    camera.layers = 1u << LAYER;
    camera.light = &sun;
    camera.farMeshesFrom = isFar ? 0 : 1e6f;
    Aim(camera, model, object.LocalToWorld(), seconds);
    studio->painter.Draw(camera);
    // Has to come before the next portrait, which is painted over the same canvas.
    auto picture = ReadBack(*camera.target, pixels);
    stage.SetActive(false);
    stage.Destroy();
    return picture;
}

}  // namespace engine
