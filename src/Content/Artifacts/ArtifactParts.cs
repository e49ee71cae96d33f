using static Content.Artifacts.GearParts;
using static Content.Kit.GrowthParts;

namespace Content.Artifacts;

/// <summary>How an artifact looks: as a tile, as a cell of a list and at the head of a window.</summary>
internal static class ArtifactParts
{
    public static readonly Vector2 CellSize = new(122, 148);

    /// <param name="holder">Gets the icon, if that is more than the tile.</param>
    public static ArtifactIcon Tile(EngineObject parent, float side, Component? holder = null)
    {
        var ground = Ui.Image(parent, Things.Grounds[0]).Named("Tile").Size(side, side);
        var icon = (holder ?? ground).GameObject.Add<ArtifactIcon>();
        (icon.Frame, icon.Icon) = (ground, Ui.Picture(ground).Cover(side * 0.08f, side * 0.05f, side * 0.08f, side * 0.11f));
        Ui.Image(ground, Skin.Piece("portrait_line")).Cover();
        icon.NotCreateGrayIcon = [icon.Icon];
        return icon;
    }

    public static ArtifactIconNode Cell(EngineObject list)
    {
        var node = Ui.Cell<ArtifactIconNode>(list, Plate.Row).Hidden();
        node.SelectObject = Ui.Panel(node, Plate.Row_Chosen, 0).Cover().Hidden().GameObject;
        var body = Ui.Clear(node, "Artifact");
        var icon = node.Icon = Tile(body, 80, body);
        var tile = icon.Frame!.Place(Align.UpperCenter, 0, -10, 80, 80);
        icon.OwnedParts = Strip(tile, out var level);
        Ui.Word(level, "Lv", TextLook.Small);
        icon.Lv = Small(Ui.Text(level, "", TextLook.Number));
        icon.KakeraParts = Strip(tile, out var pieces);
        icon.PieceNum = Small(Ui.Text(pieces, "", TextLook.Number));
        Ui.Text(pieces, "/", TextLook.Small);
        icon.TransmuteCost = Small(Ui.Text(pieces, "", TextLook.Number));
        icon.Rarity = UnitParts.Pips(Ui.Line(body, 0, Align.MiddleCenter).Place(Align.UpperCenter, 0, -92, 110, 14), 14);
        icon.Name = Ui.Text(body, "", TextLook.Small, Align.MiddleCenter).Place(Align.LowerCenter, 0, 6, 120, 36).Colored(Skin.Ink);
        icon.Name.Size = 14;
        icon.Owner = (icon.OwnerIcon = Wearer(tile, 36)).Transform.Parent!.GameObject;
        icon.Favorite = Heart(tile, 22).Place(Align.UpperLeft, -6, 4, 22, 22).GameObject;
        icon.Inspiration = Ui.Icon(tile, Sign.Spark).Place(Align.MiddleLeft, -16, 0, 18, 18).GameObject;
        (icon.CanCreate, icon.RarityUp) = (Ui.Grows(body), Ui.Icon(tile, Sign.Crown).Place(Align.MiddleRight, 18, 0, 18, 18).Colored(Skin.Copper).GameObject);
        icon.EquipLockMask = Ui.Image(body, Color.White with { A = 0.6f }).Cover(3, 3, 3, 3).GameObject;
        node.RecommendObject = Little(Ui.Tag(node, Align.UpperCenter, 0, 14, "Suits", TagLook.Cobalt)).Hidden().GameObject;
        node.mGvGUsedItem = Little(Ui.Tag(node, Align.UpperCenter, 0, -44, "Used today", TagLook.Cobalt)).Hidden().GameObject; // above the level
        UsesAtFoot(body.GameObject.Add<ArtifactListItemBadge>(), tile);
        Ui.Press(node).WhyNot("");
        return node;

        static Label Small(Label number)
        {
            number.Size = 16;
            return number;
        }
    }

    /// <summary>A cell that tells a list with pages when it is tapped.</summary>
    public static ArtifactIconNode Item(EngineObject list)
    {
        var node = Cell(list);
        node.Get<VIDA_Button>()!.Click(node.GameObject.Add<ListItemEvents>().Select);
        return node;
    }

