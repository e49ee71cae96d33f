using static VIDA.FlowNode_BattleUI;

namespace Content.Battle;

internal static partial class Hud
{
    private const float MiddleSide = 130;
    private static readonly Vector2 RingMiddle = new(-146, 126);

    // The ring of commands, and in its middle what confirms and what leads back.
    private static void Commands(GameObject top, FlowNode_BattleUI ui)
    {
        ui.CommandObjectID = "BATTLE_COMMANDS";
        var commands = Ui.Make<UnitCommands>(top, "Commands").Cover().Id(ui.CommandObjectID);
        Ring(commands, ui);
        Confirm(commands, ui);

        var look = Panel(commands.GameObject, "LookingRound").On(top, ui.MapViewStart = "MapViewStart", ui.MapViewEnd = "MapViewEnd")
            .When(ui, opens: [], closes: [PIN_OUT_INPUT_TIME_LIMIT]);
        commands.ExitMapButton = Ui.Button(look, "Back to the turn", ButtonKind.Cobalt, icon: Sign.Back).Named("LeaveMap").GoesBack()
            .Place(Align.LowerRight, -24, 24, 240, 56).GameObject;
    }

    private static void Ring(UnitCommands commands, FlowNode_BattleUI ui)
    {
        var panel = Panel(commands.GameObject, "Ring").When(ui,
            opens: [PIN_OUT_COMMAND_SELECT_START], closes: [PIN_OUT_COMMAND_SELECTED, PIN_OUT_INPUT_TIME_LIMIT]);
        var ring = Ui.Make<CircularLayoutGroup>(panel, "Tiles").Place(Align.LowerRight, RingMiddle.X, RingMiddle.Y, 0, 0);
        ring.AngleMin = 202;
        ring.AngleMax = 30;
        ring.FixedStride = 32;
        ring.Radius = 150;
        ring.Fraction = 0;
        commands.AttackButton = Blow(Strike("Attack", Sign.Sword, "Attack")).GameObject;
        commands.RenkeiButton = Strike("AttackTogether", Sign.Party, "Attack").GameObject;
        commands.EndButton = Tile(ring, "EndTurn", Sign.Flag, "End turn").InRing().LockedBy(eMaskBattleUI.CMD_END).GameObject;
        commands.MapButton = Tile(ring, "LookRound", Sign.Eye, "Look", ButtonKind.Plain).InRing().LockedBy(eMaskBattleUI.MAP).GameObject;
        commands.ItemButton = Tile(ring, "Items", Sign.Bag, "Items").InRing().GameObject;
        var ability = Tile(ring, "Ability", Sign.Spark, "Skills").InRing().LockedBy(eMaskBattleUI.CMD_ABILITYS);
        ability.Face!.Find("Name")!.Shows(ParameterTypes.ABILITY_NAME);
        commands.AbilityButton = ability.GameObject;
        (commands.AbilityName, commands.AbilityDisableColor) = ("Name", Color.White with { A = 0.5f });
        (commands.OtherSkillName, commands.OtherSkillIconName) = ("Others", "");
        commands.GridEventButton = Tile(ring, "Touch", Sign.Gear, "Touch").InRing().GameObject;
        commands.UnitChgButton = Tile(ring, "Reserves", Sign.Swap, "Swap").InRing().GameObject;

        // Who only watches has nothing to order, and the players' plates lie there.
        var watches = ui.Node<FlowNode_Startup>().Link(ui.Node<FlowNode_MultiPlayVersusType>(), FlowNode_MultiPlayVersusType.CHECK_AUDIENCE);
        watches.Switches("OK", ring, false);

        var enough = Ui.Button(panel, "End practice", size: ButtonSize.Small, icon: Sign.Flag).Named("EndPractice").Place(Align.UpperLeft, 24, -106, 170, 44).Hidden();
        enough.Heard(panel, "BATTLE_END_PRACTICE").Link(panel.Node<FlowNode_TutorialBattleSkip>());
        panel.Hearing(Guide.Lessons.MayBeSkipped).Switches("Triggered", enough, true);

        // In the middle of the ring, and yellow once somebody is in reach.
        VIDA_Button Strike(string name, Sign sign, string text) => Middle(ring, name, sign, text, ButtonKind.Plain).Place(Align.MiddleCenter, 0, 0, MiddleSide, MiddleSide)
            .Or(ButtonKind.Yolk, ButtonSize.Main).LockedBy(eMaskBattleUI.CMD_ATTACK);
    }

    /// <summary>A unit that strikes by magic has another sign on its tile.</summary>
    private static VIDA_Button Blow(VIDA_Button tile)
    {
        var plain = tile.Face!.InChildren<Image>()!;
        var sign = Ui.Image<ImageArray>(tile.Face!).Named("Sign").Place(Align.UpperCenter, 0, -MiddleSide * 0.1f, MiddleSide * 0.37f, MiddleSide * 0.37f);
        (sign.Images, sign.Sprite, sign.Color) = ([Skin.Of(Sign.Sword), Skin.Of(Sign.Shine)], plain.Sprite, plain.Color);
        tile.GameObject.Add<UnitCommandsAttackContent>().mArray = sign;
        Objects.DestroyNow(plain.GameObject);
        return tile;
    }

