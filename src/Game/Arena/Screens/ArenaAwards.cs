namespace VIDA;

/// <summary>What the arena has paid overnight.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input)]
public abstract class ArenaAwardPanel : Screen
{
    public const int PIN_IN_REFRESH = 0;

    public override void Activated(int pinID)
    {
        if (GlobalVars.ArenaAward is not { } award || Tell(award) is not { } reward) return;
        GameObject.Show(reward.ToRewardData());
        GameObject.InChildren<RewardWindow>()?.Refresh();
    }

    /// <summary>Says what it is for, and answers what there is for it.</summary>
    protected abstract Json_ArenaRewardInfo? Tell(Json_ArenaAward award);
}

/// <summary>For the player's place on the ladder.</summary>
public class MultiPlayVersusRanking : ArenaAwardPanel
{
    public Label? RankText, BestRankText;

    protected override Json_ArenaRewardInfo? Tell(Json_ArenaAward award)
    {
        GameUtility.SetText(RankText, LocalizedText.Get("sys.ARENA_AWARD_RANK", award.rank));
        GameUtility.SetText(BestRankText, LocalizedText.Get("sys.ARENA_AWARD_BEST", award.rank_best));
        return award.reward?.rank;
    }
}

/// <summary>For challengers who were sent home.</summary>
public class MultiPlayVersusDefenseTimes : ArenaAwardPanel
{
    public Label? DefenseCountText;

    protected override Json_ArenaRewardInfo? Tell(Json_ArenaAward award)
    {
        GameUtility.SetText(DefenseCountText, LocalizedText.Get("sys.MULTI_VERSUS_DEFENSE_COUNT", award.defense_count));
        return award.reward?.defense;
    }
}
