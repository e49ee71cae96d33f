using static VIDA.GuildRaidManager;
using static VIDA.ParameterTypes;

namespace VIDA;

// The guild raid's season: when its bosses can be fought, and what it pays.
public partial class GameParameter
{
    private static GuildRaidPeriodParam? GuildRaidSeason => GameManager.Instance.GetNowScheduleGuildRaidPeriodParam();
    private static GuildRaidScheduleType GuildRaidHours => GameManager.Instance.GetGuildRaidPeriodScheduleType();

    private static void AddGuildRaidSeason(ValueTable t)
    {
        t.When(GUILDRAID_SCHEDULE_OPENNODRAW, static _ => IsCloseSchedule);
        t.When(GUILDRAID_SCHEDULE_CLOSENODRAW, static _ => !IsCloseSchedule);
        t.Add(GUILDRAID_SCHEDULE_CLOSEINTRACTALE, static p => p.Get<Button>()?.Interactable = !IsCloseSchedule);
        t.When(GUILDRAID_BUTTON_NOSHEDULE, static _ => GuildRaidHours is GuildRaidScheduleType.OpenSchedule or GuildRaidScheduleType.CloseSchedule);
        t.When(GUILDRAID_BUTTON_CLOTHSCHEDULE, static _ => GuildRaidHours == GuildRaidScheduleType.CloseSchedule);
        t.When(GUILDRAID_BUTTON_INFOSCHEDULECLOSE, static p => p.Bound<GuildRaidBossInfo>() is { } boss && (boss.CurrentHP > 0 && GuildRaidHours == GuildRaidScheduleType.CloseSchedule
            || GuildRaidManager.Instance is { } raid && (IsCloseSchedule || raid.MaxBp == raid.ChallengedBp && raid.BpHealType != GuildRaidBpHealType.Eternal)));
        t.Add(GUILDRAID_BUTTON_NOCHALLENGE, static p =>
        {
            var raid = GuildRaidManager.Instance.OrNull();
            p.Show(raid is { CurrentBossInfo: { CurrentHP: > 0 } boss } && !IsCloseSchedule && !raid.IsBossChallenge(boss));
            if (p.Bound<GuildRaidBossParam>()?.AreaNo > raid?.CurrentAreaNo) p.Get<Button>()?.Interactable = false;
        });
        t.Add(GUILDRAID_ENTRANCE, static p =>
        {
            if (p.Get<Button>() is not { } door) return;
            door.Interactable = !IsCloseSchedule;
            p.SetImageIndex(GuildRaidHours switch { GuildRaidScheduleType.Close => 0, GuildRaidScheduleType.CloseSchedule => 2, _ => 1 });
        });
        t.Flag(GUILDRAID_ISPERIOD, static _ => GuildRaidSeason is not null);
        t.Text(GUILDRAID_PERIOD_TIME, static _ => GuildRaidSeason is { } season ? Written.Dated("sys.GUILDRAID_TEXT_LOBBY_PERIOD_TIME", season.EndAt) : null);
        Moment(GUILDRAID_OPENSCHEJUDE, static season => season.BeginAt);
        Moment(GUILDRAID_CLOSESCHEJUDE, static season => season.EndAt);
        Moment(GUILDRAID_REWARDOPENSCHEJUDE, static season => season.BeginAt);
        Moment(GUILDRAID_REWARDCLOSESCHEJUDE, static season => season.RewardEndAt);

        Reward(GUILDRAID_RANKING_REWARD_GUILDLEVEL, static guild => $"{guild.level}");
        Reward(GUILDRAID_RANKING_REWARD_MASTER, static guild => guild.guild_master);
        Reward(GUILDRAID_RANKING_REWARD_MEMBER, static guild => $"{guild.member_count}");
        Reward(GUILDRAID_RANKING_REWARD_MEMBERFULL, static guild => $"{guild.max_count}");
        Band(GUILDRAID_RANKING_BEAT_RANK_IMAGE, static (p, band) => Showing.Put(p.mImageArray, band.RankStart == band.RankEnd ? band.RankStart - 1 : int.MaxValue));
        Band(GUILDRAID_RANKING_BEAT_RANK_TEXT, static (p, band) => p.SetTextValue(
            band.RankStart != band.RankEnd ? $"{band.RankStart}" : band.RankStart > PicturedPlaces ? LocalizedText.Get("sys.GUILDRAID_RANKING_RANK", band.RankStart) : ""));
        Band(GUILDRAID_RANKING_BEAT_RANK_RANKENDTEXT, static (p, band) => p.SetTextValue(band.RankEnd));
        Band(GUILDRAID_RANKING_BEAT_RANK_RANKONLY, static (p, band) => p.Show(band.RankStart == band.RankEnd));
        Band(GUILDRAID_RANKING_BEAT_RANK_RANKMULTI, static (p, band) => p.Show(band.RankStart != band.RankEnd));

        void Moment(ParameterTypes type, Func<GuildRaidPeriodParam, DateTime> when) => t.Text(type, _ =>
            GuildRaidManager.Instance is { Period: { } season } && when(season) is { Ticks: > 0 } moment ? Written.Dated("sys.GUILDRAID_PERIOD_DATETIME", moment) : null);

        void Reward(ParameterTypes type, Func<JSON_GuildRaidGuildData, string> text) => t.Text(type, _ => Player.mGuildRaidSeasonResult.Guild is { } guild ? text(guild) : null);

        void Band(ParameterTypes type, Action<GameParameter, GuildRaidRewardDmgRankingRankParam> show) => t.Add(type, static p => p.Bound<GuildRaidRewardDmgRankingRankParam>(), show);
    }
}
