/*
 * Samples managed memory on each update while shown, keeping the latest figure and the peak, and
 * separately judges from the system's version text whether web pages may be shown.
 */
using System.Globalization;
using Jx;

namespace VIDA;

/// <summary>Keeps an eye on the memory in use, and says whether pages of the web may be shown.</summary>
public class DebugManager : MonoSingleton<DebugManager>
{
    private long mAllocMem;
    private long mAllocPeak;

    public bool IsShowed { get; set; }
    public bool IsShowedInEditor { get; set; }

    /// <summary>Old systems crash when they show one; only builds for developers look.</summary>
    public static bool IsWebViewEnable() => !Application.IsDebugBuild || CanShowPages(Environment.OSVersion.VersionString);

    internal static bool CanShowPages(string system)
    {
        if (system.Length == 0) return true;
        DebugUtility.Log("Android:" + system);
        foreach (string part in system.Split(' '))
        {
            string[] pieces = part.Split('.');
            // Only a part made wholly of numbers counts as the version, which also means the
            // int.Parse calls below can't fail. In "Unix 4.3.0" the first part is skipped and the
            // second gives 4 and 3, so the answer is false; 4.4 would give true.
            if (pieces.Length < 2 || !pieces.All(static piece => int.TryParse(piece, NumberStyles.Integer, CultureInfo.InvariantCulture, out _))) continue;
            int major = int.Parse(pieces[0], CultureInfo.InvariantCulture), minor = int.Parse(pieces[1], CultureInfo.InvariantCulture);
            if (major > 4 || (major == 4 && minor > 3)) return true;
            DebugUtility.LogWarning("WebView maybe crash");
            return false;
        }
        // Text without a recognisable version gets the benefit of the doubt.
        return true;
    }

    protected override void Initialize()
    {
        IsShowed = true;
        Objects.Keep(GameObject);
    }

    protected override void Update()
    {
        if (!IsShowed || !(Application.IsPlaying || IsShowedInEditor)) return;
        mAllocMem = GC.GetTotalMemory(false);
        mAllocPeak = Math.Max(mAllocPeak, mAllocMem);
    }
}
