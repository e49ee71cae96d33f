using static VIDA.Network;

namespace VIDA;

/// <summary>What the request nodes of all shops have in common.</summary>
public abstract class ShopNode<TAnswer> : RequestNode<TAnswer> where TAnswer : class, new()
{
    public const int PIN_OUT_PORTSHOP_GUILD_NOTJOINED = 131;

    private const string ErrorWindowPath = "e/UI/NetworkErrorWindowEx";

    /// <summary>False if the shop has closed, or has other goods, since the player was asked. Then the node ends with an output that shows them.</summary>
    protected bool IsStillAsked(int changed) => this.Get<ShopShelves>()?.Question?.Holds(() => Finish(changed)) ?? true;

    /// <summary>Says that the shop has closed, over everything.</summary>
    public void OnPeriod()
    {
        if (!IsImmediateMode && Resources.Load<GameObject>(ErrorWindowPath) is { } template)
            Objects.Copy(template).Get<NetworkErrorWindowEx>()!.Body = ErrMsg ?? "";
        Leave(11)();
    }

    /// <summary>Lets a fixed shop's goods take an answer, and keeps them.</summary>
    protected static bool Keep(EShopType type, Func<ShopData, bool> apply)
    {
        var shop = Player.GetShopData(type) ?? new ShopData();
        if (!apply(shop)) return false;
        Player.SetShopData(type, shop);
        return true;
    }
}
