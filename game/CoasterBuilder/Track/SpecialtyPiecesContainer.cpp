/*
 * Holds a track's special pieces by value, filled from saved records or card by card, and keeps
 * their first indexes in step with the track's points. Adding or removing a piece can invalidate
 * pointers to the others.
 */
#include "game/CoasterBuilder/Track/SpecialtyPiecesContainer.h"

#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CoasterPartData.h"

namespace Kelvane::Orvo {

void SpecialtyPiecesContainer::InitializeWithPiecesArray(const std::vector<SpecialtyPieceData>& records, CoasterTypeEnum coasterType) {
    RemoveAll();
    for (SpecialtyPieceData record : records) {
        std::string& card = record.identificationName;
        if (card.empty()) card = CardDatabase::BestGuessSpecialtyPieceId(record.filename, coasterType);
        pieces.emplace_back(std::move(record));
        // The result is not used: a piece without its file stays in the list, whereas AddPiece
        // refuses it.
        pieces.back().LoadPointsFromFile(CardDatabase::GetSpecialtyPieceData(pieces.back().data.identificationName));
    }
}

SpecialtyPiece* SpecialtyPiecesContainer::AddPiece(const std::shared_ptr<CoasterSpecialInsertData>& card) {
    SpecialtyPiece piece;
    if (!piece.LoadPointsFromFile(card)) return nullptr;
    // Its index is still -1 here; the caller has to set it.
    return &pieces.emplace_back(std::move(piece));
}

void SpecialtyPiecesContainer::RemovePiece(const SpecialtyPiece& piece) {
    // Compared by address, so a copy of a piece removes nothing.
    std::erase_if(pieces, [&](const SpecialtyPiece& other) { return &other == &piece; });
}

// With `fromIndex` 5 and an offset of 2, a piece at 6 goes to 8 and one at 5 stays.
void SpecialtyPiecesContainer::UpdateIndexes(int32_t fromIndex, int32_t offset) {
    for (SpecialtyPiece& piece : pieces)
        if (piece.StartIndex() > fromIndex) piece.data.index += offset;
}

}  // namespace Kelvane::Orvo
