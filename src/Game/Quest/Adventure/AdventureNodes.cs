/*
 * Sends the expedition requests from flow nodes and puts their answers into AdventureManager and
 * the player's data. The base node handles the input pin: it asks the subclass for a request,
 * sends it, and fails if there is none. The subclass's OnSuccess then hands the answer to Receive,
 * which applies it and leaves by the success pin, or passes a server error on to Refused.
 * Subclasses differ in the request they build, the refusals they have pins for and the steps that
 * apply the answer. They share the manager's current area, which must be chosen before the
 * requests that name one.
 */
using Vrn.Network.Encoding;
using static VIDA.AdventureManager;
using static VIDA.Network.EErrCode;

namespace VIDA;

/// <summary>What the requests about expeditions share. A refusal that the node has a pin for is told, and then leaves by that pin.</summary>
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
public abstract class AdventureNode : FlowNode_Network
{
    /// <summary>
    /// The pins from 200 on mirror the server's error codes: Refused works out the pin from the
    /// code's distance to Adventure_OutOfPeriod, so these numbers must keep the same spacing.
    /// </summary>
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101, PIN_OUT_OUT_OF_PERIOD = 200, PIN_OUT_SALLY_OF_UNIT = 201, PIN_OUT_ADVENTURE_USE = 203;
    public const int PIN_OUT_SALLY_NOT_COND = 204, PIN_OUT_ADVENTURE_NOT_FIX = 206, PIN_OUT_ADVENTURE_END = 208, PIN_OUT_ADVENTURE_NOT_START = 209;

    protected static AdventureManager? Instance => AdventureManager.Instance;
    protected static AdventureData? Area => Instance?.CurrentAdvData;
    protected static GameManager Hub => GameManager.Instance;

    /// <summary>
    /// The error codes that this node has output pins for. Each code listed here needs its Pin
    /// attribute on the class too; codes left out go to OnRetry.
    /// </summary>
    protected virtual Network.EErrCode[] Refusals => [];
    /// <summary>
    /// When false, a refusal goes straight to its pin without a message.
    /// </summary>
    protected virtual bool TellsRefusal => true;

    /// <summary>
    /// The compress method is set before Request runs, because the subclasses pass it on to the
    /// request they create.
    /// </summary>
    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_REQUEST) return;
        (Enabled, SerializeCompressMethod) = (true, EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK);
        if (Request() is { } request) ExecRequest(request);
        else OnFailed();
    }

    /// <summary>Null if there is nothing to ask about.</summary>
    protected abstract WebAPI? Request();

    /// <summary>
    /// Turns a setter's false into an exception, which Receive catches and logs before it fails the
    /// node. The name in brackets tells which part of the answer was not taken.
    /// </summary>
    protected static void Must(bool done, string what)
    {
        if (!done) throw new InvalidDataException($"Adventure: reflect error! [{what}]");
    }

    /// <summary>
    /// Areas go in before the count is refreshed. FlowNode_ReqAdventure doesn't use this: it hands
    /// its areas to SetAdvData instead.
    /// </summary>
    protected static void TakeAreas(JSON_AdventureData[]? areas)
    {
        RefreshAdvData(areas);
        RefreshAdvCount();
    }

    /// <summary>
    /// Lets an existing reminder follow the current area after its state has changed. An area
    /// without a reservation gets none here. Instance can't be null past the test, since Area comes
    /// from it.
    /// </summary>
    protected static void MoveReminder()
    {
        if (Area is { } area && Instance!.AdvNotification.IsReservation(area.AreaIname)) Instance.AdvNotification.Follow(area);
    }

    /// <summary>
    /// Reads the packed answer, takes its body through bodyOf and hands that to apply. An answer
    /// without a body counts as invalid JSON and fails the node.
    /// </summary>
    protected void Receive<T, TPacked>(WWWResult www, Func<TPacked, T?> bodyOf, Action<T> apply) where T : class where TPacked : WebAPI.JSON_BaseResponse
    {
        var answer = ReadBody(www, bodyOf);
        // Checked after ReadBody and before the body is used, so a refusal is never applied as an
        // answer.
        if (Network.IsError)
        {
            Refused();
            return;
        }
        // An exception from apply ends in OnFailed, and the success pin stays silent. Steps of
        // apply that ran before it are not undone, so their order matters.
        try
        {
            apply(answer ?? throw new InvalidJSONException());
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            OnFailed();
            return;
        }
        // The request leaves the queue only after the answer has been applied without an
        // exception.
        Network.RemoveAPI();
        Finish(PIN_OUT_SUCCESS);
    }

    private void Refused()
    {
        // A code without a pin here is left to the general retry handling, with the request and
        // the error still in place.
        if (!Refusals.Contains(Network.ErrCode))
        {
            OnRetry();
            return;
        }
        // OutOfPeriod itself gives 200 + 0 = 200, and a code three above it gives 203. Pin and
        // message are taken before ResetError, as both come from the error state.
        var (pin, message) = (PIN_OUT_OUT_OF_PERIOD + (Network.ErrCode - Adventure_OutOfPeriod), Network.ErrMsg ?? "");
        Network.RemoveAPI();
        Network.ResetError();
        Enabled = false;
        // The pin fires once the message is answered, so what follows in the flow waits for the
        // player.
        if (TellsRefusal) UIUtility.SystemMessage(message, _ => ActivateOutputLinks(pin));
        else ActivateOutputLinks(pin);
    }
}

