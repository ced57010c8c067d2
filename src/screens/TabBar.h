// The bar above the menus: the weapon in use, the player's name, the way back and the way to the store.
#pragma once

#include <array>
#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "state/MenuDriver.h"

class TabBar : public virtual MenuDriver {
 public:
  Bound<SceneObject> tabBar{PopUps, "TabBar"};
  Bound<Panel> tabBarPanel{PopUps, "TabBar"};
  Bound<SpriteText> tabBarWeaponName{PopUps, "TabBar/TB_Weapon_Name_Label"};
  Bound<Button> tabBarBackBtn{PopUps, "TabBar/BackBtn/TB_BackButton"};
  Bound<Button> tabBarBackArrow{PopUps, "TabBar/BackBtnArrow/TB_BackArrow"};
  Bound<Button> tabBarBackHidden{PopUps, "TabBar/BtnGapHiddenBackBtnFiller/TB_BackHidden"};
  Bound<Button> tabBarStoreBtn{PopUps, "TabBar/TB_StoreButton"};
  Bound<SceneObject> tabBarAmmoBox{PopUps, "TabBar/AmmoBoxParent"};
  Bound<SpriteText> tabUsername{PopUps, "TabBar/TB_Username"};

  bool tabBarShowing = false;
  bool isTabBackHidden = false;
  std::array<std::string, 3> weaponDescriptionModes;  // ammunition, camouflage and scope of the weapon
  bool isCyclingTabText = false;                      // shows them one after the other

  void OpenTabBar();
  void CloseTabBar();
  void UpdateTabBar() { UpdateTabBar(false, false); }
  void UpdateTabBar(bool save, bool updateRank);
  void RefreshTabBarName();

  std::string findWeaponName();
  Routine cylePossibleExtension();
  std::string GetGunNicknameLevel() const;

  void TabBarHideBack();
  void TabBarShowBack();
  bool IsTabBarBackHidden() const { return isTabBackHidden; }
  void SetTabBarBackText(const std::string& newText);
  void ResetTabBarBack() { SetTabBarBackText("BACK"); }
  void SetTabBarBackExit() { SetTabBarBackText("EXIT"); }

  bool IsDialogueActive() const;
  bool IsTutorialPopupActive() const;
  void DebugIsTutorialPopupActive() const;
  Routine CheckTutorialActivationAfterFrame();

 protected:
  // What the bar shows of other places.
  virtual void SaveRank() = 0;
  virtual int RankShown() const = 0;
};
