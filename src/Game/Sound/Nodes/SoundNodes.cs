/*
 * Nodes that let a flow graph start and stop sounds, nearly all by way of MySound. Those that play
 * through it activate their output at once and do not wait for the sound to end.
 * FlowNode_ClearMySound does wait, over several frames, until the sheets are let go. It leaves
 * MySound in its clearing state, which FlowNode_InitMySound ends, so the second belongs after the
 * first and after the deletion of the files.
 */
using System.Collections;

namespace VIDA;

/// <summary>Changes or ends the music.</summary>
[NodeType("Sound/PlayBGM", DefaultNodeColor)]
[Pin(PIN_IN_PLAY, "Play", PinTypes.Input, 0)]
[Pin(PIN_OUT_DONE, "Output", PinTypes.Output, 10)]
public class FlowNode_PlayBGM : FlowNode
{
    public const int PIN_IN_PLAY = 100, PIN_OUT_DONE = 1;

    private const string DefaultHomeMusic = "BGM_0027";

    public EType Type;
    public string BGMName = "";

    public enum EType
    {
        DIRECT = 0,
        HOME_BGM = 1,
    }

    /// <summary>
    /// PlayHomeBGM and GetHomeBGM both read this, so the files fetched belong to the piece that is
    /// played. A missing world or an empty name gives the default.
    /// </summary>
    private static string HomeMusic => HomeUnitController.GetHomeWorld()?.bgm is { Length: > 0 } own ? own : DefaultHomeMusic;

    public static void PlayHomeBGM() => MySound.Instance.PlayBGM(HomeMusic);

    /// <summary>Its files, for whoever has to fetch them first.</summary>
    public static string[] GetHomeBGM() => DownloadUtility.CueSheet(HomeMusic);

    public override void OnActivate(int pinID)
    {
        // HOME_BGM ignores BGMName. Otherwise an empty name is the order to stop, with the default
        // second of StopBGM.
        if (Type == EType.HOME_BGM) PlayHomeBGM();
        else if (BGMName.Length == 0) MySound.Instance.StopBGM();
        else MySound.Instance.PlayBGM(BGMName);
        ActivateOutputLinks(PIN_OUT_DONE);
    }

    public override string[] GetInfoLines() => BGMName.Length == 0 ? base.GetInfoLines() : [$"BGM is [{BGMName}]"];
}

/// <summary>Plays a sound of a table: once, several times, or as long as the node lives.</summary>
[NodeType("Sound/PlaySE", DefaultNodeColor)]
[Pin(PIN_IN_ONE_SHOT, "OneShot", PinTypes.Input, 0)]
[Pin(PIN_OUT_DONE, "Output", PinTypes.Output, 10)]
public class FlowNode_PlaySE : FlowNode
{
    public const int PIN_IN_ONE_SHOT = 100, PIN_OUT_DONE = 1;

    public string sheetName = "", cueID = "";
    public int RepeatCount;
    public float RepeatWait, StopSec, FadeOutSec = 0.1f, CustomDelaySec;
    public MySound.EType Type = MySound.EType.SE;
    public bool FadeOutOnDestroy, UseCustomPlay;
    public MySound.CueSheetHandle.ELoopFlag CustomLoopFlag;

    private MySound.CueSheetHandle? mHandle;
    private MySound.PlayHandle? mPlayHandle;

    /// <summary>
    /// Only the sheet has a default. The cue goes on as written: unlike MySound.PlaySEOneShot, this
    /// node puts no "SE_" before a bare number.
    /// </summary>
    private string Sheet => sheetName.Length == 0 ? "SE" : sheetName;

    public override void OnActivate(int pinID)
    {
        // Three ways, by who holds the sound. Repeated or timed sounds go to a PlaySERepeat on an
        // object of its own; those that must fade with the node use mHandle, which lives until
        // OnDestroy; the rest go to MySound, and the node keeps nothing. The custom settings count
        // in the first two only.
        if (RepeatCount > 0 || StopSec > 0)
        {
            var o = new GameObject(nameof(PlaySERepeat));
            o.Add<PlaySERepeat>().Setup(Sheet, cueID, Type, RepeatCount, RepeatWait, StopSec, FadeOutSec, UseCustomPlay, CustomLoopFlag, CustomDelaySec);
            // As a child the object goes when the node goes; kept, it can outlast the node.
            if (FadeOutOnDestroy) o.Transform.SetParent(Transform);
            else Objects.Keep(o);
        }
        else if (FadeOutOnDestroy)
        {
            if (mHandle is null)
            {
                mHandle = MySound.CueSheetHandle.Create(Sheet, Type);
                if (!UseCustomPlay) mHandle?.CreateDefaultOneShotSource(); // once, since they stay as long as the handle
            }
            if (UseCustomPlay)
            {
                // Only one PlayHandle is remembered, so the previous sound is stopped first;
                // otherwise a loop would play on with nobody left to stop it.
                mPlayHandle?.Stop(0);
                mPlayHandle = mHandle?.Play(cueID, CustomLoopFlag, true, CustomDelaySec);
            }
            else
            {
                mHandle?.PlayDefaultOneShot(cueID, false, 0);
            }
        }
        else
        {
            MySound.Instance.PlayOneShot(Sheet, cueID, Type);
        }
        ActivateOutputLinks(PIN_OUT_DONE);
    }

