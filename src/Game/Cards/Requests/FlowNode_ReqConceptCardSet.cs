/*
 * Changes a unit's cards or the skill a leader leads with, by one of three routes that depend on
 * GlobalVars.OverWritePartyType. Without an overwrite a plain request goes out and the base reads
 * its answer. A lasting overwrite sends a packed request whose decks come back through ReadDecks,
 * while a temporary one is stored by UnitOverWriteUtility and skips the server. Read tests the
 * party type again, so it must not change while a request is under way.
 */
using static VIDA.Showing;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>Changes what a unit wears: for good, in a loadout, or only here while a party for a guild war is tried out.</summary>
public abstract class FlowNode_ReqConceptCardWorn : RequestNode<Json_PlayerDataAll>
{
    protected const ESerializeCompressMethod Packed = ESerializeCompressMethod.TYPED_MESSAGE_PACK;

    protected static eOverWritePartyType Party => GlobalVars.OverWritePartyType;

    protected override (int Input, int Output) Way => (0, 100);

    /// <summary>
    /// Called only on the overwrite route; the subclass supplies the types that unwrap its own
    /// answer.
    /// </summary>
    protected abstract JSON_PartyOverWrite[]? ReadDecks(WWWResult www);

    protected override void Read(WWWResult www)
    {
        if (!UnitOverWriteUtility.IsNeedOverWrite(Party))
        {
            base.Read(www);
            return;
        }
        // Matches the format in which the overwrite requests are sent, and is set before the body
        // is read.
        SerializeCompressMethod = Packed;
        // Wraps the decks so that both routes end in Take. The other members keep their defaults.
        Take(new() { party_decks = ReadDecks(www)! });
    }

    protected override void Take(Json_PlayerDataAll body)
    {
        GrowthAnswer.Apply(body);
        PlayerNow.UpdateConceptCardEquipedSlots(body.units);
    }
}

[NodeType("System/ConceptCard/ReqConceptCardSet", DefaultNodeColor)]
[Pin(PIN_IN_EQUIP, "装備", PinTypes.Input, 0)]
[Pin(PIN_OUT_EQUIPPED, "装備した", PinTypes.Output, 100)]
public partial class FlowNode_ReqConceptCardSet : FlowNode_ReqConceptCardWorn
{
    public const int PIN_IN_EQUIP = 0, PIN_OUT_EQUIPPED = 100;

    /// <summary>
    /// Holds one id for each slot, with 0 for an empty one, so until SetEquipParam is called it
    /// would clear them all.
    /// </summary>
    private long[] mEquipCardIds = new long[UnitData.ConceptCardSlots];
    private long mTargetUnitId;

    public void SetEquipParam(IEnumerable<ConceptCardData?> cards, long unit_iid) =>
        (mEquipCardIds, mTargetUnitId) = ([.. cards.Select(static card => card?.UniqueID ?? 0)], unit_iid);

    protected override WebAPI? Ask()
    {
        if (!UnitOverWriteUtility.IsNeedOverWrite(Party)) return new ReqSetConceptCard(mEquipCardIds, mTargetUnitId, ResponseCallback);
        if (!UnitOverWriteUtility.IsTempOverWrite(Party)) return new ReqSetConceptCard_OverWrite(mEquipCardIds, mTargetUnitId, Party, ResponseCallback, Packed);
        // Only the temporary route gets this far; it keeps the change locally and fires the output
        // without a request.
        UnitOverWriteUtility.SetTempConceptCard(Party, mTargetUnitId, mEquipCardIds);
        return Skip(PIN_OUT_EQUIPPED);
    }

    protected override JSON_PartyOverWrite[]? ReadDecks(WWWResult www) =>
        ReadBody<ReqSetConceptCard_OverWrite.Response, MP_SetConceptCard_OverWriteResponse>(www, static answer => answer.body)?.party_decks;

    protected override void Take(Json_PlayerDataAll body)
    {
        base.Take(body);
        // The overwrite route leaves units unset, so the unit screen is told only when the answer
        // brings units.
        if (body.units != null) UnitEnhanceV3.Instance.OrNull()?.OnEquipConceptCardSelect();
    }
}

/// <summary>Has a leader lead with the skill of its main card, or with its own again.</summary>
[NodeType("System/ConceptCard/ReqConceptLeaderSkillSet", DefaultNodeColor)]
[Pin(PIN_IN_SWITCH, "リーダースキルを切り替え", PinTypes.Input, 0)]
[Pin(PIN_OUT_SWITCHED, "リーダースキルを切り替えた", PinTypes.Output, 100)]
public partial class FlowNode_ReqConceptLeaderSkillSet : FlowNode_ReqConceptCardWorn
{
    public const int PIN_IN_SWITCH = 0, PIN_OUT_SWITCHED = 100;

    protected override WebAPI? Ask()
    {
        // Without a leader whose card has an available leader skill, no request is made.
        if (UnitSwitchLeaderSkillConfirm.Leader(static card => card.LeaderSkillIsAvailable()) is not { } unit) return null;
        // Asks for the opposite of the present state, so the same input switches the skill on and
        // off.
        bool set = !unit.IsEquipConceptLeaderSkill();
        if (!UnitOverWriteUtility.IsNeedOverWrite(Party)) return new ReqSetConceptLeaderSkill(unit.UniqueID, set, ResponseCallback);
        if (!UnitOverWriteUtility.IsTempOverWrite(Party)) return new ReqSetConceptLeaderSkill_OverWrite(unit.UniqueID, set, Party, ResponseCallback, Packed);
        UnitOverWriteUtility.SetTempLeaderSkill(Party, unit.UniqueID, set);
        return Skip(PIN_OUT_SWITCHED);
    }

    protected override JSON_PartyOverWrite[]? ReadDecks(WWWResult www) =>
        ReadBody<ReqSetConceptLeaderSkill_OverWrite.Response, MP_SetConceptLeaderSkill_OverWriteResponse>(www, static answer => answer.body)?.party_decks;
}
