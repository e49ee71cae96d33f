/*
 * Builds a tied paper box with a question mark on its front out of simple forms, and writes it as
 * the icon IT_UNKNOWN.
 */
using Art.Portraits;
using static Art.Shape.Forms;

namespace Art.Parcels;

/// <summary>Stands for a thing found that is still wrapped.</summary>
internal static class Parcel
{
    private const uint Paper = 0xe0ad74, String = 0x3a62c0, Bow = 0xffc53d, Ink = 0xfbf8ec;

    // It lies among the items themselves.
    [Makes("ItemIcon/Parcels", "Portraits", "Figures")]
    public static void Make(Output to)
    {
        using var picture = IconMaker.Draw(Wrapped(), 160);
        to.Picture("../IT_UNKNOWN", picture);
    }

    private static Draft Wrapped()
    {
        // Each string is .02 larger than the paper in height and in one other direction, so it
        // stands out by .01 and is not hidden inside.
        var parcel = Box(V(0, .21f, 0), V(.62f, .42f, .50f), Paper, .04f)
            .Add(Box(V(0, .21f, 0), V(.07f, .44f, .52f), String, .01f)).Add(Box(V(0, .21f, 0), V(.64f, .44f, .07f), String, .01f));
        foreach (int side in (int[])[-1, 1])
            parcel.Add(Bent([V(0, .44f, 0), V(side * .10f, .54f, .02f), V(side * .20f, .50f, .03f), V(side * .13f, .44f, .02f), V(0, .44f, 0)], static _ => .024f, Bow));
        // The quarter turn makes the disc face forward, from .25 to .28 in depth; the mark is
        // centred at .295, just in front of it.
        parcel.Add(Turned([new(0, 0), new(.13f, 0), new(.13f, .03f), new(0, .03f)], 16, String).Move(Matrix4x4.CreateRotationX(PI / 2) * Matrix4x4.CreateTranslation(0, .20f, .25f)));
        return parcel.Add(Bent([V(.05f, .235f, .295f), V(.035f, .27f, .295f), V(0, .285f, .295f), V(-.035f, .27f, .295f), V(-.045f, .235f, .295f), V(0, .20f, .295f), V(0, .17f, .295f)], static _ => .014f, Ink))
            .Add(Pebble(V(0, .135f, .295f), new(.018f), Ink, 7));
    }
}
