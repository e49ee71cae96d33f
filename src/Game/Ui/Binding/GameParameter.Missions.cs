/*
 * Registers the entries for missions, their rewards and progress, and for free summons, login
 * bonuses and the autoplay setting. A mission condition is read in one of two ways, as
 * ReadsBoundCondition decides: from a row bound to the widget, or from the bound mission at Index.
 * GetMissionCount turns both into a MissionCount, which ShowCount and WriteCount then write,
 * scaling it if the condition counts trust.
 */
using static VIDA.ParameterTypes;

namespace VIDA;

// Missions and what they pay, and when the next free summons comes.
public partial class GameParameter
{
    private const int Hundredths = 100;

    private static void AddMissions(ValueTable t)
    {
        t.Add(TROPHY_NAME, static p => p.Bound<TrophyParam>(), static (p, trophy) => p.SetTextValue(trophy.Name));
        Reward(TROPHY_REWARDGOLD, static trophy => trophy.Gold);
        Reward(TROPHY_REWARDCOIN, static trophy => trophy.Coin);
        Reward(TROPHY_REWARDEXP, static trophy => trophy.Exp);
        Reward(TROPHY_REWARDSTAMINA, static trophy => trophy.Stamina);
        // True as soon as one of the player's mission states earns the kind of badge that
        // InstanceType names.
        t.When(TROPHY_BADGE, static p => Player.TrophyData.TrophyStatesList.Exists(state => EarnsBadge(state, (TrophyBadgeInstanceTypes)p.InstanceType)));
        t.Add(TROPHY_CONDITION_TITLE, static p => p.ReadsBoundCondition ? p.Bound<TrophyObjectiveData>()?.Description : p.GetIndexedCondition()?.GetDescription(),
            static (p, text) => p.SetTextValue(text));
        t.Add(TROPHY_STAR_COUNT, static p => p.Bound<TrophyParam>(), static (p, trophy) => p.SetTextValue(trophy.StarNum));
        // Reads as (StarNum == 0) == (Index == 0): Index 0 is true for missions without stars, any
        // other Index for those with some.
        t.When(TROPHY_STAR_MISSION_IS_CHECK_ZERO_STAR_NUM, static p => p.Bound<TrophyParam>() is { } trophy && trophy.StarNum == 0 == (p.Index == 0));
        t.Add(TROPHY_CONDITION_COUNT, static p => p.ShowMissionCount());
        t.Add(TROPHY_CONDITION_COUNTMAX, static p => p.GetMissionCount(), static (p, count) => p.WriteCount(count, count.Most));

        t.Clock(GACHA_GOLD_TIMER, static () => Written.Clock(Player.GetNextFreeGachaGoldCoolDownSec()));
        t.Clock(GACHA_COIN_TIMER, static () => Written.Clock(Player.GetNextFreeGachaCoinCoolDownSec()));
        // Shows what is left, not what was used: a maximum of 5 with num at 2 gives 3. The coin
        // entry below has a fixed maximum of 1.
        t.Number(GACHA_GOLD_STATE_TIMER, static _ => GameManager.Instance.MasterParam.FixParam.FreeGachaGoldMax - Player.FreeGachaGold.num);
        t.Number(GACHA_COIN_STATE_TIMER, static _ => 1 - Player.FreeGachaCoin.num);
        t.When(LOGINBONUS_IS_CAN_REWARD, static _ => Player.LoginBonus30days?.IsCanRecover == true || TotalLoginBonusWindow.IsDue);
        // Index 0 is true while autoplay is on, any other Index while it is off, so two widgets
        // can show the two states.
        t.When(CONFIG_IS_AUTOPLAY, static p => p.Index == 0 == GameUtility.Config_UseAutoPlay.Value);

        // An amount of 0 or less hides the widget, and a later positive one shows it again.
        void Reward(ParameterTypes type, Func<TrophyParam, int> amount) => t.Add(type, static p => p.Bound<TrophyParam>(), (p, trophy) =>
        {
            p.SetTextValue(amount(trophy));
            p.Show(amount(trophy) > 0);
        }, static _ => { });
    }

    private bool ReadsBoundCondition => (TrophyConditionInstances)InstanceType == TrophyConditionInstances.List;

    private TrophyObjective? GetIndexedCondition() => Bound<TrophyParam>()?.Objectives.ElementAtOrDefault(Index);

    /// <summary>How far the player is with one of a mission's conditions, and how far it goes.</summary>
    private MissionCount? GetMissionCount()
    {
        if (ReadsBoundCondition) return Bound<TrophyObjectiveData>() is { } row ? new(row.Count, row.CountMax, IsTrust(row.Objective)) : null;
        if (GetIndexedCondition() is not { } objective) return null;
        // The counter runs parallel to the objectives, so Index serves both, and a count not yet
        // present reads as 0. The "!" holds because GetIndexedCondition found its objective in the
        // same bound mission.
        return new(Bound<TrophyParam>()!.GetTrophyCounter().Count.ElementAtOrDefault(Index), objective.RequiredCount, IsTrust(objective));
    }

    private static bool IsTrust(TrophyObjective objective) =>
        objective.type is TrophyConditionTypes.up_conceptcard_trust or TrophyConditionTypes.up_conceptcard_trust_target;

    private void ShowMissionCount()
    {
        // Must come before the count is looked up, because such a mission hides the parent even if
        // it has a count. Bound rows skip this test.
        if (!ReadsBoundCondition && Bound<TrophyParam>()?.IsVideoAd() == true) HideParent();
        else if (GetMissionCount() is not { } count) ResetToDefault();
        else ShowCount(count);
    }

    private void ShowCount(MissionCount count)
    {
        // Progress is capped at the goal. For trust, 1234 of 2000 is written as 12.3, while the
        // slider gets whole numbers, 12 of 20, since the integer division drops the rest.
        int now = Math.Min(count.Now, count.Most), scale = count.IsTrust ? Hundredths : 1;
        WriteCount(count, now);
        SetSliderValue(now / scale, count.Most / scale);
    }

    /// <summary>
    /// The state needs a mission, and IsShowBadge must agree, before the kind is looked at. A daily
    /// mission needs at least one objective that counts: any that is not about stamina, or a
    /// stamina one whose hours include the server's present hour, unless the mission's name
    /// contains DAILY_GLAP.
    /// </summary>
    private static bool EarnsBadge(TrophyState state, TrophyBadgeInstanceTypes kind) => state.Param is { } trophy && trophy.IsShowBadge(state) && kind switch
    {
        TrophyBadgeInstanceTypes.Any => true,
        TrophyBadgeInstanceTypes.Normal => !trophy.IsDaily,
        TrophyBadgeInstanceTypes.Daily => trophy.IsDaily && Array.Exists(trophy.Objectives, objective =>
            objective.type != TrophyConditionTypes.stamina ||
            (PlayerData.IsWithin(objective.sval_base, TimeManager.ServerTime.Hour) && !trophy.iname.Contains("DAILY_GLAP"))),
        _ => false,
    };

    private void WriteCount(MissionCount count, int value)
    {
        // The cast to float keeps the fraction that an integer division would lose. The culture
        // setting decides the decimal sign.
        if (count.IsTrust) SetTextValue(((float)value / Hundredths).ToString("0.0", GameUtility.CultureSetting));
        else SetTextValue(value);
    }

    /// <summary>Trust is counted in hundredths and shown with one digit of them.</summary>
    private sealed record MissionCount(int Now, int Most, bool IsTrust);
}
