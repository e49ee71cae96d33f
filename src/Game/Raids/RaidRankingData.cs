namespace VIDA;

/// <summary>A player's place in a season of the hunt.</summary>
public sealed class RaidRankingData(Json_RaidRankingData json)
{
    public string UID { get; } = json.uid;
    public string Name { get; } = json.name;
    public int Lv { get; } = json.lv;
    public int Rank { get; } = json.rank;
    public int Score { get; } = json.score;
    public UnitData? Unit { get; } = FriendData.UnitOf(json.unit);
    public AwardParam? Award { get; } = string.IsNullOrEmpty(json.selected_award) ? null : GameManager.Instance.MasterParam.GetAwardParam(json.selected_award);
    public ViewGuildData? ViewGuild { get; } = ViewGuildData.From(json.guild);
}

/// <summary>A ranking of players, the best first.</summary>
public sealed class RaidRankingList(Json_RaidRankingList json)
{
    public RaidRankingData MyInfo { get; } = new(json.my_info ?? new());
    public List<RaidRankingData> Ranking { get; } = [.. (json.ranking ?? []).Select(static line => new RaidRankingData(line))];
}

/// <summary>A guild's place in it.</summary>
public sealed class RaidRankingGuildData(Json_RaidRankingGuildData json)
{
    public int Rank { get; } = json.rank;
    public int Score { get; } = json.score;
    public ViewGuildData? ViewGuild { get; } = ViewGuildData.From(json.guild);
}

/// <summary>A ranking of guilds, the best first.</summary>
public sealed class RaidRankingGuildList(Json_RaidRankingGuildList json)
{
    /// <summary>Without a guild if the player is in none.</summary>
    public RaidRankingGuildData MyGuildInfo { get; } = new(json.my_guild_info ?? new());
    public List<RaidRankingGuildData> Ranking { get; } = [.. (json.ranking ?? []).Select(static line => new RaidRankingGuildData(line))];
}

/// <summary>The places of the player's guild: by bosses beaten, and by others helped.</summary>
public sealed record RaidGuildInfo(Json_RaidGuildInfoData Beat, Json_RaidGuildInfoData Rescue);

/// <summary>A member of the player's guild, and what they have done in it.</summary>
public sealed class RaidGuildMemberData : GuildMemberData
{
    public RaidGuildMemberData(JSON_RaidGuildMember json)
    {
        (json.units, json.award_id) = (json.unit, json.selected_award);
        Deserialize(json);
        (BeatScore, RescueScore, Round) = (json.beat_score, json.rescue_score, json.round);
    }

    public int BeatScore { get; }
    public int RescueScore { get; }
    public int Round { get; }
}
