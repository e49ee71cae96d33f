using Jx;

namespace VIDA;

/// <summary>The hub: holds the master data and the signed-in player for everybody.</summary>
public partial class GameManager : MonoSingleton<GameManager>
{
    public MasterParam mMasterParam = new();
    public PlayerData mPlayer = new();

    /// <summary>True while the player is signed in again during a run: loaded master data then stays.</summary>
    public bool mRelogin;

    public MasterParam MasterParam { get => mMasterParam; set => mMasterParam = value; }
    public OptionData Option { get; } = new();
    public bool IsRelogin { get => mRelogin; set => mRelogin = value; }
    public bool IsLogin => mHasLoggedIn;
    public PlayerData Player => mPlayer;

    private GameObject? mNotifyList;

    protected override void Initialize()
    {
        OnDayChange += DayChanged;
        GlobalEvent.AddListener("TOU_AGREE", OnAgreeTermsOfUse);
        Objects.Keep(GameObject);
    }

    protected override void Start()
    {
        LogMonitor.Start();
        AllocMem.Launch();
        DebugMenu.Start();
        AnalyticsManager.StartupSetup(); // no service has to wake first
    }

    /// <summary>Puts the list of short notices on screen, if there is none yet.</summary>
    public void InitNotifyList(GameObject? template)
    {
        if (template && !mNotifyList) mNotifyList = Objects.Copy(template!);
    }
}