    /// <summary>The marks for use in the parties that have loadouts of their own.</summary>
    public static void Uses(UseBadges badges, EngineObject tile)
    {
        (badges.m_Arena, badges.m_Support, badges.m_GvG) = (Mark(tile, "Arena"), Mark(tile, "Support"), Mark(tile, "War"));
        badges.mGvGOwnerIcon = Wearer(badges.m_GvG!, 30); // whoever has the thing there
        badges.mGvGOwnerIcon.Transform.Parent!.Get<RectTransform>()!.Place(Align.UpperCenter, 0, 26, 30, 30);
    }

    // Beside the level, where the picture and the signs at its sides stay free.
    private static void UsesAtFoot(UseBadges badges, EngineObject tile)
    {
        Uses(badges, tile);
        foreach (var mark in new[] { badges.m_Arena!, badges.m_Support!, badges.m_GvG! })
            Little(mark.Get<RowLayout>()!.Place(Align.LowerLeft, -26, 4, 0, 24), 12, 4);
        badges.mGvGOwnerIcon!.Transform.Parent!.Get<RectTransform>()!.Place(Align.LowerLeft, 0, -24, 24, 24);
    }

    /// <summary>The same on a rune, above the signs of its set and its level.</summary>
    public static void UsesOfRune(UseBadges badges, EngineObject tile)
    {
        Uses(badges, tile);
        foreach (var mark in new[] { badges.m_Arena!, badges.m_Support!, badges.m_GvG! })
            Little(mark.Get<RowLayout>()!.Place(Align.MiddleCenter, 0, 13, 0, 24), 12, 4);
        badges.mGvGOwnerIcon!.Transform.Parent!.Get<RectTransform>()!.Place(Align.MiddleLeft, -22, 0, 24, 24);
    }

    /// <summary>Makes a tag smaller, where a picture should stay free.</summary>
    public static RowLayout Little(RowLayout tag, int letters = 13, int sides = 6)
    {
        var rect = (RectTransform)tag.Transform;
        rect.SizeDelta = rect.SizeDelta with { Y = 24 };
        tag.Padding = new Padding(sides, sides, 0, tag.Padding.Bottom);
        tag.InChildren<Label>()!.Size = letters;
        return tag;
    }

    /// <summary>Picture, kind, name, rarity and what is said of it.</summary>
    public static ArtifactIcon Head(EngineObject parent, float side = 100)
    {
        var line = Ui.Line(parent, 14).Size(height: side);
        var icon = Tile(line, side, line);
        var mark = Ui.Panel(icon.Frame!, Plate.Row, 0).Named("Kind").Place(Align.LowerRight, 8, -8, 34, 34);
        mark.RaycastTarget = false;
        icon.Category = Ui.Icon(mark, Sign.Sword).Cover(8, 7, 8, 9);
        var words = Ui.Stack(line).Share();
        (icon.Name, icon.Rarity) = (Ui.Text(words, "", TextLook.Name), UnitParts.Pips(words, 20));
        icon.Expr = Ui.Text(words, "", TextLook.Secondary);
        return icon;
    }

    /// <summary>A row about an ability, with a padlock for its mark.</summary>
    public static GrowthRow Ability(EngineObject parent, float height = 64)
    {
        var row = Row(parent, height, height - 24);
        row.Mark = Ui.Icon(row, Sign.Lock).Colored(Skin.Slate).Hidden().GameObject;
        return row;
    }

    private static GameObject Mark(EngineObject tile, string text) => Ui.Tag(tile, Align.MiddleCenter, 0, 0, text).Named(text).Hidden().GameObject;

    private static GameObject Strip(Image tile, out RowLayout line)
    {
        var strip = Ui.Image(tile, Skin.Piece("portrait_level")).Cover();
        Ground.SetDark(strip, true);
        line = Ui.Line(strip, 2, Align.MiddleCenter).Place(Align.LowerCenter, 0, 3, 80, 20);
        return strip.GameObject;
    }
}
