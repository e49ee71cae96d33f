using System.Collections;

namespace VIDA;

/// <summary>Shows errors over the game while it is being developed. Release builds never start it.</summary>
public partial class LogMonitor : Component
{
    private const int NewestKept = 21;
    private static LogMonitor? mInstance;

    private readonly List<Log> mLogs = [];
    private int mLogCount;
    private bool mSending;
    private GUICallback? mCallback;

    public static LogMonitor Instance
    {
        get
        {
            if (mInstance) return mInstance!;
            var holder = new GameObject("LogMonitor");
            Objects.Keep(holder);
            return mInstance = holder.Add<LogMonitor>();
        }
    }

    /// <summary>Only for those who asked for the log: every "no" of the server is an error here, and players build the game themselves.</summary>
    public bool isDisp { get; set; } = IsWanted;

    /// <summary>Whether a developer plays, and wants to see what others don't.</summary>
    public static bool IsWanted => GameUtility.IsDebugBuild && Environment.GetEnvironmentVariable("TESSARIL_LOG") is not null;
    public bool IsSend => mSending;

    /// <summary>What is kept, oldest first.</summary>
    public IReadOnlyList<Log> Logs => mLogs;

    public static new void Start()
    {
        if (GameUtility.IsDebugBuild) Instance.InitializeGUICallback();
    }

    public void InitializeGUICallback()
    {
        var child = new GameObject("callback", typeof(DebugGui));
        child.Transform.SetParent(Transform, keepWorld: false);
        mCallback = child.Add<GUICallback>();
        mCallback.OnGUIListener = OnGUICallback;
    }

    public void HandleLog(string logString, string stackTrace, LogKind type)
    {
        if (type is LogKind.Error or LogKind.Exception) UlmyLogging(logString, stackTrace, type);
    }

    public void DirectLog(string logString) => UlmyLogging(logString, "", LogKind.Error);

    public void UlmyLogging(string logString, string stackTrace, LogKind type)
    {
        if (mCallback) mCallback!.GameObject.SetActive(true);
        if (mLogs.Count == NewestKept) mLogs.RemoveAt(0);
        mLogs.Add(new Log(++mLogCount, logString, stackTrace, type));
    }

    /// <summary>Forgets all and hides until the next error.</summary>
    public void Clear()
    {
        mLogs.Clear();
        _lastTappedLog = null;
        if (mCallback) mCallback!.GameObject.SetActive(false);
    }

    public void SaveScreeShot(string filePath)
    {
        var picture = new Texture2D(Viewport.Width, Viewport.Height);
        picture.Read(new Rect(0, 0, Viewport.Width, Viewport.Height));
        File.WriteAllBytes(filePath, picture.ToPng());
    }

    /// <summary>Takes a report and sends it nowhere: this program has no place for them.</summary>
    public bool SendSlack(SendType type, string message, Action? start = null, Action? end = null, string recordingPath = "")
    {
        if (mSending) return false;
        StartTask(Report());
        return true;

        IEnumerator Report()
        {
            mSending = true;
            yield return null;
            mSending = false;
        }
    }

    protected override void OnEnable()
    {
        LoadSettings();
        GameUtility.RegisterLogCallback(HandleLog);
    }

    protected override void OnDisable()
    {
        SaveSettings();
        GameUtility.UnregisterLogCallback(HandleLog);
    }

    public sealed record Log(int index, string logString, string stackTrace, LogKind type);

    public enum SendType
    {
        MESSAGE = 0,
        SCREENSHOT = 1,
        MOVIE = 2,
        TWITTER_SS = 3,
    }

    /// <summary>Runs the drawing once a frame while its object is switched on.</summary>
    public sealed class GUICallback : Component
    {
        [NonSerialized] public Action OnGUIListener = static () => { };

        protected override void LateUpdate() => OnGUIListener();
    }
}
