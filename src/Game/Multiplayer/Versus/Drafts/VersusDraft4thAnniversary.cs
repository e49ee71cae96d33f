namespace VIDA;

/// <summary>How the player stands in the cup that is drafted for. The answer about matches tells it; the panel hides while there is none.</summary>
public class VersusDraft4thAnniversary : Widget, IWebHelp
{
    public static int WinCnt, RemainCnt;
    public static bool Enable, IsDefeat;
    public static string? BeginAt, EndAt, URL;

    /// <summary>On the way, through, or beaten.</summary>
    public ImageArray? Status;
    public Label? EndTime, Wins, Remaining;

    /// <summary>Opens the page of those who are through.</summary>
    public GameObject? Entry;

    public static void Setup(ReqVersusStatus.Draft4thAnniversaryFormData? form)
    {
        WinCnt = form?.win ?? 0;
        RemainCnt = form?.remain ?? 0;
        Enable = form is { enable: not 0 };
        IsDefeat = form is { is_defeat: not 0 };
        (BeginAt, EndAt, URL) = (form?.begin_at ?? "", form?.end_at ?? "", form?.url ?? "");
    }

    public bool GetHelpURL(out string url, out string title)
    {
        (url, title) = (Enable ? URL ?? "" : "", LocalizedText.Get("sys.DRAFT_CUP"));
        return url != "";
    }

    protected override void Awake()
    {
        var (now, end) = (TimeManager.ServerTime, MasterDate.Parse(EndAt));
        GameObject.SetActive(MasterDate.Parse(BeginAt) <= now && now <= end);
        GameUtility.SetText(EndTime, Written.End(end));
        GameUtility.SetText(Wins, WinCnt);
        GameUtility.SetText(Remaining, RemainCnt);
        Status.OrNull()?.ImageIndex = Enable ? 1 : IsDefeat ? 2 : 0;
        GameUtility.SetGameObjectActive(Entry, Enable && !string.IsNullOrEmpty(URL));
    }
}
