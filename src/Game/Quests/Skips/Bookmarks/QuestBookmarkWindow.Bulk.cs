/*
 * Turns the marked quests on show into a BulkSkipPlan and leads it to the skip. CheckSkipAllQuest
 * rebuilds plan, labels and buttons; the start button then goes to the party, or to the advice
 * window if tickets, or stamina and food together, fall short. From the party the way leads to the
 * food window when stamina alone is too low. While mSelectQuestFlag is set the plan is not rebuilt
 * from the marks, so these steps work on the same one, though the food window may cut it.
 */
namespace VIDA;

// Skipping all marked quests at once.
public partial class QuestBookmarkWindow
{
    /// <summary>Runs for each quest, until the player chooses.</summary>
    public int BulkSkipNum = 3;

    public VIDA_Button? ButtonBundleStart;
    public Label? TextCheckQuestNum, TextSkipAPCount, TextBulkSkipCount;

    /// <summary>While more quests can be marked, and once no more can.</summary>
    public Color CheckQuestLessColor = Color.White, CheckQuestOverColor = Color.White;

    public BulkSkipPlan Plan { get; private set; } = new([]);

    /// <summary>The food that is eaten on the way.</summary>
    public List<BookmarkBulkParam> DripItems { get; private set; } = [];

    /// <summary>
    /// Tries the cut without keeping it: true if at least one run is affordable. With 25 stamina, 3
    /// runs of 10 would become 2.
    /// </summary>
    public bool IsCanQuest(int nowStamina) => Plan.Squeezed(nowStamina).Runs > 0;

    public void SetDripItems(IEnumerable<BookmarkBulkParam> food) => DripItems = [.. food];

    /// <summary>
    /// Keeps the cut, so that later readers of Plan, such as the skip request, get the smaller one.
    /// </summary>
    public void SqueezeQuestList(int limitAp) => Plan = Plan.Squeezed(limitAp);

    /// <summary>Whether stamina and all the food together are enough.</summary>
    public bool IsApItemUseMax(int stamina) =>
        stamina + Hub.Player.Food.Sum(static food => (long)food.Param!.value * food.Num) >= Plan.Ap;

    /// <summary>
    /// Tickets sums the need per ticket, so quests that use the same one are weighed together. An
    /// empty plan passes.
    /// </summary>
    public bool IsHaveTicket() => Plan.Tickets.All(static need => Hub.Player.GetItemAmount(need.Iname) >= need.Count);

    public void CheckSkipAllQuest()
    {
        if (mSelectQuestFlag) return; // a party is being chosen for what was marked by then
        ListupSkipAllQuest();
        RefreshBundleSkip();
    }

    private void RefreshBundleSkip()
    {
        GameUtility.SetText(TextSkipAPCount, Plan.Ap);
        GameUtility.SetText(TextBulkSkipCount, Plan.Runs);
        // Counts marks that a filter hides as well, while the plan takes in just the listed ones.
        GameUtility.SetText(TextCheckQuestNum, Written.Of(SaveCheckQuestList.Count, mCheckQuestMax));
        // Has to come before the next line, which reads Interactable.
        GameUtility.SetButtonIntaractable(MarkAll, SaveCheckQuestList.Count < mCheckQuestMax && ItemAndQuestList.Exists(static entry => !entry.isCheck && entry.CanMark));
        OtherLook.Wear(MarkAll, SaveCheckQuestList.Count == 0 && MarkAll!.Interactable); // nothing else leads on from there
        TextCheckQuestNum.OrNull()?.Color = SaveCheckQuestList.Count < mCheckQuestMax ? CheckQuestLessColor : CheckQuestOverColor;
        GameUtility.SetButtonIntaractable(ButtonBundleStart, Plan.Runs > 0);
    }

    public void OnButtonBundleSetupClick(int num)
    {
        PlayerPrefsUtility.SetInt(PlayerPrefsUtility.PREFS_KEY_BOOKMARK_BULK_NUM, BulkSkipNum = num, true);
        CheckSkipAllQuest();
    }

