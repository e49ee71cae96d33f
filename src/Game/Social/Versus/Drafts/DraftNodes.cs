/*
 * Carries a versus draft between the game and the server, and holds the flow nodes around it. Each
 * request node builds its call in Ask, and DraftNode gives them their pins and one way out for
 * refusals. The order counts: the pool must be dealt before units are picked, and the picks sent
 * before the party, since DraftID comes back with the picks. The picks and the pool are shared
 * through the static members of VersusDraftList. The remaining nodes send nothing: they answer
 * questions about the draft, set its mode or wait.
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
/// Built from the player's picks as they stand when the request is made. A pick counts as secret
/// only if the pool has a unit with its ID marked so.
/// </summary>
public class ReqVersusDraftSelect(string? token) : WebAPI("vs/draft/select", ("token", token), ("draft_result", new
{
    turn_own = VersusDraftTurnOwn ? 1 : 0,
    draft_units = VersusDraftUnitDataListPlayer.Select(static unit => new { id = unit.UniqueID, secret = VersusDraftUnitList.Exists(known => known.DraftUnitId == unit.UniqueID && known.IsSecret) ? 1 : 0 }),
}))
{
    public class Response
    {
        public int draft_id;
    }
}

/// <summary>
/// The party goes out as positions within the picks, not as IDs: with picks 7, 9, 4 and a party of
/// 4, 7 it sends 2, 0. A unit that is not among the picks would give -1.
/// </summary>
public class ReqVersusDraftParty(string? token, int draft) : WebAPI("vs/draft/party", ("token", token), ("draft_id", draft),
    ("party_indexes", VersusDraftPartyUnits.Select(static unit => VersusDraftUnitDataListPlayer.FindIndex(pick => pick.UniqueID == unit.UniqueID))));

/// <summary>Tells the server about a draft. It leaves by "Failure" whatever the refusal was.</summary>
[Pin(1, "Request", Input), Pin(100, "Success", Output), Pin(101, "Failure", Output)]
public abstract class DraftNode<T> : RequestNode<T> where T : class, new()
{
    protected sealed override (int Input, int Output) Way => (1, 100);

    /// <summary>
    /// For requests whose reply holds nothing to keep. The others override it.
    /// </summary>
    protected override void Take(T body)
    {
    }

    protected override Action On(EErrCode code) => Leave(101);
}

/// <summary>Has the pool dealt, which is the same for both players.</summary>
public class FlowNode_MP_API_DraftGetUnitList : DraftNode<ReqVersusDraft.Response>
{
    public const int UnitsInPool = 16;

    private const int HiddenAtMost = 6;

    /// <summary>
    /// Carries the verdict of Take over to Done, which chooses the pin.
    /// </summary>
    private bool isSound;

    protected override WebAPI Ask()
    {
        var own = PhotonManager.Instance.GetCurrentRoom();
        // A deck named by the room replaces the one in Hub. This has to happen before the reply
        // comes, because Take looks the units up in the deck with this ID.
        if ((own ?? Hub.AudienceRoomParam)?.data is { draftDeckId: > 0 and var deck }) Hub.VSDraftId = deck;
        return new ReqVersusDraft(own is null ? Hub.AudienceRoomParam?.name : SelectedMultiPlayRoomName); // who looks on is in no room
    }

    protected override void Take(ReqVersusDraft.Response body)
    {
        var deck = Hub.GetVersusDraftUnits(Hub.VSDraftId);
        // The first fault found wins: too small a deck, a wrong number of units dealt, or a unit
        // that the deck does not have. The last check is what lets the Find below count on a
        // match.
        string? fault = deck.Count < UnitsInPool ? "VersusDraftUnits below than 16. It needs above than 16."
            : body.draft_units.Length != UnitsInPool ? "The number of VersusDraftUnit is not 16."
            : Array.Find(body.draft_units, unit => !deck.Exists(known => known.DraftUnitId == unit.id)) is { } unknown ? "Selecting ID invalid: " + unknown.id : null;
        isSound = fault is null;
        if (fault is not null)
        {
            DebugUtility.LogError(fault);
            // The former pool and turn stay as they were, and Done leaves by "Failure".
            return;
        }
        // The deck's own limit counts only if it is above 0, and is capped: 4 gives 4, 9 gives 6,
        // and 0 or a missing deck gives 6.
        int limit = Hub.GetVersusDraftDeck(Hub.VSDraftId)?.SecretMax is > 0 and var most ? Math.Min(most, HiddenAtMost) : HiddenAtMost, hidden = 0;
        VersusDraftUnitList = [.. body.draft_units.Select(dealt =>
        {
            var unit = deck.Find(known => known.DraftUnitId == dealt.id)!;
            unit.IsSecret = dealt.secret == 1;
            // The counter moves only for secret units, since && stops at the others. With a limit
            // of 4 and five secret units, the first four dealt are hidden and the fifth stays
            // secret but is not hidden.
            unit.IsHidden = unit.IsSecret && hidden++ < limit;
            return unit;
        })];
        VersusDraftTurnOwn = body.turn_own == 1;
    }

    /// <summary>
    /// The server may have agreed while the pool is still of no use, so the success pin is replaced
    /// by 101.
    /// </summary>
    protected override void Done(int pin) => Finish(isSound ? pin : 101);
}

/// <summary>Tells which six the player has picked.</summary>
public class FlowNode_MP_API_DraftSelectUnit : DraftNode<ReqVersusDraftSelect.Response>
{
    protected override WebAPI Ask() => new ReqVersusDraftSelect(SelectedMultiPlayRoomName);

    /// <summary>
    /// FlowNode_MP_API_DraftSelectParty sends this ID, so it must run after this node.
    /// </summary>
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
}

/// <summary>Asks whether there are drafts these weeks: against strangers, against friends, or against friends alone.</summary>
[Pin(1, "Is Draft", Input), Pin(2, "Is Draft Friend", Input), Pin(3, "Is Draft Friend only", Input), Pin(201, "Yes", Output), Pin(202, "No", Output)]
public class FlowNode_MP_VersusIsDraftType : RoomNode
{
    /// <summary>
    /// Pin 2 says yes to any type but Normal, while the other two ask for one exact type.
    /// </summary>
    public override void OnActivate(int pinID) => ActivateOutputLinks(pinID switch
    {
        1 => Hub.VSDraftType == VersusDraftType.Draft, 2 => Hub.VSDraftType != VersusDraftType.Normal, _ => Hub.VSDraftType == VersusDraftType.DraftFriendOnly,
    } ? 201 : 202);
}

/// <summary>Says whether the next match is a draft.</summary>
[Pin(1, "Set Normal", Input), Pin(2, "Set Draft", Input), Pin(101, "Finish", Output)]
public class FlowNode_MP_SetRoomVersusDraftMode : RoomNode
{
    public override void OnActivate(int pinID)
    {
        // Asking for a draft is not enough: without a deck ID above 0 the mode is off.
        IsVersusDraftMode = pinID == 2 && Hub.VSDraftId > 0;
        ActivateOutputLinks(101);
    }
}

/// <summary>Gives others time to come, by the clock on the wall: their games have a pace of their own.</summary>
[Pin(10, "Start", Input), Pin(1, "Time is up", Output)]
public class FlowNode_MP_Patience : RoomNode
{
    public float Seconds = 15;

    /// <summary>
    /// Each start gets a watch of its own, so the wait begins anew.
    /// </summary>
    public override void OnActivate(int pinID) => Run(Wait(System.Diagnostics.Stopwatch.StartNew()));

    /// <summary>
    /// Yields null for as long as the wait lasts, then the number of the output pin. At least
    /// Seconds pass, and the end is noticed at the first check after that.
    /// </summary>
    private IEnumerable<int?> Wait(System.Diagnostics.Stopwatch waited)
    {
        while (waited.Elapsed.TotalSeconds < Seconds) yield return null;
        yield return 1;
    }
}

[Pin(1, "Check", Input), Pin(101, "Yes", Output), Pin(102, "No", Output)]
public class FlowNode_MP_RoomIsDraft : RoomNode
{
    /// <summary>
    /// With no room data the answer is no.
    /// </summary>
    public static bool IsInDraftRoom => RoomData?.isDraft == true;

    public override void OnActivate(int pinID) => ActivateOutputLinks(IsInDraftRoom ? 101 : 102);
}
