namespace VIDA;

/// <summary>The pages of the room of missions, one at a time. An input shows its page, and the output of the same name follows.</summary>
[Pin((int)Page.Daily, "Daily", PinTypes.Input)]
[Pin((int)Page.Records, "Records", PinTypes.Input)]
[Pin((int)Page.Handbook, "Handbook", PinTypes.Input)]
[Pin((int)Page.Tips, "Tips", PinTypes.Input)]
[Pin(PIN_WANTED, "Wanted", PinTypes.Input)]
[Pin(PIN_BADGES, "Badges", PinTypes.Input)]
[Pin(PIN_ANEW, "Anew", PinTypes.Input)]
[Pin(PIN_NEW_DAY, "New day", PinTypes.Output)]
[Pin(Shown + (int)Page.Daily, "Daily", PinTypes.Output)]
[Pin(Shown + (int)Page.Records, "Records", PinTypes.Output)]
[Pin(Shown + (int)Page.Handbook, "Handbook", PinTypes.Output)]
[Pin(Shown + (int)Page.Season, "Season", PinTypes.Output)]
[Pin(Shown + (int)Page.Titles, "Titles", PinTypes.Output)]
[Pin(Shown + (int)Page.Tips, "Tips", PinTypes.Output)]
[Pin(Shown + (int)Page.Done, "Done", PinTypes.Output)]
public class MissionPages : DayScreen
{
    /// <summary>Shows the page that the variable <see cref="Wanted"/> names, once.</summary>
    public const int PIN_WANTED = 50;
    public const int PIN_BADGES = 51;

    /// <summary>Midnight has passed while the room is open. The page on top then shows itself anew.</summary>
    public const int PIN_NEW_DAY = 52;

    /// <summary>The room is about to open anew, and then shows the same page.</summary>
    public const int PIN_ANEW = 53;
    public const int Shown = 100;
    public const string Wanted = "MISSIONS_PAGE";

    public GameObject[] Pages = [];

    /// <summary>What lights up on the button of each page.</summary>
    public GameObject[] Marks = [];

    /// <summary>What shows on it only while the page is closed.</summary>
    public GameObject[] Closed = [];
    public GameObject? HandbookBadge, SeasonBadge;
    public BeginnerQuestIcon? TipsIcon;

    public enum Page { Daily, Records, Handbook, Season, Titles, Tips, Done }

    public override void Activated(int pinID)
    {
        if (pinID < PIN_WANTED) Show(pinID);
        else if (pinID == PIN_WANTED && Enum.TryParse(FlowNode_Variable.Get(Wanted), out Page page))
        {
            FlowNode_Variable.Set(Wanted, "");
            Show((int)page);
        }
        else if (pinID == PIN_ANEW) Keep();
        RefreshBadges();
    }

    /// <summary>The player turns to a page. Missions open again on those that were looked at last.</summary>
    public void Turn(int page)
    {
        if ((Page)page is Page.Daily or Page.Records) GlobalVars.SelectedTrophyType = (Page)page == Page.Daily ? TrophyType.Daily : TrophyType.Record;
        Show(page);
    }

    public void Show(int page)
    {
        foreach (var (i, other) in Pages.Index())
        {
            other.SetActive(i == page);
            Marks[i].SetActive(i == page);
            Closed[i].SetActive(i != page);
        }
        Fire(Shown + page);
    }

    protected override void BeginDay()
    {
        Fire(PIN_NEW_DAY);
        Fire(Shown + Array.FindIndex(Pages, static page => page.Active));
    }

    // It opens by itself on missions, if those were shown.
    private void Keep()
    {
        if (this.InChildren<TrophyTabList>() is { } records) records.KeepPlace();
        else if ((Page)Array.FindIndex(Pages, static page => page.Active) is > Page.Records and var page) FlowNode_Variable.Set(Wanted, page.ToString());
    }

    private void RefreshBadges()
    {
        GameUtility.SetGameObjectActive(HandbookBadge, ChallengeMission.GetOpeningCategory().Any(ChallengeMission.HasReward));
        GameUtility.SetGameObjectActive(SeasonBadge, GameManager.Instance.Player.SeasonPassInfo is { showBadge: true });
        TipsIcon.OrNull()?.Activated(BeginnerQuestIcon.PIN_IN_REFRESH);
    }
}
