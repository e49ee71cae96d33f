using Content.Gear;
using static Content.Units.GrowthParts;

namespace Content.Units;

/// <summary>Units outside the crew's room: a closer look at one in a list, and the choice that an invitation gives.</summary>
internal static class UnitLooks
{
    [Tree("UI/UnitChoice")]
    public static GameObject Choice()
    {
        var window = Ui.Dialog<GetUnitWindow>("UnitChoice").Framed(884, 520);
        Ui.Header(window, "sys.MAILBOX_CHOOSE", exit: "Closed");
        var plate = Ui.Panel(Ui.List(window, 5, new(148, 196), 10), Plate.Card, 0).Named("Unit");
        var tile = UnitParts.Face(plate, 104).Place(Align.UpperCenter, 0, -14, 104, 104);
        tile.Pips = UnitParts.Pips(Ui.Line(plate, 0, Align.MiddleCenter).Place(Align.LowerCenter, 0, 34, 136, 16), 15);
        var row = window.PieceTemplate = plate.GameObject.Add<GrowthRow>().Hidden();
        row.Title = Ui.Text(plate, "", TextLook.Heading, Align.MiddleCenter).Place(Align.LowerCenter, 0, 50, 136, 26);
        row.Detail = Ui.Text(plate, "", TextLook.Small, Align.MiddleCenter).Place(Align.LowerCenter, 0, 12, 136, 22);
        row.Button = Ui.Press(plate);
        window.Node<FlowNode_Startup>().Link(1, window.Node<FlowNode_ReqUnitSelectList>(n => n.mGetUnitWindow = window), 0);
        window.Pins().Link(GetUnitWindow.PIN_OUT_CHOSEN, window.Exit("Chosen"), 1);
        return window.GameObject;
    }

    [Tree(UnitToolTipWindow.PATH)]
    private static GameObject Tooltip()
    {
        var tip = Popup<UnitToolTipWindow>("A closer look", out var window, 1000, 520);
        var columns = Ui.Columns(window, 600, 320);
        var head = Ui.Line(columns[0], 16).Size(height: 116);
        var tile = UnitParts.Face(head, 104);
        var words = Ui.Stack(head, 2).Share();
        (tile.Name, tile.Job, tile.Pips) = (Ui.Text(words, "", TextLook.Name), Ui.Text(words, "", TextLook.Secondary), UnitParts.Pips(words, 20));
        Ui.Icon(head, Sign.Sword);
        tile.Power = Ui.Text(head, "", TextLook.Name);
        tip.Values = GearParts.Statuses(columns[0], 3, 195);
        tip.Values.ShowSign = false;
        Ui.Space(columns[0]);
        var worn = Ui.Line(columns[0], 10).Size(height: 84);
        tip.Artifacts = worn.GameObject.Add<ArtifactSlots>();
        tip.Artifacts.Slots = [.. JobData.ARTIFACT_SLOT_TYPES.Select((_, i) => Slot(worn, i + 1))];
        Ui.Make<RectTransform>(worn, "Gap").Grow();
        tip.mRuneButton = Ui.Button(worn, "Runes", ButtonKind.Cobalt, icon: Sign.Link);
        tip.AbilityTemplate = Row(Ui.List(columns[1], gap: 6), 64, 40).Hidden();
        return tip.GameObject;
    }

    private static GenericSlot Slot(EngineObject line, int number)
    {
        var plate = Ui.Panel(line, Plate.Inset, 0).Named($"Artifact {number}").Size(80, 80);
        var slot = plate.GameObject.Add<GenericSlot>();
        When(GenericSlotFlags.VisibleFlags.Empty, Ui.Icon(plate, Sign.Anvil).Place(Align.MiddleCenter, 0, 0, 34, 34).Colored(Skin.Line));
        When(GenericSlotFlags.VisibleFlags.NonEmpty, ArtifactParts.Tile(plate, 80).Frame!.Cover());
        When(GenericSlotFlags.VisibleFlags.Locked, Ui.Icon(plate, Sign.Lock).Place(Align.LowerRight, -6, 6, 22, 22).Colored(Skin.Slate));
        slot.SelectButton = Ui.Press(plate);
        return slot;

        static void When(GenericSlotFlags.VisibleFlags state, Component part) => part.GameObject.Add<GenericSlotFlags>().Flags = state;
    }
}
