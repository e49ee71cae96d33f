/*
 * Builds the windows about a job's equipment: one slot with its recipe, making and replacing
 * pieces, confirming a rank or equipment, and polishing. Tagged methods each return the root of
 * one window, with its controls stored in the fields of its component. Buttons and output pins
 * start request nodes, whose success returns to the window while shortages lead to messages. Costs
 * and Bill build the price part for the confirmations, and Converted and Shelf are public pieces
 * that other windows can use too. The order of calls sets the order on screen, and some methods
 * move a child afterwards to correct it.
 */
using Content.Kit;
using Content.Shops;
using static Content.Kit.GrowthParts;
using static Content.Quests.QuestParts;

namespace Content.Units;

/// <summary>The windows about a job's equipment: one slot, all of them at once, and polishing.</summary>
internal static class GearWindows
{
    /// <summary>
    /// Paths of the two confirmations. They are public so that code opening these windows can use
    /// the same strings as the tags below.
    /// </summary>
    public const string RankUp = "UI/UnitJobRankUpConfirm", EquipOnly = "UI/UnitJobEquipConfirm";

    /// <summary>
    /// The left side shows the piece and the buttons to put it on; the right side shows how to get
    /// it, by quest, shop or recipe.
    /// </summary>
    [Tree(UnitManagementWindow.PATH_UNIT_EQUIPMENT_WINDOW)]
    private static GameObject Slot()
    {
        var slot = Popup<UnitEquipmentWindow>("Equipment", out var window, 1020);
        var columns = Ui.Columns(window, 2, 3);
        var head = Ui.Line(columns[0], 16);
        // Put together by hand instead of with Row, because its parts are spread out: the picture
        // is in the head, the amount and detail are beside it, and the title is the window's own,
        // which so comes to show the name of the piece.
        var item = slot.Equipment = head.GameObject.Add<GrowthRow>();
        ItemPicture(item, head, 110);
        var names = Ui.Stack(head);
        (item.Title, item.Amount) = (Artifacts.GearParts.TitleOf(window), Ui.Text(names, "", TextLook.Name));
        item.Detail = Ui.Text(names);
        (slot.EquipAmountColor, slot.EquipAmountColorZero) = (Skin.Ink, Skin.Iron);
        slot.EquipItemParamTemplate = StatusLine(Ui.Stack(columns[0], 6));
        Ui.Space(columns[0]);
        slot.Condition = Ui.Text(columns[0], "", TextLook.Strong, Align.MiddleCenter);
        slot.CommonEquipButton = Ui.Button(columns[0], "Put on something else", icon: Sign.Swap).Named("Replace").Grow();
        slot.EquipButton = Ui.Button(columns[0], "Put on", ButtonKind.Yolk, ButtonSize.Main).Named("Wear").Grow().WhyNot("It is worn already, still missing, or asks for a higher level.");

        var right = Ui.Panel(columns[1], Plate.Inset, 16, 10).Grow(1, 1);
        // A step on the way from the piece to its parts. The line leaves 26 between tiles, and the
        // arrow, 18 wide and set 22 to the left of its tile, falls into that gap.
        var tile = Tile(Ui.Line(right, 26).Size(height: 52), 52, 52).Size(52, 52).Hidden();
        var step = slot.ItemTreeTemplate = tile.GameObject.Add<EquipTree>();
        (step.Row, step.Arrow) = (tile, Ui.Icon(tile, Sign.Next, 18).Place(Align.MiddleLeft, -22, 0, 18, 18).GameObject);
        step.CursorImage = Ui.Icon(tile, Emblem.Pip).Place(Align.UpperCenter, 0, 8, 20, 20);
        slot.SelectedItem = Ui.Text(right, "", TextLook.Heading);
        slot.QuestsParent = QuestRows(right);
        slot.ShopHasIt = Shelf(right);
        // The list, the price and both buttons for making are all inside this stack, so that
        // hiding it removes the whole recipe and leaves room for quests or the shop.
        var recipe = Ui.Stack(right, 8).Grow(1, 1);
        slot.RecipeParent = recipe.GameObject;
        var row = Row(Ui.List(recipe, gap: 8), isItem: true, pressed: true).Hidden();
        var part = slot.RecipeListItemTemplate = row.GameObject.Add<EquipRecipeItem>();
        (part.Row, part.CommonIcon) = (row, Ui.Icon(row, Sign.Swap).Colored(Skin.Copper).GameObject);
        var footer = Ui.Line(recipe, 10, Align.MiddleRight);
        slot.CreateCost = Price(footer);
        (slot.CreateButton, slot.CreateButtonAll) = (Make("Make it"), Make("Make parts too"));

        // One node serves both buttons: making just this piece enters at PIN_IN_REQUEST, making
        // its parts as well at PIN_IN_ONE_TAP. The results are therefore tied once: success
        // returns to the window, while a full bag, too little gold and missing material each show
        // their message.
        var create = slot.Node<FlowNode_CreateItem>();
        slot.Pins().Link(UnitEquipmentWindow.PIN_OUT_CREATE, create, FlowNode_CreateItem.PIN_IN_REQUEST);
        slot.Pins().Link(UnitEquipmentWindow.PIN_OUT_CREATE_ALL, create, FlowNode_CreateItem.PIN_IN_ONE_TAP);
        create.Link(FlowNode_CreateItem.PIN_OUT_SUCCESS, slot.Pins(), UnitEquipmentWindow.PIN_IN_CREATED);
        create.Link(FlowNode_CreateItem.PIN_OUT_FULL, slot.Message("sys.UE_BAG_FULL"));
        create.Link(FlowNode_CreateItem.PIN_OUT_NO_GOLD, slot.Message("sys.GOLD_NOT_ENOUGH"));
        create.Link(FlowNode_CreateItem.PIN_OUT_NO_MATERIAL, slot.Message("sys.ITEM_NOT_ENOUGH"));
        slot.Pins().Link(UnitEquipmentWindow.PIN_OUT_EQUIPPED, slot.Node<FlowNode_SetEquip>());
        LeadsToQuests(slot, UnitEquipmentWindow.PIN_OUT_QUEST, RestorePoints.UnitKyouka);
        return slot.GameObject;

        // Makes one of the two buttons in the recipe's footer; they differ in their words and
        // share the reason shown when they cannot be pressed.
        VIDA_Button Make(string what) => Ui.Button(footer, what, ButtonKind.Cobalt, icon: Sign.Anvil).Named("Make it").Size(width: 220)
            .WhyNot("Some of its parts are still missing. Click one to see where it is found.");
    }

