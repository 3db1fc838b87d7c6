/*
 * Holds GLSL source for the world's meshes, their shadows, the sky and a full-screen copy, as
 * strings with no version line; that line and the defines PICTURE, SHADOWS, SOFT and LAMPS have to
 * be put ahead of the text. Each vertex stage hands values to its fragment stage by name and type,
 * so an "out" and its "in" change together. The shadow pair fills the depth that the mesh
 * fragments look up through the same toShadow matrix. The screen and sky stages take no
 * attributes: three vertices, told apart by gl_VertexID, are enough.
 */
#pragma once

// How the scene's surfaces are coloured. Light is computed at the corners; shadow, lamps and haze are left to each pixel. Without a
// graphics card the pixels are most of the work, so each kind of surface has a shader with only what it needs: a PICTURE, SHADOWS,
// SOFT ones, LAMPS.
namespace engine {

// The rows are an object's matrix, and "turn" holds its columns. Dividing the normal by their
// squared lengths first keeps it upright under uneven scaling: along an axis stretched by 2 it is
// divided by 4 and multiplied by 2, so halved. Without PICTURE, grey and highlight are settled
// here; with it they wait until the picture's colour is known, so both mesh stages need the same
// define. "hidden" takes sun and lamps off what glows or is highlighted: 0.5 of each hides 0.75.
// "hazed" stays unclamped, since clamping at the corners would bend it across large triangles.
inline constexpr char MESH_VERTEX[] = R"(
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 pictureAt;
layout(location = 3) in vec4 color;
layout(location = 4) in vec2 paintAndGlow;
layout(location = 5) in vec4 row0;
layout(location = 6) in vec4 row1;
layout(location = 7) in vec4 row2;
layout(location = 8) in vec4 objectColor;
layout(location = 9) in vec4 paint1;
layout(location = 10) in vec4 paint2;
layout(location = 11) in vec4 paint3;
layout(location = 12) in vec4 highlight;
layout(location = 13) in float glowShare;
uniform mat4 toScreen, toShadow;
uniform vec3 toSun;
uniform vec4 sunColor, ambient, tint, lampArea;
uniform vec2 haze;
uniform float lit, shadowStep, night, snow, greyness, lightest;
out vec2 at, lampAt;
out vec3 fromAll, fromSun, own, shadowAt;
out vec4 cover;
out float alpha, depth, hazed, lampReach;
vec3 greyed(vec3 c) { return mix(c, vec3(dot(c, vec3(0.3, 0.59, 0.11))), greyness); }
void main() {
    vec4 local = vec4(position, 1);
    vec4 place = vec4(dot(row0, local), dot(row1, local), dot(row2, local), 1);
    gl_Position = toScreen * place;
    mat3 turn = transpose(mat3(row0.xyz, row1.xyz, row2.xyz));
    vec3 scale = vec3(dot(turn[0], turn[0]), dot(turn[1], turn[1]), dot(turn[2], turn[2]));
    vec3 outwards = normalize(turn * (normal / max(scale, 1e-9)));
    // Looked up a little before the surface, so that a lit side does not shade itself.
    shadowAt = (toShadow * (place + vec4(outwards * shadowStep, 0))).xyz * 0.5 + 0.5;

    float paint = paintAndGlow.x;
    vec4 c = color * objectColor * tint * (paint < 0.5 ? vec4(1) : paint < 1.5 ? paint1 : paint < 2.5 ? paint2 : paint3);
    own = mix(c.rgb, vec3(0.94, 0.97, 1), snow * smoothstep(0.5, 1, outwards.y) * smoothstep(1.2, 2.2, place.y));  // none on water
    own = min(own, lightest);
    alpha = c.a;
    // Light from above is cooler and stronger than what the ground throws back.
    vec3 around = ambient.rgb * mix(vec3(0.86, 0.80, 0.74), vec3(1.08), outwards.y * 0.5 + 0.5);
    fromAll = own * mix(vec3(1), around, lit);
    fromSun = own * sunColor.rgb * max(dot(outwards, toSun), 0) * lit;
    // Lamps light what stands in their pools, and less of it the higher it is.
    lampAt = (place.xz - lampArea.xy) / lampArea.zw;
    lampReach = night * lit * clamp(1.2 - place.y / 44, 0, 1) * (0.72 + 0.28 * abs(outwards.y));
    float glow = paintAndGlow.y / 255 * night * glowShare, hidden = glow;
    fromAll = mix(fromAll, own * 1.12 + 0.03, glow);
#ifdef PICTURE
    at = pictureAt;
    cover = highlight;
#else
    fromAll = mix(greyed(fromAll), highlight.rgb, highlight.a);
    fromSun = greyed(fromSun);
    own = greyed(own);
    hidden = 1 - (1 - glow) * (1 - highlight.a);
#endif
    fromSun *= 1 - hidden;
    lampReach *= 1 - hidden;
    // Snow is the picture of a green lawn made white: cut colour by colour, the green would come back below lamps.
    own *= 1.9 / max(1.9, max(own.r, max(own.g, own.b)));
    depth = gl_Position.w;
    hazed = (depth - haze.x) / (haze.y - haze.x);
})";

