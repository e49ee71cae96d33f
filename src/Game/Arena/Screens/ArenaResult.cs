namespace VIDA;

/// <summary>How a battle in the arena ended, and where the player stands now.</summary>
public class ArenaResult : Component
{
    public GameObject? Won, Lost, Climbed;
    public Label? RankBefore, RankAfter, Gold, Exp;

    protected override void Start()
    {
        bool won = GlobalVars.LastQuestResult.Get() == BattleCore.QuestResult.Win;
        GameUtility.SetGameObjectActive(Won, won);
        GameUtility.SetGameObjectActive(Lost, !won);
        if (GlobalVars.ResultArenaBattleResponse is not { } result) return;
        int before = GameManager.Instance.Player.ArenaRank;
        GameUtility.SetGameObjectActive(Climbed, result.new_rank != before);
        RankBefore.SetNumber(before);
        RankAfter.SetNumber(result.new_rank);
        Gold.SetNumber(result.got_gold);
        Exp.SetNumber(result.got_pexp);
    }
}

/// <summary>The new rank beside the best so far, and what it has earned.</summary>
public class ArenaRankUpWindow : Component
{
    public Label? OldRank, NewRank, DeltaRank;

    protected override void Start()
    {
        if (SceneBattle.Instance.OrNull() is not { } scene || GlobalVars.ResultArenaBattleResponse is not { } result) return;
        GameObject.Show(new RewardData { ArenaMedal = result.reward_info.arenacoin, Coin = result.reward_info.coin });
        OldRank.SetNumber(GameManager.Instance.Player.ArenaRankBest);
        NewRank.SetNumber(result.new_rank);
        DeltaRank.SetNumber(scene.CalcArenaRankDelta());
        DeltaRank.OrNull()?.Enabled = scene.CalcArenaRankDelta() > 0;
        GameObject.InChildren<RewardWindow>()?.Refresh();
    }
}
