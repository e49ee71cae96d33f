/*
 * Turns one row of a boss's ranking from the server into read-only values, with a unit built for
 * display that wears the skin named in the row.
 */
namespace VIDA;

/// <summary>A player's place against a boss.</summary>
public sealed class WorldRaidRankingData
{
    public WorldRaidRankingData(JSON_WorldRaidRankingData json)
    {
        Rank = json.rank;
        Score = json.score;
        Name = json.name;
        Lv = json.lv;
        AwardId = json.selected_award;
        (GuildId, GuildName) = (json.guild?.id ?? 0, json.guild?.name ?? "");
        Unit = UnitData.CreateUnitDataForDisplay(json.unit?.iname);
        // A non-empty skin proves that json.unit is there; Unit itself may still be null, and then
        // no skin is set.
        if (!string.IsNullOrEmpty(json.unit?.cur_skin)) Unit?.SetJobSkinAll(json.unit.cur_skin, isSelf: false);
    }

    /// <summary>0 for somebody who hasn't fought it.</summary>
    public int Rank { get; }
    public long Score { get; }
    public string Name { get; }
    public int Lv { get; }
    public UnitData? Unit { get; }
    /// <summary>
    /// 0, with an empty GuildName, when the row has no guild.
    /// </summary>
    public int GuildId { get; }
    public string GuildName { get; }
    public string AwardId { get; }
}
