#include "engine/ui/Theme.h"

#include "engine/core/Log.h"
#include "engine/core/Numbers.h"
#include "engine/core/PerRun.h"
#include "engine/core/Text.h"
#include "engine/resources/Assets.h"

namespace engine {

REFLECT(Theme, font, fallbackFonts, panelColor, panelHeaderColor, insetColor, dimColor, buttonColor, secondButtonColor, warningButtonColor,
        handleColor, accentColor, textColor, textOnColor, textSize, titleSize, buttonTextSize, smallestTextSize, panelRadius, buttonRadius,
        buttonEdge, spacing, panelPadding, buttonSize, rowHeight, controlSize)
namespace {

struct State {
    Theme theme;
    bool isChosen = false;  // read from its file, or set
    std::map<std::string, std::shared_ptr<Picture>> pictures;
    std::shared_ptr<Font> font;
};
PerRun<State> state;

// How the surface of a picture is shaded; the tint is multiplied on it.
struct Surface {
    float radius;
    float edge = 0;       // height of the darker lower edge
    float face = 1;       // brightness of the face,
    float rim = 1;        // of the light line along its top
    float edgeShade = 1;  // and of the lower edge
};

// How much of the pixel around p lies inside a rounded box.
float Coverage(Vector2 p, Vector2 min, Vector2 max, float radius) {
    radius = std::min({radius, (max.x - min.x) / 2, (max.y - min.y) / 2});
    const Vector2 outside = glm::abs(p - (min + max) * 0.5f) - (max - min) * 0.5f + Vector2(radius, radius);
    const float distance = glm::length(glm::max(outside, Vector2(0, 0))) + std::min(std::max(outside.x, outside.y), 0.f) - radius;
    return std::clamp(0.5f - distance, 0.f, 1.f);
}

std::shared_ptr<Picture> MakeRounded(const Surface& s) {
    const int corner = CeilToInteger(s.radius), width = 2 * corner + 2, height = width + CeilToInteger(s.edge);
    auto picture = Make<Picture>(width, height);
    const Vector2 size(width, height);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            const Vector2 p(static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f);
            const float whole = Coverage(p, {0, 0}, size, s.radius);
            const float face = Coverage(p, {0, s.edge}, size, s.radius), below = Coverage(p, {0, s.edge}, size - Vector2(0, 2), s.radius);
            const float shade = s.edgeShade + (s.rim - s.edgeShade) * face + (s.face - s.rim) * std::min(below, face);
            picture->SetPixel(x, y, {shade, shade, shade, whole});
        }
    const float c = static_cast<float>(corner);
    picture->border = {c, c + s.edge, c, c};
    picture->Apply();
    return picture;
}

std::shared_ptr<Picture> MakeCheck() {
    constexpr int SIZE = 48;
    auto picture = Make<Picture>(SIZE, SIZE);
    const auto distance = [](Vector2 p, Vector2 a, Vector2 b) {
        const float along = std::clamp(glm::dot(p - a, b - a) / glm::dot(b - a, b - a), 0.f, 1.f);
        return glm::length(p - a - (b - a) * along);
    };
    for (int y = 0; y < SIZE; ++y)
        for (int x = 0; x < SIZE; ++x) {
            const Vector2 p(static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f);
            const float away = std::min(distance(p, {9, 25}, {19, 13}), distance(p, {19, 13}, {39, 36}));
            picture->SetPixel(x, y, {1, 1, 1, std::clamp(5.f - away, 0.f, 1.f)});
        }
    picture->Apply();
    return picture;
}

template <class MakePicture>
std::shared_ptr<Picture> Cached(const char* name, MakePicture make) {
    auto& picture = state->pictures[name];
    if (!picture) picture = make();
    return picture;
}

}  // namespace

const Theme& Theme::Current() {
    if (!state->isChosen) Set(Read(Assets::ReadFile("UI/Theme.txt").value_or("")));
    return state->theme;
}

Theme Theme::Read(std::string_view text) {
    Theme theme;
    int number = 0;
    for (const std::string& line : Split(text, "\n")) {
        ++number;
        if (Trim(line).empty()) continue;
        const size_t equals = std::min(line.find('='), line.size());
        const Field* const field = TypeOf<Theme>().FindField(Trim(std::string_view(line).substr(0, equals)));
        if (!field || equals == line.size() ||
            !ParseValue(Trim(std::string_view(line).substr(equals + 1)), *field->codec, field->In(&theme)))
            LogError("the theme's line " + ToText(number) + " can't be read: " + line);
    }
    return theme;
}

void Theme::Set(Theme theme) {
    state->theme = std::move(theme);
    state->isChosen = true;
    state->pictures.clear();
    state->font = nullptr;
}

std::shared_ptr<Picture> Theme::PanelPicture() const {
    return Cached("panel", [&] { return MakeRounded({panelRadius, 5, 0.98f, 1, 0.8f}); });
}
std::shared_ptr<Picture> Theme::ButtonPicture() const {
    return Cached("button", [&] { return MakeRounded({buttonRadius, buttonEdge, 0.94f, 1, 0.66f}); });
}
std::shared_ptr<Picture> Theme::InsetPicture() const {
    return Cached("inset", [] { return MakeRounded({14, 0, 1, 0.86f, 1}); });
}
std::shared_ptr<Picture> Theme::TrackPicture() const {
    return Cached("track", [] { return MakeRounded({8}); });
}
std::shared_ptr<Picture> Theme::KnobPicture() const {
    return Cached("knob", [&] { return MakeRounded({controlSize / 2, 4, 0.96f, 1, 0.7f}); });
}
std::shared_ptr<Picture> Theme::CheckPicture() const { return Cached("check", MakeCheck); }

std::shared_ptr<Font> Theme::LoadFont() const {
    auto& loaded = state->font;
    if (loaded) return loaded;
    loaded = Assets::Load<Font>(font);
    if (!loaded || !loaded->fallbacks.empty()) return loaded;
    for (const std::string& fallback : fallbackFonts)
        if (auto other = Assets::Load<Font>(fallback)) loaded->fallbacks.push_back(std::move(other));
    return loaded;
}

std::string Theme::Caption(std::string_view fieldName) {
    // Words that only say what kind of element it is.
    static const std::set<std::string, std::less<>> KINDS{"btn",    "button", "txt",  "text",  "lbl",  "label", "img",    "image", "icon",
                                                          "toggle", "slider", "rect", "field", "view", "group", "parent", "input", "ui"};
    std::vector<std::string> words;
    bool startsWord = true;
    for (size_t i = 0; i < fieldName.size(); ++i) {
        const char c = fieldName[i];
        if (c == '_' || c == ' ' || c == '*') {
            startsWord = true;
            continue;
        }
        const bool isCapital = c >= 'A' && c <= 'Z', followsCapital = i > 0 && fieldName[i - 1] >= 'A' && fieldName[i - 1] <= 'Z';
        if (startsWord || (isCapital && !followsCapital)) words.emplace_back();
        words.back() += c;
        startsWord = false;
    }
    std::vector<std::string> said;
    for (std::string& word : words) {
        const bool says = !KINDS.contains(ToLower(word));
        word[0] = ToUpper(std::string_view(word).substr(0, 1))[0];
        if (says) said.push_back(word);
    }
    return Join(said.empty() ? words : said, " ");
}

}  // namespace engine
