/*
 * Gathers the interface's triangles in one list of vertices and one of indices, cut into batches,
 * until Draw sends them to the card and empties the lists. Batches keep the order of the calls,
 * because later ones cover earlier ones. They hold plain pointers, so pictures and materials must
 * live until Draw. Colours are multiplied by alpha from the vertex shader to the blending.
 */
#include "engine/render/ScreenPainter.h"

#include <epoxy/gl.h>

#include "engine/core/Numbers.h"
#include "engine/host/GlSurface.h"
#include "engine/render/Material.h"
#include "engine/render/Picture.h"
#include "engine/render/Shader.h"

namespace engine {
namespace {

// Turns pixels into the card's range of -1 to 1: 200 on a screen 800 wide becomes -0.5.
constexpr char VERTEX[] = R"(
layout(location = 0) in vec2 place;
layout(location = 1) in vec2 pictureAt;
layout(location = 2) in vec4 color;
uniform vec2 screen;
out vec2 at;
out vec4 shade;
void main() {
    gl_Position = vec4(place / screen * 2 - 1, 0, 1);
    at = pictureAt;
    shade = vec4(color.rgb * color.a, color.a);
})";

// All colours are multiplied by their alpha.
constexpr char FRAGMENT[] = R"(
in vec2 at;
in vec4 shade;
uniform sampler2D picture;
uniform vec4 tint;
uniform float greyness;
out vec4 result;
void main() {
    vec4 c = texture(picture, at) * shade;
    c.rgb = mix(c.rgb, vec3(dot(c.rgb, vec3(0.3, 0.59, 0.11))), greyness);
    result = c * tint;
})";

Rect Intersection(const Rect& a, const Rect& b) {
    const Vector2 min = glm::max(a.Min(), b.Min());
    // Rectangles that don't meet give an empty one, not a negative size: 0 to 10 and 20 to 30
    // become 20 to 20.
    return Rect::FromCorners(min, glm::max(glm::min(a.Max(), b.Max()), min));
}

// Moves letters of their true size to whole pixels, all of a text in the same way.
void SnapLetters(PaintVertex* corners, size_t count, const Picture& page) {
    for (size_t i = 0; i + 3 < count; i += 4) {
        const Vector2 size = corners[i + 2].position - corners[i].position;
        const Vector2 letter = (corners[i + 2].uv - corners[i].uv) * Vector2(page.Width(), page.Height());
        // Letters drawn larger or smaller than on their page stay where they are.
        if (std::abs(size.x - letter.x) > 0.02f || std::abs(size.y - letter.y) > 0.02f) continue;
        // A place of 10.5 goes to 10 and one of 10.6 to 11. The four corners share one shift, so
        // the letter keeps its size.
        const Vector2 place = corners[i].position;
        // Elements often stand at half pixels; a little less than half keeps rounding errors from parting their letters.
        const Vector2 shift = glm::floor(place + 0.48f) - place;
        for (size_t c = i; c < i + 4; ++c) corners[c].position += shift;
    }
}

}  // namespace

// Belongs to the surface that was current when it was made. The white pixel stands in where a
// batch has no picture, so that one shader serves both cases.
struct ScreenPainter::Card {
    uint32_t surface = GlSurface::CurrentNumber();
    Shader shader{VERTEX, FRAGMENT};
    Picture white{1, 1, {0xFFFFFFFF}};
    GLuint layout = 0, buffers[2] = {0, 0};

    Card() {
        glGenVertexArrays(1, &layout);
        glGenBuffers(2, buffers);
        // Bound before the buffers, since the layout remembers the index buffer and the fields set
        // below.
        glBindVertexArray(layout);
        glBindBuffer(GL_ARRAY_BUFFER, buffers[0]);
        glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffers[1]);
        const auto field = [](GLuint place, GLint parts, GLenum type, size_t offset) {
            glEnableVertexAttribArray(place);
            glVertexAttribPointer(place, parts, type, type == GL_UNSIGNED_BYTE, sizeof(PaintVertex), reinterpret_cast<void*>(offset));
        };
        field(0, 2, GL_FLOAT, offsetof(PaintVertex, position));
        field(1, 2, GL_FLOAT, offsetof(PaintVertex, uv));
        field(2, 4, GL_UNSIGNED_BYTE, offsetof(PaintVertex, color));
    }
};

// Defined here, where Card is complete, as its unique_ptr needs that to delete it.
ScreenPainter::ScreenPainter() = default;
ScreenPainter::~ScreenPainter() = default;

void ScreenPainter::PushClip(const Rect& pixels) { clips.push_back(clips.empty() ? pixels : Intersection(clips.back(), pixels)); }
void ScreenPainter::PopClip() { clips.pop_back(); }

