/*
 * Defines the requests by which units, jobs, equipment, abilities and skins grow or change. Each
 * class only maps its constructor arguments to a path and named values for WebAPI, so the quoted
 * names are the contract with the server and must stay as they are when a parameter is renamed.
 * Requests that report trophy or bingo progress pass both texts through Ready. The variants for
 * one kind of party also take an encoding method and send the party type as text.
 */
using static VIDA.Network;
using static VIDA.UnitOverWriteUtility;
using Method = Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod;

namespace VIDA;

/// <summary>Things by name and number, as requests list them that use things up.</summary>
internal static class UsedUp
{
    /// <summary>
    /// Yields the pair that WebAPI takes as a named value: a count of 3 for item "a" becomes an
    /// entry with iname "a" and num 3 under "mats". Select is deferred, so the source is read when
    /// the list is enumerated and must not change before then.
    /// </summary>
    public static (string, object?) Materials(IEnumerable<KeyValuePair<string, int>> counts) =>
        ("mats", counts.Select(static count => new { iname = count.Key, num = count.Value }));
}

public class ReqUnitExpAdd(long iid, IEnumerable<KeyValuePair<string, int>> items, ResponseCallback response, string? trophyprog = null, string? bingoprog = null)
    : WebAPI("unit/exp/add", response, ("iid", iid), UsedUp.Materials(items), Ready(trophyprog), Ready(bingoprog));

/// <summary>
/// The target is sent as target_plus, apart from the three amounts to use up: unit, element and
/// common.
/// </summary>
public class ReqUnitAwake(long iid, int target, int unit, int element, int common, ResponseCallback response, string? trophyprog = null, string? bingoprog = null)
    : WebAPI("unit/plus/add2", response,
        ("iid", iid), ("target_plus", target), ("unit", unit), ("element", element), ("common", common), Ready(trophyprog), Ready(bingoprog));

public class ReqUnitRare(long iid, ResponseCallback response, string? trophyprog = null, string? bingoprog = null)
    : WebAPI("unit/rare/add", response, ("iid", iid), Ready(trophyprog), Ready(bingoprog));

/// <summary>
/// Fills a single slot; the jobset travels under the name "iname" here, but as "jobset" in
/// ReqJobEquipAll.
/// </summary>
public class ReqJobEquipV2(long iid, string jobset, int slot, bool is_cmn, ResponseCallback response)
    : WebAPI("unit/job/equip/set2", response, ("iid", iid), ("iname", jobset), ("slot", slot), ("is_cmn", is_cmn));

/// <summary>
/// Turns the array into a map with a key for each index: true, false becomes slot0 = 1 and slot1 =
/// 0. Unwanted slots are sent as 0 and not left out. ToDictionary reads the array at once, so later
/// changes to it have no effect.
/// </summary>
public class ReqJobEquipAll(long iid, string jobset, bool[] slots, ResponseCallback response)
    : WebAPI("unit/job/equip/slots", response,
        ("iid", iid), ("jobset", jobset), ("slot", slots.Select(static (wanted, i) => ("slot" + i, wanted ? 1 : 0)).ToDictionary()));

/// <summary>
/// Here "iid" is the job's, not the unit's, and the slot number goes out as id_equip.
/// </summary>
public class ReqEquipExpAdd(long iid_job, int slot, IEnumerable<KeyValuePair<string, int>> materials, ResponseCallback response)
    : WebAPI("unit/job/equip/enforce", response, ("iid", iid_job), ("id_equip", slot), UsedUp.Materials(materials));

public partial class ReqAllEquipExpAdd(long iid_job) : WebAPI("unit/job/equip/bulk_enforce_max", ("iid", iid_job));

/// <summary>
/// Needs only the job's iid, while ReqJobRankupAll names the unit, the jobset and both ranks.
/// </summary>
public class ReqJobRankup(long iid_job, ResponseCallback response) : WebAPI("unit/job/equip/lvup/", response, ("iid", iid_job));

