namespace VIDA;

/// <summary>
/// After a battle, offers those whom the player met in it as friends, one after the other or all as rows: who fought beside the player, or
/// who lent a unit.
/// </summary>
[NodeType("Quest/FriendRequest")]
[Pin(PIN_IN_START, "Start", PinTypes.Input)]
[Pin(PIN_IN_NEXT, "Next one", PinTypes.Input)]
[Pin(PIN_IN_ALL, "Create all", PinTypes.Input)]
[Pin(PIN_IN_CAN_REQUEST, "Can request friend", PinTypes.Input)]
[Pin(PIN_OUT_EXCEUTED, "Executed", PinTypes.Output)]
[Pin(PIN_OUT_FINISHED, "Finished", PinTypes.Output)]
[Pin(PIN_OUT_CAN_REQUEST, "Can request", PinTypes.Output)]
[Pin(PIN_OUT_CANNNOT_REQUEST, "Can not request", PinTypes.Output)]
public partial class FlowNode_QuestResultFriendRequest : FlowNode
{
    public const int PIN_IN_START = 0, PIN_IN_NEXT = 1, PIN_IN_ALL = 2, PIN_IN_CAN_REQUEST = 3;
    public const int PIN_OUT_EXCEUTED = 100, PIN_OUT_FINISHED = 101, PIN_OUT_CAN_REQUEST = 103, PIN_OUT_CANNNOT_REQUEST = 104;

    public GameObject? Template;
    public Button? OkButton;
    public GameObject? TitleText_Normal;
    public GameObject? TitleText_RaidRescue;

    private readonly List<FriendWindowItem> FriendItemList = [];
    private int mCurrentIndex = -1;

    private static PlayerData Player => GameManager.Instance.Player;
    private static bool IsOrdeal => SceneBattle.Instance.OrNull()?.IsOrdealQuest == true;
    private static List<PhotonPlayerParameter> Partners => PhotonManager.Instance.StartedPlayers;

    /// <summary>Null where players fought together. An ordeal has one for each team.</summary>
    private static List<SupportData?>? Lenders =>
        IsOrdeal ? GlobalVars.OrdealSupports ?? [] : SceneBattle.Instance.OrNull()?.Battle is { IsMultiPlay: false } ? [GlobalVars.SelectedSupport.Get()] : null;

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_START or PIN_IN_NEXT:
                mCurrentIndex = SearchTargetIndex(pinID == PIN_IN_START ? 0 : mCurrentIndex + 1);
                Output();
                break;
            case PIN_IN_ALL:
                OkButton.OrNull()?.Interactable = false;
                CreateFriendItem();
                break;
            case PIN_IN_CAN_REQUEST:
                CheckFriend();
                break;
        }
    }

    public void SetInteractable() => OkButton.OrNull()?.Interactable = FriendItemList.Exists(static row => row.IsOn);

    private static int SearchTargetIndex(int start)
    {
        if (Lenders is { } lenders) return First(lenders, static lent => lent is { FUID.Length: > 0, IsFriend: false } && !Player.CheckFriend(lent.FUID));
        return First(Partners, static partner => partner?.data is { FUID.Length: > 0 } data && data.FUID != Player.FUID && !Player.CheckFriend(data.FUID)
            && PhotonManager.Instance.GetSelfPlayerParameter()?.data?.seat != data.seat
            && Player.MultiFuids?.Find(known => known.fuid == data.FUID) is null or { status: "none" });

        int First<T>(List<T> all, Predicate<T> fits) => start < all.Count ? all.FindIndex(start, fits) : -1;
    }

    private static SupportData? CreateSupportData(PhotonPlayerData data) =>
        data.units?.FirstOrDefault()?.unit is { } unit ? SupportData.Of(data.FUID, data.playerName, data.playerLv, unit) : null;

    private void Output()
    {
        if (mCurrentIndex < 0 || !Player.IsRequestFriend())
        {
            GiveUp(PIN_OUT_FINISHED);
            return;
        }
        var met = Lenders is { } lenders ? lenders[mCurrentIndex] : CreateSupportData(Partners[mCurrentIndex].data!);
        GlobalVars.SelectedSupport.Set(met);
        GlobalVars.SelectedFriendID = met?.FUID;
        ActivateOutputLinks(PIN_OUT_EXCEUTED);
    }

    private void CheckFriend()
    {
        if (SceneBattle.Instance.OrNull() is { } scene && ((IsOrdeal || !scene.IsPlayingMultiQuest) && !Player.IsRequestFriend() || SearchTargetIndex(0) < 0))
            GiveUp(PIN_OUT_CANNNOT_REQUEST);
        else ActivateOutputLinks(PIN_OUT_CAN_REQUEST);
    }

    private void GiveUp(int pin)
    {
        mCurrentIndex = -1;
        GlobalVars.SelectedSupport.Set(null);
        GlobalVars.SelectedFriendID = null;
        ActivateOutputLinks(pin);
    }

    private void CreateFriendItem()
    {
        var raid = RaidManager.Instance.OrNull();
        GameUtility.SetGameObjectActive(TitleText_Normal, raid is null);
        GameUtility.SetGameObjectActive(TitleText_RaidRescue, raid is not null);
        if (raid is not null)
        {
            foreach (var helper in raid.GetSOSMembers().Where(static helper => helper.Unit is not null && helper.FUID != Player.FUID && !Player.CheckFriend(helper.FUID)))
            {
                var met = SupportData.Of(helper.FUID, helper.Name, helper.Lv, helper.Unit!);
                met.mIsFriend = helper.MemberType == RaidRescueMemberType.Friend ? 1 : 0; // the list of friends may not have come yet
                AddRow(met, row => row.Support = met);
            }
        }
        else if (Lenders is { } lenders)
        {
            foreach (var lent in lenders.OfType<SupportData>().Where(static lent => !Player.CheckFriend(lent.FUID)).DistinctBy(static lent => lent.FUID))
                AddRow(lent, row => (row.Support, row.CanBlock) = (lent, false));
        }
        else
        {
            for (mCurrentIndex = SearchTargetIndex(0); mCurrentIndex >= 0; mCurrentIndex = SearchTargetIndex(mCurrentIndex + 1))
            {
                var data = Partners[mCurrentIndex].data!;
                AddRow(CreateSupportData(data), row => row.TargetFUID = data.FUID);
            }
        }
        GameParameter.UpdateAll(Template!.Transform.Parent!.GameObject);
        Template.SetActive(false);
    }

    private void AddRow(SupportData? met, Action<FriendWindowItem> fill)
    {
        var row = Objects.Copy(Template!, Template!.Transform.Parent).Get<FriendWindowItem>()!;
        DataSource.Bind(row.GameObject, met);
        DataSource.Bind(row.GameObject, met?.Unit);
        row.FriendRequest = this;
        fill(row);
        row.GameObject.SetActive(true);
        row.Welcome(); // friends bring gems, presents and units for less
        FriendItemList.Add(row);
    }
}
