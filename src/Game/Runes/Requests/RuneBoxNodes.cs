/*
 * Sends the requests that load, equip, take apart and mark runes or enlarge their storage, and
 * merges each answer into the shared player data. For equipping and taking apart, a caller first
 * stages its choice in static fields through a Set method; then the graph activates the node,
 * CreateRequest reads those fields, and Apply handles the answer. As the fields are static, a
 * later choice replaces one that was not sent yet. The favourite node works differently: it keeps
 * its rune per instance and builds its request from the input pin.
 */
using Vrn.Network.Encoding;
using static VIDA.Network;

namespace VIDA;

/// <summary>Fetches all runes, unless the client's are up to date.</summary>
[NodeType("Rune/Req/Rune", DefaultNodeColor)]
[PackedAnswer<ReqGetRune.Response>]
public partial class FlowNode_ReqRune : RuneRequestNode
{
    /// <summary>
    /// Null makes Ask go straight to the success output, so clean data costs no call to the server.
    /// </summary>
    protected override WebAPI? CreateRequest() => GlobalVars.IsDirtyRuneData.Get() ? new ReqGetRune(new(), ResponseCallback, SerializeCompressMethod) : null;

    protected override bool Apply(WWWResult www) => Take(ReadBody<ReqGetRune.Response>(www), static body =>
    {
        Hub.Deserialize(body);
        Hub.Player.SetRuneStorageUsedNum(body.rune_storage_used);
        // Cleared last, and only if there was a body, so that a failed load is tried again on the
        // next activation.
        GlobalVars.IsDirtyRuneData.Set(false);
    });
}

/// <summary>Saves what a unit wears: for the unit itself, or for the party whose loadouts are being edited.</summary>
[NodeType("Rune/Req/Equip", DefaultNodeColor)]
public partial class FlowNode_ReqRuneEquip : RuneRequestNode
{
    private static long mTargetUnit;
    private static long[] mTargetEquipRune = [];

    private static eOverWritePartyType Party => GlobalVars.OverWritePartyType;

    /// <summary>
    /// The rune's Slot is the index into the staged array, and Rune must not be null. Stage takes
    /// the ids from the unit again, so a change staged earlier but not saved is replaced, not added
    /// to.
    /// </summary>
    public static void SetEquip(BindRuneData rune, UnitData unit) => Stage(unit)[rune.Rune!.Slot] = rune.iid;

    /// <summary>
    /// An id of 0 stands for an empty slot.
    /// </summary>
    public static void SetUnequip(BindRuneData rune, UnitData unit) => Stage(unit)[rune.Rune!.Slot] = 0;

    public static void SetUnequipAll(UnitData unit) => Array.Clear(Stage(unit));

    /// <summary>
    /// Takes one of three ways. Without an overwriting party the runes are saved on the unit; for a
    /// party that isn't temporary they go to the deck endpoint with the party's type; for a
    /// temporary one they stay on the client, and the null leads to the success output without a
    /// request.
    /// </summary>
    protected override WebAPI? CreateRequest()
    {
        if (!UnitOverWriteUtility.IsNeedOverWrite(Party))
            return new ReqRuneEquip(new() { unit_id = mTargetUnit, rune_ids = mTargetEquipRune }, ResponseCallback, SerializeCompressMethod);
        if (!UnitOverWriteUtility.IsTempOverWrite(Party))
        {
            string type = UnitOverWriteUtility.OverWritePartyType2String(Party);
            return new ReqRuneEquip_OverWrite(new() { unit_iid = mTargetUnit, rune_iids = mTargetEquipRune, ptype = type }, ResponseCallback, SerializeCompressMethod);
        }
        // Empty slots become null instead of being dropped, so positions still match slots: ids 5,
        // 0, 7 become rune 5, null, rune 7.
        UnitOverWriteUtility.SetTempRune(Party, mTargetUnit, [.. mTargetEquipRune.Select(static id => id == 0 ? null : new BindRuneData(id))]);
        return null;
    }

