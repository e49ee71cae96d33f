using Content.Kit;

namespace Content.Home;

/// <summary>Food that restores stamina: the list, and beside it how much of the chosen one to eat.</summary>
internal static class Food
{
    [Tree("UI/HealAP")]
    internal static GameObject Screen()
    {
        var window = Ui.Window("HealAP", WindowSize.Medium).Framed(940).Plays(Motions.Dialog());
        var food = window.GameObject.Add<HealAp>();
        Ui.Header(window, "Restore stamina", "HEALAP_CLOSED");
        var pins = food.Pins();
        var state = Ui.Line(window);
        Ui.Icon(state, Emblem.Cup, 40);
        food.now_ap = Ui.Text(state, "0", TextLook.Name);
        Ui.Text(state, "/", TextLook.Secondary);
        Ui.Value(state, ParameterTypes.GLOBAL_PLAYER_STAMINAMAX, TextLook.Name);
        food.LackAp = Ui.Text(state, "", TextLook.Strong);
        food.QuestInfo = food.LackAp.GameObject;
        Ui.Space(state);
        Ui.Text(state, "Food may fill it up to", TextLook.Secondary);
        food.max_ap = Ui.Text(state, "0", TextLook.Strong);

        var sides = Ui.Columns(window, 1, 1);
        var list = Ui.List(sides[0]);
        food.mItemParent = list.Content!.GameObject;
        food.mItemBase = Row(list);

        var panel = Ui.Panel(sides[1], Plate.Row, 20).Named("Amount").Hidden();
        food.bar = Amount(panel);
        Ui.Button(panel, "Eat", ButtonKind.Yolk).Click("HEALAP_EAT").Grow();
        ForGems(window, food);
        var show = window.Node<FlowNode_ToggleGameObject>(n => n.Target = panel.GameObject);
        pins.Link("Close", show, "Disable").Link(window.Node<FlowNode_ToggleGameObject>(n => n.Target = panel.GameObject), "Enable");
        window.Event("HEALAP_EAT").Link(pins, "Click Use");

        var ask = window.Node<FlowNode_YesNoDialog>(static n => (n.Title, n.Text) = ("Restore stamina", "That is more than the crew can hold, and the rest is lost. Eat it all the same? [!Eat|Keep]"));
        var send = window.Node<FlowNode_ReqHealAp>();
        pins.Link("Heal", send);
        pins.Link("HealOverFlow", ask, "Open");
        ask.Link("Yes", send);
        var close = window.Node<FlowNode_DestroyObject>(n => n.Target = window.GameObject);
        send.Link("Success", close);
        pins.Link(["NotRequiredHeal", "HealCoin"], close);
        window.Event("HEALAP_CLOSED").Link(close);
        return window.GameObject;
    }

    /// <summary>Whoever would rather keep the food can pay.</summary>
    private static void ForGems(Component window, HealAp food)
    {
        var footer = Ui.Footer(window);
        Ui.Text(footer, "Or keep the food:", TextLook.Secondary);
        var offer = Ui.Button(footer, "+0").Named("ForGems").Click(food.HealApCoin);
        food.heal_coin_text = offer.InChildren<Label>();
        Ui.Icon(offer, Emblem.Gem, 26);
        food.heal_coin_num = Ui.Text(offer, "0", TextLook.Number);
    }

    private static ListItemEvents Row(ScrollView list)
    {
        var row = Ui.Row<VIDA_Button>(list);
        row.Look = ControlLook.None;
        Ui.Picture(row).Size(62, 62).Shows(ParameterTypes.ITEM_ICON);
        var texts = Ui.Stack(row);
        Ui.Text(texts, "", TextLook.Heading).Shows(ParameterTypes.ITEM_NAME);
        Ui.Text(texts, "", TextLook.Secondary).Shows(ParameterTypes.ITEM_DESC);
        Ui.Text(row, "0", TextLook.Name).Shows(ParameterTypes.ITEM_AMOUNT);
        return row.GameObject.Add<ListItemEvents>();
    }

    private static HealApBar Amount(Image panel)
    {
        var bar = panel.GameObject.Add<HealApBar>();
        bar.HealApBase = panel.GameObject;
        bar.ItemCheckUse = Ui.Text(panel, "", TextLook.Name, Align.MiddleCenter);
        var line = Ui.Line(panel);
        var (minus, number, plus) = Ui.Counter(line);
        (bar.down_button, bar.Num, bar.up_button) = (minus.Click(bar.Down), number, plus.Click(bar.Up));
        bar.slider = Ui.Slider(line, 1, 2, whole: true).Grow();
        var gain = Ui.Line(line, 6);
        Ui.Icon(gain, Emblem.Cup, 34);
        Ui.Text(gain, "+", TextLook.Name);
        bar.HealApNum = Ui.Text(gain, "0", TextLook.Name);
        return bar;
    }
}
