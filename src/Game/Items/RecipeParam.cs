/*
 * Turns a raw recipe row, with its five numbered material slots, into a cost and a compact list of
 * materials.
 */
namespace VIDA;

/// <summary>How an item, or a step of a unit's rarity, is made from items.</summary>
public partial class RecipeParam
{
    public string iname;
    public int cost;
    public RecipeItem[]? items;

    public bool Deserialize(JSON_RecipeParam? json)
    {
        if (json == null) return false;
        iname = json.iname;
        cost = json.cost;
        (string Name, int Count)[] materials =
            [(json.mat1, json.num1), (json.mat2, json.num2), (json.mat3, json.num3), (json.mat4, json.num4), (json.mat5, json.num5)];
        // Stops at the first empty name: with mat1, mat2 and mat4 filled, two materials are kept
        // and mat4 is dropped.
        RecipeItem[] found =
            [.. materials.TakeWhile(m => !string.IsNullOrEmpty(m.Name)).Select(m => new RecipeItem { iname = m.Name, num = m.Count })];
        // A row without materials leaves items as it was, null on a new object, so callers must
        // allow for null.
        if (found.Length > 0) items = found;
        return true;
    }
}
