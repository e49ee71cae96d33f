using Content.Units;
using static Content.Kit.RoomParts;
using static VIDA.GuildTrainingWindow;
using static VIDA.ParameterTypes;

namespace Content.Guilds;

// The training ground, and the windows about its energy.
internal static partial class GuildRoom
{
    /// <summary>The global event that opens the list of units for a slot of the training ground.</summary>
    public const string ChooseTrainee = "UNITLIST_GUILD_TRAINING";

    [Tree("UI/Guild/Training")]
    private static GameObject Training()
    {
        var ground = Dialog<GuildTrainingWindow>("TrainingGround", "Training ground", WindowSize.Large);
        var top = Ui.Line(ground).Size(height: 44);
        Ui.Text(top, "Each round brings a unit’s shards. The next begins by itself while there is energy.", TextLook.Secondary).Grow();
        var status = ground.mTrainingTitleEff = Ui.Make<GuildTrainingTitleStatus>(top, "Status").Size(170, 36);
        (status.mTrainingNowEff, status.mTrainingEnergyLack) = (Word("Hard at it", Skin.Copper), Word("Out of energy", Skin.Iron));
        ground.mPagePullDown = Ui.Pulldown(top, 170);
        var slots = Ui.Line(ground, 14).Grow(1, 1);
        ground.mUnitSlots = [.. Enumerable.Range(1, 4).Select(no => Slot(slots).Named("Slot" + no))];
        var closed = ground.mUnLockText = Ui.Text(slots, "", TextLook.Strong, Align.MiddleCenter).Place(Align.MiddleCenter, 0, -42, 208, 50).Hidden(); // below the lock
        closed.Plays(new MotionGraph().State("told", new MotionClip().Zoom(1.3f, 1, 0.3f)));
        var tapped = ground.Local("LOCK_SLOT_MESSAGE");
        tapped.Switches("Triggered", closed, false);
        tapped.Switches("Triggered", closed, true);

        var footer = Ui.Footer(ground, Align.MiddleLeft);
        var tank = Ui.Stack(footer, 4).Share();
        var numbers = Ui.Line(tank, 24);
        ground.mMaxEnergyTxt = (ground.mNowEnergyTxt = Pair(numbers, "Energy", TextLook.Name)).OutOf();
        ground.mEnergyRestTimeTxt = Pair(numbers, "Lasts for");
        ground.mEnergyBar = Ui.Gauge(tank, GaugeKind.Health, 0);
        ground.RestTimeFontRed = Skin.Iron;
        ground.RestTimeFontYellow = Skin.Ink;
        ground.BarNowEnergyEnable = Skin.Ink;
        ground.BarNowEnergyDisable = Skin.Iron;
        ground.mPushEnergyLimitToggle = Ui.Toggle(footer, "Remind me");
        ground.mPushEnergyLimitToggle.Transform.Parent!.Size(width: 150);
        Ui.Button(footer, "", icon: Sign.Eye).Named("TankSizes").Leads(ground.PopupWithValues(TankSizes), "Create");
        var refill = ground.PopupWithValues(Refill);
        ground.mEnergyChargeBtnBadge = Ui.Waits(Ui.Button(footer, "Refill", ButtonKind.Cobalt).Size(width: 220).Leads(refill, "Create"));

        var pins = ground.Pins();
        ground.AtStart().Link(ground.Node<FlowNode_ReqGuildTraining>()).Link(FlowNode_ReqGuildTraining.PIN_DONE, pins, PIN_INIT)
            .Link(PIN_ERROR, ground.Exit("Closed"));
        var collect = ground.Node<FlowNode_ReqGuildTrainingReward>();
        pins.Link(PIN_FINISHED, collect).Link(FlowNode_ReqGuildTrainingReward.PIN_DONE, pins, PIN_REFRESH);
        pins.Link(PIN_OUT_OF_PERIOD, collect);
        pins.Link(PIN_REWARDS, ground.PopupWithValues(Harvest), "Create").Link("Closed", pins, PIN_REFRESH);
        pins.Link(PIN_REFILL, refill, "Create").Link("Created", pins, PIN_POPUP_OPENED);
        refill.Link("Closed", pins, PIN_REFRESH);

        pins.Link(PIN_READY, ground.Opener(UnitList.Window), "Create"); // it waits there, closed
        pins.Link(PIN_UNIT_LIST, ground.Raising(ChooseTrainee));
        ground.Hearing(UnitList.Chosen).Link(pins, PIN_UNIT_CHOSEN);
        ground.Hearing("UNITLIST_EMPTIED").Link(pins, PIN_UNIT_REMOVED);
        ground.Hearing(UnitList.Closed).Link(pins, PIN_POPUP_CLOSED);
        pins.Link(PIN_SET, ground.Node<FlowNode_ReqGuildTrainingSet>())
            .Link(FlowNode_ReqGuildTrainingSet.PIN_DONE, ground.Node<FlowNode_TriggerButtonEvent>(static n => (n.EventName, n.Force) = ("UNITLIST_BTN_CLOSE", true)));
        return ground.GameObject;

        CanvasGroup Word(string text, Color color)
        {
            var word = Ui.Text(status, text, TextLook.Heading, Align.MiddleRight).Cover();
            word.Color = color;
            return word.GameObject.Add<CanvasGroup>();
        }
    }

