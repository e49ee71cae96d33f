using Content.Kit;

namespace Content.Parties;

/// <summary>What the party carries into battle: five places, and the list from which they are filled.</summary>
internal static class PartyItems
{
    private const float Width = Ui.MediumBody, Height = 84;

    public static void Places(PartyWindow2 window, EngineObject card)
    {
        Ui.Space(card);
        var line = Ui.Line(card, 8).Named("Items");
        window.ItemSlots = [.. Enumerable.Range(0, 5).Select(_ => Place(line))];
        window.AddItemOverlay = Ui.Icon(window.ItemSlots[0]!, Sign.Plus).Place(Align.MiddleCenter, 0, 0, 30, 30).Colored(Skin.Cobalt).Hidden().GameObject;
    }

    /// <summary>Comes up over the party when a place is tapped.</summary>
    public static GameObject Choice(PartyWindow2 window)
    {
        var choice = Ui.Window("ItemChoice");
        choice.SetParent(window.Transform, keepWorld: false);
        Ui.Header(choice, "Items");
        var kinds = Ui.Line(choice);
        (window.ItemFilter_All, window.ItemFilter_Offense, window.ItemFilter_Support) = (Kind("All"), Kind("Attack"), Kind("Support"));
        var view = Ui.List(choice).Place(Align.UpperLeft, 0, -66, Ui.MediumBody, 374); // the list needs its size before anybody sees it
        foreach (var part in new Component?[] { view.Content!.GameObject.Get<ColumnLayout>(), view.Content.GameObject.Get<SizeFitter>() }) part!.Enabled = false;
        var list = window.ItemList = view.Content.GameObject.Add<VirtualList>();
        (list.ScrollRect, list.ItemSize) = (view, new(Width, Height + 8));

        var row = Ui.Row<ListItemEvents>(choice, Height);
        Ui.Picture(row).Size(52, 52).Shows(ParameterTypes.ITEM_ICON);
        var texts = Ui.Stack(row);
        Ui.Text(texts, "", TextLook.Heading).Shows(ParameterTypes.ITEM_NAME);
        Ui.Text(texts, "", TextLook.Secondary).Shows(ParameterTypes.ITEM_DESC);
        Ui.Text(row, "0", TextLook.Number).Shows(ParameterTypes.ITEM_AMOUNT);
        Ui.Press(row).Click(row.Select);
        window.ItemListItem = row.Place(Align.UpperLeft, 0, 0, Width, Height).Hidden();
        window.ItemListHilit = Mark("Here", TagLook.Yolk);
        window.ChosenItemBadges = [.. Enumerable.Range(0, 5).Select(_ => Mark("Packed", TagLook.Good))];

        var empty = Ui.Panel(choice, Plate.Inset, 0).Named("Empty").Place(Align.UpperLeft, 0, 0, Width, Height);
        Ui.Text(empty, "Leave empty", TextLook.Heading, Align.MiddleCenter).Cover();
        window.ItemRemoveItem = Ui.Press(empty).Hidden();
        Ui.Space(choice);
        window.CloseItemList = Ui.Button(Ui.Footer(choice), "Close").Grow().GoesBack();
        return choice.Hidden().GameObject;

        VIDA_ToggleButton Kind(string text)
        {
            var kind = Ui.Button<VIDA_ToggleButton>(kinds, text).Grow();
            (kind.Sprites, kind.Sink) = (kind.Sprites with { Pressed = Skin.Piece("button_yolk") }, 0); // it stays lit
            return kind;
        }

        // On the row of what is packed already, or of what lies in the very place that is being filled.
        RectTransform Mark(string text, TagLook look) => (RectTransform)Ui.Tag(choice, Align.UpperRight, -70, -8, text, look).Hidden().Transform;
    }

    private static GenericSlot Place(EngineObject line)
    {
        var slot = Ui.Slot(line, 72, 50).Named("Item");
        Ui.Picture(slot).Place(Align.MiddleLeft, 4, 0, 40, 40).Shows(ParameterTypes.ITEM_ICON);
        Ui.Text(slot, "0", TextLook.Number, Align.MiddleCenter).Place(Align.MiddleRight, -4, 0, 26, 26).Shows(ParameterTypes.ITEM_AMOUNT);
        return slot.Pressed();
    }
}
