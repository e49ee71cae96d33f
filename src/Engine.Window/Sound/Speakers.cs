using System.Diagnostics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Window;

/// <summary>
/// Plays the mix through the system's sound device, if there is one. A thread of its own keeps some sound in stock, so that a
/// collection of memory can't be heard, and opens the device anew when it has vanished.
/// </summary>
internal sealed unsafe class Speakers : IDisposable
{
    // The library turns the middle of its panorama down by this.
    private const float Middle = 0.6875f;

    private const int Piece = 1536; // samples; the library holds two of them
    private const int Beat = 4, LongestEnd = 1000; // milliseconds

    private static readonly TimeSpan Vanished = TimeSpan.FromSeconds(2);

    private readonly float[] piece = new float[Piece * 2];
    private readonly Thread feeder;
    private AudioStream stream;
    private volatile bool closed;

    public Speakers()
    {
        if (OperatingSystem.IsLinux()) HushSystem();
        if (!Open()) EngineLog.Warning("There is no sound device; the game goes on in silence until there is one.");
        feeder = new Thread(Feed) { IsBackground = true, Priority = ThreadPriority.Highest, Name = "Sound" };
        feeder.Start();
    }

    public void Dispose()
    {
        closed = true;
        bool hasEnded = feeder.Join(LongestEnd), isOpen = Mixer.IsHeard;
        Mixer.IsHeard = false;
        if (!hasEnded || !isOpen) return; // the library would crash on a device that it couldn't open again

        // It waits for a sound server that may be gone.
        var end = new Thread(() =>
        {
            Raylib.UnloadAudioStream(stream);
            Raylib.CloseAudioDevice();
        })
        { IsBackground = true };
        end.Start();
        end.Join(LongestEnd);
    }

    // The system's library for sound writes a dozen lines whenever it finds no device.
    private static void HushSystem()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out nint library) && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint set))
            ((delegate* unmanaged<delegate* unmanaged<void>, int>)set)(&Nothing);
    }

    [UnmanagedCallersOnly]
    private static void Nothing()
    {
    }

    private bool Open()
    {
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return false;
        Raylib.SetAudioStreamBufferSizeDefault(Piece);
        stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        if (!Raylib.IsAudioStreamValid(stream)) return false; // after the first device, the library calls itself ready without one
        Raylib.SetAudioStreamVolume(stream, 1 / Middle);
        Raylib.PlayAudioStream(stream);
        return Mixer.IsHeard = true;
    }

    private void Feed()
    {
        var still = Stopwatch.StartNew();
        while (!closed)
        {
            while (!closed && Mixer.IsHeard && Raylib.IsAudioStreamProcessed(stream))
            {
                Mixer.Fill(piece);
                fixed (float* samples = piece) Raylib.UpdateAudioStream(stream, samples, Piece);
                still.Restart();
            }
            if (still.Elapsed > Vanished)
            {
                Mixer.IsHeard = false;
                Raylib.SetTraceLogLevel(TraceLogLevel.None); // else the library would tell of every try
                Open(); // without closing the old one, which would wait for ever
                Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
                still.Restart();
            }
            Thread.Sleep(Beat);
        }
    }
}
