namespace Content.Kit;

/// <summary>How units look in lists and parties.</summary>
public static class UnitParts
{
    private static readonly Emblem[] Elements =
    [
        Emblem.Element_None, Emblem.Element_Fire, Emblem.Element_Water, Emblem.Element_Wind, Emblem.Element_Thunder, Emblem.Element_Shine, Emblem.Element_Dark,
    ];

    /// <summary>A face on the ground of its rarity, with element and level.</summary>
    public static UnitIcon Face(EngineObject parent, float side)
    {
        var ground = Ui.Image<ImageArray>(parent).Named("Face").Size(side, side);
        var tile = ground.GameObject.Add<UnitIcon>();
        (tile.Frame, tile.Tooltip) = (Grounds(ground), true);
        tile.Icon = Ui.Picture(ground).Place(Align.LowerCenter, 0, side * 0.05f, side * 0.92f, side * 0.92f);
        tile.LvParent = Ui.Image(ground, Skin.Piece("portrait_level")).Cover().GameObject;
        tile.Rim = Ui.Image(ground, Skin.Piece("portrait_line")).Cover();
        tile.Element = Element(ground, side * 0.34f);
        Ground.SetVivid(ground);
        tile.Level = Ui.Text(ground, "", TextLook.Number, Align.MiddleCenter).Place(Align.LowerCenter, 0, side * 0.03f, side, side * 0.21f);
        tile.Level.Size = (int)(side * 0.18f);
        return tile;
    }

    /// <summary>For units of others, of whom only the look is known.</summary>
    public static UnitIcon WithoutLevel(this UnitIcon face)
    {
        face.Level!.Hidden();
        face.LvParent!.SetActive(false);
        (face.Level, face.LvParent, face.Tooltip) = (null, null, false);
        return face;
    }

    /// <summary>Rarity as diamonds, lit as far as the unit's goes.</summary>
    public static GameObject[] Pips(EngineObject parent, float size = 16)
    {
        var line = Ui.Line(parent, size * -0.14f).Named("Rarity");
        return [.. Enumerable.Range(0, 6).Select(_ =>
        {
            var pip = Ui.Icon(line, Emblem.Pip_Empty, size);
            return Ui.Icon(pip, Emblem.Pip, size).Cover().GameObject;
        })];
    }

    /// <summary>How far the unit has awakened, in groups of five.</summary>
    public static RowLayout Awakenings(EngineObject parent, float height = 15)
    {
        var line = Ui.Line(parent, height / 2).Named("Awakenings").Size(height: height);
        for (int group = 0; group < 5; group++)
        {
            var five = Ui.Image<ImageArray>(line, Skin.Piece("awake_0")).Size(height * 58 / 14, height).Shows(ParameterTypes.UNIT_AWAKE, group);
            five.Images = [.. Enumerable.Range(0, 6).Select(static lit => Skin.Piece($"awake_{lit}"))];
        }
        return line;
    }

    public static ImageArray Element(EngineObject parent, float size)
    {
        var sign = Ui.Image<ImageArray>(parent).Named("Element").Place(Align.UpperLeft, size * -0.2f, size * 0.2f, size, size);
        sign.Images = [.. Elements.Select(Skin.Of)];
        sign.Sprite = sign.Images[0];
        return sign;
    }

    private static ImageArray Grounds(ImageArray ground)
    {
        ground.Images = [.. Enumerable.Range(1, 6).Select(static rarity => Skin.Piece($"portrait_{rarity}"))];
        ground.Sprite = ground.Images[0];
        return ground;
    }
}
