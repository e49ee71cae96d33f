/*
 * Holds the settings and the state of a particle simulation: ranges that are rolled at a spawn,
 * shapes of emitter, curves over a life, and the record of one flying particle. PlaceAndWay reads
 * the shape that emitterType selects, Spawn rolls the ranges into a Particle, and Move changes
 * that Particle until its lifetime runs out. Structs with curves or arrays need their
 * constructors, since a default value leaves those null.
 */
namespace VIDA;

public partial class UIParticleSystem
{
    /// <summary>The clock that drives it.</summary>
    public enum ParticleUpdateMode
    {
        UnscaledTime = 0,
        GameTime = 1,
        FixedTime = 2,
    }

    /// <summary>
    /// PlaceAndWay tests for Cone and Sphere and treats any other value as Box, so a new shape
    /// needs its own branch there.
    /// </summary>
    public enum EmitterTypes
    {
        Cone = 0,
        Sphere = 1,
        Box = 2,
    }

    public enum ParticleRenderMode
    {
        Billboard = 0,

        /// <summary>Drawn out behind the particle, against its flight.</summary>
        StretchBillboard = 1,
    }

    [Serializable]
    public struct FloatRange(float min, float max)
    {
        public float Min = min;
        public float Max = max;

        /// <summary>
        /// The roll is at least 0 and below 1: from -20 to 20, a roll of 0.25 gives -10. Equal ends
        /// give a fixed value.
        /// </summary>
        public readonly float Evaluate() => Min + (Max - Min) * Random.Shared.NextSingle();
    }

    [Serializable]
    public struct ColorRange(Color min, Color max)
    {
        public Color Min = min;
        public Color Max = max;

        /// <summary>
        /// One roll serves all channels, so the result lies on the straight blend between both
        /// colours.
        /// </summary>
        public readonly Color Evaluate() => Color.Lerp(Min, Max, Random.Shared.NextSingle());
    }

    [Serializable]
    public struct ConeEmitter(float angleMin, float angleMax)
    {
        /// <summary>In degrees from straight up.</summary>
        public FloatRange Angle = new(angleMin, angleMax);
        public FloatRange Radius;
        public bool RandomDirection;
    }

    [Serializable]
    public struct SphereEmitter(float radiusMin, float radiusMax)
    {
        public FloatRange Radius = new(radiusMin, radiusMax);

        /// <summary>Towards the middle.</summary>
        public bool Inverse;
        /// <summary>
        /// Rolls the starting place apart from the flight, so a particle may cross the middle.
        /// </summary>
        public bool RandomDirection;
    }

    [Serializable]
    public struct BoxEmitter(float width, float height)
    {
        /// <summary>
        /// The full width, centred on the emitter: 64 places particles from -32 to 32.
        /// </summary>
        public float Width = width;
        public float Height = height;
        public bool RandomDirection;
    }

    /// <summary>Pictures of one texture that follow each other in the life of a particle.</summary>
    [Serializable]
    public struct TextureSheetAnimation(int columns, int rows)
    {
        public int TilesX = columns;
        public int TilesY = rows;

        /// <summary>The share of the pictures that has passed.</summary>
        public AnimationCurve FrameOverTime = new(new CurveKey(0, 0), new CurveKey(1, 1));
        public AnimationRow Animation;
        public int Cycles = 1;

        public enum AnimationRow
        {
            WholeSheet = 0,
            RandomRow = 1,
        }
    }

    [Serializable]
    public struct ParticleBurstPoint
    {
        public float Time;
        public int Count;
    }

    [Serializable]
    public struct ParticleBurst(int points)
    {
        /// <summary>
        /// Emit walks this array without a null check; new(0) gives an empty one.
        /// </summary>
        public ParticleBurstPoint[] Points = new ParticleBurstPoint[points];
    }

    [Serializable]
    public struct VelocityOverLifetime()
    {
        /// <summary>
        /// Flat at 0, so switching the effect on changes nothing until a curve is set.
        /// </summary>
        public AnimationCurve X = AnimationCurve.Linear(0, 0, 1, 0);
        public AnimationCurve Y = AnimationCurve.Linear(0, 0, 1, 0);
        public float ScaleX = 1;
        public float ScaleY = 1;
    }

    [Serializable]
    public struct StretchBillboard(float lengthScale, float speedScale)
    {
        public float LengthScale = lengthScale;
        public float SpeedScale = speedScale;
    }

    /// <summary>
    /// A class, so that Move can change it in place and Spawn can take a dead one into use again.
    /// </summary>
    public class Particle
    {
        public float angularVelocity;
        public Color32 color;
        /// <summary>
        /// Counts down from startLifetime; at 0 or below Move retires the particle.
        /// </summary>
        public float lifetime;
        public Vector3 position;
        public int randomSeed;
        public float rotation;
        public float size;
        public float startLifetime;
        public float startRotation;
        public Vector3 velocity;
        public Vector2 visualVelocity;
    }
}
