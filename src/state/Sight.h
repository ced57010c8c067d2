/*
 * Adds to an attachment the index of its reticle, 0 until set.
 */
#pragma once

#include "state/Attachment.h"

struct Sight : Attachment {
  int reticleIndex = 0;
};
