using Badge = VIDA.GameManager.BadgeTypes;

namespace Content.Home;

/// <summary>The buttons at home that lead to a room, or open a window over the town.</summary>
internal static partial class Doors
{
    private const float RowWidth = 844, WidestDoor = 124, DoorPicture = 70, DoorGap = 10, EdgeStep = 82, EdgeHeight = 504;

    // Along the bottom or in one of the halls there, by their place from the left.
    private static readonly Door[] Row =
    [
        new(30, "Summon", Sign.Kiln) { Room = Summons.KilnRoom.Name, Feature = BlockedFeatures.SUMMON, Waits = [Waiting.Summons] },
        new(20, "Guild", Sign.Guild) { Room = Guilds.GuildRoom.Name, Beyond = [Guilds.RaidRoom.Name, Guilds.WarRoom.Name], Waits = [Waiting.Guild], Dress = Guilds.GuildRoom.DressDoor, Hall = Hall.Company, Needs = UnlockTargets.Guild, Picture = "Portraits/harken", About = "A yard of your own, and friends to fill it." },
        new(10, "Shop", Sign.Shop) { Room = Shops.MarketRoom.Name, Feature = BlockedFeatures.SHOP, Hall = Hall.Market, Needs = UnlockTargets.Shop, Dress = Shops.MarketRoom.DressDoor, Picture = "ItemIcon/it_soup", About = "Tansy’s shelves, traders and token stalls." },
        new(20, "Bazaar", Sign.Flag) { Window = Shops.Shops.Bazaar, Hall = Hall.Market, Needs = UnlockTargets.LimitedShop, Picture = "ItemIcon/it_goldtooth", About = "This month’s barge of bargains." },
        new(61, "Arena", Sign.Sword)
        {
            Room = Arena.ArenaRoom.Name, Feature = BlockedFeatures.ARENA, Hall = Hall.Contests, Needs = UnlockTargets.Arena, Unplayed = Badge.Arena, Picture = "Portraits/harken", About = "Beat a crew and take its place.",
            Dress = Arena.Stands.MarkPay<ArenaIcon>,
        },
        new(62, "Duels", Sign.Shield) { Room = Arena.DuelRoom.Name, Hall = Hall.Contests, Needs = UnlockTargets.Arena, Picture = "Portraits/elspeth", About = "Five a day, by appointment. Points last a month.", Dress = Arena.Stands.MarkPay<DuelRewardBadge> },
        new(25, "Fair", Sign.Gift) { Room = Summons.Fair.Name, Hall = Hall.Market, Picture = "ItemIcon/it_coin_event", About = "A lucky dip and a game of cards.", Waits = [Waiting.Cards] },
        new(28, "Glaze stall", Sign.Shine) { Window = Shops.ShardStall.Screen, Hall = Hall.Market, Needs = UnlockTargets.ShopAwakePiece, Picture = "ItemIcon/it_shard_all", About = "Glaze tokens for shards of your crew." },
        new(30, "Gem shop", Sign.Spark) { Window = Store.GemShop.Screen, Hall = Hall.Market, Dress = Store.StoreExtras.DressDoor, Picture = "ItemIcon/it_gem", About = "Gems, for buttons. Each month brings new ones, free.", Waits = [Waiting.GemShop] },
        new(65, "Expeditions", Sign.Boot)
        {
            Room = Expeditions.ExpeditionRoom.Name, Hall = Hall.Ventures, Picture = "Portraits/linya", About = "Send four of the crew to look around.", Needs = UnlockTargets.Adventure,
            Waits = [Waiting.Expedition], Dress = Expeditions.ExpeditionRoom.DressDoor,
        },
        new(55, "Versus", Sign.Sword) { Room = Multiplayer.VersusHall.Name, Hall = Hall.Contests, Needs = UnlockTargets.MultiVS, Picture = "Portraits/zahri", About = "Three against three, turn by turn.", Dress = Multiplayer.CoopBoard.Tells(QuestLobbyNews.QuestLobbyCategory.draft) },
        new(60, "Ranked", Sign.Crown) { Room = Multiplayer.RankedHall.Name, Feature = BlockedFeatures.RANK_MATCH, Hall = Hall.Contests, Needs = UnlockTargets.RankMatch, Picture = "Portraits/sabet", About = "The same for points, with a new season each month.", Waits = [Waiting.Ranked] },
        new(50, "Together", Sign.Party) { Room = Multiplayer.CoopBoard.Name, Feature = BlockedFeatures.MULTIPLAY, Hall = Hall.Contests, Needs = UnlockTargets.MultiPlay, Unplayed = Badge.Multiplay, Picture = "Portraits/pell", About = "One quest, several crews.", Dress = Multiplayer.CoopBoard.Tells(QuestLobbyNews.QuestLobbyCategory.multi) },
        new(52, "Crew tower", Sign.Tower) { Room = Towers.CrewTowerRoom.Name, Feature = BlockedFeatures.MULTIPLAY, Hall = Hall.Contests, Needs = UnlockTargets.Tower, Picture = "Portraits/bramm", About = "Up the back stairs, two units from each crew." },
        new(70, "Invitations", Sign.Heart)
        {
            Window = Multiplayer.Invitations.Received, Hall = Hall.Contests, Needs = UnlockTargets.MultiPlay, Dress = Multiplayer.Invitations.MarkDoor, Picture = "ItemIcon/it_su_invitation", About = "Friends who wait for you in a room.",
        },
        new(10, "Units", Sign.Unit) { Room = "UnitList", Grows = Badge.Unit | Badge.UnitUnlock },
        new(1, "Event quests", Sign.Spark) { Room = Quests.EventRoom.Name, Hall = Hall.Ventures, Needs = UnlockTargets.EventQuest, Picture = "Portraits/suzu", About = "Something else every day." },
        new(9, "The hunt", Sign.Target) { Room = Raids.HuntRoom.Name, Hall = Hall.Ventures, Needs = UnlockTargets.Raid, Dress = Raids.HuntRoom.MarkDoor, Picture = "Portraits/thistlehog", About = "Bosses to hunt with friends." },
        new(9, "World raid", Sign.Burst) { Room = Raids.WorldRaidRoom.Name, Hall = Hall.Ventures, Needs = UnlockTargets.WorldRaid, Dress = Raids.WorldRaidRoom.MarkDoor, Picture = "Portraits/kilnback", About = "Too big for any one crew." },
        new(8, "Tower", Sign.Tower) { Room = Towers.TowerRoom.Name, Feature = BlockedFeatures.TOWER, Hall = Hall.Ventures, Needs = UnlockTargets.TowerQuest, Picture = "Portraits/gongbeetle", About = "Fifteen floors, and wounds last." },
        new(6, "Sagas", Sign.Flag) { Room = Events.SagaRooms.Advance, Period = TownQuestPeriodLock.PeriodlockTargets.Advance, Hall = Hall.Ventures, Needs = UnlockTargets.EventQuest, Picture = "Portraits/hothead", About = "A trail, and a boss at its end." },
        new(7, "The old days", Sign.Crown) { Room = Events.SagaRooms.Genesis, Period = TownQuestPeriodLock.PeriodlockTargets.Genesis, Hall = Hall.Ventures, Needs = UnlockTargets.EventQuest, Picture = "Portraits/oldgrout", About = "How the world was laid." },
        new(8, "The tally", Sign.Check) { Room = Events.SagaRooms.Points, Hall = Hall.Ventures, Needs = UnlockTargets.PointEvent, Waits = [Waiting.Points], Picture = "Portraits/noonbeetle", About = "Win with style, for points." },
        new(9, "Ordeals", Sign.Sword) { Room = Events.SagaRooms.Ordeals, Hall = Hall.Ventures, Needs = UnlockTargets.Ordeal, Picture = "Portraits/stickler", About = "Too much for one party." },
        new(20, "Notice board", Sign.Mission) { Room = Events.BoardRoom.Name, Hall = Hall.Ventures, Waits = [Waiting.Board], Picture = "Portraits/wick", About = "Goals for the days ahead." },
        new(21, "The story so far", Sign.Book) { Room = Quests.ReplayRoom.Name, Hall = Hall.Ventures, Picture = "Portraits/orin", About = "Watch a scene again." },
        new(5, "Tales", Sign.Heart) { Room = Quests.TaleRoom.Name, Hall = Hall.Ventures, Needs = UnlockTargets.CharacterQuest, Picture = "Portraits/quill", About = "The crew’s own stories." },
        new(20, "Friends", Sign.Heart) { Room = Friends.InnRoom.Name, Hall = Hall.Company, Waits = [Waiting.Friends], Picture = "Portraits/colm", About = "Meet them at the inn, swap presents and lend your units." },
        new(30, "Bonds", Sign.Link) { Room = Units.BondRoom.Name, Hall = Hall.Company, Dress = Units.BondRoom.DressDoor, Picture = "Portraits/renn", About = "Friends who make each other stronger." },
        new(10, "Forge", Sign.Anvil) { Room = Artifacts.Forge.Name, Hall = Hall.Workshop, Needs = UnlockTargets.Artifact, Picture = "ArtiIcon/af_second_trowel", About = "Make artifacts and level them up." },
        new(20, "Runes", Sign.Link) { Room = Runes.RuneRoom.Name, Hall = Hall.Workshop, Needs = UnlockTargets.Rune, Picture = "ItemIcon/it_rune_ember_1", About = "Six stones for each of the crew." },
        new(30, "Cards", Sign.Star) { Room = Cards.CardRoom.Name, Hall = Hall.Workshop, Needs = UnlockTargets.ConceptCard, Picture = "ConceptCardIcon/cc_noon", About = "Pictures that do their keeper good." },
        new(40, "Polish", Sign.Spark) { Room = Units.PolishRoom.Name, Hall = Hall.Workshop, Needs = UnlockTargets.EnhanceEquip, Picture = "ItemIcon/it_polish", About = "Make what the crew wears shine." },
        new(90, "Gallery", Sign.Book) { Room = Collection.Room, Hall = Hall.Workshop, Picture = "ItemIcon/it_memoir", About = "Everything you have ever held." },
    ];

