/*
 * Draws the monitor and handles its buttons in the same pass. OnGUICallback opens and ends the
 * pass and calls Draw only while there are errors and isDisp is set; Draw puts the bar on top and
 * the logs below it. The buttons change size, font, opacity and row count directly in the fields,
 * which LoadSettings and SaveSettings exchange with the stored preferences.
 */
namespace VIDA;

/// <summary>A bar of buttons, below it the last errors; a tap on one shows where it came from.</summary>
public partial class LogMonitor
{
    private const int MinSize = 25, MaxSize = 75, MinCount = 1, MaxCount = 20, MinFont = 12, MaxFont = 60;
    private const float MinAlpha = 0.15f, MaxAlpha = 1;

    private static readonly Color ErrorBack = new(0.2f, 0.2f, 0.2f);
    private static readonly Color ExceptionBack = new(0.5f, 0, 0);

    /// <summary>
    /// These values last only until OnEnable calls LoadSettings, which has defaults of its own,
    /// such as a size of 35.
    /// </summary>
    private int _logMonitorSize = 30;
    private int _displayLogCount = 10;
    private int _logFontSize = 14;
    private float _logAlpha = 0.95f;
    private Log? _lastTappedLog;

    private void LoadSettings()
    {
        _logMonitorSize = PlayerPrefsUtility.GetInt("_logMonitorSize", 35);
        _logFontSize = PlayerPrefsUtility.GetInt("_logFontSize", 14);
        _logAlpha = PlayerPrefsUtility.GetFloat("_logAlpha", 0.95f);
        _displayLogCount = PlayerPrefsUtility.GetInt("_displayLogCount", 5);
    }

    private void SaveSettings()
    {
        PlayerPrefsUtility.SetInt("_logMonitorSize", _logMonitorSize);
        PlayerPrefsUtility.SetInt("_logFontSize", _logFontSize);
        PlayerPrefsUtility.SetFloat("_logAlpha", _logAlpha);
        PlayerPrefsUtility.SetInt("_displayLogCount", _displayLogCount);
    }

    private void OnGUICallback()
    {
        var gui = mCallback!.Get<DebugGui>()!;
        gui.Begin();
        // Begin and End run even when nothing is drawn, so that what the last pass showed
        // disappears.
        if (mLogs.Count > 0 && isDisp) Draw(gui);
        gui.End();
    }

    private void Draw(DebugGui gui)
    {
        // Set before the first piece, as it affects only what is drawn afterwards; a change made
        // in the bar shows in the next pass.
        gui.Alpha = _logAlpha;
        gui.Box(new Rect(0, 0, Viewport.Width, _logMonitorSize), Color.Black);
        if (DrawBar(gui)) Clear();
        else DrawLogs(gui);
    }

    /// <summary>Whether the monitor is to be closed.</summary>
    private bool DrawBar(DebugGui gui)
    {
        float h = _logMonitorSize;
        // Kept until the end instead of returning at once, so that the whole bar is drawn and each
        // button keeps its position in the order of calls.
        bool close = DrawButton(gui, "X", 1, h);
        if (DrawButton(gui, "-", 2.5f, h)) _logMonitorSize = Less(_logMonitorSize, 5, MinSize);
        if (DrawButton(gui, "+", 3.55f, h)) _logMonitorSize = More(_logMonitorSize, 5, MaxSize);
        if (DrawButton(gui, "A-", 5, h)) _logFontSize = Less(_logFontSize, 2, MinFont);
        if (DrawButton(gui, "A+", 6.1f, h)) _logFontSize = More(_logFontSize, 2, MaxFont);
        // Less transparent means more alpha, so "Trans-" adds: 0.95 becomes 1, the upper limit.
        if (DrawButton(gui, "Trans-", 8, 1.5f * h)) _logAlpha = Math.Min(_logAlpha + 0.1f, MaxAlpha);
        if (DrawButton(gui, "Trans+", 9.6f, 1.5f * h)) _logAlpha = Math.Max(_logAlpha - 0.1f, MinAlpha);
        if (DrawButton(gui, "Log-", 11.5f, 1.5f * h)) _displayLogCount = Less(_displayLogCount, 1, MinCount);
        if (DrawButton(gui, "Log+", 13.1f, 1.5f * h)) _displayLogCount = More(_displayLogCount, 1, MaxCount);
        return close;

        static int Less(int value, int step, int least) => Math.Max(value - step, least);

        static int More(int value, int step, int most) => Math.Min(value + step, most);
    }

    /// <summary>
    /// Distance is counted in bar heights from the right edge to the button's left side: with a
    /// width of 1920 and a size of 30, 2.5 gives x = 1845.
    /// </summary>
    private bool DrawButton(DebugGui gui, string text, float distance, float width) =>
        gui.Button(new Rect(Viewport.Width - distance * _logMonitorSize, 0, width, _logMonitorSize), text, _logFontSize, ErrorBack, Color.White);

    private void DrawLogs(DebugGui gui)
    {
        float y = _logMonitorSize, row = _logFontSize * 1.5f;
        // Takes the newest entries but keeps their order, so the latest is at the bottom.
        foreach (var log in mLogs.TakeLast(_displayLogCount))
        {
            bool severe = log.type == LogKind.Exception;
            var place = new Rect(0, y, Viewport.Width, row);
            // A second tap on the same row closes its trace. Logs are records, compared by value,
            // but their running index keeps equal messages apart.
            if (gui.Button(place, $"#{log.index} {log.logString}", _logFontSize, severe ? ExceptionBack : ErrorBack, severe ? Color.Yellow : Color.White))
                _lastTappedLog = _lastTappedLog == log ? null : log;
            y += row;
        }
        // Fails for null and for an empty trace, such as DirectLog's, so no empty box appears.
        if (_lastTappedLog is not { stackTrace.Length: > 0 } tapped) return;
        // One row more than there are breaks: 4 breaks make 5 rows.
        int lines = tapped.stackTrace.AsSpan().Count('\n') + 1;
        gui.Text(new Rect(0, y + 4, Viewport.Width, lines * row), tapped.stackTrace, _logFontSize, Color.Blue, Color.White);
    }
}
