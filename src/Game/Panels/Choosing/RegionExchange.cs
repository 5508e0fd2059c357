using Engine;
using static Engine.Placing;

namespace Game;

// Land that changes hands between two countries: picked for an offer, or shown as a letter has it.
partial class RegionPicker
{
    /// <summary>Own land, what one has occupied, and whom one leaves: how it is given, and its words. Who asks for it does the contrary.</summary>
    static readonly (Issue Gives, PickWord Words, string Icon)[] exchanges =
        [(Issue.GiveRegions, PickWord.Regions, G_Ico_Region), (Issue.GiveOccupations, PickWord.Occupations, G_Ico_Occupy), (Issue.WeLeave, PickWord.Deoccupations, G_Ico_Deoccupy)];

    readonly Column switches = new(gap: 2);
    readonly Choice[] ACT_P_M10_SwitchButtons_IMGs =
    [
        new("act m10 button switch regions", G_Ico_Region, Look.Plain) { Left = true }, new("act m10 button switch occupations", G_Ico_Occupy, Look.Plain) { Left = true },
        new("act m10 button switch deoccupations", G_Ico_Deoccupy, Look.Plain) { Left = true },
    ];
    Offer viewed = new();
    int sender;
    Action closed = () => { };

    /// <summary>0 we can give it, 1 they can, -1 neither.</summary>
    int SideIn(Issue exchange, int they, int region) => World.CanGive(exchange, Own, they, region) ? 0 : World.CanGive(exchange, they, Own, region) ? 1 : -1;

    /// <summary>Whether there is anything to pick.</summary>
    public bool CanExchange(Issue gives, int they) => Enumerable.Range(0, World.Scene_NumberOf_Regions_Land).Any(r => SideIn(gives, they, r) >= 0);

    /// <param name="take">Gets what is given and what is asked for, each if there is any.</param>
    public void Exchange(Issue gives, int they, Offer offer, Action<OfferIssue[]> take)
    {
        var (_, words, icon) = Array.Find(exchanges, exchange => exchange.Gives == gives);
        Show(Texts[words], icon, r => SideIn(gives, they, r),
            gives == Issue.WeLeave ? Liberated : [Texts.Other_Regions_YouTransfer_S, Texts.Other_Regions_YouAsk_S], offer.Regions(gives).Concat(offer.Regions(gives.OtherWay())), onlyOne: false,
            picked =>
            {
                var bySide = picked.ToLookup(r => SideIn(gives, they, r));
                OfferIssue[] issues = [new(gives, [.. bySide[0]]), new(gives.OtherWay(), [.. bySide[1]])];
                take([.. issues.Where(issue => issue.Regions.Length > 0)]);
            });
    }

    string[] Liberated => [Texts.Other_Deoccupations_You_Liberate_S, Texts.Other_Deoccupations_They_Liberate_S];

    public static bool MovesLand(Offer offer) => exchanges.Any(exchange => Has(offer, exchange.Gives));
    static bool Has(Offer offer, Issue gives) => offer.Has(gives) || offer.Has(gives.OtherWay());

    /// <param name="closed">Leads back to the letter.</param>
    public void View(Offer offer, int sender, Action closed)
    {
        (viewed, this.sender, this.closed) = (offer, sender, closed);
        View(Array.FindIndex(exchanges, exchange => Has(offer, exchange.Gives)));
    }

    void View(int which)
    {
        Choose(ACT_P_M10_SwitchButtons_IMGs, which);
        for (int i = 0; i < exchanges.Length; i++) ACT_P_M10_SwitchButtons_IMGs[i].Off = !Has(viewed, exchanges[i].Gives);
        var (gives, words, icon) = exchanges[which];
        int[] theirs = viewed.Regions(gives), ours = viewed.Regions(gives.OtherWay());
        Show(Texts[words] with { Note = Texts.ACT_P_M10_Note_Descriptions_event_Ss[(int)words] }, icon,
            // Of the other regions, only those that nobody has occupied are shown beside them.
            r => ours.Contains(r) ? 0 : theirs.Contains(r) ? 1 : which == 0 && World.LandReg_Occupant_Current[r] >= 0 ? -1 : SideIn(gives, sender, r),
            gives == Issue.WeLeave ? Liberated : [Texts.Other_Regions_TheyAsk_S, Texts.Other_Regions_TheyTransfer_S], ours.Concat(theirs), onlyOne: false, take: null);
    }

    [Button("act m10 button switch regions")] void ViewRegions() => View(0);
    [Button("act m10 button switch occupations")] void ViewOccupations() => View(1);
    [Button("act m10 button switch deoccupations")] void ViewLiberations() => View(2);

    public override void Closed()
    {
        var back = closed;
        closed = () => { };
        back();
    }
}
