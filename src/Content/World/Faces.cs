using System.Globalization;

namespace Content.World;

/// <summary>Faces change at once, so their curves are steps.</summary>
internal static class Faces
{
    private const int Shut = 1;

    /// <summary>Lets eyes blink now and then.</summary>
    public static void Blink(GameObject head)
    {
        var face = head.Add<FaceAnimation>();
        (face.Columns, face.Rows) = (5, 2);
        face.PlayAnimation = true;
        face.Animation0 = new() { Speed = 1, Curve = Steps([(0, 0), (2.6f, Shut), (2.74f, 0), (4.9f, Shut), (5.02f, 0), (5.2f, 0)]) };
    }

    /// <summary>Curves for what clips note as "time:face time:face". The game counts faces from 1 there.</summary>
    public static AnimDef.CustomCurve[] Of(string notes)
    {
        (float Time, float Face)[] steps = [.. notes.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static note => note.Split(':'))
            .Select(static note => (Number(note[0]), Number(note[1]) + 1))];
        if (steps is [] or [{ Face: 1 }]) return []; // nothing but the usual face, which may blink
        var curve = Steps(steps);
        return [new() { Name = "FAC0", CurveData = curve }, new() { Name = "FAC1", CurveData = curve }];
    }

    public static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    private static AnimationCurve Steps((float Time, float Face)[] steps)
    {
        var keys = new List<CurveKey> { new(steps[0].Time, steps[0].Face) };
        for (int i = 1; i < steps.Length; i++)
        {
            keys.Add(new(steps[i].Time, steps[i - 1].Face)); // at the same moment: no frame may fall between two faces and show a third
            keys.Add(new(steps[i].Time, steps[i].Face));
        }
        return new([.. keys]);
    }
}