// Shadow dims the sun's part only; fromAll is added after it. From 0.85 of shadowEnd the shadow
// fades, and at shadowEnd it is gone. SOFT wins over SHADOWS and needs "looks" above 0, as it
// divides by it. STEP turns each look by about 137.5 degrees, and the square root spreads them
// evenly by area: 4 looks lie at 0.35, 0.61, 0.79 and 0.94 of softness. Colours are multiplied
// with their alpha, so highlight and haze are scaled by c.a; otherwise they would tint the clear
// parts of a picture.
inline constexpr char MESH_FRAGMENT[] = R"(
in vec2 at, lampAt;
in vec3 fromAll, fromSun, own, shadowAt;
in vec4 cover;
in float alpha, depth, hazed, lampReach;
uniform sampler2D picture, lamps;
uniform sampler2DShadow shadow;
uniform vec4 hazeColor;
uniform float greyness, softness, shadowEnd, wobble, time;
uniform int looks;
out vec4 result;
float look(vec2 aside) { return textureLod(shadow, shadowAt + vec3(aside, 0), 0); }
// Some looks around the point, turned from pixel to pixel, so that the edge is soft and not striped.
float softLook() {
    const mat2 STEP = mat2(-0.737369, 0.675490, -0.675490, -0.737369);
    float turn = 6.2832 * fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715)))), sunny = 0;
    vec2 way = vec2(cos(turn), sin(turn)) * softness;
    for (int i = 0; i < looks; ++i) {
        sunny += look(way * sqrt((i + 0.5) / looks));
        way = STEP * way;
    }
    return sunny / looks;
}
void main() {
    vec3 light = fromSun;
#ifdef SOFT
    light *= mix(softLook(), 1, smoothstep(0.85, 1, depth / shadowEnd));
#elif defined(SHADOWS)
    light *= mix(look(vec2(0)), 1, smoothstep(0.85, 1, depth / shadowEnd));
#endif
    light += fromAll;
#ifdef LAMPS
    vec3 pool = texture(lamps, lampAt).rgb * 0.75;
    light += own * min(pool / (1 + pool * 0.45), 1) * lampReach;  // where pools meet it does not turn white
#endif
    vec4 c = vec4(light, 1);
#ifdef PICTURE
    c *= texture(picture, wobble > 0 ? at + wobble * sin(at.yx * 6.2832 + vec2(time, time * 1.3)) : at);
    c.rgb = mix(c.rgb, vec3(dot(c.rgb, vec3(0.3, 0.59, 0.11))), greyness);
    c.rgb = mix(c.rgb, cover.rgb * c.a, cover.a);
#endif
    c.rgb = mix(c.rgb, hazeColor.rgb * c.a, clamp(hazed, 0, 1));
    result = c * alpha;
})";

// Uses the attribute locations and row products of MESH_VERTEX, so the same vertex layout serves
// both and a shadow falls from where the mesh is drawn. MESH_VERTEX maps the result from -1..1 to
// 0..1 for its lookup.
inline constexpr char SHADOW_VERTEX[] = R"(
layout(location = 0) in vec3 position;
layout(location = 5) in vec4 row0;
layout(location = 6) in vec4 row1;
layout(location = 7) in vec4 row2;
uniform mat4 toShadow;
void main() {
    vec4 local = vec4(position, 1);
    gl_Position = toShadow * vec4(dot(row0, local), dot(row1, local), dot(row2, local), 1);
})";
// No colour is needed: the depth is written without any help from the shader.
inline constexpr char SHADOW_FRAGMENT[] = "void main() {}";

