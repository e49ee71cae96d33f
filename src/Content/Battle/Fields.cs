using Content.Tables;

namespace Content.Battle;

/// <summary>How traps and weather look.</summary>
internal static class Fields
{
    // Wider than the screen's diagonal, so that it may be turned any way.
    private const float Veil = 1800;

    public static void AddTo(QuestAssets assets)
    {
        assets.TrickMarkerIds = [.. Sheet.Read("Traps").Rows.Select(static row => row["id"].ToLowerInvariant())];
        assets.TrickMarkerGos = [.. assets.TrickMarkerIds.Select(static id => Ref.To<GameObject>("Effects/trap_" + id))];
        assets.TrickMarker = assets.TrickMarkerGos[0];
    }

    [Tree("Weathers/rain")]
    private static GameObject Rain() => Streaks("Rain", slant: -12, seconds: 1.3f, count: 150, new(2, 34), Color.FromRgb(0xCFE6FF) with { A = 0.55f });

    [Tree("Weathers/gale")]
    private static GameObject Gale() => Streaks("Gale", slant: 82, seconds: 1.7f, count: 36, new(3, 150), Color.White with { A = 0.5f });

    [Tree("Weathers/snow")]
    private static GameObject Snow() => Streaks("Snow", slant: -8, seconds: 9, count: 170, new(6, 6), Color.White with { A = 0.8f });

    [Tree("Weathers/ash")]
    private static GameObject Ash() => Streaks("Ash", slant: 168, seconds: 7, count: 70, new(5, 6), Color.FromRgb(0xFF9A4A) with { A = 0.75f });

    // The same streaks twice, one lot above the other, so that nobody sees where the motion begins again.
    private static GameObject Streaks(string name, float slant, float seconds, int count, Vector2 size, Color color)
    {
        var top = Ui.MakeRect(name).Cover();
        top.GameObject.Add<CanvasGroup>().BlocksRaycasts = false;
        var turned = Ui.Make<RectTransform>(top, "Slant").Place(Align.MiddleCenter, 0, 0, 0, 0);
        turned.LocalRotation = Angles.Euler(0, 0, slant);
        var sheet = Ui.Make<RectTransform>(turned, "Sheet").Place(Align.MiddleCenter, 0, 0, 0, 0);
        var dice = new Random(count);
        for (int i = 0; i < count; i++)
        {
            var (x, y, length) = ((dice.NextSingle() - 0.5f) * Veil, (dice.NextSingle() - 0.5f) * Veil, size.Y * (0.6f + dice.NextSingle() * 0.8f));
            foreach (float above in (float[])[0, Veil]) Ui.Image(sheet, color).Place(Align.MiddleCenter, x, y + above, size.X, length);
        }
        var fall = new MotionClip().Move(Vector2.Zero, new(0, -Veil), seconds, Ease.Linear, "Slant/Sheet");
        return top.Plays(new MotionGraph().State("fall", fall, loop: true), always: true).GameObject;
    }
}
