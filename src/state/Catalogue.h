#pragma once

// Builds every row and table of the catalogue, once, before anything reads them.
void BuildCatalogue();