    private static GuildTrainingUnitSlot Slot(Component line)
    {
        var card = Ui.Panel(line, Plate.Card, 12, 2);
        var slot = card.GameObject.Add<GuildTrainingUnitSlot>();
        var floor = Ui.Panel(card, Plate.Inset, 0).Grow(1, 1);
        slot.mStage = Ui.Preview(floor);
        slot.mSlotLock = Ui.Icon(floor, Sign.Lock).Place(Align.MiddleCenter, 0, 0, 56, 56).Hidden().GameObject;
        slot.mSlotLock.Get<Image>()!.Color = Skin.Slate;
        slot.mUnitNull = Ui.Icon(floor, Sign.Plus).Place(Align.MiddleCenter, 0, 0, 56, 56).Hidden().GameObject;
        slot.mUnit = Ui.Value(floor, UNIT_NAME, TextLook.Heading, Align.MiddleCenter).Place(Align.UpperCenter, 0, -6, 220, 30).Hidden().GameObject;
        slot.mTrainingTime = Ui.Text(card, "", TextLook.Name, Align.MiddleCenter).Size(height: 40);
        (slot.UnitTimeFontRed, slot.UnitTimeFontBlue, slot.UnitTimeFontDefalt) = (Skin.Iron, Skin.Cobalt, Skin.Slate);
        Ui.Press(card).Click(slot.OnClick);
        return slot;
    }

    [Tree("UI/Guild/Harvest")]
    private static GameObject Harvest()
    {
        var window = Dialog<GuildTrainingItemReceive>("Harvest", "Training has paid off", WindowSize.Medium);
        window.mContent = Things.NamedGift(Ui.Line(window, align: Align.MiddleCenter).Grow(1, 1)).Hidden().GameObject;
        Onward(Ui.Footer(window), "Well done").Leaves(window);
        window.AtStart().Link(window.Pins(), GuildTrainingItemReceive.PIN_IN_INIT).Link(GuildTrainingItemReceive.PIN_OUT_ERROR, window.Exit("Closed"));
        return window.GameObject;
    }

    [Tree("UI/Guild/TankSizes")]
    private static GameObject TankSizes()
    {
        var window = Dialog<GuildTrainingEnergyInfo>("TankSizes", "Room for energy", WindowSize.Small);
        Ui.Text(window, "A larger guild stores more.", TextLook.Secondary, Align.MiddleCenter);
        var row = Ui.Row<SerializeValueBehaviour>(Ui.List(window, gap: 6), 56);
        Pair(row, "Members").Key(GuildTrainingEnergyInfo.SVB_NAME_MEM_COUNT_MIN);
        Pair(row, "to").Key(GuildTrainingEnergyInfo.SVB_NAME_MEM_COUNT_MAX);
        Ui.Space(row);
        Pair(row, "Energy").Key(GuildTrainingEnergyInfo.SVB_NAME_ENERGY_NUM);
        window.mContent = row.Hidden().GameObject;
        window.AtStart().Link(window.Pins(), GuildTrainingEnergyInfo.PIN_IN_INIT).Link(GuildTrainingEnergyInfo.PIN_OUT_ERROR, window.Exit("Closed"));
        return window.GameObject;
    }

    [Tree("UI/Guild/Refill")]
    private static GameObject Refill()
    {
        var window = Dialog<GuildTrainingEnergyCharge>("Refilling", "Refill", WindowSize.Large);
        var pins = window.Pins();
        window.mEnergyMaxTxt = (window.mEnergyNowTxt = Pair(window, "Energy", TextLook.Name)).OutOf();
        (window.TextColorBlue, window.TextColorRed) = (Skin.Ink, Skin.Iron);
        window.mAfterBar = Ui.Gauge(window, GaugeKind.Experience, 0);
        window.mBeforeBar = Ui.Gauge(window.mAfterBar, GaugeKind.Health, 0).Cover();
        window.mBeforeBar.Get<Image>()!.Enabled = false;
        var list = Ui.List(window, gap: 8);
        window.mContentGold = Way(static row => Things.Sum(row, Ref.To<Texture2D>("ItemIcon/it_gold"), 68).Shows(GLOBAL_PLAYER_GOLD));
        window.mContent = Way(static row => Things.Item(row, 68)).Hidden();
        var footer = Ui.Footer(window, Align.MiddleRight);
        Ui.Button(footer, "Clear").Leads(pins, GuildTrainingEnergyCharge.PIN_CLEAR);
        window.mMaxBtn = Ui.Button(footer, "Fill up with the ticked").Leads(pins, GuildTrainingEnergyCharge.PIN_FILL);
        window.mDecideBtn = Onward(footer, "Refill").Named("Pour it in").Leads(pins, GuildTrainingEnergyCharge.PIN_CONFIRM);
        window.AtStart().Link(pins, GuildTrainingEnergyCharge.PIN_INIT);
        pins.Link(GuildTrainingEnergyCharge.PIN_REQUEST, window.Node<FlowNode_ReqGuildTrainingAdd>())
            .Link(FlowNode_ReqGuildTrainingAdd.PIN_DONE, window.Exit("Closed"));
        pins.Link(GuildTrainingEnergyCharge.PIN_ERROR, window.Exit("Closed"));
        return window.GameObject;

        EnergyChargeRow Way(Action<Component> picture)
        {
            var row = Ui.Row<EnergyChargeRow>(list, 90);
            row.MaxCheckToggle = Ui.Toggle(row, "");
            row.MaxCheckToggle.Transform.Parent!.Size(width: 36);
            picture(row);
            var worth = Ui.Stack(row, 0).Size(width: 170);
            (row.EnergyTitleTxt, row.EnergyValueTxt) = (Ui.Text(worth, "", TextLook.Secondary), Pair(worth, "Energy"));
            row.Slider = Ui.Slider(row, whole: true).Grow();
            (row.MinusBtn, row.UseNumTxt, row.PlusBtn) = Ui.Counter(row, "0");
            row.UseNumTxt.Transform.Parent!.Size(width: 170);
            return row;
        }
    }
}
