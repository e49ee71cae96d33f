/*
 * Builds the requests about guilds. Each concrete class passes its path, its callback and its
 * ordered key and value pairs to the GuildRequest constructor, which drops pairs with a null
 * value, writes the rest as JSON members and wraps them with GetRequestString. PackedGuildRequest
 * goes the same way and then selects a MessagePack answer. The body is complete once the object
 * exists, so a later change to the source data doesn't reach it; just InsertProgress edits it
 * afterwards, and the member it names must have been written, since Insert throws on an index of
 * -1. The key strings are what the server reads, so they can't be renamed freely.
 */
using System.Text.Json;
using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>A request of guilds, raids or wars, with its members in order. Those without a value are left out.</summary>
public abstract class GuildRequest : WebAPI
{
    /// <summary>
    /// System.Text.Json passes over public fields by default. Without this option RequestTrophy and
    /// RequestParamDetail, which hold their data in fields, would be written as {}.
    /// </summary>
    private static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true };

    /// <summary>
    /// Null is the one value that leaves a member out: 0 and an empty string are still written. The
    /// pairs ("gid", 5) and ("target_uid", null) give "gid":5 alone. Keys are put in unescaped, so
    /// they have to be plain names.
    /// </summary>
    protected GuildRequest(string path, ResponseCallback response, params (string Key, object? Value)[] members)
    {
        // The values are typed as object, so the serializer goes by their runtime type: a long
        // becomes a bare number, a string is quoted and escaped, an array becomes a JSON array.
        var written = members.Where(static member => member.Value is not null).Select(static member => $"\"{member.Key}\":{JsonSerializer.Serialize(member.Value, WithFields)}");
        (name, body, callback) = (path, GetRequestString(string.Join(',', written)), response);
    }

    /// <summary>Puts what the missions have to tell, as ready-made members, in front of a member.</summary>
    protected void InsertProgress(string before, params string?[] progress) => body = body!.Insert(
        body.IndexOf($"\"{before}\":", StringComparison.Ordinal), string.Concat(progress.Select(static text => string.IsNullOrEmpty(text) ? "" : text + ",")));

    /// <summary>
    /// Turns an empty text into null, which the constructor then leaves out.
    /// </summary>
    protected static string? IfAny(string? text) => string.IsNullOrEmpty(text) ? null : text;

    /// <summary>
    /// Zero and negative numbers become null and are left out, so this doesn't suit a member where
    /// 0 has a meaning. An int argument widens to long.
    /// </summary>
    protected static long? IfAny(long number) => number > 0 ? number : null;
}

/// <summary>The same with an answer in MessagePack.</summary>
public abstract class PackedGuildRequest : GuildRequest
{
    /// <summary>
    /// The base constructor has already built the body when this is set, so the members are written
    /// just as in a plain request.
    /// </summary>
    protected PackedGuildRequest(string path, ResponseCallback response, params (string Key, object? Value)[] members) : base(path, response, members) =>
        serializeCompressMethod = ESerializeCompressMethod.TYPED_MESSAGE_PACK;
}

public class ReqGuild(ResponseCallback response) : GuildRequest("guild", response);

public class ReqGuildAutoJoin(ResponseCallback response) : GuildRequest("guild/apply/auto/join", response);

public class ReqGuildBoardRead(ResponseCallback response) : PackedGuildRequest("guild/board/read", response);

public class ReqGuildInfo(long gid, ResponseCallback response) : GuildRequest("guild/info/get", response, ("gid", gid));

public class ReqGuildSubMasterChange(string uid, ResponseCallback response) : GuildRequest("guild/appoint/submaster", response, ("target_uid", uid));

public class ReqGuildGeneralChange(string uid, ResponseCallback response) : GuildRequest("guild/appoint/general", response, ("target_uid", uid));

public class ReqGuildMasterChange(string uid, ResponseCallback response) : GuildRequest("guild/transfer/master", response, ("target_uid", uid));

/// <summary>
/// Nothing goes through IfAny here, unlike in ReqGuildEdit: empty texts and zeros are sent as they
/// stand. The approval flag goes out as 1 or 0, not as true or false.
/// </summary>
public class ReqGuildCreate(GuildData guild, ResponseCallback response) : GuildRequest("guild/create", response,
    ("name", guild.Name), ("award_id", guild.Emblem), ("lower_level", guild.EntryConditions.LowerLevel), ("board", guild.Board),
    ("recruit_comment", guild.EntryConditions.Comment), ("is_auto_approval", guild.EntryConditions.IsAutoApproval ? 1 : 0), ("policy", guild.EntryConditions.Policy));

/// <summary>
/// An empty text is left out of the edit. The level and the policy are tested with &gt;= 0 instead
/// of IfAny, so 0 is sent and -1 is left out.
/// </summary>
public class ReqGuildEdit(GuildData guild, ResponseCallback response) : GuildRequest("guild/info/update", response,
    ("name", IfAny(guild.Name)), ("board", IfAny(guild.Board)), ("award_id", IfAny(guild.Emblem)),
    ("lower_level", guild.EntryConditions.LowerLevel is >= 0 and var level ? level : null), ("is_auto_approval", guild.EntryConditions.IsAutoApproval ? 1 : 0),
    ("recruit_comment", IfAny(guild.EntryConditions.Comment)), ("policy", guild.EntryConditions.Policy is >= 0 and var policy ? policy : null),
    ("gvg_join_status", guild.GvGJoinStatus));

