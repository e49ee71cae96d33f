namespace Content.Summons;

/// <summary>Parts that the kiln's screens share.</summary>
internal static class Kiln
{
    /// <summary>What the fire's colours 1, 2 and 3 look like.</summary>
    public static readonly Color[] Fires = [Color.FromRgb(0x6FB4FF), Color.FromRgb(0xFFD75E), Color.FromRgb(0xFF6A58)];

    public static Sprite Piece(string name) => Ref.To<Sprite>("Kiln/" + name);

    public static Image Picture(EngineObject parent, string piece, float x, float y, float width, float height) =>
        Ui.Image(parent, Piece(piece)).Named(piece).Place(Align.MiddleCenter, x, y, width, height);

    /// <summary>A place that holds things, and can fade, move and zoom with them.</summary>
    public static RectTransform Group(EngineObject parent, string name, float x = 0, float y = 0, float width = 0, float height = 0)
    {
        var group = Ui.Make<RectTransform>(parent, name).Place(Align.MiddleCenter, x, y, width, height);
        group.GameObject.Add<CanvasGroup>();
        return group;
    }

    /// <summary>The top of a template that fills the screen.</summary>
    public static RectTransform Sheet(string name)
    {
        var top = Ui.MakeRect(name);
        Ui.Stretch(top);
        top.GameObject.Add<CanvasGroup>();
        Ground.SetDark(top, true);
        return top;
    }

    /// <summary>Rays that turn slowly.</summary>
    public static Image Rays(EngineObject parent, float x, float y, float size) =>
        Picture(parent, "rays", x, y, size, size).Plays(new MotionGraph().State("turning", new MotionClip().Turn(0, -360, 40), loop: true));

    /// <summary>As many diamonds as the rarity has, in the middle of their line.</summary>
    public static GameObject[] Pips(EngineObject parent, float size, Align align = Align.MiddleCenter)
    {
        var line = Ui.Line(parent, size * -0.14f, align).Named("Rarity");
        return [.. Enumerable.Range(0, 6).Select(_ => Ui.Icon(line, Emblem.Pip, size).GameObject)];
    }

    /// <summary>A result of any kind on the ground of its rarity.</summary>
    public static GachaDropView Face(EngineObject parent, float side)
    {
        var holder = Ui.Make<RectTransform>(parent, "Drop").Size(side, side);
        var view = holder.GameObject.Add<GachaDropView>();
        view.Ground = Ui.Image<ImageArray>(holder).Named("Ground").Cover();
        view.Ground.Images = [.. Things.Grounds];
        view.Ground.Sprite = view.Ground.Images[0];
        view.Picture = Ui.Picture(holder).Cover(side * 0.06f, side * 0.04f, side * 0.06f, side * 0.08f);
        Ui.Image(holder, Skin.Piece("portrait_line")).Cover();
        view.Element = UnitParts.Element(holder, Math.Min(side * 0.34f, 50));
        view.RuneSet = Runes.RuneParts.SetSign(Ui.Make<RectTransform>(holder, "Set").Place(Align.UpperLeft, -side * 0.06f, side * 0.06f, side * 0.3f, side * 0.3f));
        return view;
    }

    /// <summary>The same with its name and diamonds on a plate, and marks for what is new or came as shards.</summary>
    public static GachaDropView Card(EngineObject parent, float side, bool rays = false)
    {
        bool small = side < 130;
        var view = Face(parent, side).Place(Align.UpperCenter, 0, -14, side, side);
        if (rays)
        {
            view.Shine = Rays(view, 0, -10, side * 2.1f).GameObject;
            view.Shine.Transform.SiblingIndex = 0;
        }
        var plate = Ui.Panel(view, Plate.Card, 4, 0).Named("Plate").Place(Align.LowerCenter, 0, small ? -46 : -52, side + (small ? 12 : 4), small ? 58 : 66);
        plate.Get<ColumnLayout>()!.ChildAlign = Align.MiddleCenter;
        plate.RaycastTarget = false;
        view.Name = Ui.Text(plate, "", TextLook.Heading, Align.MiddleCenter).Size(height: small ? 32 : 30);
        view.Name.Fits(small ? 17 : 22);
        view.Pips = Pips(plate, small ? 13 : 17);
        view.Count = Ui.Text(view, "", TextLook.Number, Align.MiddleRight).Place(Align.LowerRight, -10, 18, 100, 28);
        (view.Count.Color, view.Count.Outline) = (Color.White, new Outline(Skin.Ink, 3));
        var shards = Ui.Tag(view, Align.UpperRight, 14, 8);
        Ui.Icon(shards, Sign.Link, 15).Color = Fires[0];
        (view.Shards, view.ShardCount) = (shards.GameObject, Ui.Word(shards));
        var guest = Ui.Image(view, Skin.Piece("portrait_line")).Named("Guest").Place(Align.LowerRight, 8, 14, side * 0.4f, side * 0.4f);
        view.Guest = Ui.Picture(guest).Cover(3, 3, 3, 3);
        view.Dresses = Ui.Tag(view, Align.LowerLeft, -6, 16, "sys.KILN_DRESSES").GameObject;
        Badges(view);
        return view;
    }

    /// <summary>A card that tells the results' screen when it is tapped.</summary>
    public static T Result<T>(EngineObject list, float side, bool rays) where T : GachaResultThumbnailItem
    {
        var cell = Ui.Image(list, Color.Clear).Named("Result");
        cell.GameObject.Add<CanvasGroup>();
        var item = cell.GameObject.Add<T>();
        item.m_UnitIcon = item.m_ItemIcon = item.m_ArtifactIcon = item.m_ConceptCardIcon = Card(cell, side, rays).GameObject;
        item.m_ChangePieceCoin = Things.Item(cell, side * 0.36f).Place(Align.LowerRight, 4, 30, side * 0.36f, side * 0.36f).GameObject;
        Ui.Press(cell).Click(GachaResultThumbnailItem.ClickEvent);
        return item.Hidden();
    }

    /// <summary>Lets a motion take parameters that change nothing in it.</summary>
    public static MotionGraph Knows(this MotionGraph motion, string state, params string[] parameters) =>
        parameters.Aggregate(motion, (graph, parameter) => graph.Go(state, parameter, true, from: state));

    private static void Badges(GachaDropView view)
    {
        var badge = view.GameObject.Add<GachaDropIconBadge>();
        badge.m_NewBadge = Ui.New(view, 14).GameObject;
        badge.m_DisassemblyBadge = Ui.Tag(view, Align.UpperRight, 14, 8, "sys.KILN_TAKEN_APART").GameObject;
    }
}
