namespace Game;

/// <summary>How goals are shown wherever one meets them: as an icon or flag with a name.</summary>
public sealed class GoalSigns(GamePlayScr game)
{
    /// <summary>In the order of the kinds.</summary>
    public static readonly string[] Icons = [G_Ico_Country, G_Ico_Region, "gi:vote", G_Ico_Rebellion, "gi:breaking-chain", G_Ico_Country];

    LanguageScr Texts => game.Texts;

    /// <summary>What kind of goal it is.</summary>
    public string NameOf(CountryGoalType goal) => goal switch
    {
        CountryGoalType.FormingCountry => Texts.Other_GoalIs_CountryFormation_S,
        CountryGoalType.TerritorialExpansion => Texts.Other_GoalIs_TerritrialExpansion_S,
        CountryGoalType.IdeologicalExpansion => Texts.Other_GoalIs_IdeologicalExpansion_S,
        CountryGoalType.ProvokeRebellion => Texts.Other_GoalIs_ProvokRebellion_S,
        CountryGoalType.LiberatingCountry => Texts.Other_GoalIs_CountryLiberation_S,
        _ => Texts.Other_AI_S,
    };

    /// <summary>A country to form, a territory, an ideology or a nation.</summary>
    public Offered Show(CountryGoalType goal, int aim) => goal switch
    {
        CountryGoalType.FormingCountry => new(aim, GamePlayScr.FlagPicture(game.World.Map.FrmCtrs_Classes[aim].Ctr_ID_of_flag), game.Texts.FrmCtrs_Names_Ss[aim]),
        CountryGoalType.TerritorialExpansion => new(aim, G_Ico_Region, Texts.Words_MapZones_Ss[aim]) { Color = game.MapView.Colors.ColorOf(goal, aim) },
        CountryGoalType.IdeologicalExpansion => new(aim, G_Ideologies[aim], Texts.Ideologies_All_ism_Ss[aim]) { Color = Col_Ideologies[aim] },
        _ => new(aim, GamePlayScr.FlagPicture(game.World.Map.RebCtrs_Classes[aim].Ctr_ID_of_flag), game.Texts.RebCtrs_Names_Ss[aim]),
    };
}
