#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

// A list on a screen: a row for each thing that it shows, all copies of the one that the template has under the name "item". That one is
// never seen itself.
//
//     members : RowList column
//       item : CorpPlayerRow
//
//     for (const MemberData& member : corporation.members)
//         if (auto* const row = members->Add<CorpPlayerRow>()) row->ShowMember(member);
class RowList final : public engine::Component {
public:
    REFLECTED;
    template <class Row>
    Row* Add() {  // the new last row; none where the item has no such component
        engine::SceneObject* const object = AddRow();
        return object ? object->GetBelow<Row>(engine::Inactive::Include) : nullptr;
    }
    template <class Row>
    std::vector<Row*> Rows() const {  // in the order they were added
        std::vector<Row*> found;
        for (const auto& object : rows)
            if (Row* const one = object ? object->GetBelow<Row>(engine::Inactive::Include) : nullptr) found.push_back(one);
        return found;
    }
    // Exactly so many rows. Those that there are already are kept, and filled anew by the caller:
    // a list that changes often costs nothing so.
    template <class Row>
    std::vector<Row*> Resize(size_t count) {
        while (rows.size() < count && AddRow()) {
        }
        while (rows.size() > count) PutLastAside();
        return Rows<Row>();
    }
    void Remove(const engine::Component& shown);  // the row that it is part of
    void Clear();

private:
    void OnCreated() override;
    engine::SceneObject* AddRow();
    void PutLastAside();

    engine::SceneObject* item = nullptr;
    std::vector<engine::Ref<engine::SceneObject>> rows, aside;  // the others are hidden until they are needed again
};

}  // namespace Kelvane::Orvo
