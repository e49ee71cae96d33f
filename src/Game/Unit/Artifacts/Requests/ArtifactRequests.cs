/*
 * Builds the requests that fetch, make, strengthen, mark, sell and equip artifacts and that work
 * on their inspiration skills. Each class only fixes a path under unit/job/artifact and the names
 * of the body's fields, and hands both to GrowthRequest with the callback. The nested Response
 * classes give the shape of the answers. ArtifactAnswer applies those for converting, selling and
 * marking to the player's data.
 */
using Vrn.Network.Encoding;
using static VIDA.Network;

namespace VIDA;

public class ReqArtifact(long last_artifact_iid, ResponseCallback response) : GrowthRequest("unit/job/artifact", response, Pair("last_iid", last_artifact_iid))
{
    public class Response
    {
        public Json_Artifact[]? artifacts;
    }
}

public class ReqArtifactAdd(string iname, ResponseCallback response, string? trophyprog = null, string? bingoprog = null)
    : GrowthRequest("unit/job/artifact/add", response, Pair("iname", iname), trophyprog, bingoprog);

/// <summary>
/// Names its target by the numeric iid, where ReqArtifactAdd sends an iname. The two progress
/// strings are optional and go to the base constructor as they are, null included.
/// </summary>
public class ReqArtifactAddRare(long iid, ResponseCallback response, string? trophyprog = null, string? bingoprog = null)
    : GrowthRequest("unit/job/artifact/rare/add", response, Pair("iid", iid), trophyprog, bingoprog);

public class ReqArtifactEnforce(long iid, IEnumerable<KeyValuePair<string, int>> usedItems, ResponseCallback response)
    : GrowthRequest("unit/job/artifact/enforce", response, Pair("iid", iid), Materials(usedItems));

public class ReqArtifactFavorite(long iid, bool isFavorite, ResponseCallback response)
    : GrowthRequest("unit/job/artifact/favorite", response, Pair("iid", iid), Flag("fav", isFavorite));

public class ReqArtifactConvert(long[] artifact_iids, ResponseCallback response)
    : GrowthRequest("unit/job/artifact/convert", response, List("iids", artifact_iids))
{
    public class Response : Json_PlayerDataAll
    {
        /// <summary>
        /// ArtifactAnswer.Converted removes these ids from the player. When this is null, the
        /// artifacts in the answer are loaded as the whole list instead.
        /// </summary>
        public long[]? iids;
    }
}

public class ReqArtifactSell(long[] artifact_iids, ResponseCallback response) : GrowthRequest("unit/job/artifact/sell", response, List("sells", artifact_iids))
{
    public class Response : Json_PlayerDataAll
    {
        /// <summary>
        /// Bears the same name as the list in the request, and is handled like the iids of a
        /// conversion: ids present are removed, null means that the answer lists what is left.
        /// </summary>
        public long[]? sells;
    }
}

/// <summary>
/// The three constructors share a path but send different fields, so the choice of overload decides
/// what the server is told.
/// </summary>
public class ReqArtifactSet : GrowthRequest
{
    private const string Path = "unit/job/artifact/set";

    public ReqArtifactSet(long iid_job, long iid_artifact, ResponseCallback response)
        : base(Path, response, Pair("iid_job", iid_job), Pair("iid_artifact", iid_artifact)) { }

    /// <summary>
    /// Needs at least one id, because the first is also sent by itself: for 7 and 8, iid_artifact
    /// is 7 and iid_artifacts holds both.
    /// </summary>
    public ReqArtifactSet(long iid_job, long[] iid_artifact, ResponseCallback response)
        : base(Path, response, Pair("iid_job", iid_job), Pair("iid_artifact", iid_artifact[0]), List("iid_artifacts", iid_artifact)) { }

    /// <summary>
    /// Adds the unit and leaves out the single iid_artifact, so the array's first element is not
    /// read here.
    /// </summary>
    public ReqArtifactSet(long iid_unit, long iid_job, long[] iid_artifact, ResponseCallback response)
        : base(Path, response, Pair("iid_unit", iid_unit), Pair("iid_job", iid_job), List("iid_artifacts", iid_artifact)) { }
}

public partial class ReqArtifactSet_OverWrite : GrowthRequest
{
    /// <summary>
    /// The party type travels as text under ptype. The compress method is stored only after the
    /// base constructor has been given the body.
    /// </summary>
    public ReqArtifactSet_OverWrite(long iid_unit, long iid_job, long[] iid_artifact, eOverWritePartyType party_type, ResponseCallback response,
        EncodingTypes.ESerializeCompressMethod method)
        : base("unit/job/artifact/set_deck", response, Pair("ptype", UnitOverWriteUtility.OverWritePartyType2String(party_type)),
            Pair("iid_unit", iid_unit), Pair("iid_job", iid_job), List("iid_artifacts", iid_artifact)) => serializeCompressMethod = method;
}

public class ReqInspSkillAddSlot(long artifact_iid, ResponseCallback response)
    : GrowthRequest("unit/job/artifact/inspirationskill/add_slot", response, Pair("artifact_iid", artifact_iid))
{
    public class Response
    {
        public Json_Artifact? artifact;
        public Json_PlayerData? player;
    }
}

public class ReqInspSkillEquip(long artifact_iid, long inspiration_skil_iid, ResponseCallback response)
    : GrowthRequest("unit/job/artifact/inspirationskill/equip", response, Pair("artifact_iid", artifact_iid), Pair("inspiration_skil_iid", inspiration_skil_iid))
{
    public class Response
    {
        public Json_Artifact? artifact;
    }
}

public class ReqInspSkillLvUp(long artifact_iid, long inspiration_skil_iid, long[] mix_iids, ResponseCallback response)
    : GrowthRequest("unit/job/artifact/inspirationskill/lvup", response,
        Pair("artifact_iid", artifact_iid), Pair("inspiration_skil_iid", inspiration_skil_iid), List("mix_iids", mix_iids))
{
    /// <summary>
    /// Inherits the skill and the player from the answer to a reset, so a change to that class
    /// alters this one too.
    /// </summary>
    public class Response : ReqInspSkillReset.Response
    {
        public long[]? mix_iids;
    }
}

public class ReqInspSkillReset(long artifact_iid, long inspiration_skil_iid, ResponseCallback response)
    : GrowthRequest("unit/job/artifact/inspirationskill/reset", response, Pair("artifact_iid", artifact_iid), Pair("inspiration_skil_iid", inspiration_skil_iid))
{
    public class Response
    {
        public Json_InspirationSkill? inspiration_skill;
        public Json_PlayerData? player;
    }
}

/// <summary>
/// ArtifactAnswer.Marked copies both members into a Json_PlayerDataAll and merges that. Null
/// artifacts leave the artifacts already held as they are.
/// </summary>
public class Json_ArtifactFavorite
{
    public Json_PlayerData? player;
    public Json_Artifact[]? artifacts;
}
