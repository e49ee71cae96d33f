/*
 * Links a draft with the server, through requests and the flow nodes that send them. The pool that
 * the server deals goes into the static fields of VersusDraftList, where the picking happens. Once
 * that is over the player's picks are reported, and the id that comes back is kept in DraftID,
 * because the later report of the party sends it along. Nodes that ask the server take their pins
 * and their way out on refusal from DraftNode. The remaining nodes send nothing: they branch on
 * the kind of draft or room, set the mode, or wait.
 */
using static VIDA.GlobalVars;
using static VIDA.Network;
using static VIDA.PinTypes;
using static VIDA.VersusDraftList;

namespace VIDA;

public class ReqVersusDraft(string? token) : WebAPI("vs/draft", ("token", token))
{
    public class Response
    {
        /// <summary>1 for whoever picks first.</summary>
        public int turn_own;
        /// <summary>
        /// The order counts: it decides the places in the pool, and which secret units stay hidden
        /// once the deck's limit is reached.
        /// </summary>
        public ResponseUnit[] draft_units = [];
    }

    public class ResponseUnit
    {
        public long id;
        public int secret;
    }
}

/// <summary>From which deck a friend's room deals.</summary>
public class ReqVersusDraftDeck(string? token, long deck) : WebAPI("vs/draft/deck", ("token", token), ("deck_id", deck));

/// <summary>
/// Reads the static lists when it is built, so it belongs after the last turn. VersusDraftTurnOwn
/// changes with each turn, but the end of the seventh leaves it alone. Whoever picks first has
/// turns 1, 3, 5 and 7, so by then it says again who began. A pick is sent as secret by IsSecret,
/// even if it lay open because the limit on hidden units was reached.
/// </summary>
public class ReqVersusDraftSelect(string? token) : WebAPI("vs/draft/select", ("token", token), ("draft_result", new RequestDraftResult
{
    turn_own = VersusDraftTurnOwn ? 1 : 0,
    draft_units = [.. VersusDraftUnitDataListPlayer.Select(static unit => new RequestDraftUnit
    {
        id = unit.UniqueID, secret = VersusDraftUnitList.Exists(known => known.DraftUnitId == unit.UniqueID && known.IsSecret) ? 1 : 0,
    })],
}))
{
    public class RequestDraftResult
    {
        public int turn_own;
        public RequestDraftUnit[] draft_units = [];
    }

    public class RequestDraftUnit
    {
        public long id;
        public int secret;
    }

    public class Response
    {
        public int draft_id;
    }
}

/// <summary>
/// The party goes out as places among the picks, counted from 0 and in the order of the party. With
/// picks 11 to 16 and a party of 13, 11 and 16, that is 2, 0, 5. A unit that is not among the picks
/// would give -1.
/// </summary>
public class ReqVersusDraftParty(string? token, int draft) : WebAPI("vs/draft/party", ("token", token), ("draft_id", draft),
    ("party_indexes", VersusDraftPartyUnits.Select(static unit => VersusDraftUnitDataListPlayer.FindIndex(pick => pick.UniqueID == unit.UniqueID))));

/// <summary>Tells the server about a draft. It leaves by "Failure" whatever the refusal was.</summary>
[Pin(PIN_IN_REQUEST, "Request", Input), Pin(PIN_OUT_SUCCESS, "Success", Output), Pin(PIN_OUT_FAILURE, "Failure", Output)]
public abstract class DraftNode<T> : RequestNode<T> where T : class, new()
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 100, PIN_OUT_FAILURE = 101;

    protected sealed override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    /// <summary>
    /// Does nothing unless overridden, for requests whose answer holds nothing to keep.
    /// </summary>
    protected override void Take(T body)
    {
    }

    protected override Action On(EErrCode code) => Leave(PIN_OUT_FAILURE);
}

/// <summary>Has the pool dealt, which is the same for both players.</summary>
public class FlowNode_MP_API_DraftGetUnitList : DraftNode<ReqVersusDraft.Response>
{
    /// <summary>
    /// VersusDraftList has rows for places 0 to 15 only, so a longer pool would find no row for the
    /// rest.
    /// </summary>
    public const int UnitsInPool = 16;

