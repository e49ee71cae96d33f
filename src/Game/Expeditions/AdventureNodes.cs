using Vrn.Network.Encoding;
using static VIDA.AdventureManager;
using static VIDA.Network.EErrCode;

namespace VIDA;

/// <summary>What the requests about expeditions share. A refusal that the node has a pin for is told, and then leaves by that pin.</summary>
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
public abstract class AdventureNode<TAnswer> : RequestNode<TAnswer> where TAnswer : class, new()
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101, PIN_OUT_OUT_OF_PERIOD = 200, PIN_OUT_SALLY_OF_UNIT = 201, PIN_OUT_ADVENTURE_USE = 203;
    public const int PIN_OUT_SALLY_NOT_COND = 204, PIN_OUT_ADVENTURE_NOT_FIX = 206, PIN_OUT_ADVENTURE_END = 208, PIN_OUT_ADVENTURE_NOT_START = 209;

    protected static AdventureManager? Instance => AdventureManager.Instance;
    protected static AdventureData? Area => AdventureAreaManager.AdvData;

    protected const EncodingTypes.ESerializeCompressMethod Packed = EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected virtual Network.EErrCode[] Refusals => [];
    protected virtual bool TellsRefusal => true;

    protected static void Must(bool done, string what)
    {
        if (!done) throw new InvalidDataException($"Adventure: reflect error! [{what}]");
    }

    protected static void TakeAreas(JSON_AdventureData[]? areas)
    {
        RefreshAdvData(areas);
        RefreshAdvCount();
        HomeWindow.Current?.SetAdventureStatus(StatusOfAll());
    }

    protected static void MoveReminder()
    {
        if (Area is { } area && Instance!.AdvNotification.IsReservation(area.AreaIname)) Instance.AdvNotification.Follow(area);
    }

    protected override Action On(Network.EErrCode code)
    {
        int pin = PIN_OUT_OUT_OF_PERIOD + (code - Adventure_OutOfPeriod);
        return !Refusals.Contains(code) ? Refuse : TellsRefusal ? Tell(pin) : Leave(pin);
    }
}

[NodeType("Adventure/Req/AdventureTop", DefaultNodeColor)]
[Pin(PIN_OUT_OUT_OF_PERIOD, "OutOfPeriod", PinTypes.Output)]
[PackedAnswer<ReqAdventure.Response>]
public partial class FlowNode_ReqAdventure : AdventureNode<ReqAdventure.Response>
{
    protected override Network.EErrCode[] Refusals => [Adventure_OutOfPeriod];

    protected override void Take(ReqAdventure.Response answer)
    {
        SetAdvData(answer.adventure_areas);
        RefreshAdvCount();
        Must(SetAdvAddCount(answer.sally_count), "sally_count");
        Must(SetAdvEndCount(answer.adventure_end_count), "adventure_end_count");
    }

    protected override WebAPI Ask() => new ReqAdventure(ResponseCallback, Packed);
}

[NodeType("Adventure/Req/AdventureBook", DefaultNodeColor)]
[PackedAnswer<ReqAdventureBook.Response>]
public partial class FlowNode_ReqAdventureBook : AdventureNode<ReqAdventureBook.Response>
{
    protected override void Take(ReqAdventureBook.Response answer) => Must(SetAdvBook(answer.books), "books");

    protected override WebAPI Ask() => new ReqAdventureBook(ResponseCallback, Packed);
}

[NodeType("Adventure/Req/AdventureHistory", DefaultNodeColor)]
[PackedAnswer<ReqAdventureHistory.Response>]
public partial class FlowNode_ReqAdventureHistory : AdventureNode<ReqAdventureHistory.Response>
{
    protected override void Take(ReqAdventureHistory.Response answer) => Must(SetAdvHistory(answer.logs), "logs");

    protected override WebAPI? Ask() => Area is null ? Skip(OnFailedPinIndex) : new ReqAdventureHistory(Area.AreaIname, ResponseCallback, Packed);
}

[NodeType("Adventure/Req/AdventureParty", DefaultNodeColor)]
[Pin(PIN_OUT_SALLY_OF_UNIT, "SallyOfUnit", PinTypes.Output)]
[PackedAnswer<ReqAdventureParty.Response>]
public partial class FlowNode_ReqAdventureParty : AdventureNode<ReqAdventureParty.Response>
{
    protected override Network.EErrCode[] Refusals => [Adventure_SallyOfUnit];
    protected override bool TellsRefusal => false;

    protected override void Take(ReqAdventureParty.Response answer) => TakeAreas(answer.adventure_areas);

    protected override WebAPI? Ask() => Instance is not { CurrentAdvData: { } area, CurrentPartyList: var party } ? Skip(OnFailedPinIndex) : new ReqAdventureParty(
        area.AreaIname, party.ConvertAll(static unit => unit.UniqueID), PartyUtility.CalcTotalCombatPower(party), ResponseCallback, Packed);
}

[NodeType("Adventure/Req/AdventureReq", DefaultNodeColor)]
[Pin(PIN_OUT_OUT_OF_PERIOD, "OutOfPeriod", PinTypes.Output)]
[Pin(PIN_OUT_SALLY_OF_UNIT, "SallyOfUnit", PinTypes.Output)]
[Pin(PIN_OUT_ADVENTURE_USE, "AdventureUse", PinTypes.Output)]
[Pin(PIN_OUT_SALLY_NOT_COND, "SallyNotCond", PinTypes.Output)]
[PackedAnswer<ReqAdventureReq.Response>]
public partial class FlowNode_ReqAdventureReq : AdventureNode<ReqAdventureReq.Response>
{
    protected override Network.EErrCode[] Refusals => [Adventure_OutOfPeriod, Adventure_SallyOfUnit, Adventure_Use, Adventure_SallyNotCondition];

