// Short texts that drift away: what a hit has brought, and how a reload went.
#pragma once

namespace FloatingTexts {

void Register();

}  // namespace FloatingTexts
