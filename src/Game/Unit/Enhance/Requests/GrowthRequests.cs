/*
 * Builds the bodies of requests about units, their jobs, equipment, abilities and skins. The
 * classes turn their arguments into finished JSON members through the static helpers, and the
 * GrowthRequest constructor drops null or empty members, joins the rest with commas and sets path,
 * body and callback. Nothing here checks costs, ranges or ownership, so callers must pass values
 * that already make sense.
 */
using static VIDA.Network;
using static VIDA.UnitOverWriteUtility;
using Method = Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod;

namespace VIDA;

/// <summary>A request about a unit's growth, whose parameters are written member by member.</summary>
public abstract class GrowthRequest : WebAPI
{
    /// <param name="members">Empty ones are left out.</param>
    protected GrowthRequest(string path, ResponseCallback response, params string?[] members) =>
        (name, body, callback) = (path, GetRequestString(string.Join(',', members.Where(static member => !string.IsNullOrEmpty(member)))), response);

    /// <summary>
    /// An int argument widens to long and lands here, not in the string overload.
    /// </summary>
    protected static string Pair(string key, long value) => KeyValueToString(key, value);
    protected static string Pair(string key, string value) => KeyValueToString(key, value);
    /// <summary>
    /// Booleans travel as 1 or 0, not as true or false.
    /// </summary>
    protected static string Flag(string key, bool value) => Pair(key, value ? 1 : 0);
    /// <summary>
    /// Values go in through their own ToString, unquoted and unescaped, so pass numbers or finished
    /// records, not bare strings. With 5 and 7 under favids it gives "favids":[5,7]. An empty
    /// sequence gives [] and the key is still sent, because the member itself is not empty.
    /// </summary>
    protected static string List<T>(string key, IEnumerable<T> values) => $"\"{key}\":[{string.Join(',', values)}]";
    protected static string Record(params IEnumerable<string> members) => $"{{{string.Join(',', members)}}}";

    /// <summary>
    /// Two kinds of item give two records, each with an iname and a num; a count of zero is not
    /// filtered out.
    /// </summary>
    protected static string Materials(IEnumerable<KeyValuePair<string, int>> counts) =>
        List("mats", counts.Select(static count => Record(Pair("iname", count.Key), Pair("num", count.Value))));
}

/// <summary>
/// The two progress strings join the body as they are, so each must already be written as complete
/// members; null or empty leaves it out.
/// </summary>
public class ReqUnitExpAdd(long iid, IEnumerable<KeyValuePair<string, int>> items, ResponseCallback response, string? trophyprog = null, string? bingoprog = null)
    : GrowthRequest("unit/exp/add", response, Pair("iid", iid), Materials(items), trophyprog, bingoprog);

/// <summary>
/// The target is the awakening level to reach, not the number of steps: going from 3 to 5 sends 5.
/// The three counts after it say how much of each kind of shard is used.
/// </summary>
public class ReqUnitAwake(long iid, int target, int unit, int element, int common, ResponseCallback response, string? trophyprog = null, string? bingoprog = null)
    : GrowthRequest("unit/plus/add2", response,
        Pair("iid", iid), Pair("target_plus", target), Pair("unit", unit), Pair("element", element), Pair("common", common), trophyprog, bingoprog);

public class ReqUnitRare(long iid, ResponseCallback response, string? trophyprog = null, string? bingoprog = null)
    : GrowthRequest("unit/rare/add", response, Pair("iid", iid), trophyprog, bingoprog);

public class ReqUnitFavorite(long[] marked, long[] unmarked, ResponseCallback response)
    : GrowthRequest("unit/favorite", response, List("favids", marked), List("unfavids", unmarked));

public class ReqJobEquipV2(long iid, string jobset, int slot, bool is_cmn, ResponseCallback response)
    : GrowthRequest("unit/job/equip/set2", response, Pair("iid", iid), Pair("iname", jobset), Pair("slot", slot), Flag("is_cmn", is_cmn));

/// <summary>
/// Slot names come from the array index, so [true, false, true] sends slot0 as 1, slot1 as 0 and
/// slot2 as 1; unwanted slots are sent too.
/// </summary>
public class ReqJobEquipAll(long iid, string jobset, bool[] slots, ResponseCallback response)
    : GrowthRequest("unit/job/equip/slots", response,
        Pair("iid", iid), Pair("jobset", jobset), "\"slot\":" + Record(slots.Select(static (wanted, i) => Flag("slot" + i, wanted))));

public class ReqEquipExpAdd(long iid_job, int slot, IEnumerable<KeyValuePair<string, int>> materials, ResponseCallback response)
    : GrowthRequest("unit/job/equip/enforce", response, Pair("iid", iid_job), Pair("id_equip", slot), Materials(materials));

