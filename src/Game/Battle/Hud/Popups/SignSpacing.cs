namespace VIDA;

/// <summary>Keeps what is told of neighbours apart, since their numbers would read as one, and words cover each other.</summary>
internal sealed class SignSpacing
{
    // Who has made way stays there as long as that is clear.
    private readonly Dictionary<TacticsUnitController, Vector2> ways = [];
    private readonly Dictionary<GameObject, float> steps = [];

    /// <summary>A number or some words about a figure, and what they cover where they would lie alone.</summary>
    /// <param name="HasNumber">The figure has one.</param>
    public readonly record struct Sign(TacticsUnitController Figure, GameObject Popup, Rect Room, bool IsNumber, bool HasNumber);

    public void Forget()
    {
        ways.Clear();
        steps.Clear();
    }

    /// <summary>Says how far each sign makes way. Those of one figure go together; the nearest figure's come first, and stay.</summary>
    public IEnumerable<(Sign Sign, Vector2 Way)> Space(IEnumerable<Sign[]> figures)
    {
        List<Rect> taken = [];
        List<(Sign Word, Vector2 Way, Rect Number)> besideNumbers = [];
        foreach (var signs in figures)
        {
            // Words beside a number don't count, or that would come to lie on somebody else.
            Rect[] own = [.. signs.Where(static sign => sign.IsNumber || !sign.HasNumber).Select(static sign => sign.Room)];
            var way = ways[signs[0].Figure] = WayClear(taken, own, ways.GetValueOrDefault(signs[0].Figure));
            taken.AddRange(own.Select(room => Moved(room, way)));
            int number = Array.FindLastIndex(signs, static sign => sign.IsNumber);
            foreach (var sign in signs)
            {
                if (number < 0 || sign.IsNumber) yield return (sign, way);
                else besideNumbers.Add((sign, way, signs[number].Room));
            }
        }
        foreach (var (word, way, number) in besideNumbers)
        {
            var aside = way + new Vector2(0, StepAside(word.Popup, Moved(word.Room, way), Moved(number, way), taken));
            taken.Add(Moved(word.Room, aside));
            yield return (word, aside);
        }
    }

    /// <summary>The shortest way, up or aside, after which signs cover none of those that lie there. Where they went before is best, if that is clear.</summary>
    private static Vector2 WayClear(List<Rect> taken, Rect[] own, Vector2 before)
    {
        const float aside = 1.25f, hair = 0.5f; // up is a little better; what touches may overlap once rounded
        if (IsClear(before)) return before;
        var over = new Vector2(0, taken.Max(static room => room.YMax) - own.Min(static room => room.YMin) + hair);
        return taken.SelectMany(_ => own, Past).SelectMany(static ways => ways).Where(IsClear).Append(over).MinBy(static way => Math.Abs(way.X) * aside + Math.Abs(way.Y));

        bool IsClear(Vector2 way) => !Array.Exists(own, room => taken.Exists(Moved(room, way).Overlaps));

        static Vector2[] Past(Rect other, Rect room) => [new(0, other.YMax - room.YMin + hair), new(other.XMin - room.XMax - hair, 0), new(other.XMax - room.XMin + hair, 0)];
    }

    /// <summary>A word that others' signs would cover goes to the other side of its number if there is more room.</summary>
    private float StepAside(GameObject word, Rect room, Rect number, List<Rect> taken)
    {
        if (steps.TryGetValue(word, out float step)) return step;
        float across = 2 * (number.Center.Y - room.Center.Y);
        return steps[word] = Covered(across) < Covered(0) ? across : 0;

        float Covered(float step) => taken.Sum(other =>
            Math.Max(0, Math.Min(room.XMax, other.XMax) - Math.Max(room.XMin, other.XMin)) *
            Math.Max(0, Math.Min(room.YMax + step, other.YMax) - Math.Max(room.YMin + step, other.YMin)));
    }

    private static Rect Moved(Rect room, Vector2 way) => new(room.X + way.X, room.Y + way.Y, room.Width, room.Height);
}
