using Content.Artifacts;
using Content.Units;
using static Content.Kit.GrowthParts;

namespace Content.Runes;

/// <summary>How a rune looks: as a tile, as a card, and in a list.</summary>
internal static class RuneParts
{
    public static readonly string[] Places = ["I", "II", "III", "IV", "V", "VI"];

    private const float StoneGap = 6;

    /// <summary>In the order of the table of sets.</summary>
    private static readonly Sign[] Sets = [Sign.Fire, Sign.Water, Sign.Shine, Sign.Wind];

    /// <summary>Which set a rune belongs to, on a plate that fills its place.</summary>
    public static ImageArray SetSign(RectTransform place)
    {
        var plate = Ui.Panel(place, Plate.Dark, 0).Cover();
        plate.RaycastTarget = false;
        var sign = Ui.Image<ImageArray>(plate, Skin.Of(Sets[0])).Cover(place.SizeDelta.X * 0.15f, place.SizeDelta.X * 0.1f, place.SizeDelta.X * 0.15f, place.SizeDelta.X * 0.2f);
        sign.Images = [.. Sets.Select(Skin.Of)];
        return sign;
    }

    /// <param name="holder">Gets the icon, if that is more than the tile.</param>
    public static RuneIcon Stone(EngineObject parent, float side, Component? holder = null)
    {
        var area = Ui.Make<RectTransform>(parent, "Rune").Size(side, side);
        var icon = (holder ?? area).GameObject.Add<RuneIcon>();
        icon.Picture = area.GameObject.Add<GrowthRow>();
        var tile = ItemPicture(icon.Picture, area, side).Cover();
        var level = Ui.Panel(tile, Plate.Dark, 0).Named("Level").Place(Align.MiddleRight, 8, -12, 32, 22);
        level.RaycastTarget = false;
        icon.mEnhance = Ui.Text(level, "", TextLook.Small, Align.MiddleCenter).Cover().Colored(Color.White);
        icon.mSetType = SetSign(Ui.Make<RectTransform>(tile, "Set").Place(Align.MiddleLeft, -8, -12, 24, 24));
        var marks = Ui.Line(tile, 0, Align.MiddleCenter).Place(Align.LowerCenter, 0, -8, side, 16);
        icon.mEvoMarks = [.. Enumerable.Range(0, 4).Select(_ => Ui.Icon(marks, Emblem.Star, 18).GameObject)];
        icon.mFavorite = Heart(tile, 22).Place(Align.UpperLeft, -6, 4, 22, 22).GameObject;
        icon.mGvGUsedItem = ArtifactParts.Little(Ui.Tag(tile, Align.MiddleCenter, 0, 13, "Used today", TagLook.Cobalt), 12, 4).Hidden().GameObject; // above set and level
        return icon;
    }

    /// <summary>A value with the gauge of its roll.</summary>
    public static RuneDrawEvoStateOneSetting Value(EngineObject parent, float width)
    {
        var plate = Ui.Panel(parent, Plate.Inset, 0).Named("Value").Size(width, 38);
        var row = plate.GameObject.Add<RuneDrawEvoStateOneSetting>();
        row.mFrameImage = Ui.Panel(plate, Plate.Row_Chosen, 0).Cover().Hidden().GameObject;
        row.mEvoStatusList = Ui.Clear(plate, "Values").GameObject.Add<StatusList>();
        var line = Ui.Line(row.mEvoStatusList, 6).Cover(12, 0, 12, 8);
        var item = row.mEvoStatusList.ListItem = line.GameObject.Add<StatusListItem>().Hidden();
        (item.Label, item.Value, row.mEvoStatusList.ShowSign) = (Ui.Text(line).Grow(), Ui.Text(line, "", TextLook.Number), true);
        item.Bonus = Ui.Text(line, "", TextLook.Number).Colored(Skin.Copper);
        row.mEvoStatusGauge = Ui.Gauge(plate, GaugeKind.Experience, 0, parts: 1, thin: true).Place(Align.LowerCenter, 0, 3, width - 24, 8);
        row.mEvoStatusLock = Ui.Icon(plate, Sign.Lock).Place(Align.MiddleCenter, 0, 0, 18, 18).Colored(Skin.Line).GameObject;
        row.Button = Ui.Press(plate);
        return row;
    }

