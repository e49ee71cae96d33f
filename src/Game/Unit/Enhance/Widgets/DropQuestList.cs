/*
 * Refresh fills a row for each quest that drops the item, leaving out multi quests, and marks
 * those that cannot be played. Marked rows still take clicks: OnQuestSelect then tells the player
 * why the quest is refused. Otherwise it stores the quest's id in GlobalVars before calling
 * OnQuestChosen, so the listener can read it there.
 */
namespace VIDA;

/// <summary>The quests in which an item is found. Choosing one that can be played makes it the selected quest.</summary>
public class DropQuestList : Widget
{
    public GrowthRow Template;
    public GameObject Nothing;
    public ScrollView Scroll;

    private ItemParam? mLastItem;

    public Action? OnQuestChosen { get; set; }

    public void Refresh(ItemParam item)
    {
        var drops = QuestDropParam.Instance.OrNull();
        drops?.CompleteLoading();
        // Without a QuestDropParam instance the list is empty and Nothing is shown.
        var quests = (drops?.GetItemDropQuestList(item, GlobalVars.GetDropTableGeneratedDateTime()) ?? []).FindAll(static quest => quest is { IsMulti: false });
        Template.Repeat(quests, (row, quest) =>
        {
            bool isOpen = quest.IsDateUnlock() && IsAvailable(quest) && LevelLock.IsPlayableQuest(quest);
            row.Show(null, quest.name, quest.Chapter?.name);
            row.Mark.OrNull()?.SetActive(!isOpen);
            row.OnClick(() => OnQuestSelect(quest));
        });
        Nothing.SetActive(quests.Count == 0);
        // Showing the same item again keeps the player's scroll position.
        if (item != mLastItem) Scroll.Content!.AnchoredPosition = default;
        mLastItem = item;
    }

    private static bool IsAvailable(QuestParam quest) => Player.AvailableQuests.Any(other => other.iname == quest.iname);

    private void OnQuestSelect(QuestParam quest)
    {
        // Checked again at the click, since a quest's time may have run out after the row was
        // drawn.
        if (!quest.IsDateUnlock() || !IsAvailable(quest))
        {
            Popup.Refuse(quest.IsDateUnlock() ? "sys.DISABLE_QUEST_CHALLENGE" : "sys.DISABLE_QUEST_DATE_UNLOCK");
            return;
        }
        var feature = LevelLock.GetTargetByQuestId(quest.iname, UnlockTargets.EventQuest);
        if (LevelLock.IsNeedCheckUnlockConds(quest) && LevelLock.ShowLockMessage(Player.Lv, Player.VipRank, feature)) return;
        GlobalVars.SelectedQuestID = quest.iname;
        OnQuestChosen?.Invoke();
    }
}
