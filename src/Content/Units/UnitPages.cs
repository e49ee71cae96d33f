using Content.Kit;

namespace Content.Units;

/// <summary>The pages behind the tabs of a unit's screen.</summary>
internal static class UnitPages
{
    /// <param name="above">So much is left for the unit's values.</param>
    public static T Page<T>(float above = 0) where T : Component, new()
    {
        var top = new GameObject("Page", typeof(RectTransform), typeof(CanvasGroup));
        var column = top.Add<ColumnLayout>().Cover(0, above);
        column.Spacing = 8;
        return top.Add<T>().Plays(Motions.Appearing());
    }

    [Tree(UnitEnhanceV3.PATH_EQUIPMENT_WINDOW)]
    private static GameObject EquipmentPage()
    {
        var page = Page<UnitEnhancePanel>(UnitScreen.ValuesHeight);
        var slots = Ui.Line(page, 4);
        page.EquipmentSlots = [.. Enumerable.Range(1, JobData.MAX_RANKUP_EQUIPS).Select(number =>
        {
            var tile = GrowthParts.Tile(slots, 84, 96);
            var slot = tile.GameObject.Add<UnitEquipmentSlotEvents>();
            tile.Button!.Click(slot.Select);
            slot.Tile = tile;
            tile.Amount!.Wrap = false;
            tile.Amount.BestFit = true;
            tile.Amount.MinSize = 13;
            tile.Amount.MaxSize = 17;
            return slot;
        })];

        Ui.Space(page);
        var worn = Ui.Line(page, 6).Size(height: 62);
        var next = Ui.Stack(worn, 2).Share();
        page.NextRank = Ui.Text(next, "", TextLook.Secondary);
        page.ShopHasIt = GearWindows.Shelf(Ui.Line(next), ButtonSize.Small);
        (page.Artifacts, page.ArtifactSlots) = Worn<EquipArtifactSlot>(worn, "Artifacts", "Artifact", JobData.ARTIFACT_SLOT_TYPES.Length);
        (page.Cards, page.mConceptCardSlots) = Worn<EquipConceptCardSlot>(worn, "Cards", "Card", UnitData.ConceptCardSlots);

        Ui.Space(page);
        var buttons = Ui.Line(page).Size(height: 76);
        page.PolishButton = Ui.Button(buttons, "Polish", icon: Sign.Anvil);
        const string Missing = "Equipment or gold is missing, or the unit’s level is too low. Click an empty place to see what it takes.";
        page.JobRankupAllIn = Ui.Button(buttons, "All the way").WhyNot(Missing);
        Ui.Space(buttons);
        page.JobRankCapCaution = Ui.Text(buttons, "", TextLook.Strong, Align.MiddleRight).Size(width: 380);
        (page.JobRankUpButton, page.JobUnlockButton) = (Onward(buttons, "Rank up").Id(Guide.Lessons.RankUp).WhyNot(Missing), Onward(buttons, "Learn job").WhyNot(Missing));
        (page.EquipButton, page.AllEquipButton) = (Onward(buttons, "Put on"), Onward(buttons, "Put on all").WhyNot(Missing));
        return page.GameObject;
    }

    [Tree(UnitEnhanceV3.PATH_UNIT_ENHANCE_WINDOW)]
    private static GameObject ExperiencePage()
    {
        var page = Page<UnitEnhancePanel>(UnitScreen.ValuesHeight);
        var card = Ui.Panel(Ui.Strip(page).Size(height: 178), Plate.Card, 0).Size(190, 172);
        var item = page.ExpItemTemplate = card.GameObject.Add<GrowthRow>().Hidden();
        GrowthParts.ItemPicture(item, card, 84).Place(Align.UpperLeft, 16, -16, 84, 84);
        item.Amount = Ui.Text(card, "", TextLook.Name, Align.MiddleRight).Place(Align.UpperRight, -14, -40, 84, 34);
        item.Title = Ui.Text(card, "", TextLook.Heading).Place(Align.LowerLeft, 16, 38, 170, 28);
        item.Detail = Ui.Text(card, "", TextLook.Secondary).Place(Align.LowerLeft, 16, 16, 170, 22);
        item.Button = Ui.Press(card);
        page.NoExpItems = Ui.Text(page, "Nothing to read. Parcels and missions bring letters, and foes leave some behind.", TextLook.Secondary, Align.MiddleCenter).Cover(0, 0, 0, 84).GameObject;
        Ui.Space(page);
        var buttons = Ui.Line(page).Size(height: 76);
        page.ExpItemHint = Ui.Text(buttons, "Click something to read it, or hold to read on.", TextLook.Secondary).Share();
        page.UnitLevelupButton = Onward(buttons, "Level up").WhyNot("You have nothing that teaches. Quests and expeditions bring some.");
        return page.GameObject;
    }

