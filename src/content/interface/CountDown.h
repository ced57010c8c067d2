// The signs that count down to a run.
#pragma once

namespace CountDown {

void Register();

}  // namespace CountDown
