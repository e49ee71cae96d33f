/*
 * Carries one bonus group: a rate and its units' names.
 */
namespace VIDA;

public partial class JSON_DuelBonusUnit
{
    public int rate;
    public string[] units;
}
