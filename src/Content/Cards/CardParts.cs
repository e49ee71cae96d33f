using Content.Units;

namespace Content.Cards;

/// <summary>How cards look wherever they are shown.</summary>
internal static class CardParts
{
    public const float Side = 116, Tall = 720f / 512;

    public static readonly Color Gain = Color.FromRgb(0x6FDCA8), Liking = Color.FromRgb(0xF58FB0);

    /// <summary>A card's picture on the ground of its rarity.</summary>
    public static T Picture<T>(EngineObject parent, float side) where T : ConceptCardIcon
    {
        var icon = Ui.Image(parent, Color.Clear).Named("Card").Size(side, side).GameObject.Add<T>();
        var body = Ui.Clear(icon, "Body");
        (icon.mExistSwitchOn, icon.mRarityFrame) = (body.GameObject, Ui.Image(body, Things.Grounds[0]).Cover());
        icon.mIconImage = Ui.Picture(body).Cover(side * 0.09f, side * 0.09f, side * 0.09f, side * 0.12f);
        Ui.Image(body, Skin.Piece("portrait_line")).Cover();
        Ground.SetInner(icon, body);
        Ground.SetDark(icon, true);
        return icon;
    }

    /// <summary>The same with its level, its awakenings, and all marks that a list may put on it.</summary>
    public static T Tile<T>(EngineObject parent, float side = Side) where T : ConceptCardIcon
    {
        var icon = Picture<T>(parent, side);
        var strip = Strip(icon, side);
        icon.mLevelTitleText = Ui.Word(strip, "Lv", TextLook.Small);
        icon.mLevelText = Ui.Text(strip, "", TextLook.Number);
        Stars(strip, side * 0.09f).Shows(ParameterTypes.CONCEPTCARD_AWAKESTAR);
        icon.mNameText = Ui.Text(icon, "", TextLook.Small).Named("Name").Cover().Colored(Color.Clear);
        icon.mFavorite = GrowthParts.Heart(icon, 24).Place(Align.UpperRight, -10, -10, 24, 24).GameObject;

        var owner = Ui.Image(icon, Things.Grounds[2]).Named("Owner").Place(Align.UpperLeft, -2, 2, 42, 42);
        (icon.mOwner, icon.mOwnerIcon, icon.mIsIncludeOverWrite) = (owner.GameObject, Ui.Picture(owner).Cover(2, 2, 2, 3), true);
        icon.mEquipTypeImage = Ui.Image<ImageArray>(owner).Named("Slot").Place(Align.LowerRight, 6, -6, 20, 20);
        icon.mEquipTypeImage.Images = [Skin.Of(Emblem.Pip), Skin.Of(Emblem.Pip_Empty)];
        icon.mDisableObject = Ui.Image(icon, Things.Grounds[0]).Cover().Colored(Skin.Ink with { A = 0.6f }).Hidden().GameObject;
        var chosen = Ui.Image(icon, Skin.Piece("portrait_chosen")).Cover().Hidden();
        Ui.Icon(Ui.Image(chosen, Skin.Piece("small_yolk")).Place(Align.UpperRight, 2, 2, 34, 34), Sign.Check).Place(Align.MiddleCenter, 0, 1, 22, 22).Colored(Skin.Ink);
        icon.mSelectObject = chosen.GameObject;
        icon.mSameCardIcon = Artifacts.ArtifactParts.Little(Ui.Tag(icon, Align.LowerRight, 2, 28, "sys.CARD_COPY", TagLook.Cobalt)).Hidden().GameObject;
        icon.mRecommend = Artifacts.ArtifactParts.Little(Ui.Tag(icon, Align.LowerRight, 2, 28, "Suits", TagLook.Cobalt)).Hidden().GameObject;
        return icon;
    }

    public static RowLayout Strip(ConceptCardIcon icon, float side)
    {
        Ui.Image(icon, Skin.Piece("portrait_level")).Cover();
        return Ui.Line(icon, 3, Align.MiddleCenter).Place(Align.LowerCenter, 0, side * 0.04f, side, side * 0.22f);
    }

