/*
 * Equips cards on a unit and switches a leader's skill, by one of three ways that depend on the
 * current party type. A temporary party is changed locally and finishes without a request. A party
 * that needs an overwrite sends the deck request, and its packed answer is turned into a
 * Json_PlayerDataAll with only the decks. Otherwise the plain request goes out, and the base class
 * applies either answer by the same steps.
 */
using static VIDA.Showing;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>Changes what a unit wears: for good, in a loadout, or only here while a party for a guild war is tried out.</summary>
public abstract class FlowNode_ReqConceptCardWorn : FlowNode_JsonRequest<Json_PlayerDataAll>
{
    protected const ESerializeCompressMethod Packed = ESerializeCompressMethod.TYPED_MESSAGE_PACK;

    /// <summary>
    /// Read afresh from the global each time, also when the answer arrives, so it must not change
    /// between sending and reading.
    /// </summary>
    protected static eOverWritePartyType Party => GlobalVars.OverWritePartyType;

    /// <summary>
    /// Each subclass unpacks its own response type here; null makes Read return null as well.
    /// </summary>
    protected abstract JSON_PartyOverWrite[]? ReadDecks(WWWResult www);

    protected override Json_PlayerDataAll? Read(WWWResult www)
    {
        if (!UnitOverWriteUtility.IsNeedOverWrite(Party)) return base.Read(www);
        // Set before ReadDecks, so that the body is read by the same method with which the request
        // was sent.
        SerializeCompressMethod = Packed;
        return ReadDecks(www) is { } decks ? new() { party_decks = decks } : null;
    }

    protected override void Apply(Json_PlayerDataAll body, WWWResult www)
    {
        GrowthAnswer.Apply(body);
        PlayerNow.UpdateConceptCardEquipedSlots(body.units);
    }
}

[NodeType("System/ConceptCard/ReqConceptCardSet", DefaultNodeColor)]
[Pin(0, "装備", PinTypes.Input, 0)]
[Pin(100, "装備した", PinTypes.Output, 100)]
public partial class FlowNode_ReqConceptCardSet : FlowNode_ReqConceptCardWorn
{
    /// <summary>
    /// All zeros until SetEquipParam is called, which has to happen before pin 0.
    /// </summary>
    private long[] mEquipCardIds = new long[UnitData.ConceptCardSlots];
    private long mTargetUnitId;

    /// <summary>
    /// The position in the list is the slot. A missing card becomes 0, which leaves its slot empty:
    /// card 41 followed by null gives 41, 0.
    /// </summary>
    public void SetEquipParam(IEnumerable<ConceptCardData?> cards, long unit_iid) =>
        (mEquipCardIds, mTargetUnitId) = ([.. cards.Select(static card => card?.UniqueID ?? 0)], unit_iid);

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        // Tested before the overwrite case, so a temporary party never reaches the server from
        // here, yet pin 100 still follows.
        if (UnitOverWriteUtility.IsTempOverWrite(Party))
        {
            UnitOverWriteUtility.SetTempConceptCard(Party, mTargetUnitId, mEquipCardIds);
            Finish(100);
            return;
        }
        Send(UnitOverWriteUtility.IsNeedOverWrite(Party)
            ? new ReqSetConceptCard_OverWrite(mEquipCardIds, mTargetUnitId, Party, ResponseCallback, Packed)
            : new ReqSetConceptCard(mEquipCardIds, mTargetUnitId, ResponseCallback), 100);
    }

    protected override JSON_PartyOverWrite[]? ReadDecks(WWWResult www) =>
        ReadBody<ReqSetConceptCard_OverWrite.Response, MP_SetConceptCard_OverWriteResponse>(www, static answer => answer.body)?.party_decks;

    protected override void Apply(Json_PlayerDataAll body, WWWResult www)
    {
        base.Apply(body, www);
        // An answer built from decks has no units, so the enhance screen is told only after a
        // plain change, and only if it exists.
        if (body.units != null) UnitEnhanceV3.Instance.OrNull()?.OnEquipConceptCardSelect();
    }
}

/// <summary>Has a leader lead with the skill of its main card, or with its own again.</summary>
[NodeType("System/ConceptCard/ReqConceptLeaderSkillSet", DefaultNodeColor)]
[Pin(0, "リーダースキルを切り替え", PinTypes.Input, 0)]
[Pin(100, "リーダースキルを切り替えた", PinTypes.Output, 100)]
public partial class FlowNode_ReqConceptLeaderSkillSet : FlowNode_ReqConceptCardWorn
{
    public override void OnActivate(int pinID)
    {
        // When no leader is found, nothing is sent and no pin fires.
        if (pinID != 0 || UnitSwitchLeaderSkillConfirm.Leader(static card => card.LeaderSkillIsAvailable()) is not { } unit) return;
        // Works as a toggle: a unit that leads with its card's skill goes back to its own, and the
        // other way round.
        bool set = !unit.IsEquipConceptLeaderSkill();
        if (UnitOverWriteUtility.IsTempOverWrite(Party))
        {
            UnitOverWriteUtility.SetTempLeaderSkill(Party, unit.UniqueID, set);
            Finish(100);
            return;
        }
        Send(UnitOverWriteUtility.IsNeedOverWrite(Party)
            ? new ReqSetConceptLeaderSkill_OverWrite(unit.UniqueID, set, Party, ResponseCallback, Packed)
            : new ReqSetConceptLeaderSkill(unit.UniqueID, set, ResponseCallback), 100);
    }

    /// <summary>
    /// Differs from the card version only in the response types; the decks come out in the same
    /// form, so the shared Apply serves both.
    /// </summary>
    protected override JSON_PartyOverWrite[]? ReadDecks(WWWResult www) =>
        ReadBody<ReqSetConceptLeaderSkill_OverWrite.Response, MP_SetConceptLeaderSkill_OverWriteResponse>(www, static answer => answer.body)?.party_decks;
}
