namespace VIDA;

/// <summary>Removes its object once none of its particles is alive.</summary>
public class OneShotParticle : Component
{
    protected override void LateUpdate()
    {
        foreach (var system in this.AllInChildren<ParticleSystem>())
            if (system.IsAlive(children: false)) return;
        foreach (var system in this.AllInChildren<UIParticleSystem>())
            if (system.IsAlive()) return;
        Objects.Destroy(GameObject);
    }
}
