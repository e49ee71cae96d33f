namespace VIDA;

/// <summary>A material of a recipe.</summary>
public partial class RecipeItem
{
    public string iname;
    public int num;
}
