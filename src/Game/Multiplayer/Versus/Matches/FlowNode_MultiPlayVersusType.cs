/*
 * Lets a flow graph set the versus mode or branch on it. Each activation takes one path: a setting
 * pin first writes its global state, then Holds evaluates the pin, and its null, true or false
 * leaves as Out, OK or NG. The setting pins ask nothing, so they leave by Out.
 */
using static VIDA.GlobalVars;
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Chooses the kind of match, or answers a question about what is open and what has been fought.</summary>
[Pin(FREE, "Free", Input), Pin(TOWER, "Tower", Input), Pin(FRIEND, "Friend", Input), Pin(CHECK, "Check", Input), Pin(CHECK_TOWER, "CheckBeginTower", Input)]
[Pin(CHECK_RECEIPT, "CheckTowerReceipt", Input), Pin(CHECK_SEASONGIFT, "CheckTowerSeasonGift", Input), Pin(CHECK_TOPFLOOR, "CheckTopFloor", Input), Pin(CHECK_AUDIENCE, "CheckAudience", Input)]
[Pin(CHECK_CPUBATTLE, "CheckCPU", Input), Pin(CPUBTL, "SetCpuBtl", Input), Pin(PIN_IN_CHECK_RANKMATCH, "CheckBeginRankMatch", Input), Pin(PIN_IN_RANKMATCH, "RankMatch", Input)]
[Pin(CHECK_DRAFT, "CheckDraft", Input), Pin(CHECK_DRAFT_FRIEND, "CheckDraftFriend", Input), Pin(CHECK_DRAFT_FRIEND_ONLY, "CheckDraftFriendOnly", Input)]
[Pin(PIN_OUT_OUT, "Out", Output), Pin(PIN_OUT_OK, "OK", Output), Pin(PIN_OUT_NG, "NG", Output)]
public class FlowNode_MultiPlayVersusType : RoomNode
{
    public const int FREE = 100, TOWER = 101, FRIEND = 102, CHECK = 103, CHECK_TOWER = 104, CHECK_RECEIPT = 105, CHECK_SEASONGIFT = 106, CHECK_TOPFLOOR = 107, CHECK_AUDIENCE = 108;
    public const int CHECK_CPUBATTLE = 109, CPUBTL = 110, PIN_IN_CHECK_RANKMATCH = 111, PIN_IN_RANKMATCH = 112, CHECK_DRAFT = 113, CHECK_DRAFT_FRIEND = 114, CHECK_DRAFT_FRIEND_ONLY = 115;
    public const int PIN_OUT_OUT = 200, PIN_OUT_OK = 201, PIN_OUT_NG = 202;

    /// <summary>
    /// Compared only by CHECK; the pins that set a kind ignore it.
    /// </summary>
    public VERSUS_TYPE type;

    /// <summary>The last match was fought where there is nothing above.</summary>
    private static bool IsOnTopFloor => Hub.GetVsTowerMatchEndParam() is { rankup: false } end && Hub.GetCurrentVersusTowerParam(end.floor) is { RankupNum: 0 };

    public override void OnActivate(int pinID)
    {
        // The last arm writes the present value back, so a question leaves the chosen kind as it
        // was.
        SelectedMultiPlayVersusType = pinID switch
        {
            FREE => VERSUS_TYPE.Free,
            TOWER => VERSUS_TYPE.Tower,
            FRIEND => VERSUS_TYPE.Friend,
            PIN_IN_RANKMATCH => VERSUS_TYPE.RankMatch,
            _ => SelectedMultiPlayVersusType,
        };
        // Only raises the flag. Choosing FREE after CPUBTL leaves it raised, since the kind of
        // match and the flag are separate states.
        Hub.IsVSCpuBattle |= pinID == CPUBTL;
        // CHECK set to Tower needs both the chosen kind and a begun tower match, so a tower that
        // is chosen but not begun gives NG. CHECK_DRAFT_FRIEND accepts every draft type but
        // Normal, and so also holds where CHECK_DRAFT does.
        ActivateOutputLinks(Holds(pinID) switch { null => PIN_OUT_OUT, true => PIN_OUT_OK, false => PIN_OUT_NG });
    }

    /// <summary>Null for inputs that ask nothing.</summary>
    private bool? Holds(int question) => question switch
    {
        CHECK => SelectedMultiPlayVersusType == type && (type != VERSUS_TYPE.Tower || Hub.VersusTowerMatchBegin),
        CHECK_TOWER => Hub.VersusTowerMatchBegin,
        CHECK_RECEIPT => Hub.VersusTowerMatchReceipt,
        CHECK_SEASONGIFT => Hub.Player.VersusSeazonGiftReceipt,
        CHECK_TOPFLOOR => IsOnTopFloor,
        CHECK_AUDIENCE => Hub.AudienceMode,
        CHECK_CPUBATTLE => Hub.IsVSCpuBattle,
        PIN_IN_CHECK_RANKMATCH => Hub.CheckRankMatchBegin(),
        CHECK_DRAFT => Hub.VSDraftType == VersusDraftType.Draft,
        CHECK_DRAFT_FRIEND => Hub.VSDraftType != VersusDraftType.Normal,
        CHECK_DRAFT_FRIEND_ONLY => Hub.VSDraftType == VersusDraftType.DraftFriendOnly,
        _ => null,
    };
}
