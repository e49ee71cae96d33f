using Content.Arena;
using Content.Events;
using Content.Home;
using Content.Kit;
using Content.Quests;
using Content.Tool;
using static Content.Arena.Stands;
using static VIDA.TowerManager;

namespace Content.Towers;

/// <summary>The tower: its floors at the left; at the right the chosen one, and below it the crew that has to climb it.</summary>
internal static class TowerRoom
{
    public const string Name = "Tower";
    public const float FloorHeight = 78;
    private const int Members = 5;

    /// <summary>Goes into a floor's battle, after which home leads back here.</summary>
    public static FlowNode_TowerStartQuest Start(EngineObject on) =>
        on.Node<FlowNode_TowerStartQuest>(static n => (n.ReplaceScene, n.SetRestorePoint, n.RestorePoint) = (true, true, RestorePoints.Tower)).Ignores(Unheard.OfStart);

    /// <summary>Puts a bar of health on the lower edge of a tile, and a shade over it for those who have fallen.</summary>
    public static T Health<T>(Component tile, float width, float above = -12) where T : TowerHealth =>
        Health(tile.GameObject.Add<T>(), tile, width, above);

    public static T Health<T>(T health, Component tile, float width, float above = -12) where T : TowerHealth
    {
        health.mSlider = Ui.Gauge(tile, thin: true, parts: 1).Place(Align.LowerCenter, 0, above, width, 12);
        var colour = health.Colour = health.mSlider.GameObject.Add<TowerHPColor>();
        colour.image = health.mSlider.FillRect!.Get<Image>();
        (colour.ColorBlue, colour.ColorGreen, colour.ColorRed) = (Gauge(GaugeKind.Health), Gauge(GaugeKind.Half), Gauge(GaugeKind.Low));
        var shade = Ui.Image(tile, Skin.Shade).Named("Fallen").Cover(3, 3, 3, 3).Hidden();
        Ui.Icon(shade, Sign.X, 34).Place(Align.MiddleCenter, 0, 0, 34, 34).Color = Color.White;
        (health.dead, shade.RaycastTarget) = (shade.GameObject, false);
        return health;

        static Sprite Gauge(GaugeKind kind) => Skin.Piece("gauge_" + kind.ToString().ToLowerInvariant());
    }

    /// <summary>The template of a line for a floor's task.</summary>
    public static TowerMissionLine Task(EngineObject parent)
    {
        var line = Ui.Line(Ui.Stack(parent, 2), 8).GameObject.Add<TowerMissionLine>();
        (line.Text, line.Progress) = (Ui.Word(line, "", TextLook.Strong), Ui.Word(line, "", TextLook.Secondary));
        line.Done = Ui.Icon(line, Sign.Check, 20).GameObject;
        return line.Hidden();
    }

    public static TowerQuestDropItemList Rewards(EngineObject parent, Align align)
    {
        var list = Ui.Line(parent, 10, align).Size(height: 76).GameObject.Add<TowerQuestDropItemList>();
        var thing = Things.Gift<TowerRewardUI>(list, 72).Explained();
        thing.NewMark = Ui.New(thing).Place(Align.UpperLeft, -8, 10, 0, 30).GameObject;
        list.ItemTemplate = thing.Hidden().GameObject;
        return list;
    }

