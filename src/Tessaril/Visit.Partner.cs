using System.Diagnostics;
using System.Text;
using VIDA;

namespace Tessaril;

// A script may go on with a line "partner" and the steps of another player, whose game runs in a process of its own against the same server.
// There may be several. One "partner elsewhere" comes in as friends do from other machines.
internal sealed partial class Visit
{
    private const string PartnerBegins = "partner", PartnerElsewhere = "partner elsewhere", SignVariable = "TESSARIL_PARTNER_SIGN";

    /// <summary>Where partners find this machine, and the command by which they start on another one, such as "10.77.0.1 ip netns exec tess2".</summary>
    private static readonly string[] Abroad = (Environment.GetEnvironmentVariable("TESSARIL_PARTNER_AT") ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(150);

    private readonly List<Process> partners = [];

    /// <summary>The file by which the partner says "arrive" to a player who waits to "meet" it.</summary>
    private static string Sign => Environment.GetEnvironmentVariable(SignVariable) ?? Path.Combine(Paths.Persistent, "Partner.here");

    /// <param name="lines">Those behind the player's own steps.</param>
    private void InvitePartners(string[] lines)
    {
        bool isPartner = Environment.GetEnvironmentVariable(SignVariable) is not null;
        if (!isPartner) File.Delete(Sign); // to a partner it may say already that the player is there
        if (isPartner || Array.Exists(lines, InvitesPartner)) FlowNode_MP_Patience.Seconds = (float)LongestWait.TotalSeconds; // on a busy machine the other one comes late, and nobody may step in
        foreach (var (i, line) in lines.Index())
            if (InvitesPartner(line)) InvitePartner([.. lines.Skip(i + 1).TakeWhile(static step => !InvitesPartner(step))], ComesAsFriend(line) ? server.Own!.Invite(Abroad.FirstOrDefault("localhost")).Line : Network.Host!);
    }

    private static bool ComesAsFriend(string line) => line == PartnerElsewhere || line == PartnerBegins && Abroad.Length > 0;

    private static bool InvitesPartner(string line) => line is PartnerBegins or PartnerElsewhere;

    private void InvitePartner(string[] steps, string way)
    {
        string script = Path.Combine(Paths.Persistent, partners.Count == 0 ? "Partner.txt" : $"Partner{partners.Count + 1}.txt");
        File.WriteAllLines(script, steps);
        string[] program = Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet" ? [Path.Combine(AppContext.BaseDirectory, "Tessaril.dll")] : [];
        string[] command = [.. Abroad.Skip(1), Environment.ProcessPath!, .. program, "visit", script];
        partners.Add(Process.Start(new ProcessStartInfo(command[0], command[1..])
        {
            Environment = { [LocalServer.OtherServer] = way, [Calendar.Variable] = Calendar.ToString(), [SignVariable] = Sign },
        })!);
    }

    /// <summary>Waits by the clock, since the other game has a pace of its own.</summary>
    private void Await(string what, Func<bool> holds)
    {
        var waited = Stopwatch.StartNew();
        var before = (visitor.Patience, visitor.Breath);
        (visitor.Patience, visitor.Breath) = (int.MaxValue, 1);
        visitor.Until(what, () => waited.Elapsed > LongestWait * (partners.Count == 0 ? 1 : 1.2) || partners.Exists(static partner => partner is { HasExited: true, ExitCode: not 0 })
            ? throw new TimeoutException($"Waited in vain: {what}. {SceneBattle.Instance.OrNull()?.StateName}")
            : errors.Count > 0 || Clock.Frame % 10 == 0 && holds());
        (visitor.Patience, visitor.Breath) = before;
    }

    /// <summary>Waits for a partner to arrive, who may do so again later. Answers what they have on their clipboard.</summary>
    private string Meet()
    {
        AwaitAtEase("The partner arrives", static () => File.Exists(Sign));
        string text = File.ReadAllText(Sign);
        File.Delete(Sign);
        return text;
    }

    private static void Arrive() => WholeFile.Write(Sign, Encoding.UTF8.GetBytes(Application.Clipboard)); // the other game may look at any moment

    /// <summary>Holds the battle until somebody asks to come back into it, or it would be over before.</summary>
    private void Linger()
    {
        var scene = SceneBattle.Instance!;
        scene.Pause(true);
        AwaitAtEase("The partner asks to come back", () => scene.IsExistResume);
        scene.Pause(false);
    }

    /// <summary>Waits at the clock's own pace: an opponent who stays away for a minute has lost.</summary>
    private void AwaitAtEase(string what, Func<bool> holds) => Await(what, () =>
    {
        if (holds()) return true;
        Thread.Sleep(TimeSpan.FromSeconds(1 / 3.0));
        return false;
    });

    private void AwaitPartner()
    {
        if (partners.Count > 0 && errors.Count == 0) Await("The partners end well", () => partners.TrueForAll(static partner => partner is { HasExited: true, ExitCode: 0 }));
    }
}
