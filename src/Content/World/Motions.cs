namespace Content.World;

/// <summary>Joins clips with what happens while they play.</summary>
internal static class Motions
{
    // Somebody calls out just before the first blow.
    private const float Breath = 0.2f;
    private const float Landing = 0.34f;
    private const float Reappears = 0.12f;
    private const float Fades = 0.3f;
    private const string Stab = "_atk_stab0", Cast = "_cast0";

    [Data("CHM")]
    public static IEnumerable<(string Name, DataAsset Asset)> All()
    {
        string[][] rows = [.. Resources.Load<TextAsset>("CHM/clips")!.Text.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(static line => line.Split('\t'))];
        string[] header = rows[0];
        foreach (var (pet, creature) in new[] { ("stray", "thistlehog"), ("sheep", "sheep") })
        {
            yield return (pet + "_idle0", Pet(creature + "_none_idlefield0"));
            yield return (pet + "_runfield0", Pet(creature + "_none_runfield0"));
        }
        foreach (string[] row in rows.Skip(1))
        {
            string At(string column) => row[Array.IndexOf(header, column)];
            string name = At("CLIP");
            float[] hits = [.. At("HITS").Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Faces.Number)];
            float? shot = At("SHOT") is { Length: > 0 } time ? Faces.Number(time) : null;
            yield return (name, Clip([]));
            // A stab from behind: gone while the arm is drawn back, and there before the blade is.
            if (name.EndsWith(Stab, StringComparison.Ordinal)) yield return (name[..^Stab.Length] + "_atk_behind0", Clip(Elsewhere(hits[0])));

            if (name.Contains("_atk_", StringComparison.Ordinal) && (shot ?? hits.LastOrDefault()) is > 0 and var blow)
                yield return (name[..^1] + "_great0", Clip(Great(blow)));

            // Who rides stays up for what is done from there.
            if (name.EndsWith(Cast, StringComparison.Ordinal)) yield return (name[..^Cast.Length] + "_atk_ride0", Clip([], rides: true));

            AnimDef Clip(IEnumerable<AnimEvent> more, bool rides = false) => new()
            {
                animation = Ref.To<AnimationClip>("CHM/" + name),
                IsRidingUnitCHM = rides || name.EndsWith("_atk_thrust0", StringComparison.Ordinal),
                UseRootMotion = false,
                rootBoneName = "Bip001",
                events = [.. Events(name, hits, shot), .. more],
                CustomCurves = Faces.Of(At("FACES")),
            };
        }
    }

    private static AnimEvent[] Elsewhere(float hit) =>
        [new ToggleTeleport { End = hit - Reappears }, new ToggleUnitDisp { End = hit - Reappears }];

    /// <summary>Strength is gathered in the dark, until it is let out at once.</summary>
    private static AnimEvent[] Great(float blow) =>
    [
        new AuraFrame(),
        new ToggleTessaricPower { End = blow },
        new ToggleTessaricPower { Start = blow, End = blow + Fades, Invert = true },
        new CameraShake { Start = blow, End = blow + Fades, FrequencyX = 17, FrequencyY = 13, AmplitudeX = 0.35f, AmplitudeY = 0.6f },
    ];

    private static AnimDef Pet(string clip) => new() { animation = Ref.To<AnimationClip>("CHM/" + clip), UseRootMotion = false, rootBoneName = "Bip001" };

    /// <summary>What is heard of a weapon on its way.</summary>
    private static string? Swing(string clip) =>
        !clip.Contains("_atk_", StringComparison.Ordinal) ? null
        : clip.Contains("_swing", StringComparison.Ordinal) || clip.Contains("_punch", StringComparison.Ordinal) ? "heavy" : "sword";

    private static IEnumerable<AnimEvent> Events(string name, float[] hits, float? shot)
    {
        if (name.EndsWith("cmn_step0", StringComparison.Ordinal)) yield return new Marker { ID = "land", End = Landing };
        if (name.EndsWith("_chant0", StringComparison.Ordinal)) yield return new ChantFrame { AttachEffect = true };
        foreach (float hit in hits) yield return new HitFrame { Start = hit, End = hit };
        if (shot is { } flies) yield return new ProjectileFrame { Start = flies, End = flies, BoneName = "Bip001 Spine1", Offset = new(0, 0.05f, 0.25f) };
        if (shot is null && Swing(name) is { } swing)
            foreach (float hit in hits) yield return new SoundSE { Start = Math.Max(hit - 0.1f, 0), End = hit, CueID = swing };
        if ((hits.Length > 0 ? hits[0] : shot) is { } first) yield return new UnitVoiceEvent { Start = Math.Max(first - Breath, 0) };
    }
}