    [Scene(Name)]
    private static GameObject Scene()
    {
        var root = Rooms.Root(Name);
        var tower = Room<TowerManager>(root, "The tower");
        tower.TowerName = tower.Transform.Find("Title")!.Get<Label>();
        var left = Ui.Panel(tower, Plate.Window, 20).Size(width: 460);
        var floors = tower.mTowerQuestList = Floors(left);
        var places = Turns(floors.mScrollListController!, left);
        tower.CurrentButton = Ui.Button(places, "Where you stand", icon: Sign.Flag, size: ButtonSize.Small).Named("Current").Grow().Click(tower.OnClick_Current);
        Ui.Button(places, "Towers", icon: Sign.Tower, size: ButtonSize.Small).Grow().Click("TOWER_OTHERS");
        var others = tower.Event("TOWER_OTHERS");
        others.Link(tower.Node<TownQuestList>(), TownQuestList.INPUT_CHANGE_TOWER);
        others.Link(tower.To(EventRoom.Name));
        var right = Ui.Panel(tower, Plate.Window, 22, 10).Grow(1, 1);
        var floor = Floor(right);
        tower.MissionButton = floor.MissionButton!.Get<VIDA_Button>();
        floor.HealText = Crew(tower, right);
        Tips(tower, floor);

        var (pins, list, info) = (tower.Pins(), tower.Node<FlowNode_GameObject>(n => n.Target = floors), tower.Node<FlowNode_GameObject>(n => n.Target = floor));
        tower.Node<FlowNode_Startup>().Link(tower.Node<FlowNode_ReqTower>()).Link("Success", pins, PIN_ID_CHECK_REQUIRED_PROGRESS_REQUEST);
        pins.Link(PIN_ID_REQUIRED_PROGRESS_REQUEST, tower.Node<FlowNode_ReqTowerFloorMission>()).Link("Success", pins, PIN_ID_SET_REQUIRE_PROGRESS_RECIEVED);
        pins.Link([PIN_ID_UNREQUIRE_PROGRESS_REQUEST, PIN_ID_SET_REQUIRE_PROGRESS_RECIEVED_END], tower.Node<FlowNode_DownloadTowerMapSets>(n => n.DownloadAssetNums = floor.VisibleFloors))
            .Link(pins, PIN_ID_INITIALIZE);
        pins.Link(PIN_ID_INITIALIZE_END, list, "Refresh").Link("Floor chosen", info, "Refresh");
        list.Link("Floor chosen", pins, PIN_ID_REFRESH);
        pins.Link(PIN_ID_INITIALIZE_END, tower.Node<FlowNode_GetTowerMissionPrefs>()).Link(FlowNode_GetTowerMissionPrefs.OUTPUT_SUCCESS_GET_MISSION_ID, tower.Popup(TowerWindows.Tasks), "Create");
        pins.Link(PIN_ID_RECOVER_UNIT, tower.Node<FlowNode_ReqTowerRecover>()).Link("Success", list, "Refresh");
        pins.Link(PIN_ID_RESET_TOWER, tower.Node<FlowNode_ReqTowerReset>()).Link("Success", pins, PIN_ID_CHECK_REQUIRED_PROGRESS_REQUEST);
        pins.Link(PIN_ID_RESET_FLOOR, tower.Node<FlowNode_ReqTowerFloorReset>()).Link("Success", pins, PIN_ID_CHECK_REQUIRED_PROGRESS_REQUEST);
        var poor = tower.Message("sys.TOWER_TOO_POOR");
        pins.Link(PIN_ID_RECOVER_COIN_NOT_ENOUGH, poor);
        pins.Link(PIN_ID_RESET_TOWER_COIN_NOT_ENOUGH, poor);

        var party = tower.Node<FlowNode_TowerPartyWindow>(static n => (n.Modal, n.OverridePriority, n.Priority) = (true, true, 10))
            .SubPins(TowerWindows.Party, "GO", "BACK");
        tower.Event("TOWER_CLIMB").Link(party, "Create").Link("GO", Start(tower), FlowNode_StartQuest.PIN_IN_LOAD);
        party.Link("BACK", party, "Destroy").Link("Destroyed", pins, PIN_ID_REFRESH);
        return root;
    }

    /// <summary>A strip of floors, which comes to rest on one of them. What the rows go into is answered, too.</summary>
    public static TowerScrollListController Strip(EngineObject panel, out ScrollView list)
    {
        const float gap = 8;
        var strip = Ui.List<ScrollAutoFit>(panel, gap: gap);
        strip.UseAutoFit = true;
        strip.ItemScale = FloorHeight + gap;
        strip.Movement = ScrollMovement.Clamped;
        list = strip;
        End("keep_courtyard", Align.UpperCenter);
        End("kiln_square", Align.LowerCenter);
        var keeper = strip.GameObject.Add<TowerScrollListController>();
        keeper.m_ScrollAutoFit = strip;
        return keeper;

        // The first and the last floor come to the middle, too, so there is room for what the tower stands on, and for what stands on it.
        void End(string ground, Align where) => Ui.Picture(strip.Content!, Ref.To<Texture2D>("MapPictures/Alone/" + ground)).Place(where, 0, 0, 390, 228);
    }

