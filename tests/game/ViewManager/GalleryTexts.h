/*
 * Holds the words that GalleryTest puts into labels, found by key and picked by language. One
 * index serves both tables: the same number picks a text in said and the language's part of the
 * picture's name in LANGUAGES. Translate walks TEXTS from the top and takes the first match, so a
 * second entry with the same key would have no effect.
 */
#pragma once

namespace Kelvane::Orvo::Gallery {

// The fixed texts of the messages in languages that need much room, or another script, until the game's tables have them.
struct GalleryText {
    const char* key;
    // In the order of LANGUAGES. An entry with fewer than three texts would still compile and
    // leave null pointers at the end.
    const char* said[3];
};
// Draw counts to three by itself, so another language needs a change there, here and in the size
// of said.
constexpr const char* LANGUAGES[] = {"", "German", "Japanese"};
constexpr GalleryText TEXTS[] = {
    {"announcement__double", {"Double rewards!", "Alles doppelt!", "報酬2倍！"}},
    {"announcement__double_text",
     {"Until Sunday night every mission pays twice. Your park has never grown so fast.",
      "Bis Sonntagnacht zahlt jeder Auftrag das Doppelte. So schnell ist dein Park noch nie gewachsen.",
      "日曜の夜まで、すべてのミッションの報酬が2倍になります。"}},
    {"announcement__play", {"Let's go!", "Los geht's!", "はじめよう！"}},
    {"announcement__vip", {"The VIP club", "Der VIP-Club", "VIPクラブ"}},
    {"view__season_vip_motivation__message",
     {"A pack of cards every month, double tickets, and a golden star beside your name.",
      "Jeden Monat ein Kartenpaket, doppelte Tickets und ein goldener Stern an deinem Namen.",
      "毎月のカードパック、チケット2倍、そして名前の横に金の星。"}},
    {"announcement__shop", {"Have a look", "Ansehen", "見てみる"}},
    {"push__title", {"Shall we call you?", "Sollen wir dich rufen?", "お知らせしましょうか？"}},
    {"push__message",
     {"When a ride is ready, a till is full or a friend has sent a gift, your phone tells you.",
      "Wenn ein Fahrgeschäft fertig, eine Kasse voll oder ein Geschenk da ist, sagt es dir dein Telefon.",
      "乗り物の完成、満杯のレジ、フレンドからの贈り物をお知らせします。"}},
    {"push__accept", {"Yes, please", "Ja, gern", "はい、お願い"}},
    {"push__later", {"Ask me later", "Frag mich später", "あとで"}},
};

}  // namespace Kelvane::Orvo::Gallery
