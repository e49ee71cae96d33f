namespace VIDA;

/// <summary>The next reward for all the days that the player has come; after a claim, beside the one just taken.</summary>
[Pin(PIN_IN_GET_REWARD, "Get", PinTypes.Input)]
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input)]
[Pin(PIN_OUT_REQUEST, "Request", PinTypes.Output)]
public class TotalLoginBonusWindow : Screen
{
    public const int PIN_IN_GET_REWARD = 0, PIN_IN_REFRESH = 1, PIN_OUT_REQUEST = 10;

    public Transform? IconParent;
    public GameObject? Item_Normal, Item_Taken;
    public Label? TotalLoginCountText;
    public Button? RewardButton;

    private readonly List<GameObject> mItems = [];
    private TrophyState? m_CurrentTrophy;

    /// <summary>The next reward can be taken.</summary>
    public static bool IsDue => States.FirstOrDefault(static state => !state.IsEnded) is { IsCompleted: true };

    private static IEnumerable<TrophyState> States => GameManager.Instance.Trophies
        .Where(static mission => mission.Objectives is [{ type: TrophyConditionTypes.logincount }, ..] && !mission.IsDaily && RewardOf(mission) is not null)
        .Select(static mission => GameManager.Instance.Player.TrophyData.GetTrophyCounter(mission));

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_REFRESH) Refresh();
        if (pinID != PIN_IN_GET_REWARD || m_CurrentTrophy is not { IsEnded: false, IsCompleted: true } due) return;
        GlobalVars.SelectedTrophies = null;
        GlobalVars.LastReward.Set(new RewardData(due.Param!));
        GlobalVars.SelectedTrophy.Set(due.iname);
        Fire(PIN_OUT_REQUEST);
    }

    protected override void Awake()
    {
        GameUtility.SetGameObjectActive(Item_Normal, false);
        GameUtility.SetGameObjectActive(Item_Taken, false);
    }

    protected override void Start() => Refresh();

    private static GiftRecieveItemData? RewardOf(TrophyParam mission) =>
        mission.Items.Concat(mission.ConceptCards).ToArray() is [var thing, ..] ? GiftRecieveItemData.OfItemOrCard(thing.iname, thing.Num)
        : mission.Coin >= 1 ? GiftRecieveItemData.OfItemOrCard(GiftRecieveItemData.CoinItem, mission.Coin)
        : mission.Gold >= 1 ? GiftRecieveItemData.OfGold(mission.Gold)
        : null;

    private void Refresh()
    {
        TrophyState[] shown = [.. States.Where(state => !state.IsEnded || state.iname == m_CurrentTrophy?.iname).Take(m_CurrentTrophy is null ? 1 : 2)];
        mItems.ForEach(static item => Objects.Destroy(item));
        mItems.Clear();
        Array.ForEach(shown, CreateIcon);
        GameUtility.SetText(TotalLoginCountText, Player.LoginCount);
        m_CurrentTrophy = Array.Find(shown, static state => !state.IsEnded);
        RewardButton.OrNull()?.Interactable = m_CurrentTrophy is { IsCompleted: true };
    }

    private void CreateIcon(TrophyState state)
    {
        var entry = Objects.Copy((state.IsEnded ? Item_Taken : Item_Normal)!, IconParent!);
        DataSource.Bind(entry, RewardOf(state.Param!));
        DataSource.Bind(entry, state.Param);
        entry.SetActive(true);
        GameParameter.UpdateAll(entry);
        mItems.Add(entry);
    }
}
