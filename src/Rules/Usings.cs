// Small tools for texts and colours, used under their own names.
global using static Rules.ColorText;
global using static Rules.NumberText;