public class ReqGuildDissolve(ResponseCallback response) : GuildRequest("guild/dissolute", response);

/// <summary>
/// A null heir drops target_uid and leaves the request without a successor, as
/// FlowNode_ReqGuildLeave does for a member who isn't the master.
/// </summary>
public class ReqGuildLeave(string? heir, ResponseCallback response) : GuildRequest("guild/leave", response, ("target_uid", heir));

public class ReqGuildMemberKick(string uid, ResponseCallback response) : GuildRequest("guild/banish", response, ("target_uid", uid));

public class ReqGuildRequestEntry(long gid, ResponseCallback response) : GuildRequest("guild/apply/send", response, ("gid", gid));

public class ReqGuildRequestEntryApprovalOK(string uid, ResponseCallback response) : GuildRequest("guild/apply/accept", response, ("target_uid", uid));

/// <summary>
/// Takes several applicants at once and writes them as an array under the plural key, where the
/// approval above takes a single uid.
/// </summary>
public class ReqGuildRequestEntryApprovalNG(string[] uids, ResponseCallback response) : GuildRequest("guild/apply/reject", response, ("target_uids", uids));

public class ReqGuildRecommendList(ResponseCallback response) : GuildRequest("guild/recommend", response);

/// <summary>
/// Conditions that aren't set are left out. Approval has three outcomes: On sends 1, Off sends 0,
/// anything else sends no member. IfAny would lose the 0 of Off, hence the switch.
/// </summary>
public class ReqGuildSearch(GuildCommand.RecommendSearchConditions wish, ResponseCallback response) : GuildRequest("guild/search", response,
    ("search_gid", IfAny(wish.guild_id)), ("search_name", IfAny(wish.guild_name)),
    ("is_auto", wish.auto_approval switch { GuildCommand.AutoApproval.On => 1, GuildCommand.AutoApproval.Off => 0, _ => null }),
    ("lower_level", IfAny(wish.player_lv)), ("guild_level_from", IfAny(wish.guild_lv_from)), ("guild_level_to", IfAny(wish.guild_lv_to)),
    ("policy", IfAny(wish.guild_policy)), ("member_num_from", IfAny(wish.guild_member_num_from)), ("member_num_to", IfAny(wish.guild_member_num_to)),
    ("shop_lv_from", IfAny(wish.guild_shop_lv_from)), ("shop_lv_to", IfAny(wish.guild_shop_lv_to)));

/// <summary>
/// Each material shrinks to its iname and num. Every item needs its Param, because the ! checks
/// nothing at run time and a null throws here. Gold is sent even when it is 0.
/// </summary>
public class ReqGuildFacilityEnhance(string facility, List<EnhanceMaterial> materials, long gold, ResponseCallback response) : GuildRequest("guild/facility/invest", response,
    ("facility_iname", facility), ("mats", materials.ConvertAll(static material => new { material.item.Param!.iname, material.num })), ("gold", gold));

public partial class ReqGuildAttend(ReqGuildAttend.RequestParam param, ResponseCallback response) : PackedGuildRequest("guild/attend", response, ("gid", param.gid));

public partial class ReqGuildRoleBonus(ReqGuildRoleBonus.RequestParam param, ResponseCallback response) : PackedGuildRequest("guild/role/reward", response, ("gid", param.gid));

public partial class ReqGuildTrophy(ResponseCallback response) : PackedGuildRequest("guild/trophy", response);

public partial class ReqGuildTrophyReward(ReqGuildTrophyReward.RequestParam param, ResponseCallback response)
    : PackedGuildRequest("guild/trophy/reward", response, ("guild_trophies", param.guild_trophies))
{
    public class RequestParam
    {
        public RequestTrophy[] guild_trophies;
    }

    /// <summary>
    /// The field names are the JSON keys, so renaming a field changes the request.
    /// </summary>
    public class RequestTrophy
    {
        public string iname;
        public int ymd;
    }
}

public partial class ReqGuildTraining(ResponseCallback response) : PackedGuildRequest("guild_training", response);

public partial class ReqGuildTrainingReward(ResponseCallback response) : PackedGuildRequest("guild_training/reward", response);

/// <param name="unit">0 calls the unit back.</param>
public partial class ReqGuildTrainingSet(int no, long unit, ResponseCallback response) : PackedGuildRequest("guild_training/set", response, ("no", no), ("unit_iid", unit));

public partial class ReqGuildTrainingEnergyAdd(ReqGuildTrainingEnergyAdd.RequestParamDetail cost, ResponseCallback response)
    : PackedGuildRequest("guild_training/energy/add", response, ("cost", cost))
{
    public class RequestParam
    {
        public RequestParamDetail cost;
    }

    /// <summary>
    /// Written whole as the cost member, with the field names as keys. Null items would appear as
    /// "items":null, since the constructor drops nulls at the top level alone.
    /// </summary>
    public class RequestParamDetail
    {
        public int gold;
        public Json_GuildTrainingAdd[] items;
    }
}
