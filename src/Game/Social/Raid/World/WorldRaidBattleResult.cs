/*
 * Shows the outcome of a world raid battle from the result kept in GameManager. Start stops early
 * without boss data or when the raid is over; otherwise it builds the reward icons, hides them and
 * starts AttackDamage. The end of that starts TotalDamage, whose end starts DisplayReward to
 * reveal the icons in turn. OnSkip ends both counters and sets mIsSkipped, which makes
 * DisplayReward drop its waits and the swelling.
 */
using System.Collections;

namespace VIDA;

/// <summary>After a battle: the damage done, then the player's sum, then what has fallen off the boss, one thing after the other.</summary>
public class WorldRaidBattleResult : Component
{
    private const float NEXT_ITEM_SECOND = 0.2f;

    public GameObject? Won, LastAttack, RewardIconBase;

    /// <summary>The word for a boss that still stands.</summary>
    public GameObject? Struck;

    /// <summary>Shown instead of the damage when the raid ended meanwhile, so that the battle counts for nothing.</summary>
    public GameObject? Over;
    public WorldRaidBossIcon? Boss;
    public DamageCounter? AttackDamage, TotalDamage;
    private readonly List<GameObject> mRewardIconList = [];
    private bool mIsSkipped;

    /// <summary>Shows all at once.</summary>
    public void OnSkip()
    {
        // Set first, because ending TotalDamage starts DisplayReward, which must find the flag
        // already there. AttackDamage goes before TotalDamage, since its end is what starts the
        // second counter.
        mIsSkipped = true;
        AttackDamage.OrNull()?.Skip();
        TotalDamage.OrNull()?.Skip();
    }

    protected override void Start()
    {
        if (GameManager.Instance.RecentWorldRaidBtlEndParam is not { boss_info: { } json } end) return;
        // The battle counts for nothing if the current raid isn't the one fought, or if its time
        // for challenges has passed.
        bool isOver = WorldRaidManager.GetCurrentWorldRaidParam()?.Iname != GlobalVars.CurrentWorldRaidIname.Get() || !WorldRaidManager.IsWithinChallenge();
        GameUtility.SetGameObjectActive(Over, isOver);
        if (isOver)
        {
            foreach (var part in new[] { Won, Struck, LastAttack, Boss.OrNull()?.GameObject }) GameUtility.SetGameObjectActive(part, false);
            return;
        }
        var boss = new WorldRaidBossData();
        boss.Deserialize(json);
        Boss.OrNull()?.SetUp(boss);
        GameUtility.SetGameObjectActive(Won, boss.IsBeaten);
        GameUtility.SetGameObjectActive(Struck, !boss.IsBeaten);
        GameUtility.SetGameObjectActive(LastAttack, end.reward?.last_attack is { Length: > 0 });
        // Rewards of the same type and name share one icon: 2 from the last attack and 3 from the
        // drops show as 5.
        foreach (var same in (end.reward?.last_attack ?? []).Concat(end.reward?.drop_lottery ?? []).GroupBy(static reward => (reward.item_type, reward.item_iname)))
            mRewardIconList.Add(RewardIconBase!.AddCopy(GiftRecieveItemData.Of((RaidRewardType)same.Key.item_type, same.Key.item_iname, same.Sum(static reward => reward.item_num))));
        foreach (var icon in mRewardIconList) icon.SetActive(false);

        var unit = SceneBattle.Instance!.Battle!.Enemys?.Find(static unit => unit.IsRaidBoss);
        // Overkill takes this below 0, so the damage shown can exceed the HP that the boss had.
        long left = unit is null ? 0 : unit.GetCurrentHP() - unit.OverKillDamage;
        AttackDamage.OrNull()?.Play(GlobalVars.CurrentWorldRaidBossHP.Get() - left, () => TotalDamage.OrNull()?.Play(end.total_damage, () => StartTask(DisplayReward())));
    }

    private IEnumerator DisplayReward()
    {
        foreach (var icon in mRewardIconList)
        {
            for (float waited = 0; waited < NEXT_ITEM_SECOND && !mIsSkipped; waited += Clock.Delta) yield return null;
            icon.SetActive(true);
            if (!mIsSkipped) StartTask(Anim(icon.Transform));
        }
    }

    /// <summary>It swells, and settles.</summary>
    private static IEnumerator Anim(Transform icon)
    {
        for (int frame = 1; frame <= 10; frame++)
        {
            // Counted in frames, not seconds: frames 1 to 3 grow from about 0.97 to 1.1, and
            // frames 4 to 10 shrink back to 1.
            icon.LocalScale = Vector3.One * (frame <= 3 ? 0.9f + 0.2f * frame / 3 : 1.1f - 0.1f * (frame - 3) / 7);
            yield return null;
        }
    }
}