    // Down the right edge, by their place from the top.
    private static readonly Door[] Edge =
    [
        new(10, "Letterbox", Sign.Mail) { Window = Mail.Mailbox.Screen, Waits = [Waiting.Letters] },
        new(30, "Presents", Sign.Gift) { Window = Mail.Presents.Month, Waits = [Waiting.Presents] },
        new(40, "Bag", Sign.Bag) { Window = Items.Bag.Screen },
        new(20, "Missions", Sign.Mission) { Room = "Missions", Waits = [Waiting.Missions] },
        new(50, "Map", Sign.Flag) { Window = World.Screen, Dress = static door => door.InParents<HomeStatus>(inactive: true)!.NewPart = Ui.New(door).GameObject },
        new(60, "Options", Sign.Gear) { Window = Options.Screen },
    ];

    /// <summary>Rooms that the server can close, by whatever way the player comes.</summary>
    public static IEnumerable<HomeWindow.ClosingScene> Closing =>
        Row.Where(static door => door.Room != "" && door.Feature is not null).Select(static door => new HomeWindow.ClosingScene { Name = door.Room, Feature = door.Feature!.Value });

    /// <summary>Rooms whose doors are locked at first. Newspaper, missions and notice board lead there too, and find them locked as well.</summary>
    public static IEnumerable<HomeWindow.LockedScene> Locked => Row.Where(static door => door.Room != "" && door.Needs is not null)
        .SelectMany(static door => door.Beyond.Prepend(door.Room).Select(room => new HomeWindow.LockedScene { Name = room, Needs = door.Needs!.Value }));

