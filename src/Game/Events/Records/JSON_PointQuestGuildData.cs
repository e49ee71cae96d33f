/*
 * Wire record naming a guild by number and name only.
 */
namespace VIDA;

[Wire]
public partial class JSON_PointQuestGuildData
{
    public int id;
    [Words(OrTyped = true)] public string name;
}
