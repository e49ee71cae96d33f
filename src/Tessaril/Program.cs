using System.Data.Common;
using System.Diagnostics;
using Engine.Window;
using Server;
using Server.Hosting;
using Tessaril;
using VIDA;
using CultureInfo = System.Globalization.CultureInfo;

SystemMemory.BeFrugal();
Console.SetOut(new LastingWriter(Console.Out));
Console.SetError(new LastingWriter(Console.Error));
// Servers and files know one way to write numbers and dates. What players read follows their language (PlayersLanguage).
CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
if (args is ["launch", var viewer] && int.TryParse(viewer, out int who) && who > 0)
{
    if (LocalServer.Launch(who) is not { } told) return 1;
    args = told;
}

// A store's launcher tells who plays.
_ = new Vrn.Auth.Orvauth.DMMGamesStore.Device(args);
args = Array.FindAll(args, static argument => !Vrn.Auth.Orvauth.DMMGamesStore.Device.Reads(argument));
GameWindow.PassForeground();
if (FlowNode_OnUrlSchemeLaunch.FindLink(string.Join(' ', args)) is { } link)
{
    if (Friends.TakeLink(link)) return 0;
    (UrlSchemePlugin.LaunchUrl, args) = (link, []);
}
if (args is ["serve"]) return LocalServer.Serve(LocalServer.UsualPort);
if (args is ["serve", "--port", var number] && ushort.TryParse(number, out ushort port)) return LocalServer.Serve(port);
if (Trials.Command(args) is { } trial)
{
    using var none = new PassingSave(); // what the player has downloaded would hide the files of this build
    return trial();
}
if (args is ["sheet", var visits, var sheet])
{
    var rooms = from visit in Directory.GetDirectories(visits).Order(StringComparer.Ordinal)
                let pictures = Directory.GetFiles(visit, "*.png")
                where pictures.Length > 0
                select (Path.GetFileName(visit), pictures.Min(StringComparer.Ordinal)!);
    ContactSheet.Save([.. rooms], sheet);
    return 0;
}
if (args is ["host", .. { Length: < 2 } place] && Friends.Welcome(place.FirstOrDefault())) args = [];
if (args is ["join", var invitation])
{
    Environment.SetEnvironmentVariable(LocalServer.OtherServer, invitation);
    args = [];
}
if (args is []) Friends.KeepApart();
bool returns = Tour.IsReturn(args, out string given);
if (!returns && args is not ([] or ["show", _, ..] or ["battle", _, _] or ["battle", _, _, _] or ["tour" or "pace", _] or ["visits"] or ["visit" or "frames" or "methods", _] or ["visit", _, _]))
{
    using var help = new StreamReader(typeof(Visit).Assembly.GetManifestResourceStream("Help.txt")!);
    Console.Write(help.ReadToEnd());
    return args is ["help" or "--help" or "-h"] ? 0 : 2;
}

using var claim = args is [] ? SaveClaim.Make(UrlSchemePlugin.LaunchUrl ?? "") : null;
if (args is [] && claim is null)
{
    Console.WriteLine("Tessaril runs already, and has come forward." + (Friends.AreWelcome ? " Let friends in there, under Options > Company." : ""));
    return 0;
}
using var report = new CrashReport();
if (args is ["visits"]) return Visit.PlayAll(Console.In);
if (args is ["methods", var profile])
{
    using var methods = new CompiledMethods();
    int played = Visit.PlayAll(Console.In);
    if (played == 0) methods.Save(profile); // a visit that got stuck leaves out all that follow
    return played;
}
if (args is not []) TimeManager.Device = new Calendar();
using var save = args is [] ? null : new PassingSave(returns ? given : args is ["pace", var kept] ? kept : null);
if (args is not [] && !Directory.Exists(Paths.Data)) // players are told in the window
{
    Console.Error.WriteLine($"The game’s files are missing: there is no {Paths.Data}. Build the whole solution first.");
    return 1;
}
Rehearsal.Begin();
try
{
    if (args is ["frames", var measured]) return Visit.Measure(measured);
    if (args is ["visit", var script, .. var folder]) return Visit.Play(script, folder.FirstOrDefault());
    int result = Run(args);
    return result == 0 && args is ["tour", var pictures] ? Tour.Return(pictures, save!.Folder) : result;
}
catch (NoWindowException e)
{
    e.Tell("Tessaril");
    return 1;
}
catch (Exception e)
{
    report.Write(e);
    return 1;
}

static int Run(string[] args)
{
    var options = Friends.Options with { SkipsOpening = args is ["pace", _], BattleSeed = args is ["tour", ..] ? Tour.Battles : null };
    // Taken once, so that the clock doesn't jump while somebody plays.
    using var server = LocalServer.Start(args is [] ? options with { Lead = ServerOptions.LeadOf(TimeManager.Device) } : options);
    using var window = args is ["show" or "battle", ..] ? GameWindow.ForLooking() : new GameWindow("Tessaril", Viewport.Width, Viewport.Height);
    if (args is []) return Play(window, server);
    try
    {
        server.Connect();
    }
    catch (Exception e) when (e is IOException or UnauthorizedAccessException or DbException or NoWayException)
    {
        Console.Error.WriteLine($"The game’s server can’t start: {e.Message}");
        return 1;
    }
    return args switch
    {
        ["show", var name, .. var rest] => Gallery.Show(window, name, rest.FirstOrDefault(), [.. rest.Skip(1)]),
        ["battle", var quest, var file, .. var orders] => new BattleView(window, file).Play(quest, orders.FirstOrDefault()),
        ["pace", _] => Pace.Measure(window),
        ["tour", var folder] => new Tour(window, folder).Play(),
        ["tour", var folder, ..] => new Tour(window, folder).PlayAgain(),
        _ => throw new UnreachableException(),
    };
}

static int Play(GameWindow window, LocalServer server)
{
    window.FindPlace(); // elsewhere pictures keep one size
    using var farewell = new Farewell();
    using var door = LinkDoor.Open(window.ComeForward);
    Reminders.ShowOn(window);
    PlayersLanguage.Choose(CultureInfo.InstalledUICulture);
    PlayersLanguage.Speak();
    Notice.TellTroubles();
    int result = 0;
    Open();
    window.Run(() => !server.HasGuests || Friends.MayBeLeft());
    return result;

    void Open()
    {
        try
        {
            server.Connect();
        }
        catch (DamagedSaveException damage)
        {
            SaveRescue.Ask(damage, OpenAgain);
            return;
        }
        catch (NoWayException trouble)
        {
            Friends.Ask(trouble, OpenAgain);
            return;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or DbException)
        {
            Console.Error.WriteLine($"The game’s server can’t start: {e.Message}");
            Notice.ShowUnopened(e, OpenAgain);
            result = 1;
            return;
        }
        Friends.MayBeLetIn(server.Own);
        if (Friends.AreWelcome && server.Own is { } own) Friends.Tell(own);
        if (SceneManager.LoadAsync("Boot") is null) Notice.ShowIncomplete();
    }

    void OpenAgain()
    {
        result = 0;
        server.StartAgain();
        Open();
    }
}
