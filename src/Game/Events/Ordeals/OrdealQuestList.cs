/*
 * Lets the player choose an ordeal quest and its teams, and starts it. The choice lives in
 * GlobalVars and not in the screen: SelectedQuestID, which CurrentQuest looks up at each read, and
 * OrdealParties and OrdealSupports, where the same index means the same team. A click on a chapter
 * or quest sets the ID and then calls Refresh, which draws everything anew and loads the teams.
 * StartQuest checks date, teams and price before PIN_GO fires. The requests at the end turn teams
 * and borrowed units into JSON, and the flow node sends the same OrdealParties.
 */
using static VIDA.PartyWindow2;

namespace VIDA;

/// <summary>Quests that several teams fight, each taking over when the one before has fallen.</summary>
[Pin(PIN_LOAD_TEAM, "Show the teams", PinTypes.Input, 0)]
[Pin(PIN_START, "Start if the teams are fit", PinTypes.Input, 1)]
[Pin(PIN_GO, "The quest may start", PinTypes.Output, 1000)]
[Pin(PIN_EDIT, "A team is chosen", PinTypes.Output, 1100)]
public class OrdealQuestList : Screen, IWebHelp
{
    public const int PIN_LOAD_TEAM = 0, PIN_START = 1, PIN_GO = 1000, PIN_EDIT = 1100;

    /// <summary>Copied for each chapter that has something to play.</summary>
    public GameObject? ItemTemplate;
    public GameObject? ItemQuestTemplate, TeamPanelTemplate;
    public Button? StartButton;

    /// <summary>Who waits in the chosen quest, and what is said of it.</summary>
    public RawImage? BossImage;
    public Label? BossText;

    /// <summary>What the chosen quest may leave.</summary>
    public QuestDropItemList? Finds;
    public QuestCampaignCreate? Campaigns;

    private readonly Promise price = new(static () => CurrentQuest?.RequiredApWithPlayerLv(Player.Lv));

    /// <summary>
    /// Null also when the ID names a quest of another type, so a choice left over from elsewhere
    /// counts as none here.
    /// </summary>
    private static QuestParam? CurrentQuest => Hub.FindQuest(GlobalVars.SelectedQuestID) is { type: QuestTypes.Ordeal } quest ? quest : null;

    public override void Activated(int pinID)
    {
        // Moves on from a quest just won to the one after it before anything is drawn. PIN_START
        // is left out, since the quest that the player sees must be the one that starts.
        if (pinID != PIN_START && CurrentQuest is { IsNewlyWon: true } won && won.FindNext() is { } next) Choose(next);
        if (pinID == PIN_START) StartQuest();
        else Refresh();
    }

    /// <summary>What is to be known of the chosen quest's chapter.</summary>
    public bool GetHelpURL(out string url, out string title)
    {
        (url, title) = (CurrentQuest?.Chapter?.helpURL ?? "", CurrentQuest?.Chapter?.name ?? "");
        return url != "";
    }

    public void StartQuest()
    {
        // Only a quest that is there and out of date stops here; with none chosen, null == false
        // is false.
        if (CurrentQuest?.IsDateUnlock() == false)
        {
            TellClosed();
            return;
        }
        var teams = GlobalVars.OrdealParties;
        // When CheckWarningForOrdealTeams gives true, Go is left to it as a callback; calling it
        // here as well could start the quest twice.
        if (PartyUtility.ValidateOrdealTeams(CurrentQuest, teams, GlobalVars.OrdealSupports, false) && !PartyUtility.CheckWarningForOrdealTeams(teams, Go)) Go();

        void Go()
        {
            if (!price.Holds(Refresh)) return;
            // Holds null for a team that has borrowed nobody. OfType drops these below, together
            // with the empty places in the teams, before the units go to the downloader.
            var supports = (GlobalVars.OrdealSupports ?? []).Select(static lent => lent?.Unit);
            if (!AssetDownloader.IsEnableShowSizeBeforeDownloading(usePlayerPrefs: true)) Fire(PIN_GO);
            else AssetDownloader.StartConfirmDownloadQuestContentYesNo([.. teams.SelectMany(static team => team.Units).Concat(supports).OfType<UnitData>()], null, CurrentQuest!, _ => Fire(PIN_GO), static _ => { });
        }
    }

