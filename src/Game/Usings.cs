// Small tools for texts and colours, used by both scenes under their own names.
global using static Game.ColorText;
global using static Game.Icons;
global using static Game.Palette;
global using static Game.Sounds;
global using static Game.NumberText;
global using static Game.Forms;
global using static Engine.Choices;
