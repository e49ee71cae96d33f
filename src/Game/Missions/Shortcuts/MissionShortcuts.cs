using static VIDA.TrophyConditionTypes;
using Place = VIDA.MissionPlace;

namespace VIDA;

/// <summary>
/// Leads from a mission to where it makes progress: prepares what the next screen opens on, minds the locks, and fires the
/// <see cref="ShortcutAttribute"/> of the screen. All screens with missions share it; they differ in their manner.
/// </summary>
public sealed partial class MissionShortcuts(Component screen, MissionShortcuts.Manner manner)
{
    public enum Manner
    {
        MissionList,
        SeasonPass,
        EventBoard,
        ChallengeDetail,
        ChallengePanel,
    }

    private static GameManager Hub => GameManager.Instance;
    private static PlayerData Player => Hub.Player;

    private bool IsChallenge => manner is Manner.ChallengeDetail or Manner.ChallengePanel;

    /// <summary>Whether a row of a list offers a way to a mission that is not reached yet.</summary>
    public static bool HasGoButton(TrophyParam mission) => mission.DispType != TrophyDispType.HideChallenge && !LeadsNowhere(mission.Objectives[0]) &&
        mission.Objectives[0].type is not (killenemy or getitem or vip or stamina or card or logincount or childrencomp or dailyall);

    // A group that names no missions is the list itself.
    private static bool LeadsNowhere(TrophyObjective goal) => goal.type is
        vslose or followtwitter or followfb or external_link_achieved or logincount_periodoftime or (>= consume and <= consecutive_login) ||
        goal is { type: trophy_group, SvalCount: 0 } ||
        (goal.type == buyatshop && ShopOf(goal) is EShopType.Monozuki or EShopType.Tour or EShopType.Guerrilla or > EShopType.Port);

    private static EShopType ShopOf(TrophyObjective goal) => Hub.MasterParam.GetShopType(goal.sval_base.Split(',')[0]);

    public void Follow(TrophyParam mission)
    {
        var goal = mission.Objectives[0];
        if (Knows(goal.type) && (FollowToQuests(goal) || FollowToUnits(goal) || FollowToOthers(goal) || FollowToPeople(goal))) return;
        if (!IsChallenge) return;
        if (ChallengeMissionDetail.HasPlace(goal.type) && goal.type != fblogin) DebugUtility.Log($"未知の Trophy 条件 / {goal.type}");
        Go(Place.Nowhere);
    }

    public void GotoEquip() => GoIfUnlocked(Place.Equipment, UnlockTargets.EnhanceEquip);

    public void GotoArena() => GoIfUnlocked(Place.Arena, UnlockTargets.Arena);

    public void GotoDuel() => GoIfUnlocked(Place.Duel, UnlockTargets.Arena);

    public void GotoVersus() => GoIfUnlocked(Place.Versus, UnlockTargets.MultiVS);

    public void GotoAdventure() => GoIfUnlocked(Place.Adventure, UnlockTargets.Adventure);

    public void GotoBeginnerTop() => Go(Place.Tips);

    public void GotoMultiTower()
    {
        GlobalVars.ReqEventPageListType = GlobalVars.EventQuestListType.Tower;
        Go(Place.MultiTower);
    }

    public void GotoShop(TrophyParam mission)
    {
        var shop = ShopOf(mission.Objectives[0]);
        if (!Player.CheckUnlockShopType(shop))
        {
            TellsLocked(shop.ToUnlockTargets());
            return;
        }
        Place? place = shop switch
        {
            EShopType.Normal => Place.Shop,
            EShopType.Tabi => Place.ShopTabi,
            EShopType.Kimagure => Place.ShopKimagure,
            EShopType.Monozuki => Place.ShopMonozuki,
            EShopType.Tour => Place.ShopTour,
            EShopType.Arena => Place.ShopArena,
            EShopType.Multi => Place.ShopMulti,
            EShopType.AwakePiece => Place.ShopPieces,
            EShopType.Artifact => Place.ShopArtifact,
            EShopType.Event => Place.ShopEvent,
            EShopType.Limited => Place.ShopLimited,
            EShopType.Port => Place.ShopPort,
            _ => null,
        };
        if (place is { } found) Go(found);
    }

    /// <summary>Each screen learnt the kinds that there were when it was made.</summary>
    private bool Knows(TrophyConditionTypes kind) => (manner, kind) switch
    {
        (_, consume) => manner == Manner.EventBoard,
        (Manner.SeasonPass or Manner.EventBoard, (>= consume_stamina and <= over_dark_combat_power) or (>= adventure_quest_count and <= pointquest_total_point)) => false,
        (Manner.ChallengePanel, >= over_total_combat_power and <= over_dark_combat_power) => false,
        (_, has_gold_over or collectunits or totaljoblv11 or totalunitlvs or upartifactlevel or becomearenarank or overarenarank or tower or overtowerscore or
            overvsrankfloor or winstory_extra or multitower_help or multitower or trophy_group or review or dravoid or external_link or fblogin) => !IsChallenge,
        _ => true,
    };

