namespace Content.Kit;

/// <summary>Items and other things that the player has or gets, on the ground of their rarity.</summary>
public static class Things
{
    public const float Side = 84;
    public const string WindowPath = "UI/Rewards";
    public const string LimitedPath = "UI/LimitedItem";

    /// <summary>A cell for a <see cref="Named"/> thing.</summary>
    public static readonly Vector2 Cell = new(112, 134);

    /// <summary>The grounds by rarity.</summary>
    public static List<Sprite> Grounds => [.. Enumerable.Range(1, 6).Select(static rarity => Skin.Piece($"portrait_{rarity}"))];

    /// <summary>Shows the item that is bound, with its count. Holding it tells what it is.</summary>
    public static ItemIcon Item(EngineObject parent, float side = Side, bool counted = true) => Item<ItemIcon>(parent, side, counted);

    public static T Item<T>(EngineObject parent, float side = Side, bool counted = true) where T : ItemIcon
    {
        var (ground, picture, count) = Tile(parent, side, counted);
        ground.RaycastTarget = true;
        var icon = ground.GameObject.Add<T>();
        icon.Frame = ground;
        icon.Icon = picture;
        icon.Num = count;
        icon.IsDispLimitedIcon = true;
        return icon;
    }

    /// <summary>Shows a thing of any kind, by the <see cref="GiftRecieveItemData"/> that is bound.</summary>
    public static GiftRecieveItem Gift(EngineObject parent, float side = Side, bool counted = true) => Gift<GiftRecieveItem>(parent, side, counted);

    public static T Gift<T>(EngineObject parent, float side = Side, bool counted = true) where T : GiftRecieveItem
    {
        var (ground, picture, count) = Tile(parent, side, counted);
        var gift = ground.GameObject.Add<T>();
        (gift.Frame, gift.Icon, gift.NumText) = (ground, picture, count);
        return gift;
    }

    /// <summary>Has a tile tell more when it is pressed, and shows so.</summary>
    public static T Explained<T>(this T gift, Action? tell = null) where T : GiftRecieveItem
    {
        Eye(gift);
        Ui.Press(gift).Click(tell ?? gift.LookCloser);
        return gift;
    }

    public static void Eye(Component tile)
    {
        var plate = Ui.Image(tile, Skin.Piece("dark")).Named("Eye").Place(Align.UpperRight, 5, 5, 26, 24);
        plate.Kind = ImageKind.Sliced;
        Ui.Icon(plate, Sign.Eye, 16).Place(Align.MiddleCenter, 0, 0, 16, 16).Color = Color.White;
    }

    /// <summary>A tile that always shows one sign; the caller says what its count is.</summary>
    public static Label Sum(EngineObject parent, Texture2D sign, float side = Side)
    {
        var (_, picture, count) = Tile(parent, side, counted: true);
        picture.Texture = sign;
        return count!;
    }

    /// <summary>The player's experience, which is no thing: it has the sign that quests show it by, not the picture of Memoirs.</summary>
    public static Label Experience(EngineObject parent, float side = Side) => Sum(parent, side, Skin.Of(Sign.Book), Skin.Cobalt);

    /// <summary>Stamina in points. A bowl of soup would be sixty of them.</summary>
    public static Label Stamina(EngineObject parent, float side = Side) => Sum(parent, side, Skin.Of(Emblem.Cup), Color.White);

    private static Label Sum(EngineObject parent, float side, Sprite sign, Color color)
    {
        var (_, picture, count) = Tile(parent, side, counted: true);
        picture.Color = Color.Clear;
        Ui.Image(picture, sign).Cover(side * 0.1f, side * 0.06f, side * 0.1f, side * 0.14f).Color = color;
        return count!;
    }

    /// <summary>A cell of a grid with room for a tile, and a name below it.</summary>
    public static (RectTransform Cell, Label Name) Named(EngineObject list, string name = "")
    {
        var cell = Ui.Make<RectTransform>(list, "Thing").Size(Cell.X, Cell.Y);
        cell.GameObject.Add<ColumnLayout>().ChildAlign = Align.UpperCenter;
        return (cell, Ui.Text(cell, name, TextLook.Small, Align.UpperCenter).Place(Align.LowerCenter, 0, 0, Cell.X + 8, 42));
    }

    /// <summary>The same with a gift in it.</summary>
    public static RectTransform NamedGift(EngineObject list)
    {
        var (cell, name) = Named(list);
        Gift(cell).NameText = name;
        return cell;
    }

