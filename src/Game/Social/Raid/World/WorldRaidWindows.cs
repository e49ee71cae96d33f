namespace VIDA;

/// <summary>Who has hurt each boss most, and what each place will get. It opens at the chosen one.</summary>
[Pin(PIN_OUT_LOAD, "Load", PinTypes.Output, 101)]
public class WorldRaidRankingWindow : Screen
{
    public const int PIN_OUT_LOAD = 101;

    public WorldRaidRankingContentNode? Template, Own;

    /// <summary>One for each boss of the week.</summary>
    public Toggle[] Tabs = [];

    private int mTab = -1;

    private static List<WorldRaidParam.BossInfo> Bosses => WorldRaidManager.GetCurrentWorldRaidParam()?.BossInfoList ?? [];

    public void SetRankingData(ReqWorldRaidRanking.Response page)
    {
        Template.Repeat(page.worldraid_ranking, static (row, line) => row.Setup(line));
        Own.OrNull()?.Setup(page.my_info);
    }

    protected override void Start()
    {
        foreach (var (i, tab) in Tabs.Index())
        {
            GameUtility.SetGameObjectActive(tab, i < Bosses.Count);
            foreach (var name in tab.GameObject.AllInChildren<Label>(inactive: true)) name.Text = Bosses.ElementAtOrDefault(i)?.BossParam?.Name ?? "";
            tab.IsOn = Bosses.ElementAtOrDefault(i)?.BossId == WorldRaidManager.BossIname;
        }
    }

    protected override void Update()
    {
        int wanted = Array.FindIndex(Tabs, static tab => tab.IsOn);
        if (wanted < 0 || wanted == mTab) return;
        mTab = wanted;
        WorldRaidManager.RankedBoss = Bosses.ElementAtOrDefault(mTab)?.BossId;
        Fire(PIN_OUT_LOAD);
    }
}

public class WorldRaidRankingContentNode : Component
{
    public Label? Rank, Player, Score;
    public GameObject? Face, RewardTemplate;

    public void Setup(JSON_WorldRaidRankingData line)
    {
        GameUtility.SetText(Rank, line.rank > 0 ? $"{line.rank}" : LocalizedText.Get("sys.WORLDRAID_BOSS_RANKING_NULL"));
        GameUtility.SetText(Player, line.name);
        GameUtility.SetText(Score, Written.Number(line.score));
        Face.Show(GameManager.Instance.GetUnitParam(line.unit.iname));
        var band = WorldRaidManager.GetBossInfo(WorldRaidManager.RankedBoss)?.RankRewardParam?.RewardList.Find(band => band.RankBegin <= line.rank && line.rank <= band.RankEnd);
        foreach (var reward in band?.RewardParam?.RewardList ?? []) RewardTemplate!.AddCopy(GiftRecieveItemData.Of((RaidRewardType)reward.ItemType, reward.ItemIname, reward.ItemNum));
    }
}

/// <summary>After a battle: the damage done, and what has fallen off the boss.</summary>
public class WorldRaidResult : Component
{
    public GameObject? Won, LastAttack, RewardTemplate;

    /// <summary>Shown instead of the damage when the raid ended meanwhile, so that the battle counts for nothing.</summary>
    public GameObject? Over;
    public WorldRaidBossIcon? Boss;
    public DamageCounter? Damage, TotalDamage;

    protected override void Start()
    {
        if (GameManager.Instance.RecentWorldRaidBtlEndParam is not { boss_info: { } boss } end) return;
        bool isOver = WorldRaidManager.GetCurrentWorldRaidParam()?.Iname != GlobalVars.CurrentWorldRaidIname.Get();
        GameUtility.SetGameObjectActive(Over, isOver);
        if (isOver)
        {
            foreach (var part in new[] { Won, LastAttack, Boss.OrNull()?.GameObject }) GameUtility.SetGameObjectActive(part, false);
            return;
        }
        var unit = SceneBattle.Instance!.Battle!.Enemys?.Find(static unit => unit.IsRaidBoss);
        long left = unit is null ? 0 : unit.GetCurrentHP() - unit.OverKillDamage;
        Boss.OrNull()?.Setup(boss);
        GameUtility.SetGameObjectActive(Won, boss.current_hp <= 0);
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
        UnitData?[] rested = [.. team.Units.Select(static unit => unit is null || WorldRaidManager.HasFought(unit) ? null : unit)];
        int front = team.PartyData.MAX_MAINMEMBER;
        if (rested.Take(front).All(static unit => unit is null))
        {
            var others = Player.Units!.Where(unit => !WorldRaidManager.HasFought(unit) && !rested.Contains(unit));
            others.OrderByDescending(static unit => unit.CalcTotalParameter()).Take(front).ToArray().CopyTo(rested, 0);
        }
        team.SetUnits(rested);
    }
}
