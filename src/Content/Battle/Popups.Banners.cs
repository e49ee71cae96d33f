using Content.Kit;

namespace Content.Battle;

internal static partial class Popups
{
    private const float Slide = 0.16f;

    /// <summary>The name of the skill that shows, in the colour of whoever uses it.</summary>
    [Tree(Folder + "SkillName")]
    private static SkillNamePlate SkillName()
    {
        var plate = Banner("SkillName", 108, 420);
        var bar = plate.Transform.Child(0);
        plate.SkillBgBody = Sides(bar);
        var line = Ui.Line(bar, 10, Align.MiddleCenter).Cover(24, 0, 24, 2);
        plate.SkillElement = Signs(line, 28, Array.ConvertAll<string, Sprite>(["none", "fire", "water", "wind", "thunder", "shine", "dark"], static e => Skin.Piece("element_" + e)));
        plate.SkillName = Title(line);
        plate.SkillAttackDetail = Signs(line, 24, Array.ConvertAll<Sign, Sprite>([Sign.Burst, Sign.Sword, Sign.Next, Sign.Anvil, Sign.Target, Sign.Spark, Sign.Boot], Skin.Of));
        return plate;
    }

    [Tree(Folder + "Inspiration")]
    private static SkillNamePlate Inspiration()
    {
        var plate = Banner("Inspiration", 240, 360);
        var bar = plate.Transform.Child(0);
        Sides(bar);
        var title = Ui.Text(bar, "quest.WORD_IDEA", TextLook.Title, Align.MiddleCenter);
        title.Color = Skin.Yolk;
        title.Cover(0, 0, 0, 4);
        return plate;
    }

    private static SkillNamePlate Banner(string name, float down, float width)
    {
        var plate = Ui.MakeRect(name).Place(Align.UpperCenter, 0, -down, width, 50).GameObject.Add<SkillNamePlate>();
        var bar = Ui.Make<RectTransform>(plate, "Bar").Cover();
        bar.GameObject.Add<CanvasGroup>();
        return plate.Plays(new MotionGraph()
            .State("closed", new MotionClip().Fade(0, 0, 0, path: "Bar"))
            .State("open", new MotionClip().Fade(0, 1, Slide, path: "Bar").Zoom(0.9f, 1, Slide, Ease.Pop, "Bar").Move(new(0, 16), default, Slide, path: "Bar"))
            .State("close", new MotionClip().Fade(1, 0, Slide, path: "Bar").Move(default, new(0, 12), Slide, path: "Bar"))
            .Go("open", "open", true).Go("close", "open", false, from: "open").Go("closed", "hide", true, from: "close"));
    }

    /// <summary>The plates of the player, of foes and of those who belong to nobody.</summary>
    private static ImageArray Sides(EngineObject parent)
    {
        var plate = Ui.Image<ImageArray>(parent).Named("Plate").Cover();
        plate.Images = [Skin.Piece("title"), Skin.Piece("title_iron"), Skin.Piece("title_slate")];
        (plate.Sprite, plate.Kind) = (plate.Images[0], ImageKind.Sliced);
        return plate;
    }

    private static ImageArray Signs(EngineObject parent, float size, Sprite[] pictures)
    {
        var sign = Ui.Image<ImageArray>(parent, pictures[0]).Size(size, size);
        sign.Images = pictures;
        return sign;
    }

    private static Label Title(EngineObject parent)
    {
        var title = Ui.Text(parent, "", TextLook.Name, Align.MiddleCenter);
        (title.Color, title.Wrap) = (Color.White, false);
        return title;
    }
}
