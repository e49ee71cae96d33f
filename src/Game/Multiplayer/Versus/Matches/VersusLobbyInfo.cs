namespace VIDA;

/// <summary>How long the present ground stays open, and whether coins count more just now. Once it has closed, nobody is sought before the hall has asked anew.</summary>
public class VersusFreeMatchInfo : EverySecond, IGameParameter
{
    public GameObject? OpenRoot, CloseRoot;

    /// <summary>Shown only while a campaign runs.</summary>
    public GameObject? CoinRate;

    /// <summary>Shown from the second win in a row on.</summary>
    public GameObject? StreakWin;
    public Label? RemainTime, ScheduleTxt, CoinRateTxt, StreakWinTxt;
    public VIDA_Button? FreeBtn;

    private static GameManager Hub => GameManager.Instance;

    public void UpdateValue()
    {
        int rate = Hub.GetVSGetCoinRate();
        GameUtility.SetGameObjectActive(CoinRate, rate > 1);
        GameUtility.SetText(CoinRateTxt, LocalizedText.Get("sys.VERSUS_COIN_RATE", rate));
        GameUtility.SetGameObjectActive(StreakWin, Hub.VS_StreakWinCnt_Now > 1);
        GameUtility.SetText(StreakWinTxt, LocalizedText.Get("sys.VERSUS_STREAK", Hub.VS_StreakWinCnt_Now, Hub.VS_StreakWinCnt_Best));
        Refresh();
    }

    public override void Refresh()
    {
        if (Hub.VSFreeExpiredTime < 1) return;
        var left = TimeManager.FromUnixTime(Hub.VSFreeExpiredTime) - TimeManager.ServerTime;
        bool isOpen = left > TimeSpan.Zero;
        GameUtility.SetGameObjectActive(OpenRoot, isOpen);
        GameUtility.SetGameObjectActive(CloseRoot, !isOpen);
        if (FreeBtn) FreeBtn!.Interactable = isOpen;
        if (isOpen) GameUtility.SetText(RemainTime, LocalizedText.Get("sys.VERSUS_GROUND_LEFT", Written.Left(left)));
        else GameUtility.SetText(ScheduleTxt, NextOpening);
    }

    private static string NextOpening => Hub.VSFreeNextTime < 1 ? LocalizedText.Get("sys.MULTI_VERSUS_NEXT_NONE")
        : TimeManager.FromUnixTime(Hub.VSFreeNextTime) is var next && next > TimeManager.ServerTime ? Written.DatedInFull("sys.MULTI_VERSUS_NEXT_AT", next)
        : LocalizedText.Get("sys.VERSUS_GROUND_CHANGED");
}

/// <summary>How the player's matches have gone so far, by their kind.</summary>
public class VersusStatusInfo : Widget
{
    public Label? FreeCnt, TowerCnt, FriendCnt, FreeRate, TowerRate, FriendRate;

    /// <summary>The coins that matches bring.</summary>
    public Label? VSCoinCnt;

    /// <summary>The share of wins in percent.</summary>
    public static string GenerateWinRateString(int wincnt, int totalcnt) =>
        wincnt >= totalcnt && wincnt > 0 ? "100" : (wincnt == 0 ? 0 : (float)wincnt / totalcnt * 100).ToString("F1", GameUtility.CultureSetting);

    protected override void Start()
    {
        Show(FreeCnt, FreeRate, Player.VersusFreeWinCnt, Player.VersusFreeCnt);
        Show(TowerCnt, TowerRate, Player.VersusTowerWinCnt, Player.VersusTowerCnt);
        Show(FriendCnt, FriendRate, Player.VersusFriendWinCnt, Player.VersusFriendCnt);
        GameUtility.SetText(VSCoinCnt, Player.MultiCoin);
    }

    private static void Show(Label? count, Label? rate, int won, int all)
    {
        GameUtility.SetText(count, Written.Of(won, all));
        GameUtility.SetText(rate, LocalizedText.Get("sys.VERSUS_RATE", GenerateWinRateString(won, all)));
    }
}

/// <summary>Keeps secret against whom the player will fight.</summary>
[Pin(PIN_IN_UNKNOWN, "Unknown", PinTypes.Input), Pin(PIN_IN_RESET, "Reset", PinTypes.Input), Pin(PIN_OUT_FINISH, "Finish", PinTypes.Output)]
public class VersusUnknownEnemy : Screen
{
    public const int PIN_IN_UNKNOWN = 1, PIN_IN_RESET = 2, PIN_OUT_FINISH = 100;

    /// <summary>Stays a shadow until then.</summary>
    public RawImage? EnemyImage;
    public GameObject? UnknownObj;

    public override void Activated(int pinID)
    {
        EnemyImage.OrNull()?.Color = pinID == PIN_IN_UNKNOWN ? Color.Black : Color.White;
        GameUtility.SetGameObjectActive(UnknownObj, pinID == PIN_IN_UNKNOWN);
        Fire(PIN_OUT_FINISH);
    }
}

/// <summary>Shows both sides while a match loads, until its battle has taken over.</summary>
[Pin(PIN_IN_MATCHING, "Matching", PinTypes.Input), Pin(PIN_IN_DRAFT, "DraftMatching", PinTypes.Input), Pin(PIN_IN_CALLED_OFF, "Called off", PinTypes.Input)]
public class VersusMatchingInfo : Screen
{
    public const int PIN_IN_MATCHING = 1, PIN_IN_DRAFT = 2, PIN_IN_CALLED_OFF = 3;

    public override void Activated(int pinID)
    {
        Hub.AudienceMode = false;
        if (pinID == PIN_IN_CALLED_OFF)
        {
            ProgressWindow.Close();
            return;
        }
        GlobalVars.IsVersusDraftMode = pinID == PIN_IN_DRAFT;
        StartTask(GlobalVars.IsVersusDraftMode ? ProgressWindow.OpenVersusDraftLoadScreenAsync() : OpenLoadScreen());
    }

    protected virtual System.Collections.IEnumerator OpenLoadScreen() => ProgressWindow.OpenVersusLoadScreenAsync();
}

public class RankMatchMatchingInfo : VersusMatchingInfo
{
    protected override System.Collections.IEnumerator OpenLoadScreen() => ProgressWindow.OpenRankMatchLoadScreenAsync();
}

/// <summary>Lays an invitation to a friend's match on the clipboard.</summary>
public class VersusURLCopy : Widget
{
    public void OnClickURL() => FlowNode_MP_SendLINE.Copy(isVersus: true);
}
