using static VIDA.ParameterTypes;

namespace VIDA;

// The raid of one's own: the boss, those who call for help and those who came.
public partial class GameParameter
{
    private static void AddRaid(ValueTable t)
    {
        Of<RaidBossParam>(t, RAID_NAME, static boss => boss.Name);
        Of<RaidBossInfo>(t, RAID_HP_VALUE, static boss => boss.HP);
        Of<RaidBossInfo>(t, RAID_HP_MAX, static boss => boss.MaxHP);
        Of<RaidBossInfo>(t, RAID_HP_PERCENT, static boss => Percent(boss.HP, boss.MaxHP));
        t.Add(RAID_ELEMENT, static p => p.Bound<RaidBossParam>(), static (p, boss) => p.ShowElementOf(boss));
        t.Add(RAID_HP_GAUGE, static p => p.Bound<RaidBossInfo>(), static (p, boss) => p.SetSliderValue(boss.HP, boss.MaxHP));
        t.Add(RAID_IMAGE, static p => p.Bound<UnitParam>(), static (p, unit) => p.LoadIconOrReset(AssetPath.UnitImage(unit, null)));
        t.Add(RAID_ICON_MEDIUM, static p => p.Bound<UnitParam>(), static (p, unit) => p.LoadIconOrReset(AssetPath.UnitIconMedium(unit, null)));

        Of<RaidRescueMember>(t, RAID_RESCUE_PLAYER_NAME, static member => member.Name);
        Of<RaidRescueMember>(t, RAID_RESCUE_PLAYER_LEVEL, static member => member.Lv);
        Of<RaidRescueMember>(t, RAID_RESCUE_PLAYER_TYPE, static member => Relation(member.MemberType));
        Of<RaidRescueMember>(t, RAID_RESCUE_RAID_NAME, static member => member.Boss?.Name);
        Of<RaidRescueMember>(t, RAID_RESCUE_REMAIN, static member => HoursLeft(TimeManager.FromUnixTime(member.StartTime) + (member.Boss?.TimeLimitSpan ?? default) - TimeManager.ServerTime));
        Of<RaidRescueMember>(t, RAID_RESCUE_RAID_HP_VALUE, static member => member.CurrentHp);
        Of<RaidRescueMember>(t, RAID_RESCUE_RAID_HP_MAX, static member => member.Boss?.CalcMaxHP(member.Round));
        Of<RaidRescueMember>(t, RAID_RESCUE_RAID_HP_PERCENT, static member => Percent(member.CurrentHp, member.Boss?.CalcMaxHP(member.Round) ?? 0));
        Of<RaidRescueMember>(t, RAID_RESCUE_RAID_ROUND, static member => member.Round);
        Of<RaidRescueMember>(t, RAID_RESCUE_RAID_AREAORDER,
            static member => GameManager.Instance.MasterParam.GetRaidArea(member.AreaId) is { } area ? LocalizedText.Get("sys.RAID_RESCUE_AREA", area.Order) : null);
        Of<RaidRescueMember>(t, RAID_RESCUE_PLAYER_LASTLOGIN, static member => Ago(member.LastLogin));
        t.Add(RAID_RESCUE_RAID_ELEMENT, static p => p.Bound<RaidRescueMember>()?.Boss, static (p, boss) => p.ShowElementOf(boss));
        t.Add(RAID_RESCUE_RAID_HP_GAUGE, static p => p.Bound<RaidRescueMember>(), static (p, member) => p.SetSliderValue(member.CurrentHp, member.Boss?.CalcMaxHP(member.Round) ?? 1));
        t.Add(RAID_RESCUE_RAID_ICON, static p => p.Bound<RaidRescueMember>()?.Boss, static (p, boss) =>
            p.LoadIconOrReset(AssetPath.UnitIconSmall(GameManager.Instance.MasterParam.GetUnitParam(boss.UnitIName), null)));

        Of<RaidSOSMember>(t, RAID_SOS_PLAYER_NAME, static member => member.Name);
        Of<RaidSOSMember>(t, RAID_SOS_PLAYER_LEVEL, static member => member.Lv);
        Of<RaidSOSMember>(t, RAID_SOS_BATTLETIME, static member => Ago(TimeManager.FromUnixTime(member.LastBattleTime)));

        Of<RaidSOSMember>(t, RAID_SOS_PLAYER_TYPE, static member => Relation(member.MemberType));

        Of<RaidRankingData>(t, RAID_RANKING_BEAT_NAME, static player => player.Name);
        Of<RaidRankingData>(t, RAID_RANKING_BEAT_LEVEL, static player => player.Lv);
        Of<RaidRankingData>(t, RAID_RANKING_BEAT_SCORE, static player => player.Score);
        Of<RaidRankingData>(t, RAID_RANKING_BEAT_RANK_TEXT, static player => player.Rank switch { 0 => "–", <= 3 => "", _ => LocalizedText.Get("sys.RAID_RANKING_RANK", player.Rank) });
        t.Add(RAID_RANKING_BEAT_RANK_IMAGE, static p => p.Bound<RaidRankingData>(), static (p, player) => p.SetImageIndex(player.Rank is >= 1 and <= 3 ? player.Rank - 1 : 3));
        Of<RaidGuildMemberData>(t, RAID_GUILD_STATS_MEMBER_BEAT_SCORE, static member => member.BeatScore);
        Of<RaidGuildMemberData>(t, RAID_GUILD_STATS_MEMBER_RESCUE_SCORE, static member => member.RescueScore);
        Of<RaidGuildMemberData>(t, RAID_GUILD_STATS_MEMBER_LAP, static member => member.Round);

        t.Add(RAID_BUTTON_CHALLENGE, static p =>
        {
            p.GameObject.SetActive(p.Bound<RaidBossInfo>() is { HP: > 0 });
            p.Get<Button>()?.Interactable = !RaidManager.IsCloseSchedule;
        });
        t.When(RAID_BUTTON_RESCUE_SEND, static p => p.Bound<RaidBossData>() is { RaidBossInfo.HP: > 0 } boss && RaidManager.Instance is { SelectedRaidOwnerType: RaidOwnerType.Self }
            && boss.SOSStatus == (p.InstanceType == (int)RaidRescueStatusType.Yet ? RaidSOSStatus.Valid : RaidSOSStatus.Done));
        t.When(RAID_BUTTON_RESCUE_CANCEL, static p => p.Bound<RaidBossData>() is { RaidBossInfo.HP: > 0 } && RaidManager.Instance is { SelectedRaidOwnerType: RaidOwnerType.Rescue });
        t.When(RAID_BUTTON_REWARD, static p => p.Bound<RaidBossInfo>() is { IsReward: true });

        static string Relation(RaidRescueMemberType type) => type switch
        {
            RaidRescueMemberType.Guild => LocalizedText.Get("sys.RAID_FROM_GUILD"),
            RaidRescueMemberType.Friend => LocalizedText.Get("sys.RAID_FROM_FRIEND"),
            _ => "",
        };

        static string Percent(long hp, long most) => $"{(most <= 0 ? 0 : hp * 100 / most)}%";

        static string HoursLeft(TimeSpan left) => LocalizedText.Get("sys.RAID_RESCUE_REMAIN_TIME", (int)left.TotalHours, left.Minutes);
    }

    private void ShowElementOf(RaidBossParam boss)
    {
        if (this.Get<Image>() is { } image && GameManager.Instance.GetUnitParam(boss.UnitIName) is { } unit) image.Sprite = GameSettings.Instance.Elements_IconSmall.ElementAtOrDefault((int)unit.element);
        else ResetToDefault();
    }
}