    /// <summary>
    /// Cuts or fills the saved presets to the number of teams allowed. Were that 3 with one team
    /// saved, two empty ones would be added, named for the indices 1 and 2. The list is saved again
    /// last, so that the presets agree with what is shown.
    /// </summary>
    private static List<PartyEditData> LoadTeams()
    {
        int count = EditPartyTypes.Ordeal.GetMaxTeamCount();
        List<PartyEditData> teams = [.. (PartyUtility.LoadTeamPresets(EditPartyTypes.Ordeal, out _) ?? []).Take(count)];
        while (teams.Count < count) teams.Add(new(PartyUtility.CreateOrdealPartyNameFromIndex(teams.Count), new PartyData(PlayerPartyTypes.Ordeal)));
        PartyUtility.ResetToDefaultTeamIfNeededForOrdealQuest(CurrentQuest, teams);
        PartyUtility.SaveTeamPresets(EditPartyTypes.Ordeal, 0, teams, false);
        return teams;
    }

    private static bool IsPlayable(QuestParam quest) => quest.type == QuestTypes.Ordeal && quest.IsDateUnlock() && Player.IsQuestAvailable(quest);

    private static bool IsNext(QuestParam quest) => quest.state != QuestStates.Cleared && IsPlayable(quest);

    /// <summary>Goes on with the first quest of the chapter that isn't won, or with its last.</summary>
    private static void Choose(ChapterParam? chapter) => Choose(chapter?.quests.Find(IsNext) ?? chapter?.quests.FindLast(IsPlayable));

    /// <summary>
    /// Sets ID and state together, so that LastQuestState belongs to this quest and tells how it
    /// stood when it was chosen. A null quest resets both.
    /// </summary>
    private static void Choose(QuestParam? quest)
    {
        GlobalVars.SelectedQuestID = quest?.iname;
        GlobalVars.LastQuestState.Set(quest?.state ?? default);
    }

    private void OnSelectChapter(ChapterParam chapter)
    {
        // Asked again at the click, because the chapter may have closed since the list was drawn.
        if (!chapter.quests.Exists(IsPlayable))
        {
            TellClosed();
            return;
        }
        Choose(chapter);
        Refresh();
    }

    private void OnSelectQuest(QuestParam quest)
    {
        if (!IsPlayable(quest))
        {
            UIUtility.SystemMessage(quest.WhyClosed(), null);
            return;
        }
        Choose(quest);
        Refresh();
    }

    /// <summary>
    /// Refresh waits for the message's callback, and then drops the chapters in which nothing can
    /// be played any more.
    /// </summary>
    private void TellClosed() => UIUtility.SystemMessage(LocalizedText.Get("sys.QUEST_OUT_OF_DATE"), _ => Refresh());

    private void Refresh()
    {
        var chapters = Hub.mAreas.FindAll(static chapter => chapter.quests.Exists(IsPlayable));
        // Keeps the choice while it can be played. Else it takes the first chapter with a quest
        // still to win, or the last one in the list. This has to come before the price and all
        // that reads CurrentQuest below.
        if (CurrentQuest is not { } last || !IsPlayable(last)) Choose(chapters.Find(static chapter => chapter.quests.Exists(IsNext)) ?? chapters.LastOrDefault());
        price.Give();
        var shown = CurrentQuest?.Chapter;
        ItemTemplate.Choices(chapters, OnSelectChapter);
        foreach (var (item, chapter) in ItemTemplate.Copies().Zip(chapters)) item.Get<PointQuestChapterSelectorItem>()!.SetItem(chapter, chapter == shown);

        // Lists closed quests too, with a lock; OnSelectQuest answers a click on one with the
        // reason. Cards and quests are paired by place, so Choices and Zip must get the same list.
        var quests = shown?.quests ?? [];
        ItemQuestTemplate.Choices(quests, OnSelectQuest);
        foreach (var (card, quest) in ItemQuestTemplate.Copies().Select(static row => row.Get<ChapterCard>()!).Zip(quests))
        {
            card.Show(quest);
            GameUtility.SetText(card.Tries, LocalizedText.Get(quest.state == QuestStates.Cleared ? "sys.ORDEAL_PASSED" : "sys.QUEST_ADVISED_LEVEL", quest.lv));
            GameUtility.SetGameObjectActive(card.Lock, !IsPlayable(quest));
            card.Transform.Find("Chosen")?.GameObject.SetActive(quest == CurrentQuest);
        }
        GameUtility.SetGameObjectActive(BossImage, CurrentQuest is not null);
        if (BossImage && CurrentQuest is not null) BossImage!.Texture = ChapterCard.FoeOf(CurrentQuest);
        GameUtility.SetText(BossText, CurrentQuest?.expr ?? "");
        DataSource.Bind(GameObject, CurrentQuest);
        DataSource.Bind(GameObject, CurrentQuest is not null && Hub.FindQuestCampaigns(CurrentQuest) is { Length: > 0 } campaigns ? campaigns : null);
        Campaigns.OrNull()?.GetQuestCampaignList.OrNull()?.RefreshIcons();
        Finds.OrNull()?.Refresh();
        GameParameter.UpdateAll(GameObject);

        // Puts the saved presets in place of the former list, so a change to a team has to be
        // saved before Refresh or it is lost. StartQuest reads this same list.
        var teams = GlobalVars.OrdealParties = LoadTeams();
        TeamPanelTemplate.Choices(teams, team =>
        {
            // Set before the pin fires, so that what follows knows which team is meant.
            GlobalVars.SelectedTeamIndex = teams.IndexOf(team);
            Fire(PIN_EDIT);
        });
        // The supports may be fewer than the teams, as after Awake, when there are none; a missing
        // one is shown as null.
        foreach (var (i, panel) in TeamPanelTemplate.Copies().Index()) panel.Get<OrdealTeamPanel>()!.Show(teams[i], GlobalVars.OrdealSupports?.ElementAtOrDefault(i));
        GameUtility.SetButtonIntaractable(StartButton, CurrentQuest is not null && PartyUtility.ValidateOrdealTeams(CurrentQuest, teams, GlobalVars.OrdealSupports, true));
    }

