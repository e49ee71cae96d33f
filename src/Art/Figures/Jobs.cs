/*
 * Lists the trades as data: the item for each hand and a Dress function that puts working clothes
 * over a person's own Look. Dress returns a changed copy through with, so the Look passed in stays
 * as it was. Find fetches a trade by name.
 */
namespace Art.Figures;

/// <summary>A trade: what its people hold, and what they put on over their own clothes.</summary>
internal sealed record Job(string Name, Item Right, Item Left, Func<Look, Look> Dress)
{
    /// <summary>The word for what they work with.</summary>
    public string Tool { get; init; } = "";

    /// <summary>They don't walk, but glide on what they otherwise carry on the back.</summary>
    public bool Rides { get; init; }
}

internal static class Jobs
{
    /// <summary>
    /// Where ?? is used, as for the setter's apron and the kitelancer's scarf, the person's own
    /// colour wins; the other settings replace it, and null takes a piece off. The dockhand's
    /// sleeves take the skin colour, so the arms look bare. Each Tool is also the name of an entry
    /// in Items.Sets, so rename both together.
    /// </summary>
    public static readonly Job[] All =
    [
        new("setter", Item.Trowel, Item.None, l => l with { Apron = l.Apron ?? 0xfbf8ec, Badge = 0x3a62c0 }) { Tool = "trowel" },
        new("gatewarden", Item.Sword, Item.Shield, l => l with { Shoulders = 0xdbe4f2, Gloves = 0xdbe4f2 }) { Tool = "shield" },
        new("kitelancer", Item.Spear, Item.None, l => l with { Scarf = l.Scarf ?? 0x3f9c68,
            Back = Item.Kite }) { Tool = "spear", Rides = true },
        new("hewer", Item.Axe, Item.None, l => l with { Shoulders = 0x9a6238, Gloves = 0x6b4630,
            Belt = 0x6b4630 }) { Tool = "axe" },
        new("longeye", Item.None, Item.Bow, l => l with { Cape = 0x4f8a5a, Gloves = 0x8a5a34 }) { Tool = "bow" },
        new("lamplighter", Item.Crook, Item.None, l => l with { Scarf = null, Collar = 0xfffdf4,
            Cape = 0xf5b93a }) { Tool = "lantern" },
        new("glazier", Item.Wand, Item.None, l => l with { Scarf = null, Collar = 0x8fd8ff, Trim = 0x8fd8ff }) { Tool = "wand" },
        new("mapreader", Item.None, Item.Book, l => l with { Scarf = null, Collar = 0xf5ead0,
            Cape = 0x5a6a92 }) { Tool = "book" },
        new("nightpost", Item.Knife, Item.Knife, l => l with { Collar = null, Scarf = 0xe8452f,
            Belt = 0xe8452f }) { Tool = "knives" },
        new("bellringer", Item.Bell, Item.None, l => l with { Shoulders = 0xf2b134, Trim = 0xf2b134 }) { Tool = "bell" },
        new("sparksmith", Item.Crossbow, Item.None, l => l with { Apron = 0xffd24a, Badge = 0x8a62d6,
            Gloves = 0x7a4a2c }) { Tool = "crossbow" },
        new("dockhand", Item.Gauntlet, Item.Gauntlet, l =>
            l with { Sleeves = l.Skin, Gloves = null, Scarf = 0x2f6fc4, Belt = 0xc65a3a }) { Tool = "gauntlets" },
    ];

    /// <summary>
    /// The match is exact, including case, and an unknown name throws InvalidOperationException.
    /// </summary>
    public static Job Find(string name) => All.First(j => j.Name == name);
}
