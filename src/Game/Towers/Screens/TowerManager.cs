using System.Globalization;

namespace VIDA;

/// <summary>How the crew stands in the tower, and what can be done about it: fight on, heal, or begin anew at the top.</summary>
[Pin(PIN_ID_INITIALIZE, "Initialize", PinTypes.Input, 0)]
[Pin(PIN_ID_REFRESH, "Refresh", PinTypes.Input, 1)]
[Pin(PIN_ID_RECOVER_UNIT, "Recover", PinTypes.Output, 2)]
[Pin(PIN_ID_RECOVER_COIN_NOT_ENOUGH, "Too poor to recover", PinTypes.Output, 3)]
[Pin(PIN_ID_RESET_TOWER, "Reset", PinTypes.Output, 4)]
[Pin(PIN_ID_RESET_TOWER_COIN_NOT_ENOUGH, "Too poor to reset", PinTypes.Output, 5)]
[Pin(PIN_ID_INITIALIZE_END, "Initialized", PinTypes.Output, 7)]
[Pin(PIN_ID_CHECK_REQUIRED_PROGRESS_REQUEST, "Are there tasks?", PinTypes.Input, 8)]
[Pin(PIN_ID_REQUIRED_PROGRESS_REQUEST, "Their progress is needed", PinTypes.Output, 9)]
[Pin(PIN_ID_UNREQUIRE_PROGRESS_REQUEST, "It isn't", PinTypes.Output, 10)]
[Pin(PIN_ID_SET_REQUIRE_PROGRESS_RECIEVED, "Here it is", PinTypes.Input, 11)]
[Pin(PIN_ID_SET_REQUIRE_PROGRESS_RECIEVED_END, "Noted", PinTypes.Output, 12)]
[Pin(PIN_ID_RESET_FLOOR, "Reset the floor", PinTypes.Output, 13)]
[Pin(PIN_ID_WANTS_FLOOR_RESET, "The player agrees to that", PinTypes.Input, 14)]
public class TowerManager : Screen, IWebHelp
{
    public const int PIN_ID_INITIALIZE = 0, PIN_ID_REFRESH = 1, PIN_ID_RECOVER_UNIT = 2, PIN_ID_RECOVER_COIN_NOT_ENOUGH = 3, PIN_ID_RESET_TOWER = 4;
    public const int PIN_ID_RESET_TOWER_COIN_NOT_ENOUGH = 5, PIN_ID_INITIALIZE_END = 7, PIN_ID_RESET_FLOOR = 13, PIN_ID_WANTS_FLOOR_RESET = 14;
    public const int PIN_ID_CHECK_REQUIRED_PROGRESS_REQUEST = 8, PIN_ID_REQUIRED_PROGRESS_REQUEST = 9, PIN_ID_UNREQUIRE_PROGRESS_REQUEST = 10;
    public const int PIN_ID_SET_REQUIRE_PROGRESS_RECIEVED = 11, PIN_ID_SET_REQUIRE_PROGRESS_RECIEVED_END = 12;

    public Label? AliveUnits, RecoverTimer, TowerName;

    /// <summary>The prices on the buttons that heal, begin anew and make foes fresh.</summary>
    public Label? RecoverCost, ResetText, BattleResetCost;
    public TowerQuestList? mTowerQuestList;
    public Button? RecoverButton, ChallengeButton, ResetButton, BattleResetButton, CurrentButton, MissionButton;
    public GameObject? RankingButton;

    /// <summary>A place for each member of the party.</summary>
    public GameObject[] Members = [];

    private TowerParam? mTowerParam;
    private float mRefreshInterval = 1;
    private MissionProgressRequestState m_MissionProgressState;

    /// <summary>Whether the server has to be asked how far the tasks of the floor to be won have come.</summary>
    public enum MissionProgressRequestState
    {
        NotInitialized = 0,
        RequireProgressRequest = 1,
        UnrequireProgressRequest = 2,
        ReceivedProgress = 3,
    }

    public static bool IsOpen { get; private set; }

    private static TowerResuponse Climb => Hub.TowerResuponse;

