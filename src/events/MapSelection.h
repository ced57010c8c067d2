// Which range pack and which of its ladders the event map shows. Both are remembered.
#pragma once

#include "events/MapState.h"

class MapSelection : public virtual MapState {
 public:
  void RestoreSelection();  // of the last time

  void TabCallback(int tabIndex, bool itemScroll);  // scrolls to the tab's page unless the player did
  void LadderChosen(Row<Ladder> ladder);

 private:
  static Row<Ladder> SelectedLadder(int pack);
  void InitialLadder(Row<Ladder> ladder);
  void ShowLadder(Row<Ladder> ladder, bool isIconLit);
};
