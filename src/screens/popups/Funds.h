// Whether the player can pay. Whoever can't is told what is missing, in place of a question that he couldn't
// answer.
#pragma once

#include "catalogue/StoreItem.h"

namespace Funds {

bool Suffice(int price, CurrencyType currency);  // coins or prize money
bool Suffice(Row<StoreItem> item);               // in its transactionCurrency
bool SufficeEitherWay(Row<StoreItem> item);      // in one of the currencies that it is sold for

}  // namespace Funds
