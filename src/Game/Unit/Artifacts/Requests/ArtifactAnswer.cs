using static VIDA.Network;
using Method = Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod;

namespace VIDA;

/// <summary>Applies answers about artifacts. Each method says whether it could; the request stays in the queue for its sender.</summary>
public static class ArtifactAnswer
{
    private static GameManager Hub => GameManager.Instance;

    /// <summary>For an answer that brings what changed.</summary>
    public static bool Merge(WWWResult www) => Apply<Json_PlayerDataAll>(www, static body =>
    {
        GrowthAnswer.Apply(body);
        if (body.artifacts != null) Hub.Deserialize(body.artifacts, differenceUpdate: true);
    });

    public static bool Converted(WWWResult www) => Apply<ReqArtifactConvert.Response>(www, static body => Part(body, body.iids));

    public static bool Sold(WWWResult www) => Apply<ReqArtifactSell.Response>(www, static body => Part(body, body.sells));

    public static bool Apply<T>(WWWResult www, Action<T> apply) where T : class => Guarded(() => FlowNode_Network.ReadBody<T>(www), apply);

    /// <summary>Saves what a job wears: for the unit itself, or for the party whose loadouts are being edited.</summary>
    public static void SaveSlots(long unit, long job, long[] artifacts, Action onSaved)
    {
        eOverWritePartyType party = GlobalVars.OverWritePartyType;
        var method = GlobalVars.SelectedSerializeCompressMethodWasNodeSet ? GlobalVars.SelectedSerializeCompressMethod : Method.TYPED_MESSAGE_PACK;
        if (party == eOverWritePartyType.GvGTemp)
        {
            UnitOverWriteUtility.SetTempArtifact(party, unit, artifacts);
            onSaved();
        }
        else if (UnitOverWriteUtility.HasLoadouts(party))
        {
            RequestAPI(new ReqArtifactSet_OverWrite(unit, job, artifacts, party, www => End(www, Loadouts), method));
        }
        else
        {
            RequestAPI(new ReqArtifactSet(unit, job, artifacts, www => End(www, Merge)));
        }

        bool Loadouts(WWWResult www) => Guarded(
            () => FlowNode_Network.ReadBody(www, method, static (ArtifactSlots.MP_ArtifactSet_OverWriteResponse packed) => packed.body),
            static body => Hub.Player.Deserialize(body.party_decks));

        void End(WWWResult www, Predicate<WWWResult> apply)
        {
            if (FlowNode_Network.HasCommonError(www)) return;
            if (apply(www))
            {
                RemoveAPI();
                onSaved();
            }
            else if (IsError && ErrCode is EErrCode.NoJobSetJob or EErrCode.CantSelectJob or EErrCode.NoUnitSetJob) FlowNode_Network.Failed();
            else FlowNode_Network.Retry();
        }
    }

    private static bool Guarded<T>(Func<T?> read, Action<T> apply) where T : class
    {
        try
        {
            if (read() is not { } body) return false;
            apply(body);
            Hub.Player.UpdateArtifactOwner();
            GrowthAnswer.RefreshPurse();
            return true;
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            return false;
        }
    }

    /// <param name="gone">Without these, the answer lists all that are left.</param>
    private static void Part(Json_PlayerDataAll body, long[]? gone)
    {
        GrowthAnswer.Apply(body);
        foreach (long id in gone ?? []) Hub.Player.RemoveArtifactByUniqueID(id);
        if (gone is null && body.artifacts != null) Hub.Deserialize(body.artifacts);
    }
}