    /// <summary>The value that a rune came with. A wide one says between which bounds it was rolled.</summary>
    public static RuneDrawBaseState MainValue(EngineObject parent, float width)
    {
        var row = Value(parent, width).Named("Main value");
        var state = row.GameObject.Add<RuneDrawBaseState>();
        state.mOneSetting = row;
        if (width > 400) state.mBaseStatusRange = Ui.Text(row, "", TextLook.Small, Align.MiddleCenter).Place(Align.MiddleCenter, 0, 4, 120, 24);
        return state;
    }

    /// <summary>A value with what it shall become on its right.</summary>
    public static RuneResetEvoStatusForecastChild Aimed(EngineObject parent, float width)
    {
        const float room = 190;
        var row = Value(parent, width);
        var aimed = row.GameObject.Add<RuneResetEvoStatusForecastChild>();
        aimed.mStatusBefore = row;
        row.mEvoStatusList.Get<RectTransform>()!.Cover(0, 0, room, 0);
        var aim = Ui.Line(row, 6, Align.MiddleRight).Place(Align.MiddleRight, -10, 5, room - 10, 26);
        Ui.Icon(aim, Sign.Next, 16).Colored(Skin.Slate);
        aimed.mStatusAfter = Ui.Text(aim, "", TextLook.Strong);
        aimed.mStatusAfter.Wrap = false;
        aimed.mDisableImage = Ui.Icon(aim, Sign.Check, 20).Colored(Skin.Copper).GameObject;
        return aimed;
    }

    public static RuneDrawInfo Card(EngineObject parent, float width, out RowLayout head)
    {
        var card = Ui.Stack(parent, 6).GameObject.Add<RuneDrawInfo>();
        head = Ui.Line(card, 12).Size(height: 66);
        card.mRuneIcon = Stone(head, 62);
        var words = Ui.Stack(head, 0).Share();
        var title = Ui.Line(words, 10);
        (card.mRuneName, card.mRuneSlotNumberText) = (Ui.Text(title, "", TextLook.Heading), Ui.Word(Ui.Tag(title)));
        var set = Ui.Text(words, "", TextLook.Secondary);
        card.mRuneDrawSetEff = set.GameObject.Add<RuneDrawSetEff>();
        card.mRuneDrawSetEff.mSetEffStatus = set;
        card.mRuneDrawBaseState = MainValue(card, width);
        var grid = Grid(card, 2, new(width / 2 - 3, 38), 6);
        card.mRuneDrawEvoState = grid.GameObject.Add<RuneDrawEvoState>();
        card.mRuneDrawEvoState.mEvoStateOne = Value(grid, width / 2 - 3).Hidden();
        return card;
    }

    /// <summary>What came of a change to the rune of an icon.</summary>
    public static RuneDrawEnhanceEffect Outcome(EngineObject parent, RuneIcon icon)
    {
        var title = Ui.Text(parent, "", TextLook.Name, Align.MiddleCenter);
        var outcome = title.GameObject.Add<RuneDrawEnhanceEffect>();
        (outcome.mTitle, outcome.mRuneIcon, outcome.SuccessEffect) = (title, icon, Ref.To<GameObject>(Results.Flash));
        (outcome.SuccessColor, outcome.MissColor) = (Skin.Copper, Skin.Iron);
        (outcome.SuccessSound, outcome.MissSound) = ("SE_0012", "SE_0015");
        return outcome;
    }

    /// <summary>The same for a window that is about nothing else: rays turn behind a rune that has gained by the try, and splinters fly from another.</summary>
    public static RuneDrawEnhanceEffect Verdict(EngineObject parent, RuneIcon icon, float side)
    {
        var outcome = Outcome(parent, icon);
        var rays = Ui.Image(icon, Ref.To<Sprite>("Kiln/rays")).Colored(Skin.Yolk with { A = 0.7f }).Plays(Motions.Turning());
        var splinters = Ui.Icon(icon, Sign.Burst).Colored(Skin.Line);
        (outcome.mSwitchObj_success, outcome.mSwitchObj_miss) = (Behind(rays, 1.8f), Behind(splinters, 1.5f));
        return outcome;

        GameObject Behind(Image picture, float size)
        {
            picture.Place(Align.MiddleCenter, 0, 0, side * size, side * size).Hidden();
            picture.Transform.SiblingIndex = 0;
            picture.RaycastTarget = false;
            return picture.GameObject;
        }
    }