[NodeType("Adventure/Req/AdventureTop", DefaultNodeColor)]
[Pin(PIN_OUT_OUT_OF_PERIOD, "OutOfPeriod", PinTypes.Output)]
[PackedAnswer<ReqAdventure.Response>]
public partial class FlowNode_ReqAdventure : AdventureNode
{
    protected override Network.EErrCode[] Refusals => [Adventure_OutOfPeriod];

    /// <summary>
    /// Areas are set before the count is refreshed. A false from either setter fails the node,
    /// though the areas are already in.
    /// </summary>
    public override void OnSuccess(WWWResult www) => Receive(www, static (MP_Response packed) => packed.body, static answer =>
    {
        SetAdvData(answer.adventure_areas);
        RefreshAdvCount();
        Must(SetAdvAddCount(answer.sally_count), "sally_count");
        Must(SetAdvEndCount(answer.adventure_end_count), "adventure_end_count");
    });

    protected override WebAPI Request() => new ReqAdventure(ResponseCallback, SerializeCompressMethod);
}

[NodeType("Adventure/Req/AdventureBook", DefaultNodeColor)]
[PackedAnswer<ReqAdventureBook.Response>]
public partial class FlowNode_ReqAdventureBook : AdventureNode
{
    public override void OnSuccess(WWWResult www) =>
        Receive(www, static (MP_Response packed) => packed.body, static answer => Must(SetAdvBook(answer.books), "books"));

    protected override WebAPI Request() => new ReqAdventureBook(ResponseCallback, SerializeCompressMethod);
}

[NodeType("Adventure/Req/AdventureHistory", DefaultNodeColor)]
[PackedAnswer<ReqAdventureHistory.Response>]
public partial class FlowNode_ReqAdventureHistory : AdventureNode
{
    public override void OnSuccess(WWWResult www) =>
        Receive(www, static (MP_Response packed) => packed.body, static answer => Must(SetAdvHistory(answer.logs), "logs"));

    /// <summary>
    /// History is asked for one area, so without a current one the node fails and sends nothing.
    /// </summary>
    protected override WebAPI? Request() => Area is null ? null : new ReqAdventureHistory(Area.AreaIname, ResponseCallback, SerializeCompressMethod);
}

[NodeType("Adventure/Req/AdventureParty", DefaultNodeColor)]
[Pin(PIN_OUT_SALLY_OF_UNIT, "SallyOfUnit", PinTypes.Output)]
[PackedAnswer<ReqAdventureParty.Response>]
public partial class FlowNode_ReqAdventureParty : AdventureNode
{
    protected override Network.EErrCode[] Refusals => [Adventure_SallyOfUnit];
    /// <summary>
    /// The flow behind the SallyOfUnit pin has to react by itself, as no message appears here.
    /// </summary>
    protected override bool TellsRefusal => false;

