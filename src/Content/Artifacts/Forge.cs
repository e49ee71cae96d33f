using Content.Home;
using static Content.Artifacts.ArtifactParts;
using static Content.Artifacts.GearParts;
using static Content.Kit.GrowthParts;
using static VIDA.ArtifactWindow;

namespace Content.Artifacts;

/// <summary>Mother Ferrule's room for all artifacts, and the window that chooses one for a unit.</summary>
internal static class Forge
{
    public const string Name = "Forge";

    private const int Columns = 5;

    private static readonly (string, string)[] ByValue =
    [
        ("SortByType:", "Kind"), ("SortByStatus:Hp", "HP"), ("SortByStatus:Atk", "Attack"), ("SortByStatus:Def", "Defence"),
        ("SortByStatus:Mag", "Magic"), ("SortByStatus:Spd", "Speed"),
    ];

    private static readonly (string, string)[] Orders =
        [("SortByMember:Rarity", "Rarity"), ("SortByMember:Lv", "Level"), ("SortByMember:UniqueID", "Newest"), .. ByValue];

    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root(Name);
        var window = Room(root, "The forge", "wall_embers").GameObject.Add<ArtifactWindow>();
        var tabs = window.GameObject.Add<ArtifactRoomTabs>();
        var shelf = Ui.Panel(window, Plate.Window, 20, 6);
        var buttons = Ui.Tabs(shelf, "sys.ARTI_YOURS", "Make", "Part with");
        tabs.Window = window;
        tabs.Owned = buttons[0];
        tabs.Create = buttons[1];
        tabs.Part = buttons[2];
        tabs.OwnedList = Owned(window, Ui.Stack(shelf, 4).Grow(1, 1));
        tabs.CreateList = Creatable(window, tabs, Ui.Stack(shelf, 4).Grow(1, 1));
        var side = Ui.Make<RectTransform>(window, "Side").Size(width: ArtifactPane.Width).Grow(0, 1);
        tabs.Chosen = ArtifactPane.Add(window, side, "Pick one out, love, and we’ll see what it needs.").GameObject;
        Guide.Lessons.AtForge(window, shelf, side);
        tabs.Parting = Parting(window, Ui.Panel(side, Plate.Window, 24, 10).Cover());
        root.Node<FlowNode_Startup>().Link(root.Node<FlowNode_ReqArtifact>()).Link(FlowNode_ReqArtifact.PIN_OUT_FETCHED, root.Node<FlowNode_ToggleGameObject>(
            n => n.Target = window.GameObject), "Enable");
        window.Hidden();
        return [root];
    }

    [Tree(ArtifactSlots.ArtiSelectPath)]
    private static GameObject Selector()
    {
        var top = Ui.Sheet("ArtiSelect");
        var window = top.Add<ArtifactWindow>();
        var pins = window.Pins();
        top.Add<SerializeValueBehaviour>();
        var screen = Ui.Screen("Screen");
        screen.SetParent(top.Transform, false);
        Ui.Header(screen, "Choose an artifact", "ARTISELECT_CLOSE");
        Values.Purse(screen);
        screen.Find("Body")!.Get<RowLayout>()!.Spacing = 16;
        top.Event("ARTISELECT_CLOSE").Link(pins, PIN_IN_FINALIZE);
        pins.Link(PIN_OUT_EQUIP, pins, PIN_IN_FINALIZE).Link(PIN_OUT_FINALIZE_END, top.Node<FlowNode_DestroyObject>(n => n.Target = top));

        var shelf = Ui.Panel(screen, Plate.Window, 20, 0);
        var tools = Ui.Line(shelf, 12).Size(height: 50);
        var kinds = Ui.Pulldown<ArtiSortDropdown>(tools, 180).Pins();
        for (int kind = 0; kind <= (int)ArtifactTypes.Accessory; kind++)
        {
            kinds.Link(ArtiSortDropdown.PINOUTPUT_NONE + kind, pins, PIN_IN_FILTER + kind);
            pins.Link(PIN_OUT_FILTER + kind, kinds, ArtiSortDropdown.PININPUT_NONE + kind);
        }
        window.ToggleExcludeEquiped = Ui.Toggle(tools, "Only unworn");
        window.ToggleExcludeEquiped.Transform.Parent!.Grow();
        var list = Paged(window, shelf, "Nothing in the box suits this job. The forge makes more.");
        list.OnlyEquippable = true;
        Ui.SortMenu(window, tools, "ARTIFACT_SORT_UNIT", list, Orders);
        window.DifferenceObject = Difference(shelf, out window.Difference, 4, 158);
        var footer = Ui.Line(shelf, 8).Size(height: 56);
        Ui.Pager(footer, list).Size(width: 180).Spacing = 4;
        Ui.Space(footer);
        window.mButtonAutoEquip = Ui.Button(footer, "Suggest", ButtonKind.Cobalt).Named("Suggest").WhyNot("Nothing in the box suits this job yet.");
        window.ReleaseButton = Ui.Button(footer, "Take off").Click(window.UnequipArtifact);
        window.SelectButton = Ui.Button(footer, "Wear it", ButtonKind.Yolk).Click(window.EquipArtifact).WhyNot("Choose something first. What is out with the guild’s war can’t be worn.");
        ArtifactPane.Add(window, Ui.Make<RectTransform>(screen, "Side").Size(width: ArtifactPane.Width).Grow(0, 1), "One tool, one coat, and trinkets to taste, love.", ButtonKind.Cobalt);
        Proposal(window);
        return top;
    }

    private static GameObject Owned(ArtifactWindow window, ColumnLayout page)
    {
        var list = window.ArtifactScrollList = page.GameObject.Add<ArtifactScrollList>();
        var view = Ui.List(page, out list.mContentController, CellSize, Columns, 8);
        var cell = Cell(view);
        cell.Get<VIDA_Button>()!.Click(cell.OnClick);
        var empty = Empty(view, "No artifacts here. They are made from pieces, under Make.");
        (list.AddEmptyItem, list.EmptyMessage) = (false, empty.GameObject);
        var footer = Ui.Line(page, 12).Size(height: 56);
        Ui.Icon(footer, Sign.Bag);
        window.BoxCount = Ui.Text(footer, "", TextLook.Number).Grow();
        list.Filtered = Ui.Filtered(footer, empty);
        Ui.SortMenu(window, footer, "ARTIFACT_SORT", list, Orders);
        list.FilterMark = Ui.IsOn(Ui.Button(footer, "Filter", icon: Sign.Eye).Click(list.OpenFilter));
        return page.GameObject;
    }

    private static GameObject Creatable(ArtifactWindow window, ArtifactRoomTabs tabs, ColumnLayout page)
    {
        var list = Paged(window, page, "Nothing can be made just now.");
        list.mRules.Source = ArtifactListRules.ListSource.Kakera;
        var footer = Ui.Line(page, 12).Size(height: 56);
        Ui.Pager(footer, list);
        tabs.CreateOnly = Ui.Toggle(footer, "Enough pieces");
        tabs.CreateOnly.Transform.Parent!.Grow();
        Ui.SortMenu(window, footer, "ARTIFACT_SORT_PIECES", list, [("SortByMember:Rarity", "Rarity"), .. ByValue[..3], .. ByValue[4..]],
            ("TYPE:Arms", "Weapons"), ("TYPE:Armor", "Armour"), ("TYPE:Accessory", "Trinkets"));
        return page.GameObject;
    }

    private static ArtifactList Paged(ArtifactWindow window, EngineObject parent, string empty)
    {
        var view = Ui.List(parent, out window.ArtifactList, CellSize, Columns, 3);
        var list = window.ArtifactList;
        (list.ListItem, list.MaxSelection, list.EmptyMessage) = (Item(view), 0, Empty(view, empty).GameObject);
        return list;
    }

    private static Label Empty(ScrollView view, string text) => Ui.Text(view.ViewArea!, text, TextLook.Secondary, Align.MiddleCenter).Cover();

    private static GameObject Parting(ArtifactWindow window, Image page)
    {
        var head = Ui.Line(page, 8);
        Ui.Text(head, "Chosen:", TextLook.Name);
        window.SelectionNum = Ui.Text(head, "", TextLook.Name).Grow();
        Ui.Button(head, "As many as can be", ButtonKind.Cobalt, ButtonSize.Small).Click(window.ArtifactScrollList!.SelectMost);
        window.SelectionListItem = Tile(Ui.List(page, 6, new(74), 8), 74).Hidden();
        window.DecomposeWarning = Ui.Text(page, "Some of these are rare.", TextLook.Strong).Colored(Skin.Iron).GameObject;
        window.DecomposeHelp = Ui.Text(page, "", TextLook.Secondary);
        var pieces = window.DecomposeItem = Row(page, 62, 44, isItem: true);
        pieces.Detail!.Hidden();
        window.DecomposeKakeraNumOld = Ui.Text(pieces, "", TextLook.Number);
        Ui.Icon(pieces, Sign.Next, 16).Colored(Skin.Copper);
        window.DecomposeKakeraNumNew = Ui.Text(pieces, "", TextLook.Number).Colored(Skin.Copper);
        var list = window.ArtifactScrollList!;
        list.TotalDecomposeCost = Offer("Costs", "Take apart", ButtonKind.Cobalt, PIN_IN_DECOMPOSE);
        list.TotalSellCost = Offer("Brings", "Sell", ButtonKind.Yolk, PIN_IN_SELL);
        (window.RarityCheckValue, window.DecomposeWarningRarity) = (4, 3);
        window.DecomposeResult = window.SellResult = ArtifactPopups.Parted;
        return page.GameObject;

        Label Offer(string words, string action, ButtonKind kind, int pin)
        {
            var line = Ui.Line(page, 8).Size(height: 60);
            Ui.Text(line, words, TextLook.Strong).Size(width: 60);
            var sum = Price(line).Grow();
            list.ApplyButtons = [.. list.ApplyButtons, Ui.Button(line, action, kind).Named(action).Size(width: 220).WhyNot("Choose something first.").Leads(window.Pins(), pin)];
            return sum;
        }
    }

    private static void Proposal(ArtifactWindow window)
    {
        var (question, shown) = Ui.Overlay(window, "Wear these?", WindowSize.Small);
        var auto = window.GameObject.Add<AutoEquipArtifacts>();
        auto.ArtifactIconTemplate = Cell(Ui.Line(question, 16, Align.MiddleCenter).Grow(1, 1)).Size(CellSize.X, CellSize.Y);
        var save = window.Node<FlowNode_ReqArtifactsSet>();
        window.mButtonAutoEquip!.Leads(auto.Pins(), AutoEquipArtifacts.PIN_IN_INIT);
        auto.Pins().Link(AutoEquipArtifacts.PIN_OUT_INITIALIZED, shown, "Enable");
        Ui.Button(Ui.Footer(question), "Wear them", ButtonKind.Yolk).Named("Agree").Size(width: 220).Leads(save, "Request").Leads(shown, "Disable");
        save.Link(FlowNode_ReqArtifactsSet.PIN_OUT_SUCCESS, window.Pins(), PIN_IN_FINALIZE);
    }
}
