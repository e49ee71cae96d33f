namespace VIDA;

// What screens ask before they lead the player somewhere.
public partial class LevelLock
{
    /// <summary>Whether the feature is still closed to the player, who is then told why.</summary>
    /// <param name="isNamed">It says what is closed, to whoever hasn't knocked there.</param>
    public static bool ShowLockMessage(int playerLv, int playerVipRank, UnlockTargets target, bool isNamed = false) =>
        !GameManager.Instance.IsTutorial &&
        Array.Find(GameManager.Instance.MasterParam.Unlocks ?? [], unlock => unlock.UnlockTarget == target) is { } found &&
        ShowLockMessage(playerLv, found.PlayerLevel, playerVipRank, found.VipRank, found, isNamed ? found.GetName() : null);

    public static bool ShowLockMessage(int playerLv, int unlockLv, int playerVipRank, int unlockVipRank, UnlockParam? unlock, string? title = null)
    {
        string text;
        if (playerLv < unlockLv) text = LocalizedText.Get("sys.UNLOCK_REQLV", unlockLv);
        else if (playerVipRank < unlockVipRank) text = LocalizedText.Get("sys.UNLOCK_REQVIP", unlockVipRank);
        else if (Player.IsClearUnclockConditions_Quest(unlock?.ClearQuests)) return false;
        else text = CreateUnlockCondsText_Quest(unlock);
        if (text.Length > 0) UIUtility.SystemMessage(title ?? "", text, null);
        return true;
    }

    public static string CreateUnlockCondsText_Quest(UnlockParam? unlock)
    {
        if (unlock is null || !unlock.IsExistConds_ClearQuest()) return "";
        string quests = string.IsNullOrEmpty(unlock.OverWriteQuestText)
            ? string.Join('\n', unlock.ClearQuests!.Select(GameManager.Instance.FindQuest).OfType<QuestParam>()
                .Select(static quest => LocalizedText.Get("sys.UNLOCK_COND_QUEST_NAME", quest.title, quest.name)))
            : unlock.OverWriteQuestText;
        return LocalizedText.Get("sys.UNLOCK_COND_QUEST", quests);
    }

    /// <summary>The feature that a quest belongs to.</summary>
    public static UnlockTargets GetTargetByQuestId(string? quest_iname, UnlockTargets default_target) => GameManager.Instance.FindQuest(quest_iname) switch
    {
        { type: QuestTypes.Multi or QuestTypes.MultiGps } => UnlockTargets.MultiPlay,
        { type: QuestTypes.Event, world: SectionParam.SEISEKI_SECTION_INAME } => UnlockTargets.SeisekiQuest,
        { type: QuestTypes.Event, world: SectionParam.BABEL_SECTION_INAME } => UnlockTargets.BabelQuest,
        { type: QuestTypes.Event } => UnlockTargets.EventQuest,
        { type: QuestTypes.Character } => UnlockTargets.CharacterQuest,
        { type: QuestTypes.DragonGod } => UnlockTargets.DragonGod,
        { type: QuestTypes.PointEvent } => UnlockTargets.PointEvent,
        _ => default_target,
    };

    public static bool IsNeedCheckUnlockConds(QuestParam? quest) => quest is not null && (quest.IsPointQuest ||
        quest.type is QuestTypes.Multi or QuestTypes.Event or QuestTypes.Character or QuestTypes.MultiGps or QuestTypes.CombatPower);

    public static bool IsPlayableQuest(QuestParam? quest) =>
        !IsNeedCheckUnlockConds(quest) || Player.CheckUnlock(GetTargetByQuestId(quest!.iname, UnlockTargets.EventQuest));
}