    protected override void Take(ReqAdventureReq.Response answer)
    {
        TakeAreas(answer.adventure_areas);
        if (answer.player is not null) Hub.Deserialize(answer.player);
        if (answer.items is not null) Hub.Deserialize(answer.items);
        new AdventureTrophyProgress(answer.trophyprogs, answer.bingoprogs, answer.guild_trophies).Apply();
        if (Instance is not { IsLocalPush: true, CurrentAdvData: { } area } manager) return;
        manager.AdvNotification.Follow(area);
        manager.IsLocalPush = false;
    }

    protected override WebAPI? Ask() => Area is null ? Skip(OnFailedPinIndex) : new ReqAdventureReq(Area.AreaIname, ResponseCallback, Packed);
}

[NodeType("Adventure/Req/AdventureEnd", DefaultNodeColor)]
[Pin(PIN_OUT_LEVEL_UP, "LeveUp", PinTypes.Output)]
[Pin(PIN_OUT_ADVENTURE_NOT_FIX, "AdventureNotFix", PinTypes.Output)]
[Pin(PIN_OUT_ADVENTURE_NOT_START, "AdventureNotStart", PinTypes.Output)]
[PackedAnswer<ReqAdventureEnd.Response>]
public partial class FlowNode_ReqAdventureEnd : AdventureNode<ReqAdventureEnd.Response>
{
    public const int PIN_OUT_LEVEL_UP = 102;

    protected override Network.EErrCode[] Refusals => [Adventure_NotFix, Adventure_NotStart];

    protected override void Take(ReqAdventureEnd.Response answer)
    {
        int? level = Area?.Level;
        TakeAreas(answer.adventure_areas);
        Must(SetAdvDrop(answer.drops), "drops");
        Must(SetAdvAddCount(answer.sally_count), "sally_count");
        Must(SetAdvEndCount(answer.adventure_end_count), "adventure_end_count");
        Must(SetAdvUpdateBook(answer.books), "books");
        if (Area?.Level != level)
        {
            Player.Units?.ForEach(static unit => unit.CalcStatus());
            ActivateOutputLinks(PIN_OUT_LEVEL_UP);
        }
        TakeBelongings(answer);
        SetAdvEndTrophyProgress(answer.trophyprogs, answer.bingoprogs, answer.guild_trophies);
        MoveReminder();
    }

    protected override WebAPI? Ask() => Area is null ? Skip(OnFailedPinIndex) : new ReqAdventureEnd(Area.AreaIname, ResponseCallback, Packed);

    private static void TakeBelongings(ReqAdventureEnd.Response answer)
    {
        if (answer.player is not null) Hub.Deserialize(answer.player);
        if (answer.items is not null) Hub.Deserialize(answer.items);
        if (answer.units is not null) Hub.Deserialize(answer.units);
        if (answer.concept_cards is not null) Player.OnDirtyConceptCardData();
        if (answer.artifacts is not null) Player.Deserialize(answer.artifacts, true);
        if (answer.runes_detail is { Length: > 0 }) Player.NoteRunes(answer.rune_storage_used);
    }
}

[NodeType("Adventure/Req/AdventureCancel", DefaultNodeColor)]
[Pin(PIN_OUT_ADVENTURE_END, "AdventureEnd", PinTypes.Output)]
[Pin(PIN_OUT_ADVENTURE_NOT_START, "AdventureNotStart", PinTypes.Output)]
[PackedAnswer<ReqAdventureCancel.Response>]
public partial class FlowNode_ReqAdventureCancel : AdventureNode<ReqAdventureCancel.Response>
{
    protected override Network.EErrCode[] Refusals => [Adventure_End, Adventure_NotStart];

    protected override void Take(ReqAdventureCancel.Response answer)
    {
        TakeAreas(answer.adventure_areas);
        MoveReminder();
    }

    protected override WebAPI? Ask() => Area is null ? Skip(OnFailedPinIndex) : new ReqAdventureCancel(Area.AreaIname, ResponseCallback, Packed);
}

[NodeType("Adventure/Req/AdventureTimeReduce", DefaultNodeColor)]
[Pin(PIN_OUT_ADVENTURE_END, "AdventureEnd", PinTypes.Output)]
[PackedAnswer<ReqAdventureTimeReduce.Response>]
public partial class FlowNode_ReqAdventureTimeReduce : AdventureNode<ReqAdventureTimeReduce.Response>
{
    protected override Network.EErrCode[] Refusals => [Adventure_End];

    protected override void Take(ReqAdventureTimeReduce.Response answer)
    {
        TakeAreas(answer.adventure_areas);
        if (answer.items is not null) Hub.Deserialize(answer.items);
        MoveReminder();
    }

    protected override WebAPI? Ask() => Instance is { CurrentAdvData: { } area, AdvTimeReduceItem: { } item }
        ? new ReqAdventureTimeReduce(area.AreaIname, item.ItemIname, ResponseCallback, Packed)
        : Skip(OnFailedPinIndex);
}

[NodeType("Adventure/AdventurePartyIsEmpty", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "Test", PinTypes.Input)]
[Pin(PIN_OUT_YES, "Yes", PinTypes.Output)]
[Pin(PIN_OUT_NO, "No", PinTypes.Output)]
public class FlowNode_AdventurePartyIsEmpty : FlowNode
{
    public const int PIN_IN_CHECK = 0, PIN_OUT_YES = 100, PIN_OUT_NO = 101;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_CHECK) ActivateOutputLinks(AdventureAreaManager.CurrentPartyList.Count == 0 ? PIN_OUT_YES : PIN_OUT_NO);
    }
}
