namespace VIDA;

// Events that do nothing by themselves. The figure reads them while it uses a skill.

/// <summary>How somebody takes a hit.</summary>
public enum HitReactionTypes
{
    None = -1,
    Normal = 0,
    Aerial = 1,

    /// <summary>Spins on the spot.</summary>
    Kirimomi = 2,
}

/// <summary>The skill hits all its targets once.</summary>
public class HitFrame : AnimEvent
{
    public HitReactionTypes ReactionType;
}

/// <summary>Something is shot from here.</summary>
public class ProjectileFrame : AnimEventWithTarget;

/// <summary>Hits as a shot would, but nothing is seen to fly.</summary>
public class ProjectileFrameHitOnly : ProjectileFrame
{
    public bool IsSpawnLandingEffect;
}

public class ChantFrame : AnimEventWithTarget
{
    /// <summary>The effect goes along with the bone.</summary>
    public bool AttachEffect;
}

public class AuraFrame : AnimEventWithTarget;

public class GuardFrame : AnimEvent;

/// <summary>Puts the only target of the skill into a state.</summary>
public class TargetState : AnimEvent
{
    public StateTypes State;

    public enum StateTypes
    {
        Stand = 0,
        Down = 1,
        Kirimomi = 2,
    }
}

/// <summary>Chooses which of the clip's two cameras is followed.</summary>
public class ToggleCamera : AnimEvent
{
    public int CameraID;
}

/// <summary>The user calls out, the louder the harder it hits.</summary>
public class UnitVoiceEvent : AnimEvent;

/// <summary>Marks a span by name. In the clip of a step, its end is when the foot lands.</summary>
public class Marker : AnimEvent
{
    public string ID;
}

/// <summary>When a shared clip lets its user go elsewhere.</summary>
public class UseCommonAnimTeleport : AnimEvent;

/// <summary>When a shared clip lets user and target change places.</summary>
public class UseCommonAnimChanging : AnimEvent;

/// <summary>When a shared clip hits first, and how soon again.</summary>
public class UseCommonAnimHitFrame : AnimEvent
{
    public float ComboInterval;
    public HitCase HitType;

    public enum HitCase
    {
        Normal = 0,

        /// <summary>For skills that hit after their user has moved.</summary>
        MoveAfter = 1,
        MoveBefore = 2,
    }
}

/// <summary>Shakes the skill's camera, less and less.</summary>
public class CameraShake : AnimEvent
{
    public float FrequencyX = 10;
    public float FrequencyY = 10;
    public float AmplitudeX = 1;
    public float AmplitudeY = 1;
    public AnimationCurve? ShakeCurve = AnimationCurve.Linear(0, 1, 1, 0);

    public Quaternion CalcOffset(float time, float seedX, float seedY)
    {
        float progress = Start < End ? (time - Start) / (End - Start) : 0;
        float fade = ShakeCurve is { Keys.Length: > 0 } ? ShakeCurve.Evaluate(progress) : 1 - progress;
        float yaw = fade * AmplitudeX * MathF.Sin((time + seedX) * FrequencyX * MathF.PI);
        float roll = fade * AmplitudeY * MathF.Sin((time + seedY) * FrequencyY * MathF.PI);
        return Angles.Euler(0, yaw, 0) * Angles.Euler(0, 0, roll);
    }
}
