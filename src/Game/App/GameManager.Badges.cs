namespace VIDA;

public partial class GameManager
{
    /// <summary>Marks on the home screen that something waits.</summary>
    [Flags]
    public enum BadgeTypes
    {
        Unit = 1,
        UnitUnlock = 2,
        GoldGacha = 4,
        RareGacha = 8,
        DailyMission = 16,
        Arena = 32,
        Multiplay = 64,
        Friend = 128,
        GiftBox = 256,
        ItemEquipment = 512,
        Bundles = 1024,
        FreeGemsOfferwall = 2048,
        EventBoard = 4096,
        All = -1,
    }

    private BadgeTypes mRequestedBadges;

    /// <summary>Has the marks counted again, soon.</summary>
    public void RequestUpdateBadges(BadgeTypes type) => mRequestedBadges |= type;
}
