/*
 * Declares the calls to the server about guilds, one class for each path. A class does nothing but
 * hand its path, the callback and its named values to WebAPI; the flow nodes create them and take
 * over the answers. Calls given TYPED_MESSAGE_PACK name their encoding, and the others leave it to
 * WebAPI. The names in quotes are the server's and must not follow a renaming of the C#
 * parameters.
 */
using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod;

namespace VIDA;

public class ReqGuild(ResponseCallback response) : WebAPI("guild", response);

public class ReqGuildAutoJoin(ResponseCallback response) : WebAPI("guild/apply/auto/join", response);

/// <summary>
/// Sent by FlowNode_ReqGuildBoardRead, which marks it as quiet and reads nothing from the answer's
/// body.
/// </summary>
public class ReqGuildBoardRead(ResponseCallback response) : WebAPI("guild/board/read", response, TYPED_MESSAGE_PACK);

public class ReqGuildInfo(long gid, ResponseCallback response) : WebAPI("guild/info/get", response, ("gid", gid));

/// <summary>
/// This and the next two differ in nothing but the path; FlowNode_ReqGuildChangeRole picks one by
/// the role the member is to have.
/// </summary>
public class ReqGuildSubMasterChange(string uid, ResponseCallback response) : WebAPI("guild/appoint/submaster", response, ("target_uid", uid));

public class ReqGuildGeneralChange(string uid, ResponseCallback response) : WebAPI("guild/appoint/general", response, ("target_uid", uid));

public class ReqGuildMasterChange(string uid, ResponseCallback response) : WebAPI("guild/transfer/master", response, ("target_uid", uid));

/// <summary>
/// Sends the fields just as the guild has them, unlike ReqGuildEdit, so they have to be filled in
/// beforehand.
/// </summary>
public class ReqGuildCreate(GuildData guild, ResponseCallback response) : WebAPI("guild/create", response,
    ("name", guild.Name), ("award_id", guild.Emblem), ("lower_level", guild.EntryConditions.LowerLevel), ("board", guild.Board),
    ("recruit_comment", guild.EntryConditions.Comment), ("is_auto_approval", guild.EntryConditions.IsAutoApproval), ("policy", guild.EntryConditions.Policy));

/// <summary>
/// Numbers below zero stand for no value: a LowerLevel of -1 is passed as null, while 0 is a real
/// level and goes out as 0. The texts go through IfAny, but the automatic approval and the war
/// status are passed as they are.
/// </summary>
public class ReqGuildEdit(GuildData guild, ResponseCallback response) : WebAPI("guild/info/update", response,
    ("name", IfAny(guild.Name)), ("board", IfAny(guild.Board)), ("award_id", IfAny(guild.Emblem)),
    ("lower_level", guild.EntryConditions.LowerLevel is >= 0 and var level ? level : null), ("is_auto_approval", guild.EntryConditions.IsAutoApproval),
    ("recruit_comment", IfAny(guild.EntryConditions.Comment)), ("policy", guild.EntryConditions.Policy is >= 0 and var policy ? policy : null),
    ("gvg_join_status", guild.GvGJoinStatus));

public class ReqGuildDissolve(ResponseCallback response) : WebAPI("guild/dissolute", response);

/// <summary>
/// The heir travels as target_uid, and may be null.
/// </summary>
public class ReqGuildLeave(string? heir, ResponseCallback response) : WebAPI("guild/leave", response, ("target_uid", heir));

public class ReqGuildMemberKick(string uid, ResponseCallback response) : WebAPI("guild/banish", response, ("target_uid", uid));

public class ReqGuildRequestEntry(long gid, ResponseCallback response) : WebAPI("guild/apply/send", response, ("gid", gid));

/// <summary>
/// Accepts a single applicant, whereas the rejection below takes an array under the plural name
/// target_uids.
/// </summary>
public class ReqGuildRequestEntryApprovalOK(string uid, ResponseCallback response) : WebAPI("guild/apply/accept", response, ("target_uid", uid));

/// <summary>
/// Serves one applicant as well as many; a single one is wrapped in an array by
/// FlowNode_ReqGuildRequestEntryApproval.
/// </summary>
public class ReqGuildRequestEntryApprovalNG(string[] uids, ResponseCallback response) : WebAPI("guild/apply/reject", response, ("target_uids", uids));

