using static VIDA.ParameterTypes;

namespace VIDA;

// The raid of one's own: the boss, those who call for help and those who came.
public partial class GameParameter
{
    private static MasterParam RaidMaster => GameManager.Instance.MasterParam;

    /// <summary>The season that runs, or the one that ended within a day.</summary>
    private static RaidPeriodParam? RaidSeason => RaidMaster.GetActiveRaidPeriod() ?? RaidMaster.GetActiveRaidPeriod(0, 24);

    private static void AddRaid(ValueTable t)
    {
        AddRaidHours(t);
        AddRaidRankings(t);
        Of<RaidBossParam>(t, RAID_NAME, static boss => boss.Name);
        Of<RaidBossInfo>(t, RAID_HP_VALUE, static boss => boss.HP);
        Of<RaidBossInfo>(t, RAID_HP_MAX, static boss => boss.MaxHP);
        Of<RaidBossInfo>(t, RAID_HP_PERCENT, static boss => Percent(boss.HP, boss.MaxHP));
        t.Add(RAID_HP_GAUGE_COLOR, static p => p.Bound<RaidBossInfo>(),
            // At exactly 60 or 30 of 100 a hunted boss still has the better colour.
            static (p, boss) => p.ShowHealthLeft((float)boss.HP / boss.MaxHP));
        t.Add(RAID_ELEMENT, static p => p.Bound<RaidBossParam>(), static (p, boss) => p.ShowElementOf(boss.UnitIName));
        t.Add(RAID_HP_GAUGE, static p => p.Bound<RaidBossInfo>(), static (p, boss) => p.SetSliderValue(boss.HP, boss.MaxHP));
        t.Add(RAID_IMAGE, static p => p.Bound<UnitParam>(), static (p, unit) => p.LoadIconOrReset(AssetPath.UnitImage(unit, null)));
        t.Add(RAID_ICON_MEDIUM, static p => p.Bound<UnitParam>(), static (p, unit) => p.LoadIconOrReset(AssetPath.UnitIconMedium(unit, null)));

        t.Text(RAID_RESCUE_PLAYER_NAME, static p => p.GetRescue() is not { } member ? null : p.Index == 0 ? member.Name : LocalizedText.Get(p.mDefaultValue, member.Name));
        Rescue(RAID_RESCUE_PLAYER_LEVEL, static member => member.Lv);
        Related(RAID_RESCUE_PLAYER_TYPE, static p => p.GetRescue()?.MemberType);
        Rescue(RAID_RESCUE_RAID_NAME, static member => member.Boss?.Name);
        Rescue(RAID_RESCUE_REMAIN, static member => member.Boss is { } boss ? HoursLeft(TimeManager.FromUnixTime(member.StartTime) + boss.TimeLimitSpan - TimeManager.ServerTime) : null);
        Rescue(RAID_RESCUE_RAID_HP_VALUE, static member => member.CurrentHp);
        Rescue(RAID_RESCUE_RAID_HP_MAX, static member => member.Boss?.CalcMaxHP(member.Round));
        Rescue(RAID_RESCUE_RAID_HP_PERCENT, static member => member.Boss is { } boss ? Percent(member.CurrentHp, boss.CalcMaxHP(member.Round)) : null);
        Rescue(RAID_RESCUE_RAID_ROUND, static member => member.Round);
        Rescue(RAID_RESCUE_RAID_AREAORDER,
            static member => GameManager.Instance.MasterParam.GetRaidArea(member.AreaId) is { } area ? LocalizedText.Get("sys.RAID_RESCUE_AREA", area.Order) : null);
        Rescue(RAID_RESCUE_PLAYER_LASTLOGIN, static member => Ago(member.LastLogin));
        t.Add(RAID_RESCUE_RAID_ELEMENT, static p => p.GetRescue()?.Boss, static (p, boss) => p.ShowElementOf(boss.UnitIName));
        t.Add(RAID_RESCUE_RAID_HP_GAUGE, static p => p.GetRescue(), static (p, member) => p.SetSliderValue(member.CurrentHp, member.Boss?.CalcMaxHP(member.Round) ?? 1));
        t.Add(RAID_RESCUE_RAID_ICON, static p => p.GetRescue()?.Boss, static (p, boss) =>
            p.LoadIconOrReset(AssetPath.UnitIconSmall(GameManager.Instance.MasterParam.GetUnitParam(boss.UnitIName), null)));

        Of<RaidSOSMember>(t, RAID_SOS_PLAYER_NAME, static member => member.Name);
        Of<RaidSOSMember>(t, RAID_SOS_PLAYER_LEVEL, static member => member.Lv);
        Of<RaidSOSMember>(t, RAID_SOS_BATTLETIME, static member => Ago(TimeManager.FromUnixTime(member.LastBattleTime)));
        Related(RAID_SOS_PLAYER_TYPE, static p => p.Bound<RaidSOSMember>()?.MemberType);

        t.Add(RAID_RESCUE_PLAYER_UNIT, static p => p.GetRescue()?.Unit, static (p, unit) => p.ShowTileOf(unit));
        t.Add(RAID_SOS_PLAYER_UNIT, static p => p.Bound<RaidSOSMember>()?.Unit, static (p, unit) => p.ShowTileOf(unit));
        t.Add(RAID_RESCUE_PLAYER_AWARD, static p => p.GetRescue(), static (p, member) =>
        {
            DataSource.Bind(p.GameObject, string.IsNullOrEmpty(member.SelectedAward) ? null : RaidMaster.GetAwardParam(member.SelectedAward));
            if (p.Get<AwardItem>() is { } title) (title.Enabled, title.Enabled) = (false, true); // looks at it anew
        });

        t.Add(RAID_BUTTON_CHALLENGE, static p =>
        {
            p.GameObject.SetActive(p.Bound<RaidBossInfo>() is { HP: > 0 });
            p.Get<Button>()?.Interactable = !RaidManager.IsCloseSchedule;
        });
        t.When(RAID_BUTTON_RESCUE_SEND, static p => !RaidManager.IsCloseSchedule && p.Bound<RaidBossData>() is { RaidBossInfo.HP: > 0 } boss && RaidManager.Instance is { SelectedRaidOwnerType: RaidOwnerType.Self }
            && boss.SOSStatus == (p.InstanceType == (int)RaidRescueStatusType.Yet ? RaidSOSStatus.Valid : RaidSOSStatus.Done));
        t.When(RAID_BUTTON_RESCUE_CANCEL, static p => !RaidManager.IsCloseSchedule && p.Bound<RaidBossData>() is { RaidBossInfo.HP: > 0 } && RaidManager.Instance is { SelectedRaidOwnerType: RaidOwnerType.Rescue });
        t.When(RAID_BUTTON_REWARD, static p => p.Bound<RaidBossInfo>() is { IsReward: true });

        t.When(RAID_BUTTON_INFOSCHEDULECLOSE, static p => RaidManager.IsCloseSchedule && p.Bound<RaidBossInfo>() is { HP: > 0, IsReward: false });

        void Rescue(ParameterTypes type, Func<RaidRescueMember, object?> value) => Of(t, type, static p => p.GetRescue(), value);

        // In words or as a picture. Strangers have neither.
        void Related(ParameterTypes type, Func<GameParameter, RaidRescueMemberType?> find) => t.Add(type, p =>
        {
            var relation = find(p);
            p.Show(relation is RaidRescueMemberType.Guild or RaidRescueMemberType.Friend);
            if (!p.GameObject.Active) return;
            bool inGuild = relation == RaidRescueMemberType.Guild;
            p.SetTextValue(LocalizedText.Get(inGuild ? "sys.RAID_FROM_GUILD" : "sys.RAID_FROM_FRIEND"));
            p.SetImageIndex(inGuild ? 1 : 0);
        });

        static string Percent(long hp, long most) => $"{(most <= 0 ? 0 : hp * 100 / most)}{Written.PercentSign}";

        static string HoursLeft(TimeSpan left) => LocalizedText.Get("sys.RAID_RESCUE_REMAIN_TIME", (int)left.TotalHours, left.Minutes);
    }

