namespace Art.Figures;

internal enum Element { None, Fire, Water, Wind, Thunder, Shine, Dark }
internal enum Cut { Spiky, Short, Bob, Long, Pony, Twin, Crown, Braids, Cloud, Bald }
internal enum Fringe { None, Wild, Parted, Swept, Blunt }
internal enum Mood { Smile, Grin, Dry, Stern, Shy, Wink, Closed, Bold }
internal enum Hem { Tunic, Coat, Dress, Robe }
internal enum Hat { None, Cap, Hood, Witch, Turban, Bobble, Band, Goggles, Ribbon }
internal enum Beard { None, Full, Moustache }
internal enum Item
{
    None, Trowel, Sword, Sabre, Knife, Bell, Axe, Hatchet, Bow, Crook, Wand, Spear, Broom, Crossbow, Gauntlet,
    Book, Ledger, Shield, Roundel, Kite
}

/// <summary>One row of the cast: everything that tells one figure from another. Colours are 0xRRGGBB; none means the piece is left out.</summary>
internal record Look(string Name)
{
    public Element Element { get; init; }

    /// <summary>The jobs a person can take, the first one first; none for those without a trade.</summary>
    public string[] Jobs { get; init; } = [];

    /// <summary>What the person's files are called.</summary>
    public string Id => Name[(Name.LastIndexOf(' ') + 1)..].ToLowerInvariant();

    /// <summary>The person in the clothes and with the weapon of each job. The first job is in the looks themselves.</summary>
    public IEnumerable<(string Job, Look Look)> Dressed => Jobs.Length == 0 ? [("none", this)]
        : Jobs.Select((job, i) => (job, i == 0 ? this : As(job)));

    /// <summary>Clothes for a holiday, which are worn whatever the job.</summary>
    public Func<Look, Look>? FairDay { get; init; }

    /// <summary>The person in each set of clothes that belongs to no job.</summary>
    public IEnumerable<(string Name, Look Look)> Costumes => FairDay is null ? [] : [("fair", FairDay(this))];

    private Look As(string name)
    {
        var job = Figures.Jobs.Find(name);
        return job.Dress(this with { Right = job.Right, Left = job.Left, Back = Item.None });
    }

    // Stature, as factors of the common body
    public float Tall { get; init; } = 1;
    public float Wide { get; init; } = 1;

    // Head
    public uint Skin { get; init; } = 0xffdfc6;
    public Cut Cut { get; init; }
    public Fringe Fringe { get; init; }
    public uint Hair { get; init; } = 0x8a5a34;
    public uint? Brow { get; init; }
    public uint Ribbon { get; init; } = 0xffc53d;
    public Hat Hat { get; init; }
    public uint HatColor { get; init; }
    public uint HatTrim { get; init; }
    public uint? Feather { get; init; }
    public Beard Beard { get; init; }

    // Face
    public Mood Mood { get; init; }
    public uint Eyes { get; init; } = 0x2f6fd0;
    public bool Lashes { get; init; }
    public bool Freckles { get; init; }
    public bool Scar { get; init; }
    public bool Monocle { get; init; }

    // Clothes
    public Hem Hem { get; init; }
    public uint Coat { get; init; }
    public uint? Sleeves { get; init; }
    public uint Trim { get; init; } = 0xffc53d;
    public uint? Apron { get; init; }
    public uint Badge { get; init; } = 0xffc53d;
    public uint? Scarf { get; init; }
    public uint? Collar { get; init; }
    public uint? Cape { get; init; }
    public uint? Shoulders { get; init; }
    public uint Belt { get; init; } = 0x8a5a34;
    public uint Legs { get; init; } = 0x4a4a66;
    public uint Boots { get; init; } = 0x7a4a2c;
    public uint? Gloves { get; init; }

    // Hands and back
    public Item Right { get; init; }
    public Item Left { get; init; }
    public Item Back { get; init; }
    public uint Gem { get; init; } = 0xffb43a;

    /// <summary>The same as one of the <see cref="Items.Sets"/>, if it isn't the tool of the first job.</summary>
    public string Tool { get; init; } = "";
}
