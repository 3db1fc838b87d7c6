/*
 * Turns a model's text into a shared asset, and the asset into scene objects. BakeModel reads the
 * text into a ModelPlan without touching the scene; the function it returns logs the problems and
 * makes the Model. The constructor moves the triangles out of the plan into meshes, and BuildInto
 * then sets up one object for each piece, plus the shade, lamps and marks, around those same
 * meshes. Plan pieces, meshes and built objects are matched by index, so their order must stay the
 * same.
 */
#include "engine/models/Model.h"

#include "engine/core/Log.h"
#include "engine/host/GlSurface.h"
#include "engine/models/BuiltModel.h"
#include "engine/models/ModelReader.h"
#include "engine/models/Shade.h"
#include "engine/render/Lamp.h"
#include "engine/render/Material.h"
#include "engine/render/Renderer.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"

namespace engine {
namespace {

// Closed work on texts and triangles; only its end makes objects.
Assets::Finish BakeModel(const std::string& path, const std::string& text, const Assets::FileReader& readFile) {
    // For "Models/Flat_Teacups" this is 7, so parts are looked for in the same folder. Without a
    // slash, npos + 1 wraps to 0 and the whole path is the name.
    const size_t nameAt = path.rfind('/') + 1;
    ModelProblems problems;
    const auto readPart = [&](const std::string& name) { return readFile(path.substr(0, nameAt) + name + ".model"); };
    ModelPlan plan = ModelReader(readPart, problems).Read(path.substr(nameAt), text);
    if (GlSurface::Current()) BakeShade(plan);  // else nobody sees it
    return [plan = std::move(plan), problems]() mutable -> std::shared_ptr<Asset> {
        for (const std::string& problem : problems.All()) LogError(problem);
        // A text that is empty or can't be parsed leaves a plan without pieces, which ends in no
        // asset.
        return plan.pieces.empty() ? nullptr : Make<Model>(std::move(plan));
    };
}
const bool registered = Assets::RegisterSlow<Model>(".model", BakeModel);

const bool registeredTemplates = [] {
    Template::RegisterMaker("Models/", [](std::string_view path, SceneObject& object) {
        const auto model = Assets::Load<Model>(path);
        if (model) model->BuildInto(object);
        return model != nullptr;
    });
    return true;
}();

std::shared_ptr<Mesh> MeshOf(Surface& surface) {
    if (surface.indices.empty()) return nullptr;
    return Make<Mesh>(std::exchange(surface.vertices, {}), std::exchange(surface.indices, {}));
}

}  // namespace

Model::Model(ModelPlan p) : plan(std::move(p)) {
    // A copy takes the meshes of the piece it names, which must come earlier, as the list is still
    // being filled here.
    for (ModelPiece& piece : plan.pieces)
        meshes.push_back(piece.copyOf < 0 ? Meshes{MeshOf(piece.near), MeshOf(piece.far)} : meshes[static_cast<size_t>(piece.copyOf)]);
    shade = MeshOf(plan.shade);
    shadeMaterial = Make<Material>();
    shadeMaterial->shader = MaterialShader::Shade;
}

SceneObject& Model::Build(SceneObject* parent) const {
    return SceneObject::Build(Path().substr(Path().rfind('/') + 1), parent, [this](SceneObject& object) { BuildInto(object); });
}

void Model::BuildInto(SceneObject& object) const {
    // Holds the object of each piece by its index, so that children, lamps and marks find what
    // they hang on.
    std::vector<SceneObject*> pieces{&object};
    AddMesh(object, 0);
    for (size_t i = 1; i < plan.pieces.size(); ++i) {
        const ModelPiece& piece = plan.pieces[i];
        SceneObject& part = SceneObject::Create(piece.tag.empty() ? "Piece" : piece.tag, pieces[static_cast<size_t>(piece.parent)]);
        part.SetTag(piece.tag);
        part.SetLocalPosition(piece.position);
        part.SetLocalRotation(piece.rotation);
        part.SetLocalScale(piece.scale);
        AddMesh(part, i);
        pieces.push_back(&part);
    }
    if (shade) {
        auto& renderer = SceneObject::Create("Shade", &object).Add<MeshRenderer>();
        renderer.SetMesh(shade);
        renderer.SetMaterial(shadeMaterial);
    }
    for (const ModelLamp& lamp : plan.lamps) {
        SceneObject& place = SceneObject::Create("Lamp", pieces[lamp.piece]);
        place.SetLocalPosition(lamp.at);
        auto& light = place.Add<Lamp>();
        light.SetColor(lamp.color);
        light.SetReach(lamp.reach);
    }
    for (const ModelMark& mark : plan.marks) {
        SceneObject& place = SceneObject::Create(mark.tag, pieces[mark.piece]);
        place.SetTag(mark.tag);
        place.SetLocalPosition(mark.at);
    }
    // Comes last, when the list of pieces is complete: Take shows them at once, so moving pieces
    // needn't wait for the first update to stand where their motion begins.
    object.Add<BuiltModel>().Take(Shared(this), pieces);
}

void Model::AddMesh(SceneObject& object, size_t piece) const {
    if (!meshes[piece].near) return;
    auto& renderer = object.Add<MeshRenderer>();
    renderer.SetMesh(meshes[piece].near);
    renderer.SetFarMesh(meshes[piece].far);
    for (size_t slot = 0; slot < MeshRenderer::PAINTS; ++slot) renderer.SetPaint(slot, plan.paints[slot]);
}

// Copies count as often as they stand in the model, though they share a mesh.
size_t Model::Triangles(bool far) const {
    size_t sum = 0;
    for (const Meshes& piece : meshes)
        if (const auto& mesh = far ? piece.far : piece.near) sum += mesh->Indices().size() / 3;
    return sum;
}

void Model::ForEachCorner(double seconds, const std::function<void(const Vector3&)>& visit) const {
    for (size_t i = 0; i < meshes.size(); ++i) {
        if (!meshes[i].near) continue;
        const Matrix4 place = plan.PlaceOf(i, seconds);
        for (const MeshVertex& v : meshes[i].near->Vertices()) visit(Vector3(place * Vector4(v.position, 1)));
    }
}

}  // namespace engine
