/*
 * Picks the arm and hand values of a resting pose from what a look holds. Of settles the right
 * hand first, starting from Blade, Staff or Heavy, and then lets the left-hand item replace Left
 * and LeftItem alone. An axe with a shield thus gives Right (52, -22, .62) from Heavy and Left
 * (44, -26, .72).
 */
using Art.Figures;
namespace Art.Motion;

/// <summary>How a figure holds its things when it is not using them. Chosen so that they stand free of the body, seen from the battle camera.</summary>
internal static class Carry
{
    /// <summary>
    /// Staff and Heavy are copied from this, and static fields are set in the order in which they
    /// are written, so it must stay above them.
    /// </summary>
    private static readonly Pose Blade = new()
    {
        Right = new(58, -34, .74f), RightItem = new(72, 52, 0),
        Left = new(48, -52, .86f), LeftItem = new(40, 40, 0)
    };
    private static readonly Pose Staff = Blade with { Right = new(66, -26, .80f), RightItem = new(40, 82, 0) };
    private static readonly Pose Heavy = Blade with { Right = new(52, -22, .62f), RightItem = new(112, 48, 0) };

    public static Pose Of(Look look)
    {
        var pose = look.Right switch
        {
            Item.Spear or Item.Broom or Item.Crook => Staff,
            Item.Axe or Item.Bell or Item.Hatchet => Heavy,
            Item.Wand => Blade with { RightItem = new(48, 62, 0) },
            Item.Gauntlet => Blade with
            {
                Right = new(42, -22, .66f),
                RightItem = new(0, 30, 0),
                Left = new(36, -14, .72f),
                LeftItem = new(0, 30, 0)
            },
            Item.Crossbow => Blade with { Right = new(30, -30, .66f), RightItem = new(-38, 12, 0) },
            Item.None => Blade with { Right = new(42, -55, .86f), RightItem = new(30, 20, 0) },
            _ => Blade,
        };
        // An item not listed here keeps the left arm of the first switch, such as the one Gauntlet
        // sets.
        return look.Left switch
        {
            Item.Bow => pose with { Left = new(80, -22, .84f), LeftItem = new(-20, 76, 0) },
            Item.Shield or Item.Roundel => pose with { Left = new(44, -26, .72f), LeftItem = new(0, 88, 0) },
            Item.Book or Item.Ledger => pose with { Left = new(34, -20, .66f), LeftItem = new(170, 76, 0) },
            Item.Knife => pose with { Left = new(58, -34, .74f), LeftItem = new(72, 52, 0) },
            _ => pose,
        };
    }
}
