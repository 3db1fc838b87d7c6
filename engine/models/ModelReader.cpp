/*
 * Turns the text of a model, and of the parts it names, into a ModelPlan. Read parses the text and
 * walks down its tree of lines: AddCopies places each repetition, AddOne decides whether it is a
 * mark, a lamp, a piece of its own or plain content, and content leads on to shapes, parts and the
 * lines below. A matrix and a Look travel down with the walk; the Look carries the current piece,
 * file, colours and paints, and is copied so that a line affects only itself and what it holds.
 * Problems are gathered while reading goes on.
 */
#include "engine/models/ModelReader.h"

#include <glm/gtc/matrix_transform.hpp>

#include "engine/core/Text.h"
#include "engine/models/Palette.h"

namespace engine {
namespace {

constexpr const char* PAINTS[] = {"main", "second", "detail"};
constexpr float TILE = 10;

// Where a copy stands: on a ring ("radius, first angle, angle to the last") or in a row ("step"), each turned a little further by "twist".
Matrix4 PlaceOfCopy(const ModelLine& line, int copy, int count) {
    const auto index = static_cast<float>(copy);
    Matrix4 place(1);
    if (const std::vector<float> ring = line.Numbers("ring"); !ring.empty()) {
        // Around a whole ring the last one stands beside the first; on a part of it they stand at its ends.
        const float each = ring.size() > 2 ? ring[2] / static_cast<float>(std::max(count - 1, 1)) : 360 / static_cast<float>(count);
        // Four copies on "ring=5" stand 90 degrees apart, at 0, 90, 180 and 270; on "ring=5,0,90"
        // they stand 30 apart, at 0, 30, 60 and 90.
        const float angle = (ring.size() > 1 ? ring[1] : 0) + each * index;
        place = glm::mat4_cast(AngleAxis(angle, UP)) * glm::translate(Matrix4(1), Vector3(0, 0, ring[0]));
    }
    // This comes after the ring's turn, so "at" and "step" follow the axes of each place on the
    // ring. Without a ring, "step=2,0,0" puts copy 3 at x = 6.
    place = glm::translate(place, line.Vector("at", {0, 0, 0}) + line.Vector("step", {0, 0, 0}) * index);
    place = place * glm::mat4_cast(FromEulerAngles(line.Vector("turn", {0, 0, 0}) + line.Vector("twist", {0, 0, 0}) * index));
    return glm::scale(place, line.Vector("scale", {1, 1, 1}));
}

Motion ReadMotion(const ModelLine& line, int copy) {
    constexpr int TRACK_STEPS = 12;
    const auto alongUp = [&](std::string_view key) {  // a single number is about or along the upright axis
        const std::vector<float> numbers = line.Numbers(key);
        return numbers.size() == 1 ? UP * numbers[0] : line.Vector(key, {0, 0, 0});
    };
    Motion motion;
    motion.jumps = line.Source().Has("jump");
    motion.spin = alongUp("spin");
    motion.swing = line.Vector("swing", {0, 0, 0});
    motion.rise = alongUp("rise");
    motion.every = line.Number("every", motion.every);
    if (motion.every <= 0) {
        line.Complain("every= takes seconds");
        motion.every = 1;
    }
    const auto count = static_cast<float>(std::max(line.Source().count, 1));
    // Spreads the copies evenly over the lag: with "lag=1" and four copies, they are 0, 0.25, 0.5
    // and 0.75 ahead of "phase".
    motion.phase = line.Number("phase", 0) + line.Number("lag", 0) * static_cast<float>(copy) / count;
    motion.beat = line.Numbers("beat");
    motion.track = SmoothCurve(line.Points("track"), !motion.jumps, TRACK_STEPS);
    return motion;
}

bool IsSame(const Surface& a, const Surface& b) {
    return a.indices == b.indices && std::ranges::equal(a.vertices, b.vertices, [](const MeshVertex& v, const MeshVertex& w) {
               return v.position == w.position && v.normal == w.normal && v.color == w.color && v.paint == w.paint && v.glow == w.glow;
           });
}
void FindCopies(std::vector<ModelPiece>& pieces) {
    // Only pieces that are no copies themselves are compared with, so copyOf leads straight to an
    // earlier piece with meshes of its own, never along a chain. Pieces without triangles are left
    // out, as there is nothing to share.
    for (size_t i = 1; i < pieces.size(); ++i)
        for (size_t first = 0; first < i && pieces[i].copyOf < 0 && !pieces[i].near.indices.empty(); ++first)
            if (pieces[first].copyOf < 0 && IsSame(pieces[first].near, pieces[i].near)) pieces[i].copyOf = static_cast<int>(first);
}

}  // namespace

ModelPlan ModelReader::Read(const std::string& name, const std::string& text) {
    plan = {};
    File& file = Parse(name, text);
    if (file.lines.empty()) return std::move(plan);
    const ModelLine head(file.lines[0], file.name, problems);
    plan.looksAhead = file.lines[0].Has("moves");
    plan.tiles = head.Vector("tiles", {0, 0, 0});
    plan.pieces.emplace_back();
    Look look;
    look.file = &file;
    for (int i = 0; i < 3; ++i)
        if (head.Has(PAINTS[i])) plan.paints[i] = CoatNamed(head, head.Text(PAINTS[i]), look).color;
    // The model itself counts as open too, so a part that names it gets a complaint instead of
    // being read without end.
    file.isOpen = true;
    AddBelow(file.lines[0], Matrix4(1), look, 0);
    // Only a model with a place in the park gets these. They come after the walk, when the model's
    // own marks are known.
    if (plan.tiles.x > 0) AddUsualMarks();
    // Needs the finished triangles of all pieces, so nothing may be added to them after this.
    FindCopies(plan.pieces);
    return std::move(plan);
}

// Where effects play, for models that do not say so themselves.
void ModelReader::AddUsualMarks() {
    static constexpr std::pair<const char*, float> USUAL[] = {
        {"EntityPlacedVFX", 0}, {"CardUpgradeVFX", 0}, {"BrokenVFX", 0.6f}, {"SoftCollectVFX", 1}};
    for (const auto& [tag, height] : USUAL)
        if (std::ranges::find(plan.marks, tag, &ModelMark::tag) == plan.marks.end())
            plan.marks.push_back({0, UP * (height * plan.tiles.z * TILE), tag});
}

ModelReader::File& ModelReader::Parse(const std::string& name, const std::string& text) {
    // The walk keeps pointers and references to this file and its lines while further parts are
    // parsed, so the container must not move its elements when it grows.
    File& file = files[name];
    file.name = name;
    std::string error;
    if (!ParseTemplate(text, file.lines, error)) {
        const size_t colon = error.find(": ");  // "line 3: what is wrong"
        problems.Add(name, std::atoi(error.c_str() + 5), error.substr(colon + 2));
        // A broken file stays known as one without lines, so later uses skip it quietly instead of
        // parsing it again.
        file.lines.clear();
    } else if (file.lines.empty()) {
        problems.Add(name, 1, "it is empty");
    } else {
        for (const TemplateLine& line : file.lines) CheckKeys(file, line);
    }
    return file;
}

// A mistyped key would just do nothing.
void ModelReader::CheckKeys(const File& file, const TemplateLine& line) {
    static constexpr std::string_view KEYS[] = {
        "tiles", "main",  "second",  "detail", "at",   "turn",  "scale", "ring",  "step",  "twist", "size",   "bevel",  "line",
        "sides", "arc",   "stripes", "wave",   "from", "to",    "rough", "a",     "b",     "r",     "points", "closed", "hoop",
        "steps", "shape", "depth",   "text",   "spin", "swing", "rise",  "track", "every", "phase", "lag",    "beat",   "reach"};
    // A key that is newly read anywhere has to join the list above, or its use is reported as a
    // problem.
    for (const auto& [key, value] : line.values)
        if (std::ranges::find(KEYS, key) == std::end(KEYS)) problems.Add(file.name, line.number, "nothing reads " + key + "=");
    for (const TemplateLine& child : line.children) CheckKeys(file, child);
}

ModelReader::File* ModelReader::PartNamed(const std::string& name) {
    const auto known = files.find(name);
    // A part used many times is parsed once, and its problems are found once.
    if (known != files.end()) return &known->second;
    const std::optional<std::string> text = readPart(name);
    return text ? &Parse(name, *text) : nullptr;
}

void ModelReader::AddBelow(const TemplateLine& line, const Matrix4& place, const Look& look, int copy) {
    for (const TemplateLine& child : line.children) AddCopies(child, place, look, copy);
}

void ModelReader::AddCopies(const TemplateLine& line, const Matrix4& above, const Look& look, int outerCopy) {
    const ModelLine values(line, look.file->name, problems);
    for (int copy = 0; copy < line.count; ++copy) {
        const Matrix4 place = PlaceOfCopy(values, copy, line.count);
        // A line that isn't repeated passes on the number of the copy it stands in, so "red/cream"
        // on a single line inside a repeated group still takes turns.
        const int counted = line.count > 1 ? copy : outerCopy;
        AddOne(values, above * place, look, counted);
        // Mirrors across x = 0 of the space above, not of the copy: what stands at x = 3 appears
        // at x = -3 as well. Both sides have the same copy number, and so the same colours.
        if (line.Has("both")) AddOne(values, glm::scale(above, {-1, 1, 1}) * place, look, counted);
    }
}

void ModelReader::AddOne(const ModelLine& line, const Matrix4& place, Look look, int copy) {
    // Must come first, as the lamp's colour and all that is added below depend on the words.
    TakeWords(line, look, copy);
    const TemplateLine& source = line.Source();
    if (source.name == "mark") {
        plan.marks.push_back({look.piece, Vector3(place[3]), source.tag});
    } else if (source.name == "lamp") {
        const Color warm{1, 0.70f, 0.42f, 1};
        plan.lamps.push_back({look.piece, Vector3(place[3]), line.Number("reach", 16), source.words.empty() ? warm : look.coats[0].color});
    } else if (source.name == "moving" || !source.tag.empty()) {
        // A tag is enough to make a piece, even without motion, so that it becomes an object that
        // can be found by it.
        AddPiece(line, place, look, copy);
    } else {
        AddContent(line, place, look, copy);
    }
}

void ModelReader::AddContent(const ModelLine& line, const Matrix4& place, const Look& look, int copy) {
    // The name decides which of the first two does anything: a shape is sculpted, a part is read,
    // and "group" or "moving" does neither. The lines below are added in each case.
    AddShape(line, place, look);
    AddPart(line, place, look, copy);
    AddBelow(line.Source(), place, look, copy);
}

void ModelReader::AddShape(const ModelLine& line, const Matrix4& place, const Look& look) {
    if (!Sculptor::IsShape(line.Source().name)) return;
    ModelPiece& piece = plan.pieces[look.piece];
    // The same line is sculpted twice, once for each level of detail. What is marked "near" is
    // left out of the far triangles.
    for (const Detail detail : {Detail::Near, Detail::Far}) {
        if (detail == Detail::Far && look.isOnlyNear) continue;
        Sculptor sculptor(detail == Detail::Near ? piece.near : piece.far, detail);
        sculptor.place = place;
        sculptor.coats = look.coats;
        sculptor.glow = look.glow;
        sculptor.Add(line);
    }
}

// An object can't be mirrored by turning it, so what it holds is mirrored instead, and its motion.
void ModelReader::AddPiece(const ModelLine& line, const Matrix4& place, const Look& look, int copy) {
    ModelPiece piece;
    piece.parent = static_cast<int>(look.piece);
    piece.tag = line.Source().tag;
    piece.position = Vector3(place[3]);
    glm::mat3 turn(place);
    for (int axis = 0; axis < 3; ++axis) {
        // The length of each column is the scale along that axis. The lower limit keeps an axis
        // that was scaled to 0 from dividing by zero.
        piece.scale[axis] = std::max(glm::length(turn[axis]), 1e-6f);
        turn[axis] /= piece.scale[axis];
    }
    const bool isMirrored = glm::determinant(turn) < 0;
    // A negative determinant means a mirrored space, which no quaternion can hold. Flipping x here
    // leaves a pure rotation, and the -1 in x given to the content below cancels the flip, so the
    // shapes end up where the matrix had them.
    if (isMirrored) turn[0] = -turn[0];
    piece.rotation = glm::normalize(glm::quat_cast(turn));
    if (line.Source().name == "moving") {
        piece.motion = ReadMotion(line, copy);
        if (isMirrored) piece.motion = piece.motion->Mirrored();
    }
    // Added before its content, so that parents precede their children. From here on it is known
    // by its index, since the list may move its elements as it grows.
    plan.pieces.push_back(std::move(piece));
    Look inside = look;
    inside.piece = plan.pieces.size() - 1;
    AddContent(line, glm::scale(Matrix4(1), {isMirrored ? -1 : 1, 1, 1}), inside, copy);
}

// A name that is no shape is another model, a part that several share.
void ModelReader::AddPart(const ModelLine& line, const Matrix4& place, Look look, int copy) {
    const std::string& name = line.Source().name;
    if (Sculptor::IsShape(name) || name == "group" || name == "moving") return;
    File* const part = PartNamed(name);
    if (!part) return line.Complain("nothing is called " + name);
    // Its problem was noted when it was parsed.
    if (part->lines.empty()) return;
    if (part->isOpen) return line.Complain(name + " can't be a part of itself");
    const ModelLine head(part->lines[0], part->name, problems);
    // New paints are looked up among the user's old ones, not among those already replaced, so
    // "main=second second=main" swaps the two.
    const Look user = look;
    // The line that uses the part decides first, then the part's own first line; a paint that
    // neither gives stays the user's. Nothing else of that first line is read for a part.
    for (int i = 0; i < 3; ++i)
        if (line.Has(PAINTS[i]))
            look.paints[i] = CoatNamed(line, line.Text(PAINTS[i]), user);
        else if (head.Has(PAINTS[i]))
            look.paints[i] = CoatNamed(head, head.Text(PAINTS[i]), user);
    // From here problems are told with the part's name. The paints above had to be read first, as
    // they belong to the lines that gave them.
    look.file = part;
    part->isOpen = true;
    AddBelow(part->lines[0], place, look, copy);
    part->isOpen = false;
}

// "red/cream" takes turns from copy to copy; further words are the colours of stripes. What has none takes that of the line above.
void ModelReader::TakeWords(const ModelLine& line, Look& look, int copy) {
    std::vector<Coat> found;
    for (const std::string& word : line.Source().words) {
        if (word == "both" || word == "jump") continue;
        if (word == "glow") {
            look.glow = 255;
            continue;
        }
        if (word == "near") {
            look.isOnlyNear = true;
            continue;
        }
        const std::vector<std::string> choices = Split(word, "/");
        // Copy 3 of "red/cream" takes choice 3 % 2 = 1, cream.
        found.push_back(CoatNamed(line, choices[static_cast<size_t>(copy) % choices.size()], look));
    }
    // A line with only words such as "glow" keeps the inherited colours. One that names any colour
    // replaces the whole list, stripes included.
    if (!found.empty()) look.coats = std::move(found);
}

Coat ModelReader::CoatNamed(const ModelLine& line, const std::string& name, const Look& look) {
    // Paint names go before the palette, so a colour called "main" there would never be reached.
    for (int i = 0; i < 3; ++i)
        if (name == PAINTS[i]) return look.paints[i];
    const std::optional<Color> color = PaletteColor(name);
    if (!color) line.Complain("no colour " + name);
    // An unknown colour becomes magenta and the reading goes on.
    return {color.value_or(Color{1, 0, 1, 1})};
}

}  // namespace engine
