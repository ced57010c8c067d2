// The event map, from its opening until it is closed or an event begins. It is the sum of its families.
#pragma once

#include "range_modes/DailyEvents.h"
#include "range_modes/EventPanel.h"
#include "range_modes/EventRequirements.h"
#include "range_modes/EventStart.h"
#include "range_modes/LoanPanel.h"
#include "range_modes/MapGuidance.h"
#include "range_modes/MapPages.h"
#include "range_modes/MapSelection.h"

class MapViewController final : public DailyEvents,
                                public EventPanel,
                                public EventRequirements,
                                public EventStart,
                                public LoanPanel,
                                public MapGuidance,
                                public MapPages,
                                public MapSelection {
 public:
  void FirstFrame() override;
};