public class ReqGuildRecommendList(ResponseCallback response) : WebAPI("guild/recommend", response);

/// <summary>
/// Automatic approval has three states: On gives 1, Off gives 0, and anything else null, so that no
/// wish is not mistaken for Off. The other wishes go through IfAny, and the ranges are sent as
/// separate ends, from and to.
/// </summary>
public class ReqGuildSearch(GuildCommand.RecommendSearchConditions wish, ResponseCallback response) : WebAPI("guild/search", response,
    ("search_gid", IfAny(wish.guild_id)), ("search_name", IfAny(wish.guild_name)),
    ("is_auto", wish.auto_approval switch { GuildCommand.AutoApproval.On => 1, GuildCommand.AutoApproval.Off => 0, _ => (int?)null }),
    ("lower_level", IfAny(wish.player_lv)), ("guild_level_from", IfAny(wish.guild_lv_from)), ("guild_level_to", IfAny(wish.guild_lv_to)),
    ("policy", IfAny(wish.guild_policy)), ("member_num_from", IfAny(wish.guild_member_num_from)), ("member_num_to", IfAny(wish.guild_member_num_to)),
    ("shop_lv_from", IfAny(wish.guild_shop_lv_from)), ("shop_lv_to", IfAny(wish.guild_shop_lv_to)));

/// <summary>
/// Each material is cut down to an object with just iname and num, whose property names become part
/// of the request. An item without Param throws here, before anything is sent.
/// </summary>
public class ReqGuildFacilityEnhance(string facility, List<EnhanceMaterial> materials, long gold, ResponseCallback response) : WebAPI("guild/facility/invest", response,
    ("facility_iname", facility), ("mats", materials.ConvertAll(static material => new { material.item.Param!.iname, material.num })), ("gold", gold));

public partial class ReqGuildAttend(ReqGuildAttend.RequestParam param, ResponseCallback response) : WebAPI("guild/attend", response, TYPED_MESSAGE_PACK, ("gid", param.gid));

public partial class ReqGuildRoleBonus(ReqGuildRoleBonus.RequestParam param, ResponseCallback response) : WebAPI("guild/role/reward", response, TYPED_MESSAGE_PACK, ("gid", param.gid));

public partial class ReqGuildTrophy(ResponseCallback response) : WebAPI("guild/trophy", response, TYPED_MESSAGE_PACK);

public partial class ReqGuildTrophyReward(ReqGuildTrophyReward.RequestParam param, ResponseCallback response)
    : WebAPI("guild/trophy/reward", response, TYPED_MESSAGE_PACK, ("guild_trophies", param.guild_trophies))
{
    /// <summary>
    /// Its array is passed on under the same name, so several trophies can be claimed in one call.
    /// </summary>
    public class RequestParam
    {
        public RequestTrophy[] guild_trophies;
    }

    /// <summary>
    /// Names one trophy to claim, by its iname together with ymd.
    /// </summary>
    public class RequestTrophy
    {
        public string iname;
        public int ymd;
    }
}

public partial class ReqGuildTraining(ResponseCallback response) : WebAPI("guild_training", response, TYPED_MESSAGE_PACK);

public partial class ReqGuildTrainingReward(ResponseCallback response) : WebAPI("guild_training/reward", response, TYPED_MESSAGE_PACK);

/// <param name="unit">0 calls the unit back.</param>
public partial class ReqGuildTrainingSet(int no, long unit, ResponseCallback response) : WebAPI("guild_training/set", response, TYPED_MESSAGE_PACK, ("no", no), ("unit_iid", unit));

public partial class ReqGuildTrainingEnergyAdd(ReqGuildTrainingEnergyAdd.RequestParamDetail cost, ResponseCallback response)
    : WebAPI("guild_training/energy/add", response, TYPED_MESSAGE_PACK, ("cost", cost))
{
    public class RequestParam
    {
        public RequestParamDetail cost;
    }

    /// <summary>
    /// Goes out whole as the value of cost, so gold and items lie one level deeper than the
    /// arguments of the other calls.
    /// </summary>
    public class RequestParamDetail
    {
        public int gold;
        public Json_GuildTrainingAdd[] items;
    }
}
