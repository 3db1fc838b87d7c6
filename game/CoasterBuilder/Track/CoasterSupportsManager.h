#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/CoasterBuilder/Track/Post.h"

namespace Kelvane::Orvo {

class SpecialSupportBuilder;

// What a track stands on: posts below its nodes or scaffolds along it, as its coaster type has them.
class CoasterSupportsManager final : public engine::Component {
public:
    REFLECTED;
    void SetCoasterType(CoasterTypeEnum type);
    static bool UsesSpecialSupports(CoasterTypeEnum type);
    static bool UsesHorizontalPosts(CoasterTypeEnum type);
    static bool UsesStackableSupports(CoasterTypeEnum type);

    static bool CanPlacePost(const engine::Vector3& position);  // not on paths and buildings
    void AdjustPosts();                                         // one below each node of the track as it is now
    const std::vector<Post>& Posts() const { return postList; }
    std::vector<PlacedMesh> GetMeshes() const;

private:
    CoasterTypeEnum coasterType{};
    std::vector<Post> postList;
    engine::Ref<SpecialSupportBuilder> specialSupportBuilder;  // none for types with posts
};

}  // namespace Kelvane::Orvo