    /// <summary>The cell of a grid that a list of cards fills.</summary>
    public static ConceptCardIconNode Cell(EngineObject list)
    {
        var node = Ui.Cell<ConceptCardIconNode>(list, Plate.None);
        node.Icon = Tile<ConceptCardIcon>(node).Cover();
        var places = Ui.Clear(node.Icon, "Places").Cover(0, 0, 0, 24); // between the wearer's face and the tag below
        Artifacts.ArtifactParts.Uses(places.GameObject.Add<ConceptCardListItemBadge>(), places);
        node.mGvGUsedItem = Artifacts.ArtifactParts.Little(Ui.Tag(node.Icon, Align.LowerRight, 2, 28, "Used today", TagLook.Cobalt)).Hidden().GameObject;
        return node;
    }

    /// <summary>Five stars for a card's awakenings, in the looks that code switches between.</summary>
    public static RowLayout Stars(EngineObject parent, float size)
    {
        var line = Ui.Line(parent, 0).Named("Awakenings");
        for (int i = 0; i < 5; i++)
        {
            var star = Ui.Make<RectTransform>(line, "Star").Size(size, size);
            Ui.Icon(star, Sign.Shine).Named("off").Cover().Colored(Skin.Slate);
            Ui.Icon(star, Sign.Shine).Named("on").Cover().Colored(Skin.Yolk).Hidden();
            Ui.Icon(star, Sign.Shine).Named("up").Cover().Colored(Gain).Hidden();
        }
        return line;
    }

    /// <summary>The whole picture on its mount, with the rarity on its lower edge.</summary>
    public static ConceptCardFace Face(EngineObject parent, float width)
    {
        var picture = Mount(parent, width);
        var mount = picture.Transform.Parent!;
        var face = mount.GameObject.Add<ConceptCardFace>();
        face.mIllustImage = picture;
        var plate = Ui.Panel(mount, Plate.Title, 0).Named("Rarity").Place(Align.LowerCenter, 0, -8, 160, 36);
        face.mStarGauge = Ui.Pips(plate, 24).Cover();
        face.mStarGauge.Get<RowLayout>()!.ChildAlign = Align.MiddleCenter;
        return face;
    }

    /// <summary>A card's picture on its mount, in which it is that wide.</summary>
    public static RawImage Mount(EngineObject parent, float width) =>
        Ui.Picture(Ui.Panel(parent, Plate.Card, 0).Named("Picture").Size(width + 16, width * Tall + 20)).Cover(8, 8, 8, 12);

    public static ConceptCardTrustRewardView Present(EngineObject parent, float side)
    {
        var view = Ui.Line(parent, 8).Named("Present").GameObject.Add<ConceptCardTrustRewardView>();
        view.Frame = Ui.Image(view, Things.Grounds[0]).Size(side, side);
        view.Icon = Ui.Picture(view.Frame).Cover(side * 0.1f, side * 0.08f, side * 0.1f, side * 0.12f);
        (view.Title, view.Amount) = (Ui.Text(view, "", TextLook.Strong), Ui.Text(view, "", TextLook.Number));
        return view;
    }

    /// <summary>A number with a word before it.</summary>
    public static Label Figure(EngineObject line, string word, TextLook look = TextLook.Number)
    {
        Ui.Text(line, word, TextLook.Secondary).Wrap = false;
        var number = Ui.Text(line, "0", look);
        number.Wrap = false;
        return number;
    }

    /// <summary>What the next level takes, unless the card has reached its highest.</summary>
    public static Label NextLevel(EngineObject line)
    {
        var next = Ui.Line(line, 5).Named("Next level");
        next.GameObject.Add<CanvasGroup>();
        return next.GameObject.Add<HiddenAtZero>().Number = Figure(next, "Next in");
    }

    /// <summary>The gauge of a level, and behind it the one of what is to come.</summary>
    public static (Slider Now, Slider Later) Gauges(EngineObject parent)
    {
        var area = Ui.Make<RectTransform>(parent, "Gauges").Size(height: 22).Grow();
        var now = Ui.Gauge(area, GaugeKind.Experience, 0).Cover();
        var later = Ui.Gauge(area, GaugeKind.Health, 0).Cover();
        later.Transform.SiblingIndex = 0;
        now.Get<Image>()!.Color = Color.White with { A = 0.25f };
        return (now, later);
    }
}
