namespace VIDA;

/// <summary>A gem that flies to somebody.</summary>
public partial class GemParticle : Component
{
    public Transform? TargetObject;
    public Vector3 TargetOffset;

    public void Reset() => throw new NotImplementedException();
}

/// <summary>Lets the first gem of a swarm burst where it arrives.</summary>
public partial class GemParticleHitEffect : Component
{
    /// <summary>A burst is still due.</summary>
    public static bool IsEnable;
    public GameObject? EffectPrefab;
}
