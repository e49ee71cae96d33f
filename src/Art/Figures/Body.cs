/*
 * Describes a figure's body and clothes as distance functions, negative inside, and hands them out
 * as functions that mesh one piece each. Pieces picks them by the look; Dye gives a piece its
 * color, trim and shading, and Bind, Drape or Hang ties it to bones. Limbs are shaped for the
 * right side only, and Both adds the left. Shading comes from Openness, which measures against the
 * simplified body in Rough, so a change to Trunk, Skirt or a limb also alters the shading of other
 * pieces.
 */
using static Art.Figures.Skeleton;

namespace Art.Figures;

/// <summary>
/// Trunk, limbs and clothes. Every colour is a closed body of its own; bodies simply run into each other,
/// which gives sharp borders for nothing.
/// </summary>
internal static class Body
{
    /// <summary>
    /// Nothing is meshed while this is enumerated; the work is done when a returned function is
    /// called. They capture only values that no longer change, so their order does not matter.
    /// </summary>
    public static IEnumerable<Func<Draft>> Pieces(Look look)
    {
        uint sleeves = look.Sleeves ?? look.Coat, hands = look.Gloves ?? look.Skin;
        // Decided by color alone: a coat in exactly the skin's color, without sleeves of its own,
        // also counts as bare arms and gets no cuffs.
        bool bareArms = sleeves == look.Skin;
        var hem = Cutting(look.Hem);
        FinishKind Bare(uint color) => color == look.Skin ? FinishKind.Skin : FinishKind.Cloth;

        yield return () => Bind(Mesher.Build(Trunk, .015f, Dye(look.Coat)));
        // The trim distance is positive up to .020 above the hem, so a tunic cut at .272 is
        // trimmed below .292.
        yield return () => Drape(Mesher.Build(p => Skirt(p, hem), .0145f,
            Dye(look.Coat, p => .020f + hem.Height - p.Y, look.Trim), known: look.Hem), hem.Height);
        yield return () => Mesher.Build(Belt, .012f, Dye(look.Belt)).Hang(Pelvis);
        // An apron covers this spot on the belt, so the buckle is made only without one.
        if (look.Apron is null) yield return () => Forms.Box(V(0, .418f, .096f), V(.046f, .042f, .020f), look.Trim, .006f,
            FinishKind.Metal).Hang(Pelvis);

        yield return () => Mesher.Build(p => Rod(p, V(0, .57f, -.004f), V(0, .70f, 0), .042f, .041f), .014f,
            Dye(look.Skin, finish: FinishKind.Skin), known: "neck")
                .Hang(Neck);

        // The elbow of Sleeve lies at x = .178, in the middle of this blend from upper to lower
        // arm; move both together.
        yield return () => Both(Bind(Mesher.Build(Sleeve, .015f, Dye(sleeves, finish: Bare(sleeves))), RightArm, _ => RightArm
            + 1, p => Step(.150f, .205f, p.X)));
        if (!bareArms) yield return () => Both(Mesher.Build(Cuff, .013f, Dye(look.Gloves is null ? look.Trim : 0xfbf8ec))
            .Hang(RightArm + 1));
        yield return () => Both(Bind(Mesher.Build(Hand, .0125f, Dye(hands, finish: Bare(hands))), RightArm + 1, _ => RightHand,
            p => Step(.236f, .262f, p.X)));

        // A robe hides the legs, and a bent knee must not come through it.
        if (look.Hem != Hem.Robe)
        {
            yield return () => Both(Bind(Mesher.Build(Leg, .015f, Dye(look.Legs))));
            yield return () => Both(Mesher.Build(BootTop, .013f, Dye(Lighter(look.Boots))).Hang(RightLeg + 1));
        }
        // Made for robes too, whose hem ends above the feet. Below .016 the sole is darker.
        yield return () => Both(Bind(Mesher.Build(Boot, .0145f, Dye(look.Boots, p => .016f - p.Y, Darker(look.Boots)))));

        if (look.Apron is { } apron)
        {
            // A diamond around y = .335: .024 to each side, and .024 / .7, about .034, up and
            // down.
            float Badge(Vector3 p) => .024f - Abs(p.X) - Abs(p.Y - .335f) * .7f;
            yield return () => Drape(Mesher.Build(p => Apron(p, hem), .0125f, Dye(apron, Badge, look.Badge),
                known: (hem, "apron")), hem.Height);
        }
        if (look.Scarf is { } scarf)
        {
            yield return () => Mesher.Build(Wrap, .0135f, Dye(scarf)).Hang(Chest);
            yield return () => ScarfEnd(scarf, 0);
            yield return () => ScarfEnd(scarf, 1);
        }
        if (look.Collar is { } collar) yield return () => Mesher.Build(Collar, .0125f, Dye(collar)).Hang(Chest);
        if (look.Scarf is null && look.Collar is null) yield return () => Mesher.Build(Collar, .0125f, Dye(Lighter(look.Coat)))
            .Hang(Chest);
        if (look.Cape is { } cape)
        {
            var dye = Dye(cape, p => .187f - p.Y, look.Trim);
            // The bounds run downwards: at .60 the cape follows the chest, below .42 the cloth
            // bone.
            yield return () => Bind(Mesher.Build(Cape, .0125f, dye), Chest, _ => Cloth, p => Step(.60f, .42f, p.Y));
        }
        if (look.Shoulders is { } plates)
        {
            var dye = Dye(plates, p => .014f + PlateEdge(p) - p.Y, look.Trim, FinishKind.Metal);
            // The weight is the same everywhere, so the plate moves as one piece and does not bend
            // like a sleeve.
            yield return () => Both(Bind(Mesher.Build(Plate, .0125f, dye), Chest, _ => RightArm, _ => .6f));
        }
    }

