namespace VIDA;

/// <summary>Multiplies the light around a point of the map, fading out towards its radius. Probes take that in when they are baked; a battle needs none of it.</summary>
public class LightMultipler : Component
{
    public const string Tag = "EditorOnly";

    public float Radius = 1;

    /// <summary>How fast it fades out; 1 is even.</summary>
    public float Exponent = 2;

    /// <summary>For red, green and blue, in the middle.</summary>
    public Vector3 Multipler;

    private Vector3 mPositionCache;

    /// <summary>Notes where it stands, for the places that are asked about next.</summary>
    public virtual void Cache() => mPositionCache = Transform.Position;

    /// <param name="normal">Light from all sides is multiplied alike.</param>
    public virtual Vector3 CalcMultiplerAtPoint(Vector3 position, Vector3 normal) =>
        Radius > 0 ? CalcMultipler(Vector3.Distance(position, mPositionCache)) : Vector3.One;

    public Vector3 CalcMultipler(float distance)
    {
        float share = MathF.Pow(Math.Clamp(1 - distance / Radius, 0, 1), Exponent);
        return Vector3.Lerp(Vector3.One, Multipler, Math.Clamp(share, 0, 1));
    }

    protected override void Awake() => (GameObject.Tag, Enabled) = (Tag, false);
}

/// <summary>Has further points for an author to mark. They don't change the light.</summary>
public class LightMultiplerCapsule : LightMultipler
{
    public List<Vector3> mPoints = [];
}
