/*
 * Carries one guild member or applicant, with role, unit, and the times of applying, joining,
 * leaving and last login.
 */
namespace VIDA;

[Wire]
public partial class JSON_GuildMember
{
    public long gid;
    public string uid;
    public int role_id;
    public string name;
    public int lv;
    public string award_id;
    public Json_Unit units;
    public long applied_at;
    public long joined_at;
    public long leave_at;
    public long lastlogin;
}