    /// <summary>Fills a reward window: all that a bundle holds, in a grid.</summary>
    public static void Fill(RewardWindow window, EngineObject parent, int columns = 5)
    {
        var list = Ui.List(parent, columns, Cell, 10);
        list.Content!.Get<GridLayout>()!.ChildAlign = Align.UpperCenter;
        window.ItemList = list.Content!.GameObject;
        window.CoinRow = Currency("it_gem", "sys.COIN", ParameterTypes.REWARD_COIN);
        window.GoldRow = Currency("it_gold", "sys.GOLD_NAME", ParameterTypes.REWARD_GOLD);
        window.StaminaRow = Sort("sys.REWARD_NAME_STAMINA", ParameterTypes.REWARD_STAMINA, static cell => Stamina(cell));
        window.ExpRow = Sort("sys.REWARD_NAME_EXP", ParameterTypes.REWARD_EXP, static cell => Experience(cell));
        window.ArenaMedalRow = Currency("Market/coin_arena", "sys.ARENA_COIN", ParameterTypes.REWARD_ARENAMEDAL);
        window.MultiCoinRow = Currency("Market/coin_multi", "sys.MULTI_COIN", ParameterTypes.REWARD_MULTICOIN);
        window.KakeraCoinRow = Currency("Market/coin_piece", "sys.PIECE_POINT", ParameterTypes.REWARD_KAKERACOIN);
        var gift = NamedGift(list);
        var tile = gift.InChildren<GiftRecieveItem>()!;
        Ui.Press(tile).Click(tile.LookCloser);
        window.ArtifactTemplate = window.ArtifactTemplate2 = gift.GameObject;
        var (item, name) = Named(list);
        name.Shows(ParameterTypes.ITEM_NAME);
        var icon = Item(item);
        (icon.Tooltip, icon.TapTooltip) = (false, true); // what has just come can be new, so a click tells about it
        window.ItemTemplate = item.GameObject;
        window.Caution = Ui.Text(parent, "sys.REWARD_OVER_LIMIT", TextLook.Secondary, Align.MiddleCenter).GameObject;

        GameObject Currency(string icon, string text, ParameterTypes value) => Sort(text, value, cell => Sum(cell, Ref.To<Texture2D>("ItemIcon/" + icon)));

        GameObject Sort(string text, ParameterTypes value, Func<RectTransform, Label> sum)
        {
            var (cell, _) = Named(list, text);
            sum(cell).Shows(value);
            return cell.GameObject;
        }
    }

    /// <summary>Tells what the player has just received, <see cref="GlobalVars.LastReward"/>. It leaves by "Closed".</summary>
    [Tree(WindowPath)]
    public static GameObject Window() => Received("Rewards", out _).GameObject;

    /// <summary>The same for a window that also does something else, from its foot.</summary>
    public static RewardWindow Received(string name, out RowLayout foot)
    {
        var window = Ui.Dialog<RewardWindow>(name, WindowSize.Medium);
        window.UseGlobalVar = true;
        Ui.Header(window, "sys.REWARD_RECEIVED");
        Fill(window, window);
        foot = Ui.Footer(window);
        string closed = name.ToUpperInvariant() + "_CLOSED";
        Ui.Button(foot, "sys.CMD_OK", ButtonKind.Yolk).Named("RewardsOk").Size(width: 220).GoesBack().Click(closed);
        window.Event(closed).Link(window.Node<FlowNode_UnitGetEffect>()).Link(window.Node<FlowNode_ConceptCardGetUnit>())
            .Link(window.Node<FlowNode_SkinUnlockWindow>()).Link(window.Exit("Closed"));
        return window;
    }

    /// <summary>On the icon of what is there for a time only.</summary>
    [Tree(LimitedPath)]
    private static GameObject Limited()
    {
        var mark = Ui.MakeRect("Limited").Place(Align.UpperLeft, 2, -2, 24, 24);
        Ui.Image(mark, Skin.Of(Sign.Burst)).Cover().RaycastTarget = false;
        return mark.GameObject;
    }

    [Tree(ItemIcon.TooltipPath)]
    private static GameObject Note()
    {
        var top = new GameObject("ItemTooltip", typeof(Canvas), typeof(VIDA_CanvasScaler));
        top.Get<Canvas>()!.SortingOrder = short.MaxValue;
        var note = top.Add<Tooltip>();
        var plate = Ui.Panel(top, Plate.Dark, 14, 4).Place(Align.LowerCenter, 0, 0, 320, 0);
        plate.GameObject.Add<SizeFitter>().Vertical = FitMode.Preferred;
        note.Body = note.SizeBody = (RectTransform)plate.Transform;
        (note.TextName, note.TextDesc, note.DestroyDelay) = (Ui.Text(plate, "", TextLook.Heading), Ui.Text(plate), 0);
        return top;
    }

    private static (Image Ground, RawImage Picture, Label? Count) Tile(EngineObject parent, float side, bool counted)
    {
        var ground = Ui.Image(parent, Grounds[0]).Named("Tile").Size(side, side);
        var picture = Ui.Picture(ground).Cover(side * 0.1f, side * 0.06f, side * 0.1f, side * 0.14f);
        if (counted) Ui.Image(ground, Skin.Piece("portrait_level")).Cover();
        Ui.Image(ground, Skin.Piece("portrait_line")).Cover();
        if (!counted) return (ground, picture, null);
        Ground.SetVivid(ground);
        var count = Ui.Text(ground, "", TextLook.Number, Align.MiddleCenter).Place(Align.LowerCenter, 0, side * 0.04f, side, side * 0.24f);
        count.Size = side < Side ? 15 : 17;
        return (ground, picture, count);
    }
}