    private static uint Darker(uint color) => Forms.Mixed(color, V(.11f, .1f, .2f), .45f);
    private static uint Lighter(uint color) => Forms.Mixed(color, V(1, .96f, .88f), .28f);

    private static Draft Both(Draft right)
    {
        // Bones of the left side follow those of the right at a distance of three.
        Draft left = right.Mirrored().Change(v =>
        {
            // Middle bones lie outside both ranges and stay, so the left shoulder plate still
            // shares the chest.
            for (int i = 0; i < 4; i++) if (v.Bones[i] is >= RightArm and <= RightHand or >= RightLeg and < LeftLeg) v.Bones[i] += 3;
            return v;
        });
        return new Draft().Add(right).Add(left);
    }

    /// <summary>Paint for one colour with, if wished, a trim where the given distance is positive.</summary>
    private static Func<Vector3, Vector3, Vertex> Dye(uint color, Func<Vector3, float>? trim = null, uint trimColor = 0,
        FinishKind finish = FinishKind.Cloth) =>
        (p, n) => new Vertex
        {
            Color = Forms.Hex(color), Open = Openness(p, n), Finish = finish, Trim = trim?.Invoke(p) ?? -1,
            TrimColor = Forms.Hex(trimColor),
        };

    /// <summary>How freely light reaches a point: it walks away from the surface and looks how near the rest of the body is.</summary>
    public static float Openness(Vector3 p, Vector3 normal)
    {
        float closed = 0, weight = 1;
        for (int i = 1; i <= 5; i++, weight *= .62f)
        {
            // Steps grow from .0146 to .173, to find narrow folds as well as distant limbs. In the
            // open, Rough is about as large as the step and nothing is added.
            float step = .008f + .0066f * i * i;
            closed += weight * Max(0, step - Rough(p + normal * step));
        }
        // A weighted shortfall of .01 leaves .93 of the light; from 1/7 on it is fully dark.
        return Math.Clamp(1 - closed * 7, 0, 1);
    }

