/*
 * Builds meshes for bag items such as the emery sheet, the grindstone, keys, papers and worn
 * clothes. A builder starts from plain solids, adds more to them and often turns the whole a
 * little about Z as its last step. Goods.All hands these builders out under item names, and they
 * borrow Diamond, Stub and Coat from the other half of the class. Add changes the draft it is
 * called on, which is why loops can drop its result.
 */
using static Art.Shape.Forms;

namespace Art.Portraits;

// Things that would be mistaken for others if they didn't have a shape of their own.
internal static partial class Goods
{
    /// <summary>A rough sheet that rolls up at its end, with the pale back outwards.</summary>
    private static Draft Emery()
    {
        var sheet = Box(V(0, -.06f, 0), V(.60f, .56f, .03f), 0xa8623a, .006f)
            .Add(Turned([new(0, -.32f), new(.085f, -.32f), new(.085f, .32f), new(0, .32f)], 12, 0xf0d9ae)
                .Move(Matrix4x4.CreateRotationZ(PI / 2) * Matrix4x4.CreateTranslation(0, .24f, .06f)));
        // While Chance stays within 0 to 1, the grit lands at x ±.27 and y -.31 to .15: inside the
        // sheet's edges and just short of the roll, whose underside is at .155. At z .016 the
        // grains sit on the front face, which is at .015.
        for (int i = 0; i < 46; i++)
            sheet.Add(Pebble(V(.27f * (2 * Chance(i, 1) - 1), -.08f + .23f * (2 * Chance(i, 2) - 1), .016f), new(.016f), i % 3 == 0 ? 0xe0a070u : 0x6e3a20, 4));
        return sheet.Move(Matrix4x4.CreateRotationZ(-.16f));
    }

    /// <summary>A wheel of stone between two posts, with a crank.</summary>
    private static Draft Grindstone() =>
        Turned([new(0, -.09f), new(.31f, -.09f), new(.34f, -.06f), new(.34f, .06f), new(.31f, .09f), new(0, .09f)], 20, 0xa9b4cc)
        .Add(Turned([new(0, -.17f), new(.06f, -.17f), new(.06f, .17f), new(0, .17f)], 8, Wood)).Move(Matrix4x4.CreateRotationX(PI / 2))
        .Add(Bent([V(0, 0, .16f), V(.20f, .12f, .18f)], static _ => .025f, Iron)).Add(Pebble(V(.20f, .12f, .21f), new(.05f), Yolk, 7))
        .Add(Bent([V(-.22f, -.44f, .12f), V(0, 0, .13f), V(.22f, -.44f, .12f)], static _ => .04f, Wood))
        .Add(Bent([V(-.22f, -.44f, -.12f), V(0, 0, -.13f), V(.22f, -.44f, -.12f)], static _ => .04f, Wood));

    private static Draft Rivets()
    {
        var mesh = new Draft();
        // The lean comes before the move, so a rivet tilts about its own origin and not about the
        // middle of the picture.
        foreach (var (at, lean) in new[] { (V(-.20f, .02f, 0), .35f), (V(.04f, .10f, -.10f), -.12f), (V(.25f, -.02f, .06f), -.55f) })
            mesh.Add(Turned([new(0, -.24f), new(.075f, -.24f), new(.075f, .06f), new(.17f, .06f), new(.16f, .11f), new(.09f, .15f), new(0, .16f)], 14, 0xa9b4cc, finish: FinishKind.Metal)
                .Move(Matrix4x4.CreateRotationZ(lean) * Matrix4x4.CreateTranslation(at)));
        return mesh;
    }

    private static Draft Key(uint metal, uint sign)
    {
        // Seventeen points for sixteen steps: the last falls on the first again, and that closes
        // the ring.
        Vector3[] bow = [.. Enumerable.Range(0, 17).Select(static i => V(.17f * Sin(i * Tau / 16), .26f + .17f * Cos(i * Tau / 16), 0))];
        return Bent(bow, static _ => .045f, metal, finish: FinishKind.Metal).Add(Diamond(.08f, sign).Move(0, .26f, 0))
            .Add(Box(V(0, -.14f, 0), V(.08f, .48f, .07f), metal, .012f, FinishKind.Metal))
            .Add(Box(V(.10f, -.33f, 0), V(.16f, .07f, .06f), metal, .01f, FinishKind.Metal))
            .Add(Box(V(.08f, -.21f, 0), V(.12f, .06f, .06f), metal, .01f, FinishKind.Metal)).Move(Matrix4x4.CreateRotationZ(-.6f));
    }