    /// <summary>
    /// Asks before a piece is made along with its parts. It lists the items used and, through
    /// Converted, those that others stand in for.
    /// </summary>
    [Tree(UnitCompositeWindow.PATH)]
    private static GameObject Composite()
    {
        var all = Popup<UnitCompositeWindow>("Make it", out var window, 700);
        all.Question = Ui.Text(window, "", TextLook.Heading, Align.MiddleCenter);
        (all.ItemTemplate, all.CommonItemTemplate) = (Results.Items(window), Converted(window));
        all.DecideButton = Ui.Button(Ui.Footer(window), "Make it all", ButtonKind.Yolk).Named("Yes").Size(width: 220);
        return all.GameObject;
    }

    /// <summary>
    /// Asks before something else is put on in place of the proper piece, and shows that item and
    /// its price in gold.
    /// </summary>
    [Tree(CommonEquipWindow.PATH)]
    private static GameObject Common()
    {
        var common = Popup<CommonEquipWindow>("Something else will do", out var window, 620);
        common.CommonItem = Row(window, isItem: true);
        common.CommonDescription = Ui.Text(window, "", TextLook.Heading, Align.MiddleCenter);
        var footer = Ui.Footer(window);
        common.CommonCost = Price(Ui.Line(footer, 8));
        common.ButtonCommonEquip = Ui.Button(footer, "Put on", ButtonKind.Yolk).Named("Wear").Size(width: 220).WhyNot("It takes more of these, or more gold.");
        return common.GameObject;
    }

    /// <summary>
    /// The job goes at the top, so its row is made before Costs adds the rest.
    /// </summary>
    [Tree(RankUp)]
    private static GameObject RankUpWindow()
    {
        var confirm = Popup<UnitJobRankUpConfirm>("Job rank", out var window, 700);
        confirm.JobInfo = Row(window);
        confirm.JobInfo.Get<Image>()!.Sprite = Skin.Of(Plate.Row_Chosen);
        Costs(confirm, "Go ahead");
        var further = Ui.Stack(window, 8);
        // Costs has ended the window with its footer, so a new child comes after it. One step back
        // puts this stack just above the footer; without it the next rank and the shop would stand
        // below the buttons.
        further.Transform.SiblingIndex--; // above the price
        confirm.NextRank = Ui.Text(further, "", TextLook.Secondary, Align.MiddleCenter);
        confirm.ShopHasIt = Shelf(further);
        return confirm.GameObject;
    }

