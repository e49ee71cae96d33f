namespace VIDA;

/// <summary>Who has hurt the chosen boss most, and what each place will get.</summary>
public class WorldRaidRankingWindow : Component
{
    public WorldRaidRankingContentNode? Template, Own;

    public void SetRankingData(ReqWorldRaidRanking.Response page)
    {
        Template.Repeat(page.worldraid_ranking, static (row, line) => row.Setup(line));
        Own.OrNull()?.Setup(page.my_info);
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
        var band = WorldRaidManager.GetBossInfo(WorldRaidManager.BossIname)?.RankRewardParam?.RewardList.Find(band => band.RankBegin <= line.rank && line.rank <= band.RankEnd);
        foreach (var reward in band?.RewardParam?.RewardList ?? []) RewardTemplate!.AddCopy(GiftRecieveItemData.Of((RaidRewardType)reward.ItemType, reward.ItemIname, reward.ItemNum));
    }
}

/// <summary>After a battle: the damage done, and what has fallen off the boss.</summary>
public class WorldRaidResult : Component
{
    public GameObject? Won, LastAttack, RewardTemplate;
    public WorldRaidBossIcon? Boss;
    public DamageCounter? Damage, TotalDamage;

    protected override void Start()
    {
        if (GameManager.Instance.RecentWorldRaidBtlEndParam is not { boss_info: { } boss } end) return;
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
