/*
 * An attachment that also carries the index of its reticle.
 */
#pragma once

#include "catalogue/Attachment.h"

struct Sight : Attachment {
  int reticleIndex = 0;
};
