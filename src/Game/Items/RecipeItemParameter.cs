namespace VIDA;

/// <summary>A material of a recipe, as a screen shows it.</summary>
public partial class RecipeItemParameter
{
    public ItemParam Item;
    public RecipeItem RecipeItem;
    public int Amount;
    public int RequiredAmount;
}
