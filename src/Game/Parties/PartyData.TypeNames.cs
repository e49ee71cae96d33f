namespace VIDA;

public partial class PartyData
{
    // The names of party types in transfer records.
    private static readonly string[] TypeNames =
    [
        "norm", "ev", "mul", "col", "coldef", "chara", "tower", "vs", "multi_tw", "ordeal", "rm", "raidboss", "guildraid", "extra",
        "support", "gvg", "worldraid", "adventure", "bulkskip", "guildtraining",
    ];

    public static PlayerPartyTypes GetPartyTypeFromString(string? type) => (PlayerPartyTypes)Math.Max(Array.IndexOf(TypeNames, type), 0);

    public static string GetStringFromPartyType(PlayerPartyTypes type) => TypeNames.ElementAtOrDefault((int)type) ?? TypeNames[0];
}
