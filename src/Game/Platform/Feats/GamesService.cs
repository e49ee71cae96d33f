namespace VIDA;

/// <summary>The platform's own service for players and their feats. Desktops have none, so nobody is ever signed in.</summary>
public class GamesService
{
    public static GamesService Service { get; set; } = new();

    public virtual bool IsSignedIn => false;

    public virtual void SignIn(bool silent, Action<bool> done) => done(false);
    public virtual void ShowAchievements() { }
    public virtual void ShowLeaderboards() { }
    public virtual void ReportScore(long score, string leaderboard, Action<bool> done) => done(false);
    public virtual void ReportProgress(string achievement, double percent, Action<bool> done) => done(false);
}

/// <summary>Devices of one maker that can't do something under one version of their system.</summary>
public class IgnoreDevice
{
    private string maker = "", os_version = "";
    private string[] type_name_list = [];

    public void SetDevices(string str_maker, string[] device_list, string str_osversion) => (maker, type_name_list, os_version) = (str_maker, device_list, str_osversion);

    public bool checkIgnoreDevice(string str_maker, string str_device, string str_osversion) =>
        Same(os_version, str_osversion) && Same(maker, str_maker) && Array.Exists(type_name_list, name => Same(name, str_device));

    private static bool Same(string a, string b) => a.Equals(b, StringComparison.OrdinalIgnoreCase);
}