    // When bosses can be fought, and what comes and goes with that.
    private static void AddRaidHours(ValueTable t)
    {
        t.Add(RAID_PERIOD_BUTTON, static _ => RaidSeason,
            static (p, season) => p.SetSpriteOfSheet(RaidManager.ButtonImages, TimeManager.ServerTime < season.EndAt && !RaidManager.IsCloseSchedule ? "sample_on" : "sample_off"), static p => p.Show(false));
        t.When(RAID_GUILD_STATS_BUTTON, static _ => RaidSeason is not null);
        t.When(RAID_STAMPRALLY, static _ => RaidSeason is { } season && RaidMaster.GetRaidCompleteReward(season.CompleteRewardId) is not null);
        t.Text(RAID_SCHEDULE_TIMEGET, static _ => RaidManager.NextHours);
        t.When(RAID_SCHEDULE_OPENNODRAW, static _ => RaidManager.IsCloseSchedule);
        t.When(RAID_SCHEDULE_CLOSENODRAW, static _ => !RaidManager.IsCloseSchedule);
        t.Add(RAID_SCHEDULE_CLOSEINTRACTALE, static p => p.InChildren<Button>()?.Interactable = !RaidManager.IsCloseSchedule);
        t.When(RAID_BUTTON_NOSHEDULE, static _ => RaidMaster.GetRaidScheduleStatus() is RaidManager.RaidScheduleType.OpenSchedule or RaidManager.RaidScheduleType.CloseSchedule);
        t.When(RAID_BUTTON_CLOTHSCHEDULE, static _ => RaidMaster.GetRaidScheduleStatus() == RaidManager.RaidScheduleType.CloseSchedule);
    }

