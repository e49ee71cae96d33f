using static Content.Kit.RoomParts;
using static VIDA.GuildFacilitySVB_Key;
using static VIDA.ParameterTypes;

namespace Content.Guilds;

// The buildings, and giving to them.
internal static partial class GuildRoom
{
    [Tree("UI/Guild/Buildings")]
    private static GameObject Buildings()
    {
        var window = Dialog<GuildFacilityEnhance>("Buildings", "Build", WindowSize.Medium);
        Ui.Text(window, "The yard makes room for members and training. The stall sells more as it grows.", TextLook.Secondary, Align.MiddleCenter);
        var card = Ui.Panel(Ui.Line(window, 24, Align.MiddleCenter).Grow(1, 1), Plate.Card, 20, 6).Named("Building").Size(310, 370);
        card.Values();
        Building(card, 1.4f);
        Fact(card, "Level").Shows(GUILD_FACILITY_LEVEL);
        Fact(card, "Given today").Shows(GUILD_FACILITY_INVEST_CURRENT).OutOf().Shows(GUILD_FACILITY_INVEST_LIMIT);
        window.mFacilityViewItemTemplate = Ui.Press(card).Click(window.OnClick_GuildFacilityItem, card.GameObject).Hidden().GameObject;
        var pins = window.Pins();
        pins.Link(GuildFacilityEnhance.PIN_ITEMS, window.PopupWithValues(GivingItems), "Create").Link("Closed", pins, GuildFacilityEnhance.PIN_REFRESH);
        pins.Link(GuildFacilityEnhance.PIN_GOLD, window.PopupWithValues(GivingGold), "Create").Link("Closed", pins, GuildFacilityEnhance.PIN_REFRESH);
        return window.GameObject;
    }

    [Tree("UI/Guild/GivingGold")]
    private static GameObject GivingGold()
    {
        var screen = Dialog<GuildFacilityEnhance_Gold>("GivingGold", "Give gold", WindowSize.Large);
        var side = Giving(screen, 1.4f);
        Ui.Space(side);
        var sum = Ui.Line(side, 10, Align.MiddleCenter);
        Ui.Icon(sum, Emblem.Coin, 48);
        screen.mSelectedGoldText = Ui.Text(sum, "", TextLook.KeyNumber);
        Fact(side, "You have").Shows(GLOBAL_PLAYER_GOLD);
        Ui.Space(side);
        Controls(screen, side);
        (screen.mIncrementMinusText, screen.mIncrementPlusText) = (screen.mMinusButton.InChildren<Label>()!, screen.mPlusButton.InChildren<Label>()!);
        return screen.GameObject;
    }

    [Tree("UI/Guild/GivingItems")]
    private static GameObject GivingItems()
    {
        var screen = Dialog<GuildFacilityEnhance_Item>("GivingItems", "Give materials", WindowSize.Large);
        var side = Giving(screen, 2);
        var cell = Ui.Cell<UlmyGuildFacilityEnhanceIconNode>(Ui.List(side, out screen.mContentController, new(104, 120), columns: 6, gap: 8), Plate.Row).Named("Material");
        var glow = Ui.Image(cell, Skin.Of(Plate.Row_Chosen)).Cover();
        (glow.Kind, cell.Chosen) = (ImageKind.Sliced, glow.GameObject);
        Things.Item(cell, 76);
        var worth = Ui.Line(cell, 3, Align.MiddleCenter);
        Ui.Icon(worth, Sign.Anvil, 16);
        Ui.Value(worth, GUILD_FACILITY_ENHANCEPOINT, TextLook.Strong);
        cell.Count = Ui.Badge(cell);
        cell.Count.Transform.Parent!.Place(Align.UpperRight, 0, 0, 40, 26);
        Ui.Press(cell).Click(screen.OnClick_GuildFacilityEnhanceMaterial, cell.GameObject);
        screen.mFacilityEnhanceSliderRoot = Controls(screen, side);
        return screen.GameObject;
    }

    private static void Building(Component column, float scale)
    {
        Ui.Image(Ui.Line(column, align: Align.MiddleCenter)).Size(160 * scale, 130 * scale).Shows(GUILD_FACILITY_IMAGE);
        Ui.Text(column, "", TextLook.Name, Align.MiddleCenter).Key("name");
    }

