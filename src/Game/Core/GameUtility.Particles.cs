/*
 * Spawns effects and lets running ones end. A template is copied at once, while an array of effect
 * elements goes to a DelayedEffectSpawner on a new object; either way the parent is set last and
 * missing input gives null. EndEffect stops the emitters and then leaves the object to
 * OneShotParticle.
 */
namespace VIDA;

/// <summary>Effects that remove themselves.</summary>
public static partial class GameUtility
{
    public static GameObject? SpawnParticle(GameObject? template, Vector3 position, Quaternion rotation, GameObject? parent = null)
    {
        if (!template) return null;
        var made = Objects.Copy(template!, position, rotation);
        made.RequireComponent<OneShotParticle>();
        if (parent) made.Transform.SetParent(parent!.Transform);
        return made;
    }

    public static GameObject? SpawnParticle(GameObject? template, Transform place, GameObject? parent = null) =>
        SpawnParticle(template, place.Position, place.Rotation, parent);

    public static GameObject? SpawnParticle(SkillEffect.EffectElement[]? effects, Vector3 position, Quaternion rotation, GameObject? parent = null)
    {
        // An empty array counts as none, so no idle spawner is made.
        if (effects is not { Length: > 0 }) return null;
        var spawner = new GameObject(nameof(DelayedEffectSpawner)).Add<DelayedEffectSpawner>();
        spawner.Init(effects, position, rotation);
        if (parent) spawner.Transform.SetParent(parent!.Transform);
        return spawner.GameObject;
    }

    /// <summary>Lets particles die out.</summary>
    public static void StopEmitters(GameObject o)
    {
        // Looping goes off together with emission, also on inactive children.
        foreach (var system in o.AllInChildren<ParticleSystem>(inactive: true)) system.Emitting = system.Looping = false;
    }

    /// <summary>Lets an effect die out, and forgets it.</summary>
    public static void EndEffect(ref GameObject? effect)
    {
        if (effect)
        {
            StopEmitters(effect!);
            effect!.RequireComponent<OneShotParticle>();
        }
        // Cleared even if the object was already gone, so a second call finds nothing to do.
        effect = null;
    }
}
