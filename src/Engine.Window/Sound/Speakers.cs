using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Window;

/// <summary>Plays the mix through the system's sound device, if there is one.</summary>
internal sealed unsafe class Speakers : IDisposable
{
    // The library turns the middle of its panorama down by this.
    private const float Middle = 0.6875f;

    private readonly AudioStream stream;

    public Speakers()
    {
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            EngineLog.Warning("There is no sound device; the game goes on in silence.");
            return;
        }
        stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.SetAudioStreamVolume(stream, 1 / Middle);
        Raylib.PlayAudioStream(stream);
        Mixer.IsHeard = true;
    }

    public void Dispose()
    {
        if (!Mixer.IsHeard) return;
        Mixer.IsHeard = false;
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    // Called on the library's own thread, which knows no exceptions.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* buffer, uint count)
    {
        try
        {
            Mixer.Fill(new Span<float>(buffer, (int)count * 2));
        }
        catch (Exception)
        {
            new Span<float>(buffer, (int)count * 2).Clear();
        }
    }
}