    /// <summary>The outlook at the left. Answers the column beside it, for what is given.</summary>
    private static Component Giving(GuildInvestment screen, float share)
    {
        var sides = Ui.Columns(screen, 1, share);
        var outlook = Ui.Panel(sides[0], Plate.Inset, 16, 5).Grow(1, 1);
        Building(outlook, 1);
        screen.mFacilityEnhanceAfterLevelText = Fact(outlook, "Level");
        screen.mFacilityExpGauge = Ui.Gauge(outlook, GaugeKind.Experience, 0);
        screen.mFacilityNextExpText = Fact(outlook, "To the next level");
        screen.mNormalLevelObject = screen.mFacilityNextExpText.Transform.Parent!.GameObject;
        screen.mMaxLevelObject = Ui.Text(outlook, "As large as it gets.", TextLook.Strong, Align.MiddleCenter).GameObject;
        var effect = Ui.Line(Ui.Stack(outlook, 4), 3);
        effect.Values();
        Ui.Text(effect, "", TextLook.Secondary).Grow().Key(EFFECT_NAME);
        Ui.Text(effect, "", TextLook.Number).Key(EFFECT_VALUE);
        Ui.Text(effect, " +", TextLook.Number).Key(EFFECT_PLUS_ICON).Color = Ui.Text(effect, "", TextLook.Number).Key(EFFECT_PLUS).Color = Skin.Copper;
        screen.mFacilityEffectTemplate = effect.Hidden().GameObject;
        Ui.Space(outlook);
        (screen.mCurrentInvestPoint = Fact(outlook, "Given today")).OutOf().Shows(GUILD_FACILITY_INVEST_LIMIT);
        screen.mFacilityInvestLimitGauge = Ui.Gauge(outlook, GaugeKind.Jewel, 0, thin: true);

        var cheer = Ui.Panel(outlook, Plate.Title, 0).Place(Align.UpperCenter, 0, -60, 220, 50);
        Ui.Text(cheer, "It has grown!", TextLook.Name, Align.MiddleCenter).Cover();
        screen.mEnhanceLevelupEffect = cheer.Plays(new MotionGraph().State("grown", new MotionClip().Zoom(0.6f, 1.3f, 1.2f))).Hidden().GameObject;

        var pins = screen.Pins();
        pins.Link(GuildInvestment.PIN_REQUEST, screen.Node<FlowNode_ReqGuildFacilityEnhance>())
            .Link(FlowNode_ReqGuildFacilityEnhance.PIN_DONE, pins, GuildInvestment.PIN_COUNT_UP);
        pins.Link(GuildInvestment.PIN_COUNTED, pins, GuildInvestment.PIN_RESET);
        screen.Local("PLAY_SE_ENHANCE").Link(screen.Node<FlowNode_PlaySE>(static n => n.cueID = "SE_0507"));
        return sides[1];
    }

    /// <summary>The slider with its buttons, which is answered, and below it the buttons that decide.</summary>
    private static GameObject Controls(GuildInvestment screen, Component side)
    {
        var line = Ui.Line(side, 10);
        screen.mMinusButton = Ui.Button(line, "–", size: ButtonSize.Small).Named("Less").Click(screen.Step, -1);
        screen.mFacilityEnhanceSlider = Ui.Slider(line, whole: true).Grow();
        screen.mPlusButton = Ui.Button(line, "+", size: ButtonSize.Small).Named("More").Click(screen.Step, 1);
        screen.mMaxButton = Ui.Button(line, "Most", size: ButtonSize.Small).Click(screen.OnClick_Max);
        var footer = Ui.Footer(side, Align.MiddleRight);
        screen.mEnhanceClearButton = Ui.Button(footer, "Clear").Leads(screen.Pins(), GuildInvestment.PIN_CLEAR);
        screen.mEnhanceSubmitButton = Onward(footer, "Give").Leads(screen.Pins(), GuildInvestment.PIN_SUBMIT).WhyNot("sys.GUILD_NOTHING_CHOSEN");
        screen.mEnhanceSubmitButton.Interactable = screen.mEnhanceClearButton.Interactable = false; // until something is chosen, also while the list fills
        return line.GameObject;
    }
}
