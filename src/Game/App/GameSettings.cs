namespace VIDA;

/// <summary>What designers set for the whole game: times, colours, templates.</summary>
public partial class GameSettings : DataAsset
{
    private static GameSettings? mInstance;

    /// <summary>How the names of shops begin, by type of shop.</summary>
    public List<string> Shop_ShopIdToShopTypeConvTbl =
    [
        "Normal", "Tabi", "Kimagure", "Monozuki", "Tour", "Arena", "Multi", "AwakePiece", "Artifact", "Event", "Limited", "Guerrilla",
        "PortShop",
    ];

    public static GameSettings Instance =>
        mInstance = mInstance.OrNull() ?? Resources.Load<GameSettings>("GameSettings").OrNull() ?? new GameSettings();

    public static void Reset() => mInstance = null;
}
