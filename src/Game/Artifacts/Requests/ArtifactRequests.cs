/*
 * Builds the requests about artifacts and their inspiration skills. Each class hands its path, the
 * callback and named values to the WebAPI constructor and adds no logic of its own. The quoted
 * names are the keys that go out, so they must stay as they are even where they differ from the
 * parameter names. Nested Response classes give the shape in which the flow nodes read the
 * answers.
 */
using Vrn.Network.Encoding;
using static VIDA.Network;

namespace VIDA;

/// <summary>
/// FlowNode_ReqArtifact passes 0 as the last id when it fetches the list.
/// </summary>
public class ReqArtifact(long last_artifact_iid, ResponseCallback response) : WebAPI("unit/job/artifact", response, ("last_iid", last_artifact_iid))
{
    public class Response
    {
        public Json_Artifact[]? artifacts;
    }
}

public class ReqArtifactAdd(string iname, ResponseCallback response, string? trophyprog = null, string? bingoprog = null)
    : WebAPI("unit/job/artifact/add", response, ("iname", iname), Ready(trophyprog), Ready(bingoprog));

public class ReqArtifactAddRare(long iid, ResponseCallback response, string? trophyprog = null, string? bingoprog = null)
    : WebAPI("unit/job/artifact/rare/add", response, ("iid", iid), Ready(trophyprog), Ready(bingoprog));

public class ReqArtifactEnforce(long iid, IEnumerable<KeyValuePair<string, int>> usedItems, ResponseCallback response)
    : WebAPI("unit/job/artifact/enforce", response, ("iid", iid), UsedUp.Materials(usedItems));

/// <summary>
/// One request serves both ways: true sets the mark and false takes it off.
/// </summary>
public class ReqArtifactFavorite(long iid, bool isFavorite, ResponseCallback response)
    : WebAPI("unit/job/artifact/favorite", response, ("iid", iid), ("fav", isFavorite));

public class ReqArtifactConvert(long[] artifact_iids, ResponseCallback response)
    : WebAPI("unit/job/artifact/convert", response, ("iids", artifact_iids))
{
    /// <summary>
    /// A null iids has a meaning: ArtifactAnswer then takes the artifacts in the body as the full
    /// list instead of removing single ones.
    /// </summary>
    public class Response : Json_PlayerDataAll
    {
        public long[]? iids;
    }
}

/// <summary>
/// The ids go out under "sells" and come back under the same name, where null is read as it is for
/// a conversion.
/// </summary>
public class ReqArtifactSell(long[] artifact_iids, ResponseCallback response) : WebAPI("unit/job/artifact/sell", response, ("sells", artifact_iids))
{
    public class Response : Json_PlayerDataAll
    {
        public long[]? sells;
    }
}

public class ReqArtifactSet : WebAPI
{
    private const string Path = "unit/job/artifact/set";

    public ReqArtifactSet(long iid_job, long iid_artifact, ResponseCallback response)
        : base(Path, response, ("iid_job", iid_job), ("iid_artifact", iid_artifact)) { }

    /// <summary>
    /// Needs at least one id, because the first is also sent alone as iid_artifact; an empty array
    /// throws while the request is built.
    /// </summary>
    public ReqArtifactSet(long iid_job, long[] iid_artifact, ResponseCallback response)
        : base(Path, response, ("iid_job", iid_job), ("iid_artifact", iid_artifact[0]), ("iid_artifacts", iid_artifact)) { }

    /// <summary>
    /// Names the unit too and sends no single iid_artifact, so an empty array does not throw here.
    /// </summary>
    public ReqArtifactSet(long iid_unit, long iid_job, long[] iid_artifact, ResponseCallback response)
        : base(Path, response, ("iid_unit", iid_unit), ("iid_job", iid_job), ("iid_artifacts", iid_artifact)) { }
}

public partial class ReqArtifactSet_OverWrite(
    long iid_unit, long iid_job, long[] iid_artifact, eOverWritePartyType party_type, ResponseCallback response, EncodingTypes.ESerializeCompressMethod method)
    : WebAPI("unit/job/artifact/set_deck", response, method,
        ("ptype", UnitOverWriteUtility.OverWritePartyType2String(party_type)), ("iid_unit", iid_unit), ("iid_job", iid_job), ("iid_artifacts", iid_artifact));

public class ReqInspSkillAddSlot(long artifact_iid, ResponseCallback response)
    : WebAPI("unit/job/artifact/inspirationskill/add_slot", response, ("artifact_iid", artifact_iid))
{
    public class Response
    {
        public Json_Artifact? artifact;
        public Json_PlayerData? player;
    }
}

/// <summary>
/// The key inspiration_skil_iid is spelled with one l in this and the next two requests.
/// </summary>
public class ReqInspSkillEquip(long artifact_iid, long inspiration_skil_iid, ResponseCallback response)
    : WebAPI("unit/job/artifact/inspirationskill/equip", response, ("artifact_iid", artifact_iid), ("inspiration_skil_iid", inspiration_skil_iid))
{
    public class Response
    {
        public Json_Artifact? artifact;
    }
}

public class ReqInspSkillLvUp(long artifact_iid, long inspiration_skil_iid, long[] mix_iids, ResponseCallback response)
    : WebAPI("unit/job/artifact/inspirationskill/lvup", response,
        ("artifact_iid", artifact_iid), ("inspiration_skil_iid", inspiration_skil_iid), ("mix_iids", mix_iids))
{
    /// <summary>
    /// Extends the reset answer so that Keep can handle the skill and player of both; mix_iids adds
    /// the artifacts that were used up.
    /// </summary>
    public class Response : ReqInspSkillReset.Response
    {
        public long[]? mix_iids;
    }
}

public class ReqInspSkillReset(long artifact_iid, long inspiration_skil_iid, ResponseCallback response)
    : WebAPI("unit/job/artifact/inspirationskill/reset", response, ("artifact_iid", artifact_iid), ("inspiration_skil_iid", inspiration_skil_iid))
{
    public class Response
    {
        /// <summary>
        /// Null means that the artifact no longer has the skill, and Keep removes it.
        /// </summary>
        public Json_InspirationSkill? inspiration_skill;
        public Json_PlayerData? player;
    }
}

/// <summary>
/// Is not a Json_PlayerDataAll, so the favourite node repacks it before merging.
/// </summary>
public class Json_ArtifactFavorite
{
    public Json_PlayerData? player;
    public Json_Artifact[]? artifacts;
}
