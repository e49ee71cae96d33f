using Content.Units;
using Key = VIDA.ConceptCardListSortWindow.Type;
using static VIDA.ConceptCardListFilterWindow;
using static VIDA.ConceptCardListSortWindow;

namespace Content.Cards;

/// <summary>The windows that order and narrow a list of cards.</summary>
internal static class CardLists
{
    /// <summary>The two buttons that open them. The list hears of a change on the given pins.</summary>
    public static (Label Key, ImageArray Filtered) Order(EngineObject parent, Component list, string events, int sorted, int filtered)
    {
        var line = Ui.Line(parent, 8);
        var sort = Ui.Button(line, "Arrival", icon: Sign.Swap).Named("Order").Grow();
        sort.Heard(list, events + "_SORT").Opens("Triggered", list is ConceptCardEquipWindow ? SlotSort : Sort, "Agreed").Link("Agreed", list.Pins(), sorted);
        var filter = Ui.Button(line, "", icon: Sign.Eye).Named("Filter");
        filter.Heard(list, events + "_FILTER").Opens("Triggered", Filter, "Agreed").Link("Agreed", list.Pins(), filtered);
        var mark = Ui.Image<ImageArray>(filter).Place(Align.UpperRight, 8, 8, 22, 22);
        mark.Images = [null!, Skin.Of(Emblem.Pip)];
        return (sort.InChildren<Label>()!, mark);
    }

    [Tree("UI/ConceptCardSort")]
    private static GameObject Sort() => SortWindow(ParentType.Manager);

    [Tree("UI/ConceptCardEquipSort")]
    private static GameObject SlotSort() => SortWindow(ParentType.Equip);

    private static GameObject SortWindow(ParentType owner)
    {
        var window = Ui.Dialog<ConceptCardListSortWindow>("CardOrder", WindowSize.Medium);
        Ui.Header(window, "Order", $"CARDORDER_CANCEL_{owner}");
        window.parent_type = owner;
        window.SortToggles = Choices(4, Enum.GetValues<Key>().Select(static key => (key, GetTypeString(key))).Where(static choice => choice.Item2 != ""));
        Ui.Space(window);
        window.SortOrderToggles = Choices(2, [(Key.ASCENDING, "Lowest first"), (Key.DESCENDING, "Highest first")]);
        Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Size(width: 220).Heard(window, $"CARDORDER_SAVE_{owner}").Link(window.Pins(), PIN_SAVE)
            .Link(PIN_SAVE_END, window.Exit("Agreed"));
        window.Event($"CARDORDER_CANCEL_{owner}").Link(window.Pins(), PIN_CANCEL).Link(PIN_CANCEL_END, window.Exit("Closed"));
        return window.GameObject;

        Item[] Choices(int columns, IEnumerable<(Key Key, string Text)> choices)
        {
            var tabs = Ui.Tabs(window, columns, Ui.MediumBody, [.. choices.Select(static choice => choice.Text)]);
            return [.. choices.Zip(tabs, static (choice, tab) => new Item { type = choice.Key, toggle = tab })];
        }
    }

    [Tree("UI/ConceptCardFilter")]
    private static GameObject Filter()
    {
        var window = Ui.Dialog<ConceptCardListFilterWindow>("CardFilter", WindowSize.Medium);
        Ui.Header(window, "Show only", "CARDFILTER_CANCEL");
        var tabs = Ui.Line(window);
        var toggle = Ui.TabButton(tabs, "", tabs.GameObject.Add<ToggleGroup>());
        var tab = window.mTabTemplate = toggle.GameObject.Add<ConceptCardFilterTab>();
        (tab.mToggle, tab.mNames, tab.mFilteredObject) = (toggle, toggle.AllInChildren<Label>(inactive: true), Ui.IsOn(toggle));
        var list = Ui.List(window);
        window.mPage = list.Content!.GameObject.Add<CanvasGroup>();
        var category = window.mCategoryTemplate = Ui.Stack(list, 8).GameObject.Add<ConceptCardFilterCategory>();
        category.mHeaderText = Ui.Text(category, "", TextLook.Heading);
        category.mToggleTemplate = (RectTransform)Ui.Toggle(GrowthParts.Grid(category, 3, new(210, 40)), "").Transform.Parent!.Hidden();
        var footer = Ui.Footer(window);
        Hear(toggle, PIN_INPUT_TAB_CHANGE);
        Hear(Ui.Button(footer, "All"), PIN_INPUT_ALL_SELECT);
        Hear(Ui.Button(footer, "Clear"), PIN_INPUT_ALL_CLEAR_SELECT);
        Hear(Ui.Button(footer, "sys.CMD_OK", ButtonKind.Yolk).Size(width: 220), PIN_INPUT_SAVE);
        window.Event("CARDFILTER_CANCEL").Link(window.Pins(), PIN_INPUT_CANCEL).Link(PIN_OUTPUT_CANCEL_END, window.Exit("Closed"));
        window.Pins().Link(PIN_OUTPUT_SAVE_END, window.Exit("Agreed"));
        tab.Hidden();
        category.Hidden();
        return window.GameObject;

        void Hear(Selectable button, int pin) => button.Heard(window, $"CARDFILTER_{pin}").Link(window.Pins(), pin);
    }
}
