namespace VIDA;

/// <summary>A tab that shines while its kind of shop is the open one.</summary>
public class ShopTab : Component, IGameParameter
{
    public EShopType Type;
    public GameObject? Highlight;

    public void UpdateValue() => GameUtility.SetGameObjectActive(Highlight, GlobalVars.ShopType == Type);
}
