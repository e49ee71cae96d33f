namespace VIDA;

/// <summary>After a battle: the damage done, and what has fallen off the boss.</summary>
public class WorldRaidBattleResult : Component
{
    public GameObject? Won, LastAttack, RewardTemplate;

    /// <summary>The word for a boss that still stands.</summary>
    public GameObject? Struck;

    /// <summary>Shown instead of the damage when the raid ended meanwhile, so that the battle counts for nothing.</summary>
    public GameObject? Over;
    public WorldRaidBossIcon? Boss;
    public DamageCounter? Damage, TotalDamage;

    protected override void Start()
    {
        if (GameManager.Instance.RecentWorldRaidBtlEndParam is not { boss_info: { } boss } end) return;
        bool isOver = WorldRaidManager.GetCurrentWorldRaidParam()?.Iname != GlobalVars.CurrentWorldRaidIname.Get() || !WorldRaidManager.IsWithinChallenge();
        GameUtility.SetGameObjectActive(Over, isOver);
        if (isOver)
        {
            foreach (var part in new[] { Won, Struck, LastAttack, Boss.OrNull()?.GameObject }) GameUtility.SetGameObjectActive(part, false);
            return;
        }
        var unit = SceneBattle.Instance!.Battle!.Enemys?.Find(static unit => unit.IsRaidBoss);
        long left = unit is null ? 0 : unit.GetCurrentHP() - unit.OverKillDamage;
        Boss.OrNull()?.Setup(boss);
        GameUtility.SetGameObjectActive(Won, boss.current_hp <= 0);
        GameUtility.SetGameObjectActive(Struck, boss.current_hp > 0);
        GameUtility.SetGameObjectActive(LastAttack, end.reward?.last_attack is { Length: > 0 });
        Damage.OrNull()?.Play(GlobalVars.CurrentWorldRaidBossHP.Get() - left, () => TotalDamage.OrNull()?.Play(end.total_damage));
        foreach (var same in (end.reward?.last_attack ?? []).Concat(end.reward?.drop_lottery ?? []).GroupBy(static reward => (reward.item_type, reward.item_iname)))
            RewardTemplate!.AddCopy(GiftRecieveItemData.Of((RaidRewardType)same.Key.item_type, same.Key.item_iname, same.Sum(static reward => reward.item_num)));
    }
}

/// <summary>Those who have fought the boss already make room. Only when nobody is left in front does the window choose others.</summary>
public class WorldRaidPartyWindow : PartyWindow2
{
    protected override void LoadTeam(EditPartyTypes type)
    {
        base.LoadTeam(type);
        var team = CurrentParty!;
        UnitData?[] rested = [.. team.Units.Select(static unit => unit is null || WorldRaidBossManager.HasFought(unit) ? null : unit)];
        int front = team.PartyData.MAX_MAINMEMBER;
        if (rested.Take(front).All(static unit => unit is null))
        {
            var others = Player.Units!.Where(unit => !WorldRaidBossManager.HasFought(unit) && !rested.Contains(unit));
            others.OrderByDescending(static unit => unit.CalcTotalParameter()).Take(front).ToArray().CopyTo(rested, 0);
        }
        team.SetUnits(rested);
    }
}