    /// <summary>A line with the buttons that turn the strip.</summary>
    public static RowLayout Turns(TowerScrollListController strip, EngineObject panel)
    {
        var line = Ui.Line(panel, 8);
        strip.PageUpButton = Ui.Button(line, "", icon: Sign.Down, size: ButtonSize.Small).Named("FloorsAbove").Size(46, 42).Click(strip.PageUp);
        strip.PageUpButton.GameObject.AllInChildren<Image>(inactive: true).Last().Transform.LocalScale = new(1, -1, 1);
        strip.PageDownButton = Ui.Button(line, "", icon: Sign.Down, size: ButtonSize.Small).Named("FloorsBelow").Size(46, 42).Click(strip.PageDown);
        return line;
    }

    private static TowerQuestList Floors(Image panel)
    {
        var floors = panel.GameObject.Add<TowerQuestList>();
        floors.mScrollListController = Strip(panel, out var list);
        var row = floors.mListItemTemplate = Ui.Row<TowerQuestListItem>(list, FloorHeight).Hidden();
        var chosen = Ui.Panel(row, Plate.Row_Chosen, 0).Named("Chosen").Cover();
        row.mCursor = chosen.GameObject;
        row.m_FloorText = Ui.Text(Ui.Panel(row, Plate.Inset, 0).Size(52, 52), "", TextLook.Title, Align.MiddleCenter).Cover();
        row.mText = Ui.Text(row, "", TextLook.Heading).Grow();
        (row.mCleared, row.mCurrent, row.mLocked) = (Mark(Sign.Check, Skin.Copper), Mark(Sign.Flag, Skin.Iron), Mark(Sign.Lock, Skin.Slate));
        row.Reward = Things.Gift<TowerRewardUI>(row, 58).GameObject;
        Ui.Press(row).Click(row.GameObject.Add<ListItemEvents>().Select);
        return floors;

        GameObject Mark(Sign sign, Color color)
        {
            var mark = Ui.Icon(row, sign, 24);
            mark.Color = color;
            return mark.GameObject;
        }
    }

    private static TowerQuestInfo Floor(Image panel)
    {
        var info = Ui.Stack(panel, 10).Grow(1, 1).GameObject.Add<TowerQuestInfo>();
        var scene = Scenery(info, 224);
        Ui.Value(scene, ParameterTypes.QUEST_NAME, TextLook.Secondary);
        info.Title = Ui.Text(scene, "", TextLook.Title);
        Ui.Value(scene, ParameterTypes.QUEST_DESCRIPTION);
        info.RecommendText = Ui.Text(scene, "", TextLook.Strong);
        var rules = Ui.Line(scene, 8);
        var limits = Ui.Tag(rules, look: TagLook.Yolk);
        limits.GameObject.Add<TowerEntryConditoion>().Text = Ui.Word(limits);
        info.Help = Ui.Tag(rules, "A friend may come", TagLook.Good).GameObject;
        info.Task = Task(scene);
        Ui.Button(scene, "Scores", size: ButtonSize.Small, icon: Sign.Crown).Leads(info.Popup(TowerWindows.Scores), "Create")
            .Over(scene, shown: true).Place(Align.UpperRight, -12, -12, 116, 34);
        info.MissionButton = Ui.Button(scene, "Tasks", size: ButtonSize.Small, icon: Sign.Check).Leads(info.Popup(TowerWindows.Tasks), "Create")
            .Over(scene, shown: true).Place(Align.UpperRight, -12, -52, 116, 34).GameObject;

        var columns = Ui.Line(info, 12).Size(height: 142);
        var foes = Ui.Panel(columns, Plate.Inset, 12, 6).Grow(1, 1);
        Ui.Text(foes, "Who waits", TextLook.Strong);
        var faces = Ui.Line(foes, 10);
        info.EnemyTemplate = Health<TowerEnemyListItem>(UnitParts.Face(faces, 66), 60).Hidden().GameObject;
        var unknown = Ui.Panel(faces, Plate.Row, 0).Named("Unknown").Size(66, 66);
        Ui.Text(unknown, "?", TextLook.Title, Align.MiddleCenter).Cover();
        info.EnemyTemplateUnKnown = unknown.Hidden().GameObject;
        info.Notice = Ui.Text(foes, "", TextLook.Secondary, Align.MiddleCenter).Cover(12, 30, 12, 12);
        var prizes = Ui.Panel(columns, Plate.Inset, 12, 6).Size(264, 142);
        Ui.Text(prizes, "Rewards", TextLook.Strong);
        info.Rewards = Rewards(prizes, Align.MiddleLeft);
        return info;
    }

