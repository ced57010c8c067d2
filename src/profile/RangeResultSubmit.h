// A range result with its ladder, and whether a backend has it already.
#pragma once

#include "engine/Log.h"
#include "profile/RangeResult.h"

// One set of members serves both for writing and for reading; only the name under which the result
// is stored can differ.
struct RangeResultSubmit {
  Shared<::RangeResult> RangeResult;
  int LadderPack = 0;
  int LadderNumber = 0;
  bool Submitted = false;
  int PlaysSinceLadderSubmission = 0;

  RangeResultSubmit() = default;
  RangeResultSubmit(Shared<::RangeResult> rangeResult, int ladderPack, int ladderNumber, bool submitted,
                    int playsSinceLadderSubmission)
      : RangeResult(std::move(rangeResult)),
        LadderPack(ladderPack),
        LadderNumber(ladderNumber),
        Submitted(submitted),
        PlaysSinceLadderSubmission(playsSinceLadderSubmission) {}
  // Makes a successor to a record: the same result and ladder with a new submission state and
  // count. The record passed in isn't changed.
  RangeResultSubmit(const RangeResultSubmit& rangeResultSent, bool submitted, int playsSinceLadderSubmission)
      : RangeResultSubmit(rangeResultSent.RangeResult, rangeResultSent.LadderPack,
                          rangeResultSent.LadderNumber, submitted, playsSinceLadderSubmission) {}

  static constexpr std::string_view NameInFiles = "Player+RangeResultSubmit";
  void Members(auto& member) { Members(member, "RangeResultsFlat"); }

  // Some files name the result otherwise. What can't be read keeps its value.
  void Read(auto& member) {
    try {
      return Members(member);
    } catch (const std::exception& error) {
      Log::Warning("RANGE RESULT DATA READING ERROR : {}", error.what());
    }
    try {
      // Starts again from the first member, so those already read are simply read once more. A
      // second failure is logged and not passed on; the caller then keeps a record that may be
      // only partly filled.
      Members(member, "rangeResult");
    } catch (const std::exception& error) {
      Log::Warning("RANGE RESULT READ ERROR ATTEMPT TWO : {}", error.what());
    }
  }

 private:
  // The result comes after the ladder's numbers and the submitted mark, so these have been read by
  // the time an unexpected name can raise an error.
  void Members(auto& member, std::string_view resultName) {
    member("ladderNumber", LadderNumber);
    member("ladderPack", LadderPack);
    member("submitted", Submitted);
    member(resultName, RangeResult);
    member("playsSinceLadderSubmission", PlaysSinceLadderSubmission);
  }
};
