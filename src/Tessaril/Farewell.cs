using System.Runtime.InteropServices;

namespace Tessaril;

/// <summary>
/// Closes the game in good order when the system ends it, as at the end of a session, or when somebody does so from a terminal: what is unsent
/// goes, and settings are kept. Whoever asks twice isn't kept waiting.
/// </summary>
internal sealed class Farewell : IDisposable
{
    private const int Longest = 5000; // milliseconds; where the window was closed by the system, the program ends with the handler

    private readonly PosixSignalRegistration[] heard;
    private bool isAsked;

    public Farewell() =>
        heard = [.. new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP }.Select(signal => PosixSignalRegistration.Create(signal, OnSignal))];

    public void Dispose() => Array.ForEach(heard, static signal => signal.Dispose());

    private void OnSignal(PosixSignalContext signal)
    {
        if (isAsked) return;
        signal.Cancel = isAsked = true;
        GameLoop.Post(Application.Quit);
        SpinWait.SpinUntil(static () => GameLoop.Ended, Longest);
    }
}
