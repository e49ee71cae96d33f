using Content.Artifacts;
using Content.Home;
using Content.Units;
using static Content.Kit.GrowthParts;
using static Content.Runes.RuneParts;

namespace Content.Runes;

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
        root.Hearing(UnitsRoom.Prepare).Link(Quests.Outing.Gate(root, RestorePoints.UnitRune), "Create");
        return [root];
    }

    [Tree(RuneInventory.DEFAULT_PATH_RUNE_INVENTORY_WINDOW)]
    private static GameObject OverUnit()
    {
        var top = Ui.Sheet("RuneInventory");
        var pins = Bench(top, "RUNES_CLOSE").Pins();
        top.Event("RUNES_CLOSE").Link(pins, RuneInventory.INPUT_RUNE_CLOSE);
        top.Hearing(UnitsRoom.Prepare).Link(pins, RuneInventory.INPUT_RUNE_CLOSE); // the party comes up below it
        return top;
    }

    /// <summary>Whoever has more runes than fit is told, and takes some apart first. Output 110 goes on.</summary>
    public static FlowNode_IsRuneBoxFull Unburdens(EngineObject on, FlowNode from, PinRef pin, out FlowNode_RuneDisassemblyOpen opened)
    {
        var (room, fetch) = (on.Node<FlowNode_IsRuneBoxFull>(), on.Node<FlowNode_ReqRune>());
        opened = on.Node<FlowNode_RuneDisassemblyOpen>();
        from.Link(pin, room);
        room.Link("true", fetch).Link(RuneRequestNode.PIN_OUT_SUCCESS, opened);
        return room;
    }

    private static RuneInventory Bench(GameObject root, string close)
    {
        var screen = GearParts.Room(root, "Runes", "wall_bench", close).GameObject.Add<RuneInventory>();
        var manager = screen.mRuneManager = screen.GameObject.Add<RuneManager>();
        var pins = screen.Pins();
        pins.Link(RuneInventory.OUTPUT_SETUP_START, screen.Node<FlowNode_ReqRune>()).Link(RuneRequestNode.PIN_OUT_SUCCESS, pins, RuneInventory.INPUT_SETUP_FINISH);
        pins.Link(RuneInventory.OUTPUT_START_NETWORK_UNEQUIP_ALL, screen.Node<FlowNode_ReqRuneEquip>()).Link(RuneRequestNode.PIN_OUT_SUCCESS, PutOn(screen))
            .Link(pins, RuneInventory.INPUT_FINISH_NETWORK_UNEQUIP_ALL);
        Wearer(screen, manager, Ui.Panel(screen, Plate.Window, 16, 6).Size(width: 272));

        var box = Ui.Panel(screen, Plate.Window, 16, 0);
        var list = manager.mRuneSelectableListWindow = List(box, 480, 4, out var tools);
        list.mRuneEquipHideToggle = Ui.Toggle(tools, "");
        list.mRuneEquipHideText = list.mRuneEquipHideToggle.Transform.Parent!.InChildren<Label>();
        var footer = Ui.Line(box, 8).Size(height: 50);
        Box(footer);
        Ui.Make<RectTransform>(footer, "Gap").Grow();
        var find = Ui.Button(footer, "Find", ButtonKind.Cobalt, ButtonSize.Small).Leads(pins, RuneInventory.INPUT_RUNE_DROP_WINDOW_OPEN);
        screen.mDisableToolTipList = [find.GameObject];
        Ui.Button(footer, "Take apart", ButtonKind.Cobalt, ButtonSize.Small).Leads(pins, RuneInventory.INPUT_RUNE_DISASSEMBLY);

        var side = Ui.Make<RectTransform>(screen, "Side").Size(width: CardWidth).Grow(0, 1);
        manager.NothingSelected = GearParts.Keeper(side, "serif", "Serif", "One stone to a place. Stones of a set hum together, if you let them.").GameObject;
        var cards = Ui.Stack(side, 20).Cover();
        cards.ChildAlign = Align.UpperLeft;
        manager.mRuneEquipWindow = [Choice(cards, isWorn: true), Choice(cards, isWorn: false)];
        return screen;
    }

    /// <summary>The sound of a stone that goes into its place, or out of it.</summary>
    private static FlowNode_PlaySE PutOn(Component on) => on.Node<FlowNode_PlaySE>(static n => n.cueID = "SE_0014");

    private static void Wearer(RuneInventory screen, RuneManager manager, Image panel)
    {
        screen.UnitNamePlate = Row(panel, 72, 54);
        var ring = Ui.Make<RectTransform>(panel, "Places").Size(240, 276);
        manager.mRuneSlotSelector = ring.GameObject.Add<RuneSlotSelector>();
        manager.mRuneSlotSelector.mRuneSlotList = [.. Places.Select((numeral, i) =>
        {
            var (across, up) = MathF.SinCos(i * MathF.PI / 3);
            var plate = Ui.Panel(ring, Plate.Inset, 0).Named($"Place {i + 1}").Place(Align.MiddleCenter, across * 95, up * 96, 78, 78);
            var slot = plate.GameObject.Add<RuneSlot>();
            slot.mSelectedGO = Ui.Panel(plate, Plate.Row_Chosen, 0).Cover().Hidden().GameObject;
            Ui.Text(plate, numeral, TextLook.Heading, Align.MiddleCenter).Cover().Colored(Skin.Slate);
            slot.mRuneIcon = Stone(plate, 68).Hidden();
            slot.mRuneIcon.Get<RectTransform>()!.Place(Align.MiddleCenter, 0, 0, 68, 68);
            slot.mEquipEffect = Ref.To<GameObject>(Results.Flash);
            Ui.Press(plate).Leads(screen.Pins(), RuneInventory.INPUT_RUNE_SELECT_SLOT_1 + i);
            return slot;
        })];
        Ui.Icon(ring, Sign.Link).Place(Align.MiddleCenter, 0, 0, 44, 44).Colored(Skin.Line);
        manager.mRuneDrawEbaleSetEff = CompleteSets(panel);
        Ui.Space(panel);
        var footer = Ui.Line(panel, 6, Align.MiddleCenter).Size(height: 50);
        screen.PreviousButton = Ui.Button(footer, "", size: ButtonSize.Small, icon: Sign.Back).Named("Unit before").Size(44, 38);
        manager.UnequipAllButton = Ui.Button(footer, "All off", size: ButtonSize.Small).Leads(screen.Pins(), RuneInventory.INPUT_RUNE_UNEQUIP_ALL).Grow().WhyNot("There is nothing to take off.");
        screen.NextButton = Ui.Button(footer, "", size: ButtonSize.Small, icon: Sign.Next).Named("Unit after").Size(44, 38);
    }

    private static RuneEquipWindow Choice(EngineObject parent, bool isWorn)
    {
        var panel = Ui.Panel(parent, Plate.Window, 16, 8).Grow(1, 0);
        var card = panel.GameObject.Add<RuneEquipWindow>().Hidden();
        var pins = card.Pins();
        card.mRuneDrawInfo = Card(panel, CardWidth - 32, out var head);
        card.mReqFavoriteNode = card.Node<FlowNode_ReqRuneFavorite>();
        card.mReqFavoriteNode.Link([FlowNode_ReqRuneFavorite.PIN_OUT_FAVORITE_ON, FlowNode_ReqRuneFavorite.PIN_OUT_FAVORITE_OFF], pins, RuneEquipWindow.INPUT_FAVORITE_FINISH);
        Ui.Button(head, "", size: ButtonSize.Small, icon: Sign.Heart).Named("Favourite rune").Size(39, 38).Leads(card.mReqFavoriteNode, FlowNode_ReqRuneFavorite.PIN_IN_FAVORITE_INVERT);
        var buttons = Ui.Line(panel, 8).Size(height: 44);
        card.Actions = buttons.GameObject;
        card.mEnhanceButton = Button("Strengthen", ButtonKind.Cobalt, RuneEquipWindow.INPUT_ENHANCE);
        card.mEvoButton = Button("Awaken", ButtonKind.Cobalt, RuneEquipWindow.INPUT_EVO).WhyNot("sys.RUNE_COMPLETE");
        Button("Recut", ButtonKind.Plain, RuneEquipWindow.INPUT_RESET_STATUS);
        if (isWorn) Button("Take off", ButtonKind.Plain, RuneEquipWindow.INPUT_UNEQUIP);
        else card.mEquipButton = Button("Wear it", ButtonKind.Yolk, RuneEquipWindow.INPUT_EQUIP).WhyNot("It has fought in the guild war and rests until tomorrow.");
        pins.Link(RuneEquipWindow.OUTPUT_EQUIP_START, card.Node<FlowNode_ReqRuneEquip>()).Link(RuneRequestNode.PIN_OUT_SUCCESS, PutOn(card)).Link(pins, RuneEquipWindow.INPUT_EQUIP_FINISH);
        return card;

        VIDA_Button Button(string text, ButtonKind kind, int pin) => Ui.Button(buttons, text, kind, ButtonSize.Small).Leads(pins, pin).Grow();
    }
}