    /// <summary>The tile in the middle of the ring, which takes the turn further.</summary>
    private static VIDA_Button Middle(EngineObject parent, string name, Sign sign, string text, ButtonKind kind)
    {
        var tile = Tile(parent, name, sign, text, kind, MiddleSide)
            .Place(Align.LowerRight, RingMiddle.X + MiddleSide / 2, RingMiddle.Y - MiddleSide / 2, MiddleSide, MiddleSide);
        var word = tile.Face!.Find("Name")!.Get<Label>()!;
        (word.Font, word.Size, word.MaxSize) = (Fonts.Title, 24, 24);
        word.Place(Align.LowerCenter, 0, 24, MiddleSide - 14, 34);
        return tile;
    }

    // Placed tiles are left out of layouts, but these are where the ring puts them.
    private static VIDA_Button InRing(this VIDA_Button tile)
    {
        tile.Get<LayoutElement>()!.IgnoreLayout = false;
        return tile;
    }

    private static void Confirm(UnitCommands commands, FlowNode_BattleUI ui)
    {
        var panel = Panel(commands.GameObject, "Confirm").When(ui,
            opens:
            [
                PIN_OUT_TARGET_SELECT_START, PIN_OUT_THROW_TARGET_SELECT_START, PIN_OUT_DIRECTION_START, PIN_OUT_GRID_EVENT_SELECT_START,
                PIN_OUT_UNIT_CHANGE_CONFIRM_START,
            ],
            closes:
            [
                PIN_OUT_TARGET_SELECT_END, PIN_OUT_THROW_TARGET_SELECT_END, PIN_OUT_DIRECTION_END, PIN_OUT_GRID_EVENT_SELECT_END,
                PIN_OUT_UNIT_CHANGE_CONFIRM_END, PIN_OUT_COMMAND_SELECT_START, PIN_OUT_INPUT_TIME_LIMIT,
            ]);
        var ok = Middle(panel, "OK", Sign.Check, "Strike", ButtonKind.Yolk).Or(ButtonKind.Plain, ButtonSize.Main);
        ok.GameObject.Add<KeyPress>();
        var word = ok.Face!.Find("Name")!.Get<Label>()!;
        commands.OKButton = ok.GameObject;
        commands.CancelButton = Ui.Button(panel, "Back", icon: Sign.Back).Named("Cancel").GoesBack().Place(Align.LowerRight, -232, 24, 128, 52).GameObject;

        var why = Ui.Panel(panel, Plate.Dark, 0).Named("WhyNot").Place(Align.LowerRight, RingMiddle.X + 110, RingMiddle.Y + 76, 220, 34);
        commands.WhyNot = Ui.Text(why, "", TextLook.Strong, Align.MiddleCenter).Cover(8, 0, 8, 0);
        why.Hidden();

        Say(PIN_OUT_TARGET_SELECT_START, "Do it");
        Say(PIN_OUT_THROW_TARGET_SELECT_START, "Lift");
        Say(PIN_OUT_DIRECTION_START, "End turn");
        Say(PIN_OUT_GRID_EVENT_SELECT_START, "Touch");
        Say(PIN_OUT_UNIT_CHANGE_CONFIRM_START, "Swap");

        void Say(PinRef pin, string text) => ui.Link(pin, panel.Node<FlowNode_SetText>(n => (n.Target, n.Text) = (word, text)));
    }

    // Lists to choose from: skills, items, reserves.
    private static void Choices(GameObject top, FlowNode_BattleUI ui)
    {
        (ui.SkillListID, ui.ItemListID, ui.UnitChgListID) = ("BATTLE_SKILLS", "BATTLE_ITEMS", "BATTLE_RESERVES");
        var back = top.Node<FlowNode_BattleEndState>();

        var skills = Choice(top, "Skills", "Skills", back).When(ui,
            opens: [PIN_OUT_SKILL_SELECT_START], closes: [PIN_OUT_SKILL_SELECT_END, PIN_OUT_INPUT_TIME_LIMIT]);
        var list = skills.GameObject.Add<UnitAbilitySkillList>().Id(ui.SkillListID);
        skills.AllInChildren<Label>(inactive: true).First(label => label.GameObject.Name == "Title").Shows(ParameterTypes.ABILITY_NAME);
        (list.ScrollViewRect, list.ItemTemplate) = SkillRow(skills);

        var items = Choice(top, "Items", "Items", back).When(ui, opens: [PIN_OUT_ITEM_SELECT_START], closes: [PIN_OUT_ITEM_SELECT_END, PIN_OUT_INPUT_TIME_LIMIT]);
        var bag = items.GameObject.Add<BattleInventory>().Id(ui.ItemListID);
        (bag.ListParent, bag.ItemTemplate, bag.EmptySlotTemplate, bag.EmptyLabel) = ItemRows(items);

        var reserves = Choice(top, "Reserves", "Who comes in?", back).When(ui,
            opens: [PIN_OUT_UNIT_CHANGE_SELECT_START], closes: [PIN_OUT_UNIT_CHANGE_SELECT_END, PIN_OUT_INPUT_TIME_LIMIT]);
        var changes = reserves.GameObject.Add<BattleUnitChg>().Id(ui.UnitChgListID);
        (changes.ListParent, changes.UnitTemplate, changes.EmptyTemplate) = ReserveRows(reserves);
    }

