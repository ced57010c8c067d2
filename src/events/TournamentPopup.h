// The ladders of competitions are played as tournaments against six competitors. Their bracket shows whom the
// player meets before an event, and who has been beaten after it; then the last of them says what he thinks.
#pragma once

#include <array>

#include "engine/ui/Panel.h"
#include "engine/ui/SpriteText.h"
#include "range/AroundRun.h"

class TournamentPerson;

class TournamentPopup : public virtual AroundRun {
 public:
  Bound<TwoStatePanel> tpdPopup{PopUps, "TournamentPopup"};
  std::array<Bound<SceneObject>, 6> tpdSpawns{{
      {PopUps, "TournamentPopup/ScreenBottomAlign/TPD_Background/TPD_PersonSpawn0"},
      {PopUps, "TournamentPopup/ScreenBottomAlign/TPD_Background/TPD_PersonSpawn1"},
      {PopUps, "TournamentPopup/ScreenBottomAlign/TPD_Background/TPD_PersonSpawn2"},
      {PopUps, "TournamentPopup/ScreenBottomAlign/TPD_Background/TPD_PersonSpawn3"},
      {PopUps, "TournamentPopup/ScreenBottomAlign/TPD_Background/TPD_PersonSpawn4"},
      {PopUps, "TournamentPopup/ScreenBottomAlign/TPD_Background/TPD_PersonSpawn5"},
  }};
  Bound<SpriteText> tpdCharDesc{
      PopUps, "TournamentPopup/ScreenBottomAlign/TPD_Background/TPD_YellowBarBottom/TPD_CharDesc"};

  std::array<Ref<TournamentPerson>, 6> tpdHolders;  // the cards, while the bracket is up

  void ShowCompetitionNotification();  // the rival's invitation

  void ShowTournamentPopup(bool progressMod = false);  // after a passed event, or before one
  void EndTournamentPopup();
  void FinishTournamentPopup();  // when it has left

  Routine ShowEndingTournament() override;            // until the player closes it
  Routine ShowTournamentTaunt(bool isPass) override;  // of the rival
  void EndTournamentTaunt() { tournEnder = true; }

  HAS_OPERATIONS(TournamentPopup)

 private:
  void SetTournamentPopupValues(bool progressMod);
  Routine StampOpponent(int place);

  bool tournEnder = false;  // the player has heard the taunt
  Running stamp_;
};
