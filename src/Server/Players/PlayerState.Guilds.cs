namespace Server.Players;

internal sealed partial class PlayerState
{
    /// <summary>The guild that the player is in or has applied to.</summary>
    public Single<JSON_PlayerGuild> Membership { get; } = new("player_guild")
    {
        Moments = [nameof(JSON_PlayerGuild.applied_at), nameof(JSON_PlayerGuild.joined_at), nameof(JSON_PlayerGuild.leaved_at), nameof(JSON_PlayerGuild.invest_at)],
    };

    /// <summary>The guild's missions as the player last saw them, and which of them have paid.</summary>
    public Section<JSON_TrophyProgress> GuildMissions { get; } = new("guild_trophies", static mission => mission.iname);

    /// <summary>What the guild had finished yesterday, and the player has yet to collect.</summary>
    public Section<JSON_TrophyProgress> LateGuildMissions { get; } = new("_late_guild_trophies", static mission => mission.iname);

    public Single<GuildNotes> InGuild { get; } = new("_guild") { Moments = [nameof(GuildNotes.SeenAt)] };
    public Single<TrainingGround> Training { get; } = new("_training") { Moments = [nameof(TrainingGround.At), nameof(Json_GuildTrainingData.end_time)] };

    /// <summary>What is limited by the day stays with the player, so that changing guilds doesn't renew it.</summary>
    public sealed class GuildNotes
    {
        public long SeenAt, AttendedDay, ThankedDay, InvestedDay;
        public int BoardRead;
        public Dictionary<string, int> Invested = [];

        /// <summary>Became master because the last one stayed away, and hasn't heard of it yet.</summary>
        public bool WasMadeMaster;

        /// <summary>Was let in while away, and hasn't heard of it yet.</summary>
        public bool WasLetIn;
    }

    public sealed class TrainingGround
    {
        /// <summary>The moment up to which the training was reckoned; 0 before the first visit.</summary>
        public long At;

        /// <summary>Energy times the seconds of an hour, so that a second of training costs a whole number.</summary>
        public long Fuel;
        public List<Json_GuildTrainingData> Slots = [];
    }
}
