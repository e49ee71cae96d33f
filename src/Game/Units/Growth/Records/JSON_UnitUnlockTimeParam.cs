/*
 * Holds a named period whose two ends are given as text.
 */
namespace VIDA;

[Wire]
public partial class JSON_UnitUnlockTimeParam
{
    public string iname;
    public string name;
    public string begin_at;
    public string end_at;
}
