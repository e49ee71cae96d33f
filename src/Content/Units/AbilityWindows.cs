using Content.Kit;
using static Content.Kit.GrowthParts;

namespace Content.Units;

/// <summary>Lists of abilities, and the windows that open from them.</summary>
internal static class AbilityWindows
{
    public const string Picker = "UI/UnitAbilityPicker", Detail = "UI/AbilityDetail";

    private const string NoRankUp = "No rank-ups are left, the gold is short, or the unit has to grow first.";

    /// <param name="isNarrow">There is room for an ability's rank or for what it does, but not for both.</param>
    public static UnitAbilityList List(Component rows, float height, float picture, bool ranksUp, bool isNarrow = true)
    {
        var list = rows.GameObject.Add<UnitAbilityList>();
        list.Item_Normal = Item();
        list.Item_Fixed = Item();
        list.Item_Locked = Faint();
        list.Item_Empty = Faint();
        list.Item_SlotMismatch = Faint();
        Ui.Icon(list.Item_Fixed.Row.Icon!, Sign.Lock, 18).Place(Align.LowerRight, 4, -4, 18, 18).Colored(Skin.Slate);
        Ui.Icon(list.Item_Empty.Row.Icon!, Sign.Plus, 22).Place(Align.MiddleCenter, 0, 0, 22, 22).Colored(Skin.Ink2);
        if (!ranksUp) return list;

        var item = list.Item_Normal;
        if (isNarrow)
        {
            Objects.DestroyNow(item.Row.Amount!.GameObject);
            item.Row.Amount = null;
        }
        item.Get<RowLayout>()!.Padding = new Padding(12, 10, 8, 10);
        var button = item.RankupButton = Ui.Button(item, "", ButtonKind.Yolk, ButtonSize.Small).Named("Rank up").Size(104, 44).WhyNot(NoRankUp);
        button.Face!.Get<RowLayout>()!.Spacing = 2;
        Ui.Icon(button, Sign.Plus, 14).Colored(Skin.Ink);
        item.Price = Price(button, 20);
        item.Price.Size = 17;
        item.LabelLevelMax = Ui.Text(item, "", TextLook.Small, Align.MiddleRight).Size(width: 100);
        return list;

        UnitAbilityListItemEvents Faint()
        {
            var faint = Item();
            faint.Get<Image>()!.Sprite = Skin.Of(Plate.Inset);
            faint.Row.Icon!.Color = Color.White with { A = 0.45f };
            faint.Row.Title!.Color = Skin.Ink2;
            return faint;
        }

        UnitAbilityListItemEvents Item()
        {
            var row = Row(rows, height, picture, pressed: true);
            var events = row.GameObject.Add<UnitAbilityListItemEvents>().Hidden();
            events.Row = row;
            return events;
        }
    }

    [Tree(Picker)]
    private static GameObject PickerWindow()
    {
        var picker = Popup<UnitAbilityPicker>("", out var window);
        picker.Title = window.Transform.Find("Frame")!.Find("Title")!.InChildren<Label>()!;
        picker.NoAbilityMessage = Ui.Text(window, "Nothing else fits here yet. Job ranks teach more.", TextLook.Secondary, Align.MiddleCenter).GameObject;
        picker.ListBody = List(Ui.List(window, gap: 8), 80, 54, ranksUp: true, isNarrow: false);
        picker.ListBody.ShowLockedJobAbilities = true;
        picker.ClearButton = Ui.Button(Ui.Footer(window), "Leave empty");
        picker.Pins().Link(UnitAbilityPicker.PIN_OUT_SELECTED, picker.Node<FlowNode_SetAbility>());
        return picker.GameObject;
    }