    /// <summary>
    /// Take leaves its verdict on the dealt pool here, and Done chooses the pin by it.
    /// </summary>
    private bool isSound;

    protected override WebAPI Ask()
    {
        var own = PhotonManager.Instance.GetCurrentRoom();
        // The room's deck replaces the one set here, because Take looks up the dealt ids in the
        // deck of VSDraftId. If the room names none, or 0, the old one stays.
        if ((own ?? Hub.AudienceRoomParam)?.data is { draftDeckId: > 0 and var deck }) Hub.VSDraftId = deck;
        return new ReqVersusDraft(own is null ? Hub.AudienceRoomParam?.name : SelectedMultiPlayRoomName); // who looks on is in no room
    }

    protected override void Take(ReqVersusDraft.Response body)
    {
        var deck = Hub.GetVersusDraftUnits(Hub.VSDraftId);
        // The first check that fails gives the message. The last one makes sure that each dealt id
        // is in the deck, on which the lookup below relies.
        string? fault = deck.Count < UnitsInPool ? "VersusDraftUnits below than 16. It needs above than 16."
            : body.draft_units.Length != UnitsInPool ? "The number of VersusDraftUnit is not 16."
            : Array.Find(body.draft_units, unit => !deck.Exists(known => known.DraftUnitId == unit.id)) is { } unknown ? "Selecting ID invalid: " + unknown.id : null;
        isSound = fault is null;
        if (fault is not null)
        {
            DebugUtility.LogError(fault);
            return;
        }
        // Without a deck, or with a SecretMax of 0 or less, there is no limit and each secret unit
        // is hidden.
        int limit = Hub.GetVersusDraftDeck(Hub.VSDraftId)?.SecretMax is > 0 and var most ? most : int.MaxValue, hidden = 0;
        // The counter rises only for secret units, in the order of the deal. With a limit of 2 and
        // secrets dealt as numbers 1, 4 and 7, the first two are hidden; the third meets 2 < 2, so
        // it lies open but keeps IsSecret.
        VersusDraftUnitList = [.. body.draft_units.Select(dealt =>
        {
            var unit = deck.Find(known => known.DraftUnitId == dealt.id)!;
            unit.IsSecret = dealt.secret == 1;
            unit.IsHidden = unit.IsSecret && hidden++ < limit;
            return unit;
        })];
        VersusDraftTurnOwn = body.turn_own == 1;
    }

    /// <summary>
    /// An answer can arrive and still be unusable. Then the graph goes on by "Failure", and the
    /// static pool is still the one from before.
    /// </summary>
    protected override void Done(int pin) => Finish(isSound ? pin : PIN_OUT_FAILURE);
}

/// <summary>Tells which six the player has picked.</summary>
public class FlowNode_MP_API_DraftSelectUnit : DraftNode<ReqVersusDraftSelect.Response>
{
    protected override WebAPI Ask() => new ReqVersusDraftSelect(SelectedMultiPlayRoomName);

    protected override void Take(ReqVersusDraftSelect.Response body) => DraftID = body.draft_id;
}

/// <summary>Tells which three of them fight.</summary>
public class FlowNode_MP_API_DraftSelectParty : DraftNode<object>
{
    protected override WebAPI Ask() => new ReqVersusDraftParty(SelectedMultiPlayRoomName, DraftID);
}

/// <summary>Tells the server from which deck the host's room deals.</summary>
public class FlowNode_MP_API_DraftSetDeck : DraftNode<object>
{
    protected override WebAPI Ask() => new ReqVersusDraftDeck(SelectedMultiPlayRoomName, Hub.VSDraftId);

    /// <summary>
    /// Takes the place of the base's way to the "Failure" pin.
    /// </summary>
    protected override Action On(EErrCode code) => Refuse;
}

