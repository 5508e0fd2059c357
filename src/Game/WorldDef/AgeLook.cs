namespace Game;

// The pictures, titles and price labels of an age, in the panels and on the map.
partial class GamePlayScr
{
    void SetAgeLook(string mode) { }
}
