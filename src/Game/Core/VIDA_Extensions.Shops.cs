namespace VIDA;

public static partial class VIDA_Extensions
{
    /// <summary>The feature that opens a shop.</summary>
    public static UnlockTargets ToUnlockTargets(this EShopType type) => type switch
    {
        EShopType.Normal => UnlockTargets.Shop,
        EShopType.Tabi => UnlockTargets.ShopTabi,
        EShopType.Kimagure => UnlockTargets.ShopKimagure,
        EShopType.Monozuki => UnlockTargets.ShopMonozuki,
        EShopType.Tour => UnlockTargets.Tour,
        EShopType.Arena => UnlockTargets.Arena,
        EShopType.Multi => UnlockTargets.MultiPlay,
        EShopType.AwakePiece => UnlockTargets.ShopAwakePiece,
        EShopType.Artifact => UnlockTargets.Artifact,
        EShopType.Event => UnlockTargets.EventShop,
        EShopType.Limited => UnlockTargets.LimitedShop,
        EShopType.Port => UnlockTargets.Guild,
        _ => 0,
    };
}
