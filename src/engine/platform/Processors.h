// Who comes first when there is more to do than processors to do it.
#pragma once

namespace Processors {

// For what nobody waits for: from now on this thread only takes what others leave. Nothing happens to the
// main thread.
void StandBack();

}  // namespace Processors