    /// <summary>
    /// The hem is always that of a coat, and cape, scarf and apron are left out, so they cast no
    /// shade on other pieces.
    /// </summary>
    private static float Rough(Vector3 p)
    {
        Vector3 side = V(Abs(p.X), p.Y, p.Z);
        float d = Min(Ball(p, Head.Centre, .235f), Min(Trunk(p), Skirt(p, Cutting(Hem.Coat))));
        return Min(Min(d, Collar(p)), Min(Min(Sleeve(side), Hand(side)), Min(Leg(side), Boot(side))));
    }

    /// <summary>
    /// Stretching z makes the trunk flatter than wide, but also makes distances too long; .85 takes
    /// part of that back.
    /// </summary>
    private static float Trunk(Vector3 p) => Rod(p * V(1, 1, 1.28f), V(0, .375f, 0), V(0, .545f, 0), .104f, .098f) * .85f;

    private readonly record struct HemCut(float Height, float Radius, float Slit, float Wave);

    private static HemCut Cutting(Hem hem) => hem switch
    {
        Hem.Tunic => new(.272f, .142f, 0, .004f),
        Hem.Coat => new(.250f, .160f, .040f, .006f),
        Hem.Dress => new(.225f, .186f, 0, .010f),
        _ => new(.105f, .196f, 0, .010f),
    };

    private static float Skirt(Vector3 p, HemCut hem)
    {
        // 0 at the waist, 1 at the hem. It runs on to 1.1 so that the cone still widens where the
        // hem cuts it off.
        float down = Math.Clamp((.415f - p.Y) / (.415f - hem.Height), 0, 1.1f);
        // Halfway down a coat the share is .35 + .075 = .425, a radius near .128. The eight folds
        // fade out towards the waist.
        float radius = Blend(.104f, hem.Radius, down * .7f + down * down * .3f) + hem.Wave * Cos(Atan2(p.X, p.Z) * 8) * down;
        float d = (new Vector2(p.X, p.Z * 1.14f).Length() - radius) * .85f;
        d = Meet(d, p.Y - .43f, .01f);
        d = Meet(d, hem.Height - p.Y, .012f);
        // The slit is open in front only, from nothing at the waist to .040 on each side at a
        // coat's hem.
        return hem.Slit > 0 && p.Z > 0 ? Meet(d, hem.Slit * down - Abs(p.X), .012f) : d;
    }

    private static float Belt(Vector3 p) => Meet(Abs(p.Y - .418f) - .0165f, Min(Trunk(p), Skirt(p, Cutting(Hem.Tunic))) - .009f,
        .008f);

    private static float Apron(Vector3 p, HemCut hem)
    {
        // Without the slit, so that the apron hangs closed over an open coat.
        float under = Min(Trunk(p), Skirt(p, hem with { Slit = 0 })) - .011f;
        // Narrows from .082 at the skirt to .052 at the chest. Under a robe it ends at .222, not
        // down at the robe's hem.
        float bib = Max(Abs(p.X) - Blend(.082f, .052f, Step(.30f, .52f, p.Y)),
            Max(Max(hem.Height, .2f) + .022f - p.Y, p.Y - .525f));
        return Meet(under, Max(bib, .02f - p.Z), .010f);
    }

    private static float Sleeve(Vector3 p) => Join(Rod(p, V(.088f, .578f, 0), V(.178f, .485f, 0), .047f, .043f),
        Rod(p, V(.178f, .485f, 0), V(.225f, .428f, 0), .043f, .046f), .02f);

    private static float Hand(Vector3 p)
    {
        float wrist = Rod(p, V(.212f, .444f, 0), V(.252f, .396f, 0), .042f, .034f);
        float palm = Egg(p, V(.276f, .366f, .002f), V(.042f, .044f, .042f));
        float thumb = Rod(p, V(.262f, .376f, .030f), V(.272f, .350f, .046f), .016f, .014f);
        return Join(Join(wrist, palm, .018f), thumb, .012f);
    }

