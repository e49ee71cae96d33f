/*
 * Draws one row for each seat of the room and lets the host change who sits there. Activated binds
 * each row to the player on its seat and refreshes Root. Choosing a row stores its seat in
 * targetSeat and fires 311, after which SetFriend puts the chosen helper there. Helpers come and
 * go through Seat, which rewrites room.supports, keeps MultiSupportList in step and sends the
 * room's data.
 */
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>The seats of the player's room. The host sends people away from them, and puts helpers on those that are free.</summary>
[Pin(0, "表示", Input), Pin(1, "表示更新", Output), Pin(PIN_OUT_SHOW_DETAIL, "情報を見る", Output), Pin(311, "フレンドAI選択ポップアップ開く", Output), Pin(312, "フレンドAIのキック完了", Output)]
public class RoomPlayerList : RoomRows
{
    public const int PIN_OUT_SHOW_DETAIL = 101;

    /// <summary>Shows the room and its quest.</summary>
    public GameObject? Root;

    /// <summary>Tells how the host's first unit leads everybody, in quests where it does.</summary>
    public GameObject? SkillObj;

    /// <summary>
    /// Goes up with each helper made and is not given out again by this list.
    /// </summary>
    private int mSupportAIIndex = 1;
    private int targetSeat;

    public static RoomPlayerList? Instance { get; private set; }
    public List<MultiSupportData> MultiSupportList { get; } = [];

    private static PhotonManager Room => PhotonManager.Instance;

    public override void Activated(int pinID)
    {
        // Without a room nothing is drawn and pin 1 does not fire.
        if (Room.GetCurrentRoom() is not { data: { } data } room) return;
        var players = Room.GetCurrentRoomPlayerList().ConvertAll(static one => one.data);

        // A helper makes way for whoever has come in person, or was quicker to the seat.
        if (Room.IsHost() && players.Find(one => one.isSupportAI && players.Exists(other => !other.isSupportAI && (other.seat == one.seat || other.UID == one.UID))) is { } spare)
            Seat(spare.seat, null);
        // Rows are kept from one refresh to the next, so each gets its handlers once.
        while (Rows.Count < room.playerCountMax)
        {
            var events = Add(room, OnSelectItem).Get<ListItemEvents>()!;
            (events.OnOpenDetail, events.OnCloseDetail) = (OnOpenItemDetail, KickMember);
        }
        int host = Room.GetHost()?.data.seat ?? 0;
        // false sorts before true and the sort is stable, so the host comes first and the rest
        // keep their order: with the host on seat 3 of 4, the rows show 3, 1, 2, 4. Without a
        // host, host is 0 and the order is plain.
        foreach (var (row, seat) in Rows.Zip(Enumerable.Range(1, Rows.Count).OrderBy(seat => seat != host)))
        {
            // A free seat gets an empty player that knows its seat number, which OnSelectItem
            // needs when the row is chosen.
            var player = players.Find(one => one.seat == seat) ?? new() { seat = seat };
            DataSource.Bind(row, player);
            ShowUnits(row, [.. (player.units ?? []).Select(static entry => entry.unit)]);
        }
        var quest = Hub.FindQuest(data.questIname);
        DataSource.Bind(Root!, room);
        DataSource.Bind(Root!, quest);
        GameUtility.SetGameObjectActive(SkillObj, quest is { IsMultiLeaderSkill: true });
        if (SkillObj) DataSource.Bind(SkillObj!, players.Find(one => one.seat == host)?.units?.FirstOrDefault()?.unit?.CurrentLeaderSkill?.SkillParam);
        GameParameter.UpdateAll(Root!);
        Fire(1);
    }

    public void SetFriend(MultiSupportData? support) => Seat(targetSeat, support);

    protected override void Awake()
    {
        base.Awake();
        Instance = this;
    }

    protected override void Start() => Activated(0);

    /// <summary>
    /// A null support clears the seat of its helper.
    /// </summary>
    private void Seat(int seat, MultiSupportData? support)
    {
        if (Room.GetCurrentRoom()?.data is not { } room) return;
        // A person who has taken the seat meanwhile keeps it. Clearing is not held up by this.
        if (support is not null && Room.GetCurrentRoomPlayerList().Exists(one => one.data.seat == seat && !one.data.isSupportAI)) return;
        // Splits the helpers into those on this seat (true) and the others (false). A lookup gives
        // an empty sequence for a missing key, so neither side needs a null check.
        var before = (room.supports ?? []).ToLookup(one => one.seat == seat);
        MultiSupportList.RemoveAll(one => before[true].Any(gone => gone.UID == one.UID));
        room.supports = support is null ? [.. before[false]] : [.. before[false], PhotonPlayerData.CreateSupportAI(support, seat, mSupportAIIndex++)];
        if (support is not null) MultiSupportList.Add(support);
        Room.SetRoomData(room);
    }

    private void OnSelectItem(GameObject row)
    {
        targetSeat = Bound<PhotonPlayerData>(row)!.seat;
        Fire(311);
    }

    private void OnOpenItemDetail(GameObject row)
    {
        GlobalVars.SelectedMultiPlayerData = Bound<PhotonPlayerData>(row);
        Fire(PIN_OUT_SHOW_DETAIL);
    }

    private void KickMember(GameObject row)
    {
        // Read when the box opens, so the answer applies to the player it named even if the row
        // has been bound anew.
        var player = Bound<PhotonPlayerData>(row)!;
        UIUtility.ConfirmBox(LocalizedText.Get("sys.MULTI_KICK_CONFIRM", player.playerName), _ =>
        {
            // A person is sent away through the service, and 312 does not fire. A helper exists
            // only in the room's data, so clearing the seat is enough.
            if (!player.isSupportAI)
            {
                Room.KickPlayer(player.photonPlayerID);
                return;
            }
            Seat(player.seat, null);
            Fire(312);
        }, null);
    }
}