    [Tree(EquipOnly)]
    private static GameObject EquipWindow()
    {
        var confirm = Popup<UnitJobEquipConfirm>("Equipment", out var window, 700);
        Costs(confirm, "Put on");
        var notice = Ui.Text(window, "It stays on until the job goes up a rank.", TextLook.Secondary, Align.MiddleCenter);
        // Puts the notice right below the heading that Costs made, wherever that stands, by
        // counting from the heading's own place. So Costs has to run first.
        notice.Transform.SiblingIndex = confirm.AllEquipConfirm.Transform.SiblingIndex + 1;
        confirm.RankMaxEquipAttention = notice.GameObject;
        return confirm.GameObject;
    }

    /// <summary>
    /// The left side shows the job, its pieces and the chosen one's rank; the right side offers the
    /// materials, and the footer acts on them.
    /// </summary>
    [Tree(EnhanceEquipDetailWindow.PATH)]
    private static GameObject PolishWindow()
    {
        var polish = Popup<EnhanceEquipDetailWindow>("Polish", out var window, 1180);
        var columns = Ui.Columns(window, 2, 3);
        var job = Ui.Line(columns[0]).Size(height: 44);
        polish.TxtJob = Ui.Text(job, "", TextLook.Heading).Grow();
        polish.BtnJob = Ui.Button(job, "Next job", size: ButtonSize.Small, icon: Sign.Swap);
        var tile = polish.EquipmentTemplate = Tile(Ui.Line(columns[0], 2).Size(height: 96), 64, 70).Hidden();
        tile.Mark = Ui.Icon(tile, Emblem.Pip).Place(Align.UpperCenter, 0, 12, 24, 24).GameObject;
        var name = Ui.Line(columns[0]);
        (polish.TxtName, polish.TxtRank) = (Ui.Text(name, "", TextLook.Name).Grow(), Ui.Text(name, "", TextLook.Number));
        polish.Gauge = Ui.Gauge(columns[0], GaugeKind.Experience, 0);
        polish.ParamUpTemplate = StatusLine(Ui.Stack(columns[0], 6));
        polish.TxtComment = Ui.Text(columns[0], "", TextLook.Secondary);
        // The template is one object with two components: the general row for its look, and the
        // node that refers to it through Icon.
        var material = Choice(Ui.List(columns[1], gap: 8), 280, ticked: false);
        (polish.ItemTemplate = material.GameObject.Add<EnhanceEquipIconNode>()).Icon = material;

        var footer = Ui.Footer(window);
        var pins = polish.Pins();
        // This button, "Clear" and "Fill up" lead straight to input pins. "Polish it" has no such
        // link: the window holds the button in a field and asks for the request itself at
        // PIN_OUT_ENHANCE.
        polish.BtnAllEnhance = Ui.Button(footer, "Polish everything", ButtonKind.Cobalt).Leads(pins, EnhanceEquipDetailWindow.PIN_IN_CONFIRM_ALL);
        Ui.Space(footer);
        polish.BtnClear = Ui.Button(footer, "Clear").Leads(pins, EnhanceEquipDetailWindow.PIN_IN_CLEAR);
        polish.BtnMax = Ui.Button(footer, "Fill up").Leads(pins, EnhanceEquipDetailWindow.PIN_IN_MAX);
        polish.TxtCost = Price(Ui.Line(footer, 8));
        polish.BtnEnhance = Ui.Button(footer, "Polish it", ButtonKind.Yolk, ButtonSize.Main).WhyNot("Choose enough to fill a rank, and have the gold for it.");

        var one = polish.Node<FlowNode_EnhanceEquip>();
        pins.Link(EnhanceEquipDetailWindow.PIN_OUT_ENHANCE, one).Link("Success", pins, EnhanceEquipDetailWindow.PIN_IN_REFRESH);
        one.Link(FlowNode_EnhanceEquip.PIN_OUT_NO_GOLD, polish.Message("sys.GOLD_NOT_ENOUGH"));
        // Polishing everything has its own node but ends at the same refresh as a single piece, so
        // the window shows the new state in the same way.
        pins.Link(EnhanceEquipDetailWindow.PIN_OUT_ENHANCE_ALL, polish.Node<FlowNode_AllEnhanceEquip>()).Link("Success", pins, EnhanceEquipDetailWindow.PIN_IN_REFRESH);
        return polish.GameObject;
    }

