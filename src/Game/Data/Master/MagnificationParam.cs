/*
 * Holds attack factors under a name; Deserialize shares the row's array and throws on a null row.
 */
namespace VIDA;

/// <summary>Factors on attack.</summary>
public partial class MagnificationParam
{
    public string iname;
    public int[]? atkMagnifications;

    public void Deserialize(JSON_MagnificationParam? json)
    {
        if (json == null) throw new InvalidJSONException();
        iname = json.iname;
        atkMagnifications = json.atk;
    }
}
