namespace Content.Home;

/// <summary>The scenes that the player goes to from home. One is there at a time, beside the menu scene.</summary>
internal static class Rooms
{
    private const int HomePin = 99, FirstPin = 100;

    /// <summary>The event that leads back to the town.</summary>
    public const string Return = "HOME_RETURN";

    /// <summary>The event that clears a room away, wherever the player goes.</summary>
    public const string Leaving = "UNLOAD_MENU";

    /// <summary>The event that opens the room anew in which the player is.</summary>
    public const string Anew = "HOME_ANEW";

    // Each with the points of return from a battle that lead to it.
    private static readonly Room[] All =
    [
        new("QuestList", RestorePoints.QuestList),
        new(Summons.KilnRoom.Name),
        new(Summons.Fair.Name),
        new(Cards.CardRoom.Name),
        new("UnitList", RestorePoints.UnitKyouka, RestorePoints.UnitKakera, RestorePoints.UnitEvolution, RestorePoints.UnitUnlock,
            RestorePoints.UnlockTobira, RestorePoints.EnhanceTobira, RestorePoints.UnitRentalQuest, RestorePoints.UnitCharacterQuest),
        new(Units.BondRoom.Name, RestorePoints.Bond),
        new(Units.PolishRoom.Name),
        new(Collection.Room),
        new(Expeditions.ExpeditionRoom.Name, RestorePoints.Adventure),
        new(Guilds.GuildRoom.Name),
        new(Guilds.RaidRoom.Name, RestorePoints.GuildRaid),
        new(Guilds.WarRoom.Name, RestorePoints.GVG),
        new(JukeBox.Room, RestorePoints.JukeBox),
        new(Missions.MissionRoom.Name, RestorePoints.BeginnerTop),
        new(Multiplayer.VersusHall.Name, RestorePoints.Versus),
        new(Multiplayer.RankedHall.Name, RestorePoints.RankMatch),
        new(Multiplayer.CoopBoard.Name, RestorePoints.MP),
        new(Shops.MarketRoom.Name, RestorePoints.Shop),
        new(Quests.EventRoom.Name, RestorePoints.EventQuestList),
        new(Quests.TaleRoom.Name, RestorePoints.CharacterQuestList),
        new(Quests.BookmarkRoom.Name),
        new(Arena.ArenaRoom.Name, RestorePoints.Arena),
        new(Arena.DuelRoom.Name, RestorePoints.Duel),
        new(Friends.InnRoom.Name),
        new(Artifacts.Forge.Name),
        new(Runes.RuneRoom.Name, RestorePoints.UnitRune),
        new(Towers.TowerRoom.Name, RestorePoints.Tower),
        new(Towers.CrewTowerRoom.Name, RestorePoints.MultiTower),
        new(Events.BoardRoom.Name),
        new(Events.SagaRooms.Advance, RestorePoints.AdvanceStage, RestorePoints.AdvanceBoss) { BeginsAnew = true },
        new(Events.SagaRooms.Genesis, RestorePoints.GenesisStage, RestorePoints.GenesisBoss) { BeginsAnew = true },
        new(Events.SagaRooms.Points, RestorePoints.PointQuest),
        new(Events.SagaRooms.Ordeals, RestorePoints.Ordeal),
        new(Quests.ReplayRoom.Name, RestorePoints.ReplayQuestList),
        new(Raids.WorldRaidRoom.Name, RestorePoints.WorldRaid),
        new(Raids.HuntRoom.Name, RestorePoints.Raid),
    ];

    // The home window takes two of its inputs for ways to matches between players, where units have other abilities.
    private static readonly int[] MatchPlaces = [21, 27];
    private static readonly List<Room> ByInput = Placed();

    /// <summary>The event that leads to a room, from anywhere: a button raises it, and so may code, as a global event.</summary>
    public static string Way(string scene) => "HOME_TO_" + scene.ToUpperInvariant();

    /// <summary>The input of the home window that leads to a room.</summary>
    public static int PinOf(string scene) => FirstPin + ByInput.FindIndex(room => room.Scene == scene);
    public static bool Has(string scene) => Array.Exists(All, room => room.Scene == scene);

    /// <summary>The points of return from a battle that lead to one of these rooms.</summary>
    public static IEnumerable<RestorePoints> ReturnsTo(string[] scenes) => All.Where(room => scenes.Contains(room.Scene)).SelectMany(static room => room.Returns);

    /// <summary>The top of a room's scene: a canvas that goes when the player leaves.</summary>
    /// <param name="ownMusic">Otherwise home's music goes on, also for those who come from a battle.</param>
    public static GameObject Root(string name, bool ownMusic = false)
    {
        var root = new GameObject(name, typeof(SceneRoot), typeof(Canvas), typeof(Raycaster), typeof(VIDA_CanvasScaler));
        if (!ownMusic) root.Node<FlowNode_Startup>().Link(root.Node<FlowNode_PlayBGM>(static n => n.Type = FlowNode_PlayBGM.EType.HOME_BGM));
        GoesOnLeaving(root);
        return root;
    }

    /// <summary>Its input "True" opens the room anew in which the player is, with whatever has changed since.</summary>
    public static FlowNode_SetForceSceneChange OpensAnew(EngineObject on)
    {
        var anyway = on.Node<FlowNode_SetForceSceneChange>();
        anyway.Link(on.Raising(Anew));
        return anyway;
    }

    public static void GoesOnLeaving(GameObject root) =>
        root.Hearing(Leaving).Link(root.Node<FlowNode_DestroyObject>(n => n.Target = root));

    public static void Connect(HomeWindow window)
    {
        window.SendingRooms = [Missions.MissionRoom.Name, Events.BoardRoom.Name];
        window.SceneNames = [.. ByInput.Select(static room => room.Scene)];
        window.RestoreScenes = [.. ByInput.SelectMany(static (room, i) => room.Returns.Select(point => new HomeWindow.RestoreScene { Type = point, Index = i }))];
        (window.ClosingScenes, window.LockedScenes) = ([.. Doors.Closing], [.. Doors.Locked]);
        Lead(Return, HomePin);
        window.Hearing(Anew).Link(window.Pins(), "Reload");
        foreach (var room in All) Lead(Way(room.Scene), PinOf(room.Scene), room.BeginsAnew);

        void Lead(string name, int pin, bool anew = false)
        {
            FlowNode door = window.Doorbell(name);
            if (anew) door = door.Link(Events.SagaRooms.Forgets(window));
            door.Link(window.Pins(), pin);
            window.Hearing(name).Link(window.Pins(), pin);
        }
    }

    private static List<Room> Placed()
    {
        var kinds = All.ToLookup(static room => room.Returns.Any(static point => point is RestorePoints.Versus or RestorePoints.RankMatch));
        List<Room> placed = [.. kinds[false]];
        foreach (var (i, place) in MatchPlaces.Index()) placed.Insert(place, kinds[true].ElementAtOrDefault(i) ?? new(""));
        return placed;
    }

    private sealed record Room(string Scene, params RestorePoints[] Returns)
    {
        /// <summary>By its door one comes to all its events, not to that which one looked at last.</summary>
        public bool BeginsAnew { get; init; }
    }
}