/// <summary>
/// The unit goes out as "uiid", unlike the "iid" of most requests here. isEquips is sent as 1 when
/// true and as null, not 0, when false.
/// </summary>
public class ReqJobRankupAll(long iid_unit, string jobset, bool is_cmn, int current_rank, int target_rank, bool isEquips, ResponseCallback response)
    : WebAPI("unit/job/equip/lvupall", response, ("uiid", iid_unit), ("jobset", jobset), ("is_cmn", is_cmn),
        ("current_rank", current_rank), ("target_rank", target_rank), ("isEquips", isEquips ? 1 : null));

/// <summary>
/// Carries two ids that are both long and easy to swap: "iid" is the unit, "iid_job" the job it
/// changes to.
/// </summary>
public class ReqUnitJob(long iid_unit, long iid_job, ResponseCallback response, string? ptype = null)
    : WebAPI("unit/job/set", response, ("iid", iid_unit), ("iid_job", iid_job), ("type", IfAny(ptype)));

/// <summary>
/// Sends the whole array in the order given, under the job's iid; ReqJobAbility_OverWrite does the
/// same for one kind of party.
/// </summary>
public class ReqJobAbility(long iid_job, long[] abilities, ResponseCallback response)
    : WebAPI("unit/job/abil/set", response, ("iid", iid_job), ("iid_abils", abilities));

/// <summary>Another job for one kind of party.</summary>
public partial class ReqUnitJob_OverWrite(long iid, long iid_job, eOverWritePartyType party_type, ResponseCallback response, Method method)
    : WebAPI("unit/job/set_deck", response, method, ("ptype", OverWritePartyType2String(party_type)), ("iid", iid), ("iid_job", iid_job));

/// <summary>Other abilities for one kind of party.</summary>
public partial class ReqJobAbility_OverWrite(long iid_job, long[] abilities, eOverWritePartyType party_type, ResponseCallback response, Method method)
    : WebAPI("unit/job/abil/set_deck", response, method, ("ptype", OverWritePartyType2String(party_type)), ("iid", iid_job), ("iid_abils", abilities));

/// <summary>
/// Each pair is an ability's iid and its number of steps: key 7 with value 2 becomes iid 7, ap 2.
/// Several abilities can go in one request.
/// </summary>
public class ReqAbilityRankUp(IEnumerable<KeyValuePair<long, int>> steps, ResponseCallback response, string? trophyprog = null, string? bingoprog = null)
    : WebAPI("unit/job/abil/lvup", response,
        ("aps", steps.Select(static step => new { iid = step.Key, ap = step.Value })), Ready(trophyprog), Ready(bingoprog));

/// <param name="value">How many; none for as many as the player can hold, which has a price of its own.</param>
public class ReqItemAbilPointPaid(int? value, ResponseCallback response) : WebAPI("item/addappaid", response, ("val", value));

public partial class ReqUnitTruthEquipLvup(long uiid, int lvup_count) : WebAPI("unit/truth_equip/lvup", ("uiid", uiid), ("lvup_count", lvup_count));

/// <param name="skins">By job; an empty name takes the skin off.</param>
public class ReqSkinSet(IEnumerable<(long Job, string Skin)> skins, ResponseCallback response)
    : WebAPI("unit/skin/set", response, ("sets", skins.Select(static set => new { iid = set.Job, iname = set.Skin })));

public partial class ReqInvalidSkillGet() : WebAPI("unit/invalid_skill/get");

public partial class ReqInvalidSkillSet(long unit_iid, EInvalidSkillApplyType apply_type, IEnumerable<InvalidSkill> skills)
    : WebAPI("unit/invalid_skill/set", ("unit_iid", unit_iid), ("apply_type", (int)apply_type), ("skills", skills.Select(
        static skill => new { job_iid = skill.mJobIid, item_type = (int)skill.mItemType, skill_iname = skill.mSkilIname })));
