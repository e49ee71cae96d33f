namespace VIDA;

/// <summary>What a rise of the player's level changed.</summary>
public class PlayerLevelUpInfo
{
    public int LevelPrev, LevelNext;
    public int StaminaNext, StaminaMaxPrev, StaminaMaxNext;
    public int MaxFriendNumPrev, MaxFriendNumNext;
    public string[] UnlockInfo = [];
}

/// <summary>Tells after a quest what the player's new level brought.</summary>
public class PlayerLevelUpList : Component
{
    public GameObject? Level;
    public GameObject? StaminaCurrent;
    public GameObject? StaminaMax;
    public GameObject? FriendSlotMax;

    /// <summary>A row for each feature that may have opened.</summary>
    public GameObject[] UnlockInfo = [];

    /// <summary>Says what opens next, and at which level.</summary>
    public Label? Ahead;

    protected override void Start()
    {
        var game = GameManager.Instance;
        int before = PlayerData.CalcLevelFromExp(GlobalVars.PlayerExpOld), now = PlayerData.CalcLevelFromExp(GlobalVars.PlayerExpNew);
        var (old, fresh) = (game.MasterParam.GetPlayerParam(before), game.MasterParam.GetPlayerParam(now));
        List<(int Level, string Name)> unlocks =
        [
            .. (game.MasterParam.Unlocks ?? [])
                .Where(unlock => unlock.UnlockTarget != UnlockTargets.Tower && unlock.VipRank <= game.Player.VipRank && unlock.PlayerLevel > before && unlock.GetName() is not null)
                .OrderBy(static unlock => unlock.PlayerLevel)
                .Select(static unlock => (unlock.PlayerLevel, unlock.GetName()!)),
        ];
        var info = new PlayerLevelUpInfo
        {
            LevelPrev = before,
            LevelNext = now,
            StaminaNext = game.Player.Stamina,
            StaminaMaxPrev = old?.pt ?? 0,
            StaminaMaxNext = fresh?.pt ?? 0,
            MaxFriendNumPrev = old?.fcap ?? 0,
            MaxFriendNumNext = fresh?.fcap ?? 0,
            UnlockInfo = [.. unlocks.Where(entry => entry.Level <= now).Select(static entry => entry.Name)],
        };
        var ahead = unlocks.Where(entry => entry.Level > now).GroupBy(static entry => entry.Level).FirstOrDefault();
        GameUtility.SetText(Ahead, ahead is null ? "" : LocalizedText.Get("sys.LEVEL_AHEAD", ahead.Key, string.Join(", ", ahead.Select(static entry => entry.Name))));
        GameUtility.SetGameObjectActive(StaminaMax, info.StaminaMaxPrev != info.StaminaMaxNext);
        GameUtility.SetGameObjectActive(FriendSlotMax, info.MaxFriendNumPrev != info.MaxFriendNumNext);
        for (int i = 0; i < UnlockInfo.Length; i++) GameUtility.SetGameObjectActive(UnlockInfo[i], i < info.UnlockInfo.Length);
        DataSource.Bind(GameObject, info);
        GameParameter.UpdateAll(GameObject);
        AnalyticsManager.TrackPlayerLevelUp(before, now);
        game.Player.OnPlayerLevelChange(now - before);
    }
}

/// <summary>Whether the last quest raised the player's level.</summary>
[Pin(PIN_IN_CHECK, "実行", PinTypes.Input, 0)]
[Pin(PIN_OUT_RISEN, "レベルアップした", PinTypes.Output, 1)]
[Pin(PIN_OUT_SAME_LEVEL, "レベルアップしなかった", PinTypes.Output, 2)]
public class FlowNode_PlayerLevelUp : FlowNode
{
    public const int PIN_IN_CHECK = 0, PIN_OUT_RISEN = 1, PIN_OUT_SAME_LEVEL = 2;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_CHECK) return;
        ActivateOutputLinks(PlayerData.CalcLevelFromExp(GlobalVars.PlayerExpOld) == PlayerData.CalcLevelFromExp(GlobalVars.PlayerExpNew) ? PIN_OUT_SAME_LEVEL : PIN_OUT_RISEN);
    }
}

/// <summary>Compares the player's level with a fixed one.</summary>
[Pin(PIN_IN_COMP, "Comp(指定したレベルに対して)", PinTypes.Input, PIN_IN_COMP)]
[Pin(PIN_OUT_UPPER, "Upper", PinTypes.Output, PIN_OUT_UPPER)]
[Pin(PIN_OUT_EQUAL, "Equal", PinTypes.Output, PIN_OUT_EQUAL)]
[Pin(PIN_OUT_LOWER, "Lower", PinTypes.Output, PIN_OUT_LOWER)]
public class FlowNode_CompPlayerLevel : FlowNode
{
    private const int PIN_IN_COMP = 1;
    private const int PIN_OUT_UPPER = 111;
    private const int PIN_OUT_EQUAL = 112;
    private const int PIN_OUT_LOWER = 113;

    public int mCompPlayerLevel;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_COMP) return;
        int level = GameManager.Instance.Player.Lv;
        ActivateOutputLinks(level > mCompPlayerLevel ? PIN_OUT_UPPER : level < mCompPlayerLevel ? PIN_OUT_LOWER : PIN_OUT_EQUAL);
    }
}
