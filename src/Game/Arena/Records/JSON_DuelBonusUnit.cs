/*
 * Carries one bonus rate together with the units it names.
 */
namespace VIDA;

[Wire]
public partial class JSON_DuelBonusUnit
{
    public int rate;
    public string[] units;
}