    public void OnButtonBundleStartClick()
    {
        if (mSelectQuestFlag || Plan.Runs == 0) return;
        // Once set, the flag holds list and plan still until Activated clears it. Stamina 20 and
        // food worth 30 cover a plan of 45, so that one goes to the party.
        mSelectQuestFlag = IsApItemUseMax(Hub.Player.Stamina) && IsHaveTicket();
        Fire(mSelectQuestFlag ? PIN_OUTPUT_BULK_SKIP_PARTY : PIN_OUTPUT_BULK_SKIP_ADVICE);
    }

    private void ListupSkipAllQuest()
    {
        // The food was chosen for the former plan, so it goes with it.
        DripItems = [];
        Dictionary<string, int> taken = []; // of the tries that several quests share
        // TakeTries writes to taken, so the query must run just once and in list order; the
        // BulkSkipPlan constructor copies it out at once.
        Plan = new(
            from entry in mListed
            where entry is { isCheck: true, CanMark: true }
            let quest = entry.quest
            let runs = TakeTries(quest, taken)
            where runs > 0
            select new BookmarkBulkQuestParam(quest.iname, runs, quest.RequiredApWithPlayerLv(Hub.Player.Lv), quest.ticket ?? "", quest.pexp, quest.uexp));
    }

    private int TakeTries(QuestParam quest, Dictionary<string, int> taken)
    {
        var shared = quest.SharedTries().ToArray();
        // If BulkSkipNum is 3 and two quests share 5 tries, with no tighter limit, the first takes
        // 3 and the second 2. Without shared tries the raid ticket limit alone decides. Max keeps
        // the result from going below zero.
        int runs = Math.Max(0, shared.Select(tries => tries.Left - taken.GetValueOrDefault(tries.With)).Append(QuestParam.GetRaidTicketCount_LimitMax(quest, BulkSkipNum)).Min());
        foreach (var (with, _) in shared) taken[with] = taken.GetValueOrDefault(with) + runs;
        return runs;
    }
}

/// <summary>Says what is short for skipping all marked quests.</summary>
public class QuestBookmarkTicketInfoWindow : Component
{
    public Label? mComment, UseAP, UseTicket;

    /// <summary>Where the player has enough, and where not.</summary>
    public Color OverColor = Color.White, LessColor = Color.White;

    protected override void Start()
    {
        if (QuestBookmarkWindow.Instance is not { } marks) return;
        var hub = GameManager.Instance;
        var (isApMaxCheck, isHaveSkipTicketCheck) = (marks.IsApItemUseMax(hub.Player.Stamina), marks.IsHaveTicket());
        List<string> lacking = isApMaxCheck ? [] : [LocalizedText.Get("sys.QUEST_BOOK_MARK_INFO_AP_COMMENT", marks.Plan.Ap)];
        // The amounts are the full need of the plan, not the part that is missing.
        if (!isHaveSkipTicketCheck) lacking.AddRange(marks.Plan.Tickets.Select(need => $"{need.Count} × {hub.MasterParam.GetItemParam(need.Iname, false)?.name}"));
        string all = string.Join(LocalizedText.Get("sys.QUEST_BOOK_MARK_INFO_COMMENT_CONJUNCTION"), lacking);
        GameUtility.SetText(mComment, LocalizedText.Get("sys.QUEST_BOOK_MARK_INFO_COMENT", all));
        Show(UseAP, marks.Plan.Ap, isApMaxCheck);
        // Each run takes one ticket, so the runs stand for the tickets needed.
        Show(UseTicket, marks.Plan.Runs, isHaveSkipTicketCheck);
    }

    private void Show(Label? label, int needed, bool isEnough)
    {
        GameUtility.SetText(label, needed);
        label.OrNull()?.Color = isEnough ? OverColor : LessColor;
    }
}

/// <summary>Who goes when all marked quests are skipped.</summary>
[Pin(PIN_OUTPUT_BULKSKIP, "Skip", PinTypes.Output, 800)]
public class QuestBookmarkPartyWindow : PartyWindow2
{
    public const int PIN_OUTPUT_BULKSKIP = 800;

    protected override void PostForwardPressed()
    {
        if (QuestBookmarkWindow.Instance is not { } marks) return;
        // The start button has checked that stamina and food together are enough, so what is short
        // here can be made up with food.
        SaveAndActivatePin(Player.Stamina < marks.Plan.Ap ? PIN_OUTPUT_AP_HEAL : PIN_OUTPUT_BULKSKIP);
    }
}