public partial class ReqAllEquipExpAdd(long iid_job, ResponseCallback response)
    : GrowthRequest("unit/job/equip/bulk_enforce_max", response, Pair("iid", iid_job));

public class ReqJobRankup(long iid_job, ResponseCallback response) : GrowthRequest("unit/job/equip/lvup/", response, Pair("iid", iid_job));

/// <summary>
/// Here the unit's iid goes under the key uiid. isEquips is added only when true, as 1; when false
/// the key is absent rather than 0.
/// </summary>
public class ReqJobRankupAll(long iid_unit, string jobset, bool is_cmn, int current_rank, int target_rank, bool isEquips, ResponseCallback response)
    : GrowthRequest("unit/job/equip/lvupall", response, Pair("uiid", iid_unit), Pair("jobset", jobset), Flag("is_cmn", is_cmn),
        Pair("current_rank", current_rank), Pair("target_rank", target_rank), isEquips ? Pair("isEquips", 1) : null);

/// <summary>
/// An empty ptype must become null here, since Pair would make a member that the constructor keeps
/// even without a value in it.
/// </summary>
public class ReqUnitJob(long iid_unit, long iid_job, ResponseCallback response, string? ptype = null)
    : GrowthRequest("unit/job/set", response, Pair("iid", iid_unit), Pair("iid_job", iid_job), string.IsNullOrEmpty(ptype) ? null : Pair("type", ptype));

public class ReqJobAbility(long iid_job, long[] abilities, ResponseCallback response)
    : GrowthRequest("unit/job/abil/set", response, Pair("iid", iid_job), List("iid_abils", abilities));

/// <summary>Another job for one kind of party.</summary>
public partial class ReqUnitJob_OverWrite : GrowthRequest
{
    public ReqUnitJob_OverWrite(long iid, long iid_job, eOverWritePartyType party_type, ResponseCallback response, Method method)
        : base("unit/job/set_deck", response, Pair("ptype", OverWritePartyType2String(party_type)), Pair("iid", iid), Pair("iid_job", iid_job)) =>
        serializeCompressMethod = method;
}

/// <summary>Other abilities for one kind of party.</summary>
public partial class ReqJobAbility_OverWrite : GrowthRequest
{
    /// <summary>
    /// The key iid holds the job's iid here, whereas in ReqUnitJob_OverWrite it holds the unit's
    /// and the job goes under iid_job.
    /// </summary>
    public ReqJobAbility_OverWrite(long iid_job, long[] abilities, eOverWritePartyType party_type, ResponseCallback response, Method method)
        : base("unit/job/abil/set_deck", response, Pair("ptype", OverWritePartyType2String(party_type)), Pair("iid", iid_job), List("iid_abils", abilities)) =>
        serializeCompressMethod = method;
}

/// <summary>
/// Each pair is an ability's iid and the ranks it has gained, not its new rank: iid 8 with 2 means
/// two steps.
/// </summary>
public class ReqAbilityRankUp(IEnumerable<KeyValuePair<long, int>> steps, ResponseCallback response, string? trophyprog = null, string? bingoprog = null)
    : GrowthRequest("unit/job/abil/lvup", response,
        List("aps", steps.Select(static step => Record(Pair("iid", step.Key), Pair("ap", step.Value)))), trophyprog, bingoprog);

public class ReqItemAbilPointPaid(int value, ResponseCallback response) : GrowthRequest("item/addappaid", response, Pair("val", value));

public partial class ReqUnitTruthEquipLvup(long uiid, int lvup_count, ResponseCallback response)
    : GrowthRequest("unit/truth_equip/lvup", response, Pair("uiid", uiid), Pair("lvup_count", lvup_count));

/// <param name="skins">By job; an empty name takes the skin off.</param>
public class ReqSkinSet(IEnumerable<(long Job, string Skin)> skins, ResponseCallback response)
    : GrowthRequest("unit/skin/set", response, List("sets", skins.Select(static set => Record(Pair("iid", set.Job), Pair("iname", set.Skin)))));

public partial class ReqInvalidSkillSet(long unit_iid, EInvalidSkillApplyType apply_type, IEnumerable<InvalidSkill> skills, ResponseCallback response)
    : GrowthRequest("unit/invalid_skill/set", response, Pair("unit_iid", unit_iid), Pair("apply_type", (int)apply_type), List("skills", skills.Select(
        static skill => Record(Pair("job_iid", skill.mJobIid), Pair("item_type", (int)skill.mItemType), Pair("skill_iname", skill.mSkilIname)))));