    public override void OnSuccess(WWWResult www) => Receive(www, static (MP_Response packed) => packed.body, static answer => TakeAreas(answer.adventure_areas));

    /// <summary>
    /// Without a manager or a current area nothing is sent. The party goes out as unit IDs together
    /// with its total combat power.
    /// </summary>
    protected override WebAPI? Request() => Instance is not { CurrentAdvData: { } area, CurrentPartyList: var party } ? null : new ReqAdventureParty(
        area.AreaIname, party.ConvertAll(static unit => unit.UniqueID), PartyUtility.CalcTotalCombatPower(party), ResponseCallback, SerializeCompressMethod);
}

[NodeType("Adventure/Req/AdventureReq", DefaultNodeColor)]
[Pin(PIN_OUT_OUT_OF_PERIOD, "OutOfPeriod", PinTypes.Output)]
[Pin(PIN_OUT_SALLY_OF_UNIT, "SallyOfUnit", PinTypes.Output)]
[Pin(PIN_OUT_ADVENTURE_USE, "AdventureUse", PinTypes.Output)]
[Pin(PIN_OUT_SALLY_NOT_COND, "SallyNotCond", PinTypes.Output)]
[PackedAnswer<ReqAdventureReq.Response>]
public partial class FlowNode_ReqAdventureReq : AdventureNode
{
    protected override Network.EErrCode[] Refusals => [Adventure_OutOfPeriod, Adventure_SallyOfUnit, Adventure_Use, Adventure_SallyNotCondition];

    public override void OnSuccess(WWWResult www) => Receive(www, static (MP_Response packed) => packed.body, static answer =>
    {
        TakeAreas(answer.adventure_areas);
        // Parts that the answer leaves out are null and keep what the player has.
        if (answer.player is not null) Hub.Deserialize(answer.player);
        if (answer.items is not null) Hub.Deserialize(answer.items);
        new AdventureTrophyProgress(answer.trophyprogs, answer.bingoprogs, answer.guild_trophies).Apply();
        // A reminder is set only if IsLocalPush is on and an area is current. The flag is then
        // cleared, so it must be set again for the next expedition.
        if (Instance is not { IsLocalPush: true, CurrentAdvData: { } area } manager) return;
        manager.AdvNotification.Follow(area);
        manager.IsLocalPush = false;
    });

    protected override WebAPI? Request() => Area is null ? null : new ReqAdventureReq(Area.AreaIname, ResponseCallback, SerializeCompressMethod);
}

[NodeType("Adventure/Req/AdventureEnd", DefaultNodeColor)]
[Pin(PIN_OUT_LEVEL_UP, "LeveUp", PinTypes.Output)]
[Pin(PIN_OUT_ADVENTURE_NOT_FIX, "AdventureNotFix", PinTypes.Output)]
[Pin(PIN_OUT_ADVENTURE_NOT_START, "AdventureNotStart", PinTypes.Output)]
[PackedAnswer<ReqAdventureEnd.Response>]
public partial class FlowNode_ReqAdventureEnd : AdventureNode
{
    /// <summary>
    /// Fires in addition to the success pin, and before it.
    /// </summary>
    public const int PIN_OUT_LEVEL_UP = 102;

    protected override Network.EErrCode[] Refusals => [Adventure_NotFix, Adventure_NotStart];

