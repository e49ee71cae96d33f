namespace VIDA;

/// <summary>The episodes of the chosen unit, or of the chosen pair, and the quests where the unit's shards are found.</summary>
[Pin(PinUnit, "The chosen unit", PinTypes.Input, 0)]
[Pin(PinPair, "The chosen pair", PinTypes.Input, 1)]
[Pin(10, "Episodes or shards", PinTypes.Input, 10)]
[Pin(100, "Chosen", PinTypes.Output, 100)]
public class UnitCharacterQuestWindow : Screen
{
    public const int PinUnit = 0, PinPair = 1;

    public GameObject? QuestItemTemplate;

    /// <summary>Shows the unit, and its partner if there is one.</summary>
    public GameObject? CharacterImage, PartnerImage;
    public GameObject? ListToggleButton;
    public Label? ListToggleText;
    public string PieceQuestWorldId = "";

    private UnitData? mPartner;
    private bool mIsStoryList = true;

    public UnitData? CurrentUnit { get; private set; }

    // A single one is not worth a list.
    private List<QuestParam> PieceQuests =>
        mPartner is null && Hub.mQuests.FindAll(quest => quest.world == PieceQuestWorldId && quest.ChapterID == CurrentUnit?.UnitID) is { Count: > 1 } found ? found : [];

    public override void Activated(int pinID)
    {
        var pair = pinID == PinPair ? GlobalVars.SelectedCollaboSkillPair : null;
        if (pinID is PinUnit or PinPair)
        {
            CurrentUnit = pair is null ? Hub.Player.FindUnitDataByUniqueID(GlobalVars.PreBattleUnitUniqueID) : Hub.Player.FindUnitDataByUnitID(pair.UnitParam1.iname);
            mPartner = pair is null ? null : Hub.Player.FindUnitDataByUnitID(pair.UnitParam2.iname);
            mIsStoryList = !PieceQuests.Exists(static quest => quest.iname == GlobalVars.LastPlayedQuest);
        }
        else
        {
            mIsStoryList = !mIsStoryList;
        }
        RefreshQuestList();
    }

    public void RefreshQuestList()
    {
        GameObject.SetActive(CurrentUnit is not null);
        if (CurrentUnit is not { } unit || !QuestItemTemplate) return;
        foreach (var (image, shown) in new[] { (CharacterImage, unit), (PartnerImage, mPartner) })
        {
            if (!image) continue;
            DataSource.Bind(image!, shown);
            image!.SetActive(shown is not null);
            GameParameter.UpdateAll(image);
        }
        GameUtility.SetGameObjectActive(ListToggleButton, PieceQuests.Count > 0);
        GameUtility.SetText(ListToggleText, LocalizedText.Get(mIsStoryList ? "sys.TALES_TO_SHARDS" : "sys.TALES_TO_EPISODES"));

        QuestItemTemplate.ClearCopies();
        var quests = mPartner is not null ? CharacterQuestList.GetCollaboSkillQuests(unit, mPartner)
            : mIsStoryList ? CharacterQuestList.GetCharacterQuests(unit)
            : PieceQuests.ConvertAll(static quest => (quest, true));
        foreach (var (quest, isOpen) in quests)
            QuestItemTemplate!.AddChoice(quest, _ => OnQuestSelect(quest)).Get<CharacterEpisodeItem>()?.SetUp(quest, isOpen, isOnce: mIsStoryList);
    }

    private void OnQuestSelect(QuestParam quest)
    {
        if (!Hub.Player.IsQuestAvailable(quest))
        {
            UIUtility.NegativeSystemMessage("", quest.WhyClosed(), null);
            return;
        }
        GlobalVars.SelectedQuestID = quest.iname;
        this.InParents<Popup>()?.Close();
        Fire(100);
    }
}

/// <summary>An episode: what it gives, and what it still waits for.</summary>
public class CharacterEpisodeItem : Component
{
    public Label? conditionText;

    /// <summary>What the stars of an open episode ask for. It is told only once, so the player must know beforehand.</summary>
    public Label? StarsText;
    public GameObject? Locked, Done, Onward, RewardTemplate;

    /// <param name="isOnce">It cannot be played again after it is won.</param>
    public void SetUp(QuestParam quest, bool isOpen, bool isOnce)
    {
        var before = quest.DetectNotClearConditionQuests() ?? [];
        bool isDone = isOnce && quest.state == QuestStates.Cleared, canPlay = isOpen && !isDone && before.Count == 0;
        GameUtility.SetText(conditionText,
            before.Count > 0 ? LocalizedText.Get("sys.COLLABO_SKILL_QUEST_CONDITION", string.Join(",", before.Select(static other => other.name)))
            : !canPlay && !isDone ? LocalizedText.Get("sys.TALES_NEED_LEVEL", quest.EntryConditionCh?.ulvmin ?? 0)
            : quest.expr);
        StarsText.OrNull()?.GameObject.SetActive(canPlay && isOnce);
        GameUtility.SetText(StarsText, LocalizedText.Get("sys.TALES_STARS", string.Join(" · ", (quest.bonusObjective ?? []).Select(GameUtility.ComposeQuestBonusObjectiveText))));
        GameUtility.SetGameObjectActive(Done, isDone);
        GameUtility.SetGameObjectActive(Onward, canPlay);
        GameUtility.SetGameObjectActive(Locked, !canPlay && !isDone);
        if (this.Get<Selectable>() is { } button) button.Interactable = canPlay;
        RewardTemplate.Repeat(quest.GetPrizesAhead());
    }
}

/// <summary>Tells that a unit has a new episode.</summary>
public class UnlockCharacterQuestPopup : Component
{
    public Label? EpisodeTitle, EpisodeNumber;

    /// <summary>From which level on the player can go there.</summary>
    public Label? OpensLater;

    protected override void Start()
    {
        int opens = GameManager.Instance.MasterParam.FindUnlockParam(UnlockTargets.CharacterQuest)?.PlayerLevel ?? 0;
        GameUtility.SetText(OpensLater, LocalizedText.Get("sys.UNLOCK_REQLV", opens));
        GameUtility.SetGameObjectActive(OpensLater, GameManager.Instance.Player.Lv < opens);
        if (DataSource.FindDataOfClass<UnitData>(GameObject, null)?.GetCurrentCharaEpisodeData() is not { } episode) return;
        GameUtility.SetText(EpisodeTitle, episode.EpisodeTitle);
        GameUtility.SetText(EpisodeNumber, LocalizedText.Get("sys.TALES_EPISODE", episode.EpisodeNum));
        GameParameter.UpdateAll(GameObject);
    }
}
