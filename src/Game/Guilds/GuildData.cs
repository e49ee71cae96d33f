/*
 * Models a guild as the server sends it, with members, facilities and entry conditions built from
 * nested rows, and supports editing it on a copy. From and Deserialize fill an instance, Clone
 * makes a partial copy, and CopyParam takes the editable fields over from another guild.
 * GuildEntryConditions is a mutable object, so it matters who holds it: SetParam makes a new one,
 * while CopyParam shares the other guild's.
 */
namespace VIDA;

/// <summary>A guild in full.</summary>
public partial class GuildData
{
    public const string EMBLEM_SHEET = "GuildEmblemImage/GuildEmblemes";

    private int mMemberCount;

    public long UniqueID { get; private set; }
    public string CreatedUid { get; private set; } = "";
    public string Name { get; set; } = "";

    /// <summary>The name of a picture, not of the emblem's record.</summary>
    public string Emblem { get; set; } = "";
    public string Board { get; set; } = "";
    public int MemberMax { get; private set; }
    public int SubMasterCountMax { get; private set; }
    /// <summary>
    /// Has no initial value. Deserialize, SetParam or CreateDefault has to set it before
    /// IsMatchConditions reads it.
    /// </summary>
    public GuildEntryConditions EntryConditions { get; set; }
    public GuildMemberData[]? Members { get; private set; }

    /// <summary>Emblems that were earned.</summary>
    public string[] HaveAwards { get; private set; } = [];
    public GuildFacilityData[]? Facilities { get; private set; }
    public long CreatedAt { get; private set; }
    public int GvGJoinStatus { get; set; } = (int)GuildManager.GvGEntry.JOIN;
    public int GvGRate { get; private set; }
    public int BoardUnread { get; private set; }

    /// <summary>
    /// The server's count wins when it is at least 1; otherwise the loaded members are counted. A
    /// count of 0 with 12 members loaded gives 12, and with none loaded 0.
    /// </summary>
    public int MemberCount => mMemberCount >= 1 ? mMemberCount : Members?.Length ?? 0;
    public GuildMemberData? GuildMaster => Members?.FirstOrDefault(static member => member.RoleId == GuildMemberData.eRole.MASTAER);

    public static GuildData From(JSON_Guild json) => MasterRows.One(json, static (GuildData guild, JSON_Guild row) => guild.Deserialize(row));

    public bool Deserialize(JSON_Guild json)
    {
        UniqueID = json.id;
        CreatedUid = json.created_uid;
        Name = json.name;
        Emblem = json.award_id;
        Board = json.board ?? "";
        (mMemberCount, MemberMax, SubMasterCountMax) = (json.count, json.max_count, json.submaster_count);
        CreatedAt = json.created_at;
        GvGJoinStatus = json.gvg_join_status;
        GvGRate = json.gvg_rate;
        BoardUnread = json.board_unread;
        // A new object rather than a refill, so a guild that shares the old one through CopyParam
        // keeps its values.
        EntryConditions = new GuildEntryConditions();
        EntryConditions.Deserialize(json.guild_subscription_condition);
        // Null stays null, which keeps "no list sent" apart from an empty list; Facilities below
        // does the same.
        Members = json.guild_member is null ? null : GuildMemberData.From(json.guild_member);
        HaveAwards = [.. json.have_awards ?? []];
        Facilities = json.facilities is null ? null : MasterRows.Each<GuildFacilityData, JSON_GuildFacilityData>(json.facilities, static (facility, row) => facility.Deserialize(row));
        return true;
    }

    /// <summary>
    /// A facility whose record wasn't found has a null Param and is passed over. Null comes back
    /// too when no facilities were sent.
    /// </summary>
    public GuildFacilityData? GetFacilityData(GuildFacilityParam.eFacilityType type) => Facilities?.FirstOrDefault(facility => facility.Param?.Type == type);

    public bool IsMatchConditions(PlayerData player) => player.CalcLevel() >= EntryConditions.LowerLevel;

    public static GuildData CreateDefault() => new()
    {
        EntryConditions = new(), Emblem = GameManager.Instance.MasterParam.GetNoConditionsGuildEmblemes().FirstOrDefault()?.Image ?? "",
    };

    /// <summary>A copy of what can be edited.</summary>
    public static GuildData Clone(GuildData? source)
    {
        var copy = CreateDefault();
        if (source is null) return copy;
        // This has to come before the comment is copied, because SetParam replaces the conditions
        // with new ones whose comment is empty. Members, Facilities and the counts are left out,
        // so MemberCount of a copy is 0.
        copy.SetParam(source.UniqueID, source.Name, source.EntryConditions);
        (copy.Emblem, copy.Board, copy.EntryConditions.Comment) = (source.Emblem, source.Board, source.EntryConditions.Comment);
        (copy.HaveAwards, copy.GvGJoinStatus) = ([.. source.HaveAwards], source.GvGJoinStatus);
        return copy;
    }

    public void SetParam(long id, string name, GuildEntryConditions conditions) => (UniqueID, Name, EntryConditions) =
        (id, name, new() { LowerLevel = conditions.LowerLevel, IsAutoApproval = conditions.IsAutoApproval, Policy = conditions.Policy });

    public void CopyParam(GuildData other)
    {
        Name = other.Name;
        Emblem = other.Emblem;
        Board = other.Board;
        // Shares the object instead of copying it: a later change to the conditions of either
        // guild shows in both.
        EntryConditions = other.EntryConditions;
    }

    /// <summary>The levels that a guild can ask of newcomers, each with its text: none, then in steps up to the highest.</summary>
    public static OrderedDictionary<int, string> CreateConditionsLvTable(int min, int step)
    {
        int cap = GameManager.Instance.MasterParam.GetPlayerLevelCap();
        OrderedDictionary<int, string> table = new() { [0] = LocalizedText.Get("sys.GUILD_ENTRY_CONDITIONS_LV0") };
        // With min 10, step 20 and a cap of 50 the keys are 0, 10, 30 and 50, as the loop stops
        // below the cap and the cap is added after it. A min below 1 starts at 1, since 0 already
        // stands for no condition, and a step below 1 counts as 1, without which the loop would
        // not end.
        for (int level = Math.Max(min, 1); level < cap; level += Math.Max(step, 1)) table[level] = LocalizedText.Get("sys.GUILDENTRY_TITLE", level);
        table[cap] = LocalizedText.Get("sys.GUILDENTRY_TITLE", cap);
        return table;
    }
}

public class GuildEntryConditions
{
    public int LowerLevel { get; set; }
    public bool IsAutoApproval { get; set; }
    public string Comment { get; set; } = "";
    public int Policy { get; set; }

    public bool Deserialize(JSON_GuildEntryCondition json)
    {
        LowerLevel = json.lower_level;
        // Any number but 0 means yes.
        IsAutoApproval = json.is_auto_approval != 0;
        Comment = json.recruit_comment ?? "";
        Policy = json.policy;
        return true;
    }
}
