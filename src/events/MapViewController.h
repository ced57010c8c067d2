// The event map, from its opening until it is closed or an event begins. It is the sum of its families.
#pragma once

#include "events/DailyEvents.h"
#include "events/EventEntry.h"
#include "events/EventPanel.h"
#include "events/EventRequirements.h"
#include "events/LoanPanel.h"
#include "events/MapGuidance.h"
#include "events/MapPages.h"
#include "events/MapSelection.h"

class MapViewController final : public DailyEvents,
                                public EventPanel,
                                public EventRequirements,
                                public EventEntry,
                                public LoanPanel,
                                public MapGuidance,
                                public MapPages,
                                public MapSelection {
 public:
  void FirstFrame() override;
};
