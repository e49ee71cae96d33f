/*
 * Gives the shapes of the answers about raid rankings. Players and guilds are asked for
 * separately, and each answer holds one list for beating and one for rescuing. A list puts the
 * asker's own row beside the ranking, so it can be shown without a search through the rows.
 */
namespace VIDA;

// Who has done most in the raid of one's own.

public class Json_RaidRankingData
{
    public string uid;
    public string name;
    public int lv;
    public int rank;
    public int score;
    public Json_Unit unit;
    public string selected_award;
    public JSON_ViewGuild guild;
}

public class Json_RaidRankingList
{
    public Json_RaidRankingData my_info;
    public Json_RaidRankingData[] ranking;
}

public class Json_RaidRankingGuildData
{
    public int rank;
    public int score;
    public JSON_ViewGuild guild;
}

public class Json_RaidRankingGuildList
{
    public Json_RaidRankingGuildData my_guild_info;
    public Json_RaidRankingGuildData[] ranking;
}

/// <summary>
/// One place of the guild; Json_RaidGuildInfo holds two, for beating and for rescuing.
/// </summary>
public class Json_RaidGuildInfoData
{
    public int rank;
    public int score;
}

public class Json_RaidGuildInfo
{
    public Json_RaidGuildInfoData beat;
    public Json_RaidGuildInfoData rescue;
}

/// <summary>
/// Puts both scores on one row, where the rankings keep them in separate lists.
/// </summary>
public class JSON_RaidGuildMember : JSON_GuildMember
{
    public int beat_score;
    public int rescue_score;
    public int round;
    public Json_Unit unit;
    public string selected_award;
}

public partial class ReqRaidRankingBeat
{
    public class Response
    {
        public Json_RaidRankingList beat;
        public Json_RaidRankingList rescue;
    }
}

public partial class ReqRaidRankingGuild
{
    public class Response
    {
        public Json_RaidRankingGuildList beat;
        public Json_RaidRankingGuildList rescue;
    }
}

public partial class ReqRaidGuildStats
{
    public class Response
    {
        public Json_RaidGuildInfo my_guild_info;
        public JSON_RaidGuildMember[] member;
    }
}
