using Content.Units;
using static Content.Artifacts.ArtifactParts;
using static Content.Artifacts.GearParts;
using static Content.Kit.GrowthParts;

namespace Content.Artifacts;

/// <summary>The small windows about artifacts.</summary>
internal static class ArtifactPopups
{
    public const string Raised = "UI/ArtifactRaised", Made = "UI/ArtifactMade", Parted = "UI/ArtifactsParted";

    /// <summary>Has a battle's result tell of inspirations once its show is over.</summary>
    public static void Inspirations(QuestResult result, int showOver)
    {
        var news = result.GameObject.Add<ResultInspirationSkill>();
        var window = Ui.Window("Inspiration");
        window.SetParent(result.Transform, false);
        Ui.Header(window, "Inspiration!");
        var line = Ui.Line(window, 16, Align.MiddleCenter);
        Ui.Picture(line).Size(110, 110).Shows(ParameterTypes.UNIT_ICON);
        Tile(line, 100);
        news.GoInsps = [Ui.Text(line, "Something new came to hand.", TextLook.Heading).GameObject];
        news.GoLvUps = [Ui.Text(line, "Practice tells.", TextLook.Heading).GameObject];
        (news.Window, news.Ability) = (window.GameObject, Ability(window, 84));
        news.Former = Ui.Text(window, "", TextLook.Strong, Align.MiddleCenter);
        news.NextBtn = Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Size(width: 220).GoesBack();
        var remains = result.Pins().Link(showOver, result.Node<FlowNode_IsRemainResultInspirationSkill>(), FlowNode_IsRemainResultInspirationSkill.PIN_IN_IS_EXIST);
        remains.Link(FlowNode_IsRemainResultInspirationSkill.PIN_OUT_YES, news.Pins(), ResultInspirationSkill.PIN_IN_START)
            .Link(ResultInspirationSkill.PIN_OUT_EXIT, remains, FlowNode_IsRemainResultInspirationSkill.PIN_IN_IS_NEXT);
    }

