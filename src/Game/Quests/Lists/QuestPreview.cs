namespace VIDA;

/// <summary>Shows the quest that the player looks at before setting out: its place, its foes and what it gives.</summary>
[Pin(PinShow, "Show the chosen one", PinTypes.Input, 0)]
[Pin(PinNext, "Choose the next one", PinTypes.Input, 1)]
[Pin(PinPrepare, "Prepare", PinTypes.Input, 2)]
[Pin(PinOpen, "Open", PinTypes.Output, 100)]
public class QuestPreview : Screen
{
    public const int PinShow = 0, PinNext = 1;
    public const int PinPrepare = 2, PinOpen = 100;

    /// <summary>Its rows mark the chosen quest.</summary>
    public QuestListV2? List;
    public RawImage? Map;
    public Label? Place;
    public Label? Difficulty;
    public Label? Level;
    public Label? Exp;
    public Label? Gold;
    public GameObject? FoeTemplate;

    /// <summary>Counts those kinds of foe that find no room beside the others.</summary>
    public Label? MoreFoes;
    public int MostFoes = 4;
    public QuestDropItemList? Finds;
    public ExtraQuestTrophyProgressPanel? Elements;

    /// <summary>For what the first victory brings. It stands among the words about that.</summary>
    public GiftRecieveItem? PrizeTemplate;

    /// <summary>What today changes about it.</summary>
    public QuestCampaignCreate? Campaigns;

    private static bool mIsPartyAwaited;

    /// <summary>From the battle the player comes straight to the party for another try at its quest.</summary>
    public static void AwaitPartyAfterBattle() => mIsPartyAwaited = true;

    public override void Activated(int pinID)
    {
        if (pinID == PinPrepare)
        {
            Prepare();
            return;
        }
        if (pinID == PinNext && Hub.FindQuest(GlobalVars.SelectedQuestID) is var quest && (!IsListed(quest) || quest!.IsNewlyWon)) GlobalVars.SelectedQuestID = NextQuest()?.iname;
        Show();
        if (pinID != PinNext || !mIsPartyAwaited) return;
        mIsPartyAwaited = false;
        if (Hub.FindQuest(GlobalVars.SelectedQuestID)?.IsNewlyLost == true) Prepare(); // its day may be over, or somebody else may have signed in
    }

    /// <summary>The shown quest is the chosen one, also after another was tapped that is locked.</summary>
    private void Prepare()
    {
        if (DataSource.FindDataOfClass<QuestParam>(GameObject, null) is not { } quest || List.OrNull()?.MayEnter(quest) == false) return;
        GlobalVars.SelectedQuestID = quest.iname;
        GlobalVars.LastQuestState.Set(quest.state);
        Fire(PinOpen);
    }

    /// <summary>The first quest of the chapter that is still to be done and within reach, or the last that is won. Locked ones come only where all are.</summary>
    private QuestParam? NextQuest()
    {
        var listed = Array.FindAll(Hub.Player.AvailableQuests, IsListed);
        var open = Array.FindAll(listed, static quest => quest.CanEnter());
        return Array.Find(open, static quest => quest.state != QuestStates.Cleared && quest.IsWithinReach) ?? Array.FindLast(open, static quest => quest.state == QuestStates.Cleared)
            ?? open.FirstOrDefault() ?? listed.FirstOrDefault();
    }

    private bool IsListed(QuestParam? quest) => quest is { IsScenario: false } && List.OrNull()?.Lists(quest) == true;

    private void Show()
    {
        if (List) GameParameter.UpdateAll(List!.GameObject);
        var quest = Hub.FindQuest(GlobalVars.SelectedQuestID);
        GameObject.SetActive(quest != null);
        if (quest == null) return;
        DataSource.Bind(GameObject, quest);
        DataSource.Bind(GameObject, Hub.FindQuestCampaigns(quest) is { Length: > 0 } campaigns ? campaigns : null);
        Campaigns.OrNull()?.GetQuestCampaignList.OrNull()?.RefreshIcons();
        GameUtility.SetText(Place, $"{QuestRow.NumberOf(quest)} · {quest.title}");
        GameUtility.SetText(Difficulty, GuildTrophyObjective.GetQuestDifficultName(quest.difficulty));
        GameUtility.SetText(Level, LocalizedText.Get("sys.QUEST_ADVISED_LEVEL", quest.lv));
        GameUtility.SetText(Exp, quest.pexp);
        GameUtility.SetText(Gold, quest.gold);
        if (Map) Map!.Texture = ChapterCard.PictureOf(quest);
        if (Finds) Finds!.Refresh();
        Elements.OrNull()?.Refresh(quest.iname, ignoreTicket: true);
        ShowFoes(quest);
        var prizes = quest.GetPrizesAhead();
        PrizeTemplate.Repeat(prizes);
        PrizeTemplate.OrNull()?.Transform.Parent!.GameObject.SetActive(prizes.Length > 0);
        GameParameter.UpdateAll(GameObject);
    }

    private void ShowFoes(QuestParam quest)
    {
        if (!FoeTemplate) return;
        UnitParam[] foes = [.. ChapterCard.FoesOf(quest).Where(static foe => foe.side == (int)EUnitSide.Enemy) // or it stands by the party
            .Select(static foe => foe.iname).Distinct().Where(Hub.MasterParam.ContainsUnitID)
            .Select(static iname => Hub.MasterParam.GetUnitParam(iname)).Where(static unit => unit.type == EUnitType.Unit)];
        FoeTemplate.RepeatWithin(MostFoes, MoreFoes, foes);
    }
}
