namespace VIDA;

/// <summary>Shows its object only where what that offers works.</summary>
public class OnlyWhere : Component
{
    public Hosting Works;

    protected override void Awake()
    {
        Network.HostingChanged += Look;
        Look();
    }

    protected override void OnDestroy() => Network.HostingChanged -= Look;

    private void Look() => GameObject.SetActive(Works.HasFlag(Network.Hosting));
}
