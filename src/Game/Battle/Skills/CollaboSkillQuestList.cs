/*
 * Builds one row for each quest in the chapter where two units learn a shared skill, and reports
 * the quest that the player picks. Both units must be set before Start, which calls
 * RefreshQuestList; rows are made by Row once and kept, so later refreshes only show or hide them.
 * The input pin flips mIsStoryList and refreshes. Choosing an open quest stores its ID in
 * GlobalVars and fires the output pin.
 */
namespace VIDA;

/// <summary>Lists the quests in which two units learn the skills that they use together.</summary>
[Pin(PIN_IN_TOGGLE, "Switch list", PinTypes.Input, 0), Pin(PIN_OUT_SELECTED, "Quest chosen", PinTypes.Output, 1)]
public class CollaboSkillQuestList : Screen
{
    public const int PIN_IN_TOGGLE = 10, PIN_OUT_SELECTED = 100;

    [NonSerialized] public UnitData? CurrentUnit1, CurrentUnit2;
    public Transform? QuestList;
    public GameObject? StoryQuestItemTemplate, StoryQuestDisableItemTemplate, QuestDetailTemplate;
    public GameObject? CharacterImage1, CharacterImage2;
    public Image? ListToggleButton;
    public Sprite? StoryListSprite;

    private readonly List<GameObject> mStoryQuestListItems = [];
    /// <summary>
    /// The open detail window, or null; it also serves as the mark that one is open.
    /// </summary>
    private GameObject? mQuestDetail;
    private bool mIsStoryList = true;

    public bool IsRestore { get; set; }

    public static QuestParam? GetLearnSkillQuest(CollaboSkillParam? csp, UnitData? partner)
    {
        if (csp is null || partner is null || GameManager.GetInstanceIfInitialized() is not { } hub) return null;
        // Several entries may name the partner; the first one decides the quest.
        if (csp.LearnSkillLists.Find(skill => skill.PartnerUnitIname == partner.UnitParam.iname) is { } learned) return hub.FindQuest(learned.QuestIname);
        DebugUtility.LogError("learnSkill がnull");
        return null;
    }

    public static QuestParam? GetCollaboSkillQuest(UnitData? unitData1, UnitData? unitData2) =>
        unitData1 is null ? null : GetLearnSkillQuest(MasterParam.Current?.GetCollaboSkillData(unitData1.UnitParam.iname), unitData2);

    /// <summary>
    /// The quest that teaches the skill serves to find the chapter, and all quests with its
    /// ChapterID are returned, in the order of the master list.
    /// </summary>
    public static List<QuestParam> GetCollaboSkillQuests(UnitData? unitData1, UnitData? unitData2) =>
        GetCollaboSkillQuest(unitData1, unitData2) is { } first ? [.. GameManager.Instance.Quests.Where(quest => quest.ChapterID == first.ChapterID)] : [];

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_TOGGLE) return;
        mIsStoryList = !mIsStoryList;
        RefreshQuestList();
    }

    protected override void Start()
    {
        GameUtility.SetGameObjectActive(StoryQuestItemTemplate, false);
        RefreshQuestList();
    }

    private static bool IsAvailable(QuestParam quest) => GameManager.Instance.Player.AvailableQuests.Contains(quest);

    private void RefreshQuestList()
    {
        if (ListToggleButton) ListToggleButton!.Sprite = StoryListSprite;
        if (!StoryQuestItemTemplate || !StoryQuestDisableItemTemplate || !QuestList) return;
        // Rows are built while the list is empty; once there are some, changing the units no
        // longer changes them.
        if (mStoryQuestListItems.Count == 0) mStoryQuestListItems.AddRange(GetCollaboSkillQuests(CurrentUnit1, CurrentUnit2).Select(Row));
        foreach (var row in mStoryQuestListItems) row.SetActive(mIsStoryList);
        if (CharacterImage1) DataSource.Bind(CharacterImage1!, CurrentUnit1);
        if (CharacterImage2) DataSource.Bind(CharacterImage2!, CurrentUnit2);
    }

    private GameObject Row(QuestParam quest)
    {
        bool available = IsAvailable(quest), cleared = quest.state == QuestStates.Cleared;
        // A cleared quest keeps the normal look even when it is no longer available; the other
        // template is for quests neither available nor cleared.
        var row = Objects.Copy(available || cleared ? StoryQuestItemTemplate! : StoryQuestDisableItemTemplate!);
        // A cleared quest can be seen but not pressed, and so can one outside its dates.
        if ((available || cleared) && row.Get<Button>() is { } button) button.Interactable = available && !cleared && quest.IsDateUnlock();
        row.Transform.SetParent(QuestList, keepWorld: false);
        // The select and detail handlers get their quest back from this binding.
        DataSource.Bind(row, quest);
        row.Get<CharacterQuestListItem>()?.SetUp(CurrentUnit1, CurrentUnit2, quest);
        if (row.Get<ListItemEvents>() is { } events) (events.OnSelect, events.OnOpenDetail, events.OnCloseDetail) = (OnQuestSelect, OnOpenItemDetail, OnCloseItemDetail);
        return row;
    }

    private void OnQuestSelect(GameObject row)
    {
        if (DataSource.FindDataOfClass<QuestParam>(row, null) is not { } quest) return;
        // Checked again at the time of the choice; a closed quest shows its reason and fires no
        // pin.
        if (!quest.IsDateUnlock() || !IsAvailable(quest)) UIUtility.NegativeSystemMessage("", quest.WhyClosed(), null);
        else
        {
            // Set before the pin fires, so that what follows the pin finds the chosen quest.
            GlobalVars.SelectedQuestID = quest.iname;
            Fire(PIN_OUT_SELECTED);
        }
    }

    private void OnOpenItemDetail(GameObject row)
    {
        // A second request is ignored while a detail window is open.
        if (mQuestDetail || !QuestDetailTemplate || DataSource.FindDataOfClass<QuestParam>(row, null) is not { } quest) return;
        mQuestDetail = Objects.Copy(QuestDetailTemplate!);
        DataSource.Bind(mQuestDetail, quest);
        DataSource.Bind(mQuestDetail, CurrentUnit1);
        mQuestDetail.SetActive(true);
    }

    private void OnCloseItemDetail(GameObject row)
    {
        Objects.Destroy(mQuestDetail.OrNull());
        // Cleared so that the check in OnOpenItemDetail lets the next window open.
        mQuestDetail = null;
    }
}
