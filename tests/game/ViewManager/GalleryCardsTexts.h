/*
 * Holds the words of the card screens as one constant table, which has no logic of its own. A row
 * joins the key by which a text is asked for with its wording in three languages. The texts are
 * finished samples without placeholders, so what they say of levels and numbers of copies stays
 * fixed, whatever a test shows beside them.
 */
#pragma once
#include "tests/game/ViewManager/GalleryTexts.h"

namespace Kelvane::Orvo::Gallery {

// The order within a row is English, German, Japanese, and nothing but the position tells them
// apart. Singular and plural have keys of their own, as in "card left" and "left", and Japanese
// repeats the same words for both. "Level 8" is written out in each language, so another level
// needs another text.
constexpr GalleryText CARD_TEXTS[] = {
    {"enum__card_rarity__common", {"Common", "Gewöhnlich", "コモン"}},
    {"enum__card_rarity__rare", {"Rare", "Selten", "レア"}},
    {"enum__card_rarity__epic", {"Epic", "Episch", "エピック"}},
    {"enum__card_rarity__legendary", {"Legendary", "Legendär", "レジェンド"}},
    {"card__new", {"New!", "Neu!", "NEW!"}},
    {"card_upgraded", {"Upgraded!", "Verbessert!", "強化完了！"}},
    {"card__level", {"Level 8", "Stufe 8", "レベル8"}},
    {"ceremony__tap", {"Tap for the next card", "Antippen für die nächste Karte", "タップで次のカードへ"}},
    {"ceremony__skip", {"Skip", "Überspringen", "スキップ"}},
    {"ceremony__coins", {"Spare copies", "Überzählige", "余りのカード"}},
    {"view__card_pack__text__left", {"card left", "Karte übrig", "枚のこり"}},
    {"view__card_pack__text__left_plural", {"left", "übrig", "枚のこり"}},
    {"view__card_pack__text__received_singular", {"copy", "Karte", "枚"}},
    {"view__card_pack__text__received_plural", {"copies", "Karten", "枚"}},
    {"view__pack_opening__card_to_gold", {"2 copies turned into coins", "2 Karten wurden zu Münzen", "2枚をコインに交換"}},
    {"view__trading_landmark__opening_ceremony", {"Traded!", "Getauscht!", "交換成立！"}},
    {"park_experts__ui_available", {"Available", "Verfügbar", "待機中"}},
    {"experts__at_work", {"At work", "Bei der Arbeit", "仕事中"}},
    {"experts__all", {"All experts", "Alle Experten", "達人一覧"}},
    {"experts__free", {"Hire an expert", "Experten einstellen", "達人をやとう"}},
    {"experts__another_place", {"One more place", "Noch ein Platz", "スロットを追加"}},
    {"experts__gift", {"An expert for a video", "Ein Experte für ein Video", "動画で達人をゲット"}},
    {"experts__watch", {"Watch", "Ansehen", "見る"}},
    {"experts__type", {"Ride expert", "Experte für Fahrgeschäfte", "ライドの達人"}},
    {"experts__description",
     {"Has not missed a round since 1987. Every ride goes faster when the captain looks on.",
      "Hat seit 1987 keine Runde verpasst. Jedes Fahrgeschäft dreht schneller, wenn der Käpt'n zuschaut.",
      "1987年から一周も欠かしません。船長が見ていると、どのライドも元気に回ります。"}},
    {"experts__contract", {"Contract", "Vertrag", "契約時間"}},
    {"experts__rest", {"Rest", "Pause", "休憩"}},
    {"experts__hire", {"Hire", "Einstellen", "やとう"}},
    {"experts__wake", {"Wake up", "Wecken", "起こす"}},
    {"experts__cancel", {"Let go", "Entlassen", "契約終了"}},
};

}  // namespace Kelvane::Orvo::Gallery