    [Tree(Detail)]
    private static GameObject DetailWindow()
    {
        var detail = Popup<AbilityDetailWindow>("Ability", out var window);
        detail.Ability = Row(window, 84, 62);
        detail.Ability.Get<Image>()!.Sprite = Skin.Of(Plate.Row_Chosen);
        detail.Ability.Title!.Hidden();
        detail.Ability.Title = Artifacts.GearParts.TitleOf(window);
        detail.m_ShowBaseToggle = Ui.Toggle(window, "Before what the unit wears changes it").Named("Before");
        var list = Ui.List(window, gap: 8);
        var row = (detail.SkillTemplate = Skills(list)).m_BaseSkillRoot;
        row.Mark = Ui.Icon(row, Sign.Lock).Colored(Skin.Slate).GameObject;
        var locked = detail.SkillLockedTemplate = Row(list, 78, 0).Hidden();
        locked.Get<Image>()!.Sprite = Skin.Of(Plate.Inset);
        Ui.Icon(locked, Sign.Lock).Colored(Skin.Slate);

        var footer = Ui.Footer(window);
        (detail.RankUp, detail.Price) = (footer.GameObject, Price(Ui.Line(footer, 8)));
        detail.RankUpsLeft = Ui.Text(footer, "", TextLook.Secondary).Share();
        detail.RankupButton = Ui.Button(footer, "Rank up", ButtonKind.Yolk).Or(ButtonKind.Plain).Size(width: 220).WhyNot(NoRankUp);
        var (step, tell, no) = (detail.Node<FlowNode_AbilityRankUp>(), detail.Node<FlowNode_ReqAbilityRankUp>(), detail.Message(NoRankUp));
        detail.Pins().Link(AbilityDetailWindow.PIN_OUT_RANK_UP, step).Link("Success", tell).Link("Success", detail.Pins(), AbilityDetailWindow.PIN_IN_RANKED_UP);
        step.Link([FlowNode_AbilityRankUp.PIN_OUT_CAPPED, FlowNode_AbilityRankUp.PIN_OUT_NO_POINTS], no);
        return detail.GameObject;
    }

    /// <summary>A skill above those that take its place.</summary>
    /// <param name="fades">The skill looks replaced, not only as if more came of it.</param>
    public static SkillDeriveList Skills(EngineObject parent, bool fades = false)
    {
        var skills = Ui.Stack(parent, 8).GameObject.Add<SkillDeriveList>().Hidden();
        (skills.m_BaseSkillRoot, skills.m_DeriveSkillTemplate) = (Row(skills, 78, 0), Derived(skills, static area => Row(area, 78, 0)));
        if (fades) skills.m_DisableBaseObject = Faded(skills.m_BaseSkillRoot);
        return skills;
    }

    /// <summary>The same for an ability.</summary>
    public static AbilityDeriveList Abilities(EngineObject parent)
    {
        var abilities = Ui.Stack(parent, 8).GameObject.Add<AbilityDeriveList>().Hidden();
        (abilities.m_BaseAbilityRoot, abilities.m_DeriveAbilityTemplate) = (Row(abilities, 78, 54, pressed: true), Derived(abilities, static area => Row(area, 78, 54, pressed: true)));
        abilities.m_DisableBaseAbility = Faded(abilities.m_BaseAbilityRoot);
        return abilities;
    }

    private static GameObject Faded(Component row)
    {
        var veil = Ui.Image(row, Skin.Mist with { A = 0.6f }).Named("Replaced").Cover();
        veil.RaycastTarget = false;
        return veil.GameObject;
    }

    /// <summary>A row a little to the right, on a branch that comes from above.</summary>
    public static DeriveListItem Derived(EngineObject parent, Func<EngineObject, Component> row)
    {
        const float indent = 40, height = 78;
        var area = Ui.Image(parent, Color.Clear).Named("Instead").Size(height: height).Grow();
        var item = area.GameObject.Add<DeriveListItem>().Hidden();
        var branch = item.m_DeriveLineH = Ui.Image(area, Skin.Line).Place(Align.UpperLeft, 16, 8, 4, height / 2 + 8);
        Ui.Image(branch, Skin.Line).Place(Align.LowerLeft, 0, 0, indent - 16, 4);
        item.m_DeriveLineV = Ui.Image(area, Skin.Line).Place(Align.UpperLeft, 16, 8, 4, height + 8);
        row(area).Cover(indent, 0, 0, 0);
        return item;
    }

    [Tree(AbilityRankUpPanel.AB_RANKUP_ADD_WINDOW_PATH)]
    private static GameObject PointsWindow()
    {
        var points = Popup<AbilityRankUpPointAddWindow>("More rank-ups", out var window, 560);
        points.ConfirmText = Ui.Text(window, "", TextLook.Heading, Align.MiddleCenter).Grow(1, 1);
        (points.CurrentAmountCoin, points.PaidCoin) = Summons.KilnQuestions.Gems(window, out _);
        points.SelectSlider = Count(window, 500);
        var footer = Ui.Footer(window);
        points.RefillButton = Ui.Button(footer, "Fill up");
        points.RefillPrice = points.RefillButton.InChildren<Label>()!;
        points.DecideButton = Ui.Button(footer, "Buy", ButtonKind.Yolk).Size(width: 200);
        var refill = points.Node<FlowNode_AbilityPoint>();
        points.Pins().Link(AbilityRankUpPointAddWindow.PIN_OUT_REFILL, refill).Ignores("Success");
        refill.Link(FlowNode_AbilityPoint.PIN_OUT_NOT_ENOUGH_COIN, points.Message("sys.GACHA_TEXT_COIN_NOT_ENOUGH"));
        return points.GameObject;
    }
}