/// <summary>Asks whether there are drafts these weeks: against strangers, against friends, or against friends alone.</summary>
[Pin(PIN_IN_IS_DRAFT, "Is Draft", Input), Pin(PIN_IN_IS_DRAFT_FRIEND, "Is Draft Friend", Input), Pin(PIN_IN_IS_DRAFT_FRIEND_ONLY, "Is Draft Friend only", Input)]
[Pin(PIN_OUT_YES, "Yes", Output), Pin(PIN_OUT_NO, "No", Output)]
public class FlowNode_MP_VersusIsDraftType : RoomNode
{
    public const int PIN_IN_IS_DRAFT = 1, PIN_IN_IS_DRAFT_FRIEND = 2, PIN_IN_IS_DRAFT_FRIEND_ONLY = 3, PIN_OUT_YES = 201, PIN_OUT_NO = 202;

    /// <summary>
    /// The friend pin accepts whatever is not Normal. So DraftFriendOnly answers No, Yes, Yes to
    /// pins 1, 2 and 3, while Draft answers Yes, Yes, No.
    /// </summary>
    public override void OnActivate(int pinID) => ActivateOutputLinks(pinID switch
    {
        PIN_IN_IS_DRAFT => Hub.VSDraftType == VersusDraftType.Draft,
        PIN_IN_IS_DRAFT_FRIEND => Hub.VSDraftType != VersusDraftType.Normal,
        _ => Hub.VSDraftType == VersusDraftType.DraftFriendOnly,
    } ? PIN_OUT_YES : PIN_OUT_NO);
}

/// <summary>Says whether the next match is a draft.</summary>
[Pin(PIN_IN_SET_NORMAL, "Set Normal", Input), Pin(PIN_IN_SET_DRAFT, "Set Draft", Input), Pin(PIN_OUT_FINISH, "Finish", Output)]
public class FlowNode_MP_SetRoomVersusDraftMode : RoomNode
{
    public const int PIN_IN_SET_NORMAL = 1, PIN_IN_SET_DRAFT = 2, PIN_OUT_FINISH = 101;

    public override void OnActivate(int pinID)
    {
        // A draft needs a deck to deal from: without a positive id, even "Set Draft" gives a
        // normal match.
        IsVersusDraftMode = pinID == PIN_IN_SET_DRAFT && Hub.VSDraftId > 0;
        ActivateOutputLinks(PIN_OUT_FINISH);
    }
}

/// <summary>Gives others time to come, by the clock on the wall: their games have a pace of their own.</summary>
[Pin(10, "Start", Input), Pin(1, "Time is up", Output)]
public class FlowNode_MP_Patience : RoomNode
{
    private const float SecondsAlone = 2;

    public static float Seconds { get; set; } = 15;

    public override void OnActivate(int pinID) => Run(Wait(System.Diagnostics.Stopwatch.StartNew()));

    /// <summary>
    /// The limit is read anew on each pass, so a change of Seconds or of the hosting counts at
    /// once, even for a wait that has begun. The 1 at the end is the "Time is up" pin.
    /// </summary>
    private IEnumerable<int?> Wait(System.Diagnostics.Stopwatch waited)
    {
        while (waited.Elapsed.TotalSeconds < (VIDA.Network.Hosting == Hosting.Alone ? SecondsAlone : Seconds)) yield return null; // then nobody else can come
        yield return 1;
    }
}

[Pin(PIN_IN_CHECK, "Check", Input), Pin(PIN_OUTPUT_YES, "Yes", Output), Pin(PIN_OUTPUT_NO, "No", Output)]
public class FlowNode_MP_RoomIsDraft : RoomNode
{
    public const int PIN_IN_CHECK = 1, PIN_OUTPUT_YES = 101, PIN_OUTPUT_NO = 102;

    /// <summary>
    /// Having no room data counts as no draft.
    /// </summary>
    public static bool IsInDraftRoom => RoomData?.isDraft == true;

    public override void OnActivate(int pinID) => ActivateOutputLinks(IsInDraftRoom ? PIN_OUTPUT_YES : PIN_OUTPUT_NO);
}
