namespace Art.Figures;

/// <summary>Beards grow as one soft body; the moustache is a shade lighter, so that the face does not end in a mask.</summary>
internal static class Beards
{
    public static Draft Make(Look look) => look.Beard switch
    {
        Beard.Full => Grow(look, Full, 0).Add(Grow(look, side => Whiskers(side, -.030f), .22f)).Hang(Skeleton.Head),
        Beard.Moustache => Grow(look, side => Whiskers(side, .050f), 0).Hang(Skeleton.Head),
        _ => new(),
    };

    /// <param name="shape">Distance for the figure's right half; the left is its mirror image.</param>
    private static Draft Grow(Look look, Func<Vector3, float> shape, float lighter) =>
        Mesher.Build(p => shape(V(Abs(p.X), p.Y, p.Z)), .0145f, (p, n) => new()
        {
            Normal = Vector3.Normalize(n + V(0, 0, .5f)), Color = Vector3.Lerp(Forms.Hex(look.Hair), V(1, .9f, .7f), lighter
                + .2f * Step(.72f, .45f, p.Y)),
            Open = 1, Finish = FinishKind.Hair, Trim = -1,
        });

    /// <summary>One half of a moustache: thin under the nose, thick beside it, with a pointed tip that may curl up.</summary>
    private static float Whiskers(Vector3 p, float curl) =>
        Join(Rod(p, V(.004f, .766f, .200f), V(.070f, .744f, .194f), .017f, .034f),
            Rod(p, V(.070f, .744f, .194f), V(.172f, .752f + curl, .154f), .034f, .004f), .012f);

    /// <summary>Four thick locks a side, from the cheeks down over the chest, and whiskers up to the ears.</summary>
    private static float Full(Vector3 p)
    {
        float d = Egg(p, V(0, .680f, .110f), V(.145f, .070f, .090f));
        for (int i = 0; i < 4; i++)
        {
            float outwards = i / 3f;
            Vector3 root = V(.150f * outwards, .700f + .05f * outwards, .140f - .070f * outwards),
                tip = V(.145f * outwards, .42f + .19f * outwards * outwards, .195f - .09f * outwards);
            d = Join(d, Rod(p, root, tip, .058f, .008f), .010f);
        }
        return Join(d, Rod(p, V(.205f, .850f, .02f), V(.175f, .730f, .07f), .022f, .042f), .02f);
    }
}
