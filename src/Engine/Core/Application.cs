using System.Diagnostics;
using System.Net.NetworkInformation;
using System.Reflection;

namespace Engine;

/// <summary>Systems that the game tells apart.</summary>
public enum RunPlatform
{
    Windows = 2,
    Iphone = 8,
    Android = 11,
}

public enum Reachability
{
    None = 0,
    Carrier = 1,
    Local = 2,
}

/// <summary>The running program as a whole.</summary>
public static class Application
{
    /// <summary>False in the content tool: objects are built, but no hook runs.</summary>
    public static bool IsPlaying { get; set; } = true;

#if DEBUG
    public static bool IsDebugBuild => true;
#else
    public static bool IsDebugBuild => false;
#endif

    public static string Version { get; } =
        Assembly.GetEntryAssembly()?.GetName().Version is { } v ? $"{v.Major}.{v.Minor}.{v.Build}" : "0.0.0";

    /// <summary>Every desktop counts as Windows: the game knows that one and two phones.</summary>
    public static RunPlatform Platform => RunPlatform.Windows;

    /// <summary>The system's clipboard, as far as the window gives access to it.</summary>
    public static string Clipboard
    {
        get => ClipboardAccess.Read();
        set => ClipboardAccess.Write(value);
    }

    internal static (Func<string> Read, Action<string> Write) ClipboardAccess { get; set; } = Memory();

    public static Reachability Reachability =>
        NetworkInterface.GetIsNetworkAvailable() ? Reachability.Local : Reachability.None;

    /// <summary>Ends the program after the current frame.</summary>
    public static void Quit() => GameLoop.Quit();

    /// <summary>
    /// Opens a web address in the player's browser. Addresses come from servers, so only those of the web are taken, and no
    /// shell reads them.
    /// </summary>
    public static bool OpenAddress(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https" or "mailto"))
        {
            EngineLog.Warning("An address that is no web address was not opened.");
            return false;
        }
        try
        {
            var start = OperatingSystem.IsWindows()
                ? new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true }
                : new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [uri.AbsoluteUri]);
            using var process = Process.Start(start);
            return true;
        }
        catch (Exception e) when (e is System.ComponentModel.Win32Exception or InvalidOperationException)
        {
            EngineLog.Warning($"No browser could be opened: {e.Message}");
            return false;
        }
    }

    private static (Func<string>, Action<string>) Memory()
    {
        string text = "";
        return (() => text, value => text = value);
    }
}
