using Content.Artifacts;
using Content.Cards;
using static Content.Kit.GrowthParts;

namespace Content.Units;

/// <summary>Units outside the crew's room: a closer look at one in a list, and the choice that an invitation gives.</summary>
internal static class UnitLooks
{
    private static readonly (string Key, string Caption)[] Attacks =
        [("WEAPON:Slash", "Cuts"), ("WEAPON:Stab", "Stabs"), ("WEAPON:Blow", "Blunt"), ("WEAPON:Shot", "Shots"), ("WEAPON:Magic", "Magic")];

    [Tree("UI/UnitChoice")]
    public static GameObject Choice()
    {
        var window = Ui.Dialog<GetUnitWindow>("UnitChoice", WindowSize.Large);
        Ui.Header(window, "sys.MAILBOX_CHOOSE", exit: "Closed");
        var list = Ui.List(window, 6, new(148, 196), 10);
        Ui.Empty(list, "Nobody like that on this list.");
        var plate = Ui.Panel(list, Plate.Card, 0).Named("Unit");
        var tile = UnitParts.Face(plate, 104).Place(Align.UpperCenter, 0, -14, 104, 104);
        tile.Rarity = UnitParts.Pips(Ui.Line(plate, 0, Align.MiddleCenter).Place(Align.LowerCenter, 0, 34, 136, 16), 15);
        var row = window.PieceTemplate = plate.GameObject.Add<GrowthRow>().Hidden();
        row.Title = Ui.Text(plate, "", TextLook.Heading, Align.MiddleCenter).Place(Align.LowerCenter, 0, 50, 136, 26);
        row.Detail = Ui.Text(plate, "", TextLook.Small, Align.MiddleCenter).Place(Align.LowerCenter, 0, 12, 136, 22);
        row.Button = Ui.Press(plate);
        row.Look = Ui.Button(plate, "", size: ButtonSize.Small, icon: Sign.Eye).Named("Look").Place(Align.UpperRight, -2, -2, 34, 32);
        Ui.SortMenu(window, Ui.Footer(window, Align.MiddleRight), "UNIT_CHOICE", window, [("Time", "As written"), ("Rarity", "Rarity"), ("HP", "HP"), ("Atk", "Attack"), ("Mag", "Magic"), ("Spd", "Speed")],
            [.. Enum.GetNames<EElement>()[1..].Select(static element => ("ELEM:" + element, element)), .. Attacks]).MenuID = ""; // invitations are rare: the next begins with everybody
        window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_ReqUnitSelectList>(n => n.mGetUnitWindow = window));
        var question = window.Popup(ChosenUnit, "Agreed");
        window.Pins().Link(GetUnitWindow.PIN_OUT_CHOSEN, question, "Create");
        question.Link("Agreed", window.Node<FlowNode_DownloadAssets>(static n => n.ProgressBar = true), "Download").Link("Download complete", window.Exit("Chosen"));
        return window.GameObject;
    }

    [Tree("UI/ChosenUnit")]
    private static GameObject ChosenUnit()
    {
        var window = Ui.Dialog<UnitGetUnlockWindow>("ChosenUnit", WindowSize.Small);
        Ui.Header(window, "sys.MAILBOX_CHOSEN", exit: "Closed");
        var tile = window.GameObject.Add<UnitIcon>();
        (tile.Icon, tile.IsLarge) = (Ui.Picture(Ui.Line(window, 0, Align.MiddleCenter)).Size(300, 300), true);
        tile.Rarity = UnitParts.Pips(Ui.Line(window, 0, Align.MiddleCenter).Size(height: 26), 24);
        window.UnitName = Ui.Text(window, "", TextLook.Heading, Align.MiddleCenter);
        var send = Ui.Button(Ui.Footer(window), "Send for them", ButtonKind.Yolk).Named("Send").Size(width: 240);
        window.DecideButton = send.GameObject;
        send.Leads(window.Pins(), UnitGetUnlockWindow.PIECE_CONVERT_CHECK);
        window.Pins().Link([UnitGetUnlockWindow.UNLOCK, UnitGetUnlockWindow.CONFIRMBOX_OK], window.Exit("Agreed"));
        return window.GameObject;
    }

    /// <summary>Somebody who isn't in the crew yet.</summary>
    [Tree(UnitGetDetail.PATH)]
    private static GameObject Stranger()
    {
        var look = Popup<UnitGetDetail>("A closer look", out var window, 1140);
        window.Tall(680);
        var columns = Ui.Columns(window, 2, 3);
        var floor = Ui.Panel(columns[0], Plate.Inset, 0).Grow(1, 1);
        var portrait = Ui.Clear(floor, "Portrait").Plays(Motions.Appearing(1));
        look.mBGUnitImage = Ui.Picture(portrait).Cover().Colored(Color.White with { A = 0.2f });
        look.mBGUnitImage.Uv = new(0.11f, 0, 0.78f, 1);
        look.Stage = Ui.Preview(floor);
        var tile = look.GameObject.Add<UnitIcon>();
        (tile.Name, tile.Element) = (GearParts.TitleOf(window), UnitParts.Element(floor, 44));
        tile.Rarity = UnitParts.Pips(Ui.Line(floor, 0, Align.MiddleCenter).Place(Align.LowerCenter, 0, 16, 300, 26), 24);

        var values = Ui.Line(columns[1], 8);
        (look.mMoveText, look.mJumpText, look.mRenkeiText) = (Value("Move"), Value("Jump"), Value("Teamwork"));
        var job = look.JobTemplate = Row(Ui.Line(columns[1], 8), 62, 40).Share().Hidden();
        (job.Detail!.GameObject.Active, job.Amount!.GameObject.Active) = (false, false);
        (job.Mark, job.Button) = (Chosen(job), Ui.Press(job));
        var ability = look.mAbilityTemplate = Row(Ui.List(columns[1], gap: 6), 68, 46).Hidden();
        ability.Mark = Ui.Icon(ability, Sign.Lock, 22).Colored(Skin.Slate).GameObject;
        Ui.Text(columns[1], "Leads with", TextLook.Secondary);
        look.LeaderSkill = Row(columns[1], 62, 0);
        return look.GameObject;

        Label Value(string name)
        {
            var line = Ui.Line(Ui.Panel(values, Plate.Inset, 0).Size(height: 38).Share()).Cover(14, 0, 14, 0);
            Ui.Text(line, name).Grow();
            return Ui.Text(line, "", TextLook.Number);
        }
    }

    [Tree(UnitToolTipWindow.PATH)]
    private static GameObject Tooltip() => Tooltip(static _ => { });

    /// <summary>The same for a unit that somebody lends.</summary>
    [Tree(SupportIcon.TooltipPath)]
    private static GameObject Lent() => Tooltip(static column =>
    {
        var line = Ui.Line(column, 8);
        Ui.Text(line, "Lent by", TextLook.Secondary);
        Ui.Value(line, ParameterTypes.SUPPORTER_NAME, TextLook.Strong);
        Ui.Text(line, "Level", TextLook.Secondary);
        Ui.Value(line, ParameterTypes.SUPPORTER_LEVEL, TextLook.Number);
        Ui.Icon(line, Emblem.Coin, 22);
        Ui.Value(line, ParameterTypes.SUPPORTER_COST, TextLook.Number);
    });

    private static GameObject Tooltip(Action<Component> about)
    {
        var tip = Popup<UnitToolTipWindow>("A closer look", out var window, 1080);
        var columns = Ui.Columns(window, 640, 330);
        var head = Ui.Line(columns[0], 16).Size(height: 104);
        var tile = UnitParts.Face(head, 96);
        var words = Ui.Stack(head, 2).Share();
        (tile.Name, tile.Job, tile.Rarity) = (GearParts.TitleOf(window), Ui.Text(words, "", TextLook.Heading), UnitParts.Pips(words, 20));
        UnitParts.Awakenings(words, 12); // all 25 beside the buttons
        tile.Tooltip = false; // it would open this window again
        var growth = Ui.Stack(head, 4).Size(width: 150);
        growth.ChildAlign = Align.MiddleCenter;
        tip.mLevelUpButton = Ui.Button(growth, "Level up", size: ButtonSize.Small).WhyNot("It is at its limit, or there is nothing to read in the bag.");
        tip.CanLevelUp = Ui.Tag(tip.mLevelUpButton, Align.UpperRight, 26, 18, look: TagLook.Good, sign: Sign.Up).Hidden().GameObject; // beside its words
        tip.mRankUpButton = Ui.Button(growth, "Rank up", ButtonKind.Yolk, ButtonSize.Small);
        (tip.Prefab_IkkatsuEquip, tip.Prefab_JobRankUp, tip.Prefab_JobMaster) = (GearWindows.RankUp, Results.RankUp, Results.JobMaster);
        (tip.Prefab_NewAbilityList, tip.Prefab_NewSkillList, tip.Prefab_ReturnItems) = (Results.Abilities, Results.Skills, Results.Returned);
        tip.Pins().Link(UnitToolTipWindow.PIN_OUT_READ, tip.Node<FlowNode_AddUnitExp>()).Link("Success", tip.Pins(), UnitToolTipWindow.PIN_IN_GROWN);
        Ui.Icon(head, Sign.Sword);
        tile.Power = Ui.Text(head, "", TextLook.Name);
        about(columns[0]);
        tip.Where = Ui.Text(columns[0], "", TextLook.Secondary);

        var jobs = Ui.Line(columns[0], 8);
        tip.Jobs = jobs.GameObject.Add<UnitJobDropdown>();
        var job = tip.Jobs.JobTemplate = Row(jobs, 62, 40).Share().Hidden();
        job.Amount!.Hidden();
        (job.Mark, job.Button) = (Chosen(job), Ui.Press(job));
        tip.Values = GearParts.Statuses(columns[0], 3, 205);
        tip.Values.ShowSign = false;
        Ui.Space(columns[0]);

        var worn = Ui.Line(columns[0], 8).Size(height: 84);
        (tip.Artifacts, tip.Cards) = Worn(worn, 80);
        Ui.Make<RectTransform>(worn, "Gap").Grow();
        var buttons = Ui.Stack(worn, 4).Size(width: 170);
        tip.mRuneButton = Ui.Button(buttons, "Runes", ButtonKind.Cobalt, ButtonSize.Small, Sign.Link).Size(height: 40).Grow();
        tip.CanWearRune = Ui.Grows(tip.mRuneButton);
        tip.mAutoSkillButton = Ui.Button(buttons, "Automatic", ButtonKind.Cobalt, ButtonSize.Small, Sign.Auto).Size(height: 40).Grow();

        Ui.Text(columns[1], "In battle", TextLook.Heading);
        var slots = Ui.Stack(columns[1], 6);
        tip.Abilities = slots.GameObject.Add<AbilitySlots>();
        (tip.Abilities.unitAbilityList, tip.Abilities.PickerPath) = (AbilityWindows.List(slots, 66, 38, ranksUp: false), AbilityWindows.Picker);
        foreach (var slot in new[] { tip.Abilities.unitAbilityList.Item_Normal, tip.Abilities.unitAbilityList.Item_Fixed })
            slot.Call = Ui.Press(Ui.Tag(slot, look: TagLook.Good, sign: Sign.Up).Named("Rises").Hidden());
        return tip.GameObject;
    }

    /// <summary>The artifacts and cards of the unit that is bound around the line.</summary>
    public static (ArtifactSlots Artifacts, ConceptCardSlots Cards) Worn(Component line, float side)
    {
        var (artifacts, cards) = (line.GameObject.Add<ArtifactSlots>(), line.GameObject.Add<ConceptCardSlots>());
        artifacts.Slots = [.. JobData.ARTIFACT_SLOT_TYPES.Select((_, i) => Ui.Slot(line, side, empty: Sign.Anvil).Named($"Artifact {i + 1}"))];
        foreach (var slot in artifacts.Slots) ArtifactParts.Tile(slot, side).Frame!.Cover();
        cards.mConceptCardSlots = [.. Enumerable.Range(1, UnitData.ConceptCardSlots).Select(i => Ui.Slot(line, side, empty: Sign.Book).Named($"Card {i}"))];
        cards.mConceptCardIcons = [.. cards.mConceptCardSlots.Select(slot => CardParts.Picture<ConceptCardIcon>(slot, side).Cover())];
        cards.CanFill = [.. cards.mConceptCardSlots.Select(static slot => Ui.Grows(slot, Sign.Plus).Transform.Over(slot).GameObject)];
        foreach (var slot in artifacts.Slots.Concat(cards.mConceptCardSlots)) slot.Pressed();
        return (artifacts, cards);
    }
}
