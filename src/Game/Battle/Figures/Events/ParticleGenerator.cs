namespace VIDA;

/// <summary>Sends out an effect at a bone.</summary>
public class ParticleGenerator : AnimEventWithTarget
{
    // Shorter events leave the end to the effect itself.
    internal const float LeastSpan = 0.1f;

    public GameObject? Template;

    /// <summary>The effect goes along with the bone.</summary>
    public bool Attach;

    /// <summary>Never ends by itself.</summary>
    public bool NotParticle;

    /// <summary>Made when the clip begins, so that nothing stalls when the effect is due.</summary>
    public bool Preload;

    private GameObject? generateObject;

    protected override bool MayFollowCamera => true;

    public void PreLoad(GameObject go)
    {
        if (Preload) Generate(go);
    }

    public void Generate(GameObject go)
    {
        generateObject = null;
        if (!Template) return;
        generateObject = Objects.Copy(Template!);
        generateObject.SetActive(false);
        if (Attach && BoneName.Length > 0 && FindReference(go) is { } bone) generateObject.Transform.SetParent(bone);
        go.Get<AnimationPlayer>()?.OnGenerateParticle(generateObject);
    }

    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        if (!Preload) Generate(go);
        if (!generateObject.Exists()) return;
        generateObject.SetActive(Template!.Active);
        CalcPosition(go, Template, out var position, out var rotation);
        generateObject.Transform.Position = position;
        generateObject.Transform.Rotation = rotation;
        if (!NotParticle) generateObject.RequireComponent<OneShotParticle>();
        if (go.Transform.WorldScale.X * generateObject.Transform.WorldScale.Z < 0)
            generateObject.Transform.LocalScale *= new Vector3(1, 1, -1);
        OnGenerate(generateObject);
        if (End > Start + LeastSpan) generateObject.RequireComponent<DestructTimer>().Timer = End - Start;
        generateObject = null;
    }

    protected virtual void OnGenerate(GameObject go)
    {
    }
}

/// <summary>Sends out the effect at everybody whom the skill is aimed at.</summary>
public class ParticleGeneratorTargets : ParticleGenerator
{
    public override void OnStart(GameObject go)
    {
        if (EventActors.Caster(go) is not { } caster) return;
        foreach (var target in caster.GetSkillTargets())
            if (target) base.OnStart(target.GameObject);
    }
}