    private static RectTransform Choice(GameObject top, string name, string title, FlowNode_BattleEndState back)
    {
        var panel = Panel(top, name);
        var card = Ui.Panel(panel, Plate.Card).Named("Card").Place(Align.LowerRight, -24, 24, 430, 480);
        var head = Ui.Line(card);
        Ui.Text(head, title, TextLook.Name).Named("Title").Grow();
        string closing = $"BATTLE_{name.ToUpperInvariant()}_BACK";
        Ui.Button(head, "", icon: Sign.X).Named("Close").GoesBack().Click(closing);
        panel.Event(closing).Link(back, "Cancel");
        Ground.SetInner(panel, card);
        return panel;
    }

    private static (ScrollView, ListItemEvents) SkillRow(RectTransform panel)
    {
        var list = Ui.List(panel, gap: 8);
        var row = Ui.Item<ListItemEvents>(list, 76);
        var words = Ui.Stack(row);
        Ui.Text(words, "", TextLook.Strong).Shows(ParameterTypes.SKILL_NAME);
        Values.SkillEffect(words);
        var uses = row.GameObject.Add<UnitAbilitySkillListItem>();
        var limit = Ui.Line(row, 2).Named("Uses").Size(width: 48);
        uses.RemainObject = Ui.Text(limit, "", TextLook.Number).GameObject;
        Ui.Text(limit, "/", TextLook.Secondary);
        uses.MaxObject = Ui.Text(limit, "", TextLook.Secondary).GameObject;
        uses.LimitObject = limit.GameObject;
        var cast = Ui.Line(row, 2).Named("TakesTime").Size(width: 56);
        Ui.Icon(cast, Sign.Speed, 20);
        uses.SpeedObject = Ui.Text(cast, "", TextLook.Secondary).GameObject;
        uses.CastSpeedObject = cast.GameObject;
        var price = Ui.Stack(row, 0).Named("Price");
        price.Get<LayoutElement>()!.FlexibleWidth = 0; // the words need the room
        var cost = Ui.Line(price, 4, Align.MiddleRight).Named("Cost").Size(width: 56);
        Ui.Icon(cost, Sign.Spark, 20); // jewels, as on the unit's screen
        Ui.Text(cost, "", TextLook.Number).Shows(ParameterTypes.SKILL_MP);
        uses.Missing = Ui.Text(price, "", TextLook.Small, Align.MiddleRight).Named("Missing");
        uses.Missing.Wrap = false;
        return (list, row);
    }

    private static (RectTransform, ListItemEvents, ListItemEvents, GameObject) ItemRows(RectTransform panel)
    {
        var list = Ui.List(panel, gap: 8);
        var row = Ui.Item<ListItemEvents>(list, 72);
        Ui.Picture(row).Size(52, 52).Shows(ParameterTypes.ITEM_ICON);
        var words = Ui.Stack(row);
        Ui.Text(words, "", TextLook.Strong).Shows(ParameterTypes.ITEM_NAME);
        Ui.Text(words, "", TextLook.Small).Shows(ParameterTypes.ITEM_DESC);
        Ui.Text(row, "", TextLook.Number, Align.MiddleRight).Size(width: 34).Shows(ParameterTypes.ITEM_AMOUNT);
        var empty = Ui.Row<ListItemEvents>(list, 40);
        Ui.Text(empty, "An empty pocket", TextLook.Small);
        var nothing = Ui.Text(panel, "Nobody packed anything.", TextLook.Secondary, Align.MiddleCenter);
        return (list.Content!, row, empty, nothing.GameObject);
    }

    private static (RectTransform, ListItemEvents, ListItemEvents) ReserveRows(RectTransform panel)
    {
        var list = Ui.List(panel, gap: 8);
        var row = Ui.Item<ListItemEvents>(list, 92);
        Ui.Picture(row).Size(72, 72).Shows(ParameterTypes.UNIT_ICON);
        var words = Ui.Stack(row);
        Ui.Text(words, "", TextLook.Name).Shows(ParameterTypes.UNIT_NAME);
        var line = Ui.Line(words, 6);
        Ui.Word(line, "Lv", TextLook.Secondary);
        Ui.Text(line, "", TextLook.Number).Shows(ParameterTypes.UNIT_LEVEL);
        Ui.Gauge(words, thin: true).Shows(ParameterTypes.UNIT_HP);
        var empty = Ui.Row<ListItemEvents>(list, 60);
        Ui.Text(empty, "Nobody else is here.", TextLook.Small);
        return (list.Content!, row, empty);
    }
}
