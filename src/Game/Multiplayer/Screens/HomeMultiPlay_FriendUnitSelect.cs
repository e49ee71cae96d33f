namespace VIDA;

/// <summary>Those who would help on a seat, for gold. The window comes and goes; whom the server has offered stays until it is asked again.</summary>
[Pin(PIN_IN_REFRESH_LIST, "Refresh", PinTypes.Input), Pin(PIN_OUT_SELECTED_SUPPORT, "Selected", PinTypes.Output)]
public class HomeMultiPlay_FriendUnitSelect : RoomRows
{
    public const int PIN_IN_REFRESH_LIST = 1, PIN_OUT_SELECTED_SUPPORT = 11;
    public const string SVB_KEY_IS_FRIEND = "isFriend", SVB_KEY_COST = "cost";

    private const float SUPPORT_REFRESH_LOCK_TIME = 10;

    private static readonly List<MultiSupportData> SupportList = [];

    public Button? RefreshButton;

    private float SupportRefreshTime;

    public static HomeMultiPlay_FriendUnitSelect? Instance { get; private set; }

    public void SetupSupportList(JSON_MultiSupport[]? supports)
    {
        if (supports is null) return;
        SupportList.Clear();
        foreach (var json in supports)
            if (new MultiSupportData() is var support && support.Deserialize(json)) SupportList.Add(support);
        SupportRefreshTime = 0;
    }

    public override void Activated(int pinID)
    {
        Clear();
        foreach (var support in SupportList.Where(static one => !PhotonManager.Instance.GetCurrentRoomPlayerList().Exists(seated => seated.data.UID == one.UID)))
        {
            var row = Add(support, SelectSupport);
            DataSource.Bind(row, new FriendData { PlayerName = support.Name, PlayerLevel = support.Lv });
            ShowUnits(row, support.Units);
            var values = row.Get<SerializeValueBehaviour>()!.list;
            UIUtility.SetText(values.GetGameObject(SVB_KEY_COST), Written.Number(support.Cost));
            values.GetGameObject(SVB_KEY_IS_FRIEND)?.SetActive(support.IsFriend);
            GameParameter.UpdateAll(row);
        }
    }

    protected override void Awake()
    {
        base.Awake();
        Instance = this;
    }

    protected override void Update() => GameUtility.SetButtonIntaractable(RefreshButton, (SupportRefreshTime += Clock.Delta) >= SUPPORT_REFRESH_LOCK_TIME);

    private void SelectSupport(GameObject row)
    {
        var (seats, support) = (RoomPlayerList.Instance!, Bound<MultiSupportData>(row)!);
        int others = seats.MultiSupportList.Where(one => one.UID != seats.Target?.UID).Sum(static one => one.Cost); // whoever makes way isn't paid
        if (Hub.Player.Gold < others + support.Cost)
        {
            UIUtility.SystemMessage(LocalizedText.Get("sys.GOLD_NOT_ENOUGH"), null, systemModal: true);
            return;
        }
        seats.SetFriend(support);
        Fire(PIN_OUT_SELECTED_SUPPORT);
    }
}
