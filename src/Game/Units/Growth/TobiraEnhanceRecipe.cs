namespace VIDA;

/// <summary>A material of a door's next level, as the screen lists it.</summary>
public partial class TobiraEnhanceRecipe
{
    public ItemParam Item;
    public int Amount;
    public int RequiredAmount;
    public int Index;
}