    private static void AddRaidRankings(ValueTable t)
    {
        Of<RaidRankingData>(t, RAID_RANKING_BEAT_NAME, static player => player.Name);
        Of<RaidRankingData>(t, RAID_RANKING_BEAT_LEVEL, static player => player.Lv);
        Of<RaidRankingData>(t, RAID_RANKING_BEAT_SCORE, static player => player.Score);
        Ranked<RaidRankingData>(RAID_RANKING_BEAT_RANK_IMAGE, RAID_RANKING_BEAT_RANK_TEXT, static player => player.Rank);
        Of<RaidRankingGuildData>(t, RAID_RANKING_GUILD_SCORE, static guild => guild.Score);
        Of<RaidRankingGuildData>(t, RAID_RANKING_GUILD_LEVEL, static guild => guild.ViewGuild?.level);
        Ranked<RaidRankingGuildData>(RAID_RANKING_GUILD_RANK_IMAGE, RAID_RANKING_GUILD_RANK_TEXT, static guild => guild.Rank);

        Of<RaidGuildInfo>(t, RAID_GUILD_STATS_BEAT_RANK, static guild => guild.Beat.rank > 0 ? guild.Beat.rank : null);
        Of<RaidGuildInfo>(t, RAID_GUILD_STATS_BEAT_SCORE, static guild => guild.Beat.score);
        Of<RaidGuildInfo>(t, RAID_GUILD_STATS_RESCUE_RANK, static guild => guild.Rescue.rank > 0 ? guild.Rescue.rank : null);
        Of<RaidGuildInfo>(t, RAID_GUILD_STATS_RESCUE_SCORE, static guild => guild.Rescue.score);
        Of<RaidGuildMemberData>(t, RAID_GUILD_STATS_MEMBER_BEAT_SCORE, static member => member.BeatScore);
        Of<RaidGuildMemberData>(t, RAID_GUILD_STATS_MEMBER_RESCUE_SCORE, static member => member.RescueScore);
        Of<RaidGuildMemberData>(t, RAID_GUILD_STATS_MEMBER_LAP, static member => member.Round);

        t.Text(RAID_RANKREWARD_PERIODID, static _ => RaidMaster.GetRaidPeriod(Won.PeriodId) is { } season ? Written.Dated("sys.RAID_PERIOD_SCHEDULE", season.BeginAt, season.EndAt) : null);
        t.Place(RAID_RANKREWARD_RANK, static _ => Won.Rank);
        t.Place(RAID_RANKREWARD_SCORE, static _ => Won.Score);
        t.Place(RAID_RANKREWARD_RESQUERANK, static _ => Won.ResqueRank);
        t.Place(RAID_RANKREWARD_RESQUESCORE, static _ => Won.ResqueScore);
        t.Place(RAID_RANKREWARD_GUILDRANK, static _ => Won.GuildRank);
        t.Place(RAID_RANKREWARD_GUILDSCORE, static _ => Won.GuildScore);
        t.Add(RAID_RANKREWARD_GUILDAWARD, static p => GuildManager.ShowEmblem(p.Get<Image>(), Won.Guild?.award_id));
        t.Text(RAID_RANKREWARD_GUILDNAME, static _ => Won.Guild?.name);
        t.Place(RAID_RANKREWARD_GUILDLEVEL, static _ => Won.Guild?.level ?? 0);
        t.Text(RAID_RANKREWARD_GUILDMASTERNAME, static _ => Won.Guild?.guild_master);
        t.Place(RAID_RANKREWARD_GUILDMEMBER, static _ => Won.Guild?.count ?? 0);
        t.Place(RAID_RANKREWARD_GUILDMAXMEMBER, static _ => Won.Guild?.max_count ?? 0);

        void Ranked<T>(ParameterTypes medal, ParameterTypes number, Func<T, int> rank) where T : class
        {
            t.Add(medal, static p => p.Bound<T>(), (p, line) => p.SetImageIndex(rank(line) is >= 1 and <= PicturedPlaces and var place ? place - 1 : PicturedPlaces));
            t.Add(number, static p => p.Bound<T>(), (p, line) =>
            {
                int place = rank(line);
                p.Show(place is not (>= 1 and <= PicturedPlaces));
                p.SetTextValue(place == 0 ? "–" : LocalizedText.Get("sys.RAID_RANKING_RANK", place));
            });
        }
    }

    /// <summary>The places of the last season.</summary>
    private static RaidRankRewardResult Won => Player.mRaidRankRewardResult;

    private void ShowTileOf(UnitData unit)
    {
        DataSource.Bind(GameObject, unit);
        this.Get<UnitIcon>()?.UpdateValue();
    }

    /// <summary>The bound call for help, or the one that the player has chosen.</summary>
    private RaidRescueMember? GetRescue() => Bound<RaidRescueMember>() ?? RaidManager.Instance.OrNull()?.SelectedRaidRescueMember;

    /// <summary>Good, worn or close to its end.</summary>
    private void ShowHealthLeft(double share) => SetImageIndex(share switch { > 0.6 => 0, > 0.3 => 1, _ => 2 });

    private void ShowElementOf(string boss)
    {
        if (this.Get<Image>() is { } image && GameManager.Instance.FindUnitParam(boss) is { } unit) image.Sprite = GameSettings.Instance.Elements_IconSmall.ElementAtOrDefault((int)unit.element);
        else ResetToDefault();
    }
}
