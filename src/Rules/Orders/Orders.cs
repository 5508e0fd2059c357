namespace Rules;

// What a player can do is an order of this folder, and what he may not do stands in its first lines: it asks, pays, acts, and answers with an Outcome.
// Whose turn it is no order asks: the panels give orders only for the country in turn.
// The computer's countries have other rules: the folder Computer.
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
