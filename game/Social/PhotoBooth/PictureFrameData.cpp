/*
 * Lists the fields of a photo frame for reflection and ties the type to the table PictureFrame.
 */
#include "game/Social/PhotoBooth/PictureFrameData.h"

REFLECT(Kelvane::Orvo::PictureFrameData, isIn, identificationName, seasonal, filter, topLeftImage, topRightImage, bottomLeftImage,
        bottomRightImage, backgroundImage, icon, locid, lockLocid)
REFLECT_ROW(Kelvane::Orvo::PictureFrameData, .table = "PictureFrame")