    public override string[] GetInfoLines() => ["Oneshot " + cueID];

    protected override void OnDestroy()
    {
        // The sounds are told to fade before Cleanup gives up the handle that StopDefaultAll
        // needs. Both fields are null if the node never played through its own handle.
        mPlayHandle?.Stop(FadeOutSec);
        mHandle?.StopDefaultAll(FadeOutSec);
        mHandle?.Cleanup();
        base.OnDestroy();
    }
}

/// <summary>
/// Leaves prefix and sheet to MySound.PlayJingle, which logs a warning for an empty cueID; the
/// output is activated even then.
/// </summary>
[NodeType("Sound/PlayJingle", DefaultNodeColor)]
[Pin(PIN_IN_ONE_SHOT, "OneShot", PinTypes.Input, 0)]
[Pin(PIN_OUT_DONE, "Output", PinTypes.Output, 10)]
public class FlowNode_PlayJingle : FlowNode
{
    public const int PIN_IN_ONE_SHOT = 100, PIN_OUT_DONE = 1;

    public string cueID = "";

    public override void OnActivate(int pinID)
    {
        MySound.Instance.PlayJingle(cueID);
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}

[NodeType("Sound/PlayVoice", DefaultNodeColor)]
[Pin(PIN_IN_ONE_SHOT, "OneShot", PinTypes.Input, 0)]
[Pin(PIN_OUT_DONE, "Output", PinTypes.Output, 10)]
public class FlowNode_PlayVoice : FlowNode
{
    public const int PIN_IN_ONE_SHOT = 100, PIN_OUT_DONE = 1;

    public string charaName = "", cueID = "";

    public override void OnActivate(int pinID)
    {
        // "abc" and "0001" play cue "abc_0001" from sheet "VO_abc". If either is empty nothing
        // sounds, but the flow goes on.
        if (charaName.Length > 0 && cueID.Length > 0)
            MySound.Instance.PlayOneShot(MySound.VoiceCueSheetName(charaName), $"{charaName}_{cueID}", MySound.EType.VOICE);
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}

/// <summary>Silences the battle's music, or lets it go on.</summary>
[NodeType("Battle/PlayBGM", DefaultNodeColor)]
[Pin(PIN_IN_PLAY, "再生", PinTypes.Input, 0)]
[Pin(PIN_IN_STOP, "停止", PinTypes.Input, 1)]
public class FlowNode_BattlePlayBGM : FlowNode
{
    public const int PIN_IN_PLAY = 0, PIN_IN_STOP = 1;

    public override void OnActivate(int pinID)
    {
        // Outside a battle both pins do nothing. There is no output pin, so no flow can continue
        // from here.
        if (SceneBattle.Instance.OrNull() is not { } battle) return;
        if (pinID == PIN_IN_PLAY) battle.PlayBGM();
        else if (pinID == PIN_IN_STOP) battle.StopBGM();
    }
}

/// <summary>Lets go of all sound files before they are deleted.</summary>
[NodeType("Sound/ClearMySound", DefaultNodeColor)]
[Pin(PIN_INPUT_START, "Start", PinTypes.Input, 0)]
[Pin(PIN_OUTPUT_END, "End", PinTypes.Output, 1000)]
public class FlowNode_ClearMySound : FlowNode
{
    private const int PIN_INPUT_START = 0, PIN_OUTPUT_END = 1000;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_INPUT_START) StartTask(Clear());
    }

    /// <summary>
    /// MySound.Update has to run for the state to advance, so this yields each frame instead of
    /// blocking. End is not activated while any sheet is still loaded.
    /// </summary>
    private IEnumerator Clear()
    {
        MySound.Instance.PrepareToClearCache();
        while (!MySound.Instance.IsReadyToClearCache()) yield return WaitFor.EndOfFrame;
        ActivateOutputLinks(PIN_OUTPUT_END);
    }
}

/// <summary>
/// Takes MySound out of its clearing state if the clearing is complete. In any other state, or
/// before MySound exists, it only passes the flow on.
/// </summary>
[NodeType("Sound/InitMySound", DefaultNodeColor)]
[Pin(PIN_IN_START, "In", PinTypes.Input, 0)]
[Pin(PIN_OUT_DONE, "Out", PinTypes.Output, 1)]
public class FlowNode_InitMySound : FlowNode
{
    public const int PIN_IN_START = 0, PIN_OUT_DONE = 1;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_START) return;
        MySound.RestoreFromClearCache();
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}
