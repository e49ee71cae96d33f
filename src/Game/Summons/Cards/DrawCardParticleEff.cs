namespace VIDA;

/// <summary>Sparks that begin anew each time they show.</summary>
public class DrawCardParticleEff : Component
{
    private UIParticleSystem[] mParticle = [];

    protected override void OnEnable()
    {
        if (mParticle.Length == 0) mParticle = this.AllInChildren<UIParticleSystem>(inactive: true);
        foreach (var sparks in mParticle) sparks.ResetParticleSystem();
    }
}