    private static float Cuff(Vector3 p)
    {
        // The cuff is measured along the forearm and tapers towards the hand, from about .064 to
        // .058.
        Vector3 along = Vector3.Normalize(V(.7f, -.83f, 0)), from = p - V(.205f, .452f, 0);
        float height = Vector3.Dot(from, along), radius = (from - along * height).Length();
        return Meet(Abs(height) - .0225f, radius - .061f + .15f * height, .022f);
    }

    private static float Leg(Vector3 p) => Join(Rod(p, V(.056f, .345f, 0), V(.066f, .195f, .002f), .058f, .047f),
        Rod(p, V(.066f, .195f, .002f), V(.069f, .12f, 0), .047f, .045f), .02f);

    private static float Boot(Vector3 p)
    {
        float shaft = Meet(Rod(p, V(.068f, .165f, -.002f), V(.071f, .055f, -.004f), .056f, .050f), p.Y - .165f, .01f);
        float foot = Egg(p, V(.077f, .034f, .040f), V(.054f, .046f, .090f));
        return Meet(Join(shaft, foot, .035f), .004f - p.Y, .006f);
    }

    private static float BootTop(Vector3 p) => Meet(Abs(p.Y - .163f) - .019f, new Vector2(p.X - .068f, p.Z + .002f)
        .Length() - .062f - .25f * (p.Y - .163f), .014f);

    private static float Wrap(Vector3 p)
    {
        float front = Cos(Atan2(p.X, p.Z));
        return Join(Ring(p, V(0, .630f - .012f * front, .004f), .079f, .076f, .032f),
            Ring(p, V(0, .602f - .018f * front, .006f), .095f, .087f, .026f), .012f);
    }

    private static float Collar(Vector3 p) => Ring(p, V(0, .612f - .018f * Cos(Atan2(p.X, p.Z)), .002f), .080f, .073f, .027f);

    /// <summary>
    /// The lower edge rises outwards, .35 for each unit of x, and passes .552 at x = .128. Dye uses
    /// it too, so the trim follows the cut.
    /// </summary>
    private static float PlateEdge(Vector3 p) => .552f - .35f * (.128f - p.X);

    private static float Plate(Vector3 p) => Meet(Egg(p, V(.130f, .578f, 0), V(.078f, .066f, .080f)), PlateEdge(p) - p.Y, .008f);

    private static float Cape(Vector3 p)
    {
        // The angle counts from the middle of the back, so the folds are alike on both sides.
        float down = Math.Clamp((.62f - p.Y) / .45f, 0, 1), turn = Atan2(p.X, -p.Z);
        float radius = Blend(.108f, .225f, down) + .012f * Cos(turn * 7) * down;
        float sheet = (Abs(new Vector2(p.X, p.Z * 1.02f).Length() - radius) - .0135f) * .8f;
        float cut = Max(p.Y - .628f, .165f - p.Y);
        // Keeps only what lies behind the body; the limit moves back from -.015 at the neck to
        // -.065 below, which frees the arms.
        return Meet(sheet, Max(cut, p.Z + .015f + .05f * down), .010f);
    }

    private static Draft ScarfEnd(uint color, int which)
    {
        // The two ends lean to different sides and sag differently, ending near heights .36 and
        // .43, so they do not coincide.
        float lean = which == 0 ? .028f : -.075f, lift = which == 0 ? .05f : .12f;
        var path = Enumerable.Range(0, 7).Select(i => i / 6f)
            .Select(t => V(-.03f - .05f * which + lean * t + .012f * Sin(t * 6 + which), .612f - .30f * t + lift * t * t,
                -.085f - .17f * t - .03f * Sin(t * 5 + which))).ToArray();
        return Bind(Forms.Bent(path, t => Blend(.026f, .054f, Step(0, .8f, t)), color, 6, .22f, V(0, .5f, -1)), Chest, _ => Cloth,
            p => Step(-.08f, -.16f, p.Z));
    }
}
