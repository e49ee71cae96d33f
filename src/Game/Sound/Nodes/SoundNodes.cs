using System.Collections;

namespace VIDA;

/// <summary>Changes or ends the music.</summary>
[NodeType("Sound/PlayBGM", DefaultNodeColor)]
[Pin(100, "Play", PinTypes.Input, 0)]
[Pin(1, "Output", PinTypes.Output, 10)]
public class FlowNode_PlayBGM : FlowNode
{
    private const string DefaultHomeMusic = "BGM_0027";

    public EType Type;
    public string BGMName = "";

    public enum EType
    {
        DIRECT = 0,
        HOME_BGM = 1,
    }

    private static string HomeMusic => HomeUnitController.GetHomeWorld()?.bgm is { Length: > 0 } own ? own : DefaultHomeMusic;

    public static void PlayHomeBGM() => MySound.Instance.PlayBGM(HomeMusic);

    /// <summary>Its files, for whoever has to fetch them first.</summary>
    public static string[] GetHomeBGM() => DownloadUtility.CueSheet(HomeMusic);

    public override void OnActivate(int pinID)
    {
        if (Type == EType.HOME_BGM) PlayHomeBGM();
        else if (BGMName.Length == 0) MySound.Instance.StopBGM();
        else MySound.Instance.PlayBGM(BGMName);
        ActivateOutputLinks(1);
    }

    public override string[] GetInfoLines() => BGMName.Length == 0 ? base.GetInfoLines() : [$"BGM is [{BGMName}]"];
}

/// <summary>Plays a sound of a table: once, several times, or as long as the node lives.</summary>
[NodeType("Sound/PlaySE", DefaultNodeColor)]
[Pin(100, "OneShot", PinTypes.Input, 0)]
[Pin(1, "Output", PinTypes.Output, 10)]
public class FlowNode_PlaySE : FlowNode
{
    public string sheetName = "", cueID = "";
    public int RepeatCount;
    public float RepeatWait, StopSec, FadeOutSec = 0.1f, CustomDelaySec;
    public MySound.EType Type = MySound.EType.SE;
    public bool FadeOutOnDestroy, UseCustomPlay;
    public MySound.CueSheetHandle.ELoopFlag CustomLoopFlag;

    private MySound.CueSheetHandle? mHandle;
    private MySound.PlayHandle? mPlayHandle;

    private string Sheet => sheetName.Length == 0 ? "SE" : sheetName;

    public override void OnActivate(int pinID)
    {
        if (RepeatCount > 0 || StopSec > 0)
        {
            var o = new GameObject(nameof(PlaySERepeat));
            o.Add<PlaySERepeat>().Setup(Sheet, cueID, Type, RepeatCount, RepeatWait, StopSec, FadeOutSec, UseCustomPlay, CustomLoopFlag, CustomDelaySec);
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
        ActivateOutputLinks(1);
    }

    public override string[] GetInfoLines() => ["Oneshot " + cueID];

    protected override void OnDestroy()
    {
        mPlayHandle?.Stop(FadeOutSec);
        mHandle?.StopDefaultAll(FadeOutSec);
        mHandle?.Cleanup();
        base.OnDestroy();
    }
}

[NodeType("Sound/PlayJingle", DefaultNodeColor)]
[Pin(100, "OneShot", PinTypes.Input, 0)]
[Pin(1, "Output", PinTypes.Output, 10)]
public class FlowNode_PlayJingle : FlowNode
{
    public string cueID = "";

    public override void OnActivate(int pinID)
    {
        MySound.Instance.PlayJingle(cueID);
        ActivateOutputLinks(1);
    }
}

[NodeType("Sound/PlayVoice", DefaultNodeColor)]
[Pin(100, "OneShot", PinTypes.Input, 0)]
[Pin(1, "Output", PinTypes.Output, 10)]
public class FlowNode_PlayVoice : FlowNode
{
    public string charaName = "", cueID = "";

    public override void OnActivate(int pinID)
    {
        if (charaName.Length > 0 && cueID.Length > 0)
            MySound.Instance.PlayOneShot(MySound.VoiceCueSheetName(charaName), $"{charaName}_{cueID}", MySound.EType.VOICE);
        ActivateOutputLinks(1);
    }
}

/// <summary>Silences the battle's music, or lets it go on.</summary>
[NodeType("Battle/PlayBGM", DefaultNodeColor)]
[Pin(0, "再生", PinTypes.Input, 0)]
[Pin(1, "停止", PinTypes.Input, 1)]
public class FlowNode_BattlePlayBGM : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (SceneBattle.Instance.OrNull() is not { } battle) return;
        if (pinID == 0) battle.PlayBGM();
        else if (pinID == 1) battle.StopBGM();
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

    private IEnumerator Clear()
    {
        MySound.Instance.PrepareToClearCache();
        while (!MySound.Instance.IsReadyToClearCache()) yield return WaitFor.EndOfFrame;
        ActivateOutputLinks(PIN_OUTPUT_END);
    }
}

[NodeType("Sound/InitMySound", DefaultNodeColor)]
[Pin(0, "In", PinTypes.Input, 0)]
[Pin(1, "Out", PinTypes.Output, 1)]
public class FlowNode_InitMySound : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        MySound.RestoreFromClearCache();
        ActivateOutputLinks(1);
    }
}
