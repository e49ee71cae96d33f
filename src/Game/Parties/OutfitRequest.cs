using static VIDA.Network;
using Method = Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod;

namespace VIDA;

/// <summary>Saves what a unit fights as: for the party whose loadouts are being edited, or else for good.</summary>
public static class OutfitRequest
{
    private static eOverWritePartyType Party => GlobalVars.OverWritePartyType;

    public static void SetJob(UnitData unit, JobData job, Action saved) => Save(
        () => UnitOverWriteUtility.SetTempJob(Party, unit.UniqueID, job.UniqueID),
        (reply, method) => new ReqUnitJob_OverWrite(unit.UniqueID, job.UniqueID, Party, reply, method),
        static (UnitJobDropdown.MP_UnitJob_OverWriteResponse packed) => packed.body,
        reply => new ReqUnitJob(unit.UniqueID, job.UniqueID, reply),
        saved);

    /// <param name="slots">Ids, 0 for an empty slot.</param>
    /// <param name="saved">Is called when the server has agreed.</param>
    public static void SetAbilities(UnitData unit, JobData job, long[] slots, Action saved) => Save(
        () => UnitOverWriteUtility.SetTempAblity(Party, unit.UniqueID, slots),
        (reply, method) => new ReqJobAbility_OverWrite(job.UniqueID, slots, Party, reply, method),
        static (AbilitySlots.MP_JobAbilityt_OverWriteResponse packed) => packed.body,
        reply => new ReqJobAbility(job.UniqueID, slots, reply),
        saved);

    public static void SetArtifacts(long unit, long job, long[] artifacts, Action saved) => Save(
        () => UnitOverWriteUtility.SetTempArtifact(Party, unit, artifacts),
        (reply, method) => new ReqArtifactSet_OverWrite(unit, job, artifacts, Party, reply, method),
        static (ArtifactSlots.MP_ArtifactSet_OverWriteResponse packed) => packed.body,
        reply => new ReqArtifactSet(unit, job, artifacts, reply),
        saved);

    // The guild war's party is the player's alone until it sets out.
    private static void Save<TBody, TPacked>(Action keep, Func<ResponseCallback, Method, WebAPI> forParty, Func<TPacked, TBody?> unpack,
        Func<ResponseCallback, WebAPI> forGood, Action saved) where TBody : class where TPacked : WebAPI.JSON_BaseResponse
    {
        if (UnitOverWriteUtility.IsTempOverWrite(Party))
        {
            keep();
            saved();
            return;
        }
        var method = GlobalVars.SelectedSerializeCompressMethodWasNodeSet ? GlobalVars.SelectedSerializeCompressMethod : Method.TYPED_MESSAGE_PACK;
        RequestAPI(UnitOverWriteUtility.IsNeedOverWrite(Party)
            ? forParty(www => End(() => FlowNode_Network.ReadBody(www, method, unpack)), method)
            : forGood(www => End(() => FlowNode_Network.ReadBody<Json_PlayerDataAll>(www))));

        void End(Func<object?> read)
        {
            if (Answer.Take(read, Merge) is not null) saved();
        }
    }

    private static void Merge(object body)
    {
        Answer.Merge(body);
        GameManager.Instance.Player.UpdateArtifactOwner();
        GrowthAnswer.RefreshPurse();
    }
}
