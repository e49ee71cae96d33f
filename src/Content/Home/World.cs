using Content.Tables;

namespace Content.Home;

/// <summary>The world from above with the chapters of the story, and each chapter's land from near with its quests.</summary>
internal static class World
{
    // The pictures are a mosaic of so many tiles; a land from near shows half as many each way.
    private const float Width = 1072, Height = 509, Across = 59, Down = 28, Near = 0.5f;

    private static readonly (string Chapter, string Land, int X, int Y)[] Lands =
    [
        ("AR_ST_01", "Aldina", 12, 18), ("AR_ST_02", "Belgard", 27, 9), ("AR_ST_03", "Dormhain", 42, 18), ("AR_ST_04", "Nordrein", 18, 4), ("AR_ST_09", "Granford", 31, 19),
    ];

    private static readonly Vector2[] Stops = [new(-300, 10), new(0, 90), new(300, 10)];

    /// <summary>By which the story's table of contents finds the map that it lies over.</summary>
    public const string Map = "WORLDMAP";

    private const string Blur = "WorldMap/blur";

    [File(Blur + ".material")]
    private static byte[] BlurLook() => MaterialFile.Write(new Material(Shader.Find(Shader.Names.Pass + "RadialBlur")!));

    [Tree("UI/WorldMap")]
    internal static GameObject Screen()
    {
        var window = Ui.Dialog<WorldMapManager>("WorldMap", WindowSize.Large).Tall(Height + 30);
        Ui.Header(window, "The Mosaic", exit: "Closed");
        var view = Ui.Image(window, Color.FromRgb(0x4AA5DA)).Named("View").Place(Align.MiddleCenter, 0, 7, Width, Height);
        view.GameObject.Add<ClipArea>();
        var sea = Ui.Picture(view, Ref.To<Texture2D>("WorldMap/world")).Named("Sea").Place(Align.MiddleCenter, 0, 0, Width, Height);
        var map = sea.GameObject.Add<WorldMapController>();
        map.TransitionTime = 0.6f;
        map.RadialBlurEffect = sea.GameObject.Add<RadialBlurEffect>();
        map.RadialBlurEffect.BlurMaterial = Ref.To<Material>(Blur);
        var blurred = sea.GameObject.Add<BlurredPicture>();
        (blurred.Picture, blurred.Effect) = (sea, map.RadialBlurEffect);
        sea.Id(Map);
        map.AreaMaps = [.. Lands.Select(land => Area(sea, land.Chapter, land.Land, At(land.X, land.Y)))];

        var pins = Ui.Clear(view, "Chapters");
        window.mSectionList = pins.GameObject;
        window.mChapterList = window.mQuestSelector = Card(view); // a land shows its quests itself
        foreach (var land in Lands) Pin(pins, land.Chapter, land.Land, At(land.X, land.Y));
        StoryParts.AddTo(window, pins);
        Contents(window, pins);

        // Opens in the land where the player was last.
        window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_Variable>(static n => (n.Name, n.Value) = ("SHOW_CHAPTER", "0")), "Set")
            .Link("Assigned", window.Pins(), WorldMapManager.PIN_IN_INIT);
        window.Event("WORLD_LAND").Link(window.Pins(), WorldMapManager.PIN_IN_SHOW_CHAPTERS);
        window.Event("WORLD_WHOLE").Link(window.Pins(), WorldMapManager.PIN_IN_SHOW_SECTIONS);
        window.Event("WORLD_LEAVE").Link(window.Exit("Closed"));
        return window.GameObject;
    }

    private static Vector2 At(int x, int y) => new(((x + 0.5f) / Across - 0.5f) * Width, (0.5f - (y + 0.5f) / Down) * Height);

    /// <summary>The story's chapters in a list, from which the player can go down to a land as well.</summary>
    private static void Contents(WorldMapManager window, RectTransform pins)
    {
        var button = Ui.Button(pins, "Contents", icon: Sign.Mission, size: ButtonSize.Small).Named("Contents").Place(Align.LowerLeft, 318, 14, 150, 46);
        button.Heard(window, "WORLD_CONTENTS").Link(window.Node<FlowNode_SelectLatestChapter>())
            .Opens("Out", Screens.StoryContents.Window, "Chosen").Link("Chosen", window.Pins(), WorldMapManager.PIN_IN_SHOW_QUESTS);
    }

    private static void Pin(EngineObject parent, string chapter, string land, Vector2 at)
    {
        var plate = Ui.Panel(parent, Plate.Card, 12, 0).Named(land).Place(Align.MiddleCenter, at.X, at.Y, 230, 78);
        var pin = plate.GameObject.Add<WorldMapPin>();
        pin.ChapterID = chapter;
        var top = Ui.Line(plate);
        Ui.Text(top, land, TextLook.Secondary).Grow();
        pin.Progress = Ui.Text(top, "", TextLook.Number);
        Ui.Value(plate, ParameterTypes.QUESTLIST_CHAPTERNAME, TextLook.Heading);
        (pin.Here, pin.Ahead) = Marks(plate);
        Ui.Press(plate).Click(pin.Choose).Click("WORLD_LAND");
    }

    private static AreaMapController Area(EngineObject sea, string chapter, string land, Vector2 at)
    {
        var ground = Ui.Picture(sea).Named(chapter).Place(Align.MiddleCenter, at.X, at.Y, Width, Height).Hidden();
        ground.Transform.LocalScale = new(Near, Near, 1);
        var area = ground.GameObject.Add<AreaMapController>();
        (area.MapID, area.Images, area.ImageNames) = (chapter, [ground], ["WorldMap/" + land.ToLowerInvariant()]);
        foreach (var ((quest, field), place) in QuestsOf(chapter, land).Zip(Stops))
        {
            area.Images = [.. area.Images, Stop(ground, quest, place)];
            area.ImageNames = [.. area.ImageNames, "MapPictures/Alone/" + field];
        }
        return area;
    }

    // Each with the ground that it is fought on.
    private static IEnumerable<(string Quest, string Ground)> QuestsOf(string chapter, string land) =>
        Sheet.Read("Quests").Rows.Where(row => row["chapter"] == land).Select(static row => (row["iname"], row["iname"].ToLowerInvariant()))
            .Concat(Sheet.Read("SideQuests").Rows.Where(row => row["chapter"] == chapter && Tables.World.IsStory(row)).Select(static row => (row["iname"], row["ground"])));

    /// <summary>A quest's battlefield as a model, with its name and stars below.</summary>
    private static RawImage Stop(EngineObject land, string quest, Vector2 at)
    {
        var field = Ui.Image(land, Color.Clear).Named(quest).Place(Align.MiddleCenter, at.X, at.Y, 270, 260);
        var stop = field.GameObject.Add<WorldMapStop>();
        var picture = Ui.Picture(field).Place(Align.UpperCenter, 0, 0, 342, 200);
        var plate = Ui.Panel(field, Plate.Card, 8, 0).Place(Align.LowerCenter, 0, 0, 250, 74);
        Ui.Value(plate, ParameterTypes.QUEST_NAME, TextLook.Heading, Align.MiddleCenter);
        var stars = Ui.Line(plate, 4, Align.MiddleCenter);
        for (int i = 0; i < 3; i++) Values.Star(stars, i, 24);
        (stop.Here, stop.Ahead) = Marks(plate);
        (stop.QuestID, stop.Picture, stop.Button) = (quest, picture, Ui.Press(field).Click(stop.Choose).Click("WORLD_LEAVE").Click(Rooms.Way("QuestList")));
        return picture;
    }

    private static (GameObject Here, GameObject Ahead) Marks(EngineObject plate)
    {
        var ahead = Ui.Panel(plate, Plate.Dark, 0).Named("Ahead").Place(Align.UpperLeft, -18, 28, 38, 38);
        Ui.Icon(ahead, Sign.Lock).Place(Align.MiddleCenter, 0, 0, 22, 22);
        return (Flag(plate, -18, 28), ahead.GameObject);
    }

    /// <summary>Stands where the story goes on.</summary>
    internal static GameObject Flag(EngineObject on, float x, float y)
    {
        var flag = Ui.Panel(on, Plate.Row_Chosen, 0).Named("Here").Place(Align.UpperLeft, x, y, 38, 38);
        flag.Get<Image>()!.RaycastTarget = false;
        Ui.Icon(flag, Sign.Flag).Place(Align.MiddleCenter, 0, 0, 24, 24).Color = Skin.Ink;
        return flag.GameObject;
    }

    private static GameObject Card(EngineObject view)
    {
        var card = Ui.Panel(view, Plate.Dark, 14).Named("Chapter").Place(Align.LowerCenter, 0, 14, 860, 86).Hidden();
        var line = Ui.Line(card, 20);
        Ui.Button(line, "The world", icon: Sign.Back).GoesBack().Click("WORLD_WHOLE");
        var words = Ui.Stack(line);
        Ui.Value(words, ParameterTypes.QUESTLIST_CHAPTERNAME, TextLook.Name);
        Ui.Value(words, ParameterTypes.QUESTLIST_SECTIONEXPR, TextLook.Secondary);
        card.GameObject.Add<WorldMapCard>();
        return card.GameObject;
    }
}