    /// <summary>
    /// Must choose by the same test as CreateRequest, because the two endpoints answer with
    /// different bodies. The party type therefore has to stay the same until the answer is in.
    /// </summary>
    protected override bool Apply(WWWResult www) => UnitOverWriteUtility.IsNeedOverWrite(Party)
        ? Take(ReadBody(www, static (MP_Response_OverWrite packed) => packed.body), static body => Hub.Player.Deserialize(body.party_decks))
        : Take(ReadBody(www, static (MP_Response packed) => packed.body), static body =>
        {
            Hub.Player.Deserialize(body.units);
            Hub.Player.SetRuneStorageUsedNum(body.rune_storage_used);
        });

    /// <summary>
    /// Caught before the base class, which would give both codes to Refuse, as this node lists no
    /// Refusals.
    /// </summary>
    protected override Action On(EErrCode code) => code is EErrCode.Rune_OnlyGvGRuneSetDeck or EErrCode.NotPartyUnit ? Tell() : base.On(code);

    /// <summary>
    /// Returns the staged array itself, so that what the callers write into it ends up in the next
    /// request.
    /// </summary>
    private static long[] Stage(UnitData unit)
    {
        mTargetUnit = unit.UniqueID;
        return mTargetEquipRune = unit.CreateRuneIds();
    }
}

[NodeType("Rune/Req/Disassembly", DefaultNodeColor)]
[PackedAnswer<ReqRuneDisassembly.Response>]
[Pin(PIN_OUT_INCLUDES_EQUIPPED_RUNES, "Some are worn", PinTypes.Output)]
[Pin(PIN_OUT_NOT_ENOUGH_CURRENCY, "Too little money", PinTypes.Output)]
[Pin(PIN_OUT_IS_FAVORITE, "Some are favourites", PinTypes.Output)]
public partial class FlowNode_ReqRuneDisassembly : RuneRequestNode
{
    public const int PIN_OUT_INCLUDES_EQUIPPED_RUNES = 110, PIN_OUT_NOT_ENOUGH_CURRENCY = 111, PIN_OUT_IS_FAVORITE = 112;

    private static long[] mTargetRunes = [];
    private static ReqRuneDisassembly.Response? mKeepResponse;

    protected override (EErrCode Code, int Pin)[] Refusals =>
    [
        (EErrCode.Rune_IncludesEquippedRunes, PIN_OUT_INCLUDES_EQUIPPED_RUNES), (EErrCode.Rune_NotEnoughCurrency, PIN_OUT_NOT_ENOUGH_CURRENCY),
        (EErrCode.Rune_IsFavorite, PIN_OUT_IS_FAVORITE),
    ];

    /// <summary>
    /// Null until the first answer; after that the latest answer with a body stays available, even
    /// if a later request fails.
    /// </summary>
    public static ReqRuneDisassembly.Response? GetResponse() => mKeepResponse;

    public static void SetTarget(IEnumerable<BindRuneData> runes) => mTargetRunes = [.. runes.Select(static rune => rune.iid)];

    protected override WebAPI CreateRequest() => new ReqRuneDisassembly(new() { rune_ids = mTargetRunes }, ResponseCallback, SerializeCompressMethod);

    protected override bool Apply(WWWResult www) => Take(ReadBody<ReqRuneDisassembly.Response>(www), static body =>
    {
        Merge(null, body.items, body.player);
        // Removes the ids that were sent, not those in the answer, so SetTarget must not be called
        // again before the answer is applied.
        Hub.Player.RemoveRunes(mTargetRunes);
        Hub.Player.SetRuneStorageUsedNum(body.rune_storage_used);
        mKeepResponse = body;
    });
}