// One triangle over the whole screen.
inline constexpr char SCREEN_VERTEX[] = R"(
out vec2 at;
void main() {
    at = vec2(gl_VertexID == 1 ? 2 : 0, gl_VertexID == 2 ? 2 : 0);
    gl_Position = vec4(at * 2 - 1, 0, 1);
})";
// The triangle's corners have "at" 0 or 2, which puts them at -1 or 3 on the screen's scale of -1
// to 1. What sticks out is cut off, so "at" runs from 0 to 1 over the visible part and the picture
// fills it exactly once.
inline constexpr char COPY_FRAGMENT[] = R"(
in vec2 at;
uniform sampler2D picture;
out vec4 result;
void main() { result = texture(picture, at); })";

// Depth comes out as 1, the far end, so a depth test that lets equal values pass keeps the sky
// behind all meshes. The 0 as fourth component drops any shift in toWorld, leaving only its turn.
// With a reach of 1 across, the middle of the right edge looks along (1, 0, 1), 45 degrees aside.
// SKY_FRAGMENT normalises the direction per pixel. Its AROUND must stay a whole number, or the
// clouds would not meet where the circle closes.
inline constexpr char SKY_VERTEX[] = R"(
uniform mat4 toWorld;
uniform vec2 reach;
out vec3 direction;
void main() {
    vec2 corner = vec2(gl_VertexID == 1 ? 3 : -1, gl_VertexID == 2 ? 3 : -1);
    gl_Position = vec4(corner, 1, 1);
    direction = (toWorld * vec4(corner * reach, 1, 0)).xyz;
})";
// Round clouds that drift by, a sun or moon, and stars once it is dark.
inline constexpr char SKY_FRAGMENT[] = R"(
in vec3 direction;
uniform vec4 sky, horizon, sunColor;
uniform vec3 toSun;
uniform float night, time;
out vec4 result;
vec2 chance(vec2 cell) { return fract(sin(vec2(dot(cell, vec2(127.1, 311.7)), dot(cell, vec2(269.5, 183.3)))) * 43758.5453); }
// How far inside the nearest cloud a place is, and how high in it: each cloud is a row of balls, cut flat below where it is seen from the
// side. The way around the sky is shorter further up, and so are they.
const float AROUND = 16, UP = 2.2;
vec2 cloud(vec2 at) {
    vec2 found = vec2(-1, 0);
    for (int i = 0; i < 9; ++i) {
        vec2 cell = floor(at) + vec2(i % 3 - 1, i / 3 - 1), c = chance(vec2(mod(cell.x, AROUND), cell.y));
        if (c.x > 0.5 || cell.y < 0 || cell.y > 2) continue;
        vec2 from = (at - cell - vec2(0.5, 0.2 + 0.5 * c.x)) * vec2(cos(at.y / UP), 1);
        float size = (0.2 + 0.2 * c.y) * cos((cell.y + 0.2 + 0.5 * c.x) / UP);
        for (int ball = -2; ball <= 2; ++ball) {
            float r = size * (1 - 0.26 * abs(ball + 0.4 - 0.8 * c.x));
            float inside = min(1 - length((from - vec2(ball * size * 0.72, r * 0.3)) / r), (from.y / size + cell.y) * 4);
            if (inside > found.x) found = vec2(inside, from.y / size);
        }
    }
    return found;
}
void main() {
    vec3 way = normalize(direction);
    vec3 color = mix(horizon, sky, smoothstep(0.0, 0.4, way.y)).rgb;
    float near = dot(way, toSun);
    color += sunColor.rgb * (0.25 * pow(max(near, 0), 40) * (1 - night) + 0.9 * smoothstep(0.9988, 0.9992, near));
    if (way.y > 0) {
        if (night > 0.6) {
            vec3 cell = floor(way * 90);
            vec2 c = chance(cell.xy + cell.z * 17.3);
            vec3 star = (cell + 0.5) / 90;
            color += smoothstep(0.6, 1.0, night) * step(0.985, c.x) * smoothstep(0.003 + 0.002 * c.y, 0.001, length(way - normalize(star))) * smoothstep(0.02, 0.2, way.y);
        }
        vec2 puff = cloud(vec2(atan(way.x, way.z) / 6.283185 * AROUND + time * 0.002, asin(way.y) * UP));
        vec3 lit = mix(vec3(1), horizon.rgb, 0.35 + 0.4 * night), shade = mix(sky.rgb, lit, 0.72);
        vec3 white = mix(shade, lit, smoothstep(0.1, 0.9, puff.y)) * (1 - 0.45 * night * night);
        color = mix(color, white, smoothstep(0.0, 0.06, puff.x) * 0.94);
    }
    result = vec4(color, 1);
})";

}  // namespace engine