    private bool FollowToUnits(TrophyObjective goal)
    {
        Place? place = goal.type switch
        {
            unitlevel or upunitlevel or makeunitlevel or makeunitandjoblevel => Place.UnitLevel,
            joblevel or unitequip or upjoblevel or makejoblevel => Place.UnitJob,
            ability or makeabilitylevel => Place.Ability,
            changeability => Place.AbilitySet,
            evolutionnum or limitbreak or evoltiontimes or changejob or totaljoblv11 or totalunitlvs or
                (>= unlock_tobira_total and <= pride_unlock_unit) or (>= over_total_combat_power and <= over_dark_combat_power) => Place.Units,
            _ => null,
        };
        if (place is not { } found) return false;
        bool namesNobody = goal.type is totaljoblv11 or totalunitlvs or unlock_tobira_total or >= over_total_combat_power || (IsChallenge && goal.type == ability);
        if (goal.type is joblevel or makeabilitylevel or makeunitandjoblevel)
        {
            if (ChallengeMissionDetail.SplitSvalByComma(goal.Param) is [var unit, ..]) ChallengeMissionDetail.SetGoToUnitListState(unit);
        }
        else if (!namesNobody) ChallengeMissionDetail.SetGoToUnitListState(goal.Param);
        Go(found);
        return true;
    }

    private bool FollowToOthers(TrophyObjective goal)
    {
        switch (goal.type)
        {
            case gacha or collectunits: Go(Place.Gacha); break;
            case soubi: GotoEquip(); break;
            case buygold: Go(Place.BuyGold); break;
            case buyatshop: GotoShop(goal.Param); break;
            case artifacttransmute: Go(Place.ArtifactTransmute); break;
            case artifactstrength: Go(Place.ArtifactStrength); break;
            case artifactevolution: Go(Place.ArtifactEvolve); break;
            case upartifactlevel or makeartifactlevel: Go(Place.ArtifactLevel); break;
            case >= up_conceptcard_level and <= max_conceptcard_trust: Go(Place.Cards); break;
            case read_tips or read_tips_count: GotoBeginnerTop(); break;
            case view_news: Go(Place.News); break;
            case review: Go(Place.Review); break;
            case dravoid: Go(Place.Account); break;
            case fblogin: Go(Place.SignIn); break;
            case external_link: FollowLink(goal.Param); break;
            case trophy_group: FollowGroup(goal.Param); break;
            case consume: FollowSpending(goal); break;
            default: return false;
        }
        return true;
    }

    private bool FollowToPeople(TrophyObjective goal)
    {
        switch (goal.type)
        {
            case multiplay or winmulti or winmultimore or winmultiless: Go(Place.Multi, UnlockTargets.MultiPlay); break;
            case multitower_help or multitower: GotoMultiTower(); break;
            case arena or winarena or losearena or becomearenarank or overarenarank or winarena_specific_type_unit_trophy: GotoArena(); break;
            case >= duel and <= season_overduelrank: GotoDuel(); break;
            case vs or vswin or overvsrankfloor: GotoVersus(); break;
            case send_present or friend_count: Go(Place.Friends); break;
            case join_guild or gvg: Go(Place.Guild, UnlockTargets.Guild); break;
            case guildraid: Go(Player.IsGuildAssign ? Place.GuildRaid : Place.Guild, UnlockTargets.GuildRaid); break;
            case raidboss or raidboss_rescue_for_guildmember:
                if (Hub.MasterParam.GetRaidScheduleStatus() == RaidManager.RaidScheduleType.Close) Tell("sys.RAID_ERROR_OUT_OF_PERIOD_MSG");
                else Go(Place.Raid, UnlockTargets.Raid);
                break;
            default: return false;
        }
        return true;
    }

    /// <summary>Opening the page is all that such a mission asks.</summary>
    private void FollowLink(TrophyParam mission)
    {
        foreach (var objective in mission.Objectives.Reverse()) Player.TrophyData.AddTrophyCounter(objective, 1);
        if (mission.Objectives[0].SvalCount == 0) return;
        MissionLinks.Open(mission.Objectives[0].sval_base);
        Go(Place.Link);
    }

    private void FollowGroup(TrophyParam group)
    {
        var members = group.Objectives.Reverse().SelectMany(static objective => objective.sval ?? []).Select(Hub.MasterParam.GetTrophy);
        if (members.FirstOrDefault(member => member != group && member?.GetTrophyCounter() is { IsEnded: false, IsCompleted: false }) is { } open) Follow(open);
    }

    private void FollowSpending(TrophyObjective goal)
    {
        if (goal.SpendsCoins) Go(Place.Gacha);
        else if (goal.ContainsSval("GOLD")) Go(Place.Shop);
        else if (goal.ContainsSval("STAMINA")) Go(Place.Quest);
    }

    private int? PinOf(Place place) => ShortcutAttribute.Of(screen).FirstOrDefault(pin => pin.Places.Contains(place))?.PinID;

    private void Go(Place place, UnlockTargets? feature = null)
    {
        if (feature is { } needed && TellsLocked(needed)) return;
        if (PinOf(place) is not { } pin) return;
        // The way back leads to the page that has sent the player.
        if (manner is Manner.ChallengeDetail or Manner.SeasonPass)
            FlowNode_Variable.Set(MissionPages.Wanted, (manner == Manner.SeasonPass ? MissionPages.Page.Season : MissionPages.Page.Handbook).ToString());
        FlowNode_GameObject.ActivateOutputLinks(screen, pin);
    }

    /// <summary>Stricter than a lock's message, which lets everybody pass during the tutorial.</summary>
    private void GoIfUnlocked(Place place, UnlockTargets feature)
    {
        if (Player.CheckUnlock(feature)) Go(place);
        else TellsLocked(feature);
    }

    private static bool TellsLocked(UnlockTargets feature) => LevelLock.ShowLockMessage(Player.Lv, Player.VipRank, feature);

    private static void Tell(string key) => UIUtility.SystemMessage(LocalizedText.Get(key), null);
}