/// <summary>Makes a rune a favourite, or no longer one.</summary>
[NodeType("Rune/Req/Favorite", DefaultNodeColor)]
[PackedAnswer<ReqRuneFavorite.Response>]
[Pin(PIN_IN_FAVORITE_ON, "Mark", PinTypes.Input)]
[Pin(PIN_IN_FAVORITE_OFF, "Unmark", PinTypes.Input)]
[Pin(PIN_IN_FAVORITE_INVERT, "Change", PinTypes.Input)]
[Pin(PIN_OUT_FAVORITE_ON, "Marked", PinTypes.Output)]
[Pin(PIN_OUT_FAVORITE_OFF, "Unmarked", PinTypes.Output)]
public partial class FlowNode_ReqRuneFavorite : RequestNode<ReqRuneFavorite.Response>
{
    public const int PIN_IN_FAVORITE_ON = 1, PIN_IN_FAVORITE_OFF = 2, PIN_IN_FAVORITE_INVERT = 3, PIN_OUT_FAVORITE_ON = 101, PIN_OUT_FAVORITE_OFF = 102;

    private BindRuneData mRuneData = new();

    public void SetRuneData(BindRuneData rune) => mRuneData = rune;

    public override void OnActivate(int pinID)
    {
        // Relies on the three inputs being numbered in a row from 1 to 3.
        if (pinID is < PIN_IN_FAVORITE_ON or > PIN_IN_FAVORITE_INVERT) return;
        // Inverting a favourite gives false, for example, which sends 0 and names output 102 as
        // the expected one.
        bool isWanted = pinID == PIN_IN_FAVORITE_INVERT ? !mRuneData.IsFavorite : pinID == PIN_IN_FAVORITE_ON;
        Send(() => CreateRequest(isWanted), isWanted ? PIN_OUT_FAVORITE_ON : PIN_OUT_FAVORITE_OFF);
    }

    protected override void Take(ReqRuneFavorite.Response body)
    {
        Hub.Deserialize(body);
        // The state in the answer decides the output, even against the one asked for: a wish for 1
        // answered with 0 leaves by 102. Without a rune in the answer, Outcome stays as it was.
        if (body.rune is { } rune) Outcome = rune.favorite != 0 ? PIN_OUT_FAVORITE_ON : PIN_OUT_FAVORITE_OFF;
    }

    private ReqRuneFavorite CreateRequest(bool isWanted)
    {
        // RuneRequestNode.Ask does this for the other nodes, but this one doesn't derive from it.
        // It has to come before the constructor call, which takes the value.
        SerializeCompressMethod = EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        return new(new() { rune_id = mRuneData.iid, favorite = isWanted ? 1 : 0 }, ResponseCallback, SerializeCompressMethod);
    }
}

[NodeType("Rune/Req/StorageAdd", DefaultNodeColor)]
[PackedAnswer<ReqRuneStorageAdd.Response>]
[Pin(PIN_OUT_IS_UPPER_LIMIT_FOR_STORAGE, "As big as it gets", PinTypes.Output)]
[Pin(PIN_OUT_NOT_ENOUGH_COIN, "Too few gems", PinTypes.Output)]
public partial class FlowNode_ReqRuneStorageAdd : RuneRequestNode
{
    public const int PIN_OUT_IS_UPPER_LIMIT_FOR_STORAGE = 102, PIN_OUT_NOT_ENOUGH_COIN = 103;

    protected override (EErrCode Code, int Pin)[] Refusals =>
        [(EErrCode.Rune_IsUpperLimitForStorage, PIN_OUT_IS_UPPER_LIMIT_FOR_STORAGE), (EErrCode.Rune_NotEnoughCoin, PIN_OUT_NOT_ENOUGH_COIN)];

    /// <summary>
    /// Too few gems end here without a request, while exactly the cost is enough. The server can
    /// still refuse with Rune_NotEnoughCoin, which leads to the same output.
    /// </summary>
    protected override WebAPI? Ask() => Player.Coin < Master.FixParam.RuneStorageCoinCost ? Skip(PIN_OUT_NOT_ENOUGH_COIN) : base.Ask();

    protected override WebAPI CreateRequest() => new ReqRuneStorageAdd(ResponseCallback, SerializeCompressMethod);

    protected override bool Apply(WWWResult www) => Take(ReadBody<ReqRuneStorageAdd.Response>(www), static body =>
    {
        Hub.Deserialize(body);
        Merge(null, null, body.player);
    });
}
