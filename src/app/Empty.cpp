// Holds the place of the first source file of the game.
