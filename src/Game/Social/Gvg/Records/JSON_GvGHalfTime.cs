/*
 * Carries one half-time entry as plain data: points, gid and name.
 */
namespace VIDA;

public partial class JSON_GvGHalfTime
{
    public int point;
    public int gid;
    public string name;
}
