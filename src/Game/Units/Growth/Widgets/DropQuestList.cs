namespace VIDA;

/// <summary>The quests in which an item is found. Choosing one that can be played makes it the selected quest.</summary>
public class DropQuestList : Widget
{
    public GrowthRow QuestListItemTemplate;
    public GameObject Nothing;
    public ScrollView Scroll;

    /// <summary>The event that leads to the archive, from windows without a way of their own.</summary>
    public string ArchiveWay = "";

    private ItemParam? mLastItem;

    public Action? OnQuestChosen { get; set; }

    /// <summary>Called for a quest in an archive that has to be opened first, which is then <see cref="GlobalVars.SelectedArchiveID"/>.</summary>
    public Action? OnArchiveChosen { get; set; }

    public static List<QuestParam> QuestsWith(ItemParam item) =>
        (QuestDropParam.Instance.OrNull()?.GetItemDropQuestList(item, GlobalVars.GetDropTableGeneratedDateTime()) ?? []).FindAll(static quest => quest is { IsMulti: false });

    /// <param name="item">The list begins at its top for another one.</param>
    public void RefreshGainedQuests(ItemParam item)
    {
        RefreshGainedQuests(QuestsWith(item));
        if (item != mLastItem) Scroll.ToTop();
        mLastItem = item;
    }

    public void RefreshGainedQuests(List<QuestParam> quests)
    {
        QuestListItemTemplate.Repeat(quests, (row, quest) =>
        {
            bool isOpen = IsAvailable(quest) && LevelLock.IsPlayableQuest(quest) && (quest.IsDateUnlock() || Player.IsQuestArchiveOpenByArea(quest.ChapterID));
            row.Show(null, quest.name, string.Join(" · ", new[] { quest.Chapter?.name, quest.title }.Where(static part => !string.IsNullOrEmpty(part)).Distinct()));
            row.Mark.OrNull()?.SetActive(!isOpen);
            row.OnClick(() => OnQuestSelect(quest));
        });
        Nothing.SetActive(quests.Count == 0);
    }

    private static bool IsAvailable(QuestParam quest) => Player.AvailableQuests.Any(other => other.iname == quest.iname);

    private void OnQuestSelect(QuestParam quest)
    {
        var archive = Player.CheckUnlock(UnlockTargets.Archive) ? Hub.FindArchiveByArea(quest.ChapterID) : null;
        if (archive?.IsAvailable() != true) archive = null; // then the quest's own days count
        if (OnArchiveChosen is null && archive is not null && !Player.IsQuestArchiveOpen(archive.iname))
        {
            QuestTransition.GotoNotOpneEventQuestArchive(GoToArchive, quest.ChapterID);
            return;
        }
        if ((archive is null && !quest.IsDateUnlock()) || !IsAvailable(quest))
        {
            UIUtility.NegativeSystemMessage("", archive is null || quest.IsDateUnlock() ? quest.WhyClosed() : LocalizedText.Get("sys.DISABLE_QUEST_CHALLENGE"), null);
            return;
        }
        var feature = LevelLock.GetTargetByQuestId(quest.iname, UnlockTargets.EventQuest);
        if (LevelLock.IsNeedCheckUnlockConds(quest) && LevelLock.ShowLockMessage(Player.Lv, Player.VipRank, feature)) return;
        if (archive is not null && !Player.IsQuestArchiveOpen(archive.iname))
        {
            GlobalVars.SelectedArchiveID = archive.iname;
            OnArchiveChosen!();
            return;
        }
        GlobalVars.SelectedQuestID = quest.iname;
        OnQuestChosen?.Invoke();
    }

    private void GoToArchive()
    {
        this.InParents<Popup>()?.Close();
        GlobalEvent.Invoke(ArchiveWay, this);
    }
}
