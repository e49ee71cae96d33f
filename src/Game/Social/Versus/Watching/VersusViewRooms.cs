/*
 * Lists the matches that can be watched and hands on the chosen one. The list hears of room
 * changes from Start until OnDestroy, and each Refresh filters the rooms and lets new rows fill
 * their two players and the map name. A tap stores a copy of the room in Hub before pin 101 fires,
 * so the nodes after it find the choice in place.
 */
namespace VIDA;

/// <summary>One of the two who fight.</summary>
public class VersusViewPlayerInfo : Widget
{
    public GameObject? EmptyObj, ValidObj, LeaderUnit;
    public Label? Name, Lv, Total;

    public void Refresh(PhotonPlayerData? player)
    {
        GameUtility.SetGameObjectActive(EmptyObj, player is null);
        GameUtility.SetGameObjectActive(ValidObj, player is not null);
        if (player is null) return;
        var units = (player.units ?? []).Select(static entry => entry.unit).ToArray();
        DataSource.Bind(LeaderUnit!, units.FirstOrDefault());
        Name!.Text = player.playerName;
        Lv!.Text = $"{player.playerLv}";
        // A total above 0 in the record is shown as it is; otherwise the power is worked out from
        // the units.
        Total!.Text = Written.Number(player.totalStatus > 0 ? player.totalStatus : PartyUtility.CalcTotalCombatPower(units, null, null));
        GameParameter.UpdateAll(GameObject);
    }
}

/// <summary>A match that may be watched: who fights whom, and where.</summary>
public class VersusViewRoomInfo : Widget
{
    public VersusViewPlayerInfo? Player1P, Player2P;
    public Label? MapName;

    public void Refresh(PhotonRoomParameter room)
    {
        // A missing seat arrives as null, which shows the empty object instead of the valid one.
        Player1P!.Refresh(room.data?.players?.ElementAtOrDefault(0));
        Player2P!.Refresh(room.data?.players?.ElementAtOrDefault(1));
        MapName!.Text = Hub.FindQuest(room.data?.questIname)?.name ?? "";
    }
}

/// <summary>The matches of the lobby that are under way. Choosing one leaves it in <see cref="GameManager.AudienceRoomParam"/>.</summary>
[Pin(101, "Selected", PinTypes.Output)]
public class VersusViewRoomList : RoomRows
{
    public GameObject? Nobody;

    protected override void Start()
    {
        PhotonManager.Instance.onChangeRoomList += Refresh;
        Refresh();
    }

    protected override void OnDestroy()
    {
        // Asks only for a manager that already exists, so that closing the list does not start a
        // new one.
        if (PhotonManager.GetInstanceIfInitialized() is { } rooms) rooms.onChangeRoomList -= Refresh;
    }

    private void Refresh()
    {
        // The pattern also fails on null data or players, so the rows can count on exactly two
        // players.
        var rooms = PhotonManager.Instance.GetRoomList().FindAll(static room => room is { battle: true, data: { audienceAllowed: true, players.Length: 2 } });

        // Rooms change often, and a row that is made anew would swallow a tap.
        if (!rooms.Select(static room => room.name).SequenceEqual(Rows.Select(static row => Bound<PhotonRoomParameter>(row)!.name)))
        {
            // Reached only if the names or their order differ; rows that are kept go on showing
            // the data they were made with.
            Clear();
            foreach (var room in rooms) Add(room, Select).Get<VersusViewRoomInfo>()!.Refresh(room);
        }
        GameUtility.SetGameObjectActive(Nobody, Rows.Count == 0);
    }

    private void Select(GameObject row)
    {
        Hub.AudienceRoomParam = Bound<PhotonRoomParameter>(row)!.Clone();
        Fire(101);
    }
}
