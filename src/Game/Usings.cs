// Small tools for texts and colours, and the names of texts, used by both scenes under their own names.
global using Rules;
global using static Engine.Choices;
global using static Game.Forms;
global using static Game.Icons;
global using static Game.LanguageMenuScr;
global using static Game.LanguageScr;
global using static Game.Palette;
global using static Game.ReadNumber;
global using static Game.SharedWords;
global using static Game.Sounds;
global using static Game.TypedColor;
global using static Rules.ColorText;
