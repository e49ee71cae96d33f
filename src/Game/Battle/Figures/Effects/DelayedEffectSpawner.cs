/*
 * Plays a list of cues, which may hold a copied effect, a sound or both, as their delays pass.
 * Init and BuffDebuffEffectInit place the object and add inactive copies as its children; Update
 * counts the time, wakes the due cues and destroys the object once all are spawned and no child is
 * left. One of the two has to add a cue before the first Update, or the object goes at once.
 */
namespace VIDA;

/// <summary>Lets off effects and sounds one after another from one place, and goes when all have ended.</summary>
public class DelayedEffectSpawner : Component
{
    private readonly List<Cue> mCues = [];
    /// <summary>
    /// Counts from the first Update and is not reset by a second Init, so cues added later measure
    /// their delay from the same start.
    /// </summary>
    private float mCurrTime;
    private bool mAllSpawned;

    public void Init(SkillEffect.EffectElement[]? effects, Vector3 position, Quaternion rotation)
    {
        if (effects is not { Length: > 0 }) return;
        Place(position, rotation);
        foreach (var effect in effects)
            mCues.Add(new(effect.Delay, Prepare(effect.Effect), string.IsNullOrEmpty(effect.CueID) ? null : Sound(effect.CueID, effect.SoundType)));
    }

    /// <summary>Adds the signs of what was strengthened or weakened. They share one sound.</summary>
    public void BuffDebuffEffectInit(List<GameObject>? effects, Vector3 position, Quaternion rotation, string? cueID)
    {
        if (effects is not { Count: > 0 }) return;
        Place(position, rotation);
        for (int i = 0; i < effects.Count; i++)
            mCues.Add(new(0, Prepare(effects[i]), i > 0 || string.IsNullOrEmpty(cueID) ? null : Sound(cueID, CustomSound.EType.SE)));
    }

    /// <summary>The particles that end last.</summary>
    public ParticleSystem? GetLastDurationParticle()
    {
        ParticleSystem? last = null;
        float longest = 0;
        foreach (var cue in mCues)
        {
            if (!cue.Effect.Exists()) continue;
            // Copies are inactive before their turn, so inactive ones are searched too. A delay of
            // 1.5 and a duration of 1 end at 2.5 and beat a duration of 2 without delay.
            foreach (var system in cue.Effect.AllInChildren<ParticleSystem>(inactive: true))
                if (system.Duration + cue.Delay > longest) (last, longest) = (system, system.Duration + cue.Delay);
        }
        return last;
    }

    protected override void Update()
    {
        if (mCues.Count == 0 || mAllSpawned && Transform.ChildCount == 0)
        {
            Objects.Destroy(GameObject);
            return;
        }
        mCurrTime += Clock.Delta;
        foreach (var cue in mCues)
        {
            // With delays 0 and 0.5 and frames of 0.2 seconds, the first fires in the first Update
            // and the second in the third, at 0.6.
            if (cue.Spawned || cue.Delay > mCurrTime) continue;
            cue.Spawned = true;
            GameUtility.SetGameObjectActive(cue.Effect, true);
            cue.Sound.OrNull()?.Play();
        }
        mAllSpawned = mCues.TrueForAll(static cue => cue.Spawned);
    }

    private void Place(Vector3 position, Quaternion rotation)
    {
        Transform.Position = position;
        Transform.Rotation = rotation;
        mAllSpawned = false;
    }

    private GameObject? Prepare(GameObject? template)
    {
        if (!template) return null;
        var effect = Objects.Copy(template!, Transform);
        effect.RequireComponent<OneShotParticle>();
        effect.SetActive(false);
        return effect;
    }

    private CustomSound Sound(string cueID, CustomSound.EType type)
    {
        var sound = GameObject.Add<CustomSound>();
        (sound.cueID, sound.type, sound.PlayOnAwake) = (cueID, type, false);
        return sound;
    }

    private sealed class Cue(float delay, GameObject? effect, CustomSound? sound)
    {
        public readonly float Delay = delay;
        public readonly GameObject? Effect = effect;
        public readonly CustomSound? Sound = sound;
        public bool Spawned;
    }
}
