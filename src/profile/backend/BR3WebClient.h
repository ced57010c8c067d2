// Transactions with the backend that the interface shows as busy.
#pragma once

class BR3WebClient {};

class BR3WebClientAsync : public BR3WebClient {
 public:
  static inline bool Processing = false;  // the menu driver clears it after a minute
};