    public static void AddTo(GameObject canvas, GameObject menu)
    {
        Door[] row = [.. Row.Where(static door => door.Hall is null).Concat(HallDoors).OrderBy(static door => door.Place)];
        float width = Math.Min(WidestDoor, (RowWidth + DoorGap) / row.Length - DoorGap), step = Math.Min(EdgeStep, EdgeHeight / Edge.Length);
        foreach (var (i, door) in row.Index())
        {
            var button = Tile(canvas, canvas, door, ButtonKind.Cobalt).Place(Align.LowerLeft, 24 + i * (width + DoorGap), 20, width, 110);
            Ui.Icon(button, door.Sign, 44).Place(Align.UpperCenter, 0, -14, 44, 44);
            var name = Ui.Text(button, door.Name, TextLook.Heading, Align.MiddleCenter).Place(Align.LowerCenter, 0, 16, width, 30);
            (name.Wrap, name.Row) = (false, canvas.Transform);
            Mark(button, door);
        }
        foreach (var (i, door) in Edge.OrderBy(static door => door.Place).Index())
        {
            var button = Tile(canvas, canvas, door, ButtonKind.Plain).Place(Align.UpperRight, -26, -84 - i * step, 78, step - 8);
            Ui.Icon(button, door.Sign, 30).Place(Align.UpperCenter, 0, -(step - 66) / 2, 30, 30);
            Ui.Text(button, door.Name, TextLook.Small, Align.MiddleCenter).Place(Align.LowerCenter, 0, 11, 76, 20).Color = Skin.Ink;
            Mark(button, door);
        }
        foreach (var hall in Row.Where(static door => door.Hall is not null).GroupBy(static door => door.Hall!.Value)) AddHall(canvas, menu, hall.Key, [.. hall]);
    }

