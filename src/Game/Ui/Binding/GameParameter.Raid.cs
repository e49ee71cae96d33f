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
        t.Add(RAID_HP_GAUGE, static p => p.Bound<RaidBossInfo>(), static (p, boss) => p.SetSliderValue(boss.HP, boss.MaxHP));
        t.Add(RAID_IMAGE, static p => p.Bound<UnitParam>(), static (p, unit) => p.LoadIconOrReset(AssetPath.UnitImage(unit, null)));
        t.Add(RAID_ICON_MEDIUM, static p => p.Bound<UnitParam>(), static (p, unit) => p.LoadIconOrReset(AssetPath.UnitIconMedium(unit, null)));

        Of<RaidRescueMember>(t, RAID_RESCUE_PLAYER_NAME, static member => member.Name);
        Of<RaidRescueMember>(t, RAID_RESCUE_PLAYER_LEVEL, static member => member.Lv);
        Of<RaidRescueMember>(t, RAID_RESCUE_PLAYER_TYPE, static member => member.MemberType switch
        {
            RaidRescueMemberType.Guild => LocalizedText.Get("sys.RAID_FROM_GUILD"),
            RaidRescueMemberType.Friend => LocalizedText.Get("sys.RAID_FROM_FRIEND"),
            _ => "",
        });
        Of<RaidRescueMember>(t, RAID_RESCUE_RAID_NAME, static member => member.Boss?.Name);
        Of<RaidRescueMember>(t, RAID_RESCUE_REMAIN, static member => HoursLeft(TimeManager.FromUnixTime(member.StartTime) + (member.Boss?.TimeLimitSpan ?? default) - TimeManager.ServerTime));
        Of<RaidRescueMember>(t, RAID_RESCUE_RAID_HP_VALUE, static member => member.CurrentHp);
        Of<RaidRescueMember>(t, RAID_RESCUE_RAID_HP_MAX, static member => member.Boss?.CalcMaxHP(member.Round));
        t.Add(RAID_RESCUE_RAID_HP_GAUGE, static p => p.Bound<RaidRescueMember>(), static (p, member) => p.SetSliderValue(member.CurrentHp, member.Boss?.CalcMaxHP(member.Round) ?? 1));
        t.Add(RAID_RESCUE_RAID_ICON, static p => p.Bound<RaidRescueMember>()?.Boss, static (p, boss) =>
            p.LoadIconOrReset(AssetPath.UnitIconSmall(GameManager.Instance.MasterParam.GetUnitParam(boss.UnitIName), null)));

        Of<RaidSOSMember>(t, RAID_SOS_PLAYER_NAME, static member => member.Name);
        Of<RaidSOSMember>(t, RAID_SOS_PLAYER_LEVEL, static member => member.Lv);
        Of<RaidSOSMember>(t, RAID_SOS_BATTLETIME, static member => Ago(TimeManager.FromUnixTime(member.LastBattleTime)));

        t.Add(RAID_BUTTON_CHALLENGE, static p =>
        {
            p.GameObject.SetActive(p.Bound<RaidBossInfo>() is { HP: > 0 });
            p.Get<Button>()?.Interactable = RaidManager.Instance is { RaidBp: > 0 } && !RaidManager.IsCloseSchedule;
        });
        t.When(RAID_BUTTON_RESCUE_SEND, static p => p.Bound<RaidBossData>() is { RaidBossInfo.HP: > 0 } boss && RaidManager.Instance is { SelectedRaidOwnerType: RaidOwnerType.Self }
            && boss.SOSStatus == (p.InstanceType == (int)RaidRescueStatusType.Yet ? RaidSOSStatus.Valid : RaidSOSStatus.Done));
        t.When(RAID_BUTTON_RESCUE_CANCEL, static p => p.Bound<RaidBossData>() is { RaidBossInfo.HP: > 0 } && RaidManager.Instance is { SelectedRaidOwnerType: RaidOwnerType.Rescue });
        t.When(RAID_BUTTON_REWARD, static p => p.Bound<RaidBossInfo>() is { IsReward: true });

        static string HoursLeft(TimeSpan left) => LocalizedText.Get("sys.RAID_RESCUE_REMAIN_TIME", (int)left.TotalHours, left.Minutes);
    }
}