    [Tree(EnhanceEquipDetailWindow.ALL_EQUIPENHANCE_UI_PATH)]
    private static GameObject PolishAllWindow()
    {
        var confirm = Popup<EquipEnhanceConfirmWindow>("Polish everything", out var window, 700);
        confirm.ItemTemplate = Results.Items(window);
        (confirm.mCostText, confirm.mCostErrorObj, confirm.DecideButton) = Bill(window, "Polish");
        return confirm.GameObject;
    }

    /// <summary>Lines about what is short, each with what takes its place.</summary>
    public static CommonConvertItem Converted(Component window)
    {
        var line = Ui.Line(Ui.Stack(window, 4), 8).Size(height: 50);
        var item = line.GameObject.Add<CommonConvertItem>().Hidden();
        item.Short = Side();
        Ui.Icon(line, Sign.Next, 20);
        item.Substitute = Side();
        return item;

        // Half of the line: a small item row without its detail. Both halves take an equal share,
        // so the arrow stays in the middle.
        GrowthRow Side()
        {
            var side = Row(line, 50, 34, isItem: true).Share();
            side.Detail!.Hidden();
            return side;
        }
    }

    /// <summary>
    /// Adds a hidden shop button to the parent and returns the component that controls it. That
    /// component sits on the parent itself, so give each shelf its own parent.
    /// </summary>
    public static ShelfWay Shelf(Component parent, ButtonSize size = ButtonSize.Normal)
    {
        var shelf = parent.GameObject.Add<ShelfWay>();
        shelf.Button = Ui.Button(parent, "Shop", ButtonKind.Cobalt, size, Sign.Shop).Named("ShopHasIt").Grow().Hidden();
        shelf.Offer = shelf.Button.InChildren<Label>()!;
        // Each of the two shops is opened by its own output pin. When the shop window is
        // destroyed, both return by PIN_IN_BACK, so the shelf need not know which one was open.
        foreach (var (shop, pin) in new[] { (EShopType.Normal, ShelfWay.PIN_OUT_EVERYDAY), (EShopType.Tabi, ShelfWay.PIN_OUT_AFAR) })
            shelf.Pins().OpensShop(pin, shop).Link("Destroyed", shelf.Pins(), ShelfWay.PIN_IN_BACK);
        return shelf;
    }

    /// <summary>
    /// The shared body of the rank and equipment confirmations: from top to bottom the heading, the
    /// items, the substitutes and the bill. It fills the fields of the common base type, and
    /// callers move their own additions into place afterwards.
    /// </summary>
    private static GameObject Costs(JobCostConfirm confirm, string yes)
    {
        confirm.AllEquipConfirm = Ui.Text(confirm.Window, "", TextLook.Heading, Align.MiddleCenter);
        (confirm.ListItem, confirm.CommonListItem) = (Results.Items(confirm.Window), Converted(confirm.Window));
        (confirm.CostText, confirm.NoGoldWarningText, confirm.YesButton) = Bill(confirm.Window, yes);
        return confirm.GameObject;
    }

    /// <summary>
    /// Makes the footer with the price, the warning about gold and the button to go ahead. The
    /// three come back in that order for the caller to store in its own fields, since the windows
    /// that use this name them differently.
    /// </summary>
    private static (Label Cost, GameObject TooLittle, VIDA_Button Yes) Bill(Component window, string yes)
    {
        var footer = Ui.Footer(window);
        var cost = Price(Ui.Line(footer, 8));
        var tooLittle = Ui.Text(footer, "sys.GOLD_NOT_ENOUGH", TextLook.Secondary).Colored(Skin.Iron);
        Ui.Space(footer);
        return (cost, tooLittle.GameObject, Ui.Button(footer, yes, ButtonKind.Yolk, ButtonSize.Main).Named("Go ahead").Size(width: 240).WhyNot("sys.GOLD_NOT_ENOUGH"));
    }
}