    public static RuneDrawEnhanceLevel Level(EngineObject parent, out RowLayout line)
    {
        line = Ui.Line(parent, 10).Size(height: 44);
        var level = line.GameObject.Add<RuneDrawEnhanceLevel>();
        level.mLevelNow = Ui.Text(line, "", TextLook.Title);
        Ui.Icon(line, Sign.Next).Colored(Skin.Copper);
        level.mLevelNext = Ui.Text(line, "", TextLook.Title).Colored(Skin.Copper);
        return level;
    }

    /// <summary>The chance of a try, with the gauge that failures fill.</summary>
    public static RuneDrawEnhancePercentage Odds(EngineObject parent)
    {
        var page = Ui.Stack(parent, 6);
        var odds = page.GameObject.Add<RuneDrawEnhancePercentage>();
        var chance = Ui.Line(page, 8).Size(height: 40);
        Ui.Text(chance, "Chance", TextLook.Strong);
        odds.mPercentage = Ui.Text(chance, "", TextLook.Name).Grow();
        odds.mGaugeButton = Ui.Toggle(chance, "Use the gauge");
        var gauge = Ui.Line(page, 8).Size(height: 30);
        (odds.mGauge, odds.mGaugeText) = (Ui.Gauge(gauge, GaugeKind.Experience, 0).Grow(), Ui.Text(gauge, "", TextLook.Number));
        (odds.mGaugeStartSE, odds.mGaugeFullSE) = ("SE_0507", "SE_0012");
        Ui.Text(page, "Failures fill the gauge. It can make a try certain.", TextLook.Secondary);
        return odds;
    }

    /// <param name="width">Of the room that the columns share.</param>
    /// <param name="tools">The line below the list.</param>
    public static RuneSelectableListWindow List(EngineObject parent, float width, int columns, out RowLayout tools)
    {
        var page = Ui.Stack(parent, 6).Grow(1, 1);
        var list = page.GameObject.Add<RuneSelectableListWindow>();
        var tabs = Ui.Tabs(page, [.. Places, "All"]);
        tabs[0].Transform.Parent!.Get<RowLayout>()!.Spacing = 4;
        list.mRuneSlotNumberFilter = page.GameObject.Add<RuneSlotNumberFilter>();
        list.mRuneSlotNumberFilter.SlotTabs = tabs;
        var view = Stones(page, new(MathF.Floor((width + 2) / columns) - StoneGap, 108), columns, out list.mRuneScrollList);
        var empty = Ui.Text(view.ViewArea!, "No runes here. The quarry has more.", TextLook.Secondary, Align.MiddleCenter).Cover();
        list.mRuneScrollList.mEmptyMessageText = empty.GameObject;

        var cell = Cell(view, 70);
        var icon = cell.Icon;
        var tile = icon.Picture;
        icon.mOwnerIconParent = (icon.mOwnerIcon = GearParts.Wearer(tile, 34)).Transform.Parent!.GameObject;
        icon.mCheckIcon = Ui.Icon(tile, Sign.Check).Place(Align.UpperRight, 8, 4, 26, 26).Colored(Skin.Copper).GameObject;
        icon.mStatusCount = Ui.Text(cell, "", TextLook.Small, Align.MiddleCenter).Place(Align.LowerCenter, 0, 4, 90, 20);
        ArtifactParts.UsesOfRune(cell.GameObject.Add<RuneListItemBadge>(), tile);
        icon.mGvGUsedItem!.Transform.SetParent(tile.Transform, false); // over those marks, which have the same place

        list.mFiltered = Ui.Filtered(page, empty);
        tools = Ui.Line(page, 8).Size(height: 50);
        list.SortButton = Ui.Button(tools, "Sort", size: ButtonSize.Small, icon: Sign.Swap).Named("Sort");
        list.FilterButton = Ui.Button(tools, "Filter", size: ButtonSize.Small, icon: Sign.Eye);
        (list.mRuneSortMode, list.mRuneFilterMode) = (list.SortButton.InChildren<Label>()!, Ui.IsOn(list.FilterButton));
        return list;
    }

