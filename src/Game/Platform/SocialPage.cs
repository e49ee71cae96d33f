namespace VIDA;

/// <summary>
/// Signs in on a page that the game shows itself. The local server has one that stands for a social network, for developers who ask for it.
/// </summary>
public sealed class SocialPage : SocialLogin
{
    public const string Path = "sign-in", Template = "UI/SignIn";

    private string? token;

    /// <summary>The variable TESSARIL_SOCIAL asks a debug build for it.</summary>
    public static bool IsWanted => GameUtility.IsDebugBuild && !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("TESSARIL_SOCIAL"));

    public override bool IsOffered => true;
    public override string? CurrentAccessToken => token;

    public override void LogInWithReadPermissions(string[] permissions, Action<Result?> done)
    {
        if (AssetManager.Load<GameObject>(Template) is not { } template)
        {
            base.LogInWithReadPermissions(permissions, done);
            return;
        }
        var page = Objects.Copy(template).Get<WebView>()!;
        page.OnClose = _ => done(new Result());
        page.MessageReceived += message =>
        {
            if (message.Path != Path || !message.Args.TryGetValue("token", out token)) return;
            page.BeginClose();
            done(new Result(token));
        };
        page.Load(Network.SiteHost + Path);
    }

    public override void LogOut() => token = null;
}

/// <summary>Hides its object where no social network is offered.</summary>
public class SocialOnly : Component
{
    protected override void Awake() => GameObject.SetActive(SocialLogin.Service.IsOffered);
}
