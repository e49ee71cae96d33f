namespace VIDA;

/// <summary>Lets the first gem of a swarm burst where it arrives.</summary>
public class GemParticleHitEffect : Component
{
    /// <summary>The last part of the way.</summary>
    private const float Near = 0.2f;

    /// <summary>A burst is still due.</summary>
    public static bool IsEnable;

    public GameObject? EffectPrefab;

    private Vector3 mStartPosition;

    protected override void Start() => mStartPosition = Transform.Position;

    protected override void Update()
    {
        if (!IsEnable || !EffectPrefab || this.Get<GemParticle>() is not { } gem || gem.TargetObject.OrNull() is not { } target) return;
        var goal = target.Position + gem.TargetOffset;
        float way = Vector3.Distance(mStartPosition, goal);
        if (way == 0 || Vector3.Distance(Transform.Position, goal) / way >= Near) return;
        GameUtility.SpawnParticle(EffectPrefab, goal, Quaternion.Identity);
        IsEnable = false;
    }

    protected override void OnDisable()
    {
        IsEnable = false;
        Objects.Destroy(this);
    }
}