    private static bool IsHurt => !Climb.is_reset && (Climb.GetAvailableUnits().Count > 0 && Climb.ExistDamagedUnit() || Climb.GetDiedUnitNum() > 0);

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_ID_INITIALIZE:
                Initialize();
                Fire(PIN_ID_INITIALIZE_END);
                break;
            case PIN_ID_REFRESH: RefreshUI(); break;
            case PIN_ID_CHECK_REQUIRED_PROGRESS_REQUEST:
                if (m_MissionProgressState == MissionProgressRequestState.NotInitialized) UpdateMissionProgressRequestState(Climb.currentFloor);
                Fire(m_MissionProgressState == MissionProgressRequestState.RequireProgressRequest ? PIN_ID_REQUIRED_PROGRESS_REQUEST : PIN_ID_UNREQUIRE_PROGRESS_REQUEST);
                break;
            case PIN_ID_SET_REQUIRE_PROGRESS_RECIEVED:
                m_MissionProgressState = MissionProgressRequestState.ReceivedProgress;
                Fire(PIN_ID_SET_REQUIRE_PROGRESS_RECIEVED_END);
                break;
            case PIN_ID_WANTS_FLOOR_RESET when Hub.Player.Coin < (mTowerParam?.floor_reset_coin ?? 0): Fire(PIN_ID_RESET_TOWER_COIN_NOT_ENOUGH); break;
            case PIN_ID_WANTS_FLOOR_RESET:
                UpdateMissionProgressRequestState(Climb.currentFloor);
                Fire(PIN_ID_RESET_FLOOR);
                break;
        }
    }

    public void RefreshUI()
    {
        var quest = Hub.FindQuest(GlobalVars.SelectedQuestID);
        bool isCurrent = !Climb.is_reset && quest != null && quest.iname == Climb.currentFloor?.iname;
        GameUtility.SetButtonIntaractable(ChallengeButton, isCurrent);
        GameUtility.SetButtonIntaractable(CurrentButton, !isCurrent);
        GameUtility.SetButtonIntaractable(RecoverButton, IsHurt);
        GameUtility.SetButtonIntaractable(BattleResetButton, isCurrent && (Climb.CheckEnemyDeck() || quest!.mission_values?.Any(static count => count > 0) == true));
        GameUtility.SetGameObjectActive(ChallengeButton, !Climb.is_reset);
        GameUtility.SetGameObjectActive(ResetButton, Climb.is_reset);
        GameUtility.SetButtonIntaractable(MissionButton, true);
        GameUtility.SetText(ResetText, Price(Climb.reset_cost));

        SetAliveUnitsText();
        var party = Hub.Player.FindPartyOfType(PlayerPartyTypes.Tower).ToUnits();
        foreach (var (i, place) in Members.Index()) place.Show(party.ElementAtOrDefault(i));
        SetRecoverText();
    }

    // The price falls while the player thinks about it.
    public void OnClick_RecoverButton() => Offer(static gems => gems > 0 ? "sys.MSG_TOWER_RECOVER" : "sys.TOWER_RECOVER_FOR_FREE", static () => Climb.CalcRecoverCost(), PIN_ID_RECOVER_COIN_NOT_ENOUGH, () =>
    {
        DataSource.Bind(GameObject, new TowerRecoverData(Climb.TowerID!, Climb.CalcRecoverCost()));
        Fire(PIN_ID_RECOVER_UNIT);
    });

    public void OnClick_Reset() => Offer(static _ => "sys.TOWER_RESET_CHECK", static () => Climb.reset_cost, PIN_ID_RESET_TOWER_COIN_NOT_ENOUGH, () =>
    {
        UpdateMissionProgressRequestState(Hub.FindFirstTowerFloor(Climb.TowerID));
        Fire(PIN_ID_RESET_TOWER);
    });

    /// <summary>Each tower has a page that tells of it.</summary>
    public bool GetHelpURL(out string url, out string title)
    {
        (url, title) = (mTowerParam?.eventURL ?? "", mTowerParam?.name ?? "");
        return url != "";
    }

    public void OnClick_Current() => mTowerQuestList.OrNull()?.ScrollToCurrentFloor();

    protected override void Start() => mTowerQuestList!.mScrollListController!.OnScrollBegin = () =>
    {
        GameUtility.SetButtonIntaractable(ChallengeButton, false); // until a floor is chosen again
        GameUtility.SetButtonIntaractable(MissionButton, false);
    };

    protected override void OnEnable() => IsOpen = true;

    protected override void OnDisable() => IsOpen = false;

    protected override void Update()
    {
        if (mTowerParam is null || (mRefreshInterval -= Clock.UnscaledDelta) > 0) return;
        mRefreshInterval = 1;
        SetRecoverText();
    }

    private void Initialize()
    {
        mTowerParam = Hub.FindTower(GlobalVars.SelectedTowerID);
        GameUtility.SetGameObjectActive(RankingButton, mTowerParam?.is_view_ranking == true);
        GameUtility.SetText(TowerName, mTowerParam?.name ?? "");
        GameUtility.SetText(BattleResetCost, mTowerParam?.floor_reset_coin ?? 0);
        GameUtility.SetGameObjectActive(BattleResetCost.OrNull()?.Transform.Parent, mTowerParam is { floor_reset_coin: > 0 });
        Hub.Player.UpdateTowerTrophyStates();
    }

    private void UpdateMissionProgressRequestState(TowerFloorParam? floor) => m_MissionProgressState =
        string.IsNullOrEmpty(floor?.mission) ? MissionProgressRequestState.UnrequireProgressRequest : MissionProgressRequestState.RequireProgressRequest;

    private void Offer(Func<int, string> question, Func<int> price, int tooPoor, Action accept)
    {
        if (Hub.Player.Coin < price()) Fire(tooPoor);
        else UIUtility.ConfirmBox(() => LocalizedText.Get(question(price()), price()), accept);
    }

    internal static string Price(int gems) => gems == 0 ? LocalizedText.Get("sys.TOWER_FREE") : Written.Number(gems);

    private void SetAliveUnitsText()
    {
        int admitted = Climb.GetAvailableUnits().Count;
        GameUtility.SetText(AliveUnits, $"{Math.Max(admitted - Climb.GetDiedUnitNum(), 0)}/{admitted}");
    }

    private void SetRecoverText()
    {
        GameUtility.SetText(RecoverCost, Price(Climb.CalcRecoverCost()));
        GameUtility.SetGameObjectActive(RecoverCost.OrNull()?.Transform.Parent, IsHurt);
        var left = TimeManager.FromUnixTime(Climb.rtime).AddMinutes(-1) - TimeManager.ServerTime;
        GameUtility.SetText(RecoverTimer, Climb.is_reset ? LocalizedText.Get("sys.TOWER_AT_END")
            : !IsHurt ? LocalizedText.Get("sys.TOWER_UNHURT")
            : left <= TimeSpan.Zero ? LocalizedText.Get("sys.TOWER_RECOVER_FREE")
            : LocalizedText.Get("sys.TOWER_RECOVER_FREE_IN", left.ToString(@"h\:mm\:ss", CultureInfo.InvariantCulture)));
    }
}
