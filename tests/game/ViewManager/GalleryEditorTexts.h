#pragma once
#include "tests/game/ViewManager/GalleryTexts.h"

namespace Kelvane::Orvo::Gallery {

// The fixed texts of building and looking around.
constexpr GalleryText EDITOR_TEXTS[] = {
    {"peep__fun", {"Fun", "Spaß", "楽しさ"}},
    {"peep__satiety", {"Full tummy", "Satt", "満腹度"}},
    {"peep__hygiene", {"Freshness", "Frische", "清潔さ"}},
    {"peep__age", {"Age", "Alter", "年齢"}},
    {"peep__child", {"Child", "Kind", "こども"}},
    {"peep__food", {"Loves to eat", "Isst gern", "好きな食べ物"}},
    {"peep__sweets", {"Sweets", "Süßes", "スイーツ"}},
    {"peep__rides", {"Loves rides", "Fährt gern", "好きな乗り物"}},
    {"peep__gentle", {"Gentle ones", "Sanftes", "ゆったり"}},
    {"land__title", {"New land", "Neues Land", "新しい土地"}},
    {"land__neighbour", {"First get the land beside it.", "Hol dir zuerst das Land daneben.", "先にとなりの土地を手に入れよう。"}},
    {"land__closed", {"This land is not for sale now.", "Dieses Land wird gerade nicht verkauft.", "この土地は今は買えません。"}},
    {"park_expansion__bubble_required_level", {"From level 26", "Ab Stufe 26", "レベル26から"}},
    {"info__price_short", {"Price", "Preis", "料金"}},
    {"info__good", {"Great", "Super", "お得"}},
    {"info__path", {"Ground", "Boden", "地面"}},
    {"info__sparks", {"Sparks", "Funken", "火花"}},
    {"info__photo", {"Photo", "Foto", "写真"}},
    {"info__track", {"Track", "Strecke", "コース"}},
    {"info__play", {"Play", "Spielen", "プレイ"}},
    {"info__booth", {"The collector booth collects here.", "Hier sammelt die Kassenbude.", "ここは集金ブースが回収します。"}},
    {"hud__guests", {"Guests", "Gäste", "お客様"}},
    {"entrance__title", {"Park entrance", "Parkeingang", "パーク入口"}},
    {"entrance__price", {"Entry price", "Eintrittspreis", "入園料"}},
    {"entrance__fireworks", {"Fireworks", "Feuerwerk", "花火"}},
};

}  // namespace Kelvane::Orvo::Gallery
