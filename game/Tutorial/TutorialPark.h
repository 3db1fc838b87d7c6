#pragma once
#include <memory>
#include <string>

#include "engine/core/Vectors.h"

namespace engine {
class RectTransform;
}

namespace Kelvane::Orvo {

class ParkEntity;

// What lessons ask of the open park, and show in it. All of it may be asked without one.
namespace TutorialPark {

constexpr float NEAR = 13, ROOMY = 20, FAR = 30;  // how far the camera is; the second one leaves room to build beside what it shows

bool Owns(const std::string& card);
bool CanPlace(const std::string& card);  // the player has the card, all its parts, the coins, and room for it
bool HasPlaced(const std::string& card);
bool HasConnected(const std::string& card);                         // one with a way to the gate
std::shared_ptr<ParkEntity> FindBuilding(const std::string& card);  // the first of its kind, or none

bool IsMispriced(const ParkEntity& ride);  // guests have something to say about it
std::shared_ptr<ParkEntity> FindMispricedRide();

engine::RectTransform* FindIcon(const ParkEntity& entity);  // that floats above it now, or none
void LookAt(const engine::Vector3& place, float distance);
void LookAt(const ParkEntity& entity, float distance = NEAR);

}  // namespace TutorialPark

}  // namespace Kelvane::Orvo
