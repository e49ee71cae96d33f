using System.Runtime.InteropServices;

namespace Engine.Window;

/// <summary>Asks the graphics driver for its extensions, which the drawing library keeps to itself.</summary>
internal static unsafe class CardExtensions
{
    private const uint Names = 0x1F03, Count = 0x821D;

    /// <summary>None where the system's library doesn't offer the question by name.</summary>
    public static string[] Read()
    {
        string library = OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL" : "libGL.so.1";
        if (!NativeLibrary.TryLoad(library, out nint driver) || !NativeLibrary.TryGetExport(driver, "glGetStringi", out nint name)) return [];
        int count = 0;
        ((delegate* unmanaged<uint, int*, void>)NativeLibrary.GetExport(driver, "glGetIntegerv"))(Count, &count);
        var names = new string[count];
        for (uint i = 0; i < count; i++) names[i] = Marshal.PtrToStringAnsi(((delegate* unmanaged<uint, uint, nint>)name)(Names, i)) ?? "";
        return names;
    }
}
