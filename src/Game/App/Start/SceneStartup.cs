using System.Collections;
using MessagePack;
using VIDA.Formatters;

namespace VIDA;

/// <summary>Where the program begins: makes the managers that live as long as it does, then opens the scene that finds the server.</summary>
public class SceneStartup : Scene
{
    internal const float FirstWait = 0.1f;

    public bool AutoStart = true;

    /// <summary>Packed records find their formatters here, whoever reads them.</summary>
    public static void SetupMessagePackResolvers() => MessagePackSerializer.DefaultOptions = ResolverChain.Options;

    protected override void Awake()
    {
        string device = Guid.NewGuid().ToString(); // desktops have no identifier for advertising
        DebugUtility.Log("advertisingId not supported: " + device);
        GameManager.SetDeviceID(device);
        base.Awake();
        UrlScheme.Instance.Ensure();
        NetworkError.Instance.Ensure();
        if (Resources.Load<GameObject>("fillalpha") is { } template) Objects.Keep(Objects.Copy(template, Vector3.Zero, Quaternion.Identity));
        if (Resources.Load<TextAsset>("appserveraddr") is { } address) Network.SetDefaultHostConfigured(address.Text);
        GameUtility.Config_InternalGameplayUlmy.Value = false;
        SetupMessagePackResolvers();
        AdjustCamera.Watch();
    }

    protected override void Start() => StartTask(Begin());

    private IEnumerator Begin()
    {
        if (EventSystem.Current.OrNull() is { } events) Objects.Keep(events.GameObject);
        yield return WaitFor.Seconds(FirstWait);
        GameCenterManager.Auth();
        GameUtility.InitializeLayerIndices();
        AnalyticsManager.TrackAnalyticsEvent("splash");
        if (AutoStart) GameUtility.RequestScene(FlowNode_LoadScene.StartSceneName);
    }
}
