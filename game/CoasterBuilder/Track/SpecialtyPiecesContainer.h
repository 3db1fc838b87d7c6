#pragma once
#include <memory>
#include <vector>

#include "game/Cardulum/Cards/CardEnums.h"
#include "game/CoasterBuilder/Track/SpecialtyPiece.h"

namespace Kelvane::Orvo {

// The special pieces of a track, in the order in which they came.
class SpecialtyPiecesContainer {
public:
    // Of a saved track. Those without a known card are guessed by their files.
    void InitializeWithPiecesArray(const std::vector<SpecialtyPieceData>& records, CoasterTypeEnum coasterType);
    SpecialtyPiece* AddPiece(const std::shared_ptr<CoasterSpecialInsertData>& card);  // none: its file is missing
    void RemovePiece(const SpecialtyPiece& piece);
    void RemoveAll() { pieces.clear(); }
    void UpdateIndexes(int32_t fromIndex, int32_t offset);  // of those that begin behind `fromIndex`

    const std::vector<SpecialtyPiece>& Pieces() const { return pieces; }
    SpecialtyPiece* GetPiece(size_t place) { return place < pieces.size() ? &pieces[place] : nullptr; }

private:
    std::vector<SpecialtyPiece> pieces;
};

}  // namespace Kelvane::Orvo
