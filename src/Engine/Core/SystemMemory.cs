using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The memory that the window, the fonts and the card's driver take from the system's allocator. On Linux it keeps much of what they give back,
/// in a part for each thread, unless it is told not to; elsewhere nothing needs to be said.
/// </summary>
public static partial class SystemMemory
{
    private const int TrimAbove = -1, MapAbove = -3, MostArenas = -8; // the allocator's own numbers

    private static bool isAsked;

    /// <summary>Large pieces go back to the system as soon as they are free. Call it before anything else runs.</summary>
    public static void BeFrugal()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            isAsked = SetOption(MapAbove, 64 << 10) + SetOption(TrimAbove, 128 << 10) + SetOption(MostArenas, 2) > 0;
        }
        catch (Exception e) when (e is EntryPointNotFoundException or DllNotFoundException)
        {
            // Another allocator, with habits of its own.
        }
    }

    /// <summary>Gives back all that is free now. It takes some milliseconds, on any thread.</summary>
    public static void GiveBack()
    {
        if (isAsked) _ = Trim(0);
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);
}
