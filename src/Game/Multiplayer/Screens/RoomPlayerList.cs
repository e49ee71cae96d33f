using static VIDA.PinTypes;

namespace VIDA;

/// <summary>The seats of the player's room. The host sends people away from them, and puts helpers on those that are free.</summary>
[Pin(PIN_IN_VIEW, "表示", Input), Pin(PIN_IN_UPDATE_FLOOR, "階層更新", Input), Pin(PIN_OUT_UPDATE_VIEW, "表示更新", Output), Pin(PIN_OUT_UPDATE_FLOOR_COMPLETE, "階層更新完了", Output)]
[Pin(PIN_OUT_SHOW_DETAIL, "情報を見る", Output), Pin(PIN_OUT_ON_EDIT_TEAM, "チーム編成ボタンが押された", Output)]
[Pin(PIN_OUT_OPEN_SUPPORT_FRIEND, "フレンドAI選択ポップアップ開く", Output), Pin(PIN_OUT_KICKED_SUPPORT, "フレンドAIのキック完了", Output)]
public class RoomPlayerList : RoomRows
{
    public const int PIN_IN_VIEW = 0, PIN_IN_UPDATE_FLOOR = 2;
    public const int PIN_OUT_UPDATE_VIEW = 1, PIN_OUT_UPDATE_FLOOR_COMPLETE = 3, PIN_OUT_SHOW_DETAIL = 101, PIN_OUT_ON_EDIT_TEAM = 200, PIN_OUT_OPEN_SUPPORT_FRIEND = 311, PIN_OUT_KICKED_SUPPORT = 312;

    private const int WholeParty = -1;

    /// <summary>Shows the room and its quest.</summary>
    public GameObject? Root;

    /// <summary>Tells how the host's first unit leads everybody, in quests where it does.</summary>
    public GameObject? SkillObj;

    private int mSupportAIIndex = 1;

    public static RoomPlayerList? Instance { get; private set; }

    /// <summary>The seat for which a helper is sought.</summary>
    public GameObject? TargetItem { get; private set; }
    public PhotonPlayerData? Target => Bound<PhotonPlayerData>(TargetItem);

    /// <summary>The helpers that are offered have come, and none has been hired since.</summary>
    public bool SupportRefresIsSkip { get; set; }
    public List<MultiSupportData> MultiSupportList { get; } = [];

    private static PhotonManager Room => PhotonManager.Instance;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_UPDATE_FLOOR) RefreshFloorQuest();
        else RefreshItems();
    }

    public void OnEditTeam() => OnEditTeamMultiTower(WholeParty);

    /// <summary>For one place of the party, the list of units opens at once and leads back here.</summary>
    public void OnEditTeamMultiTower(int index)
    {
        GlobalVars.SelectedTowerMultiPartyIndex = index;
        Fire(PIN_OUT_ON_EDIT_TEAM);
    }

    public void SetFriend(MultiSupportData? support)
    {
        if (Target is { } seated) Seat(seated.seat, support);
    }

    protected override void Awake()
    {
        base.Awake();
        Instance = this;
    }

    protected override void Start() => RefreshItems();

    /// <summary>The host has gone on to another floor.</summary>
    private void RefreshFloorQuest()
    {
        if (Room.GetCurrentRoom() is not { data: not null } room) return;
        ShowRoom(room);
        Fire(PIN_OUT_UPDATE_FLOOR_COMPLETE);
    }

    private void ShowRoom(PhotonRoomParameter room)
    {
        var quest = Hub.FindQuest(room.data!.questIname);
        DataSource.Bind(Root!, room);
        DataSource.Bind(Root!, quest);
        GameUtility.SetGameObjectActive(SkillObj, quest is { IsMultiLeaderSkill: true });
        if (SkillObj) DataSource.Bind(SkillObj!, Room.GetHost()?.data.units?.FirstOrDefault()?.unit?.CurrentLeaderSkill?.SkillParam);
        GameParameter.UpdateAll(Root!);
    }

    private void RefreshItems()
    {
        if (Room.GetCurrentRoom() is not { data: not null } room) return;
        // The service may not have told of the player's own seat yet. It would look free, and whoever is hired for it never comes.
        var self = Room.GetSelfPlayerParameter();
        var players = Room.GetCurrentRoomPlayerList().ConvertAll(one => one.IsEqual(self) ? self!.data : one.data);

        // A helper makes way for whoever has come in person, or was quicker to the seat.
        if (Room.IsHost() && players.Find(one => one.isSupportAI && players.Exists(other => !other.isSupportAI && (other.seat == one.seat || other.UID == one.UID))) is { } spare)
            Seat(spare.seat, null);
        while (Rows.Count < room.playerCountMax)
        {
            var events = Add(room, OpenFriendPopup).Get<ListItemEvents>()!;
            (events.OnOpenDetail, events.OnCloseDetail) = (OnOpenItemDetail, KickMember);
        }
        int host = Room.GetHost()?.data.seat ?? 0;
        foreach (var (row, seat) in Rows.Zip(Enumerable.Range(1, Rows.Count).OrderBy(seat => seat != host)))
        {
            var player = players.Find(one => one.seat == seat) ?? new() { seat = seat };
            DataSource.Bind(row, player);
            ShowUnits(row, [.. (player.units ?? []).Select(static entry => entry.unit)]);
        }
        ShowRoom(room);
        Fire(PIN_OUT_UPDATE_VIEW);
    }

    private void Seat(int seat, MultiSupportData? support)
    {
        if (Room.GetCurrentRoom() is not { start: false, data: { } room }) return; // by then the server knows whom it is to pay
        if (support is not null && Room.GetCurrentRoomPlayerList().Exists(one => one.data.seat == seat && !one.data.isSupportAI)) return;
        var before = (room.supports ?? []).ToLookup(one => one.seat == seat);
        MultiSupportList.RemoveAll(one => before[true].Any(gone => gone.UID == one.UID));
        room.supports = support is null ? [.. before[false]] : [.. before[false], PhotonPlayerData.CreateSupportAI(support, seat, mSupportAIIndex++)];
        if (support is not null) MultiSupportList.Add(support);
        Room.SetRoomData(room);
    }

    private void OpenFriendPopup(GameObject row)
    {
        TargetItem = row;
        Fire(PIN_OUT_OPEN_SUPPORT_FRIEND);
    }

    private void OnOpenItemDetail(GameObject row)
    {
        GlobalVars.SelectedMultiPlayerData = Bound<PhotonPlayerData>(row);
        Fire(PIN_OUT_SHOW_DETAIL);
    }

    private void KickMember(GameObject row)
    {
        var player = Bound<PhotonPlayerData>(row)!;
        UIUtility.ConfirmBox(LocalizedText.Get("sys.MULTI_KICK_CONFIRM", player.playerName), _ =>
        {
            if (!player.isSupportAI)
            {
                Room.KickPlayer(player.photonPlayerID);
                return;
            }
            Seat(player.seat, null);
            Fire(PIN_OUT_KICKED_SUPPORT);
        }, null);
    }
}
