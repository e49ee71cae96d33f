namespace VIDA;

/// <summary>Removes its object once none of its particles is alive.</summary>
public class OneShotParticle : Component
{
    protected override void LateUpdate()
    {
        foreach (var system in this.AllInChildren<ParticleSystem>(inactive: true))
            if (system.IsAlive(children: false)) return;
        foreach (var system in this.AllInChildren<UIParticleSystem>(inactive: true))
            if (system.IsAlive()) return;
        Objects.Destroy(GameObject);
    }
}
