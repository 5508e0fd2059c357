namespace Game;

// What a player does. Each order asks first whether his country may do that there; then it pays, acts, and answers. The computer has other rules: the folder Computer.
partial class World
{
    Outcome Pay(int country, Cost price, Action deed)
    {
        if (!Buy(country, price)) return Refusal.TooDear;
        deed();
        return new(price);
    }

    static Outcome Do(bool may, Action deed)
    {
        if (!may) return Refusal.NotHere;
        deed();
        return Refusal.None;
    }
}
