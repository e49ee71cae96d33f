using System.Diagnostics;
using VIDA;

namespace Tessaril;

// A script may go on with a line "partner" and the steps of a second player, whose game runs in a process of its own against the same server.
internal sealed partial class Visit
{
    private const string PartnerBegins = "partner", SignVariable = "TESSARIL_PARTNER_SIGN";

    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(150);

    private Process? partner;

    /// <summary>The file by which the partner says "arrive" to a player who waits to "meet" it.</summary>
    private static string Sign => Environment.GetEnvironmentVariable(SignVariable) ?? Path.Combine(Paths.Persistent, "Partner.here");

    private void InvitePartner(string[] steps)
    {
        string script = Path.Combine(Paths.Persistent, "Partner.txt");
        File.WriteAllLines(script, steps);
        File.Delete(Sign);
        string[] program = Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet" ? [typeof(Visit).Assembly.Location] : [];
        partner = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [.. program, "visit", script])
        {
            Environment = { [LocalServer.OtherServer] = Network.Host, [Calendar.Variable] = Calendar.ToString(), [SignVariable] = Sign },
        });
    }

    /// <summary>Waits by the clock, since the other game has a pace of its own.</summary>
    private void Await(string what, Func<bool> holds)
    {
        var waited = Stopwatch.StartNew();
        var before = (visitor.Patience, visitor.Breath);
        (visitor.Patience, visitor.Breath) = (int.MaxValue, 1);
        visitor.Until(what, () => waited.Elapsed > LongestWait * (partner is null ? 1 : 1.2) || partner is { HasExited: true, ExitCode: not 0 }
            ? throw new TimeoutException($"Waited in vain: {what}. {SceneBattle.Instance.OrNull()?.StateName}")
            : errors.Count > 0 || Clock.Frame % 10 == 0 && holds());
        (visitor.Patience, visitor.Breath) = before;
    }

    /// <summary>Holds the battle until somebody asks to come back into it, or it would be over before.</summary>
    private void Linger()
    {
        var scene = SceneBattle.Instance!;
        scene.Pause(true);
        Await("The partner asks to come back", () => scene.IsExistResume);
        scene.Pause(false);
    }

    private void AwaitPartner()
    {
        if (partner is not null && errors.Count == 0) Await("The partner ends well", () => partner is { HasExited: true, ExitCode: 0 });
    }
}
