/*
 * Looks a colour up by its exact name in a fixed table and turns its packed red, green and blue
 * bytes into shares from 0 to 1, with full alpha; an unknown name gives no colour rather than a
 * default.
 */
#include "engine/models/Palette.h"

namespace engine {

std::optional<Color> PaletteColor(std::string_view name) {
    static constexpr std::pair<std::string_view, uint32_t> PALETTE[] = {
        {"white", 0xFFFDF6}, {"cream", 0xFFF0D2}, {"sand", 0xF0D9AE},  {"ice", 0xCDEFFB},   {"blush", 0xFFCAD6}, {"stone", 0xD9CDBE},
        {"steel", 0xB9C6D3}, {"slate", 0x7D8496}, {"ink", 0x3B3A55},   {"red", 0xEE4F3E},   {"coral", 0xFF8364}, {"pink", 0xFFA3BC},
        {"sun", 0xFFCB3D},   {"gold", 0xF5A62E},  {"bun", 0xE9A24C},   {"sky", 0x62BDF5},   {"sea", 0x2E86D6},   {"mint", 0x8FE3C2},
        {"teal", 0x22AE9F},  {"plum", 0x9A5FB5},  {"grape", 0x5B4391}, {"leaf", 0x6CC24A},  {"moss", 0x3F9A50},  {"pine", 0x2C7F5B},
        {"wood", 0xC98A4B},  {"bark", 0x8A5A3C},  {"choco", 0x6B3F2B}, {"light", 0xFFD0A8}, {"tan", 0xD99A6C},   {"brown", 0x9C6240},
        {"lamp", 0xFFE9A4}};
    for (const auto& [known, rgb] : PALETTE)
        if (known == name) {
            // "coral", 0xFF8364, gives 255, 131 and 100, so about 1, 0.51 and 0.39.
            const auto part = [rgb = rgb](int shift) { return static_cast<float>(rgb >> shift & 255) / 255; };
            return Color{part(16), part(8), part(0), 1};
        }
    return std::nullopt;
}

}  // namespace engine
