// The pages of the event map, one for each range pack, with their tabs and the icons of their ladders.
#pragma once

#include <vector>

#include "engine/ui/ScrollList.h"
#include "events/MapState.h"
#include "events/MapViewTabButton.h"

class MapPages : public virtual MapState {
 public:
  Ref<ScrollList> scrollList;                    // of the pages; the template sets it
  std::vector<Ref<MapViewTabButton>> rangeTabs;  // by pack, and one for what is to come

  static int ComingSoonIndex();  // behind the packs

  static Routine WarmUp();  // makes what takes time
  void GenerateLadderButtons();

  void SelectIcon(Row<Ladder> ladder, bool isLit);  // among those of its pack; none when it isn't lit
  void SelectTab(int tabIndex);

 private:
  bool AddPage(int index);  // with its tab; false when nothing stands for it
  void AddIcons(int pack);
  void AddIcon(const Ref<ScrollList>& icons, Row<Ladder> ladder);
  static void StretchIconsToFit(const Ref<ScrollList>& icons);
  static void ScaleIcon(const Ref<Control>& icon, float width);
};
