/*
 * Holds the settings for making, finding, joining and resuming a multiplayer room. They are plain
 * static fields: nothing announces a change, and none is marked for the login reset, so each stays
 * until it is overwritten. Code that opens a new room must set every value it relies on, or the
 * previous room's choice remains.
 */
namespace VIDA;

// Multiplayer rooms and versus.
public static partial class GlobalVars
{
    public static string? EditMultiPlayRoomComment;
    public static string? EditMultiPlayRoomPassCode;
    public static bool SelectedMultiPlayQuestIsEvent;
    public static PhotonRoomData.RoomType SelectedMPRoomType;
    public static string? SelectedMultiPlayArea;
    public static string? SelectedMultiPlayRoomComment;
    /// <summary>
    /// Not derived from EditMultiPlayRoomPassCode here; whoever sets one has to see to the other.
    /// </summary>
    public static string? SelectedMultiPlayRoomPassCodeHash;
    public static PhotonPlayerData? SelectedMultiPlayerData;
    public static List<int> SelectedMultiPlayerUnitIDs = [];
    /// <summary>
    /// The list itself can't be replaced, so a refresh has to clear and refill it, and whoever
    /// holds a reference sees the new rooms.
    /// </summary>
    public static readonly List<MultiPlayAPIRoom> MultiPlayRoomList = [];
    public static string? MultiPlayVersusKey;
    public static bool VersusRoomReuse;
    public static bool SelectedMultiPlayLimit;
    public static bool MultiPlayClearOnly;
    public static int MultiPlayJoinUnitLv;
    public static string? SelectedMultiTowerID;
    public static int SelectedMultiTowerFloor;
    public static bool CreateAutoMultiTower;
    public static bool InvtationSameUser;
    /// <summary>
    /// Starts at -1, so 0 isn't the unset value.
    /// </summary>
    public static long VersusFreeMatchTime = -1;
    public static bool IsVersusDraftMode;
    public static EMultiPlayContinue SelectedMultiPlayContinue;
    public static Json_BattleCont MultiPlayBattleCont;
    public static int ResumeMultiplayPlayerID;
    public static int ResumeMultiplaySeatID;
    public static int MultiInvitation;
    public static string? MultiInvitationRoomOwner;
    public static bool MultiInvitationRoomLocked;
    public static bool MultiInvitaionFlag;
    public static string? MultiInvitaionComment = "";
    public static int SelectedMultiPlayRoomID;
    public static string? SelectedMultiPlayPhotonAppID;
    public static bool SelectedMultiPlayHiSpeed;
    public static bool SelectedMultiTowerHiSpeed;
    public static int SelectedMultiPlayBtlSpeed;
    public static bool SelectedMultiPlayAutoAllowed;
    /// <summary>
    /// Ranked, versus and friend matches start at 2, while SelectedMultiPlayBtlSpeed and
    /// SelectedPvPPlayBtlSpeed start at 0 until set.
    /// </summary>
    public static int SelectedRankMatchPlayBtlSpeed = 2;
    public static int SelectedVersusPlayBtlSpeed = 2;
    public static int SelectedFriendMatchPlayBtlSpeed = 2;
    public static int SelectedPvPPlayBtlSpeed;
}
