using System.Globalization;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What this machine is and has.</summary>
public static class DeviceFacts
{
    public static string Model => RuntimeInformation.OSArchitecture.ToString();
    public static string Name => Environment.MachineName;
    public static string System => RuntimeInformation.OSDescription;
    public static string Processor => RuntimeInformation.ProcessArchitecture.ToString();
    public static int MemoryMb => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);
    public static int FreeMemoryMb => (int)(Math.Max(0, GC.GetGCMemoryInfo().TotalAvailableMemoryBytes - Environment.WorkingSet) >> 20);

    /// <summary>Two letters, as in "en".</summary>
    public static string Language => CultureInfo.InstalledUICulture.TwoLetterISOLanguageName;

    /// <summary>Free bytes where the player's files lie; -1 when nobody can tell.</summary>
    public static long FreeStorage
    {
        get
        {
            try
            {
                Directory.CreateDirectory(Paths.Persistent);
                return new DriveInfo(Paths.Persistent).AvailableFreeSpace;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
            {
                return -1;
            }
        }
    }
}