    [Tree("UI/ArtifactChoice")]
    public static GameObject Choice()
    {
        var window = Ui.Window("ArtifactChoice").Tall(500).Plays(Motions.Dialog());
        Ui.Header(window, "sys.MAILBOX_CHOOSE", exit: "Closed");
        var view = Ui.List<GetArtifactWindow>(window, out var list, CellSize, 5, 7);
        (list.ItemTemplate, list.MaxSelection) = (Item(view), 0);
        Ui.Pager(window, list);
        window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_ReqArtifactSelectList>(n => n.mGetArtifactWindow = list));
        var question = window.Popup(ChosenOne, "Agreed");
        list.Pins().Link(GetArtifactWindow.PIN_OUT_CHOSEN, question, "Create");
        question.Link("Agreed", window.Exit("Chosen"));
        return window.GameObject;
    }

    [Tree("UI/ChosenArtifact")]
    private static GameObject ChosenOne()
    {
        var window = Ui.Dialog<ArtifactGetUnlockWindow>("ChosenArtifact", WindowSize.Medium);
        Ui.Header(window, "sys.MAILBOX_CHOSEN", exit: "Closed");
        Head(window);
        (window.ArtifactStatus, window.AbilityListItem) = (Statuses(window, 3, 210), Ability(window));
        window.AbilityListItem.Amount!.Size = 16;
        window.Wearers = Ui.Text(window, "", TextLook.Secondary);
        Ui.Space(window);
        var footer = Ui.Footer(window);
        Ui.Button(footer, "Details").Named("Details").Leads(window.Pins(), ArtifactGetUnlockWindow.INPUT_ARTIFACT_DETAIL_SET);
        Ui.Button(footer, "sys.MAILBOX_TAKE", ButtonKind.Yolk).Named("Take").Size(width: 220).Leads(window.Exit("Agreed"), 1);
        return window.GameObject;
    }

    [Tree(ArtiFilterWindow.PATH)]
    private static GameObject FilterWindow()
    {
        var filter = Filter<ArtiFilterWindow>(out var window);
        var footer = Ui.Footer(window);
        Ui.Button(footer, "All").Named("All").Leads(filter.Pins(), ArtiFilterWindow.PIN_IN_ALL_SET);
        Ui.Button(footer, "Clear").Named("Clear").Leads(filter.Pins(), ArtiFilterWindow.PIN_IN_ALL_CLR);
        Ui.Button(footer, "sys.CMD_OK", ButtonKind.Yolk).Named("Narrow").Size(width: 240).Leads(filter.Pins(), ArtiFilterWindow.PIN_IN_UPDATE);
        return filter.GameObject;
    }

    [Tree(ArtifactWindow.ARTIFACT_EXPMAX_UI_PATH)]
    private static GameObject LevelUp() => LimitWindows.LevelUp<ArtifactLevelUpWindow>("Use these");

    [Tree(ArtifactLevelUpWindow.CONFIRM_PATH)]
    private static GameObject LevelUpConfirm() => LimitWindows.Confirm<ItemStacksWindow>("Use these?");

    [Tree(ArtifactDetailWindow.PATH)]
    private static GameObject Detail()
    {
        var detail = Popup<ArtifactDetailWindow>("", out var window, 860);
        var head = Head(window);
        head.Name!.Hidden();
        head.Name = TitleOf(window);
        Pieces(head, Jobs(window));
        detail.mStatus = Statuses(window, 3, 261);
        detail.Blows = Ui.Text(window, "", TextLook.Strong);
        detail.mVersusNote = Ui.Text(window, "VS counts only against other players.", TextLook.Secondary).GameObject;
        var bonus = Ui.Line(window, 6).Shows(ParameterTypes.ARTIFACT_INSPSKILL_BONUS);
        Ui.Text(bonus, "Levels that it gives to the skill of another of its kind:", TextLook.Secondary);
        Ui.Value(bonus, ParameterTypes.ARTIFACT_INSPSKILL_BONUS_VALUE, TextLook.Strong);
        var list = Ui.List(window, gap: 8);
        var content = detail.mAbilityContentTemplate = Ui.Stack(list, 8).GameObject.Add<ArtifactDetailAbilityContent>().Hidden();
        (content.mBaseAbilityItem, content.mDeriveTemplate) = (AbilityItem(content), AbilityWindows.Derived(content, AbilityItem));
        detail.mAbilityEmptyTextObject = Ui.Text(list.ViewArea!, "It teaches nothing.", TextLook.Secondary, Align.MiddleCenter).Cover().GameObject;
        var footer = Ui.Footer(window, Align.MiddleRight);
        Screens.Advice.Button(footer, ExternalLinkButton.eDisplayType.Artifact);
        detail.mHideDisplayAbilityToggle = Ui.Toggle(footer, "Show what was replaced", isOn: true);
        detail.mSetEffectsButton = Ui.Button(footer, "Sets", ButtonKind.Cobalt, icon: Sign.Link);
        return detail.GameObject;
    }

    private static ArtifactDetailAbilityItem AbilityItem(EngineObject parent)
    {
        var item = Row<ArtifactDetailAbilityItem>(parent, 78, 54, pressed: true);
        (item.mUnitIcon, item.mJobIcon) = (Ui.Picture(item).Size(38, 38), Ui.Picture(item).Size(30, 30));
        (item.mConditionsText, item.mLockImage) = (item.Amount!, Ui.Icon(item, Sign.Lock).Colored(Skin.Slate).GameObject);
        item.mConditionsText.Size = 16;
        var mask = Ui.Image(item, Color.White with { A = 0.6f }).Cover(3, 3, 3, 3);
        (item.mDisableMask, mask.RaycastTarget) = (mask.GameObject, false);
        item.Button!.Click(item.OpenAbilityDetail);
        return item;
    }

    /// <summary>Whom the bound artifact is for.</summary>
    public static RowLayout Jobs(EngineObject on) => Jobs<ArtifactJobs>(on);

    public static RowLayout Jobs<T>(EngineObject on) where T : JobRestrictionList
    {
        var line = Ui.Line(on, 12);
        Ui.Text(line, "For", TextLook.Strong);
        var jobs = line.GameObject.Add<T>();
        jobs.AnyJob = Ui.Text(line, "every job").GameObject;
        jobs.ListItem = Row(Ui.Line(line, 8), 52, 34).Size(width: 200).Hidden();
        jobs.ListItem.Detail!.Hidden();
        return line;
    }

    /// <summary>How many pieces of one of the player's there are, and how many the next diamond takes.</summary>
    private static void Pieces(ArtifactIcon of, EngineObject line)
    {
        Ui.Make<RectTransform>(line, "Gap").Grow();
        var pieces = Ui.Line(line, 6);
        Ui.Text(pieces, "Pieces", TextLook.Secondary);
        (of.PieceNum, of.EnoughColor) = (Ui.Text(pieces, "", TextLook.Number), Skin.Copper);
        Ui.Text(pieces, "/", TextLook.Secondary);
        (of.RarityUpCost, of.CanRarityUp) = (Ui.Text(pieces, "", TextLook.Number), pieces.GameObject);
    }

    [Tree(ArtifactSetList.PATH)]
    private static GameObject Sets()
    {
        var sets = Popup<ArtifactSetList>("Worn together", out var window, 800);
        var panel = Ui.Panel(Ui.List(window), Plate.Inset, 12, 8);
        var row = sets.m_SetListItemTemplate = panel.GameObject.Add<SkillAbilityDeriveListItem>().Hidden();
        row.TriggerTemplate = Tile(Ui.Line(panel, 8), 72).Hidden();
        (row.TriggerTemplate.InstanceType, row.TriggerTemplate.NotCreateGrayIcon) = (ArtifactIcon.InstanceTypes.SkillAbilityDeriveParam, []);
        (row.m_AbilityDeriveListTemplate, row.m_SkillDeriveListTemplate) = (AbilityWindows.Abilities(panel), AbilityWindows.Skills(panel, fades: true));
        return sets.GameObject;
    }

    [Tree(ArtifactWindow.ARTIFACT_RARITY_CHECK_UI_PATH)]
    private static GameObject RarityCheck()
    {
        var check = Popup<ArtifactRarityCheck>("Rare ones too?", out var window, 700);
        check.mLText = Ui.Text(window, "", TextLook.Heading, Align.MiddleCenter);
        check.mArtifactTemplate = Tile(Ui.List(window, 6, new(92), 10), 92).Hidden();
        var footer = Ui.Footer(window);
        Ui.Button(footer, "Keep them").Named("Keep").Leads(check.Pins(), ArtifactRarityCheck.INPUT_CANCEL);
        check.mButtonDecompose = Ui.Button(footer, "Take them apart", ButtonKind.Danger).Named("Apart").Leads(check.Pins(), ArtifactRarityCheck.INPUT_DECOMPOSE).GameObject;
        check.mButtonSell = Ui.Button(footer, "Sell them", ButtonKind.Danger).Named("Sold").Leads(check.Pins(), ArtifactRarityCheck.INPUT_SELL).GameObject;
        return check.GameObject;
    }

    [Tree(Raised)]
    private static GameObject RaisedWindow() => Changes("Another diamond!", hasHead: true);

    [Tree(Made)]
    private static GameObject MadeWindow() => Changes("Fresh from the anvil", hasHead: true);

    [Tree(Parted)]
    private static GameObject PartedWindow() => Changes("In return", hasHead: false);

    private static GameObject Changes(string title, bool hasHead)
    {
        var popup = Popup<Popup>(title, out var window, 620, closable: false);
        if (hasHead) Head(window, 110);
        var list = Ui.List(window, gap: 6).Content!.GameObject.Add<ChangeList>();
        list.ListItems =
        [
            Line(ArtifactWindow.ArtifactDataID, 48, static row => Ui.Text(row, "", TextLook.Strong)),
            Line(ArtifactWindow.GoldID, 64, Gold),
            Line(ArtifactWindow.ItemDataID, 72, Pieces),
            Learnt(),
        ];
        return Understood(popup);

        ChangeListItem Line(int id, float rowHeight, Func<ChangeListItem, Label> name)
        {
            var row = Ui.Row<ChangeListItem>(list, rowHeight).Hidden();
            (row.ID, row.Label, row.ValOld) = (id, name(row).Grow(), Ui.Text(row, "", TextLook.Number).Colored(Skin.Slate));
            Ui.Icon(row, Sign.Next, 16);
            row.ValNew = Ui.Text(row, "", TextLook.Number).Colored(Skin.Copper);
            return row;
        }

        static Label Gold(ChangeListItem row)
        {
            Ui.Icon(row, Emblem.Coin, 40);
            return Ui.Text(row, "sys.GOLD_NAME", TextLook.Strong);
        }

        static Label Pieces(ChangeListItem row)
        {
            Things.Item(row, 54, counted: false);
            return Ui.Value(row, ParameterTypes.ITEM_NAME, TextLook.Strong);
        }

        ChangeListItem Learnt()
        {
            var row = Ui.Row<ChangeListItem>(list, 48).Hidden();
            Ui.Text(row, "New ability", TextLook.Strong).Grow();
            (row.ID, row.Label) = (ArtifactWindow.NewAbilityID, Ui.Text(row, "", TextLook.Number).Colored(Skin.Copper));
            return row;
        }
    }
}
