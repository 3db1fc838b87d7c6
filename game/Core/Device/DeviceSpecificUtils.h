#pragma once

// What kind of screen the game is on. Ratios are width to height.
namespace Kelvane::Orvo::DeviceSpecificUtils {

inline constexpr float SCREEN_16_X_9_RATIO = 16.f / 9;
inline constexpr float MAX_PHONE_SCREEN_SIZE = 6;  // of the diagonal, in inches
inline constexpr float ASPECT_RATIO_ADJUSTMENT_FACTOR = 0.5f;

bool IsiPadDevice();  // a tablet of any make

float GetAspectRatio();
bool IsRatio5x3();
bool IsRatio4x3();
bool IsRatioSmallerThan16x09();  // a WIDER screen than 16:9
bool IsRatioBiggerThan16x09();   // a narrower one

// How much an interface made for 16:9 must grow on this screen: fully, or by a share from 0 to 1 of that.
float GetAspectScaleFrom16x09();
float GetAspectRatioScale(float adjustmentFactor = ASPECT_RATIO_ADJUSTMENT_FACTOR);

bool HasNotchFeature();

}  // namespace Kelvane::Orvo::DeviceSpecificUtils
