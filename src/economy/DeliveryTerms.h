// How long a delivery takes, and what it costs to have it at once. Both go by the item's price.
#pragma once

namespace DeliveryTerms {

double Minutes(int price);
int CoinsToSkip(int price);

}  // namespace DeliveryTerms
