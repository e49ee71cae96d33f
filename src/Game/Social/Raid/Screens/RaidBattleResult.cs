/*
 * Shows the outcome of a raid battle and supplies the counter that runs its numbers. Start works
 * out what the boss has left, fills both reward lists and plays Attack; the end of Attack starts
 * Total, and the end of Total reveals RewardObject. DamageCounter settles one digit per interval
 * in Update. A finished run and a skipped one both go through End, which calls the callback.
 */
namespace VIDA;

/// <summary>What a battle did to a boss: the damage runs up, then the player's sum, then what both have earned shows.</summary>
public class RaidBattleResult : GuildScreen
{
    public Label Title;
    public DamageCounter Attack, Total;
    public GameObject RewardObject, Reward, Coming;

    public void OnLeave() => SceneBattle.Instance!.ExitRequest = SceneBattle.ExitRequests.End;

    /// <summary>Shows all at once.</summary>
    public void OnSkip()
    {
        // The order matters: ending Attack starts Total through the callback, so Total is already
        // counting when its own skip comes.
        Attack.Skip();
        Total.Skip();
    }

    protected override void Start()
    {
        if (Master.GetRaidBoss(GlobalVars.CurrentRaidBossId) is not { } boss) return;
        var (result, unit) = (Hub.RaidBtlEndParam, SceneBattle.Instance.OrNull()?.Battle?.Enemys?.Find(static unit => unit.IsRaidBoss));
        // Overkill takes this below 0 and so adds to the damage: 1000 HP before, 0 now and 200
        // overkill give -200 left and 1200 damage. Without a boss unit, nothing counts as left.
        int left = unit is null ? 0 : (int)unit.CurrentStatus.param.hp - unit.OverKillDamage;
        DataSource.Bind(GameObject, boss);
        DataSource.Bind(GameObject, Master.GetUnitParam(boss.UnitIName));
        Title.Text = LocalizedText.Get(result.is_timeover != 0 ? "sys.RAID_RESULT_GONE" : left <= 0 ? "sys.GUILDRAID_RESULT_BEATEN" : "sys.GUILDRAID_RESULT_STANDING");
        Reward.ShowRewards((result.raid_battle_reward ?? []).Select(static gift =>
            gift.gold > 0 ? (RaidRewardType.Gold, "", gift.gold) : gift.coin > 0 ? (RaidRewardType.Coin, "", gift.coin) : (RaidRewardType.Item, gift.iname, gift.num)));
        Coming.ShowRewards((result.damage_ratio_reward_ids ?? []).Concat(result.damage_amount_reward_ids ?? []).SelectMany(static set => Master.GetRaidRewardList(set))
            .Select(static reward => (reward.Type, reward.IName, reward.Num)));
        RewardObject.SetActive(false);
        Attack.Play(Math.Max(GlobalVars.CurrentRaidBossHP - left, 0), () => Total.Play(result.total_damage, () => RewardObject.SetActive(true)));
        UpdateWidgets();
    }
}

/// <summary>A number that is decided digit by digit, from the last one on. Those that are not decided yet spin.</summary>
public class DamageCounter : Component
{
    public Label Text;
    public float NextNumberSecond = 0.25f;
    public string DecideNumberSE = "SE_0001", FinishDecideNumberSE = "SE_0508";

    private string mNumber = "";
    private int mDecided;
    private float mCountupTime;
    private Action? mOnEnd;

    private bool IsCounting => mDecided < mNumber.Length;

    public void Play(long number, Action? onEnd = null)
    {
        (mNumber, mDecided, mCountupTime, mOnEnd) = ($"{Math.Max(number, 0)}", 0, 0, onEnd);
        Show();
    }

    public void Skip()
    {
        if (IsCounting) End();
    }

    protected override void Update()
    {
        if (!IsCounting) return;
        mCountupTime += Clock.Delta;
        if (mCountupTime >= NextNumberSecond)
        {
            mCountupTime = 0;
            if (++mDecided == mNumber.Length)
            {
                End();
                return;
            }
            MySound.Instance.PlaySEOneShot(DecideNumberSE);
        }
        Show();
    }

    private void End()
    {
        // Set before the callback runs, so that another Skip finds nothing to end.
        mDecided = mNumber.Length;
        Show();
        MySound.Instance.PlaySEOneShot(FinishDecideNumberSE);
        mOnEnd?.Invoke();
    }

    private void Show()
    {
        // One random digit from 0 to 8 stands for all the open ones: 1234 with two settled may
        // show as 734. The whole number is formatted once counting is over.
        string spinning = IsCounting ? $"{Random.Shared.Next(9)}" : "";
        GameUtility.SetText(Text, IsCounting ? spinning + mNumber[^mDecided..] : Written.Number(long.Parse(mNumber)));
    }
}