    /// <summary>Four bars with brass corners around nothing yet.</summary>
    private static Draft Frame()
    {
        var mesh = Box(V(0, 0, -.02f), V(.52f, .62f, .02f), Cream, .004f).Add(Diamond(.10f, 0xe8dbbb).Move(0, 0, -.02f));
        foreach (int side in new[] { -1, 1 })
        {
            mesh.Add(Box(V(side * .27f, 0, 0), V(.11f, .72f, .10f), Wood, .02f)).Add(Box(V(0, side * .32f, 0), V(.60f, .11f, .10f), Wood, .02f));
            // The corners are .13 wide over bars of .11 and reach forward to .065 against .05, so
            // they cover the joints.
            foreach (int end in new[] { -1, 1 }) mesh.Add(Box(V(side * .27f, end * .32f, .01f), V(.13f, .13f, .11f), Yolk, .02f, FinishKind.Metal));
        }
        return mesh.Move(Matrix4x4.CreateRotationZ(.10f));
    }

    /// <summary>A sealed sheet with lines on it.</summary>
    private static Draft Writ()
    {
        var sheet = Box(V(0, 0, 0), V(.54f, .70f, .03f), 0xf6e7c4, .006f);
        // The last line is shorter but begins where the others do: -.09 - .11 and 0 - .20 both
        // give -.20.
        for (int line = 0; line < 4; line++) sheet.Add(Box(V(line == 3 ? -.09f : 0, .24f - line * .10f, 0), V(line == 3 ? .22f : .40f, .03f, .042f), 0x7a6a58, .002f));
        foreach (int side in new[] { -1, 1 })
            sheet.Add(Board([new(-.05f, -.20f), new(.05f, -.20f), new(.05f, .02f), new(-.05f, .02f)], .04f, Cobalt, .004f)
                .Move(Matrix4x4.CreateRotationZ(side * .35f) * Matrix4x4.CreateTranslation(.12f + side * .05f, -.24f, .02f)));
        return sheet.Add(Turned([new(0, 0), new(.12f, 0), new(.10f, .04f), new(0, .04f)], 10, Iron).Move(Matrix4x4.CreateRotationX(PI / 2) * Matrix4x4.CreateTranslation(.12f, -.20f, .03f)))
            .Move(Matrix4x4.CreateRotationZ(.12f));
    }

    /// <summary>A coat that has been somebody else’s.</summary>
    private static Draft HandMeDowns() => Coat(0xb7a58e, FinishKind.Cloth)
        .Add(Box(V(-.12f, .14f, .03f), V(.13f, .13f, .14f), Yolk, .01f).Move(Matrix4x4.CreateRotationZ(.2f)))
        .Add(Box(V(.12f, -.25f, .03f), V(.12f, .14f, .14f), Cobalt, .01f));

    /// <summary>What a ticket is good for is printed on it.</summary>
    private static Draft Ticket(uint color, Draft thing)
    {
        // Folding down from 9 and up from -9 finds the box around the thing, as long as its
        // vertices lie within ±9. Without a vertex the size would come out negative.
        var (low, high) = (thing.Vertices.Aggregate(new Vector3(9), static (a, v) => Vector3.Min(a, v.Position)),
            thing.Vertices.Aggregate(new Vector3(-9), static (a, v) => Vector3.Max(a, v.Position)));
        float size = Max(high.X - low.X, high.Y - low.Y);
        // The thing is centred before it is scaled, or it would drift off its place at x .10. Its
        // larger side becomes .34, while depth has a smaller factor that presses it flat: a size
        // of .8 gives .425 across and .15 in depth.
        return Stub(color).Add(thing.Move(Matrix4x4.CreateTranslation((low + high) / -2) * Matrix4x4.CreateScale(.34f / size, .34f / size, .12f / size)
            * Matrix4x4.CreateTranslation(.10f, 0, .06f))).Move(Matrix4x4.CreateRotationZ(.22f));
    }
}
