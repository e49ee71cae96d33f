namespace VIDA;

// What there can be to say. While no list is on screen, nothing is kept.
public partial class NotifyList
{
    /// <summary>In seconds. Nobody reads faster.</summary>
    private const float Glance = 1;

    private readonly List<string> mNews = [], mMissions = [];
    private NotifyListItem? mTold;
    private float mToldAt;

    /// <summary>Says something about what the player is doing, wherever that is.</summary>
    public static void Push(string msg) => Push(static list => list.Item_Generic, msg);

    /// <summary>News wait until the player is at home, which tells all of them at once.</summary>
    public static void Tell(string news) => mInstance.OrNull()?.mNews.Add(news);

    public static void PushQuestSupport(int count, int gold) => Tell(LocalizedText.Get("sys.NOTIFY_SUPPORT", count, Written.Number(gold)));

    public static void PushContentsUnlock(UnlockParam unlock)
    {
        if (unlock.UnlockTarget != UnlockTargets.Tower && unlock.GetName() is { } name) Tell(LocalizedText.Get("sys.NOTIFY_CONTENTSUNLOCK", name));
    }

    public static void PushLoginBonus(ItemData item) => Tell(LocalizedText.Get("sys.LOGBO_TODAY", item.Param?.name));

    public static void PushDailyTrophy(TrophyParam? trophy)
    {
        if (trophy is { mDisableNotify: false }) mInstance.OrNull()?.mMissions.Add(trophy.Name);
    }

    public static void PushTrophy(TrophyParam? trophy)
    {
        if (trophy?.ContainsCondition(TrophyConditionTypes.logincount) == false) PushDailyTrophy(trophy);
    }

    public static void PushAward(TrophyParam? trophy)
    {
        if (trophy is not { mDisableNotify: false } || !mInstance) return;
        foreach (var reward in trophy.Items ?? [])
        {
            if (GameManager.Instance.MasterParam.GetAwardParam(reward.iname) is { } award) Tell(LocalizedText.Get("sys.AWARD_GET", award.name));
            else DebugUtility.LogError($"Not found trophy award. iname is [ {reward.iname} ]");
        }
    }

    public static void PushMultiInvitation(string? caller = null) =>
        Push(static list => list.Item_MultiInvitation, caller is null ? LocalizedText.Get("sys.MULTIINVITATION_NOTIFY") : LocalizedText.Get("sys.MULTIINVITATION_FROM", caller));

    public static void PushQuestUnlocked(QuestParam? quest)
    {
        if (quest is not null) Tell(LocalizedText.Get("sys.COMBAT_POWER_QUEST_UNLOCK", quest.name));
    }

    public static void PushAreaUnlocked(ChapterParam? area)
    {
        if (area is not null) Tell(LocalizedText.Get("sys.COMBAT_POWER_QUEST_UNLOCK", area.name));
    }

    private void TellNews()
    {
        if (mMissions.Count > 0) mNews.Add(mMissions is [var only] ? LocalizedText.Get("sys.TRPYCOMP", only) : LocalizedText.Get("sys.TRPYCOMP_MANY", mMissions.Count));
        Push(string.Join('\n', mNews));
        mNews.Clear();
        mMissions.Clear();
        if (mQueue.TryDequeue(out mTold)) Show(mTold);
        mToldAt = Clock.UnscaledNow;
    }

    /// <summary>News stay at home, and come again there if the player has only seen them flash by.</summary>
    private void Leave(NotifyListItem news)
    {
        if (Clock.UnscaledNow - mToldAt < Glance) mNews.Add(news.Message.Text);
        news.GameObject.SetActive(false);
        news.Lifetime = 0;
        mTold = null;
    }

    private static void Push(Func<NotifyList, NotifyListItem?> template, string message)
    {
        if (mInstance.OrNull() is not { } list || template(list).OrNull() is not { } model) return;
        var item = Objects.Copy(model);
        item.Message.Text = message;
        list.Push(item);
    }
}