    /// <summary>Hears a button that leads somewhere from the town, also if it is pressed while the town still asks its server.</summary>
    public static FlowNode_ButtonEvent Doorbell(this EngineObject on, string opening)
    {
        var way = on.Event(opening);
        way.IsDoor = true;
        return way;
    }

    private static VIDA_Button Tile(GameObject canvas, EngineObject parent, Door door, ButtonKind kind)
    {
        var button = Ui.Button(parent, "", kind).Named(door.Name).Click(door.Opening);
        button.Face!.GameObject.Get<RowLayout>()!.Enabled = false;
        if (door.Window is not { } window) return button;
        var node = canvas.Node<FlowNode_GUI>(static n => n.Modal = true);
        // Whatever happened in there may show on the plate, the purse and the badges.
        canvas.Doorbell(door.Opening).Link(node, "Create").Link("Destroyed", canvas.Updates(), "Update")
            .Link(canvas.Node<FlowNode_UpdateBadge>(static n => n.type = Badge.All));
        node.GoesBy(window, "Closed");
        return button;
    }

    /// <summary>Has a red sign show while one of these things waits: a present, or a number where it can be taken at once.</summary>
    public static void Tells(VIDA_Button door, Waiting[] things, bool atOnce = false)
    {
        var sign = door.GameObject.Add<WaitingSign>();
        sign.For = things;
        if (atOnce) sign.Sign = (sign.Number = Ui.Badge(door)).Transform.Parent!.GameObject;
        else sign.Sign = Ui.WaitsInside(door);
    }

    /// <summary>Has a sign show by itself while one of these marks holds.</summary>
    private static void Appears(GameObject sign, Badge marks)
    {
        sign.SetActive(true);
        sign.Add<CanvasGroup>().Alpha = 0;
        sign.Add<BadgeValidator>().BadgeType = marks;
    }

