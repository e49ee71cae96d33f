/*
 * Adds one value, kept as text, to the fields of JSON_ArenaResult.
 */
namespace VIDA;

[Wire]
public partial class JSON_ArenaWinResult : JSON_ArenaResult
{
    public string scale;
}
