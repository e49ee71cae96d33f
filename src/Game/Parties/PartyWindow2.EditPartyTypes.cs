namespace VIDA;

public partial class PartyWindow2
{
    /// <summary>Kinds of party screens, each with presets of its own.</summary>
    public enum EditPartyTypes
    {
        Auto = 0, // as the quest needs
        Normal = 1,
        Event = 2,
        MP = 3,
        Arena = 4,
        ArenaDef = 5,
        Character = 6,
        Tower = 7,
        Versus = 8,
        MultiTower = 9,
        Ordeal = 10,
        RankMatch = 11,
        Raid = 12,
        GuildRaid = 13,
        StoryExtra = 14,
        GvG = 16,
        WorldRaid = 17,
        BulkSkip = 18,
        Max = 19,
    }
}
