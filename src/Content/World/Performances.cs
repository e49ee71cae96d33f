using Content.Tables;

namespace Content.World;

/// <summary>How each skill looks beside the motion of its user: by its kind and its element.</summary>
internal static class Performances
{
    [Data("SkillEff")]
    public static IEnumerable<(string Name, DataAsset Asset)> All() =>
        from row in Sheet.Read("Skills").Rows
        where row["kind"] != "passive"
        let name = Tables.World.Id(row["skill"]).ToLowerInvariant()
        select ($"sk_{row["owner"]}_{name}".ToLowerInvariant(),
            (DataAsset)Make(Tables.World.Gesture(row["kind"]), (row.Find("element") ?? "none").ToLowerInvariant(), Own(name, row.List("effects").Contains("leap")),
                great: row.List("effects").Any(static effect => effect.StartsWith("scene=", StringComparison.Ordinal)), rolls: row.List("effects").Contains("rolling")));

    /// <summary>Some skills are known by an effect of their own; whoever leaps at least stirs up dust.</summary>
    private static GameObject? Own(string name, bool leaps) => Resources.Load<GameObject>("Effects/" + name).Exists() ? Effect(name) : leaps ? Effect("landing") : null;

    private static SkillEffect Make(string kind, string element, GameObject? own, bool great, bool rolls)
    {
        bool magic = kind is "magic" or "hinder", friendly = kind is "heal" or "help" or "cure" or "cover" or "shield" or "mirror" or "lay" or "build" or "throw" or "swap" or "share";
        string burst = kind switch
        {
            "magic" => element == "none" ? "burst_none" : "burst_" + element,
            "counter" => "blow",
            "hinder" => "hinder",
            "share" => "gems",
            _ => kind,
        };
        // A blow with an element shows it, too.
        SkillEffect.EffectElement[] touch = magic || friendly || element == "none" ? [] : [new() { Effect = Effect("burst_" + element) }];
        return new()
        {
            ChantEffect = Effect("chant_" + element),
            AuraEffect = great ? Effect("aura") : null,
            StopAura = SkillEffect.AuraStopTimings.AfterHit,
            ProjectileEffect = magic ? Effect("orb_" + element) : rolls ? Effect("rolling_barrel") : null,
            MapProjectileSpeed = kind == "shot" ? 14 : 7,
            MapProjectileHitDelay = 0,
            MapTrajectoryType = kind == "shot" ? SkillEffect.TrajectoryTypes.Arrow : SkillEffect.TrajectoryTypes.Straight,
            MapHitEffectIntervals = 0.08f,
            ProjectileStartTime = 0,
            RangedHitReactionType = friendly ? HitReactionTypes.None : HitReactionTypes.Normal,
            ProjectileSound = new() { cueID = kind == "shot" ? "bow" : magic ? element : "" },
            TargetHitEffect = own,
            ExplosionEffects = [Effect(burst)],
            HitEffects = new() { Effects = [new() { Effect = kind == "slash" ? own ?? Effect(burst) : Effect(burst), CueID = friendly ? kind is "heal" or "cure" ? "heal" : kind is "lay" or "build" or "throw" ? "heavy" : "shine" : "hit" }, .. touch] },
            HitColor = friendly ? new(0.7f, 1, 0.8f, 0.5f) : new(1, 1, 1, 0.7f),
            HitColorBlendTime = 0.18f,
        };
    }

    private static GameObject Effect(string name) => Ref.To<GameObject>("Effects/" + name);
}
