using static VIDA.ParameterTypes;

namespace Content.Kit;

/// <summary>The words and pieces that most rooms are written in.</summary>
internal static class RoomParts
{
    /// <summary>A window with a title, a button that closes it, and room for the values that it is handed.</summary>
    public static T Dialog<T>(string name, string title, WindowSize size) where T : Component
    {
        var window = Ui.Dialog<T>(name, size);
        window.Values();
        Ui.Header(window, title, exit: "Closed");
        return window;
    }

    /// <summary>The one way on from a window.</summary>
    public static VIDA_Button Onward(EngineObject footer, string text) => Ui.Button(footer, text, ButtonKind.Yolk).Size(width: 220);

    /// <summary>A caption at the left and a value at the right, which the caller gives its meaning.</summary>
    public static Label Fact(EngineObject parent, string caption, string otherwise = "")
    {
        var line = Ui.Line(parent, 4);
        Ui.Text(line, caption, TextLook.Secondary).Grow();
        return Ui.Text(line, otherwise, TextLook.Number, Align.MiddleRight);
    }

    /// <summary>A caption with a value right behind it.</summary>
    public static Label Pair(EngineObject parent, string caption, TextLook look = TextLook.Number)
    {
        var line = Ui.Line(parent, 5);
        Ui.Text(line, caption, TextLook.Secondary).Wrap = false;
        return Ui.Word(line, "", look);
    }

    /// <summary>Puts a slash and a second value behind one.</summary>
    public static Label OutOf(this Label first)
    {
        Ui.Text(first.Transform.Parent!, "/", TextLook.Secondary);
        return Ui.Word(first.Transform.Parent!, "", TextLook.Number);
    }

    public static Label Empty(EngineObject parent, string text) => Ui.Text(parent, text, TextLook.Secondary, Align.MiddleCenter).Cover().Hidden();

    /// <summary>The template of a tile for a reward of any kind.</summary>
    public static GameObject Reward(EngineObject line, float side = 64)
    {
        var tile = Ui.Make<RewardListItem>(line, "Reward").Size(side, side);
        tile.RewardItem = Counted(Things.Item(tile, side, counted: false));
        (tile.RewardGold, tile.RewardCoin) = (Counted(Pictured("it_gold")), Counted(Pictured("it_gem")));
        tile.RewardUnit = UnitParts.Face(tile, side).Cover().GameObject;
        tile.RewardArtifact = Ui.Icon(tile, ARTIFACT_ICON, side).Cover().GameObject;
        tile.RewardCard = Counted(Ui.Icon(tile, Sign.Book, side));
        tile.RewardAward = Ui.Icon(tile, Sign.Crown, side).Cover().GameObject;
        tile.RewardEmblem = Ui.Image(tile).Cover().GameObject;
        return tile.Hidden().GameObject;

        Component Pictured(string icon)
        {
            var ground = Ui.Image(tile, Things.Grounds[0]);
            Ui.Picture(ground, Ref.To<Texture2D>("ItemIcon/" + icon)).Cover(side * 0.1f, side * 0.06f, side * 0.1f, side * 0.14f);
            return ground;
        }

        GameObject Counted(Component picture)
        {
            var strip = Ui.Image(picture.Cover(), Skin.Piece("portrait_level")).Named("amount").Cover();
            Ground.SetDark(strip, true);
            Ui.Text(strip, "", TextLook.Number, Align.MiddleCenter).Named("Text_amount").Place(Align.LowerCenter, 0, side * 0.03f, side, side * 0.24f).Size = 15;
            return picture.GameObject;
        }
    }
}
