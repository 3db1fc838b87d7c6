/*
 * Registers the connection warning for reflection; its behaviour comes from BaseView.
 */
#include "game/Loading/WifiWarningView.h"

REFLECT(Kelvane::Orvo::WifiWarningView)
REFLECT_BASE(Kelvane::Orvo::WifiWarningView, Kelvane::Orvo::BaseView)
