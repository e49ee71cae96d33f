/*
 * Keeps the tallies of gold and treasure and brings numbers to the counters of the battle display.
 * A counter is looked up anew by the ID that mBattleUI holds, so nothing here keeps a reference
 * that could outlive the display. Most counts pass through SetCounter, which plays the effect only
 * when the number changes. Fallen foes and the progress of loading are reported from here too.
 */
namespace VIDA;

// Counters of the display, and what the party has picked up.
public partial class SceneBattle
{
    public int GoldCount { get; private set; }
    /// <summary>
    /// Rises apart from DispTreasureCount, so the two may differ until the display has been told of
    /// each find.
    /// </summary>
    public int TreasureCount { get; private set; }

    /// <summary>Those that the display counts already.</summary>
    public int DispTreasureCount { get; private set; }

    public void AddGoldCount(int num) => GoldCount += num;

    public void AddTreasureCount(int num) => TreasureCount += num;

    public void AddDispTreasureCount(int num) => DispTreasureCount += num;

    /// <summary>Takes up the count of a battle that goes on, which the display shows at once.</summary>
    public void RestoreTreasureCount(int num)
    {
        // Both are set, not added to, so after a restored count of 3 nothing is left for the
        // display to catch up on. This has to come before the refresh below, which would otherwise
        // show the old number.
        TreasureCount = DispTreasureCount = num;
        foreach (string counter in new[] { DropGoldEffect.GOLD_OBJECT_NAME, DropItemEffect.TREASURE_OBJECT_NAME })
            if (GameObjectID.FindGameObject(counter) is { } shown) GameParameter.UpdateAll(shown);
    }

    public void ArenaActionCountEnable(bool enable) => ShowCounter(mBattleUI.OrNull()?.ArenaActionCountID, enable);

    public void ArenaActionCountSet(uint count) => SetCounter(Counter(mBattleUI.OrNull()?.ArenaActionCountID), count);

    public void RankingQuestActionCountEnable(bool enable) => ShowCounter(mBattleUI.OrNull()?.RankingQuestActionCountID, enable);

    public void RankingQuestActionCountSet(uint count)
    {
        // This counter has a type of its own, so the checks of SetCounter are repeated here: a
        // missing counter or an unchanged number ends the call without an effect.
        if (GameObjectID.FindGameObject<RankingQuestActionCount>(mBattleUI.OrNull()?.RankingQuestActionCountID) is not { } counter) return;
        if (counter.ActionCount == count) return;
        counter.ActionCount = count;
        counter.PlayEffect();
    }

    public void RemainingActionCountEnable(bool pc_enable, bool ec_enable)
    {
        ShowCounter(mBattleUI.OrNull()?.PlayerActionCountID, pc_enable);
        ShowCounter(mBattleUI.OrNull()?.EnemyActionCountID, ec_enable);
    }

    public void RemainingActionCountSet(uint pc_count, uint ec_count)
    {
        SetShown(Counter(mBattleUI.OrNull()?.PlayerActionCountID), pc_count);
        SetShown(Counter(mBattleUI.OrNull()?.EnemyActionCountID), ec_count);

        static void SetShown(ArenaActionCount? counter, uint count)
        {
            // A counter that is hidden or disabled keeps its old number, and the new one isn't
            // stored for later. So RemainingActionCountEnable has to come before the count is set.
            if (counter is { Enabled: true, GameObject.ActiveInHierarchy: true }) SetCounter(counter, count);
        }
    }

    private void TellActionsLeft()
    {
        // The condition for winning feeds the player's counter, the one for losing the enemy's.
        // Without a current map both stay as they are.
        if (Core.CurrentMap is { } map)
            RemainingActionCountSet((uint)Core.GetShownActionCount(map.WinMonitorCondition), (uint)Core.GetShownActionCount(map.LoseMonitorCondition));
    }

    /// <summary>Foes that fall count for the player's missions, except in a tutorial.</summary>
    public void OnUnitDeath(Unit unit)
    {
        // Without a quest the type is null, which differs from Tutorial, so the kill still counts.
        if (unit.Side == EUnitSide.Enemy && mCurrentQuest?.type != QuestTypes.Tutorial)
            GameManager.Instance.Player.OnEnemyKill(unit.UnitParam.iname, 1);
    }

    /// <summary>
    /// The three parts are added and halved: 0.5, 0.5 and 0 give 0.5, and a sum of 2 gives 1.
    /// </summary>
    public void UpdateLoadProgress() =>
        ProgressWindow.SetLoadProgress((mLoadProgress_UI + mLoadProgress_Scene + mLoadProgress_Animation) * 0.5f);

    private static ArenaActionCount? Counter(string? id) => GameObjectID.FindGameObject<ArenaActionCount>(id);

    private static void ShowCounter(string? id, bool show) => GameUtility.SetGameObjectActive(GameObjectID.FindGameObject(id), show);

    private static void SetCounter(ArenaActionCount? counter, uint count)
    {
        // Setting 5 over 5 does nothing; setting 4 over 5 stores the 4 first and then plays the
        // effect.
        if (counter is null || counter.ActionCount == count) return;
        counter.ActionCount = count;
        counter.PlayEffect();
    }
}