    public override void OnSuccess(WWWResult www) => Receive(www, static (MP_Response packed) => packed.body, answer =>
    {
        // Must be read before TakeAreas, which refreshes the areas; afterwards the old level could
        // no longer be compared.
        int? level = Area?.Level;
        TakeAreas(answer.adventure_areas);
        Must(SetAdvDrop(answer.drops), "drops");
        Must(SetAdvAddCount(answer.sally_count), "sally_count");
        Must(SetAdvEndCount(answer.adventure_end_count), "adventure_end_count");
        Must(SetAdvUpdateBook(answer.books), "books");
        // Area levels carry lasting buffs for units, so a changed level means new statuses. From 3
        // to 4 recalculates them and fires LEVEL_UP; from 3 to 3 does neither. This happens while
        // the answer is still being applied, before the belongings are taken.
        if (Area?.Level != level)
        {
            Hub.Player.Units?.ForEach(static unit => unit.CalcStatus());
            ActivateOutputLinks(PIN_OUT_LEVEL_UP);
        }
        TakeBelongings(answer);
        SetAdvEndTrophyProgress(answer.trophyprogs, answer.bingoprogs, answer.guild_trophies);
        MoveReminder();
        // Comes after the areas and counts are in, since the badge is asked for anew here. Without
        // an open home window nothing happens.
        HomeWindow.Current?.SetAdventureStatus(IsMenuIconBadgeActive() ? eAdventureStatus.Done : eAdventureStatus.Not);
    });

    protected override WebAPI? Request() => Area is null ? null : new ReqAdventureEnd(Area.AreaIname, ResponseCallback, SerializeCompressMethod);

    private static void TakeBelongings(ReqAdventureEnd.Response answer)
    {
        if (answer.player is not null) Hub.Deserialize(answer.player);
        if (answer.items is not null) Hub.Deserialize(answer.items);
        if (answer.units is not null) Hub.Deserialize(answer.units);
        // The cards aren't read from the answer here, only marked as changed.
        if (answer.concept_cards is not null) Hub.Player.OnDirtyConceptCardData();
        if (answer.artifacts is not null) Hub.Player.Deserialize(answer.artifacts, true);
        // Null and an empty list both end the method, and the storage count is then left as it
        // was. Steps that don't concern runes belong above this line.
        if (answer.runes_detail is not { Length: > 0 }) return;
        Hub.Player.OnDirtyRuneData();
        Hub.Player.SetRuneStorageUsedNum(answer.rune_storage_used);
    }
}

[NodeType("Adventure/Req/AdventureCancel", DefaultNodeColor)]
[Pin(PIN_OUT_ADVENTURE_END, "AdventureEnd", PinTypes.Output)]
[Pin(PIN_OUT_ADVENTURE_NOT_START, "AdventureNotStart", PinTypes.Output)]
[PackedAnswer<ReqAdventureCancel.Response>]
public partial class FlowNode_ReqAdventureCancel : AdventureNode
{
    protected override Network.EErrCode[] Refusals => [Adventure_End, Adventure_NotStart];

    public override void OnSuccess(WWWResult www) => Receive(www, static (MP_Response packed) => packed.body, static answer =>
    {
        // The areas are taken first, so that the reminder is moved after the cancelled state is
        // in.
        TakeAreas(answer.adventure_areas);
        MoveReminder();
    });

    protected override WebAPI? Request() => Area is null ? null : new ReqAdventureCancel(Area.AreaIname, ResponseCallback, SerializeCompressMethod);
}

[NodeType("Adventure/Req/AdventureTimeReduce", DefaultNodeColor)]
[Pin(PIN_OUT_ADVENTURE_END, "AdventureEnd", PinTypes.Output)]
[PackedAnswer<ReqAdventureTimeReduce.Response>]
public partial class FlowNode_ReqAdventureTimeReduce : AdventureNode
{
    protected override Network.EErrCode[] Refusals => [Adventure_End];

    public override void OnSuccess(WWWResult www) => Receive(www, static (MP_Response packed) => packed.body, static answer =>
    {
        TakeAreas(answer.adventure_areas);
        if (answer.items is not null) Hub.Deserialize(answer.items);
        MoveReminder();
    });

    /// <summary>
    /// Needs both a current area and a chosen item; if either is missing, the node fails without
    /// sending.
    /// </summary>
    protected override WebAPI? Request() => Instance is { CurrentAdvData: { } area, AdvTimeReduceItem: { } item }
        ? new ReqAdventureTimeReduce(area.AreaIname, item.ItemIname, ResponseCallback, SerializeCompressMethod)
        : null;
}
