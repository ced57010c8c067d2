/*
 * Fills a competitor's card and decides which of its three layouts is seen. Texts are written to
 * all three, so a change of layout needs no new data. Each change of the final or selected state
 * goes through ShowLayout, which also moves the portrait into the visible layout.
 */
#include "events/TournamentPerson.h"

#include "engine/object/World.h"

void TournamentPerson::SetData(const std::string& event, const std::string& name, const std::string& heat) {
  for (const TournamentPersonHolder* const layout : {&standard, &finale, &selected}) {
    layout->eventText->SetText(event);
    layout->nameText->SetText(name);
    layout->heatText->SetText(heat);
  }
}

void TournamentPerson::SetStatus(const std::string& status) {
  for (const TournamentPersonHolder* const layout : {&standard, &finale, &selected}) {
    layout->statusText->SetText(status);
  }
}

void TournamentPerson::SpawnPerson(Ref<SceneObject> portrait) {
  // The former copy goes first, or two portraits would stand in the card.
  Destroy(spawnedPerson_);
  spawnedPerson_ = Instantiate(portrait);
  ShowLayout();
}

void TournamentPerson::SetFinal(bool final) {
  isFinal_ = final;
  ShowLayout();
}

void TournamentPerson::SetSelected(bool selects) {
  if (isLocked_) return;
  isSelected_ = selects;
  ShowLayout();
}

void TournamentPerson::SetLocked(bool locked) {
  // Must come before isLocked_ is set, since SetSelected refuses any change on a locked card and
  // it would stay selected.
  if (locked) SetSelected(false);
  isLocked_ = locked;
  lockedOverlay->SetActive(locked);
}

void TournamentPerson::SetDefeated(bool defeated) { defeatedOverlay->object->SetActive(defeated); }

void TournamentPerson::PlayDefeated() { defeatedOverlay->BringIn(); }

void TournamentPerson::ShowLayout() {
  // Selected wins over finale, so the last card looks like the others while selected and returns
  // to its finale layout afterwards.
  const TournamentPersonHolder& shown = isSelected_ ? selected : isFinal_ ? finale : standard;
  for (const TournamentPersonHolder* const layout : {&standard, &finale, &selected}) {
    layout->whole->SetActive(layout == &shown);
  }
  if (!spawnedPerson_) return;
  spawnedPerson_->SetParent(shown.spawn, false);
  spawnedPerson_->SetLocalPosition({0, 0, -0.004f});  // before its frame
}
