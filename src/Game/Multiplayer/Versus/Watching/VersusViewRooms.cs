/*
 * Shows the matches that can be watched and records which one the player picks. VersusViewRoomList
 * filters the lobby's rooms, makes a row for each and lets VersusViewRoomInfo fill it, which in
 * turn fills one VersusViewPlayerInfo per fighter. The list refreshes once at the start and then
 * on each change that PhotonManager reports, until it is destroyed. A tap copies the row's room
 * into Hub.AudienceRoomParam, where VersusAudienceFriendRoom picks it up.
 */
using Jx;

namespace VIDA;

/// <summary>One of the two who fight.</summary>
public class VersusViewPlayerInfo : Widget
{
    public GameObject? EmptyObj, ValidObj, LeaderUnit, ReadyObj;
    public Label? Name, Lv, Total;
    public AwardItem? Award;

    /// <param name="isDraft">Their own crew stays at home.</param>
    public void Refresh(PhotonPlayerData? player, bool isDraft)
    {
        GameUtility.SetGameObjectActive(EmptyObj, player is null);
        GameUtility.SetGameObjectActive(ValidObj, player is not null);
        // A null player doesn't match the pattern, so the mark is off for an empty seat as well as
        // for one still in Edit.
        GameUtility.SetGameObjectActive(ReadyObj, player is { state: not PhotonPlayerData.PlayerState.Edit });
        if (player is null) return;
        DataSource.Bind(GameObject, player);
        Award.OrNull()?.Initialize();
        var units = (player.units ?? []).Select(static entry => entry.unit).ToArray();
        // In a draft the leader comes as JSON text of its own and is parsed into a unit. Without
        // that text, or outside a draft, the first of the player's units stands in, or null if
        // there are none.
        DataSource.Bind(LeaderUnit!, isDraft && player.draftLeaderUnit is { Length: > 0 } leader ? new PhotonPlayerData.UnitDataElem { unitJson = JSONParser.parseJSONObject<Json_Unit>(leader)! }.unit : units.FirstOrDefault());
        Name!.Text = player.playerName;
        Lv!.Text = Written.Number(player.playerLv);
        Total!.Transform.Parent!.GameObject.SetActive(!isDraft);
        // A total of 0 or less counts as not given, and the power is then worked out from the
        // units.
        Total.Text = Written.Number(player.totalStatus > 0 ? player.totalStatus : PartyUtility.CalcTotalCombatPower(units, null, null));
        GameParameter.UpdateAll(GameObject);
    }
}

/// <summary>A match that may be watched: who fights whom, and where.</summary>
public class VersusViewRoomInfo : Widget
{
    public VersusViewPlayerInfo? Player1P, Player2P;
    public Label? MapName, MapDetail, RoomType;

    /// <summary>Shows the picture of the ground.</summary>
    public GameObject? MapThumnail;
    public GameObject? DraftMark;

    /// <summary>A room's name says what kind of match it is for.</summary>
    public static string TypeOf(string room) => LocalizedText.Get(room.Contains("_tower", StringComparison.Ordinal) ? "sys.MULTI_VERSUS_TOWER"
        : room.Contains("_friend", StringComparison.Ordinal) ? "sys.MULTI_VERSUS_FRIEND" : "sys.MULTI_VERSUS_FREE");

    public void Refresh(PhotonRoomParameter room)
    {
        bool isDraft = room.data?.isDraft == true;
        // ElementAtOrDefault turns a missing player into null, so a room with one player shows an
        // empty second seat instead of throwing.
        Player1P!.Refresh(room.data?.players?.ElementAtOrDefault(0), isDraft);
        Player2P!.Refresh(room.data?.players?.ElementAtOrDefault(1), isDraft);
        var ground = Hub.FindQuest(room.data?.questIname);
        MapName!.Text = ground?.name ?? "";
        GameUtility.SetText(MapDetail, ground?.expr ?? "");
        GameUtility.SetText(RoomType, TypeOf(room.name));
        MapThumnail.Show(ground);
        GameUtility.SetGameObjectActive(DraftMark, isDraft);
    }
}

/// <summary>The matches of the lobby that are under way. Choosing one leaves it in <see cref="GameManager.AudienceRoomParam"/>.</summary>
[Pin(PIN_IN_RESET, "Select Reset", PinTypes.Input), Pin(PIN_IN_LEAVE, "Leave the lobby", PinTypes.Input), Pin(PIN_OUT_SELECTED, "Selected", PinTypes.Output)]
[Pin(PIN_OUT_FRIENDS_SELECTED, "Friends selected", PinTypes.Output)]
public class VersusViewRoomList : RoomRows
{
    public const int PIN_IN_RESET = 2, PIN_OUT_SELECTED = 101, PIN_OUT_FRIENDS_SELECTED = 102;
    public const int PIN_IN_LEAVE = 3;

    public GameObject? Nobody;

    /// <summary>
    /// Whichever pin comes, a running watch is aborted and the choice dropped; leaving the lobby
    /// also empties the rows.
    /// </summary>
    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_LEAVE) Clear(); // the next lobby's matches come in a moment
        VersusAudienceFriendRoom.NetworkAbort();
        Hub.AudienceRoomParam = null;
    }

    protected override void Start()
    {
        PhotonManager.Instance.onChangeRoomList += Refresh;
        Refresh();
    }

    protected override void OnDestroy()
    {
        if (PhotonManager.GetInstanceIfInitialized() is { } rooms) rooms.onChangeRoomList -= Refresh;
    }

    private void Refresh()
    {
        // A room needs a running battle, leave to watch and exactly two players. A draft match
        // whose draft flag is still false is listed for friends alone, as their screen can wait
        // for it.
        var rooms = PhotonManager.Instance.GetRoomList().FindAll(static room => room is { battle: true, data: { audienceAllowed: true, players.Length: 2 } } &&
            (room.draft || !room.data.isDraft || GlobalVars.SelectedMultiPlayVersusType == VERSUS_TYPE.Friend));

        // Rooms change often, and a row that is made anew would swallow a tap.
        if (!rooms.Select(static room => room.name).SequenceEqual(Rows.Select(static row => Bound<PhotonRoomParameter>(row)!.name)))
        {
            // Reached when the names or their order differ. With rows a, b a new list b, a
            // rebuilds both, while a, b again leaves the rows and the rooms bound to them as they
            // are.
            Clear();
            foreach (var room in rooms) Add(room, Select).Get<VersusViewRoomInfo>()!.Refresh(room);
        }
        GameUtility.SetGameObjectActive(Nobody, Rows.Count == 0);
    }

    private void Select(GameObject row)
    {
        Hub.AudienceRoomParam = Bound<PhotonRoomParameter>(row)!.Clone();
        Fire(GlobalVars.SelectedMultiPlayVersusType == VERSUS_TYPE.Friend ? PIN_OUT_FRIENDS_SELECTED : PIN_OUT_SELECTED); // friends may still be getting ready
    }
}
