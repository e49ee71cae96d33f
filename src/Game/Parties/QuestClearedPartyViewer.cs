namespace VIDA;

/// <summary>The party with which a quest was won: one that was chosen from a list, or the player's own just after the battle.</summary>
public class QuestClearedPartyViewer : PartyViewer
{
    public GameObject[] ConditionItems = [], ConditionStars = [];
    public GenericSlot[] ItemSlots = [];
    public GameObject? EmptyLabel, ConceptCardBonus;
    public Label? TotalCombatPower, ConceptCardBonusRate;
    public GenericSlot? LeaderSkill, SupportSkill;
    public ImageArray? LeaderSkillBGImageArray;

    /// <summary>Only for the player's own party, which can be shown to others.</summary>
    public GameObject[] EnableUploadObjects = [];

    private GlobalVars.UserSelectionPartyData? mChosen;

    private static PlayerData Player => GameManager.Instance.Player;

    protected override void Start()
    {
        if (GameManager.Instance.FindQuest(GlobalVars.SelectedQuestID) is not { } quest) return;
        mChosen = GlobalVars.UserSelectionPartyDataInfo;
        foreach (var part in EnableUploadObjects) part.SetActive(mChosen is null);
        var friend = !MayBeHelped(quest) ? null // whoever was chosen helped somewhere else
            : mChosen is null ? Player.Supports.Find(static support => support.FUID == GlobalVars.SelectedFriendID) ?? GlobalVars.SelectedSupport.Get() : mChosen.supportData;
        var units = LoadParty(quest);
        var slots = CreateSlots(quest, units, friend, mChosen is null);
        UpdateLeaderSkills(quest, units, slots, friend);
        GameUtility.SetText(TotalCombatPower, PartyUtility.CalcTotalCombatPower(units, friend, mGuestUnits));
        LoadInventory();
        LoadConditions(quest);
    }

    protected override void OnDestroy() => GlobalVars.UserSelectionPartyDataInfo = null;

    /// <summary>By the places of the quest's kind of party.</summary>
    private UnitData?[] LoadParty(QuestParam quest)
    {
        var type = PartyUtility.GetEditPartyTypes(quest);
        var stored = Player.FindPartyOfType((type == PartyWindow2.EditPartyTypes.Auto ? PartyWindow2.EditPartyTypes.Normal : type).ToPlayerPartyType());
        return [.. Enumerable.Range(0, stored.MAX_UNIT).Select(i => mChosen is null ? Player.FindUnitDataByUniqueID(stored.GetUnitUniqueID(i)) : mChosen.unitData?.ElementAtOrDefault(i))];
    }

    private void UpdateLeaderSkills(QuestParam quest, UnitData?[] units, List<PartySlotData> slots, SupportData? friend)
    {
        var (leader, skill) = PartyUtility.FindLeader(units, slots, mGuestUnits.FirstOrDefault(), PartyUtility.IsSoloStoryParty(quest));
        LeaderSkill.OrNull()?.SetSlotData(skill);
        bool isFromCard = leader?.IsEquipConceptLeaderSkill() == true;
        if (LeaderSkillBGImageArray) LeaderSkillBGImageArray!.ImageIndex = isFromCard ? 1 : 0;
        SupportSkill.OrNull()?.SetSlotData(friend?.IsFriend == true && !isFromCard ? friend.Unit?.CurrentLeaderSkill?.SkillParam : null);
        float? rate = PartyUtility.FindCardBonus(leader, friend);
        GameUtility.SetGameObjectActive(ConceptCardBonus, rate is not null);
        GameUtility.SetText(ConceptCardBonusRate, (rate ?? 1).ToString(GameUtility.CultureSetting));
    }

    private void LoadInventory()
    {
        ItemData[] items = mChosen is { } chosen ? chosen.usedItems ?? [] : [.. (SceneBattle.Instance.OrNull()?.Battle?.GetQuestRecord()?.used_items ?? []).Select(static used =>
        {
            var item = new ItemData();
            item.Setup(0, used.Key, used.Value);
            return item;
        })];
        foreach (var (i, slot) in ItemSlots.Index())
        {
            slot.GameObject.SetActive(i < items.Length);
            slot.SetSlotData(items.ElementAtOrDefault(i));
        }
        GameUtility.SetGameObjectActive(EmptyLabel, items.Length == 0);
    }

    private void LoadConditions(QuestParam quest)
    {
        int[] achieved = mChosen?.achievements ?? (SceneBattle.Instance.OrNull()?.Battle is { } battle ? FlowNode_ReqBtlComRecordUpload.AchievedIn(battle) : []);
        foreach (var (i, star) in ConditionStars.Index()) star.SetActive(achieved.ElementAtOrDefault(i) != 0);
        if (quest.IsTower && ConditionItems.Length > 2) ConditionItems[2].SetActive(false);
        if (mChosen?.ranked is null) return;
        foreach (var condition in ConditionItems) condition.SetActive(false); // a ranking doesn't know them, and has its own measure of strength
        TotalCombatPower.OrNull()?.Transform.Parent!.GameObject.SetActive(false);
    }
}

public static partial class GlobalVars
{
    /// <summary>The party that the viewer is to show. None stands for the player's own.</summary>
    public static UserSelectionPartyData? UserSelectionPartyDataInfo;

    public class UserSelectionPartyData
    {
        public UnitData?[]? unitData;
        public SupportData? supportData;
        public int[]? achievements;
        public ItemData[]? usedItems;

        /// <summary>The place in a ranking that the party has taken, if it is shown for that.</summary>
        public RankingQuestUserData? ranked;
    }
}
