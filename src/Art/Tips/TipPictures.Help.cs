using Art.Figures;
using Art.Motion;
using Art.Portraits;
using Art.Skin;
using SkiaSharp;

namespace Art.Tips;

// The pictures of the handbook's pages.
internal static partial class TipPictures
{
    private const float ToTheCamera = 0;

    [Makes("Helps", "Skin", "Figures", "Monsters", "Motion", "Maps", "Portraits")]
    public static void MakeHelp(Output to)
    {
        Action<string>[] pages = // in the order of the text table "help"
        [
            name => Scene(to, name, Strip, "speed", Person("suzu", 4.4f, ToTheLeft, Moves.Run, 0.3f), Person("pell", 5.9f, ToTheLeft, Moves.Idle, 0), Foe("snuffer", 1.6f, ToTheRight)),
            name => Scene(to, name, Strip, "sword", Person("renn", 4.5f, ToTheLeft, Attacks.Slash, 0.45f), Foe("groutling", 2.9f, ToTheRight)),
            name => Scene(to, name, Steps, "steps", Person("linya", 5.6f, ToTheLeft, Attacks.Bow, 0.5f), Foe("kilnback", 1.8f, ToTheLeft)),
            name => Signs(to, name, static (pen, sign, x) => Emblems.Element(pen, sign, x, Height / 2f, 40), "next", "fire", "wind", "thunder", "water", "fire"),
            name => Scene(to, name, Strip, "spark", Person("zahri", 4.8f, ToTheLeft, Casting.Chant, 0.5f), Foe("groutling", 2.2f, ToTheRight)),
            name => Scene(to, name, Strip, "auto", Person("elspeth", 5.6f, ToTheLeft, Moves.Run, 0.3f), Person("renn", 4.1f, ToTheLeft, Attacks.Slash, 0.45f), Foe("puddlejack", 2.4f, ToTheRight)),
            name => Scene(to, name, Steps, "book", Person("renn", 5.5f, ToTheLeft, Moves.Idle, 0), Person("pell", 4.2f, ToTheLeft, Moves.Idle, 0), Foe("kilnback", 1.2f, ToTheRight)),
            name => Things(to, name, "it_soup", "it_bread", "it_picnic_pie"),
            name => Signs(to, name, Star, "plus", "star", "star", "star"),
            name => Scene(to, name, Strip, "crown", Facing("pell", 1.2f), Facing("linya", 2.7f), Facing("elspeth", 4.3f), Facing("renn", 5.8f)),
            name => Scene(to, name, Steps, "flag", Person("renn", 2.6f, ToTheRight, Moves.Run, 0.3f), Person("suzu", 1.2f, ToTheRight, Moves.Run, 0.7f)),
            name => Scene(to, name, Steps, "up", Person("renn", 5.5f, ToTheCamera, Moves.Victory, 0.6f), Facing("linya", 4.1f), Facing("pell", 1.8f)),
            name => Shown(to, name, "next", [Goods.Tools("trowel"), Goods.Tools("bow"), Goods.Tools("lantern")], IconMaker.Draw),
            name => Things(to, name, "it_tool_brass", "it_coat_brass", "it_cap_brass", "it_gloves_brass", "it_boots_brass"),
            name => Things(to, name, "it_shard_renn", "it_shard_linya", "it_shard_elspeth"),
            name => Scene(to, name, Strip, "kiln", Person("elspeth", 3.5f, ToTheCamera, Moves.Victory, 0.6f)),
            name => Scene(to, name, Strip, "chat", Person("renn", 4.3f, ToTheCamera, Field.Talk, 0.4f), Facing("umbrey", 2.6f)),
            name => Things(to, name, "it_gold", "it_gem"),
            name => Signs(to, name, Piece, "link", "target", "eye", "back", "x"),
            name => Scene(to, name, Strip, "heart", Facing("renn", 2.5f), Person("sabet", 4.3f, ToTheCamera, Moves.Victory, 0.6f)),
            name => Scene(to, name, Strip, "swap", Facing("elspeth", 1.4f), Person("harken", 3.1f, ToTheCamera, Moves.Victory, 0.6f), Facing("linya", 4.9f)),
            name => Signs(to, name, Piece, "next", "mission", "check", "gift"),
        ];
        foreach (var (i, draw) in pages.Index()) draw($"help_image_{i + 1}");
    }

    private static Model Facing(string who, float x) => Person(who, x, ToTheCamera, Moves.Idle, 0);

    private static void Things(Output to, string name, params string[] goods) =>
        Shown(to, name, "plus", goods, IconMaker.Draw);

    private static void Shown<T>(Output to, string name, string between, T[] things, Func<T, int, SKBitmap> draw)
    {
        int side = things.Length > 3 ? 104 : 150, at = 0;
        Signs(to, name, (pen, _, x) =>
        {
            using var drawn = draw(things[at++], 2 * side);
            using var picture = SKImage.FromBitmap(drawn);
            pen.Canvas.DrawImage(picture, SKRect.Create(x - side / 2f, (Height - side) / 2f, side, side), new SKSamplingOptions(SKFilterMode.Linear));
        }, between, [.. things.Select(static _ => "")]);
    }

    private static void Star(Pen pen, string sign, float x)
    {
        Icons.Draw(pen, sign, x - 56, Height / 2f - 56, 112, Palette.Ink);
        Icons.Draw(pen, sign, x - 46, Height / 2f - 46, 92, Palette.Yolk);
    }
}