    /// <summary>What a tower is, in pictures, and the page about this one.</summary>
    private static void Tips(TowerManager tower, TowerQuestInfo floor)
    {
        var scene = floor.Transform.Find("Scenery")!;
        var line = Ui.Line(scene, 8, Align.MiddleRight);
        line.Transform.SetParent(scene, false);
        line.Place(Align.LowerRight, -12, 10, 300, 42);
        Ui.Button(line, "How it works", size: ButtonSize.Small, icon: Sign.Chat).Size(height: 42).Leads(tower.Popup(TowerWindows.Features), "Create");
        SagaRooms.Help(line, tower.GameObject);
    }

    /// <summary>Answers the place for what a win does for the crew.</summary>
    private static Label Crew(TowerManager tower, Image panel)
    {
        var crew = Ui.Line(panel, 10).Size(height: 100);
        MemberTile[] members = [.. Enumerable.Range(0, Members).Select(_ => Face(crew, 76))];
        foreach (var member in members) Health<TowerUnitIsDead>(member.Filled!.Transform, 68);
        tower.Members = [.. members.Select(static member => member.GameObject)];
        var state = Ui.Stack(crew, 4).Grow();
        tower.AliveUnits = Fact(state, "Still standing", TextLook.Name);
        tower.RecoverTimer = Ui.Text(state, "", TextLook.Secondary);
        var heals = Ui.Text(state, "", TextLook.Secondary);
        tower.RecoverButton = Ui.Button(crew, "Heal", ButtonKind.Cobalt, icon: Sign.Heart).Size(124).Click(tower.OnClick_RecoverButton);
        tower.RecoverCost = Price(tower.RecoverButton);

        var ways = Ui.Line(panel);
        tower.RankingButton = Way(ways, "Ranking", Sign.Crown, tower.Popup(TowerWindows.Ranking)).GameObject;
        var fresh = tower.Popup(TowerWindows.FreshFoes, "Agreed");
        fresh.Link("Agreed", tower.Pins(), PIN_ID_WANTS_FLOOR_RESET);
        tower.BattleResetButton = Ui.Button(ways, "Fresh foes", icon: Sign.Swap).Grow().Leads(fresh, "Create").WhyNot("Nothing here is left of an earlier try.");
        tower.BattleResetCost = Price(tower.BattleResetButton);
        tower.ChallengeButton = Ui.Button(ways, "Climb", ButtonKind.Yolk, ButtonSize.Main, Sign.Steps).Size(320).Click("TOWER_CLIMB").WhyNot("Only the floor with the flag can be fought on.");
        tower.ResetButton = Ui.Button(ways, "Start again", ButtonKind.Yolk, ButtonSize.Main).Named("Begin anew").Size(320).Click(tower.OnClick_Reset).Hidden();
        tower.ResetText = Price(tower.ResetButton);
        return heals;

        static Label Price(Component button) => InGems(Ui.Tag(button, Align.UpperRight, 8, 18));
    }

    /// <summary>A price on a tag.</summary>
    internal static Label InGems(RowLayout tag)
    {
        Ui.Icon(tag, Emblem.Gem, 18);
        return Ui.Word(tag);
    }
}