    private static void Mark(VIDA_Button button, Door door)
    {
        door.Dress?.Invoke(button);
        if (door.Waits is not []) Tells(button, door.Waits, atOnce: Edge.Contains(door));
        if (door.Grows != 0) Appears(Ui.Grows(button).Transform.Place(Align.UpperRight, 6, 3, 0, 30).GameObject, door.Grows);
        if (door.Unplayed != 0) Appears(Ui.Tag(button, Align.UpperRight, -12, -16, "Not yet today").GameObject, door.Unplayed);
        if (door.Feature is { } repaired) button.ClosesWith(repaired);
        if (door.Needs is not { } feature) return;
        var gate = button.GameObject.Add<TownquestLock>();
        var shut = Shut(button, out var level);
        (gate.Condition, gate.ShowLocked, gate.ShowUnlocked) = (feature, shut, Ground.InnerOf(button).Find(Multiplayer.CoopBoard.News)?.GameObject);
        if (door.Period is { } target)
        {
            var period = button.GameObject.Add<TownQuestPeriodLock>();
            (period.Target, period.LockObject) = (target, Shut(button, out _));
            var needs = shut.Add<LevelLock>(); // the gate would also write there that an event is over, which doesn't fit
            (needs.Condition, needs.ConditionText, needs.ToggleInteractable) = (feature, level, false);
        }
        else gate.ConditionText = level;

        // The first time after that, the player sees it springing open.
        gate.UnlockAnimationOnStart = true;
        var opening = Ui.Icon(button, Sign.Lock, 24).Place(Align.MiddleLeft, 35, 3, 24, 24).Hidden();
        opening.GameObject.Add<CanvasGroup>();
        gate.UnlockAnimator = opening.Plays(new MotionGraph().State("shut", new MotionClip().Fade(1, 1, 0))
            .State("opening", new MotionClip().Fade(1, 0, 0.3f, begin: 0.25f).Zoom(1, 2.2f, 0.3f, begin: 0.25f)).State("opened", new MotionClip().Fade(0, 0, 0))
            .Go("opening", "open", true, from: "shut").Then("opening", "opened")).Get<Animator>();

        // On the door's picture, since the name beside it may be long.
        static GameObject Shut(EngineObject on, out Label level)
        {
            var strip = Ui.Image(on, Skin.Piece("portrait_level")).Named("Shut").Place(Align.MiddleLeft, 12, 3, DoorPicture, DoorPicture).Hidden();
            Ground.SetDark(strip, true);
            var line = Ui.Line(strip, 3, Align.MiddleCenter).Place(Align.LowerCenter, 0, 2, DoorPicture, 18);
            Ui.Icon(line, Sign.Lock, 14).Color = Color.White;
            level = Ui.Text(line, "", TextLook.Number);
            (level.Size, level.Wrap) = (15, false);
            return strip.GameObject;
        }
    }

    private sealed record Door(int Place, string Name, Sign Sign)
    {
        /// <summary>The scene behind it, one of <see cref="Rooms"/>.</summary>
        public string Room { get; init; } = "";

        /// <summary>Scenes that the player reaches through that one.</summary>
        public string[] Beyond { get; init; } = [];

        /// <summary>Or the window that it opens, which closes by its exit "Closed".</summary>
        public Func<GameObject>? Window { get; init; }

        /// <summary>What may wait behind it. The hall's button tells of that, too.</summary>
        public Waiting[] Waits { get; init; } = [];

        /// <summary>A member of the story's party would be clearly better with what lies in the bag, or somebody could join.</summary>
        public Badge Grows { get; init; }

        /// <summary>Nobody was there today. Only the door itself says so, in words.</summary>
        public Badge Unplayed { get; init; }

        /// <summary>Adds whatever else its own button shows.</summary>
        public Action<VIDA_Button>? Dress { get; init; }

        /// <summary>It stands in a hall, with a few words on what lies behind it.</summary>
        public Hall? Hall { get; init; }

        public string About { get; init; } = "";

        /// <summary>Who or what one finds there.</summary>
        public string Picture { get; init; } = "";

        /// <summary>The event that its button raises.</summary>
        public string Opening => Room != "" ? Rooms.Way(Room) : "HOME_" + Name.ToUpperInvariant();

        /// <summary>It is shut while this event isn't on.</summary>
        public TownQuestPeriodLock.PeriodlockTargets? Period { get; init; }

        /// <summary>It is closed while the server has this switched off.</summary>
        public BlockedFeatures? Feature { get; init; }

        /// <summary>It stays locked until the player has this feature.</summary>
        public UnlockTargets? Needs { get; init; }
    }
}
