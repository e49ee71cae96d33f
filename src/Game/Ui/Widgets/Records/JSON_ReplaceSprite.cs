/*
 * Carries one row for ReplaceSprite.Deserialize, which refuses it without periods.
 */
namespace VIDA;

[Wire]
public partial class JSON_ReplaceSprite
{
    public string iname;
    public JSON_ReplacePeriod[] periods;
}
