using Content.Home;
using Content.Units;

namespace Content.Items;

/// <summary>What the party takes into battle, packed at home.</summary>
internal static class Provisions
{
    private const int Places = PlayerData.INVENTORY_SIZE;
    private const float Side = 96;

    /// <summary>Shows at the foot of the bag what is packed, and leads to more of it.</summary>
    public static void AddTo(RectTransform bag)
    {
        var footer = Ui.Footer(bag, Align.MiddleLeft);
        Ui.Text(footer, "sys.PACK_FOR_BATTLE", TextLook.Heading);
        var packed = Ui.Line(footer, 8);
        for (int i = 0; i < Places; i++)
        {
            var place = Ui.Panel(packed, Plate.Inset, 0).Size(52, 52).GameObject.Add<InventorySlot>();
            (place.Index, place.HideIfEmpty) = (i, [Ui.Icon(place, ParameterTypes.INVENTORY_ITEMICON, 40, i).Place(Align.MiddleCenter, 0, 0, 40, 40).GameObject]);
        }
        Ui.Space(footer);
        Ui.Button(footer, "sys.PACK", ButtonKind.Cobalt, icon: Sign.Bag).Heard(bag, "BAG_PACK").Opens("Triggered", Window);
    }

    [Tree("UI/Provisions")]
    private static GameObject Window()
    {
        var window = Ui.Window("Provisions").Plays(Motions.Dialog());
        Ui.Header(window, "sys.PACK_FOR_BATTLE", "PROVISIONS_LEFT");
        var items = window.GameObject.Add<ItemList>();
        var closing = window.Node<FlowNode_DeactivateInventorySlot>();
        closing.Link(window.Exit("Closed"));
        foreach (var (way, pin) in new[] { ("PROVISIONS_DONE", ItemList.PIN_DECIDE), ("PROVISIONS_LEFT", ItemList.PIN_RESET) })
        {
            var chosen = window.Event(way);
            chosen.Link(items.Pins(), pin);
            chosen.Link(closing);
        }
        var line = Ui.Line(window, 14, Align.MiddleCenter).Size(height: Side + 8);
        items.Slots = [.. Enumerable.Range(0, Places).Select(i => Place(line, i))];

        foreach (var (tab, pin) in Ui.Tabs(window, "sys.PACK_ALL", "sys.PACK_HEALING", "sys.PACK_HARM").Zip([ItemList.PIN_ALL, ItemList.PIN_POTIONS, ItemList.PIN_OFFENSIVE]))
            tab.Heard(window, $"PROVISIONS_{pin}").Link(items.Pins(), pin);
        var list = Ui.List(window, gap: 8);
        items.NoItemText = Ui.Text(list.ViewArea!, "sys.BAG_EMPTY", TextLook.Secondary, Align.MiddleCenter).Cover().Hidden().GameObject;
        var row = items.ItemTemplate = Ui.Item<ListItemEvents>(list).Hidden();
        Things.Item(row, 62, counted: false).Frame!.RaycastTarget = false;
        var words = Ui.Stack(row).Share();
        Ui.Value(words, ParameterTypes.ITEM_NAME, TextLook.Heading);
        Ui.Value(words, ParameterTypes.ITEM_DESC, TextLook.Secondary);
        Ui.Value(row, ParameterTypes.ITEM_AMOUNT, TextLook.Name, Align.MiddleRight).Size(width: 60);

        var footer = Ui.Footer(window);
        Ui.Button(footer, "sys.PACK_RESET").Leads(items.Pins(), ItemList.PIN_RESET);
        Ui.Button(footer, "sys.PACK_EMPTY").Leads(items.Pins(), ItemList.PIN_EMPTY);
        Ui.Button(footer, "sys.CMD_OK", ButtonKind.Yolk).Size(width: 200).Click("PROVISIONS_DONE");
        Rooms.GoesOnLeaving(window.GameObject);
        return window.GameObject;
    }

    private static InventorySlot Place(EngineObject line, int index)
    {
        var plate = Ui.Panel(line, Plate.Inset, 0).Size(Side, Side).Named($"Place {index + 1}");
        var slot = plate.GameObject.Add<InventorySlot>();
        slot.Index = index;
        Ui.Panel(plate, Plate.Row_Chosen, 0).Named("Chosen").Cover();
        slot.Empty = Ui.Icon(plate, Sign.Plus, 36).Place(Align.MiddleCenter, 0, 0, 36, 36).Colored(Skin.Line).GameObject;
        var tile = Things.Item(plate, Side - 16).Place(Align.MiddleCenter, 0, 0, Side - 16, Side - 16);
        (tile.Frame!.RaycastTarget, slot.NonEmpty) = (false, tile.GameObject);
        slot.StateAnimator = slot.Plays(Motions.Flags((slot.AnimatorBoolName, "Chosen", true)), always: true).Get<Animator>();
        slot.Button = Ui.Press(plate).Click(slot.Select);
        return slot;
    }
}
