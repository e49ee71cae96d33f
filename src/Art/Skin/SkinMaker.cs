namespace Art.Skin;

internal static class SkinMaker
{
    [Makes("Skin")]
    public static void Make(Output to)
    {
        Buttons.Make(to);
        Frames.Make(to);
        Gauges.Make(to);
        Icons.Make(to);
        Emblems.Make(to);
        Banners.Make(to);
        Marks.Make(to);
        Walls.Make(to);
        Digits.Make(to);
    }
}
