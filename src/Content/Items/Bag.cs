using Content.Guide;
using Content.Mail;

namespace Content.Items;

/// <summary>All items that the player has, and a closer look at one.</summary>
internal static class Bag
{
    [Tree("UI/Bag")]
    public static GameObject Screen()
    {
        var window = Ui.Window("Bag", WindowSize.Large).Plays(Motions.Dialog());
        Ui.Header(window, "sys.BAG_TITLE", exit: "Closed");
        window.Greets(Greeting.Bag);
        var tabs = Ui.Tabs(window, "sys.BAG_USED", "sys.BAG_EQUIP", "sys.BAG_MATERIAL", "sys.BAG_EVOLUTION", "sys.BAG_PIECES", "sys.BAG_GEAR_PIECES", "sys.BAG_TICKETS", "sys.BAG_OTHER");
        tabs[1].Size(width: 136); // the longest word of all
        var list = Ui.List<ContentController>(window, out var keeper, new(336, 92), columns: 3);
        var bag = keeper.GameObject.Add<ItemListWindow>();
        bag.ToggleShowUsed = tabs[0];
        bag.ToggleShowEquip = tabs[1];
        bag.ToggleShowMaterial = tabs[2];
        bag.ToggleShowEvolMaterial = tabs[3];
        bag.ToggleShowUnitPiece = tabs[4];
        bag.ToggleShowArtifactPiece = tabs[5];
        bag.ToggleShowTicket = tabs[6];
        bag.ToggleShowOther = tabs[7];
        bag.NoItemText = Ui.Text(window, "sys.BAG_EMPTY", TextLook.Secondary, Align.MiddleCenter).Cover().GameObject;

        var row = Ui.Item<ListItemEvents>(list);
        Things.Item(row, 68, counted: false).Frame!.RaycastTarget = false;
        Ui.Value(row, ParameterTypes.ITEM_NAME, TextLook.Strong).Grow();
        Ui.Value(row, ParameterTypes.ITEM_AMOUNT, TextLook.Name, Align.MiddleRight).Size(width: 60);
        bag.Pins().Opens(ItemListWindow.Chosen, Stack).Link("Closed", bag.Pins(), "Refresh");
        Provisions.AddTo(window);
        Home.Rooms.GoesOnLeaving(window.GameObject);
        return window.GameObject;
    }

    /// <summary>In the bag, a thing also tells where there is more of it.</summary>
    [Tree("UI/BagItem")]
    private static GameObject Stack()
    {
        var window = About<ItemListDetailWindow>("BagItem", WindowSize.Medium);
        var footer = Ui.Footer(window);
        window.mSources = Ui.Button(footer, "Where to find it", ButtonKind.Cobalt).Size(width: 240).Hidden();
        window.mAwaken = Ui.Button(footer, "Awaken", ButtonKind.Yolk).Size(width: 180).Hidden();
        var sell = window.Popup(Shops.Selling.Things);
        window.mSell = Ui.Button(footer, "Sell").Size(width: 120).Leads(sell, "Create").Hidden();
        sell.Link("Destroyed", window.Pins(), "Reload");
        Way(ItemUse.Unit, "UnitList");
        Way(ItemUse.Equipment, Units.PolishRoom.Name, UnlockTargets.EnhanceEquip);
        Way(ItemUse.Artifact, Artifacts.Forge.Name, UnlockTargets.Artifact);
        Way(ItemUse.Rune, Runes.RuneRoom.Name, UnlockTargets.Rune);
        Way(ItemUse.Card, Cards.CardRoom.Name, UnlockTargets.ConceptCard);
        var food = window.Node<FlowNode_HealApWindow>(static n => n.Modal = true).SubPins(Home.Food.Screen);
        Use(ItemUse.Food).Leads(food, "Home");
        food.Link("Destroyed", window.Pins(), "Reload");
        window.mSources.Heard(window, "BAGITEM_SOURCES").Opens("Triggered", Quests.Skips.WhereFound);
        Home.Rooms.GoesOnLeaving(window.GameObject);
        return window.GameObject;

        void Way(ItemUse use, string room, UnlockTargets? needs = null)
        {
            var button = Use(use).Leads(window.Raising(Home.Rooms.Way(room)));
            if (needs is { } feature) Ui.LevelLock(button, feature);
        }

        VIDA_Button Use(ItemUse use)
        {
            var button = Ui.Button(footer, "Use it", ButtonKind.Yolk).Size(width: 180).Hidden();
            button.GameObject.Add<WayToUse>().Use = use;
            return button;
        }
    }

    /// <summary>A closer look at <see cref="GlobalVars.SelectedItemID"/>.</summary>
    public static T About<T>(string name, WindowSize size = WindowSize.Small) where T : ItemListDetailWindow
    {
        var window = Ui.Dialog<T>(name, size);
        Ui.Header(window, exit: "Closed").Shows(ParameterTypes.ITEM_NAME);
        var line = Ui.Line(window, 20).Grow(1, 1);
        Things.Item(line, 120, counted: false).Tooltip = false;
        var words = Ui.Stack(line, 10);
        Ui.Value(words, ParameterTypes.ITEM_DESC);
        var have = Ui.Line(words, 6);
        Ui.Text(have, "sys.BAG_YOU_HAVE", TextLook.Secondary);
        Ui.Text(have, "0", TextLook.Number).Shows(ParameterTypes.ITEM_AMOUNT);
        window.mItemLimitedText = Ui.Text(words, "sys.BAG_LIMITED", TextLook.Secondary)
            .Shows(ParameterTypes.ITEM_USE_PERIOD, instance: GameParameter.LimitItemInstanceType.ItemDetail).GameObject;
        return window;
    }
}