    /// <summary>The player's box, with a way to a bigger one.</summary>
    public static void Box(RowLayout line)
    {
        Ui.Icon(line, Sign.Bag);
        BoxCount(line);
        line.GameObject.Add<RuneBoxCount>().StorageButton = Ui.Button(line, "", size: ButtonSize.Small, icon: Sign.Plus).Named("More room").Size(39, 38);
    }

    /// <summary>How many runes lie in it, and how many fit.</summary>
    public static void BoxCount(EngineObject line)
    {
        Ui.Value(line, ParameterTypes.RUNE_NUM, TextLook.Number);
        Ui.Text(line, "/", TextLook.Secondary);
        Ui.Value(line, ParameterTypes.RUNE_STORAGE_SIZE, TextLook.Number);
    }

    public static ScrollView Stones(EngineObject parent, Vector2 cell, int columns, out RuneScrollList runes)
    {
        var view = Ui.List(parent, out ContentController controller, cell, columns, StoneGap);
        runes = view.GameObject.Add<RuneScrollList>();
        runes.mContentController = controller;
        return view;
    }

    /// <summary>A stone in a list, on a plate that is bright while it is the one on show.</summary>
    public static RuneIconNode Cell(EngineObject list, float side)
    {
        var cell = Ui.Cell<RuneIconNode>(list, Plate.Row).Hidden();
        var chosen = Ui.Panel(cell, Plate.Row_Chosen, 0).Cover();
        cell.Icon = Stone(cell, side, cell);
        cell.Icon.Picture.Get<RectTransform>()!.Place(Align.UpperCenter, 0, -9, side, side);
        cell.Icon.mSelectObject = chosen.GameObject;
        Ui.Press(cell).Click(cell.OnClick);
        return cell;
    }

    /// <summary>The sets that a unit's runes complete.</summary>
    public static RuneDrawEbaleSetEff CompleteSets(EngineObject parent)
    {
        var sets = Ui.Stack(parent, 4).GameObject.Add<RuneDrawEbaleSetEff>();
        sets.mSetEffParentOff = Ui.Text(sets, "No set is complete.", TextLook.Secondary, Align.MiddleCenter).GameObject;
        var row = Ui.Row<RuneStatusList>(Ui.Stack(sets, 4), 52);
        sets.mSetEffStatusList = row.Hidden();
        row.m_SetEffectIcon = SetSign(Ui.Make<RectTransform>(row, "Set").Size(34, 34));
        var words = Ui.Stack(row, 0).Share();
        (row.m_SetEffectName, row.mStatus) = (Ui.Text(words, "", TextLook.Strong), Ui.Text(words, "", TextLook.Small));
        return sets;
    }

    public static RuneDrawCost Cost(EngineObject parent, string action = "")
    {
        var line = Ui.Line(parent, 14).Size(height: 58);
        var cost = line.GameObject.Add<RuneDrawCost>();
        var (material, gold, gems) = (Ui.Line(line, 6), Ui.Line(line, 4), Ui.Line(line, 4));
        (cost.mMaterialParent, cost.mZenyParent, cost.mCoinParent) = (material.GameObject, gold.GameObject, gems.GameObject);
        cost.mMaterial = material.GameObject.Add<GrowthRow>();
        ItemPicture(cost.mMaterial, material, 50);
        (cost.mMaterial.Amount, cost.mMaterial.EnoughColor, cost.mMaterial.ShortColor) = (Ui.Text(material, "", TextLook.Number), Skin.Ink, Skin.Iron);
        cost.mZeny = Price(gold);
        Ui.Icon(gems, Emblem.Gem);
        cost.mCoin = Ui.Text(gems, "", TextLook.Number);
        if (action == "") return cost;
        Ui.Make<RectTransform>(line, "Gap").Grow().SiblingIndex = 0; // the price stands beside its button
        cost.Button = Ui.Button(line, action, ButtonKind.Yolk).Size(width: 120);
        return cost;
    }
}