    [Tree(UnitEnhanceV3.PATH_ABILITY_UP_AND_SET_WINDOW)]
    private static GameObject AbilityPage()
    {
        var page = Page<UnitEnhancePanel>();
        var columns = Ui.Columns(page, 208, 380);
        columns[0].Transform.Parent!.Get<RowLayout>()!.Spacing = 10;
        columns[0].Spacing = columns[1].Spacing = 2;
        Ui.Text(columns[0], "In battle", TextLook.Heading).Size(height: 42);
        page.AbilitySlots = AbilityWindows.List(Ui.Stack(columns[0], 6), 62, 38, ranksUp: false);
        page.AbilitySlots.EnableIfJobLock = Ui.Text(columns[0], "sys.UE_JOB_NOT_UNLOCKED", TextLook.Secondary).GameObject;
        foreach (var slot in new[] { page.AbilitySlots.Item_Normal, page.AbilitySlots.Item_Fixed, page.AbilitySlots.Item_Empty })
        {
            slot.Row.Title!.Size = 17;
            slot.Row.Get<RowLayout>()!.Padding = new Padding(8, 0, 8, 10);
        }

        var head = Ui.Line(columns[1], 8).Size(height: 42);
        var points = head.GameObject.Add<AbilityRankUpPanel>();
        points.RemainingCount = Ui.Text(head, "", TextLook.Heading);
        points.RecoveryTimeText = Ui.Text(head, "", TextLook.Small).Grow();
        points.ResetButton = Ui.Button(head, "More", size: ButtonSize.Small).WhyNot("You have as many as you can hold, or no gems to buy more.");
        page.AbilityList = AbilityWindows.List(Ui.List(columns[1], gap: 8), 68, 38, ranksUp: true);
        page.AbilityList.ShowMasterAbilities = page.AbilityList.ShowLockedJobAbilities = true;
        return page.GameObject;
    }

    [Tree(UnitEnhanceV3.PATH_UNIT_PROFILE_WINDOW)]
    private static GameObject ProfilePage()
    {
        var page = Page<UnitProfileWindow>(UnitScreen.OtherValuesHeight);
        var about = Ui.Panel(page, Plate.Inset, 16, 6);
        var origin = Ui.Line(about);
        (page.Birth, page.Illustrator) = (Ui.Text(origin, "", TextLook.Heading).Grow(), Ui.Text(origin, "", TextLook.Small, Align.MiddleRight));
        page.ProfileTexts = [Ui.Text(about, "_PROFILE"), Ui.Text(about, "_SAYING", TextLook.Secondary)];
        var lead = Ui.Line(page, 8);
        Ui.Text(lead, "As the leader", TextLook.Strong).Grow();
        page.SwitchLeaderSkillButton = Ui.Button(lead, "", size: ButtonSize.Small, icon: Sign.Swap).Named("Other lead").Size(44, 40).WhyNot("This takes a fully grown card with a lead of its own.");
        page.SwitchLeaderSkillButton.Heard(page, "UNIT_LEAD").Opens("Triggered", Cards.PartyCards.Lead, "Agreed").Link("Agreed", page.Node<FlowNode_ReqConceptLeaderSkillSet>())
            .Raises(100, UnitScreen.LeadChanged);
        page.LeaderSkill = GrowthParts.Row(page, 72, 0);
        var list = Ui.List(page, gap: 6);
        page.Details = list.GameObject.Add<UnitStatusDetailWindow>();

        // The grid of values on the other pages has the first kinds already.
        ParamTypes[] kinds = [.. StatusListItem.Kinds.Where(static kind => kind > ParamTypes.Jmp)];
        ParamTypes[] elements = [.. kinds.Where(static kind => Enum.GetNames<EElement>().Any(kind.ToString().EndsWith))];
        ParamTypes[] ills = [.. kinds.Except(elements).Where(static kind => kind.ToString().Split('_')[0] is "Assist" or "Resist")];
        page.Details.m_Categories = [Group("Strengths", kinds.Except(elements).Except(ills)), Group("Elements", elements), Group("Conditions", ills)];
        return page.GameObject;

        UnitStatusDetailCategory Group(string title, IEnumerable<ParamTypes> shown)
        {
            var heading = Ui.Text(list, title, TextLook.Strong);
            var group = GrowthParts.Grid(list, 2, new(281, 38), 6).GameObject.Add<UnitStatusDetailCategory>();
            (group.m_ShowParamType, group.m_DisableObject, group.Template) = ([.. shown], heading.GameObject, GrowthParts.StatusLine(group));
            return group;
        }
    }

    /// <summary>The one next step on a page.</summary>
    public static VIDA_Button Onward(EngineObject line, string text) => Ui.Button(line, text, ButtonKind.Yolk, ButtonSize.Main).Size(width: 230);

    private static (GameObject Part, T[] Places) Worn<T>(EngineObject line, string title, string name, int count) where T : EquipSlot, new()
    {
        var stack = Ui.Stack(line, 0).Size(width: count * 46 + 6);
        Ui.Text(stack, title, TextLook.Small);
        var places = Ui.Line(stack, 4);
        return (stack.GameObject, [.. Enumerable.Range(1, count).Select(number =>
        {
            var plate = Ui.Panel(places, Plate.Inset, 0).Named($"{name} {number}").Size(42, 42);
            var place = plate.GameObject.Add<T>();
            place.Picture = Ui.Picture(plate).Cover(3, 3, 3, 3);
            place.Free = Ui.Icon(plate, Sign.Plus).Cover(11, 11, 11, 11).Colored(Skin.Copper).GameObject;
            place.SelectButton = Ui.Press(plate);
            place.Lock = Ui.TapArea(plate);
            Ui.Icon(place.Lock, Sign.Lock).Cover(12, 12, 12, 12).Colored(Skin.Line);
            return place;
        })]);
    }
}
