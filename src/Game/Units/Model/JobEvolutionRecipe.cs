namespace VIDA;

/// <summary>A material of an evolution, as the screen lists it.</summary>
public partial class JobEvolutionRecipe
{
    public ItemParam Item;
    public RecipeItem RecipeItem;
    public int Amount;
    public int RequiredAmount;
}
