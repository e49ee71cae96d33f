namespace VIDA;

/// <summary>A member of a guild, or somebody who asks to be one.</summary>
public partial class GuildMemberData
{
    public enum eRole
    {
        NONE = 0,
        MASTAER = 1,
        MEMBER = 2,
        SUB_MASTAER = 3,
    }

    public long Gid { get; private set; }
    public string Uid { get; private set; }
    public eRole RoleId { get; private set; }
    public string Name { get; private set; }
    public int Level { get; private set; }
    public string Award { get; private set; }

    /// <summary>Who leads the member's party.</summary>
    public UnitData Unit { get; private set; }
    public long AppliedAt { get; private set; }
    public long JoinedAt { get; private set; }
    public long LeaveAt { get; private set; }
    public long LastLogin { get; private set; }

    /// <summary>Members know each other by their public ids. That of the device is half of a key, and stays there.</summary>
    public bool IsSelf => Uid == GameManager.Instance.Player.FUID;

    public static GuildMemberData[] From(JSON_GuildMember[]? json) => MasterRows.Each<GuildMemberData, JSON_GuildMember>(json, static (member, row) => member.Deserialize(row));

    public bool Deserialize(JSON_GuildMember json)
    {
        Gid = json.gid;
        Uid = json.uid;
        RoleId = (eRole)json.role_id;
        Name = json.name;
        Level = json.lv;
        Award = json.award_id;
        AppliedAt = json.applied_at;
        JoinedAt = json.joined_at;
        LeaveAt = json.leave_at;
        LastLogin = json.lastlogin;
        Unit = new UnitData();
        Unit.Deserialize(json.units);
        return true;
    }

    public void BindTo(GameObject o)
    {
        DataSource.Bind(o, this);
        DataSource.Bind(o, Unit);
    }
}

/// <summary>Whether the member of a row has called in today.</summary>
public class BindViewGuildMemberData
{
    public GuildManager.GuildAttendStatus AttendStatus { get; private set; }

    public void SetAttendStatus(GuildManager.GuildAttendStatus status) => AttendStatus = status;
}
