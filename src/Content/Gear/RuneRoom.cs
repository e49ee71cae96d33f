using Content.Home;
using Content.Units;
using static Content.Gear.RuneParts;
using static Content.Units.GrowthParts;

namespace Content.Gear;

/// <summary>Serif's bench: a unit's six places on the left, the box in the middle, and the chosen runes on the right.</summary>
internal static class RuneRoom
{
    public const string Name = "Runes";
    private const float CardWidth = 470;

    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root(Name);
        root.Node<FlowNode_Startup>().Link(Bench(root, Rooms.Return).Pins(), RuneInventory.INPUT_INIT);
        root.Node<FlowNode_GlobalEvent>(static n => n.EventName = UnitsRoom.Prepare).Link(Outings.Outing.Gate(root, RestorePoints.UnitRune), "Create");
        return [root];
    }

    [Tree(RuneInventory.DEFAULT_PATH_RUNE_INVENTORY_WINDOW)]
    private static GameObject OverUnit()
    {
        var top = Ui.Sheet("RuneInventory");
        var pins = Bench(top, "RUNES_CLOSE").Pins();
        top.Event("RUNES_CLOSE").Link(pins, RuneInventory.INPUT_RUNE_CLOSE);
        top.Node<FlowNode_GlobalEvent>(static n => n.EventName = UnitsRoom.Prepare).Link(pins, RuneInventory.INPUT_RUNE_CLOSE); // the party comes up below it
        return top;
    }

    /// <summary>Whoever has more runes than fit is told, and takes some apart first. Output 110 goes on.</summary>
    public static FlowNode_IsRuneBoxFull Unburdens(EngineObject on, FlowNode from, PinRef pin, out FlowNode_RuneDisassemblyOpen opened)
    {
        var (room, fetch) = (on.Node<FlowNode_IsRuneBoxFull>(), on.Node<FlowNode_ReqRune>().Ignores(RuneRequestNode.PIN_OUT_REFUSED));
        opened = on.Node<FlowNode_RuneDisassemblyOpen>();
        from.Link(pin, room);
        room.Link("true", fetch).Link(RuneRequestNode.PIN_OUT_SUCCESS, opened);
        return room;
    }

    private static RuneInventory Bench(GameObject root, string close)
    {
        var screen = GearParts.Room(root, "Runes", "wall_bench", close).GameObject.Add<RuneInventory>();
        var manager = screen.mRuneManager = screen.GameObject.Add<RuneManager>();
        (screen.Fetch, manager.EquipRequest) = (screen.Node<FlowNode_ReqRune>().Ignores(), screen.Node<FlowNode_ReqRuneEquip>().Ignores());
        Wearer(screen, manager, Ui.Panel(screen, Plate.Window, 16, 6).Size(width: 272));

        var box = Ui.Panel(screen, Plate.Window, 16, 0);
        var list = manager.mRuneSelectableListWindow = List(box, 4, out var tools);
        list.mRuneEquipHideToggle = Ui.Toggle(tools, "Unworn");
        var footer = Ui.Line(box, 8).Size(height: 50);
        Ui.Icon(footer, Sign.Bag);
        manager.Storage = Ui.Text(footer, "", TextLook.Number);
        screen.StorageButton = Ui.Button(footer, "", size: ButtonSize.Small, icon: Sign.Plus).Named("More room").Size(39, 38);
        Ui.Make<RectTransform>(footer, "Gap").Grow();
        screen.DropButton = Ui.Button(footer, "Find", ButtonKind.Cobalt, ButtonSize.Small);
        screen.DisassemblyButton = Ui.Button(footer, "Take apart", ButtonKind.Cobalt, ButtonSize.Small);

        var side = Ui.Make<RectTransform>(screen, "Side").Size(width: CardWidth).Grow(0, 1);
        manager.NothingSelected = GearParts.Keeper(side, "serif", "Serif", "One stone to a place. Stones of a set hum together, if you let them.").GameObject;
        var cards = Ui.Stack(side, 10).Cover();
        cards.ChildAlign = Align.UpperLeft;
        (manager.Worn, manager.Picked) = (Choice(cards, isWorn: true), Choice(cards, isWorn: false));
        return screen;
    }

    private static void Wearer(RuneInventory screen, RuneManager manager, Image panel)
    {
        manager.UnitNamePlate = Row(panel, 72, 54);
        var ring = Ui.Make<RectTransform>(panel, "Places").Size(240, 276);
        manager.Slots = [.. Places.Select((numeral, i) =>
        {
            var (across, up) = MathF.SinCos(i * MathF.PI / 3);
            var plate = Ui.Panel(ring, Plate.Inset, 0).Named($"Place {i + 1}").Place(Align.MiddleCenter, across * 95, up * 96, 78, 78);
            var slot = plate.GameObject.Add<RuneSlot>();
            slot.mSelectedGO = Ui.Panel(plate, Plate.Row_Chosen, 0).Cover().Hidden().GameObject;
            Ui.Text(plate, numeral, TextLook.Heading, Align.MiddleCenter).Cover().Colored(Skin.Slate);
            slot.mRuneIcon = Stone(plate, 68).Hidden();
            slot.mRuneIcon.Get<RectTransform>()!.Place(Align.MiddleCenter, 0, 0, 68, 68);
            (slot.Button, slot.mEquipEffect) = (Ui.Press(plate), Ref.To<GameObject>(Results.Flash));
            return slot;
        })];
        Ui.Icon(ring, Sign.Link).Place(Align.MiddleCenter, 0, 0, 44, 44).Colored(Skin.Line);
        var sets = manager.mRuneDrawEbaleSetEff = Ui.Stack(panel, 4).GameObject.Add<RuneDrawEbaleSetEff>();
        sets.mSetEffParentOff = Ui.Text(sets, "No set is complete.", TextLook.Secondary, Align.MiddleCenter).GameObject;
        sets.mSetEffStatusList = Row(Ui.Stack(sets, 4), 58, 0).Hidden();
        Ui.Space(panel);
        var footer = Ui.Line(panel, 6, Align.MiddleCenter).Size(height: 50);
        screen.PreviousButton = Ui.Button(footer, "", size: ButtonSize.Small, icon: Sign.Back).Named("Unit before").Size(44, 38);
        screen.UnequipAllButton = Ui.Button(footer, "All off", size: ButtonSize.Small).Grow();
        screen.NextButton = Ui.Button(footer, "", size: ButtonSize.Small, icon: Sign.Next).Named("Unit after").Size(44, 38);
    }

    private static RuneEquipWindow Choice(EngineObject parent, bool isWorn)
    {
        var panel = Ui.Panel(parent, Plate.Window, 16, 8).Grow(1, 0);
        var card = panel.GameObject.Add<RuneEquipWindow>().Hidden();
        card.mRuneDrawInfo = Card(panel, CardWidth - 32, out var head);
        card.mFavorite = Ui.Button(head, "", size: ButtonSize.Small, icon: Sign.Heart).Named("Favourite rune").Size(39, 38);
        card.mReqFavoriteNode = card.Node<FlowNode_ReqRuneFavorite>().Ignores();
        var buttons = Ui.Line(panel, 8).Size(height: 44);
        card.Actions = buttons.GameObject;
        (card.mEnhanceButton, card.mEvoButton) = (Button("Strengthen", ButtonKind.Cobalt), Button("Awaken", ButtonKind.Cobalt));
        card.mResetButton = Button("Recut", ButtonKind.Plain);
        if (isWorn) card.mUnEquipButton = Button("Take off", ButtonKind.Plain);
        else card.mEquipButton = Button("Wear it", ButtonKind.Yolk);
        return card;

        VIDA_Button Button(string text, ButtonKind kind) => Ui.Button(buttons, text, kind, ButtonSize.Small).Grow();
    }
}
