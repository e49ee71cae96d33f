namespace VIDA;

/// <summary>Signing in with an account of a social network. Desktops have no such service, so every attempt fails unless another is put in.</summary>
public class SocialLogin
{
    public static SocialLogin Service { get; set; } = SocialPage.IsWanted ? new SocialPage() : new SocialLogin();

    /// <summary>Whether players get to see it.</summary>
    public virtual bool IsOffered => false;

    public virtual bool IsInitialized => true;

    /// <summary>Of whoever is signed in.</summary>
    public virtual string? CurrentAccessToken => null;

    public virtual void Init(Action done) => done();

    public virtual void LogInWithReadPermissions(string[] permissions, Action<Result?> done) => done(new Result(Error: "This device has no social sign-in."));

    /// <summary>Invites friends of whoever is signed in.</summary>
    public virtual void AppRequest(string message)
    {
    }

    public virtual void LogOut()
    {
    }

    /// <summary>With neither a token nor an error, the player thought better of it.</summary>
    public sealed record Result(string? AccessToken = null, string? Error = null);
}
