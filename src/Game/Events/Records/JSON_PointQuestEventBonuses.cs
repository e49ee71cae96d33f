/*
 * Wire record of one bonus: a type, a name and a rate.
 */
namespace VIDA;

[Wire]
public partial class JSON_PointQuestEventBonuses
{
    public int type;
    public string iname;
    public int rate;
}
