namespace VIDA;

// What there can be to say. While no list is on screen, nothing is kept.
public partial class NotifyList
{
    /// <summary>The last word on missions, which may still tell of more, and of how many it tells.</summary>
    private (NotifyListItem? Note, int Count) mMissions;

    public static void Push(string msg) => Push(static list => list.Item_Generic, msg);

    public static void PushQuestSupport(int count, int gold) =>
        Push(static list => list.Item_QuestSupport, LocalizedText.Get("sys.NOTIFY_SUPPORT", count, Written.Number(gold)));

    public static void PushContentsUnlock(UnlockParam unlock)
    {
        if (unlock.UnlockTarget != UnlockTargets.Tower && unlock.GetName() is { } name) Push(static list => list.Item_ContentsUnlock, LocalizedText.Get("sys.NOTIFY_CONTENTSUNLOCK", name));
    }

    public static void PushLoginBonus(ItemData item) => Push(static list => list.Item_LoginBonus, LocalizedText.Get("sys.LOGBO_TODAY", item.Param?.name));

    public static void PushDailyTrophy(TrophyParam? trophy)
    {
        if (trophy is { mDisableNotify: false }) PushMission(static list => list.Item_DailyMission, trophy);
    }

    public static void PushTrophy(TrophyParam? trophy)
    {
        if (trophy is { mDisableNotify: false } && !trophy.ContainsCondition(TrophyConditionTypes.logincount))
            PushMission(static list => list.Item_Mission, trophy);
    }

    public static void PushAward(TrophyParam? trophy)
    {
        if (trophy is not { mDisableNotify: false } || !mInstance) return;
        foreach (var reward in trophy.Items ?? [])
        {
            if (GameManager.Instance.MasterParam.GetAwardParam(reward.iname) is { } award) Push(static list => list.Item_Award, LocalizedText.Get("sys.AWARD_GET", award.name));
            else DebugUtility.LogError($"Not found trophy award. iname is [ {reward.iname} ]");
        }
    }

    public static void PushMultiInvitation(string? caller = null) =>
        Push(static list => list.Item_MultiInvitation, caller is null ? LocalizedText.Get("sys.MULTIINVITATION_NOTIFY") : LocalizedText.Get("sys.MULTIINVITATION_FROM", caller));

    public static void PushQuestUnlocked(QuestParam? quest)
    {
        if (quest is not null) Push(LocalizedText.Get("sys.COMBAT_POWER_QUEST_UNLOCK", quest.name));
    }

    public static void PushAreaUnlocked(ChapterParam? area)
    {
        if (area is not null) Push(LocalizedText.Get("sys.COMBAT_POWER_QUEST_UNLOCK", area.name));
    }

    /// <summary>Missions that are done while the last word on any still waits join it.</summary>
    private static void PushMission(Func<NotifyList, NotifyListItem?> template, TrophyParam trophy)
    {
        if (mInstance.OrNull() is not { } list) return;
        if (list.mMissions.Note.OrNull() is { } waiting && list.mQueue.Contains(waiting))
        {
            waiting.Message.Text = LocalizedText.Get("sys.TRPYCOMP_MANY", ++list.mMissions.Count);
            return;
        }
        list.mMissions = (Push(template, LocalizedText.Get("sys.TRPYCOMP", trophy.Name)), 1);
    }

    private static NotifyListItem? Push(Func<NotifyList, NotifyListItem?> template, string message)
    {
        if (mInstance.OrNull() is not { } list || template(list).OrNull() is not { } model) return null;
        var item = Objects.Copy(model);
        item.Message.Text = message;
        list.Push(item);
        return item;
    }
}