// The vertices go to the end of the list, under the last batch where it fits.
void ScreenPainter::Take(const std::vector<PaintVertex>& corners, const Picture* picture, const Material* material) {
    const std::optional<Rect> clip = clips.empty() ? std::nullopt : std::optional(clips.back());
    // Looks at the last batch alone; joining an earlier one would change what covers what. A new
    // batch starts empty, and the caller sets its count.
    if (batches.empty() || batches.back().picture != picture || batches.back().material != material || batches.back().clip != clip)
        batches.push_back({picture, material, clip, indices.size(), 0});
    vertices.insert(vertices.end(), corners.begin(), corners.end());
}

void ScreenPainter::Quads(const std::vector<PaintVertex>& corners, const Picture* picture, const Material* material) {
    if (corners.empty()) return;
    const size_t first = vertices.size();
    Take(corners, picture, material);
    if (picture && picture->GetKind() == Picture::Kind::Letters) SnapLetters(&vertices[first], corners.size(), *picture);
    // Corners 4 to 7 give the triangles 4, 5, 6 and 4, 6, 7. Corners left over after the last
    // whole quad get no indices.
    for (auto i = static_cast<uint32_t>(first); i + 3 < vertices.size(); i += 4)
        indices.insert(indices.end(), {i, i + 1, i + 2, i, i + 2, i + 3});
    // Counted from the batch's beginning, as it may hold indices of earlier calls.
    batches.back().indexCount = indices.size() - batches.back().firstIndex;
}

void ScreenPainter::Triangles(const std::vector<PaintVertex>& corners, const Picture* picture, const Material* material) {
    if (corners.empty()) return;
    const size_t first = vertices.size();
    Take(corners, picture, material);
    for (auto i = static_cast<uint32_t>(first); i < vertices.size(); ++i) indices.push_back(i);
    batches.back().indexCount = indices.size() - batches.back().firstIndex;
}

int ScreenPainter::Draw(Vector2 screen) {
    // Counted before the lists are emptied, and without a surface too.
    const int calls = static_cast<int>(batches.size());
    if (GlSurface::Current() && !batches.empty()) DrawBatches(screen);
    vertices.clear();
    indices.clear();
    batches.clear();
    return calls;
}

void ScreenPainter::DrawBatches(Vector2 screen) {
    if (!card || card->surface != GlSurface::CurrentNumber()) card = std::make_unique<Card>();
    glBindVertexArray(card->layout);
    glBindBuffer(GL_ARRAY_BUFFER, card->buffers[0]);
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(vertices.size() * sizeof(PaintVertex)), vertices.data(), GL_STREAM_DRAW);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices.size() * sizeof(uint32_t)), indices.data(), GL_STREAM_DRAW);
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_CULL_FACE);
    glEnable(GL_BLEND);
    // The colours already contain their alpha, so they are added as they are.
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    Shader& shader = card->shader;
    shader.Use();
    shader.Set("screen", screen);
    glActiveTexture(GL_TEXTURE0);
    // From the interface's pixels to the surface's: 1600 over 800 gives 2.
    const Vector2 scale = GlSurface::Current()->Size() / screen;
    const Material* material = nullptr;
    bool isFirst = true;
    for (const Batch& batch : batches) {
        // The first batch must set the values even without a material, which would otherwise look
        // unchanged from the null above.
        if (std::exchange(isFirst, false) || batch.material != material) {
            material = batch.material;
            const Color tint = material ? material->CurrentColor() : Color::WHITE;
            // Glow lowers the alpha but not the colour: at 1 nothing behind is dimmed and the
            // colour is simply added.
            shader.Set("tint", Color{tint.r * tint.a, tint.g * tint.a, tint.b * tint.a, tint.a * (1 - (material ? material->glow : 0))});
            shader.Set("greyness", material ? material->greyness : 0);
        }
        if (batch.clip) {
            // Both edges are rounded, not the size, so that clips which touch still touch: 10.4 to
            // 20.6 becomes 10 to 21.
            const Vector2 min = glm::round(batch.clip->Min() * scale), size = glm::round(batch.clip->Max() * scale) - min;
            glEnable(GL_SCISSOR_TEST);
            glScissor(FloorToInteger(min.x), FloorToInteger(min.y), FloorToInteger(size.x), FloorToInteger(size.y));
        } else {
            glDisable(GL_SCISSOR_TEST);
        }
        // TextureName may upload waiting rows at this point, but doesn't bind in every case, hence
        // the binding here.
        glBindTexture(GL_TEXTURE_2D, (batch.picture ? *batch.picture : card->white).TextureName());
        glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(batch.indexCount), GL_UNSIGNED_INT,
                       reinterpret_cast<void*>(batch.firstIndex * sizeof(uint32_t)));
    }
    // Left on, it would cut off later drawing and clearing.
    glDisable(GL_SCISSOR_TEST);
}

}  // namespace engine
