// The dealer's shop, in which weapons lie in cases on an arc. It lives from the player's coming to his
// leaving, and is the sum of its families.
#pragma once

#include "store/dealer/DealerCarousel.h"
#include "store/dealer/DealerCases.h"
#include "store/dealer/DealerLists.h"
#include "store/dealer/DealerSales.h"
#include "store/dealer/DealerView.h"

class DealerManager final : public DealerCarousel,
                            public DealerCases,
                            public DealerLists,
                            public DealerSales,
                            public DealerView {
 public:
  void FirstFrame() override { Start(OpenShop()); }

 private:
  Routine OpenShop();
  Array<Row<Weapon>> ChooseWeapons();  // and the mode
};
