global using Rules;
// The names of texts, as in the game itself.
global using static Game.LanguageMenuScr;
global using static Game.LanguageScr;
global using static Game.SharedWords;
