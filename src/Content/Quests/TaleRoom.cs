using Content.Home;
using Content.Units;

namespace Content.Quests;

/// <summary>The crew's own quests: who has some, and the episodes of the one who is chosen.</summary>
internal static class TaleRoom
{
    public const string Name = "Tales", NewEpisode = "UI/NewEpisode";

    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root(Name);
        var screen = Outing.Screen(root, "Tales", Rooms.Return);
        var left = Ui.Panel(screen, Plate.Window, 24).Size(width: 480);
        var kinds = Ui.Tabs(left, "Alone", "In pairs");
        var list = Characters(left);
        var right = Ui.Panel(screen, Plate.Window, 24);
        Ui.Text(right, "There is no tale here.", TextLook.Heading, Align.MiddleCenter).Cover();
        var page = Episodes(right, "TALES_SHARDS");
        var (episodes, people, control) = (root.PinsOf(page), root.PinsOf(list), root.Add<CharacterQuestController>().Pins());

        var start = root.Node<FlowNode_Startup>().Link(root.Node<FlowNode_ReqBtlCom>().Ignores(Unheard.OfProgress));
        start.Link("Success", control, CharacterQuestController.PIN_ID_START_RESTORE);
        start.Link("Success", root.Node<FlowNode_RestoreMenu>());
        string[] values = [CharacterQuestController.VARIABLE_VALUE_CHARA, CharacterQuestController.VARIABLE_VALUE_COLLABO];
        var hides = root.Node<FlowNode_ToggleGameObject>(n => n.Target = page.GameObject);
        foreach (var (i, value) in values.Index())
        {
            var turned = root.Node<FlowNode_OnToggleChange>(n => n.Target = kinds[i]);
            turned.Link("Enable", root.Node<FlowNode_Variable>(n => (n.Name, n.Value) = (CharacterQuestController.VARIABLE_KEY, value)), "Set")
                .Link("Assigned", control, CharacterQuestController.PIN_ID_REFRESH);
            control.Link(CharacterQuestController.PIN_ID_CHARA + i, people, i);
            control.Link(CharacterQuestController.PIN_ID_CHARA_RESTORE_OR_MISSION + i, root.Node<FlowNode_ToggleChange>(n => n.Target = kinds[i]), "enable");
            control.Link(CharacterQuestController.PIN_ID_CHARA_RESTORE_OR_MISSION + i, people, i);
            people.Link(CharacterQuestList.PIN_ID_CHARA_SELECTED + i, episodes, i);
        }
        people.Link(CharacterQuestList.PIN_ID_REFRESHED, hides, "Disable"); // until somebody in the list is chosen
        people.Link(CharacterQuestList.PIN_ID_SORT_CHANGE, control, CharacterQuestController.PIN_ID_REFRESH);
        root.Node<FlowNode_OnUnitIconClick>().Link(root.Node<FlowNode_LookAtUnit>());
        root.Event("TALES_SHARDS").Link(episodes, "Episodes or shards").Link("Chosen", Outing.Gate(root, RestorePoints.CharacterQuestList), "Create");
        return [root];
    }

    private static CharacterQuestList Characters(Image left)
    {
        var list = left.GameObject.Add<CharacterQuestList>();
        var entry = Ui.Row<CharacterQuestEntry>(Ui.List(left, gap: 8), 88).Named("Character");
        (entry.Chosen = Missions.MissionRoom.Chosen(entry)).SetActive(false);
        var banner = entry.GameObject.Add<CharacterQuestBanner>();
        var faces = Ui.Line(entry, 8);
        (banner.UnitIcon1, banner.UnitIcon2) = (UnitParts.Face(faces, 64).GameObject, UnitParts.Face(faces, 64).GameObject);
        var texts = Ui.Stack(entry);
        (entry.Name, entry.Progress) = (Ui.Text(texts, "", TextLook.Name), Ui.Text(texts, "", TextLook.Secondary));
        banner.NewIcon = Ui.New(entry).GameObject;
        (banner.Unlocks, banner.LockIcon, banner.CompleteIcon) = (Mark(Sign.Book), Mark(Sign.Lock), Mark(Sign.Check));
        list.ItemTemplate = Outing.Chooses(entry);
        foreach (var face in new[] { banner.UnitIcon1, banner.UnitIcon2 }) Ui.TapArea(face);
        list.Filters = Ui.Tabs(left, "All", "sys.TALES_OPEN", "Locked", "Told");
        return list;

        GameObject Mark(Sign sign) => Ui.Icon(entry, sign, 28).GameObject;
    }

    /// <param name="toShards">The event of the button that goes from episodes to shards and back.</param>
    private static UnitCharacterQuestWindow Episodes(Image right, string toShards)
    {
        var page = Ui.Panel(right, Plate.None, 8).Named("Page").Cover(16, 16, 16, 20);
        var window = page.GameObject.Add<UnitCharacterQuestWindow>();
        var head = Ui.Line(page, 0, Align.MiddleCenter).Size(height: 250);
        (window.CharacterImage, window.PartnerImage, window.PieceQuestWorldId) = (Named(head), Named(head), Tables.World.PieceSection);
        var toggle = Ui.Button(page, "Shards", ButtonKind.Cobalt).Named("Shards").Place(Align.UpperRight, -16, -16, 160, 52).Click(toShards);
        (window.ListToggleButton, window.ListToggleText) = (toggle.GameObject, toggle.InChildren<Label>(inactive: true));

        var row = Ui.Row<CharacterEpisodeItem>(Ui.List(page), 104).Named("Episode");
        var texts = Ui.Stack(row);
        Ui.Value(texts, ParameterTypes.QUEST_NAME, TextLook.Name);
        (row.conditionText, row.StarsText) = (Ui.Text(texts, "", TextLook.Secondary), Ui.Text(texts, "", TextLook.Small));
        row.RewardTemplate = Things.Gift(Ui.Line(row, 6), 68).Hidden().GameObject;
        (row.Locked, row.Done, row.Onward) = (Ui.Icon(row, Sign.Lock, 30).GameObject, Ui.Icon(row, Sign.Check, 30).GameObject, Ui.Icon(row, Sign.Next, 30).GameObject);
        row.GameObject.Add<QuestLook>();
        window.QuestItemTemplate = Outing.Chooses(row);
        return window.Hidden();
    }

    private static GameObject Named(EngineObject line)
    {
        var figure = Figure(line);
        Ui.Value(Ui.Panel(figure, Plate.Title, 0).Place(Align.LowerCenter, 0, 4, 190, 40), ParameterTypes.UNIT_NAME, TextLook.Heading, Align.MiddleCenter).Cover(8, 0, 8, 2);
        return figure;
    }

    /// <summary>The same episodes over the screen of their unit.</summary>
    [Tree(UnitEnhanceV3.PREFAB_PATH_CHARA_QUEST_LIST_WINDOW)]
    private static GameObject OverTheUnit()
    {
        var popup = GrowthParts.Popup<Popup>("Tales", out var window, 780);
        var pins = popup.GameObject.PinsOf(Episodes(Ui.Panel(window, Plate.Inset, 0).Grow(1, 1), "UNIT_TALES_SHARDS"));
        popup.Node<FlowNode_Startup>().Link(pins, UnitCharacterQuestWindow.PinUnit);
        popup.Event("UNIT_TALES_SHARDS").Link(pins, "Episodes or shards");
        pins.Link("Chosen", popup.Node<FlowNode_RestoreMenu>(static n => n.RestorePoint = RestorePoints.UnitCharacterQuest)).Raises("Out", UnitsRoom.Prepare);
        return popup.GameObject;
    }

    private static GameObject Figure(EngineObject line)
    {
        var picture = Ui.Picture(line).Size(222, 250);
        var tile = picture.GameObject.Add<UnitIcon>();
        (tile.Icon, tile.IsLarge) = (picture, true);
        return picture.GameObject;
    }

    [Tree(NewEpisode)]
    private static GameObject Notice()
    {
        var top = Ui.Sheet("NewEpisode");
        var window = Ui.Dialog<UnlockCharacterQuestPopup>("Episode", WindowSize.Medium);
        window.Transform.SetParent(top.Transform, false);
        Ui.Header(window, "A new tale");
        var line = Ui.Line(window).Grow(1, 1);
        Figure(line);
        var texts = Ui.Stack(line, 6);
        (window.EpisodeNumber, window.EpisodeTitle) = (Ui.Text(texts, "", TextLook.Secondary), Ui.Text(texts, "", TextLook.Name));
        Ui.Text(texts, "It waits under Tales.");
        window.OpensLater = Ui.Text(texts, "", TextLook.Secondary);
        Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Size(width: 220).GoesBack().Click(top.Add<WindowCloser>().Close);
        return top;
    }
}