    /// <summary>
    /// Nobody borrowed on an earlier visit carries over, and both lists are there, though empty,
    /// before the first Refresh.
    /// </summary>
    protected override void Awake() => (GlobalVars.OrdealParties, GlobalVars.OrdealSupports) = ([], []);
}

public class OrdealTeamPanel : Component
{
    public Label? TeamName, TotalCombatPower;
    public GameObject? UnitTemplate, Empty;

    /// <summary>Shows whom the team has borrowed.</summary>
    public GameObject? SupportSlot;

    public void Show(PartyEditData team, SupportData? support)
    {
        GameUtility.SetGameObjectActive(SupportSlot, support?.Unit is not null);
        if (support?.Unit is { } lent)
        {
            DataSource.Bind(SupportSlot!, lent);
            GameParameter.UpdateAll(SupportSlot!);
        }
        GameUtility.SetText(TeamName, team.Name);
        // The borrowed unit counts towards the power, but isn't among the icons below, as it has a
        // slot of its own.
        GameUtility.SetText(TotalCombatPower, PartyUtility.CalcTotalCombatPower([.. team.Units, support?.Unit]));
        UnitTemplate.Repeat(team.Units.OfType<UnitData>());
        // Counts the copies that Repeat has just made, so it must follow it. A team with none but
        // a borrowed unit still shows as empty.
        GameUtility.SetGameObjectActive(Empty, UnitTemplate.Copies().Count == 0);
    }
}

public class ReqOrdealPartyUpdate : WebAPI
{
    public ReqOrdealPartyUpdate(List<PartyEditData> teams, Network.ResponseCallback response)
    {
        // Teams with the units 1, 2 and 3 alone become [1,2] and [3], both within the units of a
        // single party. Empty places are left out, so a gap inside a team isn't sent, but an empty
        // team still sends [] and keeps its place.
        var units = teams.Select(static team => $"[{string.Join(',', team.Units.OfType<UnitData>().Select(static unit => unit.UniqueID))}]");
        string type = KeyValueToString("ptype", PartyData.GetStringFromPartyType(PlayerPartyTypes.Ordeal));
        (name, body, callback) = ("party2/ordeal/update", GetRequestString($"\"parties\":[{{\"units\":[{string.Join(',', units)}],{type}}}]"), response);
    }
}

public class ReqBtlOrdealReq : WebAPI
{
    /// <param name="supports">Whom each team has borrowed, in the order of the teams.</param>
    public ReqBtlOrdealReq(string iname, List<SupportData?>? supports, Network.ResponseCallback response)
    {
        // A team that has borrowed nobody sends {} and isn't skipped, or the helps after it would
        // move to the wrong team. If only the second of two has borrowed, the list is {} and then
        // the filled entry.
        var helps = (supports ?? []).Select(static lent => lent?.Unit is not { } unit ? "{}"
            : $"{{{KeyValueToString("fuid", lent.FUID ?? "")},{KeyValueToString("elem", (int)unit.SupportElement)},{KeyValueToString("iname", unit.UnitID ?? "")}}}");
        string members = $"{KeyValueToString("iname", iname)},{KeyValueToString("req_at", Network.GetServerTime())},\"btlparam\":{{\"helps\":[{string.Join(',', helps)}]}}";
        (name, body, callback) = ("btl/ordeal/req", GetRequestString(members), response);
    }
}

[NodeType("System/Party/ReqOrdealPartyUpdate", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_ReqOrdealPartyUpdate : FlowNode_QuestService<object>
{
    /// <summary>
    /// Reads the teams when the node asks, so changes made until then are sent along.
    /// </summary>
    protected override WebAPI Ask() => new ReqOrdealPartyUpdate(GlobalVars.OrdealParties, ResponseCallback);
}
