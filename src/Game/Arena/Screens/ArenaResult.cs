/*
 * Shows the outcome of an arena battle from GlobalVars and the battle's stored response.
 * ArenaResult tells win from loss and compares the ranks; ArenaRankUpWindow adds the best rank and
 * the medals and coins. Both read the old ranks from the Player, so they must start before the new
 * rank is written there.
 */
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
        // Win or loss is already on show; without a response only ranks and earnings are left out.
        if (GlobalVars.ResultArenaBattleResponse is not { } result) return;
        int before = GameManager.Instance.Player.ArenaRank;
        GameUtility.SetGameObjectActive(Climbed, result.new_rank != before);
        GameUtility.SetText(RankBefore, before);
        GameUtility.SetText(RankAfter, result.new_rank);
        GameUtility.SetText(Gold, result.got_gold);
        GameUtility.SetText(Exp, result.got_pexp);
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
        GameUtility.SetText(OldRank, GameManager.Instance.Player.ArenaRankBest);
        GameUtility.SetText(NewRank, result.new_rank);
        GameUtility.SetText(DeltaRank, scene.CalcArenaRankDelta());
        // The difference is visible only when it is above zero.
        DeltaRank.OrNull()?.Enabled = scene.CalcArenaRankDelta() > 0;
        GameObject.InChildren<RewardWindow>()?.Refresh();
    }
}
